/*
 * Checks the fighters of a score attack contest, which are copies of owned units or lent ones
 * built from a unit master. The constructor of SpScoreAttackUnitVO raises a copy to the floor
 * given by a raising status row and numbers lent fighters from the list on Core. That list is
 * shared state: PrepareSpScoreAttackUnits fills and refreshes it, and
 * UpdateSpScoreAttackUnitStatus carries a change of an owned unit over to its copy.
 */
using Orvane.VO;

namespace Client.Tests.data.units;

public class SpScoreAttackUnitTests
{
    /// <summary>
    /// The floor is level 30, enhancement level 2, grade 5 and ability level 2. The skill group has
    /// three levels, so it can lie below or above the floor, while other has only level 1 and
    /// cannot be raised. The weapon asks for role 2, which the lent unit has and the owned one
    /// lacks.
    /// </summary>
    private const string Masters = """
        {
          "score_attack_masters": [{ "code": "s", "kind": 2, "beginning_at": "2026/04/01 04:00", "end_at": "2026/04/20 04:00" }],
          "score_attack_term_masters": [
            { "code": "t", "score_attack_code": "s", "beginning_at": "2026/04/01 04:00", "end_at": "2026/04/20 04:00",
              "raising_status_code": "floor", "rental_weapon_codes": ["umbrella"] }
          ],
          "raising_status_masters": [{ "code": "floor", "level": 30, "enhancement_level": 2, "grade": 5, "ability_level": 2 }],
          "unit_masters": [
            { "code": "u", "name": "ベッカ", "rarity": 5, "additional_roles": [1], "initial_active_ability_codes": ["skill_1"] },
            { "code": "rented", "name": "シオリ", "additional_roles": [2], "initial_active_ability_codes": ["skill_1", "other"], "is_rental": true }
          ],
          "enhancement_masters": [
            { "code": "u1", "unit_code": "u", "level": 1 }, { "code": "u2", "unit_code": "u", "level": 2 }, { "code": "u3", "unit_code": "u", "level": 3 },
            { "code": "r2", "unit_code": "rented", "level": 2 }
          ],
          "enhancement_grade_masters": [{ "level": 1, "max_weapon_count": 1 }, { "level": 2, "max_weapon_count": 3 }, { "level": 3, "max_weapon_count": 4 }],
          "active_ability_masters": [
            { "code": "skill_1", "group_code": "skill", "level": 1 }, { "code": "skill_2", "group_code": "skill", "level": 2 },
            { "code": "skill_3", "group_code": "skill", "level": 3 }, { "code": "other", "group_code": "only_one", "level": 1 }
          ],
          "weapon_masters": [{ "code": "umbrella", "rarity": 3, "required_unit_additional_roles": [2] }],
          "weapon_level_masters": [
            { "rarity": 3, "level": 1 }, { "rarity": 3, "level": 2, "required_quantity": 10 }, { "rarity": 3, "level": 3, "required_quantity": 25 },
            { "rarity": 4, "level": 9, "required_quantity": 999 }
          ]
        }
        """;

    /// <summary>
    /// Each value is raised on its own and only if it lies below the floor. In the first row u1
    /// becomes u2, whose grade row gives 3 slots, while the original count stays 1. In the second
    /// row nothing is raised, so the unit keeps its single slot although the row for level 3 would
    /// give 4. In the third, an empty enhancement code counts as below the floor.
    /// </summary>
    [Theory]
    [InlineData(1, "u1", 1, "skill_1", "30 u2 5 skill_2 slots 3 of 1")]
    [InlineData(50, "u3", 7, "skill_3", "50 u3 7 skill_3 slots 1 of 1")]
    [InlineData(30, "", 5, "other", "30 u2 5 other slots 3 of 1")]
    public void An_owned_unit_is_raised_to_the_floor_and_keeps_what_lies_above(
        int level,
        string enhancement,
        int grade,
        string skill,
        string raised
    )
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var unit = world.Own($$"""{ "id": 5, "unit_code": "u", "max_weapon_count": 1 }""");
        (unit.job_level, unit.enhancement_code, unit.grade) = (level, enhancement, grade);
        unit.active_abilities.Add(new ActiveAbilityVO { active_ability_code = skill, position = 2 });

        var copy = new SpScoreAttackUnitVO(world.Masters.raising_status_masters[0], unit, null, isUpdate: false);

        Assert.Equal(
            raised,
            $"{copy.job_level} {copy.enhancement_code} {copy.grade} {copy.active_abilities[0].active_ability_code} "
                + $"slots {copy.max_weapon_count} of {copy.original_max_weapon_count}"
        );
        // Raising must not reach back into the owned unit, so its level and skill are read again
        // after the copy was made.
        Assert.Equal((level, skill), (unit.job_level, unit.active_abilities[0].active_ability_code));
    }

    [Fact]
    public void Rented_units_get_ids_far_above_the_owned_ones_and_a_lent_weapon_in_every_slot()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var floor = world.Masters.raising_status_masters[0];
        var rented = world.Masters.UnitMasterDic["rented"];
        // The variable and Core hold the same list, so a fighter added here is seen by the next
        // constructor call.
        var all = world.Core.spScoreAttackUnitVOs = [.. new[] { 5, 9, 7 }.Select(id => new SpScoreAttackUnitVO { id = id })];

        // Each lent fighter must be added before the next is built, because its id depends on
        // those already listed. The highest id is 9 and not the last one, 7, which gives 10009 and
        // then 20009.
        all.Add(new SpScoreAttackUnitVO(floor, null, rented, isUpdate: false));
        all.Add(new SpScoreAttackUnitVO(floor, null, rented, isUpdate: false));

        Assert.Equal([10009, 20009], all.Skip(3).Select(unit => unit.id));
        Assert.Equal(["skill_2", "other"], all[3].active_abilities.Select(skill => skill.active_ability_code));
        // Two lent fighters share one weapon row. Its exp is the sum of the quantities up to level
        // 3 of its own rarity, 10 + 25 = 35; the 999 belongs to rarity 4. Enhancement level 2
        // opens three slots, and the weapon fills them all.
        var lent = Assert.Single(world.Core.RentalWepons);
        Assert.Equal((3, 35, true), (lent.level, lent.exp, lent.IsRetal));
        Assert.Equal([lent, lent, lent], all[3].weaponsInfo);
    }

    /// <summary>
    /// The end time itself no longer belongs to the contest: at that moment the copy keeps its
    /// level 0. While it runs, the copy is raised to 30 in place and no second one is added.
    /// </summary>
    [Theory]
    [InlineData("2026/04/02", 30)]
    [InlineData("2026/04/20 04:00", 0)]
    public void The_copy_follows_its_unit_while_the_contest_runs(string now, int level)
    {
        using var world = new TestWorld(now, Masters);
        world.LogIn();
        var unit = world.Own("""{ "id": 5, "unit_code": "u" }""");
        world.Core.spScoreAttackUnitVOs = [new SpScoreAttackUnitVO { id = 5, unit_code = "u" }];

        world.Core.UpdateSpScoreAttackUnitStatus(unit);

        Assert.Equal(level, Assert.Single(world.Core.spScoreAttackUnitVOs).job_level);
    }

    [Fact]
    public void What_a_fighter_learns_between_two_visits_his_copy_knows_at_the_second()
    {
        using var world = new TestWorld("2026/04/02", Masters);
        world.LogIn();
        var unit = world.Own("""{ "id": 5, "unit_code": "u" }""");
        unit.active_abilities.Add(new ActiveAbilityVO { active_ability_code = "skill_1", position = 1 });
        var term = world.Masters.score_attack_term_masters[0];
        world.Core.PrepareSpScoreAttackUnits(term);
        int lent = world.Core.spScoreAttackUnitVOs!.Find(static copy => copy.IsRental)!.id;

        // The floor had already raised the copy from skill_1 to skill_2 on the first visit. Only a
        // skill above the floor can show that the second visit reads the owned unit again.
        unit.active_abilities[0].active_ability_code = "skill_3";
        world.Core.PrepareSpScoreAttackUnits(term);

        Assert.Equal(
            "skill_3",
            world.Core.spScoreAttackUnitVOs.Find(static copy => copy.unit_code == "u")!.active_abilities[0].active_ability_code
        );
        // The lent fighter must keep its id over a refresh, or whatever was stored under that id
        // would no longer find it.
        Assert.Equal(lent, world.Core.spScoreAttackUnitVOs.Find(static copy => copy.IsRental)!.id);
    }

    /// <summary>Lent fighters have negative ones, and -1 is among them.</summary>
    [Fact]
    public void A_fighter_goes_by_any_number_that_a_battle_gives_him()
    {
        var unit = new SpScoreAttackUnitVO { id = 10_005 };
        // Until a battle gives a number, the id serves as one.
        Assert.Equal(10_005, unit.battle_index);
        unit.battle_index = -1;
        Assert.Equal(-1, unit.battle_index);
    }

    [Fact]
    public void The_samples_lend_every_fighter_a_weapon()
    {
        using var world = TestWorld.WithSamples("2026/04/28 12:00");
        world.LogIn();
        // Lent fighters are numbered from this list, so it is set before any is built. No raising
        // row is passed below, so a weapon has to be found without one.
        world.Core.spScoreAttackUnitVOs = [];

        Assert.All(world.Masters.unit_masters, master =>
            Assert.NotNull(new SpScoreAttackUnitVO(null, null, master, isUpdate: false).RentalWeapon)
        );
    }
}
