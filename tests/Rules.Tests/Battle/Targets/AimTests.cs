/*
 * Checks whom an attacker picks as target, with the random draw fixed through FixedRandom. Builder
 * ids make the results readable: the player's units count from 101 and rivals from 201. Tests
 * change hp, jump or engage_timer directly and then ask a unit for its target.
 */
namespace BattleServer.Tests;

public class AimTests
{
    // The draw is a fraction of the weights of those who stand: 500, 200, 200 and 100.
    [Theory]
    [InlineData(0f, 0)]
    [InlineData(0.45f, 0)]
    [InlineData(0.55f, 1)]
    [InlineData(0.75f, 2)]
    [InlineData(0.95f, 3)]
    [InlineData(0.9f, 3, 1, 2)]
    [InlineData(0.99f, 3, 0, 1, 2)]
    public void A_single_attack_strikes_by_the_places_in_the_party(float drawn, int place, params int[] fallen)
    {
        // Drawing 0.9 with places 1 and 2 fallen gives 0.9 × 600 = 540, past the 500 of place 0,
        // so place 3 is struck. Place 3 never falls in these rows, as it is also the attacker in
        // the duel.
        var duel = new SnapshotBuilder().Unit().Unit().Unit().Unit().Rival().Rival().Rival().Rival().Start(new FixedRandom(drawn)).battle;
        var quest = new SnapshotBuilder().Unit().Unit().Unit().Unit().Start(new FixedRandom(drawn)).battle;
        foreach (var index in fallen)
            duel.player_units[index].real_hp = duel.pvprival_units[index].real_hp = quest.player_units[index].real_hp = 0;

        Assert.Equal(201 + place, duel.player_units[3].find_target_to_individual_attack()!.id);
        Assert.Equal(101 + place, duel.pvprival_units[3].find_target_to_individual_attack()!.id);
        Assert.Equal(101 + place, ((EnemyUnit)quest.enemy_units[0]).find_target_to_individual_attack()!.id);
    }

    [Fact]
    public void One_who_draws_attacks_is_struck_before_all_others_of_the_party()
    {
        var battle = new SnapshotBuilder().Unit().Unit().Unit(new { party_index = 1 }).Start(new FixedRandom(0, 0.6f)).battle;
        var enemy = (EnemyUnit)battle.enemy_units[0];
        // By weight a draw of 0 would strike 101, so 102 can only come from the engage_timer.
        battle.player_units[1].engage_timer = new();

        Assert.Equal(102, enemy.find_target_to_individual_attack()!.id);
        Assert.Equal(102, enemy.find_target_to_random_attack()!.id);
    }

    /// <summary>
    /// The player unit also gets null, though the enemy's hp was not touched.
    /// </summary>
    [Fact]
    public void Nobody_is_struck_when_nobody_stands()
    {
        var battle = new SnapshotBuilder().Start().battle;
        battle.player_units[0].real_hp = 0;
        var enemy = (EnemyUnit)battle.enemy_units[0];

        Assert.Null(enemy.find_target_to_individual_attack());
        Assert.Null(enemy.find_target_to_random_attack());
        Assert.Null(battle.player_units[0].find_target_to_individual_attack());
    }

    [Fact]
    public void A_unit_in_the_air_is_no_random_target()
    {
        // A draw of 0 would take the first unit, were it not jumping.
        var battle = new SnapshotBuilder().Unit().Unit().Start(new FixedRandom(0)).battle;
        battle.player_units[0].jump = true;

        Assert.Equal(102, ((EnemyUnit)battle.enemy_units[0]).find_target_to_random_attack()!.id);
    }
}
