using LocalServer.Storage;

namespace LocalServer.Quests;

/// <summary>How far a player has come in a quest.</summary>
public sealed class Quest : Record
{
    public required string QuestCode { get; init; }

    /// <summary>When it was first cleared.</summary>
    public DateTime? RewardReceivedAt { get; set; }

    public DateTime? FirstMissionCompletedAt { get; set; }

    public DateTime? SecondMissionCompletedAt { get; set; }

    public DateTime? ThirdMissionCompletedAt { get; set; }

    /// <summary>How often it was cleared on the day of <see cref="LastClearedAt"/>.</summary>
    public int DailyCount { get; set; }

    public DateTime? LastClearedAt { get; set; }

    public int BeginnerBonusCount { get; set; }

    public override string Key() => KeyOf(PlayerId, QuestCode);
}

/// <summary>An area that a player has reached.</summary>
public sealed class Area : Record
{
    public required string AreaCode { get; init; }

    public int RewardReceivedCount { get; set; }

    public override string Key() => KeyOf(PlayerId, AreaCode);
}
