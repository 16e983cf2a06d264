/*
 * Works out afresh, at each call, what the unit's passives add to one action. passive_bonus walks
 * through the effects of passive_abilities and sums those that pass every test: kind, element and
 * weapon, action, condition and timer. Nothing is stored, so a bonus tied to HP, MP or special
 * points follows their present values. Effects with the condition battle_start add nothing here,
 * because satisfy_condition has no case for them; calc_bonus_battle_start builds them into the
 * stats instead.
 */
using static BattleServer.ActiveAbilityConst;
using static BattleServer.PassiveAbilityConst;

namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>
    /// The sum of the passive bonuses of one kind that hold for this action: points or per mille for chances and special points, else a
    /// fraction. Without an ability effect the action is a normal attack.
    /// </summary>
    public float passive_bonus(
        EFFECT_KINDS kind,
        ActiveAbilityEffect? active_ability_effect = null,
        DamageInfo? conditions = null,
        Unit? target = null
    )
    {
        var bonus = 0f;
        foreach (var passive in passive_abilities)
        {
            foreach (var effect in passive.effects)
            {
                if (
                    effect.kind == kind
                    && satisfy_target(effect)
                    && satisfy_action(effect.target_actions, active_ability_effect)
                    && satisfy_condition(effect, active_ability_effect, conditions, target)
                    && effect.on_passive_timer(battle.total_time)
                )
                    bonus += calc_passive_bonus(effect);
            }
        }
        return bonus;
    }

    /// <summary>The number by which passives name the ability.</summary>
    public static int ability_position_adjust_kind(ActiveAbility ability) =>
        ability.position + (ability.special ? ADJUST_SPECIAL_ABILITY_POSITION : ADJUST_ACTIVE_ABILITY_POSITION);

    /// <summary>Whether the passive works for a unit of this element and weapon.</summary>
    bool satisfy_target(PassiveAbilityEffect effect)
    {
        var passive = effect.passive_ability;
        // Both lists must admit the unit; a list whose none flag is set admits everyone.
        return (passive.target_attributes_none || passive.target_attributes.Contains(attribute_kind))
            && (passive.target_kinds_none || passive.target_kinds.Contains((this as PartyUnit)?.weapon_kind_code ?? ""));
    }

    /// <summary>
    /// A passive that lists none fits every action. Otherwise it must list the ability's adjusted
    /// position or, when there is no ability effect, the normal attack.
    /// </summary>
    static bool satisfy_action(List<int> target_actions, ActiveAbilityEffect? active_ability_effect) =>
        target_actions.Contains((int)TARGET_ACTIONS.none)
        || target_actions.Contains(
            active_ability_effect != null ? ability_position_adjust_kind(active_ability_effect.active_ability) : (int)TARGET_ACTIONS.attack
        );

    bool satisfy_condition(PassiveAbilityEffect effect, ActiveAbilityEffect? active_ability_effect, DamageInfo? conditions, Unit? target)
    {
        var details = effect.condition_details;
        // Without details the threshold is 0, so the higher_hp and higher_mp conditions hold at
        // any value, and the lower ones only at 0.
        var first = details.Count > 0 ? details[0] : 0;
        // A condition whose argument was left null fails rather than throws, so a caller must pass
        // the damage info or the target for such passives to count.
        return effect.condition_kind switch
        {
            CONDITION_KIND.none => true,
            CONDITION_KIND.critical => conditions is { critical: true },
            CONDITION_KIND.@double => conditions is { _double: true },
            CONDITION_KIND.counter => conditions is { counter: true },
            CONDITION_KIND.attack_count => active_ability_effect != null
                && details.Contains(active_ability_effect.active_ability.attack_count),
            CONDITION_KIND.attached_debuff => target != null && check_attached_debuff(target, details),
            CONDITION_KIND.higher_special_point => check_special_point(first, isLow: false),
            CONDITION_KIND.lower_special_point => check_special_point(first, isLow: true),
            CONDITION_KIND.higher_hp => check_value(real_hp, max_hp, first, isLow: false),
            CONDITION_KIND.lower_hp => check_value(real_hp, max_hp, first, isLow: true),
            CONDITION_KIND.higher_mp => check_value(real_mp, max_mp, first, isLow: false),
            CONDITION_KIND.lower_mp => check_value(real_mp, max_mp, first, isLow: true),
            _ => false,
        };
    }

    /// <summary>
    /// Poison is told by a running dot_timer and is looked for first; stun counts only if poison is
    /// not listed. Other debuffs never match.
    /// </summary>
    static bool check_attached_debuff(Unit target, List<int> condition_details) =>
        condition_details.Contains((int)ABILITY_KIND.poison)
            ? target.dot_timer != null
            : condition_details.Contains((int)ABILITY_KIND.stun) && target.stunned;

    /// <summary>Whether the side has at least, or at most, so many special points.</summary>
    bool check_special_point(int condition_detail, bool isLow) =>
        this is PartyUnit unit && (isLow ? unit.side.special_point <= condition_detail : unit.side.special_point >= condition_detail);

    /// <summary>Whether at least, or at most, so many per mille are left.</summary>
    static bool check_value(int currentValue, int maxValue, int condition_detail, bool isLow)
    {
        // The threshold itself passes both ways: a detail of 500 with a maximum of 1200 gives 600,
        // and 600 HP are both high and low enough.
        var limit = condition_detail / 1000f * maxValue;
        return isLow ? currentValue <= limit : currentValue >= limit;
    }

    /// <summary>
    /// The four kinds named here stay in their raw unit; the others become a factor, so a ratio of
    /// 150 gives 0.15, and hp_modify turns a healing of 200 into 230 with it.
    /// </summary>
    static float calc_passive_bonus(PassiveAbilityEffect effect) =>
        effect.kind is EFFECT_KINDS.sp_up or EFFECT_KINDS.@double or EFFECT_KINDS.critical or EFFECT_KINDS.counter
            ? effect.ratio
            : effect.ratio / 1000f;
}
