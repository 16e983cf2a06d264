using LocalServer.Tests.Battles;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Goals;

public class GoalTests
{
    private const string Greeting = "code_achievement_0002";

    [Fact]
    public async Task A_goal_is_reached_once_a_day_and_rewarded_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var stamina = (int)client.Player["ap"]!;
        await client.Post("players/home_tap");
        var goal = await Find(client, Greeting);
        Assert.Equal(2, (int)goal["status"]!);

        var reply = await client.Post($"achievements/{goal["id"]}/complete", new { is_memorial = false });
        Assert.Equal("code_item_1004_0001", (string?)reply["reward_items"]![0]!["item"]!["item_code"]);
        await client.Refused($"achievements/{goal["id"]}/complete", new { is_memorial = false });
        await client.LogIn("device");
        Assert.Equal(stamina + 10, (int)client.Player["ap"]!);

        test.Time.Advance(24 * 60 * 60);
        Assert.Equal(1, (int)(await Find(client, Greeting))["status"]!);
    }

    [Fact]
    public async Task A_won_battle_tells_which_goals_it_has_moved()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = client.State["units"]!.Take(4).Select(unit => (int)unit["id"]!).ToArray();

        var won = await client.Fight(test, "code_quest_main_0101_20", 0, units);

        var moved = won["updated_achievements"]!.ToDictionary(goal => (string)goal["achievement_code"]!, goal => (int)goal["kind_amount"]!);
        Assert.Equal(1, moved["code_achievement_0007"]);
        Assert.Equal(1, moved["code_achievement_0001"]);
    }

    [Fact]
    public async Task All_that_is_reached_can_be_taken_at_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Post("players/home_tap");

        var reply = await client.Post("achievements/complete_all", new { category = 0 });

        Assert.Equal([Greeting], reply["achievement_codes"]!.Select(code => (string?)code));
        Assert.Empty((await client.Post("achievements/complete_all", new { category = 0 }))["achievement_codes"]!);
    }

    [Fact]
    public async Task What_an_event_gives_has_to_be_fetched_while_it_lasts()
    {
        const string festival = "code_achievement_0019";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = client.State["units"]!.Take(4).Select(unit => (int)unit["id"]!).ToArray();
        for (var i = 0; i < 3; i++)
            await client.Fight(test, "code_quest_main_0101_20", 0, units);
        var goal = await Find(client, festival);
        Assert.Equal(2, (int)goal["status"]!);

        test.Time.Advance(30 * 24 * 60 * 60);
        await client.LogIn("device");

        await client.Refused($"achievements/{goal["id"]}/complete", new { is_memorial = false });
        Assert.Empty((await client.Post("achievements/complete_all", new { category = 6 }))["achievement_codes"]!);
    }

    [Fact]
    public async Task Goals_of_the_pass_do_not_move_without_it()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = client.State["units"]!.Take(4).Select(unit => (int)unit["id"]!).ToArray();

        var won = await client.Fight(test, "code_quest_main_0101_20", 0, units);

        var moved = won["updated_achievements"]!.Select(goal => (string)goal["achievement_code"]!).ToList();
        Assert.Contains("code_achievement_0036", moved);
        Assert.DoesNotContain("code_achievement_0037", moved);
    }

    private static async Task<JToken> Find(TestClient client, string code) =>
        (await client.Get("achievements"))["achievements"]!.First(goal => (string?)goal["achievement_code"] == code);
}
