namespace Orvane.VO;

public class SpScoreAttackContributionVO
{
    public int player_id;
    public string score_attack_code;
    public int point;
    public int last_received_point;
}
