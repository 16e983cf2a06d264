namespace Art;

/// Pieces beyond the first of their kind: most in other colours and sizes, some drawn by a maker of their own.
static class Designs
{
    const string Navy = "#2F4E86";
    const string Cream = "#EFE2C2";
    const string BedCover = "#C9483A";

    public static readonly (string Name, FurnitureKind Kind)[] All =
    [
        ("0103_02", Dyed("0103", 2, 3, 2, (Wax, "#5E4478"), (BedCover, "#7A5C99"))),
        ("0103_04", Dyed("0103", 2, 3, 2, (Wax, "#3F6B4E"), (BedCover, "#5C8C69"))),
        ("0103_05", Dyed("0103", 2, 3, 2, (Wax, "#DCCBA0"), (BedCover, Cream), (Furniture.Walnut, Furniture.Oak))),
        ("0103_06", Dyed("0103", 2, 3, 2, (Wax, Navy), (BedCover, "#4568A6"), (Furniture.Walnut, "#54496B"))),
        ("0104_02", Dyed("0104", 3, 1, 2, (Wax, "#7C2438"), (BrightWax, "#9C4257"))),
        ("0104_03", Dyed("0104", 3, 1, 2, (Wax, "#D5CFC4"), (BrightWax, "#F3EEE3"))),
        ("0104_04", Dyed("0104", 3, 1, 2, (Wax, "#2F6F6A"), (BrightWax, "#4C918A"))),
        ("0105_02", new("", "", 2, 2, 1, (w, d, h, t) => RoundTable(w, d, h, t, Furniture.Walnut, Supper))),
        ("0105_03", new("", "", 2, 2, 1, (w, d, h, t) => RoundTable(w, d, h, t, "#2B3F74", StarChart))),
        ("0105_09", Dyed("0105", 2, 2, 1, (Furniture.Oak, "#C8925A"), (Furniture.Linen, "#BFD6CC"))),
        ("0106_02", Dyed("0106", 1, 1, 2, (Furniture.Oak, Brass), (Teal, Wax))),
        ("0106_03", Dyed("0106", 1, 1, 2, (Furniture.Oak, "#4568A6"), (Teal, "#24366B"), (Furniture.Walnut, "#3B3350"))),
        ("0106_07", Dyed("0106", 1, 1, 2, (Furniture.Oak, "#C8925A"), (Teal, "#3F6B4E"))),
        ("0107_02", Dyed("0107", 2, 1, 3, (Furniture.Walnut, Furniture.Oak))),
        ("0107_03", Dyed("0107", 2, 1, 4, (Furniture.Walnut, "#3B3350"))),
        ("0107_09", Dyed("0107", 2, 1, 4, (Furniture.Walnut, "#96683F"))),
        ("0109_02", new("", "", 1, 1, 2, Gramophone)),
        ("0109_03", new("", "", 1, 2, 1, Organ)),
        ("0110_02", new("", "", 1, 1, 3, Telescope)),
        ("0110_03", Dyed("0110", 1, 1, 4, (Furniture.Walnut, "#3F6B4E"))),
        ("0110_04", new("", "", 1, 1, 3, ShadowLamp)),
        ("0110_18", Dyed("0201", 1, 1, 1)),
        ("0201_02", new("", "", 1, 1, 1, Cups)),
        ("0201_03", Dyed("0203", 2, 2, 0, ("#4B3F7E", "#A89A86"), ("#8E80C8", "#CFC4B2"))),
        ("0201_04", new("", "", 1, 1, 1, StarJar)),
        ("0202_02", Dyed("0202", 3, 3, 0, (Wax, Cream), (Teal, "#C9AE78"))),
        ("0202_03", Dyed("0202", 3, 2, 0, (Wax, "#4A1F2B"), (Teal, "#8E3A34"))),
        ("0501_02", Dyed("0501", 2, 1, 3, (Furniture.Oak, Wax))),
        ("0501_03", Dyed("0501", 2, 1, 3, (Furniture.Oak, Furniture.DarkWood))),
        ("0501_04", Dyed("0501", 2, 1, 3, (Furniture.Oak, "#D0A06A"), ("#1B4C58", "#4E8078"))),
        ("0501_08", Dyed("0502", 2, 1, 2)),
        ("0502_02", Dyed("0502", 2, 1, 2, (Brass, Furniture.Oak), ("#4A2E2C", "#24423C"))),
        ("0502_03", Dyed("0502", 2, 1, 2, ("#4A2E2C", Navy))),
        ("0601_02", Dyed("0601", 1, 1, 2, (Brass, "#B9673F"))),
        ("0601_03", Dyed("0601", 2, 2, 2, (Brass, "#8C93B8"))),
        ("0602_02", Dyed("0602", 2, 1, 1)),
        ("0701_02", Dyed("0701", 2, 2, 2)),
        ("0701_03", Dyed("0701", 2, 2, 2)),
        ("9901_01", new("", "", 2, 2, 3, GuardianStone)),
    ];

    /// The first piece of a kind with other colours: each also gives its light and its lines.
    static FurnitureKind Dyed(string kind, double width, double depth, double height, params (string From, string To)[] dyes)
    {
        var first = GardenPackages.Kind(kind);
        return first with
        {
            Width = width,
            Depth = depth,
            Height = height,
            Make = (w, d, h, turned) => Dye(first.Make(w, d, h, turned), dyes),
        };
    }

    static string Dye(string drawing, (string From, string To)[] dyes)
    {
        foreach (var (from, to) in dyes)
        {
            drawing = drawing.Replace(InnerLine(from), InnerLine(to)).Replace(Mix(from, Glow, 0.24), Mix(to, Glow, 0.24)).Replace(from, to);
        }
        return drawing;
    }

    static string RoundTable(double width, double depth, double height, bool turned, string colour, string top) =>
        new Carpenter(turned)
            .Drum(width / 2, depth / 2, 0, 0.42, 0.12, colour)
            .Drum(width / 2, depth / 2, 0.1, 0.13, height * 0.76, colour)
            .Drum(width / 2, depth / 2, height * 0.84, Math.Min(width, depth) * 0.47, 0.14, colour)
            .Loose(width / 2, depth / 2, height * 0.98, top)
            .Finish();

    /// A rice ball under its cover, and the ring of the lamp.
    static string Supper =>
        Ellipse(0, 0, 30, 14, "#FFE6AE", "fill-opacity=\"0.35\"")
        + Ellipse(0, 2, 15, 7, Sunlit, Outline(1.2))
        + Fill("M-8,2 L0,-12 L8,2 Q0,6 -8,2Z", "#FFFFFF", Outline(1.4))
        + Fill("M-4,2 H4 V-4 H-4Z", "#2A3A30");

    static string StarChart =>
        Ellipse(0, 0, 34, 16, "none", $"stroke=\"{BrightBrass}\" stroke-width=\"1.2\"")
        + Ellipse(0, 0, 20, 9, "none", $"stroke=\"{BrightBrass}\" stroke-width=\"0.8\"")
        + Stroke("M-24,-4 L-8,5 L6,-6 L22,3", 0.9, Sunlit)
        + Circle(-24, -4, 1.8, Sunlit)
        + Circle(-8, 5, 1.8, Sunlit)
        + Circle(6, -6, 1.8, Sunlit)
        + Circle(22, 3, 1.8, Sunlit);

    static string Gramophone(double width, double depth, double height, bool turned) =>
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

    /// It is played from behind, so that the organist sees who listens.
    static string Organ(double width, double depth, double height, bool turned) =>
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

    static string Pipes(double length) =>
        string.Concat(
            Enumerable
                .Range(0, (int)(length * 32 / 7) - 1)
                .Select(i => Rectangle(6 + i * 7, 5 + Math.Abs(i - 3.5) * 1.6, 4.6, 26, 2, BrightBrass, Outline(0.8)))
        );

    static string Telescope(double width, double depth, double height, bool turned) =>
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

    /// Whoever stands behind it dances large on the wall.
    static string ShadowLamp(double width, double depth, double height, bool turned) =>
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

    static string Cups(double width, double depth, double height, bool turned)
    {
        var tray = new Carpenter(turned).Drum(width / 2, depth / 2, 0, 0.44, 0.1, "#7C2438", "#9C3A4A");
        foreach (
            var (x, y) in ((double, double)[])[(0.5, 0.24), (0.3, 0.36), (0.7, 0.36), (0.5, 0.5), (0.28, 0.62), (0.72, 0.62), (0.5, 0.76)]
        )
        {
            tray.Shape(width * x, depth * y, 0.12, "M-5,-8 H5 L4,0 Q0,2 -4,0Z", Sunlit, Stroke("M-5,-5 H5", 1.2, Teal));
        }
        return tray.Finish();
    }

    static string StarJar(double width, double depth, double height, bool turned) =>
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

    static string GuardianStone(double width, double depth, double height, bool turned) =>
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
