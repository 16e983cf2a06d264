/*
 * Walks a player through the first quests by way of the requests a client sends, and checks what
 * the server counts and accepts on the way. Two tests start from ReadyPlayer.Fresh and must
 * register with a post to players and log in again before they go on; the others use the player
 * that TestServer.Start gives by default. Progress is read from client.Player and client.State, so
 * a test logs in again before it compares them with what the server holds. Fight plays a whole
 * battle, whereas the tests of reports post start and finish themselves to come between the two.
 */
using LocalServer.Quests;
using LocalServer.Tests.Battles;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Quests;

public class NewPlayersWayTests
{
    private const string First = "code_quest_main_0101_10";
    private const string Second = "code_quest_main_0101_20";

    [Fact]
    public async Task From_the_first_story_to_the_second_quest()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players", new { os_type = 2 });
        await client.LogIn("device");
        Assert.NotEmpty((await client.Get("stories/code_story_main_0101_10"))["story"]!["scenes"]!);

        var lesson = await client.Post("parties/tutorial_party", new { party_id = 1 });
        var lent = lesson["tutorial_partys"]![0]!["party_units"]!.Select(place => (int)place["unit_id"]!).ToArray();
        // The first battle is fought with the units lent by the tutorial party, whose ids come
        // from the reply above; from the second on the player's own party fights.
        var won = await client.Fight(test, First, 0, lent);
        Assert.True((bool)won["won"]!);
        Assert.Equal("code_item_0000_0002", (string?)won["quest_result"]!["reward"]![0]!["item"]!["item_code"]);

        // Blanks around the name are cut off before it is kept.
        Assert.Equal("頭首", (string?)(await client.Post("players/update_name", new { name = " 頭首 " }))["name"]);
        await client.Get("tutorials/32");

        var second = await client.Fight(test, Second, 0, client.Party);
        Assert.True((bool)second["won"]!);
        Assert.Equal("code_area_0010_01", (string?)second["quest_result"]!["area"]!["area_code"]);

        await client.LogIn("device");
        Assert.Equal([First, Second], client.Player["quests"]!.Select(quest => (string?)quest["quest_code"]));
        Assert.Contains(32, client.Player["unlocked_tutorials"]!.Select(kind => (int)kind));
        Assert.Equal(120, (int)client.Player["rank_exp"]!);
        Assert.Equal(3, (int)client.Player["rank"]!);
        Assert.All(client.State["units"]!.Take(4), unit => Assert.Equal(3, (int)unit["job_level"]!));
    }

    /// <summary>Home, where there is more, opens after the third battle.</summary>
    [Fact]
    public async Task Whoever_leaves_his_first_battles_again_and_again_does_not_run_out_of_food()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players", new { os_type = 2 });
        await client.LogIn("device");
        await test.Act(client, static call => new Journey(call).ClearUpTo(Second));
        // Battles are started and never finished. The check comes before the start, so the eighth
        // one sees what seven abandoned battles have left.
        for (int i = 0; i < 8; i++)
        {
            await client.LogIn("device");
            Assert.InRange((int)client.Player["ap"]!, 7, 40);
            await client.Post(
                "battles/start",
                new
                {
                    code = "code_quest_main_0101_30",
                    party_kind = 0,
                    unit_ids = client.Party,
                }
            );
        }
    }

    [Fact]
    public async Task Yesterdays_victories_are_none_of_todays()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = client.Party;
        // The player may have won today already, so the first count is compared by difference: one
        // victory makes it before + 1. After the change of day it must be exactly 0.
        var before = WinsToday();
        await client.Fight(test, Second, 0, units);
        await client.LogIn("device");
        Assert.Equal(before + 1, WinsToday());

        test.Time.Advance(24 * 60 * 60);
        await client.LogIn("device");
        Assert.Equal(0, WinsToday());

        // First throws if the quest is missing from the player's list, so this works only for a
        // player who has cleared it, even before the fight here.
        int WinsToday() => (int)client.Player["quests"]!.First(quest => (string?)quest["quest_code"] == Second)["daily_count"]!;
    }

    [Fact]
    public async Task A_report_counts_once_and_only_for_its_own_battle()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = client.Party;
        var start = new
        {
            code = Second,
            party_kind = 0,
            unit_ids = units,
        };
        // The second start takes the place of the first, so a report made for the first battle is
        // refused although it was right when it was made.
        var old = PlayedBattle.Report(test, await client.Post("battles/start", start));
        var now = PlayedBattle.Report(test, await client.Post("battles/start", start));
        await client.Refused("battles/finish", new { from_client = old });
        foreach (
            var (name, value) in new Dictionary<string, JToken>
            {
                ["result_code"] = 0,
                ["total_time"] = 1,
                ["ps"] = "x",
            }
        )
        {
            // Each round changes a single field in a copy, so a refusal can be laid to that field.
            // The report itself stays whole, and must still be taken after three refusals, which
            // shows that a refused report does not use up the battle.
            var forged = (JObject)now.DeepClone();
            forged[name] = value;
            await client.Refused("battles/finish", new { from_client = forged });
        }
        await client.Post("battles/finish", new { from_client = now });
        await client.Refused("battles/finish", new { from_client = now });
    }

    [Fact]
    public async Task The_report_of_any_honest_battle_is_taken()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // All units get their turn in groups of four, the last group being smaller if the number
        // does not divide: ten units make 4, 4 and 2. Nothing is asserted here, so the test fails
        // only when Fight does.
        foreach (var four in client.State["units"]!.Select(unit => (int)unit["id"]!).Chunk(4))
        foreach (var quest in (string[])["code_quest_main_0101_50", "code_quest_main_0103_50"])
            await client.Fight(test, quest, 0, four);
    }
}
