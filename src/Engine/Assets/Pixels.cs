using SkiaSharp;

namespace Engine;

/// <summary>An image in memory. What nobody has shown for a while is let go, and read again when somebody does.</summary>
internal abstract class Pixels
{
    public abstract SKImage Image { get; }

    public abstract long Bytes { get; }

    public bool IsReleased { get; protected set; }

    /// <summary>The drawing in which it was shown last.</summary>
    public long LastShown { get; set; }

    /// <summary>False when it is in use on another thread.</summary>
    public abstract bool TryRelease();
}

/// <summary>The image of a large picture, or of all parts of a figure.</summary>
/// <param name="read">Reads it again; none for what was not read from a file.</param>
/// <param name="small">The same in the size in which the window will show it.</param>
internal sealed class WholeImage(SKImage first, Func<SKImage>? read = null, Shrunk.Made? small = null) : Pixels
{
    public override SKImage Image
    {
        get
        {
            if (image is null)
            {
                image = read!();
                IsReleased = false;
            }
            return image;
        }
    }

    public override long Bytes => image is null ? 0 : (long)image.Width * image.Height * 4;

    public Shrunk Shrunk => shrunk ??= new(Image);

    /// <summary>Takes pixels that were read beside the main thread, so that showing it needs no reading.</summary>
    public void Refill(SKImage again, Shrunk.Made? small)
    {
        image = again;
        shrunk = new(again, small);
        IsReleased = false;
    }

    public override bool TryRelease()
    {
        if (read is null || image is null || shrunk is { IsBusy: true })
            return false;
        shrunk?.Dispose();
        shrunk = null;
        image.Dispose();
        image = null;
        return IsReleased = true;
    }

    private SKImage? image = first;
    private Shrunk? shrunk = small is null ? null : new(first, small);
}
