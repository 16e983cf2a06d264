namespace Rules.Protocol;

/// <summary>What a goal counts.</summary>
public enum GoalKind
{
    QuestCleared = 1,
    AllOfToday = 2,

    /// <summary>The fighter whom the row names.</summary>
    SoulRankOf = 10,

    Beaten = 11,
    SkillSeen = 12,
    Fighters = 20,
    FightersOfSoulRank = 21,
    FightersOfGrade = 22,
    FighterLevel = 23,
    RoomTalks = 24,
    BattlesWon = 30,
    RaidsWon = 31,
    SpeedRuns = 32,
    BeatenInArea = 33,
    BeatenInStoryRaid = 34,
    BeatenInHunt = 35,
    Quests = 40,
    WeaponsMade = 50,
    Draws = 51,
    ApSpent = 52,

    /// <summary>From here to 64 an alliance of the war asks for it.</summary>
    ClanSpecials = 60,

    ClanRaidEnemy = 61,
    ClanSpecialSeen = 62,
    ClanRaidEnemies = 63,
    ClanRaids = 64,
    AccountLinked = 100,
    Chats = 110,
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
    Hunts = 171,
    RaidsHosted = 180,
    RaidsJoined = 181,

    /// <summary>Different ones, or copies of the one that the row names.</summary>
    Cards = 200,

    ScoreAttacks = 220,
}

/// <summary>On which page a goal stands, and when it begins anew.</summary>
public enum GoalCategory
{
    Daily = 0,
    Weekly = 1,
    Total = 2,
    Beginner = 4,
    Book = 5,
    DailyOfEvent = 6,
    Clan = 7,
    Event = 8,
    CollectBonus = 9,
    Album = 10,
    BattlePass = 11,
}

/// <summary>How far a player has come with a goal.</summary>
public enum GoalStatus
{
    Open = 1,
    Reached = 2,

    /// <summary>The reward has been taken.</summary>
    Rewarded = 3,

    Expired = 4,
}
