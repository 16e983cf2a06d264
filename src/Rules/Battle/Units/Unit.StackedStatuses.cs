using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>The statuses that one unit can hold several times: from several abilities, or for several elements.</remarks>
public abstract partial class Unit
{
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

    /// <summary>Percent by which statuses change the damage that the unit takes from an element: the best buff and the worst debuff.</summary>
    public int total_resistance_value(int attr)
    {
        var buff = 0;
        for (var i = 0; i < resist_buff_timers.Count; i++)
        {
            if (resist_buff_timers[i].attr == attr)
                buff = Math.Min(buff, resist_buff_timers[i].value);
        }
        var debuff = 0;
        for (var i = 0; i < resist_debuff_timers.Count; i++)
        {
            if (resist_debuff_timers[i].attr == attr)
                debuff = Math.Max(debuff, resist_debuff_timers[i].value);
        }
        return buff + debuff;
    }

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

    /// <summary>Starts a resistance status for each element, in place of the one that the same ability has left on it.</summary>
    void add_resistance(ActiveAbilityEffect effect, bool buff)
    {
        var statuses = buff ? resist_buff_timers : resist_debuff_timers;
        var ability = effect.active_ability;
        foreach (var attr in effect.main_bonus_attrs)
        {
            if (statuses.Find(ability.code, attr) is { } old)
                remove_resistance(statuses, old);
            StackedStatus? status = null;
            var timer = battle.timer.add(ability.duration_sec, periodic: true, () => end_resistance(status!, buff));
            status = new StackedStatus(ability.code, timer, effect.main_bonus, attr);
            statuses.Add(status);
            resistance_bonuses[attr] = total_resistance_value(attr);
            publish_buff(BUFF_KINDS.resist, start: true, buff, attr, effect.main_bonus);
        }
    }

    void end_resistance(StackedStatus status, bool buff)
    {
        remove_resistance(buff ? resist_buff_timers : resist_debuff_timers, status);
        resistance_bonuses[status.attr] = total_resistance_value(status.attr);
        publish_buff(BUFF_KINDS.resist, start: false, buff, status.attr);
    }

    static void remove_resistance(StackedStatuses statuses, StackedStatus status)
    {
        status.timer.cancel();
        statuses.Remove(status);
    }

    /// <summary>Takes every buff of resistance against the element away.</summary>
    void clear_resistance_buff(int attr)
    {
        var found = false;
        for (var i = resist_buff_timers.Count - 1; i >= 0; i--)
        {
            if (resist_buff_timers[i].attr != attr)
                continue;
            remove_resistance(resist_buff_timers, resist_buff_timers[i]);
            found = true;
        }
        if (!found)
            return;
        resistance_bonuses[attr] = total_resistance_value(attr);
        publish_buff(BUFF_KINDS.resist, start: false, buff: true, attr);
    }

    /// <remarks>An offense status changes no number of the unit. Its values tell others whether the unit is raised or lowered.</remarks>
    void add_offense(ActiveAbilityEffect effect, bool buff)
    {
        foreach (var attr in effect.main_bonus_attrs)
        {
            if (!AttributeValues.Codes.Contains(attr))
                continue;
            clear_offense(attr, buff);
            (buff ? offense_buff_values : offense_debuff_values)[attr] = effect.main_bonus;
            (buff ? offense_buff_timers : offense_debuff_timers)[attr] = battle.timer.add(
                effect.active_ability.duration_sec,
                periodic: true,
                () => end_offense(attr, buff)
            );
            publish_buff(BUFF_KINDS.offense, start: true, buff, attr, effect.main_bonus);
        }
    }

    void end_offense(int attr, bool buff)
    {
        clear_offense(attr, buff);
        publish_buff(BUFF_KINDS.offense, start: false, buff, attr);
    }

    void end_all_offense(bool buff)
    {
        var timers = buff ? offense_buff_timers : offense_debuff_timers;
        foreach (var attr in AttributeValues.Codes)
        {
            if (timers[attr] != null)
                end_offense(attr, buff);
        }
    }

    void clear_offense(int attr, bool buff)
    {
        var timers = buff ? offense_buff_timers : offense_debuff_timers;
        timers[attr]?.cancel();
        timers[attr] = null;
        (buff ? offense_buff_values : offense_debuff_values)[attr] = 0;
    }

    /// <summary>What the stacking families differ in, and where one keeps its statuses.</summary>
    readonly record struct StackedFamily(StackedStatuses statuses, BUFF_KINDS kind, bool buff, bool highest_first, string cancel_id_suffix);
}
