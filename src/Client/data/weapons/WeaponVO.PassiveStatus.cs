using Orvane.Core;
using Rules.Formulas;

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

    /// <summary>Puts an effect into its slot, in place of what was there.</summary>
    public void SetPassive(WeaponPassiveAbilityVO effect)
    {
        weapon_passive_abilities.RemoveAll(slot => slot.position == effect.position);
        weapon_passive_abilities.Add(effect);
        ResetPassiveStatusVO();
    }

    /// <summary>Makes the unit that carries the weapon work its status out anew.</summary>
    public void ResetPassiveStatusVO()
    {
        if (UnitVO.FindBy(unit_id) is { } bearer)
            App.core.RefreshStatus(bearer);
    }

    private static void Add(PassiveAbilityEffectMasterVO effect, StatusVO status, UnitVO? unit)
    {
        if (StatusVO.ChangedBy(effect) is not var (number, _))
            return;
        if (effect.IsConstKind)
            number(status) += effect.ConstGain;
        else if (unit is not null)
            number(status) += StatusBonus.Passive(number(unit.noEquipstatusVO), effect.ratio);
    }
}
