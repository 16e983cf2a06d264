/*
 * Turns a JSON record into an ActiveAbility, together with the abilities that can take its place.
 * The private constructor fills in one ability alone: the fields through ATTRS, then the copies,
 * the effects and the first wait. The public one adds the forms, which are built by the public
 * constructor in their turn, and the chain of successors, which the abilities of a unit share by
 * code in unit.next_active_abilities.
 */
using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

public sealed partial class ActiveAbility
{
    /// <summary>
    /// A field without an entry here is not read from the record. The readonly copies can't be
    /// handed out by ref, so the constructor sets them after binding.
    /// </summary>
    static readonly RecordBinder<ActiveAbility> ATTRS = new()
    {
        { "code", static ability => ref ability.code },
        { "magic_flg", static ability => ref ability.magic_flg },
        { "name", static ability => ref ability.name },
        { "kind_name", static ability => ref ability.kind_name },
        { "stance_name", static ability => ref ability.stance_name },
        { "effect", static ability => ref ability.effect },
        { "mp", static ability => ref ability.mp },
        { "attack_count", static ability => ref ability.attack_count },
        { "hate", static ability => ref ability.hate },
        { "charge_type", static ability => ref ability.charge_type },
        { "recast_sec", static ability => ref ability.recast_sec },
        { "duration_sec", static ability => ref ability.duration_sec },
        { "dot_per_sec", static ability => ref ability.dot_per_sec },
        { "value_lower_limiter", static ability => ref ability.value_lower_limiter },
        { "value_upper_limiter", static ability => ref ability.value_upper_limiter },
        { "switch_target_codes", static ability => ref ability.switch_target_codes },
        { "switch_destination_code", static ability => ref ability.switch_destination_code },
        { "break_hp", static ability => ref ability.break_hp },
        { "break_ability_code", static ability => ref ability.break_ability_code },
        { "special", static ability => ref ability.special },
        { "special_point", static ability => ref ability.special_point },
        { "additional_special_point", static ability => ref ability.additional_special_point },
        { "reduce_special_point", static ability => ref ability.reduce_special_point },
        { "special_ability_code", static ability => ref ability.special_ability_code },
        { "chain_bonus1", static ability => ref ability.chain_bonus1 },
        { "chain_bonus2", static ability => ref ability.chain_bonus2 },
        { "chain_duration_sec", static ability => ref ability.chain_duration_sec },
        { "silence_flg", static ability => ref ability.silence_flg },
        { "reduce_hp_ratio", static ability => ref ability.reduce_hp_ratio },
        { "next_active_ability_code", static ability => ref ability.next_active_ability_code },
        { "next_change_count", static ability => ref ability.next_change_count },
        { "required_buff_codes", static ability => ref ability.required_buff_codes },
        { "required_buff_amount", static ability => ref ability.required_buff_amount },
        { "required_buff_is_total", static ability => ref ability.required_buff_is_total },
    };

    /// <summary>Builds the ability with everything that it can turn into.</summary>
    public ActiveAbility(Unit unit, string code, int position)
        : this(unit, code, position, unit.battle.record(code))
    {
        load_forms();
        load_next_abilities();
    }

    /// <summary>
    /// Leaves the forms unbuilt, so that load_next_abilities can register a link before it calls
    /// load_forms.
    /// </summary>
    ActiveAbility(Unit unit, string code, int position, JObject record)
    {
        this.unit = unit;
        this.code = code;
        this.position = position;
        ATTRS.Bind(this, record);
        // Copied while the values are still the record's, and before next_recast, which needs
        // them. If recast_sec falls from 15 to 3 later, restricted_recast_sec stops at 15 / 2 = 7.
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
        // With recast_sec 20 and a random value of 0.5 the wait is 20000 - 1000 = 19000 ms, before
        // the unit's head start. An ability that charges immediately keeps 0 and is ready at once.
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
            // A chain A, B, C, A registers B, C and a second A, then meets B again and ends here:
            // the public constructor doesn't register the A that it starts from.
            if (unit.next_active_abilities.ContainsKey(next))
                return;
            // Links inherit the position of the ability that the chain starts from, while forms
            // get 0.
            last = unit.next_active_abilities[next] = new ActiveAbility(unit, next, position, unit.battle.record(next));
            last.load_forms();
        }
    }
}
