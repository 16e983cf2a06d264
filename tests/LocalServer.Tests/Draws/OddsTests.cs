/*
 * Checks by drawing in bulk that a gacha gives what its listed weights promise. Both tests read
 * the rows for one step through the client, draw with Gacha inside test.Act, and hand Odds and the
 * drawn items to Compare. The first test splits tens into nine usual places and a last one; the
 * second draws singly after a ten has moved the step.
 */
using LocalServer.Draws;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Draws;

/// <summary>The odds that players are shown follow from the tables that they are sent.</summary>
public class OddsTests
{
    private const int Tens = 100_000;

    [Theory]
    [InlineData("code_gacha_0010_0001", 1)]
    [InlineData("code_gacha_0011_0001", 3)]
    [InlineData("code_gacha_0020_0001", 1)]
    [InlineData("code_gacha_0031_0001", 2)]
    [InlineData("code_gacha_0040_0001", 1)]
    public async Task A_million_draws_have_the_odds_that_are_shown(string code, int step)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var shown = (JObject)(await client.List("gachas/" + code)).First(row => (int)row["step_count"]! == step);
        var usual = Odds((JArray)shown["gacha_item_masters"]!);
        // An empty sub table means the tenth place has no better odds, so it is then held to the
        // usual ones.
        var last = Odds((JArray)shown["gacha_item_masters_sub"]!) is { Count: > 0 } better ? better : usual;

        var drawn = new List<List<DrawnItem>>(Tens);
        await test.Act(client, call =>
        {
            var gacha = new Gacha(call, code);
            // Set before the loop, since the drawn tens are compared with the rows of this one
            // step.
            gacha.Past.StepCount = step;
            for (var ten = 0; ten < Tens; ten++)
                drawn.Add(gacha.Draw(Gacha.TenAtOnce));
        });

        Compare(usual, drawn.SelectMany(ten => ten.Take(9)));
        Compare(last, drawn.Select(ten => ten[9]));
    }

    /// <summary>One by one he would never leave the better step to which ten have led him.</summary>
    [Fact]
    public async Task Whoever_draws_singly_always_has_the_odds_of_the_first_step()
    {
        const string code = "code_gacha_0031_0001";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, static call => call.Player.Money = 100_000);
        await client.Post("gachas/pick", new { gacha_code = code, count = Gacha.TenAtOnce });
        var first = (JObject)(await client.List("gachas/" + code)).First(static row => (int)row["step_count"]! == 1);

        var drawn = await test.Act(client, static call =>
        {
            var gacha = new Gacha(call, code);
            // Without this the test would prove nothing: he must stand on step 2 while his single
            // draws follow step 1.
            Assert.Equal(2, gacha.Step);
            return Enumerable.Range(0, Tens).SelectMany(_ => gacha.Draw(1)).ToList();
        });

        Compare(Odds((JArray)first["gacha_item_masters"]!), drawn);
    }

    private static Dictionary<(string, int), double> Odds(JArray rows)
    {
        // A double, or the division below would cut each chance to 0.
        double total = rows.Sum(row => (int)row["weight"]!);
        return rows.ToDictionary(row => ((string)row["item_code"]!, (int)row["quantity"]!), row => (int)row["weight"]! / total);
    }

    /// <summary>Five times the deviation that chance itself has: once in a million honest runs.</summary>
    private static void Compare(Dictionary<(string, int), double> odds, IEnumerable<DrawnItem> drawn)
    {
        // For a chance of 0.01 in 900,000 draws the allowance is 5 * sqrt(0.01 * 0.99 / 900,000),
        // about 0.0005.
        var counts = drawn.CountBy(item => (item.ItemCode, item.Quantity)).ToDictionary();
        var total = counts.Values.Sum();
        // Catches items that are not listed; the loop catches listed ones that never came, which
        // count as 0.
        Assert.Subset(odds.Keys.ToHashSet(), counts.Keys.ToHashSet());
        foreach (var (item, chance) in odds)
            Assert.Equal(chance, counts.GetValueOrDefault(item) / (double)total, 5 * Math.Sqrt(chance * (1 - chance) / total));
    }
}
