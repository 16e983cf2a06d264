using System.Diagnostics;
using Client.Tests.ways.players;
using Engine;

namespace Benchmarks;

/// <summary>
/// Lets players tap everything at once, with the server in each mood in turn, and reports whoever gets stuck. Every fourth only fights.
/// <c>./bench taps [COUNT [FIRST-SEED]]</c>; a count of 1 and the seed play one of them again.
/// </summary>
public sealed class TapsBenchmark : IBenchmark
{
    private const int Frames = 10_000;

    public string Name => "taps";

    public bool OnlyByName => true;

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        int count = arguments.Length > 0 ? int.Parse(arguments[0]) : 100;
        int first = arguments.Length > 1 ? int.Parse(arguments[1]) : 1;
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

    private static bool GetsStuck(int seed)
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
