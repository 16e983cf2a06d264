/*
 * Carries the ranked raid parties, the player's own entry and a view type whose named values come
 * from the protocol's RankingView.
 */
using Rules.Protocol;

namespace Orvane.VO;

public class TimeAttackRankingResultVO
{
    public List<TimeAttackRankingVO> rankings = [];
    public TimeAttackRankingVO player_ranking;
    public string player_rank;
    public int ranking_view_type;

    public enum RANKING_VIEW_TYPE
    {
        ForPlayer = (int)RankingView.Player,
        ForTop = (int)RankingView.Top,
    }
}
