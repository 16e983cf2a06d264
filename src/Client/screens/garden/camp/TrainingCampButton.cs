using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Garden.TrainingCamp;

/// <summary>Leads to the camps, and counts the parties that are back.</summary>
public sealed class TrainingCampButton : Component
{
    public void OnClickTrainingCampButton()
    {
        var dialog = Dialogs.New<TrainingCampDialog>();
        dialog.Initialize(
            () =>
            {
                if (this != null)
                    UpdateBadge();
            },
            isEnabled =>
            {
                if (_gardenManager != null)
                    _gardenManager.SetAllPolygonCollider2D(isEnabled);
            }
        );
        DialogManager.Open(dialog);
    }

    /// <summary>Counts now, and again whenever another party comes back.</summary>
    public void UpdateBadge()
    {
        StopRoutines();
        // Hidden it counts when it is shown again.
        if (Node.ActiveInTree)
            StartRoutine(CountThoseWhoAreBack());
    }

    protected override void OnEnabled() => UpdateBadge();

    [Bound]
    private GardenManager _gardenManager = null!;

    [Bound]
    private Node _badgeIcon = null!;

    [Bound]
    private Label _numberText = null!;

    private IEnumerator<Wait> CountThoseWhoAreBack()
    {
        while (true)
        {
            var parties = App.core.playerVO.progress_training_camp_parties.FindAll(static party =>
                party.status == (int)TrainingCampPartyVO.STATUS.RUNNING
            );
            int back = parties.Count(static party => party.EndAt <= App.Now);
            _badgeIcon.Active = back > 0;
            _numberText.Text = back.ToString();
            if (back == parties.Count)
                yield break;
            var next = parties.Where(static party => party.EndAt > App.Now).Min(static party => party.EndAt);
            // The game's own time stands still while it is in the background, and the camp goes on.
            yield return Wait.Until(() => next <= App.Now);
        }
    }
}
