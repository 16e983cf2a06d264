/*
 * Ties an item and amount to a reward by its code.
 */
namespace Orvane.VO;

public class TotalDamageRankingRewardItemMasterVO
{
    public string total_damage_ranking_reward_code;
    public string item_code;
    public int amount;
}
