/*
 * Carries one achievement reward and looks up its item by code on demand.
 */
namespace Orvane.VO;

public class AchievementRewardItemMasterVO
{
    public string item_code;
    public int amount;
    public int weapon_level;

    public ItemMasterVO? GetItemMaster() => MasterVO.Instance.ItemMasterDic.Find(item_code);
}
