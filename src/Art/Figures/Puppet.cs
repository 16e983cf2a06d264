namespace Art;

/// <summary>
/// Collects the pieces of one creature. Every piece joins ONE common contour and gets its two tones
/// with the light from the upper left, however its joint is turned, squashed or mirrored.
/// Rim: a light edge round the contour, for what is also shown on dark ground.
/// </summary>
internal sealed class Puppet(double contour = 2.6, bool mirrored = false, double rim = 0)
{
    private const double LightY = -2.5;
    private readonly List<PuppetPiece> pieces = [];

    public IReadOnlyList<PuppetPiece> Pieces => pieces;

    /// <summary>How far the contour lies below and beside the pieces, so that it swells away from the light.</summary>
    public static readonly (double X, double Y) ContourShift = (0.6, 1.1);

    /// <summary>How far moonlight reaches over the contour.</summary>
    public const double RimWidth = 1.9;

    /// <summary>What the next pieces belong to.</summary>
    public string Limb { get; set; } = "body";

    private double LightX => mirrored ? 2.1 : -2.1; // a mirrored puppet is turned as a whole, so its light changes sides before

    /// <summary>Shade: 1 for limbs, 2 to 3 for large bodies (how far the base colour moves towards the light).</summary>
    public void Piece(
        Joint joint,
        string shape,
        string colour,
        double line = 1.25,
        bool outline = true,
        string inside = "",
        double shade = 1
    )
    {
        var light = joint.ToLocal(LightX * shade, LightY * shade);
        Add(
            PieceLayer.Body,
            joint,
            $"{shape}{colour}{line}{outline}{shade}{inside}",
            outline ? $"<path d=\"{shape}\"/>" : "",
            TwoTone(shape, colour, line, light.x, light.y, inside: inside),
            lit: true
        );
    }

    /// <summary>A limb of even thickness: tentacle, leg, tail, neck.</summary>
    public void Tube(Joint joint, string curve, double width, string colour)
    {
        var light = joint.ToLocal(LightX * width * 0.07, LightY * width * 0.07);
        Add(
            PieceLayer.Body,
            joint,
            $"{curve}{width}{colour}",
            $"<path d=\"{curve}\" fill=\"none\" stroke-width=\"{N(width + contour * 2)}\"/>",
            Stroke(curve, width + 1.2, InnerLine(colour))
                + Stroke(curve, width - 1.2, Shade(colour))
                + Stroke(curve, width * 0.58, colour, $"transform=\"translate({N(light.x)},{N(light.y)})\""),
            lit: true
        );
    }

    /// <summary>Flat details: eyes, letters, gleams; they do not change the outline.</summary>
    public void Mark(Joint joint, string drawing) => Add(PieceLayer.Body, joint, drawing, "", drawing, lit: false);

    /// <summary>Letters stay readable when the creature is mirrored.</summary>
    public void Letters(Joint joint, string text, double size, string colour, bool outlined = false)
    {
        var straight = joint.a * joint.d - joint.b * joint.c < 0 ? joint.Stretch(-1, 1) : joint;
        Mark(
            straight,
            outlined ? OutlinedText(0, 0, text, size, colour, Ink, 5, 900, Serif) : Text(0, 0, text, size, colour, 700, Serif, "middle")
        );
    }

    /// <summary>What lies on the ground below the creature.</summary>
    public void Under(Joint joint, string drawing) => Add(PieceLayer.Under, joint, drawing, "", drawing, lit: false);

    /// <summary>What flashes before the creature.</summary>
    public void Over(Joint joint, string drawing) => Add(PieceLayer.Over, joint, drawing, "", drawing, lit: false);

    /// <summary>The whole creature in one drawing.</summary>
    public string Finish() => PieceDrawing.Whole(pieces, Inked, ContourShift, mirrored);

    /// <summary>Silhouettes become the thick contour.</summary>
    public string Inked(string silhouettes) =>
        (rim > 0 ? Swollen(silhouettes, Sunlit, contour + rim) : "") + Swollen(silhouettes, Ink, contour);

    /// <summary>The same in moonlight: it lies a little higher below the ink.</summary>
    public string Moonlit(string silhouettes) => Swollen(silhouettes, "#D3E6E4", contour);

    private static string Swollen(string silhouettes, string colour, double by) =>
        $"<g fill=\"{colour}\" stroke=\"{colour}\" stroke-width=\"{N(by * 2)}\">{silhouettes}</g>";

    private void Add(PieceLayer layer, Joint joint, string content, string silhouette, string paint, bool lit) =>
        pieces.Add(new(Limb, layer, joint, PieceDrawing.Content(content), silhouette, paint, lit));
}
