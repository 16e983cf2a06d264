using static BattleServer.PassiveAbilityConst;

namespace Rules.Protocol;

/// <summary>Which number of a fighter a passive ability raises for good. Battles know further kinds, which work only there.</summary>
public enum PassiveKind
{
    // By a share of his own.
    HpShare = (int)EFFECT_KINDS.hp_ratio,
    MpShare = (int)EFFECT_KINDS.mp_ratio,
    OffenseShare = (int)EFFECT_KINDS.offense,
    DefenseShare = (int)EFFECT_KINDS.defense,
    MindShare = (int)EFFECT_KINDS.mind,
    AgilityShare = (int)EFFECT_KINDS.agility,

    // A chance.
    Double = (int)EFFECT_KINDS.@double,
    Critical = (int)EFFECT_KINDS.critical,
    Counter = (int)EFFECT_KINDS.counter,
    PoisonResistance = (int)EFFECT_KINDS.poison_resist,
    StunResistance = (int)EFFECT_KINDS.stun_resist,
    SilenceResistance = (int)EFFECT_KINDS.silence_resist,

    // By an amount.
    HpAmount = 41,
    MpAmount = 42,
    OffenseAmount = 43,
    DefenseAmount = 44,
    MindAmount = 45,
    AgilityAmount = 46,
}
