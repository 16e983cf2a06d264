/*
 * Plays the battles of seeds 1 to 100 in parallel; a failure lists each seed with its fault, so
 * that battle can be replayed.
 */
namespace BattleServer.Tests;

public class GeneratedBattleTests
{
    /// <summary><c>./bench soak</c> plays many more.</summary>
    [Fact]
    public void Battles_of_any_kind_come_to_their_report_without_a_fault() =>
        Assert.Empty(
            Enumerable
                .Range(1, 100)
                .AsParallel()
                .Select(seed => (seed, fault: GeneratedBattle.FindFault(seed)))
                .Where(battle => battle.fault != null)
        );
}
