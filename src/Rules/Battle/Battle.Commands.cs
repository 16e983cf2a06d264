using Newtonsoft.Json.Linq;

namespace BattleServer;

public sealed partial class Battle
{
    /// <summary>Lets a unit attack at its next turn.</summary>
    public void set_battle_command(Player player, int battle_index, int enemy_index)
    {
        if (find_player_unit(battle_index) is not { } unit || unit.side != player)
            return;
        unit.battle_command = PartyUnit.UNIT_BATTLE_CMD.attack;
        unit.target_battle_index = enemy_index;
    }

    /// <summary>Gives one unit into the player's hands, or none; the others play by themselves.</summary>
    public static void set_manual_command(Player player, int battle_index, bool manual)
    {
        foreach (var unit in player.units)
            unit.manual = manual && unit.battle_index == battle_index;
    }

    /// <summary>Lets the player's units fight by themselves, or only strike plain blows until they get an order.</summary>
    public static void set_ai_command(Player player, bool use_ai) => player.use_ai = use_ai;

    /// <summary>The battle is lost with its owner; whoever else gives up leaves it to the others.</summary>
    public void set_surrender_command(int player_id) => surrender_flg |= player_id == owner_id;

    /// <summary>
    /// Orders an ability, which the unit uses at once if its turn has come, and else in its turn: on the player's screen the turn may come
    /// earlier, and so may the end of what keeps the unit from acting.
    /// </summary>
    public void set_ability_command(JObject command, string target_kind)
    {
        if (conclude() || new AbilityCommandSetter(this, command, target_kind).apply() is not { } unit)
            return;
        // The unit's clock stands at the last step, the order comes later.
        var since_last_step = build_delta_time();
        unit.update_turn(since_last_step);
        var is_settled = true;
        try
        {
            is_settled = cast_manual_ability_from(unit);
        }
        finally
        {
            if (is_settled)
                unit.reset_command();
            unit.update_turn(-since_last_step);
        }
    }

    /// <summary>False when the ability waits for the unit's turn.</summary>
    static bool cast_manual_ability_from(PartyUnit unit)
    {
        if (unit.use_active_ability is not { } ability)
            return true;
        if (unit.stunned || unit.jump || (!ability.special && !unit.action_enable))
            return false;
        // A special skill comes at any time: it is nobody's turn.
        if (ability.special)
            unit.active_ability_attack(use_mp: true);
        else
            unit.use_ability();
        return true;
    }
}
