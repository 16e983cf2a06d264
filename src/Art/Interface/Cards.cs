/*
 * Builds SVG text for portrait cards: a large card with name, level and badges, icons of 96 and 64
 * units, and the picture of an empty place. LargeCard and both icons put a face from CardFace.Draw
 * into RarityFrame and then append plates, signs, seals or status text, so what comes later lies
 * above what came before. Callers pass the upper left corner, and the badges are placed from the
 * card's edges. Nothing is kept between calls.
 */
namespace Art;

// Cards with the faces of the portraits.
static partial class Interface
{
    /// Large card 154 x 232: the same frame as the icons, enlarged
    const double CardScale = 1.84;

    public static string LargeCard(Look who, int rarity, double x, double y, int level, int cost)
    {
        // 84 by 126 enlarged by 1.84 gives 154.56 by 231.84. Only the frame and the face are drawn
        // in the small units and scaled by Group; the plate, texts and badges after it use these
        // finished sizes and must stay outside the Group.
        double width = 84 * CardScale;
        double height = 126 * CardScale;
        return Group(
                RarityFrame(
                    rarity,
                    0,
                    0,
                    84,
                    126,
                    CardFace.Draw(
                        who,
                        who.Hat == "witch" ? 42 : 36,
                        who.Hat == "witch" ? 59
                            : who.Hat == "feather" ? 59
                            : 48,
                        who.Hat == "witch" ? 0.168 : 0.19
                    )
                ),
                x,
                y,
                CardScale
            )
            + Fill(PlatePath(x + 12, y + height - 62, width - 24, 42, 6), Night, "fill-opacity=\"0.5\"")
            + Fill(PlatePath(x + 12, y + height - 65, width - 24, 42, 6), PageFill, Outline(2))
            + Text(x + width / 2, y + height - 47, who.Name, 15, Ink, 800, Sans, "middle")
            + Text(x + width / 2, y + height - 30, $"Lv.{level}", 12, Leather, 800, Sans, "middle")
            + Emblems.ForceCrest(who.Force, x + 30, y + height - 44, 0.46)
            + WeaponBadge(who, x + width - 30, y + height - 44, 13)
            + Emblems.AttributeSign(who.Attribute, x + 14, y + 14, 0.86)
            + CostSeal(cost, x + width - 14, y + 14, 14);
    }

    /// <summary>
    /// The radius is also the letter size. The baseline lies 0.36 of it below the centre so that
    /// the number looks centred: radius 14 puts it 5.04 lower.
    /// </summary>
    static string CostSeal(int cost, double x, double y, double radius) =>
        Seal(x, y, radius) + Text(x, y + radius * 0.36, $"{cost}", radius, Sunlit, 900, Sans, "middle");

    static string WeaponBadge(Look who, double x, double y, double radius)
    {
        var pen = new PortraitLayer();
        // Radius 13 gives 0.52. Small applies this only to joints whose determinant is above 0.9,
        // those still at full scale; one already shrunk to 0.52 has about 0.27 and passes
        // unchanged. The test can tell them apart only while the radius stays below about 23.7.
        double size = radius / 25;
        // a hanging lantern brings its own coordinates
        Joint Small(Joint joint) => joint.a * joint.d - joint.b * joint.c > 0.9 ? joint.Stretch(size, size) : joint;
        Weapons.Draw(
            who.Weapon,
            Joint.Start.Move(x, y).Turn(34).Stretch(size, size).Move(0, who.Weapon == "bow" ? 0 : 19),
            (m, path, colour, line, contour, inside, amount) => pen.ShapeAt(Small(m), path, colour, 0.9, 0.6, inside),
            (m, svg) => pen.DrawAt(Small(m), svg),
            AttributeColours[who.Attribute]
        );
        // The clip is one unit smaller than the circle, which keeps the weapon's ends off the rim.
        return Circle(x, y, radius, OldPage, Outline(1.8)) + Clip(CirclePath(x, y, radius - 1), pen.Paint);
    }

    /// Icons: the face fills the frame, badges sit on its corners
    public static string CardIcon96(Look who, int rarity, double x, double y, string status, int cost, bool highest = false) =>
        RarityFrame(rarity, x, y, 96, 96, CardFace.Draw(who, x + 47, y + (PortraitFace.GrownMan(who) ? 37 : 42), 0.34))
        + StatusLine(x + 48, y + 84, status, highest)
        + Emblems.AttributeSign(who.Attribute, x + 9, y + 9, 0.6)
        + CostSeal(cost, x + 87, y + 9, 11);

    static string StatusLine(double x, double y, string text, bool highest) =>
        OutlinedText(x, y, text, 14, highest ? "#FCE14E" : Sunlit, Ink, 4.4, 900);

    public static string CardIcon64(Look who, int rarity, double x, double y) =>
        RarityFrame(rarity, x, y, 64, 64, CardFace.Draw(who, x + 31.5, y + (who.Extra == "beard" ? 30 : 34), 0.25))
        + Emblems.AttributeSign(who.Attribute, x + 6, y + 6, 0.46);

    /// <summary>
    /// The measures are fixed for 96 by 96. Both bars of the plus run from 34 to 62 and cross at
    /// 48, the middle.
    /// </summary>
    public static string EmptyCard(double x, double y) =>
        Fill(PlatePath(x, y, 96, 96, 7), "#CDBB97", Outline(2, "#9A8567"))
        + Fill(PlatePath(x + 6, y + 6, 84, 84, 6), "none", "stroke=\"#9A8567\" stroke-width=\"1.6\" stroke-dasharray=\"5 5\"")
        + Stroke($"M{N(x + 48)},{N(y + 34)} v28 M{N(x + 34)},{N(y + 48)} h28", 5, "#8D7A60");
}
