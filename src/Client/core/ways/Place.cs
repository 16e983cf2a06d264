namespace Orvane.Core;

/// <summary>Where the player can go from many places. Each has its <see cref="Way"/> in the folder of its feature.</summary>
public enum Place
{
    Title,

    /// <summary>What the game needs soon is fetched there, where something is missing.</summary>
    FirstDownload,

    /// <summary>Where a new player chooses his name.</summary>
    PlayerName,

    /// <summary>The chapters of the story that is told now.</summary>
    Story,

    /// <summary>The library's hall; the code <see cref="Ways.login"/> greets somebody who has just come in.</summary>
    Home,

    /// <summary>The menu of short ways.</summary>
    Menu,

    /// <summary>The player's own page.</summary>
    Profile,

    /// <summary>Where parties are changed after a defeat.</summary>
    SecondTry,

    /// <summary>The fighters' rooms; the code names one of their pages.</summary>
    Units,
    Weapons,
    Gacha,

    /// <summary>The shop; the code names one of its counters.</summary>
    Shop,

    /// <summary>Where fighters are traded for.</summary>
    TradeShop,

    /// <summary>Where 龍玉 and packs are bought.</summary>
    PaymentShop,
    RankUpPacks,
    Bazaar,
    Garden,

    /// <summary>All raids that look for people.</summary>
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
    ScoreAttack,
    SpecialScoreAttack,
    Vote,

    /// <summary>The season's pass; the code is its row's.</summary>
    BattlePass,
    Album,

    /// <summary>The book of everyone.</summary>
    Book,
}
