/*
 * Checks what a login gives, refuses and tidies up, against a test server whose clock the tests
 * move by hand. A test starts the server with a fresh or an advanced player, logs in a client and
 * reads the state that this login brought. Changes made directly in the server's records, through
 * Act or Database.Run, don't reach that state, so such tests log in once more before they look. A
 * later login of the same account makes the earlier one stale.
 */
using LocalServer.Chat;
using LocalServer.Presents;
using LocalServer.Shops;
using Newtonsoft.Json.Linq;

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

        Assert.Equal(isLetIn ? AnswerStatus.Done : AnswerStatus.Refused, answer.Status);
        if (isLetIn)
            Assert.Equal(player.PlayerId, (int)answer.Expect()["player"]!["id"]!);
        // No player has the id 0, so this must fail even where developers are let in.
        Assert.NotEqual(AnswerStatus.Done, (await developer.Ask("users/debug_login", new { user_id = 0 })).Status);
    }

    [Fact]
    public async Task A_new_device_has_no_client_until_its_player_is_made()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = new TestClient(test.Server.Address);
        Assert.Equal("", (string?)(await client.LogIn("new"))["client_id"]);
        // Logged in, but without a player: the answer has a status of its own, so that the client
        // can tell this from a stale login.
        Assert.Equal(AnswerStatus.NoPlayer, (await client.Send(HttpMethod.Get, "users/resume")).Status);
        await client.Post("players", new { os_type = 2 });
        Assert.True((bool)(await client.Get("players/check_player_created"))["player_created"]!);
        // The first login came before there was a player, so a second one is needed to get the
        // client id and the state.
        await client.LogIn("new");
        Assert.NotEmpty(client.ClientId!);
        Assert.Equal(5, client.State["units"]!.Count());
        Assert.Equal(4, client.Player["all_parties"]![0]!["party_units"]!.Count());
    }

    [Fact]
    public async Task A_player_is_made_once_however_often_it_is_asked_for()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        var first = await client.Post("players");
        // The second answer is compared by content, so it has to name the same player and not a
        // new one.
        Assert.Equal(first, await client.Post("players"), JToken.EqualityComparer);
    }

    [Fact]
    public async Task An_account_keeps_its_player_when_an_earlier_login_asks_for_one()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var first = await test.LogIn();
        await test.Restart();
        using var second = await test.LogIn();
        var player = (int)(await second.Post("players"))["player_id"]!;

        // The earlier login asks for a player after the account has got one. It has to be turned
        // away, or it could put another player in the place of the first.
        Assert.Equal(AnswerStatus.StaleLogin, (await first.Ask("players")).Status);

        using var next = await test.LogIn();
        Assert.Equal(player, next.PlayerId);
    }

    /// <summary>All that is read at a login holds everybody else up.</summary>
    [Fact]
    public async Task Years_of_taken_presents_letters_and_purchases_do_not_slow_the_login()
    {
        const int many = 10_000;
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        using var friend = await test.LogIn("friend");
        await test.Act(client, call =>
        {
            var me = call.Player.Id;
            // The one present that has not been taken; it has to outlast the tidying, however many
            // taken ones there are.
            PresentBox.Put(call.Records, me, "あした", "code_item_0000_0001", 1, call.Now);
            for (var i = 0; i < many; i++)
            {
                // Taken one second apart: number 0 was received 10,000 s ago and number 9,999 one
                // second ago, so the subject tells which are newest.
                call.Records.Add(
                    new Present
                    {
                        PlayerId = me,
                        Subject = $"{i}",
                        AttachCode = "code_item_0000_0001",
                        AttachNum = 1,
                        ExpiresAt = call.Now,
                        ReceivedAt = call.Now.AddSeconds(i - many),
                    }
                );
                call.Records.Add(
                    new Letter
                    {
                        PlayerId = me,
                        OtherId = friend.PlayerId,
                        Sent = true,
                        Content = $"{i}",
                        At = call.Now,
                    }
                );
                call.Records.Add(
                    new Purchase
                    {
                        PlayerId = me,
                        Code = "code",
                        Count = 1,
                        Paid = [new("code_item_0000_0001", 1)],
                        At = call.Now,
                    }
                );
            }
        });

        // Nothing reads this client's state; the login is made for what it does to the player's
        // records.
        using var again = await test.LogIn();
        // One more letter arrives on top of the full pile, to see that the newest stays and the
        // limit still holds.
        await friend.Post(
            "messages",
            new
            {
                message = new
                {
                    kind = (int)ChatChannel.Personal,
                    receiver_id = client.PlayerId,
                    content = "やあ",
                },
            }
        );

        var (presents, letters) = await test.Act(client, call =>
            (call.Records.Of<Present>(client.PlayerId), call.Records.Of<Letter>(client.PlayerId))
        );
        // Tidying must drop the oldest: the present taken last is still there.
        Assert.Equal(
            $"{many - 1}",
            presents.Where(present => present.ReceivedAt is not null).MaxBy(present => present.ReceivedAt)!.Subject
        );
        Assert.Equal(GameLimits.TakenPresents, presents.Count(present => present.ReceivedAt is not null));
        Assert.Contains(presents, present => present.ReceivedAt is null && present.Subject == "あした");
        Assert.Equal(Chatting.MostLetters, letters.Count);
        Assert.Equal("やあ", letters[^1].Content);
    }

    [Fact]
    public async Task The_advanced_player_has_three_chapters_behind_him()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Start without an argument gives the advanced player, unlike the tests that ask for a
        // fresh one.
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
        // The item is listed with 0 before the player holds any, so a client always finds its
        // entry.
        Assert.Equal(0, Held());
        await test.Act(client, call => Rewards.Rewarding.Give(call, bookmark, 30));
        await client.LogIn("device");
        Assert.Equal(30, Held());

        // Single also fails if the item is missing or listed twice.
        int Held() => (int)client.State["event_items"]!.Single(item => (string?)item["item_code"] == bookmark)["num"]!;
    }

    /// <summary>A new game's rows may ask for more experience than the one in which he got his rank, or for less.</summary>
    [Theory]
    [InlineData(16, 14, 16)]
    [InlineData(16, 18, 18)]
    public async Task Nobodys_rank_falls_when_ranks_take_more_experience(int rank, int experienceOf, int kept)
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players");
        await client.LogIn("device");
        // Rank and experience are set apart on purpose: rank 16 with the experience of rank 14, or
        // with that of rank 18.
        await test.Act(client, call => (call.Player.Rank, call.Player.RankExp) = (rank, Needed(experienceOf)));

        await client.LogIn("device");

        // With too little experience rank 16 stays and the experience is raised to what 16 needs;
        // with enough for 18 the rank rises to 18. Either way the two agree afterwards.
        Assert.Equal((kept, Needed(kept)), ((int)client.Player["rank"]!, (int)client.Player["rank_exp"]!));

        int Needed(int rank) => Players.Ranks.Row(rank, test.Server.World.Masters).Number("total_required_exp");
    }

    [Fact]
    public async Task A_second_login_ends_the_first()
    {
        await using var test = await TestServer.Start();
        using var first = await test.LogIn();
        using var second = await test.LogIn();
        Assert.Equal(first.PlayerId, second.PlayerId);
        Assert.Equal(AnswerStatus.StaleLogin, (await first.Send(HttpMethod.Get, "users/resume")).Status);
        // The second login must still work after the first was turned away; Get expects a good
        // answer.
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
            // Spent directly in the records, so no battle or other request plays a part in the
            // figures.
            Players.Points.SpendAp(player, 10, test.Server.World.Masters, test.Server.World.Now);
            return player;
        });
        // One point returns every 180 s. Of 30 points 10 are spent, and 541 s bring back three: 20
        // + 3 = 23.
        test.Time.Advance(3 * 180 + 1);
        await client.LogIn("device");
        Assert.Equal(23, (int)client.Player["ap"]!);
        test.Time.Advance(24 * 3600);
        await client.LogIn("device");
        Assert.Equal(30, (int)client.Player["ap"]!);
        // At the full 30 nothing more is to come, so no next time is told, and a whole day gave no
        // more than the missing points.
        Assert.Null((string?)client.Player["next_ap_recovery_at"]);
    }
}
