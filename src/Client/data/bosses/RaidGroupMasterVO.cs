namespace Orvane.VO;

public class RaidGroupMasterVO
{
    public string code;
    public int sort_order;
    public string image_name;
    public string name;
    public string beginning_at;
    public string end_at;
}
