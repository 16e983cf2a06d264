namespace Orvane.VO;

public class TotalDamageRankingResultVO
{
    public List<TotalDamageRankingVO> rankings;
    public TotalDamageRankingVO player_ranking;
    public string player_rank;
    public int ranking_view_type;

    public enum RANKING_VIEW_TYPE
    {
        ForPlayer = 10,
        ForTop = 11,

        /// <summary>The places next to the player's.</summary>
        ForAround = 12,
    }
}
