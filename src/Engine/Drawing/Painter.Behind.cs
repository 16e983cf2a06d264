using System.Numerics;
using SkiaSharp;

namespace Engine;

// What changes the look of everything that has been drawn before it.
public sealed partial class Painter
{
    /// <summary>Fills an area with one colour that comes along a picture, from 0 to 1: first where the picture is solid, last where it is empty.</summary>
    public void FillAlong(Picture picture, Area area, Colour colour, float share)
    {
        if (Looks(picture, new(area.Left, area.Bottom), new(area.Width, area.Height), share, colour))
        {
            Show(picture);
            return;
        }
        Flush();
        SetLocalMatrix(node.World);
        plainPaint.Color = SKColors.White.WithAlpha((byte)(opacity * colour.A * 255 + 0.5f));
        plainPaint.ColorFilter = tints.Along(Math.Clamp(share, 0, 1), colour);
        // Enlarged, the outermost pixels would fade into what lies beside the picture, and the cover would end before the area does.
        canvas.DrawImage(picture.Image, SKRect.Inflate(picture.Source, -1, -1), Flipped(area), smooth, plainPaint);
        plainPaint.ColorFilter = null;
    }

    /// <summary>Blurs all that lies behind away from a point, the more the further from it.</summary>
    /// <param name="from">As seen from the object's pivot.</param>
    /// <param name="strength">The share of the way from the point to an edge over which what is there is smeared.</param>
    /// <param name="samples">How many pictures are laid over each other; the more, the smoother.</param>
    /// <param name="light">Added to all colours.</param>
    public void BlurFrom(Vector2 from, float strength, int samples, Colour light)
    {
        if (Looks(null, from, new(samples), strength, light))
            return;
        Flush();
        var middle = toCanvas.PreConcat(node.World.ToMatrix()).MapPoint(from.X, -from.Y);
        canvas.ResetMatrix();
        Blur(canvas, middle, strength, samples, light, opacity);
    }

    internal void Draw(FrostedGlass glass)
    {
        if (isLooking)
        {
            LookAtPlace(glass.Colour);
            seen.Add(glass.Look(new(seen.Value, where.Value)));
            return;
        }
        Flush();
        if (glass.IsStale)
            glass.Take(canvas, canvas.Surface!.Snapshot(), toCanvas.MapRect(design));
        canvas.SetMatrix(toCanvas);
        plainPaint.Color = SKColors.White.WithAlpha((byte)(opacity * glass.Colour.A * 255 + 0.5f));
        plainPaint.ColorFilter = tints.For(glass.Colour);
        canvas.DrawImage(glass.Image, design, plain, plainPaint);
        plainPaint.ColorFilter = null;
    }

    private static readonly SKRect design = SKRect.Create(
        -Stage.DesignSize.X / 2,
        -Stage.DesignSize.Y / 2,
        Stage.DesignSize.X,
        Stage.DesignSize.Y
    );

    private void Blur(SKCanvas canvas, SKPoint middle, float strength, int samples, Colour light, float opacity)
    {
        // Half as sharp is sharp enough for what is smeared anyway, and takes a quarter of the time.
        using var sharp = canvas.Surface!.Snapshot();
        var size = new SKImageInfo(sharp.Width / 2, sharp.Height / 2, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var half = canvas.Context is { } card ? SKSurface.Create(card, true, size) : SKSurface.Create(size);
        half.Canvas.DrawImage(sharp, size.Rect, plain, null);
        middle = new(middle.X / 2, middle.Y / 2);
        // A few copies far apart, and in a second pass the gaps between them: n in each look as smooth as n² in one.
        int each = (samples + 1) / 2;
        Smear(half, middle, strength, each, light);
        Smear(half, middle, strength / each, each, Colour.Black);
        using var smeared = half.Snapshot();
        plainPaint.Color = SKColors.White.WithAlpha((byte)(opacity * 255 + 0.5f));
        canvas.DrawImage(smeared, SKRect.Create(sharp.Width, sharp.Height), plain, plainPaint);
    }

    private void Smear(SKSurface surface, SKPoint middle, float strength, int samples, Colour light)
    {
        using var drawn = surface.Snapshot();
        plainPaint.ColorFilter = tints.For(Colour.White, light, Engine.Look.Plain);
        for (int i = 0; i < samples; i++)
        {
            // Each takes its share of the mean: the second half of what is there then, the third a third of it.
            plainPaint.Color = SKColors.White.WithAlpha((byte)(255f / (i + 1) + 0.5f));
            float scale = 1 / (1 - strength * i / samples);
            surface.Canvas.SetMatrix(SKMatrix.CreateScale(scale, scale, middle.X, middle.Y));
            surface.Canvas.DrawImage(drawn, 0, 0, plain, plainPaint);
        }
        plainPaint.ColorFilter = null;
    }
}
