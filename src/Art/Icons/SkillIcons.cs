namespace Art;

/// <summary>What a skill does.</summary>
internal static class SkillIcons
{
    /// <summary>What a skill does. Drawn on a 40 unit square around (0,0): two tones, ink line 2.</summary>
    public static readonly Dictionary<string, Func<string>> Table = new()
    {
        ["slash"] = () =>
            Fill("M-14,10 C-10,-6 2,-15 15,-14 C6,-8 -2,2 -14,10Z", Sunlit, Outline(2))
            + Fill("M-8,14 C0,4 8,-2 15,-4 C10,4 2,11 -8,14Z", Lamp, Outline(1.8)),
        ["ray"] = () =>
            Star(0, -1, 13, Ink)
            + Star(0, -1, 11, BrightBrass)
            + Circle(0, -1, 4, Sunlit)
            + Stroke("M-10,-11 l-3,-3 M10,-11 l3,-3 M-10,9 l-3,3 M10,9 l3,3", 2.4, BrightBrass),
        ["heal"] = () =>
            TwoTone("M0,13 C-18,1 -14,-13 -6,-12 C-2,-12 0,-8 0,-6 C0,-8 2,-12 6,-12 C14,-13 18,1 0,13Z", "#E2705A", 2.2, -3, -3)
            + Stroke("M0,-5 V5 M-5,0 H5", 3.4, Sunlit),
        ["shield"] = () =>
            TwoTone("M0,-15 L13,-10 C13,4 8,11 0,15 C-8,11 -13,4 -13,-10Z", "#9DB0B6", 2.2, -3, -3)
            + Stroke("M0,-12 V12 M-11,-3 H11", 3, Brass),
        ["quake"] = () =>
            TwoTone("M-15,12 L-11,-2 L-5,4 L-1,-14 L6,0 L11,-5 L15,12Z", "#C08A46", 2.2, -3, -3) + Stroke("M-1,-5 L2,3 L-2,8", 1.8),
        ["wave"] = () =>
            TwoTone("M-15,12 C-14,-8 0,-17 12,-9 C4,-9 1,-4 4,0 C7,4 13,3 15,1 C14,9 8,13 -15,12Z", "#4AA3CF", 2.2, -3, -3)
            + Nib(-10, 8, -4, 0, 2, 6, 1.4, Sunlit),
        ["pan"] = () =>
            Stroke("M6,6 L15,15", 5, Ink)
            + Stroke("M6,6 L15,15", 2, Leather)
            + TwoTone(CirclePath(-3, -3, 11.5), "#55636C", 2.2, -2, -2)
            + Fill("M-9,-3 C-9,-10 2,-11 3,-5 C7,0 1,5 -4,3 C-8,3 -9,0 -9,-3Z", Sunlit)
            + Circle(-3, -3.6, 3, Lamp),
        ["fire"] = () => Group(Ornaments.Flame(), 0, 2, 0.8),
    };
}
