using SkiaSharp;

namespace Engine;

/// <summary>Knows all pixels in memory and lets go of those that no screen shows any more, except for the newest few.</summary>
/// <param name="post">Hands something over to the main thread.</param>
internal sealed class PixelMemory(Action<Action> post)
{
    public long Bytes => all.Sum(static pixels => pixels.Bytes);

    /// <summary>A display takes images ahead: what is not there yet can come with one of the next frames.</summary>
    public bool FramesFollow { get; private set; }

    /// <summary>How many there were.</summary>
    public long Drawings { get; private set; }

    /// <summary>Tells that an image was read, for the first time or again, and will be shown soon.</summary>
    public void Expect(Pixels pixels)
    {
        if (!all.Contains(pixels))
            all.Add(pixels);
        pixels.LastShown = Drawings;
        pixels.IsExpected = true;
        if (pixels is WholeImage image)
            image.LastEnlarged = image.EnlargedSince = Drawings;
        if (pixels is AtlasPage { IsFresh: true })
            return;
        pixels.IsFresh = true;
        coming.Enqueue((pixels, Errand.Show));
    }

    public void Shown(Pixels pixels)
    {
        pixels.LastShown = Drawings;
        pixels.IsExpected = pixels.IsFresh = false;
    }

    /// <summary>
    /// Whether it can be drawn now. Where frame follows frame, one that was let go is read beside the main thread, and appears when it is there.
    /// </summary>
    public bool IsReady(Pixels pixels)
    {
        if (!FramesFollow || !pixels.IsReleased)
            return true;
        if (pixels is WholeImage image)
            ReadAgain(image);
        return false;
    }

    /// <summary>
    /// Brings a small picture back whose page was let go. Where frame follows frame, each has time for a few of them: in a list of faces, some appear
    /// a moment later than the others.
    /// </summary>
    /// <returns>Whether it is there.</returns>
    public bool TryWake(Picture picture)
    {
        if (FramesFollow && picture.Original is { Pixels: AtlasPage { IsReleased: true }, Part: var part })
        {
            if (woken >= mostWoken)
                return false;
            woken += part.Width * part.Height;
        }
        picture.Wake();
        return true;
    }

    /// <summary>The whole of an image that is shown enlarged; until the graphics card has it, the smaller one serves.</summary>
    public Shrunk.Made Enlarged(WholeImage image)
    {
        if (image is { IsSoft: true, Shrunk.Ready: { } soft })
            return soft;
        if (Drawings - image.LastEnlarged > 1)
            image.EnlargedSince = Drawings;
        image.LastEnlarged = Drawings;
        if (!FramesFollow || image.IsWholeSent || image.Shrunk.Ready is not { } small)
            return image.Shrunk.Whole;
        image.IsGlimpsed =
            image.IsFigure && (long)small.Image.Width * small.Image.Height > portrait && Drawings - image.EnlargedSince < glimpse;
        if (image.IsGlimpsed)
            return small;
        if (image.IsSlim)
            ReadAgain(image);
        else if (!image.IsWholeWanted)
        {
            image.IsWholeWanted = true;
            coming.Enqueue((image, Errand.Enlarge));
        }
        return small;
    }

    /// <summary>Hands over the next few of those that will be shown soon.</summary>
    /// <returns>Whether it was one so large that the frame has time for nothing else.</returns>
    public bool SendAhead(IGraphicsCard card)
    {
        FramesFollow = true;
        long sent = 0;
        for (; coming.TryPeek(out var next); coming.Dequeue())
        {
            var (pixels, errand) = next;
            if (pixels.IsReleased || !IsDue(pixels, errand))
                continue;
            var (shown, isShownInManySizes) = pixels is WholeImage image ? ToShow(image, errand) : (pixels.Image, true);
            // The smaller sizes are made there too, one after the other.
            long work = (long)shown.Width * shown.Height * (isShownInManySizes ? 8 : 4);
            if (sent > 0 && sent + work > mostSent)
                break;
            sent += work;
            pixels.IsFresh = false;
            Hand(pixels, errand, shown, isShownInManySizes, card);
        }
        return sent > large;
    }

    /// <summary>Frees what will hardly be needed again. Whoever shows it after all reads it again.</summary>
    public void LetGo(Pixels pixels)
    {
        if (pixels.IsReleased || (IsIdle(pixels) && pixels.TryRelease()))
            all.Remove(pixels);
    }

    /// <summary>Frees everything, shown or not, except for what another thread is reading: that goes with the collector.</summary>
    public void LetGoOfAll()
    {
        all.RemoveAll(static pixels => pixels.TryRelease());
        coming.Clear();
    }

    /// <summary>What was shown until now belongs to a scene that is past.</summary>
    public void BeginScene() => sceneBegan = Drawings;

    /// <summary>
    /// Frees what only scenes that were left have shown: for a moment at which the present one has all that it needs. What it shows now and then stays.
    /// </summary>
    public void ForgetPastScenes()
    {
        foreach (var pixels in all)
            if (!pixels.IsExpected && pixels.LastShown < sceneBegan && IsIdle(pixels))
                pixels.TryRelease();
        ForgetReleasedPages();
    }

    /// <summary>After each drawing.</summary>
    public void Tidy()
    {
        woken = 0;
        if (++Drawings % between != 0)
            return;
        if (FramesFollow)
        {
            SlimDown();
            MoveTheRest();
        }
        if (IdleBytes() > mostIdle)
            Release();
    }

    /// <summary>Bytes of what is not shown that may stay: a place or two, and the icons of some lists.</summary>
    private const long mostIdle = 16 << 20;

    /// <summary>Bytes that a frame sends, or one image: each million takes a millisecond or more.</summary>
    private const long mostSent = 2 << 20;

    /// <summary>Bytes of an image that takes the whole frame.</summary>
    private const long large = 3 << 20;

    /// <summary>Pixels of small pictures that a frame reads itself: two faces, or all buttons of a dialog.</summary>
    private const int mostWoken = 2 * 200 * 200;

    /// <summary>Drawings after which a picture counts as no longer shown.</summary>
    private const int patience = 90;

    /// <summary>Pixels of a smaller figure whose whole takes several frames to reach the graphics card.</summary>
    private const long portrait = 1 << 20;

    /// <summary>Drawings in which nobody sees that a portrait is a little soft: it bursts onto the screen and is gone, as in a draw.</summary>
    private const int glimpse = 120;
    private const int between = 30;

    private readonly List<Pixels> all = [];
    private readonly Queue<(Pixels Pixels, Errand Errand)> coming = [];
    private int woken;
    private long sceneBegan;

    /// <summary>What something waits for the graphics card for.</summary>
    private enum Errand
    {
        /// <summary>An image will be shown soon. Once it was shown, copying it wins nothing more.</summary>
        Show,

        /// <summary>All of it is needed, since it is shown enlarged.</summary>
        Enlarge,

        /// <summary>An image was shown before its turn came: the copy in main memory can go.</summary>
        Move,
    }

    private static bool IsDue(Pixels pixels, Errand errand) =>
        errand switch
        {
            Errand.Enlarge => pixels is WholeImage { IsSlim: false },
            Errand.Move => pixels.CanMove,
            _ => pixels.IsFresh,
        };

    private void MoveTheRest()
    {
        if (coming.Count > 0)
            return;
        foreach (var pixels in all)
            if (pixels is { IsReleased: false, CanMove: true })
                coming.Enqueue((pixels, Errand.Move));
    }

    /// <summary>What can, moves; of the rest the card gets a copy.</summary>
    private static void Hand(Pixels pixels, Errand errand, SKImage shown, bool isShownInManySizes, IGraphicsCard card)
    {
        var enlarged = errand == Errand.Enlarge ? (WholeImage)pixels : null;
        enlarged?.IsWholeSent = true;
        bool canMove = enlarged?.CanMoveWhole ?? pixels.CanMove;
        if (!canMove || card.Move(shown, isShownInManySizes) is not { } moved)
            card.Send(shown, isShownInManySizes);
        else if (enlarged is null)
            pixels.MoveTo(moved);
        else
            enlarged.MoveWholeTo(moved);
    }

    private static (SKImage Image, bool IsShownInManySizes) ToShow(WholeImage image, Errand errand) =>
        errand == Errand.Enlarge ? (image.Shrunk.Whole.Image, image.IsFigure)
        : image.Shrunk.Ready is { } small ? (small.Image, image.IsFigure)
        : (image.Shrunk.Whole.Image, true);

    private void ReadAgain(WholeImage image)
    {
        if (image.IsBeingRead)
            return;
        image.IsBeingRead = true;
        Readers.Run(() =>
        {
            var again = image.ReadAgain();
            post(() =>
            {
                image.IsBeingRead = false;
                if (image is { IsReleased: false, IsSlim: false })
                    return;
                image.Refill(again);
                Expect(image);
            });
        });
    }

    private bool IsIdle(Pixels pixels) => Drawings - pixels.LastShown > patience && pixels is not WholeImage { IsKept: true };

    /// <summary>Of what nobody looks at closely, a quarter of the pixels is enough.</summary>
    private void SlimDown()
    {
        foreach (var pixels in all)
            if (pixels is WholeImage image && Drawings - image.LastEnlarged > patience)
            {
                image.IsGlimpsed = false;
                image.Slim();
            }
    }

    private long IdleBytes()
    {
        long bytes = 0;
        foreach (var pixels in all)
            if (IsIdle(pixels))
                bytes += pixels.Bytes;
        return bytes;
    }

    /// <summary>Pages of small pictures go last: each that is shown again holds up its frame, where a large one is read beside the main thread.</summary>
    private void Release()
    {
        var idle = all.Where(IsIdle).OrderBy(static pixels => pixels is WholeImage).ThenByDescending(static pixels => pixels.LastShown);
        long kept = 0;
        foreach (var pixels in idle.ToList())
            if ((kept += pixels.Bytes) > mostIdle)
                pixels.TryRelease();
        ForgetReleasedPages();
    }

    /// <summary>A page of small pictures does not come back: they find their places on another one.</summary>
    private void ForgetReleasedPages() => all.RemoveAll(static pixels => pixels is AtlasPage { IsReleased: true });
}
