/*
 * Holds one item of a level's reward and finds its icon path through the item master by item_code.
 */
namespace Orvane.VO;

public class BattlePassRewardItemMasterVO
{
    public string battle_pass_reward_code;
    public string item_code;
    public int amount;

    public string iconPath => MasterVO.Instance.ItemMasterDic[item_code].asset_bundle_icon_path;
}
