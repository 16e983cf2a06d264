/*
 * Works out the status of each fighter in the samples twice and demands equal numbers. The
 * client's side is a UnitVO with a weapon among the player's weapons, read through statusVO; the
 * server's side is a Fighter put through FighterStatus with its own MasterRows. The inputs are
 * written down once for each side, so a level, grade, stamp or bonus changed on one must be
 * changed on the other.
 */
using LocalServer.Battles;
using LocalServer.Masters;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.data;

/// <summary>Client and server work a fighter's numbers out each for itself.</summary>
public class ServerStatusTests
{
    /// <summary>A share, another share, an amount, one for fighters of light alone, and a chance.</summary>
    private static readonly string[] Stamps =
    [
        "code_passive_ability_0011_02",
        "code_passive_ability_0016_03",
        "code_passive_ability_0025_01",
        "code_passive_ability_0031_01",
        "code_passive_ability_0021_01",
    ];

    [Fact]
    public void Fighters_go_into_battle_with_the_numbers_that_their_owner_sees()
    {
        using var world = TestWorld.WithSamples();
        var player = world.LogIn();
        // The server's rows are read for App.Now, the clock of the world, so the world must be
        // opened first.
        var masters = new MasterRows(ContentFolders.Content, App.Now);
        // The same three bonuses return below in Collected, there without "total_" in their names.
        player.memorial_collect_bonus = new()
        {
            total_hp = 150,
            total_mind = 333,
            total_stun_resistance_ratio = 55,
        };
        var passives = Stamps.Select(code => masters.Get("passive_ability_masters", code)).ToList();
        foreach (var (index, master) in world.Masters.unit_masters.Index())
        {
            // Codes are derived by name: code_unit_x carries code_weapon_x, and its enhancement
            // code_enhancement_x_05 matches SoulRank 5 on the server's side.
            var weapon = master.code.Replace("unit", "weapon");
            var unit = new UnitVO
            {
                id = index + 1,
                player_id = player.id,
                unit_code = master.code,
                job_level = 17,
                grade = 4,
                enhancement_code = master.code.Replace("unit", "enhancement") + "_05",
            };
            // unit_id ties the weapon to its fighter. It has to be there before statusVO is read,
            // and as ids are index + 1, weapons from earlier rounds belong to others.
            player.weapons.Add(
                new WeaponVO
                {
                    weapon_code = weapon,
                    unit_id = unit.id,
                    level = 3,
                    weapon_passive_abilities = [.. Stamps.Select(code => new WeaponPassiveAbilityVO { passive_ability_code = code })],
                }
            );
            var fighter = new Fighter(unit.id, master.code)
            {
                Level = 17,
                Grade = 4,
                SoulRank = 5,
                Weapons = [new CarriedWeapon(weapon, 3, Stamps)],
                Collected = new Dictionary<string, int>
                {
                    ["hp"] = 150,
                    ["mind"] = 333,
                    ["stun_resistance_ratio"] = 55,
                },
            };

            var seen = unit.statusVO;
            var fights = new FighterStatus(masters, fighter, passives);

            // The lists are compared by position, so a new value goes into both at the same place.
            Assert.Equal(
                [seen.hp, seen.mp, seen.offense, seen.defense, seen.mind, seen.agility, seen.stun_resistance_ratio, seen.resistance_attr20],
                new[] { "hp", "mp", "offense", "defense", "mind", "agility", "stun_resistance_ratio", "resistance_attr20" }.Select(name =>
                    fights[name]
                )
            );
        }
    }
}
