/*
 * Pins how stamina recovers towards a maximum of 10, one point per 180 seconds.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class StaminaTests
{
    private static readonly DateTime Due = new(2026, 4, 1, 12, 0, 0);

    /// <summary>
    /// A check a whole day late still gives one point, and the next is due 180 seconds after the
    /// check, not after the missed time. Reaching 10 clears the due time, while points already at
    /// or above 10 leave it as it was.
    /// </summary>
    [Theory]
    [InlineData(5, -1, 5, 0)]
    [InlineData(5, 0, 6, 180)]
    [InlineData(5, 86400, 6, 86580)]
    [InlineData(9, 0, 10, null)]
    [InlineData(10, 0, 10, 0)]
    [InlineData(12, 0, 12, 0)]
    public void A_check_gives_one_point_and_counts_on_from_itself(int points, int secondsLate, int after, int? nextInSeconds) =>
        Assert.Equal(
            (after, nextInSeconds is { } next ? Due.AddSeconds(next) : null),
            Stamina.Recover(points, 10, Due, Due.AddSeconds(secondsLate), 180)
        );

    [Theory]
    [InlineData(7, 540)]
    [InlineData(10, 0)]
    [InlineData(12, 0)]
    public void Tells_how_long_it_takes_to_fill(int points, int seconds) =>
        Assert.Equal(seconds, Stamina.SecondsUntilFull(points, 10, 180));
}
