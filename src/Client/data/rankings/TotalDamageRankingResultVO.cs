namespace Orvane.VO;

public class TotalDamageRankingResultVO
{
    public string player_rank;
    public int ranking_view_type;
    public List<TotalDamageRankingVO> rankings;
    public TotalDamageRankingVO player_ranking;
}
