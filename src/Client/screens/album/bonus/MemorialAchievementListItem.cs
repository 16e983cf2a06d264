/*
 * Draws one goal of the collection as a cell of the achievement dialog's table. UpdateContent
 * stores the row's data before anything else, because the goal that the Set methods read comes
 * from it. Taking the reward hands the row's callback to the proxy, and through it the dialog
 * rebuilds its rows; the cell changes nothing by itself.
 */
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
        SetText();
        SetGauge();
        SetIconImage();
        SetCompleteDeta();
        SetImage();
    }

    public void CompleteButtonAction() => App.proxy.achievementProxy.Complete(goal.achievement!, data.updateListAction, is_memorial: true);

    /// <summary>Shows all goals of this row.</summary>
    public void OnClickDataParentButton()
    {
        var dialog = Dialogs.New<MemorialBonusInfoDialog>();
        dialog.Initialize(goal.group_code);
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

    private AchievementMasterVO goal => data.achievementMasterVO;

    private void SetText()
    {
        _achieveTitle.Text = goal.name;
        _achieveBonus.Text = goal.memorialCollectBonusStatusText;
        _countText.Text = $"{goal.current_kind_amount} / {goal.kind_amount}";
    }

    /// <summary>
    /// The cast comes before the division: 3 of 12 fills 0.25, where a division of whole numbers
    /// would give 0.
    /// </summary>
    private void SetGauge() => _gaugeImage.Fill = (float)goal.current_kind_amount / goal.kind_amount;

    private void SetIconImage()
    {
        // The first reward alone chooses the icon. Its kind code has to parse as a
        // STATUS_ICON_INDEX, or Enum.Parse throws, and the member's number is then the place in
        // _iconTextures.
        var status = Enum.Parse<MemorialCollectBonusData.STATUS_ICON_INDEX>(goal.reward_item_masters[0].GetItemMaster()!.kind_code);
        _iconImage.Picture = _iconTextures[(int)status];
    }

    /// <summary>
    /// Marker and button are on just while the reward waits. A completed goal loses both and turns
    /// grey in SetImage instead.
    /// </summary>
    private void SetCompleteDeta() =>
        _completeObj.Active = _completeButton.Interactable = goal.status == (int)AchievementVO.STATUS.ACHIEVED;

    /// <summary>
    /// White is set as well as grey, so a cell that gets another goal does not keep the colour of
    /// the one before.
    /// </summary>
    private void SetImage() => ChangeImagesColor(goal.status == (int)AchievementVO.STATUS.COMPLETED ? done : Colour.White);

    private void ChangeImagesColor(Colour colour) => _mainImage.Colour = _iconImage.Colour = _gaugeImage.Colour = colour;
}
