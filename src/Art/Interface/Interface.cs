/*
 * Draws shared SVG pieces such as paper, books, seals, frames and buttons, each returned as a
 * string for the caller to join. Within a piece, shadows come first and trim last, because later
 * shapes cover earlier ones. PlatePath gives the outline that title plates, step buttons and empty
 * cards reuse at several insets. The methods change no shared state, and the torn edge takes its
 * irregularity from a seed, so equal arguments repeat the shape.
 */
using System.Text;

namespace Art;

/// <summary>Pieces that many controls and signs are made of.</summary>
internal static class Interface
{
    /// <summary>Bookplate: the signature shape. Corners are bitten, never cut straight.</summary>
    public static string PlatePath(double x, double y, double width, double height, double radius) =>
        $"M{N(x + radius)},{N(y)} H{N(x + width - radius)} A{N(radius)},{N(radius)} 0 0 0 {N(x + width)},{N(y + radius)} "
        + $"V{N(y + height - radius)} A{N(radius)},{N(radius)} 0 0 0 {N(x + width - radius)},{N(y + height)} "
        + $"H{N(x + radius)} A{N(radius)},{N(radius)} 0 0 0 {N(x)},{N(y + height - radius)} V{N(y + radius)} "
        + $"A{N(radius)},{N(radius)} 0 0 0 {N(x + radius)},{N(y)}Z";

    public static string Paper(
        double x,
        double y,
        double width,
        double height,
        bool corners = true,
        string fill = PageFill,
        bool grain = true
    )
    {
        // The grain stays 8 inside the sheet, and the first number after its area grows with the
        // sheet: 300 by 180 gives 60. The last number comes from the position, so sheets in
        // different places can differ while a redrawn one gets the same arguments.
        var svg =
            Fill(RoundedPath(x, y + 4, width, height, 9), Night, "fill-opacity=\"0.45\"")
            + Fill(RoundedPath(x, y, width, height, 9), fill, Outline(2.4))
            + (grain ? Grain(x + 8, y + 8, width - 16, height - 16, (int)(width * height / 900), (int)(x + y)) : "")
            + Fill(RoundedPath(x + 5, y + 5, width - 10, height - 10, 5), "none", Outline(1, OldPage));
        // Corners go on last, so the brass covers the ends of the thin inner line.
        if (corners)
            svg += BrassCorners(x, y, width, height, 13);
        return svg;
    }

    /// <summary>
    /// One top left corner is drawn around the origin and mirrored into the other three by the
    /// signs sx and sy. The shape is made for c = 13, so 26 doubles it. It reaches 2 units outside
    /// the sheet at normal size.
    /// </summary>
    public static string BrassCorners(double x, double y, double width, double height, double c)
    {
        var svg = "";
        foreach (
            var (a, b, sx, sy) in new[] { (x, y, 1, 1), (x + width, y, -1, 1), (x, y + height, 1, -1), (x + width, y + height, -1, -1) }
        )
        {
            svg +=
                $"<g transform=\"translate({N(a)},{N(b)}) scale({sx * c / 13:0.##},{sy * c / 13:0.##})\">"
                + Fill("M-2,6 Q-2,-2 6,-2 H17 Q15,3 10,4 Q11,10 4,10 Q3,15 -2,17Z", BrassFill, Outline(1.6))
                + Circle(4, 4, 1.7, BrightBrass, Outline(0.8))
                + "</g>";
        }
        return svg;
    }

    /// <summary>
    /// centreX is the middle of the plate, y its top. The ribbon tails stand out 14 on each side
    /// and run 8 under the plate, so they must be drawn before it, and the whole takes width + 28.
    /// The text is not measured: the caller picks a width that fits. The baseline is set 0.36 of
    /// the size below the plate's middle, 6.48 for size 18, to centre the letters.
    /// </summary>
    public static string TitlePlate(double centreX, double y, string text, double width, double size = 18) =>
        Fill(
            $"M{N(centreX - width / 2 - 14)},{N(y + 8)} h22 v24 h-22 l7,-12Z M{N(centreX + width / 2 + 14)},{N(y + 8)} "
                + "h-22 v24 h22 l-7,-12Z",
            DarkWax,
            Outline(2)
        )
        + Fill(PlatePath(centreX - width / 2, y + 2, width, 32, 6), Night, "fill-opacity=\"0.5\"")
        + Fill(PlatePath(centreX - width / 2, y, width, 32, 6), WaxFill, Outline(2.2))
        + Fill(PlatePath(centreX - width / 2 + 4, y + 4, width - 8, 24, 5), "none", Outline(1.2, BrightBrass))
        + Text(centreX, y + 16 + size * 0.36, text, size, Sunlit, 700, Serif, "middle");

    /// <summary>An open book between left and right; the fold lies in the middle</summary>
    public static string OpenBook(double left, double top, double right, double bottom)
    {
        double fold = (left + right) / 2;
        // Draws either page, as its control points lie one and two thirds of the way from fold to
        // edge, whichever side that is. With left 100 and right 500 the fold is 300, and the left
        // page bends at 233.3 and 166.7. The fold end sits 8 lower than the outer edge, both above
        // and below.
        string Half(double edge) =>
            $"M{N(fold)},{N(top + 8)} C{N((fold * 2 + edge) / 3)},{N(top - 10)} {N((fold + edge * 2) / 3)},{N(top - 10)} "
            + $"{N(edge)},{N(top)} V{N(bottom)} C{N((fold + edge * 2) / 3)},{N(bottom - 10)} {N((fold * 2 + edge) / 3)},"
            + $"{N(bottom - 10)} {N(fold)},{N(bottom + 8)}Z";
        // The cover reaches 16 below the pages, enough for the lower sheets, which end 14 below at
        // the fold (8 plus their shift of 6).
        string cover = RoundedPath(left - 14, top - 2, right - left + 28, bottom - top + 18, 10);
        // The darker sheets are shifted outwards and down so that a rim of them shows past the top
        // pages. The fold shade comes last, to darken paper and grain alike.
        return Fill(cover, "#050F13", "fill-opacity=\"0.5\" transform=\"translate(0,7)\"")
            + Fill(cover, WaxFill, Outline(3))
            + Fill(RoundedPath(left - 10, top + 2, right - left + 20, bottom - top + 10, 7), "none", Outline(1.4, Brass))
            + Fill(Half(left), OldPage, "transform=\"translate(-4,6)\" " + Outline(1.8))
            + Fill(Half(right), OldPage, "transform=\"translate(4,6)\" " + Outline(1.8))
            + Fill(Half(left), PageFill, Outline(2.4))
            + Fill(Half(right), PageFill, Outline(2.4))
            + Grain(left + 10, top + 10, right - left - 20, bottom - top - 20, 300, 8)
            + Fill(
                $"M{N(fold - 34)},{N(top - 2)} Q{N(fold - 12)},{N(top)} {N(fold)},{N(top + 8)} Q{N(fold + 12)},{N(top)} "
                    + $"{N(fold + 34)},{N(top - 2)} V{N(bottom - 3)} Q{N(fold + 12)},{N(bottom - 2)} {N(fold)},{N(bottom + 8)} "
                    + $"Q{N(fold - 12)},{N(bottom - 2)} {N(fold - 34)},{N(bottom - 3)}Z",
                FoldShade
            );
    }

    /// <summary>Somebody comes through the page: torn flaps hide where the half figure ends. (x, y) = middle of the tear.</summary>
    public static string TornPage(double x, double y, double half, int seed = 4, string paper = OldPage)
    {
        // The fixed seed keeps the tear the same at each drawing. Adding or reordering random
        // calls below changes the shape for existing seeds.
        var random = new Random(seed);
        // About one flap for each 26 units: half 130 gives 10 flaps with a step of 26. Below 13
        // there are none and the loop is skipped.
        int flaps = (int)(half / 13);
        double step = 2 * half / flaps;
        // A parabola that sags in the middle and returns to y at both ends: for half 100 it lies
        // 11 lower at x and 0 at the edges.
        double Floor(double px) => y + half * 0.11 * (1 - Math.Pow((px - x) / half, 2));
        var edge = new StringBuilder($"M{N(x - half - 10)},{N(y + 6)} ");
        for (int i = 0; i < flaps; i++)
        {
            double left = x - half + i * step;
            // The tip falls between 30 and 70 percent of the step, then leans outwards by a
            // twentieth of its distance from the middle, so the flaps spread to both sides.
            double tip = left + step * (0.3 + 0.4 * random.NextDouble()) + (left - x) * 0.05;
            // Next(16) yields 0 to 15, so tips stand 14 to 29 above the sagging line, while the
            // valleys between them stay 3 above it.
            edge.Append($"L{N(left)},{N(Floor(left) - 3)} L{N(tip)},{N(Floor(tip) - 14 - random.Next(16))} ");
        }
        // The lower edge is one curve back to the start. Its lowest point is halfway to the
        // control point: for half 100 that is y + 22, below the sag of 11, so the paper keeps some
        // depth under the flaps.
        edge.Append($"L{N(x + half + 10)},{N(y + 6)} Q{N(x)},{N(y + half * 0.26 + 12)} {N(x - half - 10)},{N(y + 6)}Z");
        return TwoTone(edge.ToString(), Sunlit, 2.2, -2.5, -4, paper);
    }

    public static string Rays(double x, double y, double radius, int count, string colour, double opacity = 1, double turn = 0)
    {
        var path = new StringBuilder();
        for (int i = 0; i < count; i++)
        {
            // Each wedge fills half of its share of the circle and leaves the other half open: 12
            // rays stand 30 degrees apart and are 15 wide. The turn is in radians and runs
            // clockwise, as y points down. A count of 0 gives an empty path.
            double angle = turn + i * Math.PI * 2 / count;
            double b = angle + Math.PI / count;
            path.Append(
                $"M{N(x)},{N(y)} L{N(x + radius * Math.Cos(angle))},{N(y + radius * Math.Sin(angle))} L"
                    + $"{N(x + radius * Math.Cos(b))},{N(y + radius * Math.Sin(b))}Z "
            );
        }
        return Fill(path.ToString(), colour, $"fill-opacity=\"{N(opacity)}\"");
    }

    public static string Seal(double x, double y, double radius, string fill = WaxFill)
    {
        var path = new StringBuilder();
        for (int i = 0; i < 22; i++)
        {
            // 22 points, 11 to each half turn. The number must stay even, or two equal points
            // would meet where the outline closes.
            double angle = i * Math.PI / 11;
            // Points alternate between out and in, and every fifth is pushed a little further, so
            // the wax looks uneven. Radius 20 gives 21.84, 18.6 and 21 for the first three, so the
            // seal reaches about 9 percent past its radius, before the stroke.
            double reach = radius * (i % 2 == 0 ? 1.05 : 0.93) * (i % 5 == 0 ? 1.04 : 1);
            path.Append($"{(i == 0 ? "M" : "L")}{N(x + reach * Math.Cos(angle))},{N(y + reach * Math.Sin(angle))} ");
        }
        // Both strokes scale with the radius but have a floor, so small seals keep visible lines:
        // the outer stays at 1.6 up to a radius of about 10.7, the inner at 0.8 up to 10.
        return Fill(path + "Z", fill, $"stroke=\"{Ink}\" stroke-width=\"{N(Math.Max(1.6, radius * 0.15))}\"")
            + Stroke(CirclePath(x, y, radius * 0.7), Math.Max(0.8, radius * 0.08), BrightWax, "stroke-opacity=\"0.8\"");
    }

    /// <summary>A brass ring with a dark or coloured face</summary>
    public static string RoundFrame(double x, double y, double radius, string fill = TealFill) =>
        Circle(x, y + 3, radius + 1, Night, "fill-opacity=\"0.55\"")
        + Circle(x, y, radius, BrassFill, Outline(2.4))
        + Circle(x, y, radius * 0.8, fill, Outline(1.8))
        + Stroke(
            $"M{N(x - radius * 0.58)},{N(y - radius * 0.3)} A{N(radius * 0.66)},{N(radius * 0.66)} 0 0 1 {N(x + radius * 0.2)},"
                + $"{N(y - radius * 0.62)}",
            1.6,
            Verdigris,
            "stroke-opacity=\"0.8\""
        );

    /// <summary>
    /// (x, y) is the centre. The shadow reaches down to y + 23, so leave more room below than
    /// above. The arrow is two strokes in one path, shaft and head, and stays within 7 of the
    /// centre, inside the wax face.
    /// </summary>
    public static string ReturnButton(double x, double y) =>
        Circle(x, y + 3, 20, Night, "fill-opacity=\"0.55\"")
        + Circle(x, y, 19, BrassFill, Outline(2.4))
        + Circle(x, y, 15, WaxFill, Outline(1.8))
        + Stroke($"M{N(x + 7)},{N(y)} H{N(x - 6)} M{N(x - 1)},{N(y - 6)} L{N(x - 7)},{N(y)} L{N(x - 1)},{N(y + 6)}", 3.4, Sunlit);

    /// <summary>Plus and minus beside a slider</summary>
    public static string StepButton(double x, double y, bool plus, bool usable = true) =>
        Fill(PlatePath(x, y + 3, 32, 30, 6), usable ? "#0B222A" : "#9A8567", Outline(2))
        + Fill(PlatePath(x, y, 32, 30, 6), usable ? TealFill : "#CDBB97", Outline(2))
        + Stroke($"M{N(x + 10)},{N(y + 15)} h12" + (plus ? $" M{N(x + 16)},{N(y + 9)} v12" : ""), 3.4, usable ? Sunlit : "#8D7A60");

    /// <summary>
    /// Starts at the top and goes round by relative steps, a fifth taller than wide: radius 10
    /// gives 20 by 24.
    /// </summary>
    public static string Diamond(double x, double y, double radius, string colour = BrightBrass) =>
        Fill(
            $"M{N(x)},{N(y - radius * 1.2)} l{N(radius)},{N(radius * 1.2)} l{N(-radius)},{N(radius * 1.2)} "
                + $"l{N(-radius)},{N(-radius * 1.2)}Z",
            colour,
            Outline(1.5)
        );

    /// <summary>
    /// The figure is drawn in the bust pose without its shadow, then moved and scaled as one group.
    /// </summary>
    public static string FigureHead(Look look, double x, double y, double scale) =>
        Group(Figure.Draw(look, Poses.Bust, shadow: false), x, y, scale);

    /// <summary>Candle dish: what a figure stands on; its colour is the soul rank (white, bronze, silver, gold, lapis, rainbow)</summary>
    public static readonly string[] SoulColours = { "#E9DCC0", "#C47A4B", "#AEBEC2", "#DBA53F", "#3F73B8", "#8A5AB0" };

    public static string Dish(double x, double y, double radius, int soulRank)
    {
        string colour = SoulColours[soulRank];
        // The outer shadow spreads wider than the dish and is moved right and down. For radius 100
        // flat is 26 and rim 15, so the shadow lies 20 below y, 112 to each side.
        double flat = radius * 0.26;
        double rim = radius * 0.15;
        return Ellipse(x + 2, y + rim + 5, radius * 1.12, flat * 1.2, GroundShadow)
            + Fill(
                $"M{N(x - radius)},{N(y)} V{N(y + rim)} A{N(radius)},{N(flat)} 0 0 0 {N(x + radius)},{N(y + rim)} V{N(y)}Z",
                Shade(colour),
                Outline(2.4)
            )
            + Ellipse(x, y, radius, flat, colour, Outline(2.4))
            + Ellipse(x, y + flat * 0.08, radius * 0.8, flat * 0.72, Shade(colour), Outline(1.2, InnerLine(colour)))
            + Stroke(
                $"M{N(x - radius * 0.88)},{N(y - flat * 0.2)} A{N(radius * 0.92)},{N(flat * 0.88)} 0 0 1 {N(x - radius * 0.1)},"
                    + $"{N(y - flat * 0.86)}",
                1.8,
                Highlight(colour)
            );
    }

    /// <summary>
    /// A 96 square with its top left at (x, y). The dashed line is inset by 6, and the plus is
    /// centred on 48,48 with arms of 14.
    /// </summary>
    public static string EmptyCard(double x, double y) =>
        Fill(PlatePath(x, y, 96, 96, 7), "#CDBB97", Outline(2, "#9A8567"))
        + Fill(PlatePath(x + 6, y + 6, 84, 84, 6), "none", "stroke=\"#9A8567\" stroke-width=\"1.6\" stroke-dasharray=\"5 5\"")
        + Stroke($"M{N(x + 48)},{N(y + 34)} v28 M{N(x + 34)},{N(y + 48)} h28", 5, "#8D7A60");
}
