/*
 * Builds the night landscape around a chapter's road as one string of SVG. Draw lays it down from
 * back to front (sky, stars, moon, sea or far hills, ridges and trees by turns, road, tufts,
 * leaves), so the order of its Append calls decides what covers what. WayAt gives the road's
 * course to all who must agree on it: Way draws the road from it, while Trees and the tufts in
 * Draw keep clear of it. The random generators have fixed seeds, so their places repeat from call
 * to call.
 */
using System.Text;

namespace Art;

/// <summary>The way of a chapter by night: from the hills at the upper left it comes nearer, to the lower right.</summary>
internal static class StoryRoad
{
    /// <summary>
    /// Stars, ridges and trees spread over this width, but the curve in WayAt has fixed numbers of
    /// its own and does not follow a new size.
    /// </summary>
    public const int Width = 1136;
    public const int Height = 640;

    private const string Dark = "#12303F";

    /// <summary>Part 1 leads through woods and fields, all later ones along the sea.</summary>
    public static string Draw(bool isBySea)
    {
        string near = isBySea ? "#2F5F66" : "#35604E";
        string far = isBySea ? "#5E93A0" : "#6C9C8C";
        string sky = NextId();
        var drawing = new StringBuilder(
            "<defs>"
                + LinearGradient(sky, (0, "#0F2A3C", 1), (0.6, "#2F6673", 1), (1, "#D9B98A", 1))
                + "</defs>"
                + Rectangle(0, 0, Width, 270, 0, $"url(#{sky})")
        );
        // One generator serves both the stars and the tufts further down, so another number of
        // stars also moves the tufts.
        var random = new Random(5);
        for (int i = 0; i < 50; i++)
            drawing.Append(
                Circle(random.NextDouble() * Width, random.NextDouble() * 170, 0.7 + random.NextDouble(), Sunlit, "fill-opacity=\"0.6\"")
            );
        drawing.Append(Scenery.Moon(60, 112, 30));
        // The sky ends at 270 and the sea at 286. The ridge at 268 must come after both, as it
        // covers their lower ends.
        if (isBySea)
            drawing.Append(Rectangle(0, 226, Width, 60, 0, "#2A5F74") + Rectangle(0, 226, Width, 2, 0, "#9CC4C8"));
        else
            drawing.Append(Ridge(236, 46, far, 0.9, 3));
        // From ridge to ridge the colour passes from far to near and the haze falls from 0.6 to
        // 0.1. Below 0.5 Ridge adds an outline.
        drawing.Append(Ridge(268, 30, Mix(far, near, 0.3), 0.6, 8));
        drawing.Append(Ridge(318, 34, Mix(far, near, 0.55), 0.4, 13));
        drawing.Append(Trees(300, 0.3, 26, 0.5, 21, isBySea));
        drawing.Append(Ridge(396, 40, Mix(far, near, 0.8), 0.2, 17));
        drawing.Append(Trees(372, 0.42, 12, 0.36, 22, isBySea));
        drawing.Append(Ridge(500, 46, near, 0.1, 19));
        drawing.Append(Way());
        // These come after the road and may stand in front of it, so Trees also checks how high
        // they reach.
        drawing.Append(Trees(470, 0.6, 7, 0.24, 28, isBySea));
        for (int i = 0; i < 90; i++)
        {
            double y = 330 + random.NextDouble() * 300;
            double x = random.NextDouble() * Width;
            // Tufts grow towards the viewer: 0.5 at y 330, about 1.65 at y 630.
            double size = (y - 200) / 260;
            // Leaves the road free with a margin of 8. At x 945 its middle is 548 and its half
            // 29.9, so tufts from about 510 to 586 are dropped.
            if (Math.Abs(y - WayAt(x).Y) > WayAt(x).Half + 8)
                drawing.Append(
                    Nib(x - 5 * size, y, x - 5 * size, y - 4 * size, x - 8 * size, y - 9 * size, size, Mix(near, Dark, 0.5))
                        + Nib(x, y, x, y - 6 * size, x + 2 * size, y - 13 * size, size, Mix(near, Dark, 0.5))
                );
        }
        return drawing + Scenery.Leaves(-10, 664, 1.1, 1) + Scenery.Leaves(Width + 14, 672, 0.9, -1);
    }

    /// <summary>The middle of the road and half its height at a place across the picture.</summary>
    private static (double Y, double Half) WayAt(double x)
    {
        // The quests stand on the same curve.
        double t = Math.Clamp((-2 * 304 + Math.Sqrt(4.0 * 304 * 304 + 4 * 241 * (x - 96))) / (2 * 241), -0.3, 1.4);
        // The line above solves a quadratic Bézier curve for t, with x control points 96, 400 and
        // 945; this one puts t into the heights 318, 372 and 548. For x 945 the root is 1090, so t
        // is (1090 - 608) / 482 = 1 and y is 548. Whoever changes one set of points must keep the
        // other in step.
        double y = 318 * (1 - t) * (1 - t) + 2 * 372 * t * (1 - t) + 548 * t * t;
        // Half the height stays at 9 up to t -0.1, then widens: 10.9 at t 0, 29.9 at t 1.
        return (y, 9 + 19 * Math.Max(0, t + 0.1));
    }

    private static string Way()
    {
        var upper = new StringBuilder();
        var lower = new StringBuilder();
        for (int x = -20; x <= Width + 20; x += 20)
        {
            var (y, half) = WayAt(x);
            // Both edges get the same shift, so the road winds a little without changing its
            // width.
            double sway = Math.Sin(x * 0.031) * half * 0.14;
            upper.Append($"{(x == -20 ? "M" : "L")}{x},{N(y - half + sway)} ");
            // Inserting at the front makes the lower edge run from right to left, so that it
            // continues the upper one into a closed outline.
            lower.Insert(0, $"L{x},{N(y + half + sway)} ");
        }
        string road = upper.ToString() + lower + "Z";
        string rut = string.Concat(
            Enumerable
                .Range(0, 60)
                .Select(i => $"{(i == 0 ? "M" : "L")}{i * 20 - 20},{N(WayAt(i * 20 - 20).Y - WayAt(i * 20 - 20).Half * 0.3)} ")
        );
        string rut2 = string.Concat(
            Enumerable
                .Range(0, 60)
                .Select(i => $"{(i == 0 ? "M" : "L")}{i * 20 - 20},{N(WayAt(i * 20 - 20).Y + WayAt(i * 20 - 20).Half * 0.4)} ")
        );
        // The dark copy, moved down by 4, goes first and shows only below the road; the ruts go
        // last, on its surface.
        return Fill(
                road,
                Ink,
                "stroke=\"#2B1B26\" stroke-width=\"3\" stroke-opacity=\"0.7\" fill-opacity=\"0.5\" transform=\"translate(0,4)\""
            )
            + TwoTone(road, "#A08E72", 1.6, 0, -5, shade: "#6E6458")
            + Stroke(rut + rut2, 2.2, "#7E705E", "stroke-dasharray=\"34 12\"");
    }

    /// <summary>A rolling edge with everything below it.</summary>
    private static string Ridge(double y, double rise, string colour, double haze, int seed)
    {
        var random = new Random(seed);
        var edge = new StringBuilder($"M-20,{N(y)} ");
        var light = new StringBuilder();
        double x = -20;
        while (x < Width + 20)
        {
            // Each hump is 130 to 280 wide. The last one may end beyond the right border, where
            // the closing line then stays out of sight.
            double step = 130 + random.NextDouble() * 150;
            // Both control points lie this far above y, so the curve peaks at three quarters of it
            // and comes back to y at each join. A rise of 40 gives 16 to 48 here, thus peaks of 12
            // to 36.
            double up = rise * (0.4 + random.NextDouble() * 0.8);
            edge.Append($"C{N(x + step * 0.3)},{N(y - up)} {N(x + step * 0.6)},{N(y - up)} {N(x + step)},{N(y)} ");
            light.Append(
                Nib(
                    x + step * 0.1,
                    y - up * 0.3,
                    x + step * 0.34,
                    y - up * 0.96,
                    x + step * 0.66,
                    y - up * 0.66,
                    1.6,
                    Mix(colour, Sunlit, 0.35)
                )
            );
            x += step;
        }
        string id = NextId();
        // The fill ends 190 below the edge or at the bottom of the picture. The next ridge must
        // begin before that: the one at 318 reaches 508, and the next starts at 396.
        return "<defs>"
            + LinearGradient(id, (0, colour, 1), (1, Mix(colour, Dark, 0.62), 1))
            + "</defs>"
            + Fill($"{edge}V{N(Math.Min(Height, y + 190))} H-20Z", $"url(#{id})", haze < 0.5 ? Outline(1.4, Mix(colour, Ink, 0.4)) : "")
            + light;
    }

    private static string Trees(double y, double size, int count, double haze, int seed, bool isBySea)
    {
        // All places are drawn before the filter runs, so count is an upper limit and a dropped
        // tree does not move the others. Sorting by y lets nearer trees cover farther ones. A tree
        // of size 0.6 at y 500 reaches up to 398; at x 460 the road spans about 382 to 423, so
        // that tree is dropped.
        var random = new Random(seed);
        var air = new Depth("#2C5560", haze, 1.8 - haze);
        return string.Concat(
            Enumerable
                .Range(0, count)
                .Select(i => (X: random.NextDouble() * Width, Y: y + random.NextDouble() * 40, Seed: random.Next(100)))
                .OrderBy(static tree => tree.Y)
                // Nothing hides the road.
                .Where(tree =>
                    tree.Y < WayAt(tree.X).Y - WayAt(tree.X).Half - 6 || tree.Y - size * 170 > WayAt(tree.X).Y + WayAt(tree.X).Half
                )
                .Select(tree =>
                    isBySea
                        ? Places.Fir(air, tree.X, tree.Y, size * (0.9 + tree.Seed * 0.004))
                        : Places.Tree(
                            air,
                            tree.X,
                            tree.Y,
                            size * (0.8 + tree.Seed * 0.004),
                            tree.Seed % 4 == 0 ? "#B98A3E" : "#4F8A50",
                            tree.Seed
                        )
                )
        );
    }
}
