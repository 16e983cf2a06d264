/*
 * Draws shelves, windows, rugs and balls of dust as SVG text. A shelf is a flat picture put on the
 * front of one Box, a window hands its view to Furniture.Glazed, a rug is laid with OnFloor, and
 * the dust stands upright as shapes. In the flat pictures the origin is at the upper left and y
 * grows downwards, and whatever is appended later covers what came before. Uneven spacing comes
 * from remainders and not from chance, so the same size gives the same drawing each time.
 */
namespace Art;

/// <summary>Shelves and windows, and what lies on the floor.</summary>
internal static partial class Designs
{
    /// <summary>The tins stand in the order of their scents.</summary>
    private static string TeaShelf(double width, double depth, double height, bool turned)
    {
        // Height of one row in drawing units. It is fixed and does not follow the height of the
        // shelf; the doors below end at 92, so a face lower than 92 / 32 = 2.875 steps cuts them
        // off.
        const double row = 29;
        double across = width * 32;
        string[] tins = [Brass, Verdigris, Wax, BrightBrass, "#5E4478", Teal, "#B9642B"];
        var front = new System.Text.StringBuilder(Rectangle(4, 4, across - 8, row * 2, 0, "#2A1A20"));
        for (int i = 0; i < 8; i++)
        {
            // Columns at 6, 19.4, 32.8 and 46.2. The last tin ends at 57.6, which fits the dark
            // back of a shelf two cells wide, reaching from 4 to 60.
            double x = 6 + i % 4 * 13.4;
            // The upper edge of the board on which the tin stands: 30 for the first four, 59 for
            // the others. Tin, lid and label are measured upwards from it.
            double foot = i < 4 ? row + 1 : row * 2 + 1;
            // Steps of three through seven colours: the indices run 0, 3, 6, 2, 5, 1, 4 and then 0
            // again. Since 3 and 7 share no divisor, no colour returns before the eighth tin.
            string colour = tins[i * 3 % tins.Length];
            front.Append(
                Rectangle(x, foot - 17, 11.4, 17, 2, colour, Outline(1))
                    + Rectangle(x + 1.6, foot - 21, 8.2, 4.6, 1.4, Mix(colour, Glow, 0.3), Outline(0.9))
                    + Rectangle(x + 2.6, foot - 12, 6.2, 6, 0.6, Sunlit)
            );
        }
        // The boards follow the tins, so that they cover the lower half of the tins' outlines.
        front.Append(Rectangle(0, row + 1, across, 4, 0, Furniture.Oak, Outline(0.9)));
        front.Append(Rectangle(0, row * 2 + 1, across, 4, 0, Furniture.Oak, Outline(0.9)));
        front.Append(
            Stroke(
                $"M5,{N(row * 2 + 9)} H{N(across / 2 - 2)} V92 H5Z M{N(across / 2 + 2)},{N(row * 2 + 9)} H{N(across - 5)} V92",
                1.3,
                DarkBrass
            )
        );
        front.Append(Circle(across / 2 - 6, 80, 2, BrightBrass) + Circle(across / 2 + 6, 80, 2, BrightBrass));
        // The body takes 80 % of the depth. The jar stands at z = height, on the lid, and at half
        // of that body's depth.
        return new Carpenter(turned)
            .Box(0, 0, 0, width, depth * 0.8, height, Furniture.Oak, front: front.ToString())
            .Shape(
                width * 0.66,
                depth * 0.4,
                height,
                "M-9,0 V-13 Q0,-17 9,-13 V0 Q0,4 -9,0Z",
                Verdigris,
                Rectangle(-6, -9, 12, 6, 1, Sunlit)
            )
            .Finish();
    }

    /// <summary>In the morning it is empty.</summary>
    private static string StarShelf(double width, double depth, double height, bool turned)
    {
        double across = width * 32;
        // The 4 units taken off are the thickness of a board: at height 3 a row is 23, the boards
        // lie at 23, 46, 69 and 92, and the last one ends exactly at the lower edge, 96.
        double row = (height * 32 - 4) / 4;
        var front = new System.Text.StringBuilder(Rectangle(4, 4, across - 8, height * 32 - 8, 0, "#1A2140"));
        for (int i = 0; i < 4; i++)
        {
            double foot = row * (i + 1);
            // Left and right in turn, with 2 units more on each row so that the stars do not stand
            // in two straight columns: 19.2, 45.5, 23.2 and 49.5 on a shelf 64 units wide.
            double x = across * (i % 2 == 0 ? 0.3 : 0.68) + i * 2;
            // Glow, then a larger star in ink as the rim, then the coloured one. The glow reaches
            // 15 units around a centre 11 above the board, so its last 4 units fall on the board.
            front.Append(
                Circle(x, foot - 11, 15, SoftGlow) + Star(x, foot - 11, 10, Ink) + Star(x, foot - 11, 8, i == 2 ? Sunlit : BrightBrass)
            );
            // Drawn after the star, and 4 units thick, so it hides just the part of the glow that
            // hangs over.
            front.Append(Rectangle(0, foot, across, 4, 0, "#54496B", Outline(0.9)));
        }
        // The side face is 0.8 of the depth, 25.6 units per cell; the brass line reckons with 25
        // and stays inside it. The top board sticks out 0.06 at either end and is added last,
        // because it lies over the body.
        return new Carpenter(turned)
            .Box(
                0,
                0,
                0,
                width,
                depth * 0.8,
                height,
                "#3B3350",
                front: front.ToString(),
                side: Stroke($"M5,5 H{N(depth * 25 - 5)} V{N(height * 32 - 5)} H5Z", 1.4, Brass)
            )
            .Box(-0.06, -0.02, height, width + 0.12, depth * 0.86, 0.14, "#54496B", 2)
            .Finish();
    }

    /// <summary>Its highest board is kept free for whoever moves in.</summary>
    private static string WelcomeShelf(double width, double depth, double height, bool turned)
    {
        const string wood = "#96683F";
        double across = width * 32;
        // A quarter of the front, as the whole of it has height * 32 units. The books get the
        // other three quarters and are moved down by the same amount, so this one value shifts the
        // border between them.
        double free = height * 8;
        string front =
            Rectangle(4, 4, across - 8, free, 0, "#3A2420")
            + Rectangle(across * 0.3, free - 15, across * 0.4, 13, 1, Sunlit, Outline(1))
            + Stroke($"M{N(across * 0.38)},{N(free - 10)} h12 M{N(across * 0.38)},{N(free - 6)} h8", 1.3, Leather)
            + Group(Furniture.BookRows(across, height * 32 - free, 3), 0, free)
            + Rectangle(0, free, across, 4, 0, Furniture.Oak, Outline(0.9));
        // The plant starts 0.3 above the pot's foot: the pot is 10 units high, about 0.31 of a
        // step, so the leaves begin just inside its rim.
        return new Carpenter(turned)
            .Box(0, 0, 0, width, depth * 0.8, height, wood, front: front)
            .Shape(width * 0.5, depth * 0.4, height, "M-6,0 L-8,-10 H8 L6,0 Q0,3 -6,0Z", Wax)
            .Shape(width * 0.5, depth * 0.4, height + 0.3, "M-2,0 C-14,-3 -13,-14 -8,-15 C-7,-22 7,-22 8,-15 C14,-13 14,-3 2,0Z", Leaf)
            .Finish();
    }

    /// <summary>Three that look back: nobody likes to sweep them up.</summary>
    private static string Dust(double width, double depth, double height, bool turned)
    {
        var dust = new Carpenter(turned);
        // Shares of width and depth, then the size in drawing units. They are sorted by y, from
        // the back to the front, so that a nearer ball covers a farther one.
        foreach (var (x, y, size) in ((double, double, double)[])[(0.34, 0.3, 13), (0.74, 0.42, 10), (0.42, 0.74, 16)])
        {
            // Eyes, brow and mouth are multiples of size and keep their place on a ball of any
            // size: with 10 the eyes sit 3 to each side and 8 above the floor. Only the two stroke
            // widths are fixed.
            dust.Shape(
                width * x,
                depth * y,
                0,
                Fluff(size),
                "#B9AC9C",
                Ellipse(-size * 0.3, -size * 0.8, size * 0.16, size * 0.24, Ink)
                    + Ellipse(size * 0.3, -size * 0.8, size * 0.16, size * 0.24, Ink)
                    + Stroke(
                        $"M{N(-size * 0.6)},{N(-size * 1.1)} q{N(size * 0.3)},{N(-size * 0.4)} {N(size * 0.6)},{N(-size * 0.1)}",
                        1.4,
                        "#E2D8CA"
                    )
                    + Stroke($"M{N(size * 0.1)},{N(-size * 0.3)} q{N(size * 0.3)},{N(size * 0.3)} {N(size * 0.6)},0", 1.2, "#8F8375")
            );
        }
        return dust.Finish();
    }

    /// <summary>A soft ball that rests on the floor, no side of it like another.</summary>
    private static string Fluff(double size)
    {
        const int tufts = 8;
        var path = new System.Text.StringBuilder();
        // Runs to tufts inclusive: nine points for eight curves. The ninth lies at a full turn, on
        // the first again, and without it the last tuft would be a straight line.
        for (int i = 0; i <= tufts; i++)
        {
            // The angle starts at the top and goes clockwise, which is why sin is used for x and
            // cos for y.
            var (sin, cos) = Math.SinCos(i * Math.Tau / tufts);
            // The control point lies between the previous end and this one, at 58 % of the way
            // instead of half, so all tufts lean to the same side.
            var (outSin, outCos) = Math.SinCos((i - 0.42) * Math.Tau / tufts);
            // The remainder gives 3, 2, 1, 0 and again from 3 for i = 1 to 8, so the reach goes
            // 1.58, 1.48, 1.38, 1.28 times the size, twice round.
            double away = size * (1.28 + i * 3 % 4 * 0.1);
            // The centre is 0.7 of the size above the floor and the upright radius 0.78, so the
            // ball dips a little below its point: with size 10 it goes from 14.8 above to 0.8
            // below.
            string end = $"{N(sin * size * 0.92)},{N(-size * 0.7 - cos * size * 0.78)}";
            path.Append(i == 0 ? $"M{end} " : $"Q{N(outSin * away)},{N(-size * 0.7 - outCos * away * 0.82)} {end} ");
        }
        return path.Append('Z').ToString();
    }

    /// <summary>Turned over, it shows the line that one has missed.</summary>
    private static string PageRug(double width, double depth, double height, bool turned)
    {
        // The rug starts 0.125 of a cell, 4 units, from the edge of its cells; the 8 taken off
        // leave the same margin on the other side.
        double across = width * 32 - 8;
        double down = depth * 32 - 8;
        var lines = new System.Text.StringBuilder();
        // One row every 8 units from 12 on: a rug two cells deep has down = 56 and the rows 12,
        // 20, 28 and 36. The marked line below needs at least one row, so down must be 30 or more,
        // a depth of about 1.19 cells.
        var rows = Enumerable.Range(0, (int)((down - 22) / 8)).Select(i => 12 + i * 8).ToList();
        // Each row gives one line on either page. The remainders shorten them by up to 12 units on
        // the left and 16 on the right: for y = 12 by 6 and by 9.
        foreach (int y in rows)
            lines.Append($"M9,{y} H{N(across / 2 - 8 - y * 7 % 13)} M{N(across / 2 + 8)},{y} H{N(across - 9 - y * 5 % 17)} ");
        // The brass mark takes the middle row, y = 28 in a list of four, and comes after the text
        // because it is to cover that line. The outline cuts 14 units off one corner, and the last
        // triangle folds the same 14 inwards; both numbers must stay equal.
        return new Carpenter(turned)
            .OnFloor(
                0.125,
                0.125,
                $"M0,2 Q{N(across / 4)},-3 {N(across / 2)},2 Q{N(across * 0.75)},-3 {N(across)},2 V{N(down - 14)} L{N(across - 14)},{N(down)} "
                    + $"Q{N(across * 0.7)},{N(down - 3)} {N(across / 2)},{N(down)} Q{N(across / 4)},{N(down - 4)} 0,{N(down)}Z",
                "#F4E9CD",
                Rectangle(across / 2 - 5, 0, 10, down, 0, "#DCCBA0")
                    + Stroke(lines.ToString(), 1.8, "#9C8468")
                    + Stroke($"M{N(across / 2 + 8)},{rows[rows.Count / 2]} H{N(across - 10)}", 4, BrightBrass)
                    + Stroke($"M{N(across / 2)},0 V{N(down)}", 1.3, Leather)
                    + Fill($"M{N(across)},{N(down - 14)} L{N(across - 14)},{N(down)} V{N(down - 14)}Z", "#DCCBA0", Outline(1, Leather))
            )
            .Finish();
    }

    /// <summary>Whatever is put down on it seems to be carried somewhere.</summary>
    private static string TrayRug(double width, double depth, double height, bool turned)
    {
        double across = width * 32 - 8;
        double down = depth * 32 - 8;
        var (x, y) = (across / 2, down / 2);
        // The second grip starts 10 from the right and is 5 wide, so both keep 5 units from the
        // edge.
        string grips = RoundedPath(5, y - 9, 5, 18, 2.5) + " " + RoundedPath(across - 10, y - 9, 5, 18, 2.5);
        // The outer ellipse has its centre and its radii in the same numbers and so touches all
        // four sides. The inner one is 14 smaller along the width but only 6 along the depth,
        // which leaves room for the grips. Its radii stay positive only above 1.125 cells of width
        // and 0.625 of depth.
        return new Carpenter(turned)
            .OnFloor(
                0.125,
                0.125,
                EllipsePath(x, y, x, y),
                "#5A1E2A",
                Ellipse(x, y, x - 14, y - 6, "#8E2F34", Outline(1.6, BrightBrass))
                    + Fill(grips, "#F1DDB4", Outline(1, BrightBrass))
                    + Stroke($"M{N(x - 26)},{N(y + 7)} q10,-22 26,-12 q14,8 26,-6", 1.8, BrightBrass)
                    + Circle(x - 8, y - 7, 4, BrightBrass)
                    + Circle(x + 12, y + 4, 3, "#E9B46A")
            )
            .Finish();
    }

    /// <summary>The flags hang outside; one hears them, too.</summary>
    private static string FestivalWindow(double width, double depth, double height, bool turned)
    {
        double across = width * 32 - 12;
        double down = height * 32 - 16;
        string[] colours = [BrightWax, BrightBrass, "#7FB6C9", Sunlit];
        // Two rows of five, in whole numbers. The term i % 5 * (4 - i % 5) gives 0, 3, 4, 3, 0 and
        // lets the flags follow the sagging cord. In the colours, i / 5 moves the second row one
        // further, so a flag is always two colours away from the one above it. Five flags fill 52
        // units, the pane of a window two cells wide.
        string flags = string.Concat(
            Enumerable
                .Range(0, 10)
                .Select(i =>
                    Fill($"M{i % 5 * 11 - 1},{i / 5 * 22 + 14 + i % 5 * (4 - i % 5)} h9 l-4.5,11Z", colours[(i + i / 5) % 4], Outline(0.9))
                )
        );
        // From far to near: sky, horizon, town, cords, flags, lamps. The second band starts at 55
        // % and is as high as the whole pane, so it runs over the lower edge; nothing in this
        // method trims it.
        string view =
            Rectangle(0, 0, across, down, 0, "#35365F")
            + Rectangle(0, down * 0.55, across, down, 0, "#8A5A6E")
            + Fill(Furniture.Town(across, down), "#2A2342")
            + Stroke($"M0,13 Q{N(across / 2)},24 {N(across)},13 M0,35 Q{N(across / 2)},46 {N(across)},35", 1.2, Sunlit)
            + flags
            + string.Concat(Enumerable.Range(0, 4).Select(i => Circle(7 + i * 13, down * 0.86, 3, Lamp)));
        return Furniture.Glazed(width, height, turned, RoundedPath(0, 0, across, down, 9), Wax, view).Finish();
    }

    /// <summary>One neighbour reads on.</summary>
    private static string NightWindow(double width, double depth, double height, bool turned)
    {
        double across = width * 32 - 12;
        double down = height * 32 - 16;
        // The lit window and its glow come after the town, else the dark roofs would cover them.
        // Their places are shares of the pane, but the window keeps its 6 by 8 units.
        string view =
            Rectangle(0, 0, across, down, 0, "#141C33")
            + Fill(Furniture.Town(across, down), "#0B1122")
            + Circle(across * 0.53, down * 0.72, 13, SoftGlow)
            + Rectangle(across * 0.48, down * 0.68, 6, 8, 0, Lamp)
            + Star(11, 14, 2.2, "#8FA3C9")
            + Star(across - 12, 24, 1.8, "#8FA3C9");
        return Furniture.Glazed(width, height, turned, RoundedPath(0, 0, across, down, 2), Furniture.DarkWood, view).Finish();
    }

    /// <summary>The kettle looks at the sky.</summary>
    private static string KettleWindow(double width, double depth, double height, bool turned)
    {
        double across = width * 32 - 12;
        double down = height * 32 - 16;
        // Two rows of seven. The second is moved by 4, the width of one check, so that checks and
        // gaps alternate like on a chessboard; together they reach from 0 to 56.
        string checks = string.Concat(Enumerable.Range(0, 14).Select(i => Rectangle(i % 7 * 8 + i / 7 * 4, i / 7 * 8, 4, 8, 0, BrightWax)));
        string view =
            Rectangle(0, 0, across, down, 0, "#5E9AA0")
            + Rectangle(0, down * 0.55, across, down, 0, "#A9CBB8")
            + Fill(Furniture.Town(across, down), "#4E7F78");
        // The hem of the curtain runs back in four waves of 14 units, 56 in all. That meets the
        // left edge when across + 4 is 56, for a window two cells wide; at other widths the
        // closing line slants. The handle is Loose and gets no contour, so it brings its own: a
        // wide stroke beneath the leather one.
        return Furniture
            .Glazed(width, height, turned, RoundedPath(0, 0, across, down, 2), "#D0A06A", view)
            .OnWall(0.12, height - 0.1, $"M0,0 H{N(across + 4)} V16 q-7,6 -14,0 t-14,0 t-14,0 t-14,0Z", Sunlit, checks)
            .Shape(
                width * 0.62,
                0.14,
                0.36,
                "M-11,0 C-17,-10 -10,-18 0,-18 C5,-18 9,-16 11,-12 L18,-17 L19,-14 L12,-3 Q6,3 -11,0Z",
                BrightBrass,
                Stroke("M-8,-10 Q-5,-14 0,-14", 1.8, Sunlit)
            )
            .Loose(
                width * 0.62,
                0.14,
                0.36,
                Stroke("M-8,-16 Q0,-30 8,-15", 3.4) + Stroke("M-8,-16 Q0,-30 8,-15", 1.6, Leather) + Circle(0, -19, 2, Ink)
            )
            .Finish();
    }
}
