namespace Art;

/// <summary>Materials, tickets and gifts.</summary>
internal static class ItemIcons
{
    /// <summary>Materials, tickets and gifts. Drawn on a 40 unit square around (0,0): two tones, ink line 2.</summary>
    public static readonly Dictionary<string, Func<string>> Table = new()
    {
        ["candle"] = () =>
            TwoTone("M-6,-6 H6 V12 H-6Z", Sunlit, 2.2, -3, -1)
            + Fill("M-6,-6 C-6,1 -3,1 -3,-2 C-3,-4 0,-4 0,-1 C0,2 3,2 3,-3 V-6Z", Page, Outline(1.4))
            + TwoTone("M-13,10 H13 C12,16 7,17 0,17 C-7,17 -12,16 -13,10Z", Brass, 2, -2, -2)
            + Group(Ornaments.Flame(), 0, -11, 0.42),
        ["wax"] = () =>
            $"<g transform=\"rotate(35)\">{TwoTone("M-5,-16 H5 V12 H-5Z", Wax, 2.2, -3, -1)}"
            + $"{TwoTone("M-5,12 L5,12 L2,17 H-2Z", DarkWax, 1.8, -1, -1)}{Stroke("M-5,-10 H5", 2.4, Brass)}</g>",
        ["feather"] = () =>
            TwoTone("M-12,14 C-15,-2 -5,-16 13,-17 C15,-2 5,9 -6,10Z", "#7FB7D8", 2.2, -3, -3)
            + Stroke("M-14,17 C-8,5 0,-6 10,-14 M-5,4 L4,4 M-1,-2 L8,-3", 1.6, Ink),
        ["page"] = () =>
            TwoTone("M-11,-15 L7,-16 L13,-9 L11,14 L-2,12 L-7,16 L-13,13Z", Page, 2.2, -3, -3)
            + Fill("M7,-16 L6,-8 L13,-9Z", OldPage, Outline(1.4))
            + Stroke("M-7,-8 H2 M-8,-2 H8 M-8,4 H7", 1.7, Leather),
        ["wing"] = () => Ornaments.Moth(0, 0, 0.42, -12),
        ["key"] = () =>
            TwoTone("M-4,-16 A8,8 0 1 1 -4.1,-16Z M-6,0 H-2 V16 H-6Z M-2,8 H4 V12 H-2Z", Brass, 2.2, -2, -2) + Circle(-4, -8, 3, Ink),
        ["honey"] = () =>
            TwoTone("M-10,-6 H10 Q13,-2 12,6 Q11,15 6,15 H-6 Q-11,15 -12,6 Q-13,-2 -10,-6Z", "#F0A93B", 2.2, -4, -3)
            + TwoTone("M-11,-12 H11 V-6 H-11Z", Page, 2, -2, -1)
            + Fill("M-7,1 H7 V9 H-7Z", Sunlit, Outline(1.4))
            + Stroke("M-4,5 H4", 1.8, Wax),
        ["thread"] = () =>
            TwoTone("M-9,-9 H9 V9 H-9Z", "#B5486A", 2, -4, 0)
            + Stroke("M-9,-5 L9,-2 M-9,0 L9,3 M-9,5 L9,8", 1.4, Ink)
            + TwoTone("M-12,-15 H12 V-9 H-12Z", "#B57B45", 2, -2, -1)
            + TwoTone("M-12,9 H12 V15 H-12Z", "#B57B45", 2, -2, -1),
        ["acorn"] = () =>
            TwoTone("M-9,-3 H9 C9,8 3,13 0,16 C-3,13 -9,8 -9,-3Z", "#C9824A", 2.2, -3, -2)
            + TwoTone("M-12,-3 C-12,-12 12,-12 12,-3Z", Leaf, 2, -2, -2)
            + Stroke("M0,-10 Q1,-14 5,-16", 2.6),
        ["lens"] = () =>
            Stroke("M5,6 L14,15", 6)
            + Stroke("M5,6 L14,15", 2.6, "#B57B45")
            + TwoTone(CirclePath(-3, -3, 12), Brass, 2.2, -2, -2)
            + Circle(-3, -3, 8.2, "#8CC7C9", Outline(1.6))
            + Stroke("M-8,-4 A6,6 0 0 1 -3,-9", 2.2, Sunlit),
        ["ticket"] = () =>
            TwoTone("M-17,-9 H17 V-3 A3,3 0 0 0 17,3 V9 H-17 V3 A3,3 0 0 0 -17,-3Z", Brass, 2.2, -2, -3)
            + Stroke("M8,-8 V8", 1.4, DarkBrass, "stroke-dasharray=\"2 2.4\"")
            + Star(-4, 0, 5.4, Sunlit),
        ["stone"] = () =>
            TwoTone("M0,-16 L11,-6 L7,13 L-7,13 L-11,-6Z", "#58A7A0", 2.2, -4, -3)
            + Stroke("M-11,-6 H11 M-4,-6 L0,-15 L4,-6 L0,12Z", 1.3, Ink),
        ["handstamp"] = () =>
            TwoTone("M-4,-15 H4 L3,-2 H-3Z", "#B57B45", 2, -2, -1)
            + TwoTone("M-11,-2 H11 V6 H-11Z", "#8A5A3A", 2.2, -3, -2)
            + TwoTone("M-13,6 H13 V11 H-13Z", Wax, 2, -2, -1),
        ["portrait"] = () =>
            TwoTone("M-13,-16 H13 V16 H-13Z", Brass, 2.2, -2, -2)
            + Fill("M-9,-12 H9 V12 H-9Z", Verdigris, Outline(1.5))
            + TwoTone("M-8,12 C-8,5 8,5 8,12Z", Teal, 1.6, -2, -1)
            + Circle(0, 1, 5, "#F8D3B0", Outline(1.5))
            + TwoTone("M-8,-1 Q0,-5 8,-2 L3,-3 L1,-11 L-4,-2Z", Teal, 1.5, -1, -1),
        ["ink"] = () =>
            TwoTone("M-12,-2 C-12,-6 -6,-7 -6,-10 H6 C6,-7 12,-6 12,-2 V11 Q12,15 8,15 H-8 Q-12,15 -12,11Z", "#7C6AD0", 2.2, -3, -3)
            + TwoTone("M-7,-16 H7 V-10 H-7Z", Brass, 2, -2, -1.5)
            + Star(0, 4, 6, Sunlit),
        ["oil"] = () =>
            TwoTone("M0,-16 C7,-7 12,-1 12,5 C12,12 7,15 0,15 C-7,15 -12,12 -12,5 C-12,-1 -7,-7 0,-16Z", Lamp, 2.2, -3, -3)
            + Fill("M0,-4 C5,2 5,10 0,10 C-5,10 -5,2 0,-4Z", Sunlit),
        ["shard"] = () =>
            TwoTone("M-3,-16 L9,-6 L6,13 L-6,15 L-11,-4Z", "#6DB0A2", 2.2, -3, -3) + Stroke("M-3,-16 L0,0 L6,13 M0,0 L-11,-4", 1.4, Sunlit),
        ["jam"] = () =>
            TwoTone("M-10,-6 H10 Q13,-6 13,-2 V11 Q13,15 9,15 H-9 Q-13,15 -13,11 V-2 Q-13,-6 -10,-6Z", BrightWax, 2.2, -3, -3)
            + TwoTone("M-11,-14 H11 V-6 H-11Z", Page, 2, -2, -1)
            + Fill(PlatePath(-8, 0, 16, 9, 2), Sunlit, Outline(1.4))
            + Circle(0, 4.5, 2.4, Wax),
        ["spoon"] = () =>
            Group(
                Stroke("M0,-2 V16", 5)
                    + Stroke("M0,-2 V16", 2.4, "#B3C2C4")
                    + TwoTone(EllipsePath(0, -8, 6.6, 8.6), "#C8D4D4", 2.2, -2, -2),
                0,
                0,
                1,
                32
            ),
        ["bookmark"] = () => TwoTone("M-8,-16 H8 V15 L0,8 L-8,15Z", Teal, 2.2, -3, -2) + Star(0, -5, 5, BrightBrass),
        ["gift"] = () =>
            TwoTone("M-12,-2 H12 V14 H-12Z", Wax, 2.2, -3, -3)
            + TwoTone("M-14,-8 H14 V-1 H-14Z", BrightWax, 2.2, -3, -2)
            + Fill("M-3,-8 H3 V14 H-3Z", Brass, Outline(1.6))
            + TwoTone("M0,-8 C-12,-9 -12,-18 -5,-16 C-2,-15 0,-11 0,-8 C0,-11 2,-15 5,-16 C12,-18 12,-9 0,-8Z", Brass, 2, -1.5, -2),
    };
}
