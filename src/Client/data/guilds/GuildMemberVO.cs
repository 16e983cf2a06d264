/*
 * Pairs a player with a role, whose numbers come from the protocol's Role so that both agree.
 */
using Rules.Protocol;

namespace Orvane.VO;

public class GuildMemberVO
{
    public const int OWNER = (int)Role.Owner;
    public const int ADMIN = (int)Role.Admin;
    public const int MEMBER = (int)Role.Member;

    public PlayerVOBase player_vo;
    public int role;
}
