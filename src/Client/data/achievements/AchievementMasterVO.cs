namespace Orvane.VO;

public class AchievementMasterVO : TerminableVO
{
    public string code;
    public string name;
    public int category;
    public int position;
    public string group_code;
    public int kind;
    public string kind_code;
    public int kind_amount;
    public int requirement_kind;
    public List<AchievementRewardItemMasterVO> reward_item_masters;
    public string beginning_time;
    public string end_time;
    public string area_code;
    public string unit_code;

    public bool IsOpen => throw new NotImplementedException();

    public int status => throw new NotImplementedException();
}
