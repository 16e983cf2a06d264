namespace Orvane.VO;

public class KeyRingVO
{
    public int id;
    public int key_ring_code;
    public int exp;
    public int level;
    public int unit_id;
    public int position;
    public int power;
    public int physical_offence;
    public int physical_defence;
    public int magical_offence;
    public int magical_defence;
    public int hp;
    public int mp;
    public int mind;
    public int agility;
    public int required_quantity;
    public int double_ratio;
    public bool favorited;
    public List<int> passiveAbilityCodes;
}
