using System.Text;

namespace Art;

/// Three pests of the library that are drawn whole: paper fish, ink blot, and the book with the large mouth.
static class Pests
{
    /// The boss: a book that nobody dared to bring back. Lines are divided by the scale so that they match the figures
    public static string Mimic(double scale = 1, bool chained = false, bool dueSlip = false)
    {
        double W(double pixels) => pixels / scale;
        string lower = "M-78,0 L70,0 Q82,-14 72,-30 L-74,-30 Q-80,-14 -78,0Z";
        string upper = "M-70,-6 L66,-6 Q78,-20 70,-36 L-66,-36 Q-74,-20 -70,-6Z";
        string mouth = "M66,-28 L-72,-28 L-60,-92 L70,-44Z";
        string tongue =
            "M14,-36 C-20,-52 -62,-46 -94,-26 C-108,-17 -112,3 -101,18 L-93,7 L-82,16 C-88,0 " + "-83,-9 -70,-15 C-46,-26 -16,-28 14,-26Z";
        string lift = "transform=\"translate(66,-44) rotate(27) translate(-66,14)\"";
        string Teeth(double y, int direction, double from, double to, int count)
        {
            var t = new StringBuilder();
            double step = (to - from) / count;
            for (int i = 0; i < count; i++)
            {
                t.Append(
                    $"M{N(from + step * i)},{N(y)} L{N(from + step * (i + 0.45))},{N(y + direction * (11 + i * 5 % 8))} "
                        + $"L{N(from + step * (i + 1))},{N(y)}Z "
                );
            }
            return Fill(t.ToString(), Sunlit, Outline(W(2)));
        }
        string Pages(double y) =>
            Fill($"M-90,{N(y)} H60 V{N(y + 21)} H-90Z", Page)
            + Stroke(string.Concat(Enumerable.Range(1, 5).Select(i => $"M-90,{N(y + i * 3.6)} H60 ")), W(1.3), OldPage);
        string Eye(double x, double radius) =>
            TwoTone(CirclePath(x, -46, radius), "#6B3F7E", W(2.4), -2, -2)
            + Circle(x - 1.5, -46.5, radius * 0.68, BrightBrass, Outline(W(2.2)))
            + Ellipse(x - 4, -46, radius * 0.2, radius * 0.46, Ink)
            + Circle(x - 5, -49, radius * 0.12, Sunlit);
        string Candle(double x, double height) =>
            Fill($"M{N(x - 3.6)},-34 V{N(-34 - height)} q3.6,-3 7.2,0 V-34Z", Sunlit, Outline(W(2)))
            + Circle(x, -42 - height, 15, LampGlow)
            + Group(Ornaments.Flame(), x, -40 - height, 0.34);
        string chain = string.Concat(
            Enumerable
                .Range(0, 6)
                .Select(i =>
                    Stroke(EllipsePath(44 + i * 5.2, -31 + i * 4.6, 3.6, 2.3), W(5.4))
                    + Stroke(EllipsePath(44 + i * 5.2, -31 + i * 4.6, 3.6, 2.3), W(2.6), "#B3C2C4")
                )
        );
        string slip =
            $"<g transform=\"translate(-34,-20) rotate(5)\">"
            + Fill("M-19,0 H19 V27 L14,24 L9,27 L4,24 L-1,27 L-6,24 L-11,27 L-15,24 L-19,27Z", Sunlit, Outline(W(2)))
            + Text(0, 9.5, "返却期限", W(13), Wax, 800, Sans, "middle")
            + Text(0, 19.5, "三百年前", W(15), Ink, 900, Serif, "middle")
            + "</g>";
        return $"<g transform=\"translate(0.8,1.4)\" fill=\"{Ink}\" stroke=\"{Ink}\" stroke-width=\"{N(W(8))}\"><path "
            + $"d=\"{lower}\"/><path d=\"{mouth}\"/><path d=\"{tongue}\"/><path d=\"{upper}\" {lift}/></g>"
            + Fill(mouth, "#3B1420")
            + Fill("M40,-30 L-40,-30 L-30,-62 L44,-46Z", "#6B1F2A")
            + TwoTone(tongue, Wax, W(2.2), -2, -3)
            + Nib(4, -32, -44, -41, -86, -20, W(2.4), DarkWax)
            + TwoTone(lower, "#6B3F7E", W(2.6), -4, -5, rim: W(3), inside: Pages(-30) + Stroke("M-90,-8.6 H64 V-30", W(2.4)))
            + Teeth(-30, -1, -74, 28, 9)
            + $"<g {lift}>"
            + Teeth(-6, 1, -68, 26, 9)
            + (chained ? Candle(28, 13) + Candle(42, 20) + Candle(56, 11) : "")
            + TwoTone(upper, "#6B3F7E", W(2.6), -4, -5, rim: W(3), inside: Pages(-27) + Stroke("M-90,-27.4 H60 V-4", W(2.4)))
            + Fill("M-70,-36 h18 l-4,9 h-16Z M52,-36 h18 q4,5 4,10 h-18Z", BrassFill, Outline(W(2)))
            + Eye(-36, 14)
            + Eye(-4, 12)
            + Nib(-54, -60, -38, -63, -24, -54, W(5))
            + Nib(-15, -55, -4, -62, 11, -58, W(5))
            + "</g>"
            + Fill("M-78,0 h18 l-3,-9 h-16Z M52,0 h18 q6,-6 6,-12 h-16Z", BrassFill, Outline(W(2)))
            + (dueSlip ? slip : "")
            + (
                chained
                    ? chain
                        + TwoTone("M66,-8 h17 v14 h-17Z", Brass, W(2.2), -2, -2)
                        + Stroke("M69,-8 v-4 a5.5,5.5 0 0 1 11,0 v4", W(4.4))
                        + Stroke("M69,-8 v-4 a5.5,5.5 0 0 1 11,0 v4", W(2), "#B3C2C4")
                        + Circle(74.5, -2, 2.2, Ink)
                    : ""
            );
    }

    public static string PaperFish()
    { // 紙魚: a fish folded from a torn page
        string body = "M-46,-4 L-14,-28 L22,-20 L34,-6 L20,12 L-16,18Z";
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

    public static string InkBlot()
    { // 染み: spilt ink that has opinions
        string b =
            "M-44,0 C-54,-4 -46,-18 -38,-18 C-40,-44 -20,-62 2,-60 C26,-60 40,-42 38,-20 C48,-20 "
            + "54,-4 44,0 C34,6 26,-2 18,3 C8,9 -4,4 -12,2 C-24,8 -34,4 -44,0Z";
        return Fill("M8,-58 L26,-104 L30,-102 L14,-56Z", BrightBrass, Outline(2.2))
            + TwoTone(
                "M16,-78 C14,-98 24,-116 42,-122 C46,-104 40,-86 24,-74Z",
                Sunlit,
                2,
                -3,
                -3,
                inside: Stroke("M20,-76 L38,-114", 1.2, Leather)
            )
            + Contour(b, 3, 1, 1.8)
            + TwoTone(b, "#4B3F7E", 1.8, -7, -8, "#2A2350", rim: 3, highlight: "#8E80C8")
            + Ellipse(-14, -46, 9, 5, "#B9AEE6", $"transform=\"rotate(-28,-14,-46)\"")
            + Ellipse(-20, -28, 8, 9, BrightBrass, Outline(2))
            + Ellipse(4, -28, 8, 9, BrightBrass, Outline(2))
            + Ellipse(-23, -27, 3, 5, Ink)
            + Ellipse(1, -27, 3, 5, Ink)
            + Nib(-32, -42, -20, -42, -12, -35, 2.2, "#171330")
            + Nib(-4, -35, 4, -42, 16, -42, 2.2, "#171330")
            + Fill("M-26,-13 Q-8,-6 12,-14 Q6,1 -8,1 Q-22,0 -26,-13Z", "#171330", Outline(1.6))
            + Fill("M-20,-11 l4,6 l3,-5Z M-2,-9.6 l4,5 l3,-6Z", Sunlit)
            + Circle(-58, -2, 4.4, "#3A3066", Outline(2))
            + Circle(56, -12, 3, "#3A3066", Outline(1.8));
    }
}
