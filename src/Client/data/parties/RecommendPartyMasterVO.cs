namespace Orvane.VO;

public class RecommendPartyMasterVO
{
    public string recommend_code;
    public string unit_code0;
    public string unit_code1;
    public string unit_code2;
    public string unit_code3;
    public int leader_index;
}
