namespace Orvane.VO;

public class EventRankingResultVO : RankingResultVO
{
    public List<RankingResultVO> present_ranking_result;
    public List<RankingResultVO> previous_ranking_result;
}
