namespace Orvane.VO;

public class SpScoreAttackMemberVO
{
    public int player_id;
    public int ranking_id;
    public int cost;
    public int score;
    public List<string> option_codes;
    public string score_attack_code;
    public int last_received_score;
}
