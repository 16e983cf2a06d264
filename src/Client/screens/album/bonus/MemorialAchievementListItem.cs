using Orvane.Core;
using Orvane.Proxy;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <param name="updateListAction">Gets what was taken.</param>
public sealed record MemorialAchievementListItemData(
    AchievementMasterVO achievementMasterVO,
    Action<AchievementProxy.AchievementReward> updateListAction
);

public sealed class MemorialAchievementScrollView : TableViewController<MemorialAchievementListItemData>;

/// <summary>A goal of the collection: how far it is, and which number of all fighters it raises.</summary>
public sealed class MemorialAchievementListItem : TableViewCell<MemorialAchievementListItemData>
{
    public override void UpdateContent(MemorialAchievementListItemData itemData)
    {
        data = itemData;
        var goal = itemData.achievementMasterVO;
        _achieveTitle.Text = goal.name;
        _achieveBonus.Text = goal.memorialCollectBonusStatusText;
        _countText.Text = $"{goal.current_kind_amount} / {goal.kind_amount}";
        _gaugeImage.Fill = (float)goal.current_kind_amount / goal.kind_amount;
        var status = Enum.Parse<MemorialCollectBonusData.STATUS_ICON_INDEX>(goal.reward_item_masters[0].GetItemMaster()!.kind_code);
        _iconImage.Picture = _iconTextures[(int)status];
        bool canBeTaken = goal.status == (int)AchievementVO.STATUS.ACHIEVED;
        _completeObj.Active = canBeTaken;
        _completeButton.Interactable = canBeTaken;
        var colour = goal.status == (int)AchievementVO.STATUS.COMPLETED ? done : Colour.White;
        foreach (var image in (Image[])[_mainImage, _iconImage, _gaugeImage])
            image.Colour = colour;
    }

    public void CompleteButtonAction() =>
        App.proxy.achievementProxy.Complete(data.achievementMasterVO.achievement!, data.updateListAction, is_memorial: true);

    /// <summary>Shows all goals of this row.</summary>
    public void OnClickDataParentButton()
    {
        var dialog = Dialogs.New<MemorialBonusInfoDialog>();
        dialog.Initialize(data.achievementMasterVO.group_code);
        DialogManager.Open(dialog);
    }

    /// <summary>What has been had already.</summary>
    internal static readonly Colour done = new(0x80 / 255f, 0x80 / 255f, 0x85 / 255f);

    [Bound]
    private Image _mainImage = null!;

    [Bound]
    private Image _iconImage = null!,
        _gaugeImage = null!;

    [Bound]
    private Button _completeButton = null!;

    [Bound]
    private Label _achieveTitle = null!,
        _achieveBonus = null!,
        _countText = null!;

    [Bound]
    private Node _completeObj = null!;

    /// <summary>One for each status, in the order of their icons.</summary>
    [Bound]
    private List<Picture> _iconTextures = [];

    private MemorialAchievementListItemData data = null!;
}
