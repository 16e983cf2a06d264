/*
 * Names an item and a quantity; the item's row is looked up on first read and kept.
 */
namespace Orvane.VO;

public class UnitGradePresentItemMasterVO
{
    public string item_code;
    public int quantity;

    public ItemMasterVO itemMasterVO => field ??= MasterVO.Instance.ItemMasterDic[item_code];
}
