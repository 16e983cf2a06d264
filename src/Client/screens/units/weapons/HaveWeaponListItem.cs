using Scenes.Shared;
using Scenes.Shared.WeaponList;

namespace Scenes.Unit.List.HaveWeapon;

/// <summary>A weapon that the player has: who carries it, and whether the fighter could. Where nobody looks for one, material is dull.</summary>
public sealed class HaveWeaponListItem : WeaponListItem<HaveWeaponListItemData>
{
    public override void UpdateContent(HaveWeaponListItemData itemData)
    {
        base.UpdateContent(itemData);
        var weapon = itemData.weaponVO!;
        var unit = itemData.selectedUnitVO;
        bool isHis = weapon.unit_id == unit?.id;
        _selectCursor.Active = itemData.selected;
        _unitIconGO.Active = weapon.unit_id > 0 && !isHis;
        _equippingGO.Active = isHis || itemData.beforeWeaponId == weapon.id;
        _bookmarkGO.Active = weapon.favorited;
        // The ground with it, or a dark blade would be lost before it.
        _iconImage.Colour = _ground.Colour =
            (unit is null ? !weapon.master!.isOnlyProduceItem : unit.AbleToEquipWeapon(weapon)) ? Colour.White : WeaponInfoModule.Faded;
    }

    public void OnClick() => data!.onClick?.Invoke(data.weaponVO!);

    [Bound]
    private Node _selectCursor = null!,
        _unitIconGO = null!,
        _equippingGO = null!,
        _bookmarkGO = null!;

    [Bound]
    private Image _iconImage = null!,
        _ground = null!;
}
