/*
 * One item of a vote reward; VoteRewardMasterVO finds its rows by vote_reward_code.
 */
namespace Orvane.VO;

public class VoteRewardItemMasterVO
{
    public string vote_reward_code;
    public string item_code;
    public int amount;
}
