using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Battles;

/// <summary>The records of one battle by their codes, with everything that they name.</summary>
internal sealed class BattleRecords(MasterRows masters)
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

    public JObject Snapshot { get; } = [];

    /// <summary>The kinds of status that some ability asks for.</summary>
    public List<string> BuffCodes { get; } = [];

    public void Add(string code, JObject record) => Snapshot[code] = record;

    /// <param name="weapons">Those of the fighter: some make certain skills cheaper. Of fighters who share a skill the first one's count.</param>
    public void AddAbility(string code, IReadOnlyList<Weapon> weapons)
    {
        if (Snapshot.ContainsKey(code))
            return;
        var record = new JObject();
        var row = masters.Get("active_ability_masters", code);
        foreach (var (name, _) in row.Fields)
            if (!Looks.Contains(name))
                record.Add(name, row.Field(name));
        Snapshot[code] = record;
        Favour(record, weapons);
        foreach (var form in Forms)
            if ((string?)record[form] is { Length: > 0 } other)
                AddAbility(other, weapons);
        foreach (var buff in record["required_buff_codes"] ?? new JArray())
            AddBuff((string)buff!);
    }

    /// <summary>A passive ability, or the bonus of a force.</summary>
    public Row AddPassive(string code)
    {
        var row = masters.Find("passive_ability_masters", code) ?? masters.Get("group_buff_masters", code);
        if (Snapshot.ContainsKey(code))
            return row;
        var record = row.Record();
        // Rows that name no action mean every action.
        foreach (var effect in record["effects"]!.Cast<JObject>())
            effect.TryAdd("target_actions", new JArray(0));
        Snapshot[code] = record;
        return row;
    }

    private void AddBuff(string code)
    {
        if (Snapshot.ContainsKey(code))
            return;
        Snapshot[code] = masters.Get("buff_masters", code).Record();
        BuffCodes.Add(code);
    }

    private void Favour(JObject ability, IReadOnlyList<Weapon> weapons)
    {
        Scale(ability, "special_point", 1, Best("special_point_bonus_ratio"));
        Scale(ability, "mp", -1, Best("mp_bonus_ratio"));
        Scale(ability, "recast_sec", -1, Best("recast_bonus_ratio"));

        int Best(string bonus) => weapons.Select(weapon => Bonus(weapon, (string?)ability["group_code"], bonus)).DefaultIfEmpty().Max();
    }

    private int Bonus(Weapon weapon, string? abilityGroup, string name)
    {
        var group = masters.Get("weapon_masters", weapon.Code).Text("weapon_attribute_group_code");
        var level = masters.OfLevel("weapon_attribute_masters", group, weapon.Level);
        return level.Texts("required_active_ability_codes").Contains(abilityGroup) ? level.Number(name) : 0;
    }

    private static void Scale(JObject ability, string name, int sign, int perMille)
    {
        if (perMille != 0 && ability[name] is { } value)
            ability[name] = (int)((int)value * (1 + sign * perMille / 1000f));
    }
}
