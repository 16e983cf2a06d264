/*
 * Checks that points which have come back with time are counted wherever the player's "ap" is told
 * or added to. Most tests take ten points away with Spend, move the clock on and compare an
 * answer, a login or a delivery on the player's channel with the amount from before. Moving the
 * clock tells nobody anything by itself: the server reckons at the next request or when Life.Live
 * is called.
 */
using LocalServer.Players;
using LocalServer.Tests.Battles;
using LocalServer.Tests.Realtime;

namespace LocalServer.Tests.Accounts;

/// <summary>What has come back by itself counts in every figure that the player is told or pays for.</summary>
public class StaminaTests
{
    /// <summary>
    /// Few enough to come back within the hour that the tests let pass: at 180 s a point, 3600 s
    /// are enough for 20.
    /// </summary>
    private const int Spent = 10;

    [Fact]
    public async Task What_came_back_during_a_battle_is_told_at_its_end()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Advanced);
        using var client = await test.LogIn();
        var most = await Spend(test, client);
        var start = await client.Post(
            "battles/start",
            new
            {
                code = "code_quest_main_0101_20",
                party_kind = 0,
                unit_ids = client.Party,
            }
        );
        var report = PlayedBattle.Report(test, start);
        test.Time.Advance(3600);
        // The hour passes between start and finish, so an answer that used the stored figure would
        // fall short.
        Assert.Equal(most, (int)(await client.Post("battles/finish", new { from_client = report, rival_rank = -1 }))["ap"]!);
    }

    [Fact]
    public async Task What_is_bought_comes_on_top_of_what_came_back()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Advanced);
        using var client = await test.LogIn();
        var most = await Spend(test, client);
        test.Time.Advance(3600);
        await client.Post("payment_shops/buy_ap", new { count = 1 });
        await client.LogIn("device");
        // The missing points return first and the bought ones are added to the full amount, even
        // beyond what would come back by itself.
        Assert.Equal(most + test.Server.World.Masters.Settings.Number("paid_ap"), (int)client.Player["ap"]!);
    }

    [Fact]
    public async Task What_a_higher_rank_has_room_for_comes_by_itself()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Advanced);
        using var client = await test.LogIn();
        var full = (int)client.Player["ap"]!;
        await test.Server.World.Database.Run(records => records.Find<Player>(client.PlayerId)!.Rank += 5);
        await client.LogIn("device");
        // A higher rank does not fill up the points at once; the new room is filled with time, as
        // the day below shows.
        Assert.Equal(full, (int)client.Player["ap"]!);
        test.Time.Advance(24 * 3600);
        await client.LogIn("device");
        Assert.Equal(Ranks.Row((int)client.Player["rank"]!, test.Server.World.Masters).Number("max_ap"), (int)client.Player["ap"]!);
    }

    [Fact]
    public async Task Whoever_asks_after_a_sleep_is_told_on_his_next_line()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Advanced);
        using var client = await test.LogIn();
        var channel = (string)client.Player["player_ch"]!;
        // Opened and closed at once, so the player has had a line before his sleep but has none
        // when the news arises.
        using (await TestListener.Greet(test.Server.Address, client)) { }
        var most = await Spend(test, client);
        test.Time.Advance(3600);
        // The server hears later than this that the line is cut, and tells the news there.
        await test.Server.World.Life.Live();
        // The client asks before it has a line again, so the figure has to wait for the next one.
        await client.Get("users/resume");
        using var next = await TestListener.Greet(test.Server.Address, client);
        Assert.Equal(most, (int)(await next.Delivery(channel))["data"]!["info"]!["ap"]!);
    }

    [Fact]
    public async Task News_that_may_have_overtaken_an_answer_is_told_once_more()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Advanced);
        using var client = await test.LogIn();
        var channel = (string)client.Player["player_ch"]!;
        using var line = await TestListener.Greet(test.Server.Address, client);
        await Spend(test, client);
        test.Time.Advance(60);
        await test.Server.World.Life.Live();
        // Waits for the first news, so that the purchase below comes after a delivery and not
        // before it.
        await line.Delivery(channel, "update_ap");
        await client.Post("payment_shops/buy_ap", new { count = 1 });
        // News is expected in both minutes after the purchase, since the client can't know whether
        // news or answer was the later one.
        for (var minute = 0; minute < 2; minute++)
        {
            test.Time.Advance(60);
            await test.Server.World.Life.Live();
            await line.Delivery(channel, "update_ap");
        }
    }

    /// <returns>What comes back by itself.</returns>
    private static async Task<int> Spend(TestServer test, TestClient client)
    {
        // Read from the last login, so the client has to be logged in, with its points full,
        // before this is called.
        var most = (int)client.Player["ap"]!;
        await test.Server.World.Database.Run(records =>
        {
            // The next point is due right now, so the time that a test lets pass counts from this
            // moment.
            var player = records.Find<Player>(client.PlayerId)!;
            (player.Ap, player.NextApRecoveryAt) = (most - Spent, test.Server.World.Now);
        });
        return most;
    }
}
