/*
 * A seeded ImpatientPlayer plays in several moods, and the test fails if Play returns a fault, if
 * a fault is logged meanwhile, or if he saw no more than two different places.
 */
using Client.Tests.ways.players;
using Engine;

namespace Client.Tests.ways;

public class ImpatientPlayerTests
{
    /// <remarks><c>./bench taps</c> looks for faults among many more players.</remarks>
    [Theory]
    [InlineData(1, ImpatientPlayer.Mood.Prompt)]
    [InlineData(2, ImpatientPlayer.Mood.Late)]
    [InlineData(3, ImpatientPlayer.Mood.Refusing)]
    [InlineData(5, ImpatientPlayer.Mood.Refusing)]
    public void Whoever_taps_everything_at_once_never_gets_stuck(int seed, ImpatientPlayer.Mood mood)
    {
        var failures = new List<string>();
        // Set before the player is made, so that faults logged while he starts are collected too.
        Log.Output = (kind, text) =>
        {
            if (ImpatientPlayer.IsFault(kind, text))
                failures.Add(text);
        };
        using var player = new ImpatientPlayer(seed, mood);
        string? fault = player.Play(10_000);
        // Reports at most four lines: what Play returned, blank if that was null, then the first
        // three logged faults.
        Assert.True(fault is null && failures.Count == 0, string.Join("\n", failures.Take(3).Prepend(fault)));
        Assert.True(player.Visited.Distinct().Count() > 2, "He never left home.");
    }
}
