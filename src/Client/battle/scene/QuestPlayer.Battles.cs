using Orvane.SceneController;
using Orvane.VO;
using Rules.Lessons;

namespace Orvane.Core;

// Which battles are fought here and which on the battle server.
public sealed partial class QuestPlayer
{
    public partial void PlayBattle(List<int> unitIds, List<int> supportUnitIds, string event_code, int partyKind)
    {
        var quest = questMasterVO!;
        bool isTutorial = LessonBattle.Of(quest.code) is { HasResults: false };
        if (IsOnServer(quest))
            SoloBattleScene.LoadAsServerBattle(quest.code, partyKind, unitIds, event_code, isTutorial: isTutorial);
        else
            SoloBattleScene.Load(quest.code, partyKind, unitIds, supportUnitIds, event_code, isTutorial: isTutorial);
    }

    /// <summary>Fights a quest so many times in a row.</summary>
    /// <param name="isQuit">Close the game after the last battle.</param>
    /// <param name="done">How many of them have been fought.</param>
    public static void Repeat(
        QuestMasterVO quest,
        int times,
        bool isQuit,
        List<int> unitIds,
        List<int> supportUnitIds,
        string eventCode,
        int done = 0
    )
    {
        const int party = (int)PartyVO.KINDS.MAIN;
        bool isFree = quest.kind is (int)QuestMasterVO.KIND.FREE or (int)QuestMasterVO.KIND.EVENT_STORY;
        if (isFree && App.core.isServerForFreeBattle)
            SoloBattleScene.LoadAsServerBattle(quest.code, party, unitIds, eventCode, times, done, isQuit);
        else
            SoloBattleScene.Load(quest.code, party, unitIds, supportUnitIds, eventCode, times, done, isQuit);
    }

    public partial void Climb(TowerVO tower, List<int> unitIds, int times, bool isQuit, int done)
    {
        towerStepMasterVO = tower.currentTowerStepMasterVO;
        SoloBattleScene.LoadAsTower(towerStepMasterVO.code, (int)PartyVO.KINDS.TOWER, unitIds, times, done, isQuit, tower);
    }

    /// <summary>The login's answer says which kinds the battle server runs; lessons are never among them.</summary>
    private static bool IsOnServer(QuestMasterVO quest) =>
        LessonBattle.Of(quest.code) is not { StopsToExplain: true }
        && (QuestMasterVO.KIND)quest.kind switch
        {
            QuestMasterVO.KIND.MAIN => App.core.isServerForMainBattle,
            QuestMasterVO.KIND.SUB => App.core.isServerForSubBattle,
            QuestMasterVO.KIND.FREE or QuestMasterVO.KIND.EVENT_STORY => App.core.isServerForFreeBattle,
            _ => false,
        };
}
