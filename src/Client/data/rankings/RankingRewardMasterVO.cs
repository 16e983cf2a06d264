namespace Orvane.VO;

public class RankingRewardMasterVO
{
    public string code;
    public string ranking_code;
    public int top_rank;
    public int worst_rank;
    public List<RankingRewardItemMasterVO> items;
}
