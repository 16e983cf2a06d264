/*
 * Draws a whole world, 1520 wide, and slides it so that the wanted sheet comes into view. Sheet
 * picks the lands, reads the area places from the master rows and paints sea, shallows and lands
 * in that order; Draw then builds a land from cliff, tinted regions, river, hills and plants.
 * Places count from (568, 320) with y upwards, so a row with x = 100 and y = 50 lies at (668,
 * 270). Seeds depend on the world and not on the sheet, which is why both halves meet at the seam.
 */
using System.Text;

namespace Art;

/// <summary>
/// The sea chart of a world by night: two sheets side by side, each 760 x 640, without the symbols of the areas. The first goes on for a little below
/// the second, or the sea would shine through between them in windows of some sizes.
/// </summary>
internal static class Chart
{
    public const int Width = 760;
    public const int Height = 640;
    public const int Overlap = 4;

    /// <summary>Where the areas' places are counted from.</summary>
    private const double Middle = 568;

    /// <summary>
    /// Coast is a ring that does not repeat its first point. Regions are painted in order, and the
    /// first must cover the whole land, because Growth looks for a region at each inland point and
    /// throws if there is none. Ridges go from far to near. River is path data, empty for a land
    /// without one.
    /// </summary>
    private sealed record Land((double X, double Y)[] Coast, Region[] Regions, Ridge[] Ridges, string River = "");

    /// <summary>A part of a land, tinted to the coast where no later one lies over it.</summary>
    private sealed record Region(double X, double Y, double HalfWidth, double HalfHeight, Country Country)
    {
        /// <summary>
        /// The limit of 0.9 ends the ellipse at about 0.95 of its half sizes, close to the inner
        /// edge of the tint, so plants keep to the ground of their country.
        /// </summary>
        public bool Has(double x, double y) => Math.Pow((x - X) / HalfWidth, 2) + Math.Pow((y - Y) / HalfHeight, 2) < 0.9;
    }

    /// <summary>A row of hills; Distance = 0 near ... 1 at the horizon.</summary>
    private sealed record Ridge(double Left, double Right, double Y, double Rise, double Distance);

    /// <summary>
    /// Ground gives each its colour and Plant its growth. Heath has no arm in either and takes the
    /// default, as would a new member until it gets its own.
    /// </summary>
    private enum Country
    {
        Heath,
        Snow,
        Wood,
        Ash,
        Sand,
        Moor,
        Meadow,
    }

    /// <summary>What lies over everything that no lamp reaches.</summary>
    private const string Dark = "#16374B";

    private const string Sea = "#245866";
    private const double CliffHeight = 14;

    /// <summary>Its regions lie around the places of the story.</summary>
    private static readonly Land HomeLand = new(
        [
            (40, 336),
            (60, 262),
            (38, 190),
            (86, 122),
            (170, 116),
            (236, 92),
            (318, 116),
            (400, 88),
            (488, 112),
            (566, 100),
            (640, 124),
            (716, 94),
            (804, 98),
            (880, 82),
            (976, 108),
            (1056, 112),
            (1100, 180),
            (1070, 256),
            (1104, 330),
            (1080, 408),
            (1004, 432),
            (930, 420),
            (862, 444),
            (836, 496),
            (800, 556),
            (720, 580),
            (640, 560),
            (566, 536),
            (500, 556),
            (420, 578),
            (336, 552),
            (252, 560),
            (150, 578),
            (70, 534),
            (66, 470),
            (30, 410),
        ],
        [
            new(560, 300, 900, 500, Country.Heath),
            new(140, 170, 250, 168, Country.Snow),
            new(900, 160, 290, 150, Country.Meadow),
            new(1020, 350, 200, 130, Country.Moor),
            new(100, 510, 190, 140, Country.Ash),
            new(420, 520, 216, 170, Country.Wood),
            new(740, 540, 200, 116, Country.Sand),
        ],
        [
            new(70, 1080, 144, 50, 1),
            new(190, 740, 290, 44, 0.5),
            new(700, 1010, 300, 38, 0.5),
            new(50, 340, 410, 38, 0),
            new(500, 880, 404, 38, 0),
        ],
        "M318,116 C330,172 268,222 330,268 C392,310 344,350 328,400 C314,450 262,470 268,560"
    );

    /// <summary>World 1 to 3, sheet 1 or 2.</summary>
    public static string Sheet(int world, int sheet)
    {
        // Any world other than 1 and 2 gets the third set. A land may cross the seam at x = 760,
        // as the island at 820 with a half width of 170 does, because both sheets draw it.
        Land[] lands = world switch
        {
            1 => [HomeLand, Island(950, 556, 80, 34, 5), Island(1336, 300, 130, 150, 11), Island(1260, 552, 90, 36, 13)],
            2 => [Island(540, 330, 490, 226, 21), Island(1270, 330, 170, 180, 24), Island(1106, 566, 60, 30, 25)],
            _ =>
            [
                Island(172, 196, 130, 92, 31),
                Island(520, 336, 170, 110, 32),
                Island(240, 490, 160, 80, 33),
                Island(820, 200, 170, 96, 34),
                Island(880, 470, 180, 100, 36),
                Island(1280, 210, 170, 110, 37),
                Island(1320, 490, 150, 80, 38),
            ],
        };
        (double X, double Y)[] places =
        [
            .. MasterRows
                .All("area_masters")
                .Where(row => row.Number("world") == world)
                .Select(static row => (Middle + row.Number("x"), Height / 2.0 - row.Number("y"))),
        ];
        // The shallows of all lands come before the first land, or those of one island would wash
        // over its neighbour. The seeds of worlds stay apart as long as a world has at most ten
        // lands.
        return Group(
            Rectangle(0, 0, Width * 2, Height, 0, Sea)
                + Ripples(world * 10)
                + string.Concat(lands.Select(Shallows))
                + string.Concat(lands.Select((land, i) => Draw(land, places, world * 10 + i)))
                + Group(Pests.PaperFish(), world == 2 ? 1040 : 1150, world == 3 ? 330 : 500, 0.42, -16),
            sheet == 1 ? 0 : -Width,
            0
        );
    }

    private static string Night(string colour, double share = 0.54) => Mix(colour, Dark, share);

    private static string Ground(Country country) =>
        country switch
        {
            Country.Snow => "#E4EEF0",
            Country.Wood => "#6F9A5C",
            Country.Ash => "#B5694A",
            Country.Sand => "#E0BC76",
            Country.Moor => "#9A779F",
            Country.Meadow => "#A9BC68",
            _ => "#BCAA70",
        };

    /// <summary>A closed soft line through the given points.</summary>
    private static string Coast(IReadOnlyList<(double X, double Y)> points)
    {
        int count = points.Count;
        var path = new StringBuilder($"M{N(points[0].X)},{N(points[0].Y)} ");
        for (int i = 0; i < count; i++)
        {
            // Each point becomes a joint of the curve. Its direction there follows the line
            // between its two neighbours, so adjoining pieces meet without a kink: before (0, 0),
            // from (60, 0) and to (120, 60) give the first control point (80, 10). The remainders
            // close the ring, and adding count keeps the index from turning negative at i = 0.
            var (before, from, to, after) = (points[(i + count - 1) % count], points[i], points[(i + 1) % count], points[(i + 2) % count]);
            path.Append(
                $"C{N(from.X + (to.X - before.X) / 6)},{N(from.Y + (to.Y - before.Y) / 6)} "
                    + $"{N(to.X - (after.X - from.X) / 6)},{N(to.Y - (after.Y - from.Y) / 6)} {N(to.X)},{N(to.Y)} "
            );
        }
        return path + "Z";
    }

    /// <summary>An uneven ring around a point.</summary>
    private static (double X, double Y)[] Ring(double x, double y, double halfWidth, double halfHeight, int points, double uneven, int seed)
    {
        // The same seed and number of points give the same reaches whatever the size, so two rings
        // of different size around one centre lie neatly inside each other. Tint relies on this
        // for its rim.
        var random = new Random(seed);
        return
        [
            .. Enumerable
                .Range(0, points)
                .Select(i =>
                {
                    double angle = i * Math.Tau / points;
                    // An uneven of 0.2 lets the reach vary from 0.9 to 1.1.
                    double reach = 1 - uneven / 2 + random.NextDouble() * uneven;
                    return (x + halfWidth * reach * Math.Cos(angle), y + halfHeight * reach * Math.Sin(angle));
                }),
        ];
    }

    /// <summary>A land whose countries and hills fall where they may.</summary>
    private static Land Island(double x, double y, double halfWidth, double halfHeight, int seed)
    {
        Country[] countries = [Country.Wood, Country.Moor, Country.Sand, Country.Snow, Country.Ash, Country.Meadow];
        double left = x - halfWidth;
        double right = x + halfWidth;
        // A small island gets a single country and no hills. For a large one the heath lies under
        // four corner regions whose countries follow each other from the seed: 21 starts at index
        // 3 and gives snow, ash, meadow and wood. A seed must not be negative, or the index would
        // be.
        bool isSmall = halfHeight < 60;
        return new(
            Ring(x, y, halfWidth, halfHeight, 9 + (int)(halfWidth / 20), 0.2, seed),
            [
                new(x, y, halfWidth * 2, halfHeight * 2, isSmall ? countries[seed % countries.Length] : Country.Heath),
                .. (isSmall ? [] : new[] { (-0.7, -0.6), (0.75, -0.5), (-0.6, 0.8), (0.7, 0.8) }).Select(
                    (at, i) =>
                        new Region(
                            x + at.Item1 * halfWidth,
                            y + at.Item2 * halfHeight,
                            halfWidth * 0.66,
                            halfHeight * 0.7,
                            countries[(seed + i) % countries.Length]
                        )
                ),
            ],
            isSmall
                ? []
                :
                [
                    new(left + halfWidth * 0.3, right - halfWidth * 0.3, y - halfHeight * 0.66, 30 + halfHeight * 0.06, 1),
                    new(left + halfWidth * 0.2, right - halfWidth * 0.3, y - halfHeight * 0.08, 30, 0.5),
                    new(left + halfWidth * 0.4, right - halfWidth * 0.3, y + halfHeight * 0.42, 24, 0),
                ]
        );
    }

    /// <summary>
    /// A stroke lies half on either side of its line, so these reach 29 and 16 out to sea; the land
    /// painted later covers the inner halves.
    /// </summary>
    private static string Shallows(Land land) =>
        Stroke(Coast(land.Coast), 58, Verdigris, "stroke-opacity=\"0.14\"")
        + Stroke(Coast(land.Coast), 32, Verdigris, "stroke-opacity=\"0.2\"");

    /// <summary>The cliff that the land stands on, the land with what lies on it, and what rises over it.</summary>
    private static string Draw(Land land, (double X, double Y)[] places, int seed)
    {
        string coast = Coast(land.Coast);
        // The margins leave room for the curve, which can swing past its points, and for the slant
        // of the hatching.
        double left = land.Coast.Min(static at => at.X) - 20;
        double right = land.Coast.Max(static at => at.X) + 20;
        double top = land.Coast.Min(static at => at.Y);
        double bottom = land.Coast.Max(static at => at.Y) + 40;
        var random = new Random(seed);
        var hatching = new StringBuilder();
        for (double x = left; x < right; x += 4 + random.NextDouble() * 5)
            hatching.Append($"M{N(x)},{N(top)} L{N(x - 3)},{N(bottom)} ");
        // The cliff is the coast's own shape, moved down and hatched; the land then covers all but
        // its lower rim. Tints, river and the glow along the shore are clipped to the coast. Hills
        // and plants are not, so they may rise above the shoreline, and they come last to stand in
        // front of it.
        return $"<g transform=\"translate(0,{N(CliffHeight)})\">"
            + Stroke(coast, 16, Mix(Sea, Ink, 0.6), "stroke-opacity=\"0.4\" transform=\"translate(0,4)\"")
            + Fill(coast, "#75605C", Outline(5))
            + Clip(coast, Stroke(hatching.ToString(), 1.6))
            + "</g>"
            + Fill(coast, Ink, Outline(4.6))
            + Clip(
                coast,
                string.Concat(land.Regions.Select((region, i) => Tint(region, seed * 7 + i)))
                    + (land.River == "" ? "" : Stroke(land.River, 14, Night("#2E6A74", 0.5)) + Stroke(land.River, 8, Night("#A9DCD8", 0.3)))
                    + Stroke(coast, 8, Glow, "stroke-opacity=\"0.34\" transform=\"translate(1,2)\"")
            )
            + Stroke(coast, 2.4)
            + string.Concat(land.Ridges.Select((row, i) => Row(row, places, seed * 5 + i)))
            + Growth(land, places, (left, right, top, bottom), seed);
    }

    /// <summary>
    /// Two rings from one seed, the smaller laid over the larger, leave a narrow rim in another
    /// shade.
    /// </summary>
    private static string Tint(Region region, int seed)
    {
        string Edge(double share) => Coast(Ring(region.X, region.Y, region.HalfWidth * share, region.HalfHeight * share, 17, 0.2, seed));
        string ground = Ground(region.Country);
        return Fill(Edge(1), Night(ground, 0.66)) + Fill(Edge(0.94), Night(ground));
    }

    /// <summary>Backs one behind the other, lit from the upper left; they rise out of the ground without a line.</summary>
    private static string Row(Ridge row, (double X, double Y)[] places, int seed)
    {
        var random = new Random(seed);
        string colour = Mix(Night("#55806C", 0.3), "#A4C4CC", row.Distance * 0.62);
        // Both gradients fade to nothing at the foot, which lets the hills grow out of the ground
        // without an edge. Each row needs ids of its own, because its colour depends on its
        // distance.
        string id = NextId();
        string shaded = NextId();
        var drawing = new StringBuilder(
            "<defs>"
                + LinearGradient(id, (0, colour, 1), (0.6, colour, 0.9), (1, colour, 0))
                + LinearGradient(
                    shaded,
                    (0, Mix(colour, Dark, 0.42), 1),
                    (0.6, Mix(colour, Dark, 0.42), 0.8),
                    (1, Mix(colour, Dark, 0.42), 0)
                )
                + "</defs>"
        );
        // For a rise of 50 the hills stand 35 to 80 apart and are 100 to 150 wide, so neighbours
        // overlap into one chain.
        for (double x = row.Left + row.Rise; x < row.Right - row.Rise; x += row.Rise * (0.7 + random.NextDouble() * 0.9))
        {
            double half = row.Rise * (1 + random.NextDouble() * 0.5);
            double rise = row.Rise * (0.7 + random.NextDouble() * 0.6);
            double y = row.Y + random.Next(-5, 6);
            double peak = x - half * 0.1;
            // Keeps hills off the area symbols. The zone reaches further below a place than above
            // it, since a hill stands up to 1.3 times the rise over its foot and would cover a
            // symbol behind it. All random numbers of this hill are drawn by now, so skipping it
            // leaves the others as they were.
            if (places.Any(place => Math.Abs(place.X - x) < 70 && y > place.Y - 30 && y < place.Y + 80))
                continue;
            string left = $"M{N(x - half)},{N(y)} Q{N(peak - half * 0.42)},{N(y - rise * 0.7)} {N(peak)},{N(y - rise)}";
            string back = $"{left} Q{N(peak + half * 0.4)},{N(y - rise * 0.8)} {N(x + half)},{N(y)}Z";
            string shade =
                $"M{N(peak)},{N(y - rise)} Q{N(peak + half * 0.4)},{N(y - rise * 0.8)} {N(x + half)},{N(y)} H{N(x + half * 0.2)} "
                + $"Q{N(x + half * 0.24)},{N(y - rise * 0.4)} {N(peak)},{N(y - rise)}Z";
            drawing.Append(
                Fill(back, $"url(#{id})")
                    + Fill(shade, $"url(#{shaded})")
                    + Nib(
                        x - half * 0.7,
                        y - rise * 0.3,
                        peak - half * 0.4,
                        y - rise * 0.86,
                        peak + half * 0.3,
                        y - rise * 0.88,
                        1.3 + row.Distance,
                        Mix(colour, Sunlit, 0.4)
                    )
            );
        }
        return drawing.ToString();
    }

    /// <summary>What grows in each country, from back to front. The areas' places stay clear.</summary>
    private static string Growth(
        Land land,
        (double X, double Y)[] places,
        (double Left, double Right, double Top, double Bottom) around,
        int seed
    )
    {
        const double across = 25;
        const double down = 17;
        var random = new Random(seed);
        var drawing = new StringBuilder();
        // The first row starts a little inland, at most 44 below the top and less on small
        // islands. A plant is shifted down by less than 12 while rows lie 17 apart, so nearer rows
        // are painted over farther ones.
        for (double row = around.Top + Math.Min(44, (around.Bottom - around.Top) * 0.2); row < around.Bottom; row += down)
        for (double column = around.Left; column < around.Right; column += across)
        {
            double x = column + random.NextDouble() * across;
            double y = row + random.NextDouble() * down * 0.7;
            double chance = random.NextDouble();
            if (!IsInland(land.Coast, x, y))
                continue;
            // Takes the last match because later regions are painted over earlier ones; the plants
            // then suit the visible ground.
            var country = land.Regions.Last(region => region.Has(x, y)).Country;
            // Away from the places anything may grow. Near one, a meadow maps its chance to 0.12
            // up to 0.56, exactly the range in which Plant gives grass or flowers and no tree. The
            // seed is drawn just for free spots, so moving a place also changes the plants after
            // it.
            if (!places.Any(place => Math.Abs(place.X - x) < 74 && y > place.Y - 30 && y < place.Y + 72))
                drawing.Append(Plant(country, x, y, chance, random.Next(1000)));
            // Some places are there for a few days only: on a meadow grass and flowers keep theirs.
            else if (country == Country.Meadow)
                drawing.Append(Plant(country, x, y, 0.12 + chance * 0.44, 0));
        }
        return drawing.ToString();
    }

    /// <summary>Far enough from the water for something to stand there.</summary>
    private static bool IsInland((double X, double Y)[] coast, double x, double y) =>
        new[] { (-16, 0), (16, 0), (0, -14), (0, 12) }.All(step => Has(coast, x + step.Item1, y + step.Item2));

    /// <summary>
    /// Counts how many sides of the coast a line to the right of the point crosses; an odd number
    /// means inside. It tests the straight sides between the points, not the drawn curve.
    /// </summary>
    private static bool Has((double X, double Y)[] coast, double x, double y)
    {
        bool isInside = false;
        for (int i = 0, before = coast.Length - 1; i < coast.Length; before = i++)
        {
            var (a, b) = (coast[i], coast[before]);
            // The first test holds when the side's ends lie on different sides of y, so the
            // division cannot be by zero, and a corner exactly at y is not counted twice. In a
            // square from 0 to 10 the point (5, 5) crosses the right side alone and is inside.
            if (a.Y > y != b.Y > y && x < (b.X - a.X) * (y - a.Y) / (b.Y - a.Y) + a.X)
                isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>
    /// The limits on chance add up from arm to arm: in snow, 0.2 gives a fir, 0.45 a drift and 0.7
    /// nothing, so 40 percent stays bare. Raising one limit takes its share from the next kind.
    /// </summary>
    private static string Plant(Country country, double x, double y, double chance, int seed)
    {
        var air = new Depth(Dark, 0.3, 1.5);
        string ground = Night(Ground(country));
        string dark = Mix(ground, Dark, 0.45);
        string light = Mix(ground, Sunlit, 0.3);
        // The last digit of the seed sets the size, from 0.2 to 0.308; a seed ending in 7 gives
        // 0.284.
        double size = 0.2 + seed % 10 * 0.012;
        string tuft =
            Nib(x - 5, y, x - 4, y - 4, x - 6, y - 8, 1, dark)
            + Nib(x, y, x, y - 6, x + 1, y - 11, 1.1, dark)
            + Nib(x + 5, y, x + 5, y - 4, x + 8, y - 7, 1, dark);
        string drift = Nib(x - 16, y, x, y - 6, x + 16, y, 1.6, light);
        return country switch
        {
            Country.Snow => chance < 0.3 ? Places.Fir(air, x, y, size * 1.3)
            : chance < 0.6 ? drift
            : "",
            Country.Wood => chance < 0.72 ? Places.Tree(air, x, y, size * 1.15, seed % 5 == 0 ? "#B98A3E" : "#4F8A50", seed) : "",
            Country.Ash => chance < 0.12 ? Stroke($"M{N(x)},{N(y)} v-16 m0,6 l-6,-8 m6,4 l6,-9", 2.4, Mix(Ink, dark, 0.3))
            : chance < 0.24 ? Nib(x - 12, y, x - 2, y + 5, x + 10, y - 2, 1.6, "#E8823E")
            : chance < 0.5 ? tuft
            : "",
            Country.Sand => chance < 0.34 ? drift
            : chance < 0.42 ? Places.Tree(air, x, y, size, "#7D9A50", seed)
            : "",
            Country.Moor => chance < 0.1 ? Places.Mushroom(air, x, y, 0.3)
            : chance < 0.2 ? Places.Tree(air, x, y, size, "#75568A", seed)
            : chance < 0.6 ? tuft
            : "",
            Country.Meadow => chance < 0.12 ? Places.Tree(air, x, y, size, "#6E9A58", seed)
            : chance < 0.4 ? tuft
            : chance < 0.56 ? Circle(x, y, 1.6, Glow) + Circle(x + 6, y + 3, 1.4, BrightWax) + Circle(x - 5, y + 4, 1.4, Sunlit)
            : "",
            _ => chance < 0.06 ? Places.Tree(air, x, y, size, "#8C9A50", seed)
            : chance < 0.44 ? tuft
            : "",
        };
    }

    private static string Ripples(int seed)
    {
        string colour = Mix(Sea, Sunlit, 0.3);
        var random = new Random(seed);
        var drawing = new StringBuilder();
        for (int i = 0; i < 160; i++)
        {
            // Spreads the ripples over both sheets at once, so one that crosses the seam goes on
            // in the other. They keep 20 away from the upper and lower edge.
            double x = random.NextDouble() * Width * 2;
            double y = 20 + random.NextDouble() * (Height - 40);
            drawing.Append(Nib(x, y, x + 7, y - 5, x + 14, y, 1.3, colour) + Nib(x + 14, y, x + 20, y - 4, x + 26, y, 1.1, colour));
        }
        return drawing.ToString();
    }
}
