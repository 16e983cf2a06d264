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

    public ItemMasterVO? itemMaster => throw new NotImplementedException();

    public string name => throw new NotImplementedException();

    public bool isOnlyProduceItem => throw new NotImplementedException();

    public bool isEventWeapon => throw new NotImplementedException();

    public List<string> required_active_ability_codes => throw new NotImplementedException();

    public bool isHaveSpecialBonus(QuestMasterVO? quest) => throw new NotImplementedException();

    public bool isHaveSpecialBonus(TowerVO? tower) => throw new NotImplementedException();

    public bool isHaveSpecialBonus(EventMasterVO? masterOfEvent) => throw new NotImplementedException();
}
