namespace Orvane.VO;

public partial class RaidMasterVO : TerminableVO
{
    public string code;
    public int kind;
    public int job_kind;
    public int difficulty;
    public string enemy_group_code;
    public int required_rank;
    public string required_item_code;
    public int required_item_num;
    public string description;
    public string member_required_item_code;
    public int member_required_item_num;
}
