namespace Orvane.VO;

public class HuntingMasterVO : TerminableVO
{
    public string code;
    public string enemy_group_code;
    public int party_num;
    public string required_item_code;
    public int required_item_num;
    public List<string> area_codes;
    public List<string> raid_codes;
    public string description;
}
