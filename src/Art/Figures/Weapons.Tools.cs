/*
 * Draws tools, blades and umbrellas, picked by name, as a run of pieces on the pen: Add for parts
 * with a contour, Mark for flat details on top. The coordinates are those of Draw, with the grip
 * at (0,0) and the head at negative y. Later pieces cover earlier ones, so the order within a case
 * decides what hides what. The colour of the attribute comes in as sign, and lines on a coloured
 * part take their tone from that part's colour through InnerLine. Umbrella holds what two of the
 * cases share.
 */
namespace Art;

/// <summary>Blades, tools and umbrellas that belong to one fighter each.</summary>
internal static partial class Weapons
{
    /// <summary>
    /// The lamps and props use this too. Draw spells out the same value for its own shafts, as it
    /// does with that of Blade for the sword, so a change here does not reach those weapons.
    /// </summary>
    private const string Wood = "#8A5A34";
    private const string PaleWood = "#B98550";
    private const string Blade = "#D3DDDD";
    private const string DarkSteel = "#7E8C94";

    /// <summary>
    /// Draw calls this for each name it has no case for, lamps and props included, so an unknown
    /// name must stay without effect: do not add a default that draws or throws.
    /// </summary>
    private static void Tool(string weapon, PropPen pen, string sign)
    {
        switch (weapon)
        {
            case "duster": // a spirit lives in it
                pen.Add("M-1.8,-14 H1.8 L2.2,24 H-2.2Z", Wood);
                // The lines within the fluff are derived from this mixed colour and not from sign,
                // so that they suit the paler tone they lie on.
                string fluff = Mix(sign, Sunlit, 0.5);
                pen.Add(
                    "M0,-11 C-7,-8 -13,-12 -12,-18 C-18,-20 -18,-28 -13,-31 C-16,-38 -10,-45 -4,-43 C-2,-51 7,-51 8,-44 "
                        + "C15,-45 18,-37 14,-31 C19,-27 17,-19 12,-18 C13,-11 6,-8 0,-11Z",
                    fluff,
                    inside: Stroke("M0,-12 C-4,-22 -8,-26 -10,-33 M1,-12 C4,-22 9,-26 11,-33 M0,-20 L1,-46", 0.9, InnerLine(fluff))
                );
                pen.Mark(Ellipse(-3.4, -29, 1.5, 2.3, Ink) + Ellipse(4, -29, 1.5, 2.3, Ink) + Stroke("M-1.4,-24.6 Q0.4,-23 2.2,-24.6", 1));
                break;
            case "parasol": // half open, so that others fit behind it
                Umbrella(pen, "M0,-52 C13,-46 21,-32 22,-16 L15,-20 L8,-13 L0,-19 L-8,-13 L-15,-20 L-22,-16 C-21,-32 -13,-46 0,-52Z", sign);
                // The ribs end on corners of the canopy's hem, (8,-13) and (15,-20) and their
                // mirror images. They are separate marks because Umbrella takes no inner drawing;
                // when the canopy path changes, these points have to follow.
                pen.Mark(Stroke("M0,-51 L8,-13 M0,-51 L-8,-13 M0,-51 L15,-20 M0,-51 L-15,-20", 0.9, InnerLine(sign)));
                break;
            case "lost-umbrella":
                Umbrella(pen, "M0,-48 C8,-40 9,-22 9,-8 L5,-12 L1,-7 L-3,-13 L-8,-9 C-9,-22 -7,-38 0,-48Z", sign);
                pen.Mark(
                    Stroke("M0,-46 L4,-13 M0,-46 L-3,-13", 0.9, InnerLine(sign))
                        + Rectangle(-5.4, -26, 6, 6, 0.6, BrightBrass, Outline(0.8))
                );
                // (9,18) lies on the curved end of the handle that Umbrella draws. The tag and its
                // thread share this upright joint, so they hang down from there at any angle of
                // the umbrella.
                var tag = pen.Hung(9, 18);
                pen.Mark(Stroke("M0,0 V6", 1.1), tag);
                pen.Add("M-4.6,7 L0,4 L4.6,7 V19 H-4.6Z", Sunlit, at: tag);
                pen.Mark(Stroke("M-2.4,11 H2.4 M-2.4,14.6 H2.4", 1.1, Wax), tag);
                break;
            case "scepter": // an umbrella fit for a throne
                pen.Add("M-1.8,-12 H1.8 L2.2,26 H-2.2Z", Brass);
                pen.Add(CirclePath(0, 28, 3.4), BrightBrass);
                // The brass band runs from x -12 to 12, beyond the canopy at that height. It is
                // passed as inside, which is meant to be drawn within the shape, so it reaches
                // both edges without a gap.
                pen.Add(
                    "M0,-48 C9,-40 12,-24 9,-9 L5,-12 L0,-7 L-5,-12 L-9,-9 C-12,-24 -9,-40 0,-48Z",
                    sign,
                    inside: Stroke("M0,-48 L5,-12 M0,-48 L-5,-12", 0.9, InnerLine(sign))
                        + Stroke("M-12,-27 C-4,-23 4,-23 12,-27", 3.4, Brass)
                );
                pen.Add(CirclePath(0, -52, 5.4), BrightBrass);
                pen.Add("M-1.4,-57 H1.4 V-60 H4 V-63 H1.4 V-66 H-1.4 V-63 H-4 V-60 H-1.4Z", Brass, 0.9);
                break;
            case "mallet": // for prices
                pen.Add("M-2,-22 H2 L2.6,16 H-2.6Z", Wood);
                // The bands run from y -41 to -19, 1 beyond the head's edges at -40 and -20, so
                // that they meet the contour at both ends.
                pen.Add(
                    "M-15,-40 C-19,-38 -19,-22 -15,-20 H15 C19,-22 19,-38 15,-40Z",
                    PaleWood,
                    1.25,
                    Stroke("M-9,-41 V-19 M9,-41 V-19", 2.4, DarkBrass) + Stroke("M-6,-33 H4 M-2,-28 H7", 0.8, InnerLine(PaleWood))
                );
                break;
            case "gavel": // for silence
                pen.Add("M-2.2,-34 H2.2 L1.6,8 L3.4,20 H-3.4 L-1.6,8Z", Wood);
                pen.Add(
                    "M-23,-60 H-15 C-14,-55 -10,-54 -7,-55 H7 C10,-54 14,-55 15,-60 H23 V-30 H15 C14,-35 10,-36 7,-35 H-7 C-10,-36 -14,-35 -15,-30 H-23Z",
                    "#9A4E32",
                    1.3,
                    Stroke("M-7,-56 V-34 M7,-56 V-34", 2.6, Brass) + Stroke("M-19,-60 V-30 M19,-60 V-30", 1, InnerLine("#9A4E32"))
                );
                break;
            case "tray": // six buns, and a shield
                pen.Add("M-2.4,-10 H2.4 L3,9 Q0,11.4 -3,9Z", DarkSteel);
                pen.Add(RoundedPath(-17, -50, 34, 42, 5), DarkSteel, 1.3);
                // Leaves a rim of 3.6 all round: the tray starts at (-17,-50) and is 34 by 42, the
                // inset starts at (-13.4,-46.4) and is 26.8 by 34.8.
                pen.Mark(Rectangle(-13.4, -46.4, 26.8, 34.8, 3, "#4D5A63"));
                for (int i = 0; i < 6; i++)
                {
                    // The remainder gives the column, -6 or 6, and the whole quotient gives the
                    // row, -40, -29 or -18. For i = 3 that is x = 1 * 12 - 6 = 6 and y = 1 * 11 -
                    // 40 = -29. Both lines count in integers on purpose of the grid: a fractional
                    // i / 2 would shift every second bun half a row down.
                    double x = i % 2 * 12 - 6;
                    double y = i / 2 * 11 - 40;
                    pen.Mark(
                        Ellipse(x, y, 5, 4.3, "#D9964A", Outline(0.9))
                            + Ellipse(x - 1, y - 1.2, 2.8, 1.6, BrightBrass, "fill-opacity=\"0.8\"")
                    );
                }
                break;
            case "polehammer": // she adds a piece instead of climbing
                pen.Add("M-1.8,-58 H1.8 L2.2,34 H-2.2Z", Wood);
                // The bindings are a little wider than the pole, 2.4 against about 2 to each side.
                // As marks they may overlap its edge without adding to the contour.
                pen.Mark(Stroke("M-2.4,-34 H2.4 M-2.4,-31 H2.4 M-2.4,-10 H2.4 M-2.4,-7 H2.4 M-2.4,20 H2.4 M-2.4,23 H2.4", 1.8, OldPage));
                pen.Add("M-5,-69 H9 L13,-66 V-56 L9,-53 H-5 L-18,-59 V-62Z", "#98A7AD", 1.25, Stroke("M0,-70 V-52", 2.2, Brass));
                break;
            case "clockhands":
                string hand = "M-1.8,-4 L-1.6,-30 C-7,-34 -6,-41 -1.6,-43 L0,-60 L1.6,-43 C6,-41 7,-34 1.6,-30 L1.8,-4Z";
                // Both hands are one shape turned about the grip, 26 degrees apart. They come
                // first, so that the loops and the dial cover their lower ends.
                pen.Add(hand, "#8E9CA2", at: pen.Turned(15));
                pen.Add(hand, Blade, at: pen.Turned(-11));
                pen.Add("M-2,-4 C-12,-3 -12,13 -4,13 C2,13 2,3 0,-3 M2,-4 C12,-3 12,13 5,13 C-1,13 0,3 0,-3Z", sign);
                pen.Mark(Circle(-4.6, 5.8, 2.6, Ink) + Circle(5, 5.8, 2.6, Ink));
                pen.Add(CirclePath(0, -9, 5.4), Sunlit, 1);
                pen.Mark(Stroke("M0,-13 V-9 L3,-7.6", 1.1) + Circle(0, -9, 5.4, "none", Outline(1.4, Brass)));
                break;
            // Only the wood is drawn here. Draw adds the string after this method, at x -6 and
            // from y -26 to 26, which lies between the corners of the limb tips at 24 and 28. A
            // new shape for the limbs needs new numbers there.
            case "shortbow":
                string limb = Mix(sign, Sunlit, 0.25);
                pen.Add(
                    "M-6,-28 C0,-30 14,-16 8,0 C14,16 0,30 -6,28 L-7,24 C1,23 7,11 3.6,0 C7,-11 1,-23 -7,-24Z",
                    limb,
                    inside: Stroke("M2,-5 H11 M2,5 H11", 3, Brass)
                );
                break;
            case "opener": // for a giant's letters
                pen.Add(
                    "M-8,-8 L-9.4,-46 C-8,-58 2,-64 9,-66 L9.4,-8Z",
                    Blade,
                    1.25,
                    Fill("M0,-70 H12 V-6 H1Z", "#93A4AB") + Stroke("M-4,-14 V-40", 1.2, "#62727C")
                );
                pen.Add("M-13,-10 H13 V-4 H-13Z", Brass);
                pen.Add("M-2.2,-4 H2.2 L2.6,12 H-2.6Z", "#6A3B2E");
                pen.Add(CirclePath(0, -7, 5), Wax, 1);
                pen.Mark(Circle(0, -7, 2.4, "none", Outline(1, DarkWax)));
                break;
            case "greatsword":
                // The darker half of the blade is drawn up to x 6, past the edge at 4.8 to 5.4,
                // and relies on being kept within the shape.
                pen.Add(
                    "M-5.4,-9 L-4.8,-62 L0,-73 L4.8,-62 L5.4,-9Z",
                    Blade,
                    1.25,
                    Fill("M0,-73 L6,-62 V-8 H0Z", "#93A4AB") + Stroke("M0,-12 V-50", 1, "#62727C")
                );
                pen.Add("M-16,-14 C-8,-8 8,-8 16,-14 L15,-6 C8,-3 -8,-3 -15,-6Z", Brass);
                pen.Add("M-2,-4 H2 V15 H-2Z", "#6A3B2E");
                pen.Mark(Stroke("M-2.2,0 L2.2,2.6 M-2.2,5 L2.2,7.6 M-2.2,10 L2.2,12.6", 1.2, OldPage));
                pen.Add("M0,13 L4,17.4 L0,22 L-4,17.4Z", sign, 1);
                break;
            case "bookmark":
                pen.Add("M-1.5,-16 H1.5 L1.8,32 H-1.8Z", Wood);
                pen.Add(
                    "M0,-72 L6.4,-62 V-14 L0,-19 L-6.4,-14 V-62Z",
                    sign,
                    1.2,
                    Stroke("M-4,-60 V-20 M4,-60 V-20", 1.2, BrightBrass)
                        + Star(0, -50, 3, Sunlit)
                        + Star(0, -38, 3, Sunlit)
                        + Star(0, -26, 3, Sunlit)
                );
                pen.Mark(Circle(0, -62, 1.7, Ink));
                // Starts on the right half of the page near its top. The joint is upright, so the
                // ribbon falls straight down even when the bookmark is swung.
                var ribbon = pen.Hung(5, -58);
                pen.Add("M0,-2 C12,2 15,16 10,30 C4,24 -2,12 0,-2Z", Sunlit, 1, Stroke("M1,0 C8,8 10,18 10,28", 0.9, OldPage), ribbon);
                break;
            case "plume":
                pen.Add("M-1.6,-8 H1.6 L2,14 L0,25 L-2,14Z", BrightBrass);
                pen.Add(
                    "M-1,-6 C-15,-14 -17,-34 -4,-44 C2,-50 12,-52 18,-47 C13,-46 13,-43 15,-40 C10,-39 12,-35 12,-30 C8,-29 9,-24 8,-19 C4,-18 4,-11 -1,-6Z",
                    sign,
                    1.2,
                    Fill("M-1,-6 C4,-11 4,-18 8,-19 C9,-24 12,-30 15,-46 C4,-42 -1,-28 -1,-6Z", Highlight(sign))
                        + Stroke(
                            "M0,-8 C-2,-26 4,-40 15,-46 M-1,-20 L-9,-25 M0,-29 L-8,-35 M1,-20 L7,-22 M3,-30 L10,-32",
                            0.9,
                            InnerLine(sign)
                        )
                );
                break;
        }
    }

    private static void Umbrella(PropPen pen, string canopy, string sign)
    {
        // The shaft comes first and begins at y -46, so a canopy has to reach higher than that to
        // hide its end; the two in use start at -52 and -48. Ribs belong to the caller, who marks
        // them after this call.
        pen.Add("M-1.4,-46 H1.4 V14 C1.4,20 8,20 8,15 L10.6,15 C10.6,24 -1.4,24 -1.4,15Z", Wood);
        pen.Add(canopy, sign);
    }
}
