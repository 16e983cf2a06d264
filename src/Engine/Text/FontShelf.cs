using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>The faces that the game ships, so that lines break alike on every machine. The system's fonts only fill in missing signs.</summary>
public sealed class FontShelf
{
    public static FontShelf Shared { get; } = new();

    private FontShelf() => SKGraphics.SetFontCacheCountLimit(mostSizes);

    /// <summary>The folder with the font files; set once, before the first text.</summary>
    public string Folder { get; set; } = "";

    /// <summary>Reads the faces of the first screens. For another thread, while the window opens.</summary>
    public void Warm()
    {
        foreach (int weight in new[] { 500, 800 })
            Face("sans", weight);
        Face("serif", 700);
    }

    internal FontFace Face(string family, int weight)
    {
        int nearest =
            family == "serif"
                ? 700
                : weight switch
                {
                    < 600 => 500,
                    < 750 => 700,
                    < 850 => 800,
                    _ => 900,
                };
        return faces.GetOrAdd(family == "serif" ? 0 : nearest, Load);
    }

    /// <summary>
    /// A face for a sign that a text's own face lacks: stars, notes, arrows, half-width letters. The shipped faces come first, so that signs look
    /// alike everywhere; the system is asked once for each sign, since its answer takes longer than setting a whole label.
    /// </summary>
    /// <returns>Null when no face has the sign: then it shows as a box.</returns>
    internal FontFace? FaceWith(int sign, bool isBold) => finds.GetOrAdd((sign, isBold), _ => Find(sign, isBold));

    /// <summary>
    /// Sizes of a face that are ready to be drawn. Writing that grows or shrinks passes through dozens, each of which takes 0.2 MB in the serif face; a
    /// screen at rest shows thirty at most.
    /// </summary>
    private const int mostSizes = 100;

    private const int signs = 1;
    private const int boldSigns = 2;

    /// <summary>By weight; the serif face, of which there is one, by 0.</summary>
    private readonly ConcurrentDictionary<int, FontFace> faces = new();

    private readonly ConcurrentDictionary<(int Sign, bool IsBold), FontFace?> finds = new();

    /// <summary>The system's own, by name: many signs are found in the same.</summary>
    private readonly ConcurrentDictionary<string, FontFace> foreign = new();

    private FontFace? Find(int sign, bool isBold)
    {
        FontFace[] shipped = [faces.GetOrAdd(isBold ? boldSigns : signs, Load), Face("sans", isBold ? 800 : 500), Face("serif", 700)];
        if (Array.Find(shipped, face => face.Has(sign)) is { } own)
            return own;
        return SKFontManager.Default.MatchCharacter(sign) is { } typeface
            ? foreign.GetOrAdd($"{typeface.FamilyName} {typeface.FontWeight}", _ => new(typeface))
            : null;
    }

    private FontFace Load(int weight)
    {
        string file = weight switch
        {
            0 => "NotoSerifJP-Bold.otf",
            signs => "Signs-Medium.ttf",
            boldSigns => "Signs-ExtraBold.ttf",
            500 => "Mplus1-Medium.otf",
            700 => "Mplus1-Bold.otf",
            800 => "Mplus1-ExtraBold.otf",
            _ => "Mplus1-Black.otf",
        };
        string path = Path.Combine(Folder, file);
        if (File.Exists(path) && SKTypeface.FromFile(path) is { } typeface)
            return new(typeface);
        Log.Error($"The font '{path}' can't be read; the system's own takes its place.");
        return new(SKTypeface.Default);
    }
}
