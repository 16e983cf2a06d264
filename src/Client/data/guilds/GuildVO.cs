/*
 * Holds a guild with its members and invitations, and answers what the current player is in it.
 * Ownership, admin rights and membership all rest on one search of guild_member_vos, so they stay
 * false while that list is empty.
 */
using Orvane.Core;
using Orvane.Extensions;
using Rules.Protocol;

namespace Orvane.VO;

public class GuildVO
{
    /// <summary>What a profile says of somebody without one.</summary>
    public const string NoGuild = "未所属";

    public int id;
    public string display_id;
    public string name;
    public int policy;
    public string icon_name;
    public int max_member_count;
    public int member_count;
    public bool active;
    public string message;
    public string message_updated_at_str;
    public List<GuildMemberVO> guild_member_vos = [];
    public List<GuildInitationVO> guild_invitation_vos = [];

    public DateTime message_updated_at => message_updated_at_str.ToDateTime(DateTime.MinValue);

    /// <summary>New members need the guild's consent.</summary>
    public bool is_private => policy == (int)POLICY.PRIVATE;

    public bool is_public => policy == (int)POLICY.PUBLIC;

    /// <summary>
    /// For a player outside the guild this compares null with a number, which gives false.
    /// </summary>
    public bool am_i_owner => Me?.role == GuildMemberVO.OWNER;

    /// <summary>The owner is an admin, too.</summary>
    public bool am_i_admin => Me is { } me && (me.role == GuildMemberVO.OWNER || me.role == GuildMemberVO.ADMIN);

    public bool is_my_guild => Me is not null;

    /// <summary>
    /// Null when the player isn't listed. It is searched anew at each read, so a changed list or
    /// role counts at once.
    /// </summary>
    private GuildMemberVO? Me => guild_member_vos.Find(member => member.player_vo.id == App.core.playerVO.id);

    public enum POLICY
    {
        PUBLIC = (int)GuildPolicy.Public,
        PRIVATE = (int)GuildPolicy.Private,
    }
}
