using System.Collections.Concurrent;
using SkiaSharp;
using Topten.RichTextKit;

namespace Engine;

/// <summary>
/// Finds a face for signs that a text's own face lacks: stars, notes, arrows, half-width letters. The shipped faces come first, so that
/// they look alike everywhere; the system is asked once for each sign, since its answer takes longer than setting a whole label.
/// </summary>
internal sealed class SignFinder(FontShelf shelf) : ICharacterMatcher
{
    /// <summary>Null when no face has the sign: then it shows as a box.</summary>
    public SKTypeface MatchCharacter(string family, int weight, int width, SKFontStyleSlant slant, string[] languages, int sign)
    {
        bool isBold = weight >= 700;
        return answers.GetOrAdd((sign, isBold), _ => Find(sign, isBold))!;
    }

    private readonly ConcurrentDictionary<(int Sign, bool IsBold), SKTypeface?> answers = new();

    private SKTypeface? Find(int sign, bool isBold)
    {
        foreach (var face in shelf.Fallbacks(isBold))
        {
            using var font = new SKFont(face);
            if (font.ContainsGlyph(sign))
                return face;
        }
        return SKFontManager.Default.MatchCharacter(sign);
    }
}
