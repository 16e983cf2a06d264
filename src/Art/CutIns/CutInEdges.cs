using System.Text;

namespace Art;

/// <summary>The edge of a page that is torn by an attribute: it burns, floods, curls, shines or grows thorns.</summary>
internal static class CutInEdges
{
    /// <summary>High = how far the edge reaches beyond the page; below 0 it reaches up.</summary>
    public static string Draw(string attribute, double y, double high, int seed)
    {
        var random = new Random(seed);
        var path = new StringBuilder($"M-60,{N(y)} ");
        for (double x = -60; x < 1190; )
        {
            var (least, more) = attribute switch
            {
                "fire" => (34.0, 44.0),
                "water" => (70, 50),
                "wind" => (84, 50),
                "light" => (26, 22),
                "dark" => (60, 34),
                "holy" => (30, 16),
                _ => (44, 30),
            };
            double width = least + random.NextDouble() * more;
            double height = high * (0.55 + random.NextDouble() * 0.6);
            path.Append(Tooth(attribute, x, y, width, height));
            x += width;
        }
        return path + $"V{N(y - Math.Sign(high) * 8)} H-60Z";
    }

    private static string Tooth(string attribute, double x, double y, double width, double height)
    {
        string At(double across, double up) => $"{N(x + width * across)},{N(y + height * up)}";
        return attribute switch
        {
            // tongues of flame, blown backwards
            "fire" => $"C{At(0.05, 0.5)} {At(-0.3, 0.7)} {At(-0.2, 1)} C{At(0.3, 0.9)} {At(0.75, 0.6)} {At(1, 0)} ",
            // breaking waves with a curled crest
            "water" => $"C{At(0.2, 0.2)} {At(0.3, 1)} {At(0.66, 1)} C{At(0.86, 1)} {At(0.96, 0.74)} {At(0.88, 0.55)} "
                + $"C{At(0.8, 0.74)} {At(0.62, 0.62)} {At(0.68, 0.34)} C{At(0.74, 0.1)} {At(0.9, 0)} {At(1, 0)} ",
            // long gusts that roll up at their ends
            "wind" => $"C{At(0.2, 0.5)} {At(0.42, 0.95)} {At(0.7, 0.8)} C{At(0.9, 0.66)} {At(0.8, 0.34)} {At(0.66, 0.44)} "
                + $"C{At(0.58, 0.52)} {At(0.66, 0.66)} {At(0.73, 0.6)} C{At(0.6, 0.8)} {At(0.46, 0.4)} {At(0.62, 0.24)} "
                + $"C{At(0.74, 0.1)} {At(0.9, 0.04)} {At(1, 0)} ",
            // rays
            "light" => $"L{At(0.3, 1)} L{At(0.55, 0.25)} L{At(0.72, 0.6)} L{At(1, 0)} ",
            // the arches of a wing, hung between its fingers
            "dark" => $"Q{At(0.1, 0.55)} {At(-0.04, 1)} Q{At(0.42, 0.42)} {At(1, 0)} ",
            // feathers, one over the other
            "holy" => $"C{At(-0.3, 0.7)} {At(0.1, 1.1)} {At(0.45, 1)} C{At(0.95, 0.9)} {At(1.1, 0.4)} {At(1, 0)} ",
            // hooked thorns
            _ => $"C{At(0.2, 0.1)} {At(0.26, 0.6)} {At(-0.02, 1)} C{At(0.5, 0.9)} {At(0.6, 0.3)} {At(0.7, 0.12)} L{At(1, 0)} ",
        };
    }

    /// <summary>What rushes over the page, from its thin to its thick end.</summary>
    public static string SpeedLine(string attribute, double x, double y, double length, double width, string colour)
    {
        string At(double across, double down) => $"{N(x + length * across)},{N(y + width * down)}";
        return attribute switch
        {
            // licks of flame
            "fire" => Fill(
                $"M{At(0, 0)} C{At(0.3, -1.2)} {At(0.5, 0.8)} {At(0.78, -0.8)} C{At(0.9, -1.6)} {At(0.96, -2)} {At(1, -3.4)} "
                    + $"C{At(1, -0.8)} {At(0.94, 0.9)} {At(0.8, 0.9)} C{At(0.5, 1.8)} {At(0.3, -0.2)} {At(0, 0)}Z",
                colour
            ),
            // currents
            "water" => Fill(
                $"M{At(0, 0)} Q{At(0.17, -1.6)} {At(0.34, 0)} T{At(0.67, 0)} T{At(1, 0)} Q{At(0.84, 2.4)} {At(0.67, 0.7)} T{At(0.34, 0.7)} T{At(0, 0)}Z",
                colour
            ),
            // gusts that roll up in front
            "wind" => Nib(x, y, x + length * 0.6, y + width * 3, x + length, y, width * 0.7, colour)
                + Stroke($"M{N(x + length - 8)},{N(y)} c22,-2 30,-22 14,-26 c-12,-2 -14,12 -4,13", Math.Max(1.6, width * 0.6), colour),
            // lances
            "light" => Fill($"M{At(0, 0)} L{At(0.86, -1.3)} L{At(1, 0)} L{At(0.86, 1.3)}Z", colour),
            // flat arches, like wings from the side
            "dark" => Fill($"M{At(0, 3)} Q{At(0.5, -5)} {At(1, 3)} Q{At(0.5, -1.4)} {At(0, 3)}Z", colour),
            // staves
            "holy" => Nib(x, y, x + length / 2, y, x + length, y, width * 0.6, colour)
                + Nib(
                    x + length * 0.1,
                    y + width * 2.2,
                    x + length / 2,
                    y + width * 2.2,
                    x + length * 0.9,
                    y + width * 2.2,
                    width * 0.4,
                    colour
                ),
            // cracks
            _ => Fill(
                $"M{At(0, 0)} L{At(0.3, -2.2)} L{At(0.28, 0.2)} L{At(0.62, -2)} L{At(0.6, 0.6)} L{At(1, 0)} L{At(0.56, 2.6)} L{At(0.58, 0.4)} "
                    + $"L{At(0.25, 2)} L{At(0.27, -0.4)}Z",
                colour
            ),
        };
    }

    /// <summary>What flies off: embers, drops, leaves, stars, moons, feathers, shards.</summary>
    public static string Spark(string attribute, CutInColours ink, int index)
    {
        string colour = index % 2 == 0 ? ink.Light : ink.Bright;
        return attribute switch
        {
            "fire" => Fill("M-10,3 C-4,-7 6,-6 14,-2 C6,6 -4,7 -10,3Z", colour, Outline(2)),
            "water" => Fill("M0,12 C7,2 8,-8 0,-9 C-8,-8 -7,2 0,12Z", colour, Outline(2)),
            "wind" => Fill("M-12,4 C-8,-8 6,-10 13,-6 C10,6 -2,10 -12,4Z", colour, Outline(2)) + Stroke("M-12,4 L6,-3", 1.6),
            "light" => Star(0, 0, 10, Ink) + Star(0, 0, 8, colour),
            "dark" => Fill("M4,-11 C-10,-12 -13,8 2,11 C10,12 12,6 13,4 C5,6 -2,0 4,-11Z", colour, Outline(2)),
            "holy" => Fill("M-13,6 C-8,-8 4,-11 14,-10 C12,0 2,9 -9,8Z", colour, Outline(2)) + Stroke("M-14,8 L9,-7", 1.5, ink.Middle),
            _ => Fill("M0,-12 L8,1 L2,12 L-7,3Z", colour, Outline(2)),
        };
    }
}
