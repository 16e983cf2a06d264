/*
 * Writes SVG text elements as strings. OutlinedText calls Text twice at the same place, first with
 * a stroke in the edge colour, then in the letter colour, so the second copy hides the half of the
 * stroke that falls inside the letters.
 */
namespace Art;

// Lettering.
internal static partial class Pen
{
    public const string Serif = "Noto Serif CJK JP";
    public const string Sans = "M PLUS 1";

    /// <summary>
    /// "&amp;" goes first, or "&lt;" would end as "&amp;amp;lt;".
    /// </summary>
    private static string Escape(string svg) => svg.Replace("&", "&amp;").Replace("<", "&lt;");

    /// <summary>
    /// Empty text gives no element at all. Serif from weight 700 up is written as 900, so 800
    /// becomes 900, while Sans keeps 800.
    /// </summary>
    public static string Text(
        double x,
        double y,
        string svg,
        double size,
        string colour = Ink,
        int weight = 500,
        string family = Sans,
        string anchor = "start",
        string attributes = ""
    ) =>
        svg == ""
            ? ""
            : $"<text x=\"{N(x)}\" y=\"{N(y)}\" font-family=\"{family}\" font-size=\"{N(size)}\" "
                + $"font-weight=\"{(family == Serif && weight >= 700 ? 900 : weight)}\" fill=\"{colour}\" "
                + $"text-anchor=\"{anchor}\" {attributes}>{Escape(svg)}</text>";

    public static string OutlinedText(
        double x,
        double y,
        string svg,
        double size,
        string colour,
        string edge = Ink,
        double edgeWidth = 4,
        int weight = 800,
        string family = Sans,
        string anchor = "middle"
    ) =>
        Text(x, y, svg, size, edge, weight, family, anchor, $"stroke=\"{edge}\" stroke-width=\"{N(edgeWidth)}\"")
        // Letters that are made bolder have cracks where a thin stroke crosses itself, and the edge would show through.
        + Text(
            x,
            y,
            svg,
            size,
            colour,
            weight,
            family,
            anchor,
            family == Serif ? $"stroke=\"{colour}\" stroke-width=\"{N(size / 60)}\"" : ""
        );
}
