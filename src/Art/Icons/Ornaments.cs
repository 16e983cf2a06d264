/*
 * Returns SVG for ornaments: the methods give finished elements, except that Perforated, like
 * MothShape, gives bare path data for a caller to fill or stroke. Moth and MothMark share
 * MothShape, so a new outline changes contour and fill together. No state is kept, so calls may
 * come in any order.
 */
using System.Text;

namespace Art;

/// <summary>Small signs of the house: lantern, moth, flame, the edge of a postage stamp.</summary>
internal static class Ornaments
{
    /// <summary>
    /// Mirrored about x = 0 and about 40 wide each way. The spots and body in MothMark are fixed
    /// numbers and do not follow a change here.
    /// </summary>
    public const string MothShape =
        "M0,-6 C-14,-34 -44,-34 -40,-10 C-38,2 -22,6 -12,4 C-26,12 -24,30 -12,28 C-4,26 0,14 "
        + "0,8 C0,14 4,26 12,28 C24,30 26,12 12,4 C22,6 38,2 40,-10 C44,-34 14,-34 0,-6Z";

    public static string Moth(double x, double y, double scale, double turn) =>
        Group(Contour(MothShape, 3) + MothMark(), x, y, scale, turn);

    /// <summary>
    /// Drawn large for the caller to scale: at the candle's 0.42 the outline of 4 comes out about
    /// 1.7 wide.
    /// </summary>
    public static string Flame() =>
        Fill("M0,-20 C10,-10 14,-2 12,7 C10,16 -10,16 -12,7 C-13,0 -8,-2 -7,-8 C-3,-6 -2,-12 0,-20Z", FireFill, Outline(4))
        + Fill("M0,-3 C5,2 6,10 0,11 C-6,10 -5,3 0,-3Z", Sunlit);

    public static string Perforated(double x, double y, double width, double height, double step)
    { // the edge of a postage stamp
        var path = new StringBuilder($"M{N(x)},{N(y)} ");
        // Rounding to whole bites and dividing again makes them end at the corners: width 100 and
        // step 8 give 12.5, rounded to the even 12, each 8.33 wide. A side must be longer than
        // half a step to get one.
        int across = (int)Math.Round(width / step);
        int down = (int)Math.Round(height / step);
        double a = width / across;
        double b = height / down;
        // The path runs clockwise from the top left. Each control point lies 0.55 of a bite
        // inward, so the curve dips half that.
        for (int i = 0; i < across; i++)
            path.Append($"q{N(a / 2)},{N(a * 0.55)} {N(a)},0 ");
        for (int i = 0; i < down; i++)
            path.Append($"q{N(-b * 0.55)},{N(b / 2)} 0,{N(b)} ");
        for (int i = 0; i < across; i++)
            path.Append($"q{N(-a / 2)},{N(-a * 0.55)} {N(-a)},0 ");
        for (int i = 0; i < down; i++)
            path.Append($"q{N(b * 0.55)},{N(-b / 2)} 0,{N(-b)} ");
        return path + "Z";
    }

    /// <summary>A lantern whose wick is out: something is off or empty.</summary>
    public static string DarkLantern() =>
        Fill("M-18,28 H18 L24,76 H-24Z", "#31484C", Outline(3))
        + Stroke("M-6,28 L-8,76 M6,28 L8,76", 2.4)
        + Fill("M-24,28 L0,8 L24,28Z M-28,75 H28 V86 H-28Z", DarkBrass, Outline(3));

    /// <summary>Hangs from (0,0) and is 86 high. It always hangs straight.</summary>
    public static string Lantern() =>
        Stroke("M0,-2 C6,2 6,8 0,10", 3, Ink)
        + Fill("M-18,28 H18 L24,76 H-24Z", BrightBrass)
        + Fill("M0,34 C14,50 12,70 0,70 C-12,70 -14,50 0,34Z", "#FFFFFF")
        + Fill("M0,46 C7,55 6,68 0,68 C-6,68 -7,55 0,46Z", Lamp)
        + Stroke("M-18,28 L-24,76 M18,28 L24,76 M-6,28 L-8,76 M6,28 L8,76", 2.4)
        + TwoTone("M-24,28 L0,8 L24,28Z", Brass, 2.6, -3, -3)
        + TwoTone("M-28,75 H28 V86 H-28Z", Brass, 2.6, -3, -3);

    /// <summary>The book mark of the house: a moth that loves a lantern</summary>
    public static string MothMark() =>
        Fill(MothShape, Brass, $"stroke=\"{DarkWax}\" stroke-width=\"2\"")
        + Circle(-25, -14, 5.4, "#9C3430")
        + Circle(25, -14, 5.4, "#9C3430")
        + Circle(-25, -14, 2.4, BrightBrass)
        + Circle(25, -14, 2.4, BrightBrass)
        + Ellipse(0, 4, 4, 14, BrightBrass, $"stroke=\"{DarkWax}\" stroke-width=\"1.6\"")
        + Stroke("M-1,-9 C-3,-18 -8,-22 -11,-22 M1,-9 C3,-18 8,-22 11,-22", 2, BrightBrass);
}
