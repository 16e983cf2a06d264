using System.Text;

namespace Art;

/// <summary>
/// One piece of furniture, built from boxes and drums. Coordinates: x along the width, y along the depth, front side at y = depth.
/// Turned pieces are built anew with x and y exchanged, never mirrored, so the light stays where it is.
/// </summary>
internal class Carpenter(bool turned = false)
{
    private const double ContourWidth = 2.4;
    private const double InnerLine = 1.3;
    private readonly StringBuilder silhouettes = new();
    private readonly StringBuilder parts = new();

    private (double X, double Y) At(double x, double y, double z) => turned ? Iso.At(y, x, z) : Iso.At(x, y, z);

    private (double X, double Y) AlongWidth => turned ? (-1, 0.5) : (1, 0.5);
    private (double X, double Y) AlongDepth => turned ? (1, 0.5) : (-1, 0.5);

    /// <summary>A box. The details are flat drawings, 32 units to a cell or step, origin at the upper left of their face.</summary>
    public Carpenter Box(
        double x,
        double y,
        double z,
        double width,
        double depth,
        double height,
        string colour,
        double round = 2.5,
        string front = "",
        string side = "",
        string top = "",
        string? topColour = null
    )
    {
        double z1 = z + height;
        var back = At(x, y, z1);
        var nose = At(x + width, y + depth, z1);
        var noseFoot = At(x + width, y + depth, z);
        var (leftTop, leftFoot) = turned ? (At(x + width, y, z1), At(x + width, y, z)) : (At(x, y + depth, z1), At(x, y + depth, z));
        var (rightTop, rightFoot) = turned ? (At(x, y + depth, z1), At(x, y + depth, z)) : (At(x + width, y, z1), At(x + width, y, z));
        string outline = Iso.Rounded(round, back, rightTop, rightFoot, noseFoot, leftFoot, leftTop);
        string rightFace = Iso.Polygon(nose, rightTop, rightFoot, noseFoot);
        string topFace = Iso.Rounded(round, back, rightTop, nose, leftTop);
        string frontArt = Iso.Placed(AlongWidth.X, AlongWidth.Y, 0, 1, At(x, y + depth, z1), front);
        string sideArt = Iso.Placed(-AlongDepth.X, -AlongDepth.Y, 0, 1, At(x + width, y + depth, z1), side);
        string topArt = Iso.Placed(AlongWidth.X, AlongWidth.Y, AlongDepth.X, AlongDepth.Y, back, top);
        string lid = topColour ?? Mix(colour, Glow, 0.24);
        silhouettes.Append($"<path d=\"{outline}\"/>");
        parts.Append(
            Fill(outline, colour)
                + Clip(
                    outline,
                    (
                        front + side == ""
                            ? ""
                            : Clip(Iso.Polygon(leftTop, nose, noseFoot, leftFoot), turned ? sideArt : frontArt)
                                + Clip(rightFace, turned ? frontArt : sideArt)
                    )
                        + Fill(rightFace, Iso.ShadeFilm, $"fill-opacity=\"{Iso.ShadeAlpha}\"")
                        + Fill(topFace, lid)
                        + (top == "" ? "" : Clip(topFace, topArt))
                )
                + (
                    height > 0.12
                        ? Stroke(
                            Iso.Polygon(leftTop, nose, rightTop).TrimEnd('Z')
                                + $" M{N(nose.X)},{N(nose.Y)} L{N(noseFoot.X)},{N(noseFoot.Y)}",
                            InnerLine,
                            InnerLine(colour)
                        )
                        : ""
                )
                + Stroke(outline, InnerLine, InnerLine(colour))
        );
        return this;
    }

    /// <summary>An upright drum around (x, y). The left 60 % are lit.</summary>
    public Carpenter Drum(
        double x,
        double y,
        double z,
        double radius,
        double height,
        string colour,
        string? topColour = null,
        string front = "",
        double taper = 0
    )
    {
        var c = At(x, y, z);
        double rx = radius * 45.25;
        double ry = rx / 2;
        double bottom = rx * (1 - taper);
        double up = height * Iso.StepHeight;
        string body =
            $"M{N(c.X - rx)},{N(c.Y - up)} L{N(c.X - bottom)},{N(c.Y)} A{N(bottom)},{N(bottom / 2)} "
            + $"0 0 0 {N(c.X + bottom)},{N(c.Y)} L{N(c.X + rx)},{N(c.Y - up)} A{N(rx)},{N(ry)} 0 0 "
            + $"0 {N(c.X - rx)},{N(c.Y - up)}Z";
        string lid = EllipsePath(c.X, c.Y - up, rx, ry);
        silhouettes.Append($"<path d=\"{body}\"/><path d=\"{lid}\"/>");
        parts.Append(
            Fill(body, colour)
                + Clip(
                    body,
                    Group(front, c.X, c.Y - up)
                        + Rectangle(
                            c.X + rx * 0.25,
                            c.Y - up - ry,
                            rx,
                            up + ry * 2.2,
                            0,
                            Iso.ShadeFilm,
                            $"fill-opacity=\"{Iso.ShadeAlpha}\""
                        )
                )
                + Stroke(body, InnerLine, InnerLine(colour))
                + Fill(lid, topColour ?? Mix(colour, Glow, 0.24))
                + Stroke(lid, InnerLine, InnerLine(colour))
        );
        return this;
    }

    /// <summary>
    /// Any flat shape that stands upright at a point of the piece: plants, flames, cushions. It takes part in the contour.
    /// </summary>
    public Carpenter Shape(double x, double y, double z, string path, string colour, string details = "", double shadeMove = 2.4)
    {
        var o = At(x, y, z);
        silhouettes.Append($"<path d=\"{path}\" transform=\"translate({N(o.X)},{N(o.Y)})\"/>");
        parts.Append(Group(TwoTone(path, colour, InnerLine, -shadeMove, -shadeMove, inside: details), o.X, o.Y));
        return this;
    }

    /// <summary>A drawing without contour: light, steam, text.</summary>
    public Carpenter Loose(double x, double y, double z, string drawing, double scale = 1)
    {
        var o = At(x, y, z);
        parts.Append(Group(drawing, o.X, o.Y, scale));
        return this;
    }

    /// <summary>A flat thing on the wall behind the piece; u runs along the width, v runs down from height z.</summary>
    public Carpenter OnWall(double x, double z, string path, string colour, string details)
    {
        string matrix = $"matrix({AlongWidth.X},{AlongWidth.Y},0,1,{N(At(x, 0, z).X)},{N(At(x, 0, z).Y)})";
        silhouettes.Append($"<path d=\"{path}\" transform=\"{matrix}\"/>");
        parts.Append(
            $"<g transform=\"{matrix}\">{Fill(path, colour)}"
                + $"{Clip(path, details + (turned ? Fill(path, Iso.ShadeFilm, $"fill-opacity=\"{Iso.ShadeAlpha * 0.7:0.##}\"") : ""))}"
                + $"{Stroke(path, InnerLine, InnerLine(colour))}</g>"
        );
        return this;
    }

    /// <summary>A flat thing on the floor.</summary>
    public Carpenter OnFloor(double x, double y, string path, string colour, string details, bool contour = true)
    {
        var o = At(x, y, 0);
        string matrix = $"matrix({AlongWidth.X},{AlongWidth.Y},{AlongDepth.X},{AlongDepth.Y},{N(o.X)},{N(o.Y)})";
        if (contour)
            silhouettes.Append($"<path d=\"{path}\" transform=\"{matrix}\"/>");
        parts.Append(
            $"<g transform=\"{matrix}\">{Fill(path, colour)}{Clip(path, details)}" + $"{Stroke(path, InnerLine, InnerLine(colour))}</g>"
        );
        return this;
    }

    /// <summary>Contour first, heavier away from the light, then the parts in the order in which they were added.</summary>
    public string Finish() =>
        $"<g fill=\"{Ink}\" stroke=\"{Ink}\" stroke-width=\"{N(ContourWidth * 2)}\" "
        + $"transform=\"translate(0.6,1)\">{silhouettes}</g>{parts}";

    /// <summary>
    /// The shadow is the footprint, stretched along x by a third of a cell per step of height (two thirds at most). No blur.
    /// </summary>
    public static string Shadow(double width, double depth, double height) =>
        height <= 0
            ? ""
            : Fill(Iso.Footprint(0.06, 0.06, width + Math.Min(0.66, height * 0.33), depth - 0.02, 0, 5), Night, "fill-opacity=\"0.38\"");
}
