namespace Rules.Protocol;

/// <summary>What a party is laid out for. With its code a battle is told from all others. A raid's parties go by the raid's own code.</summary>
public enum PartyKind
{
    Main = 0,
    Tower = 1,
    SpeedRun = 2,
    Hunt = 3,
    Guardian = 4,
    Duel = 5,
    DuelDefence = 6,
    WorldBoss = 7,
    EventDuel = 8,
    EventDuelDefence = 9,
    ScoreAttack = 10,
    DamageRace = 100,

    /// <summary>With what a fighter may cost at most added: a special score attack has parties for each limit.</summary>
    SpecialScoreAttack = 1000,
}
