namespace Orvane.VO;

public class UnitTradeResultVO
{
    public UnitVO unit;

    /// <summary>A story that came with the fighter.</summary>
    [AbsentIsNull]
    public StoryVO story;

    public bool is_new_unit;
    public bool is_max_level;
}
