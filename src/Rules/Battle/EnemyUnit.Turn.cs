namespace BattleServer;

public sealed partial class EnemyUnit
{
    /// <summary>Enters the field at the given slot.</summary>
    public void gush(int pos) => throw new NotImplementedException();

    /// <summary>Chooses the next attack and starts it.</summary>
    public void ai_attack() => throw new NotImplementedException();

    /// <summary>Starts the regeneration that the enemy has by nature.</summary>
    public void add_hot_or_dot_buff() => throw new NotImplementedException();
}
