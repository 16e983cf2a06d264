using System.Diagnostics;
using Client.Tests.ways.players;

namespace Benchmarks;

/// <summary>
/// Lets calm players spend an evening each, several at once, and tells whatever wasn't as it should be: <c>./bench wander [COUNT [FIRST-SEED]]</c>.
/// A count of 1 and the seed play one of them again.
/// </summary>
public sealed class WanderBenchmark : IBenchmark
{
    /// <summary>About ten minutes.</summary>
    private const int Evening = 5000;

    private const int Usual = 12;

    private readonly HashSet<string> known = [];

    public string Name => "wander";

    public bool OnlyByName => true;

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        int count = arguments.Length > 0 ? int.Parse(arguments[0]) : Usual;
        int first = arguments.Length > 1 ? int.Parse(arguments[1]) : 1;
        if (count == 1)
            Play(first);
        else
            Parallel.ForEach(
                Enumerable.Range(first, count),
                new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) },
                PlayAlone
            );
        yield return new Figure("wander-breaches", known.Count, "breaches");
    }

    private void Play(int seed)
    {
        using var player = new CalmPlayer(seed, breach => Tell(breach.What, breach.Details));
        player.Play(Evening);
        foreach (string request in player.Requests.Distinct().Order(StringComparer.Ordinal))
            Console.Error.WriteLine(request);
    }

    /// <summary>In a process of his own: the game has one session.</summary>
    private void PlayAlone(int seed)
    {
        var call = new ProcessStartInfo(Environment.ProcessPath!, ["wander", "1", $"{seed}"]) { RedirectStandardOutput = true };
        using var player = Process.Start(call)!;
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
    }

    /// <summary>Each once, with an empty line after it.</summary>
    private void Tell(string breach, IEnumerable<string> details)
    {
        lock (known)
            if (known.Add(breach))
                Console.WriteLine(string.Join('\n', [breach, .. details, ""]));
    }
}
