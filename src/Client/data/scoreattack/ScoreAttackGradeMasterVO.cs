namespace Orvane.VO;

/// <summary>A grade of a score attack: the borders between which players rise, stay and fall, and what it gives.</summary>
public class ScoreAttackGradeMasterVO
{
    public string code;
    public string score_attack_code;
    public int grade;
    public int highest_border_rate;
    public int higher_border_rate;
    public int keep_border_rate;
    public int lowest_border_rate;
    public List<ScoreAttackGradeRewardItemMasterVO> rewards;

    public List<ScoreAttackGradeRewardItemMasterVO> GetSelectTypeReward(int rewardType) =>
        rewards.FindAll(reward => reward.reward_type == rewardType);
}
