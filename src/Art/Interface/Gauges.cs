/*
 * Builds SVG fragments as strings for the soul rank pieces and for two sorts of gauge. Gauge
 * stacks track, fill, ticks and caps through three helper methods, while Fuse, Dish and Bunting
 * each draw a whole piece. Later strings paint over earlier ones, so the order of concatenation
 * decides what covers what. Dish and Bunting share SoulColours, indexed from 0 to 5.
 */
using System.Text;

namespace Art;

// Gauges, the fuse, the candle dish and the bunting of the soul ranks.
static partial class Interface
{
    /// Candle dish: what a figure stands on; its colour is the soul rank (white, bronze, silver, gold, lapis, rainbow)
    public static readonly string[] SoulColours = { "#E9DCC0", "#C47A4B", "#AEBEC2", "#DBA53F", "#3F73B8", "#8A5AB0" };

    public static string Dish(double x, double y, double radius, int soulRank)
    {
        // A rank outside 0 to 5 throws here, before anything is drawn.
        string colour = SoulColours[soulRank];
        // Height of the ellipse that makes the round top look tilted; with rim, the depth of the
        // side wall, it scales with the radius: 50 gives 13 and 7.5.
        double flat = radius * 0.26;
        double rim = radius * 0.15;
        // The wall's straight upper edge is hidden by the top ellipse, so the wall must come
        // before it.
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

    /// Soul level inside its colour: bunting of pennants, every second one turned over; the next one is outlined
    public static string Bunting(double x, double y, double width, int filled, int count, int soulRank, bool next = true)
    {
        // A count of 0 gives infinity here, but the loop then never runs and the result is an
        // empty string.
        double step = width / count;
        var row = new StringBuilder();
        for (int i = 0; i < count; i++)
        {
            double left = x + i * step;
            // Each base is 3 wider than the step, so neighbours overlap, and the tip lies under
            // its middle: step 20 gives base 23 and tip at 11.5. Odd pennants start 16 lower and
            // point up.
            string pennant =
                i % 2 == 0
                    ? $"M{N(left)},{N(y)} h{N(step + 3)} l{N(-step / 2 - 1.5)},16Z"
                    : $"M{N(left)},{N(y + 16)} h{N(step + 3)} l{N(-step / 2 - 1.5)},-16Z";
            // Pennant number "filled" is the first uncoloured one and gets the outline; when
            // filled equals count, no pennant is outlined.
            row.Append(
                Fill(pennant, i < filled ? SoulColours[soulRank] : "#3A565A", Outline(1.8))
                    + (i == filled && next ? Stroke(pennant, 1.6, Lamp) : "")
            );
        }
        return row.ToString();
    }

    public static string GaugeTrack(double x, double y, double width, double height) =>
        Fill(RoundedPath(x, y, width, height, height / 2), "#12232A", Outline(2.2));

    /// <summary>
    /// The sheen is inset by 0.6 of the height at both ends to clear the rounding. A short bar
    /// would make its width negative (12 - 14.4), hence the floor of 0.
    /// </summary>
    public static string GaugeFill(double x, double y, double width, double height, string grad) =>
        Fill(RoundedPath(x, y, width, height, height / 2), grad)
        + Rectangle(
            x + height * 0.6,
            y + 0.8,
            Math.Max(0, width - height * 1.2),
            Math.Max(1, height * 0.2),
            1,
            "#FFFFFF",
            "fill-opacity=\"0.5\""
        );

    public static string GaugeCaps(double x, double y, double width, double height) =>
        string.Concat(new[] { x, x + width }.Select(end => Fill(RoundedPath(end - 3, y - 2, 6, height + 4, 2), BrassFill, Outline(1.4))));

    /// V = 0 to 1; ticks divide the gauge into equal parts
    public static string Gauge(double x, double y, double width, double height, double value, string grad, bool caps = true, int ticks = 4)
    {
        // The fill sits 2 inside the track and is never narrower than it is high, so its ends stay
        // round: 100 by 14 gives 10 at value 0 and 48 at 0.5. Nothing limits a value above 1.
        var svg = GaugeTrack(x, y, width, height) + GaugeFill(x + 2, y + 2, Math.Max(height - 4, (width - 4) * value), height - 4, grad);
        for (int i = 1; i < ticks; i++)
        {
            // Starting at 1 and stopping before ticks leaves the ends bare: 4 ticks make three
            // marks, at the quarters.
            svg += Stroke(
                $"M{N(x + width * i / ticks)},{N(y + height - height * 0.42)} V{N(y + height - 1.6)}",
                1,
                Ink,
                "stroke-opacity=\"0.55\""
            );
        }
        return caps ? svg + GaugeCaps(x, y, width, height) : svg;
    }

    /// Turn gauge: a fuse. The spark runs to the right; when it reaches the brass, it is your turn.
    public static string Fuse(double x, double y, double width, double value, double scale = 1) =>
        Stroke($"M{N(x)},{N(y)} H{N(x + width)}", 5 * scale, Ink)
        + Stroke($"M{N(x)},{N(y)} H{N(x + width)}", 2.6 * scale, OldPage, $"stroke-dasharray=\"{N(3 * scale)} {N(2.4 * scale)}\"")
        + Stroke($"M{N(x)},{N(y)} H{N(x + width * value)}", 2.8 * scale, Lamp)
        + Circle(x + width * value, y, 9 * scale, SoftGlow)
        + Group(Ornaments.Flame(), x + width * value, y + 1, 0.3 * scale)
        + Circle(x + width, y, 3.6 * scale, BrassFill, Outline(1.3));
}
