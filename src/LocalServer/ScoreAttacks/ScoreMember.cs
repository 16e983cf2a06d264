using LocalServer.Storage;

namespace LocalServer.ScoreAttacks;

/// <summary>Where a player stands in a term of a score attack.</summary>
public sealed class ScoreMember : Record
{
    /// <summary>The term with its first day: it comes round again.</summary>
    public required string Term { get; init; }

    public int Grade { get; set; } = 1;

    public int Score { get; set; }

    public int CrownKind { get; set; }

    public bool Skipable { get; set; }

    public int MaxDifficulty { get; set; }

    public override string Key() => $"{PlayerId} {Term}";
}
