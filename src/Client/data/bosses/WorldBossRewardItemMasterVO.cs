/*
 * One item, with its amount, of the reward that world_boss_reward_code names.
 */
namespace Orvane.VO;

public class WorldBossRewardItemMasterVO
{
    public string world_boss_reward_code;
    public string item_code;
    public int amount;
}
