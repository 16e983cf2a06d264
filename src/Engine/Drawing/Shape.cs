using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// An outline to fill or to follow, in units from the object's pivot, y upwards. Make it when its points change and keep it: drawing it
/// then costs nothing more.
/// </summary>
public sealed class Shape
{
    /// <param name="points">The corners, one after the other.</param>
    /// <param name="closed">Whether the last is joined to the first.</param>
    public Shape(ReadOnlySpan<Vector2> points, bool closed = true)
    {
        using var path = new SKPathBuilder();
        for (int i = 0; i < points.Length; i++)
            if (i == 0)
                path.MoveTo(points[i].X, -points[i].Y);
            else
                path.LineTo(points[i].X, -points[i].Y);
        if (closed && points.Length > 0)
            path.Close();
        Path = path.Detach();
    }

    /// <summary>An area with round holes in it, which may overlap. Each reaches so far to its sides, and up and down.</summary>
    public static Shape Pierced(Area area, params ReadOnlySpan<(Vector2 Middle, Vector2 Reach)> holes)
    {
        // One hole after the other is cut out: where two of them meet, there is nothing either.
        using var whole = new SKPathBuilder();
        whole.AddRect(SKRect.Create(area.Left, -area.Top, area.Width, area.Height));
        var rest = whole.Detach();
        foreach (var (middle, reach) in holes)
        {
            using var oval = new SKPathBuilder();
            oval.AddOval(SKRect.Create(middle.X - reach.X, -middle.Y - reach.Y, reach.X * 2, reach.Y * 2));
            using var hole = oval.Detach();
            using var before = rest;
            rest = before.Op(hole, SKPathOp.Difference);
        }
        return new(rest);
    }

    internal SKPath Path { get; }

    private Shape(SKPath path) => Path = path;
}
