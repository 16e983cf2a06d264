using System.Text.Json;
using System.Text.Json.Serialization;
using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>
/// The records of one battle by their codes, with everything that they name. Most are the same in every battle: they are shared, and whoever
/// changes one gets a copy that is this battle's own.
/// </summary>
[JsonConverter(typeof(Converter))]
public sealed class BattleRecords
{
    private readonly MasterRows masters;
    private readonly SharedRecords all;
    private readonly Dictionary<string, SharedRecord> shared = [];
    private readonly Dictionary<string, JObject> own = [];

    internal BattleRecords(MasterRows masters) => (this.masters, all) = (masters, masters.Made(static rows => new SharedRecords(rows)));

    public IEnumerable<string> Codes => [.. own.Keys, .. shared.Keys];

    /// <summary>The kinds of status that some ability asks for.</summary>
    public List<string> BuffCodes { get; } = [];

    /// <summary>A record to look at.</summary>
    public JObject this[string code] => own.GetValueOrDefault(code) ?? shared[code].Tree;

    public bool Contains(string code) => own.ContainsKey(code) || shared.ContainsKey(code);

    /// <summary>A record to change.</summary>
    public JObject Change(string code)
    {
        if (this.shared.Remove(code, out var shared))
            own[code] = (JObject)shared.Tree.DeepClone();
        return own[code];
    }

    /// <summary>All of them in one tree, out of which the engine builds a battle.</summary>
    public JObject Tree() => new(Codes.Select(code => new JProperty(code, this[code].DeepClone())));

    internal void Add(string code, JObject record) => own[code] = record;

    /// <param name="weapons">
    /// What the fighter's weapons give: some make certain skills cheaper. Of fighters who share a skill the first one's count.
    /// </param>
    internal void AddAbility(string code, IReadOnlyList<Row> weapons)
    {
        if (Contains(code))
            return;
        var ability = shared[code] = all.Ability(code, FavourOf(code, weapons));
        foreach (var form in ability.Abilities)
            AddAbility(form, weapons);
        foreach (var buff in ability.Tree["required_buff_codes"] ?? new JArray())
            AddBuff((string)buff!);
    }

    /// <summary>A passive ability, or the bonus of a force.</summary>
    internal Row AddPassive(string code)
    {
        if (!Contains(code))
            shared[code] = all.Passive(code);
        return masters.Find("passive_ability_masters", code) ?? masters.Get("group_buff_masters", code);
    }

    internal void AddEnemies(string groupCode, int wave)
    {
        var group = shared[groupCode] = all.EnemyGroup(groupCode, wave);
        foreach (var ability in group.Abilities)
            AddAbility(ability, []);
    }

    private void AddBuff(string code)
    {
        if (Contains(code))
            return;
        shared[code] = all.Buff(code);
        BuffCodes.Add(code);
    }

    private Favour FavourOf(string ability, IReadOnlyList<Row> weapons)
    {
        if (weapons.Count == 0)
            return default;
        var group = masters.Get("active_ability_masters", ability).Text("group_code");
        return new Favour(Best("special_point_bonus_ratio"), Best("mp_bonus_ratio"), Best("recast_bonus_ratio"));

        int Best(string bonus) =>
            weapons.Max(weapon => weapon.Texts("required_active_ability_codes").Contains(group) ? weapon.Number(bonus) : 0);
    }

    private sealed class Converter : JsonConverter<BattleRecords>
    {
        public override BattleRecords Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            throw new NotSupportedException("A battle is only set up, never read");

        public override void Write(Utf8JsonWriter writer, BattleRecords records, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (code, record) in records.own)
            {
                writer.WritePropertyName(code);
                JsonSerializer.Serialize(writer, record, options);
            }
            foreach (var (code, record) in records.shared)
            {
                writer.WritePropertyName(code);
                record.Text.WriteTo(writer);
            }
            writer.WriteEndObject();
        }
    }
}
