/*
 * Paints the table top as SVG in three layers: boards from the upper edge down, two ellipses of
 * lamplight, and a gradient that darkens towards the rim. The random numbers start from a fixed
 * seed and are drawn in a fixed order, so the picture is the same each time, and an added draw
 * changes all that follows it.
 */
using System.Text;

namespace Art;

/// <summary>A wooden table by lamplight, seen by whoever sits at it, as large as the screen: cards are laid out on it.</summary>
internal static class Table
{
    private const double Width = 1136;
    private const double Height = 640;

    public static string Draw()
    {
        var random = new Random(8);
        var drawing = new StringBuilder(Rectangle(0, 0, Width, Height, 0, "#2A1A20"));
        double top = -20;
        // Boards widen by 9 towards the viewer, which gives the depth. Seven are laid: the last
        // starts at 559 and runs to 687, past the lower edge.
        for (int board = 0; top < Height; board++)
        {
            double height = 74 + board * 9;
            string colour = Mix("#7A4C34", board % 2 == 0 ? "#5E3A2C" : "#8A5A3A", 0.35 + random.NextDouble() * 0.3);
            drawing.Append(TwoTone($"M-10,{N(top + 2)} H{N(Width + 10)} V{N(top + height)} H-10Z", colour, 2.4, 0, -5, line: "#2A1A20"));
            for (int i = 0; i < 16; i++)
            {
                double x = random.NextDouble() * Width;
                double y = top + 12 + random.NextDouble() * (height - 24);
                double length = 60 + random.NextDouble() * 170;
                drawing.Append(Nib(x, y, x + length / 2, y + random.Next(-5, 6), x + length, y, 1.2, Mix(colour, "#2A1A20", 0.4)));
            }
            double joint = random.NextDouble() * Width;
            drawing.Append(
                Stroke($"M{N(joint)},{N(top + 3)} v{N(height - 4)}", 2.2, "#2A1A20")
                    + Circle(joint - 12, top + 14, 2.6, "#2A1A20")
                    + Circle(joint + 12, top + 14, 2.6, "#2A1A20")
            );
            top += height;
        }
        // A fresh id keeps this gradient apart from others when several drawings share one page.
        string edge = NextId();
        return drawing
            + Ellipse(Width / 2, 310, 620, 330, SoftGlow, "fill-opacity=\"0.6\"")
            + Ellipse(Width / 2, 310, 330, 200, SoftGlow, "fill-opacity=\"0.36\"")
            + $"<defs><radialGradient id=\"{edge}\" cx=\"0.5\" cy=\"0.48\" r=\"0.62\"><stop offset=\"0.45\" stop-color=\"{Night}\" stop-opacity=\"0\"/>"
            + $"<stop offset=\"1\" stop-color=\"{Night}\" stop-opacity=\"0.86\"/></radialGradient></defs>"
            + Rectangle(0, 0, Width, Height, 0, $"url(#{edge})");
    }
}
