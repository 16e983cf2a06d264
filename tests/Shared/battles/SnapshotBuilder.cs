using Newtonsoft.Json.Linq;

namespace BattleServer.Tests;

/// <summary>
/// Writes small snapshots. What a test doesn't name is plain: units of 1000 HP and MP, offense 100 and no defense, whose turn comes each
/// 5 seconds. Fields are given as an anonymous object under their record keys; write reals with a fraction (1.5f).
/// </summary>
public sealed class SnapshotBuilder
{
    public const long NOW = 1_700_000_000_000;

    readonly JObject snapshot = [];
    readonly JObject battle = JObject.FromObject(
        new
        {
            id = 1,
            owner_id = 1,
            player_ids = new[] { 1 },
            enemy_group_codes = Array.Empty<string>(),
            buff_codes = Array.Empty<string>(),
            limit_time = 600_000,
        }
    );
    readonly JArray units = [];
    readonly JArray rivals = [];

    public SnapshotBuilder Battle(object fields) => Do(() => battle.Merge(JObject.FromObject(fields)));

    /// <summary>Adds a unit of the player. Ids, and with them battle indexes, are 101, 102, …</summary>
    public SnapshotBuilder Unit(object? fields = null) =>
        Do(() => units.Add(Record(Fighter(101 + units.Count, units.Count, "02"), fields)));

    /// <summary>Adds a player who fights along, with one unit: player 2 with unit 301, then player 3 with 302, …</summary>
    public SnapshotBuilder Along(object? fields = null) =>
        Do(() =>
        {
            var ids = (JArray)battle["player_ids"]!;
            var id = ids.Count + 1;
            ids.Add(id);
            battle["solo"] = false;
            snapshot[$"player_data_{id}"] = new JObject
            {
                ["player"] = Player(id),
                ["party_units"] = new JArray(Record(Fighter(299 + id, 0, "02"), fields)),
            };
        });

    /// <summary>Adds a unit of the rival, which makes the battle a duel. Ids are 201, 202, …</summary>
    public SnapshotBuilder Rival(object? fields = null) =>
        Do(() => rivals.Add(Record(Fighter(201 + rivals.Count, rivals.Count, 2), fields)));

    /// <summary>Adds a wave of enemies on the positions 1, 2, 3, …; by themselves they use the ability "enemy_attack".</summary>
    public SnapshotBuilder Wave(params object[] enemies) =>
        Do(() =>
        {
            var groups = (JArray)battle["enemy_group_codes"]!;
            var code = $"group_{groups.Count + 1}";
            groups.Add(code);
            snapshot[code] = JObject.FromObject(
                new
                {
                    base_speed_msec = 5000,
                    base_agility = 100,
                    diff_agility_msec = 30,
                    cap_speed_msec = 2000,
                    init_delay_msec = 0,
                    enemy_units = enemies.Select((fields, place) => Record(Enemy(1000 + 100 * groups.Count + place, place + 1), fields)),
                }
            );
        });

    /// <summary>Adds an ability with its effects. An effect without more than a kind and a target is plain and always takes hold.</summary>
    public SnapshotBuilder Ability(string code, object? fields, params object[] effects) =>
        Do(() =>
        {
            var ability = JObject.FromObject(
                new
                {
                    code,
                    name = code,
                    attack_count = 1,
                    duration_sec = 30,
                    dot_per_sec = 10,
                }
            );
            snapshot[code] = Record(ability, fields);
            snapshot[code]!["effects"] = new JArray(effects.Select(effect => Record(PlainEffect(), effect)));
        });

    public SnapshotBuilder Passive(string code, object? fields, params object[] effects) =>
        Do(() =>
        {
            snapshot[code] = Record(JObject.FromObject(new { code }), fields);
            snapshot[code]!["effects"] = new JArray(
                effects.Select(effect => Record(JObject.FromObject(new { target_actions = new[] { 0 } }), effect))
            );
        });

    /// <summary>Adds a status that abilities can ask for.</summary>
    public SnapshotBuilder Buff(string code, ActiveAbilityConst.ABILITY_KIND kind, bool buff) =>
        Do(() =>
        {
            ((JArray)battle["buff_codes"]!).Add(code);
            snapshot[code] = JObject.FromObject(
                new
                {
                    code,
                    kind,
                    buff,
                }
            );
        });

    /// <summary>The snapshot, with one plain unit on each side that has none.</summary>
    public JObject Build()
    {
        if (units.Count == 0)
            Unit();
        if (rivals.Count == 0 && !battle["enemy_group_codes"]!.Any())
            Wave(new { });
        if (!snapshot.ContainsKey("enemy_attack"))
            Ability("enemy_attack", null, new { kind = 1, target_kind = 11 });
        snapshot["battle"] = battle;
        snapshot["player_data"] = new JObject { ["player"] = Player(1), ["party_units"] = units };
        if (rivals.Count > 0)
        {
            battle["pvp_id"] = 2;
            snapshot["enemy_data"] = new JObject { ["enemy_player"] = Player(2), ["party_units"] = rivals };
        }
        return (JObject)snapshot.DeepClone();
    }

    /// <summary>A battle at its first moment, before any step.</summary>
    public Instance Start(Random? random = null, int quest_kind = 0)
    {
        var setup = new BattleSetup
        {
            battle_id = 1,
            snapshot = Build(),
            masters = new TestMasters(),
            random = random ?? new Random(1),
            quest_kind = quest_kind,
            salts = new ReportSalts("unit", "enemy", "|report"),
            log_error = error => throw new InvalidOperationException("the battle caught a failure", error),
        };
        return new Instance(setup, NOW);
    }

    static JObject Player(int id) =>
        JObject.FromObject(
            new
            {
                id,
                name = $"player {id}",
                player_battle_ch = $"/player/{id}",
            }
        );

    static JObject Fighter(int id, int index, object kind) =>
        JObject.FromObject(
            new
            {
                id,
                index,
                kind,
                code = $"unit_{id}",
                name = $"unit {id}",
                party_index = 0,
                max_hp = 1000,
                max_hp_without_weapons = 1000,
                max_mp = 1000,
                max_mp_without_weapons = 1000,
                weapon_attr = "attr10",
                attribute_kind = 10,
                total_agility = 100,
                total_offense = 100,
                total_resistance_attr10 = 1000,
                total_resistance_attr11 = 1000,
                total_resistance_attr12 = 1000,
                total_resistance_attr20 = 1000,
                total_resistance_attr21 = 1000,
            }
        );

    static JObject Enemy(int id, int pos) =>
        JObject.FromObject(
            new
            {
                id,
                pos,
                code = $"enemy_{id}",
                name = $"enemy {id}",
                per_msec = 5000,
                max_hp = 1000,
                attribute_kind = 10,
                total_offense = 100,
                total_resistance_attr10 = 1000,
                total_resistance_attr11 = 1000,
                total_resistance_attr12 = 1000,
                total_resistance_attr20 = 1000,
                total_resistance_attr21 = 1000,
                ais = new[]
                {
                    new
                    {
                        hp_ratio = 100,
                        ratio = 1,
                        attack_indexes = new[] { "enemy_attack" },
                    },
                },
            }
        );

    static JObject PlainEffect() =>
        JObject.FromObject(
            new
            {
                main_bonus_attrs = new[] { 10 },
                damage_ratio = 1f,
                activation_ratio = 1000,
            }
        );

    static JObject Record(JObject plain, object? fields)
    {
        if (fields != null)
            plain.Merge(JObject.FromObject(fields), new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Replace });
        return plain;
    }

    SnapshotBuilder Do(System.Action change)
    {
        change();
        return this;
    }
}
