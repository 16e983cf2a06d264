/*
 * Draws the large picture of a featured weapon or book as an SVG string on a field of 290 by 370.
 * Weapon and Book work alike: a glow behind, then the stand, then the prize, and the sparks in
 * front of it all. The stands and the book are drawn round an origin at their foot, and Group
 * moves them to their place, so the heights passed there decide whether prize and stand touch.
 */
namespace Art;

/// <summary>What a draw features, as large as a head: a weapon on its anvil, a book on its lectern.</summary>
internal static class Prizes
{
    public const int Width = 290;
    public const int Height = 370;

    private const double Middle = Width / 2.0;
    /// <summary>
    /// A height here, not the colour: inside this class the name hides the shared Steel that other
    /// pictures use as a metal. The anvil's origin lies 54 lower, at 364, so its foot ends at 370,
    /// the lower edge of the field, and its face begins at 306.
    /// </summary>
    private const double Steel = 310;

    private static readonly Dictionary<string, (string Colour, string Sign)> Books = new()
    {
        ["item_1009_0001"] = (Wax, "老"),
        ["item_1009_0002"] = (Teal, "師"),
        ["item_1009_0003"] = ("#5E4478", "奥"),
    };

    public static string Weapon(Look who) =>
        Gleam()
        + Group(Anvil(), Middle, Steel + 54)
        + Group(Icons.WholeWeapon(who.Weapon, who.Attribute, 262, 16, contour: 1.3, rim: 0.7), Middle, Steel - 128)
        + Sparks();

    /// <param name="name">Of the book's small picture.</param>
    public static string Book(string name)
    {
        // A name that is not listed still gets a lasting colour: its character codes are added up
        // and the remainder picks a spine. Unlike a string's hash code, the sum is the same in
        // each run. Names with the same letters in another order share a colour.
        var (colour, sign) = Books.TryGetValue(name, out var known)
            ? known
            : (ControlPictures.Spines[name.Sum(static letter => letter) % ControlPictures.Spines.Length], "技");
        // The lectern stands at 362, so the top of its ledge lies at 362 - 98 = 264. The book
        // stands at 268 and its cover ends 4 above its origin, also at 264: move one and the other
        // must follow.
        return Gleam() + Group(Lectern(), Middle, Height - 8) + Group(Volume(colour, sign), Middle, 268) + Sparks();
    }

    private static string Gleam() => Circle(Middle, 170, 168, LampGlow, "fill-opacity=\"0.8\"");

    private static string Sparks() =>
        string.Concat(
            new[] { (34, 90, 7), (66, 40, 5), (246, 66, 8), (262, 150, 5), (28, 190, 5), (226, 24, 4), (50, 250, 4), (254, 228, 6) }.Select(
                static spark => Star(spark.Item1, spark.Item2, spark.Item3, Sunlit)
            )
        );

    /// <summary>Its foot stands on the origin.</summary>
    private static string Anvil()
    {
        const string face = "M-104,-58 H62 C84,-58 106,-52 124,-40 C98,-32 80,-28 62,-28 H-62 C-68,-38 -84,-42 -104,-42Z";
        const string waist = "M-46,-30 H46 C34,-20 34,-14 48,-4 H-48 C-34,-14 -34,-20 -46,-30Z";
        const string foot = "M-72,6 C-70,-6 -60,-8 -46,-8 H46 C60,-8 70,-6 72,6Z";
        // The contours come before the filled parts, so none of them cuts across a neighbour. The
        // face is filled last to cover the top of the waist.
        return Ellipse(4, 6, 104, 11, GroundShadow)
            + Contour(face, 3)
            + Contour(waist, 3)
            + Contour(foot, 3)
            + TwoTone(waist, "#56666E", 2, -5, -3)
            + TwoTone(foot, "#5F7078", 2, -5, -3, rim: 2)
            + TwoTone(face, "#7D8F96", 2.2, -4, -7, rim: 3);
    }

    private static string Lectern()
    {
        const string board = "M-92,-178 H92 L104,-96 H-104Z";
        const string ledge = "M-114,-98 H114 V-82 H-114Z";
        const string post = "M-15,-82 H15 L20,-10 H-20Z";
        const string foot = "M-62,2 C-58,-12 -30,-14 0,-14 C30,-14 58,-12 62,2Z";
        return Ellipse(4, 2, 84, 9, GroundShadow)
            + string.Concat(new[] { board, ledge, post, foot }.Select(static part => Contour(part, 3)))
            + TwoTone(post, "#7A4A34", 2, -5, -2)
            + TwoTone(foot, "#8A5A3A", 2, -5, -4, rim: 2)
            + TwoTone(board, "#8A5A3A", 2, -5, -4)
            + TwoTone(ledge, "#A9713F", 2.2, -4, -5, rim: 2);
    }

    /// <summary>A closed book that stands on the origin.</summary>
    private static string Volume(string colour, string sign)
    {
        // The cover ends at x 76 and the pages at 88. The strip between shows as the book's
        // fore-edge, and the two thin lines at 80 and 84 fall into it.
        string cover = RoundedPath(-84, -214, 160, 210, 9);
        string pages = RoundedPath(-74, -206, 162, 206, 7);
        return Contour(pages, 3.4)
            + TwoTone(pages, Page, 2, -3, -3, OldPage)
            + Stroke("M80,-198 V-8 M84,-198 V-8", 1.2, "#CDB182")
            + Contour(cover, 3.4)
            + TwoTone(cover, colour, 2.4, -7, -8, rim: 3)
            + Stroke("M-62,-210 V-8", 3.4, InnerLine(colour))
            + Fill(PlatePath(-48, -192, 110, 166, 8), "none", Outline(2.4, BrightBrass))
            + BrassCorners(-84, -214, 160, 210, 26)
            + Circle(7, -116, 42, Shade(colour), Outline(3, Brass))
            + Text(7, -96, sign, 56, BrightBrass, 900, Serif, "middle")
            + Fill("M36,-6 h18 v34 l-9,-8 l-9,8Z", Wax, Outline(2));
    }
}
