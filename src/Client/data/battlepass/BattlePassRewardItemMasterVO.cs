namespace Orvane.VO;

public class BattlePassRewardItemMasterVO
{
    public string battle_pass_reward_code;
    public string item_code;
    public int amount;
}
