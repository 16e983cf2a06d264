namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>Ready, affordable, not silenced, and the buffs it asks for are there.</summary>
    public bool can_use_ability(ActiveAbility ability) => throw new NotImplementedException();

    /// <summary>Ends the statuses that the ability uses up.</summary>
    public void consume_buff(ActiveAbility ability) => throw new NotImplementedException();
}
