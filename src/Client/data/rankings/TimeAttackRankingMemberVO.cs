namespace Orvane.VO;

public class TimeAttackRankingMemberVO
{
    public int player_id;
    public int player_rank;
    public string name;
    public int score_attack_crown_kind;
    public string favorite_unit_code;
    public string title_code;
    public int power;
    public bool npc_flg;
    public int unit_id_0;
    public string unit_code_0;
    public int unit_level_0;
    public int unit_grade_0;
    public int unit_enhancement_grade_0;
    public int unit_id_1;
    public string unit_code_1;
    public int unit_level_1;
    public int unit_grade_1;
    public int unit_enhancement_grade_1;
    public int unit_id_2;
    public string unit_code_2;
    public int unit_level_2;
    public int unit_grade_2;
    public int unit_enhancement_grade_2;
    public int unit_id_3;
    public string unit_code_3;
    public int unit_level_3;
    public int unit_grade_3;
    public int unit_enhancement_grade_3;
    public int time_attack_ranking_id;
}
