namespace Art;

/// <summary>Where a piece of a figure lies: the shadow and the circles on the ground, the figure itself, flashes before it.</summary>
internal enum PieceLayer
{
    Under,
    Body,
    Over,
}

/// <summary>
/// One piece of a figure. Silhouette and paint are drawn over the joint; the silhouettes of all pieces lie below all paint.
/// Name = the limb it belongs to. Lit = its two tones depend on how the joint is turned. Content is equal for equal pieces, whatever their light.
/// </summary>
internal sealed record PuppetPiece(
    string Name,
    PieceLayer Layer,
    Joint Joint,
    string Content,
    string Silhouette,
    string Paint,
    bool Lit = false,
    double Opacity = 1
);
