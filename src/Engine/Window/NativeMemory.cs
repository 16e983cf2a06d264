using System.Runtime.InteropServices;
using SkiaSharp;
using Memory = System.Runtime.InteropServices.NativeMemory;

namespace Engine;

/// <summary>
/// Drawing takes and gives back memory all the time, and the C library would return it to the system and ask for it again in each frame.
/// That alone took three quarters of a busy frame. Pictures lie apart from all that: those that are let go return to the system at once,
/// where the library would else begin to keep their room for itself.
/// </summary>
internal static class NativeMemory
{
    public static void KeepBetweenFrames()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            mallopt(topPad, 1 << 20);
            mallopt(trimThreshold, 64 << 20);
            mallopt(apartFrom, 128 << 10);
            // Each of forty threads would keep a store of its own, and what is free in one helps no other.
            mallopt(mostStores, 2);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, which has its own ways.
        }
    }

    /// <summary>Returns all that is free to the system. It takes some milliseconds, and is meant for another thread than the one that draws.</summary>
    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            malloc_trim(0);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library gives it back by itself.
        }
    }

    /// <summary>
    /// An image to be filled, with anything in it yet. Large ones lie in large pages: to get as many small ones took longer than to read the picture.
    /// </summary>
    public static unsafe SKBitmap Bitmap(SKImageInfo info)
    {
        if (!OperatingSystem.IsLinux() || info.BytesSize64 < largePage)
            return new SKBitmap(info);
        var size = (nuint)info.BytesSize64;
        void* room = Memory.AlignedAlloc(size, largePage);
        try
        {
            // The rest would fill a whole page of its own.
            _ = madvise((nint)room, size - size % largePage, inLargePages);
        }
        catch (Exception failure) when (failure is DllNotFoundException or EntryPointNotFoundException)
        {
            // It stays with the small ones.
        }
        var bitmap = new SKBitmap();
        bitmap.InstallPixels(info, (nint)room, info.RowBytes, static (room, _) => Memory.AlignedFree((void*)room));
        return bitmap;
    }

    private const int largePage = 2 << 20;
    private const int inLargePages = 14;

    private const int trimThreshold = -1;
    private const int topPad = -2;
    private const int apartFrom = -3;
    private const int mostStores = -8;

    [DllImport("libc")]
    private static extern int mallopt(int parameter, int value);

    [DllImport("libc")]
    private static extern int malloc_trim(nint kept);

    [DllImport("libc")]
    private static extern int madvise(nint begin, nuint length, int advice);
}
