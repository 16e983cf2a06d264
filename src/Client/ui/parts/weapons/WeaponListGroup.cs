using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.WeaponList;

/// <summary>A row of a list of weapons.</summary>
public class WeaponListItemData
{
    public WeaponVO? weaponVO;

    /// <summary>The weapon that a screen marks.</summary>
    public int beforeWeaponId;

    /// <summary>The order of the list when the row was made: the row shows that value.</summary>
    public int sortType;
}

/// <summary>
/// The weapons of a list, filtered and sorted as the player likes. A screen derives its own and hands the rows to its list view.
/// </summary>
public abstract class WeaponListGroup<T> : Component
    where T : WeaponListItemData, new()
{
    public int beforeWeaponId { get; set; }

    /// <summary>Takes the weapons; <see cref="UpdateDatas"/> shows them.</summary>
    public void Initialize(List<WeaponVO> weaponVOs)
    {
        // One lies over the other.
        _weaponSortBalloon.Initialize(UpdateDatas, _weaponFilterBalloon.Hide);
        _weaponFilterBalloon.Initialize(UpdateDatas, _weaponSortBalloon.Hide);
        this.weaponVOs = weaponVOs;
    }

    public virtual List<T> CreateWeaponListItemData() =>
        showWeaponVOs.ConvertAll(weapon => new T
        {
            weaponVO = weapon,
            beforeWeaponId = beforeWeaponId,
            sortType = SortStatus.Instance.weapon_sort_type,
        });

    public virtual void UpdateDatas()
    {
        showWeaponVOs = _weaponSortBalloon.GetSortedList(_weaponFilterBalloon.GetFilteredList(weaponVOs));
        if (_alwaysFirstWeaponVO is not null)
            showWeaponVOs.Insert(0, _alwaysFirstWeaponVO);
        UpdateScrollView(CreateWeaponListItemData());
    }

    public abstract void UpdateScrollView(List<T> listItemDatas);

    public void Magic() => _weaponSortBalloon.Magic();

    /// <summary>The weapons as they are shown.</summary>
    public List<WeaponVO> SortedWeaponList() => showWeaponVOs;

    /// <summary>Stands first, whatever the filter and the order: a borrowed weapon.</summary>
    protected WeaponVO? _alwaysFirstWeaponVO;

    [Bound]
    protected WeaponSortBalloon _weaponSortBalloon = null!;

    [Bound]
    protected WeaponFilterBalloon _weaponFilterBalloon = null!;

    private List<WeaponVO> weaponVOs = [];
    private List<WeaponVO> showWeaponVOs = [];
}
