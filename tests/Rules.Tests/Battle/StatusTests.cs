/*
 * Casts status abilities from a lone unit upon itself and checks what stays on the unit and what
 * clients are told. Every test builds a StatusStage, casts by ability code, moves the battle clock
 * with Pass and then reads the unit's fields or Notices. Notices hands over only what has come in
 * since it was last called, so some calls are there just to empty it and their place among the
 * casts matters. A status lasts 30 seconds here unless its effect names a duration_sec.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

public class StatusTests
{
    /// <summary>
    /// The rows show how main_bonus picks the side: 20 is good and 0 bad for attack_damage, the
    /// other way round for defence_damage, and a negative resist is good. For critical and _double
    /// the clients get ten times the bonus, so -15 is told as -150. Rows that stop early expect
    /// value 0, attr 1 and no ability code.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.attack_damage, 20, BUFF_KINDS.attack_damage, true, 20, 1, "it")]
    [InlineData(ABILITY_KIND.attack_damage, 0, BUFF_KINDS.attack_damage, false, 0, 1, "it")]
    [InlineData(ABILITY_KIND.defence_damage, 20, BUFF_KINDS.defence_damage, false, 20, 1, "it")]
    [InlineData(ABILITY_KIND.defence_damage, 0, BUFF_KINDS.defence_damage, true, 0, 1, "it")]
    [InlineData(ABILITY_KIND.critical, 0, BUFF_KINDS.critical, true, 0, 1, "it")]
    [InlineData(ABILITY_KIND.critical, -15, BUFF_KINDS.critical, false, -150, 1, "it")]
    [InlineData(ABILITY_KIND._double, 15, BUFF_KINDS._double, true, 150, 1, "it")]
    [InlineData(ABILITY_KIND._double, -15, BUFF_KINDS._double, false, -150, 1, "it")]
    [InlineData(ABILITY_KIND.speed, 20, BUFF_KINDS.speed, true, 20, 1, "it")]
    [InlineData(ABILITY_KIND.speed, 0, BUFF_KINDS.speed, false, 0, 1, "it")]
    [InlineData(ABILITY_KIND.resist, -20, BUFF_KINDS.resist, true, -20, 10)]
    [InlineData(ABILITY_KIND.resist, 0, BUFF_KINDS.resist, false, 0, 10)]
    [InlineData(ABILITY_KIND.offense, 20, BUFF_KINDS.offense, true, 20, 10)]
    [InlineData(ABILITY_KIND.offense, 0, BUFF_KINDS.offense, false, 0, 10)]
    [InlineData(ABILITY_KIND.mind, 20, BUFF_KINDS.mind, true, 20)]
    [InlineData(ABILITY_KIND.mind, 0, BUFF_KINDS.mind, false)]
    [InlineData(ABILITY_KIND.berserker, 0, BUFF_KINDS.berserker, false)]
    [InlineData(ABILITY_KIND.poison, 0, BUFF_KINDS.poison, false)]
    [InlineData(ABILITY_KIND.threshold_poison, 0, BUFF_KINDS.poison, false)]
    [InlineData(ABILITY_KIND.stun, 0, BUFF_KINDS.stun, false)]
    [InlineData(ABILITY_KIND.threshold_stun, 0, BUFF_KINDS.stun, false)]
    [InlineData(ABILITY_KIND.silence, 0, BUFF_KINDS.silence, false)]
    [InlineData(ABILITY_KIND.threshold_silence, 0, BUFF_KINDS.silence, false)]
    [InlineData(ABILITY_KIND.fog, 10, BUFF_KINDS.fog, false)]
    [InlineData(ABILITY_KIND.collapse, -30, BUFF_KINDS.collapse, true)]
    [InlineData(ABILITY_KIND.anti_regene, 50, BUFF_KINDS.anti_regene, false)]
    [InlineData(ABILITY_KIND.protect, 0, BUFF_KINDS.protect, true)]
    [InlineData(ABILITY_KIND.anti_status_decline, 0, BUFF_KINDS.anti_status_decline, true)]
    public void Each_kind_leaves_its_status_for_its_time(
        ABILITY_KIND kind,
        int main_bonus,
        BUFF_KINDS status,
        bool buff,
        int value = 0,
        int attr = 1,
        string code = ""
    )
    {
        var stage = new StatusStage(null, ("it", new { kind, main_bonus }));

        // Only the last notice is compared, because one cast may send several; a berserker, for
        // one, also sends notices element by element.
        stage.Cast("it");
        Assert.Equal(new Notice(status, true, buff, value, attr, code), stage.Notices()[^1]);
        // 29.5 seconds are 59 steps of 500 ms, which leaves exactly one step before the 30 seconds
        // are over.
        stage.Pass(29.5f);
        Assert.Empty(stage.Notices());
        Assert.Equal(1, stage.unit.info()["buffs"].List.Count);

        // The sixtieth step ends the status. The closing notice has value 0, whatever value the
        // opening one told.
        stage.Pass(0.5f);
        // The clients want the end of a damage status told twice.
        var ends = status is BUFF_KINDS.attack_damage or BUFF_KINDS.defence_damage ? 2 : 1;
        Assert.Equal(Enumerable.Repeat(new Notice(status, false, buff, 0, attr, code), ends), stage.Notices());
        Assert.Equal(0, stage.unit.info()["buffs"].List.Count);
        // A further minute shows that the end is not told again later.
        stage.Pass(60);
        Assert.Empty(stage.Notices());
    }

    /// <summary>
    /// Of 10, 20, 30 and 40 the sum counts 20 + 30 + 40 = 90. The weakest stays in the list without
    /// effect and comes in once a40, which lasts only 5 seconds, has run out.
    /// </summary>
    [Fact]
    public void The_three_strongest_of_a_family_take_effect_and_the_next_moves_up()
    {
        var stage = new StatusStage(
            null,
            ("a10", new { kind = 101, main_bonus = 10 }),
            ("a20", new { kind = 101, main_bonus = 20 }),
            ("a30", new { kind = 101, main_bonus = 30 }),
            (
                "a40",
                new
                {
                    kind = 101,
                    main_bonus = 40,
                    duration_sec = 5,
                }
            )
        );

        // The strongest is cast last, so a10 is already in effect and has to be pushed out; the
        // clients are told this as a start of false.
        stage.Cast("a10", "a20", "a30", "a40");
        Assert.Equal(90, stage.unit.attack_damage_buff_timers.SumOfStrongest);
        Assert.Equal([("a40", true), ("a30", true), ("a20", true), ("a10", false)], Shown(4));

        // Only a40 ends here. The three left are told anew, strongest first, now with a10 among
        // them.
        stage.Pass(5);
        Assert.Equal([("a30", true), ("a20", true), ("a10", true)], Shown(3));

        // Takes the newest notices only, since those of earlier casts, or of the status that
        // ended, come before them. Each call empties the stage's notices.
        IEnumerable<(string, bool)> Shown(int count) => stage.Notices().TakeLast(count).Select(notice => (notice.code, notice.start));
    }

    /// <summary>
    /// The second cast comes at 20 seconds. At 40 the first status would be over and at 50 the
    /// second is, so one entry at 40 and none at 50 show that the new status replaced the old one
    /// and runs its own full 30 seconds.
    /// </summary>
    [Fact]
    public void The_same_ability_again_takes_the_place_of_its_status()
    {
        var stage = new StatusStage(null, ("guard", new { kind = 102, main_bonus = -20 }), ("haste", new { kind = 8, main_bonus = 20 }));

        stage.Cast("guard", "haste");
        stage.Pass(20);
        stage.Cast("guard", "haste");
        stage.Pass(20);
        Assert.Equal((1, 1), (stage.unit.defence_damage_buff_timers.Count, stage.unit.speed_buff_timers.Count));

        stage.Pass(10);
        Assert.Equal((0, 0), (stage.unit.defence_damage_buff_timers.Count, stage.unit.speed_buff_timers.Count));
    }

    /// <summary>
    /// Bonuses of both signs are added up and taken off the time: 20 - 30 = -10 makes 5 seconds
    /// into 5 × 1.1 = 5.5. With flash the sum is 390, which would give a time below zero, and 1 is
    /// expected instead.
    /// </summary>
    [Fact]
    public void Speed_changes_the_time_between_two_turns()
    {
        var stage = new StatusStage(
            null,
            ("haste", new { kind = 8, main_bonus = 20 }),
            ("slow", new { kind = 8, main_bonus = -30 }),
            ("flash", new { kind = 8, main_bonus = 400 })
        );
        var unit = stage.unit;
        // All three fields get the same value, so that the turn time starts from a round 5
        // whatever the builder gave the unit.
        unit.action_per_sec = unit.status_action_per_sec = unit.base_action_per_sec = 5;

        stage.Cast("haste", "slow");
        Assert.Equal(5.5f, unit.action_per_sec);
        stage.Cast("flash");
        Assert.Equal(1, unit.action_per_sec);
        stage.Pass(30);
        Assert.Equal(5, unit.action_per_sec);
    }

    /// <summary>
    /// On element 10 the strongest good status and the bad one are added: -50 + 30 = -20, and the
    /// weaker -20 does not count. Element 11 has only the -50 of "both".
    /// </summary>
    [Fact]
    public void Resistance_holds_for_each_element_by_itself()
    {
        var stage = new StatusStage(
            null,
            (
                "both",
                new
                {
                    kind = 2,
                    main_bonus = -50,
                    main_bonus_attrs = new[] { 10, 11 },
                }
            ),
            ("weak", new { kind = 2, main_bonus = -20 }),
            ("worse", new { kind = 2, main_bonus = 30 }),
            ("strip", new { kind = 57 })
        );
        var bonuses = stage.unit.resistance_bonus;

        stage.Cast("both", "weak", "worse");
        Assert.Equal((-20, -50), (bonuses[10], bonuses[11]));
        stage.Notices();
        // Stripping takes both good statuses off element 10, as 30 is left and not 10, but leaves
        // the half of "both" that lies on element 11. Clients hear of one end, not two.
        stage.Cast("strip");
        Assert.Equal([new Notice(BUFF_KINDS.resist, false, true, attr: 10)], stage.Notices());
        Assert.Equal((30, -50), (bonuses[10], bonuses[11]));
        stage.Pass(30);
        Assert.Equal((0, 0), (bonuses[10], bonuses[11]));
    }

    /// <summary>
    /// Two abilities put the same kind of status on the unit for 5 and 30 seconds. The end of the
    /// shorter one must stay untold, or clients would take the sign away while the longer one still
    /// runs.
    /// </summary>
    [Theory]
    [InlineData(ABILITY_KIND.resist)]
    [InlineData(ABILITY_KIND.mine)]
    public void What_clients_show_as_one_sign_ends_with_the_last_of_it(ABILITY_KIND kind)
    {
        var stage = new StatusStage(
            null,
            (
                "short",
                new
                {
                    kind,
                    main_bonus = 30,
                    duration_sec = 5,
                }
            ),
            ("long", new { kind, main_bonus = 20 })
        );

        stage.Cast("short", "long");
        stage.Notices();
        stage.Pass(5);
        Assert.Empty(stage.Notices());
        Assert.Equal(1, stage.unit.info()["buffs"].List.Count);

        stage.Pass(25);
        Assert.False(Assert.Single(stage.Notices()).start);
        Assert.Equal(0, stage.unit.info()["buffs"].List.Count);
    }

    /// <summary>
    /// Rage ends the offense status first and tells clients so before anything else; the notices
    /// after that go through the elements and close with attr 1.
    /// </summary>
    [Fact]
    public void A_berserker_keeps_no_offense_status_and_takes_none()
    {
        var stage = new StatusStage(null, ("rage", new { kind = 17 }), ("up", new { kind = 10, main_bonus = 20 }));

        stage.Cast("up");
        Assert.True(stage.unit.offense_up_buff);
        stage.Notices();
        stage.Cast("rage");
        Assert.False(stage.unit.offense_up_buff);
        var told = stage.Notices();
        Assert.Equal(new Notice(BUFF_KINDS.offense, false, true, attr: 10), told[0]);
        Assert.Equal([10, 11, 12, 20, 21, 1], told.Skip(1).Select(notice => notice.attr));
        // Throws away the effects of the earlier casts, so that the first one read below belongs
        // to the refused cast.
        stage.unit.pop_effect_infos();
        stage.Cast("up");
        Assert.True(stage.unit.pop_effect_infos()[0]["miss"].Truth);
        Assert.False(stage.unit.offense_up_buff);
    }

    /// <summary>
    /// One good and one bad status stand side by side: 20 - 50 = -30. When the good one ends after
    /// 10 seconds, the full -50 is left.
    /// </summary>
    [Fact]
    public void Mind_adds_up_from_both_sides()
    {
        var stage = new StatusStage(
            null,
            (
                "up",
                new
                {
                    kind = 43,
                    main_bonus = 20,
                    duration_sec = 10,
                }
            ),
            ("down", new { kind = 43, main_bonus = -50 })
        );

        stage.Cast("up", "down");
        Assert.Equal(-30, stage.unit.mind_bonus);
        stage.Pass(10);
        Assert.Equal(-50, stage.unit.mind_bonus);
    }

    /// <summary>
    /// The status has nearly all of its time left when a single hit, the number it requires, ends
    /// it. This end is told once, while the same kind running out by time is told twice.
    /// </summary>
    [Fact]
    public void Enough_hits_end_a_status_early()
    {
        var stage = new StatusStage(
            null,
            (
                "glass",
                new
                {
                    kind = 101,
                    main_bonus = 20,
                    cancel_condition_kind = 1,
                    required_attack_count_to_cancel = 1,
                }
            )
        );

        stage.Cast("glass");
        stage.Notices();
        stage.unit.after_attacked([-10]);

        Assert.Equal([new Notice(BUFF_KINDS.attack_damage, false, true, code: "glass")], stage.Notices());
        Assert.Equal(0, stage.unit.attack_damage_buff_timers.Count);
    }
}
