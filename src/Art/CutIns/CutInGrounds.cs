/*
 * Builds the SVG pattern that fills the band between the two edges of the page. Draw mixes a dark
 * and a soft tone from the ink, lets the attribute choose a pattern and clips it to the band. The
 * pattern methods return plain SVG text and may run past the band, since the clip cuts them. Later
 * shapes cover earlier ones, so the loop order is part of the picture, and fixed seeds keep the
 * random shapes the same on every call.
 */
using System.Text;

namespace Art;

/// <summary>
/// What lies on the torn page, one pattern for each attribute. It stays close to the page's own colour: names are written on it.
/// </summary>
internal static class CutInGrounds
{
    /// <summary>From the upper to the lower edge of the page.</summary>
    public static string Draw(string attribute, CutInColours ink, double top, double bottom)
    {
        // Both tones start at the middle colour: a channel of 100 with 200 in the bright colour
        // becomes 130 here.
        string soft = Mix(ink.Middle, ink.Bright, 0.3);
        string dark = Mix(ink.Middle, ink.Deep, 0.4);
        // An attribute without its own case, such as "earth" or "curse", gets thorns. The sun of
        // "light" has its centre 40 below the band, so only the top 70 of its radius of 110 shows.
        string pattern = attribute switch
        {
            "fire" => Tongues(bottom, 132, dark, 5) + Tongues(bottom, 84, soft, 9),
            "water" => Waves(top, bottom, dark, soft),
            "wind" => Gusts(top, bottom, dark, soft),
            "light" => Interface.Rays(360, bottom + 40, 1100, 26, soft)
                + Circle(360, bottom + 40, 110, soft)
                + Circle(360, bottom + 40, 84, ink.Middle),
            "dark" => Night(top, bottom, dark, soft),
            "holy" => Feathers(top, bottom, dark, soft),
            _ => Thorns(top, bottom, dark, soft),
        };
        return Clip($"M-40,{N(top)} H1176 V{N(bottom)} H-40Z", pattern);
    }

    private static string Tongues(double bottom, double height, string colour, int seed)
    {
        var random = new Random(seed);
        var path = new StringBuilder($"M-60,{N(bottom + 4)} ");
        for (double x = -60; x < 1190; )
        {
            double width = 52 + random.NextDouble() * 46;
            // At a height of 132 the tips stand 72.6 to 138.6 above the bottom.
            double up = bottom - height * (0.55 + random.NextDouble() * 0.5);
            // Each tongue ends 12 above the bottom, where the next begins, so all join into one
            // shape.
            path.Append(
                $"C{N(x + width * 0.1)},{N(bottom - height * 0.3)} {N(x - width * 0.1)},{N(up + height * 0.3)} {N(x + width * 0.2)},{N(up)} "
                    + $"C{N(x + width * 0.4)},{N(up + height * 0.4)} {N(x + width * 1.1)},{N(bottom - height * 0.5)} {N(x + width)},{N(bottom - 12)} "
            );
            x += width;
        }
        return Fill(path + $"V{N(bottom + 4)}Z", colour);
    }

    private static string Waves(double top, double bottom, string dark, string soft)
    {
        var drawing = new StringBuilder();
        int row = 0;
        // Rows run downwards, each covering the lower part of the one above, which leaves scales.
        // Circles centred below the band still reach up into it.
        for (double y = top + 34; y < bottom + 60; y += 26)
        {
            // row++ runs once per row, so the start alternates between -60 and -12, half a step
            // apart.
            for (double x = row++ % 2 * 48 - 60; x < 1230; x += 96)
            {
                drawing.Append(
                    Circle(x, y, 50, dark)
                        + Circle(x, y, 44, soft)
                        + Circle(x, y, 36, dark)
                        + Circle(x, y, 25, soft)
                        + Circle(x, y, 17, dark)
                );
            }
        }
        return drawing.ToString();
    }

    private static string Gusts(double top, double bottom, string dark, string soft)
    {
        const string curl = "M-190,22 C-90,-34 40,-44 66,-4 C84,34 30,52 20,20 C16,2 38,-4 42,12";
        var drawing = new StringBuilder();
        for (int i = 0; i < 9; i++)
        {
            // The remainder wraps the gusts back to the top: in a band 300 high, i = 5 gives 265 %
            // 260 = 5, so 29 below the top.
            double y = top + 24 + i * 53 % (bottom - top - 40);
            drawing.Append(
                Group(Stroke(curl, 13, i % 2 == 0 ? dark : soft, "stroke-linecap=\"round\""), 70 + i * 138, y, 0.8 + i % 3 * 0.2)
            );
        }
        return drawing.ToString();
    }

    private static string Night(double top, double bottom, string dark, string soft)
    {
        var random = new Random(4);
        // The last disc, moved up and to the right, bites the soft one into a crescent.
        var drawing = new StringBuilder(
            Circle(880, top + 66, 120, dark) + Circle(880, top + 66, 84, soft) + Circle(912, top + 48, 72, dark)
        );
        for (int i = 0; i < 34; i++)
        {
            drawing.Append(
                Star(
                    random.NextDouble() * 1136,
                    top + random.NextDouble() * (bottom - top),
                    4 + random.NextDouble() * 10,
                    i % 3 == 0 ? dark : soft
                )
            );
        }
        return drawing.ToString();
    }

    private static string Feathers(double top, double bottom, string dark, string soft)
    {
        const string feather = "M0,-24 C42,-16 46,32 3,64 C-42,32 -42,-16 0,-24Z";
        var drawing = new StringBuilder();
        int row = 0;
        // Rows run upwards, so the tips of each row lie over the roots of the row below.
        for (double y = bottom; y > top - 60; y -= 34)
        {
            for (double x = row++ % 2 * 27 - 40; x < 1190; x += 54)
                drawing.Append(Group(Fill(feather, row % 2 == 0 ? dark : soft, Outline(3, dark)) + Stroke("M0,-6 L3,50", 3, dark), x, y));
        }
        return drawing.ToString();
    }

    private static string Thorns(double top, double bottom, string dark, string soft)
    {
        var drawing = new StringBuilder();
        for (int vine = 0; vine < 4; vine++)
        {
            double y = top + 20 + vine * (bottom - top - 30) / 3;
            string colour = vine % 2 == 0 ? dark : soft;
            var path = new StringBuilder($"M-80,{N(y)} ");
            for (int i = 0; i < 9; i++)
            {
                double x = i * 150 - 80 + vine * 34;
                int side = i % 2 == 0 ? 1 : -1;
                path.Append($"Q{N(x + 75)},{N(y - side * 46)} {N(x + 150)},{N(y)} ");
                // A quadratic curve passes its middle at half the height of its control point, so
                // 23 of 46 puts the thorn on the vine. The vine is drawn later and hides the
                // thorn's base.
                drawing.Append(
                    Group(Fill("M-16,2 C-6,-6 -2,-20 -8,-36 C10,-26 16,-10 16,4Z", colour), x + 75, y - side * 23, 1, side > 0 ? 8 : 186)
                );
            }
            drawing.Append(Stroke(path.ToString(), 10, colour));
        }
        return drawing.ToString();
    }
}
