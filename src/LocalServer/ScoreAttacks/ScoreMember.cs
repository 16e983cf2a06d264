using LocalServer.Storage;

namespace LocalServer.ScoreAttacks;

/// <summary>Where a player stands in a term of the contest.</summary>
public sealed class ScoreMember : Record
{
    /// <summary>The term with its first day: it comes round again.</summary>
    public required string Term { get; init; }

    /// <summary>The player's class, from 1, for the whole term.</summary>
    public int Grade { get; set; } = 1;

    /// <summary>The highest class that he had reached before; none until his first term has ended.</summary>
    public int HighestGrade { get; set; }

    /// <summary>The best that he has done.</summary>
    public int Score { get; set; }

    /// <summary>The crown shown beside his name, for his place in the term before.</summary>
    public int CrownKind { get; set; }

    public int MaxDifficulty { get; set; }

    /// <summary>When he was told how the term has ended for him, and rewarded.</summary>
    public DateTime? ToldAt { get; set; }

    public override string Key() => KeyOf(PlayerId, Term);
}
