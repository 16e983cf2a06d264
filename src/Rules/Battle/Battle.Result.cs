namespace BattleServer;

public sealed partial class Battle
{
    /// <summary>Whether the battle is decided; notes its result.</summary>
    public bool conclude() => throw new NotImplementedException();

    /// <summary>One side lies on the ground.</summary>
    public bool action_end_battle => all_dead(enemy_units) || all_dead(player_units);
}
