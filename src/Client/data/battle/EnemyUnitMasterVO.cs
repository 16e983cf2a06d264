namespace Orvane.VO;

public class EnemyUnitMasterVO
{
    public string code;
    public string graphic;
    public string size;
    public string name;
    public string name_group;
    public string description;
    public int resistance_attr1;
    public int resistance_attr2;
    public int resistance_attr3;
    public int resistance_attr10;
    public int resistance_attr11;
    public int resistance_attr12;
    public int resistance_attr20;
    public int resistance_attr21;
    public int resistance_attr30;
    public int resistance_attr31;
    public int max_hp;
    public List<string> active_ability_codes;
    public string first_action_ability_code;
    public int attribute_barrier_kind;
    public int attribute_barrier_hp;
    public int tribe_kind;
    public string card_bg;
    public int attribute_kind;
    public bool displayable = true;
    public List<int> weakness_weapon_kinds;
    public List<int> weakness_weapon_kinds_resistance;
}
