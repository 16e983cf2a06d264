namespace Orvane.VO;

/// <summary>How many of an event's items the player has.</summary>
public class EventItemVO
{
    public string event_code;
    public string item_code;
    public int num;

    public EventItemVO() { }

    public EventItemVO(string event_code, string item_code)
    {
        this.event_code = event_code;
        this.item_code = item_code;
    }
}
