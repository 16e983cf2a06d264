/*
 * Moves, turns and scales a node part of the way to a goal, or keeps those values within bounds.
 * The even steps do the work on place and size, and the smooth ones pass them a share bent by
 * Smooth. Turns are written through SetEulerAnglesZ, which allows for the turn of the parents.
 * Each call starts from the node's present state and stores no starting point, so repeated calls
 * with the same share cover a part of what is left.
 */
using System.Numerics;

namespace Orvane.Extensions;

// A share of the way towards a goal, from 0 to 1: evenly, or slowly at both ends.
public static partial class TransformExtensions
{
    public static void Lerp(this Node node, Node to, float t)
    {
        node.LerpPosition(to.StagePosition.X, to.StagePosition.Y, t);
        node.LerpRotate(to.StageTurn, t);
        node.LerpScale(to.Scale.X, to.Scale.Y, t);
    }

    /// <summary>
    /// The share is clamped, so the node never overshoots. Called twice with 0.5 from 0 towards 10,
    /// it gives 5 and then 7.5.
    /// </summary>
    public static void LerpPosition(this Node node, float x, float y, float t) =>
        node.StagePosition = Vector2.Lerp(node.StagePosition, new(x, y), Math.Clamp(t, 0, 1));

    /// <summary>
    /// The other axis gets its present value as its goal and so stays where it is.
    /// </summary>
    public static void LerpPositionX(this Node node, float to, float t) => node.LerpPosition(to, node.StagePosition.Y, t);

    public static void LerpPositionY(this Node node, float to, float t) => node.LerpPosition(node.StagePosition.X, to, t);

    public static void LerpScale(this Node node, float x, float y, float t) =>
        node.Scale = Vector2.Lerp(node.Scale, new(x, y), Math.Clamp(t, 0, 1));

    public static void LerpLocalScaleX(this Node node, float to, float t) => node.LerpScale(to, node.Scale.Y, t);

    public static void LerpScaleY(this Node node, float to, float t) => node.LerpScale(node.Scale.X, to, t);

    /// <summary>The shorter way round, a little faster in its middle.</summary>
    public static void LerpRotate(this Node node, float z, float t)
    {
        // Half the angle is used here and doubled again below, as when two rotations are blended
        // as quaternions and normalised.
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(ShorterWay(node.StageTurn, z) / 2));
        float share = Math.Clamp(t, 0, 1);
        // For a way of 90 degrees, a share of 0.25 gives about 21.6 degrees instead of 22.5;
        // shares of 0, 0.5 and 1 match the even turn.
        node.SetEulerAnglesZ(node.StageTurn + 2 * float.RadiansToDegrees(MathF.Atan2(share * sine, 1 - share + share * cosine)));
    }

    /// <summary>The shorter way round.</summary>
    public static void LerpEulerAnglesZ(this Node node, float to, float t) =>
        node.SetEulerAnglesZ(node.StageTurn + ShorterWay(node.StageTurn, to) * Math.Clamp(t, 0, 1));

    public static void SmoothStep(this Node node, Node to, float t)
    {
        node.SmoothStepPosition(to.StagePosition.X, to.StagePosition.Y, t);
        // The goal is folded into the same range as the node's own turn. From 350 to 10 the
        // halfway point is therefore 180, not 0.
        node.SmoothStepEulerAnglesZ(FullTurn(to.StageTurn), t);
        node.SmoothStepLocalScale(to.Scale.X, to.Scale.Y, t);
    }

    public static void SmoothStepPosition(this Node node, float x, float y, float t) => node.LerpPosition(x, y, Smooth(t));

    public static void SmoothStepPositionX(this Node node, float to, float t) => node.LerpPositionX(to, Smooth(t));

    public static void SmoothStepPositionY(this Node node, float to, float t) => node.LerpPositionY(to, Smooth(t));

    public static void SmoothStepLocalScale(this Node node, float x, float y, float t) => node.LerpScale(x, y, Smooth(t));

    public static void SmoothStepLocalScaleX(this Node node, float to, float t) => node.LerpLocalScaleX(to, Smooth(t));

    public static void SmoothStepScaleY(this Node node, float to, float t) => node.LerpScaleY(to, Smooth(t));

    /// <summary>As numbers, its own turn from 0 to 360: it may take the longer way round.</summary>
    public static void SmoothStepEulerAnglesZ(this Node node, float to, float t) =>
        node.SetEulerAnglesZ(float.Lerp(FullTurn(node.StageTurn), to, Smooth(t)));

    // Of bounds that are the wrong way round the lower one is tested first.

    /// <summary>Keeps its place, its turn and its size between those of two others.</summary>
    public static void Clamp(this Node node, Node min, Node max)
    {
        node.ClampPosition(min.StagePosition.X, min.StagePosition.Y, max.StagePosition.X, max.StagePosition.Y);
        node.ClampEulerAnglesZ(FullTurn(min.StageTurn), FullTurn(max.StageTurn));
        node.ClampLocalScale(min.Scale.X, min.Scale.Y, max.Scale.X, max.Scale.Y);
    }

    public static void ClampPosition(this Node node, float minX, float minY, float maxX, float maxY) =>
        node.StagePosition = new(Keep(node.StagePosition.X, minX, maxX), Keep(node.StagePosition.Y, minY, maxY));

    public static void ClampPositionX(this Node node, float min, float max) => node.SetPositionX(Keep(node.StagePosition.X, min, max));

    public static void ClampPositionY(this Node node, float min, float max) => node.SetPositionY(Keep(node.StagePosition.Y, min, max));

    public static void ClampLocalScale(this Node node, float minX, float minY, float maxX, float maxY) =>
        node.Scale = new(Keep(node.Scale.X, minX, maxX), Keep(node.Scale.Y, minY, maxY));

    public static void ClampLocalScaleX(this Node node, float min, float max) => node.SetLocalScaleX(Keep(node.Scale.X, min, max));

    public static void ClampLocalScaleY(this Node node, float min, float max) => node.SetLocalScaleY(Keep(node.Scale.Y, min, max));

    /// <summary>
    /// Only the node's turn is folded, so the bounds must be given from 0 to 360 too: a turn of -10
    /// is tested as 350.
    /// </summary>
    public static void ClampEulerAnglesZ(this Node node, float min, float max) =>
        node.SetEulerAnglesZ(Keep(FullTurn(node.StageTurn), min, max));

    /// <summary>
    /// Unlike Math.Clamp, this does not throw when min exceeds max: with min 5 and max 1, 3 gives 5
    /// and 7 gives 1.
    /// </summary>
    private static float Keep(float value, float min, float max) =>
        value < min ? min
        : value > max ? max
        : value;

    /// <summary>
    /// The pattern only gives the clamped share a name. 0.25 becomes 0.0625 * 2.5 = 0.15625, while
    /// 0, 0.5 and 1 stay as they are.
    /// </summary>
    private static float Smooth(float t) => Math.Clamp(t, 0, 1) is var share ? share * share * (3 - 2 * share) : 0;

    /// <summary>
    /// Floor rounds down, so negative turns fold upwards as well: -90 gives 270. A full 360 gives
    /// 0.
    /// </summary>
    private static float FullTurn(float degrees) => degrees - MathF.Floor(degrees / 360) * 360;

    /// <summary>
    /// The result is signed: from 350 to 10 it is 20, from 10 to 350 it is -20. Exactly half a turn
    /// stays at 180.
    /// </summary>
    private static float ShorterWay(float from, float to) => FullTurn(to - from) is var way && way > 180 ? way - 360 : way;
}
