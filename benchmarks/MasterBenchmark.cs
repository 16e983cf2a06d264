/*
 * Builds one document of about 20 MB and times two ways of reading it into a MasterVO:
 * RecordBinder followed by Initialize, and JsonSerializer with its contract cut down to the keys
 * that RecordBinder knows. The very first load is a figure of its own; after it both readers take
 * turns and the shortest time of each counts. One more load, untimed, shows how much memory the
 * finished store holds.
 */
using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Orvane.VO;

namespace Benchmarks;

/// <summary>How long the master data takes to load, against the framework's own reader binding the same text to the same records.</summary>
public sealed class MasterBenchmark : IBenchmark
{
    private const int Size = 20_000_000;
    private const int Rounds = 15;

    public string Name => "master";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        var document = MasterDocument.OfSize(Size);
        var options = PlainObjects();
        var ours = TimeSpan.MaxValue;
        var plain = TimeSpan.MaxValue;

        // Has to stay ahead of the loop: it takes in one-time costs, such as compilation, that
        // later loads hardly repeat.
        var first = Time(() => Load(document));
        for (var round = 0; round < Rounds; round++)
        {
            plain = Shorter(plain, Time(() => JsonSerializer.Deserialize<MasterVO>(document, options)));
            ours = Shorter(ours, Time(() => Load(document)));
        }

        // Passing true collects garbage before reading, so the difference is what the store keeps
        // alive; KeepAlive stops it from being collected before the second reading.
        var before = GC.GetTotalMemory(true);
        var store = Load(document);
        var kept = GC.GetTotalMemory(true) - before;
        GC.KeepAlive(store);

        yield return new Figure("master-size", document.Length / 1e6, "MB");
        yield return new Figure("master-load-first", first.TotalMilliseconds, "ms");
        yield return new Figure("master-load", ours.TotalMilliseconds, "ms");
        yield return new Figure("master-plain", plain.TotalMilliseconds, "ms");
        yield return new Figure("master-kept", kept / 1e6, "MB");
        // Below 1 our reader is the faster: 40 ms against 50 ms gives 0.8.
        yield return new Figure("master-ratio", ours / plain, "x");
    }

    private static MasterVO Load(byte[] document)
    {
        var store = RecordBinder.Read<MasterVO>(document);
        store.Initialize();
        return store;
    }

    private static TimeSpan Time(Action action)
    {
        // Clears the previous run's garbage before the clock starts.
        GC.Collect();
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start);
    }

    private static TimeSpan Shorter(TimeSpan left, TimeSpan right) => left < right ? left : right;

    // Only the fields that both fill: without computed properties the framework's reader has no more to do than ours.
    private static JsonSerializerOptions PlainObjects()
    {
        var resolver = new DefaultJsonTypeInfoResolver();
        resolver.Modifiers.Add(type =>
        {
            if (type.Kind != JsonTypeInfoKind.Object)
                return;
            var keys = RecordBinder.KeysOf(type.Type);
            // Runs backwards because RemoveAt moves later properties down, and a forward loop
            // would skip some.
            for (var index = type.Properties.Count - 1; index >= 0; index--)
                if (!keys.Contains(type.Properties[index].Name))
                    type.Properties.RemoveAt(index);
        });
        return new JsonSerializerOptions { IncludeFields = true, TypeInfoResolver = resolver };
    }
}
