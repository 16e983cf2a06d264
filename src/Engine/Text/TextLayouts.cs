namespace Engine;

/// <summary>Layouts that have been made, shared by text and style; those that nobody has used for a while are forgotten.</summary>
internal sealed class TextLayouts
{
    public TextLayout Get(string text, in TextStyle style)
    {
        uses++;
        layouts.TryGetValue(text, out var first);
        for (var known = first; known is not null; known = known.OtherStyle)
            if (known.Style == style)
            {
                known.LastUsed = uses;
                return known;
            }
        if (layouts.Count >= most)
            ForgetOldest();
        return layouts[text] = new TextLayout(text, style) { LastUsed = uses, OtherStyle = first };
    }

    private const int most = 1000;

    private readonly Dictionary<string, TextLayout> layouts = [];
    private long uses;

    private void ForgetOldest()
    {
        // Labels hold on to the layouts that they show; the glyphs of the others go with the garbage collector.
        foreach (var old in layouts.OrderBy(entry => entry.Value.LastUsed).Take(most / 2).Select(entry => entry.Key).ToList())
            layouts.Remove(old);
    }
}
