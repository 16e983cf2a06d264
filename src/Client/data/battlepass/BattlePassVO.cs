namespace Orvane.VO;

public class BattlePassVO
{
    public string player_id;
    public string battle_pass_code;
    public int level;
    public int exp;
    public int payment_log_id;
    public string created_at;
    public string updated_at;
    public List<BattlePassReceivedRewardVO> received_rewards;
}
