namespace Orvane.VO;

/// <summary>An item in a box's pack.</summary>
public class BoxItemMasterVO
{
    public string box_pack_item_code;
    public string item_code;
    public int num;

    public ItemMasterVO itemMaster => MasterVO.Instance.ItemMasterDic[item_code];
}
