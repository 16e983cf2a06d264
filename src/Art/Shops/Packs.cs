/*
 * Draws wares as SVG strings from two separate tables: Icon looks up Known, which is parsed from
 * Lines when the class is initialised, and Cards looks up Packets. Diary needs no table and reads
 * its name and edition out of the title. Within each picture the pieces are joined from back to
 * front, so their order decides what is hidden.
 */
namespace Art;

/// <summary>What is sold in wrappings: packs of memorial cards, and what the shop sells for money.</summary>
internal static class Packs
{
    /// <summary>
    /// NAME: COLOUR: what is in it, from back to front, written as in small scenes. Named by the rows of what is for sale.
    /// </summary>
    private const string Lines = """
        pack_orb_1: Teal: orb 0 24 1.7
        pack_orb_2: Teal: orb -20 24 1.3, orb 20 24 1.3
        pack_orb_3: Corvin: orb 0 46 1.1, orb -24 18 1.2, orb 24 18 1.2
        pack_orb_4: Corvin: orb -20 48 1.1, orb 20 48 1.1, orb -34 18 1.1, orb 0 18 1.2, orb 34 18 1.1
        pack_orb_5: Talvor: orb -26 58 1, orb 0 62 1, orb 26 58 1, orb -36 34 1, orb 0 36 1.1, orb 36 34 1, orb -20 12 1.1, orb 20 12 1.1
        pack_orb_6: Quillon: orb 0 78 0.9, orb -26 62 0.9, orb 26 62 0.9, orb -42 40 0.9, orb 0 46 1, orb 42 40 0.9, orb -30 14 1.1, orb 0 12 1.2, orb 30 14 1.1, crown 0 108 0.7
        pack_daily: Mireth: stopwatch 0 50 1.5, jam -26 14 1.1, rice 26 14 1.1
        pack_newcomer: Talvor: stone 0 46 1.6, honey -30 14 1.2, rice 30 16 1.2
        pack_rank: Quillon: cup 0 50 1.8, stone -28 14 1.2, stone 28 14 1.2
        pack_growth: Mireth: book -22 46 1.2, page 24 46 1.3, stone -28 14 1.2, honey 22 14 1.2
        pack_draw: Corvin: ticket -24 50 1.5, ticket 20 44 1.5, ticket 0 14 1.4
        pack_weapon: Talvor: pan 0 50 1.7, shard -28 14 1.2, shield 28 16 1.2
        pack_login: Mireth: stamp -24 44 1.5, stamp 24 44 1.5, orb 0 12 1.2
        pack_feast: Quillon: gift 0 44 1.6, rice -30 12 1.1, ticket 30 12 1.1
        battle_pass_0001: Teal: diary 0 6 0.9
        battle_pass_0002: Quillon: diary -8 6 0.9, ticket 40 22 1.1
        """;

    public const string Sea = "#2F5F8C";

    /// <summary>The paper, the card that looks out of the window, and what is written below it.</summary>
    private static readonly Dictionary<string, (string Colour, string Card, string Words)> Packets = new()
    {
        ["card_pack_1141_0001"] = (Teal, "memory_0001", "思い出"),
        ["card_pack_1141_0002"] = (Sea, "memory_0025", "旅の思い出"),
        ["card_pack_1142_0001"] = ("#8C3F5A", "memory_0009", "特製 思い出"),
    };

    /// <summary>
    /// Each line must give three parts divided by ": ", and no name may occur twice, or the
    /// initialiser throws and the whole class is unusable. A colour word that ForceColours lacks
    /// turns into Teal without a complaint.
    /// </summary>
    private static readonly Dictionary<string, (string Colour, string Things)> Known = Lines
        .Split('\n')
        .Select(line => line.Split(": "))
        .ToDictionary(line => line[0], line => (ForceColours.GetValueOrDefault(line[1], Teal), line[2]));

    /// <summary>
    /// These are the names that Icon accepts; the card packs of Packets are not among them.
    /// </summary>
    public static IEnumerable<string> Names => Known.Keys;

    /// <summary>A box with its lid open, 160 units square: what one gets looks out of it.</summary>
    public static string Icon(string name)
    {
        // A name outside Names throws here.
        var (colour, things) = Known[name];
        var light = Light.Named("lamp");
        // The corners 26,92 and 134,92 and the lower edge at 146 recur in the contour, the inside
        // and the flaps, so they must be moved together.
        const string front = "M26,92 H134 L128,146 H32Z";
        // The things come after the inside of the box but before its front. Their origin at y =
        // 104 lies 12 below the front's upper edge at 92, so the front hides what reaches beneath
        // that edge and they seem to stand in the box.
        return Circle(80, 78, 76, LampGlow)
            + Contour("M26,92 L14,74 L44,66 H116 L146,74 L134,92 L128,146 H32Z", 3)
            + Fill("M26,92 L44,66 H116 L134,92Z", Shade(Shade(colour)), Outline(2))
            + Group(Scene.Drawn(things, light, new Depth(light.Air, 0, 1.9)), 80, 104)
            + TwoTone(
                front,
                colour,
                2.2,
                -5,
                -5,
                inside: Stroke("M80,88 V150", 12, Brass) + Stroke("M74,88 V150 M86,88 V150", 1.2, DarkBrass)
            )
            + TwoTone("M26,92 L14,74 L2,98 L20,112Z M134,92 L146,74 L158,98 L140,112Z", Mix(colour, Glow, 0.2), 2.2, -3, -3)
            + Seal(80, 118, 15)
            + Group(Ornaments.MothMark(), 80, 119, 0.22);
    }

    /// <summary>A packet of memorial cards. Its upper edge is cut off; a special one has a ribbon, which is moved to tears.</summary>
    public static string Cards(string name)
    {
        var (colour, card, words) = Packets[name];
        // The wording itself decides: words that begin with 特製 change how the card is drawn and
        // put the ribbon in place of the moth mark.
        bool special = words.StartsWith("特製");
        // Forty steps of 5 span the 200 units from x = 20 to 220. They go up and down by 7 in
        // turn, and as their number is even the edge ends at the height where it began. With way =
        // -1 the same teeth run back along the lower edge.
        string Teeth(int way) => string.Concat(Enumerable.Range(0, 40).Select(i => $"l{way * 5},{(i % 2 == 0 ? -7 : 7)} "));
        string body = $"M20,22 {Teeth(1)} V338 {Teeth(-1)}Z";
        string seam = Mix(colour, Glow, 0.4);
        string window = PlatePath(0, 0, 160, 156, 9);
        // The window is 160 wide and set at x = 40, which centres it in 240. Its brass line of 2.8
        // lies over an outline of 6, leaving a rim of 1.6 on either side. Three letters of words
        // keep size 36; the six of "特製 思い出", space included, get 162 / 6 = 27.
        return Contour(body, 3.4)
            + TwoTone(body, colour, 2.4, -7, -7, inside: Rectangle(0, 40, 240, 4, 0, seam) + Rectangle(0, 312, 240, 4, 0, seam))
            + Stroke("M26,52 H214", 1.8, BrightBrass, "stroke-dasharray=\"6 5\"")
            + Group(
                Clip(window, Scenes.Named(card).Draw(160, 156, special))
                    + Fill(window, "none", Outline(6))
                    + Fill(window, "none", Outline(2.8, Brass)),
                40,
                70
            )
            + OutlinedText(120, 270, words, Math.Min(36, 162.0 / words.Length), Sunlit, Ink, 9, 900, Serif)
            + (special ? Ribbon() : Group(Ornaments.MothMark(), 120, 293, 0.46));
    }

    /// <summary>
    /// The band is stroked twice, 14 wide and then 10, which leaves an edge of 2 above and below.
    /// The bow is drawn around 0,0, its loops mirrored, and moved to the band's height of 292;
    /// changing one height means changing the other. The knot carries the face: two eyes, a mouth
    /// bent downwards and a tear.
    /// </summary>
    private static string Ribbon() =>
        Stroke("M22,292 H218", 14)
        + Stroke("M22,292 H218", 10, BrightWax)
        + Group(
            TwoTone("M0,0 C-28,-28 -46,-20 -42,0 C-46,20 -28,28 0,0Z M0,0 C28,-28 46,-20 42,0 C46,20 28,28 0,0Z", BrightWax, 2.2, -3, -3)
                + Circle(0, 0, 11, Wax, Outline(2))
                + Circle(-3.6, -2, 1.8, Ink)
                + Circle(3.6, -2, 1.8, Ink)
                + Stroke("M-3,5 Q0,2 3,5", 1.5)
                + Fill("M6,0 q4,6 0,8 q-4,-2 0,-8Z", "#BFE3E2", Outline(0.8)),
            120,
            292
        );

    /// <summary>The cover of a reading diary, above the row of gifts that it holds.</summary>
    public static string Diary(string title, bool paid, bool limited)
    {
        // Limited is asked first, so Brass is left to the paid, unlimited diary alone; the ink and
        // the frame below test for that same pair to stay dark on it.
        string colour =
            limited ? (paid ? Wax : "#5E7A4A")
            : paid ? Brass
            : Teal;
        string name = title.Split('・')[0];
        // Only the first two parts count: "A・B・C" gives the name A and the edition B. A title
        // without the dot gets the words for an ordinary cover.
        string edition = title.Contains('・') ? title.Split('・')[1] : "ふつうの表紙";
        string ink = paid && !limited ? Ink : Sunlit;
        // The sheets reach down to y = 131 and the cover only to 122, so their edge shows beneath
        // it. The bookmark starts at 122 and is drawn last, to hang out over the sheets. A name of
        // six letters keeps size 21, one of nine gets 126 / 9 = 14.
        return Fill(RoundedPath(8, 12, 168, 124, 8), Night, "fill-opacity=\"0.5\"")
            + Fill(RoundedPath(10, 7, 166, 124, 8), Page, Outline(2.2))
            + Stroke("M20,127.4 H172 M20,123.8 H173", 1, OldPage)
            + TwoTone(RoundedPath(4, 4, 168, 118, 8), colour, 2.6, -5, -5, inside: Rectangle(4, 4, 18, 118, 0, Shade(colour)))
            + Fill(PlatePath(29, 12, 136, 102, 7), "none", Outline(1.6, paid && !limited ? DarkBrass : BrightBrass))
            + (paid ? Group(Icons.Draw("crown"), 97, 34, 0.9) : Group(Ornaments.MothMark(), 97, 34, 0.42))
            + Text(97, 74, name, Math.Min(21, 126.0 / name.Length), ink, 900, Serif, "middle")
            + Text(97, 98, edition, 14, ink, 800, Sans, "middle")
            + Fill("M40,122 V146 L47,139 L54,146 V122Z", paid ? Wax : Brass, Outline(1.6));
    }
}
