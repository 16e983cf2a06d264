using Orvane.VO;

namespace Scenes.World;

/// <summary>A quest in a list, and what a permitted tap on it does.</summary>
public sealed class WorldQuestListItemData(
    QuestMasterVO questMaster,
    Action onClickAction,
    TimeAttackRankingResultVO? rankingResultVO = null
)
{
    /// <summary>The event that the list belongs to.</summary>
    public EventMasterVO? _eventMaster;

    public QuestMasterVO _questMaster = questMaster;
    public Action _onClickAction = onClickAction;

    /// <summary>A raid's list of best times shows these instead of the quest.</summary>
    public TimeAttackRankingResultVO? _rankingResultVO = rankingResultVO;

    public bool _isTutorialLock;
}
