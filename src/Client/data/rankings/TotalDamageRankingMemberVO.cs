namespace Orvane.VO;

public class TotalDamageRankingMemberVO : RaidRankingMemberVO
{
    public int total_damage_ranking_id;
    public int party_power;
    public int party_index;
    public int leader_index;

    /// <summary>Those with whom he fought, as the lists of rankings show them. New at each read.</summary>
    public RankingPartyVO party =>
        new()
        {
            index = party_index,
            leader_index = leader_index,
            power = party_power,
            unit_code_0 = unit_code_0,
            unit_level_0 = unit_level_0,
            unit_grade_0 = unit_grade_0,
            unit_enhancement_grade_0 = unit_enhancement_grade_0,
            unit_code_1 = unit_code_1,
            unit_level_1 = unit_level_1,
            unit_grade_1 = unit_grade_1,
            unit_enhancement_grade_1 = unit_enhancement_grade_1,
            unit_code_2 = unit_code_2,
            unit_level_2 = unit_level_2,
            unit_grade_2 = unit_grade_2,
            unit_enhancement_grade_2 = unit_enhancement_grade_2,
            unit_code_3 = unit_code_3,
            unit_level_3 = unit_level_3,
            unit_grade_3 = unit_grade_3,
            unit_enhancement_grade_3 = unit_enhancement_grade_3,
        };
}
