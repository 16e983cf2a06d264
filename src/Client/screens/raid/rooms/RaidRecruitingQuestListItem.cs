using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Raid;

/// <summary>A room that looks for people, with what it asks of them.</summary>
public sealed class RaidRecruitingQuestListItem : RoomListItem
{
    public override void UpdateContent(RaidMatchingListItemData itemData)
    {
        base.UpdateContent(itemData);
        var room = itemData.matchingVO;
        _enemyAttrIcon.Set(room.enemyUnitMasterVO.attribute_kind);
        _beginnerBonusBanner.Active = room.isBeginnerBonus;
        _requireItemIcon.DrawWhenLoaded(RequiredItem.asset_bundle_icon_path);
        ShowHeld();
    }

    public override void OnClick()
    {
        if (!MayEnter)
            return;
        if (_data!.matchingVO.raidMasterVO.CanPayAsMember)
            _data.onClick();
        else
            ShortMessage.Show($"参加に必要なアイテム「{RequiredItem.name}」が不足しています");
    }

    /// <summary>What it takes may come from a window that lies over the list.</summary>
    protected override void OnUpdate()
    {
        if (_data is not null && RequiredItem.have_num != shownHeld)
            ShowHeld();
    }

    [Bound]
    private AttrIcon _enemyAttrIcon = null!;

    [Bound]
    private Label _requireItemText = null!;

    [Bound]
    private Image _requireItemIcon = null!;

    [Bound]
    private Node _beginnerBonusBanner = null!;

    private int shownHeld;

    private void ShowHeld()
    {
        shownHeld = RequiredItem.have_num;
        _requireItemText.Text = HeldAmount.Text(shownHeld, _data!.matchingVO.raidMasterVO.member_required_item_num);
    }

    private ItemMasterVO RequiredItem => MasterVO.Instance.ItemMasterDic[_data!.matchingVO.raidMasterVO.member_required_item_code];
}

/// <summary>The rooms that look for people, in the order in which they were announced.</summary>
public sealed class RaidRecruitingQuestListScrollView : TableViewController<RaidMatchingListItemData>;
