namespace Orvane.VO;

public class ScoreAttackBattleMasterVO
{
    public string code;
    public string score_attack_term_code;
    public int difficulty;
    public string quest_code;
    public int clear_point;
    public int time_point_rate;
}
