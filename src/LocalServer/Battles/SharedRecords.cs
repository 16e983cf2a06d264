using System.Collections.Concurrent;
using LocalServer.Masters;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>A record that is the same in every battle, as a tree and as the text that goes to clients. It never changes.</summary>
/// <param name="Abilities">The codes of those that it names.</param>
internal sealed record SharedRecord(JObject Tree, IReadOnlyList<string> Abilities)
{
    public WrittenJson Text { get; } = new(Json.Reply(Tree));
}

/// <summary>By how many thousandths somebody's weapons make a skill cheaper, and raise the points that it brings.</summary>
internal readonly record struct Favour(int SpecialPoint, int Mp, int Recast);

/// <summary>The records that only depend on rows: each is made when the first battle needs it.</summary>
internal sealed class SharedRecords(MasterRows masters)
{
    /// <summary>Fields of an ability that name others which it can turn into.</summary>
    private static readonly string[] Forms =
    [
        "next_active_ability_code",
        "switch_destination_code",
        "special_ability_code",
        "break_ability_code",
    ];

    /// <summary>Fields that only screens read: the engine is spared them.</summary>
    private static readonly string[] Looks =
    [
        "description",
        "icon_name",
        "se",
        "equipment_type",
        "equipment_unit_code",
        "equipment_name_group",
        "rarity",
    ];

    private static readonly string[] Paces = ["base_speed_msec", "base_agility", "diff_agility_msec", "cap_speed_msec", "init_delay_msec"];

    private readonly ConcurrentDictionary<(string Code, Favour Favour), SharedRecord> abilities = [];
    private readonly ConcurrentDictionary<string, SharedRecord> passives = [];
    private readonly ConcurrentDictionary<string, SharedRecord> buffs = [];
    private readonly ConcurrentDictionary<(string Code, int Wave), SharedRecord> enemyGroups = [];

    public SharedRecord Ability(string code, Favour favour) => abilities.GetOrAdd((code, favour), _ =>
        {
            var record = masters.Get("active_ability_masters", code).Record();
            foreach (var look in Looks)
                record.Remove(look);
            Scale(record, "special_point", favour.SpecialPoint);
            Scale(record, "mp", -favour.Mp);
            Scale(record, "recast_sec", -favour.Recast);
            return new SharedRecord(record, Codes(Forms.Select(form => record[form])));
        });

    /// <summary>A passive ability, or the bonus of a force.</summary>
    public SharedRecord Passive(string code) => passives.GetOrAdd(code, _ =>
        {
            var record = (masters.Find("passive_ability_masters", code) ?? masters.Get("group_buff_masters", code)).Record();
            // Rows that name no action mean every action.
            foreach (var effect in record["effects"]!.Cast<JObject>())
                effect.TryAdd("target_actions", new JArray(0));
            return new SharedRecord(record, []);
        });

    public SharedRecord Buff(string code) => buffs.GetOrAdd(code, _ => new SharedRecord(masters.Get("buff_masters", code).Record(), []));

    /// <param name="wave">The enemies' numbers tell with which they come.</param>
    public SharedRecord EnemyGroup(string code, int wave) => enemyGroups.GetOrAdd((code, wave), _ =>
        {
            var group = masters.Get("enemy_group_masters", code);
            var enemies = group.Texts("enemy_unit_codes").Select((enemy, place) => EnemyRecord(enemy, wave, place)).ToList();
            var record = new JObject { ["enemy_units"] = new JArray(enemies) };
            foreach (var pace in Paces)
                record[pace] = group.Field(pace);
            var actions = enemies.SelectMany(static enemy =>
                enemy["ais"]!.SelectMany(static row => row["attack_indexes"]!).Append(enemy["first_action_ability_code"])
            );
            return new SharedRecord(record, Codes(actions));
        });

    private JObject EnemyRecord(string code, int wave, int place)
    {
        var record = masters.Get("enemy_unit_masters", code).Record();
        record.Remove("description");
        // As clients count them: 1, 2, 3, then 11, 12 ... Fighters' numbers lie above.
        record["id"] = wave * 10 + place + 1;
        record["pos"] = place + 1;
        return record;
    }

    private static void Scale(JObject ability, string name, int perMille)
    {
        if (perMille != 0 && ability[name] is { } value)
            ability[name] = (int)((int)value * (1 + perMille / 1000f));
    }

    private static List<string> Codes(IEnumerable<JToken?> codes) =>
        [.. codes.Select(static code => (string?)code).OfType<string>().Where(static code => code.Length > 0)];
}
