namespace Orvane.VO;

public class ScoreAttackGradeRewardItemMasterVO
{
    public string score_attack_grade_code;
    public int reward_type;
    public string item_code;
    public int item_num;
}
