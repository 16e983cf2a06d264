using System.Text;
using System.Text.RegularExpressions;

namespace Art;

/// <summary>
/// One group of a portrait that can move by itself. It keeps its painted shapes and, apart from them,
/// its silhouettes: the thick contours of ALL groups lie under the paint of all groups.
/// </summary>
internal sealed partial class PortraitLayer(bool mirrored = false)
{
    public const double ContourWidth = 10;
    private readonly StringBuilder paint = new();
    private readonly StringBuilder outline = new();
    private readonly double lightX = mirrored ? 0.85 : -0.85; // the light stays at the upper left, also in a mirrored portrait
    public string Paint => paint.ToString();
    public string Outline => outline.ToString();

    // shade = how far the base colour moves towards the light (8 large parts, 4 locks and hands, 2 fingers)
    public void Shape(
        string path,
        string colour,
        double line = 2.6,
        double shade = 8,
        string inside = "",
        string? dark = null,
        bool contour = true
    )
    {
        if (contour)
            outline.Append($"<path d=\"{path}\"/>");
        paint.Append(TwoTone(path, colour, line, lightX * shade, -shade, dark, inside: inside, rim: Rim(shade)));
    }

    /// <summary>The same on both sides of the body.</summary>
    public void Pair(string path, string colour, double line = 2.6, double shade = 8, string inside = "")
    {
        Shape(path, colour, line, shade, inside);
        Shape(Moved(path, Opposite), colour, line, shade, Moved(inside, Opposite));
    }

    public void DrawPair(string svg) => Draw(Both(svg));

    public static string Both(string svg) => svg + Moved(svg, Opposite);

    private static double Opposite(double x, double y) => 2 - x;

    /// <summary>Every point of a drawing goes sideways.</summary>
    public static string Moved(string drawing, Func<double, double, double> toX) =>
        Point().Replace(drawing, at => $"{N(toX(double.Parse(at.Groups[1].Value), double.Parse(at.Groups[2].Value)))},{at.Groups[2]}");

    [GeneratedRegex(@"(-?[\d.]+),(-?[\d.]+)")]
    private static partial Regex Point();

    // the same for a shape in its own turned or enlarged coordinates
    public void ShapeAt(
        Joint place,
        string path,
        string colour,
        double line = 2.6,
        double shade = 4,
        string inside = "",
        string? dark = null
    )
    {
        double scale = Math.Sqrt(Math.Abs(place.a * place.d - place.b * place.c));
        var light = place.ToLocal(lightX * shade, -shade);
        outline.Append($"<path d=\"{path}\" {place.Transform} stroke-width=\"{N(ContourWidth / scale)}\"/>");
        paint.Append(
            $"<g {place.Transform}>"
                + $"{TwoTone(path, colour, line / scale, light.x, light.y, dark, inside: inside, rim: Rim(shade) / scale)}</g>"
        );
    }

    public void Draw(string svg) => paint.Append(svg);

    public void DrawAt(Joint place, string svg) => paint.Append($"<g {place.Transform}>{svg}</g>");

    // a lock of hair: a leaf from a wide root to a pointed tip
    public void Lock(
        double x0,
        double y0,
        double bendX,
        double bendY,
        double x1,
        double y1,
        double width,
        string colour,
        double line = 2.2
    ) => Shape(Leaf(x0, y0, bendX, bendY, x1, y1, width), colour, line, 4);

    public static string Leaf(double x0, double y0, double bendX, double bendY, double x1, double y1, double width)
    {
        double dx = x1 - x0;
        double dy = y1 - y0;
        double length = Math.Sqrt(dx * dx + dy * dy);
        double nx = -dy / length * width;
        double ny = dx / length * width;
        return $"M{N(x0 + nx * 0.55)},{N(y0 + ny * 0.55)} Q{N(bendX + nx)},{N(bendY + ny)} {N(x1)},{N(y1)} Q{N(bendX - nx)},"
            + $"{N(bendY - ny)} {N(x0 - nx * 0.55)},{N(y0 - ny * 0.55)}Z";
    }

    private static double Rim(double shade) =>
        shade >= 6 ? 5
        : shade >= 3 ? 2.6
        : 0;
}
