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

    internal SKLattice ToLattice(SKRectI part)
    {
        const float scale = Picture.PixelsPerUnit;
        return new SKLattice
        {
            XDivs = [part.Left + (int)(Left * scale), part.Right - (int)(Right * scale)],
            YDivs = [part.Top + (int)(Top * scale), part.Bottom - (int)(Bottom * scale)],
            Bounds = part,
        };
    }
}
