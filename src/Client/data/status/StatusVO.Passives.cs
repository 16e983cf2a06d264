/*
 * Leads from a passive effect's kind to two accessors, one for the plain number and one for its _p
 * share, which the caller applies to a status of his choice. The _RATIO and _CONST kinds of a
 * number give the same pair, so the caller must tell them apart himself when he works out the
 * amount. What is put into a share takes effect only when AddBonusStatus counts it in.
 */
using static Orvane.VO.PassiveAbilityEffectMasterVO;

namespace Orvane.VO;

public partial class StatusVO
{
    /// <summary>
    /// Returns the field itself, so that share(status) += 2.5 changes the status. It is the
    /// counterpart of Number for double fields, which keep fractions until the shares are counted
    /// in.
    /// </summary>
    internal delegate ref double Share(StatusVO status);

    /// <summary>The number that an effect of a passive ability raises, and the passives' share beside it; null for what only battles know.</summary>
    internal static (Number Plain, Share Passive)? ChangedBy(PassiveAbilityEffectMasterVO effect) =>
        (EFFECT_KINDS)effect.kind switch
        {
            EFFECT_KINDS.HP_RATIO or EFFECT_KINDS.HP_CONST => (static s => ref s.hp, static s => ref s.hp_p),
            EFFECT_KINDS.MP_RATIO or EFFECT_KINDS.MP_CONST => (static s => ref s.mp, static s => ref s.mp_p),
            EFFECT_KINDS.OFFENSE_RATIO or EFFECT_KINDS.OFFENSE_CONST => (static s => ref s.offense, static s => ref s.offense_p),
            EFFECT_KINDS.DEFENSE_RATIO or EFFECT_KINDS.DEFENSE_CONST => (static s => ref s.defense, static s => ref s.defense_p),
            EFFECT_KINDS.MIND_RATIO or EFFECT_KINDS.MIND_CONST => (static s => ref s.mind, static s => ref s.mind_p),
            EFFECT_KINDS.AGILITY_RATIO or EFFECT_KINDS.AGILITY_CONST => (static s => ref s.agility, static s => ref s.agility_p),
            EFFECT_KINDS.DOUBLE => (static s => ref s.double_ratio, static s => ref s.double_ratio_p),
            EFFECT_KINDS.CRITICAL => (static s => ref s.critical_ratio, static s => ref s.critical_ratio_p),
            EFFECT_KINDS.COUNTER => (static s => ref s.counter_ratio, static s => ref s.counter_ratio_p),
            EFFECT_KINDS.POISON_REGISTANCE => (static s => ref s.poison_resistance_ratio, static s => ref s.poison_resistance_ratio_p),
            EFFECT_KINDS.STUN_REGISTANCE => (static s => ref s.stun_resistance_ratio, static s => ref s.stun_resistance_ratio_p),
            EFFECT_KINDS.SILENCE_RESISTANCE => (static s => ref s.silence_resistance_ratio, static s => ref s.silence_resistance_ratio_p),
            _ => null,
        };
}
