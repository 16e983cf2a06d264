namespace Orvane.VO;

public class KeyRingMasterVO
{
    public int code;
    public string name;
    public int rarity;

    [AbsentIsNull]
    public int? required_zirozeviv_code;

    [AbsentIsNull]
    public int? required_tribe_kind;

    [AbsentIsNull]
    public int? required_attribute_kind;

    public int first_passive_ability_code;
    public int second_passive_ability_code;
    public int selling_item_code;
    public int selling_item_num;
    public int max_level;
}
