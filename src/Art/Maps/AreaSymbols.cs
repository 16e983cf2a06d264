/*
 * Draws a small scene for each map area and names the larger stage that belongs to it. Draw lays a
 * shadow and then the scene that Diorama picks by name, put together from places, enemies and
 * weapons drawn elsewhere or from paths written here. Stage and Draw take the same kind of name
 * but fall back differently: an unknown one gives the town stage and an open book. "chapter_0001"
 * has a stage of its own, yet shows the book.
 */
namespace Art;

/// <summary>
/// The little scenes that stand for the areas of the map, each in its own shadow. They are 92 wide and stand at the origin.
/// </summary>
internal static class AreaSymbols
{
    /// <summary>The place that one sees from the area.</summary>
    public static string Stage(string name) =>
        name switch
        {
            "forest" or "ruz" => "forest",
            "harbour" or "sea" => "harbour",
            "fire" or "enemy_0019" => "burning",
            "tower" => "snow",
            "arena" or "enemy_0013" => "vault",
            "chapter_0001" => "library-hall",
            _ => "town",
        };

    public static string Draw(string name) => Ellipse(4, 5, 48, 12, Night, "fill-opacity=\"0.5\"") + Diorama(name);

    /// <summary>
    /// Fixes what the houses of these scenes share, the foot at y = 2 and the wall colours, so that
    /// a scene gives just place, sizes, roof colour and seed.
    /// </summary>
    private static string House(double x, double width, double height, double roof, string colour, int seed) =>
        Scenery.House(x, 2, width, height, roof, "#E3C896", colour, Page, 0, seed);

    private static string Diorama(string name)
    {
        var clear = new Depth(Page, 0, 1.9);
        // What comes later in an arm stands in front, so things are listed from back to front: in
        // the forest the trees at y = 2 come before the one at 7 and the mushroom at 9. Larger
        // drawings are shrunk by Group to fit, a ship to 0.36. The arm for "enemy_0019" looks the
        // enemy up by its code, and First throws if the list has none.
        return name switch
        {
            "town" => House(-34, 22, 26, 22, "#23646B", 4) + House(10, 24, 24, 24, "#5B4A78", 8) + House(-14, 26, 38, 32, "#A4553A", 15),
            "forest" => Places.Tree(clear, -22, 2, 0.42, "#5E8F4A", 3)
                + Places.Tree(clear, 24, 2, 0.4, "#B98A3E", 5)
                + Places.Tree(clear, 1, 7, 0.5, "#4C7F4E", 7)
                + Places.Mushroom(clear, 24, 9, 0.4),
            "arena" => TwoTone("M-30,4 V-28 Q0,-58 30,-28 V4Z", "#93808A", 2, -4, -4)
                + Fill("M-19,4 V-21 Q0,-41 19,-21 V4Z", "#2A1A30", Outline(1.8))
                + Group(Weapons.Alone("sword", "fire", 38), -8, 0, 0.62)
                + Group(Weapons.Alone("sword", "water", -38), 8, 0, 0.62),
            "press" => TwoTone("M-26,4 V-40 H-18 V4Z M18,4 V-40 H26 V4Z M-30,-46 H30 V-38 H-30Z", "#7A4A36", 2, -2, -2)
                + TwoTone("M-3,-38 H3 V-22 H-3Z", "#96A3A9", 1.6, -1, -1)
                + TwoTone("M-16,-22 H16 V-15 H-16Z", "#5F6C74", 1.8, -2, -1)
                + Fill("M-15,-9 H15 L18,-2 H-18Z", Sunlit, Outline(1.6))
                + TwoTone("M-22,-2 H22 V5 H-22Z", "#8E5A38", 2, -2, -1),
            "sea" => Group(Places.Ship(clear, 0, 0, 1), 0, 2, 0.36)
                + Nib(-36, 4, -24, -4, -12, 4, 2, "#5B9A97")
                + Nib(10, 6, 22, -2, 34, 6, 2, "#5B9A97"),
            "enemy_0019" => Group(EnemyBody.Draw(Enemies.All.First(enemy => enemy.Code == name)), 2, 6, 0.3),
            "harbour" => Group(Places.Ship(clear, 0, 0, 1), 14, 2, 0.3) + House(-36, 22, 26, 20, "#2F5F86", 9) + Places.Barrel(-4, 8, 0.42),
            "tower" => Places.Fir(clear, -26, 4, 0.42) + Places.BeaconTower(clear, 2, 5, 0.4) + Places.Fir(clear, 27, 7, 0.36),
            "fire" => Places.BookPile(clear, -12, 4, 4, 0.9, 3)
                + Places.BookPile(clear, 18, 6, 3, 0.9, 5)
                + Places.Blaze(2, 0, 46, 54, 12, 0, 2),
            "enemy_0013" => Group(Pests.Mimic(), 3, 6, 0.4),
            "feast" => Tent(),
            "ruz" => Dummy(-16) + Dummy(18) + Stroke("M-34,8 H36", 3, Leather),
            "gate" => TwoTone("M-34,6 V-34 H-16 V6Z M16,6 V-34 H34 V6Z", "#93808A", 2, -3, -3)
                + TwoTone("M-16,6 V-26 H16 V6Z", "#7A4A36", 2, -3, -3)
                + TwoTone("M-40,-16 H40 V-7 H-40Z", Brass, 2, -2, -2),
            _ => OpenPages(),
        };
    }

    /// <summary>
    /// The two leaves mirror each other about the fold at x = 0 and differ in colour, as if light
    /// fell on one side. The bookmark comes last, over the lines of writing.
    /// </summary>
    private static string OpenPages() =>
        TwoTone("M0,0 C-12,-10 -28,-10 -36,-4 V-30 C-28,-36 -12,-36 0,-26Z", Sunlit, 2, -3, -3)
        + TwoTone("M0,0 C12,-10 28,-10 36,-4 V-30 C28,-36 12,-36 0,-26Z", Page, 2, -3, -3)
        + Stroke("M-28,-28 L-8,-24 M-28,-21 L-8,-17 M8,-24 L28,-28 M8,-17 L28,-21", 1.8, OldPage)
        + Fill("M8,-34 h7 v20 l-3.5,-4 l-3.5,4Z", Wax, Outline(1.4));

    private static string Tent()
    {
        // Six pennants, 11 apart, hang along the rope drawn below. The sine imitates its sag: the
        // outer two start near y = -39.4, the middle two near -35.2. If the rope's curve changes,
        // this has to follow.
        string flags = string.Concat(
            Enumerable
                .Range(0, 6)
                .Select(i =>
                    Fill(
                        $"M{-30 + i * 11},{N(-41 + Math.Sin((i + 0.5) / 6 * Math.PI) * 6)} h8 l-4,9Z",
                        i % 2 == 0 ? Wax : Brass,
                        Outline(1.2)
                    )
                )
        );
        // Rope and pennants come first, so the tent stands in front of them and hides the middle
        // of the row.
        return Stroke("M-34,-44 Q0,-30 34,-44", 1.8)
            + flags
            + TwoTone(
                "M-28,4 L-24,-18 L0,-42 L24,-18 L28,4Z",
                Sunlit,
                2,
                -4,
                -3,
                inside: Fill("M-14,4 L-10,-22 L0,-42 L-2,4Z M12,4 L12,-24 L0,-42 L28,-16 L30,4Z", "#5E4478")
            )
            + Fill("M-6,4 Q0,-22 7,4Z", Ink)
            + Stroke("M0,-42 V-56", 2.4)
            + Fill("M0,-57 L15,-52 L0,-46Z", Wax, Outline(1.4));
    }

    /// <summary>A straw man to practise on.</summary>
    private static string Dummy(double x) =>
        Group(
            TwoTone("M-2,8 V-10 H2 V8Z", "#8A5A34", 1.6, -1, -1)
                + TwoTone("M-9,-8 C-11,-24 11,-24 9,-8 Q0,-4 -9,-8Z", "#E0BE72", 1.8, -2, -2)
                + TwoTone("M-17,-19 H17 V-15 H-17Z", "#8A5A34", 1.6, -1, -1)
                + TwoTone(CirclePath(0, -28, 7), "#E0BE72", 1.8, -2, -2)
                + Circle(0, -13, 4, "none", Outline(1.8, Wax))
                + Stroke("M-3,-29 h1.6 M2,-29 h1.6", 1.8),
            x,
            0
        );
}
