/*
 * Splits a text with inline tags into pieces in reading order, each with the colour, size, bold
 * and italic in force over it. Read mends the text, then scans it once; at each tag that Take
 * accepts, it closes the piece before it and leaves the tag out. Open colours and sizes lie on
 * stacks, bold and italic are counted, so each kind nests by itself and a tag left open holds to
 * the end.
 */
using System.Globalization;

namespace Engine;

/// <summary>
/// Texts may colour, enlarge and embolden parts: <c>&lt;color=#B83A2E&gt;…&lt;/color&gt;</c>, <c>&lt;size=20&gt;</c>, <c>&lt;b&gt;</c>,
/// <c>&lt;i&gt;</c>.
/// Anything that is not such a tag, half a tag too, is plain text.
/// </summary>
internal static class Markup
{
    /// <summary>
    /// A null Colour or a Size of 0 means that no tag sets it; TextBlock then takes the size from
    /// its style.
    /// </summary>
    public sealed record Piece(string Text, Colour? Colour, float Size, bool Bold, bool Italic = false);

    public static List<Piece> Read(string text, bool plain = false)
    {
        // Before the tags go: halves of a pair on either side of a tag would otherwise join once
        // the pieces are put together.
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
        int italic = 0;
        int begin = 0;
        for (int i = 0; i < text.Length; i++)
        {
            int end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end < 0)
                continue;
            // Made before Take changes the stacks and counts, since this text still has the look
            // from before the tag.
            var before = new Piece(
                text[begin..i],
                colours.TryPeek(out var colour) ? colour : null,
                sizes.TryPeek(out float size) ? size : 0,
                bold > 0,
                italic > 0
            );
            // A refused tag stays in the text, and the search goes on at the next sign: in "a<b
            // <b>x", "b <b" is refused, yet the second "<" still makes x bold.
            if (!Take(text.AsSpan(i + 1, end - i - 1), colours, sizes, ref bold, ref italic))
                continue;
            if (before.Text.Length > 0)
                pieces.Add(before);
            begin = end + 1;
            i = end;
        }
        // An empty text, or one of tags alone, still gives one empty piece, so the list is never
        // empty.
        if (begin < text.Length || pieces.Count == 0)
            pieces.Add(
                new(
                    text[begin..],
                    colours.TryPeek(out var last) ? last : null,
                    sizes.TryPeek(out float tail) ? tail : 0,
                    bold > 0,
                    italic > 0
                )
            );
        return pieces;
    }

    private static bool Take(ReadOnlySpan<char> tag, Stack<Colour> colours, Stack<float> sizes, ref int bold, ref int italic)
    {
        // Closing more than was opened does nothing: after "</b><b>" the count is 1, not 0. A size
        // of 0, or of 500 and more, is refused and so stays visible as text.
        if (tag is "b")
            bold++;
        else if (tag is "/b")
            bold = Math.Max(0, bold - 1);
        else if (tag is "i")
            italic++;
        else if (tag is "/i")
            italic = Math.Max(0, italic - 1);
        else if (tag is "/color")
            colours.TryPop(out _);
        else if (tag is "/size")
            sizes.TryPop(out _);
        else if (tag.StartsWith("color=") && TryColour(tag[6..].Trim('"'), out var colour))
            colours.Push(colour);
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..], CultureInfo.InvariantCulture, out float size) && size is > 0 and < 500)
            sizes.Push(size);
        else
            return false;
        return true;
    }

    /// <summary>By its number, or by one of the names that texts from the server use.</summary>
    private static bool TryColour(ReadOnlySpan<char> text, out Colour colour) =>
        names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out colour) || Colour.TryParse(text, out colour);

    /// <summary>
    /// Case counts here; a name not found goes on to Colour.TryParse.
    /// </summary>
    private static readonly Dictionary<string, Colour> names = new()
    {
        ["black"] = new(0, 0, 0),
        ["white"] = new(1, 1, 1),
        ["grey"] = new(0.5f, 0.5f, 0.5f),
        ["red"] = new(1, 0, 0),
        ["green"] = new(0, 0.5f, 0),
        ["blue"] = new(0, 0, 1),
        ["yellow"] = new(1, 1, 0),
        ["orange"] = new(1, 0.65f, 0),
        ["purple"] = new(0.5f, 0, 0.5f),
        ["cyan"] = new(0, 1, 1),
        ["magenta"] = new(1, 0, 1),
    };

    /// <summary>Half a surrogate pair would make the whole line vanish.</summary>
    private static string Whole(string text)
    {
        // Copied only at the first lone half; a sound text comes back as it is.
        char[]? mended = null;
        for (int i = 0; i < text.Length; i++)
        {
            if (!char.IsSurrogate(text[i]))
                continue;
            if (char.IsHighSurrogate(text[i]) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1]))
            {
                // Steps over the second half, which would otherwise be taken for a lone one.
                i++;
                continue;
            }
            mended ??= text.ToCharArray();
            mended[i] = '\uFFFD';
        }
        return mended is null ? text : new(mended);
    }
}
