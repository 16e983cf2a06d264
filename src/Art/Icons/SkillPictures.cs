/*
 * Builds a skill's round icon from one key. Draw picks the disc's colour, then lays a brass ring
 * and the picture from Deed over it at scale 0.78. Deed borrows drawings from Icons, or a status
 * tile through Status, and passes a key it doesn't list to Emblems.AttributeSign.
 */
namespace Art;

/// <summary>The icon of a skill: its deed on a disc in the colour of its kind.</summary>
internal static class SkillPictures
{
    public static string Draw(string key)
    {
        // The attribute table is asked first, so a key found there skips the cases below it. Of
        // the rest, "up" gets Teal like a key named nowhere here.
        string colour =
            AttributeColours.TryGetValue(key, out var attribute) ? Mix(attribute, Deep, 0.45)
            : key is "poison" or "stun" or "silence" or "down" ? "#4A3F6E"
            : key is "special" ? DarkWax
            : Teal;
        return TwoTone(CirclePath(0, 0, 19.5), colour, 2.4, -3, -3)
            + Circle(0, 0, 16.6, "none", Outline(1.2, BrightBrass))
            + Group(Deed(key), 0, 0, 0.78);
    }

    private static string Deed(string key) =>
        key switch
        {
            "fire" => Icons.Draw("fire"),
            "water" => Icons.Draw("wave"),
            "wind" => Icons.Draw("feather"),
            "earth" => Icons.Draw("quake"),
            "light" => Icons.Draw("ray"),
            "heal" => Icons.Draw("heal"),
            "hit" => Icons.Draw("slash"),
            "barrier" => Icons.Draw("shield"),
            "revive" => Icons.Draw("candle"),
            "special" => Icons.Draw("fire") + Star(12, -12, 5, BrightBrass),
            "up" or "down" => Status(key, "sword"),
            "poison" => Status("bad", "mushroom"),
            "stun" => Status("bad", "spiral"),
            "silence" => Status("bad", "mute"),
            _ => Emblems.AttributeSign(key, 0, 0, 0.8),
        };

    private static string Status(string tile, string glyph) => Group(StatusIcons.Draw(tile, glyph), 0, 0, 1.4);
}
