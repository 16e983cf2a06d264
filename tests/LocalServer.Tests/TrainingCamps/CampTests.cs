/*
 * Checks training camps through a player's requests: starting a party, shortening its way,
 * cancelling it and fetching it back. Each test starts a server of its own, logs in and posts an
 * order that Party builds from the units in the client's state. Where time must pass, the test
 * moves the server's clock instead of waiting. What the server itself holds, such as the stock of
 * maps, is read with test.Act.
 */
using LocalServer.Items;
using LocalServer.TrainingCamps;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.TrainingCamps;

public class CampTests
{
    private const string OneHour = "code_training_camp_0001";
    private const string FourHours = "code_training_camp_0002";
    private const string TwoHours = "code_training_camp_0005";
    private const string Map = "code_item_1180_0001";

    /// <summary>So many live in the player's first room, and stay there.</summary>
    private const int AtHome = 4;

    [Fact]
    public async Task A_party_comes_back_when_its_time_is_up_and_brings_things_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();

        var party = await client.Post("training_camps/start", Party(client, OneHour));
        await client.Refused("training_camps/complete", new { id = (int)party["id"]! });
        // The refusal above came before the clock moved; 3,600 seconds later the same request goes
        // through.
        test.Time.Advance(60 * 60);
        await client.LogIn("device");
        // A party whose time is up still counts as in progress until the player completes it.
        Assert.Equal((int)party["id"]!, (int)client.Player["progress_training_camp_parties"]!.Single()["id"]!);

        var back = await client.Post("training_camps/complete", new { id = (int)party["id"]! });

        var money = back["reward_items"]!.First(reward => (string?)reward["item"]!["item_code"] == "code_item_0000_0001");
        // A great success is not forced here, so the expected money follows the flag in the reply:
        // 1000, or double that.
        Assert.Equal((bool)back["is_great_success"]! ? 2000 : 1000, (int)money["item"]!["num"]!);
        await client.Refused("training_camps/complete", new { id = (int)party["id"]! });
    }

    [Fact]
    public async Task Maps_shorten_the_way_before_it_begins_and_on_it()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        int maps = await Maps(test, client);
        var order = Party(client, FourHours);
        (order["time_saving_item_num"], order["time_saving_item_code"]) = (2, Map);

        var party = await client.Post("training_camps/start", order);
        Assert.Equal(2, Hours(party));
        party = await client.Post(
            "training_camps/use_time_saving_item",
            new
            {
                id = (int)party["id"]!,
                item_code = Map,
                item_num = 1,
            }
        );
        // Each map takes an hour off: 4 - 2 = 2 hours at the start, then 2 - 1 = 1 on the way.
        Assert.Equal(1, Hours(party));
        Assert.Equal(maps - 3, await Maps(test, client));

        await client.Post("training_camps/cancel", new { id = (int)party["id"]! });
        Assert.Empty(await test.Act(client, Camps.Of));
        // Cancelling gives no maps back: the 2 + 1 spent stay spent.
        Assert.Equal(maps - 3, await Maps(test, client));
    }

    [Fact]
    public async Task Nobody_is_at_two_camps_and_no_party_is_short()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await client.Post("training_camps/start", Party(client, OneHour));

        await client.Refused("training_camps/start", Party(client, TwoHours));
        // These five are free, but the camp itself already has a party.
        await client.Refused("training_camps/start", Party(client, OneHour, from: 5));
        var short_ = Party(client, TwoHours, from: 5);
        ((JArray)short_["unit_ids"]!).RemoveAt(0);
        await client.Refused("training_camps/start", short_);
        // Offset -1 takes the units at indexes 3 to 7: the last of those at home and four who are
        // already away.
        await client.Refused("training_camps/start", Party(client, TwoHours, from: -1));
        // The same camp with five free units is accepted, so the refusals above have left nothing
        // behind that blocks it.
        await client.Post("training_camps/start", Party(client, TwoHours, from: 5));
    }

    /// <summary>Two of the fire, three attributes.</summary>
    [Fact]
    public async Task Wishes_that_are_met_make_a_great_success_likelier()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // False sorts before true, so units of attribute kind 10 come first; two are taken from
        // the front and three from the back.
        var units = client.State["units"]!.Skip(AtHome).OrderBy(unit => (int)unit["attribute_kind"]! != 10).ToList();
        var order = Party(client, OneHour);
        order["unit_ids"] = new JArray(units.Take(2).Concat(units.TakeLast(3)).Select(unit => unit["id"]));

        var party = await client.Post("training_camps/start", order);

        Assert.InRange((int)party["success_ratio"]!, 800, 1000);
    }

    /// <summary>
    /// Skips those at home and then as many more as from says: 0 gives indexes 4 to 8, 5 gives 9 to
    /// 13.
    /// </summary>
    private static JObject Party(TestClient client, string code, int from = 0) =>
        new() { ["code"] = code, ["unit_ids"] = new JArray(client.State["units"]!.Skip(AtHome + from).Take(5).Select(unit => unit["id"])) };

    private static double Hours(JObject party) =>
        (DateTime.Parse((string)party["end_at"]!) - DateTime.Parse((string)party["beginning_at"]!)).TotalHours;

    private static Task<int> Maps(TestServer test, TestClient client) => test.Act(client, call => Inventory.Count(call, Map));
}
