using System.Diagnostics;
using Client.Tests.ways.players;
using Engine;

namespace Benchmarks;

/// <summary>
/// Lets players tap everything at once, with the server in each mood in turn, and reports whoever gets stuck. Every fourth only fights. Every fourth is
/// calm, and clicks once, twice and three times: he reports each control where that isn't the same.
/// <c>./bench taps [COUNT [FIRST-SEED]]</c>; a count of 1 and the seed play one of them again.
/// </summary>
public sealed class TapsBenchmark : IBenchmark
{
    private const int Frames = 10_000;

    /// <summary>Of somebody who clicks twice.</summary>
    private const int Visits = 3;

    /// <summary>Evenings that he has played before, or none.</summary>
    private const int Past = 45;

    public string Name => "taps";

    public bool OnlyByName => true;

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        int count = arguments.Length > 0 ? int.Parse(arguments[0]) : 100;
        int first = arguments.Length > 1 ? int.Parse(arguments[1]) : 1;
        if (Enumerable.Range(first, count).Any(static seed => IsDoubleClicker(seed) && PastOf(seed) > 0))
            PlayedGame.Prepare(Past);
        int stuck = Enumerable.Range(first, count).Count(count == 1 ? GetsStuck : GetsStuckAlone);
        yield return new Figure("taps-players", count, "players");
        yield return new Figure("taps-stuck", stuck, "players");
    }

    /// <summary>In a process of his own: what the players before him leave behind would change his course.</summary>
    private static bool GetsStuckAlone(int seed)
    {
        var call = new ProcessStartInfo(Environment.ProcessPath!, ["taps", "1", $"{seed}"]) { RedirectStandardOutput = true };
        using var player = Process.Start(call)!;
        return !player.StandardOutput.ReadToEnd().Contains("taps-stuck 0", StringComparison.Ordinal);
    }

    private static bool IsDoubleClicker(int seed) => seed % 4 == 2;

    private static int PastOf(int seed) => seed % 8 == 2 ? Past : 0;

    private static bool GetsStuck(int seed) => IsDoubleClicker(seed) ? GoesAstray(seed) : Hurries(seed);

    private static bool GoesAstray(int seed)
    {
        var differences = new List<string>();
        Log.Output = static (_, _) => { };
        new ClickTrial(seed, differences.Add, PlayedGame.After(PastOf(seed))).Run(seed / 4 * Visits, Visits);
        Console.Error.WriteLine(
            $"seed {seed}, with double clicks: {(differences.Count == 0 ? "the same" : string.Join('\n', differences))}"
        );
        return differences.Count > 0;
    }

    private static bool Hurries(int seed)
    {
        var mood = (ImpatientPlayer.Mood)(seed % 3);
        string? failure = null;
        Log.Output = (kind, text) => failure ??= ImpatientPlayer.IsFault(kind, text) ? text : null;
        using var player = seed % 4 == 0 ? new HastyFighter(seed) : new ImpatientPlayer(seed, mood);
        failure = player.Play(Frames) is { } fault ? $"{fault}\nFirst error: {failure}" : failure;
        Console.Error.WriteLine(
            $"seed {seed}, {(player is HastyFighter ? "in battles" : mood)}: {failure ?? "went on: " + string.Join(' ', player.Visited)}"
        );
        return failure is not null;
    }
}
