/*
 * Ties one player to one group chat, with his roles, login state and standing there.
 */
namespace Orvane.VO;

public class GroupChatMemberVO
{
    public int group_chat_id;
    public bool owner_flg;
    public bool sub_leader_flg;
    public bool player_login;
    public int status;

    public const int STATUS_APPLICATION = 1;
    public const int STATUS_MEMBER = 2;

    [NonSerialized]
    public PlayerVO playerVO;
}
