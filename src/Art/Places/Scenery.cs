/*
 * Draws scenery as strings of SVG markup, placed by the position passed in, for rooms and stages
 * to combine. House serves both the town behind the study window and the pop-up book, with one
 * mist value deciding how much detail it keeps. Stones works differently from the rest: it
 * computes rows in perspective and fills the ground between two heights. Where chance is used it
 * comes from a Random made from the seed argument, so the order and number of draws are part of
 * how a picture looks.
 */
using System.Text;

namespace Art;

/// <summary>Things that stand in many places: houses, lamps, the moon, paving, bushes.</summary>
internal static partial class Scenery
{
    /// <summary>A crooked house; m = how much mist lies before it (0 near ... 0.8 far)</summary>
    public static string House(
        double x,
        double y,
        double width,
        double height,
        double rowHeight,
        string wall,
        string roof,
        string mist,
        double m,
        int seed
    )
    {
        // Draws come in a fixed order: lean, the unused number, chimney, then the windows floor by
        // floor. A new draw belongs at the end if existing houses are to keep their looks.
        var random = new Random(seed);
        string Misted(string colour) => Mix(colour, mist, m);
        // Outlines thin out with mist and vanish at two thirds: 0.32 gives about 1.2, 0.6 gives
        // 0.23. The lower bound prevents a negative width beyond that.
        double lineWidth = Math.Max(0, 2.3 * (1 - m * 1.5));
        var drawing = new StringBuilder();
        double lean = (random.NextDouble() - 0.5) * 8;
        string ink = Misted(Ink);
        random.NextDouble(); // the seeds of all houses were chosen by eye with this extra number
        double top = y - height;
        // Two houses in three get a chimney. It is drawn first so that the roof covers its
        // slanting foot.
        if (random.Next(3) > 0)
        {
            double hx = x + width * 0.72;
            drawing.Append(
                TwoTone(
                    $"M{N(hx)},{N(top - rowHeight * 0.2)} V{N(top - rowHeight * 0.85)} h{N(width * 0.12)} V{N(top - rowHeight * 0.1)}Z",
                    Misted("#8D5A44"),
                    lineWidth,
                    -3,
                    0,
                    line: ink
                )
            );
        }
        // The foot stays in place and only the upper edge moves by the lean, at most 4 units
        // either way.
        string body = $"M{N(x)},{N(y)} L{N(x + lean)},{N(top)} H{N(x + width + lean)} L{N(x + width)},{N(y)}Z";
        var beams = new StringBuilder();
        for (int i = 0; i <= 3; i++)
            beams.Append($"M{N(x + lean * 0.5 + width * i / 3)},{N(top)} V{N(y)} ");
        // The cross beam at 0.48 of the height runs between the two window rows, which cover 0.14
        // to 0.36 and 0.60 to 0.82.
        beams.Append(
            $"M{N(x)},{N(top + height * 0.48)} H{N(x + width + 8)} M{N(x + width / 3)},{N(top + height * 0.48)} L{N(x + width * 0.05)},"
                + $"{N(top)} "
        );
        drawing.Append(
            TwoTone(
                body,
                Misted(wall),
                lineWidth,
                -width * 0.12,
                0,
                line: ink,
                inside: m < 0.6 ? Stroke(beams.ToString(), Math.Max(1.4, width * 0.035), Misted("#6E4A38")) : ""
            )
        );
        for (int f = 0; f < 2; f++)
        {
            for (int i = 0; i < 3; i++)
            {
                // One window in four is missing. It uses one number where a present window uses
                // two, so changing these odds also shifts the windows after it.
                if (random.Next(4) == 0)
                    continue;
                double ww = width * 0.15;
                // Centres the window between two posts: with a width of 66 and no lean the posts
                // stand at 0, 22, 44 and 66, the windows at 11, 33 and 55.
                double wx = x + lean * 0.5 + width * (i + 0.5) / 3 - ww / 2;
                double wy = top + height * (0.14 + f * 0.46);
                double wh = height * 0.22;
                bool on = random.Next(3) > 0;
                if (on && m < 0.7)
                    drawing.Append(Circle(wx + ww / 2, wy + wh / 2, ww * 2.3, SoftGlow, "fill-opacity=\"0.7\""));
                // The sides stop half a window's width below the top, and an arc of that radius
                // closes them in a round head. A lit pane takes only 45 percent of the mist, so it
                // still shines in distant houses.
                drawing.Append(
                    Fill(
                        $"M{N(wx)},{N(wy + wh)} V{N(wy + ww * 0.5)} A{N(ww / 2)},{N(ww / 2)} 0 0 1 {N(wx + ww)},"
                            + $"{N(wy + ww * 0.5)} V{N(wy + wh)}Z",
                        on ? Mix("#FFD27A", mist, m * 0.45) : Misted(Deep),
                        lineWidth > 0 ? Outline(lineWidth * 0.7, ink) : ""
                    )
                );
                if (m < 0.5)
                {
                    drawing.Append(
                        Stroke($"M{N(wx + ww / 2)},{N(wy)} V{N(wy + wh)} M{N(wx)},{N(wy + wh * 0.55)} h{N(ww)}", lineWidth * 0.5, ink)
                    );
                }
            }
        }
        // The eaves reach a tenth of the width past the wall on both sides and already contain the
        // lean.
        double a = x + lean - width * 0.1;
        double b = x + width + lean + width * 0.1;
        // The ridge adds the lean a second time, so the roof tips further than the wall. The low
        // control points make both slopes sag inwards.
        string ro =
            $"M{N(a)},{N(top + 4)} Q{N(a + width * 0.28)},{N(top - rowHeight * 0.25)} {N((a + b) / 2 + lean)},{N(top - rowHeight)} "
            + $"Q{N(b - width * 0.28)},{N(top - rowHeight * 0.25)} {N(b)},{N(top + 4)} Q{N((a + b) / 2)},{N(top + 10)} "
            + $"{N(a)},{N(top + 4)}Z";
        var sh = new StringBuilder();
        if (m < 0.6)
        {
            // Five rows of scallops at sixths of the roof's height. Each runs from eave to eave,
            // even near the ridge where the roof is narrow, and is handed to TwoTone as its
            // inside.
            for (int index = 1; index < 6; index++)
            {
                double yy = top + 4 - rowHeight * index / 6;
                double step = width * 0.11;
                sh.Append($"M{N(a)},{N(yy)} ");
                for (double reach = a; reach < b; reach += step)
                    sh.Append($"q{N(step / 2)},{N(step * 0.5)} {N(step)},0 ");
            }
        }
        drawing.Append(
            TwoTone(
                ro,
                Misted(roof),
                lineWidth,
                -width * 0.14,
                -3,
                line: ink,
                inside: Stroke(sh.ToString(), Math.Max(0.7, lineWidth * 0.5), Misted(Shade(roof)))
            )
        );
        return drawing.ToString();
    }

    /// <summary>
    /// The origin is the foot of the post, 92 units below its top before scaling. The glow comes
    /// before the lantern so that it lies behind it.
    /// </summary>
    public static string LampPost(double x, double y, double scale) =>
        Group(
            Stroke("M0,0 V-92", 7)
                + Stroke("M0,0 V-92", 3, Teal)
                + Fill("M-9,2 L-6,-8 H6 L9,2Z", Deep, Outline(2))
                + Stroke("M0,-88 C0,-104 18,-104 18,-92", 5)
                + Stroke("M0,-88 C0,-104 18,-104 18,-92", 2, Brass)
                + Circle(18, -66, 62, LampGlow)
                + Group(Ornaments.Lantern(), 18, -94, 0.5),
            x,
            y,
            scale
        );

    public static string Moon(double x, double y, double radius)
    {
        var drawing = new StringBuilder();
        drawing.Append(Circle(x, y, radius * 2.4, SoftGlow, "fill-opacity=\"0.6\"") + Circle(x, y, radius, "#F7E3B4"));
        // The lighter disc is shifted up and left, leaving a darker crescent at the lower right,
        // about 7.5 units wide at a radius of 36. It sticks out on the other side, hence the clip.
        drawing.Append(
            Clip(
                CirclePath(x, y, radius),
                Circle(x - radius * 0.18, y - radius * 0.14, radius * 1.02, "#FFF3D2")
                    + Circle(x - radius * 0.3, y + radius * 0.2, radius * 0.16, "#EBCF98")
                    + Circle(x + radius * 0.3, y - radius * 0.35, radius * 0.11, "#EBCF98")
                    + Circle(x + radius * 0.2, y + radius * 0.42, radius * 0.2, "#EBCF98")
            )
        );
        return drawing.ToString();
    }

    /// <summary>Paving in true perspective: vanishing point (vx,vy); rows at equal steps of depth</summary>
    public static string Stones(
        double y0,
        double y1,
        double width,
        string near,
        string mist,
        int seed,
        double vx = 568,
        double vy = 214,
        double distance = 400,
        double uw = 0.46,
        double step = 0.3
    )
    {
        var random = new Random(seed);
        var outline = new StringBuilder();
        // A depth appears at height vy + distance / depth, so y1 = 640 with the defaults starts at
        // about 0.94. Rows approach vy but never pass it, so y0 and y1 must both be greater than
        // vy for the loop to end.
        for (double depth = distance / (y1 - vy); distance / depth + vy > y0; )
        {
            double st = step * (0.9 + random.NextDouble() * 0.2);
            double yb = vy + distance / depth;
            // The last row is cut at y0 rather than running past it.
            double yt = Math.Max(y0, vy + distance / (depth + st));
            // No mist up to a depth of 1.2, half at 4, and at most 0.8, reached near 5.7.
            double m = Math.Clamp((depth - 1.2) / 5.6, 0, 0.8);
            // One path for each of three shades, so a row needs a few elements instead of one for
            // each stone.
            var p = new[] { new StringBuilder(), new StringBuilder(), new StringBuilder() };
            double gy = Math.Max(0.35, (yb - yt) * 0.045);
            double gu = 0.018;
            // Sideways positions are offsets from vx per unit of height below vy, so a constant
            // value is a line towards the vanishing point. The limits are taken at the row's upper
            // edge, where the screen spans the most of them; at the lower edge the stones run past
            // both sides.
            double ul = (0 - vx) / (yt - vy);
            double ur = (width - vx) / (yt - vy);
            // Starting up to one stone's width too far left keeps the joints of neighbouring rows
            // from lining up.
            for (double across = ul - uw * random.NextDouble(); across < ur; )
            {
                double reach = uw * (0.7 + random.NextDouble() * 0.6);
                double a = across + gu;
                double b = across + reach - gu;
                double t = yt + gy;
                double bo = yb - gy;
                p[random.Next(3)]
                    .Append(
                        $"M{vx + a * (t - vy):0.#},{t:0.#} L{vx + b * (t - vy):0.#},{t:0.#} L{vx + b * (bo - vy):0.#},{bo:0.#} L"
                            + $"{vx + a * (bo - vy):0.#},{bo:0.#}Z "
                    );
                across += reach;
            }
            string[] colours = { near, Mix(near, OldPage, 0.13), Mix(near, Deep, 0.13) };
            double rw = Math.Min(9, (yb - yt) * 0.16);
            for (int i = 0; i < 3; i++)
            {
                string colour = Mix(colours[i], mist, m);
                string D = p[i].ToString();
                // Chance may give a shade no stones in a short row.
                if (D == "")
                    continue;
                // Only rows taller than 7 get a darker copy beneath. At 40 high it sits 2 units
                // down and the face 1.2 up, which gives the stones thickness.
                if (yb - yt > 7)
                {
                    outline.Append(
                        $"<path d=\"{D}\" fill=\"{Shade(colour)}\" stroke=\"{Shade(colour)}\" stroke-width=\"{N(rw)}\" "
                            + $"transform=\"translate(0,{N((yb - yt) * 0.05)})\"/>"
                    );
                }
                outline.Append(
                    $"<path d=\"{D}\" fill=\"{colour}\" stroke=\"{colour}\" stroke-width=\"{N(rw)}\" "
                        + $"transform=\"translate(0,{N(-(yb - yt) * 0.03)})\"/>"
                );
            }
            // Must be the same step that gave yt, so that the next row begins where this one ends.
            depth += st;
        }
        return outline.ToString();
    }

    public static string Bush(double x, double y, double scale, string colour, int seed)
    {
        var random = new Random(seed);
        var path = new StringBuilder("M-40,0 ");
        double px = -40;
        for (int i = 0; i < 6; i++)
        {
            double nx = -40 + 80.0 * (i + 1) / 6;
            // Bulges may grow taller towards the middle: the random part counts 0.875 there and
            // 0.375 at the ends, giving heights from 12 to about 25.
            double height = 12 + random.Next(16) * (1 - Math.Abs(i - 2.5) / 4);
            // Bulges meet at half their height, except the last, which returns to the ground so
            // that the closing line is flat.
            path.Append($"C{N(px - 2)},{N(-height * 1.6)} {N(nx + 2)},{N(-height * 1.6)} {N(nx)},{N(i == 5 ? 0 : -height * 0.5)} ");
            px = nx;
        }
        return Group(
            TwoTone(path + "Z", colour, 1.8, -4, -6, rim: 1.8)
                + Nib(-20, -8, -14, -14, -8, -8, 1, InnerLine(colour))
                + Nib(6, -10, 12, -16, 18, -9, 1, InnerLine(colour)),
            x,
            y,
            scale
        );
    }

    public static string Crate(double x, double y, double scale) =>
        Group(
            Contour("M-16,0 V-28 H16 V0Z", 1.6)
                + TwoTone("M-16,0 V-28 H16 V0Z", "#A9713F", 1.8, -4, -3)
                + Stroke("M-16,-21 H16 M-16,-7 H16 M-12,-7 L12,-21", 2.2, InnerLine("#A9713F")),
            x,
            y,
            scale
        );

    /// <summary>
    /// The leaves fan out from (x, y). A dir of 1 keeps them to the right, -1 mirrors them to the
    /// left through the horizontal scale.
    /// </summary>
    public static string Leaves(double x, double y, double scale, int dir)
    {
        var outline = "";
        // Degrees, negative meaning upwards. They pair with the lengths by index, and the loop
        // expects seven of both; the short leaves come last and lie on top.
        double[] angles = { -86, -62, -40, -18, 4, -74, -30 };
        double[] lengths = { 92, 104, 96, 84, 60, 60, 60 };
        for (int i = 0; i < 7; i++)
        {
            double angle = angles[i] * Math.PI / 180;
            double length = lengths[i];
            double tx = Math.Cos(angle) * length;
            double samples = Math.Sin(angle) * length;
            // A vector of length 13 across the leaf. Added on one side and subtracted on the
            // other, it bends the two edges apart, about 6.5 units each way at the widest.
            double nx = -Math.Sin(angle) * 13;
            double ny = Math.Cos(angle) * 13;
            outline +=
                Fill(
                    $"M0,0 Q{N(tx * 0.55 + nx)},{N(samples * 0.55 + ny)} {N(tx)},{N(samples)} Q{N(tx * 0.55 - nx)},"
                        + $"{N(samples * 0.55 - ny)} 0,0Z",
                    i % 2 == 0 ? "#0C2129" : "#12303A"
                ) + Nib(tx * 0.2, samples * 0.2, tx * 0.6 - nx * 0.6, samples * 0.6 - ny * 0.6, tx * 0.98, samples * 0.98, 0.9, "#B98A3E");
        }
        return $"<g transform=\"translate({N(x)},{N(y)}) scale({N(scale * dir)},{N(scale)})\">{outline}</g>";
    }
}
