/*
 * Describes one item of a login bonus: the day it belongs to, the item's code and the amount.
 */
namespace Orvane.VO;

public class LoginBonusItemMasterVO
{
    public int day;
    public string item_code;
    public int amount;
    public bool recommend_item;

    /// <summary>
    /// Looked up anew on each read; null when the code is missing or the master data does not have
    /// it.
    /// </summary>
    public ItemMasterVO? item_master => MasterVO.Instance.ItemMasterDic.Find(item_code);
}
