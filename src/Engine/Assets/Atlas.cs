using SkiaSharp;

namespace Engine;

/// <summary>Large images on which small pictures share a place, so that neighbours can be drawn with one call.</summary>
/// <param name="read">Reads a picture again whose page was let go.</param>
/// <param name="share">Pixels of a new page for each of a picture.</param>
internal sealed class Atlas(PixelMemory memory, Func<string, SKImage> read, Func<float> share)
{
    /// <summary>Larger pictures keep an image of their own.</summary>
    public const int LargestSide = 256;

    public static bool Takes(SKBitmap picture) => Takes(picture.Info.Size);

    public static bool Takes(SKSizeI size) => Math.Max(size.Width, size.Height) <= LargestSide;

    /// <summary>Copies a small picture onto a page.</summary>
    public (AtlasPage Page, SKRectI Part) Add(SKImage picture)
    {
        if (newest is null or { IsReleased: true } || !newest.TryAdd(picture, out var part))
        {
            newest?.Close();
            memory.Expect(newest = new AtlasPage(this, share()));
            newest.TryAdd(picture, out part);
        }
        return (newest, part);
    }

    /// <summary>A new place for a picture whose page was let go.</summary>
    public (AtlasPage Page, SKRectI Part) AddAgain(string name)
    {
        using var picture = read(name);
        return Add(picture);
    }

    private AtlasPage? newest;
}

/// <summary>One image, filled row by row from the top.</summary>
internal sealed class AtlasPage(Atlas atlas, float share) : Pixels
{
    public Atlas Atlas => atlas;

    /// <summary>The page as it is now; made anew after pictures were added. It shares the page's memory: nothing is copied.</summary>
    public override SKImage Image
    {
        get
        {
            if (image is not null)
                return image;
            // Left to the collector, the images of a filling page would pile up; whoever drew the last but one has long finished.
            old?.Dispose();
            old = replaced;
            replaced = null;
            return image = SKImage.FromPixels(bitmap.PeekPixels());
        }
    }

    public override float Share => share;

    public override long Bytes => IsReleased ? 0 : width * height * 4;

    public override bool CanMove => isFull && !isOnCard;

    public override void MoveTo(SKImage onCard)
    {
        Free();
        image = onCard;
        isOnCard = true;
    }

    /// <summary>Marks the page as full, since it has no room for the next picture.</summary>
    public void Close() => isFull = true;

    /// <param name="part">Its place, counted in pixels of pictures.</param>
    public bool TryAdd(SKImage picture, out SKRectI part)
    {
        var taken = new SKSizeI((int)MathF.Ceiling(picture.Width * share), (int)MathF.Ceiling(picture.Height * share));
        if (left + taken.Width + gap > width)
        {
            top += rowHeight;
            left = gap;
            rowHeight = 0;
        }
        part = SKRectI.Create((int)(left / share), (int)(top / share), picture.Width, picture.Height);
        if (top + taken.Height + gap > height)
            return false;
        using (var canvas = new SKCanvas(bitmap))
            canvas.DrawImage(
                picture,
                SKRect.Create(left, top, picture.Width * share, picture.Height * share),
                new SKSamplingOptions(share == 1 ? SKFilterMode.Nearest : SKFilterMode.Linear),
                copying
            );
        if (image is not null)
            (replaced, image) = (image, null);
        left += taken.Width + gap;
        rowHeight = Math.Max(rowHeight, taken.Height + gap);
        return true;
    }

    public override bool TryRelease()
    {
        Free();
        return IsReleased = true;
    }

    /// <summary>Transparent room between pictures, so that a shrunk one takes no colour from its neighbour.</summary>
    private const int gap = 4;

    /// <summary>Whenever a picture has been added, the graphics card needs all of it anew: hence not higher.</summary>
    private const int height = 512;
    private const int width = 1024;

    /// <summary>Half a pixel at the edge of a picture that is made smaller stays half a pixel.</summary>
    private static readonly SKPaint copying = new() { IsAntialias = true };

    private readonly SKBitmap bitmap = new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
    private SKImage? image;
    private SKImage? replaced;
    private SKImage? old;
    private bool isFull;
    private bool isOnCard;
    private int left = gap;
    private int top = gap;
    private int rowHeight;

    private void Free()
    {
        foreach (var made in new[] { old, replaced, image })
            made?.Dispose();
        old = replaced = image = null;
        bitmap.Dispose();
    }
}
