namespace BattleServer;

public sealed partial class EnemyUnit
{
    public void init_hate(PlayerUnit player_unit) => hate[player_unit.battle_index] = 1;

    /// <summary>The battle index of the player unit it hates least, among those in sight, and how much; none when it hates nobody.</summary>
    public (int battle_index, float hate)? find_lowest_hate_unit() => throw new NotImplementedException();
}
