using Newtonsoft.Json.Linq;
using static BattleServer.target_const;

namespace BattleServer;

/// <summary>Applies a player's order to use an ability; <paramref name="target_kind"/> is "player" or "enemy".</summary>
public sealed class AbilityCommandSetter(Battle battle, JObject command, string target_kind)
{
    const int NOBODY = PartyUnit.NOBODY;

    readonly Battle battle = battle;
    readonly JObject command = command;
    readonly bool for_own_side = target_kind == "player";

    bool player_unit;
    int battle_index;
    int target_index;
    int enemy_index;
    int message_id;
    string ability_code = "";
    string command_type = "";

    /// <summary>
    /// The unit that is to act now; none when the order is refused, which leaves the unit's choice as it was. An ability without an effect
    /// that such an order can aim is chosen all the same, for the unit's next turn.
    /// </summary>
    public PartyUnit? apply()
    {
        if (!read_command() || find_unit() is not { } unit || unit.find_active_ability(ability_code) is not { } ability)
            return null;
        if (find_obstacle(unit, ability) is { } obstacle)
            return refuse(unit, obstacle);
        var effect = ability.effects.Find(effect => for_own_side != IsEnemyType(effect.target_kind));
        var named = effect == null ? NOBODY : find_named(unit);
        if (effect != null && (names_no_enemy || (named == NOBODY && !choose_target(unit, ability, effect))))
            return refuse(unit, "InvalidTarget");

        unit.name_target(effect, named);
        unit.use_active_ability = ability;
        unit.battle_command = PartyUnit.UNIT_BATTLE_CMD.ability;
        unit.battle_message_id = message_id;
        return effect == null ? null : unit;
    }

    bool read_command() =>
        command.read("player_unit", out player_unit)
        && command.read_or("battle_index", 0, out battle_index)
        && command.read_or("target_index", NOBODY, out target_index)
        && command.read_or("enemy_index", NOBODY, out enemy_index)
        && command.read_or("battle_message_id", -1, out message_id)
        && command.read("command_type", out command_type)
        && command.read("ability_code", out ability_code)
        && ability_code.Length > 0;

    /// <summary>The commanded unit. Nobody commands the units of another player.</summary>
    PartyUnit? find_unit()
    {
        if (!player_unit)
            return battle.find_enemy_player_unit(battle_index);
        return
            battle.find_player_unit(battle_index) is { } unit && command.read("player_id", out int player_id) && unit.side.id == player_id
            ? unit
            : null;
    }

    static string? find_obstacle(PartyUnit unit, ActiveAbility ability) =>
        unit.waiting ? "AlreadyWaiting"
        : unit.berserker_flg ? "BerserkerStatus"
        : unit.silenced && ability.silence_flg ? "SilenceStatus"
        // A special skill is used at once or not at all: its points may be gone later.
        : ability.special && unit.stunned ? "StunStatus"
        : ability.special && unit.jump ? "InvisibleStatus"
        : unit.dead ? "AlreadyDead"
        : null;

    PartyUnit? refuse(PartyUnit unit, string reason)
    {
        battle.instance.publish_info(Action.generate_failed(unit, command_type, reason));
        return null;
    }

    /// <summary>The order says whom to strike, and it is nobody.</summary>
    bool names_no_enemy => !for_own_side && enemy_index is < 0 and not NOBODY;

    /// <summary>Where clients name no enemy for a strike at a single one, it goes where the player's other attacks go.</summary>
    int find_named(PartyUnit unit)
    {
        var named = for_own_side ? target_index : enemy_index;
        var marked = unit.side.auto_target_battle_index;
        return named == NOBODY && !for_own_side && is_standing_enemy(marked) ? marked : named;
    }

    bool choose_target(PartyUnit unit, ActiveAbility ability, ActiveAbilityEffect effect)
    {
        var before = unit.target_battle_index;
        if (new TargetSelector(battle, unit, effect, ability).select_force() || for_own_side)
            return true;
        unit.target_battle_index = before;
        return false;
    }

    bool is_standing_enemy(int index) => !battle.is_pvp && battle.alive_enemy_units().Exists(enemy => enemy.battle_index == index);
}
