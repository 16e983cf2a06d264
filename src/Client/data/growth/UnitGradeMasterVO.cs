namespace Orvane.VO;

public class UnitGradeMasterVO
{
    public int level;
    public int required_exp;
}
