namespace Orvane.VO;

/// <summary>A passive ability that a key ring can come with, and how likely.</summary>
public class KeyRingComposingMasterVO
{
    public int key_ring_code;
    public int passive_ability_code;
    public int weight;
}
