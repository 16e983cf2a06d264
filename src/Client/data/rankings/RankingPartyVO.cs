/*
 * Carries a party of four fighters in numbered fields, without logic. RaidRankingMemberVO fills
 * one from its own fields, and RankingVO holds a list of them for each ranked place.
 */
namespace Orvane.VO;

public class RankingPartyVO
{
    public int index;
    public int leader_index;
    public int power;
    public string unit_code_0;
    public int unit_level_0;
    public int unit_grade_0;
    public int unit_enhancement_grade_0;
    public string unit_code_1;
    public int unit_level_1;
    public int unit_grade_1;
    public int unit_enhancement_grade_1;
    public string unit_code_2;
    public int unit_level_2;
    public int unit_grade_2;
    public int unit_enhancement_grade_2;
    public string unit_code_3;
    public int unit_level_3;
    public int unit_grade_3;
    public int unit_enhancement_grade_3;
}
