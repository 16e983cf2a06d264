using Orvane.Core;
using Rules.Formulas;

namespace Orvane.VO;

/// <remarks>
/// The statuses and powers are worked out at the first reading and kept: whoever changes the unit's growth, its weapons or the
/// memorial bonus calls <see cref="ResetStatusVO"/>. Callers must not change the statuses that they are given.
/// </remarks>
public partial class UnitVO
{
    private const double ratioPermille = 1000.0;

    private StatusVO? keptStatusVO;
    private StatusVO? keptNoEquipstatusVO;
    private StatusVO? keptBeginnerBuffStatusVO;
    private Dictionary<MemorialCollectBonusVO.STATUS, decimal>? memorialBonusDic;
    private int keptPower;
    private int keptNoEquipPower;
    private int keptBuffPower;

    /// <summary>The final status, with weapons and all bonuses.</summary>
    public StatusVO statusVO => keptStatusVO ??= WithEquipment(GrowthStatus(), weaponsInfo);

    /// <summary>What the unit has of itself: without weapons, passive abilities and memorial bonus.</summary>
    public StatusVO noEquipstatusVO => keptNoEquipstatusVO ??= GrowthStatus();

    /// <summary>The final status with the bonus that beginners enjoy.</summary>
    public StatusVO beginnerBuffStatusVO
    {
        get
        {
            if (keptBeginnerBuffStatusVO is null)
            {
                var status = new StatusVO();
                status.Sum(noEquipstatusVO);
                status.BeginnerBonusBuffSum();
                keptBeginnerBuffStatusVO = WithEquipment(status, weaponsInfo);
            }
            return keptBeginnerBuffStatusVO;
        }
    }

    /// <summary>The factors by which collected memorial cards raise the unit: its owner's.</summary>
    public Dictionary<MemorialCollectBonusVO.STATUS, decimal> MemorialBonusDic =>
        memorialBonusDic ??= (
            player_memorial_collect_bonus is { } owners && !isOwn ? owners : App.core.playerVO.memorial_collect_bonus
        ).TotalCollectBonusDic;

    public int power => keptPower != 0 ? keptPower : keptPower = CurrentMySetPower(statusVO);

    public int noEquipPower => keptNoEquipPower != 0 ? keptNoEquipPower : keptNoEquipPower = CurrentMySetPower(noEquipstatusVO);

    public int buffPower => keptBuffPower != 0 ? keptBuffPower : keptBuffPower = CurrentMySetPower(beginnerBuffStatusVO);

    public StatusVO GetStatusVO(bool noEquip) => noEquip ? noEquipstatusVO : statusVO;

    public int GetPower(bool noEquip) => noEquip ? noEquipPower : power;

    /// <summary>The final status that the unit would have with these weapons.</summary>
    public StatusVO StatusOfCurrentMySet(List<WeaponVO> currentMySetWeaponList) => WithEquipment(GrowthStatus(), currentMySetWeaponList);

    public int CurrentMySetPower(StatusVO currentStatus) =>
        UnitPower.Of(
            currentStatus.hp,
            currentStatus.mp,
            currentStatus.offense,
            currentStatus.defense,
            currentStatus.mind,
            currentStatus.agility
        );

    /// <summary>What the unit is worth as a supporter. The arguments do not enter: it brings its own agility and double ratio.</summary>
    public int supportPower(int agility, int double_ratio)
    {
        var lent = StatusVO.AdjustStatusForSupportUnit(this);
        return UnitPower.OfSupport(
            lent.hp,
            lent.mp,
            lent.mind,
            lent.agility,
            lent.physical_offence,
            lent.physical_defence,
            lent.double_ratio
        );
    }

    /// <summary>Adds what the passive abilities of a weapon bring this unit to the passive part of a status.</summary>
    public void AddPassiveUpStatus(WeaponVO weaponVO, StatusVO statusVO)
    {
        // Constant effects without a target are already in the weapon's own status, but only those of owned weapons.
        AddPassives(weaponVO.weapon_passive_abilities, statusVO, constantsCounted: true);
        AddPassives(weaponVO.weapon_passive_abilities_raid, statusVO, constantsCounted: false);
    }

    public void ResetStatusVO()
    {
        keptStatusVO = null;
        keptNoEquipstatusVO = null;
        keptBeginnerBuffStatusVO = null;
        memorialBonusDic = null;
        keptPower = 0;
        keptNoEquipPower = 0;
        keptBuffPower = 0;
        lpDic.Clear();
        mpDic.Clear();
        recDic.Clear();
    }

    private StatusVO GrowthStatus()
    {
        var (masters, unit) = (MasterVO.Instance, unitMaster);
        var status = new StatusVO();
        status.Sum(masters.UnitAttributeMasterDic[unit.unit_attribute_code]);
        status.Sum(masters.UnitLevelAttributeMasterDic[unit.unit_level_attribute_group_code][job_level]);
        status.Sum(masters.EnhancementAttributeMasterDic[unit.enhancement_attribute_group_code][enhancement_level]);
        status.Sum(masters.UnitGradeAttributeMasterDic[unit.unit_grade_attribute_group_code][grade]);
        return status;
    }

    private StatusVO WithEquipment(StatusVO status, List<WeaponVO> weapons)
    {
        // The memorial bonus multiplies what stands there when it is added: it must come before the weapons.
        status.MemorialBonusUpSum(MemorialBonusDic);
        foreach (var weapon in weapons)
        {
            // Asked without the unit, so that ratio effects count once: below, from the unit's own values.
            var ofWeapon = weapon.PassiveStatusVO(null);
            status.Sum(ofWeapon);
            status.WeaponSum(ofWeapon);
            AddPassiveUpStatus(weapon, status);
        }
        status.AddBonusStatus();
        return status;
    }

    private void AddPassives(List<WeaponPassiveAbilityVO> slots, StatusVO status, bool constantsCounted)
    {
        foreach (var slot in slots)
        {
            if (slot.currentPassiveAbilityMasterVO is not { } passive || !passive.IsPassiveTarget(this))
                continue;
            foreach (var effect in passive.effects)
                if (!(constantsCounted && passive.IsPassiveTargetNone && effect.IsConstKind))
                    AddPassive(effect, status);
        }
    }

    private void AddPassive(PassiveAbilityEffectMasterVO effect, StatusVO status)
    {
        if (StatusVO.ChangedBy(effect) is var (number, share))
            share(status) += effect.IsConstKind ? effect.ConstGain : number(noEquipstatusVO) * effect.ratio / ratioPermille;
    }
}
