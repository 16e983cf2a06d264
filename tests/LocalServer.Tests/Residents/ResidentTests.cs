using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Tests.Battles;
using LocalServer.Tests.Chat;
using LocalServer.Tests.Realtime;
using LocalServer.Weapons;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Residents;

public class ResidentTests
{
    [Fact]
    public async Task Whoever_greets_is_greeted_by_someone_who_says_that_he_lives_here()
    {
        await using var test = await TestServer.Start();
        test.Time.Set(new DateTimeOffset(2026, 4, 1, 20, 30, 0, TimeSpan.Zero));
        using var client = await test.LogIn();
        using var line = await TestListener.Greet(test.Server.Address);
        await line.Subscribe("/chat/world");
        await client.Say(ChatChannel.World, "こんばんは");
        await line.Delivery("/chat/world");
        test.Time.Advance(20);
        var answer = (await line.Delivery("/chat/world"))["data"]!;
        Assert.Contains("（図書館の住人・", (string?)answer["player"]!["guild_name"]);
    }

    /// <summary>Those who have moved in before they had them get them with the next start.</summary>
    [Fact]
    public async Task The_highest_ranks_wear_as_many_weapons_as_players_can()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Equal(4 * 6, await test.Act(client, WeaponsOfFirst));
        await test.Act(client, static call =>
        {
            foreach (var weapon in call.Records.All<Weapon>().Where(static weapon => weapon.Position > 1).ToList())
                call.Records.Remove(weapon);
        });
        await test.Restart();
        using var again = await test.LogIn();
        Assert.Equal(4 * 6, await test.Act(again, WeaponsOfFirst));

        static int WeaponsOfFirst(Call call)
        {
            var first = Neighbourhood.All(call.Records, call.Masters).MaxBy(static resident => resident.Player.Rank).Player;
            return call.Records.Of<Weapon>(first.Id).Count;
        }
    }

    [Fact]
    public async Task An_evening_in_the_library_is_not_silent()
    {
        await using var test = await TestServer.Start();
        test.Time.Set(new DateTimeOffset(2026, 4, 1, 19, 30, 0, TimeSpan.Zero));
        using var client = await test.LogIn();
        for (var minute = 0; minute < 90; minute++)
        {
            test.Time.Advance(60);
            await test.Server.World.Life.Live();
        }
        var messages = await client.Get("messages");
        Assert.InRange(messages["world"]!.Count(), 5, 50);
    }

    [Fact]
    public async Task A_resident_opens_a_room_and_begins_when_his_guests_are_ready()
    {
        await using var test = await TestServer.Start();
        test.Time.Set(new DateTimeOffset(2026, 4, 1, 20, 30, 0, TimeSpan.Zero));
        using var client = await test.LogIn();
        JToken? room = null;
        for (var minute = 0; minute < 120 && room is null; minute++)
        {
            test.Time.Advance(60);
            await test.Server.World.Life.Live();
            room = (await client.LogIn("device"))["matchings"]!.FirstOrDefault();
        }
        var party = client.Party;
        await client.Post($"matchings/{room!["id"]}/join", new { unit_ids = party });
        using var line = await TestListener.Greet(test.Server.Address, client);
        await line.Subscribe($"/matching/{room["id"]}");
        await client.Post(
            "matchings/set_ready",
            new
            {
                ready = true,
                party_kind = 0,
                unit_ids = party,
            }
        );
        test.Time.Advance(5);
        JToken news;
        do news = (await line.Delivery($"/matching/{room["id"]}"))["data"]!;
        while ((string?)news["command_type"] != "scene_load_info");

        // He has no client that would begin the fight.
        Assert.True(await line.Order(client, new JObject { ["battle"] = news["info"] }, "sync_all"));
        Assert.NotNull((await client.WaitForEnd(test))["won"]);
    }
}
