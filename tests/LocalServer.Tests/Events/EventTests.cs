using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Events;

public class EventTests
{
    private const string Coin = "code_item_1032_0001";
    private const string TeamPoint = "code_item_1033_0001";
    private const string TeamSection = "code_event_section_0003_01";

    /// <summary>When the event of the teams begins, seen from the first day.</summary>
    private const int DaysToTeams = 12;

    [Fact]
    public async Task Points_are_what_was_earned_and_each_reward_comes_once_until_the_next_round()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        int presents = await Presents(test, client);
        int held = Points(client, Coin);

        await test.Act(client, call => Rewarding.Give(call, Coin, 160));
        await test.Act(client, call => Inventory.Take(call, Coin, 150));
        await client.LogIn("device");

        Assert.Equal(held + 160, Points(client, Coin));
        int rewarded = await Presents(test, client);
        Assert.True(rewarded > presents);
        await test.Act(client, call => Rewarding.Give(call, Coin, 1));
        await client.LogIn("device");
        Assert.Equal(rewarded, await Presents(test, client));

        test.Time.Advance(TimeSpan.FromDays(38).TotalSeconds);
        await client.LogIn("device");
        Assert.Equal(0, Points(client, Coin));
        int before = await Presents(test, client);
        await test.Act(client, call => Rewarding.Give(call, Coin, 160));
        Assert.Equal(rewarded - presents, await Presents(test, client) - before);
    }

    /// <summary>What comes again and again does so for every step.</summary>
    [Fact]
    public async Task Parts_that_open_later_reward_what_was_earned_before()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call => Rewarding.Give(call, Coin, 10_100));
        int before = await Presents(test, client);

        test.Time.Advance(TimeSpan.FromDays(4).TotalSeconds);
        await client.LogIn("device");

        int fromLastPart = await test.Act(client, call =>
            call.Records.Of<Present>(client.PlayerId)
                .Count(present =>
                    present.Subject.Contains("9000点", StringComparison.Ordinal) && present.AttachCode == "code_item_0000_0001"
                )
        );
        Assert.Equal(3, fromLastPart);
        Assert.True(await Presents(test, client) > before);
    }

    [Fact]
    public async Task The_house_makes_the_teams_and_rewards_them_once_when_all_is_over()
    {
        await using var test = await TestServer.Start();
        test.Time.Advance(TimeSpan.FromDays(DaysToTeams).TotalSeconds);
        using var client = await test.LogIn();
        Assert.Empty(client.Player["team_members"]!);

        var told = await client.Get($"team_members?event_section_code={TeamSection}");

        string team = (string)told["team_member"]!["team_code"]!;
        await test.Act(client, call => Rewarding.Give(call, TeamPoint, 500));
        var later = await client.Get($"team_members?event_section_code={TeamSection}");
        Assert.Equal(team, (string)later["team_member"]!["team_code"]!);
        Assert.Equal(500, Own(later) - Own(told));
        Assert.Equal(500, Total(later, team) - Total(told, team));

        await client.Post("messages", new { message = new { kind = 14, content = "しずかに。" } });
        var heard = await client.Get("messages");
        Assert.Equal(team, (string?)heard["team"]!.Single()["group"]);

        test.Time.Advance(TimeSpan.FromDays(7).TotalSeconds);
        await client.LogIn("device");
        int rewarded = await TeamPresents(test, client);
        Assert.True(rewarded > 0);
        // Each day counted: neither team runs away from the other.
        var end = await client.Get($"team_members?event_section_code={TeamSection}");
        int[] totals = [.. end["teams"]!.Select(static row => (int)row["total_point"]!)];
        Assert.InRange(totals.Min(), totals.Max() * 0.9, totals.Max());
        await client.LogIn("device");
        Assert.Equal(rewarded, await TeamPresents(test, client));
    }

    [Fact]
    public void One_event_hands_over_to_the_next_without_a_gap()
    {
        string content = new ServerSettings { DataFolder = "" }.ContentFolder;
        var first = new DateTime(2026, 4, 1);
        for (int day = 0; day < 38; day++)
        {
            var events = new MasterRows(content, first.AddDays(day)).All("event_masters");
            for (int hour = 0; hour < 24; hour++)
                Assert.Contains(events, row => row.IsOpen(first.AddDays(day).AddHours(hour)));
        }
    }

    private static int Points(TestClient client, string item) =>
        (int)client.State["event_items"]!.Single(row => (string)row["item_code"]! == item)["num"]!;

    private static int Own(JObject told) => (int)told["team_member"]!["point"]!;

    private static int Total(JObject told, string team) =>
        (int)told["teams"]!.Single(row => (string)row["team_code"]! == team)["total_point"]!;

    private static Task<int> Presents(TestServer test, TestClient client) =>
        test.Act(client, call =>
            call.Records.Of<Present>(client.PlayerId)
                .Count(static present => present.Subject.Contains("点の報酬", StringComparison.Ordinal))
        );

    private static Task<int> TeamPresents(TestServer test, TestClient client) =>
        test.Act(client, call =>
            call.Records.Of<Present>(client.PlayerId).Count(static present => present.Subject.Contains("位」", StringComparison.Ordinal))
        );
}
