namespace Orvane.VO;

public class UnitGradePresentItemMasterVO
{
    public string item_code;
    public int quantity;

    private ItemMasterVO? _itemMasterVO;

    public ItemMasterVO itemMasterVO => _itemMasterVO ??= MasterVO.Instance.ItemMasterDic[item_code];
}
