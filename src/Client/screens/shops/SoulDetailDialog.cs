using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shop;

/// <summary>A material for souls, and the fighters whose next rank needs it.</summary>
public sealed class SoulDetailDialog : DialogBase
{
    public void Initialize(string itemCode)
    {
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        _itemName.Text = item.name;
        _owned.Text = item.have_num.NumberWithDelimiter();
        _itemIcon.Initialize(itemCode, ItemIconWrapper.BASE_SIZE, itemNum: 0);
        var units = App.core.unitVOs.FindAll(unit => NeedsNext(unit, itemCode));
        foreach (var unit in units)
            App.prefabs.unitIcon.Create<UnitIcon>(_units).Initialize(unit, sortType: 0);
        _nothing.Active = units.Count == 0;
    }

    /// <summary>Whether the fighter's next soul rank takes that item.</summary>
    public static bool NeedsNext(UnitVO unit, string itemCode) =>
        App.core.enhancementMasterDic.TryGetValue(unit.enhancement_code ?? "", out var current)
        && App.core.enhancementMasterDic.Values.Any(row =>
            row.unit_code == unit.unit_code && row.level == current.level + 1 && Takes(row, itemCode)
        );

    /// <summary>Whether any soul rank takes it. Some things of this kind are gifts.</summary>
    public static bool IsEverNeeded(string itemCode) => App.core.enhancementMasterDic.Values.Any(row => Takes(row, itemCode));

    public void OnClickConfirmButton() => Close();

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemName = null!,
        _owned = null!;

    [Bound]
    private Node _units = null!,
        _nothing = null!;

    private static bool Takes(EnhancementMasterVO row, string itemCode) =>
        row.required_item_masters.Exists(material => material.item_code == itemCode);
}
