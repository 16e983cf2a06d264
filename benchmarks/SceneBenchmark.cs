using System.Diagnostics;
using Engine;
using Orvane.Core;
using Orvane.Tools;

namespace Benchmarks;

/// <summary>How long a frame of a scene, screen or dialog of the game takes: <c>./bench scene TapStart</c></summary>
public sealed class SceneBenchmark : IBenchmark
{
    public string Name => "scene";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        string name = arguments.FirstOrDefault("TapStart");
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
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < frames; frame++)
        {
            long start = Stopwatch.GetTimestamp();
            Frame();
            times[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        double allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)frames;
        Array.Sort(times);
        yield return new("scene-frame-time", times[frames / 2], "ms");
        yield return new("scene-slow-frame-time", times[frames * 99 / 100], "ms");
        yield return new("scene-allocated-bytes", allocated, "bytes");

        void Frame()
        {
            time.Advance(1.0 / 60);
            stage.Frame(window);
        }
    }

    private const int warmUp = 150;
    private const int frames = 300;
}
