namespace Orvane.VO;

public class VoteRewardMasterVO
{
    public string code;
    public string vote_code;
    public int total_point;
}
