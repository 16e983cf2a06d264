namespace Orvane.VO;

/// <summary>A raid party ranked by how fast it won.</summary>
public class TimeAttackRankingVO : RaidRankingVO<TimeAttackRankingMemberVO>
{
    public int total_time;
}
