using SkiaSharp;

namespace Engine;

/// <summary>Slices of a clock face, from twelve o'clock on, for pictures that fill clockwise. Each is made once.</summary>
internal sealed class Sectors
{
    public void Clip(SKCanvas canvas, SKRect area, float share)
    {
        int index = (int)(Math.Clamp(share, 0, 1) * steps + 0.5f);
        var before = canvas.TotalMatrix;
        // The slices are as wide as a unit; twice the larger side reaches every corner.
        float reach = Math.Max(area.Width, area.Height);
        canvas.Translate(area.MidX, area.MidY);
        canvas.Scale(reach);
        canvas.ClipPath(slices[index] ??= Slice(index), SKClipOperation.Intersect, antialias: true);
        canvas.SetMatrix(before);
    }

    private const int steps = 360;

    private readonly SKPath?[] slices = new SKPath?[steps + 1];

    private static SKPath Slice(int index)
    {
        using var path = new SKPathBuilder();
        if (index == steps)
        {
            path.AddCircle(0, 0, 1);
            return path.Detach();
        }
        path.MoveTo(0, 0);
        path.ArcTo(new SKRect(-1, -1, 1, 1), -90, index * 360f / steps, false);
        path.Close();
        return path.Detach();
    }
}
