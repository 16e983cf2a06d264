/*
 * Pins the price with tax in whole numbers: 3 * 333 is 999, its tax of 99.9 is cut to 99, and the
 * sum is 1098.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class MarketPriceTests
{
    [Theory]
    [InlineData(3, 333, 10, 1098)]
    [InlineData(1, 9, 10, 9)]
    [InlineData(1, 16_777_217, 0, 16_777_217)]
    [InlineData(999, 99_999_999, 10, 109_889_998_901)]
    public void Large_sums_stay_exact_and_fractions_of_the_tax_fall_away(long quantity, long price, int tax, long sum) =>
        Assert.Equal(sum, MarketPrice.WithTax(quantity, price, tax));
}
