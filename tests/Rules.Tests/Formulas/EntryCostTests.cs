/*
 * Pins the entry cost as count divided by rate, rounded up (3 at rate 2 costs 2), while a rate of
 * 0 or a count below 1 leaves the count as it is.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class EntryCostTests
{
    [Theory]
    [InlineData(3, 2, 2)]
    [InlineData(3, 1, 3)]
    [InlineData(10, 3, 4)]
    [InlineData(1, 5, 1)]
    [InlineData(0, 2, 0)]
    [InlineData(-1, 2, -1)]
    [InlineData(3, 0, 3)]
    public void Divides_and_rounds_up(int count, int rate, int cost) => Assert.Equal(cost, EntryCost.Discounted(count, rate));
}
