using System.Diagnostics;
using Orvane.Core;

namespace Benchmarks;

/// <summary>From the command to the first picture, already built, against a bare program that opens a window and draws one picture.</summary>
public sealed class StartBenchmark : IBenchmark
{
    public string Name => "start";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        var gameTimes = new List<double>();
        var bareTimes = new List<double>();
        string game = Path.Combine(ContentFolders.Root, "play");
        for (int round = 0; round < rounds; round++)
        {
            gameTimes.Add(Time(game, "--leave-after-first-picture"));
            bareTimes.Add(Time(Environment.ProcessPath!, "bare-window"));
        }
        double gameMedian = gameTimes.Order().ElementAt(rounds / 2);
        double bareMedian = bareTimes.Order().ElementAt(rounds / 2);
        yield return new("start-time", gameMedian, "ms");
        yield return new("start-bare-time", bareMedian, "ms");
        yield return new("start-ratio", gameMedian / bareMedian, "times");
    }

    private const int rounds = 15;

    private static double Time(string program, string argument)
    {
        long start = Stopwatch.GetTimestamp();
        using var process = Process.Start(new ProcessStartInfo(program, argument) { RedirectStandardOutput = true })!;
        // Both programs write a line as soon as their picture is on the screen.
        if (process.StandardOutput.ReadLine() is not "shown")
            throw new InvalidOperationException($"{program} ended without a picture.");
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        process.WaitForExit();
        return time;
    }
}
