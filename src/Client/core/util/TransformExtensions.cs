using System.Numerics;

namespace Orvane.Extensions;

/// <summary>
/// Places, sizes and turns of an object, one number at a time. "Position" is the place on the stage, "LocalPosition" the one below its parent. The
/// stage is flat: there is no depth, and things turn only in its plane.
/// </summary>
public static partial class TransformExtensions
{
    public static void SetPosition(this Node node, float x, float y) => node.StagePosition = new(x, y);

    public static void SetPositionX(this Node node, float x) => node.StagePosition = node.StagePosition with { X = x };

    public static void SetPositionY(this Node node, float y) => node.StagePosition = node.StagePosition with { Y = y };

    public static void SetLocalPosition(this Node node, float x, float y) => node.LocalPosition = new(x, y);

    public static void SetLocalPositionX(this Node node, float x) => node.LocalPosition = node.LocalPosition with { X = x };

    public static void SetLocalPositionY(this Node node, float y) => node.LocalPosition = node.LocalPosition with { Y = y };

    public static void SetLocalScale(this Node node, float x, float y) => node.Scale = new(x, y);

    public static void SetLocalScaleX(this Node node, float x) => node.Scale = node.Scale with { X = x };

    public static void SetLocalScaleY(this Node node, float y) => node.Scale = node.Scale with { Y = y };

    /// <summary>How it lies on the stage, whatever its parents do.</summary>
    public static void SetEulerAnglesZ(this Node node, float degrees) => node.Turn = degrees - (node.StageTurn - node.Turn);

    public static void SetLocalEulerAnglesZ(this Node node, float degrees) => node.Turn = degrees;

    /// <summary>Moves it along its own axes, which turn with it.</summary>
    public static void AddPosition(this Node node, float x, float y) => node.StagePosition += Turned(x, y, node.StageTurn);

    public static void AddPositionX(this Node node, float x) => node.AddPosition(x, 0);

    public static void AddPositionY(this Node node, float y) => node.AddPosition(0, y);

    /// <summary>As <see cref="AddPosition"/>: along its own axes.</summary>
    public static void AddLocalPosition(this Node node, float x, float y) => node.AddPosition(x, y);

    public static void AddLocalPositionX(this Node node, float x) => node.AddPosition(x, 0);

    public static void AddLocalPositionY(this Node node, float y) => node.AddPosition(0, y);

    /// <summary>Moves it along the axes of another object, or along those of the stage.</summary>
    public static void AddLocalPosition(this Node node, float x, float y, Node? relativeTo) =>
        node.StagePosition += Turned(x, y, relativeTo == null ? 0 : relativeTo.StageTurn);

    public static void AddLocalPositionX(this Node node, float x, Node? relativeTo) => node.AddLocalPosition(x, 0, relativeTo);

    public static void AddLocalPositionY(this Node node, float y, Node? relativeTo) => node.AddLocalPosition(0, y, relativeTo);

    public static void AddLocalScale(this Node node, float x, float y) => node.Scale += new Vector2(x, y);

    public static void AddLocalScaleX(this Node node, float x) => node.AddLocalScale(x, 0);

    public static void AddLocalScaleY(this Node node, float y) => node.AddLocalScale(0, y);

    public static void AddEulerAnglesZ(this Node node, float degrees) => node.Turn += degrees;

    public static void AddLocalEulerAnglesZ(this Node node, float degrees) => node.Turn += degrees;

    /// <summary>Turns it so that its right side looks at a point of the stage.</summary>
    /// <param name="angle">Added to that.</param>
    public static void LookAt2D(this Node node, Vector2 target, float angle = 0)
    {
        var way = target - node.StagePosition;
        node.SetEulerAnglesZ(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + angle);
    }

    public static void LookAt2D(this Node node, Node target, float angle = 0) => node.LookAt2D(target.StagePosition, angle);

    public static void ResetTransform(this Node node)
    {
        node.StagePosition = Vector2.Zero;
        node.Turn = 0;
        node.Scale = Vector2.One;
    }

    /// <summary>Runs the action once after each change of its place, size or turn.</summary>
    public static void HasChanged(this Node node, Action action) => node.HasChanged(_ => action());

    public static void HasChanged(this Node node, Action<Node> action)
    {
        if (!node.HasMoved)
            return;
        action(node);
        node.HasMoved = false;
    }

    /// <summary>For the object itself and all below it that are shown.</summary>
    public static void HasChangedInChildren(this Node node, Action<Node> action)
    {
        node.HasChanged(action);
        foreach (var child in node.Children.ToArray())
            if (child.Active)
                child.HasChangedInChildren(action);
    }

    /// <summary>For the object itself and all above it that are shown, the nearest first.</summary>
    public static void HasChangedInParent(this Node node, Action<Node> action)
    {
        node.HasChanged(action);
        for (var above = node.Parent; above != null; above = above.Parent)
            if (above.Active)
                above.HasChanged(action);
    }

    /// <summary>Clears a list at once, so that it can be filled anew in the same call; templates that lie among the rows are kept by name.</summary>
    public static void DestroyAllChild(this Node node, params ReadOnlySpan<string> ignoreNames) => node.ClearChildrenExcept(ignoreNames);

    /// <summary>Calls every component of that kind above the object, the nearest first.</summary>
    public static void DoParentEventSystemHandler<T>(this Node node, Action<T> action)
        where T : class
    {
        for (var above = node.Parent; above != null; above = above.Parent)
            foreach (var handler in above.Components.OfType<T>().ToArray())
                action(handler);
    }

    private static Vector2 Turned(float x, float y, float degrees) =>
        Vector2.Transform(new(x, y), Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));
}
