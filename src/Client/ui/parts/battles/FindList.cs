using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>What a battle can bring, or a word that there is nothing. A tap tells more about a thing.</summary>
public sealed class FindList : Component
{
    /// <summary>What stands there while the list is empty.</summary>
    public string Nothing
    {
        set => _nothing.Text = value;
    }

    public bool IsEmpty => _view.Content.ChildCount == 0;

    /// <param name="tellsWhenEmpty">Not where money comes in any case.</param>
    public void Clear(bool tellsWhenEmpty = true)
    {
        _view.Content.ClearChildren();
        _nothing.Node.Active = tellsWhenEmpty;
    }

    public void Add(string itemCode, int amount)
    {
        var icon = App.prefabs.itemIcon.Create<ItemIcon>(Place());
        icon.Initialize(itemCode, _iconSize, amount);
        icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(itemCode));
    }

    /// <summary>What everybody gets who has fought there.</summary>
    public void AddCertain(string itemCode, int amount)
    {
        var icon = Dialogs.New<DropItemIcon>(Place());
        icon.Initialize(itemCode, amount, AppCore.RATE_GUARANTEED, _iconSize);
        icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(itemCode));
    }

    /// <summary>Each item once for each way in which it drops, at its best chance.</summary>
    /// <param name="tellsHowMany">In place of how likely they are.</param>
    public void AddBest(IEnumerable<DropItem> drops, bool tellsHowMany = false)
    {
        foreach (var drop in DropItem.BestOf(drops))
        {
            var icon = Dialogs.New<DropItemIcon>(Place());
            icon.Initialize(drop, isDispItemNum: false, _iconSize, isShowDropCount: tellsHowMany);
            icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(drop.item_code));
        }
    }

    /// <summary>Each item once, without telling how many.</summary>
    /// <param name="sorted">In the order in which things are always listed, not in the given one.</param>
    public void AddKinds(IEnumerable<string> itemCodes, bool sorted = true)
    {
        var items = itemCodes.Distinct().Select(MasterVO.Instance.ItemMasterDic.GetValueOrDefault).OfType<ItemMasterVO>();
        foreach (var item in sorted ? items.OrderBy(static item => item.sort_order) : items)
            Add(item.code, 0);
    }

    public void AddUnit(string unitCode)
    {
        var icon = Stage.Assets.Template("templates/parts/FaceIcon").Create<SimpleUnitIcon>(Place());
        icon.Set(unitCode);
        icon.ListenToTaps(() => UnitInfoDialog.Show(MasterVO.Instance.UnitMasterDic[unitCode], notLearnInitSkill: true));
    }

    [Bound]
    private ScrollView _view = null!;

    [Bound]
    private Label _nothing = null!;

    [Bound]
    private float _iconSize = 74;

    /// <summary>Where one more belongs.</summary>
    private Node Place()
    {
        _nothing.Node.Active = false;
        return _view.Content;
    }
}
