namespace Orvane.VO;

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
}
