namespace Orvane.VO;

public class ScoreAttackMemberVO
{
    public int grade;
    public int score;
    public int crown_kind;
    public bool skipable;
    public int max_difficulty;
    public int currentClearQuestLv;
    public int highest_border;
    public int higher_border;
    public int keep_border;
}
