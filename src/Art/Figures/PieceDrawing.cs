using System.Text;
using System.Text.RegularExpressions;

namespace Art;

/// <summary>
/// Puts the pieces of a figure together: what lies on the ground, one contour under all paint, the paint, what flashes before it.
/// </summary>
internal static partial class PieceDrawing
{
    /// <summary>A mirrored figure is turned as a whole afterwards, so its contour swells to the other side.</summary>
    public static string Whole(
        IReadOnlyList<PuppetPiece> pieces,
        Func<string, string> inked,
        (double X, double Y) contourShift,
        bool mirrored
    )
    {
        string Paint(PieceLayer layer) =>
            string.Concat(pieces.Where(piece => piece.Layer == layer).Select(piece => $"<g {piece.Joint.Transform}>{piece.Paint}</g>"));
        var silhouette = new StringBuilder();
        foreach (var piece in pieces.Where(piece => piece.Silhouette != ""))
            silhouette.Append($"<g {piece.Joint.Transform}>{piece.Silhouette}</g>");
        double side = mirrored ? -contourShift.X : contourShift.X;
        return Paint(PieceLayer.Under)
            + $"<g transform=\"translate({N(side)},{N(contourShift.Y)})\">{inked(silhouette.ToString())}</g>"
            + Paint(PieceLayer.Body)
            + Paint(PieceLayer.Over);
    }

    /// <summary>The same text for the same drawing: clips are numbered anew each time.</summary>
    public static string Content(string drawing) => ClipName().Replace(drawing, "clip");

    [GeneratedRegex(@"\bi\d+\b")]
    private static partial Regex ClipName();
}
