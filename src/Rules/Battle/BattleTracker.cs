using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>
/// Writes the result report that the client hands on to the game server. Three tags in it let the server check that the outcome, the
/// player's units and the enemies are those of the battle that it gave out.
/// </summary>
public sealed class BattleTracker
{
    /// <summary>What the tags tell of a unit, by the names in its record.</summary>
    static readonly string[] PARAMS =
    [
        "attribute_kind",
        "max_hp",
        "total_offense",
        "total_defense",
        "total_resistance_attr10",
        "total_resistance_attr11",
        "total_resistance_attr12",
        "total_resistance_attr20",
        "total_resistance_attr21",
    ];

    /// <summary>The tags of the player's units and of the enemies.</summary>
    public readonly string param_signature;
    public readonly string enemy_param_signature;

    readonly Battle battle;
    readonly int result_code;
    readonly string report_signature;

    public BattleTracker(Battle battle)
    {
        this.battle = battle;
        result_code = (int)(battle.battle_result == Battle.RESULT.tutorial_won ? Battle.RESULT.player_won : battle.battle_result);
        param_signature = tag_of(player_params());
        enemy_param_signature = tag_of(enemy_params());
        report_signature = outcome_tag(battle.id, result_code, battle.total_time, battle.battle_report, battle.setup.salts);
    }

    /// <summary>Puts the report in the place of the previous one.</summary>
    public void save()
    {
        var last_enemy = battle.enemy_units.LastOrDefault();
        battle.instance.report = new Entries(13)
        {
            { "battle_id", battle.id },
            { "result_code", result_code },
            { "total_time", battle.total_time },
            { "player_count", 1 },
            { "enemy_hp", last_enemy?.real_hp ?? 0 },
            { "enemy_barrier_hp", (last_enemy as EnemyUnit)?.real_barrier_hp ?? 0 },
            { "surrender", battle.surrender_flg },
            { "units", units() },
            { "ab", report_signature },
            { "ps", param_signature },
            { "ep", enemy_param_signature },
            { "battle_report", battle_report() },
            { "seen_special_ability_group_codes", seen_special_ability_group_codes() },
        };
    }

    /// <summary>The tag of an outcome; the server works it out from the report that it gets.</summary>
    public static string outcome_tag(
        int battle_id,
        int result_code,
        long total_time,
        IReadOnlyDictionary<string, int> report,
        ReportSalts salts
    ) => tag_of(makeReportHash(battle_id, result_code, total_time, report, salts));

    /// <summary>The text of which that tag is made.</summary>
    static string makeReportHash(
        int battle_id,
        int result_code,
        long total_time,
        IReadOnlyDictionary<string, int> report,
        ReportSalts salts
    )
    {
        var text = new StringBuilder($"{battle_id}|{result_code}|{total_time}{salts.report}");
        foreach (var (key, value) in report.OrderBy(entry => entry.Key, StringComparer.Ordinal))
            text.Append($"[{key}|{value}]");
        return text.ToString();
    }

    /// <summary>
    /// The tags that the report of a battle will have, from the records out of which it is built: nothing in the battle changes what
    /// they tell. Building it takes many times as long.
    /// </summary>
    /// <param name="units">The records of the player's units.</param>
    /// <param name="enemies">The records of every enemy of every wave, or of the rival's units.</param>
    public static (string units, string enemies) tags_of(
        int battle_id,
        IReadOnlyCollection<JObject> units,
        IEnumerable<JObject> enemies,
        IBattleMasters masters,
        ReportSalts salts
    ) =>
        (
            tag_of(
                player_params(battle_id, units.Select(unit => ((string)unit["code"]!, params_of(unit), codes_of(unit))), masters, salts)
            ),
            tag_of(enemy_params(battle_id, enemies.Select(params_of), salts))
        );

    string player_params() =>
        player_params(
            battle.id,
            battle.player_units.Select(unit => (unit.code, params_of(unit), codes_of(unit))),
            battle.setup.masters,
            battle.setup.salts
        );

    string enemy_params() => enemy_params(battle.id, battle.enemy_units.Select(params_of), battle.setup.salts);

    static string player_params(
        int battle_id,
        IEnumerable<(string code, int[] numbers, string[] ability_codes)> units,
        IBattleMasters masters,
        ReportSalts salts
    )
    {
        var all = units.ToList();
        // Units that share a code share the abilities of the last of them.
        var ability_codes = new Dictionary<string, string>();
        foreach (var (code, _, codes) in all)
            ability_codes[code] = string.Concat(
                codes.Concat(masters.collect_next_active_ability_codes(codes)).Distinct().Order(StringComparer.Ordinal)
            );

        var text = new StringBuilder().Append(battle_id);
        foreach (var (code, numbers, _) in all)
            text.AppendJoin("", numbers).Append(ability_codes[code]).Append(salts.unit);
        return text.ToString();
    }

    static string enemy_params(int battle_id, IEnumerable<int[]> enemies, ReportSalts salts)
    {
        var text = new StringBuilder().Append(battle_id);
        foreach (var numbers in enemies)
            text.AppendJoin("", numbers).Append(salts.enemy);
        return text.ToString();
    }

    /// <summary>
    /// The abilities as they stand now and those of the record; all that follow them in their chains count as well. A special form counts
    /// as the ability for which it stands in: the server knows nothing of what has been shown meanwhile.
    /// </summary>
    static string[] codes_of(PlayerUnit unit) =>
        [.. unit.active_abilities.Select(ability => (ability.switched_special_ability ?? ability).code), .. unit.active_ability_codes];

    static string[] codes_of(JObject unit) => [.. unit["active_ability_codes"]!.Select(code => (string)code!)];

    /// <remarks>The maximum HP are those of the record, whatever passives and statuses have made of them.</remarks>
    static int[] params_of(Unit unit) =>
        [
            unit.attribute_kind,
            unit.org_max_hp,
            unit.total_offense,
            unit.total_defense,
            unit.total_resistance_attr10,
            unit.total_resistance_attr11,
            unit.total_resistance_attr12,
            unit.total_resistance_attr20,
            unit.total_resistance_attr21,
        ];

    static int[] params_of(JObject unit) => [.. PARAMS.Select(name => (int?)unit[name] ?? 0)];

    static string tag_of(string text) => Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    DocumentList units()
    {
        var units = new DocumentList(battle.player_units.Count);
        foreach (var unit in battle.player_units)
            units.Add(new BattleUnitTracker(unit).ToJson());
        return units;
    }

    Document battle_report()
    {
        var report = new Entries(battle.battle_report.Count);
        foreach (var (key, value) in battle.battle_report)
            report.Add(key, value);
        return report;
    }

    IEnumerable<string> seen_special_ability_codes =>
        battle.special_ability_manager.used_special_ability_codes_by_units.Values.SelectMany(codes => codes);

    DocumentList seen_special_ability_group_codes()
    {
        var groups = new DocumentList();
        foreach (var code in seen_special_ability_codes)
        {
            if (battle.setup.masters.group_code(code) is { } group)
                groups.Add(group);
        }
        return groups;
    }
}
