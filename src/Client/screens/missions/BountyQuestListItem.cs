/*
 * Shows a quest by name and hands its code on when tapped, or tells why it is closed. Only the
 * code is stored; the quest is looked up at each use.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Scenes.Home.Achievement;

/// <summary>A quest in which somebody can be met; covered while it can't be entered.</summary>
public sealed class BountyQuestListItem : Component
{
    public void Initialize(string questCode, Action<string> onClick)
    {
        this.questCode = questCode;
        this.onClick = onClick;
        // Quest reads questCode, so the field must be set before this.
        _questName.Text = Quest.NameWithPlace;
        _diableGO.Active = !Quest.ableToEnter;
    }

    public void OnClick() => onClick(questCode);

    public void OnClickDisableListItem()
    {
        // The weekday is checked first; the quests still to be cleared are named only when the day
        // is right.
        if (!Quest.ableToEnterWeekly)
            ShortMessage.Show("このクエストは特定の曜日にのみ挑戦可能です");
        else
            LockedQuests.Tell(Quest.requiredQuestMasters);
    }

    [Bound]
    private Label _questName = null!;

    [Bound]
    private Node _diableGO = null!;

    private string questCode = "";
    private Action<string> onClick = null!;

    private QuestMasterVO Quest => MasterVO.Instance.QuestMasterDic[questCode];
}
