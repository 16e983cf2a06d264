namespace BattleServer;

public sealed partial class Battle
{
    readonly List<Unit> turn_order = [];

    /// <summary>One step: everything that the time since the last one brings. A unit whose turn fails loses that turn alone.</summary>
    public void battle_loop()
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            instance.log_error(error);
        }
    }

    void step()
    {
        delta_time = build_delta_time();
        previous_now = instance.now;
        if (pause)
            return;
        special_ability_manager.update(delta_time);
        if (special_ability_manager.is_suspend_battle)
            return;
        if (mode == MODE.in_battle)
            pre_battle_tick();
        timer.update(delta_time);
        switch (mode)
        {
            case MODE.loading when loaded:
                pre_battle_loop();
                break;
            case MODE.before_start when started:
                start_after_load();
                break;
            case MODE.in_battle:
                battle_tick();
                break;
            case MODE.finalizing:
                finalize();
                break;
        }
    }

    void pre_battle_tick()
    {
        if (conclude())
            return;
        if (!is_pvp)
            gush_enemies();
        foreach (var unit in enemy_units)
        {
            if (unit is not EnemyUnit { active: false })
                unit.update_turn(delta_time);
        }
        foreach (var unit in player_units)
            unit.update_turn(delta_time);
    }

    void battle_tick()
    {
        total_time += delta_time;
        if (total_time >= limit_time)
            timeup_flg = true;
        if (conclude())
        {
            end_battle();
            return;
        }
        call_back_waiting();
        sort_by_turn();
        foreach (var unit in turn_order)
        {
            if (conclude())
                return;
            take_turn(unit);
        }
    }

    /// <summary>All units, the soonest first; of equal ones the enemies, then as they stand in their lists.</summary>
    void sort_by_turn()
    {
        var enemies = enemy_units;
        Span<long> turns = stackalloc long[enemies.Count + player_units.Count];
        for (var place = 0; place < turns.Length; place++)
            turns[place] = ((long)unit_at(place).until_next_turn << 32) + place;
        turns.Sort();
        turn_order.Clear();
        foreach (var turn in turns)
            turn_order.Add(unit_at((int)turn));

        Unit unit_at(int place) => place < enemies.Count ? enemies[place] : player_units[place - enemies.Count];
    }

    void take_turn(Unit unit)
    {
        try
        {
            if (unit is EnemyUnit enemy)
                take_enemy_turn(enemy);
            else
                take_party_turn((PartyUnit)unit);
        }
        catch (Exception error)
        {
            instance.log_error(error);
            // Whatever failed would fail again in the next step.
            unit.reset_command();
            if (unit.action_enable)
                unit.action();
        }
    }

    static void take_enemy_turn(EnemyUnit enemy)
    {
        if (!enemy.active || !enemy.action_enable || enemy.stunned)
            return;
        if (enemy.broken)
            enemy.do_broken_action();
        else if (enemy.stance_timer == null)
            enemy.ai_attack();
    }

    void take_party_turn(PartyUnit unit)
    {
        unit.check_jump();
        if (!unit.action_enable || !has_opponent_in_field)
            return;
        if (!unit.stunned)
            unit.attack();
        if (unit is PlayerUnit)
            last_attack_actor_battle_index = unit.battle_index;
    }

    /// <summary>Between two waves there is nobody to fight. In a duel the battle would be over.</summary>
    bool has_opponent_in_field => is_pvp || enemy_units.Exists(stands_on_field);
}
