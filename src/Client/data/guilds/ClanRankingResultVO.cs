namespace Orvane.VO;

public class ClanRankingResultVO : RankingResultVO
{
    public new List<RankingVO> self_rankings;
}
