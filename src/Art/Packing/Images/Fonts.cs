/*
 * Gives Svg.Skia typefaces from the game's font folder in place of those installed. All faces are
 * loaded together when Instance is created, so one unreadable file stops any drawing.
 */
using SkiaSharp;
using Svg.Skia.TypefaceProviders;

namespace Art;

/// <summary>The game's own faces: a drawing looks alike on every machine, whatever fonts it has.</summary>
internal sealed class Fonts : ITypefaceProvider
{
    public static readonly Fonts Instance = new();

    private readonly SKTypeface serif = Load("NotoSerifJP-Bold");
    private readonly (int Weight, SKTypeface Face)[] sans =
    [
        (500, Load("Mplus1-Medium")),
        (700, Load("Mplus1-Bold")),
        (800, Load("Mplus1-ExtraBold")),
        (900, Load("Mplus1-Black")),
    ];

    /// <summary>
    /// Never refuses a family: what is not Serif gets the nearest sans weight. 400 gets 500; 600
    /// lies between two and gets the first, 500. Width and slant are ignored.
    /// </summary>
    public SKTypeface? FromFamilyName(string family, SKFontStyleWeight weight, SKFontStyleWidth width, SKFontStyleSlant slant) =>
        family.Trim('\'', '"') == Serif ? serif : sans.MinBy(face => Math.Abs(face.Weight - (int)weight)).Face;

    private static SKTypeface Load(string name)
    {
        string file = Path.Combine(Folders.Fonts, name + ".otf");
        return SKTypeface.FromFile(file) ?? throw new InvalidDataException($"{file} is no font.");
    }
}
