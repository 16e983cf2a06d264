/*
 * Holds the counts of four forces and the player's own place for one mage war term, and derives
 * the weekday sign of its start. The weekday goes through the parsed date to weekName, which has
 * an entry for each of the seven days.
 */
using System.Collections.Frozen;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>How the four forces and the player stand in the mage war of a week or a month.</summary>
public class MageBattleRankingResultVO
{
    public static readonly IReadOnlyDictionary<DayOfWeek, string> weekName = new Dictionary<DayOfWeek, string>
    {
        [DayOfWeek.Sunday] = "日",
        [DayOfWeek.Monday] = "月",
        [DayOfWeek.Tuesday] = "火",
        [DayOfWeek.Wednesday] = "水",
        [DayOfWeek.Thursday] = "木",
        [DayOfWeek.Friday] = "金",
        [DayOfWeek.Saturday] = "土",
    }.ToFrozenDictionary();

    public RankingVO self_ranking = new();
    public int corvin;
    public int talvor;
    public int mireth;
    public int quillon;
    public string beginning_at;

    /// <summary>
    /// Filled at the first read of the date, so a later change to beginning_at does not show.
    /// </summary>
    private DateTime? keptBeginningAtDateTime;

    public DateTime beggining_at_date_time => keptBeginningAtDateTime ??= beginning_at.ToDateTime(DateTime.MinValue);

    public string beggining_at_week => weekName[beggining_at_date_time.DayOfWeek];
}
