/*
 * Pins on which days a quest is open, with a reset at five: Monday at 04:59:59 still counts as
 * Sunday, which is 0 as in DayOfWeek. An empty list of weekdays leaves the quest open.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class QuestDaysTests
{
    // 2026/04/06 is a Monday.
    [Theory]
    [InlineData("2026/04/06 04:59:59", new[] { 1 }, false)]
    [InlineData("2026/04/06 05:00:00", new[] { 1 }, true)]
    [InlineData("2026/04/07 04:59:59", new[] { 1 }, true)]
    [InlineData("2026/04/07 05:00:00", new[] { 1 }, false)]
    [InlineData("2026/04/06 04:59:59", new[] { 0, 3 }, true)]
    [InlineData("2026/04/08 12:00:00", new int[0], true)]
    public void A_weekday_runs_from_reset_to_reset(string now, int[] weekdays, bool open) =>
        Assert.Equal(open, QuestDays.IsOpen(weekdays, DateTime.Parse(now), new DateTime(2000, 1, 1, 5, 0, 0)));
}
