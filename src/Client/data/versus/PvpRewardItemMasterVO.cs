/*
 * Plain data: how much of one item belongs to the reward named by pvp_reward_code.
 */
namespace Orvane.VO;

public class PvpRewardItemMasterVO
{
    public string item_code;
    public string pvp_reward_code;
    public int amount;
}
