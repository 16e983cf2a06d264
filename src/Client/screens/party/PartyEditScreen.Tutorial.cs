using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.Shared.UnitList;

// First steps: what is closed still, and lessons that bring fighters of their own.
public partial class PartyEditScreen
{
    private const string partyEditLesson = TutorialDatas.THIRD_BATTLE_QUEST_CODE;

    private const string raidLesson = "code_quest_raid_1001_00";

    /// <summary>The lesson that leads the player over this screen.</summary>
    private KIND _inTutorial = KIND.NONE;

    /// <summary>He may not leave before he has set out.</summary>
    private bool IsBoundToGo => _inTutorial is KIND.EDIT_PARTY or KIND.PVP;

    /// <summary>Who has fought the lesson's battle may put parties together, whatever the records say.</summary>
    private void UnlockPartyEdit()
    {
        if (
            !App.core.playerVO.unlockPartyEdit && MasterVO.Instance.QuestMasterDic.GetValueOrDefault(partyEditLesson) is { isCleared: true }
        )
            App.proxy.tutorialProxy.Show((int)KIND.EDIT_PARTY);
    }

    /// <summary>The quest that opens the parties behind the main one.</summary>
    private const string subPartyLesson = "code_quest_main_0101_40";

    private static bool AreSubPartiesOpen => App.core.playerVO.IsUnlockTutorial((int)KIND.SUB_PARTY_OPEN);

    public void OnClickSubPartyLockMessage() => ShortMessage.Show("サブパーティは1部1章4節に挑むことで解放されます");

    private void UnlockSubParties()
    {
        if (_code == subPartyLesson && !AreSubPartiesOpen)
            App.proxy.tutorialProxy.Show((int)KIND.SUB_PARTY_OPEN, static () => ShortMessage.Show("サブパーティが解放されました！"));
    }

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
            // The player goes with his own.
            _ => isBorrowing = false
        );
    }

    private void CheckTutorial(Action completed)
    {
        if (_code == partyEditLesson && !App.core.playerVO.unlockPartyEdit)
        {
            TeachToEdit(completed);
            return;
        }
        completed();
        if (_code == raidLesson && !App.core.playerVO.IsUnlockTutorial((int)KIND.RAID))
        {
            _inTutorial = KIND.RAID;
            PointAt(_recommendButtonGO);
        }
        else if (TutorialDatas.FreeQuestPartyEditTextDic.TryGetValue(_code, out string? words))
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
        _inTutorial = KIND.EDIT_PARTY;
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

    /// <summary>The first defence is put together by itself.</summary>
    private void CheckAndPlayTutorialPvP()
    {
        if (_kind is not ((int)PartyVO.KINDS.PVP or (int)PartyVO.KINDS.PVP_DEFENSE) || App.core.playerVO.IsUnlockTutorial((int)KIND.PVP))
            return;
        _inTutorial = KIND.PVP;
        PointAt(_recommendButtonGO);
    }

    /// <summary>The party stands: all that is left is to go.</summary>
    private void ContinueTutorial()
    {
        if (_inTutorial is KIND.PVP or KIND.RAID)
            PointAt(_startButton);
        else if (_inTutorial == KIND.EDIT_PARTY)
            TutorialPlayer.instance.Play(
                KIND.EDIT_PARTY,
                firstTrigger: true,
                onEnd: () => PointAt(_startButton),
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
                _inTutorial = KIND.NONE;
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

    private void PointAt(Button button) => StartRoutine(PointWhenItAnswers(button));

    /// <summary>Buttons wait while figures arrive.</summary>
    private static IEnumerator<Wait> PointWhenItAnswers(Button button)
    {
        yield return Wait.Until(() => button.Interactable);
        TutorialPlayer.instance.modal.Set(button.Node, button.Press, radius: 80);
    }
}
