using Orvane.Core;

namespace Orvane.Util;

public static class Measure
{
    /// <summary>Does the work; in a development build it also tells how long that took, and how many bytes went through in a second.</summary>
    public static T Benchmark<T>(Func<T> work, int bytesize, string subject)
    {
        if (!App.IsDevelopmentBuild)
            return work();
        long begin = TimeProvider.System.GetTimestamp();
        var result = work();
        var taken = TimeProvider.System.GetElapsedTime(begin);
        string rate = bytesize > 0 ? $"{bytesize} bytes, {bytesize / 1024.0 / 1024.0 / taken.TotalSeconds:F2} Mb/s, " : "";
        Utils.Log($"{(subject.Length == 0 ? "" : $"[{subject}] ")}{rate}{taken.TotalMilliseconds:F0} milisec");
        return result;
    }
}
