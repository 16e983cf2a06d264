namespace Orvane.VO;

public class KeyRingLevelMasterVO
{
    public int level;
    public int rarity;
    public int required_quantity;
}
