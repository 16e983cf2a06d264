/*
 * An item code with its amount, one entry in the list of a SpecialTalkRewardMasterVO.
 */
namespace Orvane.VO;

public class SpecialTalkRewardItemMasterVO
{
    public string item_code;
    public int amount;
}
