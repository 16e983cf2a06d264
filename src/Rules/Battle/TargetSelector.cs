using static BattleServer.target_const;

namespace BattleServer;

/// <summary>Judges one effect of an ability: is it worth using now, and on whom.</summary>
public sealed partial class TargetSelector(Battle battle, Unit unit, ActiveAbilityEffect? ability_effect, ActiveAbility? ability)
{
    readonly Battle battle = battle;
    readonly Unit player_unit = unit;
    readonly ActiveAbilityEffect? ability_effect = ability_effect;
    readonly ActiveAbility? ability = ability;

    /// <summary>Whether the effect is worth using now. Most kinds set the unit's target, also when the answer is no.</summary>
    public bool select() => throw new NotImplementedException();

    /// <summary>Finds a target even where the effect isn't needed.</summary>
    public bool select_force() => throw new NotImplementedException();
}
