/*
 * Pins how many stacks a garden holds, counted from the time of the last collection.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class GardenProductionTests
{
    private static readonly DateTime Collected = new(2026, 4, 1, 12, 0, 0);

    /// <summary>
    /// The interval is in minutes: 95 minutes at 30 give 3 stacks, and 600 would give 20 but stop
    /// at 5. Time running backwards or an interval of 0 gives none.
    /// </summary>
    [Theory]
    [InlineData(0, 30, 0)]
    [InlineData(29 * 60 + 59, 30, 0)]
    [InlineData(30 * 60, 30, 1)]
    [InlineData(95 * 60, 30, 3)]
    [InlineData(36000, 30, 5)]
    [InlineData(-3600, 30, 0)]
    [InlineData(36000, 0, 0)]
    public void Grows_by_whole_intervals_up_to_the_most(int secondsLater, int interval, int stacks) =>
        Assert.Equal(stacks, GardenProduction.Stacks(Collected, Collected.AddSeconds(secondsLater), interval, most: 5));

    /// <summary>
    /// The default date is the first instant of year 1.
    /// </summary>
    [Fact]
    public void What_was_never_collected_is_full() => Assert.Equal(5, GardenProduction.Stacks(default, Collected, 1, most: 5));
}
