/*
 * Draws the signs for weapon kinds, attributes and forces as SVG strings around (0,0), which Icons
 * puts in its table. KindCoin sets the glyph from KindGlyph on a coin, while AttributeSign and
 * ForceCrest each look up a colour, choose an outline and a glyph by name, and stack them in one
 * scaled group. Names are matched exactly, including case, and one without an arm of its own gets
 * the last drawing of the switch instead of an error.
 */
namespace Art;

/// <summary>Signs of attributes, forces and weapon kinds. Each has its own outline, so it reads in grey.</summary>
internal static class Emblems
{
    /// <summary>Thirteen weapon kinds: light glyphs on a dark brass coin</summary>
    public static readonly (string Code, string Name)[] WeaponKinds =
    {
        ("01", "盾"),
        ("02", "刀"),
        ("03", "槍"),
        ("11", "暗器"),
        ("12", "拳"),
        ("13", "弓"),
        ("21", "大槌"),
        ("22", "大剣"),
        ("23", "戟"),
        ("31", "呪術書"),
        ("32", "祠具"),
        ("41", "杖"),
        ("42", "精霊"),
    };

    /// <summary>
    /// Code 42 has no arm of its own: it is drawn by the default, and so is an unknown code. A kind
    /// added to WeaponKinds therefore needs an arm here, or it will look like 42. The colour
    /// applies to the main shape only; inner details stay Deep, so a dark colour would swallow
    /// them.
    /// </summary>
    public static string KindGlyph(string code, string colour = Sunlit) =>
        code switch
        {
            "01" => Fill("M0,-9 L8,-6 C8,2 5,7 0,9.5 C-5,7 -8,2 -8,-6Z", colour) + Stroke("M0,-6 V6 M-5,-1 H5", 1.8, Deep),
            "02" => Fill("M-5,3 C1,0 6,-5 9,-9.5 C8,-2 3,4 -2.6,6Z", colour) + Stroke("M-7,1 L-1,8 M-4.5,5 L-9,9", 2.4, colour),
            "03" => Stroke("M-9,9 L3,-3", 2.4, colour) + Fill("M1,-7 L10,-10 L7,-1 L2,-2Z", colour),
            "11" => Fill("M0,-10 L2.6,-2.6 L10,0 L2.6,2.6 L0,10 L-2.6,2.6 L-10,0 L-2.6,-2.6Z", colour) + Circle(0, 0, 1.9, Deep),
            "12" => Fill("M-8,-4 Q-8,-8 -4.5,-8 H5 Q8.5,-8 8.5,-4.5 V1 Q8.5,8.5 1,8.5 H-2 Q-8,8.5 -8,2Z", colour)
                + Stroke("M-4,-7 V-1 M0,-7 V-1 M4,-7 V-1 M-8,1 Q-1,0 1,4", 1.5, Deep),
            "13" => Stroke("M-5,-9 C6,-6 9,0 5,9", 2.8, colour) + Stroke("M-5,-9 L5,9", 1.3, colour) + Stroke("M-8,4 L7,-4", 1.7, colour),
            "21" => Stroke("M-8,9 L1,-1", 2.8, colour) + Fill("M-5,-5 L3,-11 L10,-1 L2,5Z", colour),
            "22" => Fill("M-4,3 V-7 L0,-11 L4,-7 V3Z", colour) + Stroke("M-7,4 H7 M0,5 V10", 2.6, colour),
            "23" => Stroke("M-8,9 L6,-8", 2.4, colour) + Fill("M-1,-8 C7,-11 12,-4 8,3 C7,-2 4,-4 -1,-4Z", colour),
            "31" => Fill("M-8,-8 Q-3,-10 0,-7 Q3,-10 8,-8 V6 Q3,4.6 0,7.6 Q-3,4.6 -8,6Z", colour)
                + Stroke("M0,-6 V6", 1.5, Deep)
                + Star(4, -1, 2.6, Deep),
            "32" => Fill("M-8,-3 L-4,-8.5 H4 L8,-3 L0,9Z", colour) + Stroke("M-7,-3 H7 M-3,-3 L0,8 L3,-3", 1.3, Deep),
            "41" => Stroke("M-8,10 L2,-2", 2.6, colour) + Stroke(CirclePath(4.5, -5, 4.4), 2.4, colour),
            _ => Fill("M0,-10 C6,-5 8,0 7,4 C6,10 -2,9 -4,7 C-6,9 -9,8 -9,6 C-6,5 -7,2 -6,-1 C-5,-4 -1,-5 0,-10Z", colour)
                + Circle(-1.6, 1, 1.3, Deep)
                + Circle(3, 1, 1.3, Deep),
        };

    /// <summary>
    /// Painted from back to front: shadow, brass rim, dark disc, glyph. Dividing by 17 keeps the
    /// glyph inside the disc at different sizes: with radius 11 the scale is about 0.65, so a glyph
    /// reaching 10 units out ends at 6.5, while the disc ends at 8.8. The shadow offset and the
    /// outline widths do not grow with the radius.
    /// </summary>
    public static string KindCoin(string code, double x, double y, double radius = 11) =>
        Circle(x, y + 1.5, radius, Night, "fill-opacity=\"0.5\"")
        + Circle(x, y, radius, BrassFill, Outline(1.8))
        + Circle(x, y, radius * 0.8, Deep, Outline(1.2))
        + Group(KindGlyph(code), x, y, radius / 17);

    /// <summary>Attribute signs: each has its own OUTLINE, so they read without colour</summary>
    public static string AttributeSign(string attribute, double x, double y, double scale = 1)
    {
        // An attribute needs an entry in AttributeColours as well as an arm in both switches
        // below. With a colour but no arms it would take the default outline and glyph.
        string colour = AttributeColours[attribute];
        string outline = attribute switch
        {
            "fire" => "M3,-21 C4,-13 8,-10 11,-13 C18,-4 18,5 15,11 C12,17 5,18 0,18 C-6,18 -13,17 -16,10 "
                + "C-19,2 -17,-6 -12,-13 C-11,-9 -8,-8 -6,-9 C-5,-14 -1,-18 3,-21Z",
            "water" => "M0,-19 C7,-9 15,-2 15,6 C15,14 8,18 0,18 C-8,18 -15,14 -15,6 C-15,-2 -7,-9 0,-19Z",
            "wind" => "M-17,-3 C-16,-14 -6,-18 2,-17 C12,-16 19,-8 17,2 C15,12 6,17 -3,16 L-17,16 C-12,13 -17,6 -17,-3Z",
            "earth" => "M-16,16 L-17,2 L-8,-15 L-2,-8 L5,-17 L17,3 L16,16Z",
            "holy" => "M-3,-19 H3 V-14 C13,-12 12,0 13,6 L18,13 H5 L3,18 H-3 L-5,13 H-18 L-13,6 C-12,0 -13,-12 -3,-14Z",
            "light" => "M0,-20 L5,-11 L14,-14 L11,-5 L20,0 L11,5 L14,14 L5,11 L0,20 L-5,11 L-14,14 L-11,5 "
                + "L-20,0 L-11,-5 L-14,-14 L-5,-11Z",
            "dark" => "M6,-18 C-10,-20 -19,-9 -18,2 C-17,14 -5,20 6,18 C12,17 16,13 18,9 C9,11 1,8 0,-1 C-1,-9 2,-14 6,-18Z",
            _ => "M-19,-13 L-9,-10 L0,-18 L9,-10 L19,-13 L13,2 L0,19 L-13,2Z",
        };
        // Glyphs are Sunlit so that they stand out from the coloured body. Where a second tone is
        // needed inside one, it is the attribute's own colour or Ink.
        string glyph = attribute switch
        {
            "fire" => Fill("M1,-6 C6,1 8,5 6,10 C4,14 -4,14 -6,10 C-8,5 -2,4 1,-6Z", Sunlit),
            "water" => Nib(-9, 4, -4, -2, 0, 4, 1.8, Sunlit) + Nib(0, 4, 4, 10, 9, 4, 1.8, Sunlit) + Nib(-6, 11, 0, 6, 6, 11, 1.4, Sunlit),
            "wind" => Stroke("M-11,3 C-10,-9 8,-11 9,-1 C9,6 0,7 -1,1 M-9,10 C-2,12 8,10 12,4", 3, Sunlit),
            "earth" => Stroke("M-11,11 L-7,-3 L-2,3 L5,-6 L11,11", 3, Sunlit),
            "holy" => Stroke("M0,-8 V6 M-5,-3 H5", 3, Sunlit),
            "light" => Circle(0, 0, 6, Sunlit) + Circle(0, 0, 2.6, colour),
            "dark" => Star(-9, 1, 4.4, Sunlit) + Star(-1, 12, 2.4, Sunlit),
            _ => Fill("M-10,-1 Q0,-10 10,-1 Q0,7 -10,-1Z", Sunlit) + Ellipse(0, -1.4, 2.2, 4.2, Ink),
        };
        // The same outline is painted three times, and the wider strokes below show as rings. A
        // stroke lies half outside its path, so ink reaches 3 units out and brass 1.2, leaving
        // about 1.8 of ink visible, more at the bottom because the ink is shifted down. The
        // coloured body and the glyph must follow, or the brass fill would hide them. The scale
        // also shrinks these rings.
        return Group(
            $"<path d=\"{outline}\" fill=\"{Ink}\" stroke=\"{Ink}\" stroke-width=\"6\" "
                + "transform=\"translate(0.4,1.2)\"/>"
                + $"<path d=\"{outline}\" fill=\"{BrightBrass}\" stroke=\"{BrightBrass}\" stroke-width=\"2.4\"/>"
                + TwoTone(outline, colour, 0, -2.5, -3)
                + glyph,
            x,
            y,
            scale
        );
    }

    /// <summary>Force crests: shield outline follows the hem rule of the force</summary>
    public static string ForceCrest(string force, double x, double y, double scale = 1)
    {
        // Forces are keyed with a capital, as in "Mireth", unlike the lowercase attributes. The
        // lookup uses that spelling too, so a lowercased name from an icon key does not fit here.
        string colour = ForceColours[force];
        // Three forces are named and the default serves the remaining one. A new force needs arms
        // in this switch and the next, or it would carry that force's shield and glyph.
        string outline = force switch
        {
            "Mireth" => "M0,-24 C16,-24 24,-14 24,0 C24,8 20,13 15,15 C13,22 6,25 0,26 C-6,25 -13,22 -15,15 "
                + "C-20,13 -24,8 -24,0 C-24,-14 -16,-24 0,-24Z",
            "Talvor" => "M-22,-22 H-12 V-17 H-5 V-22 H5 V-17 H12 V-22 H22 V10 L14,18 V22 H-14 V18 L-22,10Z",
            "Corvin" => "M0,-26 L9,-19 L22,-23 L20,-8 L25,0 L16,8 L13,18 L5,18 L0,27 L-5,18 L-13,18 L-16,8 "
                + "L-25,0 L-20,-8 L-22,-23 L-9,-19Z",
            _ => "M-21,-23 H21 V2 L0,27 L-21,2Z",
        };
        // Parts are listed from back to front, since later shapes cover earlier ones: the flame
        // must follow the lantern's glass, and the hammer's head covers the top of its handle.
        string glyph = force switch
        { // lantern and tide / tower and hammer / feather / crossed quill and blade
            "Mireth" => Fill("M-7,-8 L0,-15 L7,-8Z M-8,8 H8 V12 H-8Z", BrightBrass, Outline(1.2))
                + Fill("M-6,-8 H6 L8,8 H-8Z", Sunlit, Outline(1.2))
                + Fill("M0,-5 C4,0 4,6 0,6 C-4,6 -4,0 0,-5Z", Lamp)
                + Nib(-15, 14, -7, 20, 0, 15, 1.6, Sunlit)
                + Nib(0, 15, 7, 10, 15, 14, 1.6, Sunlit),
            "Talvor" => Fill("M-3,-1 H3 L4,16 H-4Z", OldPage, Outline(1.2))
                + Fill("M-14,-12 H11 L15,-8 V-1 H-14Z", Sunlit, Outline(1.4))
                + Stroke("M-8,-12 V-1", 2, Brass),
            "Corvin" => Fill("M-11,15 C-14,0 -6,-14 12,-17 C13,-3 4,8 -6,10Z", Sunlit, Outline(1.4))
                + Stroke("M-13,18 C-8,6 0,-6 10,-15 M-5,5 L3,5 M-2,0 L6,-1 M1,-5 L8,-7", 1.4, colour),
            _ => Fill("M-2.4,-18 L0,-21 L2.4,-18 V6 H-2.4Z", Sunlit, Outline(1.2))
                + Fill("M-13,3 H13 V8 H-13Z", BrightBrass, Outline(1.2))
                + Rectangle(-2, 8, 4, 7, 1, Leather, Outline(1))
                + Circle(0, 17, 3, BrightBrass, Outline(1.2))
                + Circle(-13, -8, 2.2, BrightBrass)
                + Circle(13, -8, 2.2, BrightBrass),
        };
        // Stacked like the attribute sign but with heavier rings: ink reaches 4.5 units out and
        // brass 2.3. A crest drawn at scale 1 therefore takes about 9 units more in width and
        // height than its outline.
        return Group(
            $"<path d=\"{outline}\" fill=\"{Ink}\" stroke=\"{Ink}\" stroke-width=\"9\" "
                + $"transform=\"translate(0.5,1.5)\"/><path d=\"{outline}\" fill=\"{Brass}\" stroke=\"{Brass}\" "
                + "stroke-width=\"4.6\"/>"
                + TwoTone(outline, colour, 1.2, -4, -4)
                + glyph,
            x,
            y,
            scale
        );
    }
}
