/*
 * Draws the hat of a figure over its head by turning a name into painted pieces. Draw holds the
 * commoner hats itself and sends any other name on to Special, wrapping the joint and both
 * callbacks in a PropPen. Pieces go out through add, details such as straps, gems and glass
 * through raw, and the order of these calls is the order of painting. Outlines are written in the
 * coordinates of the joint, with up being negative; only the witch's lantern gets a joint of its
 * own.
 */
namespace Art;

/// <summary>Hats: drawn over the head joint.</summary>
internal static partial class Hats
{
    /// <summary>
    /// Returns nothing: the result is the calls made to add and raw. The force colour is used by
    /// "beret" here and by "puff" in Special, while cloth and signColour serve most of the others.
    /// </summary>
    public static void Draw(
        string h,
        Joint joint,
        AddPiece add,
        Action<Joint, string> raw,
        string cloth,
        string forceColour,
        string signColour
    )
    {
        // Fills in the two arguments of add that are the same for every piece here, so that a case
        // names only joint, path, colour, line and inner drawing.
        void Add(Joint q, string path, string colour, double line = 1.2, string inside = "") => add(q, path, colour, line, true, inside, 1);
        switch (h)
        {
            case "witch":
                Add(
                    joint,
                    "M-18,-37 C-14,-52 -12,-64 -24,-74 C-30,-78 -37,-74 -38,-68 C-40,-78 -30,-87 -19,-83 "
                        + "C-4,-78 12,-62 20,-41 C10,-36 -8,-33 -18,-37Z",
                    cloth,
                    1.3,
                    Stroke("M-21,-42 C-8,-36 10,-39 21,-46", 7, signColour)
                        + Stroke("M-21,-46 C-8,-41 10,-43.4 20,-50", 1, Ink)
                        + Nib(-8, -58, -14, -66, -22, -70, 0.8, InnerLine(cloth))
                );
                Add(
                    joint,
                    "M-33,-33 C-26,-41 -14,-38 2,-40 C16,-42 28,-47 34,-41 C35,-34 20,-30 4,-28.4 C-12,-27 -32,-25 -33,-33Z",
                    cloth,
                    1.3,
                    Stroke("M-33,-32 C-30,-25 -12,-27 4,-28.4 C20,-30 34,-33 34,-40", 3.2, Brass)
                );
                // The tip of the hat, a point of the outline above, carried through the head's
                // joint. With a joint that only turns by 90 degrees, -38,-68 lands at 68,-38.
                var t = joint.At(-38, -68);
                // Starts afresh from the unturned joint and takes over the place alone, so the
                // lantern hangs upright however the head leans. It also ignores any stretching of
                // the head.
                var lm = Joint.Start.Move(t.x, t.y);
                // The glow comes first and so lies behind the lantern, and the flame comes last,
                // on top of it.
                raw(lm, Circle(0, 10, 19, LampGlow));
                Add(lm, "M-4.6,5 H4.6 L5.6,14 H-5.6Z", BrightBrass, 1.1);
                Add(lm, "M-5.6,5 L0,-0.6 L5.6,5Z M-6,14 H6 V16.6 H-6Z", Brass, 1);
                raw(lm, Ellipse(0, 10.4, 1.7, 3, "#FFFFFF") + Stroke("M0,5 V14", 0.7));
                break;
            case "hood":
            case "pointed-hood":
                if (h == "pointed-hood")
                {
                    // Overwrites the parameter, so that the hood below, which both names share,
                    // takes the sign colour as well.
                    cloth = signColour;
                    // The long tip is drawn before the hood, which covers its root.
                    Add(joint, "M-20,-34 C-30,-48 -40,-50 -50,-42 C-48,-62 -26,-70 8,-50Z", cloth, 1.3);
                    // Unlike the lantern, cord and star use the head's joint and tilt with it. The
                    // larger ink star leaves a dark rim around the brass one.
                    raw(joint, Stroke("M-48,-43 V-36", 1.2) + Star(-48, -30, 4.6, Ink) + Star(-48, -30, 3.4, BrightBrass));
                }
                // The brass stroke runs along the opening for the face, with the same points as
                // the outline from 24,-20 to -10,3. Change both together.
                Add(
                    joint,
                    "M-23,-6 C-29,-32 -18,-52 4,-51 C20,-51 27,-38 24,-20 C22,-32 16,-38 5,-38 C-7,-38 "
                        + "-14,-28 -14,-14 C-14,-6 -12,0 -10,3 C-16,4 -21,0 -23,-6Z",
                    cloth,
                    1.3,
                    Stroke("M24,-20 C22,-32 16,-38 5,-38 C-7,-38 -14,-28 -14,-14 C-14,-6 -12,0 -10,3", 4.4, Brass)
                );
                break;
            case "beret":
                Add(
                    joint,
                    "M-24,-34 C-28,-48 -12,-56 4,-54 C20,-53 27,-44 22,-37 C12,-42 -10,-42 -24,-34Z",
                    forceColour,
                    1.3,
                    Stroke("M-24,-34 C-10,-42 12,-42 22,-37", 4.4, Brass)
                );
                Add(joint, "M-3,-53 C-4,-58 0,-60 3,-58 L2,-53Z", forceColour, 1);
                break;
            case "crown":
                Add(
                    joint,
                    "M-13,-40 L-16,-53 L-8,-48 L-3,-58 L3,-49 L11,-56 L13,-47 L20,-50 L17,-38 C8,-42 -4,-43 -13,-40Z",
                    Brass,
                    1.2,
                    Stroke("M-13,-41 C-4,-44 8,-43 17,-39", 2, DarkBrass)
                );
                raw(joint, Circle(2, -46, 2.6, signColour, $"stroke=\"{Ink}\" stroke-width=\"1\""));
                break;
            case "helm":
                // The same kind of bowl as in Special, but with its own numbers and its own copy
                // of the steel colour.
                Add(
                    joint,
                    "M-21,-24 C-24,-44 -12,-52 3,-52 C18,-52 26,-42 23,-26 C16,-31 -10,-31 -21,-24Z",
                    "#A9B7BC",
                    1.3,
                    Stroke("M-21,-24 C-10,-31 16,-31 23,-26", 6, Brass) + Stroke("M2,-52 C4,-44 4,-36 3,-30", 2, "#62727C")
                );
                // The two wings differ slightly and are drawn one by one, not mirrored. They come
                // after the bowl, so their roots lie on it.
                Add(joint, "M-20,-38 C-30,-38 -35,-46 -32,-56 C-28,-49 -22,-48 -16,-47Z", Sunlit, 1.2);
                Add(joint, "M22,-40 C30,-41 34,-48 31,-57 C28,-51 23,-50 17,-49Z", Sunlit, 1.2);
                break;
            case "feather":
                // The feather goes first, so that the cap hides its root near -4,-50.
                Add(
                    joint,
                    "M-10,-48 C-24,-52 -38,-66 -34,-78 C-24,-72 -10,-64 -4,-50Z",
                    signColour,
                    1.2,
                    Stroke("M-34,-78 C-26,-64 -14,-54 -6,-50", 1, InnerLine(signColour))
                );
                Add(
                    joint,
                    "M-24,-33 C-20,-48 -8,-55 6,-53 C18,-51 24,-44 38,-37 C24,-34 8,-37 -24,-33Z",
                    cloth,
                    1.3,
                    Stroke("M-24,-33 C-6,-38 10,-37 38,-37", 4, Brass)
                );
                break;
            case "top":
                Add(
                    joint,
                    "M-14,-41 L-17,-66 C-8,-71 10,-71 18,-67 L17,-43 C8,-39 -6,-38 -14,-41Z",
                    cloth,
                    1.3,
                    Stroke("M-16,-45 C-6,-41 8,-42 18,-47", 6, signColour)
                );
                // Comes after the crown, to hide its lower edge.
                Add(
                    joint,
                    "M-25,-37 C-18,-44 -8,-39 2,-40 C14,-41 22,-46 28,-40 C26,-34 12,-32 2,-32 C-10,-32 -24,-31 -25,-37Z",
                    cloth,
                    1.3
                );
                raw(joint, Circle(8, -46, 2.8, BrightBrass, $"stroke=\"{Ink}\" stroke-width=\"1\""));
                break;
            case "goggles":
                // Leather of 2.4 over ink of 4.6 leaves a dark edge of 1.1 on either side. No cap
                // is drawn here, so the strap lies straight on the hair.
                raw(joint, Stroke("M-20,-33 C-8,-41 10,-41 21,-34", 4.6, Ink) + Stroke("M-20,-33 C-8,-41 10,-41 21,-34", 2.4, Leather));
                Add(joint, CirclePath(-2, -39, 6), Brass, 1.2);
                Add(joint, CirclePath(11, -38.6, 5.4), Brass, 1.2);
                // The glass is smaller than its ring, 3.6 within 6 and 3.2 within 5.4, and that
                // difference is the visible brass.
                raw(
                    joint,
                    Circle(-2, -39, 3.6, Verdigris, $"stroke=\"{Ink}\" stroke-width=\"1\"")
                        + Circle(11, -38.6, 3.2, Verdigris, $"stroke=\"{Ink}\" stroke-width=\"1\"")
                        + Stroke("M-3.6,-40.6 l1.6,-1.4 M9.6,-40 l1.4,-1.4", 1.1, Sunlit)
                );
                break;
            default:
                // Takes every name without a case above, "none" included, for which Special draws
                // nothing. IsSpecial is not asked here, so a name missing from its list is still
                // drawn on the small figure.
                Special(h, new PropPen(joint, add, raw, 1), cloth, forceColour, signColour);
                break;
        }
    }
}
