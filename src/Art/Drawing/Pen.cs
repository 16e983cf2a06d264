using System.Text;

namespace Art;

/// <summary>The pen box: colours, two-tone shading, tapered ink lines, text. Everything else is built from these.</summary>
internal static partial class Pen
{
    private static int lastId;

    /// <summary>Unique in the whole program, also when several threads draw.</summary>
    public static string NextId() => "i" + Interlocked.Increment(ref lastId);

    /// <summary>A number in a drawing, at most two decimals. The name is short because it stands in every path</summary>
    public static string N(double value) => value.ToString("0.##");

    public static string Fill(string path, string fill, string attributes = "") => $"<path d=\"{path}\" fill=\"{fill}\" {attributes}/>";

    public static string Stroke(string path, double width, string colour = Ink, string attributes = "") =>
        $"<path d=\"{path}\" fill=\"none\" stroke=\"{colour}\" stroke-width=\"{N(width)}\" {attributes}/>";

    public static string Circle(double x, double y, double radius, string fill, string attributes = "") =>
        $"<circle cx=\"{N(x)}\" cy=\"{N(y)}\" r=\"{N(radius)}\" fill=\"{fill}\" {attributes}/>";

    public static string Ellipse(double x, double y, double rx, double ry, string fill, string attributes = "") =>
        $"<ellipse cx=\"{N(x)}\" cy=\"{N(y)}\" rx=\"{N(rx)}\" ry=\"{N(ry)}\" fill=\"{fill}\" {attributes}/>";

    public static string Rectangle(double x, double y, double width, double height, double radius, string fill, string attributes = "") =>
        $"<rect x=\"{N(x)}\" y=\"{N(y)}\" width=\"{N(width)}\" height=\"{N(height)}\" rx=\"{N(radius)}\" "
        + $"fill=\"{fill}\" {attributes}/>";

    public static string RoundedPath(double x, double y, double width, double height, double radius) =>
        $"M{N(x + radius)},{N(y)} H{N(x + width - radius)} Q{N(x + width)},{N(y)} {N(x + width)},{N(y + radius)} "
        + $"V{N(y + height - radius)} Q{N(x + width)},{N(y + height)} {N(x + width - radius)},{N(y + height)} "
        + $"H{N(x + radius)} Q{N(x)},{N(y + height)} {N(x)},{N(y + height - radius)} V{N(y + radius)} Q{N(x)},{N(y)} "
        + $"{N(x + radius)},{N(y)}Z";

    public static string CirclePath(double x, double y, double radius) =>
        $"M{N(x - radius)},{N(y)} A{N(radius)},{N(radius)} 0 1 1 {N(x + radius)},{N(y)} A{N(radius)},{N(radius)} "
        + $"0 1 1 {N(x - radius)},{N(y)}Z";

    public static string EllipsePath(double x, double y, double a, double b) =>
        $"M{N(x - a)},{N(y)} A{N(a)},{N(b)} 0 1 1 {N(x + a)},{N(y)} A{N(a)},{N(b)} 0 1 1 {N(x - a)},{N(y)}Z";

    public static string Group(string svg, double x = 0, double y = 0, double scale = 1, double turn = 0, string attributes = "") =>
        $"<g transform=\"translate({N(x)},{N(y)}){(turn != 0 ? $" rotate({N(turn)})" : "")}"
        + $"{(scale != 1 ? $" scale({scale:0.###})" : "")}\" {attributes}>{svg}</g>";

    public static string Clip(string path, string inner)
    {
        var id = NextId();
        return $"<clipPath id=\"{id}\"><path d=\"{path}\"/></clipPath><g clip-path=\"url(#{id})\">{inner}</g>";
    }

    /// <summary>
    /// The two-tone rule: fill with the shade, then the same shape in the base colour, moved towards the light
    /// and clipped by itself, then the line.
    /// rim = width of the warm edge on the lit side (large things only); inside = details that may not leave the shape.
    /// </summary>
    public static string TwoTone(
        string path,
        string colour,
        double lineWidth = 2,
        double lightX = -3,
        double lightY = -3,
        string? shade = null,
        string? line = null,
        string inside = "",
        double rim = 0,
        string? highlight = null
    )
    {
        string dark = shade ?? Shade(colour);
        string two = Fill(path, dark) + Fill(path, colour, $"transform=\"translate({N(lightX)},{N(lightY)})\"");
        if (rim > 0)
        { // the warm edge is what remains of the shape when its two tones move away from the light
            double length = Math.Sqrt(lightX * lightX + lightY * lightY) + 1e-6;
            double rx = -lightX / length * rim;
            double ry = -lightY / length * rim;
            string moved = Clip(path, Fill(path, dark) + Fill(path, colour, $"transform=\"translate({N(lightX - rx)},{N(lightY - ry)})\""));
            two = Fill(path, highlight ?? Highlight(colour)) + $"<g transform=\"translate({N(rx)},{N(ry)})\">{moved}</g>";
        }
        return Clip(path, two + inside) + (lineWidth > 0 ? Stroke(path, lineWidth, line ?? InnerLine(colour)) : "");
    }

    /// <summary>A tapered ink line: it swells to its width in the middle and ends in points.</summary>
    public static string Nib(double x0, double y0, double centreX, double centreY, double x1, double y1, double width, string colour = Ink)
    {
        double dx = x1 - x0;
        double dy = y1 - y0;
        double length = Math.Sqrt(dx * dx + dy * dy) + 1e-6;
        double nx = -dy / length * width;
        double ny = dx / length * width;
        return Fill(
            $"M{N(x0)},{N(y0)} Q{N(centreX + nx)},{N(centreY + ny)} {N(x1)},{N(y1)} Q{N(centreX - nx)},{N(centreY - ny)} "
                + $"{N(x0)},{N(y0)}Z",
            colour
        );
    }

    /// <summary>The attributes of an ink line around a filled shape</summary>
    public static string Outline(double width = 2, string colour = Ink) => $"stroke=\"{colour}\" stroke-width=\"{N(width)}\"";

    /// <summary>Outer contour: heavier at the side away from the light</summary>
    public static string Contour(string path, double width, double shiftX = 1, double shiftY = 1.6) =>
        $"<path d=\"{path}\" fill=\"{Ink}\" stroke=\"{Ink}\" stroke-width=\"{N(width * 2)}\" "
        + $"transform=\"translate({N(shiftX)},{N(shiftY)})\"/>";

    /// <summary>Paper grain: fibres and specks from a fixed seed</summary>
    public static string Grain(
        double x,
        double y,
        double width,
        double height,
        int count,
        int seed = 7,
        string colour = Leather,
        double opacity = 0.16
    )
    {
        var random = new Random(seed);
        var drawing = new StringBuilder();
        for (int i = 0; i < count; i++)
        {
            double a = x + random.NextDouble() * width;
            double b = y + random.NextDouble() * height;
            double length = 2 + random.NextDouble() * 7;
            double t = random.NextDouble() * 6.28;
            if (i % 3 == 0)
            {
                drawing.Append(
                    $"M{N(a)},{N(b)} q{N(length * Math.Cos(t))},{N(length * Math.Sin(t))} {N(length * 1.6 * Math.Cos(t + 0.5))},"
                        + $"{N(length * 1.6 * Math.Sin(t + 0.5))} "
                );
            }
            else
                drawing.Append($"M{N(a)},{N(b)} h0.6 ");
        }
        return $"<path d=\"{drawing}\" fill=\"none\" stroke=\"{colour}\" stroke-width=\"1\" " + $"stroke-opacity=\"{opacity:0.##}\"/>";
    }

    public static string Star(double x, double y, double radius, string colour) =>
        Fill(
            $"M{N(x)},{N(y - radius * 1.5)} Q{N(x)},{N(y)} {N(x + radius * 1.2)},{N(y)} Q{N(x)},{N(y)} {N(x)},"
                + $"{N(y + radius * 1.5)} Q{N(x)},{N(y)} {N(x - radius * 1.2)},{N(y)} Q{N(x)},{N(y)} {N(x)},{N(y - radius * 1.5)}Z",
            colour
        );
}
