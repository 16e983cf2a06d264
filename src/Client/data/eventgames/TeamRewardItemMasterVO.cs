/*
 * One item and its amount, as held in a team reward's items list.
 */
namespace Orvane.VO;

public class TeamRewardItemMasterVO
{
    public string item_code;
    public string team_reward_code;
    public int amount;
}
