using Rules.Formulas;
using Rules.Protocol;

namespace Orvane.VO;

public class EventSectionRewardMasterVO
{
    public string code;
    public string event_section_code;
    public int reward_kind;
    public int total_point;

    /// <summary>Above 0 for the reward that is given again and again once the others are exhausted.</summary>
    public int repeat_point;
    public List<EventSectionRewardItemMasterVO> items;
    public int total_contribution_point;

    public EventSectionMasterVO? section_master => MasterVO.Instance.event_section_masters.Find(row => row.code == event_section_code);

    public bool isTotalPointReward => reward_kind is (int)REWARD_KIND.TotalPoint or (int)REWARD_KIND.RepeatPoint;

    public bool isClanTotalPointReward => reward_kind == (int)REWARD_KIND.ClanTotalPoint;

    /// <summary>The clan point reward that the player can earn next.</summary>
    public static EventSectionRewardMasterVO? GetNextClanRewardMaster(string clanBattleCode, int lastReceivePoint) =>
        PointReward.Next(
            MasterVO.Instance.event_section_reward_masters.Where(row =>
                row.isClanTotalPointReward && row.section_master?.event_code == clanBattleCode
            ),
            row => row.total_point,
            row => row.repeat_point,
            lastReceivePoint
        );

    /// <summary>How many points the reward takes, for whoever has fetched everything up to the given number.</summary>
    public int TargetAfter(int lastReceivedPoint) => repeat_point >= 1 ? lastReceivedPoint + repeat_point : total_point;

    public enum REWARD_KIND
    {
        TotalPoint = (int)EventReward.Total,
        ClanTotalPoint = (int)EventReward.ClanTotal,
        RepeatPoint = (int)EventReward.Repeated,
    }
}
