using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>Statuses that hold for single elements. The handlers run on the caster.</remarks>
public abstract partial class Unit
{
    /// <summary>By ability code and element.</summary>
    public readonly StackedStatuses resist_buff_timers = new(BUFF_KINDS.resist, true, false);
    public readonly StackedStatuses resist_debuff_timers = new(BUFF_KINDS.resist, false, true);

    /// <summary>Percent that the resistance statuses add for each element.</summary>
    public readonly AttributeValues<int> resistance_bonus = new();

    public readonly AttributeValues<Status> offense_buff_timers = new();
    public readonly AttributeValues<Status> offense_debuff_timers = new();

    public bool resistance_up_buff => resist_buff_timers.Count > 0;

    public bool resistance_down_buff => resist_debuff_timers.Count > 0;

    public bool offense_up_buff => has_offense(buff: true);

    public bool offense_down_buff => has_offense(buff: false);

    /// <summary>Percent by which statuses change the offense of an element.</summary>
    public int total_offense_value(int attr) => (offense_buff_timers[attr]?.value ?? 0) + (offense_debuff_timers[attr]?.value ?? 0);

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

    void set_resistance_bonus(int attr) => resistance_bonus[attr] = total_resistance_value(attr);

    internal void ability_resist(ActiveAbilityEffect effect, Unit target)
    {
        target.add_resistance(effect.main_bonus < 0 ? target.resist_buff_timers : target.resist_debuff_timers, effect);
        note_alone(effect, target);
    }

    internal void ability_anti_resist(ActiveAbilityEffect effect, Unit target)
    {
        foreach (var attr in effect.main_bonus_attrs)
            target.clear_resistance_buff(attr);
        note_alone(effect, target);
    }

    internal void ability_offense(ActiveAbilityEffect effect, Unit target)
    {
        if (!target.berserker_flg)
            target.add_offense(effect, buff: effect.main_bonus >= 1);
        note_alone(effect, target, miss: target.berserker_flg);
    }

    /// <summary>Starts a resistance status for each element, in place of the one that the same ability has left on it.</summary>
    void add_resistance(StackedStatuses statuses, ActiveAbilityEffect effect)
    {
        var ability = effect.active_ability;
        foreach (var attr in effect.main_bonus_attrs)
        {
            if (statuses.Find(ability.code, attr) is { } old)
                remove_resistance(statuses, old);
            StackedStatus? status = null;
            var timer = battle.timer.add(ability.duration_sec, periodic: true, () => end_resistance(statuses, status!));
            status = new StackedStatus(ability.code, timer, effect.main_bonus, attr);
            statuses.Add(status);
            set_resistance_bonus(attr);
            publish_buff(BUFF_KINDS.resist, start: true, statuses.buff, attr, effect.main_bonus);
        }
    }

    void end_resistance(StackedStatuses statuses, StackedStatus status)
    {
        remove_resistance(statuses, status);
        set_resistance_bonus(status.attr);
        // Clients show one sign for each element, whoever gave the statuses.
        if (!statuses.HasAttr(status.attr))
            publish_buff(BUFF_KINDS.resist, start: false, statuses.buff, status.attr);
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
        set_resistance_bonus(attr);
        publish_buff(BUFF_KINDS.resist, start: false, buff: true, attr);
    }

    /// <remarks>An offense status changes no number of the unit. It tells others whether the unit is raised or lowered.</remarks>
    void add_offense(ActiveAbilityEffect effect, bool buff)
    {
        foreach (var attr in effect.main_bonus_attrs)
        {
            if (!AttributeValues.Codes.Contains(attr))
                continue;
            clear_offense(attr, buff);
            offense(buff)[attr] = new(BUFF_KINDS.offense, effect, buff)
            {
                finish = battle.timer.add(effect.active_ability.duration_sec, periodic: true, () => end_offense(attr, buff)),
            };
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
        foreach (var attr in AttributeValues.Codes)
        {
            if (offense(buff)[attr] != null)
                end_offense(attr, buff);
        }
    }

    bool has_offense(bool buff) => AttributeValues.Codes.Any(attr => offense(buff)[attr] != null);

    void clear_offense(int attr, bool buff)
    {
        offense(buff)[attr]?.finish?.cancel();
        offense(buff)[attr] = null;
    }

    AttributeValues<Status> offense(bool buff) => buff ? offense_buff_timers : offense_debuff_timers;
}
