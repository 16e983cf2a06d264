/*
 * Plays many battles, each determined by a seed, and counts those with a fault. Without a mode,
 * Play spreads the seeds over up to four threads, while the calling thread watches for battles
 * that hang. With "screen" or "quests", PlayOnScreen plays them one after the other, each on a new
 * stage, and also keeps the longest rest. Faults go to the error output with their seed, so that
 * one can be played again.
 */
using System.Diagnostics;
using BattleServer.Tests;
using Engine;
using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Tests.Battles;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Tools;

namespace Benchmarks;

/// <summary>
/// Plays battles made up by chance and reports each that fails: <c>./bench soak [COUNT [FIRST-SEED]]</c>. A count of 1 and the seed play one
/// of them again. <c>./bench soak screen</c> plays them on the screen, <c>./bench soak quests</c> the game's quests, and tells for how long
/// nobody moved.
/// </summary>
public sealed class SoakBenchmark : IBenchmark
{
    private const int MostThreads = 4;
    private static readonly TimeSpan LongestBattle = TimeSpan.FromSeconds(60);

    public string Name => "soak";

    public bool OnlyByName => true;

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        // The mode word is split off, so the count and first seed that follow are read in the same
        // way as without it.
        if (arguments is ["screen" or "quests", .. var chosen])
        {
            // A null start means that no quest is given and the battle is left to ChanceBattle.
            foreach (var figure in PlayOnScreen(chosen, arguments[0] == "quests" ? QuestBattle : static (_) => null))
                yield return figure;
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

    private static IEnumerable<Figure> PlayOnScreen(string[] arguments, Func<int, JObject?> start)
    {
        var count = arguments.Length > 0 ? int.Parse(arguments[0]) : 100;
        var first = arguments.Length > 1 ? int.Parse(arguments[1]) : 1;
        var faults = 0;
        var longestRest = 0f;
        for (var seed = first; seed < first + count; seed++)
        {
            var (fault, rest) = PlayOnScreen(seed, start(seed));
            longestRest = Math.Max(longestRest, rest);
            if (fault is null)
                continue;
            faults++;
            Console.Error.WriteLine($"seed {seed}: {fault}");
        }
        yield return new Figure("soak-screen-faults", faults, "battles");
        yield return new Figure("soak-screen-longest-rest", longestRest, "s");
    }

    private static (string? Fault, float LongestRest) PlayOnScreen(int seed, JObject? start)
    {
        string? logged = null;
        // Keeps only the first error of this battle; later ones don't replace it.
        Log.Output = (kind, text) => logged ??= kind == LogKind.Error ? text : null;
        var time = new ManualTime();
        var stage = GameStart.CreateStage(time);
        GameStart.Begin(stage, "Dummy");
        // Each step is a sixtieth of a second of manual time, and assets are awaited, so loading
        // takes no time from the battle. Battles without a quest are automatic; of the quests,
        // only those with an even seed are.
        var battle = new ChanceBattle(seed, () =>
        {
            time.Advance(1.0 / 60);
            stage.Frame();
            PictureTaker.AwaitAssets(stage);
        }) { Start = start, IsAutomatic = start is null || seed % 2 == 0 };
        // A logged error makes the battle a fault even if the battle itself found none.
        var fault = battle.FindFault() ?? logged;
        stage.Quit();
        return (fault, battle.Rest.Longest);
    }

    /// <summary>One of the game's quests, with the party that the game recommends for it.</summary>
    private static JObject QuestBattle(int seed)
    {
        var masters = new MasterRows(ContentFolders.Content, DateTime.Now);
        var quests = masters
            .All("quest_masters")
            .Where(static quest => (QuestTarget)quest.Number("target_kind") == QuestTarget.Battle)
            .ToList();
        // Goes through the list in steps of seven: of 10 quests, seeds 1, 2 and 3 choose indices
        // 7, 4 and 1.
        var quest = quests[seed * 7 % quests.Count].Text("code");
        var parties = new SampleParties(masters).Recommended(quest, seed);
        return new BattleStart(masters).OfQuest(quest, new Participant(1, "頭首", parties), seed, DateTime.UnixEpoch).Records.Tree();
    }

    private static int Play(int first, int count)
    {
        // One below the first seed, because Interlocked.Increment returns the number after adding.
        var next = first - 1;
        var faults = 0;
        var players = Enumerable.Range(0, Math.Min(MostThreads, Environment.ProcessorCount)).Select(_ => new Player()).ToArray();
        foreach (var player in players)
        {
            player.Thread = new Thread(() =>
            {
                // The shared counter gives each seed to one thread only, and a thread that
                // finishes early simply takes the next. Each stops at its first number past the
                // end.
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
            // Wakes up every second to see how long this player's current battle has lasted. A
            // hanging one counts as a fault and its thread is given up; being a background thread,
            // it doesn't keep the process alive.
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

    /// <summary>
    /// What a playing thread and the watching thread share: the seed in play and when it began.
    /// </summary>
    private sealed class Player
    {
        private long begun = Stopwatch.GetTimestamp();

        public Thread Thread { get; set; } = null!;

        public int Seed { get; private set; }

        public TimeSpan Elapsed => Stopwatch.GetElapsedTime(Volatile.Read(ref begun));

        public void Begin(int seed)
        {
            Seed = seed;
            // Written after the seed, so that whoever reads the new time through Elapsed also sees
            // the seed that belongs to it.
            Volatile.Write(ref begun, Stopwatch.GetTimestamp());
        }
    }
}
