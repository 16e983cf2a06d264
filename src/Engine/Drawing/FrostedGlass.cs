using SkiaSharp;

namespace Engine;

/// <summary>
/// Shows all that lies behind it blurred, over the whole stage. Blurring costs too much for every frame: it is done small, and anew only when
/// something behind it has changed, a few times a second at most.
/// </summary>
public sealed class FrostedGlass : Graphic
{
    /// <summary>Units by which everything runs into each other.</summary>
    [Bound]
    public float Blur { get; set; } = 6;

    /// <summary>How strong the colours are: at 0 all is grey.</summary>
    [Bound]
    public float Vibrancy { get; set; } = 1;

    /// <summary>Added to the brightness, from -1 to 1.</summary>
    [Bound]
    public float Brightness { get; set; }

    /// <summary>How much of the difference between light and dark is taken away, from 0 to 1.</summary>
    [Bound]
    public float Flatten { get; set; }

    protected internal override void Draw(Painter painter) => painter.Draw(this);

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Image?.Dispose();
        Image = null;
    }

    /// <summary>Pixels for each unit.</summary>
    private const float sharpness = 0.25f;

    /// <summary>Seconds for which a picture is kept at least.</summary>
    private const double rest = 0.1;

    private Looks takenOf;
    private double takenAt;
    private int times;

    internal SKImage? Image { get; private set; }

    internal bool IsStale { get; private set; }

    /// <summary>Hears what lies behind it now; the answer changes when it will look different.</summary>
    internal int Look(Looks behind)
    {
        double now = Stage.Clock.Real;
        if (Image is not null && (behind == takenOf || now - takenAt < rest))
            return times;
        (takenOf, takenAt, IsStale) = (behind, now, true);
        return ++times;
    }

    /// <summary>Asks the graphics card for all that a glass needs, and throws it away.</summary>
    internal static void Try(SKSurface surface)
    {
        var glass = new FrostedGlass();
        glass.Take(surface.Canvas, surface.Snapshot(), surface.Canvas.DeviceClipBounds);
        glass.Image!.Dispose();
    }

    /// <summary>Keeps a small and blurred picture of what has been drawn.</summary>
    /// <param name="area">Where the stage lies on it.</param>
    internal void Take(SKCanvas canvas, SKImage drawn, SKRect area)
    {
        var size = new SKImageInfo(
            (int)(Stage.DesignSize.X * sharpness),
            (int)(Stage.DesignSize.Y * sharpness),
            SKColorType.Rgba8888,
            SKAlphaType.Premul
        );
        // Made small where the canvas lies, so that little has to come back from the graphics card. The rest is quicker done here: on the card each step
        // would wait for the one before.
        using var small = new SKBitmap(size);
        using (drawn)
        using (var surface = canvas.Context is { } card ? SKSurface.Create(card, false, size) : SKSurface.Create(size))
        {
            surface.Canvas.DrawImage(drawn, area, size.Rect, new SKSamplingOptions(SKFilterMode.Linear));
            surface.ReadPixels(size, small.GetPixels(), small.RowBytes, 0, 0);
        }
        using var toned = Tone();
        Image?.Dispose();
        Image = Blurred(small, Blur * sharpness, toned);
        IsStale = false;
    }

    /// <summary>What has come back from the graphics card, as an ordinary image.</summary>
    /// <param name="by">Pixels by which everything runs into each other.</param>
    internal static SKImage Blurred(SKBitmap drawn, float by, SKColorFilter? toned = null)
    {
        using var taken = new SKBitmap(drawn.Info);
        using (var blur = SKImageFilter.CreateBlur(by, by, SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { ImageFilter = blur, ColorFilter = toned })
        using (var onto = new SKCanvas(taken))
            onto.DrawBitmap(drawn, 0, 0, SKSamplingOptions.Default, paint);
        taken.SetImmutable();
        return SKImage.FromBitmap(taken);
    }

    private SKColorFilter Tone()
    {
        float range = 1 - Flatten;
        float own = Vibrancy * range;
        float shared = (1 - Vibrancy) * range;
        float more = Brightness + Flatten / 2;
        var (red, green, blue) = (0.3f * shared, 0.59f * shared, 0.11f * shared);
        return SKColorFilter.CreateColorMatrix([
            red + own,
            green,
            blue,
            0,
            more,
            red,
            green + own,
            blue,
            0,
            more,
            red,
            green,
            blue + own,
            0,
            more,
            0,
            0,
            0,
            1,
            0,
        ]);
    }
}
