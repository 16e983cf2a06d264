namespace Orvane.VO;

public class WeaponAttributeMasterVO : StatusVO
{
    public string code;
    public string group_code;
    public int level;
    public List<string> required_active_ability_codes;
    public float special_point_bonus_ratio;
    public float mp_bonus_ratio;
    public float recast_bonus_ratio;
    public string drop_bonus_code;

    public DropBonusMasterVO? dropBonusMaster => throw new NotImplementedException();

    public bool isHaveDropBonus => throw new NotImplementedException();
}
