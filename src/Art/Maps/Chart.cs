using System.Text;

namespace Art;

/// <summary>The sea chart of a world: two sheets side by side, each 760 x 640, without the symbols of the areas.</summary>
internal static class Chart
{
    public const int Width = 760;
    public const int Height = 640;

    /// <summary>A land: its coast and what grows on it. Half = how much of the sheet's size it fills.</summary>
    private sealed record Island(double X, double Y, double HalfWidth, double HalfHeight, int Seed);

    /// <summary>The first land is drawn by hand; its river, woods and ash fields lie where its areas are.</summary>
    private static readonly (double X, double Y)[] HomeLand =
    [
        (30, 250),
        (52, 176),
        (104, 118),
        (176, 96),
        (232, 120),
        (270, 104),
        (330, 128),
        (402, 106),
        (462, 126),
        (494, 108),
        (560, 116),
        (640, 104),
        (700, 140),
        (722, 204),
        (706, 262),
        (726, 330),
        (734, 404),
        (700, 462),
        (636, 470),
        (604, 520),
        (566, 576),
        (494, 590),
        (430, 566),
        (400, 524),
        (344, 514),
        (270, 500),
        (214, 470),
        (150, 470),
        (76, 450),
        (36, 396),
        (52, 324),
    ];

    private static readonly string[] Seas = ["#5B9A97", "#5C8FA8", "#56708F"];
    private static readonly string[] Washes = ["#DFE8E2", "#BFCE93", "#DDB993", "#D3BEBD", "#E3CD97"];

    /// <summary>World 1 to 3, sheet 1 or 2.</summary>
    public static string Sheet(int world, int sheet)
    {
        string sea = Seas[world - 1];
        Island[] islands = (world, sheet) switch
        {
            (1, 1) => [new(130, 558, 46, 26, 3)],
            (1, _) => [new(300, 300, 210, 170, 11), new(600, 170, 90, 64, 12), new(610, 470, 110, 80, 13)],
            (2, 1) => [new(390, 330, 320, 220, 21), new(90, 560, 50, 30, 22)],
            (2, _) => [new(340, 310, 290, 210, 24), new(690, 540, 52, 34, 25)],
            (_, 1) => [new(200, 210, 140, 96, 31), new(520, 180, 150, 90, 32), new(250, 480, 170, 90, 33), new(590, 450, 130, 110, 34)],
            _ => [new(190, 330, 150, 170, 36), new(520, 210, 180, 110, 37), new(560, 500, 150, 80, 38)],
        };
        string land = string.Concat(islands.Select(Land));
        return Rectangle(0, 0, Width, Height, 0, sea)
            + Grain(0, 0, Width, Height, 260, world * 4 + sheet, Sunlit, 0.16)
            + Ripples(Mix(sea, Sunlit, 0.42), world * 10 + sheet)
            + (world == 1 && sheet == 1 ? Coastline(HomeLand, HomeRegions()) : "")
            + land
            + Group(Pests.PaperFish(), sheet == 1 ? 56 : 690, sheet == 1 ? 504 : 330, 0.42, -16);
    }

    /// <summary>A closed soft line through the given points.</summary>
    private static string Coast(IReadOnlyList<(double X, double Y)> points)
    {
        int count = points.Count;
        var path = new StringBuilder($"M{N(points[0].X)},{N(points[0].Y)} ");
        for (int i = 0; i < count; i++)
        {
            var (before, from, to, after) = (points[(i + count - 1) % count], points[i], points[(i + 1) % count], points[(i + 2) % count]);
            path.Append(
                $"C{N(from.X + (to.X - before.X) / 6)},{N(from.Y + (to.Y - before.Y) / 6)} "
                    + $"{N(to.X - (after.X - from.X) / 6)},{N(to.Y - (after.Y - from.Y) / 6)} {N(to.X)},{N(to.Y)} "
            );
        }
        return path + "Z";
    }

    /// <summary>An uneven ring around a point.</summary>
    private static (double X, double Y)[] Ring(Island island, int points, double uneven)
    {
        var random = new Random(island.Seed);
        return
        [
            .. Enumerable
                .Range(0, points)
                .Select(i =>
                {
                    double angle = i * Math.Tau / points;
                    double reach = 1 - uneven / 2 + random.NextDouble() * uneven;
                    return (island.X + island.HalfWidth * reach * Math.Cos(angle), island.Y + island.HalfHeight * reach * Math.Sin(angle));
                }),
        ];
    }

    /// <summary>Shallows in two lighter rings, ink, then the paper of the land with what lies on it and what rises over it.</summary>
    private static string Coastline((double X, double Y)[] points, string inside, string standing = "")
    {
        string coast = Coast(points);
        return Stroke(coast, 46, "#FFFFFF", "stroke-opacity=\"0.14\"")
            + Stroke(coast, 26, "#FFFFFF", "stroke-opacity=\"0.2\"")
            + $"<path d=\"{coast}\" fill=\"{Ink}\" stroke=\"{Ink}\" stroke-width=\"6\" transform=\"translate(1.5,3)\"/>"
            + TwoTone(coast, Page, 2.4, -4, -6)
            + Clip(coast, inside + Grain(20, 40, 730, 580, 420, 9))
            + Stroke(coast, 2.4)
            + standing;
    }

    private static string Land(Island island)
    {
        var random = new Random(island.Seed + 100);
        double size = Math.Min(1, island.HalfWidth / 200);
        var inside = new StringBuilder();
        var standing = new StringBuilder();
        (double X, double Y) Somewhere(double share) =>
            (
                island.X + (random.NextDouble() * 2 - 1) * island.HalfWidth * share,
                island.Y + (random.NextDouble() * 2 - 1) * island.HalfHeight * share
            );
        for (int i = 0; i < 2 + island.HalfWidth / 60; i++)
        {
            var (x, y) = Somewhere(0.7);
            inside.Append(Wash(x, y, 90 * size, 56 * size, Washes[random.Next(Washes.Length)], island.Seed + i));
        }
        for (int i = 0; i < 1 + island.HalfWidth / 50; i++)
        {
            var (x, y) = Somewhere(0.6);
            standing.Append(Mountain(x, y, 0.5 + size * 0.5));
        }
        for (int i = 0; i < 1 + island.HalfWidth / 30; i++)
        {
            var (x, y) = Somewhere(0.66);
            standing.Append(Places.Tree(new Depth(Page, 0.12, 1.6), x, y, 0.2 + random.NextDouble() * 0.1, "#6E9A58", island.Seed + i));
        }
        return Coastline(Ring(island, 9 + (int)(island.HalfWidth / 20), 0.26), inside.ToString(), standing.ToString());
    }

    /// <summary>Flat washes of colour and small hand-drawn signs: snow, wood, ash, fields.</summary>
    private static string HomeRegions()
    {
        const string river = "M246,110 C262,170 226,210 262,262 C296,310 240,340 236,380 C232,430 262,470 258,520";
        var drawing = new StringBuilder(
            Wash(150, 164, 146, 82, Washes[0], 3)
                + Wash(322, 424, 142, 80, Washes[1], 5)
                + Wash(92, 392, 94, 62, Washes[2], 8)
                + Wash(646, 392, 100, 72, Washes[3], 4)
                + Wash(504, 548, 116, 52, Washes[4], 7)
                + Stroke(river, 11, "#3E7C7E")
                + Stroke(river, 7.4, "#79B5AE")
        );
        foreach (
            var (x, y, size) in new[]
            {
                (262, 132, 0.8),
                (300, 150, 1),
                (500, 150, 1),
                (534, 168, 0.8),
                (466, 318, 1.1),
                (500, 330, 0.8),
                (72, 250, 0.9),
            }
        )
        {
            drawing.Append(Mountain(x, y, size));
        }
        var wood = new Depth(Page, 0.12, 1.6);
        foreach (
            var (x, y, size) in new[]
            {
                (206, 436, 0.24),
                (226, 452, 0.28),
                (438, 396, 0.26),
                (456, 412, 0.3),
                (420, 470, 0.24),
                (250, 350, 0.2),
                (560, 300, 0.26),
                (582, 312, 0.22),
                (404, 320, 0.22),
            }
        )
        {
            drawing.Append(Places.Tree(wood, x, y, size, "#6E9A58", x));
        }
        foreach (var (x, y, size) in new[] { (92, 190, 0.34), (112, 204, 0.4), (250, 214, 0.32) })
            drawing.Append(Places.Fir(wood, x, y, size));
        return drawing.ToString();
    }

    private static string Mountain(double x, double y, double size) =>
        Group(TwoTone("M-22,10 L-6,-16 L2,-8 L8,-14 L24,10Z", OldPage, 1.8, -5, -2) + Nib(-6, -14, -4, -4, -8, 4, 1, Leather), x, y, size);

    /// <summary>A wash of watercolour: an uneven edge and a second, smaller pass of the brush.</summary>
    private static string Wash(double x, double y, double halfWidth, double halfHeight, string colour, int seed)
    {
        string Pass(double share) => Coast(Ring(new(x, y, halfWidth * share, halfHeight * share, seed), 11, 0.3));
        return Fill(Pass(1), colour, "fill-opacity=\"0.6\"") + Fill(Pass(0.86), colour, "fill-opacity=\"0.7\"");
    }

    private static string Ripples(string colour, int seed)
    {
        var random = new Random(seed);
        var drawing = new StringBuilder();
        for (int i = 0; i < 60; i++)
        {
            double x = random.NextDouble() * Width;
            double y = 20 + random.NextDouble() * (Height - 40);
            drawing.Append(Nib(x, y, x + 7, y - 5, x + 14, y, 1.3, colour) + Nib(x + 14, y, x + 20, y - 4, x + 26, y, 1.1, colour));
        }
        return drawing.ToString();
    }
}
