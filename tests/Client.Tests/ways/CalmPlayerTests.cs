/*
 * Lets one player with a fixed seed do 300 deeds, gathers each breach through a callback and fails
 * with all of them in its message.
 */
using Client.Tests.ways.players;

namespace Client.Tests.ways;

public class CalmPlayerTests
{
    /// <remarks><c>./bench wander</c> lets others play for longer.</remarks>
    [Fact]
    [Trait("Seconds", "60")]
    public void Whoever_plays_honestly_meets_nothing_that_is_not_as_it_should_be()
    {
        var breaches = new List<Breach>();
        using var player = new CalmPlayer(seed: 1, breaches.Add);
        player.Play(deeds: 300);
        Assert.True(breaches.Count == 0, string.Join("\n\n", breaches));
    }
}
