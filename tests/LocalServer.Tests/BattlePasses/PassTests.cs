/*
 * Drives a battle pass through a client of a running test server. Exp comes in through
 * Rewarding.Give and the cover through Purchasing.Pay, while pages are taken and levels bought
 * with posts under battle_passes. Each test starts its own server and moves that server's clock by
 * hand, logging in again after a jump so that seasons turn over. The helpers at the end build the
 * request bodies and read back the level, the number of rewards taken and the presents that wait
 * for the player.
 */
using LocalServer.Items;
using LocalServer.Presents;
using LocalServer.Rewards;
using LocalServer.Shops;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.BattlePasses;

public class PassTests
{
    private const string Diary = "code_battle_pass_0001";
    private const string Cover = "code_payment_shop_battle_pass_0001";
    /// <summary>
    /// A level costs 100 of these where the tests look: 350 make level 3, with 50 left over.
    /// </summary>
    private const string Exp = "code_item_1170_0001";

    [Fact]
    public async Task What_missions_bring_becomes_levels_whose_rewards_are_given_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Equal(0, await Level(client));
        await client.Refused("battle_passes/receive_rewards", Page(1));

        // Act runs the gift inside the server, so no mission has to be played for it.
        await test.Act(client, call => Rewarding.Give(call, Exp, 350));

        Assert.Equal(3, await Level(client));
        var money = (int)client.Player["money"]!;
        // Both calls carry the same request name, so the second must get the stored answer of the
        // first instead of a refusal. The next call has no such name and is refused, because page
        // 1 is taken.
        var first = await client.Ask("battle_passes/receive_rewards", Page(1), request: "one");
        var again = await client.Ask("battle_passes/receive_rewards", Page(1), request: "one");
        Assert.Equal(first.Expect(), again.Expect(), JToken.EqualityComparer);
        await client.Refused("battle_passes/receive_rewards", Page(1));
        // Level 3 is reached, so page 4 is still closed.
        await client.Refused("battle_passes/receive_rewards", Page(4));
        // Pages 2 and 3 are left, and without the cover no golden ones count. A second call finds
        // nothing and answers with an empty list, not with a refusal.
        Assert.Equal(2, await TakeAll(client));
        Assert.Equal(0, await TakeAll(client));
        await client.LogIn("device");
        // Pages 1 to 3 bring 2000 together. Had the repeated request paid again, the sum would be
        // off.
        Assert.Equal(money + 2000, (int)client.Player["money"]!);
    }

    [Fact]
    public async Task The_golden_rewards_are_for_those_who_have_bought_the_cover()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call => Rewarding.Give(call, Exp, 200));
        await client.Refused("battle_passes/receive_rewards", Page(1, isGolden: true));

        await test.Act(client, call => Purchasing.Pay(call, new Offer(Cover), transaction: "bought"));

        await client.Ask("battle_passes/receive_rewards", Page(1, isGolden: true));
        // 200 Exp make level 2, which opens two free and two golden pages. Golden page 1 is taken
        // already, so three remain.
        Assert.Equal(3, await TakeAll(client));
    }

    [Fact]
    public async Task Levels_are_bought_as_far_as_there_are_any()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var power = await Power(test, client);
        // There are 30 levels, so 31 are refused as a whole. The power was counted before this, so
        // the check below also shows that the refusal cost nothing.
        await client.Refused("battle_passes/exchange_exp", Levels(31));

        await client.Post("battle_passes/exchange_exp", Levels(2));

        Assert.Equal(2, await Level(client));
        // Two levels at 20 each.
        Assert.Equal(power - 40, await Power(test, client));
        // Far more than 30 levels need: the level stops at 30 and the surplus opens nothing
        // further.
        await test.Act(client, call => Rewarding.Give(call, Exp, 1_000_000));
        Assert.Equal(30, await Level(client));
        await client.Refused("battle_passes/exchange_exp", Levels(1));
    }

    [Fact]
    public async Task A_season_follows_the_last_at_once_and_its_cover_is_bought_anew()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var end = await test.Act(client, call => call.Masters.Get("battle_pass_masters", Diary).Time("end_at")!.Value);
        // Exactly at end_at the old season still runs, so the late purchase belongs to it. One
        // second more and the next one has begun.
        test.Time.Advance((end - test.Server.World.Now).TotalSeconds);
        await client.LogIn("device");
        await test.Act(client, call => Purchasing.Pay(call, new Offer(Cover), transaction: "late"));
        Assert.NotEqual(0, (int)(await client.Get($"battle_passes/{Diary}"))["payment_log_id"]!);

        test.Time.Advance(1);
        await client.LogIn("device");

        // Both seasons share one code, so a zero here means that the purchase did not carry over.
        Assert.Equal(0, (int)(await client.Get($"battle_passes/{Diary}"))["payment_log_id"]!);
    }

    /// <summary>The next season has the same code.</summary>
    [Fact]
    public async Task A_pass_ends_with_its_season_and_what_was_not_taken_comes_as_a_present()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call => Rewarding.Give(call, Exp, 350));
        await test.Act(client, call => Purchasing.Pay(call, new Offer(Cover), transaction: "bought"));
        await client.Ask("battle_passes/receive_rewards", Page(1));
        // Fetched before the season ends, to show further down that nothing was sent early.
        var presents = await Forgotten(test, client);

        test.Time.Advance(TimeSpan.FromDays(45).TotalSeconds);
        await client.LogIn("device");

        var pass = await client.Get($"battle_passes/{Diary}");
        Assert.Equal((0, 0), ((int)pass["level"]!, pass["received_rewards"]!.Count()));
        Assert.Empty(presents);
        // Two free pages and three golden ones.
        Assert.Equal(5, (await Forgotten(test, client)).Count);
        // Another login must not send the same five again.
        await client.LogIn("device");
        Assert.Equal(5, (await Forgotten(test, client)).Count);
    }

    [Fact]
    public async Task The_pages_of_an_events_pass_come_with_the_first_login_after_the_event()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call => Rewarding.Give(call, Exp, 350));
        // Holds how many presents wait after each login, not how many are new. The days are steps
        // from one login to the next: 0, 12, 12 and 25 days after the start.
        var sent = new List<int>();
        // Over since yesterday, and again when the next round is told.
        foreach (var days in (int[])[0, 12, 0, 13])
        {
            test.Time.Advance(TimeSpan.FromDays(days).TotalSeconds);
            await client.LogIn("device");
            sent.Add((await Forgotten(test, client, "返却祭の手帳")).Count);
        }
        // Without this, four zeros would pass the comparison below.
        Assert.True(sent[1] > 0);
        Assert.Equal([0, sent[1], sent[1], sent[1]], sent);
    }

    /// <summary>
    /// Finds the presents by the pass's name at the start of the subject. The comma after it keeps
    /// out a longer name that begins alike.
    /// </summary>
    private static Task<List<Present>> Forgotten(TestServer test, TestClient client, string pass = "夜ふかし日誌") =>
        test.Act(client, call =>
            PresentBox.Waiting(call.Records, call.Player.Id, call.Now).FindAll(present => present.Subject.StartsWith(pass + "、"))
        );

    private static Task<int> Power(TestServer test, TestClient client) =>
        test.Act(client, call => Inventory.Count(call, "code_item_0000_0002"));

    private static object Page(int level, bool isGolden = false) =>
        new
        {
            battle_pass_code = Diary,
            level,
            is_payment = isGolden,
        };

    private static object Levels(int count) => new { exchange_code = "code_battle_pass_exchange_0001", count };

    private static async Task<int> Level(TestClient client) => (int)(await client.Get($"battle_passes/{Diary}"))["level"]!;

    /// <summary>
    /// Counts the entries of the answer, one for each page taken, free or golden.
    /// </summary>
    private static async Task<int> TakeAll(TestClient client) =>
        (
            (JArray)
                (await client.Ask("battle_passes/receive_all_rewards", new { battle_pass_code = Diary, is_without_ap = false })).Expect()
        ).Count;
}
