/*
 * Checks weapons on their own: what may be fed to them, how they grow, what numbers and passives
 * they give, and when their bonuses run. Most cases share one Masters table, in which weapons
 * requiring unit 999 serve as oils. The last test has its own table, because there a bonus depends
 * on the enemies and drops of a quest or tower. Bonus windows are judged by the time set for the
 * world or the server, so that time must be in place before a bonus is read.
 */
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.data.units;

public class WeaponTests
{
    /// <summary>
    /// The sword has two attribute rows for level 1. The first one counts, so its attack is 10 and
    /// not 99.
    /// </summary>
    private const string Masters = """
        {
          "weapon_masters": [
            { "code": "sword", "rarity": 1, "weapon_attribute_group_code": "sword" },
            { "code": "spear", "rarity": 1 },
            { "code": "event", "rarity": 1 },
            { "code": "oil", "rarity": 1, "required_unit_code": "999" },
            { "code": "fine oil", "rarity": 2, "required_unit_code": "999" },
            { "code": "event oil", "rarity": 2, "required_unit_code": "999", "composable_weapon_codes": ["event"] }
          ],
          "weapon_attribute_masters": [
            { "group_code": "sword", "level": 1, "offense": 10, "drop_bonus_code": "more", "mp_bonus_ratio": 50 },
            { "group_code": "sword", "level": 1, "offense": 99 }
          ],
          "weapon_level_masters": [
            { "rarity": 1, "level": 1, "required_quantity": 10 },
            { "rarity": 1, "level": 2, "required_quantity": 20 },
            { "rarity": 2, "level": 3, "required_quantity": 30 }
          ],
          "unit_masters": [{ "code": "u", "unit_attribute_code": "g", "unit_level_attribute_group_code": "g", "unit_grade_attribute_group_code": "g", "enhancement_attribute_group_code": "g" }],
          "unit_attribute_masters": [{ "code": "g", "offense": 333 }],
          "unit_level_attribute_masters": [{ "group_code": "g", "level": 1 }],
          "unit_grade_attribute_masters": [{ "group_code": "g", "level": 1 }],
          "enhancement_attribute_masters": [{ "group_code": "g", "level": 0 }],
          "drop_bonus_masters": [{ "code": "more", "beginning_at": "2026/04/01 05:00", "end_at": "2026/04/08 04:59:59" }],
          "sp_attack_masters": [{ "sp_attack_from": "sword", "beginning_at": "2026/04/01 05:00", "end_at": "2026/04/08 04:59:59" }],
          "passive_ability_masters": [
            { "code": "all", "effects": [{ "kind": 3, "ratio": 150 }, { "kind": 43, "amount": 7 }, { "kind": 12, "ratio": 20 }, { "kind": 201, "amount": 9 }] },
            { "code": "some", "target_attributes": [20], "effects": [{ "kind": 43, "amount": 1000 }] }
          ]
        }
        """;

    /// <summary>
    /// A weapon feeds another of the same code, and an oil feeds weapons of its own rarity, so
    /// "fine oil" of rarity 2 does not suit the sword. "event oil" names its targets: it suits
    /// "event" despite the different rarity and nothing else here, and "event" in turn refuses the
    /// plain oil of its own rarity. A weapon that is worn is never material.
    /// </summary>
    [Theory]
    [InlineData("sword", "sword", 0, true)]
    [InlineData("sword", "sword", 5, false)]
    [InlineData("spear", "sword", 0, false)]
    [InlineData("oil", "sword", 0, true)]
    [InlineData("fine oil", "sword", 0, false)]
    [InlineData("event oil", "sword", 0, false)]
    [InlineData("event", "event", 0, true)]
    [InlineData("event oil", "event", 0, true)]
    [InlineData("event oil", "event", 5, false)]
    [InlineData("oil", "event", 0, false)]
    [InlineData("gone", "sword", 0, false)]
    public void Only_certain_weapons_are_material(string material, string fed, int wornBy, bool fits)
    {
        using var world = new TestWorld(masters: Masters);
        var other = new WeaponVO { id = 1, weapon_code = fed };

        Assert.Equal(
            fits,
            new WeaponVO
            {
                id = 2,
                weapon_code = material,
                unit_id = wornBy,
            }.IsMaterial(other)
        );
        // Here both sides have the same id and code: a weapon cannot be fed to itself, although
        // its code would fit.
        Assert.False(other.IsMaterial(other));
        Assert.False(other.IsMaterial(null));
    }

    [Fact]
    public void A_weapon_grows_by_the_table_of_its_rarity()
    {
        using var world = new TestWorld(masters: Masters);
        var weapon = new WeaponVO
        {
            weapon_code = "sword",
            level = 1,
            exp = 5,
        };

        // The 100 are added to the 5 already there, and level 1 takes 10 of them, which leaves 95.
        // Level 2 is the last row for rarity 1, so the rest stays as it is even though that row
        // asks for 20. The level 3 row belongs to rarity 2 and must not be used.
        Assert.Equal([2, 95], weapon.GetLevelAndFractionExpHash(100));
        Assert.False(weapon.isMaxLevel);
        Assert.True(new WeaponVO { weapon_code = "sword", level = 2 }.isMaxLevel);
    }

    [Fact]
    public void Ratios_of_the_units_numbers_count_only_with_the_unit()
    {
        using var world = new TestWorld(masters: Masters);
        var weapon = new WeaponVO { weapon_code = "sword", level = 1 };
        // Unknown, empty and null codes have to be skipped without an error.
        foreach (var code in new[] { "all", "some", "gone", "", null })
            weapon.weapon_passive_abilities.Add(new WeaponPassiveAbilityVO { passive_ability_code = code! });

        var alone = weapon.PassiveStatusVO(null);
        // The unit needs its rows for level 1, grade 1 and soul level 0 as well; they add nothing,
        // so its attack is the 333 of the base row. It has no attribute of 20, so "some" with its
        // 1000 stays out here too.
        var carried = weapon.PassiveStatusVO(
            new UnitVO
            {
                unit_code = "u",
                job_level = 1,
                grade = 1,
            }
        );

        // The critical ratio of 20 is a plain addition and counts without a unit, unlike the ratio
        // on attack, which needs a number to be taken from.
        Assert.Equal((10 + 7, 20), (alone.offense, alone.critical_ratio));
        // 333 x 150 / 1000 = 49.95
        Assert.Equal((10 + 7 + 49, 20), (carried.offense, carried.critical_ratio));
        // This bonus is read from the attribute row of the weapon's level.
        Assert.Equal(50, weapon.mp_bonus_ratio);
    }

    [Fact]
    public void A_weapon_without_its_rows_gives_nothing()
    {
        using var world = new TestWorld(masters: Masters);

        // The spear has a master but no attribute rows and gets an empty row instead of null, so
        // its numbers read as 0 and its list of skills is empty.
        Assert.Equal(
            0,
            new WeaponVO { weapon_code = "spear", level = 1 }
                .weaponAttributeMasterVO!
                .offense
        );
        Assert.Empty(world.Masters.WeaponMasterDic["spear"].required_active_ability_codes);
        // Without a master there is no row at all, so callers have to expect null here.
        // PassiveStatusVO copes with that and returns zeros.
        Assert.Null(new WeaponVO { weapon_code = "gone" }.weaponAttributeMasterVO);
        Assert.Equal(0, new WeaponVO().PassiveStatusVO(null).offense);
    }

    /// <summary>The ends of a drop campaign belong to it, those of a special bonus do not.</summary>
    [Theory]
    [InlineData("2026/04/01 04:59:59", false, false)]
    [InlineData("2026/04/01 05:00:00", true, false)]
    [InlineData("2026/04/01 05:00:01", true, true)]
    [InlineData("2026/04/08 04:59:58", true, true)]
    [InlineData("2026/04/08 04:59:59", true, false)]
    [InlineData("2026/04/08 05:00:00", false, false)]
    public void Bonuses_run_in_their_windows(string now, bool drop, bool special)
    {
        using var world = new TestWorld(now, Masters);

        // Both windows have the same beginning and end, so the times one second around them show
        // the difference: at 05:00:00 the drop bonus already runs and the special one does not.
        Assert.Equal(drop, world.Masters.WeaponAttributeMasterDic["sword"][1].isHaveDropBonus);
        Assert.Equal(special, world.Masters.WeaponMasterDic["sword"].isCurrentSpecialBonus);
        // No row names the spear, so it has no special bonus at any time.
        Assert.False(world.Masters.WeaponMasterDic["spear"].isCurrentSpecialBonus);
    }

    /// <summary>The device's clock plays no part: the server's decides everywhere.</summary>
    [Theory]
    [InlineData("2026/04/01 12:00:00", false)]
    [InlineData("2026/04/01 12:00:01", true)]
    [InlineData("2026/04/01 13:00:00", false)]
    public void A_special_bonus_holds_where_its_enemy_or_its_item_is(string now, bool runs)
    {
        // The first argument puts the world in 2001, long before the windows. If a check went by
        // that time, no bonus would run and the middle case would fail.
        using var world = new TestWorld(
            "2001/01/01 00:00",
            """
            {
              "weapon_masters": [{ "code": "for item" }, { "code": "for enemy" }, { "code": "for group" }, { "code": "for others" }],
              "sp_attack_masters": [
                { "sp_attack_from": "for item", "sp_attack_item": "jam", "beginning_at": "2026/04/01 12:00", "end_at": "2026/04/01 13:00" },
                { "sp_attack_from": "for enemy", "sp_attack_enemy": "moth", "beginning_at": "2026/04/01 12:00", "end_at": "2026/04/01 13:00" },
                { "sp_attack_from": "for group", "sp_attack_enemy": "moths", "beginning_at": "2026/04/01 12:00", "end_at": "2026/04/01 13:00" },
                { "sp_attack_from": "for others", "sp_attack_item": "tea", "beginning_at": "2026/04/01 12:00", "end_at": "2026/04/01 13:00" }
              ],
              "enemy_unit_masters": [{ "code": "moth" }],
              "enemy_group_masters": [{ "code": "moths", "enemy_unit_codes": ["moth"] }],
              "quest_masters": [{ "code": "q", "kind": 2, "target_codes": ["moths"], "drop_item_masters": [{ "item_code": "jam" }] }],
              "tower_masters": [
                { "code": "t", "drop_items": [{ "item_code": "jam" }], "floors": [{ "code": "f", "steps": [{ "code": "s", "kind": 1, "kind_codes": ["moths"] }] }] }
              ]
            }
            """
        );
        // Set after the world is built and before the first bonus is read, so that this time
        // decides. Both ends are outside the window: 12:00:00 and 13:00:00 give nothing.
        ServerConfig.Instance.SetServerTime(now);
        var quest = world.Masters.QuestMasterDic["q"];
        var tower = new TowerVO { tower_code = "t", current_step_code = "s" };

        // The quest's target "moths" is resolved to its members, so the bonus against "moth" holds
        // and the one against the group does not. The jam it drops matches "for item"; nothing
        // drops tea.
        Assert.Equal(runs ? ["for item", "for enemy"] : [], Holding(weapon => weapon.isHaveSpecialBonus(quest)));
        // In the tower it is the other way round: the codes of the current step are compared as
        // they stand, so the group "moths" matches and its member does not.
        Assert.Equal(runs ? ["for item", "for group"] : [], Holding(weapon => weapon.isHaveSpecialBonus(tower)));
        // The cast picks the overload for quests, and no quest means no bonus even while the
        // window is open.
        Assert.Empty(Holding(weapon => weapon.isHaveSpecialBonus((QuestMasterVO?)null)));

        // The codes come in the order of weapon_masters, which the expected lists rely on.
        IEnumerable<string> Holding(Predicate<WeaponMasterVO> test) =>
            world.Masters.weapon_masters.FindAll(test).Select(weapon => weapon.code);
    }
}
