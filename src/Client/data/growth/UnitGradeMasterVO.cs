namespace Orvane.VO;

/// <summary>The affection from one grade to the next, for all units.</summary>
public class UnitGradeMasterVO
{
    public int level;
    public int required_exp;
}
