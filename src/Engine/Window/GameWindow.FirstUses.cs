using SkiaSharp;

namespace Engine;

// Some of what a graphics card is asked for has to be translated for it the first time, which takes up to three frames each. It is asked for that
// soon after the first picture, when nothing loads any more, one thing at a time: otherwise the first dialog would stumble as it opens.
public sealed partial class GameWindow
{
    /// <summary>Frames without loading before each.</summary>
    private const int rest = 8;

    private int restedFor;
    private int firstUses;

    /// <summary>Whether this frame was spent on it: what is on the screen then stays for one more.</summary>
    private bool TryFirstUse(Stage stage)
    {
        restedFor = stage.Assets.IsLoading ? 0 : restedFor + 1;
        if (!hasShown || restedFor < rest)
            return false;
        switch (firstUses)
        {
            case 0:
                surface!.Snapshot(new SKRectI(0, 0, 1, 1)).Dispose();
                context.Flush();
                break;
            case 1:
                FrostedGlass.Try(surface!);
                break;
            // Sides that are powers of two, as the pages of small pictures have them, are a case of their own.
            case 2:
                MakeSmaller(64);
                break;
            case 3:
                MakeSmaller(60);
                break;
            default:
                return false;
        }
        firstUses++;
        restedFor = 0;
        return true;
    }

    /// <summary>Of an image that the card has in its own size alone, it makes the smaller ones itself.</summary>
    private void MakeSmaller(int side)
    {
        using var bitmap = new SKBitmap(side, side, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var image = SKImage.FromBitmap(bitmap);
        DrawAside(image, SKMipmapMode.None);
        DrawAside(image, SKMipmapMode.Nearest);
    }
}
