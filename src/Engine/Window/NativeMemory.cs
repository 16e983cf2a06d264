using System.Runtime.InteropServices;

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

    private const int trimThreshold = -1;
    private const int topPad = -2;
    private const int apartFrom = -3;

    [DllImport("libc")]
    private static extern int mallopt(int parameter, int value);

    [DllImport("libc")]
    private static extern int malloc_trim(nint kept);
}
