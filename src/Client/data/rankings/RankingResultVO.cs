namespace Orvane.VO;

public class RankingResultVO
{
    public int count;
    public RankingVO self_ranking;
    public List<RankingVO> rankings;
    public List<RankingVO> self_rankings;
    public List<RankingRewardMasterVO> rewards;
    public DateTime beginning_at;
    public DateTime end_at;
}
