/*
 * Wraps drawn shapes into a complete SVG document. Document looks through the body for the named
 * gradients it refers to, puts only those into the defs, sets the size, and finally passes the
 * whole text through Renumbered. That last step replaces the clip ids, which come from a counter
 * shared by the whole program and so depend on what was drawn before.
 */
using System.Text.RegularExpressions;

namespace Art;

// Whole SVG documents and the fills they bring along.
internal static partial class Pen
{
    /// <summary>
    /// Runs from top to bottom of the filled shape. Stops are written in the order given, so pass
    /// them with At rising from 0 to 1.
    /// </summary>
    public static string LinearGradient(string id, params (double At, string Colour, double Opacity)[] stops) =>
        $"<linearGradient id=\"{id}\" x1=\"0\" y1=\"0\" x2=\"0\" y2=\"1\">"
        + string.Concat(
            stops.Select(stop => $"<stop offset=\"{stop.At:0.##}\" stop-color=\"{stop.Colour}\" stop-opacity=\"{stop.Opacity:0.##}\"/>")
        )
        + "</linearGradient>";

    /// <summary>
    /// Runs from the centre to the edges of the shape's box, so in a box that is not square the
    /// glow becomes an oval.
    /// </summary>
    public static string RadialGradient(string id, params (double At, string Colour, double Opacity)[] stops) =>
        $"<radialGradient id=\"{id}\" cx=\"0.5\" cy=\"0.5\" r=\"0.5\">"
        + string.Concat(
            stops.Select(stop => $"<stop offset=\"{stop.At:0.##}\" stop-color=\"{stop.Colour}\" stop-opacity=\"{stop.Opacity:0.##}\"/>")
        )
        + "</radialGradient>";

    /// <summary>Named fills. A document only carries the ones it uses.</summary>
    private static readonly Dictionary<string, string> Gradients = new[]
    {
        ("gGold", LinearGradient("gGold", (0, BrightBrass, 1), (0.45, Brass, 1), (0.52, "#C48A2C", 1), (1, DarkBrass, 1))),
        ("gBrightGold", LinearGradient("gBrightGold", (0, BrightBrass, 1), (1, Brass, 1))),
        ("gPage", LinearGradient("gPage", (0, Sunlit, 1), (1, Page, 1))),
        ("gDeep", LinearGradient("gDeep", (0, "#215962", 1), (1, "#12363F", 1))),
        ("gNight", LinearGradient("gNight", (0, "#1A4650", 1), (1, Night, 1))),
        ("gAmber", LinearGradient("gAmber", (0, "#FFD982", 1), (0.5, "#F5AE42", 1), (1, "#DB8227", 1))),
        ("gWax", LinearGradient("gWax", (0, "#DB6048", 1), (1, "#A22E2A", 1))),
        ("gFire", LinearGradient("gFire", (0, "#FFE08A", 1), (0.5, "#FF9A3D", 1), (1, "#D9502A", 1))),
        ("gGlow", RadialGradient("gGlow", (0, "#FFF2C8", 0.95), (0.22, Lamp, 0.55), (0.55, Lamp, 0.2), (1, Lamp, 0))),
        ("gSoft", RadialGradient("gSoft", (0, Lamp, 0.55), (1, Lamp, 0))),
        ("gShadow", RadialGradient("gShadow", (0, "#0A1A20", 0.6), (0.6, "#0A1A20", 0.35), (1, "#0A1A20", 0))),
        (
            "gFold",
            $"<linearGradient id=\"gFold\"><stop offset=\"0\" stop-color=\"{Leather}\" stop-opacity=\"0\"/>"
                + $"<stop offset=\"0.5\" stop-color=\"{Leather}\" stop-opacity=\"0.5\"/>"
                + $"<stop offset=\"1\" stop-color=\"{Leather}\" stop-opacity=\"0\"/></linearGradient>"
        ),
    }.ToDictionary(gradient => gradient.Item1, gradient => gradient.Item2);

    /// <summary>Numbers the clips from 1 in every document, so that a drawing only changes when its code does.</summary>
    private static string Renumbered(string svg)
    {
        // From the old id to the new one, so that a clip and its references stay together.
        var names = new Dictionary<string, string>();
        // Matches only an i with digits straight after id=" or url(#, so gradient names stay as
        // they are. If i57 comes first, both its definition and its uses become i1. The single
        // pass never renames a new id again.
        return Regex.Replace(svg, "(?<=id=\"|url\\(#)i\\d+\\b", match =>
        {
            // For an id already known, TryAdd does nothing and the first number stands.
            names.TryAdd(match.Value, "i" + (names.Count + 1));
            return names[match.Value];
        });
    }

    /// <summary>A whole drawing. The outset is what lies around the given size on every side.</summary>
    public static string Document(int width, int height, string body, int outset = 0)
    {
        // A new gradient is found only if its key equals the id inside its markup and the body
        // writes it as url(#key).
        string gradients = string.Concat(
            Gradients.Where(gradient => body.Contains($"url(#{gradient.Key})")).Select(gradient => gradient.Value)
        );
        // With a width of 100 and an outset of 10 the view starts at -10 and is 120 wide, so the
        // body keeps its own coordinates.
        string size =
            $"width=\"{width + outset * 2}\" height=\"{height + outset * 2}\" viewBox=\"{-outset} {-outset} "
            + $"{width + outset * 2} {height + outset * 2}\"";
        // Round caps and joins set here are inherited by every line that sets none itself.
        string svg =
            "<svg xmlns=\"http://www.w3.org/2000/svg\" "
            + $"xmlns:xlink=\"http://www.w3.org/1999/xlink\" {size} stroke-linecap=\"round\" "
            + $"stroke-linejoin=\"round\"><defs>{gradients}</defs>"
            + $"{body}</svg>";
        return Renumbered(svg);
    }
}
