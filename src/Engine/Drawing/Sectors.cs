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
        slices ??= [.. Enumerable.Range(0, steps + 1).Select(Slice)];
        int index = (int)(Math.Clamp(share, 0, 1) * steps + 0.5f);
        var before = canvas.TotalMatrix;
        canvas.Translate(area.MidX, area.MidY);
        canvas.Scale(Math.Max(area.Width, area.Height));
        canvas.ClipPath(slices[index], index <= steps / 2 ? SKClipOperation.Intersect : SKClipOperation.Difference, antialias: true);
        canvas.SetMatrix(before);
    }

    private const int steps = 360;

    /// <summary>Of the square, in half a turn.</summary>
    private const int mostCorners = 2;

    private SKPath[]? slices;

    /// <summary>Up to half a turn what is shown, beyond it what is not.</summary>
    private static SKPath Slice(int index)
    {
        int from = index <= steps / 2 ? 0 : index;
        int to = index <= steps / 2 ? index : steps;
        using var path = new SKPathBuilder();
        var corners = new[] { 1, 3, 5, 7 }
            .Select(static eighth => eighth * steps / 8)
            .Where(corner => corner > from && corner < to)
            .ToList();
        var begin = OnEdge(from);
        path.MoveTo(0, 0);
        // Each number of sides is a program of its own for the graphics card, which takes a megabyte: all get as many as the largest.
        for (int missing = mostCorners - corners.Count; missing > 0; missing--)
            path.LineTo(begin.X / (missing + 1), begin.Y / (missing + 1));
        path.LineTo(begin);
        foreach (int corner in corners)
            path.LineTo(OnEdge(corner));
        path.LineTo(OnEdge(to));
        path.Close();
        return path.Detach();
    }

    /// <summary>Where the hand meets the square round the face.</summary>
    private static SKPoint OnEdge(int step)
    {
        var (sin, cos) = MathF.SinCos(step * MathF.Tau / steps);
        float reach = 1 / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
        return new(sin * reach, -cos * reach);
    }
}
