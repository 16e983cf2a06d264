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
        WireOne(_attributeFilterToggleParent, AttributeList, static () => Chosen.unit_attribute_kind, UpdateCurrentAttribute, none: 0);
        WireOne(_weaponFilterToggleParent, weaponList, static () => Chosen.weapon_kind, UpdateCurrentWeapon, none: "");
        WireOne(_rarityFilterToggleParent, rarityList, static () => Chosen.weapon_rarity, UpdateCurrentRarity, none: 0);
        WireOne(_categoryFilterToggleParent, categoryList, static () => Chosen.category, UpdateCurrentCategory, none: null);
        WireOne(_positionFilterToggleParent, PositionList, static () => Chosen.unit_position, UpdateCurrentPosition, none: 0);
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

    [Bound]
    private Node _categoryFilterToggleParent = null!,
        _otherFilterToggleParent = null!;

    /// <summary>A row of which one value at most is chosen.</summary>
    private void WireOne<T>(Node row, T[] options, Func<T> chosen, Action<T> choose, T none) =>
        Wire(row, options, value => Equals(value, chosen()), (value, on) => choose(on ? value : none));

    private static FilterStatus Chosen => FilterStatus.Instance;
}
