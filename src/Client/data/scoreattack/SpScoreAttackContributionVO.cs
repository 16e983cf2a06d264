namespace Orvane.VO;

/// <summary>What the player has contributed to a special score attack.</summary>
public class SpScoreAttackContributionVO
{
    public int player_id;
    public string score_attack_code;
    public int point;
    public int last_received_point;

    public SpScoreAttackContributionVO() { }

    public SpScoreAttackContributionVO(int playerId, string code)
    {
        player_id = playerId;
        score_attack_code = code;
    }
}
