using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.Shared.UnitList;

// First steps: what is closed still, and lessons that bring fighters of their own.
public partial class PartyEditScreen
{
    private const string partyEditLesson = TutorialDatas.PARTY_EDIT_QUEST_CDOE;

    /// <summary>The lesson that leads the player over this screen.</summary>
    private KIND inTutorial = KIND.NONE;

    /// <summary>Whether a lesson keeps the player here until he has set out.</summary>
    private bool IsBoundToGo => inTutorial is KIND.EDIT_PARTY or KIND.PVP;

    /// <summary>In the lesson on parties nobody sets out before a party stands.</summary>
    private bool awaitsDeployment;

    /// <summary>What the first lesson does not speak of yet.</summary>
    [Bound]
    private Node _groupBuffButtonGO = null!;

    /// <summary>Who has fought a lesson's battle may do what it teaches, whatever the records say.</summary>
    private static void UnlockWhatWasTaught()
    {
        Unlock(partyEditLesson, KIND.EDIT_PARTY);
        Unlock(TutorialDatas.SUB_PARTY_OPEN_QUEST_CDOE, KIND.SUB_PARTY_OPEN);

        static void Unlock(string quest, KIND lesson)
        {
            if (!TutorialDatas.HasHad(lesson) && MasterVO.Instance.QuestMasterDic.GetValueOrDefault(quest) is { isCleared: true })
                App.proxy.tutorialProxy.Show((int)lesson);
        }
    }

    private static bool AreSubPartiesOpen => TutorialDatas.HasHad(KIND.SUB_PARTY_OPEN);

    public void OnClickSubPartyLockMessage() => ShortMessage.Show(TutorialDatas.TUTORIAL_SHORTMESSAGE_SUB_PARTY_OPEN);

    /// <summary>Opens the parties behind the main one.</summary>
    [Bound]
    private TutorialSubPartyOpen _tutorialSubPartyOpen = null!;

    private bool IsSubPartyLesson => occasion.Code == TutorialDatas.SUB_PARTY_OPEN_QUEST_CDOE && partyNum > 1 && !AreSubPartiesOpen;

    private void BorrowParties()
    {
        if (!HasTutorialParty)
            return;
        isBorrowing = true;
        App.proxy.partyProxy.TutorialParty(
            questMaster!.tutorial_party_id,
            lent =>
            {
                TutorialPlayer.instance.SetParties([.. App.core.partyVOs]);
                foreach (var party in lent)
                {
                    App.core.partyVOs.RemoveAll(own => own.kind == party.kind && own.index == party.index);
                    App.core.partyVOs.Insert(Math.Min(party.index, App.core.partyVOs.Count), party);
                }
                isBorrowing = false;
            },
            request =>
            {
                if (AppLoader.HasRefused(request))
                    AppLoader.Print("確認", AppLoader.MessageOf(request));
                // The player goes with his own.
                isBorrowing = false;
            }
        );
    }

    private void CheckTutorial(Action completed)
    {
        if (occasion.Code == partyEditLesson && !App.core.playerVO.unlockPartyEdit)
        {
            TeachToEdit(completed);
            return;
        }
        completed();
        if (occasion.Code == TutorialDatas.TUTORIAL_RAID_CODE && !App.core.playerVO.hasFoughtFirstRaid)
        {
            inTutorial = KIND.RAID;
            PointAt(_recommendButtonGO);
        }
        else if (TutorialDatas.FreeQuestPartyEditTextDic.TryGetValue(occasion.Code, out string? words))
        {
            Say(words, () => PointAt(_startButton), isFreeQuestTutorial: true);
        }
        else if (HasTutorialParty)
        {
            PointAt(_startButton);
        }
    }

    private void TeachToEdit(Action completed)
    {
        inTutorial = KIND.EDIT_PARTY;
        _groupBuffButtonGO.Active = false;
        AwaitDeployment(true);
        TutorialPlayer.instance.Play(
            KIND.EDIT_PARTY,
            firstTrigger: true,
            onEnd: () =>
            {
                completed();
                PointAt(_recommendButtonGO);
            },
            endStep: 4
        );
    }

    private void AwaitDeployment(bool awaits)
    {
        awaitsDeployment = awaits;
        _startButton.Interactable = !awaits;
    }

    /// <summary>Whoever sets out has had it: a battle that he leaves does not bring it back.</summary>
    private void EndEditLesson()
    {
        if (inTutorial == KIND.EDIT_PARTY)
            App.proxy.tutorialProxy.Show((int)KIND.EDIT_PARTY);
    }

    /// <summary>A hand leads through the recommendation, from its button to the fighters who have taken their places.</summary>
    internal static IEnumerator<Wait> LetDeploy(Button recommendButton)
    {
        var lesson = TutorialPlayer.instance;
        yield return lesson.StartRoutine(lesson.modal.LetPress(recommendButton));
        var dialog = DialogManager.instance.GetTopDialog();
        if (dialog == null)
            yield break;
        yield return Wait.Until(() => dialog == null || dialog.Get<DialogBase>()!.mode == DialogBase.Mode.Opened);
        if (dialog != null)
            yield return lesson.StartRoutine(lesson.dialogmodal.LetPress(dialog.Find("StartButton")!.Get<Button>()!));
        yield return Wait.Until(static () => !DialogManager.isOpenAnyDialog && !SceneLoader.Instance.httpConnectionModalIsActive);
    }

    /// <summary>The first defence is put together by itself.</summary>
    private void CheckAndPlayTutorialPvP()
    {
        if (occasion.Lesson == KIND.NONE || TutorialDatas.HasHad(occasion.Lesson))
            return;
        inTutorial = occasion.Lesson;
        PointAt(_recommendButtonGO);
    }

    /// <summary>The party stands: all that is left is to go.</summary>
    private void ContinueTutorial()
    {
        if (inTutorial is KIND.PVP or KIND.RAID)
            PointAt(_startButton);
        else if (inTutorial == KIND.EDIT_PARTY)
            TutorialPlayer.instance.Play(
                KIND.EDIT_PARTY,
                firstTrigger: true,
                onEnd: () =>
                {
                    AwaitDeployment(false);
                    PointAt(_startButton);
                },
                startStep: 5,
                endStep: 7,
                kindUpdate: false
            );
    }

    private void FinishTutorialPvP() =>
        Say(
            TutorialDatas.naviTextList[KIND.PVP][6],
            () =>
            {
                App.proxy.tutorialProxy.Show((int)KIND.PVP);
                inTutorial = KIND.NONE;
                ScreenManager.Return();
            },
            isFreeQuestTutorial: false
        );

    private static void Say(string words, Action then, bool isFreeQuestTutorial)
    {
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(words, then, isFreeQuestTutorial: isFreeQuestTutorial);
        DialogManager.Open(dialog);
    }

    private static void PointAt(Button button) => TutorialPlayer.instance.modal.PointAt(button, radius: 80);
}
