using Orvane.Battle;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;

namespace Orvane.SceneController;

// What the scene does after each frame of the battle.
public sealed partial class SoloBattleScene
{
    public void OnEnterFrameFor(BaseBattle currentBattle)
    {
        if (currentBattle.IsBattleServerFinished != isDecided)
        {
            isDecided = !isDecided;
            // There is time enough while the last blow is seen.
            if (isDecided)
                PrepareResults();
        }
        switch (currentBattle.OnEnterFrame())
        {
            case ReturnStatus.STAY or ReturnStatus.START:
                AbleToOpenSuspendMenu = true;
                if (wantsToStopRepeat)
                    OpenStopRepeatMenu();
                break;
            case ReturnStatus.CANNOT_PAUSE when AbleToOpenSuspendMenu:
                // Something large is coming: whatever lies over the picture goes.
                AbleToOpenSuspendMenu = false;
                DialogManager.DestroyChildObjects();
                break;
            case ReturnStatus.WON:
                End(currentBattle, isWon: true);
                break;
            case ReturnStatus.TUTORIAL_WON:
                NoteEnd(isWon: true);
                OpenTutorialBattleResultWindow();
                break;
            case ReturnStatus.LOSE:
                End(currentBattle, isWon: false);
                break;
        }
    }

    private bool isDecided;

    private void NoteEnd(bool isWon)
    {
        Stage.Clock.Scale = BattleSpeed.normal;
        inBattle = false;
        // The closing story follows a victory, and a duel whatever its end.
        QuestPlayer.Instance.isWon = isWon || record.IsDuel;
        if (isWon)
            record.battleResultVO.won = true;
    }

    private void End(BaseBattle battle, bool isWon)
    {
        NoteEnd(isWon);
        if (record.partyKind == (int)PartyVO.KINDS.WORLD_BOSS)
        {
            OpenWorldEmemyBattleResultWindow();
        }
        else if (isWon || record.IsDuel)
        {
            OpenBattleResultWindow(battle.winUnitCode);
            // Who has fought the first raid knows how they go. From now on the board shows him the others.
            if (record.battleResultVO.questResultVO?.quest?.quest_code == TutorialDatas.TUTORIAL_RAID_CODE)
            {
                TutorialPlayer.instance.playingKind = TutorialDatas.KIND.NONE;
                App.proxy.tutorialProxy.MultiShow([(int)TutorialDatas.KIND.RAID, (int)TutorialDatas.KIND.RAID4]);
            }
        }
        else
        {
            OpenBattleDefeatResultWindow(isSurrender: false);
        }
    }
}
