namespace Orvane.VO;

public class KeyRingComposingMasterVO
{
    public int key_ring_code;
    public int passive_ability_code;
    public int weight;
}
