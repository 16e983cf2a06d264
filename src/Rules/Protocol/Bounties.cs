namespace Rules.Protocol;

/// <summary>Whom or what a bounty is for.</summary>
public enum BountyCategory
{
    /// <summary>Of quests.</summary>
    Enemies = 1,

    RaidEnemies = 2,
    Skills = 3,
}

/// <summary>How far a player has come with a bounty.</summary>
public enum BountyStatus
{
    Ordered = 1,
    Achieved = 2,

    /// <summary>The price has been paid.</summary>
    Completed = 3,

    Expired = 4,
}
