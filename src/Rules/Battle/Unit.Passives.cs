namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>Applies the passives that count from the start, once.</summary>
    public void update_status_by_passive() => throw new NotImplementedException();
}
