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

    public override string Key() => $"{PlayerId} {AchievementCode}";
}

public enum GoalStatus
{
    Open = 1,
    Reached = 2,

    /// <summary>The reward has been taken.</summary>
    Rewarded = 3,
}

/// <summary>What has to be done; the rows have these numbers.</summary>
public enum GoalKind
{
    QuestCleared = 1,
    AllOfToday = 2,

    /// <summary>The fighter whom the row names.</summary>
    SoulRankOf = 10,
    Beaten = 11,
    SkillSeen = 12,
    Fighters = 20,
    FighterLevel = 23,
    BattlesWon = 30,
    RaidsWon = 31,
    Quests = 40,
    Draws = 51,
    ApSpent = 52,

    // What an alliance asks for in its war.
    ClanSpecials = 60,
    ClanRaidEnemy = 61,
    ClanSpecialSeen = 62,
    ClanRaidEnemies = 63,
    ClanRaids = 64,
    HomeTaps = 120,
    IconChosen = 130,
    HomeFighterChosen = 131,
    Furniture = 140,
    FighterLevels = 150,
    SoulRanks = 151,
    GiftsToFighters = 152,
    FreeQuests = 160,
    QuestsOfKind = 161,
    Duels = 170,

    /// <summary>Different ones, or copies of the one that the row names.</summary>
    Cards = 200,
    ScoreAttacks = 220,
}
