/*
 * Pairs the outcome of a channel change, numbered as in the protocol's ChannelChange, with a list
 * of channels.
 */
using Rules.Protocol;

namespace Orvane.VO;

public class ChangeFayeChannelVO : BaseVO
{
    public enum ChangeFayeChannelStatus
    {
        Failed = (int)ChannelChange.Failed,
        Success = (int)ChannelChange.Success,
    }

    public int status;
    public List<FayeChannelVO> faye_channels;
}
