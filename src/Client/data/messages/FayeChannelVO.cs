namespace Orvane.VO;

/// <summary>One realtime channel.</summary>
public class FayeChannelVO : BaseVO
{
    /// <summary>How many people are there.</summary>
    public enum ChannelStatus
    {
        None = (int)Rules.Protocol.ChannelStatus.None,
        Comfortable = (int)Rules.Protocol.ChannelStatus.Comfortable,
        Busy = (int)Rules.Protocol.ChannelStatus.Busy,
        Full = (int)Rules.Protocol.ChannelStatus.Full,
    }

    public string name;

    /// <summary>False while it is being mended.</summary>
    public bool active;

    public string host;
    public string faye_url;
    public int status;
}
