namespace Orvane.VO;

public class TimeAttackRankingResultVO
{
    public string player_rank;
    public int ranking_view_type;
    public List<TimeAttackRankingVO> rankings;
    public TimeAttackRankingVO player_ranking;
}
