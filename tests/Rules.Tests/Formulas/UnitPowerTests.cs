/*
 * Pins the power of a unit and of a supporter, both weighed from their status and rounded to a
 * whole number.
 */
using Rules.Formulas;

namespace Rules.Tests.Formulas;

public class UnitPowerTests
{
    /// <summary>
    /// Halves go to even, so 2.5 gives 2 but 3.5 gives 4. The last case is 2^24 + 1, which single
    /// precision cannot hold, so the result is one less.
    /// </summary>
    [Theory]
    [InlineData(1000, 100, 500, 400, 200, 100, 2233)] // 1100 / 1.5 + 1400 + 100
    [InlineData(2, 0, 0, 2, 0, 0, 2)] // 2.5
    [InlineData(3, 0, 0, 2, 0, 0, 4)] // 3.5
    [InlineData(0, 0, 0, 0, 0, 0, 0)]
    [InlineData(0, 0, 3, 0, 0, 299, 400)] // 3 / 0.0075
    [InlineData(0, 0, 3, 0, 0, 300, 400)]
    [InlineData(16777217, 0, 0, 0, 0, 0, 16777216)] // Single precision.
    public void Weighs_the_numbers_of_a_unit(int hp, int mp, int offense, int defense, int mind, int agility, int power) =>
        Assert.Equal(power, UnitPower.Of(hp, mp, offense, defense, mind, agility));

    /// <summary>
    /// Mind and agility come before offence and defence here, unlike in Of; as all are int, the
    /// compiler would not notice a mix-up.
    /// </summary>
    [Theory]
    [InlineData(100, 10, 20, 0, 0, 0, 0, 210)]
    [InlineData(100, 0, 0, 0, 0, 3, 0, 102)] // 101.5
    [InlineData(0, 0, 0, 50, 200, 0, 99, 10)] // 50 * 200 / 100 * 100 / 1000
    public void Weighs_a_supporter(int hp, int mp, int mind, int agility, int offence, int defence, int doubleRatio, int power) =>
        Assert.Equal(power, UnitPower.OfSupport(hp, mp, mind, agility, offence, defence, doubleRatio));
}
