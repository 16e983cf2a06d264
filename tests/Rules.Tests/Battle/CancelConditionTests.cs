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

        Start();
        unit.after_attacked([-150, -100, -300]);
        Start();
        unit.after_attacked([-150, -101]);
        Assert.Equal(0, ended);
        unit.after_attacked([-101]);
        unit.after_attacked([-500]);
        Assert.Equal(1, ended);
    }
}
