namespace Orvane.VO;

/// <summary>A piece of furniture, or an object that produces items.</summary>
public partial class GardenObjectMasterVO : TerminableVO
{
    private const int gardenItem = 7;

    public string code;
    public int cost;
    public int price;
    public int limit;
    public string garden_theme_code;
    public int category;
    public int kind;
    public string attribute_code;

    /// <summary>Always in the shop, not an event's.</summary>
    public bool is_sold_always;
    public string currency_item_code;

    /// <summary>Minutes for each stack.</summary>
    public int produce_interval;
    public int max_stack_count;
    public int lost_ratio;
    public int height;
    public int width;
    public int depth;
    public int action_kind;
    public bool graphic_flip;

    /// <summary>What the object adds to its room's status. Found under the object's own code.</summary>
    public GardenObjectAttributeMasterVO? attributeMasterVO => field ??= MasterVO.Instance.GardenObjectAttributeMasterDic.Find(code);

    public List<GardenProductMasterVO> productMasterVOs =>
        field ??= MasterVO.Instance.garden_product_masters.FindAll(row => row.object_code == code);

    public bool isProduceObject => productMasterVOs.Count > 0;

    public ItemMasterVO? itemMasterVO =>
        field ??= MasterVO.Instance.item_masters.Find(row => row.kind == gardenItem && row.kind_code == code);

    /// <summary>Whether the shop has furniture for a limited time.</summary>
    public static bool HasEventGardenShop =>
        MasterVO.Instance.garden_object_masters.Exists(row => row.kind != (int)KIND.CRYSTAL && !row.is_sold_always && row.IsAvailable());
}
