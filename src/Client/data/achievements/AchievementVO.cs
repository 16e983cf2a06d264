namespace Orvane.VO;

/// <summary>How far the player has come with one achievement.</summary>
public class AchievementVO
{
    public int id;
    public string achievement_code;
    public int status;
    public int kind_amount;

    public enum STATUS
    {
        UNACHIEVED = 1,
        ACHIEVED = 2,
        COMPLETED = 3,
        EXPIRED = 4,
    }
}
