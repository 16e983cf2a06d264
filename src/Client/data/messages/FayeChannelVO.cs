namespace Orvane.VO;

/// <summary>One realtime channel.</summary>
public class FayeChannelVO : BaseVO
{
    /// <summary>How many people are there.</summary>
    public enum ChannelStatus
    {
        None = 0,
        Comfortable = 1,
        Busy = 2,
        Full = 3,
    }

    public string name;

    /// <summary>False while it is being mended.</summary>
    public bool active;

    public string host;
    public string faye_url;
    public int status;
}
