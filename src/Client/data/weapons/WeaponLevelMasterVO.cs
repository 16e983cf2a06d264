namespace Orvane.VO;

public class WeaponLevelMasterVO
{
    public int level;
    public int rarity;

    /// <summary>The experience from this level to the next.</summary>
    public int required_quantity;
}
