namespace Orvane.VO;

public class DropBonusLevelMasterVO
{
    public int level;

    /// <summary>What the level adds to a drop, in thousandths.</summary>
    public int ratio;

    /// <summary>The factor for the drop; 0 where there is no bonus.</summary>
    public double ratio_for_double => level == 0 || ratio == 0 ? 0 : 1 + ratio / 1000d;
}
