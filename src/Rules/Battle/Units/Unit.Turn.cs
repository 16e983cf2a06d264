namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>The length of the running gauge in milliseconds.</summary>
    public int atb_total_msec => (int)(action_per_sec * 1000) + (int)init_delay_msec;

    /// <summary>Units get their turns in this order, the smallest first.</summary>
    public int until_next_turn => off_battle ? -1 : until_next_turn_msec;

    internal int until_next_turn_for_client_notify
    {
        get
        {
            var left =
                battle.battle_started_at == -1 ? Mathf.RoundToInt(action_per_sec * 1000)
                : off_battle ? 0
                : until_next_turn_msec;
            return left < 1 ? 0 : left + battle.build_delta_time();
        }
    }

    /// <summary>The unit lives and its turn has come.</summary>
    public virtual bool action_enable => alive && (off_battle || until_next_turn_msec < 1);

    bool off_battle => player_unit_flg && party_index < 0;

    public virtual void start_battle(long time)
    {
        battle_started_at = time;
        until_next_turn_msec = atb_total_msec;
        update_status_by_passive();
    }

    /// <summary>Moves the gauge and the recasts on by so many milliseconds of battle time, or back.</summary>
    public void update_turn(int delta_time)
    {
        until_next_turn_msec -= delta_time;
        foreach (var ability in active_abilities)
            ability.update_turn(delta_time);
        foreach (var ability in special_abilities)
            ability.update_turn(delta_time);
    }

    /// <summary>The turn is spent: the gauge starts anew.</summary>
    public void action()
    {
        init_delay_msec = 0;
        until_next_turn_msec = (int)(action_per_sec * 1000);
    }

    /// <summary>The seconds between two turns under a speed bonus in percent.</summary>
    static float calc_action_per_sec_with_bonus(Unit target, int bonus) =>
        Mathf.Max(target.status_action_per_sec - bonus / 100f * target.base_action_per_sec, 1);
}
