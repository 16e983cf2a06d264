using LocalServer.Storage;

namespace LocalServer.ScoreAttacks;

/// <summary>Where a player stands in a term of a score attack.</summary>
public sealed class ScoreMember : Record
{
    public required string TermCode { get; init; }

    public int Grade { get; set; } = 1;

    public int Score { get; set; }

    public int CrownKind { get; set; }

    public bool Skipable { get; set; }

    public int MaxDifficulty { get; set; }

    public override string Key() => $"{PlayerId} {TermCode}";
}
