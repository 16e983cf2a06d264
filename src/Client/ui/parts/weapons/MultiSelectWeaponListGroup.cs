using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.WeaponList;

namespace Scenes.Shared;

/// <summary>A row of a list in which several weapons can be picked.</summary>
public class MultiSelectWeaponListItemData : WeaponListItemData
{
    public Action<WeaponVO>? onClick;

    /// <summary>The weapon's place among the picked ones, from 1; 0 when it is not picked.</summary>
    public int selectedIndex;
}

/// <summary>A list in which weapons are picked in an order: to feed them to another, or to sell them.</summary>
public abstract class MultiSelectWeaponListGroup<T> : WeaponListGroup<T>
    where T : MultiSelectWeaponListItemData, new()
{
    /// <summary>What <see cref="AutoSelectWeapons"/> looks for.</summary>
    public const int SELECT_PRODUCE_MATERIAL = 1;
    public const int SELL_WEAPON = 2;

    /// <summary>The weapon that is being fed would reach its highest level: it takes no more.</summary>
    public bool isWeaponLevelMax { get; set; }

    public void InitListData(List<WeaponVO> listWeaponVOs)
    {
        selectedWeaponVOs = [];
        Initialize(listWeaponVOs);
        UpdateDatas();
    }

    public override List<T> CreateWeaponListItemData()
    {
        var rows = base.CreateWeaponListItemData();
        foreach (var row in rows)
        {
            row.onClick = OnClickWeaponListItem;
            row.selectedIndex = selectedWeaponVOs.FindIndex(picked => picked.id == row.weaponVO!.id) + 1;
        }
        return rows;
    }

    public override void UpdateScrollView(List<T> listItemDatas)
    {
        currentDatas = listItemDatas;
        _notHaveGO.Show(listItemDatas.Count == 0);
    }

    public virtual void OnClickWeaponListItem(WeaponVO weaponVO)
    {
        int place = selectedWeaponVOs.FindIndex(picked => picked.id == weaponVO.id);
        if (place >= 0)
        {
            selectedWeaponVOs.RemoveAt(place);
        }
        else if (isWeaponLevelMax)
        {
            ShortMessage.Show("これ以上強化できません");
            return;
        }
        else
        {
            selectedWeaponVOs.Add(weaponVO);
        }
        UpdateDatas();
    }

    /// <summary>The picked weapons that the filter shows, in the list's order.</summary>
    public List<WeaponVO> SelectedWeaponCodes() => [.. currentDatas.Where(row => row.selectedIndex > 0).Select(row => row.weaponVO!)];

    /// <summary>The picked weapons and all others that nobody would miss.</summary>
    public List<WeaponVO> AutoSelectWeapons(int operationType)
    {
        var picked = SelectedWeaponCodes();
        return [.. picked, .. SortedWeaponList().Where(weapon => !picked.Contains(weapon) && IsSpare(weapon, operationType))];
    }

    public void OnClickAutoSelectButton(List<WeaponVO> weapons)
    {
        selectedWeaponVOs = weapons;
        UpdateDatas();
    }

    /// <summary>Tells that there are no weapons, or none that the filter shows.</summary>
    [Bound(Optional = true)]
    private Node? _notHaveGO;

    private List<T> currentDatas = [];
    private List<WeaponVO> selectedWeaponVOs = [];

    private static bool IsSpare(WeaponVO weapon, int operationType) =>
        weapon is { favorited: false, HasLockedPassive: false, level: 1, exp: 0, unit_id: < 1 }
        && operationType switch
        {
            // Nobody is asked again before it is melted, as before a sale.
            SELECT_PRODUCE_MATERIAL => !weapon.is_set_presets,
            SELL_WEAPON => weapon.master is { rarity: <= 1, isOnlyProduceItem: false },
            _ => false,
        };
}
