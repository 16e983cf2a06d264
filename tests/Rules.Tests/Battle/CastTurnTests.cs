/*
 * Checks a whole turn spent on an ability: its costs, the recast, special points, echoes, jumps
 * and boosts. The helper Cast puts an ability into use_active_ability and calls
 * active_ability_attack, which returns the units reached; an empty list means that nobody was.
 * What the players are shown is read from the instance's "action" and "sync_unit" infos. Units
 * start with 1000 hp and mp unless told otherwise, and a plain "blow" takes 100 from an enemy.
 */
using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

public class CastTurnTests
{
    [Fact]
    public void A_cast_costs_mp_hp_and_the_turn_and_starts_the_recast()
    {
        var instance = Caster(
            new
            {
                mp = 30,
                reduce_hp_ratio = 10,
                recast_sec = 20,
            }
        );
        var unit = instance.battle.player_units[0];

        Assert.Equal([1], Cast(unit).Select(target => target.battle_index));

        // From 1000 each, the cast takes 30 mp and ten percent of the hp. The turn costs 5000 ms,
        // and the 20 seconds of recast are kept in milliseconds.
        Assert.Equal((970, 900, 5000), (unit.real_mp, unit.real_hp, unit.until_next_turn_msec));
        Assert.Equal(20_000, unit.active_abilities[0].until_recast_msec);
        var action = instance.Infos("action").Single()["action"];
        Assert.Equal(("ability", "blow"), (action["action"].Text, action["code"].Text));
        // The recast stops the second cast. The wait for the next turn wouldn't: the test below
        // casts three times in a row without letting time pass.
        Assert.Empty(Cast(unit));
    }

    [Fact]
    public void After_enough_uses_the_next_ability_takes_the_place()
    {
        // With a next_change_count of 3, the third use triggers the change. Only that action
        // carries the code of the next ability, which then sits in the same slot and remembers
        // "blow" as its predecessor, while the count for "blow" returns to 0.
        var instance = Caster(new { next_active_ability_code = "next", next_change_count = 3 });
        var unit = instance.battle.player_units[0];

        for (var use = 0; use < 3; use++)
            Cast(unit);

        var actions = instance.Infos("action");
        Assert.Equal([false, false, true], actions.Select(action => action.Has("next_ability_code")));
        Assert.Equal("next", actions[2]["next_ability_code"].Text);
        Assert.Equal(("next", "blow"), (unit.active_abilities[0].code, unit.active_abilities[0].prev_active_ability_code));
        Assert.Equal(0, unit.active_ability_use_count["blow"]);
    }

    /// <summary>
    /// The price is 1000 points plus the 200 of reduce_special_point. With 1199 nothing happens and
    /// the points are kept; with 1200 the blow lands and the points drop to 0.
    /// </summary>
    [Theory]
    [InlineData(1199, 1000)]
    [InlineData(1200, 900)]
    public void A_special_skill_needs_its_points(int special_point, int hp_left)
    {
        var battle = Caster(new { special = true, reduce_special_point = 200 }).battle;
        var unit = battle.player_units[0];
        unit.side.special_point = special_point;

        Cast(unit);

        Assert.Equal(hp_left, battle.enemy_units[0].real_hp);
        Assert.Equal(special_point < 1200 ? special_point : 0, unit.side.special_point);
    }

    /// <summary>
    /// An echo doubles the blow and its price: two hits leave 800 hp and two payments of 30 leave
    /// 940 mp. A special skill strikes and pays once. Either way it counts as a single use, so an
    /// echo doesn't hasten the change to a next ability.
    /// </summary>
    [Theory]
    [InlineData(false, 800, 940)]
    [InlineData(true, 900, 970)]
    public void An_echo_repeats_and_charges_all_but_special_skills(bool special, int hp_left, int mp_left)
    {
        var instance = Caster(new { special, mp = 30 });
        var unit = instance.battle.player_units[0];
        unit.side.special_point = 1000;
        // An empty status is enough here; that the field is set is what makes the echo.
        unit.echo_cast_timer = new();

        Cast(unit);

        Assert.Equal((hp_left, mp_left), (instance.battle.enemy_units[0].real_hp, unit.real_mp));
        Assert.Equal(special ? 1 : 2, instance.Infos("action").Count);
        Assert.Equal(1, unit.active_ability_use_count["blow"]);
    }

    [Fact]
    public void A_cast_without_targets_only_refreshes_the_players_view()
    {
        var instance = Caster(new { mp = 30 });
        var unit = instance.battle.player_units[0];
        // With the only enemy down there is nobody to aim at. The cast is dropped before anything
        // is paid: the mp stay whole, the turn stays at its starting value of -1, and the chosen
        // ability is cleared.
        instance.battle.enemy_units[0].real_hp = 0;

        Assert.Empty(Cast(unit));

        Assert.Equal(101, instance.Infos("sync_unit").Single()["id"].Int);
        Assert.Equal((1000, -1), (unit.real_mp, unit.until_next_turn_msec));
        Assert.Null(unit.use_active_ability);
    }

    [Fact]
    public void In_a_duel_a_skill_waits_until_whoever_has_leapt_is_back()
    {
        var battle = new SnapshotBuilder()
            .Ability("blow", new { mp = 30 }, new { kind = 1, target_kind = 13 })
            .Unit(new { active_ability_codes = new[] { "blow" } })
            .Rival()
            .Start()
            .battle;
        var (unit, rival) = (battle.player_units[0], battle.pvprival_units[0]);
        // The skill aims at the whole other side, yet a rival in the air can't be reached. Nothing
        // is paid meanwhile, so the same skill can be used in full after the landing.
        rival.jump = true;

        Assert.Empty(Cast(unit));
        Assert.Equal((1000, -1), (unit.real_mp, unit.until_next_turn_msec));
        rival.jump = false;
        Assert.Equal([rival], Cast(unit));
    }

    /// <summary>Each of these would raise him, or strike once more.</summary>
    [Theory]
    [InlineData(4, 0, 1)]
    [InlineData(1, 0, 1)]
    // A promised revival keeps its word, and what he began goes on, and is echoed.
    [InlineData(1, 300, 2)]
    public void Whoever_falls_to_a_counter_attack_ends_his_skill_there(int kind, int revive_hp, int casts)
    {
        // The unit has 1 hp and the rival answers with a counter, so the first blow costs the unit
        // its life. Three things could then carry on wrongly: the drain of kind 4, the heal in the
        // second effect and the echo. Without a revival one action is told and the unit stays
        // down. With a promised revival of 300 hp it is alive again, and the echo makes a second
        // action.
        var instance = new SnapshotBuilder()
            .Ability(
                "blow",
                null,
                new
                {
                    kind,
                    target_kind = 11,
                    drain_ratio = 0.5f,
                },
                new { kind = 3, target_kind = 4 }
            )
            .Unit(new { real_hp = 1, active_ability_codes = new[] { "blow" } })
            .Rival(new { total_counter_ratio = 1000, total_offense = 1200 })
            .Start();
        var battle = instance.battle;
        var unit = battle.player_units[0];
        // target_kind 11 strikes a single opponent, and this index picks the rival.
        unit.target_battle_index = 201;
        unit.echo_cast_timer = new();
        if (revive_hp > 0)
            unit.revive_timer = new(BUFF_KINDS.revive, unit.active_abilities[0].main_effect) { value = revive_hp };

        Cast(unit);

        Assert.Equal(casts, instance.Infos("action").Count(action => action["action"]["action"].Text == "ability"));
        Assert.Equal(revive_hp > 0, unit.alive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_blinded_healers_player_sees_the_cost_and_the_battle_goes_on(bool special)
    {
        // Unlike a cast that finds no target, one that fails through fog is paid for: the list is
        // empty, but 30 mp are gone and the player is told so. The message id, set to 7
        // beforehand, has to return to -1 and the battle must not stay suspended, or a special
        // skill that missed would hold everyone up.
        var instance = new SnapshotBuilder()
            .Ability("prayer", new { special, mp = 30 }, new { kind = 3, target_kind = 4 })
            .Unit(new { active_ability_codes = new[] { "prayer" } })
            .Start();
        var unit = instance.battle.player_units[0];
        (unit.fog_timer, unit.battle_message_id, unit.side.special_point) = (new() { value = 100 }, 7, 1000);

        Assert.Empty(Cast(unit));

        Assert.Equal(970, instance.Infos("sync_unit").Single()["real_mp"].Int);
        Assert.Equal((-1, false), (unit.battle_message_id, instance.battle.special_ability_manager.is_suspend_battle));
    }

    [Fact]
    public void A_boost_lasts_until_the_next_damaging_cast()
    {
        var battle = Caster(new { }).battle;
        var unit = battle.player_units[0];
        (unit._maximized_ratio, unit._is_maximized_by_itself) = (1.5f, true);

        // The boost of 1.5 turns the usual 100 into 150, which leaves 850, and is used up by this
        // cast.
        Cast(unit);

        Assert.Equal((850, false), (battle.enemy_units[0].real_hp, unit.maximized));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_jump_strikes_at_the_next_turn_though_its_ability_is_not_ready_again(bool special)
    {
        var instance = new SnapshotBuilder()
            .Ability(
                "leap",
                new
                {
                    special,
                    mp = 30,
                    recast_sec = 60,
                },
                new { kind = 36, target_kind = 11 }
            )
            .Unit(new { active_ability_codes = new[] { "leap" } })
            .Start();
        var (unit, enemy) = (instance.battle.player_units[0], instance.battle.enemy_units[0]);
        unit.side.special_point = 1000;

        // The first cast only takes off: no damage and no action yet. The strike comes with the
        // next attack, although the recast of 60 is still running, and must not be held back by
        // it.
        Cast(unit);
        Assert.Equal((true, 1000), (unit.jump, enemy.real_hp));
        Assert.Empty(instance.Infos("action"));

        unit.attack();
        // The mp show a single payment of 30 for leap and landing together.
        Assert.Equal((false, 900, 970), (unit.jump, enemy.real_hp, unit.real_mp));
        Assert.Equal("leap", instance.Infos("action").Single()["action"]["code"].Text);
        // Holds for both rows: the landing must not charge a special skill again and push the
        // points below zero.
        Assert.InRange(unit.side.special_point, 0, 1000);
    }

    [Fact]
    public void A_boost_waits_for_the_strike_that_ends_a_jump()
    {
        var battle = new SnapshotBuilder()
            .Ability("leap", null, new { kind = 36, target_kind = 11 })
            .Unit(new { active_ability_codes = new[] { "leap" } })
            .Start()
            .battle;
        var unit = battle.player_units[0];
        (unit._maximized_ratio, unit._is_maximized_by_itself) = (1.5f, true);

        // Taking off deals no damage, so the boost must survive it and raise the landing from 100
        // to 150.
        Cast(unit);
        Assert.True(unit.maximized);
        unit.attack();

        Assert.Equal((850, false), (battle.enemy_units[0].real_hp, unit.maximized));
    }

    /// <summary>Whatever the unit is told in the air, or would choose by itself, comes after its landing.</summary>
    [Theory]
    [InlineData(false, 3, 1)]
    [InlineData(true, 3, 2)]
    [InlineData(true, 1, 2, true)]
    public void A_jump_strikes_whom_it_has_leapt_at(bool hasOrder, int struck, int struckNext, bool hasFallen = false)
    {
        // In the first row the AI picks enemy 1 after the landing on 3. In the second, the order
        // given in the air waits and strikes 2 afterwards. In the third, the target falls during
        // the jump: the landing goes to enemy 1 instead, and the order still follows.
        var instance = new SnapshotBuilder()
            .Ability("leap", new { recast_sec = 60 }, new { kind = 36, target_kind = 11 })
            .Ability("blow", null, new { kind = 1, target_kind = 11 })
            .Unit(new { active_ability_codes = new[] { "leap", "blow" } })
            .Wave(new { }, new { }, new { })
            .Start();
        instance.step(SnapshotBuilder.NOW);
        var battle = instance.battle;
        battle.mode = Battle.MODE.in_battle;
        var unit = battle.player_units[0];
        unit.side.use_ai = true;
        // With no wait left, an order is carried out within listen itself, as the check of jump
        // right after it shows. The second order arrives during the jump and has to wait.
        unit.until_next_turn_msec = 0;
        Order("leap", 3);
        Assert.True(unit.jump);
        if (hasOrder)
            Order("blow", 2);
        // The list counts from zero and battle_index from one, so this is enemy 3, the target of
        // the leap.
        if (hasFallen)
            battle.enemy_units[2].real_hp = 0;

        unit.attack();
        Assert.Equal([struck], Hurt());
        unit.attack();
        Assert.Equal([struckNext], Hurt());

        void Order(string ability, int enemy) =>
            instance.listen(
                JObject.FromObject(
                    new
                    {
                        command_type = "ability_enemy",
                        player_id = 1,
                        player_unit = true,
                        battle_index = 101,
                        enemy_index = enemy,
                        ability_code = ability,
                    }
                ),
                SnapshotBuilder.NOW
            );

        // Tells whom the latest strike hit. The fallen enemy at 0 hp is left out on purpose, and
        // the hp are put back to 1000 so that the next call sees only the next strike.
        List<int> Hurt()
        {
            var hurt = battle.enemy_units.Where(static enemy => enemy.real_hp is > 0 and < 1000).ToList();
            hurt.ForEach(static enemy => enemy.real_hp = 1000);
            return hurt.ConvertAll(static enemy => enemy.battle_index);
        }
    }

    [Fact]
    public void A_rival_drops_what_it_cannot_pay_and_needs_no_special_points()
    {
        var battle = new SnapshotBuilder()
            .Ability("blow", new { mp = 30, special = true }, new { kind = 1, target_kind = 11 })
            .Rival(new { special_ability_codes = new[] { "blow" }, real_mp = 40 })
            .Start()
            .battle;
        // The rival has mp for one cast: 40 less 30 leaves 10. The second cast is dropped, with
        // the choice cleared and neither mp nor turn spent. No special points are given to its
        // side, and the first cast works without them.
        var rival = battle.pvprival_units[0];
        rival.target_battle_index = 101;

        Assert.Single(Cast(rival, rival.special_abilities[0]));
        Assert.Equal((10, 992), (rival.real_mp, battle.player_units[0].real_hp));

        rival.until_next_turn_msec = 0;
        Assert.Empty(Cast(rival, rival.special_abilities[0]));
        Assert.Null(rival.use_active_ability);
        Assert.Equal((10, 0), (rival.real_mp, rival.until_next_turn_msec));
    }

    /// <summary>
    /// The argument holds the settings of "blow" itself. "next" is defined for the test that
    /// changes to it, but the unit doesn't carry it at the start.
    /// </summary>
    static Instance Caster(object ability) =>
        new SnapshotBuilder()
            .Ability("blow", ability, new { kind = 1, target_kind = 11 })
            .Ability("next", null, new { kind = 1, target_kind = 11 })
            .Unit(new { active_ability_codes = new[] { "blow" } })
            .Start();

    /// <summary>
    /// Sets the choice anew on each call, because a dropped cast clears it. Without an argument it
    /// takes whatever sits in the first slot, which may have changed since the last call.
    /// </summary>
    static List<Unit> Cast(PartyUnit unit, ActiveAbility? ability = null)
    {
        unit.use_active_ability = ability ?? unit.active_abilities[0];
        return unit.active_ability_attack(use_mp: true);
    }
}
