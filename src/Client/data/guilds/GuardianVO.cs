using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>The guardian that the player is attacking.</summary>
public class GuardianVO
{
    /// <summary>Whose guardian it is; null while no attack runs.</summary>
    public PlayerVO? owner_info;
    public int max_hp;
    public int real_hp;
    public string expired_at;

    /// <summary>The units that have fought in this attack already.</summary>
    public List<int> battled_unit_ids = [];

    /// <summary>The latest time until <see cref="expired_at"/> has been read.</summary>
    public DateTime expireAtAsDate = DateTime.MaxValue;

    /// <summary>The end of the attack; long past when the text is no time.</summary>
    public DateTime expired_at_as_date_time
    {
        get
        {
            if (expireAtAsDate == DateTime.MaxValue)
                expireAtAsDate = expired_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue);
            return expireAtAsDate;
        }
    }

    public bool hasBattlingPlayer => owner_info is not null;
}
