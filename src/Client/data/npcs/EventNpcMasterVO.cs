namespace Orvane.VO;

public class EventNpcMasterVO
{
    public int id;
    public string npc_group_code;
    public string npc_code;
    public string message;
    public string voice_file;
}
