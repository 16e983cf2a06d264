/*
 * Draws the parts of a summoning as SVG strings: the opening book, its tear, sky, light and loose
 * pages, and the shut books. All makes five pictures for each entry of kinds and adds a few that
 * are common to them. The place in kinds is the step, counted from 0, which sets the number in the
 * picture's name and, in ShutBook, the ornament. GreatNight stands apart from that list and
 * returns a whole background, while LyingBook also serves callers outside. Drawings with gradients
 * fetch an id from NextId at each call and refer to it within the same string.
 */
using System.Text;

namespace Art;

/// <summary>
/// What a draw is made of: a book that opens by itself, its light and its loose pages, and the books that are still shut.
/// </summary>
internal static class SummonPictures
{
    /// <summary>
    /// A new entry in kinds brings its five pictures by itself, but its position counts: ShutBook
    /// gives the star to the last one and diamonds to those before it.
    /// </summary>
    public static IEnumerable<ControlPicture> All() =>
        [
            .. kinds.SelectMany(
                (kind, step) =>
                    new ControlPicture[]
                    {
                        new($"summon-book-{step + 1}", 660, 106, 0, 0, 0, (w, _) => LyingBook(w / 2, 4, kind.Cover), 12),
                        new($"summon-tear-{step + 1}", 400, 84, 0, 0, 0, (w, _) => Tear(w / 2, kind.Edge), 6),
                        new($"summon-dusk-{step + 1}", 16, 640, 4, 300, 300, (w, h) => Dusk(w, h, kind.Sky), 0),
                        new($"summon-seal-{step + 1}", 44, 44, 0, 0, 0, (w, _) => Seal(w / 2, kind.Leather), 4),
                        new($"shut-book-{step + 1}", 92, 112, 0, 0, 0, (w, h) => ShutBook(w, h, step)),
                    }
            ),
            new("summon-ring", 480, 480, 0, 0, 0, (w, _) => Ring(w / 2), 0),
            new("summon-beams", 520, 520, 0, 0, 0, (w, _) => Beams(w / 2), 0),
            new("loose-page", 44, 52, 0, 0, 0, (_, _) => Group(LoosePage(), 22, 26), 4),
            new("twinkle", 20, 20, 0, 0, 0, (_, _) => Star(10, 10, 9, "#FFFFFF"), 0),
            new("pennant", 60, 30, 24, 10, 10, Pennant, 4),
        ];

    /// <summary>
    /// Behind the entrance of the rare: every shelf of the house, seen from its middle, and the light that comes between the books.
    /// </summary>
    public static string GreatNight()
    {
        const double x = 320;
        const double y = 190;
        // The ids are fetched before the text is built because the definitions and the later url
        // references must carry the same ones.
        string air = NextId();
        string light = NextId();
        var drawing = new StringBuilder(
            $"<defs>{LinearGradient(air, (0, "#0B1E2C", 1), (0.5, "#33265C", 1), (1, "#160F2A", 1))}"
                + $"<radialGradient id=\"{light}\" gradientUnits=\"userSpaceOnUse\" cx=\"{x}\" cy=\"{y}\" r=\"380\">"
                + $"<stop offset=\"0\" stop-color=\"{Glow}\" stop-opacity=\"0.95\"/><stop offset=\"0.35\" stop-color=\"{Lamp}\" stop-opacity=\"0.5\"/>"
                + $"<stop offset=\"1\" stop-color=\"{Lamp}\" stop-opacity=\"0\"/></radialGradient></defs>"
                + Rectangle(0, 0, 640, 360, 0, $"url(#{air})")
        );
        // Four rings of books stand round the guest, the farther the smaller.
        for (int ring = 0; ring < 4; ring++)
        {
            // The rings stand 74 apart, at 150, 224, 298 and 372. The tallest book is 67, so a
            // ring ends before the next one begins.
            double reach = 150 + ring * 74;
            // More books go into the wider rings, and the books widen too, from 22 to 31, while
            // their spacing at the foot grows from about 28 to 37 units.
            int count = 34 + ring * 10;
            for (int i = 0; i < count; i++)
            {
                // Degrees, clockwise from the top. Half a step more for each ring sets the books
                // of one ring against the gaps of the last: ring 1 has 44 books and starts at 4.09
                // degrees.
                double turn = (i + ring * 0.5) * 360 / count;
                // The farther rings take more of the night colour, from 0.25 in the first to 0.61
                // in the last, and sink into the background. The factors 5 and 3 only scatter the
                // spine colours in a way that repeats at each call.
                string colour = Mix(
                    ControlPictures.Spines[(i * 5 + ring * 3) % ControlPictures.Spines.Length],
                    "#1B1436",
                    0.25 + ring * 0.12
                );
                // The remainder gives four heights: 52, 57, 62 and 67. The book is drawn upwards
                // from its foot, then moved out by reach and turned, so its head points away from
                // the middle.
                double height = 52 + (i * 7 + ring * 5) % 4 * 5;
                drawing.Append(
                    $"<g transform=\"translate({N(x)},{N(y)}) rotate({N(turn)}) translate(0,{N(-reach)})\">"
                        + Fill(RoundedPath(-11 - ring * 1.5, -height, 22 + ring * 3, height, 3), colour, Outline(2))
                        + Stroke(
                            $"M{N(-7 - ring)},{N(-height + 10)} h{N(14 + ring * 2)} M{N(-7 - ring)},-10 h{N(14 + ring * 2)}",
                            1.6,
                            Brass
                        )
                        + "</g>"
                );
            }
            // The shelf is drawn after its books to cover their feet; 2 inside the reach, its
            // stroke of 4 ends just where they stand.
            drawing.Append(
                Stroke(CirclePath(x, y, reach - 2), 4, "#2A1A2E")
                    + Stroke(CirclePath(x, y, reach - 2), 1.4, Brass, "stroke-opacity=\"0.7\"")
            );
        }
        // The light comes last and lies over the books too. Its gradient is set in the drawing's
        // own coordinates, so x and y have to be the same middle in both.
        return drawing + Circle(x, y, 330, $"url(#{light})", "fill-opacity=\"0.45\"");
    }

    /// <summary>Common, better, rare, and what everybody hopes for.</summary>
    private static readonly (string Leather, string Cover, string Edge, string Sky)[] kinds =
    [
        ("#B99A6B", "#9A7A4C", OldPage, "#2A4C52"),
        ("#8A4A30", "#9C4A2C", "#E7B27E", "#4E3A3C"),
        ("#6E8590", "#4E7286", "#B9CBD3", "#2E4E74"),
        ("#5A3F86", Wax, BrightBrass, "#3A2A5E"),
    ];

    /// <summary>Seen from the reader's chair: the far edge, which lies at that height, is shorter than the near one.</summary>
    public static string LyingBook(double x, double far, string colour)
    {
        // x is the middle of the book and far the y of its back edge. The cover is 524 wide there
        // and 652 at the front and goes down to far + 98, so with far 4 it ends at 102 in a
        // picture of 106.
        string cover =
            $"M{N(x - 262)},{far} H{N(x + 262)} L{N(x + 326)},{far + 82} L{N(x + 8)},{far + 98} H{N(x - 8)} L{N(x - 326)},{far + 82}Z";
        return Fill(cover, Night, "fill-opacity=\"0.5\" transform=\"translate(6,10)\"")
            + Fill(cover, colour, Outline(3.4))
            + Stroke($"M{N(x - 318)},{far + 79} L{N(x - 8)},{far + 94} H{N(x + 8)} L{N(x + 318)},{far + 79}", 1.6, Brass)
            + Page(x, far, -1)
            + Page(x, far, 1)
            + Stroke($"M{N(x)},{far + 18} V{far + 86}", 2.4, Leather);
    }

    /// <summary>
    /// One side of the open book. side must be -1 for the left or 1 for the right, as it mirrors
    /// the points at the fold and also pushes the lower sheet outwards.
    /// </summary>
    private static string Page(double x, double far, int side)
    {
        // Turns a distance from the fold and a depth below the far edge into a point: with x 330,
        // far 4 and side -1, 256 and 4 become 74,8.
        string At(double across, double down) => $"{N(x + side * across)},{N(far + down)}";
        string page = $"M{At(0, 18)} C{At(60, -2)} {At(190, -6)} {At(256, 4)} L{At(312, 72)} C{At(220, 56)} {At(70, 64)} {At(0, 86)}Z";
        return Fill(page, OldPage, $"transform=\"translate({side * 4},6)\" " + Outline(2))
            + TwoTone(page, Sunlit, 2.4, -4, -5, OldPage)
            + string.Concat(
                Enumerable
                    .Range(0, 4)
                    .Select(i =>
                        Stroke(
                            $"M{At(96 + i * 8, 20 + i * 11)} Q{At(170 + i * 8, 12 + i * 11)} {At(240 + i * 12, 18 + i * 11)}",
                            1.8,
                            "#CDB182"
                        )
                    )
            );
    }

    /// <summary>Somebody comes through the page. The flaps have the edge that the book's pages have.</summary>
    private static string Tear(double middle, string edge) => TornPage(middle, 40, middle - 14, paper: edge);

    private static string Dusk(double width, double height, string sky)
    {
        // The skies start from one common colour and end in that of their kind; the stop at 0.6 is
        // halfway between a fixed blue and that colour.
        string air = NextId();
        return $"<defs>{LinearGradient(air, (0, "#12333E", 1), (0.6, Mix("#2A4A5E", sky, 0.5), 1), (1, sky, 1))}</defs>"
            + Rectangle(0, 0, width, height, 0, $"url(#{air})");
    }

    /// <summary>The binder's own, in the colour of the leather.</summary>
    private static string Seal(double middle, string leather) =>
        Interface.Seal(middle, middle, 20, leather) + Group(Ornaments.MothMark(), middle, middle, 0.36);

    /// <summary>Gleams in the air round the guest.</summary>
    private static string Ring(double middle) =>
        Stroke(CirclePath(middle, middle, 214), 2, BrightBrass, "stroke-dasharray=\"2 10\" stroke-opacity=\"0.8\"")
        + string.Concat(
            Enumerable
                .Range(0, 22)
                .Select(i =>
                {
                    // 2.4 radians are about 137.5 degrees, so following stars land far apart and
                    // do not line up in spokes. The remainders vary distance and size; the
                    // farthest tip stays below 228 + 7.8 = 235.8, inside the half width of 240.
                    var (sine, cosine) = Math.SinCos(i * 2.4);
                    return Star(middle + cosine * (190 + i % 3 * 18), middle + sine * (186 + i % 4 * 14), 3 + i % 4 * 1.6, BrightBrass);
                })
        );

    /// <summary>White, for whatever colour the light has.</summary>
    private static string Beams(double middle)
    {
        // The gradient's radius is half the picture, so the rays have faded to nothing at its edge
        // and no cut shows, even with an outset of 0.
        string light = NextId();
        return $"<defs><radialGradient id=\"{light}\" gradientUnits=\"userSpaceOnUse\" cx=\"{N(middle)}\" cy=\"{N(middle)}\" r=\"{N(middle)}\">"
            + "<stop offset=\"0\" stop-color=\"#FFFFFF\" stop-opacity=\"0.9\"/><stop offset=\"0.4\" stop-color=\"#FFFFFF\" stop-opacity=\"0.42\"/>"
            + "<stop offset=\"1\" stop-color=\"#FFFFFF\" stop-opacity=\"0\"/></radialGradient></defs>"
            + Rays(middle, middle, middle, 18, $"url(#{light})");
    }

    private static string LoosePage()
    {
        // Drawn round the origin; All moves it to 22,26, the middle of its 44 by 52 box.
        const string page = "M-20,-24 C-8,-30 8,-18 20,-24 L22,22 C10,28 -6,16 -18,22Z";
        return Fill(page, Ink, Outline(4) + " transform=\"translate(0.6,1.2)\"")
            + TwoTone(page, Sunlit, 1.8, -3, -3, OldPage)
            + Stroke("M-12,-13 C-4,-17 6,-9 13,-13 M-12,-4 C-4,-8 6,0 14,-4 M-11,5 C-3,1 6,9 14,5", 1.8, "#CDB182");
    }

    /// <summary>A strip of red cloth with a notch at its end.</summary>
    private static string Pennant(double width, double height) =>
        Fill($"M0,0 H{N(width)} l-11,{N(height / 2)} l11,{N(height / 2)} H0Z", WaxFill, Outline(2.4));

    /// <summary>
    /// How rare its inhabitant is shows in the leather AND in the number of diamonds. The last kind does not tell all: it has a star.
    /// </summary>
    private static string ShutBook(double width, double height, int step)
    {
        // The step must be a valid index into kinds, from 0 to 3.
        string colour = kinds[step].Leather;
        string cover = RoundedPath(4, 0, width - 8, height, 6);
        // The middle of the plate, not of the book: at a width of 92 the plate runs from 22 to 80,
        // so moth, diamonds and star centre on 51.
        double middle = width / 2 + 5;
        string drawing =
            Fill(RoundedPath(9, 5, width - 8, height - 3, 5), OldPage, Outline(2.2))
            + Contour(cover, 1.6)
            + TwoTone(cover, colour, 2.2, -5, -5, rim: 2.4)
            + Stroke($"M15,2 V{N(height - 2)}", 2, InnerLine(colour))
            + Fill(PlatePath(22, 14, width - 34, height - 44, 5), "none", Outline(1.6, step == 0 ? Leather : BrightBrass))
            + Group(Ornaments.MothMark(), middle, 44, 0.42);
        // Diamonds are spread evenly round the middle, 12 apart: x 51 for step 0, 45 and 57 for
        // step 1, 39, 51 and 63 for step 2. The 2.0 keeps the half that step 1 needs. The dark
        // star beneath the bright one is larger by 2 and serves as its edge.
        return step == kinds.Length - 1
            ? drawing
                + BrassCorners(5, 1, width - 10, height - 2, 12)
                + Star(middle, height - 17, 11, Ink)
                + Star(middle, height - 17, 9, BrightBrass)
                + Star(width - 14, 10, 8, Sunlit)
                + Star(16, height - 30, 5, Sunlit)
            : drawing
                + string.Concat(
                    Enumerable
                        .Range(0, step + 1)
                        .Select(i => Diamond(middle + (i - step / 2.0) * 12, height - 17, 5, step == 0 ? Sunlit : BrightBrass))
                );
    }
}
