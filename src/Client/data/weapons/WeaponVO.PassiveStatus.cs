using Orvane.Core;
using Rules.Formulas;
using static Orvane.VO.PassiveAbilityEffectMasterVO;

namespace Orvane.VO;

public partial class WeaponVO
{
    /// <summary>
    /// The weapon's own numbers and those of its passives. Passives for certain units only are left to the unit,
    /// and so are ratios of the unit's numbers when no unit is given.
    /// </summary>
    public StatusVO PassiveStatusVO(UnitVO? unit)
    {
        var status = new StatusVO();
        foreach (var slot in weapon_passive_abilities)
            if (slot.currentPassiveAbilityMasterVO is { IsPassiveTargetNone: true } passive)
                foreach (var effect in passive.effects)
                    Add(effect, status, unit);
        if (weaponAttributeMasterVO is { } own)
            status.Sum(own);
        return status;
    }

    /// <summary>Makes the unit that carries the weapon work its status out anew.</summary>
    public void ResetPassiveStatusVO()
    {
        if (unit_id > 0)
            App.core.unitVOs.Find(unit => unit.id == unit_id)?.ResetStatusVO();
    }

    private static void Add(PassiveAbilityEffectMasterVO effect, StatusVO status, UnitVO? unit)
    {
        switch ((EFFECT_KINDS)effect.kind)
        {
            case EFFECT_KINDS.HP_RATIO when unit is not null:
                status.hp += StatusBonus.Passive(unit.noEquipstatusVO.hp, effect.ratio);
                break;
            case EFFECT_KINDS.MP_RATIO when unit is not null:
                status.mp += StatusBonus.Passive(unit.noEquipstatusVO.mp, effect.ratio);
                break;
            case EFFECT_KINDS.OFFENSE_RATIO when unit is not null:
                status.offense += StatusBonus.Passive(unit.noEquipstatusVO.offense, effect.ratio);
                break;
            case EFFECT_KINDS.DEFENSE_RATIO when unit is not null:
                status.defense += StatusBonus.Passive(unit.noEquipstatusVO.defense, effect.ratio);
                break;
            case EFFECT_KINDS.MIND_RATIO when unit is not null:
                status.mind += StatusBonus.Passive(unit.noEquipstatusVO.mind, effect.ratio);
                break;
            case EFFECT_KINDS.AGILITY_RATIO when unit is not null:
                status.agility += StatusBonus.Passive(unit.noEquipstatusVO.agility, effect.ratio);
                break;
            case EFFECT_KINDS.HP_CONST:
                status.hp += effect.amount;
                break;
            case EFFECT_KINDS.MP_CONST:
                status.mp += effect.amount;
                break;
            case EFFECT_KINDS.OFFENSE_CONST:
                status.offense += effect.amount;
                break;
            case EFFECT_KINDS.DEFENSE_CONST:
                status.defense += effect.amount;
                break;
            case EFFECT_KINDS.MIND_CONST:
                status.mind += effect.amount;
                break;
            case EFFECT_KINDS.AGILITY_CONST:
                status.agility += effect.amount;
                break;
            case EFFECT_KINDS.DOUBLE:
                status.double_ratio += effect.ratio;
                break;
            case EFFECT_KINDS.CRITICAL:
                status.critical_ratio += effect.ratio;
                break;
            case EFFECT_KINDS.COUNTER:
                status.counter_ratio += effect.ratio;
                break;
            case EFFECT_KINDS.POISON_REGISTANCE:
                status.poison_resistance_ratio += effect.ratio;
                break;
            case EFFECT_KINDS.STUN_REGISTANCE:
                status.stun_resistance_ratio += effect.ratio;
                break;
            case EFFECT_KINDS.SILENCE_RESISTANCE:
                status.silence_resistance_ratio += effect.ratio;
                break;
        }
    }
}
