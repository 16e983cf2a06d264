namespace BattleServer;

public sealed partial class ActiveAbility
{
    public int charge_type_key => (int)charge_type;

    /// <summary>Whether any effect of the ability deals damage.</summary>
    public bool damage => effects.Exists(static effect => effect.damage);

    /// <summary>Covering units follow its hits up.</summary>
    public bool coverable => effects.Exists(static effect => effect.coverable);

    /// <summary>Whether any effect deals damage that is of no element. Nothing opens it.</summary>
    public bool physical_attack => effects.Exists(static effect => effect.physical_attack);

    /// <summary>Whether it is there to change abilities into their switch forms. Nothing opens it.</summary>
    public bool mode_ability => effects.Exists(static effect => effect.mode_ability);

    /// <summary>Whether the ability stands in its unit's list, and the unit can use it now.</summary>
    public bool can_use_ability => unit.can_use_ability(this) && is_listed;

    bool is_listed
    {
        get
        {
            foreach (var ability in unit.active_abilities)
            {
                if (ability.code == code)
                    return true;
            }
            return false;
        }
    }
}
