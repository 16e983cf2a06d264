/*
 * Builds the SVG drawings for medals, book piles, crests, the jar, stamps, the album and other
 * ornaments, as strings put together from shared path, fill and stroke helpers. All lists them as
 * ControlPicture entries with a name, a size and a function that draws. Most go through Thing,
 * whose function drops the size it is handed and draws at fixed coordinates; photo and headband
 * compute their shapes from that size. Later strings in a sum lie over earlier ones, so the order
 * of the additions is the order of the layers. Numbered names count from 1, the lists behind them
 * from 0.
 */
namespace Art;

/// <summary>What alliances, rankings, events, albums and first lessons are made of. Each thing could lie on the librarian's desk.</summary>
internal static class PagePictures
{
    /// <summary>The better the place, the more tails has the ribbon and the more points the rim: it can be told without colours.</summary>
    private static readonly (string Metal, string Ribbon, int Points)[] Medals =
    [
        (Brass, Wax, 16),
        (Steel, Teal, 8),
        ("#C47A4B", "#5E4478", 0),
    ];

    /// <summary>
    /// Crests take their numbers from the order of ForceColours, so a new order there puts another
    /// crest under an old name. Piles take their height from their books: 7, 5 and 3 at 26 units
    /// each make 182, 130 and 78.
    /// </summary>
    public static IEnumerable<ControlPicture> All() =>
        [
            .. Medals.Select((_, i) => Thing($"medal-{i + 1}", 44, 56, () => Medal(i + 1))),
            .. Medals.Select((_, i) => Thing($"pile-{i + 1}", 124, Books(i) * 26, () => Pile(Books(i)))),
            .. ForceColours.Keys.Select((force, i) => Thing($"crest-{i + 1}", 120, 152, () => Crest(force))),
            Thing("change-up", 14, 14, () => Fill("M7,1 L13,10 H1Z", Leaf, Outline(1.6))),
            Thing("change-down", 14, 14, () => Fill("M7,13 L13,4 H1Z", BrightWax, Outline(1.6))),
            Thing("change-none", 14, 14, () => Stroke("M3,7 H11", 3, "#B79B6C")),
            Thing("jar", 180, 210, () => Fill(JarPath, "#16343B", Outline(3)) + Fill(JarPath, Glow, "fill-opacity=\"0.12\"")),
            Thing("jar-glass", 180, 210, Glass),
            Thing("homecoming", 84, 84, Homecoming),
            Thing("hunted", 260, 120, Hunted),
            Thing("treasure", 190, 164, Treasure),
            Thing("stamp-ring", 84, 84, () => Stroke(CirclePath(42, 42, 37), 1.6, "#C9AE7E", "stroke-dasharray=\"4 5\"")),
            Thing("hand-stamp", 104, 118, HandStamp),
            Thing("tape", 60, 18, () => Fill("M2,1 H58 L56,5 L58,9 L56,13 L58,17 H2 L4,13 L2,9 L4,5Z", Verdigris, "fill-opacity=\"0.7\"")),
            Thing("spotlight-rim", 216, 216, SpotlightRim),
            Thing("album", 1080, 512, () => OpenBook(0, 0, 1080, 512), 20),
            Thing("pop-up-book", 660, 290, Summoning.PopUpBook, 8),
            Thing("bunting", 400, 64, Bunting),
            // nothing may lie round it: the night goes on at its edges
            Thing("spotlight", 216, 216, () => Fill("M0,0 H216 V216 H0Z " + Hole, "#FFFFFF", "fill-rule=\"evenodd\""), 0),
            new("photo", 48, 48, 12, 12, 12, Photo, 5),
            new("headband", 150, 64, 60, 24, 24, Headband, 6),
        ];

    /// <summary>It keeps its size and its proportions.</summary>
    private static ControlPicture Thing(string name, int width, int height, Func<string> draw, int outset = 5) =>
        new(name, width, height, 0, 0, 0, (_, _) => draw(), outset);

    /// <summary>
    /// A disc of radius 100 in the middle of a 216 square. The spotlight cuts it out of its white
    /// square by the even-odd rule and SpotlightRim strokes the same path, so rim and hole stay
    /// together when the radius changes here.
    /// </summary>
    private static readonly string Hole = CirclePath(108, 108, 100);

    /// <summary>
    /// The dashes run at radius 110, outside the half width of 108. With half their stroke they
    /// reach 111.2, which is 3.2 beyond the box and relies on the outset of 5 that Thing gives.
    /// </summary>
    private static string SpotlightRim() =>
        Stroke(Hole, 8) + Stroke(Hole, 4, BrightBrass) + Stroke(CirclePath(108, 108, 110), 2.4, Lamp, "stroke-dasharray=\"5 12\"");

    /// <summary>
    /// Takes the place counted from 0, unlike Medal: 0, 1 and 2 give 7, 5 and 3 books.
    /// </summary>
    private static int Books(int place) => 7 - place * 2;

    private static string Medal(int place)
    {
        // The place counts from 1 and must stay within the three entries, or the index throws.
        var (metal, ribbon, points) = Medals[place - 1];
        int tails = 4 - place;
        string drawing = "";
        for (int i = 0; i < tails; i++)
        {
            // Centres the fan on zero: three tails turn by -26, 0 and 26 degrees, two by -17 and
            // 17, a single one not at all. Dividing by 2.0 keeps the half; whole-number division
            // would give the pair 0 and 34 and tilt it to one side.
            double turn = (i - (tails - 1) / 2.0) * (tails == 3 ? 26 : 34);
            drawing += Group(TwoTone("M-6,0 H6 V33 L0,28 L-6,33Z", ribbon, 1.8, -2, -1), 22, 21, 1, -turn);
        }
        // With zero points PointedPath would return a path without corners, so the third medal
        // takes a plain circle.
        string rim = points == 0 ? CirclePath(22, 20, 17) : PointedPath(22, 20, 19.5, 16, points);
        return drawing
            + Contour(rim, 1, 0.3, 0.6)
            + TwoTone(rim, metal, 1.4, -2, -2.5)
            + Circle(22, 20, 12, Highlight(metal), Outline(1.3, Shade(metal)))
            + Text(22, 26.2, place.ToString(), 18, Ink, 700, Serif, "middle");
    }

    /// <summary>Whoever has read more stands higher.</summary>
    private static string Pile(int books)
    {
        string drawing = "";
        // Runs from the lowest book up to the one at y 0, so that the outline of an upper book
        // lies over the book beneath it.
        for (int i = books - 1; i >= 0; i--)
        {
            // The seven offsets push the books out of line and also set the limit: an eighth book
            // would run past the array. The largest offset ends at 9 + 114 = 123, inside the width
            // of 124.
            double x = new[] { 4, 9, 2, 7, 0, 6, 3 }[i];
            // The pile's size shifts the colours of the covers: the top book takes spine 0 in the
            // pile of 7, spine 5 in the pile of 5 and spine 3 in the pile of 3.
            string cover = RoundedPath(x, i * 26, 114, 26, 5);
            drawing +=
                Contour(cover, 1, 0.6, 1)
                + TwoTone(cover, ControlPictures.Spines[(i + books) % 7], 2, -2, -5, rim: 1.6)
                + Stroke($"M{N(x + 14)},{i * 26 + 2} v22 M{N(x + 20)},{i * 26 + 2} v22 M{N(x + 96)},{i * 26 + 2} v22", 2, Brass);
        }
        return drawing;
    }

    /// <summary>
    /// Walks clockwise from the top through twice as many corners as there are points, with the
    /// outer and the inner reach in turn.
    /// </summary>
    private static string PointedPath(double x, double y, double outer, double inner, int points) =>
        "M"
        + string.Join(
            " L",
            Enumerable
                .Range(0, points * 2)
                .Select(i =>
                {
                    // Sine goes to x and minus cosine to y because y grows downwards, so i = 0
                    // lies straight above the middle. For the first medal that is 22,0.5; the next
                    // corner follows 11.25 degrees on, at reach 16.
                    var (sine, cosine) = Math.SinCos(i * Math.PI / points);
                    double reach = i % 2 == 0 ? outer : inner;
                    return $"{N(x + reach * sine)},{N(y - reach * cosine)}";
                })
        )
        + "Z";

    /// <summary>A cloth with the hem of a force; its sign is any icon.</summary>
    private static string Crest(string force)
    {
        // The hem has to carry the line from x 104 to x 16, because V14Z climbs the left side from
        // wherever the hem stops.
        string cloth = $"M104,14 V120{FigureShapes.Hem(force, 104, 16, 120, 3.6)} V14Z";
        return Contour(cloth, 1.6)
            + TwoTone(cloth, ForceColours[force], 2.2, -6, -4, rim: 1.6)
            + Stroke("M24,18 V112 M96,18 V112", 2, Brass)
            + Stroke("M8,14 H112", 9)
            + Stroke("M8,14 H112", 5, Brass)
            + Circle(8, 14, 6, BrightBrass, Outline(2.2))
            + Circle(112, 14, 6, BrightBrass, Outline(2.2));
    }

    /// <summary>
    /// The jar and its glass share this outline and one size, so they fit over each other. The body
    /// spans y 45 to 204, and the marks in Glass at 165, 124 and 85 divide those 159 units into
    /// near quarters.
    /// </summary>
    private const string JarPath = "M39,45 H141 C168,60 172,90 172,126 C172,177 162,204 138,204 H42 C18,204 8,177 8,126 C8,90 12,60 39,45Z";

    /// <summary>Marks for each quarter, the light on the glass, and a cloth on the lid.</summary>
    private static string Glass() =>
        Stroke("M150,165 H168 M144,124 H169 M150,85 H166", 2.6, Sunlit, "stroke-opacity=\"0.9\"")
        + Stroke("M27,93 Q21,126 27,162", 7, Sunlit, "stroke-opacity=\"0.55\"")
        + Stroke(JarPath, 3)
        + TwoTone("M30,15 Q90,-3 150,15 L163,54 L146,48 L129,57 L110,50 L90,59 L70,50 L51,57 L34,48 L17,54Z", Wax, 2.6, -6, -4, rim: 2)
        + Stroke("M29,36 Q90,47 151,36", 7)
        + Stroke("M29,36 Q90,47 151,36", 3.6, BrightBrass);

    /// <summary>What a battle brings home: oak, brass, and a lock that nobody has the key to.</summary>
    private static string Treasure()
    {
        // Lid and body are closed paths, so their joined text is still one valid path for the
        // common contour. They meet at y 78, and the brass band from 72 to 86 comes later to cover
        // the seam.
        string lid = "M12,78 C12,26 38,8 95,8 C152,8 178,26 178,78Z";
        string body = "M16,78 H174 L170,148 Q169,156 161,156 H29 Q21,156 20,148Z";
        string straps =
            "M42,14 Q36,40 36,78 H58 Q58,40 62,9Z M148,14 Q154,40 154,78 H132 Q132,40 128,9Z M37,78 H59 L61,156 H40Z M153,78 H131 L129,156 H150Z";
        string lockPlate = "M78,62 H112 V92 Q112,106 95,110 Q78,106 78,92Z";
        string drawing =
            Contour(lid + body, 2)
            + TwoTone(body, "#A9713F", 2.6, -7, -6, rim: 2)
            + Stroke("M19,102 H171 M21,128 H169", 2, "#7A4C28")
            + Stroke("M68,90 H76 M114,116 H124 M70,142 H84 M110,92 H122", 1.6, "#7A4C28")
            + TwoTone(lid, "#8A5A34", 2.6, -8, -7, rim: 2)
            + Stroke("M24,52 Q95,30 166,52", 2, "#643D22")
            + TwoTone(straps, Brass, 2, -3, -3)
            + TwoTone(RoundedPath(8, 72, 174, 14, 4), Brass, 2.2, -3, -3)
            + TwoTone(lockPlate, BrightBrass, 2.2, -3, -3)
            + Circle(95, 82, 6, Ink)
            + Fill("M92,84 H98 L100,98 H90Z", Ink);
        // The rivets are pairs mirrored at x 95, the middle of the chest: the two x values of a
        // pair add up to 190.
        foreach (var (x, y) in new[] { (48, 28), (142, 28), (47, 58), (143, 58), (49, 100), (141, 100), (50, 144), (140, 144) })
            drawing += Circle(x, y, 2.6, DarkBrass);
        return drawing;
    }

    /// <summary>The return stamp has never said anything else.</summary>
    private static string Homecoming() =>
        // Over a picture it can still be read.
        Fill(CirclePath(42, 42, 39), Sunlit, "fill-opacity=\"0.8\"")
        + Stroke(CirclePath(42, 42, 39), 3.4, Wax)
        + Stroke(CirclePath(42, 42, 34), 1.4, Wax)
        + Group(Fill(Ornaments.MothShape, Wax), 42, 22, 0.3)
        + Text(42, 47, "おかえり", 14.5, Wax, 900, Sans, "middle")
        + Text(42, 63, "なさい", 14.5, Wax, 900, Sans, "middle");

    /// <summary>Falls on a beast that all have beaten.</summary>
    private static string Hunted() =>
        Group(
            Fill(PlatePath(-118, -46, 236, 92, 10), Sunlit, "fill-opacity=\"0.86\"")
                + Stroke(PlatePath(-118, -46, 236, 92, 10), 5, Wax)
                + Stroke(PlatePath(-109, -37, 218, 74, 8), 1.8, Wax)
                + Text(0, 20, "討伐完了", 50, Wax, 700, Serif, "middle"),
            130,
            60,
            1,
            -4
        );

    /// <summary>
    /// The pad comes first, so the stamp stands in front of it. The stamp is drawn about x 38 and
    /// shifted by 14, which brings it to 52, the middle of the 104 wide picture; its red sole ends
    /// at y 92, where the ink begins.
    /// </summary>
    private static string HandStamp()
    {
        string grip = "M28,4 Q38,-1 48,4 C60,12 56,30 48,36 C44,46 45,58 48,68 H28 C31,58 32,46 28,36 C20,30 16,12 28,4Z";
        string foot = RoundedPath(6, 66, 64, 18, 5);
        string pad = RoundedPath(0, 92, 104, 24, 6);
        return Contour(pad, 1.6)
            + TwoTone(pad, "#4C5B63", 2, -3, -4)
            + Fill("M8,92 H96 V98 H8Z", DarkWax, Outline(1.6))
            + Group(
                Contour(grip + foot, 1.6)
                    + TwoTone(grip, "#B57B45", 2, -4, -2, rim: 1.6)
                    + Fill("M29,40 H47 V46 H29Z", BrassFill, Outline(1.8))
                    + TwoTone(foot, "#8A5A3A", 2, -3, -3)
                    + TwoTone("M4,84 H72 V92 H4Z", Wax, 2, -2, -2),
                14
            );
    }

    /// <summary>
    /// The shadow is the card's own outline, moved, and has to come first to stay beneath it. The
    /// inner line keeps 5 from the edges, so width and height must exceed 10.
    /// </summary>
    private static string Photo(double width, double height) =>
        Fill(RoundedPath(0, 0, width, height, 2), Night, "fill-opacity=\"0.35\" transform=\"translate(2,3.5)\"")
        + Fill(RoundedPath(0, 0, width, height, 2), Sunlit, Outline(1.8))
        + Fill(RoundedPath(5, 5, width - 10, height - 10, 1), "none", Outline(1.2, OldPage));

    /// <summary>The broad ribbon over the greatest moments.</summary>
    private static string Headband(double width, double height) =>
        Fill(
            $"M0,16 H50 V{N(height)} H0 L14,{N(height / 2 + 8)}Z M{N(width)},16 H{N(width - 50)} V{N(height)} H{N(width)} l-14,{N(8 - height / 2)}Z",
            DarkWax,
            Outline(2.6)
        )
        + Fill(PlatePath(26, 3, width - 52, height - 8, 10), Night, "fill-opacity=\"0.5\"")
        + Fill(PlatePath(26, 0, width - 52, height - 8, 10), WaxFill, Outline(2.8))
        + Fill(PlatePath(32, 6, width - 64, height - 20, 8), "none", Outline(1.5, BrightBrass))
        + Star(47, height / 2 - 4, 6, BrightBrass)
        + Star(width - 47, height / 2 - 4, 6, BrightBrass);

    private static string Bunting()
    {
        string[] colours = [Sunlit, Wax, Brass, Teal];
        // The height of the cord at x, and the same parabola as the curve stroked at the end: 8 at
        // both ends and (8 + 2 * 60 + 8) / 4 = 34 in the middle. If one changes without the other,
        // the flags come off the cord.
        static double Hang(double x) => 8 + 26 * (1 - Math.Pow(x / 200 - 1, 2));
        string flags = "";
        for (int i = 0; i < 10; i++)
        {
            // Ten flags, 40 apart and 24 wide, run from x 14 to 398 and so stay inside the width
            // of 400.
            double x = 14 + i * 40;
            flags += TwoTone(
                $"M{N(x)},{N(Hang(x))} L{N(x + 24)},{N(Hang(x + 24))} V{N(Hang(x + 24) + 20)} L{N(x + 12)},{N(Hang(x + 12) + 14)} L{N(x)},{N(Hang(x) + 20)}Z",
                colours[i % colours.Length],
                1.8,
                -2,
                -2
            );
        }
        // The cord goes on last and hides the upper edges of the flags.
        return flags + Stroke("M0,8 Q200,60 400,8", 3.4) + Stroke("M0,8 Q200,60 400,8", 1.4, Brass);
    }
}
