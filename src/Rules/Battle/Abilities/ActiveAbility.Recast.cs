namespace BattleServer;

/// <remarks>Passives can lower a cost or a recast to half of what the record says, and no further.</remarks>
public sealed partial class ActiveAbility
{
    public int restricted_reduce_mp_ratio => Mathf.Max(mp, reduce_mp_ratio_wihout_passive / 2);

    /// <summary>Percent of the maximum HP.</summary>
    public int restricted_reduce_hp_ratio => Mathf.Max(reduce_hp_ratio, reduce_hp_ratio_wihout_passive / 2);

    /// <summary>Special points beyond one gauge.</summary>
    public int restricted_reduce_sp_ratio => Mathf.Max(reduce_special_point, reduce_sp_ratio_wihout_passive / 2);

    /// <summary>All special points that a special skill takes.</summary>
    public int special_point_cost => ActiveAbilityConst.FC_POINT + restricted_reduce_sp_ratio;

    public int restricted_recast_sec => Mathf.Max(recast_sec, recast_sec_wihout_passive / 2);

    public bool can_cast => until_recast_msec < 1 && in_charging;

    /// <summary>How far the recast is, in percent. Special skills have none.</summary>
    public int recast_ratio =>
        special ? 0
        : restricted_recast_sec == 0 ? 100
        : 100 - (int)(until_recast_msec * 100L / (restricted_recast_sec * 1000L));

    /// <summary>Starts the wait. The first one of a battle is up to a tenth shorter, and by the unit's head start.</summary>
    public void next_recast(bool initial)
    {
        if (restricted_recast_sec > 0)
            until_recast_msec = fast_recast ? 0 : restricted_recast_sec * 1000;
        fast_recast = false;
        if (!initial)
            return;
        if (until_recast_msec > 0)
            until_recast_msec -= (int)(unit.battle.random.value * (restricted_recast_sec * 1000 / 10.0));
        if (unit.total_atb_adjust_ratio >= 0)
            until_recast_msec -= (int)(unit.total_atb_adjust_ratio / 100 * until_recast_msec);
    }

    /// <summary>Brings the ability nearer to its next use by so many milliseconds of battle time.</summary>
    public void update_turn(int delta_time)
    {
        if (in_charging)
            until_recast_msec -= (int)(unit.fast_recast_ratio * delta_time);
    }

    /// <summary>Spares the wait after the next use, and after that alone. Nothing opens it.</summary>
    public void do_fast_recast() => fast_recast = true;

    // A recast can run only while its unit waits outside, or only while it fights. Nothing opens them: all recasts run all the time.
    public void on_battle() { }

    public void be_wait() { }

    public void enable_recast_for_waiting() => in_charging = true;

    public void enable_recast_for_in_battle() => in_charging = true;

    public void disable_recast_for_waiting() => in_charging &= fast_recast;

    public void disable_recast_for_in_battle() => in_charging &= fast_recast;

    public RecastInfo recast_info() => new(code, until_recast_msec, restricted_reduce_mp_ratio, special ? special_point_cost : null);

    public RecastInfo next_recast_info() => recast_info() with { prev_active_ability_code = prev_active_ability_code };
}
