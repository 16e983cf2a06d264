namespace Orvane.VO;

public class TimeAttackRankingVO
{
    public string quest_code;
    public int total_time;
    public long total_damage;
    public string total_damage_to_s;
    public int owner_id;
    public int member_id_1;
    public int member_id_2;
    public int order;
    public DateTime cleared_at;
    public List<TimeAttackRankingMemberVO> ranking_members;
}
