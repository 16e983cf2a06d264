namespace Orvane.VO;

/// <summary>One chat message.</summary>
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

    /// <summary>The sender.</summary>
    [NonSerialized]
    public PlayerVOBase playerVOBase;

    public enum Kinds
    {
        Default = 0,
        World = 1,
        Guild = 2,
        Group = 3,
        Beginner = 5,
        Raid = 6,
        Free = 7,
        Event = 8,
        Favorite = 9,
        Personal = 10,
        Private = 11,
        System = 12,
        DisasterRaid = 13,
        Team = 14,
    }

    public bool IsStamp => !string.IsNullOrEmpty(stamp_name);

    public StampMasterVO? stampMasterVO => MasterVO.Instance.StampMasterDic.Find(stamp_name);

    public string stampDisplayName => stampMasterVO is { } stamp ? $"[ {stamp.display_name} ]" : "";

    public string display_time => ChatTime.Clock(time);

    public DateTime parsed_time => ChatTime.Parse(time);
}
