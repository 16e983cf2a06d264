using Newtonsoft.Json.Linq;
using static BattleServer.target_const;

namespace BattleServer;

/// <summary>Applies a player's order to use an ability.</summary>
public sealed class AbilityCommandSetter
{
    const int NOBODY = PartyUnit.NOBODY;

    readonly Battle battle;
    readonly JObject command;
    readonly bool for_own_side;

    // What the order says.
    readonly bool is_complete;
    readonly bool player;
    readonly int battle_index;
    readonly int target_index;
    readonly int enemy_index;
    readonly int message_id;
    readonly string ability_code = "";
    readonly string command_type = "";

    /// <param name="target_kind">The side that the ability is for: "player" or "enemy".</param>
    public AbilityCommandSetter(Battle battle, JObject command, string target_kind)
    {
        this.battle = battle;
        this.command = command;
        for_own_side = target_kind == "player";
        is_complete =
            command.read("player_unit", out player)
            && command.read_or("battle_index", 0, out battle_index)
            && command.read_or("target_index", NOBODY, out target_index)
            && command.read_or("enemy_index", NOBODY, out enemy_index)
            && command.read_or("battle_message_id", -1, out message_id)
            && command.read("command_type", out command_type)
            && command.read("ability_code", out ability_code)
            && ability_code.Length > 0;
    }

    /// <summary>The commanded unit. Nobody commands the units of another player.</summary>
    public PartyUnit? player_unit => field ??= find_unit();

    public ActiveAbility? ability => field ??= player_unit?.find_active_ability(ability_code);

    /// <summary>The unit that is to act now; none when the order is refused, which leaves the unit's choice as it was.</summary>
    public PartyUnit? apply() =>
        is_complete
        && player_unit is { } unit
        && ability is { } ability_of_unit
        && ensure_unit_can_receive_ability_command(unit)
        && ensure_unit_can_ability_command(unit, ability_of_unit)
            ? apply_to_unit(unit, ability_of_unit)
            : null;

    /// <summary>Whether the unit listens to its player at all. If not, the clients are told.</summary>
    bool ensure_unit_can_receive_ability_command(PartyUnit unit) =>
        unit.waiting ? refuse(unit, "AlreadyWaiting")
        : unit.berserker_flg ? refuse(unit, "BerserkerStatus")
        : true;

    /// <summary>Whether the unit can use the ability. If not, the clients are told.</summary>
    bool ensure_unit_can_ability_command(PartyUnit unit, ActiveAbility ability) =>
        unit.silenced && ability.silence_flg ? refuse(unit, "SilenceStatus")
        // A special skill is used at once or not at all: its points may be gone later.
        : ability.special && (unit.stunned || unit.jump) ? refuse(unit, "InvalidTarget")
        : unit.dead ? refuse(unit, "AlreadyDead")
        : true;

    /// <summary>An ability without an effect that such an order can aim is chosen all the same, for the unit's next turn.</summary>
    PartyUnit? apply_to_unit(PartyUnit unit, ActiveAbility ability)
    {
        var effect = ability.effects.Find(effect => for_own_side != IsEnemyType(effect.target_kind));
        var named = effect == null ? NOBODY : find_named(unit);
        if (effect != null && (names_no_enemy || (named == NOBODY && !choose_target(unit, ability, effect))))
        {
            refuse(unit, "InvalidTarget");
            return null;
        }

        unit.name_target(effect, named);
        unit.use_active_ability = ability;
        unit.battle_command = PartyUnit.UNIT_BATTLE_CMD.ability;
        unit.battle_message_id = message_id;
        return effect == null ? null : unit;
    }

    PartyUnit? find_unit()
    {
        if (!player)
            return battle.find_enemy_player_unit(battle_index);
        return
            battle.find_player_unit(battle_index) is { } unit && command.read("player_id", out int player_id) && unit.side.id == player_id
            ? unit
            : null;
    }

    bool refuse(PartyUnit unit, string reason)
    {
        battle.instance.publish_info(Action.generate_failed(unit, command_type, reason));
        return false;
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
