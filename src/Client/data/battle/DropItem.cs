namespace Orvane.VO;

public class DropItem
{
    public string item_code;
    public int drop_type;
    public int drop_num;
    public int drop_ratio;

    private ItemMasterVO? _master;

    public ItemMasterVO master => _master ??= MasterVO.Instance.ItemMasterDic[item_code];

    public enum DropType
    {
        OWNER = 0,
        MEMBER = 1,
        UNIT_SPECIAL = 2,
        WEAPON_SPECIAL = 3,
    }
}
