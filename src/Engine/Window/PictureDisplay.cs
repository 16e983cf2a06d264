using SkiaSharp;

namespace Engine;

/// <summary>Draws a stage into memory, without any window: for pictures and for tests.</summary>
/// <param name="finer">
/// Draws so many times larger and takes the mean for the file: what is shrunk looks as smooth as in the window.
/// </param>
public sealed class PictureDisplay(int width = 1136, int height = 640, int finer = 1) : IDisplay, IDisposable
{
    public void Show(Stage stage)
    {
        surface.Canvas.Clear(SKColors.Black);
        stage.Draw(surface.Canvas, width * finer, height * finer);
    }

    /// <summary>What was shown last, as a PNG file.</summary>
    public void Save(string file)
    {
        using var drawn = surface.Snapshot();
        using var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        drawn.ScalePixels(picture.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var image = SKImage.FromBitmap(picture);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    /// <summary>The colour at a point of the picture, from its upper left corner.</summary>
    public SKColor PixelAt(int x, int y)
    {
        using var image = surface.Snapshot();
        using var pixels = image.PeekPixels();
        return pixels.GetPixelColor(x * finer, y * finer);
    }

    public void Dispose() => surface.Dispose();

    private readonly SKSurface surface = SKSurface.Create(
        new SKImageInfo(width * finer, height * finer, SKColorType.Rgba8888, SKAlphaType.Premul)
    );
}
