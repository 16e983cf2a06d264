/*
 * Casts abilities of many kinds and checks what they leave behind: HP, MP, mines, hate, timers and
 * the effect infos meant for display. Most tests build a small battle, cast through the unit and
 * read the state of both sides; the simpler ones use a StatusStage instead. FixedRandom(0) pins
 * the chance in tests that count damage, where an ordinary hit takes 100 HP. Effect infos pile up
 * until they are popped, so a test that reads the first one must know what came before it.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

public class AbilityKindTests
{
    /// <summary>
    /// Mana damage takes 200 here, so 300 falls to 100, while 100 stops at 0 instead of going
    /// below. Resurrection works on a unit with 0 HP; one with a single HP left keeps it, and the
    /// cast is shown as a miss.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.heal, 500, 100, 550, 100)]
    [InlineData(ABILITY_KIND.all_ally_heal, 500, 100, 550, 100)]
    [InlineData(ABILITY_KIND.mp_heal, 500, 100, 500, 270)]
    [InlineData(ABILITY_KIND.mp_damage, 500, 300, 500, 100)]
    [InlineData(ABILITY_KIND.mp_damage, 500, 100, 500, 0)]
    [InlineData(ABILITY_KIND.resurrection, 0, 100, 250, 100)]
    [InlineData(ABILITY_KIND.resurrection, 1, 100, 1, 100)]
    public void Life_and_mana_come_and_go(ABILITY_KIND kind, int hp, int mp, int hp_after, int mp_after)
    {
        var effect = new
        {
            kind,
            main_bonus = 20,
            revision_attr = 4,
            revision_ratio = 0.5f,
        };
        var stage = new StatusStage(null, ("it", effect));
        (stage.unit.real_hp, stage.unit.real_mp) = (hp, mp);

        stage.Cast("it");

        Assert.Equal((hp_after, mp_after), (stage.unit.real_hp, stage.unit.real_mp));
        var shown = stage.unit.pop_effect_infos()[0];
        Assert.Equal(kind == ABILITY_KIND.resurrection && hp > 0, shown["miss"].Truth);
    }

    /// <summary>
    /// The caster gains 70 HP from two hits. The hit on the plain enemy takes 100 and gives back
    /// 50; the resistant enemy takes less, and its hit gives the other 20.
    /// </summary>
    [Fact]
    public void A_drain_heals_its_caster_by_a_share_of_each_hit()
    {
        var battle = new SnapshotBuilder()
            .Ability(
                "drain",
                null,
                new
                {
                    kind = 4,
                    target_kind = 13,
                    drain_ratio = 0.5f,
                }
            )
            .Unit(new { real_hp = 100, active_ability_codes = new[] { "drain" } })
            .Wave(new { }, new { total_resistance_attr10 = 410 })
            .Start(new FixedRandom(0))
            .battle;
        var unit = battle.player_units[0];

        // The cast returns the units it touched, and the healed caster comes after the enemies.
        Assert.Equal([.. battle.enemy_units, unit], unit.cast_ability(unit.active_abilities[0]));
        Assert.Equal(170, unit.real_hp);
    }

    /// <summary>
    /// The pool is 61 + 30 + 1 = 92, and a third of it is cut to 30. The last unit can hold 20, and
    /// the 10 it has no room for are not passed on to the others.
    /// </summary>
    [Fact]
    public void Mana_is_shared_out_evenly()
    {
        var battle = new SnapshotBuilder()
            .Ability("it", null, new { kind = 44, target_kind = 2 })
            .Unit(new { real_mp = 61, active_ability_codes = new[] { "it" } })
            .Unit(new { real_mp = 30 })
            .Unit(new { max_mp = 20, real_mp = 1 })
            .Start()
            .battle;

        battle.player_units[0].cast_ability(battle.player_units[0].active_abilities[0]);

        Assert.Equal([30, 30, 20], battle.player_units.Select(unit => unit.real_mp));
    }

    [Fact]
    public void A_unit_carries_three_mines_which_strike_with_every_hit_and_never_kill()
    {
        var battle = new SnapshotBuilder()
            .Ability("a", null, Mine(0.5f))
            .Ability("b", null, Mine(1))
            .Ability("c", null, Mine(0.2f))
            .Ability("d", null, Mine(0.3f))
            .Unit(new { active_ability_codes = new[] { "a", "b", "b", "c", "d" } })
            .Wave(new { max_hp = 350 })
            .Start(new FixedRandom(0))
            .battle;
        var (unit, enemy) = (battle.player_units[0], battle.enemy_units[0]);

        foreach (var ability in unit.active_abilities)
            unit.cast_ability(ability);
        // Five casts leave the three latest mines, oldest first; the mine of "a" had to make room.
        Assert.Equal(["b", "c", "d"], enemy.ActiveMines.Select(mine => mine.ability_effect_for_mine.active_ability.code));

        // The casts have left infos of their own. They are popped here so that the first one read
        // below belongs to the damage.
        enemy.pop_effect_infos();
        enemy.damageProc([-10, -10], new Effect(), unit);

        // Each of the two hits takes its own 10 and sets off the three mines for 100, 20 and 30,
        // which makes 20 + 200 + 40 + 60 and leaves 30 HP.
        Assert.Equal(350 - 20 - 200 - 40 - 60, enemy.real_hp);
        var effect = enemy.pop_effect_infos()[0];
        // The hits are reported without the mines, whose damage stands in a list of its own with
        // one value for each hit.
        Assert.Equal([-10, -10], effect["hp_value"].List.Select(value => value.Int));
        Assert.Equal([-100, -20, -30], effect["mine_effects"].List.Select(mine => mine["hp_value"][1].Int));

        // From 30 HP the hit leaves 20. The mines would take 150 more, but they stop at the last
        // HP.
        enemy.damageProc([-10], new Effect(), unit);
        Assert.Equal(1, enemy.real_hp);

        // The ratio scales the 100 HP of an ordinary hit, so 0.2 makes a mine of 20.
        static object Mine(float damage_ratio) =>
            new
            {
                kind = 41,
                target_kind = 13,
                damage_ratio,
            };
    }

    [Fact]
    public void Enough_hits_on_whoever_has_laid_a_mine_take_it_up()
    {
        var effect = new
        {
            kind = 41,
            target_kind = 13,
            cancel_condition_kind = 1,
            required_attack_count_to_cancel = 2,
        };
        var stage = new StatusStage(null, ("it", effect));
        stage.Cast("it");

        // Two hits on the bearer do not count towards the two that are required; they must fall on
        // the unit that laid the mine.
        stage.enemy.damageProc([-1, -1], new Effect(), stage.unit);
        Assert.Single(stage.enemy.ActiveMines);

        // Both hits arrive in one call, so it is the values in the list that are counted and not
        // the calls.
        stage.unit.after_attacked([-1, -1]);
        Assert.Empty(stage.enemy.ActiveMines);
    }

    [Fact]
    public void A_jump_strikes_at_the_next_turn()
    {
        var battle = Jumping();
        var (unit, enemy) = (battle.player_units[0], battle.enemy_units[0]);
        // The cast has hidden the unit but not yet hurt the enemy. The strike is due with the next
        // turn in 5 seconds and does not wait for the recast of 30.
        Assert.Equal((false, 1000, 5000), (unit.visible, enemy.real_hp, unit.until_next_turn_msec));

        // check_jump comes before attack, which then delivers the strike for 100 HP. Nothing is
        // left of the jump afterwards, so jump_action reports false.
        unit.check_jump();
        unit.attack();

        Assert.Equal((true, 900), (unit.visible, enemy.real_hp));
        Assert.False(unit.jump_action());
    }

    [Fact]
    public void A_stun_or_death_ends_a_jump_without_its_strike()
    {
        var stunned = Jumping().player_units[0];
        stunned.stun_timer = new();
        var fallen = Jumping().player_units[0];
        fallen.real_hp = 0;
        foreach (var unit in new[] { stunned, fallen })
        {
            // The check alone brings the unit back into sight and drops the strike, whether the
            // unit is stunned or at 0 HP.
            unit.check_jump();
            Assert.Equal((true, false), (unit.visible, unit.jump_action()));
        }
    }

    [Fact]
    public void A_boost_multiplies_the_damage()
    {
        var battle = new SnapshotBuilder()
            .Ability(
                "boost",
                null,
                new
                {
                    kind = 38,
                    target_kind = 4,
                    main_bonus = 50,
                }
            )
            .Ability("attack", null, new { kind = 1, target_kind = 13 })
            .Unit(new { active_ability_codes = new[] { "boost", "attack" } })
            .Start(new FixedRandom(0))
            .battle;
        var unit = battle.player_units[0];

        // The list order matters: the boost has to be running when the attack is cast. Its 50 is a
        // percentage, so the hit takes 150 instead of 100.
        foreach (var ability in unit.active_abilities)
            unit.cast_ability(ability);

        Assert.Equal(850, battle.enemy_units[0].real_hp);
    }

    /// <summary>
    /// What is left is the current recast, but not less than half of the recorded one: 30 stays
    /// above 20, while 10 is raised to 20. The number of seconds is taken over as milliseconds, 30
    /// and not 30,000.
    /// </summary>
    [Theory]
    [InlineData(30, 40, 30)]
    [InlineData(10, 40, 20)]
    public void An_immediate_recast_leaves_milliseconds_of_the_seconds(int recast_sec, int of_the_record, int left)
    {
        var battle = new SnapshotBuilder()
            .Ability("slow", new { recast_sec = of_the_record, charge_type = 1 }, new { kind = 3 })
            .Ability("it", null, new { kind = 48, target_kind = 4 })
            .Unit(new { active_ability_codes = new[] { "slow", "it" } })
            .Start()
            .battle;
        var unit = battle.player_units[0];
        // Set after the start, so that the current recast differs from the 40 seconds of the
        // record.
        unit.active_abilities[0].recast_sec = recast_sec;

        unit.cast_ability(unit.active_abilities[1]);

        Assert.Equal(left, unit.active_abilities[0].until_recast_msec);
    }

    /// <summary>
    /// The caster lands just above the highest hate there is: the other unit's 100 plus the
    /// ability's 5. Engage is aimed at the caster itself and still reaches both enemies.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.taunt, 13)]
    [InlineData(ABILITY_KIND.engage, 4)]
    public void Some_abilities_draw_the_hate_of_all_enemies(ABILITY_KIND kind, int target_kind)
    {
        var battle = new SnapshotBuilder()
            .Ability("it", new { hate = 5 }, new { kind, target_kind })
            .Unit(new { active_ability_codes = new[] { "it" } })
            .Unit()
            .Wave(new { }, new { })
            .Start()
            .battle;
        var (unit, other) = (battle.player_units[0], battle.player_units[1]);
        foreach (var enemy in battle.enemy_units)
            enemy.hate_fix(other, 100);

        unit.cast_ability(unit.active_abilities[0]);

        Assert.Equal([(unit, 105), (unit, 105)], battle.enemy_units.Select(enemy => enemy.find_highest_hate_unit()));
    }

    [Fact]
    public void A_held_stance_can_be_prevented()
    {
        var battle = new SnapshotBuilder()
            .Ability("it", null, new { kind = 45, target_kind = 13 })
            .Unit(new { active_ability_codes = new[] { "it" } })
            .Start()
            .battle;
        var enemy = (EnemyUnit)battle.enemy_units[0];
        enemy.stance_timer = battle.timer.add(10, true, null);

        battle.player_units[0].cast_ability(battle.player_units[0].active_abilities[0]);

        Assert.Null(enemy.stance_timer);
    }

    /// <summary>
    /// A fast special leaves one info to show, yet despite its bonus of 50 both ratios stay at 1,
    /// as they do for the other kinds here.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.fast_special, 1)]
    [InlineData(ABILITY_KIND.fast_recast, 0)]
    [InlineData(ABILITY_KIND.switch_ability_mode, 0)]
    [InlineData(ABILITY_KIND.stack_buff, 0)]
    public void Some_kinds_change_nothing(ABILITY_KIND kind, int shown)
    {
        var stage = new StatusStage(null, ("it", new { kind, main_bonus = 50 }));

        stage.Cast("it");

        Assert.Equal((shown, 1, 1), (stage.unit.pop_effect_infos().Count, stage.unit.fast_special_ratio, stage.unit.fast_recast_ratio));
        Assert.Empty(stage.Notices());
    }

    /// <summary>A unit that has just left the ground, with an ability whose recast is longer than a turn.</summary>
    static Battle Jumping()
    {
        var battle = new SnapshotBuilder()
            .Ability("jump", new { recast_sec = 30 }, new { kind = 36, target_kind = 13 })
            .Unit(new { active_ability_codes = new[] { "jump" } })
            .Start(new FixedRandom(0))
            .battle;
        var unit = battle.player_units[0];
        // active_ability_attack is not told which ability to use, so the slot has to be filled
        // before the call.
        unit.use_active_ability = unit.active_abilities[0];
        unit.active_ability_attack(use_mp: true);
        return battle;
    }
}
