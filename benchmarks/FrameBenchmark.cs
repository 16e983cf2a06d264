using System.Diagnostics;
using Engine;
using Orvane.Core;

namespace Benchmarks;

/// <summary>
/// The reference scene (200 turned pictures, 80 Japanese labels of which 10 change each frame, 10 masks, 16 figures of 12 parts) on our
/// layer, against a bare loop that draws the same as cleverly.
/// </summary>
public sealed class FrameBenchmark : IBenchmark
{
    public string Name => "frame";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        FontShelf.Shared.Folder = Path.Combine(ContentFolders.Content, "fonts");
        using var scene = new ReferenceScene();
        using var window = new GameWindow("frame", 1136, 640) { WaitsForScreen = false };
        var bare = new BareScene(scene);
        var ours = new StagedScene(scene);

        var oursTimes = new List<double>();
        var bareTimes = new List<double>();
        for (int round = 0; round < rounds; round++)
        {
            // In turns, so that a busy machine slows both.
            int first = round * framesInRound;
            oursTimes.Add(Time(frame => ours.Frame(window, first + frame)));
            bareTimes.Add(Time(frame => window.Show(canvas => bare.Draw(canvas, first + frame))));
        }
        double oursMedian = Median(oursTimes);
        double bareMedian = Median(bareTimes);
        yield return new("frame-time", oursMedian, "ms");
        yield return new("frame-bare-time", bareMedian, "ms");
        yield return new("frame-ratio", oursMedian / bareMedian, "times");
        yield return new("frame-allocated-bytes", ours.AllocatedAtRest(window), "bytes");
    }

    private const int rounds = 24;
    private const int framesInRound = 20;

    private static double Time(Action<int> draw)
    {
        long start = Stopwatch.GetTimestamp();
        for (int frame = 0; frame < framesInRound; frame++)
            draw(frame);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / framesInRound;
    }

    private static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
