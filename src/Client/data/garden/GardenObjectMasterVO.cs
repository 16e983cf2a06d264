namespace Orvane.VO;

public class GardenObjectMasterVO : TerminableVO
{
    public string code;
    public int cost;
    public int price;
    public int limit;
    public string garden_theme_code;
    public int category;
    public int kind;
    public string attribute_code;
    public bool is_sold_always;
    public string currency_item_code;
    public int produce_interval;
    public int max_stack_count;
    public int lost_ratio;
    public int height;
    public int width;
    public int depth;
    public int action_kind;
    public bool graphic_flip;
}
