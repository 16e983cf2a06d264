namespace BattleServer;

/// <remarks>
/// How statuses start and end. One that a unit holds once is a field with an operation that adds it and one that clears it; what they are
/// good for stands beside them. Times are battle time. Ending a status that isn't running does nothing and tells nobody.
/// </remarks>
public abstract partial class Unit
{
    public readonly BuffMemories buff_memories = new();

    /// <summary>Ends every status but the revival: at death, and when the battle is decided.</summary>
    public void clear_all_timers()
    {
        clear_hot_timer();
        clear_mp_hot_timer();
        clear_counter_buff_timer();
        clear_all(speed_buff_timers);
        clear_physic_drain_buff_timer();
        clear_rebirth_buff_timer();
        clear_cover_buff_timer();
        clear_heal_all_buff_timer();
        clear_all(_double_buff_timers);
        clear_echo_cast_timer();
        clear_engage_buff_timer();
        clear_fast_special_timer();
        clear_parry_timer();
        clear_protect_buff_timer();
        clear_attack_all_buff_timer();
        clear_all(critical_buff_timers);
        clear_mind_buff_timer();
        clear_anti_status_decline_timer();
        end_all_offense(buff: true);
        for (var i = resist_buff_timers.Count - 1; i >= 0; i--)
            end_resistance(resist_buff_timers, resist_buff_timers[i]);
        clear_all(attack_damage_buff_timers);
        clear_all(defence_damage_buff_timers);
        clear_hp_burst_buff_timer();
        (this as EnemyUnit)?.clear_stance_timer();
        cancel_maximizing();
        clear_all_debuff_timers();
        buff_memories.Clear();
    }

    /// <summary>Ends everything that lowers or ails the unit.</summary>
    void clear_all_debuff_timers()
    {
        end_all_offense(buff: false);
        while (resist_debuff_timers.Count > 0)
            end_resistance(resist_debuff_timers, resist_debuff_timers[0]);
        clear_all(speed_debuff_timers);
        clear_mind_debuff_timer();
        clear_all(critical_debuff_timers);
        clear_all(_double_debuff_timers);
        clear_dot_timer();
        clear_anti_hot_timer();
        clear_stun_timer();
        clear_fog_timer();
        clear_collapse_timer();
        clear_silence_timer();
        clear_berserker_timer();
        clear_mine_timers();
        clear_all(attack_damage_debuff_timers);
        clear_all(defence_damage_debuff_timers);
    }

    /// <summary>
    /// Starts a status in place of the one that the slot holds, and tells the clients. It is cleared when its time is over and, if it has an
    /// id to be cancelled by, after enough hits.
    /// </summary>
    /// <param name="expire">What the end of its time does instead of clearing it.</param>
    /// <param name="changed">Works out anew what the unit owes to the status, before clients see it.</param>
    void start(
        ref Status? slot,
        Status status,
        System.Action clear,
        string? cancel_id = null,
        System.Action? tick = null,
        System.Action? expire = null,
        System.Action<Unit>? changed = null,
        int shown_value = 0
    )
    {
        clear();
        var effect = status.effect!;
        // The last tick falls together with the end, and comes first.
        if (tick != null)
            status.ticks = battle.timer.add(effect.active_ability.dot_per_sec, periodic: true, tick);
        status.finish = battle.timer.add(effect.active_ability.duration_sec, periodic: true, expire ?? clear);
        slot = status;
        changed?.Invoke(this);
        if (cancel_id != null)
            add_effect_cancel_condition(cancel_id, effect, clear);
        publish_buff(status.kind, start: true, status.buff, value: shown_value);
    }

    void end(ref Status? slot, System.Action<Unit>? changed = null)
    {
        if (slot is not { } status)
            return;
        slot = null;
        status.ticks?.cancel();
        status.finish?.cancel();
        changed?.Invoke(this);
        publish_buff(status.kind, start: false, status.buff);
    }

    /// <summary>Notes the effect on the target, without the changes that came before it.</summary>
    static void note_alone(ActiveAbilityEffect effect, Unit target, bool miss = false)
    {
        target.clear_hp_mp_value();
        target.set_effect_info_by(effect, new Effect { miss = miss });
    }
}
