/*
 * Gathers the icons in one dictionary from name to drawing function and draws them on request.
 * Named adds a prefix to a family of names, and Join merges the families when the class is first
 * used. The table holds functions, so an icon's SVG is built anew at each Draw. WholeWeapon fits
 * weapons of different lengths into the icon square and can also be called directly with other
 * sizes.
 */
namespace Art;

/// <summary>One table for every icon: name to drawing. All are drawn on a 40 unit square around (0,0).</summary>
internal static class Icons
{
    /// <summary>
    /// The scales fit each family to the 40 unit square: a crest outline 50 high becomes 32 at
    /// 0.64, which leaves room for its rings.
    /// </summary>
    private static readonly Dictionary<string, Func<string>> Table = Join(
        CurrencyIcons.Table,
        SignIcons.Table,
        SkillIcons.Table,
        ItemIcons.Table,
        Named("attribute-", AttributeColours.Keys, name => Emblems.AttributeSign(name, 0, 0, 0.84)),
        Named("force-", ForceColours.Keys, name => Emblems.ForceCrest(name, 0, 0, 0.64)),
        Named("resistance-up-", AttributeColours.Keys, name => Group(StatusIcons.Resist(name, true), 0, 0, 1.5)),
        Named("resistance-down-", AttributeColours.Keys, name => Group(StatusIcons.Resist(name, false), 0, 0, 1.5)),
        Named("weapon-", Weapons.Names, name => WholeWeapon(name, "light")),
        Emblems.WeaponKinds.ToDictionary(kind => "kind-" + kind.Code, kind => (Func<string>)(() => Emblems.KindCoin(kind.Code, 0, 0, 18))),
        StatusIcons.All.ToDictionary(
            status => status.FileName,
            status => (Func<string>)(() => Group(StatusIcons.Draw(status.Tile, status.Glyph), 0, 0, 1.5))
        )
    );

    /// <summary>
    /// Full keys with their prefix, as Draw expects them.
    /// </summary>
    public static IEnumerable<string> Names => Table.Keys;

    /// <summary>An unknown name is a mistake in the caller.</summary>
    public static string Draw(string name) =>
        Table.TryGetValue(name, out var drawing) ? drawing() : throw new ArgumentException($"There is no icon named {name}.");

    /// <summary>
    /// Only the key is lowercased; the drawing function gets the name as spelled. "Mireth" is found
    /// as "force-mireth" but still drawn as "Mireth".
    /// </summary>
    private static Dictionary<string, Func<string>> Named(string prefix, IEnumerable<string> names, Func<string, string> draw) =>
        names.ToDictionary(name => prefix + name.ToLowerInvariant(), name => (Func<string>)(() => draw(name)));

    /// <summary>
    /// A key found in two tables throws here, which makes the whole class fail on first use, so
    /// names must be unique across families.
    /// </summary>
    private static Dictionary<string, Func<string>> Join(params Dictionary<string, Func<string>>[] tables) =>
        tables.SelectMany(table => table).ToDictionary(icon => icon.Key, icon => icon.Value);

    /// <summary>A weapon from tip to grip, leaning to the right. Cells show a larger cut-out: Interface.WeaponPicture.</summary>
    public static string WholeWeapon(string name, string attribute) => WholeWeapon(name, attribute, 43, 38, contour: 3, rim: 1.7);

    /// <param name="length">From tip to grip.</param>
    public static string WholeWeapon(string name, string attribute, double length, double turn, double contour, double rim)
    {
        (double top, double bottom) = name switch
        {
            "lantern" => (-52, 24),
            "umbrella" => (-51, 27),
            "hammer" => (-58, 20),
            "pan" => (-43, 11),
            "bow" => (-34, 34),
            "quill" => (-60, 30),
            "polehammer" or "bookmark" => (-72, 34),
            "greatsword" => (-73, 22),
            "opener" => (-66, 14),
            "scepter" => (-66, 31),
            "gavel" => (-74, 24),
            "lighthouse" => (-60, 14),
            "clockhands" => (-62, 18),
            "mallet" => (-50, 19),
            "scissors" => (-49, 19),
            "plume" => (-54, 27),
            "lost-umbrella" => (-54, 48),
            "duster" or "parasol" => (-52, 24),
            "tray" => (-62, 13),
            "shortbow" => (-37, 37),
            "shaded-lamp" => (-16, 44),
            "date-lamp" => (-16, 44),
            "waking-lamp" => (-64, 8),
            _ => (-48, 14),
        };
        // Radians for Sin and Cos below; Group takes the turn in degrees.
        double lean = turn * Math.PI / 180;
        double scale = length / (bottom - top);
        // Weapons have their origin at the grip, not the middle, so the scaled middle is moved
        // back to (0,0) after the turn. With the default -48 to 14, length 43 and turn 38, the
        // scale is 0.69, the middle -11.8 and the shift about (-7.3, 9.3).
        double middle = (top + bottom) / 2 * scale;
        return Group(
            Weapons.Alone(name, attribute, contour: contour, rim: rim),
            middle * Math.Sin(lean),
            -middle * Math.Cos(lean),
            scale,
            turn
        );
    }
}
