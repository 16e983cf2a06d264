/*
 * Adds three mission panels to the quest's screen, each filled from the master data and marked by
 * the player's own record of the quest.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.World;

/// <summary>The file of a quest that asks for three things beyond winning.</summary>
public sealed class MissionQuestInfoScreen : QuestInfoScreen
{
    public override void Initialize(QuestMasterVO questMasterVO, Action? onCloseCallback, Action? onUseSpeedTicket)
    {
        base.Initialize(questMasterVO, onCloseCallback, onUseSpeedTicket);
        // Null when the player has no record of this quest; the patterns below then give false, so
        // all three missions show as unfinished.
        var played = App.core.playerVO.quests.Find(quest => quest.quest_code == questMasterVO.code);
        Show(_firstMission, questMasterVO.first_mission_code, played is { is_finished_first_mission: true });
        Show(_secondMission, questMasterVO.second_mission_code, played is { is_finished_second_mission: true });
        Show(_lastMission, questMasterVO.third_mission_code, played is { is_finished_third_mission: true });
    }

    [Bound]
    private MissionInfo _firstMission = null!;

    [Bound]
    private MissionInfo _secondMission = null!;

    [Bound]
    private MissionInfo _lastMission = null!;

    /// <summary>
    /// A code without a mission hides its panel, so a quest where only the first code is found
    /// shows one panel and hides two.
    /// </summary>
    private static void Show(MissionInfo panel, string code, bool isFinished)
    {
        if (MasterVO.Instance.MissionMasterDic.Find(code) is { } mission)
            panel.SetData(mission, isFinished, () => DialogManager.OpenItemDetailDialog(mission.reward_code));
        else
            panel.Node.Active = false;
    }
}
