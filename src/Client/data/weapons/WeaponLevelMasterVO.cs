namespace Orvane.VO;

public class WeaponLevelMasterVO
{
    public int level;
    public int rarity;
    public int required_quantity;
}
