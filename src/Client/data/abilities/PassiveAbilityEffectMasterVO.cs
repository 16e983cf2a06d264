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
        HP_RATIO = 1,
        MP_RATIO = 2,
        OFFENSE_RATIO = 3,
        DEFENSE_RATIO = 4,
        MIND_RATIO = 5,
        AGILITY_RATIO = 6,
        DOUBLE = 11,
        CRITICAL = 12,
        COUNTER = 13,
        POISON_REGISTANCE = 21,
        STUN_REGISTANCE = 22,
        SILENCE_RESISTANCE = 23,
        HP_CONST = 41,
        MP_CONST = 42,
        OFFENSE_CONST = 43,
        DEFENSE_CONST = 44,
        MIND_CONST = 45,
        AGILITY_CONST = 46,
    }

    /// <summary>The kinds that do not depend on the unit's own numbers.</summary>
    public enum EFFECT_CONST_KINDS
    {
        DOUBLE = 11,
        CRITICAL = 12,
        COUNTER = 13,
        POISON_REGISTANCE = 21,
        STUN_REGISTANCE = 22,
        SILENCE_RESISTANCE = 23,
        HP_CONST = 41,
        MP_CONST = 42,
        OFFENSE_CONST = 43,
        DEFENSE_CONST = 44,
        MIND_CONST = 45,
        AGILITY_CONST = 46,
    }

    /// <summary>The name of the effect's kind; nothing for a kind that only battles know.</summary>
    public string? KindKey => Enum.GetName((EFFECT_KINDS)kind);

    public bool IsConstKind => Enum.IsDefined((EFFECT_CONST_KINDS)kind);

    /// <summary>What an effect of a constant kind adds: those on stats name it as an amount, the others as a ratio.</summary>
    public int ConstGain => kind >= (int)EFFECT_KINDS.HP_CONST ? amount : ratio;
}
