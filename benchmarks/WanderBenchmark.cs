using System.Diagnostics;
using Client.Tests.ways.players;

namespace Benchmarks;

/// <summary>
/// Lets calm players spend an evening each, several at once, and tells whatever wasn't as it should be: <c>./bench wander [COUNT [FIRST-SEED]]</c>.
/// A count of 1 and the seed play one of them again. At the end it names the requests that nobody had a reason to send.
/// </summary>
public sealed class WanderBenchmark : IBenchmark
{
    /// <summary>Deeds of about ten minutes.</summary>
    private const int Evening = 5000;

    private const int Usual = 12;

    /// <summary>Evenings that a player has spent here before, by his seed. One is new, and the ready player has none behind him.</summary>
    private static readonly int[] Pasts = [0, 0, 7, 0, 45];

    private readonly HashSet<string> breaches = [];
    private readonly HashSet<string> unasked = [];

    public string Name => "wander";

    public bool OnlyByName => true;

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        int count = arguments.Length > 0 ? int.Parse(arguments[0]) : Usual;
        int first = arguments.Length > 1 ? int.Parse(arguments[1]) : 1;
        foreach (int evenings in Enumerable.Range(first, count).Select(PastOf).Distinct())
            PlayedGame.Prepare(evenings);
        if (count == 1)
            Play(first);
        else
            Parallel.ForEach(
                Enumerable.Range(first, count),
                new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) },
                PlayAlone
            );
        foreach (string route in unasked.Order(StringComparer.Ordinal))
            Console.WriteLine($"{Never}{route}");
        yield return new Figure("wander-unasked", unasked.Count, "requests");
        yield return new Figure("wander-breaches", breaches.Count, "breaches");
    }

    private const string Never = "never asked: ";

    private void Play(int seed)
    {
        using var player = new CalmPlayer(seed, breach => Tell(breach.What, breach.Details), PlayedGame.After(PastOf(seed)));
        player.Play(Evening);
        unasked.UnionWith(player.Routes.Except(player.Requests).Where(static route => !Unasked.IsNobodys(route)));
    }

    /// <summary>In a process of his own: the game has one session.</summary>
    private void PlayAlone(int seed)
    {
        using var player = Start("wander", "1", $"{seed}");
        var breach = new List<string>();
        while (player.StandardOutput.ReadLine() is { } line)
        {
            if (line.Length > 0)
            {
                breach.Add(line);
                continue;
            }
            Tell(breach[0], breach.Skip(1));
            breach.Clear();
        }
        player.WaitForExit();
        if (player.ExitCode != 0)
            Tell($"The evening {seed} has broken off", [$"    exit code {player.ExitCode}"]);
        // What follows the last one.
        Note(breach.Where(static line => line.StartsWith(Never, StringComparison.Ordinal)).Select(static line => line[Never.Length..]));
    }

    private bool isFirst = true;

    private void Note(IEnumerable<string> never)
    {
        lock (unasked)
        {
            if (isFirst)
                unasked.UnionWith(never);
            else
                unasked.IntersectWith(never);
            isFirst = false;
        }
    }

    /// <summary>Each once, with an empty line after it.</summary>
    private void Tell(string breach, IEnumerable<string> details)
    {
        lock (breaches)
            if (breaches.Add(breach))
                Console.WriteLine(string.Join('\n', [breach, .. details, ""]));
    }

    private static int PastOf(int seed) => Pasts[seed % Pasts.Length];

    private static Process Start(params string[] arguments) =>
        Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;
}
