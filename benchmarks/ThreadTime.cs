using System.Runtime.InteropServices;

namespace Benchmarks;

/// <summary>How long the calling thread was at work: on a busy machine a frame takes longer than that, since others have their turns in between.</summary>
internal static class ThreadTime
{
    public static TimeSpan Now
    {
        get
        {
            _ = clock_gettime(ofThread, out var time);
            return TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1e3);
        }
    }

    private const int ofThread = 3;

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out Time time);

    private readonly record struct Time(long Seconds, long Nanoseconds);
}
