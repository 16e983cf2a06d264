using SkiaSharp;

namespace Engine;

/// <summary>
/// Slices of a clock face, from twelve o'clock on, for pictures that fill clockwise. A slice of at most half a turn has straight edges and
/// no dent: cutting with that, or cutting that away, costs next to nothing, while any other shape has to be painted first.
/// </summary>
internal sealed class Sectors
{
    public void Clip(SKCanvas canvas, SKRect area, float share)
    {
        // All at once: what fills runs through them.
        slices ??= [.. Enumerable.Range(0, steps).Select(Slice)];
        int index = (int)(Math.Clamp(share, 0, 1) * steps + 0.5f);
        if (index == steps)
            return;
        var before = canvas.TotalMatrix;
        canvas.Translate(area.MidX, area.MidY);
        canvas.Scale(Math.Max(area.Width, area.Height));
        canvas.ClipPath(slices[index], index <= steps / 2 ? SKClipOperation.Intersect : SKClipOperation.Difference, antialias: true);
        canvas.SetMatrix(before);
    }

    private const int steps = 360;

    /// <summary>Straight pieces of each slice's outer edge. Each number of sides takes a shader of its own.</summary>
    private const int pieces = 3;

    private SKPath[]? slices;

    /// <summary>Up to half a turn what is shown, beyond it what is not.</summary>
    private static SKPath Slice(int index)
    {
        int from = index <= steps / 2 ? 0 : index;
        int to = index <= steps / 2 ? index : steps;
        // Exactly half a turn would have a corner in the middle of a straight side, and no longer count as convex.
        float reach = Math.Min(to - from, steps / 2 - 0.1f);
        using var path = new SKPathBuilder();
        path.MoveTo(0, 0);
        for (int piece = 0; piece <= pieces; piece++)
            path.LineTo(At(from + reach * piece / pieces));
        path.Close();
        return path.Detach();
    }

    /// <summary>On the circle that, even where an edge cuts it off, holds the whole face.</summary>
    private static SKPoint At(float step)
    {
        var (sin, cos) = MathF.SinCos(step * MathF.Tau / steps);
        return new(sin, -cos);
    }
}
