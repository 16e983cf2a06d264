using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.PvP;

// The first visit: a duel against the weakest, and then somebody has to guard the house.
public sealed partial class PvPEventManager
{
    private const double pause = 0.5;

    private static TutorialPlayer Lesson => TutorialPlayer.instance;

    private static bool IsLearning => !TutorialDatas.HasHad(KIND.PVP);

    private void TutorialChekcAndPlay()
    {
        if (!IsLearning)
            return;
        // Whoever has lost his first duel has another. Who has won it may have left the game since.
        bool hasWon = App.core.playerVO.winCount > 0;
        (Lesson.playingKind, Lesson.playingStep) = (KIND.PVP, hasWon ? 1 : 0);
        StartRoutine(hasWon ? TeachToDefend() : TeachToFight());
    }

    private IEnumerator<Wait> TeachToFight()
    {
        yield return StartRoutine(Say(1));
        Lesson.modal.PointAt(_opponents.Cards[0].BattleButton, static () => Lesson.playingStep = 1);
    }

    private IEnumerator<Wait> TeachToDefend()
    {
        yield return StartRoutine(Say(3, 4, 5));
        Lesson.modal.PointAt(_setDefensePartyButton.MyButton);
    }

    /// <summary>The party screen ends the lesson. From now on the strongest rival stands first.</summary>
    private void EndLesson()
    {
        if (Lesson.playingKind != KIND.PVP || IsLearning)
            return;
        (Lesson.playingKind, Lesson.playingStep) = (KIND.NONE, 0);
        _opponents.OnClickListUpddateButton();
    }

    private IEnumerator<Wait> Say(params int[] lines)
    {
        Lesson.modal.TouchInvalid(true, useText: false);
        yield return Wait.Seconds(pause);
        Lesson.modal.TouchInvalid(false);
        bool isRead = false;
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(
            [.. lines.Select(static line => TutorialDatas.naviTextList[KIND.PVP][line])],
            () => isRead = true,
            image: null,
            isFreeQuestTutorial: false
        );
        DialogManager.Open(dialog);
        yield return Wait.Until(() => isRead);
    }
}
