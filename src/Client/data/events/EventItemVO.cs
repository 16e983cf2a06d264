namespace Orvane.VO;

public class EventItemVO
{
    public string event_code;
    public string item_code;
    public int num;
}
