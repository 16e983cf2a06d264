namespace BattleServer;

public sealed partial class Battle
{
    /// <summary>A unit with its place among all: the enemies first, then the player's units, as they stand in their lists.</summary>
    struct Turn(Unit unit, int place)
    {
        public readonly Unit unit = unit;
        readonly int place = place;
        public int left;

        public readonly bool comes_before(in Turn other) => left != other.left ? left < other.left : place < other.place;
    }

    Turn[]? turn_order;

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
        set_delta_time();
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

    void set_delta_time()
    {
        delta_time = build_delta_time();
        previous_now = instance.now;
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
        var has_acted = false;
        foreach (var turn in sort_by_turn())
        {
            if (has_acted && conclude())
                return;
            has_acted = take_turn(turn.unit);
        }
    }

    /// <summary>All units, the soonest first, equal ones by their places. Little changes from step to step, so each is nearly there.</summary>
    Turn[] sort_by_turn()
    {
        var order = turn_order ??= [.. enemy_units.Concat(player_units).Select(static (unit, place) => new Turn(unit, place))];
        foreach (ref var turn in order.AsSpan())
            turn.left = turn.unit.until_next_turn;
        for (var i = 1; i < order.Length; i++)
        {
            if (!order[i].comes_before(order[i - 1]))
                continue;
            var turn = order[i];
            var place = i;
            for (; place > 0 && turn.comes_before(order[place - 1]); place--)
                order[place] = order[place - 1];
            order[place] = turn;
        }
        return order;
    }

    /// <summary>Lets the unit act if its turn has come.</summary>
    bool take_turn(Unit unit)
    {
        try
        {
            return unit is EnemyUnit enemy ? take_enemy_turn(enemy) : take_party_turn((PartyUnit)unit);
        }
        catch (Exception error)
        {
            instance.log_error(error);
            // Whatever failed would fail again in the next step.
            unit.reset_command();
            if (unit.action_enable)
                unit.action();
            return true;
        }
    }

    static bool take_enemy_turn(EnemyUnit enemy)
    {
        if (!enemy.active || !enemy.action_enable || enemy.stunned)
            return false;
        if (enemy.broken)
            enemy.do_broken_action();
        else if (enemy.stance_timer == null)
            enemy.ai_attack();
        return true;
    }

    bool take_party_turn(PartyUnit unit)
    {
        unit.check_jump();
        if (!unit.action_enable || !has_opponent_in_field)
            return false;
        if (!unit.stunned)
            unit.attack();
        if (unit is PlayerUnit)
            last_attack_actor_battle_index = unit.battle_index;
        return true;
    }

    /// <summary>Between two waves there is nobody to fight. In a duel the battle would be over.</summary>
    bool has_opponent_in_field => is_pvp || enemy_units.Exists(stands_on_field);
}
