namespace Orvane.VO;

public class TowerRuleMasterVO
{
    public string choice_code;
    public int rule_kind;
    public List<int> target_attributes;
    public List<string> target_kinds;
    public string active_ability_code;
    public int party_rule_kind;
    public int party_rule_amount;
    public int battle_rule_kind;
    public int battle_rule_amount;
    public int win_rule_kind;
    public int win_rule_amount;
}
