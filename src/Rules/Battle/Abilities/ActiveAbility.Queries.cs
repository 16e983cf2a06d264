namespace BattleServer;

public sealed partial class ActiveAbility
{
    /// <summary>It deals damage.</summary>
    public bool damage => effects.Exists(effect => effect.damage);

    /// <summary>Covering units follow its hits up.</summary>
    public bool coverable => effects.Exists(effect => effect.coverable);

    /// <summary>It is in its unit's list, and the unit can use it now.</summary>
    public bool can_use_ability => unit.active_abilities.Exists(ability => ability.code == code) && unit.can_use_ability(this);
}
