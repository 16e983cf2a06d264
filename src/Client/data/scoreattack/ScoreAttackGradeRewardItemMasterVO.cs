using Rules.Protocol;

namespace Orvane.VO;

public class ScoreAttackGradeRewardItemMasterVO
{
    public string score_attack_grade_code;
    public int reward_type;
    public string item_code;
    public int item_num;

    public int GetRewardType => reward_type;

    public enum REWARD_TYPE
    {
        /// <summary>For reaching the grade for the first time.</summary>
        FIRST = (int)ScoreReward.FirstTime,

        /// <summary>For staying in it.</summary>
        KEEP = (int)ScoreReward.Class,

        LOG_IN = (int)ScoreReward.Login,
    }
}
