/*
 * Builds the passives with the condition battle_start into the unit's stats and abilities, and
 * finds the abilities that a passive names. update_status_by_passive takes the unit's own passive
 * first and then those of its weapons; calc_bonus_battle_start chooses by kind what each effect
 * changes. Bonuses to HP, MP and mind are shares of the stat without weapons, and the weapons'
 * part is added back unchanged. Several passives on one stat add up instead of compounding,
 * through the sums in passive_update_values. A second run would add everything again.
 */
using static BattleServer.ActiveAbilityConst;
using static BattleServer.PassiveAbilityConst;

namespace BattleServer;

public abstract partial class Unit
{
    static readonly TARGET_ACTIONS[] ABILITY_ACTIONS = [TARGET_ACTIONS.ability1, TARGET_ACTIONS.ability2, TARGET_ACTIONS.ability3];
    static readonly TARGET_ACTIONS[] SP_ABILITY_ACTIONS =
    [
        TARGET_ACTIONS.sp_ability1,
        TARGET_ACTIONS.sp_ability2,
        TARGET_ACTIONS.sp_ability3,
    ];

    /// <summary>
    /// Null until first read, which must happen before the stat is changed. With 1000 HP, 800 of
    /// them without weapons, the weapons' share is 200; a ratio of 100 gives 1080 and a further 50
    /// gives 1120. Worked out anew at the second step, the share would wrongly be 280.
    /// </summary>
    int? hp_of_weapons;
    int? mp_of_weapons;
    int? mind_of_weapons;

    // The weapons' share of a stat, as it was before any passive changed the stat.
    int weapon_hp => hp_of_weapons ??= max_hp - max_hp_without_weapons;
    int weapon_mp => mp_of_weapons ??= max_mp - max_mp_without_weapons;
    int weapon_mind => mind_of_weapons ??= total_mind - total_mind_without_weapons;

    /// <summary>Applies the passives that count from the start, once.</summary>
    public void update_status_by_passive()
    {
        if (passive_ability != null)
            update_status_by(passive_ability, from_weapon: false);
        foreach (var passive in weapon_passive_abilities)
            update_status_by(passive, from_weapon: true);
    }

    void update_status_by(PassiveAbility passive, bool from_weapon)
    {
        foreach (var effect in passive.effects)
        {
            if (passive_target_when_battle_start(effect))
                calc_bonus_battle_start(effect, from_weapon);
        }
    }

    /// <summary>
    /// Only element and weapon are tested here; the passive's timer is not asked.
    /// </summary>
    bool passive_target_when_battle_start(PassiveAbilityEffect effect) =>
        effect.condition_kind == CONDITION_KIND.battle_start && satisfy_target(effect);

    void calc_bonus_battle_start(PassiveAbilityEffect effect, bool from_weapon)
    {
        var ratio = effect.ratio;
        switch (effect.kind)
        {
            case EFFECT_KINDS.hp_ratio:
                // org_max_hp stays: a collapse or a burst works the maximum out from it, and so ends this bonus.
                max_hp = Math.Max(weapon_hp + raised(max_hp_without_weapons, ratio, nameof(max_hp)), 1);
                // HP jump to the new maximum whether it rose or fell, which suits only a unit that
                // has not been hurt yet.
                real_hp = max_hp;
                break;
            case EFFECT_KINDS.mp_ratio:
                // The MP maximum may sink to 0, while the HP maximum keeps at least 1.
                max_mp = Math.Max(weapon_mp + raised(max_mp_without_weapons, ratio, nameof(max_mp)), 0);
                real_mp = max_mp;
                break;
            case EFFECT_KINDS.mind:
                total_mind = weapon_mind + raised(total_mind_without_weapons, ratio, nameof(total_mind));
                break;
            case EFFECT_KINDS.@double:
                total_double_ratio += ratio;
                break;
            case EFFECT_KINDS.critical:
                total_critical_ratio += ratio;
                break;
            case EFFECT_KINDS.counter:
                total_counter_ratio += ratio;
                break;
            case EFFECT_KINDS.poison_resist:
                total_poison_resistance_ratio += ratio;
                break;
            case EFFECT_KINDS.stun_resist:
                total_stun_resistance_ratio += ratio;
                break;
            case EFFECT_KINDS.silence_resist:
                total_silence_resistance_ratio += ratio;
                break;
            case EFFECT_KINDS.speed_ratio:
                // Each passive takes its share of the base value, so two of 100 on a base of 2000
                // leave 1600, not 1620. The result never falls below 1.
                action_per_sec = status_action_per_sec = Mathf.Max(1, status_action_per_sec - base_action_per_sec * ratio / 1000);
                break;
            case EFFECT_KINDS.sp_ratio when this is PlayerUnit unit:
                unit.special_point_by_damage = raised(unit.sp_by_damage_without_passive, ratio, nameof(unit.special_point_by_damage));
                unit.special_point_normal_attack = raised(
                    unit.sp_noramal_attack_without_passive,
                    ratio,
                    nameof(unit.special_point_normal_attack)
                );
                break;
            // A weapon's passive counts for any player unit, the unit's own only if it is the
            // leader. When a guard like this one fails, the effect falls through to the default
            // branch, where update_ability has no case for its kind and changes nothing.
            case EFFECT_KINDS.sp_up when this is PlayerUnit unit && effect.target_actions_none && (from_weapon || unit.leader_flag):
                unit.side.special_point = Math.Clamp(unit.side.special_point + ratio, 0, MAX_FC_POINT);
                break;
            case EFFECT_KINDS.ability_count when this is PlayerUnit unit:
                // Both lists are replaced by new ones, so the AI, if there is one, has to load its
                // abilities again.
                active_abilities = ability_count_update(effect, active_abilities);
                special_abilities = ability_count_update(effect, special_abilities);
                unit.ai?.reload_active_abilities();
                break;
            case EFFECT_KINDS.recast_when_normal_attack:
                add_recast_amounts(effect, TARGET_ACTIONS.attack);
                break;
            case EFFECT_KINDS.recast_when_ability:
                add_recast_amounts(effect, ABILITY_ACTIONS);
                break;
            case EFFECT_KINDS.recast_when_sp_ability:
                add_recast_amounts(effect, SP_ABILITY_ACTIONS);
                break;
            default:
                foreach (var ability in target_abilities(effect, isActiveAbility: true, isNextAbility: true, isSpecialAbility: true))
                    update_ability(ability, effect.kind, ratio);
                break;
        }
    }

    /// <summary>Changes what the ability costs, how soon it is ready again and how long its effects last.</summary>
    static void update_ability(ActiveAbility ability, EFFECT_KINDS kind, int ratio)
    {
        // Shares are taken of the values without passives, so they add up: two ratios of -100 on a
        // cost of 50 MP take 5 each and leave 40. Costs and durations add the share, so a negative
        // ratio lowers them.
        switch (kind)
        {
            case EFFECT_KINDS.reduce_hp_ratio:
                ability.reduce_hp_ratio += rounded_share(ability.reduce_hp_ratio_wihout_passive, ratio);
                break;
            case EFFECT_KINDS.reduce_mp_ratio:
                ability.mp += rounded_share(ability.reduce_mp_ratio_wihout_passive, ratio);
                break;
            case EFFECT_KINDS.reduce_sp_ratio:
                // The share is that of the stored value plus FC_POINT, though only the stored
                // value changes; even a base of 0 is therefore affected.
                ability.reduce_special_point += rounded_share(ability.reduce_sp_ratio_wihout_passive + FC_POINT, ratio);
                break;
            case EFFECT_KINDS.recast:
                // Subtracted, so a positive ratio shortens the recast, and cut instead of rounded:
                // a ratio of 100 on 15 seconds takes 1 second, not 2.
                ability.recast_sec -= (int)share(ability.recast_sec_wihout_passive, ratio);
                break;
            case EFFECT_KINDS.ability_time_ratio:
                ability.duration_sec += rounded_share(ability.duration_sec_wihout_passive, ratio);
                break;
        }
    }

    static float share(int value, int ratio) => ratio / 1000f * value;

    /// <summary>
    /// Halves go away from zero, so -2.5 becomes -3; the default rounding would give the even -2.
    /// </summary>
    static int rounded_share(int value, int ratio) => (int)MathF.Round(share(value, ratio), MidpointRounding.AwayFromZero);

    /// <summary>The value with all that passives have added to this stat so far. Only their sum is cut to an integer.</summary>
    int raised(int value, int ratio, string stat)
    {
        // The fraction is kept between calls: 10 with a ratio of 50 gives 10 the first time and 11
        // the second. The value passed must be the one without passives, or earlier bonuses would
        // count twice.
        var sum = passive_update_values.GetValueOrDefault(stat) + share(value, ratio);
        passive_update_values[stat] = sum;
        return value + (int)sum;
    }

    /// <summary>
    /// Of the groups that are asked for, the abilities that the passive names. Those that may follow belong to the active ones: one that
    /// already took its place counts once.
    /// </summary>
    public IEnumerable<ActiveAbility> target_abilities(
        PassiveAbilityEffect effect,
        bool isActiveAbility,
        bool isNextAbility,
        bool isSpecialAbility
    )
    {
        // The query runs only when it is enumerated, so a loop over the result must not add to or
        // remove from these collections.
        IEnumerable<ActiveAbility> abilities = isActiveAbility ? active_abilities : [];
        if (isSpecialAbility)
            abilities = abilities.Concat(special_abilities);
        if (isActiveAbility && isNextAbility)
            abilities = abilities.Concat(next_active_abilities.Values);
        return abilities
            .Distinct()
            .Where(ability => effect.target_actions_none || effect.target_actions.Contains(ability_position_adjust_kind(ability)));
    }

    /// <summary>Counts uses that never were, and lets the next ability of a chain take the place of one that is used up.</summary>
    List<ActiveAbility> ability_count_update(PassiveAbilityEffect effect, List<ActiveAbility> abilities)
    {
        var updated = new List<ActiveAbility>(abilities);
        for (var i = 0; i < updated.Count; i++)
        {
            var ability = updated[i];
            // The passive must name the slot outright; unlike in target_abilities, one that names
            // no actions matches nothing here.
            if (!effect.target_actions.Contains(ability_position_adjust_kind(ability)))
                continue;
            var count = active_ability_use_count.GetValueOrDefault(ability.code) + effect.amount;
            active_ability_use_count[ability.code] = count;
            if (!ability.is_used_untill_next_change_count(count))
                continue;
            // The indexer throws if the code is missing, so an ability that can be used up needs
            // its successor in next_active_abilities.
            var next = next_active_abilities[ability.next_active_ability_code];
            next.until_recast_msec = 0;
            next.prev_active_ability_code = ability.code;
            // The successor starts ready and with no uses; surplus uses are not carried over. As
            // the loop moves on to the next slot, one effect advances a chain by one step at most.
            active_ability_use_count[next.code] = 0;
            updated[i] = next;
        }
        return updated;
    }

    /// <summary>Notes by how many seconds these actions shorten the recast of the slots that the passive names.</summary>
    void add_recast_amounts(PassiveAbilityEffect effect, params ReadOnlySpan<TARGET_ACTIONS> actions)
    {
        if (recast_amount_when_actions == null)
            return;
        foreach (var action in actions)
        {
            // The amounts are kept by action and then by slot, and add up: two passives of 2
            // seconds for the same pair note 4.
            if (!recast_amount_when_actions.TryGetValue(action, out var amounts))
                recast_amount_when_actions[action] = amounts = [];
            foreach (var slot in effect.target_actions)
                amounts[slot] = amounts.GetValueOrDefault(slot) + effect.amount;
        }
    }
}
