using System.Diagnostics;
using Orvane.Core;

namespace Benchmarks;

/// <summary>
/// From the command to the first picture and to the title that takes taps, already built, against a bare program that opens a window and
/// draws one picture.
/// </summary>
public sealed class StartBenchmark : IBenchmark
{
    public string Name => "start";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        var gameTimes = new List<double>();
        var answerTimes = new List<double>();
        var bareTimes = new List<double>();
        string game = Path.Combine(ContentFolders.Root, "play");
        for (int round = 0; round < rounds; round++)
        {
            var times = Time(game, "--leave-when-it-answers", "shown", "answers");
            gameTimes.Add(times[0]);
            answerTimes.Add(times[1]);
            bareTimes.Add(Time(Environment.ProcessPath!, "bare-window", "shown")[0]);
        }
        double gameMedian = gameTimes.Order().ElementAt(rounds / 2);
        double bareMedian = bareTimes.Order().ElementAt(rounds / 2);
        yield return new("start-time", gameMedian, "ms");
        yield return new("start-answer-time", answerTimes.Order().ElementAt(rounds / 2), "ms");
        yield return new("start-bare-time", bareMedian, "ms");
        yield return new("start-ratio", gameMedian / bareMedian, "times");
    }

    private const int rounds = 15;

    /// <summary>Milliseconds until the program writes each of these lines, as soon as that is on the screen.</summary>
    private static double[] Time(string program, string argument, params string[] lines)
    {
        long start = Stopwatch.GetTimestamp();
        using var process = Process.Start(new ProcessStartInfo(program, argument) { RedirectStandardOutput = true })!;
        var times = new double[lines.Length];
        for (int i = 0; i < lines.Length; i++)
        {
            if (process.StandardOutput.ReadLine() != lines[i])
                throw new InvalidOperationException($"{program} ended before '{lines[i]}'.");
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        process.WaitForExit();
        return times;
    }
}
