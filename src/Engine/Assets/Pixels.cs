using SkiaSharp;

namespace Engine;

/// <summary>An image in memory. What nobody has shown for a while is let go, and read again when somebody does.</summary>
internal abstract class Pixels
{
    public abstract SKImage Image { get; }

    public abstract long Bytes { get; }

    public bool IsReleased { get; protected set; }

    /// <summary>Counts whenever it looks different from before.</summary>
    public int Changes { get; protected set; }

    /// <summary>The drawing in which it was shown last.</summary>
    public long LastShown { get; set; }

    /// <summary>Read, and neither shown nor sent to the graphics card since then.</summary>
    public bool IsFresh { get; set; }

    /// <summary>False when it is in use on another thread.</summary>
    public abstract bool TryRelease();
}

/// <summary>An image as it was read, and the same in the size in which the window will show it.</summary>
internal readonly record struct ReadImage(SKImage Whole, Shrunk.Made? Small = null);

/// <summary>The image of a large picture, or of all parts of a figure.</summary>
/// <param name="read">Reads it again; none for what was not read from a file.</param>
internal sealed class WholeImage(ReadImage first, Func<ReadImage>? read = null) : Pixels
{
    public override SKImage Image
    {
        get
        {
            Wake();
            return image!;
        }
    }

    public override long Bytes => image is null ? 0 : (long)image.Width * image.Height * 4;

    public Shrunk Shrunk
    {
        get
        {
            Wake();
            return shrunk ??= new(image!);
        }
    }

    /// <summary>A figure's parts are shown in many sizes, and made smaller while they are drawn.</summary>
    public bool IsFigure { get; init; }

    /// <summary>Stays in memory, shown or not: a screen without its paper would be seen for a moment.</summary>
    public bool IsKept { get; init; }

    /// <summary>It is being read again on another thread.</summary>
    public bool IsBeingRead { get; set; }

    /// <summary>It is shown so large that the smaller one is too coarse, and waits for its turn.</summary>
    public bool IsWholeWanted { get; set; }

    /// <summary>The graphics card has all of it.</summary>
    public bool IsWholeSent
    {
        get;
        set
        {
            field = value;
            Changes++;
        }
    }

    public ReadImage Pixels => new(Image, Shrunk.Ready);

    /// <summary>Any thread may call it.</summary>
    public ReadImage ReadAgain() => read!();

    /// <summary>Takes pixels that were read beside the main thread, so that showing it needs no reading.</summary>
    public void Refill(ReadImage again)
    {
        image = again.Whole;
        shrunk = Sized(again);
        IsReleased = IsWholeWanted = IsWholeSent = false;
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

    private SKImage? image = first.Whole;
    private Shrunk? shrunk = Sized(first);

    private static Shrunk? Sized(ReadImage image) => image.Small is null ? null : new(image.Whole, image.Small);

    private void Wake()
    {
        if (image is null)
            Refill(read!());
    }
}
