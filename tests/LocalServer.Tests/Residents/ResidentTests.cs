/*
 * Checks how the residents, players whom the server itself moves, behave towards a real one: they
 * answer in the chat, carry weapons and open raid rooms. The tests set and advance the server's
 * clock, and where residents have to act of their own accord they await World.Life.Live before
 * looking at the outcome. Outcomes are read as a client sees them, from pushed deliveries on a
 * TestListener, or within test.Act straight from the records. A listener has to subscribe before
 * the step whose delivery it awaits.
 */
using LocalServer.Chat;
using LocalServer.Players;
using LocalServer.Raids;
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
        // Takes the player's own greeting off the line, so that the next delivery, 20 seconds
        // later, is the answer.
        await line.Delivery("/chat/world");
        test.Time.Advance(20);
        var answer = (await line.Delivery("/chat/world"))["data"]!;
        Assert.Contains("（図書館の住人・", (string?)answer["player"]!["guild_name"]);

        // Each force hears its own.
        await test.Act(client, static call => call.Player.Group = 3);
        // Each round must add exactly two messages, the greeting and one answer: after the third
        // greeting six are expected. A missing answer or a second one would show at once.
        for (var greetings = 1; greetings <= 8; greetings++)
        {
            await client.Say(ChatChannel.Group, "こんばんは");
            test.Time.Advance(20);
            await test.Server.World.Life.Live();
            Assert.Equal(2 * greetings, (await client.Get("messages"))["group"]!.Count());
        }
    }

    /// <summary>Those who have moved in before they had them get them with the next start.</summary>
    [Fact]
    public async Task The_highest_ranks_wear_as_many_weapons_as_players_can()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Equal(4 * 6, await test.Act(client, WeaponsOfFirst));
        // Takes away the weapons beyond position 1, so that the 24 counted after the restart can
        // come only from what the start itself fills up. ToList finishes the query before the
        // first removal changes the records.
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

    /// <summary>All of one temper have the same few lines.</summary>
    [Fact]
    public async Task Nobody_repeats_what_was_just_said_but_whoever_greets_is_always_answered()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // One round in which each resident is asked to speak once. How many lines come of it is
        // left open, so somebody may stay silent; what counts is that no text occurs twice.
        Assert.All((await SayAll("good_night", "みなさん")).CountBy(static line => line), static said => Assert.Equal(1, said.Value));
        // Here the count alone matters: 60 answers must come even where the same line is heard
        // again.
        Assert.Equal(60, (await SayAll("answer_greeting", "頭首")).Count);

        Task<List<string>> SayAll(string occasion, string to) => test.Act(client, call =>
            {
                // Remembers what had been said before, so that only the lines of this round are
                // returned.
                var before = call.Records.All<Message>().ToHashSet();
                foreach (var (player, row) in Neighbourhood.All(call.Records, call.Masters))
                    Smalltalk.Say(call, player, row, occasion, ChatChannel.World, to);
                return call
                    .Records.All<Message>()
                    .FindAll(message => !before.Contains(message))
                    .ConvertAll(static message => message.Content);
            });
    }

    [Fact]
    public async Task An_evening_in_the_library_is_not_silent()
    {
        await using var test = await TestServer.Start();
        test.Time.Set(new DateTimeOffset(2026, 4, 1, 19, 30, 0, TimeSpan.Zero));
        using var client = await test.LogIn();
        // Ninety steps of one minute lead from 19:30 to 21:00, with a turn for the residents in
        // each. The range below is wide because the exact number of messages is not fixed.
        for (var minute = 0; minute < 90; minute++)
        {
            test.Time.Advance(60);
            await test.Server.World.Life.Live();
        }
        var messages = await client.Get("messages");
        Assert.InRange(messages["world"]!.Count(), 5, 50);
    }

    [Fact]
    public async Task A_resident_opens_a_room_and_begins_when_his_guests_are_ready_again_and_again()
    {
        await using var test = await TestServer.Start();
        test.Time.Set(new DateTimeOffset(2026, 4, 1, 20, 30, 0, TimeSpan.Zero));
        using var client = await test.LogIn();
        JToken? room = null;
        // Gives the residents two hours of the clock at most and stops at the first room that a
        // login lists. If none appears, room stays null and the test fails at the join.
        for (var minute = 0; minute < 120 && room is null; minute++)
        {
            test.Time.Advance(60);
            await test.Server.World.Life.Live();
            room = (await client.LogIn("device"))["matchings"]!.FirstOrDefault();
        }
        using var straggler = await test.LogIn("straggler");
        using var waiting = await test.LogIn("waiting");
        var party = client.Party;
        await client.Post($"matchings/{room!["id"]}/join", new { unit_ids = party });
        using var line = await TestListener.Greet(test.Server.Address, client);
        var start = await SetOut(room);

        // Whoever fights goes on no other raid meanwhile.
        var company = start["battle"]!["battle"]!["player_ids"]!.Select(static id => (int)id).ToList();
        await test.Act(client, call =>
        {
            var raid = RaidEncounter.RaidOf(call, (string)room["raid_code"]!);
            // A single draw could miss the company by luck, so fifty are made. A draw that finds
            // nobody fails too, because Value throws on null.
            for (var draws = 0; draws < 50; draws++)
                Assert.DoesNotContain(Volunteers.Find(call, raid)!.Value.Player.Id, company);
            // Before the others are back from it he has opened other rooms, and somebody waits in the first.
            var host = Volunteers.Member(call, call.Records.Find<Player>(company[0])!, isReady: true);
            Open([host, new Member { PlayerId = waiting.PlayerId, SeenAt = call.Now.AddDays(1) }]);
            Open([host]);

            void Open(List<Member> members) =>
                Rooms.Open(
                    call,
                    new Room
                    {
                        RaidCode = raid.Text("code"),
                        ClosesAt = call.Now.AddDays(1),
                        Members = members,
                    }
                );
        });

        // He has no client that would begin the fight.
        Assert.True(await line.Order(client, start, "sync_all"));
        var next = (await client.WaitForEnd(test))["next_matching"]!;
        await client.Post("matchings/inspect");
        // Exactly two rooms may still belong to the host after the inspection, counting those
        // opened above and the one named as next.
        Assert.Equal(2, await test.Act(client, call => Rooms.All(call).Count(room => room.OwnerId == company[0])));
        await straggler.Post($"matchings/{next["id"]}/join", new { unit_ids = straggler.Party });
        // The straggler has joined the room but left before the start, so the same company as in
        // the first fight sets out.
        Assert.Equal(company, (await SetOut(next, straggler))["battle"]!["battle"]!["player_ids"]!.Select(static id => (int)id));

        // Brings the player's party to the start of a fight: it listens on the room's channel,
        // reports ready, moves the clock five seconds and waits for the news that loads the scene.
        // That news is wrapped under "battle", because Order and the reads of player_ids expect
        // this shape.
        async Task<JObject> SetOut(JToken from, TestClient? waitedFor = null)
        {
            await line.Subscribe($"/matching/{from["id"]}");
            await client.Post(
                "matchings/set_ready",
                new
                {
                    ready = true,
                    party_kind = 0,
                    unit_ids = party,
                }
            );
            // The one waited for has joined without reporting ready. He leaves after the player
            // has become ready, and the poll follows when he is gone.
            if (waitedFor is not null)
            {
                await waitedFor.Post("matchings/cancel");
                await client.Post("matchings/poll");
            }
            test.Time.Advance(5);
            JToken news;
            // Other news can arrive on the same channel first, so deliveries are read and dropped
            // until the scene is to be loaded.
            do news = (await line.Delivery($"/matching/{from["id"]}"))["data"]!;
            while ((string?)news["command_type"] != "scene_load_info");
            return new JObject { ["battle"] = news["info"] };
        }
    }
}
