/*
 * Checks two lookups of a battle: which enemy is attacked when the player has chosen none, and
 * which party comes next when units fall.
 */
namespace BattleServer.Tests;

public class TargetLookupTests
{
    [Theory]
    [InlineData(new int[0], 1)]
    [InlineData(new[] { 1 }, 3)]
    [InlineData(new[] { 1, 3 }, 2)]
    [InlineData(new[] { 1, 2, 3 }, 4)]
    public void The_automatic_target_is_the_first_standing_of_1_3_2_and_the_rest(int[] fallen, int expected)
    {
        // Enemies are found by battle_index, which counts from 1. With 1 and 3 down, 2 is next and
        // 4 comes last.
        var battle = new SnapshotBuilder().Wave(new { }, new { }, new { }, new { }).Start().battle;
        foreach (var index in fallen)
            battle.find_enemy_unit(index)!.real_hp = 0;

        Assert.Equal(expected, battle.select_auto_target()!.battle_index);
        Assert.Equal(expected, battle.target_enemy(expected)!.battle_index);
    }

    [Fact]
    public void The_first_party_with_anyone_standing_is_found()
    {
        // Party 1 has no units, so the search has to step over it from 0 to 2.
        var battle = new SnapshotBuilder().Unit(new { party_index = 0 }).Unit(new { party_index = 2 }).Start().battle;

        Assert.Equal([101], battle.pick_party_in_order_of_existence(0).Select(unit => unit.id));
        battle.player_units[0].real_hp = 0;
        Assert.Equal([102], battle.pick_party_in_order_of_existence(0).Select(unit => unit.id));
        battle.player_units[1].real_hp = 0;
        Assert.Empty(battle.pick_party_in_order_of_existence(0));
    }
}
