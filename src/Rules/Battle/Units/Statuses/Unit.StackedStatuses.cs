using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>Statuses that add up, one for each ability that gave one. The handlers run on the caster.</remarks>
public abstract partial class Unit
{
    // Stacked by ability code: the strongest three count. Damage and speed in percent, critical and double in per mille.
    public readonly StackedStatuses attack_damage_buff_timers = new();
    public readonly StackedStatuses attack_damage_debuff_timers = new();
    public readonly StackedStatuses defence_damage_buff_timers = new();
    public readonly StackedStatuses defence_damage_debuff_timers = new();
    public readonly StackedStatuses critical_buff_timers = new();
    public readonly StackedStatuses critical_debuff_timers = new();
    public readonly StackedStatuses _double_buff_timers = new();
    public readonly StackedStatuses _double_debuff_timers = new();
    public readonly StackedStatuses speed_buff_timers = new();
    public readonly StackedStatuses speed_debuff_timers = new();

    /// <summary>Per mille, as the next three.</summary>
    public int critical_up_ratio => critical_buff_timers.SumOfStrongest(highest: true);

    public int critical_down_ratio => critical_debuff_timers.SumOfStrongest(highest: false);

    public int bonus_double_up_ratio => _double_buff_timers.SumOfStrongest(highest: true);

    public int bonus_double_down_ratio => _double_debuff_timers.SumOfStrongest(highest: false);

    /// <summary>The seconds between two turns under the speed statuses that run.</summary>
    public float new_action_per_sec =>
        calc_action_per_sec_with_bonus(
            this,
            speed_buff_timers.SumOfStrongest(highest: true) + speed_debuff_timers.SumOfStrongest(highest: false)
        );

    // A defence that takes damage off is negative, so that its strongest buff is the lowest value.
    StackedFamily attack_damage_buffs => new(attack_damage_buff_timers, BUFF_KINDS.attack_damage, true, true, "_attack_damage_buff");
    StackedFamily attack_damage_debuffs =>
        new(attack_damage_debuff_timers, BUFF_KINDS.attack_damage, false, false, "_attack_damage_debuff");
    StackedFamily defence_damage_buffs => new(defence_damage_buff_timers, BUFF_KINDS.defence_damage, true, false, "_defence_damage_buff");
    StackedFamily defence_damage_debuffs =>
        new(defence_damage_debuff_timers, BUFF_KINDS.defence_damage, false, true, "_defence_damage_debuff");
    StackedFamily critical_buffs => new(critical_buff_timers, BUFF_KINDS.critical, true, true, "_critical_up_buff");
    StackedFamily critical_debuffs => new(critical_debuff_timers, BUFF_KINDS.critical, false, false, "_critical_up_debuff");
    StackedFamily double_buffs => new(_double_buff_timers, BUFF_KINDS._double, true, true, "_double_buff");
    StackedFamily double_debuffs => new(_double_debuff_timers, BUFF_KINDS._double, false, false, "_double_buff");
    StackedFamily speed_buffs => new(speed_buff_timers, BUFF_KINDS.speed, true, true, "_speed_buff");
    StackedFamily speed_debuffs => new(speed_debuff_timers, BUFF_KINDS.speed, false, false, "_speed_debuff");

    internal void ability_attack_damage(ActiveAbilityEffect effect, Unit target)
    {
        target.add_stacked(effect.main_bonus < 1 ? target.attack_damage_debuffs : target.attack_damage_buffs, effect.main_bonus, effect);
        note_alone(effect, target);
    }

    internal void ability_defence_damage(ActiveAbilityEffect effect, Unit target)
    {
        target.add_stacked(effect.main_bonus < 1 ? target.defence_damage_buffs : target.defence_damage_debuffs, effect.main_bonus, effect);
        note_alone(effect, target);
    }

    internal void ability_critical(ActiveAbilityEffect effect, Unit target)
    {
        var value = effect.main_bonus_as_ratio;
        target.add_stacked(value < 0 ? target.critical_debuffs : target.critical_buffs, value, effect);
        target.set_effect_info_by(effect);
    }

    internal void ability__double(ActiveAbilityEffect effect, Unit target)
    {
        var value = effect.main_bonus_as_ratio;
        target.add_stacked(value < 0 ? target.double_debuffs : target.double_buffs, value, effect);
        target.set_effect_info_by(effect);
    }

    /// <remarks>Slowing a unit also ends the haste that the same ability gave it.</remarks>
    internal void ability_speed(ActiveAbilityEffect effect, Unit target)
    {
        var slower = effect.main_bonus < 1;
        if (slower)
            target.clear_stacked(target.speed_buffs, effect.active_ability.code);
        target.add_stacked(slower ? target.speed_debuffs : target.speed_buffs, effect.main_bonus, effect);
        note_alone(effect, target);
    }

    /// <summary>Starts a status, in place of the one that the same ability has left in the family.</summary>
    void add_stacked(StackedFamily family, int value, ActiveAbilityEffect effect)
    {
        var code = effect.active_ability.code;
        clear_stacked(family, code);
        var timer = battle.timer.add(effect.active_ability.duration_sec, periodic: true, () => end_stacked(family, code, expired: true));
        family.statuses.Add(new StackedStatus(code, timer, value));
        update_speed(family);
        add_effect_cancel_condition(code + family.cancel_id_suffix, effect, () => end_stacked(family, code, expired: false));
        publish_stacked(family);
    }

    void end_stacked(StackedFamily family, string code, bool expired)
    {
        clear_stacked(family, code);
        if (expired && family.kind is BUFF_KINDS.attack_damage or BUFF_KINDS.defence_damage)
            publish_buff(family.kind, start: false, family.buff, ability_code: code);
        publish_stacked(family);
    }

    void clear_stacked(StackedFamily family, string code)
    {
        if (family.statuses.Find(code) is not { } status)
            return;
        status.timer.cancel();
        family.statuses.Remove(status);
        update_speed(family);
        publish_buff(family.kind, start: false, family.buff, ability_code: code);
    }

    void clear_all(StackedFamily family)
    {
        if (family.statuses.Count == 0)
            return;
        for (var i = 0; i < family.statuses.Count; i++)
        {
            family.statuses[i].timer.cancel();
            publish_buff(family.kind, start: false, family.buff, ability_code: family.statuses[i].code);
        }
        family.statuses.Clear();
        update_speed(family);
    }

    /// <summary>Shows clients the statuses that take effect, and hides the others: one may have moved up, or down.</summary>
    void publish_stacked(StackedFamily family)
    {
        if (family.statuses.Count == 0)
            return;
        var rank = 0;
        foreach (var status in family.statuses.Ordered(family.highest_first))
            publish_buff(family.kind, start: rank++ < BUFF_PICK_COUNT, family.buff, value: status.value, ability_code: status.code);
    }

    void update_speed(StackedFamily family)
    {
        if (family.kind == BUFF_KINDS.speed)
            action_per_sec = new_action_per_sec;
    }

    /// <summary>What the stacking families differ in, and where one keeps its statuses.</summary>
    readonly record struct StackedFamily(StackedStatuses statuses, BUFF_KINDS kind, bool buff, bool highest_first, string cancel_id_suffix);
}
