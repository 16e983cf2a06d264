using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

// What lies on a page. Each icon tells more when it is tapped, and then the pages no longer turn by themselves.
public sealed partial class GetItemDialog
{
    /// <summary>Tells all about a thing that was received; about a weapon from a battle, what this very one is like.</summary>
    public static void ShowDetails(string itemCode, int weaponLv = 1) =>
        DialogManager.OpenItemDetailDialog(itemCode, createFirstModa: false, WeaponOf(itemCode), weaponLv);

    private const float iconSize = 96;
    private const int inRow = 4;
    private const float rowHeight = 140;

    /// <summary>Those of a full page of things. All fighters share one page: of many the last row is half seen, which tells that there are more.</summary>
    private const float rows = maxNumInPage / inRow;
    private const float mostRows = 2.5f;

    [Bound]
    private Label _text = null!,
        _subText = null!,
        _getItemLogoGO = null!,
        _getUnitLogoGO = null!;

    /// <summary>High enough for two rows.</summary>
    [Bound]
    private Node _window = null!;

    [Bound]
    private Node _itemIconParent = null!,
        _dots = null!;

    /// <summary>Tells that a tap leads on.</summary>
    [Bound]
    private Node _hint = null!;

    /// <summary>Hidden; each thing gets a copy, with its name below.</summary>
    [Bound]
    private Node _place = null!;

    /// <summary>Hidden; each page gets a copy.</summary>
    [Bound]
    private Toggle _dot = null!;

    private readonly List<Toggle> dots = [];

    /// <summary>That of a page with two rows; others are as much lower or higher.</summary>
    private float fullHeight;

    private void CreateDots(int pages)
    {
        for (int i = 0; pages > 1 && i < pages; i++)
        {
            var dot = _dot.Node.Copy(_dots);
            dot.Active = true;
            dots.Add(dot.Get<Toggle>()!);
        }
    }

    private void CreateItemList(List<int>? rewardWeaponLv)
    {
        BeginPage(_getItemLogoGO, _getUnitLogoGO, showItemVOs.Count());
        foreach (var (place, item) in showItemVOs.Index())
        {
            if (string.IsNullOrEmpty(item?.item_code))
                continue;
            int level = item.isBonusDrop ? 1 : rewardWeaponLv?.ElementAtOrDefault(place) ?? 1;
            AddIcon(item).ListenToTaps(() => OnClickItemIcon(item.item_code, level));
        }
    }

    private ItemIcon AddIcon(ItemVO item)
    {
        var weapon = WeaponOf(item.item_code);
        var place = AddPlace(MasterVO.Instance.ItemMasterDic[item.item_code].name);
        if (!item.isBonusDrop)
        {
            var icon = Dialogs.New<ItemIcon>(place);
            icon.Initialize(item.item_code, iconSize, item.num, weapon);
            return icon;
        }
        var drop = Dialogs.New<DropItemIcon>(place);
        drop.Initialize(item.item_code, item.num, dropRate: 0, iconSize, isBonusDrop: true, weapon);
        return drop;
    }

    /// <returns>Where its picture goes.</returns>
    private Node AddPlace(string name)
    {
        var place = _place.Copy(_itemIconParent);
        place.Active = true;
        place.GetBelow<Label>()!.Text = name;
        return place.Find("Icon")!;
    }

    private void CreateUnitList(List<UnitVO> units)
    {
        BeginPage(_getUnitLogoGO, _getItemLogoGO, units.Count);
        _text.Text = _text.Text.Replace("アイテム", "ユニット");
        foreach (var unit in units)
        {
            var icon = Dialogs.New<UnitIcon>(AddPlace(unit.unitMaster.name));
            icon.Initialize(unit, sortType: 0);
            icon.ListenToTaps(() => OnClickUnitIcon(unit));
        }
    }

    private void BeginPage(Label heading, Label otherHeading, int things)
    {
        _window.Height = fullHeight + (Math.Clamp((things + inRow - 1) / inRow, 1, mostRows) - rows) * rowHeight;
        heading.Node.Active = true;
        otherHeading.Node.Active = false;
        _itemIconParent.ClearChildren();
        for (int i = 0; i < dots.Count; i++)
            dots[i].IsOn = i == page;
    }

    private void OnClickItemIcon(string itemCode, int weaponLv)
    {
        turnsByItself = false;
        ShowDetails(itemCode, weaponLv);
    }

    private void OnClickUnitIcon(UnitVO unit)
    {
        turnsByItself = false;
        UnitInfoDialog.Show(unit);
    }

    /// <summary>The very weapon that the battle has brought.</summary>
    private static WeaponVO? WeaponOf(string itemCode) =>
        App
            .core.foughtBattleVO?.battleResultVO?.reward?.battleRewardItemVOs?.Find(item => item.reward_item?.item_code == itemCode)
            ?.reward_item.weapons?.FirstOrDefault();
}
