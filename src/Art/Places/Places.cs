/*
 * Turns a Place into the layers of a battle ground, each an SVG drawing with its own movement.
 * Layers is the way in: it makes three depths from the air of the place, then calls one method for
 * each layer, and those pick their props by comparing the words of the Place. Several switches
 * have a drawing as their default, so an unknown word does not fail but draws that one. Random
 * numbers come from the seed of the place, which keeps the scenery the same for the same width.
 * Along and Clusters spread props sideways, while the base constants fix where they stand.
 */
using System.Text;

namespace Art;

/// <summary>Battle grounds in five layers, from the sky to the dark leaves in front.</summary>
internal static partial class Places
{
    /// <summary>The same stage for every place: figures stand between FloorTop and the face panels.</summary>
    private const double FloorTop = 268;
    /// <summary>
    /// This is 2 units above the floor's edge. Far props that must not show their foot add 4 to 8
    /// units, and the floor, drawn later, covers what hangs below 268.
    /// </summary>
    private const double FarBase = 266;
    /// <summary>
    /// Middle props reach 12 units below the floor's edge. The floor is painted over them, so they
    /// seem to stand behind it without a gap.
    /// </summary>
    private const double MiddleBase = 280;
    /// <summary>
    /// Wings are drawn after the floor, so this line lies on visible ground and the feet of the
    /// props show.
    /// </summary>
    private const double WingBase = 338;
    /// <summary>
    /// The bottom of the stage, where the floor, its boards and the dusk end.
    /// </summary>
    private const double Height = 640;

    /// <summary>
    /// The arguments are positional and nearly all strings, so two swapped words still compile and
    /// merely choose other scenery. The weather "pages" makes no weather layer; it lays five loose
    /// pages on the floor instead.
    /// </summary>
    public static readonly Place Town = new(
        "town",
        "夜の港町",
        "#4F8583",
        "#0D2A35",
        "#F6CF8C",
        "moon",
        "library",
        "houses",
        "stones",
        "#A48C69",
        "houses",
        "leaves",
        "pages",
        11,
        "star"
    );

    /// <summary>
    /// The sky "shafts" has neither stars nor moon; the light comes from LightShafts, which Far
    /// adds for "trunks". No inlay is given, so the path in the meadow is the only thing lying on
    /// the ground.
    /// </summary>
    public static readonly Place Forest = new(
        "forest",
        "栞の森",
        "#6C9560",
        "#14352E",
        "#E6DE93",
        "shafts",
        "trunks",
        "trees",
        "grass",
        "#6E8B4C",
        "oaks",
        "leaves",
        "sparks",
        23
    );

    /// <summary>
    /// The sky "ceiling" stops after the gradient and also makes Join set out piles of books. The
    /// wings "pillars" bring two lanterns as layers of their own.
    /// </summary>
    public static readonly Place Vault = new(
        "vault",
        "地下書庫",
        "#75648F",
        "#221D3C",
        "#E3B98C",
        "ceiling",
        "lock",
        "pillars",
        "stones",
        "#93808A",
        "pillars",
        "books",
        "pages",
        31,
        "rails"
    );

    /// <summary>
    /// The sky "moonrise" still counts as a moon sky and gets clouds, but its moon hangs low in the
    /// centre. The weather "none" matches no case and so yields no particles.
    /// </summary>
    public static readonly Place Harbour = new(
        "harbour",
        "灯火の港",
        "#5A93B4",
        "#17365A",
        "#FFC896",
        "moonrise",
        "sea",
        "ships",
        "planks",
        "#B07C4C",
        "quay",
        "ropes",
        "none",
        47
    );

    /// <summary>
    /// The words "peaks", "tower" and "firs", and "snow" as a floor, are not named in the switches
    /// that draw them but reach their defaults. A misspelt word in another place therefore brings
    /// up this snowy scenery.
    /// </summary>
    public static readonly Place Snow = new(
        "snow",
        "雪原の塔",
        "#94B3C6",
        "#24405E",
        "#F6DDBE",
        "moon",
        "peaks",
        "tower",
        "snow",
        "#D6E3E4",
        "firs",
        "twigs",
        "snow",
        53
    );

    /// <summary>
    /// Fire hangs on three words: "blaze" in Far, a Middle that starts with "burning", and exactly
    /// "burning shelves" in Wings. Each adds a flame layer beside the still drawing.
    /// </summary>
    public static readonly Place Burning = new(
        "burning",
        "燃える文庫",
        "#B65B3C",
        "#3B1622",
        "#FFBE62",
        "ceiling",
        "blaze",
        "burning ruins",
        "stones",
        "#8E604C",
        "burning shelves",
        "books",
        "embers",
        67,
        "cracks"
    );

    /// <summary>
    /// This place meets three of the tests in Join, for "rose", "ceiling" and "planks". The rose is
    /// tested first, which is why desks stand here between the piles of books.
    /// </summary>
    public static readonly Place Hall = new(
        "library-hall",
        "大閲覧室",
        "#3F6F68",
        "#0F2F38",
        "#E9C58A",
        "ceiling",
        "rose",
        "arches",
        "planks",
        "#A87A4C",
        "shelves",
        "books",
        "pages",
        41,
        "carpet"
    );

    /// <summary>
    /// Static fields are set in the order they are written, so this array must stay below the
    /// places; above them it would be filled with nulls. A new place has to be added here as well.
    /// </summary>
    public static readonly Place[] All = { Town, Forest, Vault, Harbour, Snow, Burning, Hall };

    /// <summary>Back to front: sky, far shapes, middle, floor, lamp light, near wings, weather, dark front.</summary>
    public static IEnumerable<StageLayer> Layers(Place place, double width)
    {
        // The second value is the share of air mixed into a colour, and the third the width of the
        // outline. A line of 0 makes Depth.Edge empty, so far shapes have no outline.
        var far = new Depth(place.Air, 0.76, 0);
        var middle = new Depth(place.Air, 0.5, 0.9);
        // Almost no air and the heaviest line: this depth serves both the wings and the props of
        // Join.
        var near = new Depth(place.Air, 0.06, 2.3);
        // Move falls from 14 at the sky to 5 at the middle, is not given for the floor, and goes
        // on from -4 to -16 at the front. A new layer needs a value between those of its
        // neighbours to keep that order.
        yield return new("sky", Sky(place, width), Move: 14);
        // The prefix test catches "moon" as well as "moonrise".
        if (place.Sky.StartsWith("moon"))
            yield return new("clouds", Clouds(place, width), Move: 12, Drift: (2.5, 0));
        // Far gives several landmarks a copy of this depth with less mist, for example 0.5 for the
        // library, so that they stand out from the shapes around them at 0.76.
        yield return new("far", Far(place, far, width), Move: 9);
        // The fire is a layer of its own because only it has a flare. The flare's height equals
        // the foot of the flames, so both must change together.
        if (place.Far == "blaze")
            yield return new("far-fire", Blaze(width / 2, FarBase + 4, 330, 84, place.Seed, 0.3), Move: 8, Flare: (0, FarBase + 4));
        // For "houses", Middle leaves out those whose centre falls within 120 of the middle of the
        // stage; the other cases keep it clear by their fixed positions or through Clusters.
        yield return new("middle", Middle(place, middle, width), Move: 5);
        // These flames take the same Move as the ruins, so the two stay together. Their seeds
        // differ, which gives two unlike fires.
        if (place.Middle.StartsWith("burning"))
        {
            yield return new(
                "middle-fire",
                Blaze(width * 0.27, MiddleBase, 130, 96, place.Seed + 1, 0.12)
                    + Blaze(width * 0.74, MiddleBase, 130, 112, place.Seed + 2, 0.12),
                Move: 5,
                Flare: (0, MiddleBase)
            );
        }
        // The order matters: props and pages must lie on top of the floor, and the dusk comes last
        // so that it darkens them together with the ground.
        yield return new("floor", Floor(place, width) + Join(place, near, width) + LoosePages(place, width) + Dusk(width));
        // The pools follow the dusk so that it does not dim them, and they are a separate layer so
        // that only the light flickers.
        yield return new("light", Pool(width * 0.27) + Pool(width * 0.75), Flicker: true);
        yield return new("wings", Wings(place, near, width), Move: -4);
        // These layers come straight after the still wings, so lanterns and flames are painted
        // over them.
        foreach (var layer in WingsThatMove(place, width))
            yield return layer;
        // An empty drawing gives no layer, which is what happens for "pages" and "none". Positive
        // Y points down, so in Wind snow falls at 26 a second while embers rise at 34.
        if (Weather(place, width) is { Length: > 0 } weather)
            yield return new("weather", weather, Move: -6, Drift: Wind(place), Flicker: place.Weather == "sparks");
        yield return new("front", Front(place, width), Move: -16);
    }

    /// <summary>The front third of the floor lies in the dark, so that the figures before it count for more.</summary>
    private static string Dusk(double width)
    {
        // The fill finds its gradient by id, so each drawing asks for a new one. The dark grows
        // from nothing at 400 to 0.62 at the bottom.
        string id = NextId();
        return "<defs>"
            + LinearGradient(id, (0, Palette.Night, 0), (1, Palette.Night, 0.62))
            + "</defs>"
            + Rectangle(0, 400, width, Height - 400, 0, $"url(#{id})");
    }

    /// <summary>Lamplight on the ground, one pool for each side of a fight.</summary>
    private static string Pool(double x) =>
        Ellipse(x, 404, 290, 92, SoftGlow, "fill-opacity=\"0.85\"") + Ellipse(x, 404, 180, 54, SoftGlow, "fill-opacity=\"0.5\"");

    /// <summary>1 sky</summary>
    private static string Sky(Place place, double width)
    {
        // The gradient runs from the sky's top colour through the air to the horizon. Its stops
        // are fractions of the 320 high rectangle below, not of the visible sky.
        string id = NextId();
        var drawing = new StringBuilder(
            "<defs>"
                + LinearGradient(
                    id,
                    (0, place.SkyTop, 1),
                    (0.4, Mix(place.SkyTop, place.Air, 0.55), 1),
                    (0.72, place.Air, 1),
                    (0.9, Mix(place.Air, place.Horizon, 0.72), 1),
                    (1, place.Horizon, 1)
                )
                + "</defs>"
        );
        // The sky goes on 52 units behind the floor. At the floor's edge the gradient has reached
        // 268 / 320, about 0.84, so the pure horizon colour stays hidden.
        drawing.Append(Rectangle(0, 0, width, 320, 0, $"url(#{id})"));
        // Indoor places and the forest end here, before stars and moon are drawn.
        if (place.Sky is "ceiling" or "shafts")
            return drawing.ToString();
        // Each star takes four numbers in a fixed order: x, y, radius, opacity. One more draw in
        // between would shift all the stars after it.
        var random = new Random(place.Seed);
        for (int i = 0; i < 40; i++)
        {
            drawing.Append(
                Circle(
                    random.NextDouble() * width,
                    random.NextDouble() * 130,
                    0.6 + random.NextDouble() * 1.1,
                    Sunlit,
                    $"fill-opacity=\"{N(0.3 + random.NextDouble() * 0.6)}\""
                )
            );
        }
        // The rising moon stands in the middle of the width, between the lighthouse at 0.36 and
        // the ships from 0.66 on; the usual one hangs high, right of the centre.
        drawing.Append(place.Sky == "moonrise" ? Scenery.Moon(width * 0.5, 214, 50) : Scenery.Moon(width * 0.61, 88, 42));
        return drawing.ToString();
    }

    /// <summary>
    /// Positions are fixed shares of the width and use no random numbers, so the clouds sit alike
    /// under each moon sky. Only their colour follows the place, halfway between the top of the sky
    /// and the air.
    /// </summary>
    private static string Clouds(Place place, double width) =>
        string.Concat(
            new[] { (0.16, 76, 1.0), (0.47, 118, 1.2), (0.78, 62, 0.9), (0.9, 132, 1.25) }.Select(cloud =>
                Cloud(width * cloud.Item1, cloud.Item2, cloud.Item3, Mix(place.SkyTop, place.Air, 0.5))
            )
        );

    /// <summary>
    /// The streaks along the underside are mixed from the given colour, so they suit whatever
    /// colour the caller passes.
    /// </summary>
    public static string Cloud(double x, double y, double size, string colour) =>
        Group(
            Fill(
                "M-60,10 C-74,8 -72,-8 -56,-8 C-54,-22 -32,-26 -24,-14 C-16,-30 14,-30 18,-12 "
                    + "C30,-20 46,-14 46,-4 C62,-6 66,10 50,10Z",
                colour,
                "fill-opacity=\"0.88\""
            )
                + Nib(-50, 4, -30, 8, -6, 2, 1, Mix(colour, Sunlit, 0.5))
                + Nib(4, 5, 22, 8, 40, 2, 0.8, Mix(colour, Sunlit, 0.5)),
            x,
            y,
            size
        );

    /// <summary>2 far shapes: two thirds air, no line</summary>
    private static string Far(Place place, Depth depth, double width) =>
        place.Far switch
        {
            "library" => Along(width, 70, place.Seed, (x, i, random) =>
                Scenery.House(
                    x,
                    FarBase,
                    34 + random.Next(26),
                    44 + random.Next(56),
                    30 + random.Next(46),
                    "#9B8F78",
                    "#2C6570",
                    place.Air,
                    depth.Mist,
                    place.Seed + i
                )
            ) + Library(depth with { Mist = 0.5 }, width * 0.37, FarBase),
            "trunks" => Along(width, 46, place.Seed, (x, i, random) => Trunk(depth, x, FarBase + 6, 12 + random.Next(12)))
                + GreatTree(depth with { Mist = 0.3 }, width / 2 - 14, FarBase + 8)
                + Canopy(depth, width, 64, "#3F6B4E", place.Seed)
                + LightShafts(width),
            "end" => EndWall(depth, width, place.Seed),
            "rose" => EndWall(depth, width, place.Seed) + RoseWindow(depth, width / 2, 150, 62),
            "lock" => GreatLock(depth with { Mist = 0.42 }, width / 2, 150),
            "blaze" => BookTower(depth with { Mist = 0.26 }, width / 2, FarBase + 4, place.Seed),
            "sea" => Sea(place, width)
                + Lighthouse(depth, width * 0.36, 236, 0.9)
                + Ship(depth, width * 0.66, 246, 0.42)
                + Ship(depth, width * 0.74, 244, 0.3),
            _ => Along(width, 150, place.Seed, (x, i, random) =>
                Peak(depth, x + 50, FarBase + 6, 150 + random.Next(60), 90 + random.Next(76))
            ),
        };

    /// <summary>3 middle: one third air, line 1; its centre stays free</summary>
    private static string Middle(Place place, Depth depth, double width) =>
        place.Middle switch
        {
            "houses" => Along(width, 132, place.Seed * 3, (x, i, random) =>
                Calm(x + 50, width, 120)
                    ? ""
                    : Scenery.House(
                        x,
                        MiddleBase,
                        84 + random.Next(24),
                        76 + random.Next(28),
                        56 + random.Next(26),
                        "#D8BD8E",
                        new[] { "#2F6E74", "#A4553A", "#5B4A78" }[i % 3],
                        place.Air,
                        depth.Mist,
                        place.Seed * 3 + i
                    )
            ),
            "trees" => Clusters(width, 58, place.Seed, (x, i, random) =>
                Tree(
                    depth,
                    x,
                    MiddleBase + 2 + i % 2 * 6,
                    0.8 + random.NextDouble() * 0.6,
                    i % 3 == 1 ? "#B98A3E" : "#4C7F4E",
                    place.Seed + i
                )
            ),
            "arches" => ArchRow(depth, width, place.Seed),
            "burning ruins" => Ruin(depth, width, place.Seed, 1) + Ruin(depth, width, place.Seed + 2, -1),
            "pillars" => Pillar(depth, width * 0.15, 1)
                + Pillar(depth, width * 0.29, 0.86)
                + Pillar(depth, width * 0.75, 0.86)
                + Pillar(depth, width * 0.88, 1),
            "ships" => Ship(depth, width * 0.2, 276, 1) + Ship(depth, width * 0.83, 276, 1.12),
            _ => Clusters(width, 44, place.Seed, (x, i, random) => Fir(depth, x, MiddleBase + 2, 0.7 + random.NextDouble() * 0.7))
                + BeaconTower(depth, width * 0.44, MiddleBase + 2, 1),
        };

    /// <summary>4 floor</summary>
    private static string Floor(Place place, double width)
    {
        // A darker ground for stones and planks, which shows wherever they leave a joint. Meadow
        // and SnowField paint their own full ground and do not need it.
        string under = Rectangle(0, FloorTop, width, Height - FloorTop, 0, Mix(place.FloorColour, Deep, 0.55));
        string floor = place.Floor switch
        {
            "stones" => under + Scenery.Stones(FloorTop, Height, width, place.FloorColour, place.Air, place.Seed + 5, width / 2),
            "planks" => under + Planks(place, width),
            "grass" => Meadow(place, width),
            _ => SnowField(place, width),
        };
        // The inlay follows the floor so that it lies on top of it, and it is centred on the
        // stage.
        return floor + Inlay(place, width / 2);
    }

    /// <summary>Flat signs on the floor, quiet enough to stand on.</summary>
    private static string Inlay(Place place, double middle)
    {
        // Inlay colours are mixed with the air by hand, since no Depth is passed to the floor.
        string Tone(string colour, double mist) => Mix(colour, place.Air, mist);
        // A strip whose edges run towards a point at height 214, like the boards in Planks. The
        // factors 54 and 426 are FloorTop and Height less 214, so they must follow those
        // constants. A right edge of 0.52 lies about 28 from the middle at the top and 222 at the
        // bottom.
        string Band(double left, double right) =>
            $"M{N(middle + left * 54)},{FloorTop} H{N(middle + right * 54)} L{N(middle + right * 426)},{Height} H{N(middle + left * 426)}Z";
        switch (place.Inlay)
        {
            // Brass borders lie just inside the carpet's edges. The signs grow as they come nearer
            // and are scaled twice as wide as high, which lays them flat on the floor.
            case "carpet":
                return Fill(Band(-0.52, 0.52), Tone("#7C3A36", 0.3))
                    + Fill(Band(-0.47, -0.43) + Band(0.43, 0.47), Tone(Brass, 0.3))
                    + string.Concat(
                        new[] { (318, 0.3), (392, 0.5), (506, 0.8) }.Select(sign =>
                            $"<g transform=\"translate({N(middle)},{sign.Item1}) scale({N(sign.Item2 * 2)},{N(sign.Item2)})\">{Fill("M0,-34 L40,0 L0,34 L-40,0Z", Tone("#5A2A30", 0.3))}{Star(0, 0, 17, Tone(Brass, 0.3))}</g>"
                        )
                    );
            case "rails":
                return string.Concat(
                        Enumerable
                            .Range(0, 11)
                            .Select(i =>
                            {
                                // The square spreads the sleepers out towards the viewer: they
                                // start at 276, the next comes 3.6 lower, and the last lies at
                                // 636.
                                double y = FloorTop + 8 + i * i * 3.6;
                                // The same vanishing height of 214 keeps the sleepers in step with
                                // the rails. At 0.4 they stick out past the rails, whose outer
                                // edge is at 0.33.
                                double half = (y - 214) * 0.4;
                                return Rectangle(middle - half, y, half * 2, 3 + i * 1.3, 2, Tone("#5F4638", 0.34));
                            })
                    ) + Fill(Band(-0.33, -0.29) + Band(0.29, 0.33), Tone("#A9B0BC", 0.2));
            case "cracks":
                // One path serves both cracks, stroked wide and dark first, then thin and bright
                // for the glow inside. The negative scale mirrors the second, so the long arms of
                // both run outwards; the height uses the absolute value so that it is not turned
                // upside down.
                const string crack = "M0,0 L-34,10 L-20,20 L-88,40 L-70,54 L-170,84 M-20,20 L30,34 L14,48 L96,74 M-70,54 L-36,72 L-58,96";
                return string.Concat(
                    new[] { (-300, 330, 1.1), (300, 430, -1.6) }.Select(at =>
                        $"<g transform=\"translate({N(middle + at.Item1)},{at.Item2}) scale({N(at.Item3)},{N(Math.Abs(at.Item3))})\">{Stroke(crack, 5, Tone("#5A2E2A", 0.2))}{Stroke(crack, 1.5, Tone(Lamp, 0.3))}</g>"
                    )
                );
            case "star":
                // The star is drawn upright and round, then pressed to 0.3 of its height, so the
                // ring of radius 250 covers only 75 units up and down from 420. A single point is
                // drawn and repeated at quarter turns.
                return $"<g transform=\"translate({N(middle)},420) scale(1,0.3)\">"
                    + Circle(0, 0, 250, "none", Outline(16, Tone("#6E6450", 0.2)))
                    + string.Concat(
                        Enumerable
                            .Range(0, 4)
                            .Select(i =>
                                Group(
                                    Fill("M0,-226 L26,-26 H-26Z", Tone("#6E6450", 0.24)) + Fill("M0,-226 V-26 H-26Z", Tone("#C9B48A", 0.2)),
                                    0,
                                    0,
                                    1,
                                    i * 90
                                )
                            )
                    )
                    + "</g>";
            // Places without an inlay land here, and the empty text lets Floor append the result
            // without a test.
            default:
                return "";
        }
    }

    /// <summary>Boards run towards the vanishing point, 54 above the far edge of the floor.</summary>
    private static string Planks(Place place, double width)
    {
        // Floor lines meet at this height. It must stay above FloorTop, because the length of a
        // board is derived from the distance between them and would be zero if they were equal.
        const double vanish = 214;
        var drawing = new StringBuilder();
        var random = new Random(place.Seed);
        double middle = width / 2;
        // Left and right are slopes, not positions: the sideways distance from the middle for each
        // unit below the vanishing point. A board 0.3 wide measures about 16 at the floor's far
        // edge and 128 at the bottom.
        string Board(double left, double right, double top, double bottom) =>
            $"M{N(middle + left * (top - vanish))},{N(top)} L{N(middle + right * (top - vanish))},{N(top)} "
            + $"L{N(middle + right * (bottom - vanish))},{N(bottom)} L{N(middle + left * (bottom - vanish))},"
            + $"{N(bottom)}Z";
        // The slope at which a board meets the side of the stage right at the far edge. Lower down
        // the boards fan out past the sides, so the floor has no bare corners.
        double reach = middle / (FloorTop - vanish);
        for (double across = -reach; across < reach; across += 0.3)
        {
            double top = FloorTop;
            while (top < Height)
            {
                // Boards grow longer as they come nearer: from 268 the first is 27 to 75 units
                // long. The minimum ends the last one exactly at Height, which also ends the loop.
                double bottom = Math.Min(Height, top + (top - vanish) * (0.5 + random.NextDouble() * 0.9));
                // The air thins from 0.62 at the far edge to nothing about 118 units further down,
                // and the clamp keeps it at 0 from there on.
                double mist = Math.Clamp(0.62 - (top - FloorTop) / 190, 0, 0.62);
                // About one board in three leans to the dark tone and the rest to the pale one, by
                // 10 to 20 percent, before the air is added.
                string colour = Mix(
                    Mix(place.FloorColour, random.Next(3) == 0 ? Deep : OldPage, 0.1 + random.NextDouble() * 0.1),
                    place.Air,
                    mist
                );
                // The whole board is laid in shade first, then a slightly smaller one in its own
                // colour; the rim left over is the joint.
                drawing.Append(
                    Fill(Board(across, across + 0.3, top, bottom), Shade(colour))
                        + Fill(Board(across + 0.012, across + 0.275, top + 1, bottom - (bottom - top) * 0.025), colour)
                );
                // Only boards that start below 330 get nails. Their x follows the same slopes as
                // the board, so they stay near its edges as it widens.
                if (top > 330)
                {
                    foreach (double edge in new[] { 0.04, 0.25 })
                        drawing.Append(Circle(middle + (across + edge) * (bottom - 9 - vanish), bottom - 9, 2.2, Shade(Shade(colour))));
                }
                top = bottom;
            }
        }
        return drawing.ToString();
    }

    private static string Meadow(Place place, double width)
    {
        var drawing = new StringBuilder();
        var random = new Random(place.Seed);
        double middle = width / 2;
        for (int band = 0; band < 7; band++)
        { // each band of grass is nearer, clearer and taller
            // The square sets the bands further apart the nearer they are: 268, 275, 297 and so
            // on, down to about 527.
            double y = FloorTop + band * band * 7.2;
            // The last band comes out a hair below zero through rounding, so the colour further
            // down holds it at 0.
            double mist = 0.6 - band * 0.1;
            // Each band is filled down to the bottom of the stage and overlaps the earlier ones,
            // so the bands must be drawn from far to near.
            var edge = new StringBuilder($"M0,{Height} V{N(y)} ");
            double step = 9 + band * 5;
            // One curve is one blade, 9 wide in the farthest band and 39 in the nearest. The last
            // may run past the right side, which closes the band without a gap.
            for (double x = 0; x < width; x += step)
                edge.Append($"q{N(step * 0.3)},{N(-step * (0.5 + random.NextDouble() * 0.5))} {N(step)},0 ");
            drawing.Append(Fill(edge + $"V{Height}Z", Mix(Mix(place.FloorColour, Deep, band % 2 * 0.1), place.Air, Math.Max(0, mist))));
        }
        // The path widens from 44 units at the far end to 530 at the bottom. It goes over the
        // grass bands but under the tufts.
        string path =
            $"M{N(middle - 34)},{FloorTop + 4} C{N(middle + 60)},{FloorTop + 60} {N(middle - 260)},"
            + $"{FloorTop + 130} {N(middle - 240)},{Height} H{N(middle + 290)} C{N(middle + 190)},{FloorTop + 170} "
            + $"{N(middle + 130)},{FloorTop + 70} {N(middle + 10)},{FloorTop + 4}Z";
        drawing.Append(TwoTone(path, Mix("#B59A66", place.Air, 0.22), 0, 0, 9));
        for (int i = 0; i < 70; i++)
        {
            double y = 300 + random.NextDouble() * 320;
            // Size grows with nearness: about 0.4 at the far limit of 300, 1 at 410 and 2.1 at
            // 620.
            double size = (y - 220) / 190;
            double x = random.NextDouble() * width;
            string blade = Mix(place.FloorColour, i % 2 == 0 ? Night : Glow, 0.3);
            drawing.Append(
                Nib(x, y, x - 3 * size, y - 9 * size, x - 8 * size, y - 15 * size, 1.5 * size, blade)
                    + Nib(x + 2, y, x + 3 * size, y - 10 * size, x + 4 * size, y - 19 * size, 1.5 * size, blade)
            );
            // Eight of the seventy tufts carry a flower, set at the tip of the right blade.
            if (i % 9 == 0)
                drawing.Append(Circle(x + 4 * size, y - 20 * size, 3 * size, BrightBrass, $"stroke=\"{Ink}\" stroke-width=\"{N(size)}\""));
        }
        return drawing.ToString();
    }

    private static string SnowField(Place place, double width)
    {
        // A plain ground goes down first, so that no sky shows above the first drift or in the
        // dips between drifts.
        var drawing = new StringBuilder(Rectangle(0, FloorTop, width, Height - FloorTop, 0, Mix(place.FloorColour, place.Air, 0.4)));
        var random = new Random(place.Seed);
        for (int i = 0; i < 6; i++)
        { // drifts: long soft backs, each with a blue shade below the ridge
            // The ridges lie at 274, 285, 318, 373, 450 and 549, crowded in the distance and wide
            // apart in front. Each drift covers the lower part of those before it.
            double y = FloorTop + 6 + i * i * 11;
            double rise = 8 + i * 4;
            double shift = random.Next(-120, 120);
            string drift =
                $"M-20,{Height} V{N(y + rise)} C{N(width * 0.2 + shift)},{N(y - rise)} {N(width * 0.42 + shift)},"
                + $"{N(y + rise * 1.6)} {N(width * 0.62)},{N(y + rise * 0.4)} S{N(width * 0.9)},{N(y - rise)} "
                + $"{N(width + 20)},{N(y + rise)} V{Height}Z";
            // The air sinks from 0.36 to 0.01 over the six drifts; the maximum would hold it at 0
            // if more were added.
            string colour = Mix(place.FloorColour, place.Air, Math.Max(0, 0.36 - i * 0.07));
            // The same outline is filled twice, first bluish, then in snow colour moved down by 4
            // to 12 units. The strip left uncovered at the top forms the shade.
            drawing.Append(Fill(drift, Mix(colour, "#5F86A0", 0.34)) + Fill(drift, colour, $"transform=\"translate(0,{N(4 + i * 1.6)})\""));
        }
        for (int i = 0; i < 9; i++)
        { // somebody was here, on two left feet
            // Here depth is a plain number from 0 in the distance to about 0.89 in front, not a
            // Depth. It spreads the prints, enlarges them and widens the stride.
            double depth = i / 9.0;
            double y = 318 + depth * depth * 300;
            // The sine makes the trail wander between 0.32 and 0.56 of the width.
            double x = width * (0.44 + 0.12 * Math.Sin(i * 0.8));
            double size = 0.5 + depth * 1.5;
            drawing.Append(Ellipse(x + (i % 2) * 12 * size, y, 6 * size, 2.6 * size, Mix(place.FloorColour, "#5F86A0", 0.5)));
        }
        return drawing.ToString();
    }

    /// <summary>5 things stand in groups before the join between floor and middle</summary>
    private static string Join(Place place, Depth near, double width) => Clusters(width, 34, place.Seed + 9, (x, i, random) => place.Floor
            == "snow"
                ? Heap(x, 288 + i % 2 * 6, 0.5 + random.NextDouble() * 0.8, Mix(place.FloorColour, place.Air, 0.18))
            : place.Far == "rose"
                ? (i % 2 == 0 ? ReadingDesk(near, x, 300, 1.25) : BookPile(near, x, 294, 1 + random.Next(6), 0.8, place.Seed + i))
            : place.Sky == "ceiling"
                ? BookPile(near, x, 290 + i % 2 * 8, 1 + random.Next(8), 0.7 + random.NextDouble() * 0.5, place.Seed + i)
            : place.Floor == "planks"
                ? (
                    i % 3 == 0 ? Barrel(x, 294, 0.9)
                    : i % 3 == 1 ? Scenery.Crate(x, 290 + i % 2 * 6, 1)
                    : Bollard(near, x, 288)
                )
            : i % 4 == 3 && place.Floor == "stones" ? Scenery.Crate(x, 290, 0.9)
            : Scenery.Bush(
                x,
                287,
                0.5 + random.NextDouble() * 0.7,
                Mix(i % 2 == 0 ? "#3F7A62" : "#4E8A5E", place.Air, 0.15),
                place.Seed + i
            ));

    /// <summary>6 near wings: the sides of the stage</summary>
    private static string Wings(Place place, Depth depth, double width)
    {
        // The shadows come first so that the props of both sides stand on them.
        string shade = Ellipse(20, WingBase, 190, 16, GroundShadow) + Ellipse(width - 20, WingBase, 190, 16, GroundShadow);
        // The switch binds more tightly than the plus, so it looks at the word alone and its
        // result is then added to the shadows.
        return shade
            + place.Wings switch
            {
                "houses" => Scenery.House(-70, 330, 170, 190, 96, "#E3C896", "#23646B", place.Air, depth.Mist, 52)
                    + Scenery.House(width - 106, 330, 180, 200, 96, "#E3C896", "#93443A", place.Air, depth.Mist, 58)
                    + Scenery.Bush(104, 340, 1, "#3F7A62", 4)
                    + Scenery.Bush(width - 106, 340, 1.1, "#4E8A5E", 5)
                    + Scenery.LampPost(128, 368, 1.35),
                "oaks" => Canopy(depth, width, 36, "#2F5F45", place.Seed + 3)
                    + Oak(depth, 46, WingBase + 8, 1, true)
                    + Oak(depth, width - 40, WingBase + 8, -1, false)
                    + Mushroom(depth, 132, WingBase + 14, 1)
                    + Mushroom(depth, width - 140, WingBase + 20, 0.8),
                "pillars" => Pillar(depth, 26, 1.5)
                    + Pillar(depth, width - 20, 1.5)
                    + BookCart(depth, 158, WingBase + 12, place.Seed)
                    + Scenery.Crate(width - 150, WingBase + 10, 1.3)
                    + Scenery.Crate(width - 118, WingBase + 20, 1.1),
                "shelves" => TallShelf(depth, -46, 160, place.Seed)
                    + TallShelf(depth, width - 114, 160, place.Seed + 4)
                    + Ladder(depth, 128, WingBase + 8, 250),
                "burning shelves" => TallShelf(depth, -46, 160, place.Seed) + TallShelf(depth, width - 114, 160, place.Seed + 4),
                "quay" => Scenery.House(-70, 332, 168, 176, 92, "#D9C49C", "#2F5F86", place.Air, depth.Mist, 41)
                    + Scenery.LampPost(126, 372, 1.35)
                    + Mast(depth, width - 60, WingBase + 4)
                    + Barrel(width - 132, WingBase + 12, 1.25)
                    + Scenery.Crate(width - 92, WingBase + 16, 1.25),
                _ => Fir(depth, 30, WingBase + 8, 2.3)
                    + Fir(depth, 112, WingBase + 16, 1.3)
                    + Fir(depth, width - 34, WingBase + 8, 2.5)
                    + Fir(depth, width - 122, WingBase + 18, 1.2)
                    + Scenery.LampPost(168, 372, 1.2),
            };
    }

    private static IEnumerable<StageLayer> WingsThatMove(Place place, double width)
    {
        // There is no default: other wings yield nothing, and Layers then goes straight on to the
        // weather.
        switch (place.Wings)
        {
            // The two lanterns hang at different heights, 70 and 96, so that the sides do not
            // mirror each other.
            case "shelves" or "pillars":
                yield return StageLayer.Lantern(width * 0.2, 70, 0.5);
                yield return StageLayer.Lantern(width * 0.8, 96, 0.5);
                break;
            case "burning shelves":
                // Move is the same as for the still wings, so the flames stay on their shelves,
                // and the flare again shares the height of their foot.
                yield return new(
                    "near-fire",
                    Blaze(44, WingBase + 10, 170, 150, place.Seed + 5, 0, 2.3)
                        + Blaze(width - 40, WingBase + 10, 170, 176, place.Seed + 6, 0, 2.3),
                    Move: -4,
                    Flare: (0, WingBase + 10)
                );
                break;
        }
    }

    /// <summary>How the weather travels, in units a second.</summary>
    private static (double X, double Y) Wind(Place place) =>
        place.Weather switch
        {
            "snow" => (-9, 26),
            "embers" => (7, -34),
            _ => (3, -5),
        };

    /// <summary>7 weather</summary>
    private static string Weather(Place place, double width)
    {
        var drawing = new StringBuilder();
        // The offset separates the weather from the stars, which start from the bare seed and
        // would otherwise begin with the same numbers.
        var random = new Random(place.Seed + 77);
        // Other words count 0, so the loop does not run and the empty result tells Layers to leave
        // the weather out.
        int count = place.Weather switch
        {
            "snow" => 90,
            "embers" => 60,
            "sparks" => 22,
            _ => 0,
        };
        for (int i = 0; i < count; i++)
        {
            double x = random.NextDouble() * width;
            double y = random.NextDouble() * 560;
            double size = 0.7 + random.NextDouble();
            // The last arm is reached only for "sparks", since any other unlisted word has no
            // particles. It squeezes y into 130 to 466, which keeps the sparks out of the upper
            // sky.
            drawing.Append(
                place.Weather switch
                {
                    "snow" => Circle(x, y, 2.4 * size, Sunlit, "fill-opacity=\"0.85\""),
                    "embers" => Fill(
                        $"M{N(x)},{N(y)} l{N(3 * size)},{N(-5 * size)} l{N(2 * size)},{N(4 * size)}Z",
                        i % 3 == 0 ? BrightBrass : Lamp
                    ),
                    _ => Circle(x, 130 + y * 0.6, 14 * size, SoftGlow) + Circle(x, 130 + y * 0.6, 2 * size, BrightBrass),
                }
            );
        }
        return drawing.ToString();
    }

    /// <summary>
    /// The remainder scatters the pages without random numbers: the heights are 360, 427, 494, 371
    /// and 438, at even steps across the width, with each turned 37 degrees further than the last.
    /// </summary>
    private static string LoosePages(Place place, double width) =>
        place.Weather == "pages"
            ? string.Concat(Enumerable.Range(0, 5).Select(i => LoosePage(width * (0.14 + 0.18 * i), 360 + i * 67 % 190, 0.8, i * 37 - 30)))
            : "";

    /// <summary>
    /// SVG applies the rightmost step first: the page is turned, then pressed to half its height,
    /// then moved. In another order it would no longer look flat on the floor. The dark copy,
    /// shifted by 3 and 6, is its shadow.
    /// </summary>
    private static string LoosePage(double x, double y, double size, double turn) =>
        $"<g transform=\"translate({N(x)},{N(y)}) scale({N(size)},{N(size * 0.5)}) rotate({N(turn)})\">"
        + Fill("M-16,-20 L16,-22 L18,18 L-14,22Z", Night, "fill-opacity=\"0.35\" transform=\"translate(3,6)\"")
        + Fill("M-16,-20 L16,-22 L18,18 L-14,22Z", Sunlit, $"stroke=\"{Leather}\" stroke-width=\"2\"")
        + Stroke("M-9,-11 L11,-12 M-9,-3 L12,-4 M-8,5 L12,4", 2, OldPage)
        + "</g>";

    /// <summary>8 dark front with a brass edge</summary>
    private static string Front(Place place, double width) =>
        place.Front switch
        {
            "books" => DarkBooks(0, 560, 1) + DarkBooks(width, 560, -1),
            "ropes" => DarkRope(0, 1) + DarkRope(width, -1),
            "twigs" => DarkTwig(-10, 560, 1) + DarkTwig(width + 10, 548, -1),
            _ => Scenery.Leaves(-8, 550, 1, 1) + Scenery.Leaves(width + 8, 540, 1, -1),
        };

    /// <summary>
    /// With side at -1 the drawing flips about x, so a front piece is drawn once for the left edge
    /// and used for both.
    /// </summary>
    private static string Mirror(double x, double y, int side, string inner) =>
        $"<g transform=\"translate({N(x)},{N(y)}) scale({side},1)\">{inner}</g>";

    private static string DarkBooks(double x, double y, int side)
    {
        // A book is 24 high and starts at -20, so its near end lies beyond the edge of the stage.
        string Book(double width, double top, string colour) =>
            Fill($"M-20,{top} H{width} q9,12 0,24 H-20Z", colour)
            + Fill($"M-20,{top + 5} H{width - 3} q5,7 0,14 H-20Z", "#25444B")
            + Stroke($"M-20,{top + 10} H{width - 2} M-20,{top + 14} H{width - 2}", 1, "#12303A")
            + Stroke($"M-20,{top + 1} H{width}", 1.8, "#B98A3E");
        // The bookmark is added last so that it hangs over the pile. It sits at 43 to 54, which
        // the top book, 58 wide, still covers.
        string bookmark = Fill("M43,-30 h11 V8 l-5.5,-7 l-5.5,7Z", "#5E171D") + Stroke("M43,-30 V6", 1.2, "#B98A3E");
        // The tops 44, 20, -4 and -28 are 24 apart, exactly the height of a book, so the pile
        // closes without gaps.
        return Mirror(
            x,
            y,
            side,
            Book(112, 44, "#0C2129") + Book(88, 20, "#12303A") + Book(100, -4, "#0C2129") + Book(58, -28, "#12303A") + bookmark
        );
    }

    /// <summary>A coil of mooring rope: rings on top of each other, strands marked in brass.</summary>
    private static string DarkRope(double x, int side)
    {
        var drawing = new StringBuilder();
        for (int ring = 0; ring < 5; ring++)
        {
            // Rings are laid from the bottom up, from 626 to 558, so that each covers part of the
            // one below.
            double y = 626 - ring * 17;
            // The square makes the coil narrow slowly at first and then faster: 104, 101.6, 94.4,
            // 82.4 and 65.6.
            double reach = 104 - ring * ring * 2.4;
            drawing.Append(
                Fill(EllipsePath(0, y, reach, 25), ring % 2 == 0 ? "#0C2129" : "#12303A")
                    + Stroke(
                        $"M0,{N(y + 22)} C{N(reach * 0.6)},{N(y + 21)} {N(reach * 0.92)},{N(y + 12)} {N(reach - 2)},{N(y)}",
                        1.8,
                        "#B98A3E",
                        "stroke-dasharray=\"9 5\""
                    )
            );
        }
        // The dark ellipse is the opening in the top ring and so must come last. The heights are
        // already those of the stage, which is why Mirror gets 0 for y.
        return Mirror(x, 0, side, drawing + Ellipse(0, 555, 44, 10, "#07161C"));
    }

    private static string DarkTwig(double x, double y, int side)
    {
        var drawing = new StringBuilder();
        // Four copies of one twig fan out from the same point, and the number is the turn in
        // degrees.
        foreach (double turn in new[] { -70.0, -44, -18, 6 })
        {
            var twig = new StringBuilder(Stroke("M0,0 H104", 5, "#12303A"));
            for (int i = 1; i < 10; i++)
            {
                // Needles come in pairs above and below the stem, and shorten from 19 units to 11
                // towards the tip.
                twig.Append(
                    Nib(i * 10, 0, i * 10 + 8, -8, i * 10 + 14, -20 + i, 2.6, "#0C2129")
                        + Nib(i * 10, 0, i * 10 + 8, 8, i * 10 + 14, 20 - i, 2.6, "#0C2129")
                );
            }
            drawing.Append(Group(twig + Nib(14, -1, 60, -3, 102, 0, 1, "#B98A3E"), 0, 0, 1, turn));
        }
        return Mirror(x, y, side, drawing.ToString());
    }

    /// <summary>
    /// The props share the Random that also sets their places, so an extra draw inside one moves
    /// those that follow.
    /// </summary>
    private static string Along(double width, double step, int seed, Func<double, int, Random, string> prop)
    {
        var drawing = new StringBuilder();
        var random = new Random(seed);
        int i = 0;
        // Rows start at -30 so that the left side is covered. The jitter, up to a fifth of the
        // step, is added only to the prop's place and not to x, so it does not build up along the
        // row. The index counts on even when a prop returns nothing.
        for (double x = -30; x < width; x += step)
            drawing.Append(prop(x + random.Next((int)(step * 0.2) + 1), i++, random));
        return drawing.ToString();
    }

    /// <summary>Four uneven groups, two on each side, so that the middle stays free.</summary>
    private static string Clusters(double width, double step, int seed, Func<double, int, Random, string> prop)
    {
        var drawing = new StringBuilder();
        var random = new Random(seed);
        int i = 0;
        // Thirteen props in all, so the index runs from 0 to 12, and it goes on from group to
        // group.
        foreach (var (centre, count) in new[] { (0.13, 2), (0.27, 4), (0.73, 3), (0.9, 4) })
        {
            // The group is centred on its share of the width: four props at a step of 58 stand at
            // -87, -29, 29 and 87, each moved by up to 6. Dividing by 2.0 matters, since whole
            // numbers would push groups of even size off centre.
            for (int j = 0; j < count; j++)
                drawing.Append(prop(width * centre + (j - (count - 1) / 2.0) * step + random.Next(-6, 7), i++, random));
        }
        return drawing.ToString();
    }

    /// <summary>True inside the part of the stage that must stay calm behind the fight.</summary>
    private static bool Calm(double x, double width, double half) => Math.Abs(x - width / 2) < half;

    /// <summary>Moonlight through the leaves: flat, slanting from the upper left like every light.</summary>
    private static string LightShafts(double width) =>
        string.Concat(
            new[] { (0.24, 30), (0.4, 54), (0.55, 26) }.Select(shaft =>
                Fill(
                    $"M{N(width * shaft.Item1)},40 h{shaft.Item2} L{N(width * shaft.Item1 + 130 + shaft.Item2 * 1.7)},"
                        + $"{FarBase + 6} h{N(-shaft.Item2 * 1.7)}Z",
                    Glow,
                    "fill-opacity=\"0.2\""
                )
            )
        );
}
