using Orvane.VO;
using Scenes.World;

namespace Scenes.EventPage;

/// <summary>A list of an event's quests: those that can be entered come first.</summary>
public sealed class EventQuestList : Component
{
    public float Scrolled => worldQuestScrollView.CachedScrollRect.Content.Position.Y;

    /// <param name="onTap">What a permitted tap on a quest does.</param>
    /// <param name="scrolled">Where the list was left.</param>
    /// <param name="times">Shows the best times in place of the quests.</param>
    public void Show(
        EventMasterVO vo,
        IEnumerable<QuestMasterVO> quests,
        Action<QuestMasterVO> onTap,
        float scrolled = 0,
        TimeAttackRankingResultVO? times = null
    )
    {
        List<WorldQuestListItemData> rows =
        [
            .. quests
                .OrderByDescending(static quest => quest.ableToEnter)
                .Select(quest => new WorldQuestListItemData(quest, () => onTap(quest), times) { _eventMaster = vo }),
        ];
        _emptyText.Active = rows.Count == 0;
        worldQuestScrollView.Init(rows, updatecontests: true);
        // The cells need their places first.
        Stage.Timers.NextFrame(() =>
        {
            if (this != null)
                worldQuestScrollView.setFirstVerticalPosition(scrolled);
        });
    }

    private WorldQuestScrollView worldQuestScrollView => Get<WorldQuestScrollView>()!;

    [Bound]
    private Node _emptyText = null!;
}
