/*
 * Pins where a game day and a game week begin when the reset comes at four in the morning. Each
 * case asks for the last and the next reset around one moment, so the two answers must lie exactly
 * one day or one week apart.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class GameDayTests
{
    /// <summary>
    /// Only the time of day counts: the resets expected below fall in 2026, not on this date.
    /// </summary>
    private static readonly DateTime FourOClock = new(2000, 1, 1, 4, 0, 0);

    [Theory]
    [InlineData("2026/04/01 03:59:59", "2026/03/31 04:00", "2026/04/01 04:00")]
    [InlineData("2026/04/01 04:00:00", "2026/04/01 04:00", "2026/04/02 04:00")]
    [InlineData("2026/04/01 23:59:59", "2026/04/01 04:00", "2026/04/02 04:00")]
    public void The_reset_instant_belongs_to_the_new_day(string now, string last, string next)
    {
        Assert.Equal(DateTime.Parse(last), GameDay.LastReset(DateTime.Parse(now), FourOClock));
        Assert.Equal(DateTime.Parse(next), GameDay.NextReset(DateTime.Parse(now), FourOClock));
    }

    // 2026/04/06 is a Monday.
    [Theory]
    [InlineData("2026/04/06 03:59:59", "2026/03/30 04:00", "2026/04/06 04:00")]
    [InlineData("2026/04/06 04:00:00", "2026/04/06 04:00", "2026/04/13 04:00")]
    [InlineData("2026/04/12 23:00:00", "2026/04/06 04:00", "2026/04/13 04:00")]
    public void A_week_begins_with_the_reset_of_its_day(string now, string last, string next)
    {
        // On Monday at 03:59:59 the new week has not begun, so the last reset is still that of
        // 03/30, seven days back.
        Assert.Equal(DateTime.Parse(last), GameDay.LastWeeklyReset(DateTime.Parse(now), DayOfWeek.Monday, FourOClock));
        Assert.Equal(DateTime.Parse(next), GameDay.NextWeeklyReset(DateTime.Parse(now), DayOfWeek.Monday, FourOClock));
    }
}
