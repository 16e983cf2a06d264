using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A picture, or a part of a larger one, with the margins that keep their size when it is stretched.</summary>
public sealed class Picture
{
    /// <summary>Pictures are drawn with this many pixels for each unit, so that they stay sharp in a large window.</summary>
    public const float PixelsPerUnit = 2;

    public Picture(string name, SKImage image, SKRectI? part = null, Slices? slices = null)
    {
        Name = name;
        this.image = image;
        Part = part ?? new SKRectI(0, 0, image.Width, image.Height);
        Slices = slices;
        if (slices is not null)
            lattice = slices.ToLattice(Part);
    }

    internal Picture(string name, AtlasPage page, SKRectI part, Slices? slices = null)
    {
        Name = name;
        Part = part;
        Slices = slices;
        this.page = page;
        if (slices is not null)
            lattice = slices.ToLattice(part);
    }

    public string Name { get; }

    /// <summary>Its natural size in units, without what it draws beyond its edge.</summary>
    public Vector2 Size => new(Part.Width / PixelsPerUnit - 2 * Outset, Part.Height / PixelsPerUnit - 2 * Outset);

    /// <summary>How far shadows and ornaments reach beyond the rectangle that the picture fills.</summary>
    public float Outset => Slices is null ? 0 : Slices.Outset;

    public Slices? Slices { get; }

    internal SKImage Image => page is null ? image! : page.Image;

    /// <summary>It lies on one image with others.</summary>
    internal bool SharesItsImage => page is not null;

    internal SKRectI Part { get; }

    internal SKLattice Lattice => lattice;

    /// <summary>Known of large pictures that are not stretched.</summary>
    internal Cover? Cover { get; init; }

    internal Shrunk Shrunk => shrunk ??= new(Image);

    private readonly SKImage? image;
    private readonly AtlasPage? page;
    private readonly SKLattice lattice;
    private Shrunk? shrunk;
}
