/*
 * Draws one thing by its name as SVG markup around its own origin; where it goes is left to the
 * caller. Draw looks in a table of small drawing functions first, then among the kinds of
 * furniture, and turns to the icons last. Longer drawings have private methods of their own, which
 * the table's functions call. Nothing is kept between calls: scattered things start a new Random
 * from a fixed or given seed, so equal arguments scatter alike. Pieces are joined in painting
 * order, so swapping two terms of a sum changes what covers what.
 */
using System.Text;

namespace Art;

/// <summary>
/// What stands, hangs and flies in small pictures. The origin lies on the ground below the middle of a thing,
/// or where it hangs from. Icons and furniture need no line here.
/// </summary>
internal static class Things
{
    /// <summary>
    /// The shared shape of the table's functions; each ignores what it does not need. Depth gives
    /// tones and contours for a distance, light gives the colours of air and sky, and the seed
    /// tells copies of one thing apart. Even and odd seeds give a pigeon different colours, and the
    /// sheets of "dates" start at seed % 9 + 1 and go up by 3, so seed 0 shows 1, 4, 7, 10, 13 and
    /// 16.
    /// </summary>
    private delegate string Thing(Depth depth, Light light, int seed);

    /// <summary>
    /// Taken from Furniture, so that the front views here stay in the same wood as the pieces made
    /// there if that colour changes.
    /// </summary>
    private const string Oak = Furniture.Oak;

    /// <summary>
    /// Names are matched exactly, capitals included, and a repeated key would silently replace the
    /// earlier entry. The values are functions that run only when drawn, which lets "bed" call Draw
    /// for "pillow" from inside the table. That call passes null as the light, so the function for
    /// "pillow" has to go on without using it. "umbrellas" takes the first seven keys of
    /// AttributeColours and throws if there are fewer. Y grows downwards: a thing that stands goes
    /// up into negative y, and one that hangs, such as "bell", goes down into positive y.
    /// </summary>
    private static readonly Dictionary<string, Thing> Table = new()
    {
        // far away
        ["moon"] = (_, _, _) => Scenery.Moon(0, 0, 34),
        ["sun"] = (_, light, _) => Circle(0, 0, 84, SoftGlow) + Circle(0, 0, 30, Mix(light.Low, Sunlit, 0.6)),
        ["cloud"] = (_, light, _) => Places.Cloud(0, 0, 1, Mix(light.Air, light.Low, 0.3)),
        ["skyline"] = (_, light, _) => Skyline(light),
        ["hills"] = (_, light, _) =>
            Fill(
                "M-480,-20 V-72 C-330,-96 -240,-60 -130,-76 C-20,-96 60,-62 160,-84 C260,-104 380,-66 480,-80 V-20Z",
                Mix("#5E8068", light.Air, 0.6)
            )
            + Fill(
                "M-480,-20 V-54 C-300,-72 -190,-44 -60,-56 C70,-68 150,-46 270,-58 S420,-50 480,-58 V-20Z",
                Mix("#5E8068", light.Air, 0.35)
            ),
        ["peaks"] = (depth, light, _) =>
            string.Concat(
                new[] { (-230, 96), (-120, 70), (-20, 110), (110, 84), (220, 118), (330, 70) }.Select(peak =>
                    Fill(
                        $"M{peak.Item1 - 90},-40 L{peak.Item1},{-40 - peak.Item2} L{peak.Item1 + 90},-40Z",
                        Mix("#4D6B80", light.Air, 0.55)
                    )
                    + Fill(
                        $"M{peak.Item1 - 26},{N(-40 - peak.Item2 * 0.7)} L{peak.Item1},{-40 - peak.Item2} L{peak.Item1 + 28},{N(-40 - peak.Item2 * 0.68)} l-12,-6 l-10,10 l-12,-9 l-10,8Z",
                        Mix(Sunlit, light.Air, 0.25)
                    )
                )
            ),
        ["sea"] = (depth, light, _) =>
            Rectangle(-480, -78, 960, 40, 0, Mix("#1B4E70", light.Air, 0.4))
            + string.Concat(
                Enumerable
                    .Range(0, 26)
                    .Select(i =>
                        Nib(
                            i * 37 % 430 - 215,
                            -74 + i * 7 % 30,
                            i * 37 % 430 - 205,
                            -76 + i * 7 % 30,
                            i * 37 % 430 - 192,
                            -74 + i * 7 % 30,
                            1,
                            Mix(light.Low, light.Air, 0.3)
                        )
                    )
            ),
        ["trunks"] = (_, light, _) =>
            string.Concat(
                Enumerable
                    .Range(0, 17)
                    .Select(i =>
                        Fill(
                            $"M{i * 56 - 450 + i * 31 % 20},-40 c4,-60 -3,-120 -2,-240 h{12 + i * 7 % 12} c-2,60 -2,180 4,240Z",
                            Mix("#3E4A38", light.Air, i % 3 == 0 ? 0.35 : 0.58)
                        )
                    )
            )
            + Fill(
                "M-480,-340 H480 V-182 q-40,22 -80,2 q-50,26 -96,0 q-44,22 -90,2 q-54,24 -104,-2 q-46,26 -100,2 q-54,22 -100,-2 q-52,24 -104,0 q-50,22 -96,0 q-90,24 -190,-4Z",
                Mix("#2F5F45", light.Top, 0.3)
            ),

        // buildings and rooms
        ["house"] = (depth, light, seed) =>
            Scenery.House(-52, 0, 104, 104, 62, "#E3C896", seed % 2 == 0 ? "#23646B" : "#93443A", light.Air, depth.Mist * 0.5, seed),
        ["beacon"] = (depth, _, _) => Places.BeaconTower(depth, 0, 0, 0.82),
        ["lighthouse"] = (depth, _, _) => Places.Lighthouse(depth, 0, 0, 1),
        ["ship"] = (depth, _, _) => Places.Ship(depth, 0, 0, 0.6),
        ["tree"] = (depth, _, seed) => Places.Tree(depth, 0, 0, 1.25, seed % 2 == 0 ? "#4C7F4E" : "#B98A3E", seed),
        ["fir"] = (depth, _, _) => Places.Fir(depth, 0, 0, 1.2),
        ["post"] = (_, _, _) => Scenery.LampPost(0, 0, 1.3),
        ["fence"] = (depth, _, _) =>
            string.Concat(Enumerable.Range(-9, 19).Select(i => depth.Shape($"M{i * 52 - 4},-38 V-66 l4,-6 l4,6 V-38Z", Oak, 1)))
            + Stroke("M-480,-58 H480 M-480,-46 H480", 4, depth.Tone("#7A4A36")),
        ["books"] = (depth, _, seed) =>
            depth.Shape("M-52,0 V-160 H52 V0Z", "#6B4232", 3) + Places.BookWall(depth, -47, -156, 94, 156, 5, seed),
        ["letters"] = (depth, _, seed) => depth.Shape("M-62,0 V-116 H62 V0Z", "#7A5040", 3) + Pigeonholes(depth, seed),
        ["goods"] = (depth, _, seed) =>
            depth.Shape("M-64,0 V-140 H64 V0Z", "#7A5040", 3, Fill("M-58,-8 V-134 H58 V-8Z", depth.Tone("#3A2430"))) + Goods(depth, seed),
        ["window"] = (depth, light, _) => Window(depth, light),
        ["curtains"] = (depth, _, _) => Curtain(depth, -1) + Curtain(depth, 1),
        ["pillars"] = (depth, _, _) =>
            string.Concat(
                new[] { -172, 172 }.Select(x =>
                    depth.Shape(
                        $"M{x - 26},-40 V-340 H{x + 26} V-40Z",
                        "#A79A8C",
                        6,
                        Stroke($"M{x - 26},-90 h30 M{x - 6},-140 h32 M{x - 26},-184 h26", 1.4, depth.Tone("#7E7268"))
                    )
                )
            ) + depth.Shape("M-480,-202 H480 V-340 H-480Z", "#7A5040", 2),
        ["arch"] = (depth, _, _) =>
            Fill("M-120,-40 V-130 A120,76 0 0 1 120,-130 V-40Z", depth.Tone("#2A2140"))
            + Stroke("M-120,-40 V-130 A120,76 0 0 1 120,-130 V-40", 15, depth.Tone("#A08EA0"))
            + Stroke("M-120,-40 V-130 A120,76 0 0 1 120,-130 V-40", 3, depth.Tone("#6D5C7A"), "stroke-dasharray=\"3 26\""),
        ["dial"] = (depth, light, _) => // the town reads it from outside, and backwards from here
            Circle(0, 0, 96, depth.Tone("#7A4A36"), Outline(1.6, depth.Pen))
            + Circle(0, 0, 84, light.Low)
            + Circle(-5, -5, 78, Mix(light.Low, Sunlit, 0.6))
            + string.Concat(
                Enumerable.Range(0, 12).Select(i => Group(Rectangle(-2.6, -74, 5.2, i % 3 == 0 ? 18 : 10, 1, "#5B392F"), 0, 0, 1, i * 30))
            )
            + Stroke("M0,0 V-56 M0,0 L-30,-26", 6, "#5B392F")
            + Circle(0, 0, 7, "#5B392F"),
        ["rose"] = (depth, light, _) =>
            Circle(0, 0, 66, depth.Tone("#7A5040"))
            + Circle(0, 0, 58, Mix(light.Air, light.Low, 0.7))
            + Circle(-5, -5, 52, Mix(light.Low, Sunlit, 0.5))
            + string.Concat(Enumerable.Range(0, 6).Select(i => Group(Stroke("M0,-58 V-20", 4, depth.Tone("#7A5040")), 0, 0, 1, i * 60)))
            + Circle(0, 0, 20, "none", Outline(4, depth.Tone("#7A5040"))),
        ["rail"] = (depth, _, _) =>
            depth.Shape("M-480,-78 H480 V-70 H-480Z", Oak, 1)
            + string.Concat(
                Enumerable.Range(-20, 41).Select(i => depth.Shape($"M{i * 24 - 3},-70 q-4,12 0,28 h6 q4,-16 0,-28Z", "#8A5A3A", 1))
            ),
        ["dates"] = (depth, _, seed) =>
            string.Concat(
                Enumerable
                    .Range(0, 6)
                    .Select(i =>
                        Group(
                            depth.Shape("M-16,-18 H16 V18 H-16Z", Sunlit, 2)
                                + Rectangle(-16, -18, 32, 8, 0, depth.Tone(Wax))
                                + Text(0, 11, $"{seed % 9 + i * 3 + 1}", 17, depth.Tone(Ink), 900, Serif, "middle")
                                + (i % 2 == 0 ? Circle(5, 4, 8, "none", Outline(2, depth.Tone(Wax))) : ""),
                            i % 3 * 40 - 40,
                            i / 3 * 46,
                            1,
                            i * 5 % 7 - 3
                        )
                    )
            ),
        ["tools"] = (depth, _, _) =>
            Stroke("M-46,0 H46", 6, depth.Tone("#5B392F"))
            + string.Concat(
                new[] { ("hammer", -30), ("scissors", 2), ("quill", 32) }.Select(tool =>
                    Group(Weapons.Alone(tool.Item1, "earth"), tool.Item2, 14, 0.8, 180)
                )
            ),
        ["hearth"] = (depth, light, _) =>
            Solid(
                depth,
                "M-58,0 V-92 H58 V0Z",
                "#B0664A",
                5,
                Stroke(
                    "M-58,-74 H58 M-58,-56 H-36 M36,-56 H58 M-58,-38 H-36 M36,-38 H58 M-58,-20 H-36 M36,-20 H58 M-20,-92 V-74 M20,-92 V-74",
                    1.3,
                    Shade(Shade("#B0664A"))
                )
            )
            + Fill("M-36,0 V-44 Q0,-78 36,-44 V0Z", "#2A1418", Outline(1.8))
            + Group(Places.Blaze(0, -2, 52, 44, 3, 0), 0, 0)
            + Solid(depth, "M-68,-92 H68 V-104 H-68Z", Oak, 3),

        // furniture seen from the front
        ["table"] = (depth, _, _) =>
            Solid(depth, "M-50,0 V-34 H-42 V0Z M42,0 V-34 H50 V0Z", "#7A4A36", 2) + Solid(depth, "M-66,-34 V-44 H66 V-34Z", Oak, 3),
        ["desk"] = (depth, _, _) =>
            Solid(
                depth,
                "M-74,6 V-40 H74 V6Z",
                "#7A4A36",
                4,
                Stroke("M-24,6 V-40 M24,6 V-40 M-66,-18 H-32 M32,-18 H66", 1.8, Shade("#7A4A36"))
                    + Circle(-49, -29, 2.6, Brass)
                    + Circle(-49, -6, 2.6, Brass)
                    + Circle(49, -29, 2.6, Brass)
                    + Circle(49, -6, 2.6, Brass)
            ) + Solid(depth, "M-82,-38 V-48 H82 V-38Z", Oak, 3),
        ["pedestal"] = (depth, _, _) =>
            Solid(depth, "M-16,0 L-12,-50 H12 L16,0Z", "#A79A8C", 4) + Solid(depth, "M-20,-48 V-56 H20 V-48Z", "#C9BCA8", 2),
        ["stool"] = (depth, _, _) =>
            Solid(depth, "M-17,0 L-12,-34 H-6 L-9,0Z M17,0 L12,-34 H6 L9,0Z", "#7A4A36", 2)
            + Solid(depth, "M-20,-32 V-40 H20 V-32Z", Oak, 2),
        ["cushion"] = (depth, _, _) =>
            Solid(depth, "M-24,0 C-30,-6 -28,-14 -22,-14 C-8,-18 8,-18 22,-14 C28,-14 30,-6 24,0 C8,3 -8,3 -24,0Z", "#5E4478", 4)
            + Circle(-25, -7, 3, BrightBrass)
            + Circle(25, -7, 3, BrightBrass),
        ["pillow"] = (depth, _, _) =>
            Solid(depth, "M-28,0 C-34,-8 -32,-20 -24,-20 C-8,-24 10,-24 24,-20 C32,-20 34,-8 28,0 C8,4 -10,4 -28,0Z", Sunlit, 4),
        ["counter"] = (depth, _, _) =>
            Solid(depth, "M-84,6 V-40 H84 V6Z", "#7A4A36", 4, Stroke("M-76,-2 V-32 H-10 V-2Z M10,-2 V-32 H76 V-2Z", 2, Brass))
            + Solid(depth, "M-92,-38 V-50 H92 V-38Z", Oak, 3),
        ["bed"] = (depth, _, _) =>
            Solid(depth, "M-108,2 V-84 Q-100,-94 -92,-84 V2Z M104,2 V-48 Q110,-54 116,-48 V2Z", "#7A4A36", 3)
            + Solid(depth, "M-94,-8 V-36 H106 V-8Z", Sunlit, 4)
            + Group(Draw("pillow", depth, null!, 0), -66, -34, 0.92),
        ["cover"] = (depth, _, _) => // the blanket is the cover of a book
            Solid(
                depth,
                "M-34,-4 V-44 C-24,-62 20,-66 60,-60 C86,-58 104,-52 108,-42 V-4Z",
                Wax,
                6,
                Stroke("M-26,-8 V-42 C-16,-54 20,-58 58,-53 C80,-51 96,-46 100,-38 V-8Z", 2, BrightBrass)
            )
            + Group(Ornaments.MothMark(), 36, -30, 0.56)
            + Stroke("M-34,-44 C-40,-30 -40,-16 -34,-4", 5, Page),
        ["armchair"] = (depth, _, _) =>
            Solid(
                depth,
                "M-40,0 V-72 C-38,-96 38,-96 40,-72 V0Z",
                "#8C3F5A",
                6,
                Circle(-14, -66, 2.4, BrightBrass) + Circle(14, -66, 2.4, BrightBrass)
            )
            + Solid(depth, "M-34,-8 V-34 H34 V-8Z", "#A85070", 4)
            + Solid(depth, "M-50,0 V-42 Q-42,-54 -34,-42 V0Z M50,0 V-42 Q42,-54 34,-42 V0Z", "#8C3F5A", 3),
        ["tubback"] = (depth, _, _) => Ellipse(0, -56, 112, 22, "#7A4A36", Outline(3)) + Ellipse(0, -53, 102, 17, "#7CC0C2"),
        ["tub"] = (depth, _, _) =>
            string.Concat(
                Enumerable
                    .Range(0, 12)
                    .Select(i =>
                        Circle(
                            i * 17.4 - 96,
                            -52 + 15 * Math.Sin(i * 0.28 + 0.05) + i % 3 * 2,
                            9 + i * 5 % 5,
                            Sunlit,
                            Outline(1.3, "#A9C8C4")
                        )
                    )
            )
            + Solid(
                depth,
                "M-112,-54 C-90,-28 90,-28 112,-54 L98,4 C60,20 -60,20 -98,4Z",
                "#A9713F",
                6,
                Stroke("M-74,-50 L-66,20 M-36,-50 L-32,22 M0,-50 V22 M36,-50 L32,22 M74,-50 L66,20", 1.6, Shade(Oak))
                    + Stroke("M-112,-26 C-70,-4 70,-4 112,-26 M-110,-4 C-60,16 60,16 110,-4", 5, Brass)
            ),
        ["ladder"] = (depth, _, _) => Rungs(depth, 220),
        ["bell"] = (depth, _, _) =>
            Solid(depth, "M-90,-10 H90 V2 H-90Z M-8,0 H8 V14 H-8Z", "#7A4A36", 2)
            + Solid(
                depth,
                "M-16,14 Q0,4 16,14 C30,30 28,62 46,84 H-46 C-28,62 -30,30 -16,14Z",
                Brass,
                7,
                Stroke("M-40,72 H40 M-30,50 H30", 2.2, DarkBrass)
            )
            + Solid(depth, "M-50,84 H50 V92 H-50Z", BrightBrass, 2)
            + Circle(0, 99, 8, DarkBrass, Outline(2)),

        // what feasts need
        ["stall"] = (depth, _, _) => Stall(depth, ""),
        ["bookstand"] = (depth, _, _) => Stall(depth, "返却口"),
        ["heap"] = (depth, _, seed) => // three hundred years late, all on one evening
            string.Concat(
                new[] { (-72, 0, 5), (62, 0, 4), (-8, 0, 8), (-42, -2, 6), (30, -3, 6), (-92, 6, 2), (88, 6, 2), (6, 8, 3) }.Select(
                    (pile, i) => Group(Places.BookPile(depth, 0, 0, pile.Item3, 1.15, seed + i * 7), pile.Item1, pile.Item2)
                )
            ),
        ["ballot"] = (depth, _, _) => // one vote for each slip, and no slip for owls
            Solid(
                depth,
                "M-66,0 V-64 H66 V0Z",
                "#8A5A3A",
                5,
                Stroke("M-58,-6 V-58 H58 V-6Z", 2, Brass) + Group(Ornaments.MothMark(), 0, -30, 0.62)
            )
            + Solid(depth, "M-74,-62 V-76 H74 V-62Z", Oak, 3)
            + Fill("M-26,-72 H26 V-67 H-26Z", Ink)
            + Group(Solid(depth, "M-18,-46 H18 V2 H-18Z", Sunlit, 2, Group(Icons.Draw("heart"), 0, -24, 0.62)), 0, -72, 1, 7)
            + Fill("M-30,-68 H30 V-64 H-30Z", Oak),
        ["lottery"] = (depth, _, _) => // nobody has ever seen it stop on gold
            Solid(depth, "M-52,0 L-34,-64 H-24 L-38,0Z M52,0 L34,-64 H24 L38,0Z M-60,0 H60 V8 H-60Z", "#8A5A3A", 2)
            + Solid(
                depth,
                "M-46,-66 L-32,-100 L0,-114 L32,-100 L46,-66 L32,-32 L0,-18 L-32,-32Z",
                Wax,
                6,
                Stroke(
                    "M0,-66 L-46,-66 M0,-66 L-32,-100 M0,-66 V-114 M0,-66 L32,-100 M0,-66 H46 M0,-66 L32,-32 M0,-66 V-18 M0,-66 L-32,-32",
                    2,
                    BrightBrass
                )
            )
            + Circle(0, -66, 10, BrassFill, Outline(2))
            + Stroke("M0,-66 L40,-88 M40,-88 V-102", 7)
            + Stroke("M0,-66 L40,-88 M40,-88 V-102", 3.4, Brass)
            + Solid(depth, "M-84,8 V-4 Q-70,6 -56,-4 V8Z", Brass, 2)
            + Circle(-70, -2, 5, BrightBrass, Outline(1.6)),
        ["diary"] = (depth, _, _) =>
            Group(
                Solid(
                    depth,
                    "M-36,0 V-92 H36 V0Z",
                    Brass,
                    4,
                    Rectangle(-36, -92, 10, 92, 0, Shade(Brass)) + Stroke("M-20,-8 V-84 H30 V-8Z", 1.8, DarkBrass)
                )
                    + Group(Ornaments.MothMark(), 5, -50, 0.5)
                    + Fill("M14,0 V16 L20,10 L26,16 V0Z", Wax, Outline(1.6)),
                0,
                0,
                1,
                -6
            ),
        ["washing"] = (_, _, _) =>
            Stroke("M-260,0 Q0,46 260,0", 1.8, Mix(Ink, Leather, 0.4))
            + string.Concat(
                Enumerable
                    .Range(-3, 7)
                    .Select(i =>
                        Group(
                            TwoTone("M-26,0 H26 L24,52 Q0,44 -24,52Z", i % 2 == 0 ? Sunlit : SoulColours[(i + 4) % 6], 1.8, -3, -3)
                                + Fill("M-22,-5 h5 v10 h-5Z M17,-5 h5 v10 h-5Z", Oak, Outline(1)),
                            i * 72,
                            22 - i * i * 2.4,
                            1,
                            i * -2
                        )
                    )
            ),
        ["banner-quiet"] = (depth, _, _) => Hanging(depth, "#3E5A86", "静"),
        ["banner-lively"] = (depth, _, _) => Hanging(depth, "#B9502B", "賑"),

        // small things
        ["lantern"] = (_, _, _) => Stroke("M0,-240 V2", 1.8) + Lit(0, 0, 1),
        ["lamps"] = (_, _, _) => Garland(7),
        ["flags"] = (_, _, _) =>
            Stroke("M-240,0 Q0,50 240,0", 1.8, Mix(Ink, Leather, 0.4))
            + string.Concat(
                Enumerable
                    .Range(-5, 11)
                    .Select(i => Fill($"M{i * 40 - 9},{N(25 - i * i * 0.7)} h18 l-9,20Z", SoulColours[(i + 5) % 6], Outline(1.5)))
            ),
        ["tome"] = (depth, _, _) => // as tall as its reader
            Solid(depth, "M-4,0 L-66,-10 V-112 L-4,-100Z M4,0 L66,-10 V-112 L4,-100Z", Wax, 4)
            + Solid(
                depth,
                "M-3,-6 L-58,-16 V-106 Q-28,-112 -3,-96Z M3,-6 L58,-16 V-106 Q28,-112 3,-96Z",
                Page,
                4,
                Stroke(
                    "M-48,-88 l34,6 M-48,-76 l34,6 M-48,-64 l22,4 M14,-82 l34,-6 M14,-70 l34,-6 M14,-58 l26,-5 M14,-46 l34,-6",
                    1.5,
                    Leather
                )
            )
            + Stroke("M-6,-88 L6,-82 M-6,-74 L6,-68 M-6,-60 L6,-54 M-6,-46 L6,-40 M-6,-32 L6,-26", 2.2, "#E2504A"),
        ["thread"] = (_, _, _) => Stroke("M0,0 C10,-16 22,10 34,-4 S54,-12 62,6", 2, "#E2504A"),
        ["sign"] = (depth, _, _) => // every arm is right, one way or another
            Solid(depth, "M-4,2 V-128 H5 V2Z", "#7A4A36", 2)
            + string.Concat(
                new[] { (-118.0, 1, 0.0), (-98, -1, 5.0), (-78, 1, -7), (-58, -1, -4) }.Select(arm =>
                    $"<g transform=\"translate(0,{N(arm.Item1)}) rotate({N(arm.Item3)}) scale({arm.Item2},1)\">{Solid(depth, "M-12,-8 H38 L48,0 L38,8 H-12Z", Oak, 2, Stroke("M-4,-2 H30 M-4,3 H20", 1.8, Shade(Shade(Oak))))}</g>"
                )
            ),
        ["target"] = (depth, _, _) =>
            Stroke("M-8,0 L0,-30 L8,0", 4, depth.Pen)
            + Circle(0, -34, 18, Sunlit, Outline(2))
            + Circle(0, -34, 12, Wax)
            + Circle(0, -34, 7, Sunlit)
            + Circle(0, -34, 3, Wax),
        ["pigeon"] = (depth, _, seed) =>
            Solid(
                depth,
                "M-15,-8 C-12,-16 -4,-16 2,-15 C4,-23 14,-24 15,-16 L20,-13 L15,-12 C14,-4 6,0 -2,0 C-9,0 -12,-3 -22,-3Z",
                seed % 2 == 0 ? "#C9CFD6" : "#EDE6DA",
                2
            )
            + Fill("M-12,-9 C-6,-14 2,-12 5,-8 C0,-3 -8,-3 -12,-9Z", "#8B97A6", Outline(1.1))
            + Nib(9, -17, 11, -15.4, 13, -17, 0.9),
        ["dust"] = (depth, _, _) =>
            Solid(
                depth,
                "M0,0 C-8,2 -14,-2 -12,-8 C-17,-12 -12,-19 -7,-17 C-4,-23 5,-22 6,-17 C13,-19 17,-11 12,-8 C14,-2 8,2 0,0Z",
                "#B9B2A8",
                3
            )
            + Ellipse(-4, -10, 1.6, 2.4, Ink)
            + Ellipse(4, -10, 1.6, 2.4, Ink)
            + Stroke("M-2,-5.4 Q0,-7 2,-5.4", 1.2),
        ["bucket"] = (depth, _, _) =>
            Solid(depth, "M-15,-24 H15 L11,0 H-11Z", "#8896A0", 3, Stroke("M-15,-17 H15", 2, "#62727C"))
            + Ellipse(0, -24, 15, 4, "#7CC0C2", Outline(1.6))
            + Nib(0, -30, -3, -40, 0, -50, 2.4, "#BFE3E2")
            + Nib(0, -66, -2, -76, 0, -86, 2, "#BFE3E2"),
        ["burnt"] = (_, _, _) =>
            TwoTone("M0,-28 C5,-28 16,-10 16,-4 C16,0 12,1 0,1 C-12,1 -16,0 -16,-4 C-16,-10 -5,-28 0,-28Z", "#7A4A32", 2.2, -3, -3)
            + Fill("M-7,-10 H7 V1 H-7Z", Ink)
            + Stroke("M-6,-19 l3,1 M4,-17 l3,2", 1.8, "#C98A4A")
            + Stroke("M-4,-34 q5,-5 0,-10 M5,-33 q4,-4 0,-8", 1.8, Sunlit, "stroke-opacity=\"0.7\""),
        ["oilcan"] = (_, _, _) => // its spout reaches to where nobody else does
            Stroke("M-7,-8 C-17,-9 -17,-26 -6,-25", 4.6)
            + Stroke("M-7,-8 C-17,-9 -17,-26 -6,-25", 2, BrightBrass)
            + Stroke("M9,-10 C18,-12 16,-30 27,-34", 5)
            + Stroke("M9,-10 C18,-12 16,-30 27,-34", 2.2, BrightBrass)
            + TwoTone("M-10,0 H12 L8,-22 Q1,-31 -6,-22Z", Brass, 2.2, -3, -3)
            + Fill("M27,-30 C30,-26 30,-22 27,-22 C24,-22 24,-26 27,-30Z", Lamp, Outline(1.3)),
        ["plate"] = (depth, _, _) => Solid(depth, "M-30,-6 H30 C26,0 14,2 0,2 C-14,2 -26,0 -30,-6Z", "#D9E2DC", 2),
        ["umbrellas"] = (depth, _, _) =>
            string.Concat(
                Enumerable
                    .Range(0, 7)
                    .Select(i =>
                        Group(
                            Weapons.Alone(i % 3 == 0 ? "lost-umbrella" : "umbrella", AttributeColours.Keys.ElementAt(i)),
                            i * 9 - 27,
                            -38,
                            1.05,
                            i * 11 - 33
                        )
                    )
            ) + Solid(depth, "M-30,-40 H30 L24,2 H-24Z", "#8A5A3A", 4, Stroke("M-30,-28 H30 M-30,-8 H30", 3, Brass)),
        ["marks"] = (_, _, seed) => // the wood keeps your place
            string.Concat(
                Enumerable
                    .Range(0, 11)
                    .Select(i =>
                        Group(
                            Stroke("M0,-30 V0", 1.4, Leather)
                                + Fill("M-5,0 H5 V30 L0,24 L-5,30Z", SoulColours[(i * 2 + 1) % 6], Outline(1.4))
                                + Star(0, 9, 3, BrightBrass),
                            i * 40 - 200,
                            i * 53 % 60,
                            0.9 + i % 3 * 0.12
                        )
                    )
            ),
        ["tumble"] = (depth, _, _) =>
            string.Concat(
                new[] { (-30, -50, 40, Teal), (6, -86, -28, Wax), (44, -40, 70, "#5E4478"), (70, -90, 14, Brass) }.Select(book =>
                    Group(
                        Solid(depth, "M-14,-10 H14 V10 H-14Z", book.Item4, 2, Fill("M-14,5 H14 V9 H-14Z", Page)),
                        book.Item1,
                        book.Item2,
                        1,
                        book.Item3
                    )
                )
            ),
        ["scroll"] = (depth, _, _) =>
            Solid(
                depth,
                "M-90,6 C-60,-10 -30,10 0,-4 C24,-14 26,-40 30,-52 H66 C62,-34 58,-8 30,6 C0,22 -40,10 -84,24Z",
                Sunlit,
                3,
                Stroke("M-60,8 C-30,2 -10,10 10,2 M-40,15 C-10,10 10,12 26,2 M36,-40 h20 M34,-28 h20 M30,-16 h18", 1.6, Leather)
            ),
        ["vase"] = (depth, _, _) =>
            Group(
                Solid(
                    depth,
                    "M-9,-52 H9 L7,-42 C22,-34 20,-8 9,0 H-9 C-20,-8 -22,-34 -7,-42Z",
                    "#4E8FA6",
                    4,
                    Stroke("M-16,-28 H16", 3, BrightBrass)
                ),
                0,
                0,
                1,
                32
            ),
        ["crown"] = (depth, _, _) =>
            Solid(
                depth,
                "M-20,0 C-26,-14 -24,-26 -14,-32 Q0,-40 14,-32 C24,-26 26,-14 20,0Z",
                Wax,
                3,
                Stroke("M0,-40 V0 M-14,-32 Q-18,-16 -12,0 M14,-32 Q18,-16 12,0", 4, Brass)
            )
            + Solid(depth, "M-24,2 V-9 H24 V2Z", Sunlit, 2)
            + Circle(0, -40, 5, BrightBrass, Outline(1.6)),
        ["news"] = (_, _, seed) => Flying(seed, 9, "M-12,-8 L10,-10 L13,8 L-9,10Z", "M-6,-4 L6,-5 M-5,1 L7,0 M-4,5 L3,5"),
        ["dream"] = (_, _, _) =>
            Circle(-46, 34, 4, Sunlit, "fill-opacity=\"0.9\"")
            + Circle(-36, 22, 7, Sunlit, "fill-opacity=\"0.9\"")
            + Fill(
                "M-44,6 C-62,0 -56,-26 -36,-24 C-34,-46 -2,-48 4,-34 C22,-46 46,-32 38,-16 C56,-12 50,12 32,10 C20,20 -30,18 -44,6Z",
                Sunlit,
                "fill-opacity=\"0.9\""
            )
            + Group(Pests.PaperFish(), -2, -12, 0.42),
        ["paperfish"] = (_, _, _) => Pests.PaperFish(),
        ["steam"] = (_, _, _) =>
            string.Concat(
                new[] { (-112, 0, 1.0), (-58, 14, 1.3), (-8, -6, 0.9), (52, 12, 1.2), (108, -2, 1.0) }.Select(wisp =>
                    Group(
                        Nib(0, 0, -16, -16, 0, -30, 4.4, Sunlit) + Nib(0, -26, 17, -42, 3, -58, 4, Sunlit),
                        wisp.Item1,
                        wisp.Item2,
                        wisp.Item3,
                        0,
                        "opacity=\"0.55\""
                    )
                )
            ),
        ["bang"] = (_, _, _) => // a whisper of シジマ
            Group(OutlinedText(0, 0, "！！", 46, BrightBrass, Ink, 10, 900, Serif), 0, 0, 1, 12)
            + Nib(-46, 14, -30, 8, -8, 10, 3, BrightBrass)
            + Nib(-44, 28, -24, 26, -4, 32, 3, BrightBrass),
        ["notes"] = (_, _, _) =>
            string.Concat(
                new[] { (0, 0, 1.0), (30, -22, 0.8), (54, 4, 0.9) }.Select(note =>
                    Group(
                        Stroke("M5,0 V-22 Q12,-18 13,-10", 5)
                            + Ellipse(0, 0, 7, 5.4, Ink)
                            + Stroke("M5,0 V-22 Q12,-18 13,-10", 2, Glow)
                            + Ellipse(0, 0, 5, 3.6, Glow),
                        note.Item1,
                        note.Item2,
                        note.Item3
                    )
                )
            ),
        ["pow"] = (_, _, _) =>
            Fill(
                "M0,-30 L8,-12 L26,-20 L17,-3 L32,8 L13,9 L12,28 L0,13 L-14,26 L-12,8 L-31,6 L-16,-5 L-24,-22 L-7,-12Z",
                BrightBrass,
                Outline(2.4)
            ) + Fill("M0,-14 L5,-4 L14,-6 L8,2 L12,11 L1,6 L-9,12 L-6,2 L-14,-4 L-4,-4Z", Sunlit),
        ["muted"] = (_, _, _) => Effects.Frame("silence", 1),
        ["poison"] = (_, _, _) => Effects.Frame("poison", 1),
        ["puddle"] = (_, light, _) =>
            Ellipse(0, 4, 40, 7, Mix(light.Low, light.Air, 0.5), "fill-opacity=\"0.7\"") + Nib(-24, 3, -8, 1, 10, 3, 1, Sunlit),

        // weather, over everything behind it
        ["rain"] = (_, _, _) => Weather(140, (x, y, i) => Nib(x, y, x - 4, y + 9, x - 8, y + 18, 0.8, "#D5E6E4")),
        ["snow"] = (_, _, _) => Weather(110, (x, y, i) => Circle(x, y, 1.3 + i % 4 * 0.5, Sunlit, "fill-opacity=\"0.9\"")),
        ["sparks"] = (_, _, _) => Weather(26, (x, y, i) => Circle(x, y, 8, SoftGlow) + Circle(x, y, 1.5, BrightBrass)),
        ["embers"] = (_, _, _) => Weather(50, (x, y, i) => Fill($"M{N(x)},{N(y)} l3,-5 l2,4Z", i % 3 == 0 ? BrightBrass : Lamp)),
        ["bolt"] = (_, _, _) => Fill("M0,0 L-26,50 H-6 L-30,104 L18,38 H-2 L16,0Z", BrightBrass, Outline(2.4)),
    };

    /// <summary>
    /// Looks for the name in the table and among the icons and draws nothing. It does not go
    /// through Furniture.Kinds, as Draw does, so false means only that neither of these two has the
    /// name.
    /// </summary>
    public static bool Knows(string name) => Table.ContainsKey(name) || Icons.Names.Contains(name);

    /// <summary>
    /// The order decides who wins when a name occurs twice: table, then furniture, then icon.
    /// Furniture is found by the name of the method behind its Make delegate, whatever the
    /// capitals, so renaming such a method changes the name to use here. The shadow is drawn first,
    /// then the piece at its own size, and both are moved by the footprint: width 2 and depth 1
    /// give 16 to the left and 36 up. Whatever is left goes to Icons.Draw without a check, raised
    /// by 15. A null name throws in the first lookup.
    /// </summary>
    public static string Draw(string name, Depth depth, Light light, int seed) =>
        Table.TryGetValue(name, out var thing) ? thing(depth, light, seed)
        : Furniture.Kinds.FirstOrDefault(kind => kind.Make.Method.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } kind
            ? Group(
                Carpenter.Shadow(kind.Width, kind.Depth, kind.Height) + kind.Make(kind.Width, kind.Depth, kind.Height, false),
                (kind.Depth - kind.Width) * 16,
                -(kind.Width + kind.Depth) * 12
            )
        : Group(Icons.Draw(name), 0, -15);

    /// <summary>Near things get the thick contour of the figures.</summary>
    private static string Solid(Depth depth, string path, string colour, double light = 4, string inside = "") =>
        (depth.Line > 1.5 ? Contour(path, 2, 0.8, 1.3) : "") + depth.Shape(path, colour, light, inside);

    /// <summary>
    /// Twenty houses in a row, one every 48 from -480 to 432. Widths run from 34 to 49, so two
    /// neighbours leave a small gap, touch, or overlap by 1 at most. The haze is fixed at 0.6,
    /// where a single "house" passes half the mist of its depth, so the row looks equally far
    /// whatever depth the caller has, and none is taken here.
    /// </summary>
    private static string Skyline(Light light)
    {
        // A fixed seed makes the row the same at each call. A set that names the skyline twice, as
        // "roofs" does, gets the same houses twice, told apart only by how they are placed.
        var random = new Random(8);
        // The three draws for each house happen in argument order while Concat walks the sequence
        // once. Adding, dropping or moving one changes the houses after it.
        return string.Concat(
            Enumerable
                .Range(0, 20)
                .Select(i =>
                    Scenery.House(
                        i * 48 - 480,
                        -36,
                        34 + random.Next(16),
                        26 + random.Next(44),
                        24 + random.Next(30),
                        "#9B8F78",
                        "#2C6570",
                        light.Air,
                        0.6,
                        30 + i
                    )
                )
        );
    }

    /// <summary>
    /// The view is painted from the light and not toned by depth, while frame, bars and sill go
    /// through depth, so haze touches the wood but leaves the view in the colours of the sky
    /// outside. Stars in the light also bring a moon.
    /// </summary>
    private static string Window(Depth depth, Light light)
    {
        // The same outline cuts the view and draws the inner edge of the frame, so the two cannot
        // drift apart. Its sides end at -58 and the curve adds 32, which puts the top at -90, just
        // where the middle bar ends.
        const string arch = "M-30,0 V-58 A30,32 0 0 1 30,-58 V0Z";
        // The frame goes first because it is a full shape, not a ring, and the view is laid on it.
        // Three rectangles follow, each starting lower than the last, at -100, -56 and -26, so
        // what remains of them reads as bands of sky. They are larger than the opening and rely on
        // the clip. Bars and sill come last to cover the edges.
        return depth.Shape("M-37,4 V-58 A37,39 0 0 1 37,-58 V4Z", "#8A5A3A", 3)
            + Clip(
                arch,
                Rectangle(-40, -100, 80, 110, 0, light.Top)
                    + Rectangle(-40, -56, 80, 60, 0, Mix(light.Top, light.Air, 0.7))
                    + Rectangle(-40, -26, 80, 30, 0, Mix(light.Air, light.Low, 0.8))
                    + (light.Stars ? Scenery.Moon(11, -64, 9) : "")
                    + Fill("M-40,4 V-12 l8,-10 l8,10 v-6 l9,-16 l9,16 v8 h8 v-6 l8,-10 l8,10 v6 h20 V4Z", Mix(light.Top, light.Air, 0.3))
                    + Rectangle(-18, -8, 3, 5, 0, Lamp)
                    + Rectangle(13, -8, 3, 5, 0, Lamp)
            )
            + Stroke(arch + " M0,0 V-90 M-30,-34 H30", 2.6, depth.Tone("#5B392F"))
            + depth.Shape("M-42,0 H42 V7 H-42Z", "#A8733F", 2);
    }

    /// <summary>
    /// Drawn once for the right side; a side of -1 mirrors it, shading and folds included, and
    /// "curtains" asks for both. The group is written out by hand because the mirror needs a
    /// negative scale across and 1 down, where the calls to Group in this class give a single size.
    /// A side of 0 would flatten it to nothing. The cloth runs out to 480, so wide pictures have
    /// their sides filled as well.
    /// </summary>
    private static string Curtain(Depth depth, int side) =>
        $"<g transform=\"scale({side},1)\">"
        + depth.Shape("M216,-340 H84 C90,-180 128,-96 176,-62 L166,-34 H480 V-340Z", Wax, 8)
        + Nib(124, -300, 146, -130, 188, -66, 3, depth.Tone(DarkWax))
        + Nib(164, -300, 176, -130, 198, -66, 3, depth.Tone(DarkWax))
        + Stroke("M170,-62 Q190,-54 216,-62", 6, depth.Tone(Brass))
        + "</g>";

    private static string Rungs(Depth depth, double height)
    {
        var rungs = new StringBuilder();
        // The first rung lies 16 up and the others follow every 20, always below the top: a height
        // of 220 gives 11 rungs, the highest at 216. A height of 16 or less gives only rails.
        for (double up = 16; up < height; up += 20)
            rungs.Append($"M-26,{N(-up)} H26 ");
        string rails = $"M-26,4 L-23,{N(-height)} M26,4 L23,{N(-height)} " + rungs;
        // The same path is stroked twice, first 8 wide in the pen's colour and then 4.4 wide in
        // wood, which leaves a contour of 1.8 on each side. Rails and rungs share one path so that
        // the second stroke runs through the crossings and no dark line cuts them.
        return Stroke(rails, 8, depth.Pen) + Stroke(rails, 4.4, depth.Tone("#C08A55"));
    }

    /// <summary>A booth with an awning. The counter is full of books, and there is room for a sign.</summary>
    private static string Stall(Depth depth, string sign)
    {
        // Four stripes, each a little wider and further apart at the bottom than at the top, so
        // they follow the spread of the awning. The first goes from -66 to -47 at the top and from
        // -74 to -53 at the bottom; steps of 38 above and 42 below make the rest.
        string stripes = string.Concat(
            Enumerable.Range(0, 4).Select(i => $"M{i * 38 - 66},-140 L{i * 42 - 74},-96 h21 L{i * 38 - 47},-140Z ")
        );
        // Back wall and glow come first, then the books, then the counter, whose board from -47 to
        // -38 covers the feet of piles set at -46. The awning follows, with the stripes passed as
        // its inside. The piles have the fixed seeds 5 and 9, so a stall looks the same whatever
        // seed is asked for. With an empty sign the plate is left out too; otherwise it hangs on
        // the counter's front, between -34 and -7, and the text has to fit its width of 80.
        return Solid(depth, "M-62,0 V-120 H62 V0Z", "#5B392F", 4, Circle(0, -70, 60, SoftGlow))
            + Group(Places.BookPile(depth, 0, 0, 3, 0.9, 5), -30, -46)
            + Group(Places.BookPile(depth, 0, 0, 2, 0.9, 9), 28, -46)
            + Solid(depth, "M-70,2 V-40 H70 V2Z", "#9A6238", 4, Stroke("M-70,-20 H70", 1.6, Shade("#9A6238")))
            + Solid(depth, "M-76,-38 V-47 H76 V-38Z", Oak, 2)
            + Solid(
                depth,
                "M-66,-140 H66 L88,-92 Q77,-82 66,-92 Q55,-82 44,-92 Q33,-82 22,-92 Q11,-82 0,-92 Q-11,-82 -22,-92 Q-33,-82 -44,-92 Q-55,-82 -66,-92 Q-77,-82 -88,-92Z",
                Sunlit,
                4,
                Fill(stripes, Wax)
            )
            + (
                sign == ""
                    ? ""
                    : Fill(PlatePath(-40, -34, 80, 27, 5), PageFill, Outline(2)) + Text(0, -14, sign, 17, Ink, 700, Serif, "middle")
            );
    }

    private static string Hanging(Depth depth, string colour, string sign) =>
        Solid(depth, "M-44,0 H44 V150 L0,126 L-44,150Z", colour, 5, Stroke("M-37,6 V138 M37,6 V138", 2, BrightBrass))
        + Solid(depth, "M-52,-6 H52 V4 H-52Z", Brass, 2)
        + Text(0, 82, sign, 54, Sunlit, 900, Serif, "middle");

    /// <summary>
    /// The glow lies under the lantern and is centred 16 below the hook: the contour runs from 8 to
    /// 86, which at 0.36 is about 3 to 31, with its middle near 17. Contour and lantern share the
    /// inner group so that they shrink together, and x, y and size then move the whole, glow
    /// included.
    /// </summary>
    private static string Lit(double x, double y, double size) =>
        Group(
            Circle(0, 16, 48, LampGlow) + Group(Contour("M-22,26 L0,8 L22,26 L28,76 V86 H-28 V76Z", 4) + Ornaments.Lantern(), 0, 0, 0.36),
            x,
            y,
            size
        );

    /// <summary>
    /// Hangs count lamps at even distances along one rope. The ends of the rope are fixed at 250 to
    /// each side and the lamps are 58 apart, so nine fit, the outermost at 232, and a tenth would
    /// push the row beyond the rope. A count of 0 leaves the bare rope, and a negative one throws
    /// in Range.
    /// </summary>
    private static string Garland(int count)
    {
        string rope = "M-250,-8 Q0,44 250,-8";
        return Stroke(rope, 2, Mix(Ink, Leather, 0.4))
            + string.Concat(
                Enumerable
                    .Range(0, count)
                    .Select(i =>
                    {
                        // Centres the row on 0. The division by 2.0 keeps the half for even
                        // counts: four lamps hang at -87, -29, 29 and 87, while whole-number
                        // division would shift the row by 29. The seven of "lamps" go from -174 to
                        // 174.
                        double x = (i - (count - 1) / 2.0) * 58;
                        // Follows the sag of the rope, so the two must change together. The curve
                        // starts at -8 and pulls towards 44, which puts its middle at 18, and at x
                        // = 250 the formula gives 18 - 26 = -8 again. "flags" in the table keeps
                        // to its own rope in the same way, with 25 less 0.7 times the square of i.
                        return Lit(x, 18 - x * x / 2400, 0.8);
                    })
            );
    }

    /// <summary>
    /// Fills the cabinet that "letters" draws: five holes across and four down, from -57 to 55 and
    /// from -110 to -6, inside its -62 to 62 and its height of 116.
    /// </summary>
    private static string Pigeonholes(Depth depth, int seed)
    {
        // The seed comes from the caller, so cabinets side by side can differ, yet one seed gives
        // the same cabinet again. A hole draws one number to decide whether it is filled, which
        // happens about two times in three, and a filled one draws a second for the colour of the
        // letters, so a change to one hole's draws shifts those that follow.
        var random = new Random(seed);
        return string.Concat(
            Enumerable
                .Range(0, 20)
                .Select(i =>
                {
                    double x = i % 5 * 23 - 57;
                    double y = i / 5 * 27 - 110;
                    // The letters' origin is the bottom middle of the hole, 10 across and 23 down
                    // from its corner, so they stand on its floor.
                    return Rectangle(x, y, 20, 23, 1, depth.Tone("#3A2430"))
                        + (
                            random.Next(3) > 0
                                ? Group(
                                    Fill("M-7,0 V-9 H7 V0Z M-5,-9 V-13 H8 V-9Z", depth.Tone(random.Next(3) == 0 ? "#E0A0A8" : Page)),
                                    x + 10,
                                    y + 23
                                )
                                : ""
                        );
                })
        );
    }

    /// <summary>
    /// The seed must not be negative: the remainder could then be negative as well and the lookup
    /// in wares would throw. A different seed only changes the places of the wares, and after 12
    /// they come round again.
    /// </summary>
    private static string Goods(Depth depth, int seed)
    {
        // Names for Icons.Draw. The list's length is written out twice more below as 12, so a
        // longer or shorter list needs both changed.
        string[] wares = ["jam", "honey", "candle", "gift", "ink", "thread", "oil", "handstamp", "acorn", "spoon", "lens", "page"];
        // Steps of 5 through 12 wares visit each one once, because 5 and 12 share no factor; with
        // 15 wares the same step would show only three of them. Seed 0 begins with jam, thread,
        // lens and gift. Four stand in a row, 29 apart, and rows are 42 apart. The boards at -94
        // and -52 lie 14 below the origins of the first two rows and are drawn last, over the
        // wares.
        return string.Concat(
                Enumerable.Range(0, 12).Select(i => Group(Icons.Draw(wares[(i * 5 + seed) % 12]), i % 4 * 29 - 43, i / 4 * 42 - 108, 0.8))
            ) + Stroke("M-60,-94 H60 M-60,-52 H60", 4, depth.Tone("#A8733F"));
    }

    /// <summary>
    /// Scatters count sheets within 190 to each side of the origin and 80 above and below it.
    /// Letters are drawn in the same group as their sheet, so they move, grow and turn with it. One
    /// sheet in three has the page colour, starting with the first.
    /// </summary>
    private static string Flying(int seed, int count, string sheet, string letters)
    {
        // Position, size and turn are drawn in that order for each sheet. Next leaves out its
        // upper bound, so turns go from -70 to 69, and sizes stay below 1.3.
        var random = new Random(seed + 3);
        return string.Concat(
            Enumerable
                .Range(0, count)
                .Select(i =>
                    Group(
                        TwoTone(sheet, i % 3 == 0 ? Page : Sunlit, 1.5, -2, -2) + Stroke(letters, 1.2, Leather),
                        random.Next(-190, 190),
                        random.Next(-80, 80),
                        0.8 + random.NextDouble() * 0.5,
                        random.Next(-70, 70)
                    )
                )
        );
    }

    /// <summary>
    /// Strews one kind of drop over the picture. The caller's function decides what a drop looks
    /// like and gets its place and its number; the number lets it vary size or colour, as "snow"
    /// and "embers" do, without a further draw that would move the other drops.
    /// </summary>
    private static string Weather(int count, Func<double, double, int, string> drop)
    {
        // With the seed fixed, the weathers share their places: the 110 flakes of "snow" fall
        // where the first 110 drops of "rain" do.
        var random = new Random(6);
        // X goes from -220 to 219 and y from -336 to 19, so some drops lie below the ground line
        // at 0. A count of 0 gives an empty string.
        return string.Concat(Enumerable.Range(0, count).Select(i => drop(random.Next(-220, 220), random.Next(-336, 20), i)));
    }
}
