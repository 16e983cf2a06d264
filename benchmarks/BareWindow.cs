using Engine;
using Orvane.Core;
using SkiaSharp;

namespace Benchmarks;

/// <summary>The least program with a window: it draws one picture and ends. What the game's start is measured against.</summary>
internal static class BareWindow
{
    public static int Show()
    {
        using var window = new GameWindow("bare", 1136, 640);
        using var picture = SKImage.FromEncodedData(ContentFolders.Assets.Find("interface/window", ".png", ".webp"));
        window.Show(canvas =>
        {
            canvas.Clear(SKColors.Black);
            canvas.DrawImage(picture, 100, 100, new SKSamplingOptions(SKFilterMode.Linear), null);
        });
        Console.WriteLine("shown");
        return 0;
    }
}
