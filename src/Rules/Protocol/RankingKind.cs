namespace Rules.Protocol;

/// <summary>What a ranking orders players by.</summary>
public enum RankingKind
{
    Tower = 1,
    SpeedRun = 2,
    GuardiansOfWeek = 3,
    GuardiansOfMonth = 4,

    /// <summary>The players within an alliance of the war, and the alliances themselves.</summary>
    InsideClan = 5,
    Clans = 6,
    WorldBossBest = 7,
    WorldBossTotal = 8,
    Collection = 9,
    EventDuels = 10,
    ScoreAttack = 11,
    AllOfClans = 12,
    Teams = 13,

    /// <summary>With the limit of the fighters' cost added.</summary>
    SpecialScoreAttack = 1000,
}
