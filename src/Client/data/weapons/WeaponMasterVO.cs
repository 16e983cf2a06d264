namespace Orvane.VO;

public class WeaponMasterVO
{
    public string code;
    public string weapon_attribute_group_code;
    public int rarity;
    public string required_unit_code;
    public List<int> required_unit_attribute_kinds;
    public List<string> required_unit_kinds;
    public List<int> required_unit_additional_roles;
    public List<string> required_name_group;
    public int required_group;
    public int max_level;
    public int selling_item_code;
    public int selling_item_num;
    public List<string> weapon_passive_slot_codes;
    public List<string> composable_weapon_codes;
}
