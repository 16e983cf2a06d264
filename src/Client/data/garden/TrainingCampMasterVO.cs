namespace Orvane.VO;

public class TrainingCampMasterVO : TerminableVO
{
    public string code;
    public string name;
    public int level;
    public int required_hour;
    public int base_success_ratio;
    public List<string> party_bonus_codes;
    public string image_name;
    public string enemy_unit_code;
    public List<TrainingCampRewardItemMasterVO> reward_item_masters;
}
