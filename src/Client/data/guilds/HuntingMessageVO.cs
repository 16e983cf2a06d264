namespace Orvane.VO;

public class HuntingMessageVO
{
    public string content;
    public DateTime published_at;
}
