namespace Art;

/// The calm face of a person for cards, frames and cells.
static class CardFace
{
    /// (x, y) is the middle of the head.
    public static string Draw(Look who, double x, double y, double scale) => Group(Portrait.Draw(who, PortraitFace.Calm), x, y, scale);
}
