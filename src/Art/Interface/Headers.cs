/*
 * Draws the strip at the top of a screen as SVG text. Header measures its title and note to size
 * the ribbon, then lays the return button, the texts and the currencies over it; Currencies places
 * three purses side by side.
 */
namespace Art;

// Headers of the screens. Each one shows rice ball, coin and orb.
static partial class Interface
{
    /// <summary>
    /// The value is anchored at its right end, so longer numbers grow towards the icon. With a plus
    /// it ends 26 from the edge, 5 short of the plus plate; without one, 12.
    /// </summary>
    public static string Purse(double x, double y, double width, string icon, string value, bool plus = true) =>
        DarkPill(x, y, width)
        + Stroke($"M{N(x + 14)},{N(y + 22.4)} H{N(x + width - 14)}", 1, Brass, "stroke-opacity=\"0.8\"")
        + Group(Icons.Draw(icon), x + 6, y + 12, 0.86)
        + Text(x + width - (plus ? 26 : 12), y + 17, value, 14, Sunlit, 700, Sans, "end")
        + (
            plus
                ? Fill(PlatePath(x + width - 21, y + 3, 18, 18, 4), AmberFill, Outline(1.6))
                    + Stroke($"M{N(x + width - 12)},{N(y + 8)} v8 M{N(x + width - 16)},{N(y + 12)} h8", 2.2)
                : ""
        );

    /// The three currencies of the player, in the header of every screen; gap 8 between the purses
    public static string Currencies(double x, double y = 13, double width = 136)
    {
        // With the defaults of Header the purses start at 580, 724 and 868, and the last ends at
        // 1004.
        double step = width + 8;
        return Purse(x, y, width, "rice", "50/60")
            + Purse(x + step, y, width, "coin", "48,200")
            + Purse(x + step * 2, y, width, "orb", "1,350");
    }

    /// <summary>
    /// The ribbon begins 4 above zero, so its notch lies at height / 2 - 2, halfway down: 24 for a
    /// height of 52.
    /// </summary>
    public static string HeaderRibbon(double end, double height = 52) =>
        Fill(
            $"M0,0 H{N(end)} L{N(end - 12)},{N(height / 2)} L{N(end)},{N(height)} H0Z",
            Night,
            "fill-opacity=\"0.5\" transform=\"translate(0,4)\""
        )
        + Fill($"M0,-4 H{N(end)} L{N(end - 12)},{N(height / 2 - 2)} L{N(end)},{N(height)} H0Z", TealFill, Outline(2.6))
        + Stroke($"M0,{N(height - 5)} H{N(end - 8)} L{N(end - 18)},{N(height / 2 - 2)} L{N(end - 9)},0", 1.4, Brass);

    /// Header of every screen that can be left: way back, title, a short note below it, currencies
    public static string Header(string title, string note = "", double currencies = 580, double purseWidth = 136)
    {
        // Width is estimated, not measured: 20 for each title character, 7 or 12 for each note
        // character, and the longer one wins. A title of 4 with an ASCII note of 20 gives 140 + 96
        // = 236. Past 24 title characters the ribbon reaches the purses at 580.
        double end = Math.Max(title.Length * 20, note.Sum(letter => letter < 128 ? 7 : 12)) + 96;
        return Rectangle(0, 0, 1136, 84, 0, FadeDown)
            + HeaderRibbon(end)
            + ReturnButton(32, 25)
            + Text(62, note == "" ? 32 : 25, title, 20, Sunlit, 700, Serif)
            + (note == "" ? "" : Text(62, 41, note, 12, BrightBrass, 700))
            + Currencies(currencies, 13, purseWidth);
    }

    public static string ReturnButton(double x, double y) =>
        Circle(x, y + 3, 20, Night, "fill-opacity=\"0.55\"")
        + Circle(x, y, 19, BrassFill, Outline(2.4))
        + Circle(x, y, 15, WaxFill, Outline(1.8))
        + Stroke($"M{N(x + 7)},{N(y)} H{N(x - 6)} M{N(x - 1)},{N(y - 6)} L{N(x - 7)},{N(y)} L{N(x - 1)},{N(y + 6)}", 3.4, Sunlit);
}
