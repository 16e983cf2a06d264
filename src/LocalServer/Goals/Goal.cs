using LocalServer.Storage;

namespace LocalServer.Goals;

/// <summary>How far a player has come with something that is rewarded.</summary>
public sealed class Goal : Record
{
    public required string AchievementCode { get; init; }

    public GoalStatus Status { get; set; } = GoalStatus.Open;

    public int KindAmount { get; set; }

    /// <summary>When it last moved; daily and weekly goals begin anew by it.</summary>
    public required DateTime CountedAt { get; set; }

    public override string Key() => KeyOf(PlayerId, AchievementCode);
}
