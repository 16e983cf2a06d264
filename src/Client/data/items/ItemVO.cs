using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A stack of one item that the player owns, or a number of it in a reward.</summary>
public class ItemVO
{
    public int id;
    public string item_code;
    public int num;
    public string created_at;
    public string updated_at;

    /// <summary>This and <see cref="dropKind"/> mark the drops that a battle's result shows.</summary>
    public bool isBonusDrop;

    public int dropKind;

    private ItemMasterVO? itemMaster;

    public ItemVO() { }

    public ItemVO(string itemCode, int num)
    {
        item_code = itemCode;
        this.num = num;
    }

    /// <summary>Null when the master data no longer knows the item.</summary>
    public ItemMasterVO master => (itemMaster ??= MasterVO.Instance.ItemMasterDic.Find(item_code))!;

    public DateTime createdAt => created_at.ToDateTime(DateTime.MinValue);

    public DateTime updatedAt => updated_at.ToDateTime(DateTime.MinValue);

    /// <summary>One entry for each kind of thing.</summary>
    public static List<ItemVO> AddUp(IEnumerable<ItemVO> items) =>
        [.. items.GroupBy(static item => item.item_code).Select(static same => new ItemVO(same.Key, same.Sum(static item => item.num)))];

    public void copyFrom(ItemVO other)
    {
        id = other.id;
        item_code = other.item_code;
        num = other.num;
        created_at = other.created_at;
    }
}
