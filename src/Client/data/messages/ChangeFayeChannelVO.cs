namespace Orvane.VO;

public class ChangeFayeChannelVO : BaseVO
{
    public int status;
    public List<FayeChannelVO> faye_channels;
}
