namespace BattleServer;

public sealed partial class Battle
{
    /// <summary>Whether the battle is decided; notes its result, which stays once it has been told.</summary>
    public bool conclude()
    {
        if (is_over)
            return true;
        if (surrender_flg)
            battle_result = RESULT.surrender;
        else if (all_dead(enemy_units))
            battle_result = RESULT.player_won;
        else if (timeup_flg || all_dead(player_units))
            battle_result = RESULT.player_lost;
        else
            return false;
        return true;
    }

    /// <summary>One side lies on the ground.</summary>
    public bool action_end_battle => all_dead(enemy_units) || all_dead(player_units);

    /// <summary>Wins the battle without a fight, as the tutorial does.</summary>
    public void force_win()
    {
        // The client asks in every frame until it hears of the result.
        if (is_over)
            return;
        battle_result = RESULT.tutorial_won;
        write_results_to_redis();
        publish_battle_result();
    }

    /// <summary>Leaves the report of the battle, as it stands, to the host. The one of a decided battle is its last.</summary>
    public void write_results_to_redis()
    {
        if (!is_over)
            new BattleTracker(this).save();
    }

    bool is_over => mode is MODE.waiting or MODE.finalizing;

    void end_battle()
    {
        foreach (var unit in enemy_units)
            unit.clear_all_timers();
        foreach (var unit in player_units)
        {
            unit.clear_all_timers();
            unit.clear_revive_buff_timer();
        }
        // First of all: whoever hears of the result may ask for the report at once.
        write_results_to_redis();
        wait_battle_result();
    }

    void wait_battle_result()
    {
        mode = MODE.waiting;
        if (surrender_flg)
            publish_battle_result();
        else
            instance.after(WAIT_SEC_FOR_CLIENT, publish_battle_result);
    }

    void publish_battle_result()
    {
        mode = MODE.finalizing;
        instance.publish_info(Action.generate_battle_result(battle_result, last_attack_actor_battle_index));
    }

    void finalize()
    {
        status = STATUS.finish;
        if (!instance.terminate_flg)
        {
            battle_finished_at = instance.now;
            publish_battle_finish();
        }
        instance.finalize();
    }

    void publish_battle_finish()
    {
        foreach (var player in players)
            instance.publish_player_info(player, new InfoData("battle_finished", new DocumentList(0)));
    }
}
