/*
 * Checks how players earn, owe and spend special points, and how a full gauge changes the
 * abilities of their units. The points belong to the player and are shared by all units of that
 * player. The manager adds them through add_point and handle_damage and takes them off in
 * handle_cast_ability. Adding or spending also decides which abilities appear in their other form,
 * so tests look at the code of an ability after each call.
 */
namespace BattleServer.Tests;

public class SpecialPointTests
{
    /// <summary>
    /// The 40 points count once in a solo battle, three times where several players fight and twice
    /// in a duel.
    /// </summary>
    [Theory]
    [InlineData(true, false, 40)]
    [InlineData(false, false, 120)]
    [InlineData(true, true, 80)]
    public void A_normal_attack_earns_more_in_a_duel_and_where_several_players_fight(bool solo, bool duel, int points)
    {
        var builder = new SnapshotBuilder().Battle(new { solo });
        var battle = (duel ? builder.Rival() : builder).Start().battle;

        battle.special_ability_manager.add_point(battle.player_units[0], 40);
        Assert.Equal(points, battle.players[0].special_point);

        // Nothing multiplies a present.
        battle.special_ability_manager.add_point(battle.player_units[0], 40, isAdditionalSP: true);
        Assert.Equal(points + 40, battle.players[0].special_point);
    }

    [Fact]
    public void What_a_skill_has_overdrawn_must_be_earned_again()
    {
        var battle = new SnapshotBuilder().Start().battle;
        battle.players[0].special_point = -100;

        battle.special_ability_manager.add_point(battle.player_units[0], 40);

        // The debt is kept and paid off bit by bit: -100 + 40 = -60. The gauge is not lifted to 0
        // first.
        Assert.Equal(-60, battle.players[0].special_point);
    }

    /// <summary>
    /// With 1000 HP each full quarter lost adds another 10 to the first 10: 249 gives 10, 250 gives
    /// 20 and 500 gives 30. A gain in HP earns nothing.
    /// </summary>
    [Theory]
    [InlineData(-249, 10)]
    [InlineData(-250, 20)]
    [InlineData(-500, 30)]
    [InlineData(-750, 40)]
    [InlineData(100, 0)]
    public void A_hit_earns_more_the_harder_it_is(int change, int points)
    {
        var battle = new SnapshotBuilder().Unit(new { special_point_by_damage = 10 }).Start().battle;

        // The unit that was hit comes first and the attacker second; the points go to the player
        // of the first.
        battle.special_ability_manager.handle_damage(battle.player_units[0], battle.enemy_units[0], change);

        Assert.Equal(points, battle.players[0].special_point);
    }

    [Fact]
    public void A_full_gauge_shows_each_special_form_until_it_is_used()
    {
        var attack = new { kind = 1, target_kind = 11 };
        var battle = new SnapshotBuilder()
            .Ability("slash", new { special_ability_code = "storm" }, attack)
            .Ability("storm", new { special = true, reduce_special_point = 200 }, attack)
            .Unit(new { active_ability_codes = new[] { "slash" } })
            .Unit(new { active_ability_codes = new[] { "slash" } })
            .Start()
            .battle;
        var manager = battle.special_ability_manager;
        var (first, second) = (battle.player_units[0], battle.player_units[1]);

        // One unit earns the points, yet both change their ability, since they share the player's
        // gauge.
        manager.add_point(first, 2500);
        Assert.Equal(["storm", "storm"], battle.player_units.Select(unit => unit.active_abilities[0].code));

        manager.handle_cast_ability(first.active_abilities[0]);
        // The cast costs 1000 plus the 200 of reduce_special_point, so 2500 becomes 1300.
        Assert.Equal(1300, battle.players[0].special_point);
        // Only the caster goes back to slash. The remaining 1300 still covers 1200, so the second
        // unit keeps its form.
        Assert.Equal(("slash", "storm"), (first.active_abilities[0].code, second.active_abilities[0].code));
        Assert.True(manager.is_suspend_battle);

        manager.handle_cast_ability(second.active_abilities[0]);
        Assert.Equal("slash", second.active_abilities[0].code);
        // The battle rests for 10,000 msec: after 9,999 it is still suspended, and one more
        // releases it. No time has passed between the two casts.
        manager.update(9_999);
        Assert.True(manager.is_suspend_battle);
        manager.update(1);
        Assert.False(manager.is_suspend_battle);
    }

    /// <summary>It costs no points, so the unit uses it by itself, and whoever orders the ability that he knows gets the form.</summary>
    [Fact]
    public void A_form_that_is_no_special_skill_is_used_in_place_of_its_ability()
    {
        var battle = new SnapshotBuilder()
            .Ability("drizzle", new { special_ability_code = "downpour" }, new { kind = 1, target_kind = 11 })
            .Ability("downpour", new { }, new { kind = 1, target_kind = 11 })
            .Unit(new { active_ability_codes = new[] { "drizzle" } })
            .Start()
            .battle;
        var unit = battle.player_units[0];
        // The Ai is attached by hand because the test asks it directly for its choice, without
        // letting the battle run.
        unit.ai = new Ai(unit);

        battle.special_ability_manager.add_point(unit, 1000);

        Assert.Equal("downpour", unit.ai.select_ability()?.code);
        // The code of the first form still finds the ability after the change, so an order sent
        // with drizzle does not go astray.
        Assert.Equal("downpour", unit.find_active_ability("drizzle")?.code);
        Assert.Equal(1000, battle.players[0].special_point);
    }

    [Fact]
    public void Full_gauges_for_everybody()
    {
        var battle = new SnapshotBuilder().Start().battle;

        battle.special_ability_manager.force_tp_max();

        // The limit is 3000, three times the 1000 that a special skill without extra cost needs.
        Assert.Equal(3000, battle.players[0].special_point);
    }

    [Fact]
    public void The_tutorial_gives_most_of_a_gauge()
    {
        var attack = new { kind = 1, target_kind = 11 };
        var battle = new SnapshotBuilder()
            .Ability("slash", new { special_ability_code = "storm" }, attack)
            .Ability("storm", new { special = true }, attack)
            .Unit(new { active_ability_codes = new[] { "slash" } })
            .Start()
            .battle;
        var player = battle.players[0];

        // Each call gives 800. The first stays below 1000 and changes nothing; the second reaches
        // 1600, and the special form appears.
        battle.special_ability_manager.add_point_tutorial(player);
        Assert.Equal((800, "slash"), (player.special_point, battle.player_units[0].active_abilities[0].code));
        battle.special_ability_manager.add_point_tutorial(player);
        Assert.Equal((1600, "storm"), (player.special_point, battle.player_units[0].active_abilities[0].code));
    }

    [Fact]
    public void No_passive_takes_points_that_are_not_there()
    {
        var battle = new SnapshotBuilder()
            .Passive("sloth", null, new { kind = 201, ratio = -100 })
            .Unit(new { passive_ability_code = "sloth" })
            .Start()
            .battle;

        battle.special_ability_manager.add_point(battle.player_units[0], 40);

        // The gauge starts at 0 and may not be pushed below it by the passive. A debt, as in the
        // test with -100, is a different case: it is there before the points are added.
        Assert.Equal(0, battle.players[0].special_point);
    }
}
