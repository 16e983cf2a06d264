using System.Diagnostics;
using Newtonsoft.Json.Linq;
using Orvane.Tools;

namespace Benchmarks;

/// <summary>How many unit actions a second the battle engine carries out on one core, messages built.</summary>
public sealed class BattleBenchmark : IBenchmark
{
    private const int Rounds = 12;
    private static readonly TimeSpan Round = TimeSpan.FromSeconds(0.5);

    public string Name => "battle";

    /// <summary>The fastest round counts: in the first ones the code is still being compiled, and others use the machine as well.</summary>
    public IEnumerable<Figure> Measure(string[] arguments)
    {
        JObject[] snapshots = [.. SampleBattle.Names.Select(SampleBattle.ReadSnapshot)];
        double most = 0;
        double memory = 0;
        for (var round = 0; round < Rounds; round++)
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            var (actions, elapsed) = Play(snapshots);
            memory = (GC.GetAllocatedBytesForCurrentThread() - allocated) / 1024.0 / actions;
            most = Math.Max(most, actions / elapsed.TotalSeconds);
        }
        yield return new Figure("battle-actions", most, "actions/s");
        yield return new Figure("battle-memory", memory, "KB/action");
    }

    private static (int actions, TimeSpan elapsed) Play(JObject[] snapshots)
    {
        var start = Stopwatch.GetTimestamp();
        var actions = 0;
        for (ulong seed = 1; Stopwatch.GetElapsedTime(start) < Round; seed++)
            foreach (var snapshot in snapshots)
            foreach (var message in new SampleBattle(snapshot, seed).Play())
                if (message.data.info_type == "action")
                    actions++;
        return (actions, Stopwatch.GetElapsedTime(start));
    }
}
