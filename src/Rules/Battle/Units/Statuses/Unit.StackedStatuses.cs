/*
 * Raises or lowers a unit's damage, defence, critical, double and speed figures for a time, with
 * one entry per ability code in a family. A handler runs on the caster, picks the target's family
 * by the sign of the bonus and calls add_stacked on the target. That replaces the ability's former
 * entry, then sets a timer and a cancel condition, which both lead to end_stacked. A change to a
 * speed family has to be followed by update_speed, because action_per_sec holds a result worked
 * out earlier.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>Statuses that add up, one for each ability that gave one. The handlers run on the caster.</remarks>
public abstract partial class Unit
{
    // Damage and speed in percent, critical and double in per mille. A defence that takes damage off is negative.
    public readonly StackedStatuses attack_damage_buff_timers = new(BUFF_KINDS.attack_damage, true, true, "_attack_damage_buff");
    public readonly StackedStatuses attack_damage_debuff_timers = new(BUFF_KINDS.attack_damage, false, false, "_attack_damage_debuff");
    /// <summary>
    /// The second argument tells whether the status is good for the unit, the third whether its
    /// values raise the figure. Less damage taken is good, so for defence the two differ.
    /// </summary>
    public readonly StackedStatuses defence_damage_buff_timers = new(BUFF_KINDS.defence_damage, true, false, "_defence_damage_buff");
    public readonly StackedStatuses defence_damage_debuff_timers = new(BUFF_KINDS.defence_damage, false, true, "_defence_damage_debuff");
    public readonly StackedStatuses critical_buff_timers = new(BUFF_KINDS.critical, true, true, "_critical_up_buff");
    public readonly StackedStatuses critical_debuff_timers = new(BUFF_KINDS.critical, false, false, "_critical_up_debuff");
    public readonly StackedStatuses _double_buff_timers = new(BUFF_KINDS._double, true, true, "_double_buff");
    public readonly StackedStatuses _double_debuff_timers = new(BUFF_KINDS._double, false, false, "_double_buff");
    public readonly StackedStatuses speed_buff_timers = new(BUFF_KINDS.speed, true, true, "_speed_buff");
    public readonly StackedStatuses speed_debuff_timers = new(BUFF_KINDS.speed, false, false, "_speed_debuff");

    /// <summary>Per mille, as the next three.</summary>
    public int critical_up_ratio => critical_buff_timers.SumOfStrongest;
    int critical_down_ratio => critical_debuff_timers.SumOfStrongest;
    int bonus_double_up_ratio => _double_buff_timers.SumOfStrongest;
    int bonus_double_down_ratio => _double_debuff_timers.SumOfStrongest;

    /// <summary>The seconds between two turns under the speed statuses that run.</summary>
    float new_action_per_sec => calc_action_per_sec_with_bonus(this, speed_buff_timers.SumOfStrongest + speed_debuff_timers.SumOfStrongest);

    /// <summary>
    /// The test is below 1, so a bonus of 0 is filed as a debuff.
    /// </summary>
    internal void ability_attack_damage(ActiveAbilityEffect effect, Unit target)
    {
        target.add_stacked(
            effect.main_bonus < 1 ? target.attack_damage_debuff_timers : target.attack_damage_buff_timers,
            effect.main_bonus,
            effect
        );
        note_alone(effect, target);
    }

    /// <summary>
    /// The reverse of ability_attack_damage: a bonus of -20 takes damage off and is a buff, 20 adds
    /// damage and is a debuff.
    /// </summary>
    internal void ability_defence_damage(ActiveAbilityEffect effect, Unit target)
    {
        target.add_stacked(
            effect.main_bonus < 1 ? target.defence_damage_buff_timers : target.defence_damage_debuff_timers,
            effect.main_bonus,
            effect
        );
        note_alone(effect, target);
    }

    internal void ability_critical(ActiveAbilityEffect effect, Unit target)
    {
        var value = effect.main_bonus_as_ratio;
        // Here the test is below 0, so a value of 0 goes to the buffs.
        target.add_stacked(value < 0 ? target.critical_debuff_timers : target.critical_buff_timers, value, effect);
        target.set_effect_info_by(effect);
    }

    internal void ability__double(ActiveAbilityEffect effect, Unit target)
    {
        var value = effect.main_bonus_as_ratio;
        target.add_stacked(value < 0 ? target._double_debuff_timers : target._double_buff_timers, value, effect);
        target.set_effect_info_by(effect);
    }

    /// <remarks>Slowing a unit also ends the haste that the same ability gave it.</remarks>
    internal void ability_speed(ActiveAbilityEffect effect, Unit target)
    {
        var slower = effect.main_bonus < 1;
        if (slower)
            target.clear_stacked(target.speed_buff_timers, effect.active_ability.code);
        // A haste leaves a slow from the same ability running, and new_action_per_sec then adds up
        // both families.
        target.add_stacked(slower ? target.speed_debuff_timers : target.speed_buff_timers, effect.main_bonus, effect);
        note_alone(effect, target);
    }

    /// <summary>Starts a status, in place of the one that the same ability has left in the family.</summary>
    void add_stacked(StackedStatuses family, int value, ActiveAbilityEffect effect)
    {
        var code = effect.active_ability.code;
        // Clearing first keeps one entry per code, which Find and the two callbacks below rely on,
        // as they know the status by its code alone.
        clear_stacked(family, code);
        var timer = battle.timer.add(effect.active_ability.duration_sec, periodic: true, () => end_stacked(family, code, expired: true));
        family.Add(new StackedStatus(code, timer, value));
        // Has to come after Add, since the new speed is read from the family's entries.
        update_speed(family);
        add_effect_cancel_condition(code + family.cancel_id_suffix, effect, () => end_stacked(family, code, expired: false));
        publish_stacked(family);
    }

    /// <summary>
    /// Common end for time running out and for the cancel condition. The statuses left are
    /// published again, because one of them may now count among the strongest.
    /// </summary>
    void end_stacked(StackedStatuses family, string code, bool expired)
    {
        clear_stacked(family, code);
        // The pattern covers both kinds, so expired is required for either. The notice goes out in
        // addition to the one from clear_stacked.
        if (expired && family.kind is BUFF_KINDS.attack_damage or BUFF_KINDS.defence_damage)
            publish_buff(family.kind, start: false, family.buff, ability_code: code);
        publish_stacked(family);
    }

    /// <summary>
    /// Does nothing when the ability has no entry, so add_stacked can call it without a check. The
    /// caller publishes the remaining statuses.
    /// </summary>
    void clear_stacked(StackedStatuses family, string code)
    {
        if (family.Find(code) is not { } status)
            return;
        // Cancelled even when this very timer has fired, as it was added as periodic.
        status.timer.cancel();
        family.Remove(status);
        update_speed(family);
        publish_buff(family.kind, start: false, family.buff, ability_code: code);
    }

    void clear_all(StackedStatuses family)
    {
        if (family.Count == 0)
            return;
        // Entries stay in place during the loop, so the index holds; the family is emptied in one
        // go afterwards and the speed is worked out once.
        for (var i = 0; i < family.Count; i++)
        {
            family[i].timer.cancel();
            publish_buff(family.kind, start: false, family.buff, ability_code: family[i].code);
        }
        family.Clear();
        update_speed(family);
    }

    /// <summary>Shows clients the statuses that take effect, and hides the others: one may have moved up, or down.</summary>
    void publish_stacked(StackedStatuses family)
    {
        if (family.Count == 0)
            return;
        var rank = 0;
        // Rank counts from 0, so the first BUFF_PICK_COUNT in order are sent as started and the
        // rest as ended.
        foreach (var status in family.Ordered())
            publish_buff(family.kind, start: rank++ < BUFF_PICK_COUNT, family.buff, value: status.value, ability_code: status.code);
    }

    /// <summary>
    /// Other families pass through here without effect, which lets the shared methods call it for
    /// whichever family they change.
    /// </summary>
    void update_speed(StackedStatuses family)
    {
        if (family.kind == BUFF_KINDS.speed)
            action_per_sec = new_action_per_sec;
    }
}
