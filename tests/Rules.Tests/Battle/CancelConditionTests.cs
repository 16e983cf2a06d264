/*
 * Checks the conditions that can end a status before its time, here by counting the hits its unit
 * takes. A condition is registered with an effect and a callback, after_attacked feeds it the
 * damage as negative numbers, and the callback runs once the count is reached. The tests also use
 * CancelByAttackCount alone, to see what effect_cancel does before and after finalize.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

public class CancelConditionTests
{
    [Fact]
    public void A_status_ends_after_enough_hits_above_its_limit()
    {
        var effect = new
        {
            kind = 26,
            target_kind = 4,
            cancel_condition_kind = 1,
            required_damage_lower_limit_to_cancel = 100,
            required_attack_count_to_cancel = 3,
        };
        var unit = new SnapshotBuilder()
            .Ability("guard", null, effect)
            .Unit(new { active_ability_codes = new[] { "guard" } })
            .Start()
            .battle.player_units[0];
        var ended = 0;
        void Start() => unit.add_effect_cancel_condition("guard", unit.active_abilities[0].main_effect, () => ended++);

        // Only hits above 100 count, so the first round gives two: 150 and 300. Starting again
        // under the same code begins at zero; otherwise the next two hits would already make four.
        // The 101 after them is the third and ends the status, and the 500 finds nothing left to
        // end.
        Start();
        unit.after_attacked([-150, -100, -300]);
        Start();
        unit.after_attacked([-150, -101]);
        Assert.Equal(0, ended);
        unit.after_attacked([-101]);
        unit.after_attacked([-500]);
        Assert.Equal(1, ended);

        var condition = new CancelByAttackCount();
        condition.initialize("guard", unit.active_abilities[0].main_effect, () => ended++);
        // Called directly, effect_cancel runs the callback without any hit being counted.
        condition.effect_cancel();
        Assert.Equal((2, true), (ended, condition.is_canceled));
    }

    [Fact]
    public void What_is_let_go_ends_nothing_any_more()
    {
        var stage = new StatusStage(null, ("it", new { kind = 9, cancel_condition_kind = 1 }));
        stage.Cast("it");
        // The condition is removed under the name "counter_buff", not under the ability's code
        // "it". The status itself stays, as the flag shows after the hit.
        stage.unit.remove_effect_condition("counter_buff");
        stage.unit.after_attacked([-500]);
        Assert.True(stage.unit.counter_flg);

        var condition = new CancelByAttackCount();
        condition.initialize("it", stage.unit.active_abilities[0].main_effect, () => Assert.Fail("It ended something"));
        Assert.Equal(EFFECT_CANCEL_CONDITION_KIND.attack_count, condition.cancelConditionKind);
        // After finalize neither a counted hit nor a direct cancel may reach the callback, which
        // would fail the test. The kind goes back to none, and is_canceled stays false because
        // nothing was cancelled.
        condition.finalize();
        condition.count_value([-500]);
        condition.effect_cancel();
        Assert.Equal((EFFECT_CANCEL_CONDITION_KIND.none, false), (condition.cancelConditionKind, condition.is_canceled));
    }

    [Fact]
    public void An_unknown_condition_is_logged_and_the_status_lasts_its_time()
    {
        var errors = new List<Exception>();
        // The setup is built by hand so that log_error can collect into a list. Kind 2 has no
        // condition behind it: the cast must go through all the same, log one error and leave a
        // protection that hits don't end.
        var setup = new BattleSetup
        {
            battle_id = 1,
            snapshot = new SnapshotBuilder()
                .Ability(
                    "guard",
                    null,
                    new
                    {
                        kind = 26,
                        target_kind = 4,
                        cancel_condition_kind = 2,
                    }
                )
                .Unit(new { active_ability_codes = new[] { "guard" } })
                .Build(),
            masters = new TestMasters(),
            random = new Random(1),
            log_error = errors.Add,
        };
        var unit = new Instance(setup, SnapshotBuilder.NOW).battle.player_units[0];

        unit.cast_ability(unit.active_abilities[0]);
        unit.after_attacked([-500]);

        Assert.True(unit.protect);
        Assert.Equal("存在しないkindのアビリティキャンセルアクションを用意しようとしている", Assert.Single(errors).Message);
    }
}
