/*
 * Supplies the small shared signs as SVG drawings: digits, coins, soul ranks, crowns, rooms, name
 * plates and stretchable edges. All joins fixed entries with runs made from the lists below, so
 * the length and order of a list decide how many numbered pictures there are and what they are
 * called. Sign is Thing at 36 by 36, and the drawings for it use 18,18 as their middle. Drawings
 * made from a colour or a word bind it when the list is built and take the size when they are
 * drawn.
 */
namespace Art;

/// <summary>Small signs that icons and numbers use all over the game.</summary>
internal static class SharedPictures
{
    /// <summary>
    /// The soul seals are counted by soulRanks, but the steps and frames by SoulColours, so both
    /// lists must keep the same order and SoulColours needs an entry for each rank.
    /// </summary>
    public static IEnumerable<ControlPicture> All() =>
        [
            .. Numbers("lit", defaultWidths, 40, 38, Sunlit, Ink, 6),
            .. Numbers("small", smallWidths, 18, 20, Sunlit, Ink, 4),
            .. Numbers("plain", plainWidths, 29, 33, "#FFFFFF", "", 0),
            .. Numbers("great", greatWidths, 60, 62, BrightBrass, Ink, 8),
            Sign("position-front", () => Coin("前")),
            Sign("position-middle", () => Coin("中")),
            Sign("position-rear", () => Coin("後")),
            Sign("position-any", () => Coin("自")),
            Sign("kind-many", () => CoinFace(Star(12, 18, 5, Sunlit) + Star(23, 13, 5, Sunlit) + Star(20, 26, 5, Sunlit))),
            Sign("attribute-many", ManyAttributes),
            Sign("force-many", () => Crests(["Corvin", "Talvor", "Mireth", "Quillon"])),
            .. soulRanks.Select((letters, rank) => Sign($"soul-{rank + 1}", () => SoulSeal(letters, SoulColours[rank]))),
            // The pennants of a soul rank: one still to come, the next one's ring, and a colour for each rank.
            Thing("soul-step-0", 22, 17, () => Pennant("#3A565A")),
            Thing("soul-step-next", 22, 17, () => Stroke(pennant, 2.2, Lamp)),
            .. SoulColours.Select((colour, rank) => Thing($"soul-step-{rank + 1}", 22, 17, () => Pennant(colour))),
            .. SoulColours.Select((colour, rank) => new ControlPicture($"soul-frame-{rank + 1}", 40, 40, 14, 14, 14, SoulFrame(colour), 2)),
            .. metals.Select((metal, place) => Sign($"crown-{place + 1}", () => Crown(metal))),
            .. rooms.Select(room => Sign("room-" + room.Name, () => Room(room.Colour))),
            .. Forces.Select(force => Thing("force-name-" + force.Name.ToLowerInvariant(), 104, 28, () => Name(force.Text, force.Name))),
            Sign("effect-none", () => Slot(Stroke("M18,10 v16 M10,18 h16", 4, "#8D7A60"))),
            Sign("effect-random", () => Slot(Text(18, 26, "？", 24, Leather, 900, Sans, "middle"))),
            new("ribbon", 52, 20, 20, 8, 8, Ribbon, 4),
            new("soft-edge", 16, 14, 4, 0, 0, SoftEdge, 0),
            new("difference", 30, 18, 8, 8, 8, (w, h) => Fill(RoundedPath(0, 0, w, h, 6), "#FFFFFF", Outline(1.6)), 3),
            new("chosen-ring", 56, 56, 22, 22, 22, ChosenRing, 4),
            Sign("medal-plain", () => Circle(18, 18, 15, PageFill, Outline(2.4)) + Circle(18, 18, 11.5, "none", Outline(1.2, OldPage))),
        ];

    /// <summary>Cloth with notched ends.</summary>
    private static string Ribbon(double width, double height) =>
        Fill($"M0,0 H{N(width)} l-6,{N(height / 2)} l6,{N(height / 2)} H0 l6,{N(-height / 2)}Z", WaxFill, Outline(2))
        + Stroke($"M9,3.5 H{N(width - 9)} M9,{N(height - 3.5)} H{N(width - 9)}", 1, BrightBrass);

    /// <summary>A list runs out under the page: the client gives it the colour that the page has there.</summary>
    private static string SoftEdge(double width, double height) =>
        string.Concat(
            Enumerable
                .Range(0, (int)height)
                .Select(y =>
                    $"<rect x=\"0\" y=\"{y}\" width=\"{N(width)}\" height=\"1\" fill=\"#FFFFFF\" fill-opacity=\"{N(1 - y / height)}\"/>"
                )
        );

    // The client sets digits in a row by these same widths.
    private static readonly int[] defaultWidths = [25, 17, 22, 22, 24, 22, 22, 21, 23, 23];
    /// <summary>
    /// The index is the digit, so a list needs ten widths in the order 0 to 9. The 1 is the
    /// narrowest in each face.
    /// </summary>
    private static readonly int[] smallWidths = [15, 9, 14, 14, 14, 14, 14, 14, 14, 15];
    private static readonly int[] plainWidths = [24, 14, 20, 20, 21, 21, 21, 20, 21, 22];
    private static readonly int[] greatWidths = [40, 24, 40, 40, 40, 40, 40, 40, 40, 40];

    private static readonly string[] soulRanks = ["C", "B", "A", "S", "SS", "SSS"];
    /// <summary>
    /// The crowns rise with their number: Brass is the third here, whereas it is the first among
    /// the medals.
    /// </summary>
    private static readonly string[] metals = ["#C47A4B", Steel, Brass, "#8A5AB0"];
    private static readonly (string Name, string Colour)[] rooms = [("white", Sunlit), ("red", Wax), ("green", Leaf), ("blue", "#2F5F86")];

    /// <summary>By their numbers in the rows.</summary>
    internal static readonly (string Name, string Text)[] Forces =
    [
        ("Corvin", "コルヴィン"),
        ("Talvor", "タルヴォル"),
        ("Mireth", "ミレス"),
        ("Quillon", "クィロン"),
    ];

    private static ControlPicture Thing(string name, int width, int height, Func<string> draw) =>
        new(name, width, height, 0, 0, 0, (_, _) => draw(), 4);

    private static ControlPicture Sign(string name, Func<string> draw) => Thing(name, 36, 36, draw);

    /// <summary>
    /// Makes the pictures of one face: ten digits for small and plain, a dot as well for great, and
    /// dot, slash and 秒 for lit. An empty edge means plain text without an outline.
    /// </summary>
    private static IEnumerable<ControlPicture> Numbers(
        string face,
        int[] widths,
        int height,
        double size,
        string colour,
        string edge,
        double edgeWidth
    )
    {
        for (int digit = 0; digit < widths.Length; digit++)
            yield return Glyph(digit.ToString(), digit.ToString(), widths[digit]);
        // Later signs are reached only by falling through these exits, so their order matters:
        // small and plain leave here, great after its dot, and lit goes on to the end.
        if (face is not ("lit" or "great"))
            yield break;
        yield return Glyph("dot", ".", face == "lit" ? 10 : 20);
        if (face == "great")
            yield break;
        yield return Glyph("slash", "/", 20);
        yield return Glyph("second", "秒", 20, 0.5);

        // The baseline comes from the full size even when share makes the sign smaller. So 秒, at
        // half of 38, stands at the same 20 + 38 * 0.365 = 33.87 as the digits beside it.
        ControlPicture Glyph(string name, string sign, int width, double share = 1) =>
            new(
                $"number-{face}-{name}",
                width,
                height,
                0,
                0,
                0,
                (w, h) =>
                    edge == ""
                        ? Text(w / 2, h / 2 + size * 0.365, sign, size, colour, 900, Sans, "middle")
                        : OutlinedText(w / 2, h / 2 + size * 0.365, sign, size * share, colour, edge, edgeWidth, 900),
                // A narrow box leaves the flag of the 1 outside.
                face == "great"
                    ? 9
                    : 5
            );
    }

    /// <summary>Round what is chosen, and over it: it leaves the picture free.</summary>
    private static string ChosenRing(double width, double height)
    {
        // The wide stroke goes beneath the bright one and shows 1.8 on either side. Drawn 3 inside
        // the box, it reaches 1.5 beyond it, within the outset of 4.
        string ring = RoundedPath(3, 3, width - 6, height - 6, 9);
        return Stroke(ring, 9) + Stroke(ring, 5.4, Lamp);
    }

    /// <summary>
    /// The glyph comes last, over the dark inner disc of radius 13.6; what is passed in should fit
    /// that disc, in coordinates of the whole 36 box.
    /// </summary>
    private static string CoinFace(string glyph) =>
        Circle(18, 19.5, 17, Night, "fill-opacity=\"0.5\"")
        + Circle(18, 18, 17, BrassFill, Outline(1.8))
        + Circle(18, 18, 13.6, Deep, Outline(1.2))
        + glyph;

    private static string Coin(string word) => CoinFace(Text(18, 24.4, word, 17.5, Sunlit, 900, Sans, "middle"));

    /// <summary>
    /// Remainder and whole-number division by 2 lay four signs in two rows at 12.5 and 23.5, evenly
    /// round 18: fire and water above, wind and light below.
    /// </summary>
    private static string ManyAttributes() =>
        CoinFace(
            string.Concat(
                new[] { "fire", "water", "wind", "light" }.Select(
                    (attribute, i) => Emblems.AttributeSign(attribute, 12.5 + i % 2 * 11, 12.5 + i / 2 * 11, 0.25)
                )
            )
        );

    /// <summary>
    /// The same grid at 10 and 26. It holds four names; a fifth would land at y 42, outside the 36
    /// box.
    /// </summary>
    private static string Crests(string[] names) =>
        string.Concat(names.Select((force, i) => Emblems.ForceCrest(force, 10 + i % 2 * 16, 10 + i / 2 * 16, 0.3)));

    /// <summary>
    /// More letters are set smaller and higher, since y is the baseline: S has size 17 at 24.6, SS
    /// size 14 at 22.4 and SSS size 11 at 20.2. The formulas are meant for one to three letters.
    /// </summary>
    private static string SoulSeal(string letters, string colour) =>
        Seal(18, 18, 17, colour) + OutlinedText(18, 18 + (4 - letters.Length) * 2.2, letters, 20 - letters.Length * 3, Sunlit, Ink, 3, 900);

    /// <summary>Lies below a picture, of which it leaves a thin rim to be seen.</summary>
    private static Func<double, double, string> SoulFrame(string colour) =>
        (width, height) => Fill(RoundedPath(1, 1, width - 2, height - 2, 8), colour, Outline(1.8));

    /// <summary>
    /// One outline for the filled pennants and for the ring of the next step, so the ring fits
    /// round any of them.
    /// </summary>
    private const string pennant = "M1,1 H21 L11,16Z";

    private static string Pennant(string colour) => Fill(pennant, colour, Outline(1.8));

    private static string Crown(string metal) =>
        Contour("M5,28 L3,11 L12,18 L18,6 L24,18 L33,11 L31,28Z", 1.4)
        + TwoTone("M5,28 L3,11 L12,18 L18,6 L24,18 L33,11 L31,28Z", metal, 1.6, -1.5, -2)
        + Circle(18, 22, 2.6, Wax, Outline(1));

    /// <summary>
    /// The walls come before the roof, which is wider by 4 on either side and covers their upper
    /// edge.
    /// </summary>
    private static string Room(string colour) =>
        Contour("M4,18 L18,5 L32,18 V31 H4Z", 1.2)
        + TwoTone("M7,17 H29 V31 H7Z", PageOf(colour), 1.6, -1.5, -1.5)
        + TwoTone("M3,18 L18,4 L33,18Z", colour, 1.6, -1.5, -1.5)
        + Fill("M14,31 V24 Q18,19 22,24 V31Z", Lamp, Outline(1.4));

    /// <summary>Walls take a little of the roof's colour.</summary>
    private static string PageOf(string colour) => Mix(Page, colour, 0.2);

    /// <summary>
    /// The force must be written as ForceColours has it, with its capital; only the picture's name
    /// is put into lower case.
    /// </summary>
    private static string Name(string text, string force) =>
        Fill(PlatePath(0, 0, 104, 28, 6), ForceColours[force], Outline(2.2))
        + Fill(PlatePath(3, 3, 98, 22, 5), "none", Outline(1.1, BrightBrass))
        + Text(52, 19.6, text, 15, Sunlit, 700, Serif, "middle");

    private static string Slot(string sign) => Fill(PlatePath(1, 1, 34, 34, 6), PageFill, Outline(2)) + sign;
}
