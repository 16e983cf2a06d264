using System.Globalization;
using System.Text;

namespace LocalServer.Requests;

public static class Texts
{
    /// <summary>Letters of some scripts that stand for nothing and show nothing.</summary>
    private const string Blanks = "\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>What somebody wants to call something, without the blanks around it.</summary>
    /// <param name="called">What the name is of, for whoever has chosen one that can't be had.</param>
    public static string Name(this Parameters values, string field, int longest, string called = "名前")
    {
        var name = values.Text(field).Trim();
        if (name.Length == 0 || name.Length > longest)
            throw new Refusal($"{called}は、1文字から{longest}文字までです。");
        return name.IsReadable() ? name : throw new Refusal($"{called}に使えない文字が、まざっています。");
    }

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
