/*
 * Draws a plate of 128 by 128 pixels with slanting stripes, writes the path over it with one part
 * to a line, and returns a snapshot under that path.
 */
using SkiaSharp;

namespace Engine;

/// <summary>What stands for a picture that is missing: a striped plate with its path on it.</summary>
internal static class Placeholder
{
    public static Picture For(string path)
    {
        const int side = 128;
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        surface.Canvas.Clear(new SKColor(0x24, 0x69, 0x6C));
        using var stripe = new SKPaint
        {
            Color = new SKColor(0x17, 0x43, 0x4B),
            StrokeWidth = 12,
            IsAntialias = true,
        };
        // Each stripe leans right by a whole side, so the first starts at -128: from 0, the upper
        // left half would stay bare.
        for (int x = -side; x < side; x += 32)
            surface.Canvas.DrawLine(x, side, x + side, 0, stripe);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(FontShelf.Shared.Face("sans", 700).Typeface, 13);
        string[] parts = path.Split('/');
        for (int i = 0; i < parts.Length; i++)
            surface.Canvas.DrawText(parts[i], 6, 22 + 18 * i, SKTextAlign.Left, font, ink);
        return new Picture(path, surface.Snapshot());
    }
}
