/*
 * Draws parts that enemies share onto a Puppet: the methods that take a joint build SVG markup
 * around it and hand it over through Piece or Mark, while Brow, Eye and Teeth only return markup
 * for them. A kind string chooses the shape; Eyes and Mouth have a fallback for kinds they do not
 * list, Top then draws nothing. Eyes, mouths and books scale with the sizes passed in, the things
 * on top have fixed ones.
 */
namespace Art;

/// <summary>Pieces that fit every enemy: eyes, mouths and things on top. Drawn looking left; a face joint lies between the eyes.</summary>
internal static class EnemyPieces
{
    /// <summary>
    /// Fills the open mouth behind tongue and teeth. Pests.Mimic writes the same value out for
    /// itself, so a change here does not reach it.
    /// </summary>
    public const string Throat = "#3B1420";

    /// <summary>Enemies have lamp-yellow eyes; heroes never do</summary>
    public static void Eyes(Puppet puppet, Joint face, string kind, double radius, string lid, string brow = Ink)
    {
        // A single eye sits on the joint itself, half as large again, and returns before the pair
        // below is drawn. With radius 10 the ball has radius 15 and the pupil stands 4 to the
        // left.
        if (kind == "one")
        {
            puppet.Mark(
                face,
                Circle(0, 0, radius * 1.5, BrightBrass, Outline(1.5))
                    + Ellipse(-radius * 0.4, 0, radius * 0.42, radius * 1.05, Ink)
                    + Circle(-radius * 0.6, -radius * 0.6, radius * 0.24, Sunlit)
                    + Brow(0, radius * 1.5, 1, brow)
            );
            return;
        }
        // Distance of each eye from the joint, in radii. Lenses have 1.25 times the radius and
        // need more room: with radius 10 their centres lie at 14 and they reach in to 1.5, which
        // leaves 3 between them.
        double gap = kind == "glasses" ? 1.4 : 1.18;
        // Side is -1 for the left eye and 1 for the right. It mirrors brows and hurt eyes; pupils
        // that stand off centre are shifted left in both, so that the pair looks one way.
        foreach (int side in new[] { -1, 1 })
            puppet.Mark(face.Move(side * radius * gap, 0), Eye(kind, radius, side, lid, brow));
        if (kind == "glasses")
        {
            puppet.Mark(
                face,
                Stroke($"M{N(-radius * 0.3)},{N(-radius * 0.2)} Q0,{N(-radius * 0.6)} {N(radius * 0.3)},{N(-radius * 0.2)}", 1.8, Ink)
            );
        }
    }

    /// <summary>
    /// y grows downwards, so the end at -0.95 radii is the lower one. In a pair it is the end
    /// towards the other eye, which gives a frown: at radius 10 the left brow falls from -15 to
    /// -9.5.
    /// </summary>
    private static string Brow(double x, double radius, int side, string colour) =>
        Nib(
            x - radius * 1.1,
            side < 0 ? -radius * 1.5 : -radius * 0.95,
            x,
            -radius * 1.45,
            x + radius * 1.1,
            side < 0 ? -radius * 0.95 : -radius * 1.5,
            radius * 0.26,
            colour
        );

    /// <summary>
    /// Returns one eye around (0,0). A kind that is not listed, even a misspelt one, gets the
    /// yellow eye with a brow and no error. Only "sleepy" uses lid; only "glasses" and the fallback
    /// use brow. The two lens circles make one rim: brass 1.4 wide over ink 3.4 wide leaves 1 of
    /// ink around it.
    /// </summary>
    private static string Eye(string kind, double radius, int side, string lid, string brow) =>
        kind switch
        {
            "hurt" => Stroke(
                side < 0
                    ? $"M{N(-radius * 0.7)},{N(-radius * 0.7)} L{N(radius * 0.5)},0 L{N(-radius * 0.7)},{N(radius * 0.7)}"
                    : $"M{N(radius * 0.7)},{N(-radius * 0.7)} L{N(-radius * 0.5)},0 L{N(radius * 0.7)},{N(radius * 0.7)}",
                radius * 0.4
            ),
            "down" => Stroke(
                $"M{N(-radius * 0.6)},{N(-radius * 0.6)} L{N(radius * 0.6)},{N(radius * 0.6)} M{N(radius * 0.6)},"
                    + $"{N(-radius * 0.6)} L{N(-radius * 0.6)},{N(radius * 0.6)}",
                radius * 0.4
            ),
            "cast" => Circle(0, 0, radius * 1.9, SoftGlow)
                + Ellipse(0, 0, radius, radius * 1.08, Sunlit, Outline(1.3))
                + Circle(0, 0, radius * 0.45, Lamp),
            "sleepy" => Ellipse(0, 0, radius, radius * 1.08, BrightBrass, Outline(1.3))
                + Ellipse(-radius * 0.3, radius * 0.3, radius * 0.32, radius * 0.5, Ink)
                + Fill(
                    $"M{N(-radius)},{N(radius * 0.05)} A{N(radius)},{N(radius * 1.08)} 0 0 1 {N(radius)},{N(radius * 0.05)} "
                        + $"Q0,{N(radius * 0.35)} {N(-radius)},{N(radius * 0.05)}Z",
                    Mix(lid, Ink, 0.18),
                    Outline(1.1)
                ),
            "round" => Ellipse(0, 0, radius, radius * 1.1, Sunlit, Outline(1.3))
                + Circle(-radius * 0.3, radius * 0.05, radius * 0.42, Ink)
                + Circle(-radius * 0.48, -radius * 0.16, radius * 0.14, Sunlit),
            "glasses" => Circle(0, 0, radius * 1.25, Sunlit, $"stroke=\"{Ink}\" stroke-width=\"3.4\"")
                + Circle(0, 0, radius * 1.25, Sunlit, $"stroke=\"{Brass}\" stroke-width=\"1.4\"")
                + Circle(-radius * 0.3, radius * 0.1, radius * 0.44, Ink)
                + Brow(0, radius * 1.15, side, brow),
            _ => Ellipse(0, 0, radius, radius * 1.1, BrightBrass, Outline(1.3))
                + Ellipse(-radius * 0.3, radius * 0.08, radius * 0.32, radius * 0.66, Ink)
                + Brow(0, radius, side, brow),
        };

    /// <summary>Open: 0 = at rest, 1 = wide open</summary>
    public static void Mouth(Puppet puppet, Joint at, string kind, double width, double open)
    {
        if (kind == "none")
            return;
        // A flat mouth is a mere line until open reaches 0.2; from there it is drawn as a gap and
        // gets the two fangs of the fallback.
        if (kind == "flat" && open < 0.2)
        {
            puppet.Mark(at, Nib(-width, 1, 0, -width * 0.2, width, 1.4, 1.2));
            return;
        }
        // Depth of the lower lip. With width 10 it is 5 at rest and 16 wide open, so a mouth drawn
        // as a gap never closes fully.
        double drop = width * (0.5 + open * 1.1);
        string gap =
            $"M{N(-width)},-1 Q0,{N(width * 0.3)} {N(width)},-2 Q{N(width * 0.8)},{N(drop)} 0,{N(drop)} "
            + $"Q{N(-width * 0.85)},{N(drop)} {N(-width)},-1Z";
        // These shapes may stick out of the gap, and the clip below cuts them. The tongue is
        // centred on the lower lip, so about its upper half is seen.
        string inside = kind switch
        {
            "tongue" => Ellipse(-width * 0.1, drop, width * 0.5, drop * 0.5, BrightWax),
            "teeth" => Teeth(-width, width, -1, width * 0.5, 6),
            _ => Fill(
                $"M{N(-width * 0.7)},-1 l{N(width * 0.16)},{N(width * 0.5)} l{N(width * 0.2)},{N(-width * 0.42)}Z "
                    + $"M{N(width * 0.3)},0 l{N(width * 0.18)},{N(width * 0.46)} l{N(width * 0.18)},{N(-width * 0.5)}Z",
                Sunlit
            ),
        };
        puppet.Mark(at, Fill(gap, Throat) + Clip(gap, inside) + Stroke(gap, 1.3));
        // Near rest the tongue also hangs out over the lip, unclipped. With width 10 and open 0 it
        // reaches down to 12, while the mouth ends at 5.
        if (kind == "tongue" && open < 0.2)
        {
            puppet.Mark(
                at,
                Fill(
                    $"M{N(-width * 0.5)},{N(width * 0.35)} h{N(width * 0.7)} v{N(width * 0.6)} q{N(-width * 0.35)},{N(width * 0.5)} "
                        + $"{N(-width * 0.7)},0Z",
                    BrightWax,
                    Outline(1.1)
                )
            );
        }
    }

    /// <summary>
    /// Sets count teeth side by side from x0 to x1, every second one a fifth shorter. A mouth of
    /// width 10 gets six, each 3.33 wide and 5 or 4 long. Count 0 gives an empty path.
    /// </summary>
    public static string Teeth(double x0, double x1, double y, double height, int count)
    {
        string path = "";
        double step = (x1 - x0) / count;
        for (int i = 0; i < count; i++)
        {
            path +=
                $"M{N(x0 + step * i)},{N(y)} l{N(step / 2)},{N(height * (i % 2 == 0 ? 1 : 0.8))} l{N(step / 2)},"
                + $"{N(-height * (i % 2 == 0 ? 1 : 0.8))}Z ";
        }
        return Fill(path, Sunlit, Outline(1));
    }

    /// <summary>Things on top: joint at the top middle, pointing up</summary>
    public static void Top(Puppet puppet, Joint at, string kind, string colour)
    {
        // Only "crown", "nightcap" and "town" use colour; the other kinds ignore it.
        switch (kind)
        {
            case "flame":
                puppet.Mark(at, Circle(0, -12, 26, LampGlow));
                puppet.Piece(
                    at,
                    "M0,-26 C7,-18 10,-11 8,-5 C7,1 -7,1 -8,-5 C-9,-10 -5,-12 -5,-17 C-2,-16 -1,-20 0,-26Z",
                    "#FF9A3D",
                    1.2,
                    true,
                    Fill("M0,-13 C4,-8 4,-2 0,-2 C-4,-2 -4,-8 0,-13Z", Sunlit)
                );
                break;
            case "crown":
                puppet.Piece(at, "M-11,3 L-13,-9 L-6,-4 L0,-13 L6,-4 L13,-9 L11,3 Q0,-1 -11,3Z", Brass);
                puppet.Mark(at, Circle(0, -2.6, 2.2, colour, Outline(1)));
                break;
            case "quill":
                puppet.Piece(
                    at,
                    "M-1,3 C-9,-12 -4,-28 12,-34 C16,-20 12,-6 2,3Z",
                    Sunlit,
                    1.2,
                    true,
                    Stroke("M0,3 C2,-12 6,-24 11,-32 M2,-10 l7,-3 M4,-18 l7,-2", 0.9, Leather)
                );
                break;
            case "nightcap":
                puppet.Piece(
                    at,
                    "M-12,4 C-10,-10 4,-18 18,-12 C22,-10 24,-4 22,1 L18,1 C17,-4 14,-6 11,-5 C12,-2 12,1 12,4 Q0,0 -12,4Z",
                    colour,
                    1.2,
                    true,
                    Stroke("M-12,3 Q0,-1 12,3", 4, Sunlit)
                );
                puppet.Piece(at, CirclePath(20, 3, 3.4), Sunlit, 1);
                break;
            case "plant":
                puppet.Piece(at, "M-7,-8 H7 L5,2 H-5Z", "#C9734A");
                puppet.Piece(at, "M0,-8 C-14,-8 -14,-20 -12,-22 C-4,-21 0,-15 0,-8Z", Leaf);
                puppet.Piece(at, "M0,-8 C0,-20 8,-24 14,-24 C15,-15 9,-8 0,-8Z", "#7BB05A");
                break;
            case "town":
                // Eight windows, for eight citizens.
                puppet.Piece(at, "M-30,12 V-6 H-12 V10Z", Sunlit, 1.2);
                puppet.Piece(at, "M-33,-5 L-21,-19 L-9,-5Z", Wax, 1.2);
                puppet.Piece(at, "M12,10 V-4 H30 V14Z", Sunlit, 1.2);
                puppet.Piece(at, "M9,-3 L21,-16 L33,-3Z", Brass, 1.2);
                // Comes after the houses: their roofs reach in to -9 and 9, and this tower, from
                // -12 to 12, covers those ends.
                puppet.Piece(at, "M-12,8 V-22 H12 V8Z", OldPage, 1.2);
                puppet.Piece(at, "M-15,-21 L0,-42 L15,-21Z", colour, 1.2);
                puppet.Mark(at, Stroke("M0,-42 V-54", 1.6, Leather) + Fill("M0,-54 L12,-50 L0,-46Z", Wax, Outline(0.8)));
                // Centres of the windows, two for each house and four for the tower; half the size
                // is taken off to get the corner. A house that moves needs its pair moved too.
                foreach (var (x, y) in new[] { (-26, 0), (-18, 0), (17, 3), (25, 3), (-5, -14), (5, -14), (-5, -3), (5, -3) })
                    puppet.Mark(at, Rectangle(x - 1.8, y - 2.4, 3.6, 4.8, 1.2, Lamp, Outline(0.7)));
                break;
            case "seal":
                puppet.Piece(at, "M-3,-2 L-6,12 L-1,9 L3,13 L4,-2Z", DarkWax);
                puppet.Mark(at, Seal(0, -4, 6.4));
                break;
        }
    }

    /// <summary>The weapons of the heroes fit into every enemy hand too</summary>
    public static void Hold(Puppet puppet, Joint hand, string weapon, string attr)
    {
        // An empty hand leaves before the colour is looked up, so attr matters only with a weapon.
        if (weapon == "")
            return;
        // Piece and Mark are passed as methods, so the weapon is added to this same puppet.
        Weapons.Draw(weapon, hand, puppet.Piece, puppet.Mark, AttributeColours[attr]);
    }

    /// <summary>A book that lies, spine to the left</summary>
    public static void Book(Puppet puppet, Joint at, double width, double height, string colour, bool outline = true) =>
        puppet.Piece(
            at,
            $"M{N(-width / 2 + 3)},0 Q{N(-width / 2 - 1)},{N(-height / 2)} {N(-width / 2 + 3)},{N(-height)} H{N(width / 2)} V0Z",
            colour,
            1.2,
            outline,
            Rectangle(-width / 2 + 7, -height + 2, width, height - 4, 0, Page)
                + Stroke(
                    $"M{N(-width / 2 + 8)},{N(-height / 2 - 0.8)} H{N(width / 2)} "
                        + $"M{N(-width / 2 + 8)},{N(-height / 2 + 1.6)} H{N(width / 2)}",
                    0.7,
                    OldPage
                )
                + Stroke($"M{N(-width / 2 + 7)},{N(-height + 2)} V-2", 1),
            0.8
        );
}
