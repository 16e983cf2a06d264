/*
 * Records the progress in one quest, where a completion is told by a time text and not by a flag.
 * Each date property parses its text on first reading and keeps the result, and the is_ properties
 * compare that with DateTime.MinValue. QuestMasterVO treats a received reward as the quest being
 * cleared, and subtracts the two counts from its limits.
 */
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>How far the player has come in one quest. Times are parsed once: a changed text needs a new record.</summary>
public class QuestVO
{
    public string quest_code;
    public string reward_received_at;
    public string first_mission_completed_at;
    public string second_mission_completed_at;
    public string third_mission_completed_at;
    /// <summary>
    /// With a daily_count_limit of 3 and 2 here, RestDailyCount gives 1.
    /// </summary>
    public int daily_count;
    public int beginner_bonus_count;

    /// <summary>
    /// Null means not parsed yet. MinValue is a kept result too, so a quest without a time is not
    /// parsed again.
    /// </summary>
    private DateTime? keptRewardReceivedAt;
    private DateTime? keptFirstMissionFinishedAt;
    private DateTime? keptSecondMissionFinishedAt;
    private DateTime? keptThirdMissionFinishedAt;

    public QuestMasterVO? master => MasterVO.Instance.QuestMasterDic.Find(quest_code);

    public DateTime rewardReceivedAt => keptRewardReceivedAt ??= Parse(reward_received_at);

    public DateTime firstMissionFinishedAt => keptFirstMissionFinishedAt ??= Parse(first_mission_completed_at);

    public DateTime secondMissionFinishedAt => keptSecondMissionFinishedAt ??= Parse(second_mission_completed_at);

    public DateTime thirdMissionFinishedAt => keptThirdMissionFinishedAt ??= Parse(third_mission_completed_at);

    public bool is_received_reward => rewardReceivedAt != DateTime.MinValue;

    public bool is_finished_first_mission => firstMissionFinishedAt != DateTime.MinValue;

    public bool is_finished_second_mission => secondMissionFinishedAt != DateTime.MinValue;

    public bool is_finished_third_mission => thirdMissionFinishedAt != DateTime.MinValue;

    public bool IsFinishedAllMission => is_finished_first_mission && is_finished_second_mission && is_finished_third_mission;

    /// <param name="index">1 to 3.</param>
    public bool IsFinishedMission(int index) =>
        index switch
        {
            1 => is_finished_first_mission,
            2 => is_finished_second_mission,
            3 => is_finished_third_mission,
            _ => false,
        };

    /// <summary>
    /// Both fallbacks are MinValue, so a time that cannot be read counts as not completed.
    /// </summary>
    private static DateTime Parse(string? text) => text.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue);
}
