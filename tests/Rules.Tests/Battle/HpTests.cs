/*
 * Checks how hits, healing, poison and regeneration change a unit's hp. Each test builds a battle,
 * calls hp_modify, dot_proc or hot_proc directly, and compares the hp with what was recorded in
 * hp_value, the report or the messages.
 */
namespace BattleServer.Tests;

public class HpTests
{
    [Fact]
    public void A_skin_takes_hits_until_it_is_used_up_and_lets_healing_through()
    {
        var instance = new SnapshotBuilder().Unit(new { real_hp = 500 }).Start();
        var unit = instance.battle.player_units[0];
        unit.skin_hp = 100;

        unit.hp_modify([50], null);
        Assert.Equal((550, 100), (unit.real_hp, unit.skin_hp));
        // The first 60 leaves 40 of the skin; the second uses that up and passes 20 on to the 550
        // hp.
        unit.hp_modify([-60, -60], null);
        Assert.Equal((530, 0), (unit.real_hp, unit.skin_hp));
        Assert.Equal([0, -20], unit.hp_value);
    }

    [Fact]
    public void An_enemy_of_a_damage_race_stays_at_1_hp_and_its_losses_count_in_full()
    {
        // Quest kind 11 makes the race: hp stops at 1 although 10 was the maximum, and the full
        // 500 is credited to unit 101.
        var battle = new SnapshotBuilder().Wave(new { max_hp = 10 }).Start(quest_kind: 11).battle;
        var enemy = battle.enemy_groups[0].enemy_units[0];

        enemy.hp_modify([-500], battle.player_units[0]);

        Assert.Equal((1, 500), (enemy.real_hp, enemy.total_be_damage));
        Assert.Equal((-500, 1), (battle.battle_report["101/take"], battle.battle_report["101/take-count"]));
    }

    [Fact]
    public void What_a_healing_passive_adds_is_told_with_the_rest()
    {
        var instance = new SnapshotBuilder()
            .Passive("herbs", null, new { kind = 32, ratio = 200 })
            .Unit(new { real_hp = 100, passive_ability_code = "herbs" })
            .Start();
        var unit = instance.battle.player_units[0];

        // A ratio of 200 adds a fifth: 100 heals 120, and the regeneration of 50 heals 60, so 100
        // hp ends at 280.
        Assert.Equal(120, unit.hp_modify([100], null));
        Assert.Equal([120], unit.hp_value);
        unit.hot_proc(50, null);
        Assert.Equal(280, unit.real_hp);
        Assert.Equal(60, instance.listen([], SnapshotBuilder.NOW)[^1]["data"].Object["info"].Object["value"].Int);
    }

    [Theory]
    [InlineData(200, 500, 1)]
    [InlineData(1, 500, 1)]
    [InlineData(200, 50, 150)]
    public void Poison_never_kills(int hp, int damage, int left)
    {
        var unit = new SnapshotBuilder().Unit(new { real_hp = hp }).Start().battle.player_units[0];

        unit.dot_proc(damage, null);

        Assert.Equal(left, unit.real_hp);
    }

    [Fact]
    public void Regeneration_under_a_cut_rounds_halves_to_even()
    {
        var unit = new SnapshotBuilder().Unit(new { real_hp = 100 }).Start().battle.player_units[0];
        // Half of 101 is 50.5, which goes to the even 50; rounding up would leave 151.
        unit.anti_hot_timer = new() { value = 50 };

        unit.hot_proc(101, null);

        Assert.Equal(150, unit.real_hp);
    }
}
