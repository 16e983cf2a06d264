/*
 * Binds the record fields that both sides share and derives from them what the unit needs in
 * battle. COMMON_ATTRS adds its entries to UNIT_ATTRS; each one pairs a key of the record with a
 * reference to the field, so that the binder can write straight into it. load() has to run after
 * the binding, since it reads the bound maxima, ratios and ability codes; run earlier, it would
 * build the unit from defaults and empty lists.
 */
namespace BattleServer;

public abstract partial class PartyUnit
{
    /// <summary>What the records of both sides have.</summary>
    protected static readonly RecordBinder<PartyUnit> COMMON_ATTRS = UNIT_ATTRS.And(
        new RecordBinder<PartyUnit>
        {
            { "party_index", static unit => ref unit.party_index },
            { "index", static unit => ref unit.index },
            { "max_hp_without_weapons", static unit => ref unit.max_hp_without_weapons },
            { "max_mp", static unit => ref unit.max_mp },
            { "max_mp_without_weapons", static unit => ref unit.max_mp_without_weapons },
            { "real_hp", static unit => ref unit.real_hp },
            { "real_mp", static unit => ref unit.real_mp },
            { "weapon_attr", static unit => ref unit.weapon_attr },
            { "total_strength", static unit => ref unit.total_strength },
            { "total_dexterity", static unit => ref unit.total_dexterity },
            { "total_intellect", static unit => ref unit.total_intellect },
            { "total_agility", static unit => ref unit.total_agility },
            { "total_mind", static unit => ref unit.total_mind },
            { "total_atb_adjust_ratio", static unit => ref unit.total_atb_adjust_ratio },
            { "total_hate_inc_ratio", static unit => ref unit.total_hate_inc_ratio },
            { "total_hate_dec_ratio", static unit => ref unit.total_hate_dec_ratio },
            { "total_critical_ratio", static unit => ref unit.total_critical_ratio },
            { "total_double_ratio", static unit => ref unit.total_double_ratio },
            { "total_stun_resistance_ratio", static unit => ref unit.total_stun_resistance_ratio },
            { "total_poison_resistance_ratio", static unit => ref unit.total_poison_resistance_ratio },
            { "total_silence_resistance_ratio", static unit => ref unit.total_silence_resistance_ratio },
            { "total_counter_ratio", static unit => ref unit.total_counter_ratio },
            { "active_ability_codes", static unit => ref unit.active_ability_codes },
            { "passive_ability_code", static unit => ref unit.passive_ability_code },
            { "special_ability_codes", static unit => ref unit.special_ability_codes },
            { "default_battle_effect", static unit => ref unit.default_battle_effect },
            { "special_point_by_damage", static unit => ref unit.special_point_by_damage },
            { "special_point_normal_attack", static unit => ref unit.special_point_normal_attack },
            { "code", static unit => ref unit.code },
            { "leader_flag", static unit => ref unit.leader_flag },
        }
    );

    /// <summary>To be called when the fields are filled.</summary>
    protected void load()
    {
        // Hate tables, named targets and searches for a unit go by battle_index, so it must be set
        // before the unit takes part.
        battle_index = id;
        // Keeps the maximum as it was loaded, apart from max_hp.
        org_max_hp = max_hp;
        // Zero in the record stands for full, not for fallen: a unit with real_hp 0 and max_hp 900
        // starts at 900. The same goes for MP below.
        if (real_hp == 0)
            real_hp = max_hp;
        if (real_mp == 0)
            real_mp = max_mp;
        // Both ratios are in per mille around a base of 1: an increase of 1000 without a decrease
        // gives 2, and equal values cancel out to 1.
        hate_ratio = total_hate_inc_ratio / 1000 + 1 - total_hate_dec_ratio / 1000;
        // The position is counted from 0 within each list, so an active and a special ability can
        // share one. The order of the codes in the record decides it.
        active_abilities = [.. active_ability_codes.Select((code, position) => new ActiveAbility(this, code, position))];
        special_abilities = [.. special_ability_codes.Select((code, position) => new ActiveAbility(this, code, position))];
        // An empty code means that the unit has no passive, and passive_ability is left as it is.
        if (passive_ability_code.Length > 0)
            passive_ability = new PassiveAbility(this, passive_ability_code);
    }
}
