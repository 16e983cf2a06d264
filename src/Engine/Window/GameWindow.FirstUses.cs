using System.Collections;
using SkiaSharp;

namespace Engine;

// Some of what a graphics card is asked for has to be translated for it the first time, which takes up to three frames each. It is asked for that
// soon after the first picture, when nothing loads any more, one thing at a time: otherwise the first dialog would stumble as it opens, and the
// first battle whenever a skill is used.
public sealed partial class GameWindow
{
    /// <summary>Frames without loading before each.</summary>
    private const int rest = 8;

    private int restedFor;
    private IEnumerator? firstUses;
    private bool hasFirstUses = true;

    /// <summary>Whether this frame was spent on it: what is on the screen then stays for one more.</summary>
    private bool TryFirstUse(Stage stage)
    {
        restedFor = stage.Assets.IsLoading ? 0 : restedFor + 1;
        if (!hasFirstUses || !hasShown || restedFor < rest)
            return false;
        firstUses ??= FirstUses(stage);
        hasFirstUses = firstUses.MoveNext();
        context.Flush();
        restedFor = 0;
        return hasFirstUses;
    }

    /// <summary>Each step is one of them.</summary>
    private IEnumerator FirstUses(Stage stage)
    {
        surface!.Snapshot(new SKRectI(0, 0, 1, 1)).Dispose();
        yield return null;
        FrostedGlass.Try(surface!);
        yield return null;
        foreach (var draw in stage.FirstShapes)
        {
            draw(surface!.Canvas);
            yield return null;
        }
        // The card makes the mipmaps of an image itself, and halves odd sides with another shader than even ones.
        foreach (int side in new[] { 64, 3, 60 })
        {
            using var image = Square(side);
            DrawAside(image, SKMipmapMode.None);
            yield return null;
            DrawAside(image, SKMipmapMode.Nearest);
            yield return null;
        }
        // Sides that are powers of two, as the pages of small pictures have them, are a case of their own.
        foreach (int side in new[] { 64, 60 })
        {
            using var image = Square(side);
            foreach (var draw in stage.FirstPictures)
            {
                draw(surface!.Canvas, image);
                yield return null;
            }
        }
    }

    private static SKImage Square(int side)
    {
        using var bitmap = new SKBitmap(side, side, SKColorType.Rgba8888, SKAlphaType.Premul);
        return SKImage.FromBitmap(bitmap);
    }
}
