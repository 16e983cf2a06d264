using System.Text.Json;
using SkiaSharp;

namespace Engine;

/// <summary>How a picture stretches: its margins keep their size, in units.</summary>
/// <param name="Outset">How far it draws beyond the rectangle that it fills.</param>
/// <param name="Fixed">Drawn in its own size whatever the rectangle.</param>
public sealed record Slices(float Left, float Top, float Right, float Bottom, float Outset = 0, bool Fixed = false)
{
    internal static Slices Read(JsonElement slices) =>
        new(
            slices.GetProperty("left").GetSingle(),
            slices.GetProperty("top").GetSingle(),
            slices.GetProperty("right").GetSingle(),
            slices.GetProperty("bottom").GetSingle(),
            slices.GetProperty("outset").GetSingle(),
            slices.GetProperty("fixed").GetBoolean()
        );

    /// <param name="share">Pixels of the image for each of the part's.</param>
    internal SKLattice ToLattice(SKRectI part, float share)
    {
        float scale = Picture.PixelsPerUnit * share;
        var bounds = SKRectI.Ceiling(Picture.Scaled(part, share));
        return new SKLattice
        {
            XDivs = [bounds.Left + (int)(Left * scale), bounds.Right - (int)(Right * scale)],
            YDivs = [bounds.Top + (int)(Top * scale), bounds.Bottom - (int)(Bottom * scale)],
            Bounds = bounds,
        };
    }
}
