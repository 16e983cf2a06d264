using LocalServer.Storage;

namespace LocalServer.Bounties;

/// <summary>A hunt that the player has been given: up to three targets, and how many of each are still at large.</summary>
public sealed class Bounty : Record
{
    public required string BountyCode { get; set; }

    /// <summary>There is one of each category at a time.</summary>
    public required BountyCategory Category { get; init; }

    public BountyStatus Status { get; set; } = BountyStatus.Ordered;

    public int FirstCount { get; set; }

    public int SecondCount { get; set; }

    public int ThirdCount { get; set; }

    /// <summary>The next day brings another one.</summary>
    public required DateTime OrderedAt { get; set; }

    public override string Key() => KeyOf(PlayerId, Category);

    public static string KeyOf(int playerId, BountyCategory category) => $"{playerId} {category:D}";
}
