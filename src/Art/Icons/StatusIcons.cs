/*
 * Builds each status icon as SVG text by laying a pale glyph over a tile whose outline tells the
 * kind. All is the catalogue of pairs with their battle number and name; it holds no drawings, and
 * Draw makes one afresh from a tile name and a glyph name. Draw joins Tile and Glyph and fits the
 * glyph to the tile's shape. Resist and Mine build on the same parts but add an attribute sign on
 * a pale disc. A pair needn't stand in All to be drawn.
 */
namespace Art;

/// <summary>
/// Forty status icons on a 24 unit square. The TILE tells the kind without colour:
/// up = points up, down = points down, good = bookplate, bad = wax seal. The glyph is one pale shape, strokes at least 2.4.
/// </summary>
internal static class StatusIcons
{
    /// <summary>Kind = number of the status in the battle engine. Several icons may share one.</summary>
    public record Status(int Kind, string Tile, string Glyph, string Name)
    {
        /// <summary>
        /// The tile enters the name for up and down, where one glyph serves both: "status-sword-up"
        /// and "status-sword-down", but plain "status-leaf". A glyph listed on both the good and
        /// the bad tile would therefore give two entries the same file name, so keep those glyphs
        /// distinct.
        /// </summary>
        public string FileName => "status-" + Glyph + (Tile is "up" or "down" ? "-" + Tile : "");
    }

    /// <summary>
    /// Neither Kind nor Name picks out one row: 10 stands for both sword and star, each up and
    /// down, and 27 for the four stages of "broken". A search by number must expect several hits;
    /// FileName is what differs from row to row. Tile and Glyph are plain strings that nothing
    /// checks here, so a new row needs a matching arm in Glyph, and a misspelt tile silently
    /// becomes the bookplate.
    /// </summary>
    public static readonly Status[] All =
    {
        new(10, "up", "sword", "攻撃"),
        new(10, "down", "sword", "攻撃"),
        new(2, "up", "shield", "防御"),
        new(2, "down", "shield", "防御"),
        new(8, "up", "boot", "速さ"),
        new(8, "down", "boot", "速さ"),
        new(10, "up", "star", "魔力"),
        new(10, "down", "star", "魔力"),
        new(43, "up", "book", "精神"),
        new(43, "down", "book", "精神"),
        new(28, "up", "target", "会心"),
        new(28, "down", "target", "会心"),
        new(50, "up", "twin", "連撃"),
        new(50, "down", "twin", "連撃"),
        new(29, "up", "heart", "体力"),
        new(29, "down", "heart", "体力"),
        new(7, "good", "leaf", "再生"),
        new(22, "good", "drop", "MP再生"),
        new(9, "good", "return", "反撃"),
        new(20, "good", "dome", "結界"),
        new(21, "good", "candle", "復活"),
        new(25, "good", "fangs", "体力吸収"),
        new(26, "good", "umbrella", "守護"),
        new(30, "good", "tower", "不屈"),
        new(31, "good", "cover", "かばう"),
        new(33, "good", "magnet", "引きつけ"),
        new(36, "good", "ghost", "透明"),
        new(37, "good", "cross", "受け流し"),
        new(38, "good", "grow", "最大化"),
        new(39, "good", "hourglass", "詠唱短縮"),
        new(40, "good", "echo", "こだま"),
        new(41, "good", "bomb", "地雷"),
        new(42, "good", "healall", "全体回復"),
        new(52, "good", "fan", "全体攻撃"),
        new(47, "good", "lantern", "FC短縮"),
        new(2013, "good", "mirror", "反射"),
        new(2005, "good", "swap", "技切替"),
        new(60, "good", "lock", "弱化無効"),
        new(12, "bad", "mushroom", "毒"),
        new(14, "bad", "spiral", "気絶"),
        new(16, "bad", "cloud", "霧"),
        new(18, "bad", "mute", "沈黙"),
        new(23, "bad", "chain", "束縛"),
        new(24, "bad", "noleaf", "再生停止"),
        new(27, "bad", "broken", "弱体"),
        new(27, "bad", "broken2", "弱体"),
        new(27, "bad", "broken3", "弱体"),
        new(27, "bad", "broken4", "弱体"),
    };

    /// <summary>
    /// Up and down are one outline mirrored top to bottom: the point lies at 12 on one side, the
    /// straight walls begin at 5.4 and the flat edge lies at 11.6 on the other. Change both paths
    /// together, and the shifts in Draw and Resist with them, since those follow this shape. "good"
    /// has no arm of its own and takes the default, as does a name that isn't known.
    /// </summary>
    public static string Tile(string kind) =>
        kind switch
        {
            "up" => Fill("M0,-12 L11.4,-5.4 V10 Q11.4,11.6 9.8,11.6 H-9.8 Q-11.4,11.6 -11.4,10 V-5.4Z", "#C9662B", Outline(1.4))
                + Stroke("M-10,-4.8 L0,-10.6 L10,-4.8", 1.5, BrightBrass),
            "down" => Fill("M0,12 L11.4,5.4 V-10 Q11.4,-11.6 9.8,-11.6 H-9.8 Q-11.4,-11.6 -11.4,-10 V5.4Z", "#46598A", Outline(1.4))
                + Stroke("M-10,4.8 L0,10.6 L10,4.8", 1.5, "#B9C6DC"),
            "bad" => Seal(0, 0, 11, "#7A2F6E"),
            _ => Fill(PlatePath(-11.4, -11.4, 22.8, 22.8, 3.6), Teal, Outline(1.4))
                + Fill(PlatePath(-9.9, -9.9, 19.8, 19.8, 3), "none", $"stroke=\"{Brass}\" stroke-width=\"0.8\""),
        };

    /// <summary>
    /// Supplies the pale colour and a sturdy width, so that a glyph's main strokes stand out on the
    /// dark tiles unless an arm asks for something else.
    /// </summary>
    private static string Line(string path, double width = 2.6, string colour = Sunlit) => Stroke(path, width, colour);

    /// <summary>
    /// The filled partner of Line, with no outline, so a shape keeps its exact size on the tile.
    /// </summary>
    private static string Solid(string path, string colour = Sunlit) => Fill(path, colour);

    /// <summary>
    /// Glyphs are drawn around (0,0) without regard to the tile; Draw does the fitting. An unknown
    /// name gives an empty string, which leaves a bare tile instead of an error. The higher stages
    /// of "broken" call this method again: "broken4" takes "broken2", which takes "broken", and
    /// adds two outer lights to the two inner ones, making four at x -5.2, -1.8, 1.8 and 5.2. A
    /// change to "broken" thus reaches all four stages, and one to the lights of "broken2" reaches
    /// "broken4" too.
    /// </summary>
    private static string Glyph(string glyph) =>
        glyph switch
        {
            "sword" => Line("M-5,6 L5,-5", 3.2) + Line("M-6,1 L0,7", 2.2, BrightBrass),
            "shield" => Solid("M0,-6.6 L6.4,-4.4 C6.6,2 4,5.6 0,7.6 C-4,5.6 -6.6,2 -6.4,-4.4Z") + Stroke("M0,-4 V5", 1.8, Leather),
            "boot" => Solid("M-5,-6 H1 V0 C5,0 7,2 7,6 H-5Z") + Line("M-8,-2 h-1.4 M-8,3 h-1.4", 1.6, BrightBrass),
            "star" => Star(0, 0, 6.4, Sunlit) + Circle(0, 0, 2.2, Sunlit),
            "book" => Solid("M-7.4,-4 Q-3.4,-6 -0.6,-3.6 V6 Q-3.4,3.6 -7.4,5.4Z M7.4,-4 Q3.4,-6 0.6,-3.6 V6 Q3.4,3.6 7.4,5.4Z"),
            "target" => Stroke(CirclePath(0, 1, 5.2), 2, Sunlit)
                + Circle(0, 1, 2, BrightBrass)
                + Line("M0,-6.4 V-4 M0,6 V8 M-7.4,1 H-5 M5,1 H7.4", 1.8),
            "twin" => Line("M-6,5 L0,-5 M0,6.4 L6,-3.6", 3),
            "heart" => Solid("M0,7 C-11,0 -8,-7 -4,-6 C-1,-6 0,-3.6 0,-2.4 C0,-3.6 1,-6 4,-6 C8,-7 11,0 0,7Z"),
            "leaf" => Solid("M-6,6 C-8,-4 0,-8 7.4,-7 C8,1 3,8 -6,6Z", "#B9E889") + Stroke("M-6,6 L3,-3", 1.6, Ink),
            "drop" => Solid("M0,-8 C4,-3 6,0 6,3 C6,9 -6,9 -6,3 C-6,0 -4,-3 0,-8Z", "#9CDCF0")
                + Stroke("M-2.6,3.4 Q-2,5.6 0.6,5.6", 1.6, Ink),
            "return" => Line("M6,-5 V0 C6,6 -3,5 -4,4.6") + Solid("M-8,4.4 L-2.4,-0.6 V9Z"),
            "dome" => Line("M-6,5 V-1 C-6,-9 6,-9 6,-1 V5", 2.2) + Line("M-7.6,6.4 H7.6", 2.6, BrightBrass),
            "candle" => Solid("M-3.4,8 V0 H3.4 V8Z") + Solid("M0,-8.4 C4,-4 3,-1.4 0,-1.4 C-3,-1.4 -4,-4 0,-8.4Z", Lamp),
            "fangs" => Solid("M-7.4,-5 H7.4 V-2.4 L5,6.6 L2.4,-2 H-2.4 L-5,6.6 L-7.4,-2.4Z"),
            "umbrella" => Solid("M-8,0 C-7,-10 7,-10 8,0 L4,-1.6 L0,0 L-4,-1.6Z") + Line("M0,0 V5.4 Q0,8 3,7", 1.9, BrightBrass),
            "tower" => Solid("M-6,-7 H-3.2 V-4.6 H-1.4 V-7 H1.4 V-4.6 H3.2 V-7 H6 V-1 H4.4 V7.6 H-4.4 V-1 H-6Z"),
            "cover" => Circle(3.6, -2, 3, Verdigris)
                + Solid("M-1,7.6 C-1,1 8.4,1 8.4,7.6Z", Verdigris)
                + Circle(-2.6, -4, 3.8, Sunlit)
                + Solid("M-8.6,7.8 C-8.6,-1 3.4,-1 3.4,7.8Z"),
            "magnet" => Line("M-4.6,-4 V1 C-4.6,7 4.6,7 4.6,1 V-4", 3.6) + Line("M-4.6,-5.6 V-5 M4.6,-5.6 V-5", 3.6, BrightWax),
            "ghost" => Stroke(
                "M-5.6,7 V-1 C-5.6,-9 5.6,-9 5.6,-1 V7 L2.6,4.6 L0,7 L-2.6,4.6Z",
                1.9,
                Sunlit,
                "stroke-dasharray=\"2.6 2.4\""
            ),
            "cross" => Line("M-6,-6 L6,6 M6,-6 L-6,6", 2.8) + Circle(0, 0, 2.6, Lamp),
            "grow" => Line("M-6.6,-2 V-6.6 H-2 M6.6,2 V6.6 H2 M-6,-6 L-1.6,-1.6 M6,6 L1.6,1.6", 2.3),
            "hourglass" => Line("M-5.4,-7.4 H5.4 M-5.4,7.4 H5.4", 2.2, BrightBrass) + Solid("M-4.4,-6 H4.4 L.8,0 L4.4,6 H-4.4 L-0.8,0Z"),
            "echo" => Circle(-5, 0, 2.6, Sunlit) + Line("M-0.6,-4 Q2,0 -0.6,4 M3.4,-6.8 Q7.6,0 3.4,6.8", 2.3),
            "bomb" => Circle(-1, 2, 5.8, Sunlit)
                + Line("M3,-3 Q4.4,-7 7,-6", 2, Leather)
                + Circle(7, -6.4, 2, Lamp)
                + Stroke("M-4,0 Q-3.4,-1.8 -1.6,-2.2", 1.5, Ink),
            "healall" => Line("M0,-7.6 V-1.6 M-3,-4.6 H3 M-5,1 V7 M-8,4 H-2 M5,1 V7 M2,4 H8", 2.3, "#B9E889"),
            "fan" => Line("M0,7 V-5 M-1,6.6 L-6,-3 M1,6.6 L6,-3", 2)
                + Solid("M0,-8.4 l2.8,4 h-5.6Z M-7.6,-6.4 l4,2.6 l-4.6,2.2Z M7.6,-6.4 l-4,2.6 l4.6,2.2Z"),
            "lantern" => Solid("M-5,-1.6 H5 L6,5.4 H-6Z", Lamp)
                + Solid("M-6,-2.4 L0,-7.6 L6,-2.4Z M-6.8,5.4 H6.8 V8 H-6.8Z")
                + Ellipse(0, 2, 1.4, 2.4, Sunlit),
            "mirror" => Ellipse(0, -2.4, 4.8, 5.6, "#A9DDE0", $"stroke=\"{Sunlit}\" stroke-width=\"2\"")
                + Line("M0,4.4 V8", 2.8, BrightBrass)
                + Stroke("M-2,-1.4 L1.4,-5", 1.5, Sunlit),
            "swap" => Line("M-6,-3 H3 M6,3.4 H-3", 2.4) + Solid("M2.6,-7 L8,-3 L2.6,1Z M-2.6,-0.6 L-8,3.4 L-2.6,7.4Z"),
            "lock" => Line("M-3.4,-1 V-4 C-3.4,-8 3.4,-8 3.4,-4 V-1", 2.2)
                + Solid("M-6,-1.4 H6 V7.4 H-6Z", BrightBrass)
                + Circle(0, 2.4, 1.6, Ink),
            "mushroom" => Solid("M-2.6,0 H2.6 L3.4,7 H-3.4Z")
                + Solid("M-7.6,1 C-7.6,-9 7.6,-9 7.6,1 Q0,-1 -7.6,1Z", BrightWax)
                + Circle(-3, -3.2, 1.6, Sunlit)
                + Circle(2.8, -4, 1.5, Sunlit),
            "spiral" => Line("M.4,0.6 C2.6,-1.4 4,1.6 1,3 C-3,4.4 -5.4,0 -2.6,-3.4 C1.4,-7.4 8,-3 6.4,2.4", 2.2, BrightBrass),
            "cloud" => Solid("M-4.6,5 C-9,5 -8.6,-1 -4.6,-1 C-4,-6.4 3.4,-6.4 4.2,-1.4 C8.6,-1.6 8.6,5 4.6,5Z"),
            "mute" => Solid("M-6.6,-6.4 H6.6 V2.6 H0 L-3.6,7 V2.6 H-6.6Z") + Stroke("M-2.8,-4.4 L2.8,0.8 M2.8,-4.4 L-2.8,0.8", 2, Wax),
            "chain" => Circle(-2.6, 3, 4.6, Sunlit)
                + Stroke(EllipsePath(3, -3, 2.4, 2), 1.7, BrightBrass)
                + Stroke(EllipsePath(6, -6, 2, 1.6), 1.5, BrightBrass),
            "noleaf" => Solid("M-5,5 C-7,-3 0,-7 6,-6 C6.6,1 2.4,6.6 -5,5Z", "#B9E889")
                + Stroke("M-6.4,-6 L6.4,6.4", 4, Ink)
                + Stroke("M-6.4,-6 L6.4,6.4", 2.2, BrightWax),
            "broken" => Line("M-5.6,6.4 L-1.4,1.8", 3)
                + Line("M1.6,-2 L5.4,-6.2", 3)
                + Line("M-6.6,1.4 L-1.8,6.6", 2, BrightBrass)
                + Line("M2.8,2.2 l2.4,1.4", 1.7, BrightBrass),
            // One light for each level.
            "broken2" => Glyph("broken") + Circle(-1.8, 8, 1.5, Lamp) + Circle(1.8, 8, 1.5, Lamp),
            "broken3" => Glyph("broken") + Circle(-3.6, 7.6, 1.5, Lamp) + Circle(0, 8.4, 1.5, Lamp) + Circle(3.6, 7.6, 1.5, Lamp),
            "broken4" => Glyph("broken2") + Circle(-5.2, 6.8, 1.5, Lamp) + Circle(5.2, 6.8, 1.5, Lamp),
            _ => "",
        };

    /// <summary>
    /// Resistance to an attribute: its sign on the up or down tile
    /// pale disc: fire would vanish on orange
    /// </summary>
    public static string Resist(string attr, bool up) =>
        Tile(up ? "up" : "down") + Circle(0, up ? 1.2 : -1.2, 8.6, Sunlit) + Emblems.AttributeSign(attr, 0, up ? 1.2 : -1.2, 0.36);

    /// <summary>A mine that waits for an attribute</summary>
    public static string Mine(string attr) =>
        Draw("good", "bomb") + Circle(4.6, 5, 5.4, Sunlit) + Emblems.AttributeSign(attr, 4.6, 5, 0.22);

    /// <summary>
    /// The pointed tiles have less room at their tip, so the glyph shrinks to 0.92 and moves 1.6
    /// towards the flat edge: down on "up", since y grows downwards, and up on "down". On the seal
    /// it stays centred at 0.9 to keep clear of the rim, and on the bookplate it keeps its full
    /// size. For example, the shield's top at -6.6 comes to about -4.5 on the "up" tile. The tile
    /// must come first, or it would hide the glyph.
    /// </summary>
    public static string Draw(string tile, string glyph) =>
        Tile(tile)
        + Group(
            Glyph(glyph),
            0,
            tile == "up" ? 1.6
                : tile == "down" ? -1.6
                : 0,
            tile is "up" or "down" ? 0.92
                : tile == "bad" ? 0.9
                : 1
        );
}
