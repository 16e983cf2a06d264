namespace Orvane.VO;

/// <summary>An alliance war's ranking, with places of its own for the player.</summary>
public class ClanRankingResultVO : RankingResultVO
{
    public new List<RankingVO> self_rankings;
}
