using Orvane.Core;

namespace Orvane.VO;

/// <summary>A unit as it takes part in a special score attack: a copy of an owned one or a rented one, raised to the term's floor.</summary>
public partial class SpScoreAttackUnitVO : UnitVO
{
    private const int rentalIdStep = 10000;

    [NonSerialized]
    public WeaponVO? rentalWeapon;

    /// <summary>The weapon slots that the unit had before it was raised.</summary>
    public int original_max_weapon_count;

    private bool isRental;

    public SpScoreAttackUnitVO() { }

    /// <param name="raisingStatusMaster">The floor; without it the unit stays as it is.</param>
    /// <param name="unit">The owned unit to copy.</param>
    /// <param name="unitMaster">The unit to rent.</param>
    /// <param name="isUpdate">Whether the copy replaces an earlier one.</param>
    public SpScoreAttackUnitVO(RaisingStatusMasterVO? raisingStatusMaster, UnitVO? unit, UnitMasterVO? unitMaster, bool isUpdate)
    {
        if (unit is null && unitMaster is null)
            return;
        if (unit is not null)
            CopyFrom(unit, isUpdate);
        if (unitMaster is not null)
            RentFrom(unitMaster);
        if (raisingStatusMaster is not null)
            RaiseStatus(raisingStatusMaster);
    }

    public bool IsRental => isRental;

    /// <summary>The weapon that the score attack lends to units of this role.</summary>
    public WeaponVO? RentalWeapon =>
        rentalWeapon ??= unitMaster.additional_roles is [var role, ..]
            ? App.core.RentalWepons.Find(weapon => weapon.master?.required_unit_additional_roles.Contains(role) == true)
            : null;

    /// <summary>The unit's own weapons, and a lent one in each slot that is left.</summary>
    public override List<WeaponVO> weaponsInfo
    {
        get
        {
            List<WeaponVO> weapons = [.. base.weaponsInfo];
            if (weapons.Count < max_weapon_count && RentalWeapon is { } lent)
                weapons.AddRange(Enumerable.Repeat(lent, max_weapon_count - weapons.Count));
            return weapons;
        }
    }

    private void CopyFrom(UnitVO unit, bool isUpdate)
    {
        id = unit.id;
        player_id = unit.player_id;
        unit_code = unit.unit_code;
        name = unit.name;
        rarity = unit.rarity;
        job_level = unit.job_level;
        exp = unit.exp;
        appearance_code = unit.appearance_code;
        enhancement_code = unit.enhancement_code;
        enhancement_id = unit.enhancement_id;
        attribute_kind = unit.attribute_kind;
        original_max_weapon_count =
            isUpdate && unit is SpScoreAttackUnitVO earlier ? earlier.original_max_weapon_count : unit.max_weapon_count;
        max_weapon_count = unit.max_weapon_count;
        foreach (var skill in unit.active_abilities)
            active_abilities.Add(new ActiveAbilityVO { active_ability_code = skill.active_ability_code, position = skill.position });
        foreach (var skill in unit.special_abilities)
            special_abilities.Add(new ActiveAbilityVO { active_ability_code = skill.special_ability_code });
        drop_bonus_level = unit.drop_bonus_level;
        favorited = unit.favorited;
        grade = unit.grade;
        unlocked_active_ability_positions = unit.unlocked_active_ability_positions;
        present_count = unit.present_count;
        empty_flg = unit.empty_flg;
        break_num = unit.break_num;
        created_at = unit.created_at;
        isRental = false;
    }

    private void RentFrom(UnitMasterVO master)
    {
        id = (App.core.spScoreAttackUnitVOs ?? []).Select(unit => unit.id).DefaultIfEmpty().Max() + rentalIdStep;
        player_id = App.core.playerVO.id;
        unit_code = master.code;
        name = master.name;
        rarity = master.rarity;
        attribute_kind = master.attribute_kind;
        job_level = 1;
        exp = 1;
        appearance_code = 0;
        enhancement_code = "";
        enhancement_id = 1;
        original_max_weapon_count = 0;
        max_weapon_count = 0;
        foreach (var code in master.initial_active_ability_codes)
            active_abilities.Add(new ActiveAbilityVO { active_ability_code = code, position = active_abilities.Count + 1 });
        foreach (var code in master.initial_special_ability_codes)
            special_abilities.Add(new ActiveAbilityVO { active_ability_code = code });
        var specials = specialActiveAbilityMasterVOs;
        SetSpecialLevelGroupVO(
            new SpecialLevelGroupVO
            {
                unit_id = id,
                level = specials.Count > 0 ? 1 : 0,
                active_ability_group_codes = specials.ConvertAll(skill => skill.group_code),
            },
            upBeforeLevel: true
        );
        drop_bonus_level = 1;
        favorited = false;
        grade = 1;
        unlocked_active_ability_positions = [];
        present_count = 0;
        empty_flg = false;
        break_num = 0;
        created_at = "";
        isRental = true;
    }
}
