using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.WeaponList;

namespace Scenes.Unit.List.HaveWeapon;

/// <summary>The player's weapons; for a fighter those first that he can carry. One of them is always selected.</summary>
public sealed class HaveWeaponListGroup : WeaponListGroup<HaveWeaponListItemData>
{
    /// <summary>Null before the first list, and where there is nothing to select.</summary>
    public WeaponVO? selectedWeaponVO { get; private set; }

    /// <param name="onSelectedWeapon">Null when the filter leaves nothing.</param>
    /// <param name="onSellWeapon">Leads to the sale; without it nothing is sold from here.</param>
    public void Initialize(Action<WeaponVO?> onSelectedWeapon, Action? onSellWeapon = null)
    {
        this.onSelectedWeapon = onSelectedWeapon;
        this.onSellWeapon = onSellWeapon;
        _sellIcon.Active = onSellWeapon is not null;
    }

    public void OnClickSellIcon() => onSellWeapon?.Invoke();

    /// <summary>The selected one stays so while the player works on it elsewhere.</summary>
    public void InitListData(List<WeaponVO> weapons) => InitListData(selectedWeaponVO, weapons);

    /// <summary>It may be gone: the next list selects its first one.</summary>
    public void RemoveSelectedWeapon() => selectedWeaponVO = null;

    public void UpdateSelectedWeaponVO(WeaponVO weapon) => selectedWeaponVO = weapon;

    /// <param name="rentalWeaponVO">Is lent to the fighter, and stands first.</param>
    /// <param name="unitVO">For whom a weapon is looked for, if for anybody.</param>
    /// <param name="wornWeaponVO">What is in his place now: one that is lent belongs to nobody, and is marked all the same.</param>
    public void InitListData(
        WeaponVO? selectedWeaponVO,
        List<WeaponVO> listWeaponVOs,
        UnitVO? unitVO = null,
        WeaponVO? rentalWeaponVO = null,
        WeaponVO? wornWeaponVO = null
    )
    {
        this.selectedWeaponVO = selectedWeaponVO;
        beforeWeaponId = wornWeaponVO is { IsRetal: true } lent ? lent.id : 0;
        _alwaysFirstWeaponVO = rentalWeaponVO ?? _alwaysFirstWeaponVO;
        this.unitVO = unitVO;
        Initialize(listWeaponVOs);
        UpdateDatas();
    }

    /// <summary>Makes the rows anew, as a new order of the list does.</summary>
    public void FromPartyMagic() => Magic();

    /// <summary>Scrolls back to the first row.</summary>
    public void ReturnToStart() => _scrollView.UpdateContents(fixPos: true);

    public override List<HaveWeaponListItemData> CreateWeaponListItemData()
    {
        var rows = base.CreateWeaponListItemData();
        if (unitVO is not null)
            rows = [.. rows.OrderByDescending(row => unitVO.AbleToEquipWeapon(row.weaponVO!))];
        selectedWeaponVO ??= rows.FirstOrDefault()?.weaponVO;
        onSelectedWeapon(selectedWeaponVO);
        foreach (var row in rows)
        {
            row.onClick = OnClickWeaponListItem;
            row.selectedUnitVO = unitVO;
            row.selected = row.weaponVO == selectedWeaponVO;
        }
        return rows;
    }

    public override void UpdateScrollView(List<HaveWeaponListItemData> listItemDatas)
    {
        _scrollView.Initialize(listItemDatas);
        _notHaveGO.Active = listItemDatas.Count == 0;
    }

    [Bound]
    private HaveWeaponScrollView _scrollView = null!;

    [Bound]
    private Node _notHaveGO = null!,
        _sellIcon = null!;

    private Action<WeaponVO?> onSelectedWeapon = null!;
    private Action? onSellWeapon;
    private UnitVO? unitVO;

    private void OnClickWeaponListItem(WeaponVO weapon)
    {
        selectedWeaponVO = weapon;
        UpdateDatas();
    }
}

/// <summary>A row of it.</summary>
public sealed class HaveWeaponListItemData : WeaponListItemData
{
    public Action<WeaponVO>? onClick;

    /// <summary>For whom a weapon is looked for.</summary>
    public UnitVO? selectedUnitVO;

    public bool selected;
}

/// <summary>The window's list.</summary>
public sealed class HaveWeaponScrollView : TableViewController<HaveWeaponListItemData>;
