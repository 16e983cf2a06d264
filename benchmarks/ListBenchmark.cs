using Orvane.Tools;

namespace Benchmarks;

/// <summary>Scrolls a list of 10,000 fighters with their faces.</summary>
public sealed class ListBenchmark : IBenchmark
{
    public string Name => "list";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        using var sample = new PlayedSample("Lists");
        var list = sample.Stage.Root.GetBelow<SampleUnitList>()!.CachedScrollRect;
        // All faces have been seen once, as after a moment's scrolling.
        sample.Scroll(list, frames: 600);
        var frames = sample.Scroll(list, frames: 600);
        yield return new("list-frame", frames.MedianTime, "ms");
        yield return new("list-slow-frame", frames.SlowTime, "ms");
        yield return new("list-allocated-bytes", frames.MedianAllocated, "bytes");
    }
}
