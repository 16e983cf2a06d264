using System.Diagnostics;
using Engine;
using Orvane.Core;
using Orvane.Tools;

namespace Benchmarks;

/// <summary>
/// How long a frame of a scene, screen or dialog of the game takes: <c>./bench scene TapStart</c>, with the seconds that it plays behind it.
/// </summary>
public sealed class SceneBenchmark : IBenchmark
{
    public string Name => "scene";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        string name = arguments.FirstOrDefault("TapStart");
        int frames = arguments is [_, var seconds] && int.TryParse(seconds, out int asked) ? asked * 60 : 300;
        var time = new ManualTime();
        using var window = new GameWindow(name, 1136, 640) { WaitsForScreen = false };
        var stage = GameStart.CreateStage(time);
        PictureTaker.Show(stage, name);
        for (int frame = 0; frame < warmUp; frame++)
        {
            Frame();
            PictureTaker.AwaitAssets(stage);
        }

        var times = new double[frames];
        var allocated = new long[frames];
        for (int frame = 0; frame < frames; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            Frame();
            times[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            allocated[frame] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(times);
        Array.Sort(allocated);
        yield return new("scene-frame-time", times[frames / 2], "ms");
        yield return new("scene-slow-frame-time", times[frames * 99 / 100], "ms");
        // What is created now and then is no fault; what every frame leaves behind is.
        yield return new("scene-allocated-bytes", allocated[frames / 2], "bytes");
        yield return new("scene-allocated-on-average", allocated.Average(), "bytes");

        void Frame()
        {
            time.Advance(1.0 / 60);
            stage.Frame(window);
        }
    }

    private const int warmUp = 150;
}
