namespace Orvane.VO;

/// <summary>One line of those that a navigator says on an event page.</summary>
public class EventNpcMasterVO
{
    public int id;
    public string npc_group_code;

    /// <summary>The fighter who says it.</summary>
    public string npc_code;
    public string message;
    public string voice_file;
}
