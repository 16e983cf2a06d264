using SkiaSharp;

namespace Engine;

// Each way to cut, to colour or to blend a picture is a program of its own for the graphics card, which takes longer to make than a frame has.
public sealed partial class Painter
{
    /// <summary>
    /// The pictures that a battle and its results need at a moment's notice, drawn where nobody sees them. Each is to be drawn with an image whose sides
    /// are powers of two, as those of pages are, and with another.
    /// </summary>
    internal IEnumerable<Action<SKCanvas, SKImage>> FirstPictures =>
        [
            (canvas, image) => Coloured(canvas, image, 1, null),
            (canvas, image) => Slice(canvas, image, 0.3f),
            (canvas, image) => Slice(canvas, image, 0.7f),
            (canvas, image) => Rounded(canvas, image, 8, SKBlendMode.SrcOver),
            (canvas, image) => Rounded(canvas, image, 8, SKBlendMode.SrcOver, slant: 0.01f),
            (canvas, image) => Rounded(canvas, image, tried.Width / 2, SKBlendMode.SrcOver),
            (canvas, image) => Rounded(canvas, image, tried.Width / 2, SKBlendMode.Src),
            (canvas, image) => Coloured(canvas, image, 1, tints.For(red)),
            (canvas, image) => Coloured(canvas, image, 0.5f, tints.For(red)),
            (canvas, image) => Coloured(canvas, image, 0.5f, tints.For(Colour.White, red, Engine.Look.Plain)),
        ];

    /// <summary>What they need beside pictures.</summary>
    internal IEnumerable<Action<SKCanvas>> FirstShapes =>
        [
            canvas => canvas.DrawLine(tried.Left, tried.Top, tried.Right, tried.Bottom, edgePaint),
            // Nothing is cut away from a whole face, but all slices are there afterwards.
            canvas => sectors.Clip(canvas, tried, 1),
            canvas => Smear(canvas, Colour.Black),
            canvas => Smear(canvas, red),
            canvas => Blur(canvas, new(tried.MidX, tried.MidY), 0.25f, 2, red, 1),
        ];

    private static readonly Colour red = new(1, 0, 0);

    /// <summary>Off the grid of pixels, as most things are.</summary>
    private static readonly SKRect tried = SKRect.Create(100.3f, 100.3f, 40, 40);

    /// <summary>One part of what blurs: all of it at once takes longer than the title may stand still.</summary>
    private void Smear(SKCanvas canvas, Colour light)
    {
        using var surface = SKSurface.Create(canvas.Context, true, new SKImageInfo(40, 40, SKColorType.Rgba8888, SKAlphaType.Premul));
        Smear(surface, new(20, 20), 0.25f, 1, light);
        surface.Flush();
    }

    private void Slice(SKCanvas canvas, SKImage image, float share)
    {
        int before = canvas.Save();
        sectors.Clip(canvas, tried, share);
        Coloured(canvas, image, 1, null);
        canvas.RestoreToCount(before);
    }

    private static void Coloured(SKCanvas canvas, SKImage image, float opacity, SKColorFilter? filter)
    {
        using var paint = new SKPaint { ColorF = new SKColorF(1, 1, 1, opacity), ColorFilter = filter };
        // The card is asked for something else when it gets the whole image.
        canvas.DrawImage(image, SKRect.Create(1, 1, image.Width - 2, image.Height - 2), tried, plain, paint);
    }

    private static void Rounded(SKCanvas canvas, SKImage image, float corner, SKBlendMode blending, float slant = 0)
    {
        int before = canvas.Save();
        using var shape = new SKRoundRect(tried, corner);
        using var paint = new SKPaint { BlendMode = blending };
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, antialias: true);
        // As well as when it gets what is neither enlarged nor slanted.
        canvas.Scale(1.1f);
        canvas.Skew(slant, 0);
        SKRotationScaleMatrix[] places = [new(1, 0, tried.Left - 20, tried.Top - 20)];
        canvas.DrawAtlas(image, [image.Info.Rect], places, [SKColors.White], SKBlendMode.Modulate, smooth, paint);
        canvas.RestoreToCount(before);
    }
}
