namespace Orvane.VO;

/// <summary>What the places from one to another give.</summary>
public class RankingRewardMasterVO
{
    public string code;
    public string ranking_code;
    public int top_rank;
    public int worst_rank;
    public List<RankingRewardItemMasterVO> items;

    public string rank_renge => $"{top_rank}位〜{worst_rank}位";
}
