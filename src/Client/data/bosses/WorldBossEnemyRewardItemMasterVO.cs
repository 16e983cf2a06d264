/*
 * Gives a world boss enemy's reward one item and its amount, the item's row being kept once found.
 */
namespace Orvane.VO;

public class WorldBossEnemyRewardItemMasterVO
{
    public string world_boss_enemy_code;
    public string item_code;
    public int amount;

    private ItemMasterVO? itemMaster;

    public ItemMasterVO master => itemMaster ??= MasterVO.Instance.ItemMasterDic[item_code];
}
