namespace Art;

/// <summary>おにぎり (stamina), coins, 龍玉 (the premium currency).</summary>
internal static class CurrencyIcons
{
    /// <summary>おにぎり (stamina), coins, 龍玉 (the premium currency). Drawn on a 40 unit square around (0,0): two tones, ink line 2.</summary>
    public static readonly Dictionary<string, Func<string>> Table = new()
    {
        ["rice"] = () =>
            TwoTone(
                "M0,-15 C5,-15 7,-11 9,-7 C12,-2 16,4 16,9 C16,14 12,15 0,15 C-12,15 -16,14 -16,9 "
                    + "C-16,4 -12,-2 -9,-7 C-7,-11 -5,-15 0,-15Z",
                Sunlit,
                2.2,
                -3,
                -3,
                OldPage
            )
            + Fill("M-7,3 H7 V14.6 H-7Z", Deep, Outline(1.8))
            + Stroke("M-5,-6 l2,1 M2,-8 l2,1 M7,-1 l2,1", 1.6, OldPage),
        ["coin"] = () =>
            TwoTone(CirclePath(0, 0, 14), Brass, 2.2, -3, -3)
            + Stroke(CirclePath(0, 0, 9.6), 1.4, BrightBrass)
            + Fill("M0,-6 A3.6,3.6 0 0 1 2,0.6 L3.4,6.4 H-3.4 L-2,0.6 A3.6,3.6 0 0 1 0,-6Z", DarkBrass),
        ["orb"] = () =>
            TwoTone(CirclePath(0, 0, 14.5), "#E4743C", 2.2, -4, -4)
            + Stroke("M-6,7 C-12,-2 -4,-10 3,-8 C10,-6 9,3 2,3 C-3,3 -3,-3 1,-3", 2.6, BrightBrass)
            + Fill("M-6,7 l-4,1 l3,3Z", BrightBrass)
            + Stroke("M-9,-6 A11,11 0 0 1 -4,-10.6", 2.2, Sunlit),
    };
}
