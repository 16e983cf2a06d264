using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Garden.TrainingCamp;

/// <summary>Where the house may send people to tidy and to sleep.</summary>
public sealed class TrainingCampDialog : DialogBase
{
    /// <param name="updateBadgeCallback">Counts anew who is back.</param>
    /// <param name="changeColliderCallback">Lets the furniture of the room take taps, or keeps it from them.</param>
    public void Initialize(Action? updateBadgeCallback, Action<bool>? changeColliderCallback)
    {
        _headerText.Text = "合宿先一覧";
        _trainingCampListScrollView.CreateTrainingCampList(updateBadgeCallback, changeColliderCallback);
    }

    public override float modalAlpha => 0;

    [Bound]
    private Label _headerText = null!;

    [Bound]
    private TrainingCampListScrollView _trainingCampListScrollView = null!;
}

/// <summary>All camps that are open: first those where somebody is, then those that will close.</summary>
public sealed class TrainingCampListScrollView : TableViewController<TrainingCampListItemData>
{
    public Action? _updateBadgeCallback { get; private set; }

    /// <summary>No further party may leave.</summary>
    public bool _isMaxTrainingCampCount { get; private set; }

    /// <summary>Also to fill it anew: then the callbacks stay.</summary>
    public void CreateTrainingCampList(Action? updateBadgeCallback = null, Action<bool>? changeColliderCallback = null)
    {
        _updateBadgeCallback ??= updateBadgeCallback;
        this.changeColliderCallback ??= changeColliderCallback;
        var running = App.core.playerVO.progress_training_camp_parties;
        _isMaxTrainingCampCount = running.Count >= App.core.gameInfoVO.training_camp_party_max_count;
        Initialize([
            .. MasterVO
                .Instance.training_camp_masters.Select(camp => new TrainingCampListItemData(this)
                {
                    trainingCampMasterVO = camp,
                    trainingCampPartyVO = running.Find(party => party.training_camp_code == camp.code),
                })
                .Where(static row => row.isRunning || row.trainingCampMasterVO.IsAvailable())
                .OrderBy(static row => !row.isRunning)
                .ThenBy(static row => row.trainingCampPartyVO?.EndAt)
                .ThenBy(static row => !row.trainingCampMasterVO.IsLimited),
        ]);
    }

    /// <summary>Leads to the party that is there, or lets the player choose one.</summary>
    internal void Open(TrainingCampListItemData row)
    {
        if (row.trainingCampPartyVO is { } party)
        {
            var dialog = Dialogs.New<TrainingCampRunningDialog>();
            dialog.Initialize(party, _updateBadgeCallback, Refill, changeColliderCallback);
            DialogManager.Open(dialog);
        }
        else
        {
            var dialog = Dialogs.New<TrainingCampDetailDialog>();
            dialog.Initialize(row.trainingCampMasterVO, _updateBadgeCallback, Refill, changeColliderCallback);
            DialogManager.Open(dialog);
        }
    }

    private Action<bool>? changeColliderCallback;

    /// <summary>The dialog over it has closed, and this one perhaps with it.</summary>
    private void Refill()
    {
        if (this != null && Node.ActiveInTree)
            CreateTrainingCampList();
    }
}
