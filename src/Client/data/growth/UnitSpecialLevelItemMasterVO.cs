/*
 * Names an item and its quantity for a special level; its row is looked up at each read.
 */
namespace Orvane.VO;

public class UnitSpecialLevelItemMasterVO
{
    public string unit_special_level_code;
    public string item_code;
    public int quantity;

    public ItemMasterVO ItemMasterVO => MasterVO.Instance.ItemMasterDic[item_code];
}
