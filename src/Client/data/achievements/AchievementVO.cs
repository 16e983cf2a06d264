using Rules.Protocol;

namespace Orvane.VO;

/// <summary>How far the player has come with one achievement.</summary>
public class AchievementVO
{
    public int id;
    public string achievement_code;
    public int status;
    public int kind_amount;

    public enum STATUS
    {
        UNACHIEVED = (int)GoalStatus.Open,
        ACHIEVED = (int)GoalStatus.Reached,
        COMPLETED = (int)GoalStatus.Rewarded,
        EXPIRED = (int)GoalStatus.Expired,
    }
}
