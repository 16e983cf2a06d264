namespace BattleServer;

public abstract partial class PartyUnit
{
    /// <summary>A step of the battle: nobody acts twice in one.</summary>
    const int SHORTEST_TURN_MSEC = 500;

    /// <summary>Takes the turn.</summary>
    public void attack()
    {
        if (berserker_flg)
            cover_attack(auto_attack());
        else if (!stunned)
        {
            if (jump_action())
                return;
            if (can_cast_auto_ability && ai?.select_ability() is { } chosen)
            {
                use_active_ability = chosen;
                battle_command = UNIT_BATTLE_CMD.ability;
            }
            carry_out_command();
        }
        reset_command();
    }

    /// <summary>Spends the turn on the chosen ability. Covering units follow up on those whom it reaches, if it is one that strikes.</summary>
    public void use_ability()
    {
        var coverable = use_active_ability is { coverable: true };
        var reached = active_ability_attack(use_mp: true);
        if (coverable)
            cover_attack(reached);
    }

    /// <summary>Works the time between two turns out from the agility.</summary>
    public void init_speed()
    {
        var msec = battle.base_speed_msec + battle.diff_agility_msec * (battle.base_agility - total_agility);
        action_per_sec = status_action_per_sec = base_action_per_sec = Math.Max(msec, SHORTEST_TURN_MSEC) / 1000f;
    }

    /// <summary>Nobody has said what to do, and the unit may use its abilities by itself.</summary>
    protected abstract bool can_cast_auto_ability { get; }

    void carry_out_command()
    {
        if (battle_command == UNIT_BATTLE_CMD.ability)
            use_ability();
        // Steered by hand, it waits with a full gauge for its command.
        else if (battle_command == UNIT_BATTLE_CMD.attack || !manual)
            cover_attack(auto_attack());
    }
}
