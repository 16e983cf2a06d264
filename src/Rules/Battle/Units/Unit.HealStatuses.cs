using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>The statuses that give life or keep it.</remarks>
public abstract partial class Unit
{
    /// <summary>Heals the attacker by a share of what one attack dealt, the sum of its hits; gives the healing.</summary>
    public int physic_drain_proc(int damage)
    {
        if (damage > 0 || !physic_drain_flag)
            return 0;
        var life = -(float)damage * physic_drain_ratio;
        if (physic_drain_upper_limit > 0)
            life = Mathf.Min(life, physic_drain_upper_limit);
        hp_modify([(int)life], this);
        clear_hp_mp_value();
        battle.instance.publish_info(Action.generate_hot(this, (int)life));
        return (int)life;
    }

    /// <summary>Turns a deadly list of hits into one that leaves 1 HP, if the unit's guard allows.</summary>
    public int[] rebirth_modify(int[] damages)
    {
        if (-Mathf.Sum(damages) < real_hp || rebirth_ability == null || real_hp < (long)max_hp * rebirth_ability.main_bonus / 100)
            return damages;
        var endurable = real_hp - 1;
        var endured = new int[damages.Length];
        for (var i = 0; i < damages.Length; i++)
        {
            endured[i] = Math.Max(damages[i], -endurable);
            endurable += endured[i];
        }
        clear_rebirth_buff_timer();
        return endured;
    }

    /// <summary>The unit will rise again with so many HP.</summary>
    public void add_revive_buff_timer(ActiveAbilityEffect ability_effect, int revive_hp)
    {
        clear_revive_buff_timer();
        this.revive_hp = revive_hp;
        revive_ability = ability_effect;
        // No time ends it: it waits for the unit's fall.
        revive_timer = battle.timer.add(ability_effect.active_ability.duration_sec, periodic: true, null);
        publish_buff(BUFF_KINDS.revive, start: true, buff: true);
    }

    /// <summary>Raises a fallen unit that was promised a revival.</summary>
    public void revive_action()
    {
        if (revive_timer is not { } timer || revive_ability is not { } effect)
            return;
        var deadly_hits = hp_value;
        // Off while it acts: a revival that gives no HP would set itself off again without end.
        revive_timer = null;
        hp_modify([revive_hp], this);
        revive_timer = timer;
        battle.instance.publish_info(Action.generate_hot(this, revive_hp, effect.active_ability.code));
        clear_revive_buff_timer();
        hp_value = deadly_hits;
    }

    void add_hot_buff(int value, ActiveAbilityEffect effect, Unit from_unit)
    {
        clear_hot_timer();
        hot_timer = battle.timer.add(effect.active_ability.dot_per_sec, periodic: true, () => hot_proc(value, from_unit));
        hot_finish_timer = start_status(effect, BUFF_KINDS.regene, clear_hot_timer, "hot_buff");
    }

    void add_mp_hot_buff(int value, ActiveAbilityEffect effect)
    {
        clear_mp_hot_timer();
        mp_hot_timer = battle.timer.add(effect.active_ability.dot_per_sec, periodic: true, () => mp_hot_proc(value));
        mp_hot_finish_timer = start_status(effect, BUFF_KINDS.refresh, clear_mp_hot_timer, "mp_hot_buff");
    }

    void add_physic_drain_buff_timer(ActiveAbilityEffect effect)
    {
        clear_physic_drain_buff_timer();
        physic_drain_flag = true;
        physic_drain_ratio = effect.main_bonus / 100f;
        physic_drain_upper_limit = effect.active_ability.value_upper_limiter;
        physic_drain_timer = start_status(effect, BUFF_KINDS.physic_drain, clear_physic_drain_buff_timer);
    }

    void add_hp_burst_buff_timer(int delta, ActiveAbilityEffect effect)
    {
        clear_hp_burst_buff_timer();
        hp_burst_delta = delta;
        max_hp = current_max_hp;
        // A maximum that a passive has raised falls back to the unit's own, and may come out lower than before.
        real_hp = Math.Min(Mathf.Add(real_hp, delta), max_hp);
        hp_burst_buff_timer = start_status(effect, BUFF_KINDS.hp_burst, clear_hp_burst_buff_timer);
        battle.instance.publish_info(Action.generate_hp_burst(this, delta, effect.active_ability.kind_name));
    }

    void add_rebirth_buff_timer(ActiveAbilityEffect effect)
    {
        clear_rebirth_buff_timer();
        rebirth_flg = true;
        rebirth_ability = effect;
        rebirth_timer = start_status(effect, BUFF_KINDS.rebirth, clear_rebirth_buff_timer);
    }

    /// <summary>
    /// Starts the time of a status that a unit holds once, and tells the clients. What ends it runs when the time is over and, if it has an
    /// id, after enough hits. The old one must have been ended.
    /// </summary>
    BattleTimer.Schedule start_status(
        ActiveAbilityEffect effect,
        BUFF_KINDS kind,
        System.Action clear,
        string? cancel_id = null,
        int value = 0,
        bool buff = true
    )
    {
        var schedule = battle.timer.add(effect.active_ability.duration_sec, periodic: true, clear);
        if (cancel_id != null)
            add_effect_cancel_condition(cancel_id, effect, clear);
        publish_buff(kind, start: true, buff, value: value);
        return schedule;
    }
}
