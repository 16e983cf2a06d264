namespace Orvane.VO;

/// <summary>A raid party ranked by the damage it dealt.</summary>
public class TotalDamageRankingVO : RaidRankingVO<TotalDamageRankingMemberVO>
{
    public long total_damage;
    public string total_damage_to_s;
}
