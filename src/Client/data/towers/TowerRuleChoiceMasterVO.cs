/*
 * Links steps, which look it up by group_code, to the rules that carry its code.
 */
namespace Orvane.VO;

public class TowerRuleChoiceMasterVO
{
    public string code;
    public string group_code;
    public string rule_description;
}
