/*
 * One item and its amount, as held in an event reward's items list.
 */
namespace Orvane.VO;

public class EventSectionRewardItemMasterVO
{
    public string item_code;
    public string event_reward_code;
    public int amount;
}
