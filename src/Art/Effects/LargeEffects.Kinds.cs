/*
 * Builds the layers of the large battle effects, a method to a kind. A layer is a drawing with a
 * row of moments in rising time that say how large it is, where it is and how far it is turned,
 * while the drawing stays the same. Local functions such as Flame, Turn and Wing make several
 * layers from one pattern, and Rising gives several kinds the same climbing signs. A row that
 * lasts to the end closes with Length.
 */
namespace Art;

// Each kind from back to front.
internal static partial class LargeEffects
{
    private const string Blaze =
        "M-96,92 C-128,50 -112,8 -94,-16 C-94,4 -86,14 -74,18 C-84,-30 -62,-66 -40,-98 C-40,-72 -30,-58 -18,-48 "
        + "C-22,-84 -2,-112 22,-128 C16,-98 28,-76 42,-60 C48,-72 50,-84 48,-98 C76,-74 90,-40 82,-4 C90,-8 98,-18 100,-32 "
        + "C122,4 126,54 96,92 C60,108 -60,108 -96,92Z";

    /// <summary>A blaze of three flames, one in the other, that leaves sparks.</summary>
    private static IEnumerable<Layer> Fire()
    {
        // At rest y is 92 - 92 * width, which holds the foot of the path on 92: for 0.36 it scales
        // to 33.12 and is moved by 58.88. sway changes sign between moments, so the flame rocks.
        // until has to be later than from + 260 to keep the times rising.
        Layer Flame(string colour, double width, int from, int until, double sway) =>
            new(
                Large(Blaze, colour),
                new(from, width * 0.2, 0, 90 - 18 * width, 0, 1, 0.5),
                new(from + 130, width * 1.06, 0, 92 - 96 * width, sway, 1, 1.12),
                new(from + 260, width, 0, 92 - 92 * width, -sway),
                new(until, width * 0.94, 0, 92 - 92 * width, sway, 1, 1.06),
                new(until + 200, width * 0.2, 0, 92 - 8 * width, 0, 1, 0.5),
                new(until + 230, width * 0.1, 0, 92 - 4 * width, 0, 0, 0.5)
            );
        // The inner flames start later and go earlier, so they stay within the life of the large
        // one.
        return
        [
            Flame(AttributeColours["fire"], 1, 0, 560, 3),
            Flame(Lamp, 0.68, 50, 520, -4),
            Flame(Sunlit, 0.36, 100, 480, 5),
            .. Flying(i => Sign("fire", i), 8, 30, 116, -46),
        ];
    }

    private const string Breaker =
        "M-122,88 C-116,10 -74,-92 18,-100 C78,-104 116,-64 108,-18 C104,4 88,14 74,10 C84,0 84,-16 74,-24 C70,-8 58,0 46,-4 "
        + "C56,-14 54,-32 42,-38 C18,-46 4,-14 14,18 C26,56 74,70 122,88 C60,102 -60,102 -122,88Z";

    /// <summary>A breaker that rolls in, a smaller one before it, and what it leaves on the ground.</summary>
    private static IEnumerable<Layer> Water()
    {
        string colour = AttributeColours["water"];
        string streaks =
            Nib(-92, 70, -62, -44, 18, -72, 7, Foam) + Nib(-56, 78, -40, 0, 2, -30, 5, Foam) + Nib(-14, 82, -16, 46, -2, 26, 4, Foam);
        string pool = EllipsePath(0, 90, 112, 20);
        // The pool is centred on y 90, and its y values undo the scaling: 0.2 gives 18 + 72 = 90,
        // and 1.3 gives 117 - 27 = 90. Both breakers come in from the left and end flattened, with
        // a height of 0.2 and then 0.1.
        return
        [
            new(
                Stroke(pool, 8) + Stroke(pool, 3.4, Foam),
                new(120, 0.2, 0, 72, 0, 0),
                new(420, 1, 0, 0),
                new(640, 1.1, 0, -8),
                new(Length, 1.3, 0, -27, 0, 0)
            ),
            new(
                Large(Breaker, colour, streaks),
                new(0, 0.2, -110, 70, -24),
                new(170, 1.05, -8, -4, 5),
                new(300, 1, 0, 0),
                new(520, 1, 14, 4, 3),
                new(700, 0.9, 40, 66, 0, 1, 0.2),
                new(740, 0.9, 44, 78, 0, 0, 0.1)
            ),
            new(
                Large(Breaker, Foam),
                new(90, 0.1, -90, 80, -20),
                new(260, 0.52, -46, 46, 4),
                new(520, 0.5, -26, 50),
                new(680, 0.44, 4, 80, 0, 1, 0.2),
                new(720, 0.44, 10, 84, 0, 0, 0.1)
            ),
            .. Flying(i => Sign("water", i), 9, 20, 118, 60, 110),
        ];
    }

    /// <summary>A whirl that stands on its tip, with all leaves of the street in it.</summary>
    private static IEnumerable<Layer> Wind()
    {
        string colour = AttributeColours["wind"];
        // One ring for each tone. Another tone would add a ring that starts and ends 26 later; the
        // fifth ends at 104 + 710 = 814.
        string[] tones = [colour, "#BFE6CF", Mix(colour, Sunlit, 0.3), colour, "#BFE6CF"];
        Layer Turn(int i)
        {
            double wide = 30 + i * 23;
            double deep = 17 + i * 5;
            // The far side bends above y 0 and the near side below it, which leaves a hole between
            // them, as in a band seen from above.
            string back =
                $"M{N(-wide)},0 C{N(-wide * 0.8)},{N(-deep * 1.3)} {N(wide * 0.8)},{N(-deep * 1.3)} {N(wide)},0 "
                + $"C{N(wide * 0.6)},{N(-deep * 0.6)} {N(-wide * 0.6)},{N(-deep * 0.6)} {N(-wide)},0Z";
            string front =
                $"M{N(-wide)},0 C{N(-wide * 0.9)},{N(deep * 1.7)} {N(wide * 0.8)},{N(deep * 1.8)} {N(wide * 1.14)},{N(-deep * 0.7)} "
                + $"C{N(wide * 0.6)},{N(deep * 0.6)} {N(-wide * 0.6)},{N(deep * 0.7)} {N(-wide)},0Z";
            // Ring 0 is at y 92 with a half width of 30 and ring 4 at -84 with 122, which makes
            // the funnel. The sign of sway alternates, so neighbours swing to opposite sides.
            double y = 92 - i * 44;
            double sway = i % 2 == 0 ? 9 : -9;
            int from = i * 26;
            return new(
                Large(back, Shade(tones[i])) + Large(front, tones[i]),
                new(from, 0.15, 0, 96),
                new(from + 130, 1.08, sway, y, sway * 0.5),
                new(from + 260, 1, -sway, y, -sway * 0.5),
                new(from + 390, 1, sway, y, sway * 0.5),
                new(from + 520, 1, -sway, y, -sway * 0.5),
                new(from + 680, 0.16, sway, y - 20, 0),
                new(from + 710, 0.1, sway, y - 20, 0, 0)
            );
        }
        return [.. Enumerable.Range(0, tones.Length).Select(Turn), .. Flying(i => Sign("wind", i), 9, 36, 114, -12, 40)];
    }

    /// <summary>The sun itself. It does not like to be woken.</summary>
    private static IEnumerable<Layer> Light()
    {
        string colour = AttributeColours["light"];
        // Laid out around x 1 and not 0: eyes at -12 and 14, cheeks at -24 and 26. Move the parts
        // together.
        string face =
            Stroke("M-19,-5 Q-12,3 -5,-5 M7,-5 Q14,3 21,-5", 3.2, Ink, "stroke-linecap=\"round\"")
            + Stroke("M-7,14 Q1,9 9,14", 3, Ink, "stroke-linecap=\"round\"")
            + Ellipse(-24, 8, 5, 3, Lamp)
            + Ellipse(26, 8, 5, 3, Lamp);
        return
        [
            Sudden(Large(Rays(8, 126, 34, 22.5), Lamp), 30, 520, turn: -10, turned: -26),
            Sudden(Large(Rays(8, 130, 28), colour), 0, 560, turned: 26),
            Sudden(Large(CirclePath(0, 0, 42), Sunlit, face), 60, 600),
            .. Flying(i => Sign("light", i), 8, 40, 124, 0, 120),
        ];
    }

    /// <summary>
    /// Dark turns this from -150 past its rest to 8. The Away call there repeats the time, size and
    /// place of the last moment before it, so change both together.
    /// </summary>
    private const string Crescent =
        "M34,-106 C-52,-118 -114,-56 -108,14 C-102,86 -28,120 36,106 C72,98 94,74 104,48 C50,64 0,40 -4,-8 C-8,-54 10,-86 34,-106Z";

    /// <summary>A piece of night with its moon, which swings round once.</summary>
    private static IEnumerable<Layer> Dark() =>
        [
            Sudden(Large(Rays(11, 124, 92), "#2C2450"), 0, 600, turned: -14),
            new(
                Large(Crescent, Violet, Nib(-84, 36, -92, -60, 4, -92, 6, Highlight(Violet))),
                [
                    new(30, 0.15, 0, 0, -150),
                    new(220, 0.86, 0, 0, 8),
                    new(330, 0.82, 0, 0),
                    new(580, 0.82, 0, 0, 6),
                    .. Away(580, 0.82, 0, 0, 60),
                ]
            ),
            Sudden(Small(Rays(4, 26, 7), Sunlit), 190, 620, 34, -18, turned: 30),
            Sudden(Small(Rays(4, 17, 5), Sunlit), 240, 640, 62, 24, turned: -30),
            .. Flying(i => Sign("dark", i), 8, 50, 128, 20, 100),
        ];

    /// <summary>The great bell, and how far it is heard.</summary>
    private static IEnumerable<Layer> Holy()
    {
        string colour = AttributeColours["holy"];
        const string bell = "M-11,-84 H11 V-68 C66,-60 56,10 64,38 L90,66 V74 H-90 V66 L-64,38 C-56,10 -66,-60 -11,-68Z";
        string band = Fill("M-100,34 H100 V46 H-100Z", BrightBrass, Outline(1.7)) + Stroke("M0,-40 V18 M-19,-18 H19", 9, Sunlit);
        const string sound = "M0,-74 C44,-44 44,44 0,74 C26,36 26,-36 0,-74Z";
        // side is -1 for left and 1 for right. The arc bulges to the right, and a turn by 180
        // serves as its mirror image because it is the same above and below y 0. Min keeps the
        // last time from passing Length; the later pair asks for 250 + 620 = 870.
        Layer Sound(double side, int from, string tone) =>
            new(
                Group(Large(sound, tone), 0, 0, 1, side < 0 ? 180 : 0),
                new(from, 0.2, side * 40, 0),
                new(from + 200, 0.8, side * 84, 0),
                new(from + 420, 1, side * 104, 0),
                new(Math.Min(Length, from + 620), 1.1, side * 126, 0, 0, 0)
            );
        // The clapper spans y 61 to 91 and is drawn before the bell, so it shows only below the
        // rim at 74. The turns die down from -30 to -4 like a real swing.
        return
        [
            Sudden(Large(Rays(12, 126, 38), Glow), 0, 560, turned: 16),
            Sound(-1, 110, BrightBrass),
            Sound(1, 110, BrightBrass),
            Sound(-1, 250, Sunlit),
            Sound(1, 250, Sunlit),
            new(
                Large(CirclePath(0, 76, 15), Brass) + Large(bell, colour, band),
                [
                    new(0, 0.15, 0, -40, -30),
                    new(130, 1.04, 0, -4, 16),
                    new(280, 1, 0, -4, -13),
                    new(430, 1, 0, -4, 9),
                    new(600, 1, 0, -4, -4),
                    .. Away(600, 1, 0, -4),
                ]
            ),
        ];
    }

    /// <summary>Something with horns opens its eye, looks, and has seen enough.</summary>
    private static IEnumerable<Layer> Curse()
    {
        string colour = AttributeColours["curse"];
        const string mask =
            "M-120,-92 C-96,-66 -76,-58 -54,-58 C-26,-86 26,-86 54,-58 C76,-58 96,-66 120,-92 C122,-42 104,-8 84,12 "
            + "C66,52 30,88 0,112 C-30,88 -66,52 -84,12 C-104,-8 -122,-42 -120,-92Z";
        string folds = Nib(-60, 30, -30, 62, -6, 92, 5, Shade(colour)) + Nib(60, 30, 34, 62, 8, 92, 5, Shade(colour));
        const string white = "M-72,0 Q0,-66 72,0 Q0,56 -72,0Z";
        string iris = Circle(0, -4, 25, BrightBrass, Outline(2.4)) + Ellipse(0, -4, 8, 21, Ink) + Circle(-8, -13, 5, Sunlit);
        // Only the height changes, so the eye opens without getting wider. The white is 61 high in
        // the middle, so 0.05 leaves about 3, and 1.06 opens it a little too far before it
        // settles.
        Moment Lid(int time, double high) => new(time, 1, 0, -6, 0, 1, high);
        return
        [
            Sudden(Large(Rays(13, 124, 84, 6), "#3C1630"), 0, 560, turned: 10),
            Sudden(Large(mask, colour, folds), 30, 600),
            new(
                Contour(white, 2.4, 0.6, 1) + Clip(white, Fill(white, Sunlit) + iris) + Stroke(white, 2),
                Lid(150, 0.05),
                Lid(250, 1.06),
                Lid(330, 1),
                Lid(540, 1),
                Lid(600, 0.1),
                new(610, 1, 0, -6, 0, 0, 0.1)
            ),
            .. Flying(i => Sign("curse", i), 8, 50, 126, 40, 80),
        ];
    }

    /// <summary>A wreath on the ground, and a heart that beats above it.</summary>
    private static IEnumerable<Layer> Heal()
    {
        const string colour = "#8CC56A";
        const string heart = "M0,72 C-104,8 -84,-76 -36,-74 C-16,-72 0,-56 0,-42 C0,-56 16,-72 36,-74 C84,-76 104,8 0,72Z";
        string cross = Fill("M-9,-40 H9 V-15 H34 V3 H9 V28 H-9 V3 H-34 V-15 H-9Z", Sunlit, Outline(1.7));
        // Sorting by sine puts the far side, where y is smallest, first, so near leaves cover far
        // ones. The i of the second Select counts in this sorted order and not round the ring.
        string wreath = string.Concat(
            Enumerable
                .Range(0, 22)
                .Select(i => i * Math.PI / 11)
                .OrderBy(Math.Sin)
                .Select(
                    (t, i) =>
                    {
                        // The direction of the ellipse at t, from the derivatives of x and y. At t
                        // 0, the right end, it is 90 degrees, straight down.
                        double along = Math.Atan2(Math.Cos(t) * 26, -Math.Sin(t) * 106) * 180 / Math.PI;
                        string leaf = Small("M0,-23 C15,-11 15,11 0,23 C-15,11 -15,-11 0,-23Z", i % 3 == 0 ? Leaf : colour);
                        // The leaf is drawn pointing up, so 90 more lays its tip along the
                        // ellipse, and 28 to either side spreads the leaves: 208 or 152 at t 0.
                        return Group(leaf, Math.Cos(t) * 106, Math.Sin(t) * 26, 1, along + 90 + (i % 2 == 0 ? 28 : -28));
                    }
                )
        );
        return
        [
            new(
                wreath,
                new(0, 0.15, 0, 84),
                new(190, 1.05, 0, 84),
                new(280, 1, 0, 84),
                new(660, 1, 0, 84),
                new(870, 0.16, 0, 84),
                new(Length, 0.1, 0, 84, 0, 0)
            ),
            new(
                Large(heart, "#E2705A", cross),
                new(40, 0.15, 0, 40),
                new(190, 1.08, 0, -16),
                new(290, 0.96, 0, -16),
                new(390, 1.06, 0, -18),
                new(500, 0.96, 0, -20),
                new(620, 1, 0, -24),
                new(860, 0.16, 0, -70),
                new(Length, 0.1, 0, -70, 0, 0)
            ),
            .. Rising("heal", 7),
        ];
    }

    /// <summary>A candle that was out burns again, and its book has wings.</summary>
    private static IEnumerable<Layer> Revive()
    {
        const string wing =
            "M0,14 C10,-44 56,-84 116,-86 C112,-68 98,-58 106,-44 C92,-42 84,-32 90,-18 C74,-18 66,-8 70,6 C52,6 44,14 46,26 "
            + "C28,32 10,28 0,14Z";
        string plumes =
            Nib(14, 8, 44, -44, 98, -72, 4, OldPage) + Nib(20, 14, 50, -18, 88, -34, 4, OldPage) + Nib(26, 20, 46, 6, 66, -4, 3, OldPage);
        // side flips both x and the turn, so one set of numbers moves the two wings as mirror
        // images.
        Layer Wing(double side) =>
            new(
                // The light falls from the same side on both.
                Large(side < 0 ? Mirrored(wing) : wing, Sunlit, side < 0 ? $"<g transform=\"scale(-1,1)\">{plumes}</g>" : plumes),
                new(150, 0.15, side * 10, 20, side * 60),
                new(320, 1.05, side * 12, 14, side * -10),
                new(450, 1, side * 12, 14, side * 12),
                new(580, 1, side * 12, 4, side * -8),
                new(690, 1, side * 12, -6, side * 8),
                new(870, 0.16, side * 4, -30, side * 60),
                new(Length, 0.1, side * 4, -30, side * 60, 0)
            );
        // The last three moments have fixed times, so the flame, which starts 130 after the
        // candle, still leaves with it. from + 220 has to stay below 660.
        Layer Upright(string drawing, int from, double y, double size = 1) =>
            new(
                drawing,
                new(from, size * 0.15, 0, y + 40),
                new(from + 140, size * 1.06, 0, y),
                new(from + 220, size, 0, y),
                new(660, size, 0, y - 10),
                new(870, size * 0.16, 0, -30),
                new(Length, size * 0.1, 0, -30, 0, 0)
            );
        return
        [
            Sudden(Large(Rays(10, 122, 40), Glow), 120, 600, 0, -10, turned: 20),
            Wing(-1),
            Wing(1),
            Upright(
                Large("M-18,92 V0 C-20,-14 20,-14 18,0 V92Z", Page) + Large("M-50,84 H50 L42,100 H-42Z", Brass) + Stroke("M0,-8 V-20", 4),
                0,
                0
            ),
            Upright(
                Large("M0,-52 C22,-28 32,-10 27,12 C22,32 -22,32 -27,12 C-30,-4 -18,-10 -16,-26 C-8,-18 -4,-34 0,-52Z", Lamp)
                    + Small("M0,-12 C12,2 14,18 0,22 C-14,18 -12,2 0,-12Z", Sunlit),
                130,
                -44
            ),
            .. Rising("revive", 7),
        ];
    }

    /// <summary>Somebody outgrows himself.</summary>
    private static IEnumerable<Layer> Up()
    {
        const string arrow = "M0,-46 L84,22 V58 L0,-6 L-84,58 V22Z";
        Layer Rise(string colour, double size, double y, int from) =>
            new(
                Large(arrow, colour),
                new(from, size * 0.2, 0, 90),
                new(from + 170, size * 1.06, 0, y),
                new(from + 260, size, 0, y),
                new(from + 460, size, 0, y - 12),
                new(from + 690, size * 0.16, 0, y - 70),
                new(from + 720, size * 0.1, 0, y - 70, 0, 0)
            );
        // Each arrow starts 50 after the one before, is larger and rests higher, and lies in front
        // of it. The last is gone at 100 + 720 = 820.
        return
        [
            Sudden(Large(Rays(12, 124, 40), Glow), 0, 520, turned: 20),
            Rise(AttributeColours["fire"], 0.8, 52, 0),
            Rise(Lamp, 0.94, 10, 50),
            Rise(BrightBrass, 1.08, -38, 100),
            .. Rising("up", 7),
        ];
    }

    /// <summary>Signs that climb from the ground beside whoever feels better.</summary>
    private static IEnumerable<Layer> Rising(string key, int count) =>
        Enumerable
            .Range(0, count)
            .Select(i =>
            {
                // Spreads the signs evenly around 0: for 7 they stand about 33.7 apart, from
                // -101.1 to 101.1. 2.0 keeps the middle exact for an even count.
                double x = (i - (count - 1) / 2.0) * 236 / count;
                // Read from left to right, as (i * 3 % count) * 40. For 7 the starts are 120, 240,
                // 360, 200, 320, 160 and 280, so neighbours don't climb in a row. A count that 3
                // divides would repeat starts.
                int from = 120 + i * 3 % count * 40;
                // Gives 40, 66 or 92 in turn, so the signs end at y -60, -86 or -112.
                double up = 40 + i % 3 * 26;
                return new Layer(
                    Sign(key, i),
                    new(from, 0.2, x, 84, 0, 0),
                    new(from + 160, 1.1, x, 50, 0),
                    new(from + 380, 1.1, x * 1.04, 20 - up, 0),
                    new(Length, 0.8, x * 1.06, -20 - up, 0, 0)
                );
            });
}
