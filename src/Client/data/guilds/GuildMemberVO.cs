namespace Orvane.VO;

public class GuildMemberVO
{
    public const int OWNER = 1;
    public const int ADMIN = 2;
    public const int MEMBER = 3;

    public PlayerVOBase player_vo;
    public int role;
}
