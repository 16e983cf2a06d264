namespace Orvane.VO;

public class GuildVO
{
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
    public List<GuildMemberVO> guild_member_vos;
    public List<GuildInitationVO> guild_invitation_vos;
}
