/*
 * Draws the title's place as layers from back to front, each a string of shapes in coordinates
 * 1136 wide. Layers sets the order and how far each layer moves, less and less towards the front
 * apart from the desk and the book, which are given no movement. The sky, the desk, the book and
 * the lights are shared by both versions; only the two layers of card scenery are exchanged.
 * Random details come from fixed seeds, so every run draws the same picture.
 */
using System.Text;

namespace Art;

/// <summary>The title screen's place: a pop-up book on the desk, its town awake.</summary>
internal static class TitleStage
{
    private const double Middle = 568;
    /// <summary>
    /// The two pages mirror each other about x = 568 (62 and 1074 are both 506 away) and meet in
    /// the gutter. A change to one needs its mirror in the other.
    /// </summary>
    private const string LeftPage = "M568,410 C498,386 320,380 176,394 L62,582 C238,558 472,562 568,600Z";
    private const string RightPage = "M568,410 C638,386 816,380 960,394 L1074,582 C898,558 664,562 568,600Z";

    /// <summary>
    /// The book opens at the town, or for a time at the harbour.
    /// Drawn for the screen's own width; the caller moves it into the middle of a wider stage.
    /// </summary>
    public static IEnumerable<StageLayer> Layers(bool atHarbour = false)
    {
        yield return new("sky", Sky(), Move: 10);
        yield return new("clouds", Clouds(), Move: 8, Drift: (3, 0));
        yield return new("desk", Desk());
        // The harbour takes over the names and movement of the town's layers, so whoever looks up
        // a layer by name finds the same set in both versions.
        yield return new("far-town", atHarbour ? Sea() : FarTown(), Move: 4);
        yield return new("glow", Circle(Middle, 300, 190, SoftGlow, "fill-opacity=\"0.8\""), Move: 3, Flicker: true);
        yield return new("town", atHarbour ? Harbour() : Town(), Move: 2);
        yield return new("book", Book());
        yield return new("light", Ellipse(Middle, 470, 330, 60, SoftGlow, "fill-opacity=\"0.55\""), Flicker: true);
    }

    private static string Sky()
    {
        // The gradient and the rectangle filled with it are tied together by this id alone.
        string id = NextId();
        var drawing = new StringBuilder(
            "<defs>"
                + LinearGradient(id, (0, "#0B2330", 1), (0.4, "#17505C", 1), (0.72, "#5F8F83", 1), (0.9, "#E2AE6C", 1), (1, "#F6CF8C", 1))
                + "</defs>"
                + Rectangle(-40, 0, 1216, 430, 0, $"url(#{id})")
        );
        // Each star draws x, y, radius and opacity in that order from one seeded row of numbers.
        // One more or one fewer call shifts all the stars after it.
        var random = new Random(8);
        for (int i = 0; i < 70; i++)
        {
            double x = random.NextDouble() * 1136;
            double y = random.NextDouble() * 230;
            double radius = 0.6 + random.NextDouble() * 1.2;
            drawing.Append(Circle(x, y, radius, Sunlit, $"fill-opacity=\"{N(0.3 + random.NextDouble() * 0.6)}\""));
        }
        return drawing + Scenery.Moon(684, 286, 62);
    }

    private static string Clouds() =>
        Places.Cloud(120, 250, 1.2, "#2B6670")
        + Places.Cloud(322, 300, 1.0, "#5C8F87")
        + Places.Cloud(838, 282, 1.1, "#5C8F87")
        + Places.Cloud(1030, 226, 1.3, "#2B6670");

    /// <summary>
    /// Begins at 404 although the sky reaches down to 430; the overlap leaves no gap at the horizon
    /// when the sky moves. Both reach 40 beyond the screen's width on either side.
    /// </summary>
    private static string Desk() =>
        Fill("M-40,404 H1176 V640 H-40Z", "#4A2E2C")
        + Stroke("M-40,404 H1176", 3)
        + Stroke("M-40,408 H1176", 1.6, "#8A5A3A")
        + Stroke("M-40,446 H1176 M-40,500 H1176 M-40,566 H1176", 2, "#3A2428")
        + Ellipse(Middle, 520, 640, 170, SoftGlow, "fill-opacity=\"0.8\"");

    private static string FarTown()
    {
        var random = new Random(19);
        var drawing = new StringBuilder();
        for (int i = 0; i < 13; i++)
        {
            // Next excludes its upper bound: widths run from 36 to 49, walls from 54 to 99 and
            // roofs from 34 to 67.
            int width = 36 + random.Next(14);
            int wall = 54 + random.Next(46);
            int roof = 34 + random.Next(34);
            drawing.Append(Scenery.House(176 + i * 60, 396, width, wall, roof, "#9B8F78", "#2C6570", "#7BA292", 0.55, 70 + i));
        }
        return drawing.ToString();
    }

    /// <summary>The town folds up out of the gutter; every house stands on its glued foot.</summary>
    private static string Town()
    {
        string[] roofs = ["#2F6E74", "#A4553A", "#5B4A78"];
        var random = new Random(23);
        var drawing = new StringBuilder(Places.BeaconTower(new Depth("#4F8583", 0.06, 2), Middle, 414, 0.72));
        for (int i = 0; i < 10; i++)
        {
            // Five houses to each side, from 172 to 452 and from 620 to 900. The widest is 61 and
            // so ends at 513, which leaves the middle free for the tower.
            double x = i < 5 ? 172 + i * 70 : 620 + (i - 5) * 70;
            double width = 50 + random.Next(12);
            int wall = 58 + random.Next(30);
            int roof = 42 + random.Next(20);
            // The foot runs from x - 2 to x + width + 2 at the top and spreads by 7 to each side
            // below. It comes before the house, which then stands on it.
            drawing.Append(
                Fill($"M{N(x - 2)},402 h{N(width + 4)} l7,9 h{N(-width - 18)}Z", Sunlit, Outline(1.4))
                    + Scenery.House(x, 404, width, wall, roof, "#E3C896", roofs[i % 3], "#4F8583", 0.05, 31 + i)
            );
        }
        // The fourth is left out because 200 + 4 * 92 = 568 is the middle, where the tower stands.
        foreach (int i in new[] { 0, 1, 2, 3, 5, 6, 7, 8 })
            drawing.Append(Scenery.Bush(200 + i * 92, 408, 0.42, i % 2 == 0 ? "#3F7A62" : "#4E8A5E", i));
        return drawing.ToString();
    }

    /// <summary>Three rows of waves cut from card, one behind the other.</summary>
    private static string Sea()
    {
        var drawing = new StringBuilder();
        foreach (var (row, colour) in new[] { "#2C6570", "#3B7F86", "#58A09C" }.Index())
        {
            double y = 352 + row * 18;
            int shift = row % 2;
            // Each wave is 40 wide. The middle row starts half a wave further in and has one wave
            // fewer, so its crests fall between those of its neighbours and it ends at 928 instead
            // of 948, inset equally on both sides.
            string crests = string.Concat(Enumerable.Repeat(" q20,-18 40,0", 19 - shift));
            drawing.Append(Fill($"M{188 + shift * 20},{N(y)}{crests} V410 H{188 + shift * 20}Z", colour, Outline(1.6)));
        }
        return drawing.ToString();
    }

    /// <summary>The ships of those who bring books home by sea, each on its glued foot.</summary>
    private static string Harbour()
    {
        var card = new Depth("#4F8583", 0.06, 2);
        var drawing = new StringBuilder(Places.BeaconTower(card, Middle, 414, 0.72));
        // Here x is the middle of the ship, not its left edge as with the houses: the foot at 392
        // with size 0.62 runs from 348.6 to 435.4.
        foreach (var (x, size) in new[] { (236.0, 0.86), (392, 0.62), (736, 0.66), (896, 0.9) })
        {
            drawing.Append(
                Fill($"M{N(x - 70 * size)},402 h{N(140 * size)} l7,9 h{N(-140 * size - 14)}Z", Sunlit, Outline(1.4))
                    + Places.Ship(card, x, 400 - 10 * size, size)
            );
        }
        foreach (double x in new[] { 312.0, 326, 470, 660, 814, 826 })
            drawing.Append(Places.Barrel(x, 410, 0.5));
        return drawing.ToString();
    }

    private static string Book()
    {
        var drawing = new StringBuilder(
            Fill(
                "M160,396 H976 L1104,606 C920,590 690,594 568,628 C446,594 216,590 32,606Z",
                Night,
                "fill-opacity=\"0.5\" transform=\"translate(3,9)\""
            )
                + Fill("M164,396 H972 L1100,600 C920,584 690,588 568,622 C446,588 216,584 36,600Z", Wax, Outline(3))
                + Stroke("M44,593 C222,578 446,582 568,614 C690,582 914,578 1092,593", 1.6, BrightBrass)
        );
        // The lower sheet comes first, shifted by 8 and 10; the upper one, shifted by 4 and 5,
        // covers all but its edge, and the open pages then cover both.
        foreach (int sheet in new[] { 2, 1 })
        {
            drawing.Append(
                Fill(LeftPage, OldPage, Outline(1.6) + $" transform=\"translate({-4 * sheet},{5 * sheet})\"")
                    + Fill(RightPage, OldPage, Outline(1.6) + $" transform=\"translate({4 * sheet},{5 * sheet})\"")
            );
        }
        // Centred on the gutter, 56 to each side. Each page clips the same shade to its own half.
        string fold = Rectangle(512, 390, 112, 220, 0, FoldShade);
        return drawing
            + Fill(LeftPage, PageFill, Outline(2.4))
            + Fill(RightPage, PageFill, Outline(2.4))
            + Clip(LeftPage, PrintedLines(-1) + fold)
            + Clip(RightPage, PrintedLines(1) + fold)
            + Stroke("M568,412 V600", 1.8, Leather);
    }

    /// <summary>Lines of text run like furrows over both pages; a dotted road crosses them towards the tower.</summary>
    private static string PrintedLines(int side)
    {
        var lines = new StringBuilder();
        for (int i = 0; i < 9; i++)
        {
            // The gaps widen towards the reader, from 6.5 between the first two lines to 27.5
            // between the last two, so the page seems to lie flat.
            double y = 414 + i * i * 1.5 + i * 5;
            // side is -1 for the left page and 1 for the right; it mirrors the lines, while the
            // roads are two paths that are not mirror images. Lower lines start further from the
            // gutter and reach further out.
            double inner = Middle + side * (40 + i * 4);
            double outer = Middle + side * (370 + i * 12);
            lines.Append($"M{N(inner)},{N(y + 6)} Q{N((inner + outer) / 2)},{N(y - 10)} {N(outer)},{N(y - 6)} ");
        }
        string road =
            side < 0 ? "M120,566 C240,500 380,520 440,470 S540,440 560,414" : "M1010,566 C900,500 760,520 700,470 S596,440 576,414";
        return Stroke(lines.ToString(), 2, OldPage, "stroke-dasharray=\"46 7 22 6 64 8\"")
            + Stroke(road, 4, Wax, "stroke-dasharray=\"9 8\"");
    }
}
