using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>An attack on a guardian, as both sides can look it up.</summary>
public class GuardianBattleLogVO
{
    public PlayerVO offense;
    public int offense_point;
    public PlayerVO defense;
    public int defense_point;
    public int winner;
    public string created_at;

    private DateTime? keptCreatedAtDateTime;

    public DateTime created_at_date_time => keptCreatedAtDateTime ??= created_at.ToDateTime(DateTime.MinValue);
}
