namespace Engine;

/// <summary>Layouts that have been made, shared by text and style; those that nobody has used for a while are forgotten.</summary>
internal static class TextLayouts
{
    public static TextLayout Get(string text, in TextStyle style)
    {
        uses++;
        if (layouts.TryGetValue((text, style), out var layout))
        {
            layout.LastUsed = uses;
            return layout;
        }
        if (layouts.Count >= most)
            ForgetOldest();
        return layouts[(text, style)] = new TextLayout(text, style) { LastUsed = uses };
    }

    private const int most = 2000;

    [ThreadStatic]
    private static Dictionary<(string, TextStyle), TextLayout>? shelf;

    private static Dictionary<(string, TextStyle), TextLayout> layouts => shelf ??= [];

    [ThreadStatic]
    private static long uses;

    private static void ForgetOldest()
    {
        // Labels hold on to the layouts that they show; the glyphs of the others go with the garbage collector.
        foreach (var old in layouts.OrderBy(entry => entry.Value.LastUsed).Take(most / 2).Select(entry => entry.Key).ToList())
            layouts.Remove(old);
    }
}
