/*
 * Declares the ways to end a unit's statuses, singly or many in one call. They take no argument
 * and return nothing, so a caller can't learn from the call whether a status was running. They act
 * on the unit they are called on, not on the one that caused the status. As the bodies stand, each
 * call throws NotImplementedException.
 */
namespace BattleServer;

/// <remarks>Ending a status that isn't running does nothing and tells nobody.</remarks>
public abstract partial class Unit
{
    /// <summary>Ends every status but the revival: at death, and when the battle is decided.</summary>
    public void clear_all_timers() => throw new NotImplementedException();

    /// <summary>Ends everything that lowers or ails the unit.</summary>
    public void clear_all_debuff_timers() => throw new NotImplementedException();

    public void cancel_maximizing() => throw new NotImplementedException();

    public void clear_mine_timers() => throw new NotImplementedException();

    public void clear_hot_timer() => throw new NotImplementedException();

    public void clear_mp_hot_timer() => throw new NotImplementedException();

    public void clear_counter_buff_timer() => throw new NotImplementedException();

    public void clear_physic_drain_buff_timer() => throw new NotImplementedException();

    public void clear_rebirth_buff_timer() => throw new NotImplementedException();

    public void clear_cover_buff_timer() => throw new NotImplementedException();

    public void clear_heal_all_buff_timer() => throw new NotImplementedException();

    public void clear_echo_cast_timer() => throw new NotImplementedException();

    /// <summary>
    /// TargetSelector takes a unit as engaged while engage_timer isn't null.
    /// </summary>
    public void clear_engage_buff_timer() => throw new NotImplementedException();

    public void clear_fast_special_timer() => throw new NotImplementedException();

    public void clear_parry_timer() => throw new NotImplementedException();

    public void clear_protect_buff_timer() => throw new NotImplementedException();

    public void clear_attack_all_buff_timer() => throw new NotImplementedException();

    /// <summary>
    /// Buff and debuff are ended separately, as select() tests them separately: mind_buff_timer for
    /// a main_bonus above 0, mind_debuff_timer for 0 or less.
    /// </summary>
    public void clear_mind_buff_timer() => throw new NotImplementedException();

    public void clear_mind_debuff_timer() => throw new NotImplementedException();

    public void clear_anti_status_decline_timer() => throw new NotImplementedException();

    public void clear_dot_timer() => throw new NotImplementedException();

    public void clear_anti_hot_timer() => throw new NotImplementedException();

    public void clear_stun_timer() => throw new NotImplementedException();

    /// <summary>
    /// TargetSelector tests fog_timer against null to see whether a unit is in fog.
    /// </summary>
    public void clear_fog_timer() => throw new NotImplementedException();

    public void clear_collapse_timer() => throw new NotImplementedException();

    public void clear_silence_timer() => throw new NotImplementedException();

    public void clear_berserker_timer() => throw new NotImplementedException();

    public void clear_hp_burst_buff_timer() => throw new NotImplementedException();

    /// <summary>
    /// The summary of clear_all_timers leaves the revival out, so ending that takes a call of its
    /// own.
    /// </summary>
    public void clear_revive_buff_timer() => throw new NotImplementedException();
}
