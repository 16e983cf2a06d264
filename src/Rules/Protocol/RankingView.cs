namespace Rules.Protocol;

/// <summary>Which part of a ranking is shown.</summary>
public enum RankingView
{
    Player = 10,
    Top = 11,

    /// <summary>The places next to the player's.</summary>
    Around = 12,
}
