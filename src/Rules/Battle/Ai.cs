namespace BattleServer;

/// <summary>Plays one unit: which ability it uses at its turn, and on whom.</summary>
public sealed class Ai(PartyUnit unit)
{
    readonly PartyUnit unit = unit;

    /// <summary>The ability to use now; none for a plain attack. The unit's target is set either way.</summary>
    public ActiveAbility? select_ability() => throw new NotImplementedException();

    /// <summary>To be called after one of the unit's abilities has changed into another.</summary>
    public void reload_active_abilities() => throw new NotImplementedException();
}
