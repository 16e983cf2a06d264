namespace Art;

/// The calm face of a person for cards, frames and cells.
static class CardFace
{
    /// (x, y) is the middle of the head.
    public static string Draw(Look who, double x, double y, double scale) => Group(Portrait.Draw(who, PortraitFace.Calm), x, y, scale);

    /// Fills a frame from the forehead to the chin; men have longer heads.
    public static string InFrame(Look who, double x, double y, double width, double height) =>
        Draw(who, x + width * 0.49, y + height * (PortraitFace.GrownMan(who) ? 0.4 : 0.44), width * 0.0037);
}
