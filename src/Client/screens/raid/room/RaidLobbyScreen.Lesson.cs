/*
 * Leads the host of the tutorial raid through filling the seats, getting ready and starting the
 * battle. CheckTutorial decides whether the lesson applies and shows a message, whose callback
 * starts the Lead routine.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;

namespace Scenes.Raid;

// In the first raid a hand shows the way from the empty seats to the battle.
public sealed partial class RaidLobbyScreen
{
    /// <summary>Which of the lesson's lines is said here.</summary>
    private const int invitation = 1;

    private void CheckTutorial()
    {
        if (quest.code != TutorialDatas.TUTORIAL_RAID_CODE || App.core.playerVO.hasFoughtFirstRaid || !isOwner)
            return;
        TutorialPlayer.instance.playingKind = TutorialDatas.KIND.RAID;
        _recruitment.Active = false;
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(TutorialDatas.naviTextList[TutorialDatas.KIND.RAID][invitation], () => StartRoutine(Lead()));
        DialogManager.Open(dialog);
    }

    private IEnumerator<Wait> Lead()
    {
        var hand = TutorialPlayer.instance.modal;
        foreach (var seat in _raidLobbyItemList)
        {
            if (seat.raidPlayer is not null)
                continue;
            yield return StartRoutine(hand.LetPress(seat.CallButton));
            // A filled seat is not enough: the refresh and the join must be over too, or the hand
            // would ask for the next press amid them.
            yield return Wait.Until(() => seat.raidPlayer is not null && !isRefreshing && !waitJoin);
        }
        // A player who is ready already is not sent to the button again.
        if (!isReady)
            yield return StartRoutine(hand.LetPress(_readyButton.Get<Button>()!));
        yield return Wait.Until(() => _startButton.Answers);
        yield return StartRoutine(hand.LetPress(_startButton));
    }
}
