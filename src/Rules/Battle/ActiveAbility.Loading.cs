/*
 * Builds an ability from its snapshot record, together with the other abilities it can turn into.
 * The constructor binds the plain values first, since the codes of the other forms come from them,
 * then builds those forms, the effects and the first recast. Last it walks the chain of
 * successors, which all abilities of the unit share through unit.next_active_abilities.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public sealed partial class ActiveAbility
{
    /// <summary>
    /// The binder gets bare names and no accessors, so the compiler won't notice when a renamed
    /// member no longer matches its string.
    /// </summary>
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
        "silence_flg",
        "reduce_hp_ratio",
        "next_active_ability_code",
        "next_change_count",
        "required_buff_codes",
        "required_buff_amount",
        "required_buff_is_total"
    );

    public ActiveAbility(Unit unit, string code, int position)
        : this(unit, code, position, true) { }

    ActiveAbility(Unit unit, string code, int position, bool with_chain)
    {
        this.unit = unit;
        this.code = code;
        this.position = position;
        var record = unit.battle.record(code);
        ATTRS.Bind(this, record);
        // Copied right after binding, so that they hold the record's own values.
        reduce_mp_ratio_wihout_passive = mp;
        reduce_hp_ratio_wihout_passive = reduce_hp_ratio;
        reduce_sp_ratio_wihout_passive = reduce_special_point;
        recast_sec_wihout_passive = recast_sec;
        duration_sec_wihout_passive = duration_sec;

        active_ability_for_switch = form(switch_destination_code);
        active_ability_for_special = form(special_ability_code);
        // The link back lets the special form find the ability it stands in for.
        if (active_ability_for_special != null)
            active_ability_for_special.switched_special_ability = this;
        active_ability_for_break = form(break_ability_code);

        foreach (var element in Snapshot.Objects(record, "effects"))
            effects.Add(new ActiveAbilityEffect(this, element));
        if (effects.Count == 0)
            throw new SnapshotException($"the ability '{code}' has no effect");
        // The first effect in the record is the main one, so the order there matters.
        main_effect = effects[0];
        if (charge_type != CHARGE_TYPE.immediatly)
            next_recast(true);
        // Successors skip this: each is registered only once constructed, so a chain leading back
        // to itself would otherwise recurse without end.
        if (with_chain)
            load_next_abilities();
    }

    /// <summary>
    /// An empty code means no such form. A form gets position 0 and loads its own chain.
    /// </summary>
    ActiveAbility? form(string code) => code.Length > 0 ? new ActiveAbility(unit, code, 0) : null;

    /// <summary>Builds the whole chain ahead. An ability is known before its successor is built, so that a chain may lead back to its start.</summary>
    void load_next_abilities()
    {
        var last = this;
        while (last.next_active_ability_code.Length > 0 && last.next_change_count != 0)
        {
            var next = last.next_active_ability_code;
            // A known successor ends the walk. If A leads to B and B to A, this builds B, then a
            // second A that is registered, and stops on meeting B again.
            if (unit.next_active_abilities.ContainsKey(next))
                return;
            last = unit.next_active_abilities[next] = new ActiveAbility(unit, next, position, false);
        }
    }
}
