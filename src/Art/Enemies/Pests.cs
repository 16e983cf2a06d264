/*
 * Builds two fixed pictures as SVG strings, without joints or poses. Each method lays a dark
 * contour of the whole first and the coloured parts over it, and the order in which the strings
 * are joined decides what covers what.
 */
using System.Text;

namespace Art;

/// <summary>Two pests of the library that are drawn whole: the paper fish, and the book with the large mouth.</summary>
internal static class Pests
{
    /// <summary>A book that nobody dared to bring back.</summary>
    public static string Mimic()
    {
        string lower = "M-78,0 L70,0 Q82,-14 72,-30 L-74,-30 Q-80,-14 -78,0Z";
        string upper = "M-70,-6 L66,-6 Q78,-20 70,-36 L-66,-36 Q-74,-20 -70,-6Z";
        string mouth = "M66,-28 L-72,-28 L-60,-92 L70,-44Z";
        string tongue =
            "M14,-36 C-20,-52 -62,-46 -94,-26 C-108,-17 -112,3 -101,18 L-93,7 L-82,16 C-88,0 " + "-83,-9 -70,-15 C-46,-26 -16,-28 14,-26Z";
        // SVG applies this from right to left: the hinge (66,-14) goes to the origin, the cover
        // turns by 27 degrees, and the hinge lands at (66,-44). The left corner (-70,-6) rises to
        // about (-59,-99), near the corner of mouth at (-60,-92), so change the two together.
        string lift = "transform=\"translate(66,-44) rotate(27) translate(-66,14)\"";
        string Teeth(double y, int direction, double from, double to, int count)
        {
            var t = new StringBuilder();
            double step = (to - from) / count;
            for (int i = 0; i < count; i++)
            {
                // i * 5 % 8 runs 0, 5, 2, 7, 4 and so on, which makes teeth 11, 16, 13, 18 and 15
                // long: uneven, yet the same in each drawing. Direction 1 points down, -1 up.
                t.Append(
                    $"M{N(from + step * i)},{N(y)} L{N(from + step * (i + 0.45))},{N(y + direction * (11 + i * 5 % 8))} "
                        + $"L{N(from + step * (i + 1))},{N(y)}Z "
                );
            }
            return Fill(t.ToString(), Sunlit, Outline(2));
        }
        string Pages(double y) =>
            Fill($"M-90,{N(y)} H60 V{N(y + 21)} H-90Z", Page)
            + Stroke(string.Concat(Enumerable.Range(1, 5).Select(i => $"M-90,{N(y + i * 3.6)} H60 ")), 1.3, OldPage);
        // Placed for the cover before it is lifted: its top edge is at -36, and an eye of radius
        // 14 reaches down to -32, so it sits on that edge.
        string Eye(double x, double radius) =>
            TwoTone(CirclePath(x, -46, radius), "#6B3F7E", 2.4, -2, -2)
            + Circle(x - 1.5, -46.5, radius * 0.68, BrightBrass, Outline(2.2))
            + Ellipse(x - 4, -46, radius * 0.2, radius * 0.46, Ink)
            + Circle(x - 5, -49, radius * 0.12, Sunlit);
        // Half of the 8 wide stroke shows as an edge around the four shapes together. Upper needs
        // the same lift here as its coloured copy below, or the edge would not fit it.
        return $"<g transform=\"translate(0.8,1.4)\" fill=\"{Ink}\" stroke=\"{Ink}\" stroke-width=\"{N(8)}\"><path "
            + $"d=\"{lower}\"/><path d=\"{mouth}\"/><path d=\"{tongue}\"/><path d=\"{upper}\" {lift}/></g>"
            + Fill(mouth, "#3B1420")
            + Fill("M40,-30 L-40,-30 L-30,-62 L44,-46Z", "#6B1F2A")
            + TwoTone(tongue, Wax, 2.2, -2, -3)
            + Nib(4, -32, -44, -41, -86, -20, 2.4, DarkWax)
            + TwoTone(lower, "#6B3F7E", 2.6, -4, -5, rim: 3, inside: Pages(-30) + Stroke("M-90,-8.6 H64 V-30", 2.4))
            + Teeth(-30, -1, -74, 28, 9)
            + $"<g {lift}>"
            + Teeth(-6, 1, -68, 26, 9)
            + TwoTone(upper, "#6B3F7E", 2.6, -4, -5, rim: 3, inside: Pages(-27) + Stroke("M-90,-27.4 H60 V-4", 2.4))
            + Fill("M-70,-36 h18 l-4,9 h-16Z M52,-36 h18 q4,5 4,10 h-18Z", BrassFill, Outline(2))
            + Eye(-36, 14)
            + Eye(-4, 12)
            + Nib(-54, -60, -38, -63, -24, -54, 5)
            + Nib(-15, -55, -4, -62, 11, -58, 5)
            + "</g>"
            + Fill("M-78,0 h18 l-3,-9 h-16Z M52,0 h18 q6,-6 6,-12 h-16Z", BrassFill, Outline(2));
    }

    public static string PaperFish()
    { // 紙魚: a fish folded from a torn page
        string body = "M-46,-4 L-14,-28 L22,-20 L34,-6 L20,12 L-16,18Z";
        // Body, fins and tail in one outline for the contour. It repeats the six corners of body,
        // so a corner moved there must be moved here.
        string sil = "M-46,-4 L-14,-28 L-4,-46 L14,-36 L22,-20 L34,-6 L62,-28 L56,-4 L64,18 L34,-2 L20,12 L6,30 L-4,16 L-16,18Z";
        return Contour(sil, 3, 1, 1.8)
            + TwoTone("M30,-4 L62,-28 L56,-4 L64,18Z", Page, 1.6, -2, -5)
            + TwoTone("M-14,-28 L-4,-46 L14,-36 L22,-20Z", Page, 1.6, -4, -2)
            + TwoTone("M-4,16 L6,30 L20,12Z", OldPage, 1.6, -2, -2)
            + TwoTone(
                body,
                Sunlit,
                1.8,
                -4,
                -6,
                OldPage,
                inside: Fill("M-14,-28 L-4,2 L34,-6 L22,-20Z", Page) + Stroke("M4,-14 l18,3 M3,-8 l22,3 M0,-2 l12,2", 1.3, Leather)
            )
            + Stroke("M-14,-28 L-4,2 L-16,18 M-4,2 L34,-6", 1.2)
            + Seal(-22, -8, 5.4)
            + Circle(-23, -8.6, 1.8, Ink)
            + Nib(-44, -3, -36, 4, -28, 3, 1.1);
    }
}
