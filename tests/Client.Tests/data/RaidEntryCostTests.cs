/*
 * Checks what entering a raid costs while a discount for its item runs. The clock given to
 * TestWorld decides whether the discount row counts, and both limits of its time are inside.
 */
using Orvane.VO;

namespace Client.Tests.Data;

public class RaidEntryCostTests
{
    private const string Masters = """
        {
          "required_item_discount_masters": [
            { "code": "half", "required_item_code": "food", "discount_rate": 2, "beginning_at": "2026/04/01 05:00", "end_at": "2026/04/08 04:59:59" }
          ],
          "raid_masters": [
            { "code": "cheaper", "required_item_code": "food", "required_item_num": 3 },
            { "code": "free", "required_item_code": "food", "required_item_num": 0 },
            { "code": "other", "required_item_code": "ticket", "required_item_num": 3 }
          ]
        }
        """;

    /// <summary>
    /// The rate divides: 3 / 2 = 1.5, which becomes 2 and not 1. A cost of 0 stays 0, and the raid
    /// paid with ticket keeps its 3 because the row is for food.
    /// </summary>
    [Theory]
    [InlineData("cheaper", "2026/04/01 04:59:59", 3)]
    [InlineData("cheaper", "2026/04/01 05:00:00", 2)]
    [InlineData("cheaper", "2026/04/08 04:59:59", 2)]
    [InlineData("cheaper", "2026/04/08 05:00:00", 3)]
    [InlineData("free", "2026/04/03 12:00", 0)]
    [InlineData("other", "2026/04/03 12:00", 3)]
    public void Costs_less_while_the_campaign_for_its_item_runs(string raid, string now, int cost)
    {
        using var world = new TestWorld(now, Masters);

        Assert.Equal(cost, world.Masters.RaidMasterDic[raid].discountedRequiredItemNum);
    }

    [Fact]
    public void A_campaign_runs_while_any_row_is_available()
    {
        using var world = new TestWorld("2026/04/08 04:59:59", Masters);
        Assert.True(RaidMasterVO.IsCampaignNowUnderway);

        // One second past the end the same property must answer anew, so the answer cannot be kept
        // from the first reading.
        world.Pass(TimeSpan.FromSeconds(1));
        Assert.False(RaidMasterVO.IsCampaignNowUnderway);
    }
}
