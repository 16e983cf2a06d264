namespace Orvane.VO;

public class PvPEventMasterVO
{
    /// <summary>The kind of event.</summary>
    public int code;
    public int cost;
}
