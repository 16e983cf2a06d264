namespace Orvane.VO;

public class BadgeVO
{
    public int present;
    public int guild_invitation;

    public void UpdateAchievement() => throw new NotImplementedException();
}
