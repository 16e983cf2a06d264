using SkiaSharp;

namespace Engine;

/// <summary>
/// Pictures, figures and templates by path. What is missing is reported once, and a labelled placeholder takes its place:
/// no screen waits for ever.
/// </summary>
public sealed partial class AssetStore
{
    internal AssetStore(Stage stage, AssetFolders folders)
    {
        this.stage = stage;
        this.folders = folders;
        Pixels = new(stage.Post);
        atlas = new(Pixels, path => ToImage(PixelsAgain(path)), () => UsualShare <= half ? half : 1);
        wholes = new(Pixels, path => ToImage(PixelsAgain(path)), static () => 1);
    }

    /// <summary>
    /// While the graphics card's driver loads, for a tenth of a second, the system finds no function of any library. Those that the first pictures need
    /// are looked for before that, by making one.
    /// </summary>
    public static void FindFunctions()
    {
        var bitmap = new SKBitmap(new SKImageInfo(2, 2, SKColorType.Rgba8888, SKAlphaType.Premul, SKColorSpace.CreateSrgb()));
        // A colour space that is known already is given back, which takes a function of its own.
        _ = (bitmap.Info, bitmap.Info);
        Shrunk.Of(bitmap, 0.5f)!.Image.Dispose();
        ToImage(bitmap).Dispose();
    }

    public bool Has(string path) => folders.Find(path, ".png", ".webp", ".figure", ".json", ".txt", ".ogg") is not null;

    /// <summary>
    /// For what a template needs at once. One that is not loaded yet is read now; where frame follows frame, a large one has only its size at first, is
    /// read beside the main thread when it is to be shown, and appears a moment later.
    /// </summary>
    public Picture Picture(string path) =>
        pictures.TryGetValue(path, out var known) ? known
        : Pixels.FramesFollow && Unread(path) is { } unread ? pictures[path] = unread
        : Keep(path, Decode(path));

    public FigureSheet Figure(string path) => figures.TryGetValue(path, out var known) ? known : Keep(path, ReadFigure(path));

    /// <summary>The layers of a place. Null when there is none of that name.</summary>
    public SceneryPlan? Scenery(string path) =>
        folders.Find(path, ".json") is { } file ? Readable(file, () => SceneryPlan.Read(path, File.ReadAllBytes(file), this)) : null;

    /// <summary>Whether templates that are built from now on also say where a name fits two of their objects.</summary>
    public bool ReportsTwins { get; set; }

    public Template Template(string path) =>
        templates.TryGetValue(path, out var known) ? known : templates[path] = new Template(stage, path);

    /// <summary>
    /// Loads a picture without holding up the frame. One that is there already is handed over inside the call, and there is no handle;
    /// otherwise the call comes later, once, on the main thread, unless the handle is disposed before.
    /// </summary>
    public IDisposable? LoadPicture(string path, Action<Picture> done)
    {
        if (IsThere(path) && !IsWorthAnotherTry(path))
        {
            done(pictures[path]);
            return null;
        }
        var handle = new Request();
        loads++;
        Read(() =>
        {
            var decoded = Decode(path);
            stage.Post(() =>
            {
                loads--;
                var picture = Keep(path, decoded);
                if (!handle.IsCancelled)
                    done(picture);
            });
        });
        return handle;
    }

    /// <summary>What pictures and figures take in memory. Those that no screen shows any more are let go, except for the newest.</summary>
    public long BytesInMemory => Pixels.Bytes;

    /// <summary>Whether something is still on its way from the disk.</summary>
    public bool IsLoading => loads > 0;

    /// <summary>Forgets what is loaded; what is still shown stays with those who show it.</summary>
    public void Clear()
    {
        pictures.Clear();
        figures.Clear();
    }

    /// <summary>The stage has ended: frees all pixels now, whoever still refers to a picture. One that is shown after all is read again.</summary>
    internal void LetGoOfAll()
    {
        foreach (var newcomer in newcomers)
            newcomer.Pixels.TryRelease();
        newcomers.Clear();
        Pixels.LetGoOfAll();
        Clear();
    }

    /// <summary>
    /// For a display: hands over images that were read and will soon be shown, a little in each frame, so that their first showing finds them on the
    /// graphics card.
    /// </summary>
    /// <returns>Whether that took the frame's time: what is on the screen can stay for one more.</returns>
    public bool SendAhead(IGraphicsCard card) => Pixels.SendAhead(card);

    /// <summary>One scene is gone, and the next is not there yet.</summary>
    public void BeginScene() => Pixels.BeginScene();

    /// <summary>For a display at rest: what only past scenes have shown need not stay.</summary>
    public void ForgetPastScenes() => Pixels.ForgetPastScenes();

    internal PixelMemory Pixels { get; }

    private readonly Stage stage;
    private readonly AssetFolders folders;
    private int loads;
    private readonly Dictionary<string, Picture> pictures = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, FigureSheet> figures = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Template> templates = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> missing = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Pictures in whose place a plate stands.</summary>
    private readonly HashSet<string> plates = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>In a window that shows pictures at half their size, small ones lie on their pages like that: these take a quarter of the memory.</summary>
    private const float half = 0.5f;
    private readonly Atlas atlas;

    /// <summary>For small pictures that somebody has enlarged.</summary>
    private readonly Atlas wholes;

    private sealed class Request : IDisposable
    {
        public bool IsCancelled { get; private set; }

        public void Dispose() => IsCancelled = true;
    }

    internal List<ContentLine> ReadTemplate(string path, List<string> errors) =>
        folders.Find(path, ".txt") is { } file
            ? TemplateReader.ReadFile(file, errors)
            : throw new ContentException($"there is no template '{path}'");

    /// <summary>How large the window shows a picture that nothing enlarges, as a share of its pixels.</summary>
    internal float UsualShare
    {
        get => Volatile.Read(ref usualShare);
        set => Volatile.Write(ref usualShare, value);
    }

    private float usualShare = 1 / Engine.Picture.PixelsPerUnit;

    /// <summary>Loaded, and its pixels have not been let go.</summary>
    private bool IsThere(string path) => pictures.TryGetValue(path, out var known) && !known.Pixels.IsReleased;

    private bool IsFigureThere(string path) => figures.TryGetValue(path, out var known) && known.Image is not { IsReleased: true };

    /// <summary>Its file could not be read, and may be whole by now.</summary>
    private bool IsWorthAnotherTry(string path) => plates.Contains(path) && folders.Find(path, ".png", ".webp") is not null;

    private Picture Keep(string path, Decoded decoded)
    {
        bool replacesPlate = decoded.Bitmap is not null && plates.Remove(path);
        if (!replacesPlate && pictures.TryGetValue(path, out var known))
        {
            // Somebody else was faster; or its pixels had been let go, and these take their place.
            known.Cover ??= decoded.Cover;
            if (decoded.Bitmap is not null && known.Pixels is WholeImage { IsReleased: true } released)
                Refill(released, new(ToImage(decoded.Bitmap), decoded.Small));
            else if (decoded.Bitmap is not null && known.Pixels.IsReleased)
                Settle(known, ToImage(decoded.Bitmap));
            return known;
        }
        if (decoded.Bitmap is not { } bitmap)
        {
            ReportMissing(path);
            plates.Add(path);
            return pictures[path] = Placeholder.For(path);
        }
        if (Atlas.Takes(bitmap))
        {
            var size = bitmap.Info.Rect;
            var newcomer = new Picture(path, Alone(path, bitmap), size, decoded.Slices);
            newcomers.Add(newcomer);
            return pictures[path] = newcomer;
        }
        var whole = new SKRectI(0, 0, bitmap.Width, bitmap.Height);
        return pictures[path] = new Picture(path, Remember(path, bitmap, decoded.Small), whole, decoded.Slices) { Cover = decoded.Cover };
    }

    /// <summary>
    /// Small pictures that came lately. They move onto their page together, since it is made anew each time: with one a frame, as in a list
    /// that fills, that would take longer than all the rest.
    /// </summary>
    private readonly List<Picture> newcomers = [];
    private int drawingsWaited;

    /// <summary>Before each drawing.</summary>
    internal void SettleNewcomers()
    {
        const int enough = 16;
        const int longest = 30;
        if (newcomers.Count == 0 || (newcomers.Count < enough && ++drawingsWaited < longest))
            return;
        drawingsWaited = 0;
        // Neighbours of one height leave no gaps in their row.
        newcomers.Sort(static (one, other) => other.Part.Height.CompareTo(one.Part.Height));
        foreach (var picture in newcomers)
            Settle(picture, picture.Image);
        newcomers.Clear();
    }

    /// <summary>
    /// A small picture is shown larger than it lies on its page: all of it is read again, and finds another one. Where frame follows frame, that happens
    /// beside the main thread, and the smaller one serves until then.
    /// </summary>
    internal void Enlarge(Picture picture)
    {
        if (picture.IsEnlarged)
            return;
        picture.IsEnlarged = true;
        if (!Pixels.FramesFollow)
        {
            Come(PixelsAgain(picture.Name));
            return;
        }
        Readers.Run(() =>
        {
            var again = PixelsAgain(picture.Name);
            stage.Post(() => Come(again));
        });

        void Come(SKBitmap bitmap)
        {
            var size = bitmap.Info.Rect;
            picture.MoveTo((Alone(picture.Name, bitmap), size));
            newcomers.Add(picture);
        }
    }

    /// <summary>A small picture that has no page yet.</summary>
    private WholeImage Alone(string path, SKBitmap bitmap) => new(new(ToImage(bitmap)), () => new(ToImage(PixelsAgain(path))));

    private void Settle(Picture picture, SKImage image)
    {
        using (image)
            picture.MoveTo((picture.IsEnlarged ? wholes : atlas).Add(image));
        // Changed as it is, the graphics card needs the page anew: a dialog that shows one of its pictures should not have to wait for that.
        Pixels.Expect(picture.Pixels);
    }

    private WholeImage Remember(string path, SKBitmap bitmap, Shrunk.Made? small)
    {
        bool isShrunk = small is not null;
        var image = new WholeImage(new(ToImage(bitmap), small), () => ReadAgain(path, isShrunk)) { IsKept = stage.Styles.Shows(path) };
        Pixels.Expect(image);
        return image;
    }

    /// <summary>A large picture of which only the size was looked up. Null for those that must be there at once, and for small ones.</summary>
    private Picture? Unread(string path)
    {
        if (stage.Styles.Shows(path) || SizeOf(path) is not { } size || Atlas.Takes(size))
            return null;
        Picture? picture = null;
        var image = new WholeImage(() =>
        {
            var decoded = Decode(path);
            picture!.Cover = decoded.Cover;
            return new(ToImage(decoded.Bitmap ?? new SKBitmap(1, 1)), decoded.Small);
        });
        return picture = new Picture(path, image, SKRectI.Create(size));
    }

    /// <summary>The image takes the pixels over: they are gone when it is.</summary>
    private static SKImage ToImage(SKBitmap bitmap)
    {
        using (bitmap)
        {
            bitmap.SetImmutable();
            return SKImage.FromBitmap(bitmap);
        }
    }

    private ReadImage ReadAgain(string path, bool isShrunk)
    {
        var bitmap = PixelsAgain(path);
        var small = isShrunk ? Shrunk.Of(bitmap, UsualShare) : null;
        return new(ToImage(bitmap), small);
    }

    /// <summary>A file that vanished meanwhile leaves an empty picture.</summary>
    private SKBitmap PixelsAgain(string path) => ReadPixels(path).Bitmap is { } bitmap ? bitmap : new SKBitmap(1, 1);

    private void Refill(WholeImage released, ReadImage again)
    {
        released.Refill(again);
        Pixels.Expect(released);
    }

    private FigureSheet Keep(string path, FigureSheet sheet)
    {
        if (figures.TryGetValue(path, out var known))
        {
            if (known.Image is { IsReleased: true } released && sheet.Image is { } again)
                Refill(released, again.Pixels);
            return known;
        }
        if (sheet.Image is { } image)
            Pixels.Expect(image);
        ForgetIdleFigures();
        return figures[path] = sheet;
    }

    /// <summary>The clips of a figure stay when its picture has long been let go, and take 70 KB: an evening shows a hundred fighters and enemies.</summary>
    private void ForgetIdleFigures()
    {
        foreach (var (path, sheet) in figures)
            if (sheet.Image is { IsReleased: true } image)
            {
                figures.Remove(path);
                Pixels.LetGo(image);
            }
    }

    private FigureSheet ReadFigure(string path)
    {
        if (DecodeFigure(path) is { } figure)
            return figure;
        ReportMissing(path);
        return FigureSheet.Placeholder(path);
    }

    private FigureSheet? DecodeFigure(string path)
    {
        if (folders.Find(path, ".figure") is not { } description || ReadPixels(path).Bitmap is not { } bitmap)
            return null;
        // Figures are decoded on other threads too; the memory hears of them when they are kept.
        var small = Shrunk.Of(bitmap, UsualShare);
        var image = new WholeImage(new(ToImage(bitmap), small), () => ReadAgain(path, isShrunk: true)) { IsFigure = true };
        return Readable(description, () =>
        {
            using var file = File.OpenRead(description);
            return FigureSheet.Read(path, file, image);
        });
    }

    /// <summary>What a file describes; null when it is damaged, which is reported.</summary>
    private static T? Readable<T>(string file, Func<T?> read)
        where T : class
    {
        try
        {
            return read();
        }
        catch (Exception failure)
        {
            Log.Error($"'{file}' can't be read: {failure.Message}");
            return null;
        }
    }

    private void ReportMissing(string path)
    {
        if (missing.Add(path))
            Log.Error($"There is no picture or figure '{path}'; a placeholder takes its place.");
    }
}
