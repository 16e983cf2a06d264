namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>Lets the ability work on its targets; gives those it reached, in order, some more than once.</summary>
    public List<Unit> cast_ability(ActiveAbility ability, bool miss = false) => throw new NotImplementedException();

    public bool ability_has_targets(ActiveAbility ability) => throw new NotImplementedException();

    /// <summary>The plain heal that several kinds share; gives its amount.</summary>
    public int _ability_heal(ActiveAbilityEffect ability_effect, Unit target) => throw new NotImplementedException();
}
