using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Garden.TrainingCamp;

/// <summary>Spends things that bring a party back earlier: at once while it is away, otherwise when it leaves.</summary>
public sealed class TrainingCampShortenedDialog : DialogBase
{
    /// <summary>What shortens a camp.</summary>
    public static ItemMasterVO TimeSavingItem =>
        MasterVO.Instance.item_masters.Find(static item => item.kind == (int)ItemMasterVO.ITEM_KIND.TRAINING_CAMP_TIME_SAVING)!;

    /// <summary>What is left of a time when so many of them are spent.</summary>
    public static TimeSpan After(TimeSpan time, int useNum) =>
        time - useNum * EachSaves is var left && left > TimeSpan.Zero ? left : TimeSpan.Zero;

    /// <param name="updateItemNumAndTimeCallBack">Before they leave: gets how many are to be spent, and the time that is left as a text.</param>
    /// <param name="trainingCampPartyVO">None before they leave.</param>
    /// <param name="runningDecideCallback">While they are away: runs when they will be back earlier.</param>
    public void Initialize(
        Action<int, string>? updateItemNumAndTimeCallBack,
        TrainingCampPartyVO? trainingCampPartyVO,
        TrainingCampMasterVO trainingCampMasterVO,
        bool isRunning,
        Action? updateBadgeCallback,
        Action? runningDecideCallback
    )
    {
        (this.trainingCampPartyVO, this.trainingCampMasterVO, this.isRunning) = (trainingCampPartyVO, trainingCampMasterVO, isRunning);
        (this.updateItemNumAndTimeCallBack, this.updateBadgeCallback, this.runningDecideCallback) = (
            updateItemNumAndTimeCallBack,
            updateBadgeCallback,
            runningDecideCallback
        );
        var item = TimeSavingItem;
        _timeSavingImage.SetItemIcon(item);
        _headerText.Text = item.name;
        _descriptionText.Text = item.name + "を使用して、\n合宿時間を短縮します";
        _maxNumText.Text = item.have_num.NumberWithDelimiter();
        SetMaxNum(isRunning ? trainingCampPartyVO!.EndAt - App.Now : FullTime);
        _amount.Initialize(maxNum, UpdateDialogInfo);
        // Not before there is an amount that it could lower.
        if (isRunning)
            _beforeTimeText.Initialize(trainingCampPartyVO!.EndAt, null, UpdateMaxNum);
        else
            _beforeTimeText.Node.Get<Label>()!.Text = trainingCampMasterVO.RequiredTime;
    }

    public override float modalAlpha => 0;

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened)
            return;
        int useNum = _amount.Amount;
        if (isRunning)
            App.proxy.trainingCampProxy.ShortenedTrainingCamp(trainingCampPartyVO!.id, TimeSavingItem.code, useNum, () =>
            {
                runningDecideCallback?.Invoke();
                updateBadgeCallback?.Invoke();
            });
        else
            updateItemNumAndTimeCallBack?.Invoke(useNum, _afterTimeText.Node.Get<Label>()!.Text);
        Close();
    }

    public void OnClickInactiveDecideButton() =>
        ShortMessage.Show(TimeSavingItem.have_num > 0 ? "この合宿は完了済みです" : TimeSavingItem.name + "を所持していません");

    public void OnClickReturnButton() => Close();

    [Bound]
    private Label _headerText = null!,
        _descriptionText = null!,
        _maxNumText = null!;

    [Bound]
    private ItemIconBase _timeSavingImage = null!;

    [Bound]
    private Button _decideButton = null!;

    [Bound]
    private TrainingCampCountdownTimer _beforeTimeText = null!,
        _afterTimeText = null!;

    [Bound]
    private AmountPicker _amount = null!;

    private TrainingCampPartyVO? trainingCampPartyVO;
    private TrainingCampMasterVO trainingCampMasterVO = null!;
    private bool isRunning;

    /// <summary>More would save nothing, or are not there.</summary>
    private int maxNum;
    private Action<int, string>? updateItemNumAndTimeCallBack;
    private Action? updateBadgeCallback;
    private Action? runningDecideCallback;

    private static TimeSpan EachSaves => TimeSpan.FromMinutes(TimeSavingItem.kind_num);

    private TimeSpan FullTime => TimeSpan.FromHours(trainingCampMasterVO.required_hour);

    /// <summary>Only whole seconds count, as the clock shows them: for the last one nothing is spent any more.</summary>
    private void SetMaxNum(TimeSpan left) =>
        maxNum = Math.Min(
            (int)Math.Ceiling(Math.Max(0, Math.Truncate(left.TotalSeconds)) / EachSaves.TotalSeconds),
            TimeSavingItem.have_num
        );

    private void UpdateMaxNum(TimeSpan left)
    {
        int before = maxNum;
        SetMaxNum(left);
        if (maxNum == before)
            return;
        int chosen = _amount.Amount;
        _amount.Initialize(maxNum, UpdateDialogInfo);
        _amount.Choose(Math.Min(chosen, maxNum));
    }

    private void UpdateDialogInfo(int useNum)
    {
        SetTimer(useNum);
        _decideButton.Interactable = useNum > 0;
    }

    /// <summary>When they will be back.</summary>
    private void SetTimer(int useNum)
    {
        if (isRunning)
            _afterTimeText.Initialize(trainingCampPartyVO!.EndAt - useNum * EachSaves);
        else
            _afterTimeText.Node.Get<Label>()!.Text =
                After(FullTime, useNum) is var left && left > TimeSpan.Zero ? Countdown.Clock(left) : TrainingCampMasterVO.COMPLETE_TEXT;
    }
}
