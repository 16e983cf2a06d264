using LocalServer.Requests;

namespace LocalServer.Tests.Accounts;

public class LoginTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_developer_comes_as_any_player_only_where_he_is_let_in(bool isLetIn)
    {
        await using var test = await TestServer.Start(letsDevelopersIn: isLetIn);
        using var player = await test.LogIn("player");
        using var developer = new TestClient(test.Server.Address);

        var answer = await developer.Ask("users/debug_login", new { user_id = player.PlayerId });

        Assert.Equal(isLetIn ? Status.Done : Status.Refused, answer.Status);
        if (isLetIn)
            Assert.Equal(player.PlayerId, (int)answer.Expect()["player"]!["id"]!);
        Assert.NotEqual(Status.Done, (await developer.Ask("users/debug_login", new { user_id = 0 })).Status);
    }

    [Fact]
    public async Task A_new_device_has_no_client_until_its_player_is_made()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = new TestClient(test.Server.Address);
        Assert.Equal("", (string?)(await client.LogIn("new"))["client_id"]);
        Assert.Equal(Status.NoPlayer, (await client.Send(HttpMethod.Get, "users/resume")).Status);
        await client.Post("players", new { os_type = 2 });
        Assert.True((bool)(await client.Get("players/check_player_created"))["player_created"]!);
        await client.LogIn("new");
        Assert.NotEmpty(client.ClientId!);
        Assert.Equal(4, client.State["units"]!.Count());
        Assert.Equal(4, client.Player["all_parties"]![0]!["party_units"]!.Count());
    }

    [Fact]
    public async Task A_player_is_made_once_however_often_it_is_asked_for()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        var first = await client.Post("players");
        Assert.Equal(first, await client.Post("players"));
    }

    [Fact]
    public async Task The_advanced_player_has_three_chapters_behind_him()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Equal(24, client.State["units"]!.Count());
        Assert.Equal(40, (int)client.Player["rank"]!);
        Assert.Equal("code_chapter_main_0104", (string?)client.Player["current_common_chapter_code"]);
        var areas = client.Player["areas"]!.Select(area => (string?)area["area_code"]);
        Assert.Contains("code_area_main_0104", areas);
    }

    [Fact]
    public async Task What_was_gathered_for_an_event_is_told_at_login()
    {
        const string bookmark = "code_item_1032_0001";
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players");
        await client.LogIn("device");
        Assert.Equal(0, Held());
        await test.Act(client, call => Rewards.Rewarding.Give(call, bookmark, 30));
        await client.LogIn("device");
        Assert.Equal(30, Held());

        int Held() => (int)client.State["event_items"]!.Single(item => (string?)item["item_code"] == bookmark)["num"]!;
    }

    [Fact]
    public async Task A_second_login_ends_the_first()
    {
        await using var test = await TestServer.Start();
        using var first = await test.LogIn();
        using var second = await test.LogIn();
        Assert.Equal(first.PlayerId, second.PlayerId);
        Assert.Equal(Status.StaleLogin, (await first.Send(HttpMethod.Get, "users/resume")).Status);
        await second.Get("users/resume");
    }

    [Fact]
    public async Task Points_come_back_with_time()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players");
        await client.LogIn("device");
        var player = await test.Server.World.Database.Run(records =>
        {
            var player = records.Find<Players.Player>((int)client.PlayerId)!;
            Players.Points.SpendAp(player, 10, test.Server.World.Masters, test.Server.World.Now);
            return player;
        });
        test.Time.Advance(3 * 180 + 1);
        await client.LogIn("device");
        Assert.Equal(23, (int)client.Player["ap"]!);
        test.Time.Advance(24 * 3600);
        await client.LogIn("device");
        Assert.Equal(30, (int)client.Player["ap"]!);
        Assert.Null((string?)client.Player["next_ap_recovery_at"]);
    }
}
