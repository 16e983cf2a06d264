/*
 * Pairs an item and a quantity with area and raid codes, and finds the item's master record on
 * first use.
 */
namespace Orvane.VO;

/// <summary>An item that something takes, and where it can be found.</summary>
public class EnhanceItemMasterVO
{
    public string item_code;
    public int quantity;
    public List<string> area_codes = [];
    public List<string> raid_codes = [];

    private ItemMasterVO? keptItemMasterVO;

    public ItemMasterVO? itemMasterVO => keptItemMasterVO ??= MasterVO.Instance.ItemMasterDic.Find(item_code);

    public void copyFrom(EnhanceItemMasterVO other)
    {
        item_code = other.item_code;
        quantity = other.quantity;
        area_codes = [.. other.area_codes];
        raid_codes = [.. other.raid_codes];
        // A record found before the copy belongs to the old item_code, so it has to be looked up
        // anew.
        keptItemMasterVO = null;
    }
}
