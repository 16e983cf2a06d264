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

    /// <summary>An area with round holes in it.</summary>
    public static Shape Pierced(Area area, params ReadOnlySpan<(Vector2 Middle, float Radius)> holes)
    {
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        path.AddRect(SKRect.Create(area.Left, -area.Top, area.Width, area.Height));
        foreach (var (middle, radius) in holes)
            path.AddCircle(middle.X, -middle.Y, radius);
        return new(path.Detach());
    }

    internal SKPath Path { get; }

    private Shape(SKPath path) => Path = path;
}
