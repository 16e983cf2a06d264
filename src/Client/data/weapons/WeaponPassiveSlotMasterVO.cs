namespace Orvane.VO;

public class WeaponPassiveSlotMasterVO
{
    public string code;
    public bool pre_assignment;
    public bool change_flg;
    public int require_level;
    public List<string> require_item_codes;
    public string weapon_passive_gacha_group_code;
}
