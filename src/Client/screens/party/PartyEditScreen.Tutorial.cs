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

    private KIND _inTutorial = KIND.NONE;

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
        if (_code != partyEditLesson || App.core.playerVO.unlockPartyEdit)
        {
            completed();
            return;
        }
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
        if (_inTutorial == KIND.PVP)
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

    private void FinishTutorialPvP()
    {
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(
            [TutorialDatas.naviTextList[KIND.PVP][6]],
            () =>
            {
                App.proxy.tutorialProxy.Show((int)KIND.PVP);
                _inTutorial = KIND.NONE;
                ScreenManager.Return();
            },
            null,
            isFreeQuestTutorial: false
        );
        DialogManager.Open(dialog);
    }

    private static void PointAt(Button button) => TutorialPlayer.instance.modal.Set(button.Node, button.Press, radius: 80);
}
