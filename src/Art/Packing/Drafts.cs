using System.Text;

namespace Art;

/// How drawings become the forms that the game loads.
static class Drafts
{
    /// A flat picture of a fixed size in units. The outset is what lies around it on every side.
    public static Draft Picture(int width, int height, string drawing, int outset = 0) => Picture(Document(width, height, drawing, outset));

    /// A person or a thing with few colours: a third of the size.
    public static Draft Card(int width, int height, string drawing)
    {
        string svg = Document(width, height, drawing);
        return new(svg, () =>
        {
            using var bitmap = Painter.Picture(svg, Painter.PixelsPerUnit);
            return [Encoder.SmallestOfFew(bitmap)];
        });
    }

    /// A scene that fills its frame: smaller still, and its light has more colours.
    public static Draft View(int width, int height, string drawing)
    {
        string svg = Document(width, height, drawing);
        return new(svg, () =>
        {
            using var bitmap = Painter.Picture(svg, Painter.PixelsPerUnit);
            return [Encoder.Seen(bitmap)];
        });
    }

    /// A card in the one form that addresses on a server promise.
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

    /// Parts that move, and the picture that holds them.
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

    /// The layers of a place, each a picture of its own beside the list.
    public static Draft Place(Stage stage)
    {
        var packer = new StagePacker(stage);
        return new(packer.Description, packer.Paint);
    }
}
