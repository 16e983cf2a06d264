/*
 * Checks how age decides what a player may buy, with today's date fixed by TestWorld.
 */
using Client.Tests.data;
using Orvane.Core;

namespace Client.Tests.data;

public class AgeVerificationTests
{
    /// <summary>
    /// Type 1 is below 16, type 2 from 16 to 19 and type 0 from 20. Born in March 2006, he still
    /// counts as 19 in March 2026 and as 20 in April.
    /// </summary>
    [Theory]
    [InlineData("2026/03/15", 2006, 3, 2)]
    [InlineData("2026/04/15", 2006, 3, 0)]
    [InlineData("2026/06/15", 2010, 6, 1)]
    [InlineData("2026/07/15", 2010, 6, 2)]
    [InlineData("2026/07/15", 2008, 12, 2)]
    [InlineData("2026/07/15", 2012, 1, 1)]
    public void Who_has_his_birthday_this_month_counts_as_a_year_younger(string today, int year, int month, int type)
    {
        using var world = new TestWorld(today);
        world.LogIn().age_yaer = year;
        world.Core.playerVO.age_months = month;
        Assert.Equal(type, AgeVerification.Instance.GetAgeType());
    }

    [Theory]
    [InlineData(2012, 1000, true)]
    [InlineData(2012, 1001, false)]
    [InlineData(2008, 26000, true)]
    [InlineData(2008, 26001, false)]
    [InlineData(1990, 99999, true)]
    public void The_young_have_a_limit_each_month(int year, int price, bool allowed)
    {
        using var world = new TestWorld("2026/07/15");
        world.LogIn().age_yaer = year;
        // What was spent counts towards the limit: 4000 + 1000 just reaches 5000, and 4000 + 26000
        // reaches 30000.
        AgeVerification.Instance.totla_price = 4000;
        Assert.Equal(allowed, AgeVerification.Instance.CheckBuyPrice(price));
    }
}
