using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Texts may colour, enlarge and embolden parts: <c>&lt;color=#B83A2E&gt;…&lt;/color&gt;</c>, <c>&lt;size=20&gt;</c>, <c>&lt;b&gt;</c>.
/// No face of the house slants, so <c>&lt;i&gt;</c> changes nothing.
/// Anything that is not such a tag, half a tag too, is plain text.
/// </summary>
internal static class Markup
{
    public sealed record Piece(string Text, Colour? Colour, float Size, bool Bold);

    public static List<Piece> Read(string text, bool plain = false)
    {
        text = Whole(text);
        var pieces = new List<Piece>();
        if (plain || !text.Contains('<'))
        {
            pieces.Add(new(text, null, 0, false));
            return pieces;
        }

        var colours = new Stack<Colour>();
        var sizes = new Stack<float>();
        int bold = 0;
        int begin = 0;
        for (int i = 0; i < text.Length; i++)
        {
            int end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end < 0)
                continue;
            var before = new Piece(
                text[begin..i],
                colours.TryPeek(out var colour) ? colour : null,
                sizes.TryPeek(out float size) ? size : 0,
                bold > 0
            );
            if (!Take(text.AsSpan(i + 1, end - i - 1), colours, sizes, ref bold))
                continue;
            if (before.Text.Length > 0)
                pieces.Add(before);
            begin = end + 1;
            i = end;
        }
        if (begin < text.Length || pieces.Count == 0)
            pieces.Add(new(text[begin..], colours.TryPeek(out var last) ? last : null, sizes.TryPeek(out float tail) ? tail : 0, bold > 0));
        return pieces;
    }

    /// <summary>Makes all but the first characters invisible: they keep their places.</summary>
    public static IEnumerable<Piece> Veil(List<Piece> pieces, int seen)
    {
        foreach (var piece in pieces)
        {
            int own = Math.Clamp(seen, 0, piece.Text.Length);
            if (own > 0 && own < piece.Text.Length && char.IsLowSurrogate(piece.Text[own]))
                own--;
            if (own > 0)
                yield return piece with
                {
                    Text = piece.Text[..own],
                };
            if (own < piece.Text.Length)
                yield return piece with
                {
                    Text = piece.Text[own..],
                    Colour = Colour.Clear,
                };
            seen -= piece.Text.Length;
        }
    }

    private static readonly Dictionary<string, string> names = new()
    {
        ["red"] = "FF0000",
        ["green"] = "008000",
        ["blue"] = "0000FF",
        ["yellow"] = "FFEB04",
        ["orange"] = "FFA500",
        ["white"] = "FFFFFF",
        ["black"] = "000000",
    };

    private static bool Take(ReadOnlySpan<char> tag, Stack<Colour> colours, Stack<float> sizes, ref int bold)
    {
        if (tag is "b")
            bold++;
        else if (tag is "/b")
            bold = Math.Max(0, bold - 1);
        else if (tag is "i" or "/i")
            return true;
        else if (tag is "/color")
            colours.TryPop(out _);
        else if (tag is "/size")
            sizes.TryPop(out _);
        else if (tag.StartsWith("color=") && IsColour(tag[6..].Trim('"'), out var colour))
            colours.Push(colour);
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..], CultureInfo.InvariantCulture, out float size) && size is > 0 and < 500)
            sizes.Push(size);
        else
            return false;
        return true;
    }

    private static bool IsColour(ReadOnlySpan<char> value, out Colour colour) =>
        Colour.TryParse(names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out string? code) ? code : value, out colour);

    /// <summary>Half a surrogate pair would make the whole line vanish.</summary>
    private static string Whole(string text)
    {
        for (int i = 0; i < text.Length; i++)
        {
            if (!char.IsSurrogate(text[i]))
                continue;
            if (char.IsHighSurrogate(text[i]) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1]))
            {
                i++;
                continue;
            }
            var mended = new StringBuilder(text) { [i] = '\uFFFD' };
            return Whole(mended.ToString());
        }
        return text;
    }
}
