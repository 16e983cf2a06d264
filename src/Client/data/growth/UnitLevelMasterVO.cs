namespace Orvane.VO;

public class UnitLevelMasterVO
{
    public int level;
    public int required_exp;
}
