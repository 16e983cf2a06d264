using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A login bonus that the player is on.</summary>
public class LoginBonusVO
{
    public const int NORMAL_MAX_DAYS = 7;

    public int day;
    public string login_bonus_code;
    public string started_at;
    public string expired_at;

    /// <summary>Whether the day's stamp has still to be shown.</summary>
    public bool canReceive;

    public DateTime StartedAt => started_at.ToDateTime(DateTime.MinValue);

    public DateTime ExpiredAt => expired_at.ToDateTime(DateTime.MaxValue);

    public LoginBonusMasterVO? master => MasterVO.Instance.LoginBonusMasterDic.Find(login_bonus_code);
}
