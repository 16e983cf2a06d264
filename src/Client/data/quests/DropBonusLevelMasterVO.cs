namespace Orvane.VO;

public class DropBonusLevelMasterVO
{
    public int level;
    public int ratio;
}
