namespace Orvane.Core;

/// <summary>Where the player can go from many places. Each has its <see cref="Way"/> in the folder of its feature.</summary>
public enum Place
{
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
