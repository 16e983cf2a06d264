namespace Art;

/// <summary>The fighters' room, and what makes them stronger.</summary>
internal static class GrowthPictures
{
    private static readonly (string Name, string Colour)[] books =
    [
        ("portrait", "#8A3448"),
        ("values", "#24696C"),
        ("skills", "#5E4478"),
        ("weapons", "#B9642B"),
        ("growth", "#2F5F86"),
    ];

    /// <summary>The days take turns, and most leaves serve two of them: their paper differs. What the day brings is laid onto the stub.</summary>
    private static readonly (string Name, double Age)[] days =
    [
        ("toushi_banner_0010", 0.45),
        ("toushi_banner_0020", 0.55),
        ("toushi_banner_0030", 0.65),
        ("toushi_banner_0040", 0.75),
    ];

    public static IEnumerable<ControlPicture> All() =>
        [
            new("reading-room", 1136, 640, 0, 0, 0, (_, _) => Room(), 0),
            new("reading-niche", 440, 482, 0, 0, 0, (_, _) => Niche(), 8),
            .. books.Select(static book => new ControlPicture(
                "lying-" + book.Name,
                120,
                36,
                54,
                16,
                16,
                (w, h) => LyingBook(w, h, book.Colour),
                4
            )),
            new("pour", 100, 100, 0, 0, 0, (_, _) => PourButton(isHeld: false)),
            new("pour-held", 100, 100, 0, 0, 0, (_, _) => PourButton(isHeld: true)),
            new("pour-off", 100, 100, 0, 0, 0, (_, _) => PourButton(isHeld: false, isOff: true)),
            .. days.Select(static day => new ControlPicture(day.Name, 340, 66, 0, 0, 0, (w, h) => DayLeaf(w, h, day.Age), 4)),
            new("gift-place", 200, 120, 40, 40, 40, GiftPlace, 6),
        ];

    /// <summary>A calm wall between two shelves.</summary>
    private static string Room() =>
        Rectangle(0, 0, 1136, 640, 0, "#17424B")
        + string.Concat(
            Enumerable.Range(0, 72).Select(static i => Star(20 + i % 12 * 98 + i / 12 % 2 * 49, 40 + i / 12 * 92, 3.4, "#2C605F"))
        )
        + Clip("M0,0 H1136 V640 H0Z", Scenery.BookShelf(-30, 56, 400, 470, 5, 5, 0.32) + Scenery.BookShelf(878, 56, 290, 470, 5, 21, 0.32));

    private static string Niche()
    {
        const string arch = "M8,478 V190 C8,62 96,6 220,6 C344,6 432,62 432,190 V478Z";
        return Fill(arch, Brass, Outline(11, Brass))
            + Clip(
                arch,
                Fill(arch, TealFill)
                    + string.Concat(
                        Enumerable.Range(0, 48).Select(static i => Star(20 + i % 8 * 58 + i / 8 % 2 * 29, 40 + i / 8 * 78, 3.6, "#3C7A78"))
                    )
                    + Circle(130, 150, 270, SoftGlow)
            )
            + Stroke(arch, 2.4);
    }

    /// <summary>A book that lies on its side: the sign at its head, the name on its spine.</summary>
    private static string LyingBook(double width, double height, string colour) =>
        Fill(RoundedPath(0, 3, width, height, 6), Night, "fill-opacity=\"0.5\"")
        + Fill(RoundedPath(0, 0, width, height, 6), colour, Outline(2.8))
        + Rectangle(4, height - 8, width - 8, 5, 2, Shade(colour))
        + Stroke($"M6,4 H{N(width - 6)}", 1.6, Highlight(colour))
        + Stroke(
            $"M46,2 V{N(height - 2)} M51,2 V{N(height - 2)} M{N(width - 16)},2 V{N(height - 2)} M{N(width - 11)},2 V{N(height - 2)}",
            1.6,
            Brass
        );

    /// <summary>Round, because it is held, not pressed.</summary>
    private static string PourButton(bool isHeld, bool isOff = false) =>
        Circle(50, 55, 49, Night, "fill-opacity=\"0.5\"")
        + Circle(50, isHeld ? 52 : 50, 48, isOff ? "#CDBB97" : BrassFill, Outline(3, isOff ? "#9A8567" : Ink))
        + Circle(50, isHeld ? 52 : 50, 38, isOff ? "#B9A68A" : WaxFill, Outline(2.4, isOff ? "#9A8567" : Ink))
        + (isOff ? "" : Stroke("M24,34 A31,31 0 0 1 54,20", 2.4, "#F3A183"));

    /// <summary>A leaf of the calendar: it tells something, and nobody can press it.</summary>
    private static string DayLeaf(double width, double height, double age) =>
        Fill(RoundedPath(0, 0, width, height, 9), Mix(Page, OldPage, age))
        + Stroke($"M{N(width - 84)},7 V{N(height - 7)}", 1.4, Leather, "stroke-dasharray=\"3 4\" stroke-opacity=\"0.6\"");

    /// <summary>Where a fighter is set down to be given something: a cushion's edge, stitched.</summary>
    private static string GiftPlace(double width, double height) =>
        Fill(RoundedPath(0, 0, width, height, 16), "#7A2C3A", Outline(2.6))
        + Fill(RoundedPath(6, 6, width - 12, height - 12, 12), WaxFill, "fill-opacity=\"0.55\"")
        + Stroke(RoundedPath(8, 8, width - 16, height - 16, 11), 1.8, BrightBrass, "stroke-dasharray=\"7 5\"");
}
