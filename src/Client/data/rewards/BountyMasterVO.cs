namespace Orvane.VO;

public class BountyMasterVO
{
    public string code;
    public int category;
    public string reward_item_code;
    public int reward_item_count;
    public int first_rank;
    public int last_rank;
    public string first_kind_code;
    public string second_kind_code;
    public string third_kind_code;
    public int first_kind_count;
    public int second_kind_count;
    public int third_kind_count;

    public List<BountyKindData> bountyKindDatas => throw new NotImplementedException();
}
