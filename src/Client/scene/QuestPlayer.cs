using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Core;

/// <summary>The way from a quest's screen into its battle and back: the story before it, the fight, the story after a victory.</summary>
public sealed class QuestPlayer : Component
{
    public static QuestPlayer Instance => Stage.Only(ref _instance);

    /// <summary>The battle was won. The battle's scene sets it.</summary>
    public bool isWon;

    public string questCode => _questMasterVO?.code ?? "";

    public void PlayQuest(
        QuestMasterVO questMasterVO,
        List<int> unitIds,
        List<int> supportUnitIds,
        Action? returnAction,
        bool isRetry,
        string event_code,
        int partyKind
    )
    {
        _questMasterVO = questMasterVO;
        _towerStepMasterVO = null;
        NotYet.Tell("戦闘");
    }

    public void PlaySpiralTower(List<int> unitIds, TowerVO towerVO, bool isRetry)
    {
        _questMasterVO = null;
        _towerStepMasterVO = towerVO.currentTowerStepMasterVO;
        NotYet.Tell("塔");
    }

    public void FirstPlayQuest(
        QuestMasterVO questMasterVO,
        List<int> unitIds,
        List<int> supportUnitIds,
        Action? returnAction,
        bool isRetry,
        string event_code
    ) => PlayQuest(questMasterVO, unitIds, supportUnitIds, null, isRetry, event_code, 0);

    /// <summary>After a victory the quest's closing story, then the call.</summary>
    public void PlayStoryAfterBattle(Action onComplete)
    {
        onComplete();
        Reset();
    }

    public void Reset()
    {
        _questMasterVO = null;
        _towerStepMasterVO = null;
        isWon = false;
    }

    private static QuestPlayer? _instance;

    private QuestMasterVO? _questMasterVO;
    private TowerStepMasterVO? _towerStepMasterVO;
}
