/*
 * Draws trees, mushrooms, snow heaps and mountains as SVG text that Far, Middle, Join and Wings
 * set into their layers. Tree, Oak, Mushroom, Fir and Heap draw around their own foot, with y near
 * 0 at the ground and negative y upwards, and are then moved to x and y; Trunk, Canopy and Peak
 * write stage coordinates straight into the path. Where a method takes a Depth, it mixes the air
 * of the place into the colours. Tree and Canopy build a Random from their seed, so the same seed
 * gives the same outline again.
 */
using System.Text;

namespace Art;

/// <summary>Trees, snow and mountains.</summary>
internal static partial class Places
{
    /// <summary>A closed row of bulges around an ellipse: tree crowns and clouds of leaves.</summary>
    private static string Bulges(double centreX, double centreY, double rx, double ry, int count, Random random)
    {
        // The count must be at least 1, because the swell below takes an integer remainder by it.
        var path = new StringBuilder();
        double turn = random.NextDouble();
        // The loop runs once more than count: the last point lies a full turn after the first, so
        // the final curve ends where the path began and Z adds no straight edge.
        for (int i = 0; i <= count; i++)
        {
            double angle = (i + turn) * 2 * Math.PI / count;
            // The control point sits half a step before the end point; with nine bulges that is 20
            // degrees back.
            double b = (i - 0.5 + turn) * 2 * Math.PI / count;
            // Control points lie 26, 33 or 40 percent outside the ellipse in turn, which makes
            // neighbouring bulges differ. The inner remainder gives the closing step the same
            // swell as step 0.
            double swell = 1.26 + (i % count) % 3 * 0.07;
            string point = $"{N(centreX + rx * Math.Cos(angle))},{N(centreY + ry * Math.Sin(angle))}";
            path.Append(
                i == 0 ? "M" + point : $" Q{N(centreX + rx * swell * Math.Cos(b))},{N(centreY + ry * swell * Math.Sin(b))} {point}"
            );
        }
        return path + "Z";
    }

    /// <summary>
    /// The crown is painted after the trunk and hides its top: the trunk ends at -76, while the
    /// crown's ellipse reaches down to -68. The leaf marks are shaded from the toned colour, so
    /// they fade with the crown.
    /// </summary>
    public static string Tree(Depth depth, double x, double y, double size, string colour, int seed)
    {
        var random = new Random(seed);
        string crown = Bulges(0, -108, 44, 40, 9, random);
        return Group(
            depth.Shape("M-8,2 C-4,-20 -10,-44 -6,-76 H7 C4,-44 8,-20 12,2Z", "#7A5636", 4)
                + depth.Shape(crown, colour, 9)
                + Nib(-20, -108, -12, -116, -2, -110, 1.3, Shade(depth.Tone(colour)))
                + Nib(6, -90, 16, -98, 24, -88, 1.3, Shade(depth.Tone(colour)))
                + Nib(-10, -130, 0, -138, 10, -130, 1.2, Shade(depth.Tone(colour))),
            x,
            y,
            size
        );
    }

    /// <summary>
    /// The trunk runs from y up to the top of the stage at 0, narrowing from twice the width to
    /// once the width. The control height 120 is fixed, so y has to lie well below it; Far passes
    /// 272.
    /// </summary>
    private static string Trunk(Depth depth, double x, double y, double width) =>
        Fill(
            $"M{N(x - width)},{N(y)} C{N(x - width * 0.4)},{N(y - 40)} {N(x - width * 0.6)},120 "
                + $"{N(x - width * 0.5)},0 H{N(x + width * 0.5)} C{N(x + width * 0.4)},120 {N(x + width * 0.5)},"
                + $"{N(y - 40)} {N(x + width)},{N(y)}Z",
            depth.Tone("#4A4A35")
        );

    /// <summary>
    /// One closed shape hangs from above the stage, with a scalloped lower edge. It overshoots both
    /// sides by at least 20, so no end shows.
    /// </summary>
    private static string Canopy(Depth depth, double width, double low, string colour, int seed)
    {
        var random = new Random(seed);
        var path = new StringBuilder($"M-20,-20 V{N(low)} ");
        double x = -20;
        while (x < width + 20)
        {
            // A step is 44 to 83 wide, so x grows in each round and the loop ends.
            double step = 44 + random.Next(40);
            // The fringe hangs lowest at the sides and leaves the middle open: with low at 64 it
            // reaches about 35 in the centre and 83 at the edges.
            double hang = low * (0.55 + Math.Abs(x - width / 2) / width * 1.5);
            path.Append($"Q{N(x + step / 2)},{N(hang + 34)} {N(x + step)},{N(hang)} ");
            x += step;
        }
        return depth.Shape(path + "V-20Z", colour, 8);
    }

    /// <summary>A tree big enough to live in. The left one has a tenant.</summary>
    private static string Oak(Depth depth, double x, double y, int side, bool door)
    {
        // The bark is drawn for the left side of the stage; side is 1 there and -1 on the right,
        // where the scale flips it about x.
        string bark =
            "M-96,8 C-66,-4 -62,-40 -60,-90 C-58,-170 -66,-240 -80,-360 H54 C44,-260 40,-180 "
            + "46,-100 C50,-40 62,-12 104,8 C84,14 70,6 56,12 C40,2 30,12 14,10 C0,2 -20,14 -34,8 "
            + "C-52,14 -76,4 -96,8Z";
        string lines =
            Nib(-30, -330, -18, -220, -30, -120, 3, depth.Pen)
            + Nib(16, -300, 8, -200, 22, -90, 2.6, depth.Pen)
            + Nib(40, -60, 44, -20, 70, 2, 2.2, depth.Pen);
        // A door with a round lit window above it, used when door is true. The glow is painted
        // before the window so that it lies behind it.
        string home =
            Fill("M4,4 V-38 A17,19 0 0 1 38,-38 V4Z", "#9A5A3A", depth.Edge)
            + Stroke("M15,2 V-52 M27,2 V-52", 1.4, depth.Pen)
            + Circle(32, -20, 2.6, BrightBrass, depth.Edge)
            + Circle(14, -116, 46, LampGlow, "fill-opacity=\"0.8\"")
            + Circle(14, -116, 14, "#FFD27A", depth.Edge)
            + Stroke("M14,-130 V-102 M0,-116 H28", 2, depth.Pen);
        // The other trunk gets a dark hollow with two eyes, painted in order from hole to iris to
        // pupil.
        string hollow =
            Fill("M-6,-120 C-4,-142 22,-142 22,-118 C20,-96 -4,-96 -6,-120Z", Shade(Shade("#7A5636")), depth.Edge)
            + Circle(3, -120, 4, BrightBrass)
            + Circle(14, -120, 4, BrightBrass)
            + Circle(3, -120, 1.7, Ink)
            + Circle(14, -120, 1.7, Ink);
        // the light must stay on the left, so the right tree is drawn with its shape mirrored and its shade turned back
        return $"<g transform=\"translate({N(x)},{N(y)}) scale({side},1)\">"
            + TwoTone(bark, depth.Tone("#7A5636"), depth.Line, -11 * side, -6, line: depth.Pen, inside: lines)
            + (door ? home : hollow)
            + "</g>";
    }

    /// <summary>
    /// The stem and cap take the mist, but the spots keep their full colour, which suits the near
    /// depth that Wings passes with a mist of only 0.06.
    /// </summary>
    public static string Mushroom(Depth depth, double x, double y, double size) =>
        Group(
            depth.Shape("M-6,0 C-4,-12 -5,-18 -4,-26 H5 C5,-18 6,-10 8,0Z", Page, 3)
                + depth.Shape("M-26,-22 C-24,-48 24,-50 28,-22 C14,-16 -12,-16 -26,-22Z", Wax, 4)
                + Circle(-9, -34, 4, Sunlit)
                + Circle(8, -38, 3, Sunlit)
                + Circle(15, -28, 3.4, Sunlit),
            x,
            y,
            size
        );

    /// <summary>
    /// No chance is involved, so firs differ only in place, size and depth. The trunk comes first
    /// and the lowest tier covers its upper end.
    /// </summary>
    public static string Fir(Depth depth, double x, double y, double size)
    {
        var drawing = new StringBuilder(depth.Shape("M-5,0 V-20 H5 V0Z", "#6E4A38", 2));
        for (int tier = 0; tier < 4; tier++)
        {
            // Tiers climb by 25 and narrow by 7.6. The first spans -14 to -60 and the second
            // starts at -39, so they overlap by 21 and no gap opens between them.
            double low = -14 - tier * 25;
            double half = 36 - tier * 7.6;
            double top = low - 46 + tier * 3;
            drawing.Append(
                depth.Shape(
                    $"M{N(-half)},{N(low)} Q{N(-half * 0.3)},{N(low - 16)} 0,{N(top)} Q{N(half * 0.3)},{N(low - 16)} "
                        + $"{N(half)},{N(low)} Q{N(half * 0.5)},{N(low + 7)} {N(half * 0.3)},{N(low + 1)} Q0,{N(low + 9)} "
                        + $"{N(-half * 0.35)},{N(low + 1)} Q{N(-half * 0.6)},{N(low + 7)} {N(-half)},{N(low)}Z",
                    "#2F6660",
                    5
                )
            );
            // Snow is painted inside the loop, before the next tier, so that the tier above covers
            // the tip of this one. It reaches from the left edge only a little past the middle,
            // leaving the right side green.
            drawing.Append(
                Fill(
                    $"M{N(-half * 0.92)},{N(low - 2)} Q{N(-half * 0.3)},{N(low - 17)} 0,{N(top + 1)} Q{N(half * 0.1)},"
                        + $"{N(low - 24)} {N(half * 0.3)},{N(low - 14)} Q{N(half * 0.02)},{N(low - 18)} {N(-half * 0.1)},"
                        + $"{N(low - 8)} Q{N(-half * 0.45)},{N(low - 12)} {N(-half * 0.92)},{N(low - 2)}Z",
                    depth.Tone("#E9F0EC")
                )
            );
        }
        return Group(drawing.ToString(), x, y, size);
    }

    /// <summary>
    /// There is no Depth here, so the caller must mix the air into the colour beforehand, as Join
    /// does. The shaded side is derived from that colour.
    /// </summary>
    private static string Heap(double x, double y, double size, string colour) =>
        Group(
            TwoTone("M-46,2 C-40,-14 -22,-24 -4,-20 C10,-30 34,-20 46,2Z", colour, 0, -3, -6, shade: Mix(colour, "#5F86A0", 0.4)),
            x,
            y,
            size
        );

    /// <summary>
    /// The foot lies at y and the summit at y minus height; the other corners are fractions of
    /// both. With width 200 and height 100, the left shoulder is 24 left of the summit and 20 below
    /// it.
    /// </summary>
    private static string Peak(Depth depth, double x, double y, double width, double height)
    {
        string rock =
            $"M{N(x - width / 2)},{N(y)} L{N(x - width * 0.12)},{N(y - height * 0.8)} L{N(x)},{N(y - height)} "
            + $"L{N(x + width * 0.16)},{N(y - height * 0.7)} L{N(x + width / 2)},{N(y)}Z";
        // The cap repeats the rock's two shoulders and its summit, so a change to those corners
        // must be made in both paths. Its lower ends stay just inside the slopes, and the zigzag
        // between them forms the snow line.
        string cap =
            $"M{N(x - width * 0.2)},{N(y - height * 0.62)} L{N(x - width * 0.12)},{N(y - height * 0.8)} "
            + $"L{N(x)},{N(y - height)} L{N(x + width * 0.16)},{N(y - height * 0.7)} L{N(x + width * 0.2)},"
            + $"{N(y - height * 0.6)} L{N(x + width * 0.1)},{N(y - height * 0.66)} L{N(x + width * 0.02)},"
            + $"{N(y - height * 0.54)} L{N(x - width * 0.08)},{N(y - height * 0.68)}Z";
        return TwoTone(rock, depth.Tone("#4D6B80"), 0, -width * 0.12, 0) + Fill(cap, depth.Tone(Sunlit));
    }
}
