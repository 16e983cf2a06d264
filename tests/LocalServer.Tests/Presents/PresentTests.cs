/*
 * Checks the present box: what can be received, what has to wait because the player can not hold
 * it, and how presents are split, paged and dropped after a time. Tests that need a clean start
 * call TakeAll first, since a new player already has presents, and then fill the box through Put
 * or by earning something with Rewarding.Give. They read the result from the present_boxes
 * answers, which list the rewards handed out apart from the presents still waiting.
 */
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Rewards;
using LocalServer.Weapons;

namespace LocalServer.Tests.Presents;

public class PresentTests
{
    [Fact]
    public async Task A_present_is_received_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();

        var box = await client.Get("present_boxes?page=1");
        var present = box["receivable_present_boxes"]!.First(present => (string?)present["attach_code"] == money);
        var reward = await client.Post($"present_boxes/{present["id"]}/receive");
        Assert.Equal((int)present["attach_num"]!, (int)reward["item"]!["num"]!);
        await client.Refused($"present_boxes/{present["id"]}/receive");
        var all = await client.Post("present_boxes/receive_all", new { page = 1, kind = 1 });
        // One fewer than at first, because the present received on its own must not come again.
        Assert.Equal(box["receivable_present_boxes"]!.Count() - 1, all["reward_items"]!.Count());
        var seen = box["receivable_present_boxes"]!.Select(other => (int)other["id"]!);
        // Compared by id and not expected to be empty, since receiving can put new presents into
        // the box.
        Assert.Empty(all["receivable_present_boxes"]!.Select(left => (int)left["id"]!).Intersect(seen));
    }

    [Theory]
    [InlineData("code_item_0000_0001", 999_999_999)]
    [InlineData("code_item_0000_0002", 9_999_998)]
    [InlineData("code_item_1004_0001", 999)]
    [InlineData("WEAPON", 100)]
    public async Task What_the_player_can_not_hold_stays_in_the_box(string itemCode, int count)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await TakeAll(client);
        // WEAPON is no item code but a mark for the first item of kind 1 in the masters.
        var code =
            itemCode == "WEAPON"
                ? test.Server.World.Masters.All("item_masters").First(row => row.Number("kind") == 1).Text("code")
                : itemCode;
        await Put(test, client, code, count);
        // A present that does fit, to show that one that can not be held does not stop the rest.
        await Put(test, client, money, 10);

        var all = await client.Post("present_boxes/receive_all", new { page = 1, kind = 1 });

        Assert.Equal(10, (int)Assert.Single(all["reward_items"]!)["item"]!["num"]!);
        var left = Assert.Single(all["receivable_present_boxes"]!);
        Assert.Equal(code, (string?)left["attach_code"]);
        // Asking for it alone must not get round the limit either.
        await client.Refused($"present_boxes/{left["id"]}/receive");
    }

    [Theory]
    [InlineData("WEAPON", 100, 3)]
    [InlineData("code_item_1066_0001", 3, 4)]
    [InlineData("code_item_1004_0001", 998, 2)]
    [InlineData("code_item_0000_0001", 999_999_990, 100)]
    [InlineData("code_item_0000_0002", 9_999_990, 100)]
    public async Task What_is_earned_and_can_not_be_held_waits_in_the_box(string itemCode, int owned, int earned)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await TakeAll(client);
        var masters = test.Server.World.Masters;
        var code = itemCode == "WEAPON" ? masters.All("item_masters").First(row => row.Number("kind") == 1).Text("code") : itemCode;
        Reward? reward = null;
        await test.Act(client, call =>
        {
            (call.Player.Money, call.Player.Ap, call.Player.Bp) = (owned, owned, owned);
            // Bought ones count too.
            if (itemCode == "code_item_0000_0002")
                (call.Player.FreePower, call.Player.PaidPower) = (owned / 2, owned - owned / 2);
            // Leaves room for exactly one more weapon, so of three earned one is kept and two are
            // sent.
            call.Player.MaxWeaponCount = call.Records.Of<Weapon>(client.PlayerId).Count + 1;
            reward = Rewarding.Give(call, code, earned);
        });

        var sent = reward!.Sent!.Num;
        // Nothing may be lost between hand and box. Weapons are counted from their own list when
        // the reward has no Item.
        Assert.Equal(earned, sent + (reward.Item?.Num ?? reward.Weapons.Count));
        // Part must be held and part sent. With 998 owned and 2 earned that allows only one each.
        Assert.InRange(sent, 1, earned - 1);
        var waiting = Assert.Single((await client.Get("present_boxes?page=1"))["receivable_present_boxes"]!);
        Assert.Equal((code, sent), ((string?)waiting["attach_code"], (int)waiting["attach_num"]!));
        // Clients add none that would reach the limit.
        Assert.InRange(await test.Act(client, static call => call.Player.FreePower + call.Player.PaidPower), 0, 9_999_998);
    }

    [Fact]
    public async Task Of_what_was_paid_for_all_can_be_taken_bit_by_bit()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await TakeAll(client);
        await test.Act(client, static call =>
        {
            // Starting from 1, four of the 20 points fit and 16 go to the box.
            call.Player.Bp = 1;
            Rewarding.Give(call, "code_item_1066_0001", 20);
        });

        var taken = 0;
        for (var evening = 0; evening < 4; evening++)
        {
            // Spending all points makes room for five, so the 16 are taken over four evenings as 5
            // + 5 + 5 + 1.
            await test.Act(client, static call => Points.SpendBp(call.Player, call.Player.Bp));
            var all = await client.Post("present_boxes/receive_all", new { page = 1, kind = 1 });
            taken += all["reward_items"]!.Sum(static reward => (int)reward["item"]!["num"]!);
        }
        Assert.Equal(16, taken);
    }

    [Fact]
    public async Task A_present_that_nobody_could_ever_hold_comes_in_parts()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await TakeAll(client);
        await Put(test, client, "code_item_1066_0001", 12);

        var box = await client.Get("present_boxes?page=1");

        // Five is the most a player can hold of this, so 12 in one present could never be
        // received.
        Assert.Equal([5, 5, 2], box["receivable_present_boxes"]!.Select(static present => (int)present["attach_num"]!));
    }

    /// <summary>However he has come to it.</summary>
    [Fact]
    public async Task With_a_new_rank_comes_its_letter()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await TakeAll(client);

        // Earns just the difference to the total that rank 50 requires, whatever experience the
        // player already has.
        await test.Act(client, static call =>
            Ranks.Earn(call, Ranks.Row(50, call.Masters).Number("total_required_exp") - call.Player.RankExp)
        );

        var letters = (await client.Get("present_boxes?page=1"))["receivable_present_boxes"]!.Select(static letter =>
            (string)letter["subject"]!
        );
        Assert.Contains("オリエル「数えおわりました」", letters);
        Assert.DoesNotContain("ガスパル「褒美である」", letters);
    }

    [Fact]
    public async Task Whoever_is_not_there_yet_comes_with_the_first_of_his_souls()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var (soul, reward) = await test.Act(client, static call =>
        {
            // A soul whose unit the player does not have yet.
            var stranger = call.Masters.All("item_masters").First(item => Rewarding.IsOfStranger(call, item));
            return (stranger, Rewarding.Give(call, stranger.Text("code"), 3));
        });
        Assert.Equal(soul.Text("kind_code"), Assert.Single(reward.Units).UnitCode);
        // One of the three souls is used up for the unit, which leaves two as items.
        Assert.Equal(2, reward.Item!.Num);
    }

    [Fact]
    public async Task Past_the_last_page_there_is_the_last_one()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await TakeAll(client);
        // Each present gets a different number, from 1 to 51, so that it can be told apart later.
        for (var i = 0; i < 51; i++)
            await Put(test, client, money, i + 1);

        var box = await client.Get("present_boxes?page=9");

        Assert.Equal(2, (int)box["max_page"]!);
        // A page holds 50, so the 51st stands alone on page two. It is the one put in first, as
        // the newest are listed first.
        Assert.Equal(1, (int)Assert.Single(box["receivable_present_boxes"]!)["attach_num"]!);
        // After 31 days the presents have lapsed without being received.
        test.Time.Advance(31 * 24 * 3600);
        Assert.Empty((await client.Get("present_boxes?page=1"))["receivable_present_boxes"]!);
    }

    [Fact]
    public async Task Stamina_out_of_the_box_comes_on_top_of_what_has_come_back_by_itself()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var most = (int)client.Player["ap"]!;
        await test.Server.World.Database.Run(records =>
        {
            // Ten short of full with recovery due now, so the day that follows fills the rest. The
            // box must add its 50 to that full value; added to the old one, it would give most -
            // 10 + 50 = most + 40.
            var player = records.Find<Player>(client.PlayerId)!;
            (player.Ap, player.NextApRecoveryAt) = (most - 10, test.Server.World.Now);
        });
        test.Time.Advance(24 * 3600);

        await client.Post("present_boxes/receive_all", new { page = 1, kind = 1 });

        // Logs in again so that client.Player shows the state after receiving.
        await client.LogIn("device");
        Assert.Equal(most + 50, (int)client.Player["ap"]!);
    }

    /// <summary>What is in the box may bring more into it: an event's points are paid.</summary>
    private static async Task TakeAll(TestClient client)
    {
        // Ends at the first answer without rewards, so presents that can not be held do not keep
        // it running.
        while ((await client.Post("present_boxes/receive_all", new { page = 1, kind = 1 }))["reward_items"]!.Any()) { }
    }

    private const string money = "code_item_0000_0001";

    /// <summary>
    /// Writes straight into the box, past Rewarding, so the whole count waits there even if the
    /// player had room for it.
    /// </summary>
    private static Task Put(TestServer test, TestClient client, string itemCode, int count) =>
        test.Server.World.Database.Run(records =>
            PresentBox.Put(records, client.PlayerId, "夜の便", itemCode, count, test.Server.World.Now)
        );
}
