/*
 * Pins the bonuses that are added to a unit's status. What matters is where each one rounds, since
 * rounding before or after a sum, or cutting instead, changes the result by a point.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class StatusBonusTests
{
    [Theory]
    [InlineData(1234, 247)]
    [InlineData(12, 2)]
    [InlineData(5, 1)]
    [InlineData(25, 5)]
    public void A_beginner_gets_a_fifth_to_the_nearest(int value, int bonus) => Assert.Equal(bonus, StatusBonus.Beginner(value));

    /// <summary>
    /// The ratio is in thousandths: 333 * 150 / 1000 is 49.95 and gives 49.
    /// </summary>
    [Theory]
    [InlineData(333, 150, 49)]
    [InlineData(1000, 50, 50)]
    [InlineData(19, 50, 0)]
    public void A_passive_share_is_cut(int value, int ratio, int bonus) => Assert.Equal(bonus, StatusBonus.Passive(value, ratio));

    /// <summary>
    /// 2.5 and 3.5 become 2 and 4, and 7 makes 13. Two halves give 0, where rounding their sum
    /// would give 1.
    /// </summary>
    [Theory]
    [InlineData(2.5, 3.5, 7, 13)]
    [InlineData(0.5, 0.5, 0, 0)]
    [InlineData(-2.5, 0, 0, -2)]
    public void Points_round_each_share_to_even(double passive, double memorial, int beginner, int bonus) =>
        Assert.Equal(bonus, StatusBonus.OfPoints(passive, memorial, beginner));

    /// <summary>
    /// 0.6 + 0.6 is 1.2 and gives 1; cutting each share first would give 0.
    /// </summary>
    [Theory]
    [InlineData(0.6, 0.6, 1)]
    [InlineData(-0.5, 0, 0)]
    [InlineData(0.9, 0, 0)]
    public void Rates_are_summed_before_they_are_cut(double passive, double memorial, int bonus) =>
        Assert.Equal(bonus, StatusBonus.OfRate(passive, memorial));

    /// <summary>
    /// The cut goes towards zero, so -49.95 becomes -49 and not -50.
    /// </summary>
    [Theory]
    [InlineData(333, 150, 49)]
    [InlineData(333, 0, 0)]
    [InlineData(-333, 150, -49)]
    public void A_supporter_lends_a_cut_share(int value, int ratio, int lent) => Assert.Equal(lent, StatusBonus.Lent(value, ratio));
}
