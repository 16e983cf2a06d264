namespace Rules.Protocol;

/// <summary>How a player's battle stands on the server.</summary>
public enum BattleStatus
{
    None = 0,
    Fought = 1,

    /// <summary>Its result waits for the player.</summary>
    Finished = 2,
}
