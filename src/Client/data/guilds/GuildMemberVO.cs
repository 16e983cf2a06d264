namespace Orvane.VO;

public class GuildMemberVO
{
    public PlayerVOBase player_vo;
    public int role;
}
