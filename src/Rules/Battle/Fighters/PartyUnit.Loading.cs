using Newtonsoft.Json.Linq;

namespace BattleServer;

public abstract partial class PartyUnit
{
    /// <summary>The keys that the records of both sides have.</summary>
    protected static readonly string[] COMMON_ATTRS =
    [
        "id",
        "party_index",
        "index",
        "name",
        "max_hp",
        "max_hp_without_weapons",
        "max_mp",
        "max_mp_without_weapons",
        "real_hp",
        "real_mp",
        "weapon_attr",
        "total_strength",
        "total_dexterity",
        "total_intellect",
        "total_agility",
        "total_mind",
        "total_atb_adjust_ratio",
        "total_hate_inc_ratio",
        "total_hate_dec_ratio",
        "total_critical_ratio",
        "total_double_ratio",
        "total_stun_resistance_ratio",
        "total_poison_resistance_ratio",
        "total_silence_resistance_ratio",
        "total_counter_ratio",
        "total_offense",
        "total_defense",
        "total_resistance_attr10",
        "total_resistance_attr11",
        "total_resistance_attr12",
        "total_resistance_attr20",
        "total_resistance_attr21",
        "attribute_kind",
        "active_ability_codes",
        "passive_ability_code",
        "special_ability_codes",
        "default_battle_effect",
        "special_point_by_damage",
        "special_point_normal_attack",
        "code",
        "kind",
        "leader_flag",
    ];

    protected void load(RecordBinder attrs, JObject record)
    {
        attrs.Bind(this, record);
        battle_index = id;
        org_max_hp = max_hp;
        if (real_hp == 0)
            real_hp = max_hp;
        if (real_mp == 0)
            real_mp = max_mp;
        hate_ratio = total_hate_inc_ratio / 1000 + 1 - total_hate_dec_ratio / 1000;
        active_abilities = [.. active_ability_codes.Select((code, position) => new ActiveAbility(this, code, position))];
        special_abilities = [.. special_ability_codes.Select((code, position) => new ActiveAbility(this, code, position))];
        if (passive_ability_code.Length > 0)
            passive_ability = new PassiveAbility(this, passive_ability_code);
    }
}
