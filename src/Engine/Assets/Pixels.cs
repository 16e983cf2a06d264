using SkiaSharp;

namespace Engine;

/// <summary>An image in memory. What nobody has shown for a while is let go, and read again when somebody does.</summary>
internal abstract class Pixels
{
    public abstract SKImage Image { get; }

    public abstract long Bytes { get; }

    /// <summary>How many pixels the image has for each pixel of a picture on it: 0.5 where it is kept at half its size.</summary>
    public virtual float Share => 1;

    public bool IsReleased { get; protected set; }

    /// <summary>Counts whenever it looks different from before.</summary>
    public int Changes { get; protected set; }

    /// <summary>The drawing in which it was shown last.</summary>
    public long LastShown { get; set; }

    /// <summary>Read for a screen that is still to come.</summary>
    public bool IsExpected { get; set; }

    /// <summary>Read, and neither shown nor sent to the graphics card since then.</summary>
    public bool IsFresh { get; set; }

    /// <summary>Whether it is needed on the graphics card alone, and still lies in main memory.</summary>
    public abstract bool CanMove { get; }

    /// <summary>Puts the copy on the graphics card in the place of the image in main memory, which goes.</summary>
    public abstract void MoveTo(SKImage onCard);

    /// <summary>False when it is in use on another thread.</summary>
    public abstract bool TryRelease();
}

/// <summary>An image as it was read, and the same in the size in which the window will show it.</summary>
internal readonly record struct ReadImage(SKImage Whole, Shrunk.Made? Small = null);

/// <summary>The image of a large picture, or of all parts of a figure.</summary>
/// <param name="read">Reads it again; none for what was not read from a file.</param>
internal sealed class WholeImage(ReadImage first, Func<ReadImage>? read = null) : Pixels
{
    /// <summary>Is as if it had been let go: it is read when somebody shows it.</summary>
    public WholeImage(Func<ReadImage> read)
        : this(default(ReadImage), read) => IsReleased = true;

    /// <summary>Whoever asks for it needs all of it, and will again.</summary>
    public override SKImage Image
    {
        get
        {
            isWholeNeeded = true;
            Wake();
            return image!;
        }
    }

    public override long Bytes => (image ?? shrunk?.Ready?.Image) is { } held ? (long)held.Width * held.Height * 4 : 0;

    public Shrunk Shrunk
    {
        get
        {
            if (shrunk is null)
                Wake();
            return shrunk ??= new(image!);
        }
    }

    /// <summary>A figure's parts are shown in many sizes, and made smaller while they are drawn.</summary>
    public bool IsFigure { get; init; }

    /// <summary>Stays in memory, shown or not: a screen without its paper would be seen for a moment.</summary>
    public bool IsKept
    {
        get => field || Keepers > 0;
        init;
    }

    /// <summary>How many figures want it to stay.</summary>
    public int Keepers { get; set; }

    /// <summary>Glow and weather look the same from near: the smaller one serves in every size.</summary>
    public bool IsSoft { get; set; }

    /// <summary>Whether the image is shown larger than it looks good, for the moment.</summary>
    public bool IsCoarse => IsGlimpsed || shrunk is { IsCoarse: true };

    /// <summary>Whether the image has been enlarged for so short a time that the smaller one serves.</summary>
    public bool IsGlimpsed { get; set; }

    /// <summary>Only the smaller one is left: the whole is read again when somebody comes close.</summary>
    public bool IsSlim => image is null && shrunk is not null;

    /// <summary>The drawing in which more than the smaller one was asked for last.</summary>
    public long LastEnlarged { get; set; }

    /// <summary>The first of the drawings in a row in which it was.</summary>
    public long EnlargedSince { get; set; }

    /// <summary>Whether the image is being read again on another thread.</summary>
    public bool IsBeingRead { get; set; }

    /// <summary>Whether the image is shown so large that the smaller one is too coarse, and the whole one waits for its turn.</summary>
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

    public ReadImage Pixels
    {
        get
        {
            Wake();
            return new(image!, Shrunk.Ready);
        }
    }

    public override bool CanMove => shrunk is { Ready.IsOnCard: false };

    public override void MoveTo(SKImage onCard) => shrunk!.MoveTo(onCard);

    /// <summary>Whether nobody needs all of it in main memory.</summary>
    public bool CanMoveWhole => read is not null && !isWholeNeeded && shrunk is { IsBusy: false };

    /// <summary>Puts the copy of the whole image on the graphics card in the place of the one in main memory, which goes.</summary>
    public void MoveWholeTo(SKImage onCard)
    {
        shrunk!.MoveWholeTo(onCard);
        image!.Dispose();
        image = onCard;
    }

    /// <summary>Any thread may call it.</summary>
    public ReadImage ReadAgain() => read!();

    /// <summary>Takes pixels that were read beside the main thread, so that showing it needs no reading.</summary>
    public void Refill(ReadImage again)
    {
        shrunk?.Dispose();
        image = again.Whole;
        shrunk = Sized(again);
        IsReleased = IsWholeWanted = IsWholeSent = false;
    }

    public override bool TryRelease()
    {
        if (read is null || IsReleased || shrunk is { IsBusy: true })
            return false;
        shrunk?.Dispose();
        shrunk = null;
        image?.Dispose();
        image = null;
        return IsReleased = true;
    }

    /// <summary>Lets go of all but the smaller one, where that is enough.</summary>
    public void Slim()
    {
        if (read is null || image is null || isWholeNeeded || shrunk is not { Ready: not null, IsBusy: false })
            return;
        shrunk.ForgetWhole();
        image.Dispose();
        image = null;
        IsWholeWanted = false;
        if (IsWholeSent)
            IsWholeSent = false;
    }

    private SKImage? image = first.Whole;
    private Shrunk? shrunk = Sized(first);
    private bool isWholeNeeded;

    private static Shrunk? Sized(ReadImage image) => image.Small is null ? null : new(image.Whole, image.Small);

    private void Wake()
    {
        if (image is null)
            Refill(read!());
    }
}
