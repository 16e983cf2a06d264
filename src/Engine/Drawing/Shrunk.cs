using SkiaSharp;

namespace Engine;

/// <summary>
/// A large picture in just the size in which the window shows it. Drawing that is a fifth faster than shrinking the picture in every frame.
/// It is made beside the main thread, and only when the size has stayed the same for a while.
/// </summary>
/// <param name="first">Was made while the picture was read.</param>
internal sealed class Shrunk(SKImage whole, Shrunk.Made? first = null) : IDisposable
{
    /// <summary>
    /// The picture for that share of its size; null when there is none that is fine enough. While a camera moves, the last one serves: to hand the whole
    /// picture to the graphics card costs several frames.
    /// </summary>
    public Made? At(float share)
    {
        TakeNext();
        if (MathF.Abs(share - asked) > same)
        {
            serves &= share < asked * leap;
            (asked, timesAsked) = (share, 0);
        }
        if (++timesAsked >= patience && share is > 0 and <= largest && !isBusy && !Fits(share))
        {
            // To make another, the whole must come back first.
            if (isForgotten)
                return null;
            Prepare(share);
        }
        serves = For(share) is not null || serves && timesAsked < lasting;
        return serves ? ready : null;
    }

    /// <summary>What it serves is too small for how it is shown.</summary>
    public bool IsCoarse => serves && For(asked) is null;

    /// <summary>The image that is there already, if it is fine enough: for parts that are shown in many sizes no other is made.</summary>
    public Made? For(float share) => ready is { } made && IsFine(made.Share, share) ? made : null;

    /// <summary>Whether what was made for one size can be shown in another.</summary>
    public static bool IsFine(float made, float shown) => shown < made * finest;

    /// <summary>Whether it can be drawn as it is, without being made smaller smoothly.</summary>
    public static bool IsExact(Made made, float share) => share > made.Share * coarsest;

    public Made? Ready => ready;

    public Made Whole { get; private set; } = new(whole, 1);

    /// <summary>
    /// For a picture that was just read, beside the main thread: its first showing then costs no more than the others. Null when the window is so
    /// large that it will need the whole one.
    /// </summary>
    public static Made? Of(SKBitmap picture, float share)
    {
        if (share is > largest or <= 0)
            return null;
        using var pixels = picture.PeekPixels();
        using var whole = SKImage.FromPixels(pixels);
        return new(Shrink(whole, share), share);
    }

    /// <summary>The whole picture goes, and this one serves alone.</summary>
    public void ForgetWhole()
    {
        isForgotten = true;
        ForgetOutdated();
    }

    /// <summary>Puts the copy on the graphics card in the place of the whole picture. No other size can be made from there.</summary>
    public void MoveWholeTo(SKImage onCard)
    {
        Whole = new(onCard, 1) { IsOnCard = true };
        isForgotten = true;
    }

    /// <summary>Puts the copy on the graphics card in the place of the image in main memory, which goes.</summary>
    public void MoveTo(SKImage onCard)
    {
        ready!.Image.Dispose();
        ready = new(onCard, ready.Share) { IsOnCard = true };
    }

    /// <summary>The whole picture is being read on another thread.</summary>
    public bool IsBusy => isBusy;

    public void Dispose()
    {
        ForgetOutdated();
        ready?.Image.Dispose();
        next?.Image.Dispose();
    }

    internal sealed record Made(SKImage Image, float Share)
    {
        /// <summary>Whether the image lies in the graphics card's memory, and no longer in main memory.</summary>
        public bool IsOnCard { get; init; }
    }

    private const float largest = 0.75f;

    /// <summary>How much smaller or larger than it was made the picture may be shown as it is.</summary>
    private const float coarsest = 0.6f;
    private const float finest = 1.3f;

    /// <summary>Shares that differ by less are one.</summary>
    private const float same = 1e-4f;

    /// <summary>Frames in which the size must stay the same.</summary>
    private const int patience = 20;

    /// <summary>Frames after which an enlarged picture is there to be looked at, and not just passed on a camera's way.</summary>
    private const int lasting = 90;

    /// <summary>No camera comes so much closer within a frame: something else shows the picture, large from the start.</summary>
    private const float leap = 2;

    private Made? ready = first;

    /// <summary>Was made on another thread, and takes its place when it is looked for.</summary>
    private volatile Made? next;

    /// <summary>Stays until the frame that may still draw it has ended.</summary>
    private Made? outdated;
    private volatile bool isBusy;
    private bool isForgotten;
    private float asked;
    private int timesAsked;
    private bool serves;

    private bool Fits(float share) => ready is { } made && MathF.Abs(share - made.Share) <= same;

    private void Prepare(float share)
    {
        isBusy = true;
        Readers.Run(() =>
        {
            next = new(Shrink(whole, share), share);
            isBusy = false;
        });
    }

    private void TakeNext()
    {
        if (next is not { } made)
            return;
        ForgetOutdated();
        (outdated, ready, next) = (ready, made, null);
    }

    private void ForgetOutdated()
    {
        outdated?.Image.Dispose();
        outdated = null;
    }

    private static SKImage Shrink(SKImage whole, float share)
    {
        var size = new SKImageInfo(
            (int)MathF.Ceiling(whole.Width * share),
            (int)MathF.Ceiling(whole.Height * share),
            SKColorType.Rgba8888,
            SKAlphaType.Premul
        );
        using var bitmap = new SKBitmap(size);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Scale(share);
            using var paint = new SKPaint { BlendMode = SKBlendMode.Src };
            // At half its size each pixel is the mean of four, as it is without mipmaps: that takes a tenth of the time.
            var mipmaps = share == 0.5f ? SKMipmapMode.None : SKMipmapMode.Linear;
            canvas.DrawImage(whole, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, mipmaps), paint);
        }
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }
}
