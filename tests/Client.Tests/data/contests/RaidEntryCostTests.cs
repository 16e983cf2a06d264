/*
 * Checks what a raid costs to enter while a discount campaign runs, and that the sample masters
 * ask for items a player can hold. The first tests install the small master store below and move
 * only the clock, since price and campaign state both follow from the current time. The last one
 * loads the sample content and needs a logged-in player to receive the items.
 */
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.data.contests;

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
    /// The rate 2 halves the cost and rounds up, so 3 becomes 2. Both the first and the last second
    /// of the campaign count. A cost of 0 stays 0, and the ticket raid keeps its 3 because the
    /// discount names another item.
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

        world.Pass(TimeSpan.FromSeconds(1));
        Assert.False(RaidMasterVO.IsCampaignNowUnderway);
    }

    /// <summary>Stamina of the arena goes to the player's own counter and is never held as an item.</summary>
    [Fact]
    public void The_samples_ask_for_items_that_a_player_can_hold()
    {
        using var world = TestWorld.WithSamples();
        world.LogIn();
        var asked = world
            .Masters.raid_masters.SelectMany(raid => new[] { raid.required_item_code, raid.member_required_item_code })
            .Concat(world.Masters.world_boss_masters.Select(boss => boss.required_item_code));

        // Each code is added once only; a repeated one would make the count 2. An item booked
        // somewhere other than the inventory would leave have_num at 0 and fail here.
        Assert.All(asked.Distinct(), item =>
        {
            App.proxy.inventoryProxy.AddItemVO(item, 1);
            Assert.Equal(1, world.Masters.ItemMasterDic[item].have_num);
        });
    }
}
