namespace Orvane.VO;

public class ScoreAttackLoginRsultVO
{
    public int before_max_grade;
    public int from;
    public int to;
    public int coin_num;
}
