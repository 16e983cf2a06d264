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

    private SKPath[]? slices;

    /// <summary>Up to half a turn what is shown, beyond it what is not.</summary>
    private static SKPath Slice(int index)
    {
        int from = index <= steps / 2 ? 0 : index;
        int to = index <= steps / 2 ? index : steps;
        using var path = new SKPathBuilder();
        path.MoveTo(0, 0);
        path.LineTo(OnEdge(from));
        for (int corner = steps / 8; corner < steps; corner += steps / 4)
            if (corner > from && corner < to)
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
