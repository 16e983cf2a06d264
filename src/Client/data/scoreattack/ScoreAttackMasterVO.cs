namespace Orvane.VO;

public class ScoreAttackMasterVO
{
    public string code;
    public string beginning_at;
    public string end_at;
    public int kind;
}
