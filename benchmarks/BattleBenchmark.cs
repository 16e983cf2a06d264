using System.Diagnostics;
using Newtonsoft.Json.Linq;
using Orvane.Tools;

namespace Benchmarks;

/// <summary>How many unit actions a second the battle engine carries out on one core, messages built.</summary>
public sealed class BattleBenchmark : IBenchmark
{
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(1.5);
    private static readonly TimeSpan Measured = TimeSpan.FromSeconds(3);

    public string Name => "battle";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        JObject[] snapshots = [.. SampleBattle.Names.Select(SampleBattle.ReadSnapshot)];
        Play(snapshots, WarmUp);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var (actions, elapsed) = Play(snapshots, Measured);
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        yield return new Figure("battle-actions", actions / elapsed.TotalSeconds, "actions/s");
        yield return new Figure("battle-memory", allocated / 1024.0 / actions, "KB/action");
    }

    private static (int actions, TimeSpan elapsed) Play(JObject[] snapshots, TimeSpan time)
    {
        var start = Stopwatch.GetTimestamp();
        var actions = 0;
        for (ulong seed = 1; Stopwatch.GetElapsedTime(start) < time; seed++)
            foreach (var snapshot in snapshots)
            foreach (var message in new SampleBattle(snapshot, seed).Play())
                if (message["data"]["info_type"].Text == "action")
                    actions++;
        return (actions, Stopwatch.GetElapsedTime(start));
    }
}
