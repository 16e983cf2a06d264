/*
 * Checks which ability the Ai of a unit picks and which target it leaves in target_battle_index.
 * select_ability weighs the whole situation and may answer null, which leaves the unit to its
 * plain attack; apply skips the look at the finishing blow, and availables answers for a given
 * order and given target kinds. In these battles the enemies are numbered from 1, the player's
 * units from 101 and the rivals from 201. An Ai takes over the abilities of its unit when it is
 * made, so it has to be told when they change.
 */
using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer.Tests;

public class AiTests
{
    /// <summary>A unit with the given abilities, whose plain attack takes 100 HP, against enemies of so many HP; the second is the automatic target.</summary>
    static PlayerUnit Start(string[] active_ability_codes, params int[] enemy_hp)
    {
        var attack = new { kind = 1, target_kind = 11 };
        var heal = new { kind = 3, target_kind = 4 };
        // The price of 1001 MP is one more than the unit has, which puts those abilities out of
        // reach. The feasts and the drink are attacks that also heal, and they differ in recast,
        // kind and number of targets.
        var battle = new SnapshotBuilder()
            .Ability("heal", null, heal)
            .Ability("counter", null, new { kind = 9, target_kind = 4 })
            .Ability("slash", null, attack)
            .Ability("costly", new { mp = 1001 }, attack)
            .Ability("mode", new { mp = 1001, switch_destination_code = "slash" }, attack)
            .Ability("drink", new { recast_sec = 5 }, attack, heal)
            .Ability("feast", new { recast_sec = 10 }, attack, heal)
            .Ability("wild feast", new { recast_sec = 10 }, new { kind = 2009, target_kind = 11 }, heal)
            .Ability("great feast", new { recast_sec = 10 }, new { kind = 51, target_kind = 11 }, heal)
            .Ability("feast on all", new { recast_sec = 20 }, new { kind = 1, target_kind = 13 }, heal)
            .Unit(new { active_ability_codes })
            .Wave([.. enemy_hp.Select(max_hp => new { max_hp })])
            .Wave(new { })
            .Start()
            .battle;
        // The enemy of the second wave is put out of play, which leaves those of the first wave as
        // opponents.
        battle.enemy_groups[1].enemy_units[0].inactive();
        battle.players[0].auto_target_battle_index = 2;
        var unit = battle.player_units[0];
        // Neither enemy has the number 7, so a 2 found here later was put there by the Ai.
        unit.target_battle_index = 7;
        // Made last, when the unit and its abilities are complete.
        unit.ai = new Ai(unit);
        return unit;
    }

    /// <summary>
    /// Plain choices go by the order of the list, but heal is passed over. Among the attacks that
    /// heal, feast with its recast of 10 seconds goes before drink with 5, and kinds 2009 and 51 go
    /// before feast. The one on all enemies loses to drink in spite of its 20 seconds.
    /// </summary>
    [Theory]
    [InlineData(new[] { "heal", "counter", "slash" }, "counter")]
    [InlineData(new[] { "heal", "slash", "counter" }, "slash")]
    [InlineData(new[] { "heal", "costly" }, null)]
    [InlineData(new string[0], null)]
    // The other mode isn't the unit's yet.
    [InlineData(new[] { "mode" }, null)]
    // Attacks that wait for a wound serve all the same when nothing else does.
    [InlineData(new[] { "drink", "feast" }, "feast")]
    [InlineData(new[] { "feast", "wild feast" }, "wild feast")]
    [InlineData(new[] { "feast", "wild feast", "great feast" }, "great feast")]
    [InlineData(new[] { "drink", "feast on all" }, "drink")]
    public void The_first_ability_that_is_worth_it_is_used(string[] abilities, string? expected)
    {
        var unit = Start(abilities, 1000, 1000);

        Assert.Equal(expected, unit.ai!.select_ability()?.code);
        // The counter is aimed at the unit itself, number 101. In the other cases the automatic
        // target is set, even when no ability is chosen.
        Assert.Equal(expected == "counter" ? 101 : 2, unit.target_battle_index);
    }

    /// <summary>
    /// The plain attack takes 100 HP, so 100 and 101 lie on either side of a kill. With one enemy
    /// left, a sure kill saves even slash; with two, slash is used anyway and feast is kept.
    /// </summary>
    [Theory]
    // The last of the wave falls without any skill.
    [InlineData("slash", 0, 100, null)]
    [InlineData("slash", 0, 101, "slash")]
    [InlineData("slash", 1000, 100, "slash")]
    // Skills of the last resort are kept when a plain attack kills one of several.
    [InlineData("feast", 1000, 100, null)]
    [InlineData("feast", 1000, 101, "feast")]
    public void No_ability_is_wasted_where_a_plain_attack_kills(string ability, int hp_of_1, int hp_of_2, string? expected)
    {
        var unit = Start([ability], 1000, 1000);
        unit.battle.enemy_units[0].real_hp = hp_of_1;
        unit.battle.enemy_units[1].real_hp = hp_of_2;

        Assert.Equal(expected, unit.ai!.select_ability()?.code);
        Assert.Equal(2, unit.target_battle_index);
        // Asked without a look at the finishing blow, it names its ability all the same.
        if (hp_of_1 == 0)
            Assert.Equal(ability, unit.ai.apply()?.code);
    }

    /// <summary>
    /// The costly ability leads in both recast and hate but is never named, because the unit cannot
    /// pay for it. The target kinds narrow the choice: heal is found for the unit itself although
    /// slow has the longer recast, and nothing fits a whole party.
    /// </summary>
    [Theory]
    [InlineData(AI_SELECT_TYPE.hate_max, "angry")]
    [InlineData(AI_SELECT_TYPE.recast_sec_min, "quick")]
    [InlineData(AI_SELECT_TYPE.recast_sec_max, "slow")]
    [InlineData(AI_SELECT_TYPE.main_bonus_max, "strong")]
    [InlineData(AI_SELECT_TYPE.sample, "slow")]
    [InlineData(AI_SELECT_TYPE.recast_sec_max, "heal", TARGET_TYPE.ally_self, TARGET_TYPE.ally_one)]
    [InlineData(AI_SELECT_TYPE.recast_sec_max, null, TARGET_TYPE.ally_all)]
    public void Abilities_are_asked_for_in_several_orders(AI_SELECT_TYPE order, string? expected, params TARGET_TYPE[] target_kinds)
    {
        var attack = new { kind = 1, target_kind = 11 };
        var battle = new SnapshotBuilder()
            .Ability(
                "costly",
                new
                {
                    mp = 1001,
                    recast_sec = 90,
                    hate = 9,
                },
                attack
            )
            .Ability("angry", new { recast_sec = 5, hate = 2 }, attack)
            .Ability("quick", new { recast_sec = 1 }, attack)
            .Ability(
                "strong",
                new { recast_sec = 5 },
                new
                {
                    kind = 1,
                    target_kind = 11,
                    main_bonus = 3,
                }
            )
            .Ability("heal", new { recast_sec = 5 }, new { kind = 3, target_kind = 4 })
            .Ability("slow", new { recast_sec = 9 }, attack)
            .Unit(new { active_ability_codes = new[] { "costly", "angry", "quick", "strong", "heal", "slow" } })
            .Start(new FixedRandom(0.5f, 0.4f, 0.3f, 0.2f, 0.1f))
            .battle;
        var unit = battle.player_units[0];

        Assert.Equal(expected, new Ai(unit).availables(unit.active_abilities, target_kinds, order)?.code);
    }

    [Fact]
    public void A_changed_ability_is_known_after_the_reload()
    {
        var unit = Start(["costly"], 1000, 1000);
        unit.active_abilities = [new ActiveAbility(unit, "slash", 0)];
        // The Ai still goes by the costly ability it was made with and finds nothing to use.
        Assert.Null(unit.ai!.select_ability());

        unit.ai.reload_active_abilities();
        Assert.Equal("slash", unit.ai.select_ability()?.code);
    }

    [Fact]
    public void In_a_duel_each_unit_has_an_opponent_of_its_own()
    {
        var fighter = new { active_ability_codes = new[] { "slash" } };
        var battle = new SnapshotBuilder()
            .Ability("slash", null, new { kind = 1, target_kind = 11 })
            .Unit(fighter)
            .Unit()
            .Rival(fighter)
            .Rival()
            .Start()
            .battle;
        // The first unit of each side has fallen, which leaves 102 and 202 standing.
        battle.player_units[0].real_hp = battle.pvprival_units[0].real_hp = 0;

        // The second unit has no ability to offer, yet its target is still set, to the rival in
        // the same place.
        Assert.Null(new Ai(battle.player_units[1]).select_ability());
        Assert.Equal(202, battle.player_units[1].target_battle_index);
        // The first rival would face 101, but that unit is down, so it turns to 102.
        Assert.Equal("slash", new Ai(battle.pvprival_units[0]).select_ability()?.code);
        Assert.Equal(102, battle.pvprival_units[0].target_battle_index);
    }
}
