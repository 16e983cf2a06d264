/*
 * Pins the day within a rotation as whole days since its beginning, modulo its length: 7 % 3 is 1.
 * Before the beginning the remainder stays negative, and a length of 0 gives null.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class TowerRotationTests
{
    [Theory]
    [InlineData("2026/04/01 04:00:00", 3, 0)]
    [InlineData("2026/04/02 03:59:59", 3, 0)]
    [InlineData("2026/04/02 04:00:00", 3, 1)]
    [InlineData("2026/04/08 05:00:00", 3, 1)]
    [InlineData("2026/03/30 03:00:00", 3, -2)]
    [InlineData("2026/04/08 05:00:00", 0, null)]
    public void Days_are_counted_from_its_beginning(string now, int days, int? day) =>
        Assert.Equal(day, TowerRotation.DayOf(DateTime.Parse(now), new DateTime(2026, 4, 1, 4, 0, 0), days));
}
