/*
 * Chooses the next command for a battle from its present state, holding no record of its own
 * between calls. NextCommand first lets a suspended battle go on, then looks for a unit whose
 * first special skill can be cast, and Cast turns that choice into a command. How often a unit has
 * cast is read from the battle itself.
 */
using BattleServer;
using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace Orvane.Tools;

using Battle = BattleServer.Battle;

/// <summary>Plays for the player: the units fight by themselves, and their special skills come as soon as the points are there.</summary>
internal sealed class AutomaticPlayer(Battle battle)
{
    public static JObject Start { get; } = Command("start", ("speed2x", false));

    private static readonly JObject goOn = Command("finish_special_ability");

    /// <summary>What the player does now; none to wait.</summary>
    public JObject? NextCommand()
    {
        if (battle.mode != Battle.MODE.in_battle)
            return null;
        // Asked before the points, so that a suspended battle goes on even when too few are left.
        if (battle.special_ability_manager.is_suspend_battle)
            return goOn;
        if (battle.players[0].special_point < FC_POINT)
            return null;
        // The unit that has cast least goes first, and the earlier one wins a tie: with 2, 1 and 1
        // casts the second is taken.
        PlayerUnit? next = null;
        foreach (var unit in battle.player_units)
            if (CanCast(unit) && (next == null || TimesCast(unit) < TimesCast(next)))
                next = unit;
        return next == null ? null : Cast(next, next.special_abilities[0]);
    }

    /// <summary>
    /// The count comes first, since the later conditions read skill 0.
    /// </summary>
    private bool CanCast(PlayerUnit unit) =>
        unit.special_abilities.Count > 0
        && unit is { inop: false, visible: true }
        && unit.side.special_point >= unit.special_abilities[0].special_point_cost
        && unit.can_use_ability(unit.special_abilities[0])
        && (!Raises(unit.special_abilities[0]) || battle.player_units.Exists(static other => other.dead));

    /// <summary>Kept for the moment when somebody has fallen.</summary>
    private static bool Raises(ActiveAbility ability) => ability.effects.Exists(static effect => effect.kind == ABILITY_KIND.resurrection);

    private int TimesCast(PlayerUnit unit) =>
        battle.special_ability_manager.used_special_ability_codes_by_units.TryGetValue(unit.id, out var codes) ? codes.Count : 0;

    /// <summary>
    /// One effect aimed at enemies is enough for "ability_enemy", even if others help allies.
    /// </summary>
    private static JObject Cast(PlayerUnit unit, ActiveAbility ability) =>
        Command(
            ability.effects.Exists(static effect => IsEnemyType(effect.target_kind)) ? "ability_enemy" : "ability_player",
            ("player_unit", true),
            ("battle_index", unit.battle_index),
            ("ability_code", ability.code)
        );

    private static JObject Command(string type, params ReadOnlySpan<(string, JToken)> values) => PlayerCommand.create(type, 1, values);
}
