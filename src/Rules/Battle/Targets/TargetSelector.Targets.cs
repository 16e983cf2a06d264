/*
 * Turns an aim into the list of units it strikes. The aim at oneself is answered first, for both
 * kinds of unit; the rest goes to one overload for party units and one for enemy units, because
 * ally and enemy are meant from the acting unit's side. Aims at a single unit mostly go through
 * the unit's target_battle_index, which must be set before. An aim that an overload doesn't name
 * gives an empty list.
 */
using static BattleServer.target_const;

namespace BattleServer;

public sealed partial class TargetSelector
{
    /// <summary>The units that an effect with this aim strikes, seen from the given unit. A new list.</summary>
    public static List<Unit> targets_for(Unit unit, TARGET_TYPE target_kind, ActiveAbilityEffect? ability_effect = null) =>
        target_kind == TARGET_TYPE.ally_self ? [unit]
        : unit is PartyUnit party_unit ? targets_for(party_unit, target_kind, ability_effect)
        : targets_for((EnemyUnit)unit, target_kind);

    /// <summary>
    /// For ally_one another ally is sought only if the index finds nobody: a unit that is found but
    /// dead or not visible is dropped, and the list stays empty. The ally_dead arm doesn't check
    /// that its unit is dead.
    /// </summary>
    static List<Unit> targets_for(PartyUnit unit, TARGET_TYPE target_kind, ActiveAbilityEffect? ability_effect) =>
        target_kind switch
        {
            TARGET_TYPE.ally_one => standing(list_of(ally_at_target(unit) ?? select_ally(unit, ability_effect))),
            TARGET_TYPE.ally_party => standing(Battle.find_party_units_for(unit)),
            TARGET_TYPE.ally_all => standing(side_on_battle(unit)),
            TARGET_TYPE.ally_dead => list_of(ally_at_target(unit)),
            TARGET_TYPE.ally_party_dead => fallen(Battle.find_party_units_for(unit)),
            TARGET_TYPE.ally_all_dead => fallen(side_on_battle(unit)),
            TARGET_TYPE.enemy_one => list_of(
                unit is PlayerUnit
                    ? unit.battle.target_enemy(unit.target_battle_index)
                    : unit.battle.target_player(unit.target_battle_index)
            ),
            TARGET_TYPE.enemy_all => opponents(unit),
            TARGET_TYPE.enemy_random => list_of(pick_random(unit.battle, opponents(unit))),
            _ => [],
        };

    /// <summary>
    /// Here enemy_one means a unit that opposes the EnemyUnit, and ally_party has no arm, so it
    /// gives an empty list.
    /// </summary>
    static List<Unit> targets_for(EnemyUnit unit, TARGET_TYPE target_kind)
    {
        var battle = unit.battle;
        return target_kind switch
        {
            TARGET_TYPE.ally_one => list_of(battle.target_enemy(unit.target_battle_index)),
            TARGET_TYPE.ally_all => battle.alive_enemy_units(),
            TARGET_TYPE.ally_dead => list_of(battle.find_enemy_unit(unit.target_battle_index)),
            TARGET_TYPE.ally_all_dead => battle.enemy_units.FindAll(static other => other.dead),
            TARGET_TYPE.enemy_one => list_of(unit.find_target_to_individual_attack()),
            TARGET_TYPE.enemy_party => standing(battle.pick_random_party_units_on_battle()),
            TARGET_TYPE.enemy_all => standing(battle.find_player_units_on_battle),
            TARGET_TYPE.enemy_main_party => battle.pick_party_in_order_of_existence(0),
            TARGET_TYPE.enemy_random => list_of(unit.find_target_to_random_attack()),
            _ => [],
        };
    }

    static Unit? ally_at_target(PartyUnit unit) =>
        unit is PlayerUnit
            ? unit.battle.find_player_unit(unit.target_battle_index)
            : unit.battle.find_enemy_player_unit(unit.target_battle_index);

    /// <summary>The ally whom the effect suits best. The player's units find one at any rate.</summary>
    static Unit? select_ally(PartyUnit unit, ActiveAbilityEffect? ability_effect)
    {
        if (ability_effect == null)
            return null;
        // The selector's answer is ignored: what counts is the target index, read again below, so
        // this can change the unit's target. With force, healing one ally asks for units at 100
        // percent of HP instead of 70.
        var selector = new TargetSelector(unit.battle, unit, ability_effect, ability_effect.active_ability) { force = unit is PlayerUnit };
        selector.select();
        return ally_at_target(unit);
    }

    static List<Unit> side_on_battle(PartyUnit unit) =>
        unit is PlayerUnit ? unit.battle.find_player_units_on_battle : unit.battle.find_enemy_player_units_on_battle;

    static List<Unit> opponents(PartyUnit unit) => unit is PlayerUnit ? unit.battle.alive_enemy_units() : unit.battle.alive_player_units;

    static List<Unit> list_of(Unit? unit) => unit == null ? [] : [unit];

    static List<Unit> standing(List<Unit> units)
    {
        // Removes from the given list itself, so callers must pass one that may be altered.
        units.RemoveAll(static unit => unit.dead || !unit.visible);
        return units;
    }

    static List<Unit> fallen(List<Unit> units)
    {
        // Also alters its argument. Units that are waiting are left out even if they are not
        // alive.
        units.RemoveAll(static unit => unit.alive || unit.waiting);
        return units;
    }
}
