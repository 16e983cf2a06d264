/*
 * Draws the small battle effects as SVG strings. Frame takes a key and an index and hands the
 * index to the method of that kind, which joins pieces from the helpers with +. SVG paints in the
 * order of the text, so the order of the terms is the order of depth. Ground is separate and
 * depends on the key alone. The keys have to agree between All, Frame and Ground, since the last
 * two fall back on a default for a key they don't know.
 */
namespace Art;

/// <summary>
/// Battle effects as three frames each: 0 appears, 1 peak, 2 fades. Centre = middle of the target, feet at y +26, head at y -34.
/// </summary>
internal static class Effects
{
    /// <summary>Grow, hold and fade in ms.</summary>
    public sealed record Effect(string Key, int Grow, int Hold, int Fade);

    /// <summary>
    /// A key without an arm in Frame is drawn as a hit, so a new entry needs one there too. The
    /// times add up to the length of the effect: 80 + 140 + 220 = 440 ms for fire, 280 for hit.
    /// </summary>
    public static readonly Effect[] All =
    {
        new("fire", 80, 140, 220),
        new("water", 80, 140, 220),
        new("wind", 80, 140, 220),
        new("earth", 80, 140, 220),
        new("light", 80, 140, 220),
        new("dark", 80, 140, 220),
        new("curse", 80, 140, 220),
        new("holy", 80, 140, 220),
        new("heal", 120, 300, 240),
        new("up", 100, 260, 200),
        new("down", 100, 260, 200),
        new("poison", 120, 300, 240),
        new("stun", 80, 300, 240),
        new("silence", 100, 260, 240),
        new("barrier", 120, 300, 200),
        new("revive", 300, 200, 500),
        new("special", 300, 140, 560),
        new("hit", 50, 70, 160),
    };

    /// <summary>What spreads on the ground behind the target, in the colour of the effect.</summary>
    public static string Ground(string key)
    {
        // The colours of heal, poison, down and barrier are written again in their own methods, so
        // change them together. A key that is missing from AttributeColours gets BrightBrass and
        // does not throw.
        string colour = key switch
        {
            "heal" => "#8CC56A",
            "poison" => "#9A58B4",
            "down" or "silence" => "#7E93B8",
            "barrier" => "#A9DDE0",
            _ => AttributeColours.GetValueOrDefault(key, BrightBrass),
        };
        // Centred on 0,0 and not near the feet, unlike the rings at y 24 in Water and Heal.
        return Fill(EllipsePath(0, 0, 42, 13), colour, "fill-opacity=\"0.34\"")
            + Stroke(EllipsePath(0, 0, 42, 13), 2.4, colour)
            + Stroke(EllipsePath(0, 0, 30, 8.5), 1.4, Sunlit, "stroke-opacity=\"0.7\" stroke-dasharray=\"14 7\"");
    }

    private static string Cut(string shape, string colour, double line = 1.3) =>
        Contour(shape, 1.7, 0.4, 0.8) + TwoTone(shape, colour, line, -1.8, -2);

    /// <summary>
    /// The Ink stroke is 3.4 wider and lies below, which leaves 1.7 of it on either side: a width
    /// of 4 lies on Ink of 7.4.
    /// </summary>
    private static string Ribbon(string curve, double width, string colour) =>
        Stroke(curve, width + 3.4, Ink) + Stroke(curve, width, colour);

    /// <summary>
    /// As Ribbon, but with a finer edge of 1.3 on either side. Equal rx and ry give a circle, as in
    /// Light and Holy.
    /// </summary>
    private static string Ring(double y, double rx, double ry, string colour, double width = 2.4) =>
        Stroke(EllipsePath(0, y, rx, ry), width + 2.6, Ink) + Stroke(EllipsePath(0, y, rx, ry), width, colour);

    /// <summary>
    /// Where it comes first in a sum it lies behind the rest. Special adds it last in frame 0, so
    /// there it lies over the lanterns.
    /// </summary>
    private static string Glow(double radius, double y = 0) => Circle(0, y, radius, LampGlow);

    private static string Drop(double x, double y, double scale, string colour) =>
        Group(Cut("M0,-7 C4,-2 5,1 4,4 C2,7 -2,7 -4,4 C-5,1 -4,-2 0,-7Z", colour), x, y, scale);

    private static string Spark(double x, double y, double radius, string colour = BrightBrass) =>
        Star(x, y, radius + 1.5, Ink) + Star(x, y, radius, colour);

    /// <summary>
    /// Both bars are one path, so no Ink of one cuts through the other where they cross. scale is
    /// the reach of an arm: 5 gives bars 10 long and 3.5 thick.
    /// </summary>
    private static string Plus(double x, double y, double scale, string colour) =>
        Ribbon($"M{N(x - scale)},{N(y)} H{N(x + scale)} M{N(x)},{N(y - scale)} V{N(y + scale)}", scale * 0.7, colour);

    /// <summary>
    /// A star polygon around 0,0 whose corners alternate between outer and inner. It takes no
    /// position, so callers that want it elsewhere wrap it in Group. turn is in degrees, clockwise,
    /// as y grows downwards.
    /// </summary>
    public static string Burst(int rays, double outer, double inner, string colour, double turn = 0)
    {
        string path = "";
        for (int i = 0; i < rays * 2; i++)
        {
            // -90 puts the first corner straight up, and 180.0 keeps the division from being cut
            // to a whole number. With 8 rays the step is 22.5 degrees, so outer 35 and inner 14
            // start at 0,-35 and about 5.36,-12.93.
            double t = (i * 180.0 / rays + turn - 90) * Math.PI / 180;
            double radius = i % 2 == 0 ? outer : inner;
            path += $"{(i == 0 ? "M" : "L")}{N(radius * Math.Cos(t))},{N(radius * Math.Sin(t))} ";
        }
        return Cut(path + "Z", colour);
    }

    /// <summary>
    /// way 1 points up and -1 down, because it flips the offsets from y. width is half the span.
    /// For y 16, width 13 and way 1 the tip is at 7.94, the notch below it at 14.7, and the arms
    /// end between 18.86 and 24.58.
    /// </summary>
    private static string Chevron(double y, double width, int way, string colour) =>
        Cut(
            $"M0,{N(y - way * width * 0.62)} L{N(width)},{N(y + way * width * 0.22)} V{N(y + way * width * 0.66)} "
                + $"L0,{N(y - way * width * 0.1)} L{N(-width)},{N(y + way * width * 0.66)} V{N(y + way * width * 0.22)}Z",
            colour
        );

    private static string SmallLeaf(double x, double y, double turn, double scale = 1) =>
        Group(Cut("M0,-8 C7,-4 7,4 0,8 C-7,4 -7,-4 0,-8Z", Leaf), x, y, scale, turn);

    /// <summary>
    /// An index other than 0 or 1 ends in the last arm of the chosen method, so 2 is the fade and
    /// so is any number beyond it. "hit" has no arm of its own and gets to Hit through the default.
    /// </summary>
    public static string Frame(string key, int index) =>
        key switch
        {
            "fire" => Fire(index),
            "water" => Water(index),
            "wind" => Wind(index),
            "earth" => Earth(index),
            "light" => Light(index),
            "dark" => Dark(index),
            "curse" => Curse(index),
            "holy" => Holy(index),
            "heal" => Heal(index),
            "up" => Up(index),
            "down" => Down(index),
            "poison" => Poison(index),
            "stun" => Stun(index),
            "silence" => Silence(index),
            "barrier" => Barrier(index),
            "revive" => Revive(index),
            "special" => Special(index),
            _ => Hit(index),
        };

    /// <summary>
    /// In frame 1 the tall middle flame comes last and covers the inner edges of the two that lean
    /// away from it. In frame 2 there is no glow, and the flames are small and higher up, from y
    /// -10 to -27.
    /// </summary>
    private static string Fire(int index) =>
        index switch
        {
            0 => Glow(20, 14) + Group(Ornaments.Flame(), 0, 13, 0.62) + Spark(-14, 6, 2.4) + Spark(13, 2, 2),
            1 => Glow(40)
                + Group(Ornaments.Flame(), -17, 7, 0.9, -10)
                + Group(Ornaments.Flame(), 17, 9, 0.8, 12)
                + Group(Ornaments.Flame(), 0, -2, 1.45),
            _ => Group(Ornaments.Flame(), -17, -10, 0.42, -16)
                + Group(Ornaments.Flame(), 15, -16, 0.36, 14)
                + Group(Ornaments.Flame(), 1, -27, 0.28)
                + Ribbon("M-8,20 C-14,12 -2,8 -8,0", 2, OldPage)
                + Ribbon("M9,18 C3,12 14,6 8,-2", 2, OldPage),
        };

    private static string Water(int index)
    {
        // The indexer throws on a missing key, unlike the lookup in Ground, so AttributeColours
        // has to hold this one.
        string colour = AttributeColours["water"];
        string pale = "#9CDCF0";
        return index switch
        {
            0 => Ring(24, 12, 3.4, pale, 1.6) + Drop(0, -8, 1.7, colour),
            1 => Cut("M-25,22 L-32,-8 Q-22,0 -17,8 L-13,-22 Q-5,-6 0,2 L9,-28 Q12,-6 17,6 L31,-12 Q29,8 24,22 Q0,32 -25,22Z", colour)
                + Nib(-20, 18, -4, 10, 18, 18, 2, pale)
                + Nib(-11, -12, -9, 2, -6, 10, 1.8, pale)
                + Nib(10, -16, 11, -2, 13, 8, 1.8, pale)
                + Drop(-24, -20, 0.7, pale)
                + Drop(22, -26, 0.8, pale)
                + Drop(-2, -31, 0.6, pale),
            _ => Ring(24, 30, 7, colour, 1.8)
                + Ring(24, 16, 3.6, pale, 1.6)
                + Drop(-22, 4, 0.7, colour)
                + Drop(18, 8, 0.8, colour)
                + Drop(4, -6, 0.5, pale),
        };
    }

    private static string Wind(int index)
    {
        string colour = AttributeColours["wind"];
        string pale = "#BFE6CF";
        // Frame 1 stacks this curl three times, at scales 1.05, 0.86 and 0.56 from y 12 up to -26,
        // which makes a whirl that narrows upwards. Frame 2 has looser lines of its own.
        string curl = "M-30,6 C-18,12 8,12 14,2 C18,-8 4,-14 0,-6 C-2,0 6,2 8,-2";
        return index switch
        {
            0 => Group(Ribbon(curl, 4, colour), 2, 6, 0.8) + SmallLeaf(-18, -8, 30, 0.7),
            1 => Group(Ribbon(curl, 5, colour), 4, 12, 1.05)
                + Group(Ribbon(curl, 4, pale), -2, -12, 0.86)
                + Group(Ribbon(curl, 3.4, colour), 8, -26, 0.56)
                + SmallLeaf(22, -18, 50, 0.9)
                + SmallLeaf(-24, -2, -30, 0.8)
                + SmallLeaf(24, 18, 110, 0.7),
            _ => Ribbon("M-28,16 C-10,22 14,20 26,12", 2, colour)
                + Ribbon("M-14,-12 C0,-6 18,-8 30,-16", 1.8, pale)
                + SmallLeaf(20, -2, 70, 0.8)
                + SmallLeaf(30, -28, 20, 0.6),
        };
    }

    private static string Earth(int index)
    {
        string colour = AttributeColours["earth"];
        // The crack in frame 0 is one path drawn twice, 1.8 of Lamp on 5 of Ink, so edit both
        // copies. In frame 1 the rock stands on y 26, the line of the feet.
        return index switch
        {
            0 => Stroke("M-24,24 L-12,18 L-6,24 L4,17 L10,24 L24,19", 5, Ink)
                + Stroke("M-24,24 L-12,18 L-6,24 L4,17 L10,24 L24,19", 1.8, Lamp)
                + Cut("M-8,8 l7,-5 l5,6 l-6,5Z", colour)
                + Cut("M9,4 l5,-3 l3,5 l-5,3Z", OldPage),
            1 => Cut("M-32,26 L-27,0 L-19,10 L-7,-32 L5,4 L15,-16 L23,8 L32,26Z", colour)
                + Nib(-7, -28, -3, -6, -9, 16, 2.4, Shade(colour))
                + Nib(15, -12, 17, 4, 13, 18, 2, Shade(colour))
                + Cut("M-28,-16 l6,-5 l4,5 l-5,5Z", OldPage)
                + Cut("M24,-22 l6,-3 l3,5 l-6,4Z", colour),
            _ => Cut("M-30,26 L-24,14 L-12,12 L-8,26Z", colour)
                + Cut("M0,26 L4,10 L16,12 L22,26Z", colour)
                + Cut("M-20,-2 C-28,-2 -28,-12 -20,-12 C-18,-20 -6,-18 -6,-11 C2,-10 0,-1 -6,-2Z", OldPage)
                + Cut("M10,-8 C4,-8 4,-16 10,-16 C12,-22 22,-20 22,-14 C28,-13 26,-7 22,-8Z", Page),
        };
    }

    /// <summary>
    /// The disc in frame 1 has radius 11 and the notches of the burst lie at 14, so it leaves the
    /// rays whole.
    /// </summary>
    private static string Light(int index) =>
        index switch
        {
            0 => Glow(24) + Spark(0, 0, 9) + Spark(0, 0, 4, Sunlit),
            1 => Glow(44) + Burst(8, 35, 14, AttributeColours["light"]) + Circle(0, 0, 11, Sunlit, Outline(1.5)),
            _ => Ring(0, 27, 27, BrightBrass, 2) + Spark(-18, -20, 4) + Spark(20, -14, 5) + Spark(12, 22, 3.6) + Spark(-20, 16, 3),
        };

    private static string Dark(int index)
    {
        string colour = Mix(AttributeColours["dark"], "#B9AEE6", 0.34);
        string moon = "M10,-30 C-16,-34 -33,-16 -31,4 C-29,24 -8,34 10,30 C20,28 27,21 30,14 C14,18 0,12 " + "-1,-2 C-2,-16 3,-24 10,-30Z";
        // Frame 1 lays the moon on a disc of radius 36 that lets a quarter of the background
        // through. Frame 0 is the same path at 0.45, turned by -40, and frame 2 replaces it with
        // two slivers.
        return index switch
        {
            0 => Group(Cut(moon, colour), 2, 0, 0.45, -40) + Spark(14, -10, 2.4, Sunlit),
            1 => Circle(0, 0, 36, Night, "fill-opacity=\"0.75\"")
                + Cut(moon, colour)
                + Spark(13, -10, 5, Sunlit)
                + Spark(20, 6, 3, Sunlit)
                + Spark(6, 4, 2.4, Sunlit),
            _ => Group(Cut("M0,-24 C-12,-10 -12,10 0,24 C-5,10 -5,-10 0,-24Z", colour), -16, 0, 1, -14)
                + Group(Cut("M0,-18 C10,-8 10,8 0,18 C4,8 4,-8 0,-18Z", colour), 17, 2, 1, 16)
                + Spark(2, -16, 3, Sunlit)
                + Spark(4, 14, 2.4, Sunlit),
        };
    }

    private static string Curse(int index)
    {
        string colour = AttributeColours["curse"];
        // The eye is shut in frame 0, open in frame 1 and a slit between shards in frame 2. A lid
        // curves only halfway to its control point, so the white runs from y -10 to 7.5 in the
        // middle, and the pupil, from -10.6 to 7.4, reaches from lid to lid.
        return index switch
        {
            0 => Ribbon("M-20,0 Q0,9 20,0", 2.6, colour) + Stroke("M-12,5 l-3,6 M0,7 v7 M12,5 l3,6", 2.6, Ink),
            1 => Cut("M-33,-22 L-16,-15 L0,-30 L16,-15 L33,-22 L22,4 L0,32 L-22,4Z", colour)
                + Fill("M-22,-1 Q0,-19 22,-1 Q0,16 -22,-1Z", Sunlit, Outline(1.5))
                + Ellipse(0, -1.6, 4.6, 9, Ink)
                + Circle(-1.6, -5, 1.4, Sunlit),
            _ => Group(Cut("M-10,-12 L6,-6 L-2,10Z", colour), -17, -12, 1, -12)
                + Group(Cut("M-8,-8 L10,-10 L2,12Z", colour), 17, -8, 1, 14)
                + Group(Cut("M-8,-6 L8,-4 L0,12Z", colour), 0, 16)
                + Ellipse(0, -2, 2.6, 5, BrightBrass, Outline(1.5)),
        };
    }

    private const string BellShape = "M-3,-22 H3 V-18 C17,-16 15,2 17,10 L24,18 H-24 L-17,10 C-15,2 -17,-16 -3,-18Z";

    private static string Holy(int index)
    {
        string colour = AttributeColours["holy"];
        // The clapper comes first and spans y 16 to 26, so the bell hides its top and only the
        // part below the rim at 18 shows. It is in the same Group and turns along. The turns of
        // -14 and 12 in frames 0 and 1 make one swing.
        string Bell(double scale, double turn) =>
            Group(
                Circle(0, 21, 5, DarkBrass, Outline(1.5)) + Cut(BellShape, colour) + Stroke("M0,-9 V8 M-6,-3 H6", 3, Sunlit),
                0,
                -2,
                scale,
                turn
            );
        return index switch
        {
            0 => Bell(0.6, -14),
            1 => Glow(42) + Bell(1.15, 12) + Ribbon("M-31,-16 Q-36,0 -31,14 M31,-16 Q36,0 31,14", 2, BrightBrass),
            _ => Ring(0, 14, 14, Sunlit, 1.8) + Ring(0, 28, 28, colour, 1.8) + Stroke("M0,-6 V6 M-5,-1 H5", 3, BrightBrass),
        };
    }

    private static string Heal(int index)
    {
        string colour = "#8CC56A";
        // The ring widens from 20 to 28 and is left out of frame 2, where the signs have left the
        // ground.
        return index switch
        {
            0 => Ring(24, 20, 5, colour, 1.8) + Plus(0, 10, 5, Sunlit),
            1 => Ring(24, 28, 7, colour, 2)
                + Cut("M0,22 C-32,0 -24,-26 -10,-24 C-4,-23 0,-17 0,-13 C0,-17 4,-23 10,-24 C24,-26 32,0 0,22Z", "#E2705A")
                + Stroke("M0,-10 V9 M-9.5,-0.5 H9.5", 5.4, Sunlit)
                + SmallLeaf(-27, -14, -30, 0.8)
                + SmallLeaf(27, -16, 30, 0.8),
            _ => Plus(-16, -8, 4.4, colour)
                + Plus(14, -18, 5, Sunlit)
                + Plus(4, 8, 3.4, colour)
                + Spark(-6, -26, 3)
                + SmallLeaf(22, 6, 30, 0.7),
        };
    }

    /// <summary>
    /// Frame 1 goes from the lowest chevron to the highest, so an upper one lies over the one below
    /// where they meet.
    /// </summary>
    private static string Up(int index) =>
        index switch
        {
            0 => Chevron(16, 13, 1, Lamp),
            1 => Glow(38) + Chevron(20, 17, 1, "#E2582B") + Chevron(3, 20, 1, Lamp) + Chevron(-16, 23, 1, BrightBrass),
            _ => Chevron(-20, 12, 1, BrightBrass)
                + Stroke("M-16,18 V4 M0,22 V2 M16,18 V4", 4, Ink)
                + Stroke("M-16,18 V4 M0,22 V2 M16,18 V4", 1.6, Lamp),
        };

    /// <summary>
    /// The chevrons are those of Up with y and way negated, in other colours and without the glow,
    /// so keep the numbers in step.
    /// </summary>
    private static string Down(int index) =>
        index switch
        { // a feather that has given up
            0 => Chevron(-16, 13, -1, "#7E93B8"),
            1 => Chevron(-20, 17, -1, "#B9C6DC") + Chevron(-3, 20, -1, "#7E93B8") + Chevron(16, 23, -1, "#4C5C88"),
            _ => Ring(25, 22, 4.6, "#4C5C88", 1.6)
                + Group(
                    Cut("M-20,2 C-10,-9 10,-9 22,-3 C12,8 -8,9 -20,2Z", "#B9C6DC") + Stroke("M-26,4 C-10,0 8,-1 18,-2", 1.4),
                    0,
                    12,
                    1,
                    -8
                )
                + Stroke("M-12,-24 V-12 M4,-28 V-14 M16,-22 V-12", 1.8, "#7E93B8"),
        };

    private static string Poison(int index)
    {
        string colour = "#9A58B4";
        // The Ink circle is 1.7 larger and shifted by 0.4,0.8, so the edge is thicker below, 2.5
        // against 0.9 above. It serves as the outline, which is why TwoTone gets a line of 0. The
        // light spot follows the radius: for 5 at -8,18 it has radius 1.1 at -9.75,16.
        string Bubble(double x, double y, double radius) =>
            Circle(x + 0.4, y + 0.8, radius + 1.7, Ink)
            + TwoTone(CirclePath(x, y, radius), colour, 0, -1.6, -1.8)
            + Circle(x - radius * 0.35, y - radius * 0.4, radius * 0.22, Sunlit);
        return index switch
        {
            0 => Bubble(-8, 18, 5) + Bubble(7, 14, 7) + Bubble(16, 22, 3.6),
            1 => Bubble(-21, 14, 7)
                + Bubble(22, 8, 8)
                + Bubble(-19, -16, 5)
                + Cut("M-8,-4 H8 L11,20 Q0,25 -11,20Z", Sunlit)
                + Stroke("M-6,4 l4,4 M-2,4 l-4,4 M3,4 l4,4 M7,4 l-4,4 M-3,14 Q0,12 4,14", 1.7)
                + Cut("M-25,-2 C-26,-36 26,-36 25,-2 Q0,-9 -25,-2Z", BrightWax)
                + Circle(-11, -14, 4.4, Sunlit)
                + Circle(5, -20, 3.8, Sunlit)
                + Circle(13, -10, 3, Sunlit),
            _ => Bubble(-12, -20, 4)
                + Bubble(10, -27, 3)
                + Stroke("M14,-4 l4,-4 M20,4 h6 M14,10 l4,4 M4,4 h-5", 3.6, Ink)
                + Stroke("M14,-4 l4,-4 M20,4 h6 M14,10 l4,4 M4,4 h-5", 1.6, colour)
                + Bubble(-16, 8, 6),
        };
    }

    /// <summary>
    /// Group carries the stars of frame 1 to their places on the orbit. The front one is larger, 14
    /// against 12, and comes last, so it lies over the ellipse.
    /// </summary>
    private static string Stun(int index) =>
        index switch
        {
            0 => Burst(7, 19, 9, BrightBrass, 8),
            1 => Stroke(EllipsePath(0, -8, 31, 10), 4, Ink)
                + Stroke(EllipsePath(0, -8, 31, 10), 1.6, Page)
                + Group(Burst(5, 12, 5.4, BrightBrass), -25, -4, 1)
                + Group(Burst(5, 12, 5.4, Lamp), 24, -8, 1)
                + Group(Burst(5, 14, 6, BrightBrass), 2, 6, 1),
            _ => Ribbon("M0,-4 C5,-8 9,0 2,4 C-8,8 -14,-4 -6,-12 C6,-20 20,-8 15,6 C10,18 -8,20 -16,10", 2.6, Page)
                + Group(Burst(5, 7, 3, Lamp), 22, -20, 1)
                + Group(Burst(5, 6, 2.6, BrightBrass), -24, -16, 1),
        };

    private static string Silence(int index)
    {
        string bubble = Cut(
            "M-26,-26 H26 Q31,-26 31,-20 V4 Q31,10 26,10 H2 L-10,24 L-9,10 H-26 Q-31,10 -31,4 V-20 Q-31,-26 -26,-26Z",
            Sunlit
        );
        // The bars of frame 1 cross at 0,-8, halfway between -30,-22 and 30,6, and the seal sits
        // on just that point. If one moves, the other has to follow.
        return index switch
        {
            0 => Group(bubble + Stroke("M-14,-12 H14 M-14,-3 H6", 3.4, Leather), 0, 4, 0.7),
            1 => bubble
                + Stroke("M-30,-22 L30,6 M30,-22 L-30,6", 6, Ink)
                + Stroke("M-30,-22 L30,6 M30,-22 L-30,6", 3, BrightWax)
                + Seal(0, -8, 13)
                + Stroke("M-5,-8 H5", 3.4, Sunlit),
            _ => Group(Seal(0, 0, 13) + Stroke("M-5,0 H5", 3.4, Sunlit), 0, 4)
                + Stroke("M-24,-10 l6,3 M24,-10 l-6,3 M-22,18 l6,-3 M22,18 l-6,-3", 3.6, Ink)
                + Stroke("M-24,-10 l6,3 M24,-10 l-6,3 M-22,18 l6,-3 M22,18 l-6,-3", 1.6, OldPage),
        };
    }

    private static string Barrier(int index)
    { // a glass bell over the good specimen
        // The top of the curve is at -6 / 4 - 40 * 3 / 4 = -31.5, so the knob at y -34 with radius
        // 4 sits on it.
        string dome = "M-26,22 V-6 C-26,-40 26,-40 26,-6 V22Z";
        string foot = Cut("M-31,20 H31 V28 H-31Z", Brass);
        // The foot spans y 20 to 28 and comes after the dome to hide its lower edge at 22. The
        // glass is filled at 0.38 and then 0.18, so what is painted before it stays visible.
        return index switch
        {
            0 => foot + Stroke("M-26,20 V8 M26,20 V8", 4.4, Ink) + Stroke("M-26,20 V8 M26,20 V8", 2, "#A9DDE0"),
            1 => Fill(dome, "#A9DDE0", "fill-opacity=\"0.38\"")
                + Stroke(dome, 4.6, Ink)
                + Stroke(dome, 2.2, "#D6F2EE")
                + Ribbon("M-17,8 V-6 C-17,-16 -12,-22 -6,-25", 2.6, Sunlit)
                + foot
                + Cut(CirclePath(0, -34, 4), Brass),
            _ => Fill(dome, "#A9DDE0", "fill-opacity=\"0.18\"")
                + Stroke(dome, 1.8, "#A9DDE0", "stroke-dasharray=\"7 5\"")
                + foot
                + Spark(-18, -18, 3.4, Sunlit)
                + Spark(20, -6, 3, Sunlit),
        };
    }

    private static string Revive(int index)
    {
        string candle = Cut("M-8,28 V2 C-10,-4 10,-4 8,2 V28Z", Sunlit) + Cut("M-19,24 H19 V30 H-19Z", Brass) + Stroke("M0,-2 V-7", 2.4);
        // The wings in frame 2 are two paths written out as mirror images, so edit both. They
        // start at x 10 and -10, just outside the candle, whose body ends at 8.
        return index switch
        {
            0 => candle + Ribbon("M0,-11 C-6,-17 6,-21 0,-29", 1.8, OldPage),
            1 => Group(Burst(10, 32, 19, BrightBrass), 0, -3) + candle + Group(Ornaments.Flame(), 0, -14, 0.74),
            _ => Glow(38, -10)
                + candle
                + Group(Ornaments.Flame(), 0, -15, 0.6)
                + Group(Cut("M0,0 C8,-14 20,-16 27,-12 C25,-6 21,-4 23,0 C17,0 18,5 12,6 C7,8 2,5 0,0Z", Sunlit), 10, 0)
                + Group(Cut("M0,0 C-8,-14 -20,-16 -27,-12 C-25,-6 -21,-4 -23,0 C-17,0 -18,5 -12,6 C-7,8 -2,5 0,0Z", Sunlit), -10, 0),
        };
    }

    /// <summary>
    /// In frame 1 the back burst is turned by 6 degrees, and its notches at 25 lie behind the front
    /// rays, which reach 28. The letters are Serif, so OutlinedText gives their fill a stroke of 18
    /// / 60 = 0.3.
    /// </summary>
    private static string Special(int index) =>
        index switch
        {
            0 => string.Concat(
                Enumerable
                    .Range(0, 5)
                    .Select(i =>
                    {
                        // Five lanterns 72 degrees apart, the first straight up: i 0 lands on
                        // 0,-34 and i 1 on about 25.7,-16.7.
                        double t = (i * 72 - 90) * Math.PI / 180;
                        return Group(Ornaments.Lantern(), 27 * Math.Cos(t), 25 * Math.Sin(t) - 9, 0.2);
                    })
            ) + Glow(18),
            1 => Glow(48)
                + Burst(12, 38, 25, Wax, 6)
                + Burst(12, 28, 19, Lamp)
                + OutlinedText(0, 6.5, "FC", 18, Sunlit, Ink, 5, 900, Serif),
            _ => Ring(0, 32, 32, Lamp, 2.4)
                + Ring(0, 22, 22, BrightWax, 1.6)
                + Group(Ornaments.Flame(), 0, 1, 0.7)
                + Spark(-24, -22, 3.4)
                + Spark(25, 18, 3.4)
                + Spark(24, -20, 2.6),
        };

    /// <summary>
    /// The counts of 9 and 7 in frame 1 keep the two sets of rays from lining up. The dashes of
    /// frame 2 start about 20 from the middle and point outwards.
    /// </summary>
    private static string Hit(int index) =>
        index switch
        {
            0 => Burst(6, 15, 6, Sunlit, 12),
            1 => Burst(9, 35, 15, BrightBrass, 5) + Burst(7, 17, 7, Wax, 14),
            _ => Stroke("M-14,-14 L-24,-24 M14,-14 L24,-24 M-14,14 L-24,24 M14,14 L24,24 M0,-20 V-31 M0,20 V31", 5.4, Ink)
                + Stroke("M-14,-14 L-24,-24 M14,-14 L24,-24 M-14,14 L-24,24 M14,14 L24,24 M0,-20 V-31 M0,20 V31", 2.4, BrightBrass),
        };
}
