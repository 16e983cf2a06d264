namespace Orvane.VO;

public class ChangeFayeChannelVO : BaseVO
{
    public enum ChangeFayeChannelStatus
    {
        Failed = 0,
        Success = 1,
    }

    public int status;
    public List<FayeChannelVO> faye_channels;
}
