/*
 * Checks which weapons a unit may wear, what they do for its skills, and where the unit finds the
 * weapons it wears. Fitting is tested in two steps: AbleToEquipWeaponExceptAbility looks at the
 * unit itself, AbleToEquipWeapon also at the skills it has learned. Those tests need only the
 * masters, while the bonus and ownership tests need a logged-in player, since a weapon is tied to
 * its wearer by unit_id.
 */
using Orvane.VO;

namespace Client.Tests.data.units;

public class UnitWeaponsTests
{
    private const string Masters = """
        {
          "unit_masters": [{ "code": "u", "name_group": "ann", "kind": "01", "attribute_kind": 20, "additional_roles": [1, 2], "group": 3 }],
          "active_ability_masters": [{ "code": "a1", "group_code": "a" }, { "code": "b1", "group_code": "b" }],
          "weapon_masters": [
            { "code": "plain", "weapon_attribute_group_code": "plain" },
            { "code": "skilled", "weapon_attribute_group_code": "skilled" },
            { "code": "lost", "weapon_attribute_group_code": "nowhere" },
            { "code": "material", "required_unit_code": "999" }
          ],
          "weapon_attribute_masters": [
            { "group_code": "plain", "level": 1 },
            { "group_code": "skilled", "level": 1, "required_active_ability_codes": ["a"], "special_point_bonus_ratio": 100, "mp_bonus_ratio": 250, "recast_bonus_ratio": 100 },
            { "group_code": "skilled", "level": 2, "required_active_ability_codes": ["b", "c"], "special_point_bonus_ratio": 250, "recast_bonus_ratio": 50 }
          ]
        }
        """;

    /// <summary>
    /// Each condition that is given has to hold, and one that is missing lets the unit pass. Within
    /// a list one match is enough: roles 3 and 2 fit a unit with 1 and 2. The code 999 stands for
    /// no particular unit and passes here.
    /// </summary>
    [Theory]
    [InlineData("{}", true)]
    [InlineData("""{ "required_unit_attribute_kinds": [10, 20] }""", true)]
    [InlineData("""{ "required_unit_attribute_kinds": [10] }""", false)]
    [InlineData("""{ "required_unit_kinds": ["02"] }""", false)]
    [InlineData("""{ "required_unit_additional_roles": [3, 2] }""", true)]
    [InlineData("""{ "required_unit_additional_roles": [3] }""", false)]
    [InlineData("""{ "required_group": 3 }""", true)]
    [InlineData("""{ "required_group": 4 }""", false)]
    [InlineData("""{ "required_name_group": ["bob"] }""", false)]
    [InlineData("""{ "required_unit_code": "999" }""", true)]
    [InlineData("""{ "required_unit_code": "u" }""", true)]
    [InlineData("""{ "required_unit_code": "v" }""", false)]
    [InlineData("""{ "required_unit_code": "u", "required_group": 4 }""", false)]
    public void A_weapon_is_made_for_some_units(string weapon, bool fits)
    {
        using var world = new TestWorld(masters: Masters);

        Assert.Equal(fits, new UnitVO { unit_code = "u" }.AbleToEquipWeaponExceptAbility(RecordBinder.Read<WeaponMasterVO>(weapon)));
    }

    /// <summary>
    /// The unit knows only b1, a skill of group b. Level 1 of "skilled" asks for a and refuses it;
    /// level 2 asks for b or c, and one of them will do. "plain" asks for none, whereas a weapon
    /// without attribute rows or without a master is refused.
    /// </summary>
    [Theory]
    [InlineData("plain", 1, true)]
    [InlineData("skilled", 1, false)]
    [InlineData("skilled", 2, true)]
    [InlineData("lost", 1, false)]
    [InlineData("material", 1, false)]
    [InlineData("unknown", 1, false)]
    public void A_weapon_asks_for_one_of_its_levels_skills(string weapon, int level, bool fits)
    {
        using var world = new TestWorld(masters: Masters);
        var unit = new UnitVO { unit_code = "u", active_abilities = [new ActiveAbilityVO { active_ability_code = "b1" }] };

        Assert.Equal(fits, unit.AbleToEquipWeapon(new WeaponVO { weapon_code = weapon, level = level }));
    }

    [Fact]
    public void The_best_weapon_decides_what_a_skill_group_gains()
    {
        using var world = new TestWorld(masters: Masters);
        var player = world.LogIn();
        var unit = world.Own("""{ "id": 7, "unit_code": "u" }""");
        Assert.Equal(1f, unit.GetLPBonusRatio("a"));

        player.weapons.Add(
            new WeaponVO
            {
                weapon_code = "skilled",
                level = 1,
                unit_id = 7,
            }
        );
        player.weapons.Add(
            new WeaponVO
            {
                weapon_code = "skilled",
                level = 2,
                unit_id = 7,
            }
        );
        // The ratio was read before the weapons came, and that value is kept until the reset.
        Assert.Equal(1f, unit.GetLPBonusRatio("a"));

        unit.ResetStatusVO();
        // Each figure takes its best value, even from different weapons: 1 + 250 / 1000 comes from
        // level 2, while 1 - 250 / 1000 and 1 - 100 / 1000 come from level 1. The 100 for recast
        // wins over the 50 of level 2.
        Assert.Equal(1.25f, unit.GetLPBonusRatio("a"));
        Assert.Equal(0.75f, unit.GetMPBonusRatio("a"));
        Assert.Equal(0.9f, unit.GetRecBonusRatio("a"));
        // Only the level 1 row has an mp bonus, and it does not list group b, so nothing is
        // gained.
        Assert.Equal(1f, unit.GetMPBonusRatio("b"));
    }

    [Fact]
    public void Another_players_unit_brings_its_weapons()
    {
        using var world = new TestWorld(masters: Masters);
        var worn = new WeaponVO { unit_id = 7 };
        world.LogIn().weapons.AddRange([new WeaponVO { unit_id = 8 }, worn]);

        var unit = world.Own("""{ "id": 7, "player_id": 2, "weapons_info_for_matching": [{ "id": 1 }] }""");
        // For another player's unit the list it brought is used as it is, although the logged-in
        // player has a weapon for a unit with the same id 7.
        Assert.Same(unit.weapons_info_for_matching, unit.weaponVOs);

        // The choice follows player_id at the next read, with no reset in between. Of the player's
        // two weapons only the one with unit_id 7 is left.
        unit.player_id = TestPlayer.Id;
        Assert.Same(worn, Assert.Single(unit.weaponVOs));
    }
}
