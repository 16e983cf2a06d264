/*
 * Builds SVG text for furniture, parquet and wallpaper from sizes given mostly in cells, at 32
 * drawing units to a cell. Kinds ties an id to the method that draws it, and a furniture method
 * starts a Carpenter with the turn, adds boxes, drums, shapes and loose art in cell coordinates,
 * and returns the text from Finish. The helpers that take or return a Carpenter work on the one
 * they are handed, so several can add to the same piece before Finish is called. Art strings are
 * joined with +, and since SVG paints in document order, what is joined later covers what came
 * earlier. Doubles go into path text through N, while whole numbers are written directly.
 */
using System.Text;

namespace Art;

/// <summary>The furniture. Every piece is a function of its width, depth and height in cells, and of its turn.</summary>
internal static class Furniture
{
    /// <summary>
    /// Seam and joint lines are derived from these tones through InnerLine, so changing a tone also
    /// shifts the lines drawn on it.
    /// </summary>
    public const string Oak = "#A9713F";
    public const string Walnut = "#7A4A36";
    public const string DarkWood = "#5B392F";
    public const string Brick = "#B0664A";
    public const string Linen = "#E9D8B2";

    /// <summary>
    /// Each entry pairs an id with a method taking width, depth, height and turned, which is why
    /// some methods accept a size they have no use for. Front names a second drawing for the near
    /// part of a piece and gets no height. OnWall marks the pieces built with Carpenter.OnWall, and
    /// Hanging those whose art is anchored at height and has a cord running up from there.
    /// </summary>
    public static readonly FurnitureKind[] Kinds =
    [
        new("0101_01", Fireplace),
        new("0102_01", Bath, Front: NearRim),
        new("0103_01", Bed),
        new("0104_01", Sofa),
        new("0105_01", Table),
        new("0106_01", Chair),
        new("0107_01", Bookcase),
        new("0108_01", Screen),
        new("0109_01", Piano),
        new("0110_01", Clock),
        new("0201_01", BookPile),
        new("0202_01", Rug),
        new("0203_01", InkPuddle),
        new("0501_01", Window, OnWall: true),
        new("0502_01", Portrait, OnWall: true),
        new("0601_01", Chandelier, Hanging: true),
        new("0602_01", Mobile, Hanging: true),
        new("0701_01", LanternTree, Front: NearFence),
    ];

    /// <summary>
    /// The hearth takes 62% of the height and the chimney the rest, so the two always add up to
    /// height. The brickwork, arch and fire are composed first as flat art, then handed to the
    /// hearth box as its front.
    /// </summary>
    public static string Fireplace(double width, double depth, double height, bool turned)
    {
        double body = height * 0.62;
        double across = width * 32;
        double down = body * 32;
        double mouth = across * 0.5;
        var bricks = new StringBuilder();
        for (int row = 0; row * 8 < down; row++)
        {
            bricks.Append($"M0,{row * 8} H{N(across)} ");
            // Odd courses start 8 units in, half a brick: joints fall at 0, 16, 32 in the first
            // row and at 8, 24, 40 in the second.
            for (double b = row % 2 * 8; b < across; b += 16)
                bricks.Append($"M{N(b)},{row * 8} v8 ");
        }
        // The arch is half as wide as the front. Its sides rise to 52% of the way down and the
        // control point lies at 10%, so the crown reaches 31%, halfway between the two, because a
        // quadratic curve passes only halfway to its control point.
        string arch =
            $"M{N(across / 2 - mouth / 2)},{N(down)} V{N(down * 0.52)} Q{N(across / 2)},{N(down * 0.1)} "
            + $"{N(across / 2 + mouth / 2)},{N(down * 0.52)} V{N(down)}Z";
        // Bricks come first so that the filled arch hides the courses behind the mouth; the glow
        // follows, and the flame lies on top of it.
        string fire =
            Stroke(bricks.ToString(), 1, InnerLine(Brick))
            + Fill(arch, "#2A1418", Outline(5, "#D9A27C"))
            + Stroke(arch, 1.2)
            + Circle(across / 2, down * 0.8, mouth * 0.5, LampGlow)
            + Group(Ornaments.Flame(), across / 2, down * 0.78, 0.85)
            + Stroke($"M{N(across / 2 - 15)},{N(down - 3)} h30", 5, Walnut);
        // The mantel starts at body and is 0.2 thick, so the candle and the clock stand at body +
        // 0.2. Change its thickness and these heights, with the flame's 0.55, have to move as
        // well. It overhangs by 0.08 on each side, hence the width + 0.16.
        return new Carpenter(turned)
            .Box(
                width * 0.2,
                0,
                body,
                width * 0.6,
                depth * 0.7,
                height - body,
                Brick,
                front: Stroke("M0,8 H90 M0,16 H90 M0,24 H90", 1, InnerLine(Brick))
            )
            .Box(0, 0, 0, width, depth * 0.8, body, Brick, front: fire)
            .Box(-0.08, 0, body, width + 0.16, depth, 0.2, Oak)
            .Shape(width * 0.16, depth * 0.6, body + 0.2, "M-4,0 V-13 H4 V0Z", Sunlit)
            .Loose(width * 0.16, depth * 0.6, body + 0.55, Ornaments.Flame(), 0.3)
            .Shape(width * 0.8, depth * 0.55, body + 0.2, "M-8,0 V-14 H8 V0Z", Brass, Circle(0, -7, 4, Sunlit))
            .Finish();
    }

    public static string Bath(double width, double depth, double height, bool turned)
    {
        // The smaller side decides, so the tub stays round and inside its footprint: on 2 by 2
        // cells the radius is 0.94, leaving 0.06 free all round.
        double radius = Math.Min(width, depth) * 0.47;
        var foam = new StringBuilder();
        for (int i = 0; i < 9; i++)
        {
            // Nine steps of 0.7 radians end at 5.6, and the gap back to the start is about 0.68,
            // so the blobs close into an even ring. The 34 to 17 radii flatten it two to one, just
            // inside the edge of the water, and the blob size cycles through 4.6, 6.2 and 7.8.
            double a = i * 0.7;
            foam.Append(Circle(Math.Cos(a) * radius * 34, Math.Sin(a) * radius * 17, 4.6 + i % 3 * 1.6, Sunlit, Outline(1, "#9CC4C4")));
        }
        // Drum art has x = 0 in the middle, so the staves run from -36 to 36. The hoop is drawn
        // twice, a wide brass line and then a thin dark one along its centre.
        string staves =
            Stroke(string.Concat(Enumerable.Range(-4, 9).Select(i => $"M{i * 9},-20 V60 ")), 1, InnerLine(Oak))
            + Stroke($"M{N(-radius * 45)},12 Q0,{N(radius * 26 + 12)} {N(radius * 45)},12", 4, Brass)
            + Stroke($"M{N(-radius * 45)},12 Q0,{N(radius * 26 + 12)} {N(radius * 45)},12", 0.9, DarkBrass);
        // Water, foam and paper boat sit at 92% of the height, level with the top of the drum. The
        // foam builder turns into text when it is joined to the string before it.
        return new Carpenter(turned)
            .Drum(width / 2, depth / 2, 0, radius, height * 0.92, Oak, "#C8925A", staves, 0.1)
            .Loose(
                width / 2,
                depth / 2,
                height * 0.92,
                Ellipse(0, 1, radius * 38, radius * 18, "#4E9DA8", Outline(1.2))
                    + foam
                    + Fill("M6,2 l16,0 l-4,6 h-8Z M13,1 l0,-11 l7,9Z", Sunlit, Outline(1.2))
            )
            .Finish();
    }

    /// <summary>The near half of the tub with its foam: it hides whoever bathes up to the chest.</summary>
    public static string NearRim(double width, double depth, bool turned)
    {
        // The 0.92 is the water level of Bath at height 1, the height passed below. If either
        // number changes in Bath or here, the cut no longer follows the water.
        var (x, y) = Iso.At(width / 2, depth / 2, 0.92);
        // Redraws the whole tub and keeps only what lies below a slightly curved line through its
        // centre, 60 units to each side and 90 down. Using the same drawing makes the near half
        // coincide with the full one behind it.
        return Clip(
            $"M{N(x - 60)},{N(y + 3)} Q{N(x)},{N(y - 3)} {N(x + 60)},{N(y + 3)} V{N(y + 90)} H{N(x - 60)}Z",
            Bath(width, depth, 1, turned)
        );
    }

    public static string Bed(double width, double depth, double height, bool turned)
    {
        double across = width * 32;
        double down = depth * 32;
        // The variable is kept because further parts are added to it below. The headboard fills
        // the back 0.22 of the depth at full height.
        var bed = new Carpenter(turned).Box(
            0,
            0,
            0,
            width,
            0.22,
            height,
            Walnut,
            5,
            front: Stroke($"M6,6 H{N(across - 6)} V40 H6Z", 1.6, Brass)
        );
        // The cover is 0.66 of the depth long, so the brass border ends 7 units short of its foot,
        // and the moth at 0.34 sits close to its middle.
        string cover =
            Stroke($"M6,{N(down * 0.02)} H{N(across - 6)} V{N(down * 0.66 - 7)} H6Z", 1.6, BrightBrass)
            + Group(Ornaments.MothMark(), across / 2, down * 0.34, 0.5);
        // The result of this chain is dropped and the next line goes on with bed, which works
        // because the parts are added to that same Carpenter. The pillow starts at 0.44 of the
        // height, exactly where the mattress ends (0.26 + 0.18). The cover then reaches from 0.3
        // to 0.5, wrapping the mattress and rising just above it.
        Bedstead(bed, width, depth, height, Walnut).Box(width * 0.14, 0.34, height * 0.44, width * 0.72, 0.62, 0.16, Sunlit, 7);
        return Cover(bed, width, depth, height, Wax, "#C9483A", cover).Finish();
    }

    /// <summary>What every bed lies on. Its head is the designer's.</summary>
    public static Carpenter Bedstead(Carpenter bed, double width, double depth, double height, string wood) =>
        bed.Box(0, 0.2, 0, width, depth - 0.2, height * 0.26, wood)
            .Box(
                0.06,
                0.2,
                height * 0.26,
                width - 0.12,
                depth - 0.3,
                height * 0.18,
                Linen,
                5,
                front: Stroke($"M0,4 H{N(width * 32)} M0,8 H{N(width * 32)}", 1, OldPage),
                side: Stroke($"M0,4 H{N(depth * 32)} M0,8 H{N(depth * 32)}", 1, OldPage)
            );

    /// <summary>The art lies on it flat, two thirds of the bed long.</summary>
    public static Carpenter Cover(
        Carpenter bed,
        double width,
        double depth,
        double height,
        string colour,
        string topColour,
        string art,
        string hem = ""
    ) =>
        bed.Box(
            0,
            depth * 0.34,
            height * 0.3,
            width,
            depth * 0.66,
            height * 0.2,
            colour,
            5,
            topColour: topColour,
            top: art,
            front: hem,
            side: hem
        );

    /// <summary>
    /// Supplies only colours and a cushion; Couch does the building and leaves Finish to its
    /// caller, so more can be added first.
    /// </summary>
    public static string Sofa(double width, double depth, double height, bool turned) =>
        Couch(width, depth, height, turned, Wax, BrightWax, "M-11,2 L-9,-13 L9,-15 L11,-1Z", Teal, Star(0, -7, 4, BrightBrass)).Finish();

    /// <summary>A sofa with a cushion or whatever else was left on its seat.</summary>
    public static Carpenter Couch(
        double width,
        double depth,
        double height,
        bool turned,
        string colour,
        string seatColour,
        string left,
        string leftColour,
        string leftDetails
    )
    {
        // This is the thickness of the seat, not its level. The seat box starts 0.1 above the
        // floor, so its upper face, and whatever lies on it, is at seat + 0.1.
        double seat = height * 0.38;
        double arm = 0.3;
        // One seam between neighbouring cells: a width of 3 gives lines at 32 and 64. Max keeps
        // the count from going negative for widths below 1, which Enumerable.Range rejects with an
        // exception; a width of 1 still gets one line, at 32.
        string seams = string.Concat(Enumerable.Range(1, Math.Max(1, (int)width - 1)).Select(i => $"M{N(i * 32)},0 V40 "));
        // The back carries one brass button in the middle of each whole cell, at 16, 48 and so on.
        // The seat spans what the two arms leave, hence width - arm * 2.
        return new Carpenter(turned)
            .Box(
                0,
                0,
                0,
                width,
                0.36,
                height * 0.82,
                colour,
                6,
                front: Stroke(seams, 1.1, InnerLine(colour))
                    + string.Concat(Enumerable.Range(0, (int)width).Select(i => Circle(i * 32 + 16, 11, 1.8, Brass)))
            )
            .Box(0, 0.3, 0, arm, depth - 0.3, height * 0.56, colour, 6)
            .Box(
                arm,
                0.3,
                0.1,
                width - arm * 2,
                depth - 0.34,
                seat,
                seatColour,
                5,
                top: Stroke(seams, 1.1, InnerLine(colour)),
                front: Stroke(seams, 1.1, InnerLine(colour))
            )
            .Shape(width * 0.34, depth * 0.55, seat + 0.1, left, leftColour, leftDetails)
            .Box(width - arm, 0.3, 0, arm, depth - 0.3, height * 0.56, colour, 6);
    }

    public static string Table(double width, double depth, double height, bool turned)
    {
        var table = new Carpenter(turned);
        double leg = 0.16;
        // The far legs start at size - 0.28, the 0.12 inset plus the 0.16 leg, so all four stand
        // equally far from the edges. Box adds to table itself, so its result can be dropped.
        foreach (var (x, y) in new[] { (0.12, 0.12), (width - 0.28, 0.12), (0.12, depth - 0.28), (width - 0.28, depth - 0.28) })
            table.Box(x, y, 0, leg, leg, height * 0.86, Walnut, 1);
        // The runner covers 6 to 26 of every 32 units of width and the full depth, with a
        // wax-coloured line along both long edges.
        string cloth =
            Fill($"M{N(width * 6)},0 H{N(width * 26)} V{N(depth * 32)} H{N(width * 6)}Z", Linen)
            + Stroke($"M{N(width * 6)},0 V{N(depth * 32)} M{N(width * 26)},0 V{N(depth * 32)}", 1.6, Wax);
        // The top starts at 0.84 of the height, a little below the ends of the legs at 0.86, so no
        // gap shows. Its upper face is at height * 0.84 + 0.16, which equals height for a table of
        // height 1; the teapot and cup are placed at height.
        return table
            .Box(0, 0, height * 0.84, width, depth, 0.16, Oak, 4, top: cloth)
            .Shape(
                width * 0.42,
                depth * 0.46,
                height,
                "M-10,0 C-14,-8 -10,-15 0,-15 C10,-15 14,-8 10,0 Q0,4 -10,0Z M10,-11 C17,-14 16,-6 " + "10,-4Z M-10,-9 L-17,-13 L-15,-6Z",
                Verdigris,
                Circle(0, -15, 2.4, Brass)
            )
            .Shape(width * 0.78, depth * 0.62, height, "M-5,-7 H5 L4,0 Q0,2 -4,0Z", Sunlit, Stroke("M-5,-5 H5", 1.4, Wax))
            .Finish();
    }

    public static string Chair(double width, double depth, double height, bool turned)
    {
        double seat = height * 0.42;
        // The back is width - 0.16 wide, about 32 * width - 5 units. The plate therefore leaves 5
        // units on both sides, and the star at width * 16 - 2.5 is centred.
        var chair = Legs(new Carpenter(turned), width, depth, seat, Walnut)
            .Box(
                0.08,
                0.06,
                seat,
                width - 0.16,
                0.14,
                height - seat,
                Oak,
                5,
                front: Fill(PlatePath(5, 6, width * 32 - 15, 18, 4), Teal, Outline(1)) + Star(width * 16 - 2.5, 15, 4, BrightBrass)
            );
        return chair.Box(0.08, 0.1, seat, width - 0.16, depth - 0.18, 0.14, Oak, 4, topColour: Teal).Finish();
    }

    /// <summary>
    /// Four square legs of 0.14, inset by 0.14, so the far ones begin at size - 0.28. The caller
    /// passes the seat height as height, so that the seat rests on them.
    /// </summary>
    public static Carpenter Legs(Carpenter chair, double width, double depth, double height, string wood)
    {
        foreach (var (x, y) in new[] { (0.14, 0.14), (width - 0.28, 0.14), (0.14, depth - 0.28), (width - 0.28, depth - 0.28) })
            chair.Box(x, y, 0, 0.14, 0.14, height, wood, 1);
        return chair;
    }

    /// <summary>
    /// The shelves are the front face of one solid box, drawn by BookRows in units. The fixed seed
    /// 7 gives the same books at every redraw.
    /// </summary>
    public static string Bookcase(double width, double depth, double height, bool turned) =>
        new Carpenter(turned)
            .Box(
                0,
                0,
                0,
                width,
                depth * 0.8,
                height,
                Walnut,
                front: BookRows(width * 32, height * 32, 7),
                side: Stroke($"M5,5 H{N(depth * 25 - 5)} V{N(height * 32 - 5)} H5Z", 1.4, InnerLine(Walnut))
            )
            .Shape(width * 0.5, depth * 0.4, height, "M-13,0 L-12,-4 H10 L11,0Z M-10,-4 L-9,-8 H12 L11,-4Z", Wax)
            .Finish();

    /// <summary>Spines on shelves. The seed decides which books stand, lean or are missing.</summary>
    public static string BookRows(double across, double down, int seed)
    {
        // A given seed always yields the same sequence, and every book draws from it in a fixed
        // order: thickness, height, colour, presence. Adding, removing or reordering a draw
        // changes all the books after it.
        var random = new Random(seed);
        var art = new StringBuilder(Rectangle(3, 3, across - 6, down - 6, 0, "#2A1A20"));
        string[] spines = [Wax, Teal, "#B9642B", "#5E4478", Brass, "#3F6B4E", "#2F5F86", OldPage];
        // Shelves are about one cell high, with at least one for low furniture. Taking 4 units off
        // before dividing leaves room for the last board: 64 units give two rows of 30, with
        // boards at 30 to 34 and 60 to 64.
        int rows = Math.Max(1, (int)Math.Round(down / 32));
        double row = (down - 4) / rows;
        for (int index = 0; index < rows; index++)
        {
            double foot = row * (index + 1);
            // Books are 4 to 8 units thick, so one that starts before across - 9 ends inside the
            // case.
            for (double x = 5; x < across - 9; )
            {
                double thick = 4 + random.Next(5);
                double tall = row * (0.55 + random.NextDouble() * 0.25);
                string colour = spines[random.Next(spines.Length)];
                // One draw in nine leaves a gap. The thickness is still added to x below, so the
                // gap is as wide as the book would have been.
                if (random.Next(9) > 0)
                {
                    art.Append(
                        Rectangle(x, foot - tall, thick, tall, 0, colour, Outline(0.9))
                            + Rectangle(x + 1, foot - tall + 4, thick - 2, 1.6, 0, BrightBrass)
                    );
                }
                x += thick + 0.4;
            }
            art.Append(Rectangle(0, foot, across, 4, 0, Oak, Outline(0.9)));
        }
        return art.ToString();
    }

    public static string Screen(double width, double depth, double height, bool turned)
    {
        var screen = new Carpenter(turned);
        // One panel for each cell of width, rounded, because the panel art is drawn for a face 32
        // units wide. A width that rounds to 0 skips the loop, so nothing is divided by zero.
        int panels = (int)Math.Round(width);
        string[] art =
        [
            Star(16, 14, 5, BrightBrass) + Star(9, 34, 3, Sunlit),
            Circle(16, 18, 9, "#F7E3B4") + Circle(19, 16, 8, Deep),
            Star(12, 12, 3.4, Sunlit) + Star(20, 30, 4.6, BrightBrass),
        ];
        for (int i = 0; i < panels; i++)
        {
            // Panels alternate between 0.3 and 0.56 from the back, which gives the screen its
            // zigzag. The three pictures repeat from the fourth panel on.
            screen.Box(
                i * width / panels,
                0.3 + i % 2 * 0.26,
                0,
                width / panels,
                0.12,
                height,
                Brass,
                2,
                front: Rectangle(3, 4, 26, height * 32 - 8, 2, Deep, Outline(1))
                    + art[i % 3]
                    + Fill($"M3,{N(height * 32 - 16)} Q12,{N(height * 32 - 28)} 29,{N(height * 32 - 14)} V{N(height * 32 - 4)} H3Z", Teal)
            );
        }
        return screen.Finish();
    }

    public static string Piano(double width, double depth, double height, bool turned)
    {
        double across = width * 32;
        double keyboard = height * 0.48;
        var keys = new StringBuilder(Rectangle(0, 0, across, 16, 0, Sunlit));
        // Starting at 4 with steps of 4.6 keeps x / 4.6 near 0.87, 1.87, 2.87, so the cast below
        // never lands on a rounding boundary. Remainders 0 and 1 get a black key and 2 does not,
        // giving pairs with a gap between them.
        for (double x = 4; x < across; x += 4.6)
        {
            keys.Append(
                $"<path d=\"M{N(x)},0 V16\" stroke=\"{Ink}\" stroke-width=\"0.7\"/>"
                    + ((int)(x / 4.6) % 3 < 2 ? Rectangle(x - 1.2, 0, 2.4, 9, 0, Ink) : "")
            );
        }
        // The keyboard box rests on two side supports whose height is its own starting level. It
        // begins at 0.46 of the depth, slightly inside the case that ends at 0.5, which closes the
        // joint.
        return new Carpenter(turned)
            .Box(
                0,
                0,
                0,
                width,
                depth * 0.5,
                height,
                Walnut,
                front: Fill(PlatePath(8, 5, across - 16, 18, 5), DarkWood, Outline(1, Brass))
                    + Circle(across * 0.24, 14, 3, BrightBrass)
                    + Circle(across * 0.76, 14, 3, BrightBrass)
            )
            .Box(0, depth * 0.5, 0, 0.12, depth * 0.4, keyboard, Walnut, 1)
            .Box(width - 0.12, depth * 0.5, 0, 0.12, depth * 0.4, keyboard, Walnut, 1)
            .Box(0, depth * 0.46, keyboard, width, depth * 0.46, 0.16, Walnut, 2, top: keys.ToString())
            .Shape(
                width * 0.5,
                depth * 0.4,
                height * 0.56,
                "M-11,0 L-9,-14 L0,-12 L10,-15 L12,-1 L1,1Z",
                Sunlit,
                Stroke("M-7,-9 l6,1 M-6,-5 l6,1 M3,-8 l6,-1 M4,-4 l6,-1", 1, Leather)
            )
            .Loose(
                width * 0.86,
                depth * 0.25,
                height,
                Fill("M-2.4,0 V-9 H2.4 V0Z", Sunlit, Outline(1.2)) + Group(Ornaments.Flame(), 0, -13, 0.28)
            )
            .Finish();
    }

    public static string Clock(double width, double depth, double height, bool turned)
    {
        // The case is 0.24 narrower than the footprint, nearly 8 units, so across / 2 is the
        // middle of its front.
        double across = width * 32 - 8;
        double down = height * 32;
        // The dial sits at a fixed distance from the top, while the window, rod and bob depend on
        // the height. The rod runs from 36 to 0.56 of the height, so it hangs downwards only in
        // clocks taller than about 2 cells.
        string face =
            Circle(across / 2, 17, 9, Sunlit, Outline(1.4))
            + Stroke($"M{N(across / 2)},17 V11 M{N(across / 2)},17 L{N(across / 2 + 4)},20", 1.5)
            + Rectangle(across / 2 - 6, 34, 12, down * 0.42, 3, "#2A1A20", Outline(1, Brass))
            + Stroke($"M{N(across / 2)},36 V{N(down * 0.56)}", 1.2, Brass)
            + Circle(across / 2 + 1.5, down * 0.58, 4.4, BrightBrass, Outline(1));
        return new Carpenter(turned)
            .Box(0.12, 0.12, 0, width - 0.24, depth - 0.3, height * 0.92, Walnut, front: face)
            .Box(0.04, 0.04, height * 0.9, width - 0.08, depth - 0.14, 0.16, Oak)
            .Shape(width / 2, depth * 0.4, height * 0.94, "M-12,0 Q0,-16 12,0Z", Oak, Circle(0, -4, 2, BrightBrass))
            .Finish();
    }

    public static string BookPile(double width, double depth, double height, bool turned)
    {
        var pile = new Carpenter(turned);
        // One colour for each of the four books; the loop below indexes this array directly, so
        // the two counts must agree.
        string[] covers = [Wax, Teal, Brass, "#5E4478"];
        double top = 0;
        for (int i = 0; i < 4; i++)
        {
            double thick = height * 0.2;
            // Odd books move 0.1 sideways and the upper two 0.08 forward, so the pile looks
            // carelessly stacked. After four books top is 0.8 of the height, and the candle stands
            // there.
            double shift = i % 2 * 0.1;
            pile.Box(
                0.1 + shift,
                0.1 + (i > 1 ? 0.08 : 0),
                top,
                width * 0.72,
                depth * 0.72,
                thick,
                covers[i],
                1.5,
                front: Rectangle(0, 1.6, 60, thick * 32 - 3.2, 0, Sunlit) + Stroke("M0,3.4 H60", 0.8, OldPage)
            );
            top += thick;
        }
        return pile.Shape(width * 0.48, depth * 0.46, top, "M-3,0 V-9 H3 V0Z", Sunlit)
            .Loose(width * 0.48, depth * 0.46, top + 0.4, Circle(0, 0, 14, SoftGlow) + Group(Ornaments.Flame(), 0, 0, 0.34))
            .Finish();
    }

    /// <summary>
    /// Grows lanterns. A production piece: stock badge and countdown float above it (see the room sheet).
    /// Whoever wants to read under the tree is let in, and forgotten until closing time.
    /// </summary>
    public static string LanternTree(double width, double depth, double height, bool turned)
    {
        // Only the two far sides of the fence are added here. The near sides come from NearFence,
        // listed as this kind's Front, so that something can stand between the two drawings.
        var tree = Fenced(width, depth, turned)
            .Drum(width / 2, depth / 2, 0, 0.52, 0.7, "#C9734A", "#5B3A2E", Stroke("M-30,7 Q0,26 30,7", 4, "#E5A077"), 0.2)
            .Shape(width / 2, depth / 2, 0.7, "M-6,3 C-3,-14 -9,-24 -4,-40 H5 C3,-24 10,-14 6,3Z", Oak)
            .Shape(
                width / 2,
                depth / 2,
                height * 0.6,
                "M-46,4 C-62,-8 -52,-28 -36,-25 C-38,-47 -12,-56 2,-44 C16,-58 44,-46 38,-27 C56,-26 "
                    + "60,-4 43,5 C33,17 12,12 2,6 C-10,16 -34,17 -46,4Z",
                Leaf,
                Stroke("M-30,-10 q7,-7 14,0 M8,-25 q8,-7 15,0 M-8,-35 q6,-6 12,0 M14,-3 q7,-7 14,0", 1.5, InnerLine(Leaf)),
                6
            );
        // Offsets are in drawing units from the anchor of the crown, so the lanterns keep their
        // places among the leaves whatever the footprint. In each group the glow comes first, then
        // the contour, then the lantern that covers its inner part.
        foreach (var (x, y) in new[] { (-34.0, 3.0), (-2.0, 7.0), (32.0, -1.0) })
        {
            tree.Loose(
                width / 2,
                depth / 2,
                height * 0.6,
                Group(
                    Circle(0, 40, 70, LampGlow) + Contour("M-22,26 L0,8 L22,26 L28,76 V86 H-28 V76Z", 4) + Ornaments.Lantern(),
                    x,
                    y,
                    0.34
                )
            );
        }
        return tree.Finish();
    }

    /// <summary>What makes things stands within a fence; this is the far side of it.</summary>
    public static Carpenter Fenced(double width, double depth, bool turned) =>
        Fence(Fence(new Carpenter(turned), width, 0.04, true), depth, 0.04, false);

    /// <summary>
    /// Rails are 0.08 thick, so starting at size - 0.12 leaves 0.04 to the near edge, the same
    /// margin the far side has.
    /// </summary>
    public static string NearFence(double width, double depth, bool turned) =>
        Fence(Fence(new Carpenter(turned), width, depth - 0.12, true), depth, width - 0.12, false).Finish();

    /// <summary>Pickets along one side of the footprint, so far from its back edge.</summary>
    private static Carpenter Fence(Carpenter fence, double length, double away, bool alongWidth)
    {
        // Swaps position and size between the two floor axes, so one loop serves both directions.
        // It draws the long rail as well as the pickets, and adds to fence itself.
        Carpenter Rail(double from, double up, double long_, double high, string colour) =>
            alongWidth ? fence.Box(from, away, up, long_, 0.08, high, colour, 1) : fence.Box(away, from, up, 0.08, long_, high, colour, 1);
        Rail(0.06, 0.34, length - 0.12, 0.1, Walnut);
        // Pickets are 0.11 wide and repeat every 0.29: a side of 2 cells gets seven, the last from
        // 1.80 to 1.91. The limit of length - 0.1 keeps them from running past the end.
        for (double at = 0.06; at < length - 0.1; at += 0.29)
            Rail(at, 0, 0.11, 0.74, Oak);
        return fence;
    }

    /// <summary>Flat on the floor: no shadow, no obstacle</summary>
    public static string Rug(double width, double depth, double height, bool turned)
    {
        // The rug is 8 units smaller than its footprint in both directions, and the 0.125 used for
        // placing it is 4 units, half of that.
        double across = width * 32 - 8;
        double down = depth * 32 - 8;
        var fringe = new StringBuilder();
        for (double y = 2; y < down; y += 5)
            fringe.Append($"M0,{N(y)} h-5 M{N(across)},{N(y)} h5 ");
        // The fringe sticks out beyond the rug, so it is placed separately with its own
        // projection, whose signs flip with the turn. The offset (0, 4) is where the rug's corner,
        // 4 units in on both axes, lands: x - y gives 0 and (x + y) / 2 gives 4, in either turn.
        return new Carpenter(turned)
            .Loose(0, 0, 0, Iso.Placed(turned ? -1 : 1, 0.5, turned ? 1 : -1, 0.5, (0, 4), Stroke(fringe.ToString(), 1.6, OldPage)))
            .OnFloor(
                0.125,
                0.125,
                RoundedPath(0, 0, across, down, 3),
                Wax,
                Stroke(RoundedPath(5, 5, across - 10, down - 10, 2), 2.4, BrightBrass)
                    + Fill(EllipsePath(across / 2, down / 2, down * 0.36, down * 0.36), Teal, Outline(1.4, BrightBrass))
                    + Star(across / 2, down / 2, down * 0.2, BrightBrass)
                    + Star(15, down / 2, 5, BrightBrass)
                    + Star(across - 15, down / 2, 5, BrightBrass)
            )
            .Finish();
    }

    /// <summary>Spilt ink that watches you: the joke of the set.</summary>
    public static string InkPuddle(double width, double depth, double height, bool turned) =>
        new Carpenter(turned)
            .OnFloor(
                0,
                0,
                "M10,22 C4,8 22,2 32,8 C44,0 60,8 54,22 C64,32 56,46 46,46 C42,60 24,60 20,50 C6,52 0,34 10,22Z",
                "#4B3F7E",
                Fill("M14,20 C14,10 30,8 36,12 C28,14 18,18 14,20Z", "#8E80C8")
            )
            .Loose(
                width / 2,
                depth / 2,
                0,
                Ellipse(-9, -5, 5.4, 6.4, BrightBrass, Outline(1.4))
                    + Ellipse(9, -5, 5.4, 6.4, BrightBrass, Outline(1.4))
                    + Ellipse(-7, -4, 2, 3.6, Ink)
                    + Ellipse(11, -4, 2, 3.6, Ink)
                    + Stroke("M-5,7 Q1,11 7,7", 1.6, "#171330")
            )
            .Finish();

    /// <summary>Parquet: cells in turn with boards along x and along y, so every cell can be counted without a grid.</summary>
    public static string Parquet(double width, double depth, string light, string dark)
    {
        var boards = new StringBuilder();
        var seams = new StringBuilder();
        for (int x = 0; x < width; x++)
        {
            for (int row = 0; row < depth; row++)
            {
                // Cells alternate like a chessboard. Cell (0,0) is filled light with boards along
                // x; (1,0) is left in the dark ground with boards along y.
                bool along = (x + row) % 2 == 0;
                boards.Append(along ? $"M{x * 32},{row * 32} h32 v32 h-32Z " : "");
                for (int i = 1; i < 4; i++)
                    seams.Append(along ? $"M{x * 32},{row * 32 + i * 8} h32 " : $"M{x * 32 + i * 8},{row * 32} v32 ");
                // Each cell draws only its top and left edge, since its neighbours supply the
                // others; drawing all four would double the lines.
                seams.Append($"M{x * 32},{row * 32} h32 M{x * 32},{row * 32} v32 ");
            }
        }
        return Rectangle(0, 0, width * 32, depth * 32, 0, dark)
            + Fill(boards.ToString(), light)
            + Stroke(seams.ToString(), 0.9, "#8A5A3A", "stroke-opacity=\"0.75\"");
    }

    /// <summary>
    /// Unlike the furniture, this takes its sizes in drawing units, not in cells.
    /// </summary>
    public static string Wallpaper(double across, double down, string paper)
    {
        var stripes = new StringBuilder();
        for (double x = 0; x < across; x += 32)
            stripes.Append($"M{N(x)},0 h16 V{N(down)} h-16Z ");
        var moths = new StringBuilder();
        // The last row lies above down - 44, and the panelling starts at down - 36, so no star of
        // radius 3.2 touches it.
        for (int row = 0; row * 30 < down - 60; row++)
        {
            // Even rows start at 8, the middle of a 16-unit stripe; odd rows start at 24, the
            // middle of the gap between stripes.
            for (double x = 8 + row % 2 * 16; x < across; x += 32)
                moths.Append(Star(x, 16 + row * 30, 3.2, Mix(paper, BrightBrass, 0.5)));
        }
        double rail = down - 36;
        // The cast counts whole 32-unit panels only, so a narrower remainder at the end stays
        // plain. Each outline is 22 wide and starts 5 in, leaving 5 on either side.
        return Rectangle(0, 0, across, down, 0, paper)
            + Fill(stripes.ToString(), Mix(paper, Verdigris, 0.16))
            + moths
            + Rectangle(0, rail, across, 36, 0, Walnut)
            + Rectangle(0, rail, across, 5, 0, Oak, Outline(1, InnerLine(Walnut)))
            + Rectangle(0, down - 6, across, 6, 0, DarkWood)
            + Stroke(
                string.Concat(Enumerable.Range(0, (int)(across / 32)).Select(i => $"M{i * 32 + 5},{N(rail + 10)} h22 v14 h-22Z ")),
                1.2,
                InnerLine(Walnut)
            );
    }

    public static string Window(double width, double depth, double height, bool turned)
    {
        // These two sizes must match those in Glazed, which draws the cross bars over the same
        // opening.
        double across = width * 32 - 12;
        double down = height * 32 - 16;
        // The top is a half circle with a radius of across / 2 that touches y = 0. The opening
        // must be at least that high, or the straight sides would run upwards.
        string arch = $"M0,{N(down)} V{N(across / 2)} A{N(across / 2)},{N(across / 2)} 0 0 1 {N(across)},{N(across / 2)} " + $"V{N(down)}Z";
        // The two lit windows are placed to fall inside houses drawn by Town: the one at 0.48 lies
        // under the roof between 0.4 and 0.64. Moving the roofs means moving the lights.
        string view =
            Rectangle(0, 0, across, down, 0, "#1B4C58")
            + Rectangle(0, down * 0.5, across, down, 0, "#3F7A78")
            + Circle(across * 0.66, down * 0.3, across * 0.17, "#FFF3D2")
            + Fill(Town(across, down), "#123841")
            + Rectangle(across * 0.48, down * 0.72, 4, 5, 0, Lamp)
            + Rectangle(across * 0.12, down * 0.8, 4, 5, 0, Lamp);
        return Glazed(width, height, turned, arch, Oak, view).Finish();
    }

    /// <summary>The roofs across the street.</summary>
    public static string Town(double across, double down) =>
        $"M0,{N(down)} V{N(down * 0.76)} L{N(across * 0.14)},{N(down * 0.64)} L{N(across * 0.28)},"
        + $"{N(down * 0.76)} H{N(across * 0.4)} V{N(down * 0.7)} L{N(across * 0.52)},{N(down * 0.54)} "
        + $"L{N(across * 0.64)},{N(down * 0.7)} V{N(down * 0.8)} H{N(across)} V{N(down)}Z";

    /// <summary>A frame with its cross bars and sill, and what one sees through it.</summary>
    public static Carpenter Glazed(double width, double height, bool turned, string frame, string wood, string view)
    {
        double across = width * 32 - 12;
        double down = height * 32 - 16;
        // The opening hangs 0.19 from the side, about the 6 units left free by across. It ends 0.3
        // above the floor, height - 0.2 less the height - 0.5 of the opening, so the sill from
        // 0.24 to 0.36 covers its lower edge.
        return new Carpenter(turned)
            .OnWall(
                0.19,
                height - 0.2,
                frame,
                wood,
                view
                    + Stroke($"M{N(across / 2)},0 V{N(down)} M0,{N(down * 0.5)} H{N(across)}", 2.4, wood)
                    + Stroke(frame, 8, wood)
                    + Stroke(frame, 1, Mix(wood, Glow, 0.4))
            )
            .Box(0.08, 0, 0.24, width - 0.16, 0.2, 0.12, wood);
    }

    public static string Portrait(double width, double depth, double height, bool turned)
    {
        // Leaves 8 units on each side, matching the 0.25 at which the picture is hung.
        double across = width * 32 - 16;
        double down = height * 32 - 8;
        // The sitter is looked up among the fighters by name, so the portrait follows that
        // fighter's look and depends on the name staying the same. The figure is anchored 20 units
        // below the picture, and the clip cuts it off at the inner edge of the frame.
        return new Carpenter(turned)
            .OnWall(
                0.25,
                height,
                RoundedPath(0, 0, across, down, 2),
                Brass,
                Rectangle(5, 5, across - 10, down - 10, 1, "#4A2E2C", Outline(1))
                    + Circle(across / 2, down / 2, 20, SoftGlow)
                    + Clip(
                        RoundedPath(5, 5, across - 10, down - 10, 1),
                        FigureHead(Fighters.Named("Dorgan").Look, across / 2 - 1, down + 20, 0.6)
                    )
                    + Stroke(RoundedPath(1.6, 1.6, across - 3, down - 3, 2), 1, BrightBrass)
            )
            .Finish();
    }

    public static string Chandelier(double width, double depth, double height, bool turned)
    {
        var lamp = new Carpenter(turned);
        // The cord is stroked twice, 4 wide and then 1.6 in brass, which leaves an edge of 1.2 on
        // both sides.
        lamp.Loose(width / 2, depth / 2, height, Stroke("M0,-30 V-2", 4) + Stroke("M0,-30 V-2", 1.6, Brass) + Circle(0, 22, 62, SoftGlow));
        lamp.Shape(width / 2, depth / 2, height, "M-52,2 Q0,-16 52,2 Q0,20 -52,2Z", Brass, Stroke("M-44,2 Q0,-9 44,2", 1.4, BrightBrass));
        // The lanterns hang along the front curve of the ring. That curve is lowest at 11, halfway
        // between its ends at 2 and its control point at 20, which is where the middle lantern
        // goes. The positions are in units, so the lamp does not grow with width or depth.
        foreach (var (x, y) in new[] { (-46.0, 0.0), (-24.0, 8.0), (0.0, 11.0), (24.0, 8.0), (46.0, 0.0) })
        {
            lamp.Loose(
                width / 2,
                depth / 2,
                height,
                Group(
                    Circle(0, 40, 70, LampGlow, "fill-opacity=\"0.7\"")
                        + Contour("M-22,26 L0,8 L22,26 L28,76 V86 H-28 V76Z", 4)
                        + Ornaments.Lantern(),
                    x,
                    y,
                    0.44
                )
            );
        }
        return lamp.Finish();
    }

    public static string Mobile(double width, double depth, double height, bool turned)
    {
        var mobile = new Carpenter(turned).Loose(
            width / 2,
            depth / 2,
            height,
            Stroke("M0,-30 V0 M-46,8 Q0,-12 46,8", 4) + Stroke("M0,-30 V0 M-46,8 Q0,-12 46,8", 1.6, Brass)
        );
        // Each fish has its own thread, from just below the bar to 6 units above the fish. The
        // last argument, x * 0.2, gives -8.8, 0.4 and 9.2, so the outer two get opposite signs.
        foreach (var (x, y, scale) in new[] { (-44.0, 32.0, 0.42), (2.0, 50.0, 0.48), (46.0, 30.0, 0.42) })
        {
            mobile.Loose(
                width / 2,
                depth / 2,
                height,
                Stroke($"M{N(x)},4 V{N(y - 6)}", 1.4) + Group(Pests.PaperFish(), x, y, scale, x * 0.2)
            );
        }
        return mobile.Finish();
    }
}
