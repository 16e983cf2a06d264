namespace Orvane.Core;

/// <summary>Where the player can go from many places. Each has its <see cref="Way"/> in the folder of its feature.</summary>
public enum Place
{
    Title,

    /// <summary>What the game needs soon is fetched there, where something is missing.</summary>
    FirstDownload,

    /// <summary>Where a new player chooses his name.</summary>
    PlayerName,

    /// <summary>The chapters of the story that is told now; the code is the number of one of its lines, which the menus then go on with.</summary>
    Story,

    /// <summary>The map; the code is a quest, whose list opens, or a world's number.</summary>
    Map,

    /// <summary>The map for its free quests; the code is a world's number.</summary>
    FreeQuests,

    /// <summary>What an area on the map has to offer; the code is its own.</summary>
    Area,

    /// <summary>Where the quest of that code is fought, on the map or in the story.</summary>
    Quest,

    /// <summary>The fighters' own stories.</summary>
    SubStories,

    /// <summary>The list of towers on the map; the code opens one of them.</summary>
    Towers,

    /// <summary>The door of the tower of that code, over the scene in which the player is.</summary>
    Tower,

    /// <summary>The door of the tower that takes something from whoever enters.</summary>
    Slope,

    /// <summary>The beast that all strike together; the code is its area.</summary>
    WorldBoss,

    /// <summary>The choice of events; the code "past" leads to the results of the last ones.</summary>
    Events,

    /// <summary>The page of an event; without a code of the latest.</summary>
    Event,

    /// <summary>The raids on an event's page; the code tells of which kind of event.</summary>
    EventRaids,

    /// <summary>The library's hall; the code <see cref="Ways.login"/> greets somebody who has just come in.</summary>
    Home,

    /// <summary>The menu of short ways.</summary>
    Menu,

    /// <summary>The player's own page; the code "home" shows it at home.</summary>
    Profile,

    /// <summary>Where a player is linked to other services.</summary>
    AccountLink,
    Inventory,
    Chat,

    /// <summary>Where parties are changed after a defeat.</summary>
    SecondTry,

    /// <summary>The fighters' rooms; the code names one of their pages.</summary>
    Units,
    Weapons,
    Gacha,

    /// <summary>The draw of the event for which the player fights.</summary>
    EventGacha,

    /// <summary>The shop; the code names one of its counters.</summary>
    Shop,

    /// <summary>Where fighters are traded for.</summary>
    TradeShop,

    /// <summary>Where 龍玉 and packs are bought.</summary>
    PaymentShop,
    RankUpPacks,
    Bazaar,
    Garden,

    /// <summary>All raids that look for people; the code is one that can be hosted, or "host" for the choice of them.</summary>
    RaidRooms,

    /// <summary>The room before a raid in which the player has a seat; the code is the raid's quest.</summary>
    RaidRoom,
    Arena,

    /// <summary>The contest of an event.</summary>
    PvpEvent,

    /// <summary>The alliance that players have founded, or the way to one; the code "hunt" leads to what it hunts.</summary>
    Guild,

    /// <summary>The player's alliance in an event's war, and its standing.</summary>
    Clan,

    /// <summary>The fights between alliances, while an event offers them.</summary>
    AllianceBattle,

    /// <summary>The war of the four forces.</summary>
    MageWars,

    /// <summary>Whichever of these is fought now.</summary>
    War,
    ScoreAttack,
    SpecialScoreAttack,
    Vote,

    /// <summary>The season's pass; the code "Limited" leads to that of a festival.</summary>
    BattlePass,
    Album,

    /// <summary>The book of everyone.</summary>
    Book,
}
