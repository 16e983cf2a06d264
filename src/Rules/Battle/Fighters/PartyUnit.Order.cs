using static BattleServer.target_const;

namespace BattleServer;

/// <remarks>An order by hand may name its target: the first effect that it is for keeps it. All others find theirs by themselves.</remarks>
public abstract partial class PartyUnit
{
    /// <summary>No fighter has this number: those that others lend have negative ones, too.</summary>
    public const int NOBODY = int.MinValue;

    (ActiveAbilityEffect effect, int battle_index)? named;

    /// <param name="effect">None for an order that aims at nobody.</param>
    public void name_target(ActiveAbilityEffect? effect, int battle_index)
    {
        named = effect == null || battle_index == NOBODY ? null : (effect, battle_index);
        if (named != null)
            target_battle_index = battle_index;
    }

    /// <summary>It strikes whom it has leapt at. An order that came in the air waits with its own target.</summary>
    protected override void _jump_attack()
    {
        var ordered = (named, target_battle_index);
        name_target(jump_aim.effect, jump_aim.battle_index);
        base._jump_attack();
        (named, target_battle_index) = ordered;
    }

    protected override bool aims_at_named(ActiveAbilityEffect effect)
    {
        if (named is not { } order || order.effect != effect || !can_reach(effect.target_kind, order.battle_index))
            return false;
        target_battle_index = order.battle_index;
        return true;
    }

    /// <summary>Whoever was named may have fallen, or risen, before the unit's turn: then it finds somebody else.</summary>
    void aim_anew_if_needed(ActiveAbility ability)
    {
        if (named is { } order && is_single(order.effect.target_kind) && !aims_at_named(order.effect))
            new TargetSelector(battle, this, order.effect, ability).select_force();
    }

    static bool is_single(TARGET_TYPE kind) => kind is TARGET_TYPE.ally_one or TARGET_TYPE.ally_dead or TARGET_TYPE.enemy_one;

    bool can_reach(TARGET_TYPE kind, int battle_index) =>
        kind switch
        {
            TARGET_TYPE.ally_one => find_ally(battle_index) is { alive: true, visible: true },
            TARGET_TYPE.ally_dead => find_ally(battle_index) is { alive: false },
            TARGET_TYPE.enemy_one => alive_opponents.Exists(unit => unit.battle_index == battle_index),
            _ => false,
        };

    PartyUnit? find_ally(int battle_index) =>
        this is PlayerUnit ? battle.find_player_unit(battle_index) : battle.find_enemy_player_unit(battle_index);
}
