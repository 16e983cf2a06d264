/*
 * Turns a character's Look and a mood's Expression into SVG text for a face, one feature at a
 * time. The drawing methods only return strings, so the caller decides which features to join and
 * in what order they cover one another. Eyes and Brows let the mood choose before the character's
 * own looks; Eyes then works through Eye and Iris, Brows through the two BrowPair methods. Eyes,
 * brows, glasses, nose and cheeks share one set of face coordinates in which y grows downwards, so
 * shifting one can mean shifting its neighbours.
 */
namespace Art;

/// <summary>Eyes, brows, mouths and the six emotions.</summary>
internal static class PortraitFace
{
    /// <summary>
    /// Must stay above Six: static fields are filled in the order they are written, so with Calm
    /// further down the first entry of Six would be null.
    /// </summary>
    public static readonly Expression Calm = new();

    /// <summary>In the order of the story's emotion numbers 1 to 6</summary>
    public static readonly Expression[] Six =
    {
        Calm,
        new("happy", "up", "laugh", 0.55, 4, Hand: "wave"),
        new("glare", "angry", "shout", 0.2, -2, "vein", Hand: "fist"),
        new("sad", "worry", "frown", 0.22, 5, "tear", 0, 3, "heart"),
        new("wide", "high", "gasp", 0.16, 0, "start", Hand: "wave"),
        new("sad", "worry", "wavy", 0.85, -6, "sweat", -6, 5, "cheek"),
    };

    /// <summary>The last five, as those feel who make little noise</summary>
    public static readonly Expression[] Quiet =
    {
        new("happy", "calm", "smile", 0.5, 7, Hand: "heart"),
        new("glare", "stern", "pout", 0.2, -3, "vein", Hand: "hip"),
        new("sad", "worry", "frown", 0.2, 9, "tear", -5, 6, "chin"),
        new("wide", "high", "o", 0.2, -4, "start", Hand: "heart"),
        new("sad", "worry", "wavy", 0.9, 8, "", 8, 2, "brim"),
    };

    public static bool GrownMan(Look who) => who.Sex == "man" && who.Age != "young";

    /// <summary>
    /// The skin is mixed with its own shade, itself first mixed with a red brown, so creases and
    /// nose follow the skin tone.
    /// </summary>
    public static string SkinShade(string skin) => Mix(skin, Mix(Shade(skin), "#B8502F", 0.45), 0.46);

    /// <summary>Eyes: drawn for the viewer's left one; the right one is mirrored, except for the lights in it</summary>
    private static readonly Dictionary<string, (string white, string lash)> Lids = new()
    {
        ["round"] = (
            "M-25,4 C-23,-16 -11,-25 3,-25 C17,-25 25,-12 24,5 C22,19 11,25 0,25 C-13,25 -23,17 -25,4Z",
            "M-34,-4 C-27,-21 -12,-30 4,-29 C17,-28 25,-20 27,-6 C21,-15 13,-20 3,-20 C-9,-20 " + "-19,-13 -23,6 C-25,1 -28,-3 -34,-4Z"
        ),
        ["wide"] = (
            "M-26,2 C-24,-20 -12,-29 2,-29 C17,-29 26,-15 25,4 C23,20 12,27 0,27 C-14,27 -24,18 -26,2Z",
            "M-33,-8 C-27,-26 -12,-34 3,-33 C18,-32 27,-23 28,-9 C22,-19 13,-25 2,-25 C-10,-25 " + "-20,-17 -24,2 C-26,-3 -28,-7 -33,-8Z"
        ),
        ["sharp"] = (
            "M-26,-3 C-20,-16 -8,-18 4,-15 C15,-12 23,-5 25,3 C23,17 11,23 0,23 C-14,23 -24,13 -26,-3Z",
            "M-38,-15 C-26,-24 -8,-26 6,-22 C18,-19 27,-10 30,3 C22,-7 14,-12 3,-14 C-8,-16 " + "-19,-12 -25,2 C-28,-6 -32,-11 -38,-15Z"
        ),
        ["sleepy"] = (
            "M-25,3 C-14,-7 12,-8 24,2 C22,18 11,25 0,25 C-13,25 -23,17 -25,3Z",
            "M-36,0 C-20,-15 14,-17 30,-2 C14,-8 -10,-8 -24,8 C-27,4 -31,1 -36,0Z"
        ),
        ["merry"] = ( // a smile lifts the lower lid
            "M-26,4 C-23,-16 -11,-25 3,-25 C17,-25 25,-12 25,5 C14,16 -13,17 -26,4Z",
            "M-34,-2 C-27,-20 -12,-30 4,-29 C17,-28 25,-20 28,-5 C21,-15 13,-20 3,-20 C-9,-20 -19,-13 -24,6 C-26,2 -29,-1 -34,-2Z"
        ),
        ["dozing"] = (
            "M-25,12 C-14,5 12,5 24,12 C20,20 11,23 0,23 C-13,23 -21,20 -25,12Z",
            "M-36,8 C-20,-3 14,-4 30,8 C14,5 -10,5 -24,17 C-27,13 -31,10 -36,8Z"
        ),
        ["glare"] = (
            "M-27,-7 C-18,-13 -6,-11 6,-5 C16,0 23,4 25,9 C22,20 11,24 0,24 C-14,24 -24,12 -27,-7Z",
            "M-40,-20 C-26,-23 -8,-20 8,-14 C20,-9 29,0 32,12 C21,3 12,-2 1,-4 C-10,-8 -19,-8 " + "-26,0 C-30,-8 -34,-14 -40,-20Z"
        ),
        ["sad"] = (
            "M-24,9 C-20,-5 -8,-17 6,-20 C18,-21 25,-11 24,5 C22,19 11,25 0,25 C-12,25 -22,19 -24,9Z",
            "M-35,8 C-25,-10 -8,-24 8,-26 C20,-26 27,-17 27,-5 C22,-15 14,-19 5,-18 C-8,-15 " + "-18,-5 -23,12 C-26,9 -30,8 -35,8Z"
        ),
    };

    /// <summary>Men: the same lids without the long outer lash</summary>
    private static readonly Dictionary<string, string> PlainLash = new()
    {
        ["round"] = "M-30,-2 C-25,-18 -10,-27 4,-26 C17,-25 25,-17 27,-6 C21,-14 13,-18 3,-18 C-9,-18 -19,-12 -25,1Z",
        ["sharp"] = "M-32,-8 C-21,-19 -6,-23 6,-20 C18,-16 27,-8 30,4 C21,-6 13,-10 3,-12 C-8,-14 -19,-11 -27,-1Z",
        ["sad"] = "M-30,10 C-22,-8 -8,-22 8,-24 C19,-24 26,-16 27,-5 C22,-14 14,-17 5,-17 C-8,-14 -18,-4 -25,13Z",
    };

    /// <summary>
    /// The flip is about x = 0, so svg must be drawn around its own origin. A second flip cancels
    /// the first, which Eye relies on.
    /// </summary>
    private static string MirrorIf(bool right, string svg) => right ? $"<g transform=\"scale(-1,1)\">{svg}</g>" : svg;

    /// <summary>
    /// Draws one eye around its own origin; Eyes places and scales it. The kinds closed, happy and
    /// hurt return early without an iris, so the gaze does not affect them. Another kind must be a
    /// key of Lids, or the lookup throws.
    /// </summary>
    public static string Eye(string kind, Look who, bool right, bool mirrored, double gazeX, double gazeY)
    {
        string crease = SkinShade(who.Skin);
        if (kind == "closed")
        {
            return MirrorIf(
                right,
                Fill("M-30,4 C-18,20 14,21 27,6 C14,29 -18,29 -30,4Z", Ink)
                    + Stroke("M-24,12 L-31,18 M-14,19 L-18,26", 2.6)
                    + Stroke("M-20,-12 C-8,-17 8,-17 18,-12", 1.4, crease)
            );
        }
        if (kind == "happy")
            return MirrorIf(right, Fill("M-29,13 C-20,-16 14,-20 27,9 C14,-9 -16,-8 -29,13Z", Ink) + Stroke("M-28,8 L-36,5", 2.8));
        if (kind == "hurt")
            return MirrorIf(right, Nib(-24, -14, 2, -6, 20, 4, 3) + Nib(-24, 20, 2, 12, 20, 4, 3));
        var (white, lash) = Lids[kind];
        // PlainLash knows only round, sharp and sad, so a grown man with another kind, such as
        // glare, keeps the lash from Lids.
        if (GrownMan(who) && PlainLash.TryGetValue(kind, out var plain))
            lash = plain;
        // The line under the eye has to follow the white: merry has its lower lid raised, so the
        // line starts at 16 instead of 25.5.
        double low = kind == "merry" ? 16 : 25.5;
        string lidLine =
            Nib(-15, low, -1, low + 4.5, 13, low - 0.5, 1, Mix(crease, Ink, 0.25))
            + Nib(-22, -36, -2, kind is "sleepy" or "dozing" ? -30 : -46, 20, -36, 1.4, crease);
        // light comes from the same side for both eyes and in a mirrored face
        string iris = MirrorIf(right != mirrored, Iris(who.EyeColour, kind == "wide" ? 0.78 : 1, mirrored ? -gazeX : gazeX, gazeY));
        // The iris is cut to the white, and the lash comes after it to cover its upper edge. The
        // iris was already flipped if right and mirrored differ: in an unmirrored face with gazeX
        // 8, the right iris sits at -8 after that flip and at 8 again after this one, its lights
        // unturned. In a mirrored face gazeX is negated first, so the look turns with the face
        // while the lights stay.
        return MirrorIf(right, Fill(white, "#FFF9EC") + Clip(white, iris) + Fill(lash, Ink) + lidLine);
    }

    /// <summary>
    /// Painted from back to front: dark rim, colour, two lighter pools, pupil, the lid's shadow and
    /// last the lights, which would otherwise be partly covered. Wide eyes pass a size of 0.78 and
    /// so show more white.
    /// </summary>
    private static string Iris(string colour, double size, double x, double y) =>
        Group(
            Ellipse(0, 1, 20.5, 25, Mix(Shade(Shade(colour)), Ink, 0.45))
                + Ellipse(0, 3, 17.6, 21.6, colour)
                + Ellipse(0, 13, 14, 11.5, Highlight(colour))
                + Ellipse(0, 15.5, 9, 6.6, Mix(colour, Glow, 0.75))
                + Ellipse(0, 1, 8.2, 11, Mix(Ink, colour, 0.12))
                + Fill("M-30,-30 H30 V-10 C14,-17 -14,-17 -30,-8Z", Ink, "fill-opacity=\"0.3\"")
                + Rectangle(-13, -15, 11.5, 14, 5, "#FFFFFF")
                + Circle(8, 10, 3.2, "#FFFFFF")
                + Circle(9, -9, 1.8, BrightBrass),
            x,
            y + 1,
            size
        );

    /// <summary>Both eyes at their places; men and old people have lower, narrower eyes</summary>
    public static string Eyes(Look who, Expression mood, bool mirrored, string? kind = null)
    {
        kind ??= mood.Eyes ?? who.Eyes;
        bool grownMan = GrownMan(who);
        double wide = grownMan ? 0.95 : 1;
        // The factors multiply: an old man gets 0.84 * 0.86 = 0.7224. A young man is not a grown
        // man, so he gets the full 1.04.
        double high =
            (grownMan ? 0.84 : 1)
            * (
                who.Age == "old" ? 0.86
                : who.Age == "young" ? 1.04
                : 1
            );
        string One(double x, double width, bool right) =>
            $"<g transform=\"translate({N(x)},{(grownMan ? 17 : 20)}) scale({N(width)},{N(high)})\">"
            + $"{Eye(kind, who, right, mirrored, mood.GazeX, mood.GazeY)}</g>";
        // Right is the viewer's right. That eye is narrower: for a grown man 0.95 * 0.95 = 0.9025.
        return One(-35, wide, false) + One(42, wide * 0.95, true);
    }

    public static string Brows(Look who, Expression mood)
    {
        if (who.Age == "old")
        {
            // The wider pair in the line colour has to come first: the narrower one covers its
            // middle, and what still shows around it is the edge.
            return BrowPair(who, mood, InnerLine(who.HairColour), GrownMan(who) ? 10 : 6)
                + BrowPair(who, mood, who.HairColour, GrownMan(who) ? 7 : 3.6); // bushy: hair colour with an edge
        }
        return BrowPair(who, mood, InnerLine(who.HairColour), GrownMan(who) ? 7.2 : 3.8);
    }

    /// <summary>
    /// Picks the shape: the mood's brows, else stern over sharp eyes, else calm. A grown man's
    /// brows drop by 7 while his eyes sit 3 higher, at 17 instead of 20, so the gap closes by 10.
    /// </summary>
    private static string BrowPair(Look who, Expression mood, string ink, double width) =>
        Group(BrowPair(mood.Brows ?? (who.Eyes == "sharp" ? "stern" : "calm"), ink, width), 0, GrownMan(who) ? 7 : 0);

    private static string BrowPair(string kind, string ink, double width)
    {
        // Strokes run from left to right, so the left brow ends at its inner end. An inner end
        // that rises makes worry (-14 to -39), one that falls makes anger (-33 to -9). The name
        // calm has no arm of its own and takes the last one, like any unknown name.
        return kind switch
        {
            "up" => Nib(-60, -26, -38, -50, -12, -32, width, ink) + Nib(26, -33, 48, -51, 66, -28, width, ink),
            "high" => Nib(-60, -36, -38, -62, -12, -44, width, ink) + Nib(26, -45, 48, -63, 66, -38, width, ink),
            "worry" => Nib(-62, -14, -42, -28, -15, -39, width, ink) + Nib(24, -40, 48, -29, 66, -15, width, ink),
            "angry" => Nib(-62, -33, -36, -30, -10, -9, width * 1.1, ink) + Nib(20, -10, 44, -31, 68, -34, width * 1.1, ink),
            "stern" => Nib(-62, -27, -38, -33, -12, -19, width, ink) + Nib(24, -20, 46, -34, 66, -28, width, ink),
            "cocked" => Nib(-60, -22, -36, -28, -11, -19, width, ink) + Nib(24, -38, 48, -56, 67, -34, width, ink),
            _ => Nib(-60, -22, -40, -42, -13, -29, width, ink) + Nib(26, -30, 48, -43, 66, -24, width, ink),
        };
    }

    /// <summary>Mouths: origin = middle of the mouth</summary>
    private static string Open(string path, string tongue, string teeth) =>
        Fill(path, "#8A2A2C", Outline(2.6)) + Clip(path, tongue + teeth) + Stroke(path, 2.4);

    /// <summary>
    /// Open mouths go through Open, which clips tongue and teeth to the mouth and then strokes its
    /// path again, because they cover the inner part of the outline. A name without an arm, smile
    /// among them, gives the closed smile at the end, so a misspelt kind does not fail.
    /// </summary>
    public static string Mouth(string kind, string skin)
    {
        string soft = SkinShade(skin);
        return kind switch
        {
            "laugh" => Open(
                "M-24,-7 C-8,-1 12,-1 28,-9 C28,15 15,27 2,27 C-12,27 -24,13 -24,-7Z",
                Ellipse(3, 24, 16, 10, "#EE8466"),
                Fill("M-26,-12 H30 V-1 C12,5 -8,5 -26,1Z", "#FFF9EC")
            ),
            "grin" => Open(
                "M-20,-5 C-6,0 12,0 26,-9 C25,8 14,15 4,15 C-8,15 -18,8 -20,-5Z",
                Ellipse(4, 15, 12, 6, "#EE8466"),
                Fill("M-22,-10 H28 V-1 C12,4 -6,4 -22,0Z", "#FFF9EC")
            ) + Stroke("M27,-13 L24,-7", 2.4),
            "shout" => Open(
                "M-21,-8 C-8,-18 14,-18 27,-8 C31,10 22,25 3,25 C-16,25 -25,9 -21,-8Z",
                Ellipse(3, 23, 15, 8, "#EE8466"),
                Fill("M-26,-20 H32 V-6 C14,-11 -6,-11 -26,-6Z", "#FFF9EC")
            ),
            "grit" => Fill(RoundedPath(-20, -7, 44, 17, 7), "#FFF9EC", $"stroke=\"{Ink}\" stroke-width=\"2.8\"")
                + Stroke("M-19,1.5 H23 M-8,-6 V9 M3,-6 V9 M13,-6 V9", 1.4),
            "gasp" => Open(
                "M2,-12 C11,-12 14,-3 13,6 C12,15 8,19 2,19 C-5,19 -9,15 -10,6 C-11,-3 -7,-12 2,-12Z",
                Ellipse(2, 17, 8, 6, "#EE8466"),
                ""
            ),
            "o" => Open(EllipsePath(2, 3, 7, 9), Ellipse(2, 9, 4, 3, "#EE8466"), ""),
            "frown" => Nib(-14, 8, 3, -8, 20, 7, 2.6) + Nib(-3, 15, 3, 17, 10, 14.6, 1.2, soft),
            "wavy" => Stroke("M-17,3 Q-11,-6 -4,2 T9,2 T22,0", 3) + Nib(-3, 13, 3, 15, 9, 12.6, 1.1, soft),
            "pout" => Nib(-12, 6, 4, -5, 19, 5, 3) + Nib(-3, 14, 3, 17, 9, 13.6, 1.1, soft),
            "flat" => Nib(-15, 1, 3, 4, 20, -1, 2.3) + Nib(-4, 12, 3, 14, 10, 11.6, 1.1, soft),
            "smirk" => Nib(-14, 3, 8, 12, 27, -9, 2.6) + Nib(24, -14, 30, -10, 30, -5, 1.6, Ink) + Nib(-3, 14, 3, 16, 9, 12.6, 1.1, soft),
            _ => Nib(-17, -2, 4, 15, 24, -6, 2.5) + Nib(-3, 14, 3, 17, 9, 13.6, 1.1, soft),
        };
    }

    public static string Glasses()
    {
        // The rims are centred on the x positions used in Eyes, -35 and 42; move them together or
        // the eyes leave the lenses.
        string rims = CirclePath(-35, 18, 37) + CirclePath(42, 18, 35);
        const string bridge = "M2,12 Q5,4 8,12 M-72,14 L-92,4 M77,14 L94,4";
        // The faint lenses go down first, then the same lines twice: 4.6 of brass over a stroke of
        // 9 leaves an edge of 2.2 on either side.
        return Fill(rims, Sunlit, "fill-opacity=\"0.14\"")
            + Stroke(rims + bridge, 9)
            + Stroke(rims + bridge, 4.6, Brass)
            + Stroke("M-56,4 l12,-12 M24,4 l12,-12", 3.4, Sunlit, "stroke-opacity=\"0.8\"");
    }

    public static string Nose(Look who)
    {
        string line = InnerLine(SkinShade(who.Skin));
        string soft = SkinShade(who.Skin);
        // Age is asked before sex, so an old man gets this nose, and the next branch is left for
        // men neither young nor old.
        if (who.Age == "old")
        {
            return Fill("M2,14 C12,24 20,38 15,47 C10,55 -4,54 -7,47 C-2,50 4,48 4,42Z", soft)
                + Nib(6, 18, 21, 44, 10, 50, 1.8, line)
                + Nib(10, 50, 2, 55, -6, 49, 1.4, line);
        }
        if (GrownMan(who))
        {
            return Fill("M3,10 C11,24 19,38 15,47 C11,53 0,53 -4,49 C5,45 6,28 3,10Z", soft)
                + Nib(5, 16, 20, 44, 8, 51, 2, line)
                + Nib(8, 51, 2, 54, -4, 50, 1.2, line);
        }
        string tip = Mix(who.Skin, "#FFFFFF", 0.6);
        // The character's own eyes pick the shape, not those of the mood, so the nose stays the
        // same when the mood changes.
        return who.Eyes switch
        {
            "sharp" => Nib(6, 24, 13, 42, 5, 50, 1.8, line) + Ellipse(5, 42, 2, 3, tip),
            "sleepy" => Fill("M-3,48 C1,53 9,53 12,47 C9,51 1,52 -3,48Z", line) + Ellipse(4, 43, 4, 2.6, tip),
            "merry" => Nib(10, 41, 13, 48, 5, 50, 1.7, line) + Ellipse(6, 43, 2.6, 2, tip),
            _ => Fill("M6,43 C11,46 11,50 5,51 C8,49 8,46 6,43Z", line) + Ellipse(3, 39, 2.4, 2, tip),
        };
    }

    public static string Cheeks(Look who, double blush)
    {
        // Halving keeps a grown man's blush under 0.25 until it reaches 0.5, so he gets the short
        // strokes below only from there on: 0.4 becomes 0.2, while 0.55 stays.
        if (GrownMan(who) && blush < 0.5)
            blush *= 0.5;
        string red = Mix("#E8674C", who.Skin, 0.1);
        string line = Mix("#B5503C", Shade(who.Skin), 0.3);
        string svg =
            Ellipse(-52, 51, 19, 11, red, $"fill-opacity=\"{N(blush)}\"") + Ellipse(59, 50, 15, 10, red, $"fill-opacity=\"{N(blush)}\"");
        if (blush > 0.25)
            svg += Stroke("M-59,53 l4,-7 M-51,54 l4,-7 M-43,53 l4,-7 M53,53 l4,-7 M61,52 l4,-7", 1.6, line);
        if (blush > 0.7)
            svg += Ellipse(3, 46, 24, 8, red, "fill-opacity=\"0.4\"");
        if (GrownMan(who) && who.Extra != "beard")
        {
            svg += PortraitLayer.Both(Nib(-74, 52, -62, 70, -40, 84, 1.8, Mix(line, who.Skin, 0.35))); // cheekbones
        }
        if (who.Age == "old")
        {
            // On each side a fold down the cheek, one under the eye and two at its outer corner.
            // Without the grown man's factor an old lower lid ends near 20 + 25 * 0.86 = 41.5,
            // just above the fold at 47.
            svg +=
                PortraitLayer.Both(Nib(-31, 46, -42, 61, -38, 81, 1.8, line) + Nib(-54, 47, -36, 55, -21, 47, 1.5, line))
                + PortraitLayer.Both(Nib(-68, 14, -78, 16, -80, 24, 1.5, line) + Nib(-68, 20, -77, 26, -78, 33, 1.3, line));
        }
        return svg;
    }

    /// <summary>
    /// Width and colour are parameters because Mark lays the burst down twice along the same lines:
    /// 3.4 of brass over 7 of ink leaves a dark edge of 1.8.
    /// </summary>
    private static string Burst(double width, string colour) =>
        Stroke("M112,-74 L126,-96 M118,-44 L140,-54 M-108,-74 L-122,-96 M-114,-44 L-136,-54", width, colour);

    /// <summary>What the storybook adds to a strong feeling</summary>
    public static string Mark(string kind) =>
        kind switch
        {
            "tear" => Fill("M-58,42 C-50,54 -48,66 -58,68 C-68,66 -66,54 -58,42Z", "#9CDCF0", $"stroke=\"{Ink}\" stroke-width=\"2\"")
                + Circle(-60, 60, 2.4, "#FFFFFF")
                + Nib(-50, 47, -36, 52, -20, 48, 2.2, "#BFE9F4")
                + Nib(28, 48, 44, 52, 58, 46, 2, "#BFE9F4"),
            "sweat" => Fill("M84,-44 C96,-28 98,-12 85,-9 C72,-11 74,-28 84,-44Z", "#9CDCF0", $"stroke=\"{Ink}\" stroke-width=\"2.4\"")
                + Circle(81, -18, 3, "#FFFFFF"),
            "vein" => Group(
                Stroke("M-15,-5 Q-5,-5 -5,-15 M5,-15 Q5,-5 15,-5 M15,5 Q5,5 5,15 M-5,15 Q-5,5 -15,5", 9)
                    + Stroke("M-15,-5 Q-5,-5 -5,-15 M5,-15 Q5,-5 15,-5 M15,5 Q5,5 5,15 M-5,15 Q-5,5 -15,5", 4.6, BrightWax),
                84,
                -64,
                1.1
            ),
            "start" => Burst(7, Ink) + Burst(3.4, BrightBrass),
            _ => "",
        };
}
