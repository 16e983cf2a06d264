namespace Rules.Protocol;

/// <summary>Which number of a fighter a passive ability raises for good. Battles know further kinds, which work only there.</summary>
public enum PassiveKind
{
    // By a share of his own.
    HpShare = 1,
    MpShare = 2,
    OffenseShare = 3,
    DefenseShare = 4,
    MindShare = 5,
    AgilityShare = 6,

    // A chance.
    Double = 11,
    Critical = 12,
    Counter = 13,
    PoisonResistance = 21,
    StunResistance = 22,
    SilenceResistance = 23,

    // By an amount.
    HpAmount = 41,
    MpAmount = 42,
    OffenseAmount = 43,
    DefenseAmount = 44,
    MindAmount = 45,
    AgilityAmount = 46,
}
