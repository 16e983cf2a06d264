using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.Shared.UnitList;

// First steps: what is closed still, and lessons that bring fighters of their own.
public partial class PartyEditScreen
{
    private const string partyEditLesson = "code_quest_main_0101_30";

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
        if (_code == partyEditLesson && !App.core.playerVO.unlockPartyEdit)
            TutorialPlayer.instance.Play(KIND.EDIT_PARTY, firstTrigger: true, onEnd: completed, endStep: 4);
        else
            completed();
    }

    private void CheckAndPlayTutorialPvP() { }

    private void ContinueTutorial() { }

    private void FinishTutorialPvP() { }
}
