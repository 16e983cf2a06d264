/*
 * Pins how remaining time is shown in days, hours and minutes, each counted over the whole span.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class TimeLeftTests
{
    /// <summary>
    /// 25 hours are 2 days, yet 23:59:59 is 0 days because less than one unit counts as none.
    /// </summary>
    [Theory]
    [InlineData("23:59:59", 0, 24, 1440)]
    [InlineData("1.00:00:00", 1, 24, 1440)]
    [InlineData("1.01:00:00", 2, 25, 1500)]
    [InlineData("2.00:30:00", 3, 49, 2910)]
    [InlineData("00:00:59", 0, 0, 0)]
    [InlineData("-00:30:00", 0, 0, -30)]
    public void Begun_units_count_whole_but_the_last_one_as_none(string left, int days, int hours, int minutes)
    {
        var time = TimeSpan.Parse(left);
        Assert.Equal((days, hours, minutes), (TimeLeft.Days(time), TimeLeft.Hours(time), TimeLeft.Minutes(time)));
    }
}
