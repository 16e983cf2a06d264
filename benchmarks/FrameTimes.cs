using System.Diagnostics;

namespace Benchmarks;

/// <summary>What many frames cost. What is created now and then is no fault; what every frame leaves behind is: hence the median.</summary>
public sealed record FrameTimes(double MedianTime, double SlowTime, double MedianAllocated, double AverageAllocated)
{
    public static FrameTimes Measure(int frames, Action frame)
    {
        var times = new double[frames];
        var allocated = new long[frames];
        for (int i = 0; i < frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            frame();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            allocated[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(times);
        Array.Sort(allocated);
        return new(times[frames / 2], times[frames * 99 / 100], allocated[frames / 2], allocated.Average());
    }
}
