/*
 * Handles the three buttons that change or end a running camp. Shortening opens a dialog and then
 * restarts the clock; quitting asks first and then cancels on the server; completing plays an
 * effect, asks the server for the rewards and opens the result. Quit and complete close all
 * dialogs first, so their later steps rely only on the fields kept here and on the callbacks.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Scenes.Garden.TrainingCamp;

// The ways in which a camp ends: earlier, for nothing, or with all that it has brought.
public sealed partial class TrainingCampRunningDialog
{
    public void OnClickShortenedButton()
    {
        var dialog = Dialogs.New<TrainingCampShortenedDialog>();
        // The first argument is null because it serves only parties that have not left yet.
        dialog.Initialize(null, trainingCampPartyVO, trainingCampMasterVO, isRunning: true, updateBadgeCallback, () =>
        {
            // The answer may come when this dialog is already gone, and then there is no clock to
            // restart.
            if (this != null)
                CountDown();
        });
        DialogManager.Open(dialog);
    }

    public void OnClickQuitButton() =>
        DialogManager.Open(
            YesNoDialog.Build(
                "確認",
                "中止するとドロップ報酬は獲得できず、\n既に使用したアイテムは返還されません。\n合宿を中止してもよろしいですか？",
                Quit,
                null,
                "決定",
                "戻る"
            )
        );

    /// <summary>The party strikes once more; meanwhile the server says what it has brought.</summary>
    public void OnClickCompleteButton()
    {
        // The furniture stays untappable through effect, request and result; both the failure
        // branch and the end of the result must release it.
        changeColliderCallback?.Invoke(false);
        DialogManager.CloseAll();
        var effect = Dialogs.New<SpeedTicketEffectScreen>();
        // If none of the party can be found among the player's units, the favourite one stands in.
        effect.InitializeEventTower(
            Leader?.unit_code ?? App.core.playerVO.favorite_unit_code,
            trainingCampMasterVO.enemyUnitMaster?.enemyImagePath ?? "",
            Complete
        );
        effect.Say("迎えに行っています");
        ScreenManager.Open(effect, behindHeader: false, backModal: true);
    }

    private void Quit()
    {
        DialogManager.CloseAll();
        App.proxy.trainingCampProxy.CancelTrainingCamp(trainingCampPartyVO.id, () =>
        {
            DialogManager.Open(ConfirmDialog.Build("確認", "合宿を中止しました", null, "決定"));
            updateBadgeCallback?.Invoke();
        });
    }

    // The dialog is gone by now: what follows belongs to the room.

    private void Complete() =>
        App.proxy.trainingCampProxy.CompleteTrainingCamp(
            trainingCampPartyVO.id,
            (rewards, isGreatSuccess) =>
            {
                updateBadgeCallback?.Invoke();
                OpenCompleteTrainingCampWindow(rewards, isGreatSuccess);
            },
            reason =>
            {
                changeColliderCallback?.Invoke(true);
                DialogManager.Open(ConfirmDialog.Build("確認", reason, null, "決定"));
            }
        );

    private void OpenCompleteTrainingCampWindow(List<ItemVO> rewards, bool isGreatSuccess) =>
        Engine.Stage.Current.Timers.NextFrame(() =>
        {
            var result = Dialogs.New<TrainingCampResult>(ScreenManager.instance.frontDialog);
            result.Initialize(trainingCampPartyVO, rewards, isGreatSuccess, () =>
            {
                result.Node.Destroy();
                // Taps on the furniture return a frame after the result has been destroyed, not
                // within the same call.
                Engine.Stage.Current.Timers.NextFrame(() => changeColliderCallback?.Invoke(true));
            });
            result.Show(autoClose: false);
        });
}
