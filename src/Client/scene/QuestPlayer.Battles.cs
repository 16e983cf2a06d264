/*
 * Starts the current quest's battle through SoloBattleScene, on the battle server or on this
 * machine as IsOnServer decides from the quest's code and kind, while tower battles start without
 * that question.
 */
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Core;

// Which battles are fought here and which on the battle server.
public sealed partial class QuestPlayer
{
    /// <summary>
    /// Support units and the tutorial flag reach only a battle fought here: a MAIN quest with
    /// isServerForMainBattle set starts without supportUnitIds.
    /// </summary>
    public void PlayBattle(List<int> unitIds, List<int> supportUnitIds, string event_code, int partyKind)
    {
        // The quest must be set before this call; on null, IsOnServer throws when it reads the
        // code.
        var quest = _questMasterVO!;
        if (IsOnServer(quest))
            SoloBattleScene.LoadAsServerBattle(quest.code, partyKind, unitIds, event_code);
        else
            SoloBattleScene.Load(quest.code, partyKind, unitIds, supportUnitIds, event_code, isTutorial: quest.code == firstQuest);
    }

    /// <summary>
    /// Only this code starts with isTutorial true; any other in GetTutorialQuestCodes stays off the
    /// server too, but starts with false.
    /// </summary>
    private const string firstQuest = "code_quest_main_0101_10";

    /// <summary>
    /// The code is that of the tower's current step, not of _questMasterVO.
    /// </summary>
    private static void PlayTowerBattle(TowerVO tower, List<int> unitIds) =>
        SoloBattleScene.LoadAsTower(
            tower.currentTowerStepMasterVO.code,
            (int)PartyVO.KINDS.TOWER,
            unitIds,
            a_repeatNum: 0,
            a_currentRepeatNum: 0,
            isApplicationQuit: false,
            tower
        );

    /// <summary>The login's answer says which kinds the battle server runs; lessons are never among them.</summary>
    internal static bool IsOnServer(QuestMasterVO quest) =>
        !TutorialDatas.GetTutorialQuestCodes.Contains(quest.code)
        && (QuestMasterVO.KIND)quest.kind switch
        {
            QuestMasterVO.KIND.MAIN => App.core.isServerForMainBattle,
            QuestMasterVO.KIND.SUB => App.core.isServerForSubBattle,
            QuestMasterVO.KIND.FREE or QuestMasterVO.KIND.EVENT_STORY => App.core.isServerForFreeBattle,
            _ => false,
        };
}
