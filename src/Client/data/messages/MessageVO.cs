/*
 * Holds one chat message as received and derives from it what a chat view shows. The stamp
 * properties build on each other, from stamp_name through the master row to the bracketed name,
 * while both time properties read the same text through ChatTime.
 */
using Rules.Protocol;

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

    /// <summary>
    /// Takes its numbers from the protocol's ChatChannel, so the two cannot drift apart.
    /// </summary>
    public enum Kinds
    {
        Default = (int)ChatChannel.Default,
        World = (int)ChatChannel.World,
        Guild = (int)ChatChannel.Guild,
        Group = (int)ChatChannel.Group,
        Beginner = (int)ChatChannel.Beginner,
        Raid = (int)ChatChannel.Raid,
        Free = (int)ChatChannel.Free,
        Event = (int)ChatChannel.Event,
        Favorite = (int)ChatChannel.Favorite,
        Personal = (int)ChatChannel.Personal,
        Private = (int)ChatChannel.Private,
        System = (int)ChatChannel.System,
        DisasterRaid = (int)ChatChannel.DisasterRaid,
        Team = (int)ChatChannel.Team,
    }

    public bool IsStamp => !string.IsNullOrEmpty(stamp_name);

    public StampMasterVO? stampMasterVO => MasterVO.Instance.StampMasterDic.Find(stamp_name);

    /// <summary>
    /// Also empty when stamp_name is set but has no master row, although IsStamp is then true.
    /// </summary>
    public string stampDisplayName => stampMasterVO is { } stamp ? $"[ {stamp.display_name} ]" : "";

    public string display_time => ChatTime.Clock(time);

    /// <summary>
    /// Throws a FormatException for text in another pattern, which display_time would still split.
    /// </summary>
    public DateTime parsed_time => ChatTime.Parse(time);
}
