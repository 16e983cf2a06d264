namespace Orvane.VO;

public class AchievementVO
{
    public int id;
    public string achievement_code;
    public int status;
    public int kind_amount;
}
