/*
 * Pairs an item code with an amount for RankingRewardMasterVO's items.
 */
namespace Orvane.VO;

public class RankingRewardItemMasterVO
{
    public string item_code;
    public int amount;
}
