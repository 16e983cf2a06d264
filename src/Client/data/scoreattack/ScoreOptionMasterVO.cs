namespace Orvane.VO;

public class ScoreOptionMasterVO
{
    public string code;
    public string option_group_code;
    public string kind_group_code;
    public string kind_group_name;
    public int kind;
    public int kind_num;
    public string kind_code;
    public float score_rate;
    public bool is_default;
    public int partyEditOptions;
}
