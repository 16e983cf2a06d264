namespace Orvane.VO;

public class ConversationVO
{
    public PlayerVOBase playerVOBase;
    public int id;
    public string content;
    public bool is_stamp;
    public string time;
}
