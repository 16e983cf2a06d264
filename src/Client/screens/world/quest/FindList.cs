/*
 * Fills a scroll view with tappable icons for items, drops and units, and keeps no list of its
 * own: the view's children are the only record, which IsEmpty counts and Clear removes.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>What a battle can bring. A tap tells more about a thing.</summary>
public sealed class FindList : Component
{
    public bool IsEmpty => _view.Content.ChildCount == 0;

    public void Clear() => _view.Content.ClearChildren();

    public void Add(string itemCode, int amount)
    {
        var icon = App.prefabs.itemIcon.Create<ItemIcon>(_view.Content);
        icon.Initialize(itemCode, _iconSize, amount);
        icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(itemCode));
    }

    /// <summary>
    /// The icon is told not to show a number, unlike that of an item added with its amount.
    /// </summary>
    public void Add(DropItem drop)
    {
        var icon = Dialogs.New<DropItemIcon>(_view.Content);
        icon.Initialize(drop, isDispItemNum: false, _iconSize);
        icon.ListenToTaps(() => DialogManager.OpenItemDetailDialog(drop.item_code));
    }

    /// <summary>
    /// The unit's master is looked up on the tap, not when the icon is made.
    /// </summary>
    public void AddUnit(string unitCode)
    {
        var icon = Stage.Assets.Template("templates/parts/FaceIcon").Create<SimpleUnitIcon>(_view.Content);
        icon.Set(unitCode);
        icon.ListenToTaps(() => UnitInfoDialog.Show(MasterVO.Instance.UnitMasterDic[unitCode], notLearnInitSkill: true));
    }

    [Bound]
    private ScrollView _view = null!;

    [Bound]
    private float _iconSize = 74;
}
