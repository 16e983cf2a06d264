namespace Orvane.VO;

/// <summary>What a key ring of this rarity needs to rise from this level.</summary>
public class KeyRingLevelMasterVO
{
    public int level;
    public int rarity;
    public int required_quantity;
}
