/*
 * Draws the hats that Draw has no case for, as outlines in the coordinates of the head, where a
 * more negative y lies higher. Draw hands over a PropPen and three colours; Special picks the case
 * by name and lays the pieces from back to front, so that later ones cover the roots and edges of
 * earlier ones. Horn, Bowl, Goggles, Feather and Dove supply the shapes that are shared or worked
 * out from numbers. A new hat of this kind needs its name in IsSpecial, a case in Special and the
 * word in the list of Look.Hat.
 */
namespace Art;

/// <summary>Hats that belong to one or two fighters. The large portrait wears the same drawings, enlarged.</summary>
internal static partial class Hats
{
    /// <summary>
    /// Colours the bowls, the stag's side piece and the long plume. The "helm" case in Draw writes
    /// the same value out for itself, so a change here does not reach it.
    /// </summary>
    private const string Steel = "#A9B7BC";
    private const string Bone = Sunlit;

    /// <summary>Whether the portrait wears the drawing of the small figure. All of these press the hair down.</summary>
    public static bool IsSpecial(string hat) =>
        hat
            is "royal"
                or "stovepipe"
                or "kerchief"
                or "ram"
                or "stag"
                or "ox"
                or "cone"
                or "puff"
                or "nightcap"
                or "plumed"
                or "cocked"
                or "dented"
                or "leather"
                or "dove"
                or "paper";

    /// <summary>
    /// The colours come in the same order as in Draw: cloth, force, sign. Only "puff" uses force
    /// here; most of the others take cloth for the body and sign for a band.
    /// </summary>
    public static void Special(string hat, PropPen pen, string cloth, string force, string sign)
    {
        // There is no default: a name without a case draws nothing. Look.Hat allows "none", and
        // that word arrives here through the default of Draw and leaves the head bare.
        switch (hat)
        {
            case "royal":
                pen.Add(
                    "M-15,-42 C-20,-58 -8,-65 3,-65 C15,-65 24,-58 19,-42 C8,-46 -4,-46 -15,-42Z",
                    Wax,
                    1.3,
                    Stroke("M3,-66 V-44 M-14,-44 C-14,-56 -5,-62 3,-64 C12,-62 19,-56 18,-44", 3.4, Brass)
                );
                // The band reaches from about -50 to -35 and hides the lower edge of the cap, so
                // it has to come after it.
                pen.Add("M-20,-35 C-8,-42 12,-43 24,-37 L23,-46 C11,-51 -8,-50 -19,-45Z", Sunlit, 1.2);
                // The five ticks start at -42, -44, -44.8, -44.4 and -43, so that they follow the
                // arch of the band.
                pen.Mark(Stroke("M-13,-42 v2.6 M-5,-44 v2.6 M3,-44.8 v2.6 M11,-44.4 v2.6 M18,-43 v2.6", 2));
                // With radius 4 around -68 the ball reaches down to -64, one unit into the cap,
                // whose top is at -65.
                pen.Add(CirclePath(3, -68, 4), BrightBrass, 1.1);
                break;
            case "stovepipe":
                pen.Add(
                    "M-9,-41 L-12,-75 C-5,-79 12,-79 18,-76 L15,-42 C8,-38 -4,-38 -9,-41Z",
                    cloth,
                    1.3,
                    Stroke("M-12,-47 C-4,-43 8,-43 18,-48", 6, sign) + Stroke("M-12,-73 C-4,-70 10,-70 18,-74", 1, InnerLine(cloth))
                );
                // The brim comes second, because it hides the open lower end of the crown.
                pen.Add("M-20,-37 C-13,-43 -4,-39 3,-40 C12,-41 18,-45 25,-39 C22,-33 11,-32 3,-32 C-8,-32 -19,-32 -20,-37Z", cloth, 1.3);
                break;
            case "kerchief":
                // The loose ends go first; the head cloth then covers the place where they are
                // tied.
                pen.Add("M-19,-27 C-28,-38 -39,-38 -43,-31 C-37,-28 -36,-24 -40,-17 C-31,-15 -24,-19 -18,-23Z", cloth, 1.2);
                // The brass stroke at the end is the lower edge of this outline run backwards,
                // from -23,-20 to 24,-25. Change both together, or the hem leaves the cloth.
                pen.Add(
                    "M-23,-20 C-26,-42 -11,-53 3,-53 C19,-53 28,-41 24,-25 C16,-36 -10,-38 -23,-20Z",
                    cloth,
                    1.3,
                    Circle(-10, -39, 2, Sunlit)
                        + Circle(1, -46, 2, Sunlit)
                        + Circle(13, -42, 2, Sunlit)
                        + Stroke("M-23,-20 C-10,-38 16,-36 24,-25", 4.4, Brass)
                );
                break;
            case "ram":
                // The horns come before the bowl, which hides their roots: they start at x 18 and
                // the bowl reaches to 26.
                Horn(pen, "M18,-40 C36,-52 52,-36 43,-23 C37,-15 25,-19 27,-28 C32,-24 37,-31 32,-36 C28,-39 23,-37 19,-31Z");
                Bowl(pen, -22, 26);
                break;
            case "stag":
                pen.Add("M-20,-28 C-31,-20 -32,-8 -26,-1 C-20,-4 -17,-10 -15,-24Z", Steel, 1.2, Stroke("M-32,-10 L-14,-16", 2, Brass));
                Horn(pen, "M9,-48 C15,-58 15,-68 9,-82 C25,-76 32,-58 21,-42Z");
                Bowl(pen, -26, 23);
                // Comes after the bowl: its foot at -52 stands 2 units below the bowl's top at
                // -54, so no gap opens between them.
                pen.Add("M-2,-52 C-2,-62 0,-66 3,-70 C6,-66 8,-62 8,-52Z", sign, 1.1);
                break;
            case "ox":
                Horn(pen, "M18,-42 C30,-42 36,-48 36,-62 C47,-50 40,-31 20,-31Z");
                Bowl(pen, -26, 23);
                break;
            case "cone":
                // The drooping tip lies behind the cone. Both outlines start at -19,-36, so they
                // stay joined at the brim.
                pen.Add(
                    "M-19,-36 C-14,-52 -10,-68 -16,-82 C-20,-92 -36,-92 -40,-80 C-42,-72 -36,-68 -32,-72 C-32,-80 -24,-81 -23,-74 C-22,-62 -22,-50 -19,-36Z",
                    cloth,
                    1.3
                );
                pen.Add(
                    "M-19,-36 C-20,-58 -24,-78 -34,-84 C-18,-94 4,-72 22,-40 C10,-34 -8,-32 -19,-36Z",
                    cloth,
                    1.3,
                    Stroke("M-22,-42 C-8,-37 10,-39 23,-46", 6, sign) + Star(-6, -58, 3.4, BrightBrass) + Star(4, -50, 2.4, BrightBrass)
                );
                pen.Add(
                    "M-33,-29 C-25,-40 -12,-36 3,-37 C17,-38 29,-42 37,-33 C33,-25 17,-27 3,-27 C-12,-27 -28,-22 -33,-29Z",
                    cloth,
                    1.3,
                    Stroke("M-33,-28 C-28,-22 -12,-27 3,-27 C17,-27 33,-25 37,-33", 3, Brass)
                );
                break;
            case "puff":
                pen.Add(
                    "M-19,-42 C-35,-48 -31,-66 -15,-65 C-10,-76 14,-77 19,-65 C36,-67 38,-49 23,-42 C10,-48 -8,-48 -19,-42Z",
                    force,
                    1.3,
                    Fill("M-30,-62 C-22,-68 -16,-64 -15,-60 C-10,-74 14,-76 18,-62 C8,-66 0,-62 -4,-66 C-12,-58 -22,-60 -30,-62Z", Sunlit)
                        + Stroke("M-12,-62 C-14,-54 -12,-50 -9,-46 M16,-62 C18,-54 16,-50 13,-46", 1, InnerLine(force))
                );
                pen.Add("M-20,-33 C-8,-41 12,-42 24,-35 L24,-43 C11,-49 -8,-48 -20,-42Z", Sunlit, 1.2);
                break;
            case "nightcap":
                pen.Add(
                    "M23,-32 C22,-52 10,-60 -4,-59 C-26,-58 -44,-46 -47,-22 C-38,-35 -28,-39 -21,-33 C-8,-40 10,-41 23,-32Z",
                    cloth,
                    1.3,
                    Stroke("M4,-62 L10,-34 M-14,-62 L-6,-34 M-34,-58 L-24,-30", 4, Mix(cloth, Sunlit, 0.4))
                        + Stroke("M-21,-33 C-8,-40 10,-41 23,-32", 4.4, Sunlit)
                );
                // Sits over the tip of the cap at -47,-22; a tip that moves has to take this
                // circle with it.
                pen.Add(CirclePath(-46, -18, 6), Sunlit, 1.2);
                Goggles(pen, -45);
                break;
            case "leather":
                // The flap hangs from under the cap, so it is drawn before it.
                pen.Add("M-20,-31 C-25,-22 -25,-12 -20,-6 C-16,-10 -15,-18 -14,-26Z", Leather, 1.2);
                pen.Add(
                    "M-22,-26 C-25,-44 -12,-54 3,-54 C19,-54 28,-43 24,-28 C15,-36 -10,-37 -22,-26Z",
                    Leather,
                    1.3,
                    Stroke("M-4,-54 C-6,-46 -6,-42 -5,-34 M10,-53 C13,-46 13,-42 12,-34", 1.1, InnerLine(Leather))
                        + Stroke("M-22,-26 C-10,-37 15,-36 24,-28", 4, OldPage)
                );
                Goggles(pen, -43);
                break;
            // Both names share crown and brim; only what sits on top differs.
            case "plumed":
            case "dove":
                pen.Add(
                    "M-16,-38 C-18,-56 -7,-60 4,-60 C16,-60 24,-55 21,-38Z",
                    cloth,
                    1.3,
                    Stroke("M-18,-42 C-4,-38 10,-39 22,-43", 6, sign)
                );
                pen.Add(
                    "M-37,-33 C-27,-43 -12,-38 3,-39 C18,-40 31,-46 39,-57 C44,-42 35,-29 15,-28 C-6,-26 -29,-25 -37,-33Z",
                    cloth,
                    1.3,
                    Stroke("M-37,-32 C-29,-25 -6,-26 15,-28 C35,-29 44,-42 40,-56", 3.2, Brass)
                );
                // The dove takes the place of the plume, so this case ends before the plume is
                // drawn.
                if (hat == "dove")
                {
                    Dove(pen);
                    break;
                }
                pen.Add(
                    "M12,-46 C6,-68 -24,-80 -46,-62 C-53,-55 -50,-44 -42,-44 C-43,-56 -22,-56 -2,-43Z",
                    Steel,
                    1.2,
                    Stroke("M6,-47 C-6,-62 -28,-68 -46,-54 M-10,-58 l-4,6 M-22,-63 l-6,7 M-10,-58 l2,-10 M-22,-63 l0,-9", 1, "#62727C")
                );
                break;
            case "cocked":
                // Both feathers stand at y -52, while the hat drawn after them rises to about -55
                // and so hides their feet. The inner stroke is the quill and stops short of the
                // tip.
                pen.Add(Feather(-6, -52, -16, -92), "#F0BE34", 1.2, Stroke("M-6,-52 L-14,-84", 1, InnerLine("#F0BE34")));
                pen.Add(Feather(1, -52, 8, -84), BrightBrass, 1.2, Stroke("M1,-52 L7,-78", 1, InnerLine(BrightBrass)));
                pen.Add(
                    "M-23,-33 C-27,-50 -10,-56 4,-55 C20,-54 28,-45 24,-36 C37,-35 41,-30 38,-25 C24,-33 -6,-36 -23,-33Z",
                    cloth,
                    1.3,
                    Stroke("M-23,-33 C-6,-38 14,-36 25,-36", 3.4, Brass) + Stroke("M4,-55 C-4,-50 -8,-44 -9,-37", 1, InnerLine(cloth))
                );
                break;
            case "dented":
                pen.Add(
                    "M-13,-40 L-19,-55 L-14,-60 L-22,-72 C-10,-78 6,-75 14,-70 L13,-58 L18,-54 L18,-43 C8,-38 -6,-38 -13,-40Z",
                    cloth,
                    1.3,
                    Stroke("M-16,-45 C-6,-41 8,-42 19,-47", 5.4, sign) + Stroke("M-14,-60 L-4,-57 L13,-58", 1.2, InnerLine(cloth))
                );
                // The torn lid is the cloth mixed with a little Sunlit, which sets it off from the
                // crown that it overlaps.
                pen.Add("M-24,-71 C-16,-84 8,-84 18,-76 L14,-68 C6,-74 -10,-77 -24,-71Z", Mix(cloth, Sunlit, 0.2), 1.2);
                pen.Add("M-28,-34 C-20,-43 -8,-38 2,-39 C14,-40 22,-47 31,-41 C27,-31 12,-31 2,-31 C-10,-31 -25,-27 -28,-34Z", cloth, 1.3);
                // The patch covers x 2 to 9 and y -55 to -49. Each of the four stitches crosses
                // one of its edges, so they have to move with it.
                pen.Mark(Rectangle(2, -55, 7, 6, 0.6, OldPage, Outline(0.9)) + Stroke("M1,-53 h2 M8,-51 h2 M4,-56 v2 M7,-50 v2", 0.8));
                break;
            case "paper": // cut from the bad news of a whole year
                // The dashed line repeats the seven upper corners a few units further in: the peak
                // at -11,-84 becomes -9,-74. A corner that moves needs its partner moved too.
                pen.Add(
                    "M-17,-37 L-27,-68 L-13,-58 L-11,-84 L1,-62 L13,-88 L16,-60 L31,-72 L22,-38 C8,-44 -5,-44 -17,-37Z",
                    Sunlit,
                    1.3,
                    Stroke("M-13,-50 H20 M-11,-55 H2 M8,-55 H18", 1.2, InnerLine(Sunlit))
                        + Stroke("M-17,-41 C-5,-48 8,-48 22,-42", 3.4, sign)
                        + Stroke("M-22,-62 L-12,-54 L-9,-74 L1,-56 L12,-78 L15,-55 L27,-65", 1.2, sign, "stroke-dasharray=\"3 2\"")
                );
                break;
        }
    }

    /// <summary>Both horns; the left one is the right one mirrored about the middle of the head.</summary>
    private static void Horn(PropPen pen, string right)
    {
        pen.Add(right, Bone, 1.2);
        // Reuses the same path under a mirrored joint, so callers give the right horn only, in the
        // coordinates of the head.
        pen.Add(right, Bone, 1.2, at: pen.Mirrored(1.5));
    }

    /// <summary>
    /// The steel cap of the horned helmets, with its top fixed at 3,-54 while the lower corners
    /// follow left and right. For -26 and 23 the rim runs from -22,-24 to 23,-26. The brass stroke
    /// uses the same points as the lower edge, so the rim stays on it for any width.
    /// </summary>
    private static void Bowl(PropPen pen, double left, double right) =>
        pen.Add(
            $"M{N(left + 4)},-24 C{N(left)},-44 -12,-54 3,-54 C18,-54 {N(right + 3)},-43 {N(right)},-26 C15,-32 -10,-32 {N(left + 4)},-24Z",
            Steel,
            1.3,
            Stroke($"M{N(left + 4)},-24 C-10,-32 15,-32 {N(right)},-26", 6, Brass) + Stroke("M2,-54 C5,-46 5,-38 3,-31", 2, "#62727C")
        );

    /// <summary>
    /// The height y is that of the middle of the lenses, and the strap is measured from it: for -45
    /// it starts at -38, arches towards -46 and ends at -39. Callers draw the cap first, since the
    /// goggles lie on it.
    /// </summary>
    private static void Goggles(PropPen pen, double y)
    {
        // The same curve twice: the narrow one leaves 1.1 units of the wide one showing on either
        // side as an outline. The lenses come afterwards and cover the strap.
        pen.Mark(
            Stroke($"M-20,{N(y + 7)} C-8,{N(y - 1)} 10,{N(y - 1)} 22,{N(y + 6)}", 4.4)
                + Stroke($"M-20,{N(y + 7)} C-8,{N(y - 1)} 10,{N(y - 1)} 22,{N(y + 6)}", 2.2, DarkBrass)
        );
        // The second lens is a little smaller than the first. The glass is 2.3 less than its ring,
        // here 3.9 and 3.3, so a radius has to stay above 2.3.
        foreach (var (x, radius) in new[] { (-4.0, 6.2), (9.6, 5.6) })
        {
            pen.Add(CirclePath(x, y, radius), Brass, 1.2);
            pen.Mark(Circle(x, y, radius - 2.3, "#9DB0B4", Outline(1)) + Stroke($"M{N(x - 1.8)},{N(y - 0.6)} l2,-1.8", 1.1, Sunlit));
        }
    }

    /// <summary>
    /// Outline of a feather from its foot at x, y to its tip, which is expected above the foot. The
    /// foot is 6 wide, from x - 2 to x + 4, and the sides bulge at half height. For -6, -52, -16,
    /// -92 the middle is -72 and the path runs from -8,-52 over the tip at -16,-92 back to -2,-52.
    /// </summary>
    private static string Feather(double x, double y, double tipX, double tipY)
    {
        double middle = (y + tipY) / 2;
        return $"M{N(x - 2)},{N(y)} C{N(tipX - 11)},{N(middle)} {N(tipX - 9)},{N(tipY + 8)} {N(tipX)},{N(tipY)} "
            + $"C{N(tipX + 9)},{N(tipY + 10)} {N(tipX + 12)},{N(middle)} {N(x + 4)},{N(y)}Z";
    }

    /// <summary>It lived in his beard, and now it is awake.</summary>
    private static void Dove(PropPen pen)
    {
        const string grey = "#D5DEDF";
        // The far wing and the tail go first, so that the body covers where they join it.
        pen.Add("M4,-70 C0,-88 10,-104 30,-106 C29,-100 32,-97 28,-94 C30,-90 26,-88 27,-84 C20,-82 18,-74 12,-66Z", grey, 1.2);
        pen.Add("M-16,-66 L-32,-74 L-29,-68 L-34,-63 L-14,-58Z", grey, 1.1);
        // The belly reaches down to about -55 and the crown of the hat up to -60, so the bird sits
        // on the hat without a gap.
        pen.Add(
            "M-18,-62 C-14,-76 4,-78 10,-80 C14,-86 24,-84 24,-77 L31,-74 L24,-72 C22,-60 8,-54 -4,-55 C-12,-55 -17,-58 -18,-62Z",
            Sunlit,
            1.2
        );
        // The near wing comes after the body and lies across it.
        pen.Add(
            "M0,-66 C-12,-80 -12,-100 -26,-110 C-30,-106 -28,-102 -31,-98 C-27,-96 -30,-91 -27,-88 C-24,-86 -26,-80 -22,-78 C-18,-68 -10,-62 -2,-60Z",
            grey,
            1.2
        );
        pen.Mark(Circle(18, -78, 1.5, Ink));
        // Paints over the point that the body's outline already has at 31,-74; a head that moves
        // has to take beak and eye along.
        pen.Add("M23,-77 L31,-74 L23,-72.6Z", Lamp, 0.8);
    }
}
