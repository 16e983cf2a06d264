using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.RewardItemList;

namespace Scenes.Garden.TrainingCamp;

/// <summary>A camp, and the party that is there.</summary>
/// <param name="list">The list in which it stands.</param>
public sealed class TrainingCampListItemData(TrainingCampListScrollView list)
{
    public required TrainingCampMasterVO trainingCampMasterVO;
    public TrainingCampPartyVO? trainingCampPartyVO;

    public bool isRunning => trainingCampPartyVO is not null;

    public TrainingCampListScrollView List => list;
}

/// <summary>A training camp's row: the place, how long it takes and what it may bring.</summary>
public sealed class TrainingCampListItem : TableViewCell<TrainingCampListItemData>
{
    public override void UpdateContent(TrainingCampListItemData itemData)
    {
        data = itemData;
        var camp = itemData.trainingCampMasterVO;
        // A party that is still there may have outstayed it: then its times are those of the next round.
        _endTimeBaseImageGameObject.Active = camp.IsLimited && camp.IsAvailable();
        if (camp.IsLimited)
            _endTimeText.Text = "あと" + LeftOf(camp.endAt - App.Now);
        _trainingCampBgImage.ShowWhenLoaded(camp.backGroundPath);
        _trainingCampNameText.Text = camp.name;
        _trainingCampLevelText.Text = $"合宿Lv.{camp.level}";
        _trainingCampTimeText.StopCountdownTimer();
        if (itemData.trainingCampPartyVO is { } party)
            _trainingCampTimeText.Initialize(party.EndAt, () => itemData.List._updateBadgeCallback?.Invoke());
        else
            _trainingCampTimeText.Node.Get<Label>()!.Text = camp.RequiredTime;
        _rewardItemGroupParent.ClearChildren();
        Dialogs.New<RewardItemGroup>().Initialize(camp.reward_item_masters, _rewardItemGroupParent, itemIconSize);
        _trainingCampButton.Interactable = itemData.isRunning || !itemData.List._isMaxTrainingCampCount;
        _trainingCampButtonText.Text = itemData.isRunning ? "合宿中" : "ここに出撃▶";
    }

    public void OnClickDecideButton() => data.List.Open(data);

    public void OnClickInactiveButton() => ShortMessage.Show("これ以上合宿に出撃できません");

    /// <summary>The days that have begun; within the last one the hours, and then the minutes.</summary>
    internal static string LeftOf(TimeSpan left) =>
        left.TotalDays > 1 ? $"{(int)(left.TotalDays + 1)}日"
        : left.TotalHours > 1 ? $"{(int)(left.TotalHours + 1)}時間"
        : $"{(int)(left.TotalMinutes + 1)}分";

    private const float itemIconSize = 50;

    [Bound]
    private Label _trainingCampNameText = null!,
        _endTimeText = null!,
        _trainingCampLevelText = null!,
        _trainingCampButtonText = null!;

    [Bound]
    private Node _endTimeBaseImageGameObject = null!,
        _rewardItemGroupParent = null!;

    [Bound]
    private TrainingCampCountdownTimer _trainingCampTimeText = null!;

    [Bound]
    private Image _trainingCampBgImage = null!;

    [Bound]
    private Button _trainingCampButton = null!;

    private TrainingCampListItemData data = null!;
}
