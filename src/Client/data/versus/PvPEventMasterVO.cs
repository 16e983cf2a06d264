namespace Orvane.VO;

public class PvPEventMasterVO
{
    public int code;
    public int cost;
}
