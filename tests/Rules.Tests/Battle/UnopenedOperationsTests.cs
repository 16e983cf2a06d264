/*
 * Runs battle operations one by one against a prepared battle and compares what they return with a
 * known value. Operations pairs a label with a delegate and its expected result, and
 * Operations_give_what_they_say builds a fresh battle for each row, so a delegate may change it
 * freely. The static helpers at the end wrap operations that need some setup or whose result has
 * to be reduced to something comparable. The remaining tests cover the flags of an ability's
 * effect and a repeated key in Dict.@new.
 */
using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;

namespace BattleServer.Tests;

/// <summary>Operations that nothing calls yet, or with these arguments.</summary>
public class UnopenedOperationsTests
{
    /// <summary>
    /// The expected values follow from the battle built in the test. Fire offense is 20 - 5 = 15
    /// from its two timers, and water, having none, is 0. The limits of "cut" are 50 and 800, so
    /// halving them lifts 10 to 25 and lowers 990 to 400. Values are compared as boxed objects, so
    /// their types must match exactly: an int 1 would not equal a float 1f.
    /// </summary>
    public static TheoryData<string, Func<Battle, object?>, object?> Operations =>
        new()
        {
            { "players on the field", static battle => battle.find_players_on_battle.Select(static player => player.id), new[] { 2 } },
            { "players outside", static battle => battle.find_players_on_waiting.Select(static player => player.id), new[] { 1 } },
            { "offense of fire", static battle => battle.player_units[0].total_offense_value(10), 15 },
            { "offense of water", static battle => battle.player_units[0].total_offense_value(11), 0 },
            { "a schedule", static battle => battle.timer.add(10, false, null).left_milliseconds, 10_000 },
            { "a state that was asked for", static battle => Told(battle, 2, 7), new[] { "/player/2:sync_all" } },
            { "the wave after the last", static battle => battle.next_enemy_group(), null },
            { "a faster battle", static _ => Speed(static speed => speed.speed2x()), 1.5f },
            { "one as fast as time", static _ => Speed(static speed => speed.normal()), 1f },
            { "an element's name", static _ => Unit.adjust_attr_to_s(10), "attr10" },
            { "what is no element", static _ => Unit.adjust_attr_to_s(2), "2" },
            { "a passive's names", static battle => Names(battle.player_units[0].passive_ability!.effects[0]), ("recast", "none") },
            { "a tribe", static battle => Enemy(battle).tribe_kind, 4 },
            { "a monster's agility", static battle => Agility(Enemy(battle)), (120, 5f) },
            { "one blow", static battle => Strike(battle, mineCount: 0), new[] { -100 } },
            { "one blow for three", static battle => Strike(battle, mineCount: 3), new[] { -300 } },
            { "half of the lower bound", static battle => Unit.adjust_damage_to_limiter(10, Cut(battle), lower_ratio: 0.5f), 25 },
            { "half of the upper bound", static battle => Unit.adjust_damage_to_limiter(990, Cut(battle), upper_ratio: 0.5f), 400 },
            { "half a hit", static battle => Hit(battle, damage_ratio: 0.5f), 50 },
            { "a hit for children", static battle => Hit(battle, damage_ratio: 3, damage_down: true), 1 },
            { "a passive's active abilities", static battle => Reached(battle, active: true), new[] { "cut" } },
            { "with those to come", static battle => Reached(battle, active: true, next: true), new[] { "cut", "slash" } },
            { "those to come alone", static battle => Reached(battle, next: true), Array.Empty<string>() },
            { "its special skills", static battle => Reached(battle, special: true), new[] { "storm" } },
            { "a status's texts", static _ => Texts("{ name: '毒', description: '減る' }"), ("毒", "減る") },
            { "a status without texts", static _ => Texts("{}"), ("", "") },
            { "a map", static _ => Dict.@new("a", 1, "b", null).Select(static entry => entry.Value), new object?[] { 1, null } },
            { "a map that lacks a value", static _ => Dict.@new("a", 1, "b").Count, 0 },
        };

    [Theory]
    [MemberData(nameof(Operations))]
    public void Operations_give_what_they_say(string what, Func<Battle, object?> operation, object? expected)
    {
        // "slash" is not among the unit's own abilities and is known only as the successor of
        // "cut", which is why it shows up only when successors are asked for along with active
        // ones. The single wave makes next_enemy_group return null.
        var battle = new SnapshotBuilder()
            .Ability(
                "cut",
                new
                {
                    value_lower_limiter = 50,
                    value_upper_limiter = 800,
                    next_active_ability_code = "slash",
                    next_change_count = 2,
                },
                new { kind = 1, target_kind = 11 }
            )
            .Ability("slash", null, new { kind = 1, target_kind = 11 })
            .Ability("storm", new { special = true }, new { kind = 1, target_kind = 11 })
            .Passive("talent", null, new { kind = 211 })
            .Unit(
                new
                {
                    active_ability_codes = new[] { "cut" },
                    special_ability_codes = new[] { "storm" },
                    passive_ability_code = "talent",
                }
            )
            .Along()
            .Wave(new { tribe_kind = 4 })
            .Start(new FixedRandom(0))
            .battle;
        // Puts the first player outside, so that the lists of waiting and fighting players hold
        // one id each: 1 and 2.
        battle.players[0].waiting_flag = true;
        battle.player_units[0].offense_buff_timers[10] = new() { value = 20 };
        battle.player_units[0].offense_debuff_timers[10] = new() { value = -5 };

        // The label serves as the failure message, since a bare true or false would not tell which
        // operation went wrong.
        Assert.True(Equals(expected, operation(battle)), what);

        // Arrays are compared item by item and in order, anything else by object.Equals. Lazy
        // sequences run only here, after the operation has returned, so they see the battle as the
        // operation left it.
        static bool Equals(object? expected, object? given) =>
            expected is Array list
                ? list.Cast<object?>().SequenceEqual(((System.Collections.IEnumerable)given!).Cast<object?>())
                : object.Equals(expected, given);
    }

    [Theory]
    // Whoever strikes by chance or by parties counts as aimed at the own side.
    [InlineData(1, 11, false, true, false)]
    [InlineData(1, 13, false, true, false)]
    [InlineData(1, 19, true, false, false)]
    [InlineData(3, 1, true, false, true)]
    [InlineData(2, 3, true, false, false)]
    [InlineData(11, 6, true, false, true)]
    public void An_effect_tells_what_it_is(int kind, int target_kind, bool player, bool enemy, bool single)
    {
        // The anonymous object's property names become the effect's fields, so the parameters kind
        // and target_kind must keep their names. A cancel condition is given only to kind 2, which
        // lets one comparison check both flags below.
        var unit = new SnapshotBuilder()
            .Ability(
                "it",
                null,
                new
                {
                    kind,
                    target_kind,
                    sub_bonus_attrs = new[] { 12 },
                    cancel_condition_kind = kind == 2 ? 1 : 0,
                }
            )
            .Unit(new { active_ability_codes = new[] { "it" } })
            .Start()
            .battle.player_units[0];
        var effect = unit.active_abilities[0].main_effect;

        Assert.Equal((kind, target_kind), (effect.kind_key, effect.target_kind_key));
        Assert.Equal((player, enemy, single), (effect.target_player, effect.target_enemy, effect.target_single_player));
        Assert.Equal((kind == 2, kind == 2), (effect.is_kind_resist, effect.enable_cancel_condition));
        // Element 10 comes from the builder's defaults and 12 from the sub bonus given above;
        // neither may leak into the other list.
        Assert.Equal(
            (true, false, false, true),
            (effect.is_main_bonus_attrs(10), effect.is_main_bonus_attrs(12), effect.is_sub_bonus_attrs(10), effect.is_sub_bonus_attrs(12))
        );
    }

    /// <summary>
    /// A repeated key throws, unlike a trailing key without a value, for which the whole map comes
    /// back empty.
    /// </summary>
    [Fact]
    public void A_name_comes_once_in_a_map() => Assert.Throws<ArgumentException>(static () => Dict.@new("a", 1, "a", 2));

    static EnemyUnit Enemy(Battle battle) => (EnemyUnit)battle.enemy_units[0];

    /// <summary>
    /// Relies on "cut" being the first active ability of the first unit; another one placed before
    /// it would shift the expected limits.
    /// </summary>
    static ActiveAbility Cut(Battle battle) => battle.player_units[0].active_abilities[0];

    /// <summary>
    /// Queues a sync for the given players, then lets one step send it and writes each message as
    /// channel:info_type. Player 7 does not exist, so asking for 2 and 7 yields a message for 2
    /// only.
    /// </summary>
    static IEnumerable<string> Told(Battle battle, params int[] player_ids)
    {
        battle.delayed_sync_all_to_player_ids.AddRange(player_ids);
        // Set before the step, so that the messages compared are those of a battle that is still
        // loading.
        battle.mode = Battle.MODE.loading;
        return battle
            .instance.step(SnapshotBuilder.NOW)
            .Select(static message => $"{message["channel"].Text}:{message["data"]["info_type"].Text}");
    }

    /// <summary>
    /// Starts from a doubled speed and returns to normal first, so the scale read at the end is due
    /// to the change under test: 1.5 after speed2x, 1 after normal.
    /// </summary>
    static float Speed(System.Action<BattleSpeed> change)
    {
        var speed = new BattleSpeed(is_speed2x: true);
        speed.normal();
        change(speed);
        return speed.scale;
    }

    static (string?, string?) Names(PassiveAbilityEffect effect) => (effect.kind_key, effect.condition_kind_key);

    /// <summary>
    /// The base agility must be set before init_speed, which works from it. The monster comes out
    /// at 120, level with the base, so nothing is taken off the 5 seconds.
    /// </summary>
    static (int, float) Agility(EnemyUnit enemy)
    {
        enemy.battle.base_agility = 120;
        enemy.init_speed();
        return (enemy.total_agility, enemy.action_per_sec);
    }

    /// <summary>
    /// The count multiplies one blow instead of adding entries: 3 gives a single -300, and 0 still
    /// strikes once for -100.
    /// </summary>
    static int[] Strike(Battle battle, int mineCount) =>
        battle.player_units[0].ability_hp_damage(Cut(battle).main_effect, Enemy(battle), mineCount: mineCount);

    /// <summary>
    /// A hit of 100 is scaled by the ratio, so 0.5 gives 50. With damage_down set the result is 1
    /// even at a ratio of 3, so the flag overrides the ratio.
    /// </summary>
    static int Hit(Battle battle, float damage_ratio, bool damage_down = false)
    {
        battle.damage_down = damage_down;
        return battle.player_units[0].calc_damage(10, Enemy(battle), default, damage_ratio: damage_ratio).damage;
    }

    /// <summary>
    /// Each flag adds a group of abilities to those the passive reaches, but next only extends the
    /// active ones: alone it gives an empty list.
    /// </summary>
    static IEnumerable<string> Reached(Battle battle, bool active = false, bool next = false, bool special = false)
    {
        var unit = battle.player_units[0];
        return unit.target_abilities(unit.passive_ability!.effects[0], active, next, special).Select(static ability => ability.code);
    }

    /// <summary>
    /// Fields missing from the record come back as empty strings, not null, so "{}" gives two empty
    /// texts.
    /// </summary>
    static (string, string) Texts(string record)
    {
        var buff = new Buff(JObject.Parse(record));
        return (buff.name, buff.description);
    }
}
