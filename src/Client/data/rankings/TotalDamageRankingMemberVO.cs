namespace Orvane.VO;

public class TotalDamageRankingMemberVO : RaidRankingMemberVO
{
    public int total_damage_ranking_id;
    public int party_power;
    public int party_index;
    public int leader_index;

    /// <summary>Those with whom he fought, as the lists of rankings show them. New at each read.</summary>
    public RankingPartyVO party
    {
        get
        {
            var shown = partyVO;
            (shown.index, shown.leader_index, shown.power) = (party_index, leader_index, party_power);
            return shown;
        }
    }
}
