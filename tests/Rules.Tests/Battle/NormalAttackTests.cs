/*
 * Checks what normal attacks, and the follow-ups and counters around them, do to HP, to the gauges
 * and to the messages for clients. calc_damage is tried alone with a table of factors; other tests
 * go through attack_to, attack, try_counter_to or a command and then look at real_hp and the
 * recorded actions. A plain unit strikes for 100 and has 1000 HP, so losses can be counted in
 * hits. The field until_next_turn_msec tells whether the turn was spent: it is 5000 after an
 * attack of one's own and stays -1 after a follow-up or a counter.
 */
using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

public class NormalAttackTests
{
    /// <summary>
    /// Each row gives its name, the changes to unit and enemy, the two critical flags and the
    /// damage expected from an offence of 100. Ratios count in thousandths: a resistance of 500
    /// leaves 50. The matchups add up to 100 + 2 * (20 + 15) = 170, as both lists count and the 50
    /// for enemy_9999 does not. The passive multiplies the critical, 150 * 1.2 = 180, and does
    /// nothing without one. Even a defence of 4000 leaves a damage of 1.
    /// </summary>
    public static TheoryData<string, object, object, bool, bool, int> Hits =>
        new()
        {
            { "plain", new { }, new { }, false, false, 100 },
            { "critical", new { }, new { }, true, false, 150 },
            { "over-critical", new { total_critical_ratio = 1400 }, new { }, true, true, 160 },
            { "resisted", new { }, new { total_resistance_attr10 = 500 }, false, false, 50 },
            { "a weak spot for the weapon", new { kind = "5" }, Weak, false, false, 80 },
            { "another weapon", new { kind = "4" }, Weak, false, false, 100 },
            { "special matchups", new { sp_attack_units = Matchups, sp_attack_weapons = Matchups }, new { }, false, false, 170 },
            { "defence", new { }, new { total_defense = 200 }, false, false, 50 },
            { "too much defence", new { }, new { total_defense = 4000 }, false, false, 1 },
            { "a passive for criticals", new { passive_ability_code = "fury" }, new { }, true, false, 180 },
            { "the same without one", new { passive_ability_code = "fury" }, new { }, false, false, 100 },
        };

    /// <summary>
    /// The two arrays belong together by position: weapon kind 5 stands second and so takes 800,
    /// which turns 100 into 80. Kind 4 is not listed and changes nothing.
    /// </summary>
    static object Weak => new { weakness_weapon_kinds = new[] { 3, 5 }, weakness_weapon_kinds_resistance = new[] { 1500, 800 } };

    static object Matchups => new object[] { Matchup("", 20), Matchup("enemy_1100", 15), Matchup("enemy_9999", 50) };

    static object Matchup(string sp_attack_enemy, int hp) =>
        new
        {
            sp_attack_from = "unit",
            sp_attack_enemy,
            hp,
        };

    [Theory]
    [MemberData(nameof(Hits))]
    public void A_hit_is_the_offence_times_its_factors(string why, object unit, object enemy, bool critical, bool over_critical, int damage)
    {
        var battle = new SnapshotBuilder()
            .Passive(
                "fury",
                null,
                new
                {
                    kind = 101,
                    ratio = 200,
                    condition_kind = 11,
                }
            )
            .Unit(unit)
            .Wave(enemy)
            .Start(new FixedRandom(0))
            .battle;

        // The 10 is the element of the blow, which is why total_resistance_attr10 in the table
        // acts on it.
        var hit = battle.player_units[0].calc_damage(10, battle.enemy_units[0], new DamageInfo(critical), over_critical);

        // The message names the row and prints the whole hit, as a bare comparison of numbers
        // would not tell which factor went wrong.
        Assert.True(damage == hit.damage, $"{why}: {hit}");
    }

    /// <summary>
    /// A plain hit of 100 / 12 is cut down to 8. The attr0 row meets the resistance of 0 that the
    /// unit has against attr11, so this weapon strikes with element 11, and the damage ends at 1.
    /// The names attr11 and sword do not lead there and give the usual 8.
    /// </summary>
    [Theory]
    [InlineData("attr11", 8)]
    [InlineData("attr0", 1)]
    [InlineData("sword", 8)]
    [InlineData("", 8)]
    public void In_a_duel_a_hit_is_a_twelfth_and_a_rivals_weapon_gives_its_element(string weapon_attr, int damage)
    {
        var battle = new SnapshotBuilder()
            .Unit(new { total_resistance_attr11 = 0 })
            .Rival(new { weapon_attr })
            .Start(new FixedRandom(0))
            .battle;

        // Targets are given by battle index: 201 is the first rival, 101 the first unit of the
        // player. The weapon belongs to the rival, so the player's own hit costs 8 in each row and
        // leaves 992.
        battle.player_units[0].attack_to(201);
        battle.pvprival_units[0].attack_to(101);

        Assert.Equal(992, battle.pvprival_units[0].real_hp);
        Assert.Equal(1000 - damage, battle.player_units[0].real_hp);
    }

    [Fact]
    public void A_double_hit_is_one_action_with_two_equal_losses()
    {
        // A ratio of 1000 is certainty, so the double hit needs no luck.
        var instance = new SnapshotBuilder().Unit(new { total_double_ratio = 1000, default_battle_effect = "slash" }).Start();
        var unit = instance.battle.player_units[0];

        unit.attack_to(1);

        // Single fails if the two hits were sent as two actions; both losses must stand in one
        // hp_value list.
        var effect = instance.Infos("action").Single()["targets"][0]["effect_infos"][0].Object;
        Assert.Equal([-100, -100], effect["hp_value"].List.Select(value => value.Int));
        Assert.Equal(("slash", true, 2), (effect["effect_name"].Text, effect["double"].Truth, effect["hp_type"].Int));
        Assert.Equal(5000, unit.until_next_turn_msec);
    }

    [Fact]
    public void A_miss_shows_on_every_target_and_costs_the_turn()
    {
        var instance = new SnapshotBuilder().Wave(new { }, new { }).Start();
        var unit = instance.battle.player_units[0];
        // The fog of 100 makes the blow miss, and attack_all_timer spreads it over both enemies
        // although only 1 is named below.
        unit.fog_timer = new() { value = 100 };
        unit.attack_all_timer = new();

        unit.attack_to(1);

        var action = instance.Infos("action").Single();
        Assert.Equal([1, 2], action.Targets());
        Assert.All(action["targets"].List, target => Assert.True(target["effect_infos"][0]["miss"].Truth));
        Assert.All(instance.battle.enemy_units, enemy => Assert.Equal(1000, enemy.real_hp));
        // A miss fills the wait for the next turn just as a hit does.
        Assert.Equal(5000, unit.until_next_turn_msec);
    }

    [Fact]
    public void Whoever_aimed_at_the_fallen_aims_at_the_next_enemy()
    {
        // With 50 HP the first enemy falls to a single hit of 100, while the other two stand
        // untouched.
        var instance = new SnapshotBuilder().Wave(new { max_hp = 50 }, new { }, new { }).Start();

        instance.battle.player_units[0].attack_to(1);

        // The new aim is 3 although 2 is standing too, so the next enemy is not simply the next
        // higher index. The player's state and the message to clients must agree on it.
        Assert.Equal(3, instance.battle.players[0].auto_target_battle_index);
        Assert.Equal(3, instance.Infos("next_auto_target").Single()["target_index"].Int);
    }

    [Fact]
    public void A_draining_attacker_is_healed_and_shown()
    {
        // Starting at 100 HP leaves room for the healing, which would not show on a unit in full
        // health.
        var instance = new SnapshotBuilder().Unit(new { real_hp = 100 }).Start();
        var unit = instance.battle.player_units[0];
        // The value is a percentage of the damage dealt: 50 of 100 gives back 50, hence 150 HP.
        unit.physic_drain_timer = new() { value = 50 };

        unit.attack_to(1);

        Assert.Equal(150, unit.real_hp);
        // The attacker stands among the targets of its own action, after the enemy, so that
        // clients see the healing.
        Assert.Equal([1, 101], instance.Infos("action").Single().Targets());
    }

    [Fact]
    public void Covering_comrades_of_the_party_follow_up()
    {
        // Of the three comrades only 102 can follow: 103 is in another party and 104 is stunned
        // below. The attacker has a cover timer as well and must not follow itself.
        var instance = new SnapshotBuilder().Unit().Unit().Unit(new { party_index = 1 }).Unit().Start();
        var battle = instance.battle;
        foreach (var unit in battle.player_units)
            unit.cover_timer = new();
        battle.player_units[3].stun_timer = new();

        battle.player_units[0].attack();

        // Two hits of 100 have landed, one by the attacker and one by 102.
        Assert.Equal(800, battle.enemy_units[0].real_hp);
        var actions = instance.Infos("action");
        Assert.Equal([101, 102], actions.Select(action => action["actor"]["id"].Int));
        Assert.Equal([false, true], actions.Select(action => action["targets"][0]["effect_infos"][0]["cover"].Truth));
        // Following up is not a turn of its own, so the comrade's wait is not started.
        Assert.Equal(-1, battle.player_units[1].until_next_turn_msec);
    }

    /// <summary>Its gauge is full: the skill comes at once. A special skill is nobody's turn.</summary>
    [Theory]
    [InlineData(false, 800)]
    [InlineData(true, 900)]
    public void Covering_comrades_follow_a_skill_up_that_is_ordered_by_hand(bool special, int hp_left)
    {
        var instance = new SnapshotBuilder()
            .Ability("blow", new { special }, new { kind = 1, target_kind = 11 })
            .Unit(new { active_ability_codes = new[] { "blow" } })
            .Unit()
            .Start();
        var battle = instance.battle;
        // Enough for the special row; the other row does not need the points.
        battle.players[0].special_point = 1000;
        battle.player_units[1].cover_timer = new();

        instance.listen(
            JObject.FromObject(
                new
                {
                    command_type = "ability_enemy",
                    player_id = 1,
                    player_unit = true,
                    battle_index = 101,
                    enemy_index = 1,
                    ability_code = "blow",
                }
            ),
            SnapshotBuilder.NOW
        );

        // The ordinary skill and the comrade's follow-up take 100 each and leave 800. The special
        // skill brings nobody along and leaves 900.
        Assert.Equal(hp_left, battle.enemy_units[0].real_hp);
    }

    /// <summary>
    /// A ratio of 1000 strikes back for certain, 0 does not, and a stun prevents it. The counter
    /// timer works even at a ratio of 0. The comrade covers in all rows, yet joins only in the
    /// last, so a counter by ratio stays a single hit and leaves 900.
    /// </summary>
    [Theory]
    [InlineData(1000, false, false, 900)]
    [InlineData(1000, false, true, 1000)]
    [InlineData(0, false, false, 1000)]
    // A counter out of the stance brings the covering comrade along.
    [InlineData(0, true, false, 800)]
    public void A_unit_strikes_back_when_it_can(int total_counter_ratio, bool counter_flg, bool stunned, int hp_left)
    {
        var instance = new SnapshotBuilder().Unit(new { total_counter_ratio }).Unit().Start();
        var battle = instance.battle;
        var unit = battle.player_units[0];
        unit.counter_timer = counter_flg ? new() : null;
        unit.stun_timer = stunned ? new() : null;
        battle.player_units[1].cover_timer = new();

        unit.try_counter_to(battle.enemy_units[0]);
        // The second call is aimed at a comrade and must come to nothing, whatever the row allows
        // against enemies.
        unit.try_counter_to(battle.player_units[1]);

        Assert.Equal(hp_left, battle.enemy_units[0].real_hp);
        Assert.Equal(1000, battle.player_units[1].real_hp);
        // Striking back does not spend the unit's turn.
        Assert.Equal(-1, unit.until_next_turn_msec);
        var actions = instance.Infos("action");
        if (hp_left < 1000)
            Assert.Equal(("反撃", true), (actions[0]["action"]["name"].Text, actions[0]["targets"][0]["effect_infos"][0]["counter"].Truth));
    }

    [Fact]
    public void An_attack_can_bring_abilities_back_sooner()
    {
        var battle = new SnapshotBuilder()
            .Ability("first", null, new { kind = 1, target_kind = 11 })
            .Ability("second", null, new { kind = 1, target_kind = 11 })
            .Unit(new { active_ability_codes = new[] { "first", "second" } })
            .Start()
            .battle;
        var unit = battle.player_units[0];
        // The amount is in seconds: 3 becomes 3000 msec off the recast. Entry 12 reaches the
        // second ability and leaves the first at 0.
        unit.recast_amount_when_actions![PassiveAbilityConst.TARGET_ACTIONS.attack] = new() { [12] = 3 };

        unit.attack_to(1);

        // The time may go below zero; it is not held at 0 when the ability is already available.
        Assert.Equal([0, -3000], unit.active_abilities.Select(ability => ability.until_recast_msec));
    }

    [Fact]
    public void A_parried_attack_does_nothing()
    {
        var battle = new SnapshotBuilder()
            .Ability("parry", null, new { kind = (int)ABILITY_KIND.parry, main_bonus = 100 })
            .Unit(new { active_ability_codes = new[] { "parry" } })
            .Start()
            .battle;
        var unit = battle.player_units[0];
        // The timer is set by hand with the ability's main effect, so the parry is in force
        // without the ability being cast.
        unit.parry_timer = new(BUFF_KINDS.parry, unit.active_abilities[0].main_effect);

        // Both losses are replaced by one single 0, not by a 0 for each.
        unit.hp_modify([-100, -100], battle.enemy_units[0]);
        Assert.Equal([0], unit.hp_value);
        // Poison passes the parry by: the full 100 is lost while the same timer is still running.
        unit.hp_modify([-100], battle.enemy_units[0], poison: true);
        Assert.Equal(900, unit.real_hp);
    }
}
