using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.WeaponList;

/// <summary>Which weapons lists show. All of them share the player's last choice: at most one of each kind of condition.</summary>
public sealed partial class WeaponFilterBalloon : FilterBalloon
{
    public static readonly int[] rarityList = [1, 2, 3, 4];

    /// <summary>For anybody, for one fighter alone, and mere material.</summary>
    public static readonly string[] categoryList = ["", WeaponMasterVO.REQUIRED_UNIT_CODE, WeaponMasterVO.POWER_UP_MATERIAL_UNIT_CODE];

    public static readonly string[] otherList = ["特殊効果"];

    public void Initialize(Action onChangeFilter, Action? beforeShow = null)
    {
        _onChangeFilter = onChangeFilter;
        _beforeShow = beforeShow;
        // What other versions of the game have stored.
        Chosen.weapon_kind ??= "";
        Chosen.weapon_others.RemoveAll(static other => !otherList.Contains(other));
        UpdateFilterIcons();
        Wire(
            _attributeFilterToggleParent,
            AttributeList,
            value => value == Chosen.unit_attribute_kind,
            (value, on) => UpdateCurrentAttribute(on ? value : 0)
        );
        Wire(
            _weaponFilterToggleParent,
            weaponList,
            value => value == Chosen.weapon_kind,
            (value, on) => UpdateCurrentWeapon(on ? value : "")
        );
        Wire(
            _rarityFilterToggleParent,
            rarityList,
            value => value == Chosen.weapon_rarity,
            (value, on) => UpdateCurrentRarity(on ? value : 0)
        );
        Wire(
            _categoryFilterToggleParent,
            categoryList,
            value => value == Chosen.category,
            (value, on) => UpdateCurrentCategory(on ? value : null)
        );
        Wire(
            _positionFilterToggleParent,
            PositionList,
            value => value == Chosen.unit_position,
            (value, on) => UpdateCurrentPosition(on ? value : 0)
        );
        Wire(_otherFilterToggleParent, otherList, Chosen.weapon_others.Contains, UpdateCurrentOther);
    }

    public void UpdateCurrentRarity(int rarity) => Change(() => Chosen.weapon_rarity = rarity);

    public void UpdateCurrentWeapon(string kind) => Change(() => Chosen.weapon_kind = kind);

    /// <summary>Null for no condition; the empty text asks for weapons that anybody may carry.</summary>
    public void UpdateCurrentCategory(string? category) => Change(() => Chosen.category = category);

    public void UpdateCurrentAttribute(int attribute) => Change(() => Chosen.unit_attribute_kind = attribute);

    public void UpdateCurrentPosition(int position) => Change(() => Chosen.unit_position = position);

    public void UpdateCurrentOther(string name, bool isOn) =>
        Change(() =>
        {
            Chosen.weapon_others.Remove(name);
            if (isOn)
                Chosen.weapon_others.Add(name);
        });

    [Bound(Below = true)]
    private Node _categoryFilterToggleParent = null!,
        _otherFilterToggleParent = null!;

    private static FilterStatus Chosen => FilterStatus.Instance;
}
