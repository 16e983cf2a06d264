/*
 * Lists further pieces of furniture by code and draws many of them: tables, instruments, lamps,
 * plants and wall pieces. All ties a code to a maker, which is run only when Make is called with
 * width, depth, height and turn, and which returns finished SVG text. Dyed pieces have no maker
 * here: they borrow a first piece from Furniture.Kinds and change the colours in its finished
 * text. Makers stack their parts by z, in cells and steps, and add them from back to front and
 * from bottom to top, since Carpenter paints in that order.
 */
namespace Art;

/// <summary>
/// Pieces beyond the first of their kind: drawn by makers of their own. What only the room's lesson shows is a first piece in other colours.
/// </summary>
internal static partial class Designs
{
    /// <summary>
    /// Serves as cover, seat and night sky in several makers. MoonCalendar also uses it as the
    /// shadow on its moons, where it must equal the dial's ground.
    /// </summary>
    private const string Navy = "#2F4E86";
    /// <summary>
    /// In the table below this is a colour to look for, not one to paint with. It has to match the
    /// text in the drawing of 0103_01 letter for letter, or the dyed beds keep the old cover.
    /// </summary>
    private const string BedCover = "#C9483A";

    /// <summary>
    /// Filled when the class is initialised. Dyed looks into Furniture.Kinds at that moment, so
    /// Kinds must be complete by then and must not itself wait for this array. The flags OnWall,
    /// Hanging and Front are given by name where a piece needs them; the dyed ones take theirs from
    /// the first piece.
    /// </summary>
    public static readonly FurnitureKind[] All =
    [
        Dyed("0103_02", "0103_01", (Wax, "#5E4478"), (BedCover, "#7A5C99")),
        Dyed("0103_04", "0103_01", (Wax, "#3F6B4E"), (BedCover, "#5C8C69")),
        new("0103_05", NapkinBed),
        new("0103_06", MoonBed),
        new("0104_02", DozingSofa),
        new("0104_03", CloudSofa),
        Dyed("0104_04", "0104_01", (Wax, "#2F6F6A"), (BrightWax, "#4C918A")),
        new("0105_02", (w, d, h, t) => RoundTable(w, d, h, t, Furniture.Walnut, Supper)),
        new("0105_03", (w, d, h, t) => RoundTable(w, d, h, t, "#2B3F74", StarChart)),
        new("0105_04", (w, d, h, t) => RoundTable(w, d, h, t, Wax, Dumplings)),
        Dyed("0105_09", "0105_01", (Furniture.Oak, "#C8925A"), (Furniture.Linen, "#BFD6CC")),
        new("0106_02", SpoonChair),
        new("0106_03", MoonChair),
        Dyed("0106_07", "0106_01", (Furniture.Oak, "#C8925A"), (Teal, "#3F6B4E")),
        new("0107_02", TeaShelf),
        new("0107_03", StarShelf),
        new("0107_09", WelcomeShelf),
        new("0109_02", Gramophone),
        new("0109_03", Organ),
        new("0110_02", Telescope),
        Dyed("0110_03", "0110_01", (Furniture.Walnut, "#3F6B4E")),
        new("0110_04", ShadowLamp),
        Dyed("0110_18", "0201_01"),
        new("0201_02", Cups),
        new("0201_03", Dust),
        new("0201_04", StarJar),
        new("0202_02", PageRug),
        new("0202_03", TrayRug),
        new("0501_02", FestivalWindow, OnWall: true),
        new("0501_03", NightWindow, OnWall: true),
        new("0501_04", KettleWindow, OnWall: true),
        Dyed("0501_08", "0502_01"),
        new("0502_02", MenuBoard, OnWall: true),
        new("0502_03", MoonCalendar, OnWall: true),
        new("0601_02", KettleLamp, Hanging: true),
        new("0601_03", WaxingLamp, Hanging: true),
        new("0602_02", Spoons, Hanging: true),
        new("0701_02", RiceKettle, Front: Furniture.NearFence),
        new("0701_03", StarPlant, Front: Furniture.NearFence),
        new("9901_01", GuardianStone),
    ];

    /// <summary>
    /// The first piece of a kind with other colours: each also gives its light and its lines. It keeps that one's row and size: the furniture of the
    /// lesson's room has no rows of its own.
    /// </summary>
    private static FurnitureKind Dyed(string code, string firstCode, params (string From, string To)[] dyes)
    {
        // First throws when no kind has this code, and as this runs while All is being filled, a
        // mistyped code makes the whole class unusable and not just one piece.
        var first = Furniture.Kinds.First(kind => kind.Code == firstCode);
        // The copy changes only Code and Make. The new Make calls that of the first piece with the
        // same sizes and dyes the result; without any pairs, as for 0110_18, the drawing comes
        // back unchanged.
        return first with { Code = code, Make = (width, depth, height, turned) => Dye(first.Make(width, depth, height, turned), dyes) };
    }

    /// <summary>
    /// Works on the finished text and knows nothing of shapes: wherever a colour stands, it is
    /// exchanged, and upper and lower case count.
    /// </summary>
    private static string Dye(string drawing, (string From, string To)[] dyes)
    {
        // A colour leaves three traces: its inner line, its lit top and itself. The 0.24 must be
        // the share that Carpenter's Box and Drum use for their tops, or those keep the old tint.
        // The pairs work one after the other on the same text, so a From that equals an earlier To
        // would be dyed a second time.
        foreach (var (from, to) in dyes)
            drawing = drawing.Replace(InnerLine(from), InnerLine(to)).Replace(Mix(from, Glow, 0.24), Mix(to, Glow, 0.24)).Replace(from, to);
        return drawing;
    }

    /// <summary>
    /// Foot, stem and top around one axis, with a drawing laid on it. At height 1 the stem ends at
    /// 0.86, just inside the top, which goes from 0.84 to 0.98, and there the drawing lies. The top
    /// is 0.14 thick at any height, so for much higher tables these numbers no longer meet. Its
    /// radius follows the shorter side and leaves 3 % of it free at each end.
    /// </summary>
    private static string RoundTable(double width, double depth, double height, bool turned, string colour, string top) =>
        new Carpenter(turned)
            .Drum(width / 2, depth / 2, 0, 0.42, 0.12, colour)
            .Drum(width / 2, depth / 2, 0.1, 0.13, height * 0.76, colour)
            .Drum(width / 2, depth / 2, height * 0.84, Math.Min(width, depth) * 0.47, 0.14, colour)
            .Loose(width / 2, depth / 2, height * 0.98, top)
            .Finish();

    /// <summary>A rice ball under its cover, and the ring of the lamp.</summary>
    private static string Supper =>
        Ellipse(0, 0, 30, 14, "#FFE6AE", "fill-opacity=\"0.35\"")
        + Ellipse(0, 2, 15, 7, Sunlit, Outline(1.2))
        + Fill("M-8,2 L0,-12 L8,2 Q0,6 -8,2Z", "#FFFFFF", Outline(1.4))
        + Fill("M-4,2 H4 V-4 H-4Z", "#2A3A30");

    /// <summary>
    /// The origin is the middle of the table top. Loose does not tilt a drawing, so the rings are
    /// already flattened here, about twice as wide as high. The four circles repeat the corners of
    /// the line; move them together.
    /// </summary>
    private static string StarChart =>
        Ellipse(0, 0, 34, 16, "none", $"stroke=\"{BrightBrass}\" stroke-width=\"1.2\"")
        + Ellipse(0, 0, 20, 9, "none", $"stroke=\"{BrightBrass}\" stroke-width=\"0.8\"")
        + Stroke("M-24,-4 L-8,5 L6,-6 L22,3", 0.9, Sunlit)
        + Circle(-24, -4, 1.8, Sunlit)
        + Circle(-8, 5, 1.8, Sunlit)
        + Circle(6, -6, 1.8, Sunlit)
        + Circle(22, 3, 1.8, Sunlit);

    /// <summary>Three on a skewer, as they are eaten at a feast, and a skewer too many.</summary>
    private static string Dumplings =>
        Ellipse(0, 0, 30, 14, Sunlit, Outline(1.2))
        + Stroke("M-22,8 L14,10", 1.6, "#8A5A32")
        + Stroke("M-24,1 L24,-3", 1.6, "#8A5A32")
        + Ellipse(-11, -2, 7, 6.4, "#E79A95", Outline(1.2))
        + Ellipse(1, -3, 7, 6.4, "#FFFFFF", Outline(1.2))
        + Ellipse(13, -4, 7, 6.4, "#8FB56B", Outline(1.2));

    /// <summary>
    /// Each part starts where the one below ends: the case reaches 0.72, the plate 0.8, and there
    /// the horn begins. The case keeps 0.16 free all round, hence the 0.32 taken off width and
    /// depth.
    /// </summary>
    private static string Gramophone(double width, double depth, double height, bool turned) =>
        new Carpenter(turned)
            .Box(0.16, 0.16, 0, width - 0.32, depth - 0.32, 0.72, Furniture.Walnut, front: Stroke("M4,4 H18 V18 H4Z", 1.2, Brass))
            .Drum(width / 2, depth / 2, 0.72, 0.28, 0.08, "#2A1A20", "#3A2A30")
            .Shape(
                width / 2,
                depth / 2,
                0.8,
                "M-2,0 C-4,-14 -2,-22 -22,-34 Q-26,-52 2,-50 Q26,-46 22,-26 C8,-22 5,-14 3,0Z",
                Brass,
                Stroke("M-18,-34 Q0,-26 20,-28 M0,-48 Q2,-36 0,-28", 1.2, DarkBrass)
            )
            .Finish();

    /// <summary>It is played from behind, so that the organist sees who listens.</summary>
    private static string Organ(double width, double depth, double height, bool turned) =>
        new Carpenter(turned)
            .Box(0, 0.3, 0, 0.3, depth - 0.6, 0.5, Furniture.Walnut)
            .Box(
                0.22,
                0,
                0,
                width - 0.3,
                depth,
                height * 0.94,
                Furniture.Walnut,
                side: Pipes(depth),
                front: Stroke("M4,5 H16 V24 H4Z", 1.2, Brass)
            )
            .Box(0.12, -0.04, height * 0.92, width - 0.14, depth + 0.08, 0.12, Furniture.Oak)
            .Shape(width * 0.6, depth * 0.16, height + 0.04, "M-3,0 V-10 H3 V0Z", Sunlit)
            .Loose(width * 0.6, depth * 0.16, height + 0.4, Ornaments.Flame(), 0.28)
            .Finish();

    /// <summary>
    /// One pipe every 7 units, less one for the margin: a length of 2 gives 64 / 7, cut to 9, so
    /// eight pipes. They hang lower the farther they are from 3.5, the middle of eight: the outer
    /// ones start at 10.6, the inner two at 5.8. With another length the peak moves off the middle,
    /// and below 7 / 32 of a cell the count is negative and Range throws.
    /// </summary>
    private static string Pipes(double length) =>
        string.Concat(
            Enumerable
                .Range(0, (int)(length * 32 / 7) - 1)
                .Select(i => Rectangle(6 + i * 7, 5 + Math.Abs(i - 3.5) * 1.6, 4.6, 26, 2, BrightBrass, Outline(0.8)))
        );

    /// <summary>
    /// The legs rise 52 units, about 1.6 steps, and the tube is set at z = 1.6, on their upper end.
    /// It comes second so that it covers the place where they meet.
    /// </summary>
    private static string Telescope(double width, double depth, double height, bool turned) =>
        new Carpenter(turned)
            .Shape(width / 2, depth / 2, 0, "M-2,-52 L-18,2 L-13,3 L0,-40 L13,3 L18,2 L2,-52Z", Furniture.Walnut)
            .Shape(
                width / 2,
                depth / 2,
                1.6,
                "M-26,-22 L-20,-34 L14,-12 Q24,-6 20,4 L8,20 L-1,14 L8,2 Q9,-2 4,-4Z",
                Brass,
                Stroke("M-20,-18 L-14,-30 M4,10 L13,15", 2, DarkBrass)
            )
            .Finish();

    /// <summary>Whoever stands behind it dances large on the wall.</summary>
    private static string ShadowLamp(double width, double depth, double height, bool turned) =>
        new Carpenter(turned)
            .Drum(width / 2, depth / 2, 0, 0.26, 0.1, Furniture.DarkWood)
            .Drum(width / 2, depth / 2, 0.08, 0.05, height * 0.62, Brass)
            .Loose(width / 2, depth / 2, height * 0.78, Circle(0, 0, 40, SoftGlow))
            .Shape(
                width / 2,
                depth / 2,
                height * 0.64,
                "M-20,0 L-12,-26 H12 L20,0 Q0,8 -20,0Z",
                "#F3D9A0",
                Fill("M-6,-4 l3,-9 l-4,-5 l6,2 l3,-5 l2,6 l6,1 l-5,4 l2,8 l-6,-4Z", "#7C4A36")
            )
            .Finish();

    private static string Cups(double width, double depth, double height, bool turned)
    {
        // The tray is 0.1 high and the cups stand at 0.12, just above its surface.
        var tray = new Carpenter(turned).Drum(width / 2, depth / 2, 0, 0.44, 0.1, "#7C2438", "#9C3A4A");
        // Shares of width and depth, sorted by y: the cups at the back are painted first and the
        // front ones overlap them. A new cup belongs at its place in this order.
        foreach (
            var (x, y) in ((double, double)[])[(0.5, 0.24), (0.3, 0.36), (0.7, 0.36), (0.5, 0.5), (0.28, 0.62), (0.72, 0.62), (0.5, 0.76)]
        )
        {
            tray.Shape(width * x, depth * y, 0.12, "M-5,-8 H5 L4,0 Q0,2 -4,0Z", Sunlit, Stroke("M-5,-5 H5", 1.2, Teal));
        }
        return tray.Finish();
    }

    /// <summary>
    /// The glow comes first and shines from behind the glass. At 0.4 of a step, nearly 13 units, it
    /// is centred on the star, which sits 12 above the foot. The jar is 28 units high, 0.875 of a
    /// step, so the lid is put at 0.88.
    /// </summary>
    private static string StarJar(double width, double depth, double height, bool turned) =>
        new Carpenter(turned)
            .Loose(width / 2, depth / 2, 0.4, Circle(0, 0, 30, SoftGlow))
            .Shape(
                width / 2,
                depth / 2,
                0,
                "M-12,0 Q-14,-2 -14,-6 V-22 Q-14,-28 -9,-28 H9 Q14,-28 14,-22 V-6 Q14,-2 12,0 Q0,5 -12,0Z",
                "#B7D3CF",
                Star(0, -12, 9, BrightBrass)
            )
            .Shape(width / 2, depth / 2, 0.88, "M-10,0 V-6 H10 V0Z", Furniture.Oak)
            .Finish();

    private static string MenuBoard(double width, double depth, double height, bool turned)
    {
        // The board starts 0.25 of a cell, 8 units, from the edge; 16 less than the full width
        // leaves 8 on the other side too.
        double across = width * 32 - 16;
        double down = height * 32 - 14;
        // The slate starts at 5 and is down - 12 high, so it ends at down - 7. The piece of chalk
        // lies at that height, on the lower strip of the frame.
        return new Carpenter(turned)
            .OnWall(
                0.25,
                height,
                RoundedPath(0, 0, across, down, 2),
                Furniture.Oak,
                Rectangle(5, 5, across - 10, down - 12, 1, "#24423C", Outline(1))
                    + Stroke($"M11,14 H{N(across - 16)} M11,22 H{N(across - 12)} M11,30 H{N(across - 22)}", 2, "#E9EEDF")
                    + Rectangle(across * 0.6, down - 7, 9, 3, 1, "#FFFFFF")
            )
            .Finish();
    }

    /// <summary>The moon goes round the year, and is full at the top.</summary>
    private static string MoonCalendar(double width, double depth, double height, bool turned)
    {
        // Centre and radius of the dial, which is drawn below as a circle from 0 to 48. The size
        // is fixed; with 8 units before it, the dial sits in the middle of a width of two cells.
        const double middle = 24;
        var moons = new System.Text.StringBuilder();
        for (int i = 0; i < 8; i++)
        {
            // An eighth of a turn per moon. With sin for x and minus cos for y, the first is at
            // the top and the others follow clockwise.
            var (sin, cos) = Math.SinCos(i * Math.PI / 4);
            var (x, y) = (middle + 15 * sin, middle - 15 * cos);
            moons.Append(Circle(x, y, 3.8, Sunlit));
            // A phase is a bright disc with a disc in the colour of the ground pushed over it; the
            // first moon gets none and stays full. The push is 4.3, 3.0 and 1.7 to the right for i
            // = 1 to 3, nothing for 4, then 1.7, 3.0 and 4.3 to the left. At 4 the moon vanishes,
            // and no bright rim is left because the shadow has radius 3.9 against 3.8.
            if (i > 0)
                moons.Append(
                    Circle(
                        x
                            + (
                                i < 4 ? 1
                                : i > 4 ? -1
                                : 0
                            ) * (5.6 - Math.Min(i, 8 - i) * 1.3),
                        y,
                        3.9,
                        Navy
                    )
                );
        }
        // The ground has to come before the moons, since their shadows are only invisible on it.
        return new Carpenter(turned)
            .OnWall(
                0.25,
                height,
                "M0,24 A24,24 0 0 1 48,24 A24,24 0 0 1 0,24Z",
                Brass,
                Circle(middle, middle, 21, Navy, Outline(1)) + moons + Star(middle, middle, 5, BrightBrass)
            )
            .Finish();
    }

    /// <summary>Hung upside down, it pours light.</summary>
    private static string KettleLamp(double width, double depth, double height, bool turned) =>
        new Carpenter(turned)
            .Loose(width / 2, depth / 2, height, Stroke("M0,-30 V-2", 4) + Stroke("M0,-30 V-2", 1.6, Brass) + Circle(0, 30, 48, SoftGlow))
            .Shape(width / 2, depth / 2, height, "M18,8 Q30,6 33,22 L28,24 Q26,14 18,17Z", "#B9673F")
            .Shape(
                width / 2,
                depth / 2,
                height,
                "M-9,-2 H9 Q24,4 22,22 Q20,28 13,30 H-13 Q-20,28 -22,22 Q-24,4 -9,-2Z",
                "#B9673F",
                Stroke("M-15,8 Q-18,14 -16,21", 2.4, "#E5A077")
            )
            .Loose(width / 2, depth / 2, height, Ellipse(0, 31, 12, 4, Sunlit, Outline(1.4)) + Circle(0, 34, 5, BrightBrass))
            .Finish();

    /// <summary>
    /// The globe has radius 30 around (0, 28). The dark part follows an arc of 32 around the same
    /// point, so it runs past the rim on the left and leaves no bright edge there; its inner side
    /// bulges to x = -12, and more than half stays lit.
    /// </summary>
    private static string WaxingLamp(double width, double depth, double height, bool turned) =>
        new Carpenter(turned)
            .Loose(width / 2, depth / 2, height, Stroke("M0,-30 V0", 4) + Stroke("M0,-30 V0", 1.6, Brass) + Circle(0, 28, 66, SoftGlow))
            .Shape(
                width / 2,
                depth / 2,
                height,
                "M-30,28 A30,30 0 0 1 30,28 A30,30 0 0 1 -30,28Z",
                "#FFF3CF",
                Stroke("M-27,16 Q0,22 27,16 M-30,28 Q0,35 30,28 M-27,41 Q0,48 27,41", 1, "#D9BD84")
                    + Fill("M0,-4 A32,32 0 0 0 0,60 Q-24,28 0,-4Z", "#54496B")
            )
            .Finish();

    /// <summary>One hook is empty: somebody stirs his tea.</summary>
    private static string Spoons(double width, double depth, double height, bool turned)
    {
        // The cords go in first, so that the bar covers their lower ends. Every part uses the same
        // point, and places along the bar are given in the paths.
        var rail = new Carpenter(turned).Loose(
            width / 2,
            depth / 2,
            height,
            Stroke("M-30,-30 V0 M30,-30 V0", 3.4) + Stroke("M-30,-30 V0 M30,-30 V0", 1.4, Brass)
        );
        rail.Shape(width / 2, depth / 2, height, "M-44,-3 H44 V3 H-44Z", Furniture.Walnut);
        // Middle of the spoon, length of its handle, colour. They are 22 units apart, and the
        // empty hook at 34 takes up the fourth place.
        foreach (var (x, length, colour) in ((int, int, string)[])[(-34, 20, BrightBrass), (-12, 26, "#C9D3D6"), (10, 18, BrightBrass)])
        {
            // Starts at y = 3, the lower edge of the bar. The handle is 3.2 wide and the bowl 14;
            // its bottom lies 17.5 below the end of the handle, as a curve goes only half the way
            // to its control point.
            rail.Shape(
                width / 2,
                depth / 2,
                height,
                $"M{x - 1.6},3 V{length} Q{x - 8},{length + 4} {x - 7},{length + 13} Q{x},{length + 22} {x + 7},{length + 13} "
                    + $"Q{x + 8},{length + 4} {x + 1.6},{length} V3Z",
                colour,
                Stroke($"M{x - 3},{length + 8} Q{x - 4},{length + 13} {x},{length + 16}", 1.2, Sunlit)
            );
        }
        // Loose, so the bare hook is a thin line without a contour.
        return rail.Loose(width / 2, depth / 2, height, Stroke("M34,3 V10 Q34,15 38,13", 1.8)).Finish();
    }

    /// <summary>
    /// The stack goes upwards: hearth to 0.56, kettle to 1.18, lid from 1.2 to 1.3, rice ball at
    /// 1.32, steam at 1.9. The last number of the kettle is its taper: 0.3 narrows the bottom from
    /// 0.6 to 0.42. The hearth is set in by 0.46 on all sides, so width and depth must be more than
    /// 0.92.
    /// </summary>
    private static string RiceKettle(double width, double depth, double height, bool turned) =>
        Furniture
            .Fenced(width, depth, turned)
            .Box(0.46, 0.46, 0, width - 0.92, depth - 0.92, 0.56, Furniture.Brick, front: Hearth, side: Hearth)
            .Drum(width / 2, depth / 2, 0.56, 0.6, 0.62, "#4A4854", "#33313C", Stroke("M-40,10 Q0,28 40,10", 2.4, "#77748A"), 0.3)
            .Drum(width / 2, depth / 2, 1.2, 0.62, 0.1, Furniture.Oak)
            .Shape(
                width / 2,
                depth / 2,
                1.32,
                "M-15,2 L-3,-19 Q0,-23 3,-19 L15,2 Q0,9 -15,2Z",
                "#FFFDF4",
                Fill("M-6,8 H6 V-4 H-6Z", "#2A3A30")
            )
            .Loose(
                width / 2,
                depth / 2,
                1.9,
                Stroke("M-20,4 q-6,-7 0,-14 t0,-14 M20,2 q6,-7 0,-14 t0,-14", 2.4, "#FFFFFF", "stroke-opacity=\"0.6\"")
            )
            .Finish();

    /// <summary>
    /// Made for a face of about 34 by 18 units, as RiceKettle's hearth has on two cells: the
    /// opening is centred on x = 17 and ends at the floor, y = 18. It is given to front and side,
    /// so the fire shows on both faces.
    /// </summary>
    private static string Hearth => Fill("M10,18 V11 Q17,3 24,11 V18Z", "#2A1A20") + Fill("M13,18 Q14,11 17,9 Q20,12 21,18Z", BrightBrass);

    /// <summary>It bends under the star that grows at its tip.</summary>
    private static string StarPlant(double width, double depth, double height, bool turned) =>
        Furniture
            .Fenced(width, depth, turned)
            .Drum(width / 2, depth / 2, 0, 0.5, 0.66, "#4568A6", "#3B3350", Stroke("M-30,7 Q0,24 30,7", 3, BrightBrass), 0.2)
            .Shape(
                width / 2,
                depth / 2,
                0.66,
                "M-4,3 C-10,-16 -20,-44 0,-62 C12,-72 30,-66 35,-50 L31,-48 C25,-60 13,-64 4,-56 C-10,-42 0,-16 4,3Z",
                Leaf
            )
            .Shape(
                width / 2,
                depth / 2,
                0.66,
                "M-7,-18 Q-32,-32 -42,-14 Q-24,-4 -7,-18Z",
                Leaf,
                Stroke("M-10,-17 Q-26,-20 -38,-14", 1.2, InnerLine(Leaf))
            )
            .Shape(
                width / 2,
                depth / 2,
                0.66,
                "M-2,-10 Q20,-30 34,-14 Q20,0 -2,-10Z",
                Leaf,
                Stroke("M2,-11 Q18,-18 30,-13", 1.2, InnerLine(Leaf))
            )
            .Loose(width / 2, depth / 2, 0.66, Circle(34, -40, 34, SoftGlow) + Star(34, -40, 15, Sunlit) + Star(34, -40, 11, BrightBrass))
            .Finish();

    /// <summary>
    /// Two drums form the base, to 0.3 and to 0.5, and the stone stands on the upper one. The glow
    /// is added between base and stone: it falls over the base, while the stone stands clear before
    /// it.
    /// </summary>
    private static string GuardianStone(double width, double depth, double height, bool turned) =>
        new Carpenter(turned)
            .Drum(width / 2, depth / 2, 0, 0.7, 0.3, Furniture.DarkWood)
            .Drum(width / 2, depth / 2, 0.3, 0.5, 0.2, Brass)
            .Loose(width / 2, depth / 2, 1.6, Circle(0, 0, 70, SoftGlow))
            .Shape(
                width / 2,
                depth / 2,
                0.5,
                "M-16,0 L-24,-34 L-8,-78 L6,-84 L22,-40 L16,0 Q0,7 -16,0Z",
                "#7FB6C9",
                Stroke("M-8,-78 L-4,-30 L-16,0 M-4,-30 L22,-40 M-4,-30 L2,3", 1.4, "#D8F0F2")
            )
            .Finish();
}
