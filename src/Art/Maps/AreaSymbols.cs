namespace Art;

/// The little scenes on brass tokens that stand for the areas of the map. The token is 92 wide, its middle is the origin.
static class AreaSymbols
{
    public static readonly string[] Names =
    [
        "town",
        "forest",
        "vault",
        "harbour",
        "snow",
        "burning",
        "nest",
        "feast",
        "drill",
        "gate",
        "tower",
    ];

    public static string Draw(string name) =>
        Ellipse(2, 7, 50, 19, Night, "fill-opacity=\"0.45\"")
        + Ellipse(0, 4, 48, 18, BrassFill, Outline(2.4))
        + Ellipse(
            0,
            0,
            43,
            14.5,
            name is "burning" or "vault" ? "#A98F7C"
                : name == "snow" ? "#CFE0E0"
                : "#8DB08A",
            Outline(1.6)
        )
        + Diorama(name);

    static string House(double x, double width, double height, double roof, string colour, int seed) =>
        Scenery.House(x, 2, width, height, roof, "#E3C896", colour, Page, 0, seed);

    static string Diorama(string name)
    {
        var clear = new Depth(Page, 0, 1.9);
        return name switch
        {
            "town" => House(-34, 22, 26, 22, "#23646B", 4) + House(10, 24, 24, 24, "#5B4A78", 8) + House(-14, 26, 38, 32, "#A4553A", 15),
            "forest" => Places.Tree(clear, -22, 2, 0.42, "#5E8F4A", 3)
                + Places.Tree(clear, 24, 2, 0.4, "#B98A3E", 5)
                + Places.Tree(clear, 1, 7, 0.5, "#4C7F4E", 7)
                + Places.Mushroom(clear, 24, 9, 0.4),
            "vault" => TwoTone("M-26,4 V-30 Q0,-58 26,-30 V4Z", "#93808A", 2, -4, -4)
                + Fill("M-15,4 V-22 Q0,-40 15,-22 V4Z", "#2A1A30", Outline(1.8))
                + Group(Ornaments.Lantern(), 0, -34, 0.2)
                + Places.BookPile(clear, -24, 8, 3, 0.7, 3)
                + Places.BookPile(clear, 26, 8, 4, 0.7, 5),
            "harbour" => Group(Places.Ship(clear, 0, 0, 1), 14, 2, 0.3) + House(-36, 22, 26, 20, "#2F5F86", 9) + Places.Barrel(-4, 8, 0.42),
            "snow" => Places.Fir(clear, -26, 4, 0.42) + Places.BeaconTower(clear, 2, 5, 0.4) + Places.Fir(clear, 27, 7, 0.36),
            "burning" => Places.BookPile(clear, -12, 4, 4, 0.9, 3)
                + Places.BookPile(clear, 18, 6, 3, 0.9, 5)
                + Places.Blaze(2, 0, 46, 54, 12, 0, 2),
            "nest" => Group(Pests.Mimic(), 3, 6, 0.4),
            "feast" => Tent(),
            "drill" => Dummy(-16) + Dummy(18) + Stroke("M-34,8 H36", 3, Leather),
            "gate" => TwoTone("M-34,6 V-34 H-16 V6Z M16,6 V-34 H34 V6Z", "#93808A", 2, -3, -3)
                + TwoTone("M-16,6 V-26 H16 V6Z", "#7A4A36", 2, -3, -3)
                + TwoTone("M-40,-16 H40 V-7 H-40Z", Brass, 2, -2, -2),
            _ => string.Concat(Enumerable.Range(0, 4).Select(i => TwoTone(Storey(i), i % 2 == 0 ? "#6E5A8A" : "#8874A6", 1.8, -3, -2)))
                + TwoTone("M-10,-52 L0,-70 L10,-52Z", Wax, 1.8, -2, -2),
        };
    }

    static string Storey(int i) => $"M{-26 + i * 4},{6 - i * 15} L{-22 + i * 4},{-9 - i * 15} H{22 - i * 4} L{26 - i * 4},{6 - i * 15}Z";

    static string Tent()
    {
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

    /// A straw man to practise on.
    static string Dummy(double x) =>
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
