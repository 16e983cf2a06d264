using Orvane.Core;

namespace Orvane.VO;

public partial class UnitVO
{
    // What the weapons do for a skill group, by its code.
    private readonly Dictionary<string, float> lpDic = [];
    private readonly Dictionary<string, float> mpDic = [];
    private readonly Dictionary<string, float> recDic = [];

    /// <summary>The weapons that the unit wears.</summary>
    public virtual List<WeaponVO> weaponsInfo =>
        !isOwn && weapons_info_for_matching is { } brought ? brought : App.core.playerVO.weapons.FindAll(weapon => weapon.unit_id == id);

    public List<WeaponVO> weaponVOs => weaponsInfo;

    /// <summary>Whether the weapon is made for units like this one, whatever skills it asks for.</summary>
    public bool AbleToEquipWeaponExceptAbility(WeaponMasterVO? weaponMaster)
    {
        if (weaponMaster is null)
            return false;
        var unit = unitMaster;
        return Allows(weaponMaster.required_unit_attribute_kinds, unit.attribute_kind)
            && Allows(weaponMaster.required_unit_kinds, unit.kind)
            && (
                weaponMaster.required_unit_additional_roles.Count == 0
                || weaponMaster.required_unit_additional_roles.Exists(unit.additional_roles.Contains)
            )
            && (weaponMaster.required_group <= 0 || weaponMaster.required_group == unit.group)
            && Allows(weaponMaster.required_name_group, unit.name_group)
            && (
                string.IsNullOrEmpty(weaponMaster.required_unit_code)
                // Mere material is made for nobody. It has no values either, and is refused over that.
                || weaponMaster.isOnlyProduceItem
                || weaponMaster.required_unit_code == unit_code
            );
    }

    public bool AbleToEquipWeapon(WeaponVO weapon)
    {
        if (
            weapon.master is not { } master
            || !AbleToEquipWeaponExceptAbility(master)
            || !MasterVO.Instance.WeaponAttributeMasterDic.TryGetValue(master.weapon_attribute_group_code ?? "", out var levels)
        )
            return false;
        var groups = levels[weapon.level].required_active_ability_codes;
        return groups.Count == 0 || active_abilities.Exists(skill => groups.Contains(MasterOf(skill).group_code));
    }

    /// <summary>Whether a weapon that the unit wears has a special bonus in the quest.</summary>
    public bool is_equip_special_weapon(QuestMasterVO? questMaster) =>
        weaponsInfo.Exists(weapon => weapon.master?.isHaveSpecialBonus(questMaster) == true);

    /// <summary>Factor on the special points that skills of the group gain.</summary>
    public float GetLPBonusRatio(string groupCode) => BonusRatio(lpDic, groupCode, weapon => weapon.special_point_bonus_ratio, 1000f);

    /// <summary>Factor on the MP that skills of the group cost.</summary>
    public float GetMPBonusRatio(string groupCode) => BonusRatio(mpDic, groupCode, weapon => weapon.mp_bonus_ratio, -1000f);

    /// <summary>Factor on the recast time of the group's skills.</summary>
    public float GetRecBonusRatio(string groupCode) => BonusRatio(recDic, groupCode, weapon => weapon.recast_bonus_ratio, -1000f);

    private float BonusRatio(Dictionary<string, float> known, string groupCode, Func<WeaponVO, float> bonus, float divisor)
    {
        if (!known.TryGetValue(groupCode, out var ratio))
            known.Add(groupCode, ratio = 1 + BestBonus(groupCode, bonus) / divisor);
        return ratio;
    }

    // A method of its own: in the look-up above, which battles do in every frame, the closure would be allocated each time.
    private float BestBonus(string groupCode, Func<WeaponVO, float> bonus) =>
        weaponsInfo
            .Where(weapon => weapon.master?.required_active_ability_codes.Contains(groupCode) == true)
            .Select(bonus)
            .DefaultIfEmpty()
            .Max();

    private static bool Allows<T>(List<T> required, T value) => required.Count == 0 || required.Contains(value);
}
