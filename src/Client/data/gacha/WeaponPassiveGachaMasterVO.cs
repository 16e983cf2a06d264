namespace Orvane.VO;

public class WeaponPassiveGachaMasterVO
{
    public string group_code;
    public string passive_ability_code;
    public int rarity;
}
