namespace Orvane.VO;

public class LoginBonusVO
{
    public int day;
    public string login_bonus_code;
    public string started_at;
    public string expired_at;
}
