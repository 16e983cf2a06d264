namespace Orvane.VO;

/// <summary>One realtime channel.</summary>
public class FayeChannelVO : BaseVO
{
    public string name;
    public bool active;
    public string host;
    public string faye_url;
    public int status;
}
