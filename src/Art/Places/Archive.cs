/*
 * Builds SVG text for book piles, shelves, arches, a round window and flames. BookWall does most
 * of the work: TallShelf, EndWall and ArchRow only choose its place, rows and seed and add what
 * stands around it. Later shapes cover earlier ones, so the order in each sum is the order from
 * back to front. Random numbers come from a seed, so the same arguments give the same drawing; one
 * more or one fewer call to Random changes everything drawn after it.
 */
using System.Text;

namespace Art;

/// <summary>Books, arches and fire for the places below the ground.</summary>
internal static partial class Places
{
    private static readonly string[] Spines =
    {
        "#A8343C",
        "#24696C",
        "#B9642B",
        "#5E4478",
        "#C99A4A",
        "#3F6B4E",
        "#7A4A42",
        "#2F5F86",
        "#D9C08F",
    };

    public static string BookPile(Depth depth, double x, double y, int count, double size, int seed)
    {
        // Books are stacked upwards from 0, each 9 high, before the group is moved to x, y: three
        // books have their tops at -9, -18 and -27. A count of 0 gives a group without books.
        var drawing = new StringBuilder();
        var random = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            double half = 15 + random.Next(8);
            double shift = random.Next(-5, 5);
            double top = -(i + 1) * 9;
            drawing.Append(
                depth.Shape(
                    $"M{N(shift - half)},{N(top)} H{N(shift + half)} V{N(top + 9)} H{N(shift - half)}Z",
                    Spines[random.Next(Spines.Length)],
                    2,
                    Rectangle(shift + half - 6, top, 3, 9, 0, depth.Tone(Brass))
                )
            );
        }
        return Group(drawing.ToString(), x, y, size);
    }

    /// <summary>Books of one colour share a path: a full wall costs nine shapes a row, not ninety.</summary>
    public static string BookWall(Depth depth, double x, double y, double width, double height, int rows, int seed)
    {
        var drawing = new StringBuilder(Fill($"M{N(x)},{N(y)} h{N(width)} v{N(height)} h{N(-width)}Z", depth.Tone("#2F1E26")));
        var random = new Random(seed);
        double row = height / rows;
        for (int index = 0; index < rows; index++)
        {
            // The line on which the books stand; the board takes the 6 units below it. A wall 300
            // high with 5 rows has rows of 60: the first floor is at y + 54 and its board ends at
            // y + 60.
            double floor = y + row * (index + 1) - 6;
            var books = Spines.Select(_ => new StringBuilder()).ToArray();
            var bands = new StringBuilder();
            var shades = new StringBuilder();
            for (double at = x + 3; at < x + width - 12; )
            {
                double thick = 8 + random.Next(9);
                // Between 0.62 and 0.92 of the room above the board, so no book reaches the board
                // over it. With a row of 60 that is about 33 to 50.
                double tall = (row - 6) * (0.62 + random.NextDouble() * 0.3);
                // About one slot in eleven stays empty. The gap is as wide as the book would have
                // been, because its thickness is already drawn and the position moves on either
                // way.
                if (random.Next(11) > 0)
                {
                    books[random.Next(books.Length)].Append($"M{N(at)},{N(floor)} v{N(-tall)} h{N(thick)} v{N(tall)}Z ");
                    bands.Append($"M{N(at + 1)},{N(floor - tall + 6)} h{N(thick - 2)} ");
                    shades.Append($"M{N(at + thick - 1.6)},{N(floor)} v{N(-tall)} ");
                }
                at += thick + 0.6;
            }
            for (int i = 0; i < Spines.Length; i++)
            {
                // A colour that chance left out of this row gets no shape.
                if (books[i].Length > 0)
                {
                    drawing.Append(
                        Fill(
                            books[i].ToString(),
                            depth.Tone(Spines[i]),
                            depth.Line > 0 ? $"stroke=\"{depth.Pen}\" stroke-width=\"{N(depth.Line * 0.6)}\"" : ""
                        )
                    );
                }
            }
            // After all the books, or a colour painted later would cover the bands and shades of
            // its neighbours.
            drawing.Append(
                Stroke(shades.ToString(), 2, depth.Tone("#3A2430"), "stroke-opacity=\"0.45\"")
                    + Stroke(bands.ToString(), 1.8, depth.Tone(Brass))
            );
            drawing.Append(Fill($"M{N(x)},{N(floor)} h{N(width)} v6 h{N(-width)}Z", depth.Tone("#8A5A3A"), depth.Edge));
        }
        return drawing.ToString();
    }

    /// <summary>
    /// The frame sticks out 8 units on both sides. The books start at -10 and are WingBase + 6
    /// high, so they end at WingBase - 4, 12 units above the foot of the frame.
    /// </summary>
    private static string TallShelf(Depth depth, double x, double width, int seed) =>
        depth.Shape($"M{N(x - 8)},{WingBase + 8} V-20 H{N(x + width + 8)} V{WingBase + 8}Z", "#6B4232", 5)
        + BookWall(depth, x, -10, width, WingBase + 6, 5, seed)
        + Stroke($"M{N(x)},-10 V{WingBase} M{N(x + width)},-10 V{WingBase}", depth.Line, depth.Pen);

    /// <summary>
    /// Rails and rungs both lean left by 0.12 of the height; change one and the other must follow.
    /// A rung is 26 long, just the distance between the rails. A height of 100 gets rungs at 20,
    /// 46, 72 and 98.
    /// </summary>
    private static string Ladder(Depth depth, double x, double y, double height)
    {
        var rungs = new StringBuilder();
        for (double up = 20; up < height; up += 26)
            rungs.Append($"M{N(x - 14 - up * 0.12)},{N(y - up)} h26 ");
        string rails = $"M{N(x - 14)},{N(y)} l{N(-height * 0.12)},{N(-height)} M{N(x + 12)},{N(y)} l{N(-height * 0.12)}," + $"{N(-height)}";
        // The same path twice: the wider dark stroke leaves an edge of 2 units around the wood.
        return Stroke(rails + rungs, 8, depth.Pen) + Stroke(rails + rungs, 4, "#B07C4C");
    }

    /// <summary>From edge to edge: the arches go by before it, and no place in it may be empty.</summary>
    private static string EndWall(Depth depth, double width, int seed) => BookWall(depth, -10, 60, width + 20, FarBase - 56, 6, seed);

    private static string RoseWindow(Depth depth, double x, double y, double radius)
    {
        var spokes = new StringBuilder();
        for (int i = 0; i < 8; i++)
        {
            // Eight spokes, 45 degrees apart. As y grows downwards, the third one (i = 2) points
            // down.
            double angle = i * Math.PI / 4;
            spokes.Append($"M{N(x)},{N(y)} L{N(x + radius * Math.Cos(angle))},{N(y + radius * Math.Sin(angle))} ");
        }
        return Circle(x, y, radius * 2.5, LampGlow, "fill-opacity=\"0.7\"")
            + Circle(x, y, radius + 9, depth.Tone("#5B3F38"))
            + Circle(x, y, radius, "#F7DDA6")
            + Circle(x, y, radius * 0.96, "#FFE9BE", "fill-opacity=\"0.7\"")
            + Stroke(spokes.ToString(), 5, depth.Tone("#5B3F38"))
            + Stroke(CirclePath(x, y, radius * 0.52), 5, depth.Tone("#5B3F38"))
            + Circle(x, y, radius * 0.2, depth.Tone("#5B3F38"));
    }

    /// <summary>Three round arches; the middle one is wide and open, the piers carry books.</summary>
    private static string ArchRow(Depth depth, double width, int seed)
    {
        // Half the width, but no more than 470: a width of 800 gives a gate of 400 with 200 on
        // each side, a width of 1200 gives 470 with 365 on each side.
        double gate = Math.Min(width * 0.5, 470);
        double left = (width - gate) / 2;
        double spring = 150;
        string wall =
            $"M-10,-10 H{N(width + 10)} V{MiddleBase} H{N(left + gate)} V{spring} C{N(left + gate)},30 "
            + $"{N(left + gate * 0.7)},14 {N(width / 2)},14 C{N(left + gate * 0.3)},14 {N(left)},30 {N(left)},"
            + $"{spring} V{MiddleBase} H-10Z";
        // The same curve as in the wall, run the other way and left open at the foot. Both must
        // change together, or the rim leaves the edge of the opening.
        string rim =
            $"M{N(left)},{MiddleBase} V{spring} C{N(left)},30 {N(left + gate * 0.3)},14 {N(width / 2)},14 "
            + $"C{N(left + gate * 0.7)},14 {N(left + gate)},30 {N(left + gate)},{spring} V{MiddleBase}";
        // While this is more than 40, the left books start at 126 and the right ones end at width
        // - 126, whatever the width.
        double shelf = Math.Max(40, left - 152); // from the near wing to the stones of the arch
        return depth.Shape(wall, "#6B5560", 0)
            + BookWall(depth, left - 26 - shelf, 64, shelf, MiddleBase - 64, 5, seed + 1)
            + BookWall(depth, left + gate + 26, 64, shelf, MiddleBase - 64, 5, seed + 2)
            + Stroke(rim, 17, depth.Pen)
            + Stroke(rim, 14, depth.Tone("#B59A7C"))
            + Stroke(rim, 3, depth.Tone(BrightBrass), "stroke-dasharray=\"26 5\"");
    }

    /// <summary>Paper flames: three flat colours, no glow of their own; one soft light lies behind them all.</summary>
    public static string Blaze(double x, double y, double width, double height, int seed, double haze, double line = 0)
    {
        var random = new Random(seed);
        var drawing = new StringBuilder(Ellipse(x, y - height * 0.4, width, height, LampGlow, "fill-opacity=\"0.75\""));
        // From the largest to the smallest, as each flame is painted over the one before. They
        // share the foot and the middle.
        foreach (var (colour, share) in new[] { ("#D9502A", 1.0), ("#FF9A3D", 0.72), ("#FFE08A", 0.42) })
        {
            var path = new StringBuilder($"M{N(x - width / 2 * share)},{N(y)} ");
            int tongues = 5;
            double step = width * share / tongues;
            double at = x - width / 2 * share;
            for (int i = 0; i < tongues; i++)
            {
                // The middle tongue is the tallest, the outer two have 0.6 of its share, and
                // chance multiplies that by 0.75 to 1.15. With a height of 100 the red middle
                // tongue rises 75 to 115.
                double tall = height * share * (1 - Math.Abs(i - 2) * 0.2) * (0.75 + random.NextDouble() * 0.4);
                double lean = random.Next(-8, 9);
                path.Append(
                    $"C{N(at - step * 0.2)},{N(y - tall * 0.5)} {N(at + step * 0.6 + lean)},{N(y - tall * 0.5)} "
                        + $"{N(at + step * 0.42 + lean)},{N(y - tall)} C{N(at + step * 1.1)},{N(y - tall * 0.66)} "
                        + $"{N(at + step * 1.1)},{N(y - tall * 0.3)} {N(at + step)},{N(i == tongues - 1 ? y : y - tall * 0.16)} "
                );
                at += step;
            }
            // The last tongue came down to y at the right end; this curve sags a little below y on
            // its way back to the start.
            path.Append(
                $"C{N(at - 6)},{N(y + 13 * share)} {N(x - width / 2 * share + 6)},{N(y + 13 * share)} "
                    + $"{N(x - width / 2 * share)},{N(y)}Z"
            );
            drawing.Append(
                Fill(
                    path.ToString(),
                    Mix(colour, "#B65B3C", haze),
                    line > 0 && share == 1 ? $"stroke=\"{Ink}\" stroke-width=\"{N(line)}\"" : ""
                )
            );
        }
        return drawing.ToString();
    }
}
