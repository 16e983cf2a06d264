/*
 * Checks how an enemy takes damage, gathers hate against the player's units and regenerates. The
 * tests call the unit's methods directly, without commands or steps; where time has to pass, they
 * move `battle.timer` by hand. `Hated` prepares a battle with given hate values and a fixed draw,
 * so that ties are settled the same way on each run.
 */
namespace BattleServer.Tests;

public class EnemyDamageTests
{
    /// <summary>
    /// The barrier is of kind 10 with 1000 points, and the enemy has 1000 hp. A hit of element 11
    /// harms neither. A hit of 500 with element 10 leaves 500 of the barrier; one of 1200 goes
    /// through, so the barrier ends at -200 and the 200 left over come off the hp.
    /// </summary>
    [Theory]
    [InlineData(11, -500, 1000, 1000)]
    [InlineData(10, -500, 500, 1000)]
    [InlineData(10, -1200, -200, 800)]
    public void Only_its_element_wears_a_barrier_down(int attr, int hit, int barrier_left, int hp_left)
    {
        var battle = new SnapshotBuilder()
            .Ability("blow", null, new { kind = 1, main_bonus_attrs = new[] { attr } })
            .Unit(new { active_ability_codes = new[] { "blow" } })
            .Wave(new { attribute_barrier_kind = 10, attribute_barrier_hp = 1000 })
            .Start()
            .battle;
        var (unit, enemy) = (battle.player_units[0], (EnemyUnit)battle.enemy_units[0]);

        // A blow without an effect has no element, so the standing barrier swallows it whole: the
        // 300 show up in neither expected value.
        enemy.hp_modify([-300], unit);
        enemy.hp_modify([hit], unit, unit.active_abilities[0].main_effect);

        Assert.Equal((barrier_left, hp_left), (enemy.real_barrier_hp, enemy.real_hp));
        // Just the hits that wore the barrier down are listed for the client.
        Assert.Equal(attr == 10 ? [hit] : [], enemy.barrier_hp_value);
    }

    [Fact]
    public void Damage_raises_hate_and_death_ends_it_all()
    {
        var battle = Hated(1, 1);
        var (unit, enemy) = (battle.player_units[0], (EnemyUnit)battle.enemy_units[0]);

        // Hate grows by the damage dealt: 1 + 300 = 301.
        enemy.hp_modify([-300], unit);
        Assert.Equal((unit, 301), enemy.find_highest_hate_unit());
        Assert.Equal(101, enemy.hate_unit_id);

        // Healing a comrade angers the enemies as well.
        battle.player_units[1].hp_modify([-500], null);
        // The wound of 500 dealt by nobody makes room for the healing, so that the full 400 count:
        // 1 + 400 = 401, which overtakes the 301 of the first unit.
        battle.player_units[1].hp_modify([400], battle.player_units[1]);
        Assert.Equal((battle.player_units[1], 401), enemy.find_highest_hate_unit());

        // A fallen unit's hate drops to 0, though its entry stays in the table under its battle
        // index.
        battle.player_units[1].hp_modify([-5000], enemy);
        Assert.Equal(0, enemy.hate[102]);
        enemy.hp_modify([-5000], unit);
        Assert.False(enemy.active);
    }

    /// <summary>
    /// In the first case 101 and 102 tie at 1, in the second 102 and 103 tie at 9; the fixed draw
    /// of 0.99 settles on 101 and 103. In the third the amount comes back as a whole number, 1 for
    /// 1.5.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1f, 1f, 0f }, 101, 1)]
    [InlineData(new[] { 5f, 9f, 9f }, 103, 9)]
    [InlineData(new[] { 0f, 0f, 1.5f }, 103, 1)]
    public void The_most_hated_is_found_with_chance_among_equals(float[] hates, int id, int hate)
    {
        var battle = Hated(hates);

        var (unit, amount) = ((EnemyUnit)battle.enemy_units[0]).find_highest_hate_unit();

        Assert.Equal((id, hate), (unit!.id, amount));
    }

    [Fact]
    public void Those_out_of_sight_are_not_hated_and_the_fallen_come_last()
    {
        // Unit 101 is hated most but is in the air, and 102 has fallen, which leaves 103 with 1
        // and 104 with 0.5 to choose from.
        var battle = Hated(9, 1, 1, 0.5f);
        var enemy = (EnemyUnit)battle.enemy_units[0];
        battle.player_units[0].jump = true;
        battle.player_units[1].real_hp = 0;

        Assert.Equal(103, enemy.find_highest_hate_unit().unit!.id);
        Assert.Equal((104, 0.5f), enemy.find_lowest_hate_unit());
        // The list runs from the least hated to the most: 104 with 0.5, then 102 and 103 with 1
        // each, the fallen one ahead of the living. Unit 101 is left out while it is in the air.
        Assert.Equal([104, 102, 103], enemy.hate_sort_list().Select(static entry => entry.battle_index));

        // Whoever asks for those in the air as well finds them.
        Assert.Equal((battle.player_units[0], 9), enemy.find_highest_hate_unit(include_invisibled: true));
        battle.player_units[3].jump = true;
        Assert.Equal((104, 0.5f), enemy.find_lowest_hate_unit(include_invisibled: true));

        // With an empty table the two searches answer differently: the highest gives a pair with a
        // null unit, the lowest gives null itself. A caller has to check for each in its own way.
        enemy.hate.Clear();
        Assert.Equal((null, 0), enemy.find_highest_hate_unit());
        Assert.Null(enemy.find_lowest_hate_unit());
    }

    /// <summary>
    /// 1 - 50 is held at 1. The taunt then replaces the value with 70 instead of adding to it, and
    /// later changes count from there: 70 + 5 = 75.
    /// </summary>
    [Fact]
    public void Hate_never_falls_below_1_when_it_changes_and_a_taunt_sets_it()
    {
        var battle = Hated(1);
        var (unit, enemy) = (battle.player_units[0], battle.enemy_units[0]);

        Assert.Equal(1, enemy.hate_modify(unit, -50));
        enemy.hate_fix(unit, 70);
        Assert.Equal(75, enemy.hate_modify(unit, 5));
    }

    /// <summary>
    /// Of 1000 hp, exactly 500 still brings the plain 10; 499 falls under the half and brings 20;
    /// 249 falls under the quarter, where the value is negative and costs 100. A `regene_per_sec`
    /// of 0 means no regeneration.
    /// </summary>
    [Theory]
    [InlineData(800, 10, 810)]
    [InlineData(500, 10, 510)]
    [InlineData(499, 10, 519)]
    [InlineData(249, 10, 149)]
    [InlineData(800, 0, 800)]
    public void An_enemy_regenerates_by_the_hp_it_has_left(int hp, int regene_per_sec, int hp_after)
    {
        var battle = new SnapshotBuilder()
            .Wave(
                new
                {
                    regene_per_sec,
                    regene_value = 10,
                    regene_u50_value = 20,
                    regene_u25_value = -100,
                }
            )
            .Start()
            .battle;
        var enemy = (EnemyUnit)battle.enemy_units[0];
        enemy.real_hp = hp;

        enemy.add_hot_or_dot_buff();
        battle.timer.update(10_000);

        Assert.Equal(hp_after, enemy.real_hp);
    }

    [Fact]
    public void An_enemy_has_one_regeneration_at_a_time_and_the_latest_counts()
    {
        var battle = new SnapshotBuilder()
            .Ability("regene", null, new { kind = 7, target_kind = 11 })
            .Unit(new { active_ability_codes = new[] { "regene" } })
            .Wave(new { regene_per_sec = 10, regene_u25_value = 1 })
            .Start()
            .battle;
        var (unit, enemy) = (battle.player_units[0], (EnemyUnit)battle.enemy_units[0]);
        enemy.real_hp = 10;

        // The enemy's own regeneration replaces the one just cast: with 10 of 1000 hp it is under
        // the quarter and gains 1 a tick, not 101. Cast again, the ability takes over in turn with
        // 100 a tick, 14 + 100 = 114. It ends after three ticks, and the enemy's own does not come
        // back.
        unit.cast_ability(unit.active_abilities[0]);
        enemy.add_hot_or_dot_buff();
        Assert.Equal([11, 12, 13, 14], HpEachTick(4));
        unit.cast_ability(unit.active_abilities[0]);
        Assert.Equal([114, 214, 314, 314], HpEachTick(4));

        // Time is moved in separate updates, because the timer fires a periodic schedule at most
        // once an update; a single long one would give one tick.
        int[] HpEachTick(int ticks)
        {
            var hp = new int[ticks];
            for (var tick = 0; tick < ticks; tick++)
            {
                battle.timer.update(10_000);
                hp[tick] = enemy.real_hp;
            }
            return hp;
        }
    }

    /// <summary>A battle in which the enemy hates the player's units so much.</summary>
    static Battle Hated(params float[] hates)
    {
        var builder = new SnapshotBuilder();
        foreach (var _ in hates)
            builder.Unit();
        var battle = builder.Start(new FixedRandom(0.99f)).battle;
        // The values are written straight into the table, past `hate_modify`, which would lift
        // those below 1, such as 0 and 0.5, up to 1.
        for (var i = 0; i < hates.Length; i++)
            ((EnemyUnit)battle.enemy_units[0]).hate[battle.player_units[i].battle_index] = hates[i];
        return battle;
    }
}
