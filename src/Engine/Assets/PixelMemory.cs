namespace Engine;

/// <summary>Knows all pixels in memory and lets go of those that no screen shows any more, except for the newest few.</summary>
internal sealed class PixelMemory
{
    public long Bytes => all.Sum(static pixels => pixels.Bytes);

    public void Add(Pixels pixels)
    {
        pixels.LastShown = drawing;
        all.Add(pixels);
    }

    public void Shown(Pixels pixels) => pixels.LastShown = drawing;

    /// <summary>Frees what will hardly be needed again. Whoever shows it after all reads it again.</summary>
    public void LetGo(Pixels pixels)
    {
        if (!IsIdle(pixels) || pixels.TryRelease())
            all.Remove(pixels);
    }

    /// <summary>After each drawing.</summary>
    public void Tidy()
    {
        if (++drawing % between == 0 && IdleBytes() > mostIdle)
            Release();
    }

    /// <summary>Bytes of what is not shown that may stay: a place or two, and the icons of some lists.</summary>
    private const long mostIdle = 64 << 20;

    /// <summary>Drawings after which a picture counts as no longer shown.</summary>
    private const int patience = 90;
    private const int between = 30;

    private readonly List<Pixels> all = [];
    private long drawing;

    private bool IsIdle(Pixels pixels) => drawing - pixels.LastShown > patience;

    private long IdleBytes()
    {
        long bytes = 0;
        foreach (var pixels in all)
            if (IsIdle(pixels))
                bytes += pixels.Bytes;
        return bytes;
    }

    private void Release()
    {
        long kept = 0;
        foreach (var idle in all.Where(IsIdle).OrderByDescending(pixels => pixels.LastShown).ToList())
            if ((kept += idle.Bytes) > mostIdle)
                idle.TryRelease();
        // A page of small pictures does not come back: they find their places on another one.
        all.RemoveAll(static pixels => pixels is AtlasPage { IsReleased: true });
    }
}
