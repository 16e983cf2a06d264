using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A picture, or a part of a larger one, with the margins that keep their size when it is stretched.</summary>
public sealed class Picture
{
    public const float PixelsPerUnit = PictureFile.PixelsPerUnit;

    public Picture(string name, SKImage image, SKRectI? part = null, Slices? slices = null)
        : this(name, new WholeImage(new ReadImage(image)), part ?? new SKRectI(0, 0, image.Width, image.Height), slices) { }

    internal Picture(string name, Pixels pixels, SKRectI part, Slices? slices = null)
    {
        Name = name;
        Pixels = pixels;
        Slices = slices;
        Place(part);
    }

    /// <summary>
    /// A part of this picture as one of its own, in shares of its width and height: (0, 0, 0.5, 0.5) is its lower left quarter. They share
    /// their memory.
    /// </summary>
    public Picture Cut(Area part)
    {
        Wake();
        return new($"{Name} {part}", Pixels, PixelsOf(part)) { whole = this, cut = part };
    }

    public string Name { get; }

    /// <summary>The picture's natural size in units, without what it draws beyond its edge.</summary>
    public Vector2 Size => new(Part.Width / PixelsPerUnit - 2 * Outset, Part.Height / PixelsPerUnit - 2 * Outset);

    /// <summary>How far shadows and ornaments reach beyond the rectangle that the picture fills.</summary>
    public float Outset => Slices is null ? 0 : Slices.Outset;

    public Slices? Slices { get; }

    internal Pixels Pixels { get; private set; }

    internal SKImage Image => Pixels.Image;

    /// <summary>The picture's place on the image, in pixels as it was drawn; the image may have fewer.</summary>
    internal SKRectI Part { get; private set; }

    /// <summary>The picture's place in the pixels that the image has.</summary>
    internal SKRect Source => Scaled(Part, Pixels.Share);

    /// <summary>The margins in the image's pixels.</summary>
    internal SKLattice Lattice { get; private set; }

    /// <summary>Whether the picture was shown so large that all its pixels were needed.</summary>
    internal bool IsEnlarged { get; set; }

    /// <summary>Known of large pictures that are not stretched, once they are read.</summary>
    internal Cover? Cover { get; set; }

    /// <summary>Before its place is read: its page may have been let go while nobody showed it.</summary>
    internal void Wake()
    {
        if (whole is not null)
        {
            whole.Wake();
            if (Pixels != whole.Pixels)
                MoveTo((whole.Pixels, whole.PixelsOf(cut)));
            return;
        }
        if (Pixels is not AtlasPage { IsReleased: true } gone)
            return;
        MoveTo(gone.Atlas.AddAgain(Name));
    }

    /// <summary>How solid it is at a place in shares of its width and height, upwards.</summary>
    internal unsafe float OpacityAt(float x, float y)
    {
        Wake();
        var source = Source;
        int column = (int)(source.Left + Math.Clamp(x, 0, 1) * (source.Width - 1));
        int row = (int)(source.Top + (1 - Math.Clamp(y, 0, 1)) * (source.Height - 1));
        // The image may lie on the graphics card.
        byte alpha = 0;
        Image.ReadPixels(new SKImageInfo(1, 1, SKColorType.Alpha8, SKAlphaType.Premul), (nint)(&alpha), 1, column, row);
        return alpha / 255f;
    }

    internal void MoveTo((Pixels Page, SKRectI Part) place)
    {
        Pixels = place.Page;
        Place(place.Part);
    }

    internal static SKRect Scaled(SKRectI part, float share) =>
        new(part.Left * share, part.Top * share, part.Right * share, part.Bottom * share);

    /// <summary>The whole picture that this one was cut from, through all cuts; itself when it is whole.</summary>
    internal Picture Original => whole?.Original ?? this;

    /// <summary>The picture that this one was cut from.</summary>
    private Picture? whole;
    private Area cut;

    private SKRectI PixelsOf(Area part) =>
        new(
            Part.Left + (int)MathF.Round(part.Left * Part.Width),
            Part.Top + (int)MathF.Round((1 - part.Top) * Part.Height),
            Part.Left + (int)MathF.Round(part.Right * Part.Width),
            Part.Top + (int)MathF.Round((1 - part.Bottom) * Part.Height)
        );

    private void Place(SKRectI part)
    {
        Part = part;
        if (Slices is not null)
            Lattice = Divide(part, Slices, Pixels.Share);
    }

    /// <param name="share">Pixels of the image for each of the part's.</param>
    private static SKLattice Divide(SKRectI part, Slices slices, float share)
    {
        float scale = PixelsPerUnit * share;
        var bounds = SKRectI.Ceiling(Scaled(part, share));
        return new SKLattice
        {
            XDivs = [bounds.Left + (int)(slices.Left * scale), bounds.Right - (int)(slices.Right * scale)],
            YDivs = [bounds.Top + (int)(slices.Top * scale), bounds.Bottom - (int)(slices.Bottom * scale)],
            Bounds = bounds,
        };
    }
}
