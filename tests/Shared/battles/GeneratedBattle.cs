/*
 * Looks for failures in the battle engine by playing random battles and checking state and
 * messages after each step. FindFault builds one battle per seed: the constructor draws a whole
 * snapshot through SnapshotBuilder and hands it to the engine, then Play advances a made-up clock
 * and mixes in random commands. Replies from the engine go through Check, which notes broken
 * bounds in the shared list of faults; the first entry ends the game and becomes the result. The
 * choices here come from one random source in a fixed order, so a new, dropped or moved draw gives
 * a known seed a different battle.
 */
using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;
using static BattleServer.PassiveAbilityConst;
using static BattleServer.target_const;

namespace BattleServer.Tests;

/// <summary>
/// A battle made up from a seed: both sides with all that they can do, and a player who sends commands at any moment, many of them
/// nonsense. The same seed gives the same battle.
/// </summary>
public sealed class GeneratedBattle
{
    /// <summary>
    /// For the first 600 steps about three in ten bring a random command. After that the battle
    /// only gets orders to go on, so that it can reach its end undisturbed.
    /// </summary>
    const int STEPS_WITH_COMMANDS = 600;
    /// <summary>
    /// The bound that turns a battle which hangs into a fault instead of an endless loop. Steps
    /// average a little over half a second, so 6000 of them far exceed the longest limit_time
    /// drawn, 179 seconds.
    /// </summary>
    const int MOST_STEPS = 6000;
    /// <summary>
    /// Codes run from a0 to a13. The last three, a11 to a13, are the special ones; Ability and
    /// Fighter both count on that split by writing ABILITIES - 3, so change it in both.
    /// </summary>
    const int ABILITIES = 14;
    const int PASSIVES = 6;

    /// <summary>
    /// Read from the enums, so a newly declared member is drawn without a change here. It also
    /// shifts what existing seeds produce.
    /// </summary>
    static readonly ABILITY_KIND[] ABILITY_KINDS = Enum.GetValues<ABILITY_KIND>();
    static readonly TARGET_TYPE[] TARGET_TYPES = Enum.GetValues<TARGET_TYPE>();
    static readonly EFFECT_KINDS[] PASSIVE_KINDS = Enum.GetValues<EFFECT_KINDS>();
    static readonly CONDITION_KIND[] CONDITIONS = Enum.GetValues<CONDITION_KIND>();
    /// <summary>
    /// Zero stands here twice, so it is drawn two times in seven and the others once in seven.
    /// </summary>
    static readonly int[] SLOTS = [0, 0, 1, 11, 12, 13, 21];
    /// <summary>
    /// The same numbers that end the total_resistance_attr keys in SnapshotBuilder.
    /// </summary>
    static readonly int[] ELEMENTS = [10, 11, 12, 20, 21];
    /// <summary>
    /// Commands that Command can fill in. Orders to use abilities, "surrender" and "force_win" are
    /// left to AnyCommand, which gives them their own shares and fields.
    /// </summary>
    static readonly string[] COMMANDS =
    [
        "start",
        "battle_speed",
        "pause",
        "sync_all",
        "join",
        "player_ids",
        "mode",
        "sync_unit",
        "battle_command",
        "set_auto_target",
        "set_ai",
        "unset_ai",
        "manual",
        "finish_special_ability",
    ];

    /// <summary>
    /// Must be set before anything is generated, since each helper draws from it. The engine gets
    /// its own generator with the same seed, so its draws don't disturb these.
    /// </summary>
    readonly System.Random chance;
    readonly Instance instance;
    /// <summary>
    /// Filled by the checks and by the engine's log_error callback. Being a field initializer, it
    /// exists before the constructor hands that callback over.
    /// </summary>
    readonly List<string> faults = [];
    long now = SnapshotBuilder.NOW;

    /// <summary>
    /// Snapshot runs while instance is still null, so nothing it calls may look at the running
    /// battle, as AnyIndex and AbilityCommand do.
    /// </summary>
    GeneratedBattle(int seed)
    {
        chance = new System.Random(seed);
        instance = new Instance(
            new BattleSetup
            {
                battle_id = seed,
                snapshot = Snapshot(),
                masters = new TestMasters(),
                random = new Random((ulong)seed),
                quest_kind = Often(0.05) ? 11 : 0,
                log_error = error => faults.Add($"the engine caught: {error}"),
            },
            now
        );
    }

    /// <summary>Plays the battle to its report. Tells what went wrong; nothing when all is well.</summary>
    public static string? FindFault(int seed)
    {
        // Building the battle is inside the try as well, so a snapshot the engine can't load is
        // reported for its seed just like a failure in play.
        try
        {
            var battle = new GeneratedBattle(seed);
            battle.Play();
            return battle.faults.Count > 0 ? battle.faults[0] : null;
        }
        catch (Exception error)
        {
            return error.ToString();
        }
    }

    void Play()
    {
        Listen(Command("start"));
        // Stops at the first fault, since whatever follows from a broken state would only blur the
        // cause.
        for (var step = 0; step < MOST_STEPS && faults.Count == 0; step++)
        {
            if (instance.terminate_flg)
            {
                // A battle may end at any step, through a command or by itself, but it must have
                // its report by the time terminate_flg is seen.
                if (instance.report == null)
                    faults.Add("the battle ended without a report");
                return;
            }
            // One step in ten moves the clock by -200 to 2999 ms, so the engine also meets time
            // that runs backwards, stands still or leaps.
            now += Often(0.9) ? 500 : chance.Next(-200, 3000);
            Check(instance.step(now));
            // A random command may have left the battle paused, and then it would never end. The
            // order to resume is repeated each step and isn't spoiled.
            if (step >= STEPS_WITH_COMMANDS)
                Listen(
                    new JObject
                    {
                        ["player_id"] = 1,
                        ["command_type"] = "pause",
                        ["pause"] = false,
                    }
                );
            else if (Often(0.3))
                Listen(AnyCommand());
        }
        // With no fault noted the loop can only have run out of steps, as an ended battle returns
        // from inside it.
        if (faults.Count == 0)
            faults.Add($"the battle has not ended after {MOST_STEPS} steps");
    }

    void Listen(JObject command) => Check(instance.listen(command, now));

    /// <summary>
    /// Runs after each step and each command, so a fault shows up right behind what caused it. The
    /// state is checked even when there are no messages.
    /// </summary>
    void Check(IReadOnlyList<Document> messages)
    {
        foreach (var message in messages)
            CheckValue(message);
        foreach (var unit in instance.battle.player_units)
            CheckUnit(unit);
        foreach (var unit in instance.battle.enemy_units)
            CheckUnit(unit);
        foreach (var player in instance.battle.players)
            Expect(player.special_point is >= 0 and <= MAX_FC_POINT, $"{player.name} has {player.special_point} special points");
    }

    /// <summary>
    /// Zero HP is allowed, for the fallen, but a maximum of zero isn't. The pattern for
    /// action_per_sec also fails on NaN, which compares false with both bounds.
    /// </summary>
    void CheckUnit(Unit unit)
    {
        Expect(unit.max_hp > 0 && unit.real_hp >= 0 && unit.real_hp <= unit.max_hp, $"{unit.name} has {unit.real_hp} of {unit.max_hp} HP");
        Expect(unit.real_mp >= 0 && unit.real_mp <= unit.max_mp, $"{unit.name} has {unit.real_mp} of {unit.max_mp} MP");
        Expect(unit.skin_hp >= 0, $"{unit.name} has a skin of {unit.skin_hp}");
        Expect(unit.total_be_damage >= 0, $"{unit.name} has taken {unit.total_be_damage}");
        Expect(unit.action_per_sec is >= 0.5f and < 1000, $"{unit.name} acts each {unit.action_per_sec} s");
    }

    /// <summary>
    /// Walks a message down to its single values. The key travels along so that a fault can name
    /// its field; items of a list carry the key of the list. Kinds without a case, such as texts,
    /// pass.
    /// </summary>
    void CheckValue(DocumentValue value, string key = "")
    {
        switch (value.Kind)
        {
            case DocumentValue.KIND.Object:
                foreach (var (name, inner) in value.Object)
                    CheckValue(inner, name);
                break;
            case DocumentValue.KIND.List:
                foreach (var inner in value.List)
                    CheckValue(inner, key);
                break;
            case DocumentValue.KIND.Single or DocumentValue.KIND.Real:
                Expect(double.IsFinite(value.Real), $"'{key}' is {value.Real}");
                break;
            case DocumentValue.KIND.Integer:
                // Only int.MinValue itself counts as overflow; other negative numbers are
                // legitimate.
                Expect(value.Long != int.MinValue, $"'{key}' has overflowed");
                break;
        }
    }

    /// <summary>
    /// Notes the fault instead of throwing, so the remaining checks of the same round still run.
    /// </summary>
    void Expect(bool holds, string fault)
    {
        if (!holds)
            faults.Add(fault);
    }

    /// <summary>
    /// Six in ten are ability orders. "surrender" and "force_win" share 0.4 × 0.01 = 0.4 %: with
    /// some 180 commands in a full game that is less than one, so most games aren't cut short by
    /// them.
    /// </summary>
    JObject AnyCommand()
    {
        var command =
            Often(0.6) ? AbilityCommand()
            : Often(0.01)
                ? new JObject
                {
                    ["player_id"] = 1,
                    ["command_type"] = Often(0.5) ? "surrender" : "force_win",
                    ["event_code"] = "",
                }
            : Command(Any(COMMANDS));
        // Any kind of command may be spoiled, ability orders included.
        if (Often(0.2))
            Spoil(command);
        return command;
    }

    JObject AbilityCommand()
    {
        var rivals = instance.battle.pvprival_units;
        // Only a duel has rivals. The count is tested first because Any fails on an empty list.
        PartyUnit unit = rivals.Count > 0 && Often(0.2) ? Any(rivals) : Any(instance.battle.player_units);
        var abilities = Often(0.3) && unit.special_abilities.Count > 0 ? unit.special_abilities : unit.active_abilities;
        // The command type is drawn without regard to the ability's targets, so the two may
        // disagree. A unit without abilities sends an empty code.
        var command = new JObject
        {
            ["player_id"] = 1,
            ["command_type"] = Often(0.5) ? "ability_player" : "ability_enemy",
            ["player_unit"] = unit is PlayerUnit,
            ["battle_index"] = unit.battle_index,
            ["ability_code"] = abilities.Count > 0 ? Any(abilities).code : "",
            ["battle_message_id"] = chance.Next(1000),
        };
        if (Often(0.5))
            command["target_index"] = AnyIndex();
        if (Often(0.5))
            command["enemy_index"] = AnyIndex();
        return command;
    }

    /// <summary>Any command other than an order to use an ability, with all that one of them could ask for.</summary>
    JObject Command(string type) =>
        new()
        {
            ["player_id"] = 1,
            ["command_type"] = type,
            ["speed2x"] = Often(0.5),
            ["pause"] = Often(0.2),
            ["manual"] = Often(0.5),
            ["battle_index"] = AnyIndex(),
            ["enemy_index"] = AnyIndex(),
            ["target_index"] = AnyIndex(),
            ["unit_type"] = chance.Next(0, 5),
        };

    void Spoil(JObject command)
    {
        var key = Any(command.Properties().ToList()).Name;
        // The plain null means that the key is removed, while JValue.CreateNull() keeps the key
        // with a null in it. JArray(1) is a list holding the number 1, not an empty one.
        JToken?[] nonsense = [null, JValue.CreateNull(), "", "1", -1, long.MaxValue, 1.5, true, new JArray(1), new JObject()];
        var value = Any(nonsense);
        if (value == null)
            command.Remove(key);
        else
            command[key] = value;
    }

    /// <summary>
    /// One in ten is a number from -5 to 299 that may belong to nobody; the rest are split evenly
    /// between the two sides.
    /// </summary>
    int AnyIndex() =>
        Often(0.1) ? chance.Next(-5, 300)
        : Often(0.5) ? Any(instance.battle.player_units).battle_index
        : Any(instance.battle.enemy_units).battle_index;

    JObject Snapshot()
    {
        var builder = new SnapshotBuilder().Battle(
            new
            {
                limit_time = chance.Next(5, 180) * 1000,
                solo = Often(0.8),
                enemy_hp = Often(0.05) ? 1 : 0,
                enemy_barrier_hp = Often(0.05) ? 500 : 0,
            }
        );
        for (var i = 0; i < 3; i++)
            builder.Buff($"buff{i}", Any(ABILITY_KINDS), Often(0.5));
        for (var place = 0; place < ABILITIES; place++)
            builder.Ability($"a{place}", Ability(place), [.. Several(1, 3, Effect)]);
        for (var place = 0; place < PASSIVES; place++)
            builder.Passive(
                $"p{place}",
                new { target_attributes = Often(0.8) ? [] : Several(1, 3, () => Any(ELEMENTS)) },
                [.. Several(1, 3, PassiveEffect)]
            );

        // One to eight fighters, as the upper bound of Next is exclusive.
        var fighters = chance.Next(1, 9);
        for (var place = 0; place < fighters; place++)
            builder.Unit(Fighter(place));
        // Either rivals or waves, never both: SnapshotBuilder turns a battle with any rival into a
        // duel.
        if (Often(0.25))
        {
            // Counts down, so the leader, place 0, is added last. The builder gives out ids in
            // order of adding: of three rivals, 201 has index 2 and the leader is 203.
            for (var place = chance.Next(1, 5); place > 0; place--)
                builder.Rival(Fighter(place - 1));
        }
        else
        {
            for (var wave = chance.Next(1, 4); wave > 0; wave--)
                builder.Wave([.. Several(1, 4, Enemy)]);
        }
        return builder.Build();
    }

    object Ability(int place) =>
        new
        {
            magic_flg = Often(0.5),
            silence_flg = Often(0.5),
            special = place >= ABILITIES - 3,
            attack_count = chance.Next(0, 6),
            hate = chance.Next(0, 200),
            charge_type = chance.Next(0, 2),
            recast_sec = chance.Next(0, 40),
            duration_sec = chance.Next(0, 40),
            dot_per_sec = chance.Next(1, 6),
            value_lower_limiter = Often(0.1) ? 50 : 0,
            value_upper_limiter = Often(0.1) ? 200 : 0,
            mp = chance.Next(0, 30),
            reduce_hp_ratio = Often(0.2) ? chance.Next(0, 60) : 0,
            special_point = chance.Next(0, 300),
            additional_special_point = chance.Next(-10, 50),
            reduce_special_point = Often(0.2) ? 500 : 0,
            // Forms lead onwards, chains may lead back.
            special_ability_code = Often(0.3) ? Later(place) : "",
            switch_destination_code = Often(0.1) ? Later(place) : "",
            break_ability_code = Often(0.3) ? Later(place) : "",
            stance_name = Often(0.2) ? "stance" : "",
            break_hp = Often(0.5) ? chance.Next(0, 1000) : 0,
            next_active_ability_code = Often(0.3) ? $"a{chance.Next(ABILITIES)}" : "",
            next_change_count = chance.Next(0, 3),
            required_buff_codes = Often(0.1) ? Several(1, 3, () => $"buff{chance.Next(3)}") : [],
            required_buff_amount = chance.Next(0, 3),
            required_buff_is_total = Often(0.5),
        };

    /// <summary>
    /// Links made here lead only to higher numbers and so can't form a circle: Later(11) gives a12
    /// or a13. The last place gets no link, because Next(14, 14) would return 14 and name an
    /// ability that doesn't exist.
    /// </summary>
    string Later(int place) => place + 1 < ABILITIES ? $"a{chance.Next(place + 1, ABILITIES)}" : "";

    /// <summary>
    /// Attack is favoured so that damage is dealt in most battles. Lists given here replace those
    /// of the builder's plain effect, even when they are empty.
    /// </summary>
    object Effect() =>
        new
        {
            kind = Often(0.25) ? ABILITY_KIND.attack : Any(ABILITY_KINDS),
            target_kind = Any(TARGET_TYPES),
            main_bonus_attrs = Several(0, 3, () => Often(0.9) ? Any(ELEMENTS) : chance.Next(0, 40)),
            main_bonus = chance.Next(-100, 200),
            sub_bonus_attrs = Several(0, 2, () => Any(ELEMENTS)),
            damage_ratio = Real(0, Often(0.1) ? 100 : 5),
            drain_ratio = Real(0, 1),
            revision_attr = chance.Next(0, 8),
            revision_ratio = Real(0, 3),
            conditional_damage_kind = chance.Next(0, 6),
            conditional_damage_ratio = Real(0, 3),
            activation_ratio = chance.Next(0, 1200),
            revenge_hp_ratio = Often(0.1) ? 50 : 0,
            revenge_damage_ratio = chance.Next(0, 300),
            cancel_condition_kind = chance.Next(0, 2),
            required_damage_lower_limit_to_cancel = chance.Next(0, 100),
            required_attack_count_to_cancel = chance.Next(0, 4),
        };

    object PassiveEffect() =>
        new
        {
            target_actions = Several(1, 3, () => Any(SLOTS)),
            condition_kind = Often(0.4) ? CONDITION_KIND.battle_start : Any(CONDITIONS),
            condition_details = Several(0, 3, () => Any([1, 2, 12, 14, 300, 500, 1000])),
            kind = Any(PASSIVE_KINDS),
            ratio = chance.Next(-1000, 1500),
            amount = chance.Next(0, 5),
            passive_timer = Often(0.2) ? chance.Next(-60, 60) : 0,
        };

    /// <summary>
    /// Places fill parties of four: place 5 has index 1 in party 1. The values without weapons are
    /// drawn up to the full maximum, never above it. Ability codes are drawn independently, so one
    /// fighter may hold the same one twice.
    /// </summary>
    object Fighter(int place)
    {
        var max_hp = chance.Next(1, Often(0.1) ? 2_000_000 : 20_000);
        var max_mp = chance.Next(0, 1000);
        return new
        {
            index = place % 4,
            party_index = place / 4,
            leader_flag = place == 0,
            max_hp,
            max_hp_without_weapons = chance.Next(1, max_hp + 1),
            real_hp = Often(0.1) ? chance.Next(1, max_hp + 1) : 0,
            max_mp,
            max_mp_without_weapons = chance.Next(0, max_mp + 1),
            attribute_kind = Any(ELEMENTS),
            total_strength = chance.Next(0, 1000),
            total_intellect = chance.Next(0, 1000),
            total_mind = chance.Next(0, 1000),
            total_agility = chance.Next(0, 400),
            total_offense = chance.Next(0, Often(0.02) ? 20_000_000 : 800),
            total_defense = chance.Next(0, 2000),
            total_critical_ratio = chance.Next(0, 1500),
            total_double_ratio = chance.Next(0, 500),
            total_counter_ratio = chance.Next(0, 500),
            total_atb_adjust_ratio = Real(-10, 100),
            total_hate_inc_ratio = Real(0, 500),
            total_hate_dec_ratio = Real(0, 500),
            total_stun_resistance_ratio = chance.Next(-200, 1200),
            total_resistance_attr10 = chance.Next(-200, 2000),
            special_point_by_damage = chance.Next(0, 200),
            special_point_normal_attack = chance.Next(0, 300),
            sp_attack_units = Matchups(),
            sp_defense_weapons = Matchups(),
            active_ability_codes = Several(0, 5, () => $"a{chance.Next(ABILITIES - 3)}"),
            special_ability_codes = Several(0, 2, () => $"a{chance.Next(ABILITIES - 3, ABILITIES)}"),
            passive_ability_code = Often(0.5) ? $"p{chance.Next(PASSIVES)}" : "",
            weapon_passive_ability_codes = Several(0, 3, () => $"p{chance.Next(PASSIVES)}"),
        };
    }

    /// <summary>
    /// "enemy_1100" is the code SnapshotBuilder gives the first enemy of the first wave (1000 + 100
    /// × 1 + 0), so the entry can match somebody.
    /// </summary>
    object[] Matchups() => Several<object>(0, 2, () => new
            {
                sp_attack_from = "",
                sp_attack_enemy = Often(0.5) ? "" : "enemy_1100",
                hp = chance.Next(0, 150),
            });

    /// <summary>
    /// Unlike fighters, enemies draw from all abilities, special ones included. An empty ais list
    /// replaces the builder's default, leaving the enemy without a routine.
    /// </summary>
    object Enemy() =>
        new
        {
            size = Often(0.3) ? "l" : "s",
            per_msec = chance.Next(1000, 9000),
            max_hp = chance.Next(1, Often(0.1) ? 50_000_000 : 30_000),
            attribute_kind = Any(ELEMENTS),
            total_offense = chance.Next(0, Often(0.02) ? 20_000_000 : 800),
            total_defense = chance.Next(0, 2000),
            total_resistance_attr10 = chance.Next(-200, 2000),
            stun_resistance_ratio = chance.Next(0, 1100),
            regene_per_sec = chance.Next(0, 5),
            regene_value = chance.Next(-100, 100),
            regene_u50_value = chance.Next(-100, 100),
            regene_u25_value = chance.Next(-100, 100),
            attribute_barrier_kind = Any(ELEMENTS),
            attribute_barrier_hp = Often(0.2) ? chance.Next(0, 2000) : 0,
            weakness_weapon_kinds = new[] { 2, 12 },
            weakness_weapon_kinds_resistance = new[] { 1500 },
            first_action_ability_code = Often(0.2) ? $"a{chance.Next(ABILITIES)}" : "",
            ais = Several(0, 4, () => new
                {
                    hp_ratio = Any([25, 50, 100]),
                    ratio = chance.Next(0, 4),
                    attack_indexes = Several(0, 4, () => $"a{chance.Next(ABILITIES)}"),
                }),
        };

    bool Often(double share) => chance.NextDouble() < share;

    /// <summary>
    /// Returns a float so that the value enters the snapshot as a real even when it happens to be
    /// whole.
    /// </summary>
    float Real(int from, int to) => from + (to - from) * chance.NextSingle();

    T Any<T>(IReadOnlyList<T> choices) => choices[chance.Next(choices.Count)];

    /// <summary>
    /// The length is below the second bound: Several(1, 3, …) makes one or two, and a lower bound
    /// of 0 may give an empty array.
    /// </summary>
    T[] Several<T>(int from, int below, Func<T> make)
    {
        var made = new T[chance.Next(from, below)];
        for (var place = 0; place < made.Length; place++)
            made[place] = make();
        return made;
    }
}
