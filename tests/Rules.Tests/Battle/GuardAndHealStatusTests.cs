/*
 * Checks how statuses begin, act and end on a unit. Tests cast abilities on a StatusStage or a
 * built battle, let time pass or deal hits, then compare the notices, hp and timers that result.
 * Reading notices or effect infos also empties them, so a test reads them at the point where it
 * wants a fresh start. Numbers rest on units with 1000 max hp and on statuses that last 30
 * seconds.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

public class GuardAndHealStatusTests
{
    /// <summary>
    /// A kind may be told under another status number of attributes: the last argument is the
    /// notice's final value, 1 unless a row gives another, as mine does with 10.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.regene, BUFF_KINDS.regene)]
    [InlineData(ABILITY_KIND.refresh, BUFF_KINDS.refresh)]
    [InlineData(ABILITY_KIND.counter, BUFF_KINDS.counter)]
    [InlineData(ABILITY_KIND.cover, BUFF_KINDS.cover)]
    [InlineData(ABILITY_KIND.parry, BUFF_KINDS.parry)]
    [InlineData(ABILITY_KIND.engage, BUFF_KINDS.engage)]
    [InlineData(ABILITY_KIND.echo_cast, BUFF_KINDS.echo_cast)]
    [InlineData(ABILITY_KIND.heal_all, BUFF_KINDS.heal_all)]
    [InlineData(ABILITY_KIND.attack_all, BUFF_KINDS.attack_all)]
    [InlineData(ABILITY_KIND.physic_drain, BUFF_KINDS.physic_drain)]
    [InlineData(ABILITY_KIND.hp_burst, BUFF_KINDS.hp_burst)]
    [InlineData(ABILITY_KIND.rebirth, BUFF_KINDS.rebirth)]
    [InlineData(ABILITY_KIND.mine, BUFF_KINDS.mine, 10)]
    public void Each_kind_leaves_its_status_for_its_time(ABILITY_KIND kind, BUFF_KINDS status, int attr = 1)
    {
        var stage = new StatusStage(null, ("it", new { kind }));

        stage.Cast("it");
        Assert.Equal([new Notice(status, true, true, 0, attr)], stage.Notices());
        // 29.5 seconds bring no notice and the next half second brings the end, so the status runs
        // out at exactly 30. The later minute proves that the end is told once.
        stage.Pass(29.5f);
        Assert.Empty(stage.Notices());
        stage.Pass(0.5f);
        Assert.Equal([new Notice(status, false, true, 0, attr)], stage.Notices());
        stage.Pass(60);
        Assert.Empty(stage.Notices());
    }

    /// <summary>
    /// These have no end by time: after 60 seconds the start is still the sole notice. A jump is
    /// told as invisible, not under its own name.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.skin, BUFF_KINDS.skin)]
    [InlineData(ABILITY_KIND.maximize, BUFF_KINDS.maximize)]
    [InlineData(ABILITY_KIND.revive, BUFF_KINDS.revive)]
    [InlineData(ABILITY_KIND.jump, BUFF_KINDS.invisible)]
    public void Some_statuses_wait_for_their_use(ABILITY_KIND kind, BUFF_KINDS status)
    {
        var stage = new StatusStage(null, ("it", new { kind }));

        stage.Cast("it");
        stage.Pass(60);

        Assert.Equal([new Notice(status, true, true)], stage.Notices());
    }

    [Fact]
    public void A_counter_that_reflects_more_shows_it()
    {
        // The bonus of 20 adds a second status to the counter. The two end in reverse order, the
        // reflection before the counter that carries it.
        var stage = new StatusStage(null, ("it", new { kind = 9, main_bonus = 20 }));

        stage.Cast("it");
        stage.Pass(30);

        Assert.Equal(
            [(BUFF_KINDS.counter, true), (BUFF_KINDS.reflection_up, true), (BUFF_KINDS.reflection_up, false), (BUFF_KINDS.counter, false)],
            stage.Notices().Select(notice => (notice.kind, notice.start))
        );
    }

    /// <summary>
    /// The figures fit one tick every 10 seconds, of 120 hp or 100 mp. By 15 seconds each has
    /// ticked once.
    /// </summary>
    [Fact]
    public void Regeneration_ticks_to_its_last_moment_and_is_not_renewed_on_a_fighter()
    {
        var stage = new StatusStage(
            new { real_hp = 100, real_mp = 100 },
            ("hp", new { kind = 7, main_bonus = 20 }),
            ("mp", new { kind = 22 })
        );

        stage.Cast("hp", "mp");
        stage.Pass(15);
        Assert.Equal((220, 200), (stage.unit.real_hp, stage.unit.real_mp));
        stage.unit.pop_effect_infos();
        stage.Cast("hp", "mp");
        // The second cast of the hp kind misses and leaves the old clock running; that of the mp
        // kind takes hold and starts its clock anew.
        Assert.Equal([true, false], stage.unit.pop_effect_infos().Select(effect => effect["miss"].Truth));
        stage.Pass(15);
        // Hp ticks at 20 and at 30, the very moment of its end: 220 + 240 = 460. Mp, renewed at
        // 15, ticks once more at 25, then at 35 and 45, which gives 300 and later 500.
        Assert.Equal((460, 300), (stage.unit.real_hp, stage.unit.real_mp));
        stage.Pass(60);
        Assert.Equal((460, 500), (stage.unit.real_hp, stage.unit.real_mp));
    }

    [Fact]
    public void An_hp_burst_lends_hp_for_a_time()
    {
        // Each cast heals 200, but the maximum is raised once: 1000 to 1200, and still 1200 after
        // the second cast. When the time is up the maximum drops back and hp above it is cut, so
        // 1200 becomes 1000.
        var stage = new StatusStage(new { real_hp = 800 }, ("it", new { kind = 29, damage_ratio = 2f }));

        stage.Cast("it");
        Assert.Equal((1000, 1200), (stage.unit.real_hp, stage.unit.max_hp));
        stage.Cast("it");
        Assert.Equal((1200, 1200), (stage.unit.real_hp, stage.unit.max_hp));
        stage.Pass(30);
        Assert.Equal((1000, 1000), (stage.unit.real_hp, stage.unit.max_hp));
    }

    /// <summary>
    /// With a bonus of 50 the unit needs at least half of its 1000 hp before the hits. At 500, the
    /// hit of 300 leaves 200, the hit of 400 is cut to 199, and the last one takes 0. At 499 the
    /// guard does nothing. A guard that was not needed stays.
    /// </summary>
    [Theory]
    [InlineData(600, new[] { -900 }, new[] { -599 }, false)]
    [InlineData(500, new[] { -300, -400, -10 }, new[] { -300, -199, 0 }, false)]
    [InlineData(499, new[] { -900 }, new[] { -900 }, false)]
    [InlineData(600, new[] { -300 }, new[] { -300 }, true)]
    public void A_guard_against_death_leaves_1_hp_to_a_unit_that_was_strong_enough(int hp, int[] hits, int[] taken, bool stays)
    {
        var stage = new StatusStage(null, ("it", new { kind = 30, main_bonus = 50 }));
        stage.Cast("it");
        // Set after the cast, because the threshold is judged by the hp held when the hits arrive.
        stage.unit.real_hp = hp;

        stage.unit.hp_modify(hits, stage.enemy);

        Assert.Equal(taken, stage.unit.hp_value);
        // Hits are recorded in full even past zero (499 - 900), while hp stops at 0.
        Assert.Equal((Math.Max(hp + taken.Sum(), 0), stays), (stage.unit.real_hp, stage.unit.rebirth_timer != null));
    }

    [Fact]
    public void An_extended_guard_against_death_is_granted_once_more()
    {
        var stage = new StatusStage(null, ("it", new { kind = 30 }));
        stage.Cast("it");
        // With an extension set, the end of the first 30 seconds grants the guard again, so it
        // holds until 60.
        stage.unit.rebirth_extend_sec = 5;

        stage.Pass(59.5f);
        Assert.True(stage.unit.rebirth_flg);
        stage.Pass(0.5f);
        Assert.False(stage.unit.rebirth_flg);

        stage.Cast("it");
        stage.unit.rebirth_extend_sec = 5;
        // Clearing must drop the extension too; otherwise ending the timer could grant the guard
        // again.
        stage.unit.clear_all_timers();
        Assert.Equal((false, 0), (stage.unit.rebirth_flg, stage.unit.rebirth_extend_sec));
    }

    [Fact]
    public void Special_points_can_come_faster_for_a_time()
    {
        var stage = new StatusStage(null, ("it", new { kind = 47, main_bonus = 50 }));

        // The timer is added directly from the ability's effect, without a cast. While it runs, 40
        // points count as 40 * 1.5 = 60; after 30 seconds they count as 40 again.
        stage.unit.add_fast_special_timer(stage.unit.active_abilities[0].main_effect);
        stage.battle.special_ability_manager.add_point(stage.unit, 40);
        Assert.Equal([new Notice(BUFF_KINDS.fast_special, true, true, 50)], stage.Notices());
        stage.Pass(30);
        stage.battle.special_ability_manager.add_point(stage.unit, 40);

        Assert.Equal([new Notice(BUFF_KINDS.fast_special, false, true)], stage.Notices());
        Assert.Equal(60 + 40, stage.unit.side.special_point);
    }

    /// <summary>
    /// The bonus is a percentage of max hp: 30 gives 300, 200 is capped at 1000, and 0 uses up the
    /// revival yet leaves the unit at 0.
    /// </summary>
    [Theory]
    [InlineData(30, 300)]
    [InlineData(200, 1000)]
    [InlineData(0, 0)]
    public void A_promised_revival_raises_the_unit_once_when_it_falls(int main_bonus, int hp)
    {
        var stage = new StatusStage(null, ("it", new { kind = 21, main_bonus }));
        stage.Cast("it");
        stage.Pass(60);
        // Drops the infos of the cast, so that the first one read below belongs to the damage.
        stage.unit.pop_effect_infos();

        // The two hits total 1100 against 1000 hp, so the unit falls and rises within this call.
        // Both are still reported in full, and the next fall is final.
        stage.unit.damageProc([-900, -200], new Effect(), stage.enemy);

        Assert.Equal((hp, null), (stage.unit.real_hp, stage.unit.revive_timer));
        Assert.Equal([-900, -200], stage.unit.pop_effect_infos()[0]["hp_value"].List.Select(value => value.Int));
        stage.unit.hp_modify([-2000], stage.enemy);
        Assert.True(stage.unit.dead);
    }

    /// <summary>
    /// The share is 50 percent. A limit of 40 cuts the gain of 50 to 40, while a limit of 0 means
    /// no limit.
    /// </summary>
    [Theory]
    [InlineData(0, 150)]
    [InlineData(40, 140)]
    public void An_attacker_drains_a_share_of_what_it_deals(int limit, int hp)
    {
        var battle = new SnapshotBuilder()
            .Ability(
                "drain",
                new { value_upper_limiter = limit },
                new
                {
                    kind = 25,
                    target_kind = 4,
                    main_bonus = 50,
                }
            )
            .Ability("attack", null, new { kind = 1, target_kind = 13 })
            .Ability("spell", new { magic_flg = true }, new { kind = 1, target_kind = 13 })
            .Unit(new { real_hp = 100, active_ability_codes = new[] { "drain", "attack", "spell" } })
            .Start(new FixedRandom(0))
            .battle;
        var unit = battle.player_units[0];

        // The order of the codes matters: the drain must be in place before the attack and the
        // spell are cast.
        foreach (var ability in unit.active_abilities)
            unit.cast_ability(ability);

        Assert.Equal(hp, unit.real_hp);
    }

    /// <summary>
    /// The bonus of 30 is a chance in percent, met when the draw lies below it: 0.29 parries and
    /// 0.31 does not.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0.29f, 0, true)]
    [InlineData(0.31f, -100, false)]
    public void A_parry_turns_a_hit_into_none(float draw, int change, bool parried)
    {
        var battle = new SnapshotBuilder()
            .Ability(
                "parry",
                null,
                new
                {
                    kind = 37,
                    target_kind = 4,
                    main_bonus = 30,
                }
            )
            .Unit(new { active_ability_codes = new[] { "parry" } })
            .Start(new FixedRandom(draw))
            .battle;
        var unit = battle.player_units[0];
        unit.cast_ability(unit.active_abilities[0]);

        Assert.Equal(parried, unit.parried());
        unit.hp_modify([-100], battle.enemy_units[0]);
        Assert.Equal(1000 + change, unit.real_hp);
    }

    [Fact]
    public void A_status_can_end_after_enough_hits()
    {
        // A hit counts when it takes more than 10, and the second such hit ends the status. Of 11
        // and 10 just the first counts, so the counter survives until the next 11; the count is
        // kept between calls.
        var effect = new
        {
            kind = 9,
            cancel_condition_kind = 1,
            required_damage_lower_limit_to_cancel = 10,
            required_attack_count_to_cancel = 2,
        };
        var stage = new StatusStage(null, ("it", effect));
        stage.Cast("it");

        stage.unit.after_attacked([-11, -10]);
        Assert.True(stage.unit.counter());
        stage.unit.after_attacked([-11]);
        Assert.False(stage.unit.counter());
    }
}
