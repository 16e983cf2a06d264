/*
 * Draws each weapon's icon and looks for nearly opaque pixels on the picture's border, which would
 * mean that the weapon is cut off.
 */
namespace Art.Tests.Icons;

public class WeaponIconsTests
{
    /// The soft light of a lamp may reach further.
    const byte Solid = 160;

    [Fact]
    public void Every_weapon_lies_whole_in_its_picture()
    {
        // Weapons are drawn once, in the attribute of the first fighter who bears them.
        var cut = Fighters
            .All.Select(fighter => fighter.Look)
            .DistinctBy(look => look.Weapon)
            .Where(look => TouchesEdge(Art.Icons.WholeWeapon(look.Weapon, look.Attribute)))
            .Select(look => look.Weapon);
        Assert.Empty(cut);
    }

    /// Icons are drawn 22 units to each side.
    static bool TouchesEdge(string icon)
    {
        using var picture = Painter.Picture(Document(44, 44, Group(icon, 22, 22)), Painter.PixelsPerUnit);
        int end = picture.Width - 1;
        // One index serves all four sides, which relies on the picture being square.
        return Enumerable
            .Range(0, picture.Width)
            .Any(i => new[] { (i, 0), (i, end), (0, i), (end, i) }.Any(at => picture.GetPixel(at.Item1, at.Item2).Alpha > Solid));
    }
}
