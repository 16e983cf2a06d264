using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using ATTR = Orvane.VO.GameInfoVO.ATTR;
using POSITION_TYPE = Orvane.VO.UnitMasterVO.POSITION_TYPE;

namespace Scenes.Shared.WeaponList;

/// <summary>Which weapons lists show. All of them share the player's last choice: at most one of each kind of condition.</summary>
public sealed partial class WeaponFilterBalloon : Balloon
{
    public static readonly int[] rarityList = [1, 2, 3, 4];
    public static readonly string[] weaponList = ["01", "02", "03", "11", "12", "13", "21", "22", "23", "31", "32", "41", "42"];

    /// <summary>For anybody, for one fighter alone, and mere material.</summary>
    public static readonly string[] categoryList = ["", WeaponMasterVO.REQUIRED_UNIT_CODE, WeaponMasterVO.POWER_UP_MATERIAL_UNIT_CODE];

    public static readonly int[] AttributeList =
    [
        (int)ATTR.FIRE,
        (int)ATTR.WATER,
        (int)ATTR.WIND,
        (int)ATTR.HOLY,
        (int)ATTR.CURSE,
        (int)ATTR.HEAVEN,
        (int)ATTR.HELL,
    ];

    public static readonly int[] PositionList = [(int)POSITION_TYPE.FRONT, (int)POSITION_TYPE.MIDDLE, (int)POSITION_TYPE.REAR];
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

    public void DisableGroupFilter(int groupCode) =>
        ShortMessage.Show(UnitMasterVO.groupLabelDic[groupCode] + "勢力は使用が制限されています");

    [Bound(Below = true)]
    private Node _rarityFilterToggleParent = null!,
        _weaponFilterToggleParent = null!,
        _categoryFilterToggleParent = null!,
        _attributeFilterToggleParent = null!,
        _positionFilterToggleParent = null!,
        _otherFilterToggleParent = null!;

    private Action? _onChangeFilter;

    private static FilterStatus Chosen => FilterStatus.Instance;

    private void Change(Action choose)
    {
        if (!isShowWindow)
            return;
        choose();
        _onChangeFilter?.Invoke();
        UpdateFilterIcons();
        Chosen.Save();
    }
}
