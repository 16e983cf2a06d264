/*
 * Describes the shop's pictures as named entries, each with a size and a function that draws it as
 * a string of shapes. Plates and tags draw themselves from the width and height they are given,
 * while the pictures made through Thing have fixed coordinates and ignore both. Introduction and
 * Reminder stand outside that list: they take a text or a finished drawing from the caller and
 * return the string directly. In all the drawings later shapes cover earlier ones, so shadows come
 * first and trim last.
 */
namespace Art;

/// <summary>The shop: signboards on strings, the counter, the board under the awning, and tags for the prices.</summary>
internal static class ShopPictures
{
    public static IEnumerable<ControlPicture> All() =>
        [
            new("shop-sign", 176, 52, 30, 14, 14, (w, h) => Sign(w, h, "#8A5A3A")),
            new("shop-sign-event", 176, 52, 30, 14, 14, (w, h) => Sign(w, h, DarkWax)),
            new("shop-sign-chosen", 176, 52, 30, 14, 14, ChosenSign),
            new("price-tag", 118, 28, 26, 12, 12, Tag, 10),
            new("stamped", 92, 30, 14, 12, 12, (w, h) => Fill(PlatePath(0, 0, w, h, 5), "none", Outline(3, Wax)), 4),
            Thing("sign-strings", 176, 18, Strings),
            Thing("shop-mark", 16, 16, () => Fill("M0,0 h10 l6,8 l-6,8 h-10Z", Wax, Outline(1.8)), 2),
            Thing("shop-counter", 208, 158, Counter),
            Thing("shop-board", 722, 580, Board, 4),
            Thing("lesson-shop", 420, 236, () => Clip(RoundedPath(0, 0, 420, 236, 8), Scenes.Named("btn_shop").Draw(420, 236)), 0),
        ];

    /// <summary>What is told of somebody before one trades for him, on a slip of paper.</summary>
    public static string Introduction(string text)
    {
        const int letters = 24;
        var lines = new List<string>();
        for (int from = 0; from < text.Length; )
        {
            // The search starts at index to itself, so a mark right after the 24th letter is still
            // taken and the line grows to 25. A mark must stand at least 8 letters into the line,
            // which also rejects -1 and marks of earlier lines: with from = 0, one at index 7 is
            // ignored and one at 8 gives 9 letters. So from moves on in each round.
            int to = Math.Min(text.Length, from + letters);
            // A line ends with a part of its sentence, unless that would leave it short.
            int mark = to < text.Length ? text.LastIndexOfAny(['、', '。'], to) : -1;
            to = mark >= from + letters / 3 ? mark + 1 : to;
            lines.Add(text[from..to]);
            from = to;
        }
        // Lines lie 22 apart around the height 56: one line stands at 56, three at 34, 56 and 78.
        // An empty text leaves the slip blank.
        double top = 56 - (lines.Count - 1) * 11;
        return Fill(RoundedPath(4, 6, 364, 88, 7), Night, "fill-opacity=\"0.45\"")
            + Fill(RoundedPath(4, 3, 364, 88, 7), PageFill, Outline(2.2))
            + string.Concat(lines.Select((line, i) => Text(20, top + i * 22, line, 13.4, Ink, 500)));
    }

    /// <summary>At home: what can be had for a while, in a ring that is a clock.</summary>
    public static string Reminder(string offer) =>
        Fill(CirclePath(26, 27, 24), Night, "fill-opacity=\"0.5\"")
        + Circle(26, 25, 24, BrassFill, Outline(2.2))
        + Circle(26, 25, 19.5, TealFill, Outline(1.6))
        + Clip(CirclePath(26, 25, 18.8), offer)
        + Group(Circle(0, 0, 8.5, Sunlit, Outline(1.8)) + Stroke("M0,-5 V0 L3.6,2.2", 2, Wax), 42, 42);

    private static ControlPicture Thing(string name, int width, int height, Func<string> draw, int outset = 6) =>
        new(name, width, height, 0, 0, 0, (_, _) => draw(), outset);

    private static string Sign(double width, double height, string colour) =>
        Fill(PlatePath(0, 0, width, height, 7), Night, "fill-opacity=\"0.5\" transform=\"translate(0,4)\"")
        + TwoTone(PlatePath(0, 0, width, height, 7), colour, 2.4, -3, -3, rim: 1.6);

    private static string ChosenSign(double width, double height) =>
        Fill(PlatePath(0, 0, width, height, 7), Night, "fill-opacity=\"0.5\" transform=\"translate(0,4)\"")
        + Fill(PlatePath(0, 0, width, height, 7), PageFill, Outline(2.6))
        + Stroke($"M12,{N(height - 7)} H{N(width - 12)}", 2.6, Wax);

    private static string Strings()
    {
        // Both strokes follow the same path, so the narrower brass leaves 1.5 of the wider one
        // showing on either side.
        const string lines = "M30,0 V18 M146,0 V18";
        return Stroke(lines, 5) + Stroke(lines, 2, Brass, "stroke-dasharray=\"3 2\"");
    }

    /// <summary>A luggage tag on a string.</summary>
    private static string Tag(double width, double height) =>
        Stroke("M-8,2 Q-2,18 9,14", 1.8, Leather)
        + Fill($"M12,0 H{N(width)} V{N(height)} H12 L0,{N(height - 10)} V10Z", "#EAD6AC", Outline(2))
        + Circle(10, height / 2, 2.8, Ink);

    private static string Counter() =>
        Fill("M6,14 H204 V158 H6Z", "#7A4A36", Outline(3))
        + Fill("M0,0 H208 V18 H0Z", "#A8733F", Outline(2.6))
        + Stroke("M2,4 H206", 1.6, "#D9A566")
        + Stroke("M40,22 V158 M74,22 V158 M108,22 V158 M142,22 V158 M176,22 V158", 1.6, "#4A2E2C");

    private static string Board()
    {
        string drawing = Fill("M0,2 H722 V578 H0Z", "#5B392F", Outline(3)) + Fill("M5,44 H717 V573 H5Z", "#6E4636", Outline(1.6));
        // Eighteen scallops of 40.1 make 721.8, the width of the board. The arc's radius of 20.05
        // is half a scallop, and its lowest point, 26 + 13 = 39, stays above the inner panel that
        // begins at 44.
        for (int i = 0; i < 18; i++)
            drawing += Fill($"M{N(i * 40.1)},0 h40.1 v26 a20.05,13 0 0 1 -40.1,0Z", i % 2 == 0 ? Wax : Page, Outline(2.2));
        return drawing;
    }
}
