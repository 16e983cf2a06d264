namespace Orvane.VO;

public class BingoCellMasterVO
{
    public string code;
    public string bingo_code;
    public string title;
    public int last_kind;
    public string last_value;
    public int count;

    /// <summary>What the task's target is.</summary>
    public enum LAST_KIND
    {
        AREA = 1,
        RAID = 2,
    }
}
