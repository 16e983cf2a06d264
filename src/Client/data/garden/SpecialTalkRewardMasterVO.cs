/*
 * Gathers the items of one reward under a code; the list starts empty, not null.
 */
namespace Orvane.VO;

public class SpecialTalkRewardMasterVO
{
    public string code;
    public List<SpecialTalkRewardItemMasterVO> items = [];
}
