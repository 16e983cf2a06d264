namespace Orvane.VO;

public class MessageVO
{
    public int id;
    public int message_type;
    public int guild_id;
    public string group;
    public int receive_player_id;
    public string content;
    public string time;
    public string stamp_name;
    public PlayerVOBase playerVOBase;
}
