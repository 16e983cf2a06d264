namespace Orvane.VO;

public class TotalDamageRankingMemberVO : RaidRankingMemberVO
{
    public int total_damage_ranking_id;
    public int party_power;
    public int party_index;
}
