namespace Orvane.VO;

/// <summary>The experience from one level to the next.</summary>
public class UnitLevelMasterVO
{
    public int level;
    public int required_exp;
}
