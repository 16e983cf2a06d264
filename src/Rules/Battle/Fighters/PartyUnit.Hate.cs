namespace BattleServer;

/// <remarks>Units of a party choose whom to strike without regard to hate, and can't be taunted.</remarks>
public abstract partial class PartyUnit
{
    /// <summary>In a duel: begins to hate a unit of the other side.</summary>
    public void pvp_init_hate(PartyUnit opponent) => hate[opponent.battle_index] = 1;

    public override float hate_modify(Unit unit, float value) => HateTable.Raise(hate, unit, value);

    public override void clear_hate(Unit unit) => HateTable.Clear(hate, unit);
}
