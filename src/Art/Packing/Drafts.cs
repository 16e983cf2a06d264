namespace Art;

/// <summary>How drawings become the forms that the game loads.</summary>
internal static class Drafts
{
    /// <summary>A flat picture of a fixed size in units. The outset is what lies around it on every side.</summary>
    public static Draft Picture(int width, int height, string drawing, int outset = 0) => Picture(Document(width, height, drawing, outset));

    /// <summary>A person or a thing with few colours: a third of the size.</summary>
    public static Draft Card(int width, int height, string drawing)
    {
        string svg = Document(width, height, drawing);
        return new(svg, () =>
        {
            using var bitmap = Painter.Picture(svg, Painter.PixelsPerUnit);
            return [Encoder.SmallestOfFew(bitmap)];
        });
    }

    /// <summary>A scene that fills its frame: smaller still, and its light has more colours.</summary>
    public static Draft View(int width, int height, string drawing)
    {
        string svg = Document(width, height, drawing);
        return new(svg, () =>
        {
            using var bitmap = Painter.Picture(svg, Painter.PixelsPerUnit);
            return [Encoder.Seen(bitmap)];
        });
    }

    /// <summary>A card in the one form that addresses on a server promise.</summary>
    public static Draft WebPicture(int width, int height, string drawing)
    {
        string svg = Document(width, height, drawing);
        return new(svg, () =>
        {
            using var bitmap = Painter.Picture(svg, Painter.PixelsPerUnit);
            return [(".png", Encoder.PngOfFew(bitmap))];
        });
    }

    public static Draft Picture(string svg) => new(svg, () =>
        {
            using var bitmap = Painter.Picture(svg, Painter.PixelsPerUnit);
            return [Encoder.Smallest(bitmap)];
        });

    /// <summary>Parts that move, and the picture that holds them.</summary>
    public static Draft Figure(FigureStyle style, IEnumerable<MotionFrames> motions)
    {
        var packer = new FigurePacker(style, motions);
        return new(packer.Description, () =>
        {
            var (figure, picture) = packer.Draw();
            using (picture)
            {
                return [(".figure", figure.Write()), Encoder.SmallestOfFew(picture)];
            }
        });
    }

    /// <summary>The layers of a place, each a picture of its own beside the list.</summary>
    public static Draft Place(Stage stage)
    {
        var packer = new StagePacker(stage);
        return new(packer.Description, packer.Paint);
    }
}
