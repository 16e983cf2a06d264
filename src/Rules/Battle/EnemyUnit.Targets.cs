namespace BattleServer;

public sealed partial class EnemyUnit
{
    /// <summary>Whom an attack on one unit strikes.</summary>
    public PlayerUnit? find_target_to_individual_attack() => throw new NotImplementedException();

    /// <summary>Whom an attack on a random unit strikes.</summary>
    public PlayerUnit? find_target_to_random_attack() => throw new NotImplementedException();
}
