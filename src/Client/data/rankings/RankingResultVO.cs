using Orvane.Util;

namespace Orvane.VO;

/// <summary>A page of a ranking, the player's own place and what the places give. Its proxy reads the times.</summary>
public class RankingResultVO
{
    /// <summary>How many times the ranking has been held, this one included.</summary>
    public int count;
    public RankingVO self_ranking;
    public List<RankingVO> rankings;

    /// <summary>The player's places by category.</summary>
    public List<RankingVO> self_rankings;
    public List<RankingRewardMasterVO> rewards;
    public DateTime beginning_at;
    public DateTime end_at;

    public string termLabel => $"第{count}回（{Utils.PeriodText(beginning_at, end_at)}）";
}
