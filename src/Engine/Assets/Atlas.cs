using SkiaSharp;

namespace Engine;

/// <summary>Large images on which small pictures share a place, so that neighbours can be drawn with one call.</summary>
internal sealed class Atlas
{
    /// <summary>Larger pictures keep an image of their own.</summary>
    public const int LargestSide = 256;

    /// <summary>Copies a small picture onto a page.</summary>
    public (AtlasPage Page, SKRectI Part) Add(SKBitmap picture)
    {
        if (pages.Count == 0 || !pages[^1].TryAdd(picture, out var part))
        {
            pages.Add(new AtlasPage());
            pages[^1].TryAdd(picture, out part);
        }
        return (pages[^1], part);
    }

    private readonly List<AtlasPage> pages = [];
}

/// <summary>One image, filled row by row from the top.</summary>
internal sealed class AtlasPage
{
    /// <summary>The page as it is now; made anew after pictures were added.</summary>
    public SKImage Image
    {
        get
        {
            if (image is not null)
                return image;
            bitmap.NotifyPixelsChanged();
            return image = SKImage.FromBitmap(bitmap);
        }
    }

    public bool TryAdd(SKBitmap picture, out SKRectI part)
    {
        if (left + picture.Width + gap > side)
        {
            top += rowHeight;
            left = gap;
            rowHeight = 0;
        }
        part = SKRectI.Create(left, top, picture.Width, picture.Height);
        if (part.Bottom + gap > side)
            return false;
        using (var canvas = new SKCanvas(bitmap))
            canvas.DrawBitmap(picture, left, top, new SKSamplingOptions(SKFilterMode.Nearest), null);
        image = null;
        left += picture.Width + gap;
        rowHeight = Math.Max(rowHeight, picture.Height + gap);
        return true;
    }

    /// <summary>Transparent room between pictures, so that a shrunk one takes no colour from its neighbour.</summary>
    private const int gap = 4;
    private const int side = 1024;

    private readonly SKBitmap bitmap = new(side, side, SKColorType.Rgba8888, SKAlphaType.Premul);
    private SKImage? image;
    private int left = gap;
    private int top = gap;
    private int rowHeight;
}
