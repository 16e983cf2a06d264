/*
 * Checks how ailments and other timed statuses start, tick, get cleansed and end on a unit. Most
 * tests hand StatusStage a few named abilities, cast them by name and move time on with Pass. The
 * outcome is read from the unit's own fields, from the start and end notices and from the effect
 * infos. Reading Notices or pop_effect_infos also empties them, so a test calls them once
 * beforehand when only later events should count. The last two tests set status fields directly
 * and call clear_all_timers to see what it ends.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

public class AilmentTests
{
    /// <summary>
    /// The resistance is subtracted from the activation_ratio of 800. At 799 a chance of 1 is left
    /// and the ailment still lands, which needs a low roll on the stage; at 800 nothing is left and
    /// it misses. The two values pin the exact border for each kind.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.poison, 799, true)]
    [InlineData(ABILITY_KIND.poison, 800, false)]
    [InlineData(ABILITY_KIND.threshold_poison, 799, true)]
    [InlineData(ABILITY_KIND.threshold_poison, 800, false)]
    [InlineData(ABILITY_KIND.stun, 799, true)]
    [InlineData(ABILITY_KIND.stun, 800, false)]
    [InlineData(ABILITY_KIND.threshold_stun, 799, true)]
    [InlineData(ABILITY_KIND.threshold_stun, 800, false)]
    [InlineData(ABILITY_KIND.silence, 799, true)]
    [InlineData(ABILITY_KIND.silence, 800, false)]
    [InlineData(ABILITY_KIND.threshold_silence, 799, true)]
    [InlineData(ABILITY_KIND.threshold_silence, 800, false)]
    public void Resistance_comes_off_the_chance(ABILITY_KIND kind, int resistance, bool taken)
    {
        // The three resistances get the same value, so one object serves each row, whichever of
        // them the kind looks at.
        var resistant = new
        {
            total_poison_resistance_ratio = resistance,
            total_stun_resistance_ratio = resistance,
            total_silence_resistance_ratio = resistance,
        };
        var stage = new StatusStage(resistant, ("it", new { kind, activation_ratio = 800 }));

        stage.Cast("it");

        // A resisted ailment still leaves an effect info, marked as a miss, but no notice, because
        // no status began.
        Assert.Equal(!taken, stage.unit.pop_effect_infos()[0]["miss"].Truth);
        Assert.Equal(taken ? 1 : 0, stage.Notices().Count);
    }

    /// <summary>
    /// The protection is cast first as kind 26, then the ailment. The cut of regeneration is the
    /// one row here that gets through it.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.poison, false)]
    [InlineData(ABILITY_KIND.threshold_stun, false)]
    [InlineData(ABILITY_KIND.silence, false)]
    [InlineData(ABILITY_KIND.fog, false)]
    [InlineData(ABILITY_KIND.collapse, false)]
    [InlineData(ABILITY_KIND.anti_regene, true)]
    public void Protection_keeps_most_ailments_away(ABILITY_KIND kind, bool taken)
    {
        var stage = new StatusStage(null, ("protect", new { kind = 26 }), ("it", new { kind }));

        stage.Cast("protect");
        // Empties the notice of the protection itself; left in, it would be counted with the
        // ailment's below.
        stage.Notices();
        stage.Cast("it");

        Assert.Equal(taken ? 1 : 0, stage.Notices().Count);
    }

    [Fact]
    public void An_enemy_can_resist_the_cut_of_its_regeneration()
    {
        var stage = new StatusStage(null, ("cut", new { kind = 24, target_kind = 11 }));

        // The stage's first argument shapes the player's unit, so the enemy's resistance is set on
        // the object. The resisted cast has to come first: after a successful one the flag would
        // already be up.
        stage.enemy.anti_regene_resistance_ratio = 1000;
        stage.Cast("cut");
        Assert.False(stage.enemy.anti_hot_flag);
        stage.enemy.anti_regene_resistance_ratio = 0;
        stage.Cast("cut");
        Assert.True(stage.enemy.anti_hot_flag);
    }

    /// <summary>
    /// Starting from a maximum of 1000, a bonus of -30 leaves 700, and the current hp shrink by the
    /// same share: 500 becomes 350. A single hp would become 0.7 but is kept at 1, so a collapse
    /// doesn't kill. At -100 the maximum itself stops at 1.
    /// </summary>
    [Theory]
    [InlineData(-30, 500, 700, 350)]
    [InlineData(-30, 1, 700, 1)]
    [InlineData(-100, 500, 1, 1)]
    public void A_collapse_takes_a_share_of_the_maximum_hp(int main_bonus, int hp, int collapsed_max, int collapsed_hp)
    {
        var stage = new StatusStage(new { real_hp = hp }, ("collapse", new { kind = 53, main_bonus }));

        stage.Cast("collapse");
        Assert.Equal((collapsed_max, collapsed_hp), (stage.unit.max_hp, stage.unit.real_hp));
        // When the collapse runs out after 30, the old maximum returns. The hp are only held to
        // the range from 1 to that maximum, not to an exact figure.
        stage.Pass(30);
        Assert.Equal(1000, stage.unit.max_hp);
        Assert.InRange(stage.unit.real_hp, 1, 1000);
    }

    [Fact]
    public void A_collapse_never_lifts_a_huge_enemy_above_its_maximum()
    {
        var stage = new StatusStage(
            null,
            (
                "collapse",
                new
                {
                    kind = 53,
                    main_bonus = -10,
                    target_kind = 11,
                }
            )
        );
        var enemy = stage.enemy;
        // These sizes catch careless arithmetic. Ninety percent of 2,000,000,100 is 1,800,000,090;
        // multiplying by 90 in an int would overflow, and a float near this size moves in steps of
        // 128, so it can hold neither number exactly.
        enemy.org_max_hp = enemy.max_hp = enemy.real_hp = 2_000_000_100;

        stage.Cast("collapse");
        Assert.Equal((1_800_000_090, 1_800_000_090), (enemy.max_hp, enemy.real_hp));
        stage.Pass(30);
        Assert.Equal((2_000_000_100, 2_000_000_100), (enemy.max_hp, enemy.real_hp));
    }

    [Fact]
    public void A_burst_of_hp_stays_within_a_maximum_that_a_passive_had_raised()
    {
        var stage = new StatusStage(null, ("burst", new { kind = 29 }));
        // The maximum stands at 1500 before the cast and at 1100 after it: the burst adds its 100
        // to the original 1000, not to the raised value. The 1500 hp then have to come down to the
        // new maximum.
        stage.unit.max_hp = stage.unit.real_hp = 1500;

        stage.Cast("burst");

        Assert.Equal((1100, 1100), (stage.unit.max_hp, stage.unit.real_hp));
    }

    [Fact]
    public void A_burst_beyond_all_measure_still_adds_hp()
    {
        // Nine times 2,000,000,000 is far beyond int.MaxValue. The result has to stop at that
        // limit, since a wrapped sum could turn negative and take hp away.
        var stage = new StatusStage(new { total_offense = 2_000_000_000 }, ("burst", new { kind = 29, damage_ratio = 9f }));

        stage.Cast("burst");

        Assert.Equal((int.MaxValue, int.MaxValue), (stage.unit.max_hp, stage.unit.real_hp));
    }

    [Fact]
    public void Poison_ticks_until_its_end()
    {
        var stage = new StatusStage(null, ("poison", new { kind = 12 }));

        stage.Cast("poison");
        stage.Pass(10);
        // The first tick is measured instead of being written down, so the test doesn't depend on
        // the strength of the poison. After a total of 70 exactly three ticks have been taken,
        // which shows that it stopped.
        var damage = 1000 - stage.unit.real_hp;
        Assert.True(damage > 0);
        stage.Pass(60);
        Assert.Equal(1000 - 3 * damage, stage.unit.real_hp);
    }

    [Fact]
    public void A_unit_that_wakes_up_waits_a_full_turn()
    {
        var stage = new StatusStage(null, ("stun", new { kind = 14 }), ("wake", new { kind = 56 }));
        var unit = stage.unit;
        // Both values are set to something the casts must replace: the stun turns the order to
        // attack into auto, and waking swaps the remaining 100 ms for the whole interval,
        // action_per_sec times 1000.
        unit.battle_command = PartyUnit.UNIT_BATTLE_CMD.attack;
        unit.until_next_turn_msec = 100;

        stage.Cast("stun");
        Assert.Equal((PartyUnit.UNIT_BATTLE_CMD.auto, true), (unit.battle_command, unit.stunned));
        stage.Cast("wake");
        Assert.False(unit.stunned);
        Assert.Equal(((int)(unit.action_per_sec * 1000), 0f), (unit.until_next_turn_msec, unit.init_delay_msec));
    }

    [Fact]
    public void A_status_that_is_renewed_in_the_moment_of_its_end_goes_on()
    {
        var stage = new StatusStage(null, ("stun", new { kind = 14 }));
        // The renewal is scheduled for 30, just when the first stun runs out, and is registered
        // before that stun. If the old end still took effect, the unit would be free from 30 on;
        // instead the renewed stun holds at 59.5 and ends at 60.
        stage.battle.timer.add(30, periodic: false, () => stage.Cast("stun"));
        stage.Cast("stun");

        stage.Pass(59.5f);
        Assert.True(stage.unit.stunned);
        stage.Pass(0.5f);
        Assert.False(stage.unit.stunned);
    }

    /// <summary>
    /// Each row names the statuses that end, in the order in which their notices must arrive, as
    /// the sequences are compared element by element. Cure leaves the cut of regeneration and the
    /// slow in place; dispel ends these too.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.detoxify, BUFF_KINDS.poison)]
    [InlineData(ABILITY_KIND.condition_recovery, BUFF_KINDS.poison, BUFF_KINDS.stun, BUFF_KINDS.silence)]
    [InlineData(ABILITY_KIND.cure, BUFF_KINDS.poison, BUFF_KINDS.stun, BUFF_KINDS.fog, BUFF_KINDS.collapse, BUFF_KINDS.silence)]
    [InlineData(
        ABILITY_KIND.dispel,
        BUFF_KINDS.speed,
        BUFF_KINDS.poison,
        BUFF_KINDS.anti_regene,
        BUFF_KINDS.stun,
        BUFF_KINDS.fog,
        BUFF_KINDS.collapse,
        BUFF_KINDS.silence
    )]
    public void Cleansing_ends_its_ailments_and_leaves_buffs(ABILITY_KIND kind, params BUFF_KINDS[] ended)
    {
        var stage = new StatusStage(
            null,
            ("poison", new { kind = 12 }),
            ("stun", new { kind = 14 }),
            ("silence", new { kind = 18 }),
            ("fog", new { kind = 16 }),
            ("collapse", new { kind = 53 }),
            ("cut", new { kind = 24 }),
            ("slow", new { kind = 8, main_bonus = -30 }),
            ("haste", new { kind = 8, main_bonus = 10 }),
            ("cleanse", new { kind })
        );
        stage.Cast("poison", "stun", "silence", "fog", "collapse", "cut", "slow", "haste");
        // Both queues are emptied here, so what is read after the cleansing comes from the
        // cleansing alone.
        stage.Notices();
        stage.unit.pop_effect_infos();

        stage.Cast("cleanse");

        var notices = stage.Notices();
        Assert.Equal(ended, notices.Select(notice => notice.kind));
        Assert.DoesNotContain(notices, notice => notice.start);
        // The remaining entry is the haste. The count is 1 even in rows that leave the slow
        // running, so the slow isn't kept in this list.
        Assert.Equal(1, stage.unit.speed_buff_timers.Count);
        Assert.Equal(1, stage.unit.pop_effect_infos().Count);
    }

    [Fact]
    public void A_fallen_unit_keeps_no_status()
    {
        // Each kind is cast with -20 and with 20, so that a kind with a raising and a lowering
        // form leaves both on the unit before it falls.
        var kinds = new[] { 101, 102, 28, 50, 8, 2, 10, 43, 12, 14, 16, 17, 18, 24, 26, 53, 60 };
        var abilities = kinds.SelectMany(kind =>
            new[] { -20, 20 }.Select(main_bonus => ($"{kind}/{main_bonus}", (object)new { kind, main_bonus }))
        );
        var stage = new StatusStage(null, [.. abilities]);
        var unit = stage.unit;
        // Has to be read before the casts, because the speed statuses change it.
        var interval = unit.action_per_sec;
        stage.Cast([.. unit.active_abilities.Select(ability => ability.code)]);

        unit.hp_modify([-5000], null);
        stage.Notices();

        Assert.Equal(0, unit.info()["buffs"].List.Count);
        Assert.Equal((interval, 0, 1000), (unit.action_per_sec, unit.mind_bonus, unit.max_hp));
        Assert.Equal((0, 0, 0), (unit.resistance_bonus[10], unit.physical_hit_down_ratio, unit.critical_up_ratio));
        Assert.False(
            unit.berserker_flg || unit.anti_hot_flag || unit.have_state_abnormal || unit.offense_up_buff || unit.offense_down_buff
        );
        // The notices of the fall were emptied above. A status whose timer had survived would
        // announce its end within these 60.
        stage.Pass(60);
        Assert.Empty(stage.Notices());
    }

    [Fact]
    public void Only_the_promise_of_a_revival_outlives_its_unit()
    {
        var stage = new StatusStage(null, ("mine", new { kind = 41 }));
        var unit = stage.unit;
        // Reflection collects the public fields of type Status, so a field added to Unit later is
        // tested without a change here. If it should survive clear_all_timers, its name has to
        // join the list below.
        var slots = typeof(Unit).GetFields().Where(field => field.FieldType == typeof(Status)).ToList();
        foreach (var slot in slots)
            slot.SetValue(unit, new Status { finish = Schedule() });
        unit.ActiveMines.Add(new(Schedule(), unit.active_abilities[0].main_effect, 10));
        unit._maximized_ratio = 1.5f;

        unit.clear_all_timers();

        // Nothing ever starts the fast recast.
        string[] left = [nameof(Unit.fast_recast_timer), nameof(Unit.revive_timer)];
        // The names are sorted before the comparison, so the expected array has to stay in
        // alphabetical order.
        Assert.Equal(left, slots.Where(slot => slot.GetValue(unit) != null).Select(slot => slot.Name).Order());
        Assert.Empty(unit.ActiveMines);
        Assert.False(unit.maximized);
        unit.clear_revive_buff_timer();
        Assert.Null(unit.revive_timer);

        // Gives each slot a running schedule of its own to let go of. The callback may be null
        // because time doesn't move in this test.
        BattleTimer.Schedule Schedule() => stage.battle.timer.add(30, periodic: true, null);
    }

    [Fact]
    public void The_end_of_a_counter_that_reflects_more_is_told_in_two_parts()
    {
        var stage = new StatusStage(null, ("counter", new { kind = 9, main_bonus = 20 }));
        var unit = stage.unit;
        // The status is put in place by hand with an effect whose main_bonus is 20. Its end is
        // then told as the end of the extra reflection first and of the counter second.
        unit.counter_timer = new(BUFF_KINDS.counter, unit.active_abilities[0].main_effect);

        unit.clear_all_timers();

        Assert.Equal([BUFF_KINDS.reflection_up, BUFF_KINDS.counter], stage.Notices().Select(notice => notice.kind));
        Assert.False(unit.counter_flg);
    }
}
