using Rules.Protocol;

namespace Orvane.VO;

public class PassiveAbilityEffectMasterVO
{
    public List<int> target_actions;
    public List<int> condition_details;
    public int condition_kind;
    public int kind;

    /// <summary>Per mille.</summary>
    public int ratio;
    public int amount;
    public int passive_timer;

    public enum EFFECT_KINDS
    {
        HP_RATIO = (int)PassiveKind.HpShare,
        MP_RATIO = (int)PassiveKind.MpShare,
        OFFENSE_RATIO = (int)PassiveKind.OffenseShare,
        DEFENSE_RATIO = (int)PassiveKind.DefenseShare,
        MIND_RATIO = (int)PassiveKind.MindShare,
        AGILITY_RATIO = (int)PassiveKind.AgilityShare,
        DOUBLE = (int)PassiveKind.Double,
        CRITICAL = (int)PassiveKind.Critical,
        COUNTER = (int)PassiveKind.Counter,
        POISON_REGISTANCE = (int)PassiveKind.PoisonResistance,
        STUN_REGISTANCE = (int)PassiveKind.StunResistance,
        SILENCE_RESISTANCE = (int)PassiveKind.SilenceResistance,
        HP_CONST = (int)PassiveKind.HpAmount,
        MP_CONST = (int)PassiveKind.MpAmount,
        OFFENSE_CONST = (int)PassiveKind.OffenseAmount,
        DEFENSE_CONST = (int)PassiveKind.DefenseAmount,
        MIND_CONST = (int)PassiveKind.MindAmount,
        AGILITY_CONST = (int)PassiveKind.AgilityAmount,
    }

    /// <summary>The kinds that do not depend on the unit's own numbers.</summary>
    public enum EFFECT_CONST_KINDS
    {
        DOUBLE = (int)PassiveKind.Double,
        CRITICAL = (int)PassiveKind.Critical,
        COUNTER = (int)PassiveKind.Counter,
        POISON_REGISTANCE = (int)PassiveKind.PoisonResistance,
        STUN_REGISTANCE = (int)PassiveKind.StunResistance,
        SILENCE_RESISTANCE = (int)PassiveKind.SilenceResistance,
        HP_CONST = (int)PassiveKind.HpAmount,
        MP_CONST = (int)PassiveKind.MpAmount,
        OFFENSE_CONST = (int)PassiveKind.OffenseAmount,
        DEFENSE_CONST = (int)PassiveKind.DefenseAmount,
        MIND_CONST = (int)PassiveKind.MindAmount,
        AGILITY_CONST = (int)PassiveKind.AgilityAmount,
    }

    /// <summary>The name of the effect's kind; nothing for a kind that only battles know.</summary>
    public string? KindKey => Enum.GetName((EFFECT_KINDS)kind);

    public bool IsConstKind => Enum.IsDefined((EFFECT_CONST_KINDS)kind);

    /// <summary>What an effect of a constant kind adds: those on stats name it as an amount, the others as a ratio.</summary>
    public int ConstGain => kind >= (int)EFFECT_KINDS.HP_CONST ? amount : ratio;
}
