namespace Orvane.VO;

public class UnitTradeResultVO
{
    public UnitVO unit;
    public StoryVO story;
    public bool is_new_unit;
    public bool is_max_level;
}
