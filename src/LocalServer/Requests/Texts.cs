using System.Globalization;
using System.Text;

namespace LocalServer.Requests;

public static class Texts
{
    /// <summary>Letters of some scripts that stand for nothing and show nothing.</summary>
    private const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>Others can read all of it: no sign is invisible or turns the line round, and not all of it is blank.</summary>
    public static bool IsReadable(this string text) =>
        !string.IsNullOrWhiteSpace(text)
        && text.EnumerateRunes()
            .All(static rune =>
                !Blanks.Contains(rune.ToString(), StringComparison.Ordinal)
                && Rune.GetUnicodeCategory(rune)
                    is not (
                        UnicodeCategory.Control
                        or UnicodeCategory.Format
                        or UnicodeCategory.LineSeparator
                        or UnicodeCategory.ParagraphSeparator
                        or UnicodeCategory.PrivateUse
                        or UnicodeCategory.OtherNotAssigned
                    )
                && rune != Rune.ReplacementChar
            );
}
