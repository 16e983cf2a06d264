namespace Orvane.VO;

public class ScoreAttackMasterVO
{
    public string code;
    public string beginning_at;
    public string end_at;
    public int kind;

    public bool IsOpen => throw new NotImplementedException();

    public bool IsSpecialScoreAttack => throw new NotImplementedException();
}
