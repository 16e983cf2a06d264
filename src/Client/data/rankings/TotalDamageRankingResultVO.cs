/*
 * Carries parties ranked by damage, the player's own entry and a view type, whose named values
 * come from RankingView and include one for neighbouring places.
 */
using Rules.Protocol;

namespace Orvane.VO;

public class TotalDamageRankingResultVO
{
    public List<TotalDamageRankingVO> rankings;
    public TotalDamageRankingVO player_ranking;
    public string player_rank;
    public int ranking_view_type;

    public enum RANKING_VIEW_TYPE
    {
        ForPlayer = (int)RankingView.Player,
        ForTop = (int)RankingView.Top,

        /// <summary>The places next to the player's.</summary>
        ForAround = (int)RankingView.Around,
    }
}
