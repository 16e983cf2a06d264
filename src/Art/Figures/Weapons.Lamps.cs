/*
 * Draws the four lamps among the weapons, picked by name; a name without a case here leaves the
 * pen untouched, which lets Draw offer it to other methods as well. The lighthouse uses the pen's
 * own place and so tilts with the hand, while the other three sit on a joint from Hung, which
 * keeps the position and drops the turn. The glow comes before the body of each lamp, because
 * later pieces are painted over earlier ones.
 */
namespace Art;

/// <summary>Lamps that are carried in the hand. They hang straight.</summary>
internal static partial class Weapons
{
    private static void HandLamp(string weapon, PropPen pen, string sign)
    {
        switch (weapon)
        {
            case "lighthouse": // heard three miles away
                pen.Mark(Circle(0, -45, 27, LampGlow));
                pen.Add("M-2.2,-15 H2.2 L2.6,14 H-2.6Z", Wood);
                pen.Add("M-8,-14 L-5.6,-38 H5.6 L8,-14Z", Sunlit, 1.2, Stroke("M-9,-19 H9 M-9,-29 H9", 5, Wax));
                pen.Add("M-8.6,-37 H8.6 V-41.4 H-8.6Z", Brass, 1);
                pen.Add("M-5,-41 H5 V-50 H-5Z", BrightBrass, 1);
                pen.Mark(Ellipse(0, -45.4, 1.7, 3, "#FFFFFF"));
                pen.Add("M-7,-49.6 L0,-58 L7,-49.6Z", Wax, 1);
                break;
            case "shaded-lamp": // lights one hand, and nobody's face
                var lamp = Hook(pen, 1);
                // The shade drawn below covers the left of the lamp, up to x 1 at the top, so the
                // glow is centred at 4, towards the open side.
                pen.Mark(Circle(4, 19, 17, LampGlow), lamp);
                pen.Add("M-7,9 H7 L9,28 H-9Z", BrightBrass, 1.15, at: lamp);
                pen.Add("M-8,8 H1 L2,29 H-10Z", "#4D5A63", 1.1, Stroke("M-7,14 H2 M-8,20 H2", 0.9, "#2E3B44"), lamp);
                pen.Add("M-8.4,9 L0,2 L8.4,9Z M-10,28 H10 V32 H-10Z", "#5F6E76", 1.1, at: lamp);
                break;
            case "date-lamp":
                // Stretched only after Hook has drawn: the handle keeps its size, and the paper
                // shrinks towards the hanging point, its lower edge from 31 to about 26.
                var paper = Hook(pen, 1).Stretch(0.84, 0.84);
                pen.Mark(Circle(0, 20, 24, LampGlow), paper);
                pen.Add("M-9.4,9 H9.4 V31 H-9.4Z", Glow, 1.15, at: paper);
                pen.Mark(
                    Circle(0, 20, 6.2, Wax)
                        + Stroke("M-3,18 H3 M-3,22 H3 M0,16 V24", 1.2, Sunlit)
                        + Stroke("M-9.4,13 H9.4 M-9.4,27.6 H9.4", 0.8),
                    paper
                );
                pen.Add("M-11,5 H11 V9.4 H-11Z M-11,30.6 H11 V34.6 H-11Z", "#7C2B2A", 1.1, at: paper);
                break;
            case "waking-lamp": // it keeps watch while she sleeps
                // (3,-28) is also where the cord below ends, drawn in the turning frame of the
                // hand. Change both together, or the cord misses the lamp.
                var floating = pen.Hung(3, -28);
                pen.Mark(Circle(0, 0, 27, LampGlow), floating);
                // From the hand to the lamp, wherever it floats.
                pen.Mark(Stroke("M0,0 C-5,-7 5,-12 3,-28", 1.6, Brass));
                // One path serves both wings, mirrored by -1. Their roots at x 7 lie within the
                // body's radius of 11, which is drawn afterwards and hides them.
                foreach (int side in new[] { 1, -1 })
                {
                    var wing = floating.Stretch(side, 1);
                    pen.Add("M7,-3 C13,-17 26,-17 25,-7 C24,1 14,4 7,4Z", Mix(sign, Sunlit, 0.55), 1.1, at: wing);
                }
                pen.Add(CirclePath(0, 0, 11), BrightBrass, 1.2, at: floating);
                pen.Mark(
                    Ellipse(0, 0, 6.6, 5.4, "#FFFFFF", Outline(1.2)) + Circle(0.6, 0.4, 3, sign) + Circle(0.6, 0.4, 1.4, Ink),
                    floating
                );
                pen.Add("M-7,-9 L0,-17 L7,-9Z M-6,9.6 H6 V13 H-6Z", Brass, 1.1, at: floating);
                break;
        }
    }

    /// <summary>The handle that lies in the hand, and where the lamp hangs below it.</summary>
    private static Joint Hook(PropPen pen, double y)
    {
        var lamp = pen.Hung(0, y);
        // Marks get no contour, so the wider stroke serves as one: it shows by (3.6 - 1.6) / 2 = 1
        // on each side of the brass.
        pen.Mark(Stroke("M-6,8 C-8,-3 8,-3 6,8", 3.6) + Stroke("M-6,8 C-8,-3 8,-3 6,8", 1.6, Brass), lamp);
        return lamp;
    }
}
