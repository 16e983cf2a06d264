/*
 * Checks that the price of a raid is laid aside when it begins, taken with a victory and free
 * again after a defeat, and that battles to which nobody returns leave the records. Begin seats a
 * guest with a host and starts their raid; Hold sets how much of the item a player has and Held
 * reads it back as his client sees it. Two kinds of surrender must be kept apart: the route
 * battles/surrender lets one player walk out while the raid goes on, whereas the "surrender" order
 * on a listener's line loses it for all. Such orders need a "start" before them.
 */
using LocalServer.Battles;
using LocalServer.Items;
using LocalServer.Raids;
using LocalServer.Tests.Battles;
using LocalServer.Tests.Realtime;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Raids;

/// <summary>What a raid is to cost, and what one player who begins many of them does to the others.</summary>
public class StakeTests
{
    private const string Quest = "code_quest_raid_0003";
    private const string Raid = "20001";
    private const string Entry = "code_item_0041_0006";

    /// <summary>Whoever has just enough for one raid wins one with it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_a_raid_is_to_cost_is_laid_aside_until_it_is_decided(bool isGuest)
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        var player = isGuest ? guest : host;
        // Host and guest are asked for separately, since the price depends on who hosts.
        var price = await test.Act(player, call => RaidEncounter.Price(call, RaidEncounter.RaidOf(call, Raid), !isGuest).Count);
        // He gets just the price and not one more, so anything else he tries to pay with the item
        // must touch what is laid aside.
        await Hold(test, player, price);
        var start = await Begin(host, guest);
        // Laying aside doesn't lower the number he sees. It only keeps him from using it, which is
        // checked before and after he walks out.
        Assert.Equal(price, await Held(player));

        await AssertLaidAside();
        await player.Post("battles/surrender");
        await AssertLaidAside();

        using (var line = await TestListener.Greet(test.Server.Address))
            Assert.True(await line.Order(host, start, "start", new { speed2x = false }));
        // He comes back by a new login and a rejoin while the raid is running. Neither may release
        // the price, for the victory still has to take it.
        await player.LogIn(isGuest ? "guest" : "host");
        await player.Get("battles/rejoin");
        var result = await player.WaitForEnd(test);
        // The result names the full price, and the bag is empty after it: the price was taken
        // once.
        Assert.Equal((true, price), ((bool)result["won"]!, (int)result["required_item_num"]!));
        Assert.Equal(0, await Held(player));

        async Task AssertLaidAside()
        {
            // Another raid is refused, and so is the sale of a single piece, although the bag
            // still shows the full price.
            Assert.Contains("三段の弁当箱", await player.Refused("matchings", Order(player)));
            Assert.Contains("タイトルから入りなおすと", await player.Refused("markets/sell_item", Offer(1)));
        }
    }

    [Fact]
    public async Task A_lost_raid_costs_nothing()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        var held = await Held(host);
        var start = await Begin(host, guest);
        using (var line = await TestListener.Greet(test.Server.Address))
        {
            Assert.True(await line.Order(host, start, "start", new { speed2x = false }));
            // The order counts for the whole raid, so host and guest have both lost.
            Assert.True(await line.Order(host, start, "surrender", new { event_code = "" }));
        }
        Assert.False((bool)(await host.WaitForEnd(test))["won"]!);

        // His guest has not looked yet, and has the use of his own all the same.
        foreach (var player in (TestClient[])[host, guest])
            await player.Post("markets/sell_item", Offer(await Held(player)));
        // The sale of all that he has went through, so nothing was held back. The next line makes
        // sure that there was something to sell.
        Assert.Equal(0, await Held(host));
        Assert.True(held > 0);
    }

    /// <summary>As older games left them: nothing was laid aside.</summary>
    [Fact]
    public async Task A_raid_that_was_begun_before_the_update_is_won_with_all_that_it_brings()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        var start = await Begin(host, guest);
        using (var line = await TestListener.Greet(test.Server.Address))
            Assert.True(await line.Order(host, start, "start", new { speed2x = false }));
        // The server has to stand still while its file is changed. Without pooling the connection
        // lets go of the file when it is disposed, before the server starts again.
        await test.Stop();
        using (var connection = new SqliteConnection($"Data Source={Path.Combine(test.Folder, "library.db")};Pooling=False"))
        {
            connection.Open();
            using var command = connection.CreateCommand();
            // Both fields of the stake are taken out of each stored battle. Two rows are changed,
            // since the raid is stored once for the host and once for the guest.
            command.CommandText = "UPDATE stored_battle SET record = json_remove(record, '$.stake_code', '$.stake_num')";
            Assert.Equal(2, command.ExecuteNonQuery());
        }
        await test.Restart();

        foreach (var player in (TestClient[])[host, guest])
            Assert.True((int)(await player.WaitForEnd(test))["reward"]!["exp"]! > 0);
    }

    /// <summary>Somebody else's raid waits for its end, and he finds company for the next one.</summary>
    [Fact]
    public async Task Whoever_begins_raids_and_leaves_them_takes_nobody_s_place()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        using var restless = await test.LogIn("restless");
        var start = await Begin(host, guest);
        // 1000 are enough to pay for all the raids below, so that no refusal over the price ends
        // the loop early.
        await Hold(test, restless, 1000);
        for (var raids = 0; raids < 40; raids++)
        {
            var room = await restless.Post("matchings", Order(restless));
            // Two helpers fill the room, so each of the 40 raids begins with three members and
            // puts as much into the hall as it can.
            for (var calls = 0; calls < 2; calls++)
                await restless.Post($"matchings/{room["id"]}/ghost_join");
            await restless.BeginRaid(Raid);
            // Whoever opens rooms too quickly is not listened to.
            test.Time.Advance(2);
        }

        // At least the two records of host and guest must be left. With more than 10, the
        // abandoned raids would be piling up.
        Assert.InRange(await test.Act(host, static call => call.Records.All<HallBattle>().Count), 2, 10);
        // The raid that was begun before all the others has not been pushed out and can still be
        // won.
        Assert.True((bool)(await host.FightInHall(test, start))["won"]!);
        await guest.WaitForEnd(test);
    }

    /// <summary>Whomever his client names besides stays at home and learns nothing.</summary>
    [Fact]
    public async Task Only_those_gain_experience_who_fight()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        var room = await host.Post("matchings", Order(host));
        await guest.Post($"matchings/{room["id"]}/join", new { unit_ids = guest.Party });
        // The start is sent by hand, because it has to name all the units that the host owns and
        // not only his party.
        var start = await host.Post(
            "battles/start",
            new
            {
                code = Raid,
                party_kind = int.Parse(Raid),
                unit_ids = host.State["units"]!.Select(static unit => unit["id"]),
            }
        );
        var result = await host.FightInHall(test, start);
        // Only the units of the party may come back in the result. Both sides are sorted, since
        // their order doesn't matter here.
        Assert.Equal(host.Party.Order(), result["units"]!.Select(static unit => (int)unit["id"]!).Order());
    }

    /// <summary>Nobody is left to ask for the result.</summary>
    [Fact]
    public async Task A_raid_that_is_put_aside_and_lost_leaves_the_hall_with_the_next_login()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        await host.Post("matchings", Order(host));
        var start = await host.BeginRaid(Raid);
        using (var line = await TestListener.Greet(test.Server.Address))
        {
            Assert.True(await line.Order(host, start, "start", new { speed2x = false }));
            Assert.True(await line.Order(host, start, "surrender", new { event_code = "" }));
        }
        // The host walks out after the raid has been given up, without having asked for its
        // result.
        await host.Post("battles/surrender");
        // Ten seconds pass and the hall is moved on by hand, so the lost raid comes to its end
        // though no client is watching. Only the login after it may clear the record.
        test.Time.Advance(10);
        await test.Server.World.Hall.Advance();

        await host.LogIn("host");

        Assert.Empty(await test.Act(host, static call => call.Records.All<HallBattle>()));
    }

    /// <summary>Nobody comes back into them.</summary>
    [Fact]
    public async Task A_battle_that_is_left_for_good_leaves_the_hall()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The same battle is started three times and never finished. Each start gives up the one
        // before, so one record is left.
        for (var battles = 0; battles < 3; battles++)
            await client.Post(
                "battles/start",
                new
                {
                    code = "code_quest_damage_0001",
                    party_kind = (int)PartyKind.DamageRace,
                    unit_ids = client.Party,
                }
            );
        Assert.Equal(1, await test.Act(client, static call => call.Records.All<HallBattle>().Count));
    }

    /// <summary>
    /// The price is laid aside for both from here on. The answer is handed back because the orders
    /// to the hall need it to name the fight.
    /// </summary>
    private static async Task<JObject> Begin(TestClient host, TestClient guest)
    {
        var room = await host.Post("matchings", Order(host));
        await guest.Post($"matchings/{room["id"]}/join", new { unit_ids = guest.Party });
        return await host.BeginRaid(Raid);
    }

    private static object Order(TestClient client) => new { code = Quest, unit_ids = client.Party };

    private static object Offer(int count) =>
        new
        {
            item_code = Entry,
            count,
            price = 300,
        };

    /// <summary>
    /// Writes the number straight into the item's record. The player must have that item already,
    /// for none is created here.
    /// </summary>
    private static Task Hold(TestServer test, TestClient client, int count) =>
        test.Act(client, call => call.Records.Find<Item>(call.Player.Id, Entry)!.Num = count);

    /// <summary>What his bag shows.</summary>
    private static async Task<int> Held(TestClient client) =>
        (int)(await client.List("inventories")).First(static item => (string?)item["item_code"] == Entry)["num"]!;
}
