using System.Numerics;

namespace Orvane.Util;

public static partial class Utils
{
    /// <summary>A point of the stage in the parent's own coordinates, which begin at its pivot.</summary>
    public static Vector2 ScreenToRectanglePos(Vector2 screenPos, Node parent) => parent.FromStage(screenPos);

    /// <summary>Where an object of the world lies in the parent's own coordinates, whatever camera looks at it.</summary>
    public static Vector2 WorldToRectanglePos(Node inWorld, Node parent) => ScreenToRectanglePos(inWorld.StagePosition, parent);

    /// <summary>Strictly inside.</summary>
    public static bool CircleIn(Vector2 circleCenterPos, float circleR, Vector2 targetPos) =>
        Vector2.DistanceSquared(circleCenterPos, targetPos) < circleR * circleR;
}
