namespace Orvane.VO;

public class VoteMasterVO : TerminableVO
{
    public string event_code;
    public string code;
    public string name;
    public int display_order;
    public string image_name;
}
