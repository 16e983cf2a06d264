namespace BattleServer;

public abstract partial class PartyUnit
{
    /// <summary>A step of the battle: nobody acts twice in one.</summary>
    const int SHORTEST_TURN_MSEC = 500;

    /// <summary>Takes the turn.</summary>
    public void attack()
    {
        IReadOnlyList<Unit> targets;
        if (berserker_flg)
            targets = auto_attack();
        else if (stunned)
        {
            reset_command();
            return;
        }
        else
        {
            if (jump_action())
                return;
            if (can_cast_auto_ability && ai?.select_ability() is { } chosen)
            {
                use_active_ability = chosen;
                battle_command = UNIT_BATTLE_CMD.ability;
            }
            targets = carry_out_command();
        }
        cover_attack(targets);
        reset_command();
    }

    /// <summary>Works the time between two turns out from the agility.</summary>
    public void init_speed()
    {
        var msec = battle.base_speed_msec + battle.diff_agility_msec * (battle.base_agility - total_agility);
        action_per_sec = status_action_per_sec = base_action_per_sec = Math.Max(msec, SHORTEST_TURN_MSEC) / 1000f;
    }

    /// <summary>Nobody has said what to do, and the unit may use its abilities by itself.</summary>
    protected abstract bool can_cast_auto_ability { get; }

    /// <summary>Gives the units that covering units follow up on.</summary>
    IReadOnlyList<Unit> carry_out_command()
    {
        switch (battle_command)
        {
            case UNIT_BATTLE_CMD.attack:
                return auto_attack();
            case UNIT_BATTLE_CMD.ability:
                var coverable = use_active_ability is { coverable: true };
                var reached = active_ability_attack(use_mp: true);
                return coverable ? reached : [];
            default:
                // Steered by hand, it waits with a full gauge for its command.
                return manual ? [] : auto_attack();
        }
    }
}
