/*
 * Shows one fighter as a row: icon, level, power without equipment, what equipment adds, and the
 * places for weapons. Initialize fills the row and has AddPlace create the places; choosing one
 * leads to OnClickSettingWeaponIcon, which opens the weapon dialog and hands it onReturn. Places
 * are added without clearing the holder, so a refresh needs a new row, as EquipmentSetDialog
 * makes.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.WeaponSet;

namespace Scenes.Shared.UnitList;

/// <summary>A fighter with his weapons and what they are worth.</summary>
public sealed class EquipmentListItem : Component
{
    /// <param name="onReturn">A weapon has changed hands.</param>
    public void Initialize(UnitVO unit, bool isBeginnerBonus, Action onReturn)
    {
        var lent = unit as SpScoreAttackUnitVO;
        _unitIcon.UpdateContent(
            new IntegrationUnitListItemData
            {
                unitVO = unit,
                situation = IntegrationUnitListItemData.eSITUATION.PartyEdit,
                isBeginnerBonus = isBeginnerBonus,
                isRental = lent is { IsRental: true },
            }
        );
        this.unit = unit;
        // The highest grade is the last index: a highest grade of 4 gives five places, 0 to 4.
        int places = MasterVO.Instance.enhancement_grade_masters.Max(static row => row.grade) + 1;
        for (int i = 0; i < places; i++)
            AddPlace(unit, lent, i, onReturn);
        int added = unit.power - unit.noEquipPower;
        _unitLevel.Text = $"Lv.{unit.job_level}";
        _unitPow.Write(unit.noEquipPower);
        _unitWeaponPow.Text = added > 0 ? $"(+{added})" : "";
    }

    /// <summary>Another weapon can be chosen for that place.</summary>
    public void OnClickSettingWeaponIcon(WeaponVO? weapon, int position, Action onReturn, WeaponVO? rentalWeapon)
    {
        var dialog = Dialogs.New<WeaponDialog>();
        dialog.Initialize(unit, weapon, position, onReturn, rentalWeapon);
        DialogManager.Open(dialog);
    }

    [Bound]
    private IntegrationUnitListItem _unitIcon = null!;

    [Bound]
    private Node _holder = null!;

    [Bound]
    private Label _unitLevel = null!,
        _unitPow = null!,
        _unitWeaponPow = null!;

    private UnitVO unit = null!;

    private void AddPlace(UnitVO unit, SpScoreAttackUnitVO? lent, int index, Action onReturn)
    {
        // Weapons number their places from 1, while the grade colour and the lock below count from
        // 0.
        int position = index + 1;
        var weapon = App.core.playerVO.weapons.Find(weapon => weapon.unit_id == unit.id && weapon.position == position);
        bool isOpen = unit.max_weapon_count >= position;
        // The player's own weapon goes first; the lent one fills only an open place where none was
        // found.
        if (weapon is null && isOpen)
            weapon = lent?.RentalWeapon;
        var place = Dialogs.New<SettingWeaponItem>(_holder);
        place.Initialize(
            chosen => OnClickSettingWeaponIcon(chosen, position, onReturn, lent?.RentalWeapon),
            (EnhancementGradeMasterVO.SOUL_GRADE_COLOR)index,
            index
        );
        // Places beyond the fighter's original count are open but locked: with an original 2 and a
        // maximum of 3, index 2 is locked. For an ordinary fighter the comparison is with null and
        // gives false.
        place.Set(weapon, isOpen, isLock: isOpen && index >= lent?.original_max_weapon_count, lent is { IsRental: true });
    }
}
