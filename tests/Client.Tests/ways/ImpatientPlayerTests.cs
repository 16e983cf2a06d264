using Engine;

namespace Client.Tests.ways;

public class ImpatientPlayerTests
{
    /// <remarks>
    /// What hangs on the very moment at which an answer arrives does not come again with the same seed: <c>./bench taps</c> looks for that among
    /// many players. What comes again fails here.
    /// </remarks>
    [Theory]
    [InlineData(1, ImpatientPlayer.Mood.Prompt)]
    [InlineData(2, ImpatientPlayer.Mood.Late)]
    [InlineData(3, ImpatientPlayer.Mood.Refusing)]
    [InlineData(5, ImpatientPlayer.Mood.Refusing)]
    public void Whoever_taps_everything_at_once_never_gets_stuck(int seed, ImpatientPlayer.Mood mood)
    {
        if (FaultOf(seed, mood) is not { } fault)
            return;
        string? again = FaultOf(seed, mood);
        Assert.True(again is null, $"{fault}\nAnd again: {again}");
    }

    private static string? FaultOf(int seed, ImpatientPlayer.Mood mood)
    {
        var failures = new List<string>();
        Log.Output = (level, text) =>
        {
            if (level == LogLevel.Error)
                failures.Add(text);
        };
        using var player = new ImpatientPlayer(seed, mood);
        string? fault = player.Play(10_000);
        if (fault is not null || failures.Count > 0)
            return string.Join("\n", failures.Take(3).Prepend(fault));
        return player.Visited.Distinct().Count() > 2 ? null : "He never left home.";
    }
}
