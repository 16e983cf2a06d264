using Engine;
using Orvane.Core;
using Orvane.Tools;

namespace Benchmarks;

/// <summary>Scrolls a list of 10,000 fighters with their faces.</summary>
public sealed class ListBenchmark : IBenchmark
{
    public string Name => "list";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        var time = new ManualTime();
        using var window = new GameWindow(Name, 1136, 640) { WaitsForScreen = false };
        var stage = GameStart.CreateStage(time);
        PictureTaker.Show(stage, "Lists");
        var list = stage.Root.GetBelow<SampleUnitList>()!.CachedScrollRect;
        // All faces have been seen once, as after a moment's scrolling.
        Scroll(600);
        var frames = Scroll(600);
        yield return new("list-frame", frames.MedianTime, "ms");
        yield return new("list-slow-frame", frames.SlowTime, "ms");
        yield return new("list-allocated-bytes", frames.MedianAllocated, "bytes");

        FrameTimes Scroll(int count) => FrameTimes.Measure(count, () =>
            {
                list.Velocity = new(0, unitsInSecond);
                time.Advance(1.0 / 60);
                stage.Frame(window);
            });
    }

    private const float unitsInSecond = 900;
}
