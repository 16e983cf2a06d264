/*
 * Ends the timed statuses of a unit and takes back what each had set in the unit's fields. The
 * usual path is that end() cancels the timer and sets its field to null, the method resets the
 * values that went with it, and publish_buff reports the end to the clients. A null timer field
 * therefore means that the status isn't running, and code elsewhere in the class relies on that.
 * clear_all_timers goes through the single methods and leaves the harmful statuses to
 * clear_all_debuff_timers, which also works alone. A new status needs its call in one of these
 * two, or it outlasts them.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <remarks>Ending a status that isn't running does nothing and tells nobody.</remarks>
public abstract partial class Unit
{
    /// <summary>Ends every status but the revival: at death, and when the battle is decided.</summary>
    public void clear_all_timers()
    {
        clear_hot_timer();
        clear_mp_hot_timer();
        clear_counter_buff_timer();
        clear_all(speed_buffs);
        clear_physic_drain_buff_timer();
        clear_rebirth_buff_timer();
        clear_cover_buff_timer();
        clear_heal_all_buff_timer();
        clear_all(double_buffs);
        clear_echo_cast_timer();
        clear_engage_buff_timer();
        clear_fast_special_timer();
        clear_parry_timer();
        clear_protect_buff_timer();
        clear_attack_all_buff_timer();
        clear_all(critical_buffs);
        clear_mind_buff_timer();
        clear_anti_status_decline_timer();
        end_all_offense(buff: true);
        // Counting down keeps the remaining indices valid when end_resistance takes an entry out.
        for (var i = resist_buff_timers.Count - 1; i >= 0; i--)
            end_resistance(resist_buff_timers[i], buff: true);
        clear_all(attack_damage_buffs);
        clear_all(defence_damage_buffs);
        clear_hp_burst_buff_timer();
        (this as EnemyUnit)?.clear_stance_timer();
        cancel_maximizing();
        clear_all_debuff_timers();
        buff_memories.Clear();
    }

    /// <summary>Ends everything that lowers or ails the unit.</summary>
    public void clear_all_debuff_timers()
    {
        end_all_offense(buff: false);
        // The loop stops only because end_resistance takes the entry out of the list; one left in
        // place would be met again forever.
        while (resist_debuff_timers.Count > 0)
            end_resistance(resist_debuff_timers[0], buff: false);
        clear_all(speed_debuffs);
        clear_mind_debuff_timer();
        clear_all(critical_debuffs);
        clear_all(double_debuffs);
        clear_dot_timer();
        clear_anti_hot_timer();
        clear_stun_timer();
        clear_fog_timer();
        clear_collapse_timer();
        clear_silence_timer();
        clear_berserker_timer();
        // Mines are cleared along with the debuffs, although clear_mine reports their end as that
        // of a buff.
        clear_mine_timers();
        clear_all(attack_damage_debuffs);
        clear_all(defence_damage_debuffs);
    }

    public void cancel_maximizing()
    {
        if (!maximized)
            return;
        // calc_ability_damage multiplies by this ratio only while maximized holds, and by 1
        // otherwise.
        _maximized_ratio = 0;
        publish_buff(BUFF_KINDS.maximize, start: false, buff: true);
    }

    public void clear_mine_timers()
    {
        // clear_mine removes the mine from the list, so the first entry is a new one each time.
        while (ActiveMines.Count > 0)
            clear_mine(ActiveMines[0]);
    }

    /// <summary>Takes up the mine that the ability has laid under this unit.</summary>
    public void clear_mine_timer(ActiveAbilityEffect ability_effect)
    {
        var code = ability_effect.active_ability.code;
        // Matches by ability code alone and takes up the first such mine, whoever laid it; without
        // a match nothing happens.
        if (ActiveMines.Find(mine => mine.ability_effect_for_mine.active_ability.code == code) is { } laid)
            clear_mine(laid);
    }

    public void clear_hot_timer()
    {
        if (end(ref hot_timer, ref hot_finish_timer))
            publish_buff(BUFF_KINDS.regene, start: false, buff: true);
    }

    public void clear_mp_hot_timer()
    {
        if (end(ref mp_hot_timer, ref mp_hot_finish_timer))
            publish_buff(BUFF_KINDS.refresh, start: false, buff: true);
    }

    public void clear_counter_buff_timer()
    {
        if (!end(ref counter_timer))
            return;
        // Read before counter_ability is dropped below, since the bonus decides whether the end of
        // a reflection is reported too, ahead of that of the counter.
        var reflected = counter_ability is { main_effect.main_bonus: > 0 };
        // With the flag down, counter() no longer answers yes outright but draws by the passive
        // and total ratios.
        counter_flg = false;
        counter_ability = null;
        if (reflected)
            publish_buff(BUFF_KINDS.reflection_up, start: false, buff: true);
        publish_buff(BUFF_KINDS.counter, start: false, buff: true);
    }

    public void clear_physic_drain_buff_timer()
    {
        // The flag falls even when no timer is running; the ratio and the limit are reset only
        // with the timer.
        physic_drain_flag = false;
        if (!end(ref physic_drain_timer))
            return;
        physic_drain_ratio = 0;
        physic_drain_upper_limit = 0;
        publish_buff(BUFF_KINDS.physic_drain, start: false, buff: true);
    }

    public void clear_rebirth_buff_timer()
    {
        if (!end(ref rebirth_timer))
            return;
        rebirth_flg = false;
        rebirth_ability = null;
        publish_buff(BUFF_KINDS.rebirth, start: false, buff: true);
    }

    public void clear_cover_buff_timer()
    {
        if (!end(ref cover_timer))
            return;
        cover_flg = false;
        cover_ability = null;
        publish_buff(BUFF_KINDS.cover, start: false, buff: true);
    }

    public void clear_heal_all_buff_timer()
    {
        // The timer itself is the status: targets_for widens a heal from one ally to the party as
        // long as this field isn't null.
        if (end(ref heal_all_timer))
            publish_buff(BUFF_KINDS.heal_all, start: false, buff: true);
    }

    public void clear_echo_cast_timer()
    {
        if (end(ref echo_cast_timer))
            publish_buff(BUFF_KINDS.echo_cast, start: false, buff: true);
    }

    public void clear_engage_buff_timer()
    {
        if (end(ref engage_timer))
            publish_buff(BUFF_KINDS.engage, start: false, buff: true);
    }

    public void clear_fast_special_timer()
    {
        if (!end(ref fast_special_timer))
            return;
        // The resting value here is 1, not 0 as for the other ratios.
        fast_special_ratio = 1;
        publish_buff(BUFF_KINDS.fast_special, start: false, buff: true);
    }

    public void clear_parry_timer()
    {
        if (!end(ref parry_timer))
            return;
        ability_effect_for_parry = null;
        publish_buff(BUFF_KINDS.parry, start: false, buff: true);
    }

    public void clear_protect_buff_timer()
    {
        if (end(ref protect_buff_timer))
            publish_buff(BUFF_KINDS.protect, start: false, buff: true);
    }

    public void clear_attack_all_buff_timer()
    {
        if (end(ref attack_all_timer))
            publish_buff(BUFF_KINDS.attack_all, start: false, buff: true);
    }

    public void clear_mind_buff_timer()
    {
        if (!end(ref mind_buff_timer))
            return;
        mind_buff_value = 0;
        // What remains is the debuff's share alone: with a buff value of 30 and a debuff value of
        // -10, the bonus becomes -10. clear_mind_debuff_timer mirrors this.
        mind_bonus = mind_debuff_value;
        publish_buff(BUFF_KINDS.mind, start: false, buff: true);
    }

    public void clear_mind_debuff_timer()
    {
        if (!end(ref mind_debuff_timer))
            return;
        mind_debuff_value = 0;
        mind_bonus = mind_buff_value;
        publish_buff(BUFF_KINDS.mind, start: false, buff: false);
    }

    public void clear_anti_status_decline_timer()
    {
        // is_anti_status_decline looks only at whether this field is null, so there is no flag to
        // reset.
        if (end(ref anti_status_decline_timer))
            publish_buff(BUFF_KINDS.anti_status_decline, start: false, buff: true);
    }

    public void clear_dot_timer()
    {
        if (end(ref dot_timer, ref dot_finish_timer))
            publish_buff(BUFF_KINDS.poison, start: false, buff: false);
    }

    public void clear_anti_hot_timer()
    {
        if (end(ref anti_hot_timer))
            publish_buff(BUFF_KINDS.anti_regene, start: false, buff: false);
        // Reset even when no timer was running; only the message depends on the timer.
        anti_hot_flag = false;
        anti_hot_reduce_ratio = 0;
    }

    /// <summary>The unit wakes up, and waits a full turn from now.</summary>
    public void clear_stun_timer()
    {
        if (!end(ref stun_timer))
            return;
        // stun_timer is already null here, so action() runs on a unit that no longer counts as
        // stunned by it.
        action();
        publish_buff(BUFF_KINDS.stun, start: false, buff: false);
    }

    public void clear_fog_timer()
    {
        if (!end(ref fog_timer))
            return;
        // cast_ability draws its misses from this value per mille: 300 would miss about three
        // casts in ten, 0 leaves only the misses its caller asks for.
        physical_hit_down_ratio = 0;
        publish_buff(BUFF_KINDS.fog, start: false, buff: false);
    }

    /// <remarks>Clients know a collapse as a buff.</remarks>
    public void clear_collapse_timer()
    {
        if (!end(ref collapse_timer))
            return;
        hp_down_ratio = 0;
        // Must follow the reset of hp_down_ratio, so that the HP aren't set while the old ratio
        // still stands.
        set_hp_value();
        publish_buff(BUFF_KINDS.collapse, start: false, buff: true);
    }

    public void clear_silence_timer()
    {
        if (end(ref silence_timer))
            publish_buff(BUFF_KINDS.silence, start: false, buff: false);
    }

    public void clear_berserker_timer()
    {
        if (!end(ref berserker_timer))
            return;
        berserker_flg = false;
        publish_buff(BUFF_KINDS.berserker, start: false, buff: false);
    }

    public void clear_hp_burst_buff_timer()
    {
        if (!end(ref hp_burst_buff_timer))
            return;
        hp_burst_delta = 0;
        max_hp = current_max_hp;
        // HP above the lowered maximum are lost, lower ones stay: if the maximum falls from 1500
        // to 1000, 1400 HP become 1000, but 800 remain 800.
        real_hp = Math.Min(real_hp, max_hp);
        publish_buff(BUFF_KINDS.hp_burst, start: false, buff: true);
    }

    /// <summary>
    /// clear_all_timers leaves this one out, so a pending revival, with its revive_hp and
    /// revive_ability, survives the clearing at death.
    /// </summary>
    public void clear_revive_buff_timer()
    {
        if (!end(ref revive_timer))
            return;
        revive_hp = 0;
        revive_ability = null;
        publish_buff(BUFF_KINDS.revive, start: false, buff: true);
    }

    void clear_mine(ActiveMineStructure mine)
    {
        mine.mine_timer.cancel();
        ActiveMines.Remove(mine);
        publish_buff(BUFF_KINDS.mine, start: false, buff: true, attr: mine.ability_effect_for_mine.main_bonus_attr_key);
    }

    /// <summary>Takes a status off the timer; false when it wasn't running.</summary>
    static bool end(ref BattleTimer.Schedule? timer)
    {
        if (timer == null)
            return false;
        timer.cancel();
        // Through the ref this empties the unit's own field, which makes a second call return
        // false.
        timer = null;
        return true;
    }

    static bool end(ref BattleTimer.Schedule? ticks, ref BattleTimer.Schedule? finish)
    {
        var running = end(ref ticks);
        // Called on its own line, whatever the first call gave, so that the finish timer is
        // cancelled in either case. Its result is dropped: only the ticks decide whether the
        // status was running.
        end(ref finish);
        return running;
    }
}
