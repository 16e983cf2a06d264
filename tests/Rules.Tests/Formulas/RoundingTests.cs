/*
 * Pins three ways to round, with negative values to tell them apart: -2.5 becomes -2 to even, -3
 * away from zero and -2 when cut.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class RoundingTests
{
    [Theory]
    [InlineData(2.5, 2, 3, 2)]
    [InlineData(3.5, 4, 4, 3)]
    [InlineData(-2.5, -2, -3, -2)]
    [InlineData(-1.9, -2, -2, -1)]
    public void Halves_go_where_the_name_says(double value, int even, int away, int cut) =>
        Assert.Equal((even, away, cut), (Rounding.HalfToEven(value), Rounding.HalfAway(value), Rounding.TowardZero(value)));
}
