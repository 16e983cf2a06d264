namespace Orvane.VO;

/// <summary>An event's ranking with the pages of this term and the one before.</summary>
public class EventRankingResultVO : RankingResultVO
{
    public List<RankingResultVO> present_ranking_result;
    public List<RankingResultVO> previous_ranking_result;
}
