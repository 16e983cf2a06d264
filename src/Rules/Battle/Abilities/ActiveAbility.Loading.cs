using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public sealed partial class ActiveAbility
{
    static readonly RecordBinder ATTRS = new(
        typeof(ActiveAbility),
        "code",
        "magic_flg",
        "name",
        "kind_name",
        "stance_name",
        "effect",
        "mp",
        "attack_count",
        "hate",
        "charge_type",
        "recast_sec",
        "duration_sec",
        "dot_per_sec",
        "value_lower_limiter",
        "value_upper_limiter",
        "switch_target_codes",
        "switch_destination_code",
        "break_hp",
        "break_ability_code",
        "special",
        "special_point",
        "additional_special_point",
        "reduce_special_point",
        "special_ability_code",
        "chain_bonus1",
        "chain_bonus2",
        "chain_duration_sec",
        "silence_flg",
        "reduce_hp_ratio",
        "next_active_ability_code",
        "next_change_count",
        "required_buff_codes",
        "required_buff_amount",
        "required_buff_is_total"
    );

    /// <summary>Builds the ability with everything that it can turn into.</summary>
    public ActiveAbility(Unit unit, string code, int position)
        : this(unit, code, position, unit.battle.record(code))
    {
        load_forms();
        load_next_abilities();
    }

    ActiveAbility(Unit unit, string code, int position, JObject record)
    {
        this.unit = unit;
        this.code = code;
        this.position = position;
        ATTRS.Bind(this, record);
        reduce_mp_ratio_wihout_passive = mp;
        reduce_hp_ratio_wihout_passive = reduce_hp_ratio;
        reduce_sp_ratio_wihout_passive = reduce_special_point;
        recast_sec_wihout_passive = recast_sec;
        duration_sec_wihout_passive = duration_sec;
        foreach (var element in Snapshot.Objects(record, "effects"))
            effects.Add(new ActiveAbilityEffect(this, element));
        if (effects.Count == 0)
            throw new SnapshotException($"the ability '{code}' has no effect");
        main_effect = effects[0];
        if (charge_type != CHARGE_TYPE.immediatly)
            next_recast(true);
    }

    void load_forms()
    {
        active_ability_for_switch = form(switch_destination_code);
        active_ability_for_special = form(special_ability_code);
        if (active_ability_for_special != null)
            active_ability_for_special.switched_special_ability = this;
        active_ability_for_break = form(break_ability_code);
    }

    ActiveAbility? form(string code) => code.Length > 0 ? new ActiveAbility(unit, code, 0) : null;

    /// <summary>
    /// Builds the whole chain ahead. An ability is known before its forms and its successor are built, so that both may lead back to it.
    /// </summary>
    void load_next_abilities()
    {
        var last = this;
        while (last.next_active_ability_code.Length > 0 && last.next_change_count != 0)
        {
            var next = last.next_active_ability_code;
            if (unit.next_active_abilities.ContainsKey(next))
                return;
            last = unit.next_active_abilities[next] = new ActiveAbility(unit, next, position, unit.battle.record(next));
            last.load_forms();
        }
    }
}
