namespace BattleServer;

public sealed partial class Battle
{
    /// <summary>Two units never act closer together than this at the start, in milliseconds.</summary>
    const int CLOSEST_FIRST_TURNS = 1000;

    /// <summary>What waits for the battle to be ready.</summary>
    readonly List<System.Action> after_load_callbacks = [];

    /// <summary>A battle with an empty wave can never be won: it never gets ready.</summary>
    public bool loaded => is_pvp || (enemy_groups.Count > 0 && enemy_groups.TrueForAll(group => group.enemy_units.Count > 0));

    /// <summary>Runs the action as soon as the battle is ready; never when it is over.</summary>
    public void after_load(System.Action action)
    {
        if (mode is MODE.before_start or MODE.in_battle)
            action();
        else if (mode == MODE.loading)
            after_load_callbacks.Add(action);
    }

    /// <summary>The player gives the sign; the next step begins the fight.</summary>
    public void start()
    {
        if (status == STATUS.prepare)
            started = true;
    }

    /// <summary>Makes the battle ready to be started.</summary>
    void pre_battle_loop()
    {
        init_speeds();
        foreach (var player_id in delayed_sync_all_to_player_ids)
        {
            if (find_player(player_id) is { } player)
                instance.publish_player_info(player, full_state());
        }
        foreach (var unit in player_units)
            unit.ai = new Ai(unit);
        foreach (var unit in pvprival_units)
            unit.ai = new Ai(unit);
        init_hates();
        if (!is_pvp && select_auto_target() is { } target)
        {
            foreach (var player in players)
                player.auto_target_battle_index = target.battle_index;
        }
        mode = MODE.before_start;
        foreach (var callback in after_load_callbacks)
            callback();
        after_load_callbacks.Clear();
    }

    void init_speeds()
    {
        if (is_pvp)
            (base_speed_msec, base_agility, diff_agility_msec, cap_speed_msec, init_delay_msec) = (6000, 100, 30, 2000, 0);
        else
        {
            var wave = enemy_groups[0];
            base_speed_msec = wave.base_speed_msec;
            base_agility = wave.base_agility;
            diff_agility_msec = wave.diff_agility_msec;
            cap_speed_msec = wave.cap_speed_msec;
            init_delay_msec = wave.init_delay_msec;
        }
        foreach (var unit in pvprival_units)
            unit.init_speed();
        foreach (var unit in player_units)
            unit.init_speed();
    }

    void init_hates()
    {
        foreach (var unit in player_units)
        {
            foreach (var enemy in enemy_units)
                (enemy as EnemyUnit)?.init_hate(unit);
            foreach (var rival in pvprival_units)
            {
                rival.pvp_init_hate(unit);
                unit.pvp_init_hate(rival);
            }
        }
    }

    void start_after_load()
    {
        battle_started_at = instance.now;
        var units = all_active_units;
        foreach (var unit in units)
            unit.start_battle(battle_started_at);
        spread_first_turns(units);
        if (!is_pvp)
            start_enemies();
        var state = full_state(is_first_after_passive: true);
        foreach (var player in players)
            instance.publish_player_info(player, state);
        status = STATUS.active;
        mode = MODE.in_battle;
    }

    /// <summary>Moves first turns that lie close together apart. What a unit waits longer belongs to its first gauge.</summary>
    static void spread_first_turns(List<Unit> units)
    {
        int? last = null;
        var last_before = 0;
        foreach (var unit in units.OrderBy(unit => unit.until_next_turn_msec))
        {
            var turn = unit.until_next_turn_msec;
            if (last is { } previous && turn - previous <= CLOSEST_FIRST_TURNS)
                unit.until_next_turn_msec += Mathf.RoundToInt((previous - last_before + CLOSEST_FIRST_TURNS) * 0.5f);
            last_before = turn;
            last = unit.until_next_turn_msec;
            unit.init_delay_msec += unit.until_next_turn_msec - unit.atb_total_msec;
        }
    }

    void start_enemies()
    {
        foreach (var unit in enemy_units)
        {
            var enemy = (EnemyUnit)unit;
            enemy.add_hot_or_dot_buff();
            if (!enemy.active)
                continue;
            enemy.init_delay_msec += init_delay_msec;
            enemy.until_next_turn_msec += init_delay_msec;
        }
    }
}
