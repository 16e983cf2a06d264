using System.Diagnostics;
using BattleServer.Tests;
using Engine;
using Orvane.Core;
using Orvane.Tools;

namespace Benchmarks;

/// <summary>
/// Plays battles made up by chance and reports each that fails: <c>./bench soak [COUNT [FIRST-SEED]]</c>. A count of 1 and the seed play one
/// of them again.
/// </summary>
public sealed class SoakBenchmark : IBenchmark
{
    private const int MostThreads = 4;
    private static readonly TimeSpan LongestBattle = TimeSpan.FromSeconds(60);

    public string Name => "soak";

    public bool OnlyByName => true;

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        if (arguments is ["screen", .. var chosen])
        {
            yield return PlayOnScreen(chosen);
            yield break;
        }
        var count = arguments.Length > 0 ? int.Parse(arguments[0]) : 100_000;
        var first = arguments.Length > 1 ? int.Parse(arguments[1]) : 1;
        var start = Stopwatch.GetTimestamp();
        var faults = Play(first, count);
        yield return new Figure("soak-battles", count, "battles");
        yield return new Figure("soak-faults", faults, "battles");
        yield return new Figure("soak-time", Stopwatch.GetElapsedTime(start).TotalSeconds, "s");
    }

    private static Figure PlayOnScreen(string[] arguments)
    {
        var count = arguments.Length > 0 ? int.Parse(arguments[0]) : 100;
        var first = arguments.Length > 1 ? int.Parse(arguments[1]) : 1;
        var faults = 0;
        for (var seed = first; seed < first + count; seed++)
        {
            if (FindFaultOnScreen(seed) is not { } fault)
                continue;
            faults++;
            Console.Error.WriteLine($"seed {seed}: {fault}");
        }
        return new Figure("soak-screen-faults", faults, "battles");
    }

    private static string? FindFaultOnScreen(int seed)
    {
        string? logged = null;
        Log.Output = (level, text) => logged ??= level == LogLevel.Error ? text : null;
        var time = new ManualTime();
        var stage = GameStart.CreateStage(time);
        GameStart.Begin(stage, "Dummy");
        var battle = new ChanceBattle(seed, () =>
        {
            time.Advance(1.0 / 60);
            stage.Frame();
            PictureTaker.AwaitAssets(stage);
        });
        var fault = battle.FindFault() ?? logged;
        stage.Quit();
        return fault;
    }

    private static int Play(int first, int count)
    {
        var next = first - 1;
        var faults = 0;
        var players = Enumerable.Range(0, Math.Min(MostThreads, Environment.ProcessorCount)).Select(_ => new Player()).ToArray();
        foreach (var player in players)
        {
            player.Thread = new Thread(() =>
            {
                while (Interlocked.Increment(ref next) is var seed && seed < first + count)
                {
                    player.Begin(seed);
                    if (GeneratedBattle.FindFault(seed) is { } fault)
                    {
                        Interlocked.Increment(ref faults);
                        Console.Error.WriteLine($"seed {seed}: {fault}");
                    }
                }
            })
            {
                IsBackground = true,
            };
            player.Thread.Start();
        }
        foreach (var player in players)
        {
            while (!player.Thread.Join(1000))
            {
                if (player.Elapsed <= LongestBattle)
                    continue;
                Console.Error.WriteLine($"seed {player.Seed}: the battle hangs");
                faults++;
                break;
            }
        }
        return faults;
    }

    private sealed class Player
    {
        private long _begun = Stopwatch.GetTimestamp();

        public Thread Thread { get; set; } = null!;

        public int Seed { get; private set; }

        public TimeSpan Elapsed => Stopwatch.GetElapsedTime(Volatile.Read(ref _begun));

        public void Begin(int seed)
        {
            Seed = seed;
            Volatile.Write(ref _begun, Stopwatch.GetTimestamp());
        }
    }
}
