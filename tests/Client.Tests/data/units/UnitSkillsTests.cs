/*
 * Checks which skills stand in a unit's slots and among its specials, and how swaps in battle
 * change and restore them. The tests share one table of skills and one unit, and read the results
 * through Setted and Specials, which reduce them to codes in order. SwapActiveAbilityVO may be
 * called several times in a battle; RevertAbilities then undoes the whole chain at once. The
 * remaining tests cover special levels, tutorial units and the unlocking of slots.
 */
using Orvane.VO;

namespace Client.Tests.data.units;

public class UnitSkillsTests
{
    /// <summary>
    /// The code "gone" has no row among the skills and must drop out of the specials. Skills of one
    /// group_code are levels of the same skill, as s1 and s2 are.
    /// </summary>
    private const string Masters = """
        {
          "unit_masters": [{ "code": "u", "initial_special_ability_codes": ["s1", "gone", "t1"] }],
          "active_ability_masters": [
            { "code": "a", "group_code": "a", "recast_sec": 10 },
            { "code": "b", "group_code": "b", "recast_sec": 10 },
            { "code": "c", "group_code": "c", "recast_sec": 10 },
            { "code": "d", "group_code": "d", "recast_sec": 10 },
            { "code": "s1", "group_code": "s", "level": 1, "special": true, "recast_sec": 20 },
            { "code": "s2", "group_code": "s", "level": 2, "special": true },
            { "code": "t1", "group_code": "t", "level": 1, "special": true },
            { "code": "t2", "group_code": "t", "level": 2, "special": true },
            { "code": "x", "group_code": "x", "special": true, "recast_sec": 20 }
          ]
        }
        """;

    // The first learned skill sits in no slot.
    private const string Unit = """
        {
          "id": 7, "unit_code": "u",
          "active_abilities": [
            { "active_ability_code": "a" }, { "active_ability_code": "b", "position": 2 }, { "active_ability_code": "c", "position": 1 }
          ]
        }
        """;

    [Fact]
    public void A_swapped_skill_keeps_its_slot_until_the_battle_ends()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var unit = world.Own(Unit);
        // The order is that of the unit's list, not of the positions: b comes first although it
        // sits in slot 2.
        Assert.Equal(["b", "c"], Setted(unit));

        // The new skill starts with its own recast, shortened by the ratio in thousandths: 10 s x
        // (1 - 200 / 1000) = 8000 ms.
        unit.SwapActiveAbilityVO("b", "d", passive_recast_ratio: 200);
        Assert.Equal(["d", "c"], Setted(unit));
        Assert.Equal((2, 8000), (unit.settedActiveAbilityVOs[0].position, unit.settedActiveAbilityVOs[0].left_msec));

        // The successor is a skill the unit has already learned, so a stands in the list twice for
        // a while: once without a slot and once in the place of b.
        unit.SwapActiveAbilityVO("d", "a", 0);
        Assert.Equal(["a", "a", "c"], unit.active_abilities.Select(skill => skill.active_ability_code));

        // Two swaps led from b over d to a, and one call has to find the way back to b.
        unit.RevertAbilities();
        Assert.Equal(["b", "c"], Setted(unit));
        Assert.Equal(["a", "b", "c"], unit.active_abilities.Select(skill => skill.active_ability_code));

        // A second battle must start afresh, with nothing left over from the swaps already
        // reverted.
        unit.SwapActiveAbilityVO("c", "d", 0);
        unit.RevertAbilities();
        Assert.Equal(["b", "c"], Setted(unit));
    }

    [Fact]
    public void A_skill_that_turns_into_one_that_is_set_too_stands_there_once()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var unit = world.Own(Unit);

        // Both slots now hold c and only one is shown, but the other is kept. The next swap turns
        // just one c into b, so the second comes to light again.
        unit.SwapActiveAbilityVO("b", "c", 0);
        Assert.Equal(["c"], Setted(unit));
        unit.SwapActiveAbilityVO("c", "b", 0);
        Assert.Equal(["b", "c"], Setted(unit));
    }

    [Fact]
    public void Two_casts_in_one_turn_name_the_same_successor_and_it_stays()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var unit = world.Own(Unit);

        unit.SwapActiveAbilityVO("b", "d", 0);
        // By now b is gone from the slots, so the second call finds nothing to swap and must leave
        // d alone.
        unit.SwapActiveAbilityVO("b", "d", 0);
        Assert.Equal(["d", "c"], Setted(unit));
    }

    [Fact]
    public void A_swapped_special_skill_returns_after_the_battle()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var unit = world.Own(Unit);

        unit.SwapActiveAbilityVO("s1", "x", passive_recast_ratio: 100);
        Assert.Equal(["x", "t1"], Specials(unit));
        // Specials follow the same rule as the other skills: 20 s x (1 - 100 / 1000) = 18000 ms.
        Assert.Equal(18000, unit.GetSpecialAbilityVO("x")!.left_msec);
        Assert.Equal(["b", "c"], Setted(unit));

        unit.RevertAbilities();
        Assert.Equal(["s1", "t1"], Specials(unit));
        Assert.Null(unit.GetSpecialAbilityVO("x"));
    }

    [Fact]
    public void Special_skills_follow_the_special_level()
    {
        using var world = new TestWorld(masters: Masters);
        var player = world.LogIn();
        var unit = world.Own(Unit);
        Assert.Equal(["s1", "t1"], Specials(unit));

        player.special_level_groups.Add(
            new SpecialLevelGroupVO
            {
                unit_id = 7,
                level = 3,
                active_ability_group_codes = ["t"],
            }
        );
        // The new group's level picks the skills, t2 and s2, in the order of its codes, and "none"
        // drops out for want of a row. The level goes down from 3 to 2, so the remembered 3 cannot
        // be mistaken for the current one.
        unit.SetSpecialLevelGroupVO(
            new SpecialLevelGroupVO
            {
                unit_id = 7,
                level = 2,
                active_ability_group_codes = ["t", "s", "none"],
            },
            true
        );

        Assert.Equal(["t2", "s2"], Specials(unit));
        Assert.Equal(3, unit._beforeSpecialLevel);
    }

    [Fact]
    public void Where_no_rise_is_remembered_the_special_level_has_always_been_as_it_is()
    {
        using var world = new TestWorld(masters: Masters);
        var player = world.LogIn();
        var unit = world.Own(Unit);
        // With no level group at all the level counts as 1.
        Assert.Equal(1, unit._beforeSpecialLevel);
        player.special_level_groups.Add(new SpecialLevelGroupVO { unit_id = 7, level = 3 });
        Assert.Equal(3, unit._beforeSpecialLevel);
    }

    /// <summary>
    /// The unit's own special_abilities replace the initial codes of its master, and only the one
    /// with a position counts: s1 has none and is left out.
    /// </summary>
    [Fact]
    public void A_tutorial_unit_brings_its_special_skills()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var unit = world.Own(
            """{ "id": 7, "unit_code": "u", "isTutorial": true, "special_abilities": [{ "special_ability_code": "s1" }, { "special_ability_code": "t2", "position": 1 }] }"""
        );

        Assert.Equal(["t2"], Specials(unit));
    }

    /// <summary>
    /// The lowest slot still locked comes next, whatever the order of the list: 1 and 3 give 2.
    /// With all four unlocked the result is empty.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 3 }, new[] { 2 })]
    [InlineData(new int[0], new[] { 1 })]
    [InlineData(new[] { 4, 3, 2, 1 }, new int[0])]
    public void Slots_are_unlocked_in_order(int[] unlocked, int[] next) =>
        Assert.Equal(next, new UnitVO { unlocked_active_ability_positions = [.. unlocked] }.next_unlock_pos);

    private static IEnumerable<string> Setted(UnitVO unit) => unit.settedActiveAbilityVOs.Select(skill => skill.active_ability_code);

    private static IEnumerable<string> Specials(UnitVO unit) => unit.specialAbilitieVOs.Select(skill => skill.active_ability_code);
}
