using SkiaSharp;

namespace Engine;

/// <summary>Draws a stage into memory, without any window: for pictures and for tests.</summary>
public sealed class PictureDisplay(int width = 1136, int height = 640) : IDisplay, IDisposable
{
    public void Show(Stage stage)
    {
        surface.Canvas.Clear(SKColors.Black);
        stage.Draw(surface.Canvas, width, height);
    }

    /// <summary>What was shown last, as a PNG file.</summary>
    public void Save(string file)
    {
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    /// <summary>The colour at a point of the picture, from its upper left corner.</summary>
    public SKColor PixelAt(int x, int y)
    {
        using var image = surface.Snapshot();
        using var pixels = image.PeekPixels();
        return pixels.GetPixelColor(x, y);
    }

    public void Dispose() => surface.Dispose();

    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
}
