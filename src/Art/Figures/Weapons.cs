/*
 * Turns the name of a weapon into pieces on a joint, through two callbacks: one for parts with a
 * contour, one for flat drawings. Draw handles eight weapons itself and hands other names to
 * HandLamp, Tool and Prop through a PropPen. Alone is the way to a finished picture: it collects
 * the pieces in a Puppet and lets it compose them. Bows get their string from String, which
 * follows the nock, the point where the string is held; the arrow is a separate call to Nocked.
 */
namespace Art;

/// <summary>All weapons. Figures, enemies and portraits hold the same drawings; the caller brings its own pen.</summary>
internal static partial class Weapons
{
    /// <summary>
    /// These are the eight names with a case of their own in Draw. Names that go through its
    /// default branch are not listed.
    /// </summary>
    public static readonly string[] Names = ["lantern", "umbrella", "hammer", "pan", "bow", "scissors", "sword", "quill"];

    /// <summary>A weapon on its own, for lists and slots: same drawing and contour as in the hand</summary>
    public static string Alone(string weapon, string attribute, double angle = 0, double contour = 2.5, double rim = 0)
    {
        var puppet = new Puppet(contour, rim: rim);
        // Neither nock nor open is passed, so a bow has a straight string and the scissors are
        // closed. Draw only collects pieces, so it has to run before Finish.
        Draw(weapon, Joint.Start.Turn(angle), puppet.Piece, puppet.Mark, AttributeColours[attribute]);
        return puppet.Finish();
    }

    /// <summary>The string of a bow, in two halves that follow the hand.</summary>
    private static void String(Joint bow, Action<Joint, string> raw, double x, double end, (double x, double y)? nock)
    {
        // Without a nock the string is held at its own middle, which makes both halves straight.
        var (pulledX, pulledY) = nock ?? (x, 0);
        foreach (double tip in new[] { -end, end })
        {
            var (dx, dy) = (pulledX - x, pulledY - tip);
            // The line is always drawn with length end; the joint alone turns it from the tip
            // towards the nock and stretches it to fit. With x -4, end 32 and a nock at (-28,0),
            // the upper half has dx -24 and dy 32: it turns by about 36.9 degrees and stretches by
            // 40 / 32 = 1.25. Only the length is stretched, so the string keeps its thickness.
            var half = bow.Move(x, tip).Turn(Math.Atan2(-dx, dy) * 180 / Math.PI).Stretch(1, Math.Sqrt(dx * dx + dy * dy) / end);
            raw(half, Stroke($"M0,0 V{N(end)}", 0.9, Sunlit));
        }
    }

    /// <summary>The arrow on the string, pointing past the hand that holds the bow.</summary>
    public static void Nocked(Joint bow, Action<Joint, string> raw, (double x, double y) nock) =>
        raw(bow.Move(nock.x, nock.y).Turn(Math.Atan2(-4 - nock.y, 8 - nock.x) * 180 / Math.PI), Arrow);

    /// <summary>From its notch to the right.</summary>
    public static readonly string Arrow =
        Stroke("M0,0 H42", 3.6)
        + Stroke("M0,0 H42", 1.5, PaleWood)
        + Fill("M41,-4.4 L51,0 L41,4.4Z", BrightBrass, Outline(1.3))
        + Fill("M-3,-4 L6,-3.4 L9,0 L6,3.4 L-3,4 L0,0Z", Sunlit, Outline(1.1));

    /// <summary>All weapons: grip at (0,0), pointing up. Open is that of the pose.</summary>
    public static void Draw(
        string w,
        Joint joint,
        AddPiece add,
        Action<Joint, string> raw,
        string signColour,
        (double x, double y)? nock = null,
        double open = 0
    )
    {
        // Shade 0.8 is the same as for the PropPen in the default branch; keep both alike, or the
        // two groups of weapons are lit differently.
        void Add(string path, string colour, double line = 1.15, string inside = "", Joint? q = null) =>
            add(q ?? joint, path, colour, line, true, inside, 0.8);
        switch (w)
        {
            case "lantern":
                Add("M-1.9,-40 H1.9 L2.2,24 H-2.2Z", "#8A5A34");
                Add("M-2,-38 C-2,-50 14,-52 15,-41 L11.6,-41 C11,-46 3,-46 2,-38Z", Brass);
                // The middle of the hook's open end. Only its position goes into the new joint, so
                // the lantern hangs straight while the staff tilts.
                var t = joint.At(13.4, -41);
                var l = Joint.Start.Move(t.x, t.y);
                raw(l, Circle(0, 9, 25, LampGlow));
                Add("M-5,4 H5 L6.4,16 H-6.4Z", BrightBrass, 1.15, "", l);
                Add("M-6.4,4 L0,-2 L6.4,4Z M-7,16 H7 V19 H-7Z", Brass, 1.1, "", l);
                raw(l, Fill("M0,6 C3,9.6 2.6,14 0,14 C-2.6,14 -3,9.6 0,6Z", "#FFFFFF") + Stroke("M-3,4 L-3.6,16 M3,4 L3.6,16", 0.8));
                break;
            case "umbrella":
                Add("M-1.4,-46 H1.4 V14 C1.4,20 8,20 8,15 L10.6,15 C10.6,24 -1.4,24 -1.4,15Z", "#8A5A34");
                Add(
                    "M0,-48 C7,-38 8,-20 7,-11 L3.4,-14 L0,-10 L-3.4,-14 L-7,-11 C-8,-20 -7,-38 0,-48Z",
                    signColour,
                    1.15,
                    Stroke("M0,-48 L3.4,-14 M0,-48 L-3.4,-14", 0.9, InnerLine(signColour))
                );
                break;
            case "hammer":
                Add("M-2,-34 H2 L2.4,18 H-2.4Z", "#8A5A34");
                Add("M-15,-49 H13 L17,-45 V-33 L13,-30 H-15Z", "#98A7AD", 1.25, Stroke("M-8,-50 V-29 M8,-50 V-29", 2.2, Brass));
                break;
            case "pan":
                Add("M-2,-14 H2 L2.6,8 H-2.6Z", "#8A5A34");
                Add(CirclePath(0, -27, 14), "#55636C", 1.25);
                raw(
                    joint,
                    Circle(0, -27, 10.4, "#2E3B44")
                        + Fill("M-6,-27 C-7,-34 3,-36 6,-31 C10,-27 5,-20 0,-21 C-4,-20 -6,-23 -6,-27Z", Sunlit)
                        + Circle(0.6, -27.6, 3.2, Lamp)
                );
                break;
            case "bow":
                Add("M-3,-34 C14,-24 16,24 -3,34 L-5,31 C6,20 6,-20 -5,-31Z", "#8A5A34", 1.15, Stroke("M4,-8 L9,-8 M4,8 L9,8", 3, Brass));
                // x -4 and y 32 lie between the corners of the limb tips, (-3,34) and (-5,31), so
                // the string starts in the wood.
                String(joint, raw, -4, 32, nock);
                break;
            case "scissors":
                // Moves to the rivet, turns, and moves back, so (0,-8) stays in place. With open =
                // 0.5 each half turns by 9.5 degrees, which puts 19 between them.
                Joint Half(double side) => joint.Move(0, -8).Turn(side * open * 19).Move(0, 8); // round the rivet
                Add("M-1,-2 C-6,-18 -7,-34 -4,-46 C1,-36 4,-18 4,-2Z", "#C2CDD0", q: Half(-1));
                Add("M1,-2 C6,-18 12,-32 13,-43 C4,-36 -2,-18 -4,-2Z", "#A9B7BC", q: Half(1));
                raw(joint, Circle(0, -8, 2, Brass, $"stroke=\"{Ink}\" stroke-width=\"1\""));
                // Each handle turns with the blade on the other side, as the halves cross at the
                // rivet: this left one shares Half(1) with the right blade. The dark holes below
                // must use the same half as their handle.
                Add("M-2,-2 C-12,-1 -12,14 -4,14 C2,14 2,4 0,-2Z", signColour, q: Half(1));
                Add("M2,-2 C12,-1 12,14 5,14 C-1,14 0,4 0,-2Z", signColour, q: Half(-1));
                raw(Half(1), Circle(-4.6, 7.4, 2.6, Ink));
                raw(Half(-1), Circle(5, 7.4, 2.6, Ink));
                break;
            case "sword":
                Add("M-4,-7 L-3.4,-40 L0,-48 L3.4,-40 L4,-7Z", "#D3DDDD", 1.2, Fill("M0,-48 L4,-40 V-7 H0Z", "#93A4AB"));
                Add("M-11,-9 C-5,-6 5,-6 11,-9 L11,-5 C5,-2 -5,-2 -11,-5Z", Brass);
                Add("M-1.8,-3 H1.8 V8 H-1.8Z", "#6A3B2E");
                Add(CirclePath(0, 10, 3), signColour, 1);
                break;
            case "quill":
                Add("M-1.4,-14 H1.4 L1,24 L0,30 L-1,24Z", BrightBrass);
                Add(
                    "M0,-60 C12,-48 13,-26 4,-10 L1,-12 L-1,-8 C-10,-18 -13,-44 0,-60Z",
                    Sunlit,
                    1.2,
                    Fill("M0,-60 C14,-48 14,-26 4,-8 L0,-10Z", Mix(signColour, Sunlit, 0.35))
                        + Stroke("M0,-58 L0,-8 M0,-40 L7,-46 M0,-28 L8,-33 M0,-34 L-7,-41 M0,-22 L-6,-28", 0.9, InnerLine(signColour))
                );
                break;
            default:
                // The three methods get the same pen in turn, and each passes over names it does
                // not know. Their names do not overlap, so at most one of them draws.
                var pen = new PropPen(joint, add, raw, 0.8);
                HandLamp(w, pen, signColour);
                Tool(w, pen, signColour);
                if (w == "shortbow")
                {
                    String(joint, raw, -6, 26, nock);
                    // The arrow's notch lies at (-14,0) and it points through (8,-4), about 10
                    // degrees upwards. When a nock is given, the arrow is left to the caller.
                    if (nock == null) // in pictures of the weapon alone
                        Nocked(joint, raw, (-14, 0));
                }
                Prop(w, pen, signColour);
                break;
        }
    }
}
