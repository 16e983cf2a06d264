/*
 * Checks how a unit's numbers and power are added up from its master rows, weapons, passives and
 * memorial bonus. All tests use one unit of level 10 and grade 5 whose own numbers are known, so
 * each expected value is those plus the parts under test. Numbers puts a status into a tuple for
 * comparison. Computed values are kept by the unit, so weapons and bonuses have to be in place
 * before the first read, or ResetStatusVO must follow.
 */
using Orvane.VO;

namespace Client.Tests.data.units;

public class UnitStatusTests
{
    // Of itself the unit has HP 1000, SP 80, attack 333, defence 240, recovery 151, agility 60 and a critical chance of 3 %.
    private const string Masters = """
        {
          "unit_masters": [{
            "code": "u", "kind": "01", "attribute_kind": 20, "unit_attribute_code": "base", "unit_level_attribute_group_code": "levels",
            "unit_grade_attribute_group_code": "grades", "enhancement_attribute_group_code": "souls"
          }],
          "unit_attribute_masters": [
            { "code": "base", "hp": 500, "mp": 50, "offense": 200, "defense": 150, "mind": 80, "agility": 40, "critical_ratio": 30 }
          ],
          "unit_level_attribute_masters": [
            { "group_code": "levels", "level": 1, "hp": 1 },
            { "group_code": "levels", "level": 10, "hp": 300, "mp": 30, "offense": 120, "defense": 90, "mind": 60, "agility": 20 }
          ],
          "unit_grade_attribute_masters": [{ "group_code": "grades", "level": 5, "hp": 180, "offense": 13, "mind": 11 }],
          "enhancement_attribute_masters": [
            { "group_code": "souls", "level": 0, "hp": 20 },
            { "group_code": "souls", "level": 1, "hp": 333, "mp": 41, "mind": 25 }
          ],
          "enhancement_masters": [{ "code": "soul 1", "unit_code": "u", "level": 1 }],
          "weapon_masters": [{ "code": "w", "weapon_attribute_group_code": "weapon" }],
          "weapon_attribute_masters": [
            { "group_code": "weapon", "level": 1, "hp": 1 },
            { "group_code": "weapon", "level": 2, "hp": 100, "offense": 50, "agility": 5 }
          ],
          "passive_ability_masters": [
            { "code": "anyone", "effects": [{ "kind": 41, "amount": 40 }, { "kind": 3, "ratio": 150 }, { "kind": 12, "ratio": 25 }] },
            { "code": "shields", "target_kinds": ["01"], "effects": [{ "kind": 45, "amount": 7 }, { "kind": 5, "ratio": 100 }] },
            { "code": "light", "target_attributes": [20], "effects": [{ "kind": 12, "ratio": 3 }] },
            { "code": "dark", "target_attributes": [21], "effects": [{ "kind": 41, "amount": 9999 }] }
          ],
          "application_config": { "support_unit_status_ratio": 150 }
        }
        """;

    private const string Unit = """{ "id": 7, "unit_code": "u", "job_level": 10, "grade": 5 }""";

    /// <summary>
    /// Three of the passives fit the unit: "anyone" has no condition, "shields" asks for its kind
    /// 01 and "light" for its attribute 20. "dark" asks for 21 and would add 9999 HP if it slipped
    /// through, and the empty code must be passed over.
    /// </summary>
    private const string Weapon = """
        {
          "weapon_code": "w", "unit_id": 7, "level": 2,
          "weapon_passive_abilities": [
            { "passive_ability_code": "anyone" }, { "passive_ability_code": "shields" }, { "passive_ability_code": "light" },
            { "passive_ability_code": "dark" }, { "passive_ability_code": "" }
          ]
        }
        """;

    [Fact]
    public void Everything_comes_together_once()
    {
        using var world = new TestWorld(masters: Masters);
        var player = world.LogIn();
        // The totals are ten-thousandths of the unit's own numbers: 125 of 1000 HP is 12.5, and
        // 1000 of 333 attack is 33.3, which becomes 33.
        player.memorial_collect_bonus = new MemorialCollectBonusVO
        {
            total_hp = 125,
            total_offense = 1000,
            total_critical_ratio = 9,
        };
        player.weapons.Add(RecordBinder.Read<WeaponVO>(Weapon));
        // The same weapon on unit 8 must not count; otherwise its 100 HP would show up here.
        player.weapons.Add(
            new WeaponVO
            {
                weapon_code = "w",
                unit_id = 8,
                level = 2,
            }
        );
        var unit = world.Own(Unit);

        var own = unit.noEquipstatusVO;
        Assert.Equal((1000, 80, 333, 240, 151, 60, 30), Numbers(own));
        Assert.Equal(1817, unit.noEquipPower); // 786 / 1.8 + 1320 + 60

        var status = unit.statusVO;
        Assert.Equal(1000 + 100 + 40 + 12, status.hp); // 12.5 of the cards rounds to the even number.
        Assert.Equal(333 + 50 + 50 + 33, status.offense); // 15 % of 333 is 49.95, once.
        // The passive "shields" gives 7 outright and 10 % of 151, which is 15.1 and becomes 15.
        Assert.Equal(151 + 7 + 15, status.mind);
        Assert.Equal(60 + 5, status.agility);
        Assert.Equal(30 + 25 + 3, status.critical_ratio); // 0.9 of the cards is cut off.
        // The part from weapons holds the flat 40 HP of a passive as well as the weapon's 100, but
        // only one of the two 50s of attack.
        Assert.Equal((140, 50), (status.hp_w, status.offense_w));
        Assert.Equal(2091, unit.power); // 985 / 1.7625 + 1472 + 60
    }

    private static (int, int, int, int, int, int, int) Numbers(StatusVO status) =>
        (status.hp, status.mp, status.offense, status.defense, status.mind, status.agility, status.critical_ratio);

    [Fact]
    public void Beginners_get_a_fifth_of_the_units_own_numbers()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var unit = world.Own(Unit);

        // HP, SP, attack and recovery grow by a fifth and are rounded to the nearest: 333 x 1.2 =
        // 399.6 gives 400, 151 x 1.2 = 181.2 gives 181. Defence, agility and critical chance stay
        // as they are, and so does the ordinary status.
        Assert.Equal((1200, 96, 400, 240, 181, 60, 30), Numbers(unit.beginnerBuffStatusVO));
        Assert.Equal((1000, 80, 333, 240, 151, 60, 30), Numbers(unit.statusVO));
        Assert.True(unit.buffPower > unit.power);
    }

    [Fact]
    public void Bare_codes_bring_constant_effects_too()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var unit = world.Own("""{ "id": 7, "player_id": 2, "unit_code": "u", "job_level": 10, "grade": 5 }""");
        // This weapon has no weapon_code and so no numbers of its own. The gain comes from
        // "anyone" alone: 40 HP, 50 attack and 25 critical chance.
        unit.weapons_info_for_matching.Add(new WeaponVO { weapon_passive_ability_codes = ["anyone", "dark"] });

        Assert.Equal((1040, 80, 383, 240, 151, 60, 55), Numbers(unit.statusVO));
    }

    /// <summary>
    /// The bonus a unit brings counts only if the unit belongs to another player: 1000
    /// ten-thousandths of 1000 HP are 100. Without one, or for a unit of one's own, the 2000 of the
    /// logged-in player apply and give 200.
    /// </summary>
    [Theory]
    [InlineData(2, true, 1100)]
    [InlineData(2, false, 1200)]
    [InlineData(TestPlayer.Id, true, 1200)]
    public void Another_players_unit_brings_its_owners_memorial_bonus(int owner, bool brings, int hp)
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn().memorial_collect_bonus = new MemorialCollectBonusVO { total_hp = 2000 };
        var bonus = brings ? """, "player_memorial_collect_bonus": { "total_hp": 1000 }""" : "";
        var unit = world.Own($$"""{ "id": 7, "player_id": {{owner}}, "unit_code": "u", "job_level": 10, "grade": 5{{bonus}} }""");

        Assert.Equal(hp, unit.statusVO.hp);
    }

    [Fact]
    public void Keeps_its_numbers_until_the_reset()
    {
        using var world = new TestWorld(masters: Masters);
        var player = world.LogIn();
        var unit = world.Own(Unit);
        // This read fixes the numbers that the later comparisons rely on.
        var (before, alone) = (unit.power, unit.noEquipPower);

        var weapon = RecordBinder.Read<WeaponVO>(Weapon);
        // A set of weapons handed in is worked out at once and leaves the kept status untouched.
        Assert.True(unit.CurrentMySetPower(unit.StatusOfCurrentMySet([weapon])) > before);
        player.weapons.Add(weapon);
        Assert.Equal(before, unit.power);

        unit.ResetStatusVO();
        Assert.True(unit.power > before);
        Assert.Equal(alone, unit.noEquipPower);
    }

    [Fact]
    public void Supports_with_a_share_of_its_enhancement_alone()
    {
        using var world = new TestWorld(masters: Masters);
        world.LogIn();
        var unit = world.Own(Unit);
        unit.enhancement_code = "soul 1";

        // Only the soul row of level 1 counts, at 150 thousandths, and each share is cut off
        // before it is weighted: 333 gives 49, 41 gives 6 and 25 gives 3, together 88. Weighting
        // first would come to almost 92.
        Assert.Equal(49 + 5 * 6 + 3 * 3, unit.supportPower(200, 500));
    }
}
