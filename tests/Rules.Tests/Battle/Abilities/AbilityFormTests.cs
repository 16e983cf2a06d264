/*
 * Checks how an active ability changes its form, waits out its recast and counts as physical. A
 * unit is built from a snapshot and started, then its abilities are driven by direct calls. The
 * order of those calls matters, since holds and fast recasts are states that the next call meets.
 */
namespace BattleServer.Tests;

public class AbilityFormTests
{
    [Fact]
    public void A_switch_form_takes_the_place_of_the_first_ability_that_is_there_until_it_gives_it_back()
    {
        // The order of these codes decides, not that of the unit's list: "unknown" is not there,
        // so slash gives way, although heal stands before it in the list.
        var switching = new { switch_target_codes = new[] { "unknown", "slash", "heal" }, switch_destination_code = "storm" };
        var unit = new SnapshotBuilder()
            .Ability("heal", null, new { kind = 3 })
            .Ability("slash", null, new { kind = 1 })
            .Ability("storm", null, new { kind = 1 })
            .Ability("mood", switching, new { kind = 2005 })
            .Unit(new { active_ability_codes = new[] { "heal", "slash", "mood" } })
            .Start()
            .battle.player_units[0];
        var (mood, before) = (unit.active_abilities[2], unit.active_abilities);

        mood.@switch();
        // A second switch must not go on to replace heal as well.
        mood.@switch();
        Assert.Equal(["heal", "storm", "mood"], unit.active_abilities.Select(static ability => ability.code));

        // The one that is away becomes ready with the others.
        before[1].until_recast_msec = 20_000;
        unit.immediate_recast();
        Assert.Equal(0, before[1].until_recast_msec);

        mood.revert_switch();
        mood.revert_switch();
        Assert.Equal(before, unit.active_abilities);
    }

    [Fact]
    public void A_fast_recast_spares_one_wait_and_no_more()
    {
        var ability = Start(new { recast_sec = 20 });

        ability.do_fast_recast();
        ability.next_recast(false);
        Assert.Equal(0, ability.until_recast_msec);
        // The first wait used up the grant, so the full 20 seconds are due again.
        ability.next_recast(false);
        Assert.Equal(20_000, ability.until_recast_msec);
    }

    [Fact]
    public void A_recast_that_is_held_neither_runs_nor_ends()
    {
        var ability = Start(new { recast_sec = 20 });
        ability.next_recast(false);

        ability.disable_recast_for_waiting();
        ability.unit.update_turn(20_000);
        Assert.Equal(20_000, ability.until_recast_msec);
        // With no time left to run, the hold alone keeps the ability from being cast.
        ability.until_recast_msec = 0;
        Assert.False(ability.can_cast);

        ability.enable_recast_for_waiting();
        Assert.True(ability.can_cast);
        // Once a fast recast has been granted, the in-battle hold leaves the ability castable.
        ability.do_fast_recast();
        ability.disable_recast_for_in_battle();
        Assert.True(ability.can_cast);
    }

    /// <summary>
    /// One low number in either list is enough: 10 with 3 is physical, 10 with 20 is not. Kind 3 is
    /// not physical even with 1 and 1.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 10, true)]
    [InlineData(1, 10, 3, true)]
    [InlineData(1, 10, 20, false)]
    [InlineData(3, 1, 1, false)]
    public void An_attack_of_no_element_is_a_physical_one(int kind, int main, int sub, bool physical)
    {
        var effect = new
        {
            kind,
            main_bonus_attrs = new[] { main },
            sub_bonus_attrs = new[] { sub },
        };
        Assert.Equal(physical, Start(new { }, effect).physical_attack);
    }

    static ActiveAbility Start(object ability, object? effect = null) =>
        new SnapshotBuilder()
            .Ability("it", ability, effect ?? new { kind = 3 })
            .Unit(new { active_ability_codes = new[] { "it" } })
            .Start()
            .battle.player_units[0]
            .active_abilities[0];
}
