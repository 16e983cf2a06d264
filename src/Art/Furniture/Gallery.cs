/*
 * Builds a room wall seen from the front as one SVG string on a 1136 by 640 canvas. Draw defines
 * two gradients, then paints wallpaper, floor, boards, skirting line and two glows, with the dusk
 * gradient last so that it tints them all. The ids are taken first because definition and fill
 * must share them.
 */
namespace Art;

/// <summary>The wall of a room as one sees it who stands before it, as large as the screen: fighters stand in its niches.</summary>
internal static class Gallery
{
    private const double Width = 1136;
    private const double Height = 640;
    private const double FloorTop = 486;
    private const double PaperScale = 1.5;

    public static string Draw(string paper)
    {
        string floor = NextId();
        string dusk = NextId();
        // Board i runs from 568 + 74i at the wall to 568 + 150i at the bottom, so the boards fan
        // out: i = 2 goes from 716 to 868.
        string boards = string.Concat(
            Enumerable.Range(-11, 23).Select(static i => $"M{N(Width / 2 + i * 74)},{N(FloorTop)} L{N(Width / 2 + i * 150)},{N(Height)} ")
        );
        return "<defs>"
            + LinearGradient(floor, (0, "#6E4636", 1), (1, "#3A2428", 1))
            + LinearGradient(dusk, (0, Night, 0.72), (0.3, Night, 0.3), (0.7, Night, 0.18), (1, Night, 0.6))
            + "</defs>"
            + Group(Furniture.Wallpaper(Width / PaperScale + 32, FloorTop / PaperScale, paper), 0, 0, PaperScale)
            + Rectangle(0, FloorTop, Width, Height - FloorTop, 0, $"url(#{floor})")
            + Stroke(boards, 2, "#3A2428")
            + Stroke($"M0,{N(FloorTop)} H{N(Width)}", 3.4)
            + Ellipse(Width / 2, 560, 520, 66, SoftGlow, "fill-opacity=\"0.6\"")
            + Ellipse(Width / 2, 270, 620, 260, SoftGlow, "fill-opacity=\"0.45\"")
            + Rectangle(0, 0, Width, Height, 0, $"url(#{dusk})");
    }
}
