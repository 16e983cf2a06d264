namespace Orvane.VO;

public class RankingVO
{
    public string quest_name;
    public string clear_time_str;
    public int kind;
    public int rank;
    public int ranker_id;
    public string ranker_display_id;
    public string ranker_name;
    public int score_attack_crown_kind;
    public string ranker_appearance_code;
    public int ranker_rank;
    public int ranker_power;
    public int ranker_group;
    public string ranker_title_code;
    public string value;
    public DateTime ranked_at;
    public GuardianBattleResultsVO ranker_battle_result;
    public List<RankingPartyVO> parties;
    public double total_score_rate;
    public string category;
    public string ranker_clan_code;
}
