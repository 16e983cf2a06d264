/*
 * Drives the waiting rooms of raids over the routes of a running test server and checks who may
 * find, enter, keep and leave them. Each test starts its own server, logs clients in, opens a room
 * with Open, fills it with Join or the ghost_join route and lets BeginRaid turn its members into a
 * fight. What an answer doesn't show is read from a listener's channel, message by message in the
 * order of arrival, or from the server's records inside test.Act. The clock belongs to the test:
 * silence, closing times and rounds are reached by moving test.Time, often followed by a poll or
 * by Life.Live so that the server acts on the new time. A listener has to subscribe to a room's
 * channel before the event that it is to hear.
 */
using LocalServer.Clans;
using LocalServer.Players;
using LocalServer.Raids;
using LocalServer.Tests.Battles;
using LocalServer.Tests.Realtime;
using LocalServer.Units;
using Newtonsoft.Json.Linq;
using Rules.Formulas;

namespace LocalServer.Tests.Raids;

/// <summary>A room from its opening to the next one.</summary>
public class RoomTests
{
    /// <summary>
    /// The three belong together. A room is ordered by Quest, the fight that comes of it and the
    /// party kept for it go by Raid, and a victory takes Entry. Changing only one of them breaks
    /// the tests that compare them.
    /// </summary>
    private const string Quest = "code_quest_raid_0003";
    private const string Raid = "20001";
    private const string Entry = "code_item_0041_0006";

    [Fact]
    public async Task A_room_with_a_phrase_is_for_those_who_know_it()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        using var stranger = await test.LogIn("stranger");
        using var hall = await TestListener.Greet(test.Server.Address);
        // The list sends a new listener one "new" message for each room that is open already.
        // Those are counted from the host's state and read off here, so that the next delivery can
        // only come from something that happens later.
        await hall.Subscribe("/matching/list/general");
        var known = host.State["matchings"]!.Count();
        for (var listed = 0; listed < known; listed++)
            Assert.Equal("new", (string?)(await hall.Delivery("/matching/list/general"))["data"]!["command_type"]);
        // Two characters are too few for a phrase: the refusal names four.
        Assert.Contains("4文字", await host.Refused("matchings", Order(host, "ねこ")));
        var secret = await Open(host, "夜食の時間");
        // Calling for members again must not announce the room either. If it did, the delivery
        // read at the end would carry this room's id and not that of the open one.
        await host.Post("matchings/recruitment_again", new { matching_id = secret["id"] });
        // Knowing the id is not enough. The stranger has not looked the room up by its phrase, so
        // he is refused on the same route that lets the guest in further down, and his list leaves
        // the room out.
        await stranger.Refused($"matchings/{secret["id"]}/join", new { unit_ids = stranger.Party });
        Assert.DoesNotContain((await stranger.LogIn("stranger"))["matchings"]!, room => (int)room["id"]! == (int)secret["id"]!);

        // The lookup has to come before the join: it is what sets the guest apart from the
        // stranger.
        Assert.Equal((int)secret["id"]!, (int)(await guest.Get("matchings/secret?secret_key=夜食の時間"))["id"]!);
        await guest.Post($"matchings/{secret["id"]}/join", new { unit_ids = guest.Party });
        // The first of which the list hears is an open one.
        var open = await Open(stranger);
        Assert.Equal((int)open["id"]!, (int)(await hall.Delivery("/matching/list/general"))["data"]!["matching_id"]!);
    }

    /// <summary>He goes on looking, while whoever has chosen that room hears why he can't come in.</summary>
    [Fact]
    public async Task Whoever_takes_any_room_is_not_refused_by_one_that_has_filled_up()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var second = await test.LogIn("second");
        using var third = await test.LogIn("third");
        using var late = await test.LogIn("late");
        await host.Post("matchings/secret_key_check", new { secret_key = (string?)null });
        var room = await Open(host);
        // Host, second and third make three members, and with that the room is full for the late
        // one.
        await Join(second, room);
        await Join(third, room);
        var anyRoom = $"matchings/{room["id"]}/quick_join";
        // The quick way answers a full room with an empty result, so the client can go on looking.
        // The plain join below, for the same room at the same moment, is refused with the reason.
        Assert.Empty(await late.Post(anyRoom, new { unit_ids = late.Party }));
        Assert.Contains("いっぱい", await late.Refused($"matchings/{room["id"]}/join", new { unit_ids = late.Party }));

        // One seat is free again, and the same quick call now brings back the room itself.
        await third.Post("matchings/cancel");
        Assert.Equal((int)room["id"]!, (int)(await late.Post(anyRoom, new { unit_ids = late.Party }))["id"]!);
    }

    /// <summary>One who has a room of his own can't begin anew with its phrase either.</summary>
    [Fact]
    public async Task A_phrase_can_not_be_found_out_by_trying()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var stranger = await test.LogIn("stranger");
        await Open(host, "0512");
        // The stranger has a room too, so the loop below can mix right lookups of his own phrase
        // with his guesses.
        await Open(stranger, "ひみつです");
        var tries = 0;
        // He counts up from 0000 until the check no longer answers with Done. The range lets the
        // counter go from 0 to 20, so a 22nd accepted guess fails the test. 0512 would be the
        // 513th, so he can't have hit it by then.
        while ((await stranger.Ask("matchings/secret_key_check", new { secret_key = $"{tries:0000}" })).Status == AnswerStatus.Done)
        {
            Assert.InRange(tries++, 0, 20);
            // A right phrase between two guesses must not wipe out the count of the wrong ones. If
            // it did, the loop would run past its bound.
            await stranger.Send(HttpMethod.Get, "matchings/secret?secret_key=ひみつです");
        }
        // From here on the right phrase is refused like a wrong one, by the check and by the
        // lookup alike, so the answer no longer tells him whether he has found it.
        Assert.Contains("何度も", await stranger.Refused("matchings/secret_key_check", new { secret_key = "0512" }));
        Assert.Equal(AnswerStatus.Refused, (await stranger.Send(HttpMethod.Get, "matchings/secret?secret_key=0512")).Status);

        // Whoever always takes the same one is no guesser.
        for (var evenings = 0; evenings < 20; evenings++)
        {
            await host.Post("matchings/cancel");
            await host.Post("matchings/secret_key_check", new { secret_key = "0512" });
            await Open(host, "0512");
        }
    }

    /// <summary>Its host opens another one, with a phrase that nobody has come near to.</summary>
    [Fact]
    public async Task Many_players_find_a_phrase_out_no_sooner_than_one()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        await Open(host, "9876");
        // Eleven strangers guess ten times each, 110 guesses in all: the six with even numbers by
        // the lookup (60), the five with odd numbers by the check (50). The phrases end in 00,
        // such as 3700 for stranger 3 at try 7, so none of them is 9876.
        for (var stranger = 0; stranger < 11; stranger++)
        {
            using var client = await test.LogIn($"stranger {stranger}");
            for (var tries = 0; tries < 10; tries++)
                if (stranger % 2 == 0)
                    Assert.Equal(AnswerStatus.Refused, await Find(client, $"{stranger}{tries}00"));
                else
                    await client.Post("matchings/secret_key_check", new { secret_key = $"{stranger}{tries}00" });
        }

        // This player has not guessed before and names the right phrase, yet he finds nothing: the
        // guesses of others count against him too.
        using var last = await test.LogIn("last");
        Assert.Equal(AnswerStatus.Refused, await Find(last, "9876"));
        await last.Post("matchings/secret_key_check", new { secret_key = "9876" });
        await host.Post("matchings/cancel");
        // A new room with the same phrase doesn't start afresh. The guest, who has made no guess
        // at all, is still turned away, and only a phrase unlike the guessed ones lets him in
        // below.
        await Open(host, "9876");
        Assert.Equal(AnswerStatus.Refused, await Find(guest, "9876"));
        await host.Post("matchings/cancel");
        var room = await Open(host, "夜食の時間");
        Assert.Equal((int)room["id"]!, (int)(await guest.Get("matchings/secret?secret_key=夜食の時間"))["id"]!);

        static async Task<AnswerStatus?> Find(TestClient client, string key) =>
            (await client.Send(HttpMethod.Get, "matchings/secret?secret_key=" + key)).Status;
    }

    /// <summary>It shows no time, and whoever reads on is not sent out.</summary>
    [Fact]
    public async Task A_lessons_room_stays_open_as_long_as_its_player_is_there()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn();
        // The code of the lesson stands where other rooms have that of a quest.
        await host.Post(
            "matchings",
            new
            {
                code = RaidEncounter.Lesson,
                unit_ids = host.Party,
                comment = "",
            }
        );
        // 200 polls at 5 seconds each make 1000 seconds, close to 17 minutes. The steps are short
        // because a member who doesn't poll for long enough is put out, which is not what is
        // tested here.
        for (var polls = 0; polls < 200; polls++)
        {
            test.Time.Advance(5);
            await host.Post("matchings/poll");
        }
    }

    [Fact]
    public async Task What_is_said_in_a_room_is_for_those_who_sit_there()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        using var stranger = await test.LogIn("stranger");
        // The stranger's listener and the guest's are each bound to their player, so the server
        // can decide by membership whether a subscription succeeds.
        using var ear = await TestListener.Greet(test.Server.Address, stranger);
        using var line = await TestListener.Greet(test.Server.Address, guest);
        var room = await Open(host);
        // The stranger is refused at this channel and also at the one with the next higher id, so
        // nobody can sit down at a door beforehand and wait for the room behind it.
        var channel = $"/matching/{room["id"]}";
        // Its neighbour is still to come.
        foreach (var door in (string[])[channel, $"/matching/{(int)room["id"]! + 1}"])
            Assert.False((bool)(await ear.Subscribe(door))["successful"]!);

        await Join(guest, room);
        // The guest may listen only now that he is a member, so the join has to come first.
        Assert.True((bool)(await line.Subscribe(channel))["successful"]!);
        await guest.Post("matchings/cancel");
        // He still hears of his own leaving, and then his subscription ends. Nobody else listened
        // to this channel, so it must have no listeners left. Reading the message first makes sure
        // that the leaving has reached the channel.
        Assert.Equal("leave", (string?)(await line.Delivery(channel))["data"]!["command_type"]);
        Assert.False(test.Server.Channels.HasListeners(channel));
    }

    [Fact]
    public async Task An_alliances_rooms_are_for_its_members()
    {
        await using var test = await TestServer.Start();
        // The clock is put one second past the event's select_beginning_at before anybody logs in,
        // because the clans below are chosen in that phase.
        var begin = (DateTime)test.Server.World.Masters.Get("clan_battle_masters", "code_event_0002").Time("select_beginning_at")!;
        test.Time.Advance((begin - test.Server.World.Now).TotalSeconds + 1);
        using var host = await test.LogIn("host");
        using var ally = await test.LogIn("ally");
        using var stranger = await test.LogIn("stranger");
        await host.Post("clans/select_join", new { clan_code = "code_clan_0003" });
        await ally.Post("clans/select_join", new { clan_code = "code_clan_0003" });
        await stranger.Post("clans/select_join", new { clan_code = "code_clan_0001" });
        var room = await host.Post(
            "matchings",
            new
            {
                code = Quest,
                unit_ids = host.Party,
                clan_code = "code_clan_0003",
            }
        );
        const string list = "/matching/list/code_clan_0003";
        // One listener is bound to a player of another clan and one to a member, and both ask for
        // the same list.
        using var ear = await TestListener.Greet(test.Server.Address, stranger);
        using var line = await TestListener.Greet(test.Server.Address, ally);
        Assert.False((bool)(await ear.Subscribe(list))["successful"]!);
        await line.Subscribe(list);
        // The room was opened before the ally subscribed and reaches him all the same, since the
        // list begins with what is already open.
        Assert.Equal((int)room["id"]!, (int)(await line.Delivery(list))["data"]!["matching_id"]!);
        Assert.DoesNotContain((await stranger.LogIn("stranger"))["matchings"]!, shown => (int)shown["id"]! == (int)room["id"]!);
        Assert.Contains((await ally.LogIn("ally"))["matchings"]!, shown => (int)shown["id"]! == (int)room["id"]!);
        // Leaving the room out of his list would not be enough: he could still name its id, so the
        // join has to refuse him as well.
        await stranger.Refused($"matchings/{room["id"]}/join", new { unit_ids = stranger.Party });

        // Who is called for help is of the alliance as well.
        for (var calls = 0; calls < 10; calls++)
        {
            // Ten helpers are called one after the other, and each must belong to the host's clan.
            // Each is taken out again before the next call, so the newcomer is always the member
            // at index 1, after the host, and a seat stays free for the ally at the end.
            await host.Post($"matchings/{room["id"]}/ghost_join");
            await test.Act(host, call =>
            {
                var own = Rooms.Own(call);
                Assert.Equal("code_clan_0003", War.Current(call)!.ClanOf(call.Records.Find<Player>(own.Members[1].PlayerId)!));
                Rooms.Leave(call, own, own.Members[1].PlayerId);
            });
        }
        await Join(ally, room);
    }

    [Fact]
    public async Task Only_a_victory_costs_what_had_to_be_brought()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        // What he has before the first raid is the measure for both halves of the test: unchanged
        // after a surrender, less by the price after a victory.
        var held = Held(host);
        var room = await Open(host);
        await Join(guest, room);
        // He has spent it while he waited: the others go without him.
        await test.Act(guest, call => call.Records.Find<Items.Item>($"{guest.PlayerId} {Entry}")!.Num = 0);
        // The host has to listen before the raid begins, for it is the beginning that puts the
        // guest out.
        using var line = await TestListener.Greet(test.Server.Address, host);
        await line.Subscribe($"/matching/{room["id"]}");
        // The price is looked at again when the raid begins, not only at the join. The guest can't
        // pay any more, so the fight has one player, and the room hears a "kick".
        var start = await host.BeginRaid(Raid);
        Assert.Single(start["battle"]!["battle"]!["player_ids"]!);
        Assert.Equal("kick", (string?)(await line.Delivery($"/matching/{room["id"]}"))["data"]!["command_type"]);
        // Giving up ends the raid for him without a victory, and the count must be what it was at
        // the start.
        await host.Post("battles/surrender");
        Assert.Equal(held, await test.Act(host, call => Items.Inventory.Count(call, Entry)));

        room = await Open(host);
        await host.Post($"matchings/{room["id"]}/ghost_join");
        var result = await host.FightInHall(test, await host.BeginRaid(Raid));
        Assert.True((bool)result["won"]!);
        Assert.Equal(Entry, (string?)result["required_item_code"]);
        // The bag must be lighter by just the number that the result itself names, so the test
        // holds whatever the price is.
        Assert.Equal(held - (int)result["required_item_num"]!, await test.Act(host, call => Items.Inventory.Count(call, Entry)));
    }

    [Fact]
    public async Task Comrades_meet_again_in_the_next_room()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        await Join(guest, await Open(host));
        var start = await host.BeginRaid(Raid);
        using var line = await TestListener.Greet(test.Server.Address);
        // The listener needs no login of its own here: the order is given in the host's name for
        // the fight described by start.
        Assert.True(await line.Order(host, start, "start", new { speed2x = false }));
        // The guest asks first, yet both must be told of the same room and it must belong to the
        // host. Who looks at his result first doesn't decide who owns the next room.
        var seen = (await guest.WaitForEnd(test))["next_matching"]!;
        var next = (await host.WaitForEnd(test))["next_matching"]!;
        Assert.Equal((int)seen["id"]!, (int)next["id"]!);
        Assert.Equal(host.PlayerId, (int)next["owner_id"]!);
        // The seats are only kept so far: nobody counts as having looked in until he calls
        // inspect, which both do before the next raid.
        Assert.All(next["players_json"]!, player => Assert.False((bool)player["inspected"]!));
        await host.Post("matchings/inspect");
        await guest.Post("matchings/inspect");
        start = await host.BeginRaid(Raid);
        // The order of the ids matters as well: the host stands first.
        Assert.Equal([host.PlayerId, guest.PlayerId], start["battle"]!["battle"]!["player_ids"]!.Select(id => (int)id));
    }

    /// <summary>Only the host himself can open another one with it, in place of the one that was kept for him.</summary>
    [Fact]
    public async Task The_phrase_of_the_next_room_is_taken_for_its_guest()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        var room = await Open(host, "夜食の時間");
        // The room has a phrase, and Join doesn't look it up by itself, so the guest has to do so
        // first.
        await guest.Get("matchings/secret?secret_key=夜食の時間");
        await Join(guest, room);
        await host.FightInHall(test, await host.BeginRaid(Raid));
        // The fight has left a next room, and that room holds the phrase from now on although
        // nobody has ordered it.
        Assert.NotNull((await guest.WaitForEnd(test))["next_matching"]);

        // The refusal says that the phrase is in use already, which can only mean the kept room,
        // since the first one has gone into its raid.
        Assert.Contains("もう使われて", await guest.Refused("matchings", Order(guest, "夜食の時間")));

        // One member shows that this is a new room: the kept one would have a seat for the guest
        // too.
        Assert.Single((await Open(host, "夜食の時間"))["member_ids"]!);
    }

    /// <summary>His guest has to do without him: he would be host and guest at once.</summary>
    [Fact]
    public async Task Whoever_waits_elsewhere_is_not_seated_by_his_former_comrades()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        await Join(guest, await Open(host));
        await host.BeginRaid(Raid);
        // The host leaves the first raid to his guest, then opens a room of his own and fights a
        // second raid to its end. When the guest's raid ends after that, the host already has
        // somewhere else to wait.
        await host.Post("battles/surrender");
        await Open(host);
        await host.FightInHall(test, await host.BeginRaid(Raid));

        // The test leaves open whether the guest is given a next room. If he is, he looks in
        // there; if not, he opens one himself. Either way the host comes in by an ordinary join.
        var next = (await guest.WaitForEnd(test))["next_matching"];
        if (next is null)
            next = await Open(guest);
        else
            await guest.Post("matchings/inspect");
        await Join(host, (JObject)next);
        // Which of the two owns the room depends on the branch taken above, so it is read from the
        // room.
        var leader = (int)next["owner_id"]! == guest.PlayerId ? guest : host;
        var start = await leader.BeginRaid(Raid);

        // A host who had been seated once by the server and once by his join would appear here
        // with the same id twice.
        Assert.Distinct(start["battle"]!["battle"]!["player_ids"]!.Select(static id => (int)id));
        await leader.FightInHall(test, start);
        // The one who didn't lead must come to the end of the raid too.
        foreach (var other in (TestClient[])[host, guest])
            if (other != leader)
                await other.WaitForEnd(test);
    }

    [Fact]
    public async Task Whoever_has_left_a_room_is_in_none_and_pulled_into_no_raid()
    {
        await using var test = await TestServer.Start();
        using var guest = await test.LogIn("guest");
        using var host = await test.LogIn("host");
        using var first = await test.LogIn("first");
        using var second = await test.LogIn("second");
        // The guest walks out of two raids that go on without him, so each of them can end with a
        // next room in which a former comrade is waiting.
        foreach (var former in (TestClient[])[first, second])
        {
            await Join(guest, await Open(former));
            await former.BeginRaid(Raid);
            await guest.Post("battles/surrender");
        }
        // Only now do those raids end, after the guest has left them, and their hosts go into
        // whatever room follows.
        foreach (var former in (TestClient[])[first, second])
        {
            await former.WaitForEnd(test);
            await former.Post("matchings/inspect");
        }
        // He enters the host's room and leaves it again, and then goes on a quest. Neither the
        // host's raid nor the rooms of his former comrades may take him along.
        await Join(guest, await Open(host));
        await guest.Post("matchings/cancel");
        var quest = await guest.Post("battles/start", Errand(guest));

        await host.BeginRaid(Raid);

        // His quest must still be there to be finished after the host's raid has begun, and
        // afterwards no room may count him as a member.
        await guest.Post("battles/finish", new { from_client = PlayedBattle.Report(test, quest), rival_rank = -1 });
        Assert.Null(await test.Act(guest, Rooms.Of));
    }

    /// <summary>Older games have seated players in several.</summary>
    [Fact]
    public async Task Whoever_logs_in_sits_nowhere_any_more()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var other = await test.LogIn("other");
        using var guest = await test.LogIn("guest");
        await Join(guest, await Open(host));
        await Open(other);
        // The second seat is written straight into the other host's room, to get the state that
        // the login has to clear: one player in two rooms at once.
        await test.Act(other, call => Rooms.Own(call).Members.Add(new Member { PlayerId = guest.PlayerId, SeenAt = call.Now }));

        await guest.LogIn("guest");

        // The opening is the proof: it goes through only if neither of the two seats holds him any
        // more.
        await Open(guest);
    }

    /// <summary>Also who has gone into a battle without a word.</summary>
    [Fact]
    public async Task Whoever_fights_waits_in_no_room()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        await Join(guest, await Open(host));
        // He starts his quest without cancelling, so his seat in the room is still there when the
        // host begins.
        var quest = await guest.Post("battles/start", Errand(guest));

        var start = await host.BeginRaid(Raid);

        Assert.Single(start["battle"]!["battle"]!["player_ids"]!);
        // Being left out must also leave his own battle untouched: he can still report it.
        await guest.Post("battles/finish", new { from_client = PlayedBattle.Report(test, quest), rival_rank = -1 });
    }

    [Fact]
    public async Task A_host_who_comes_back_by_the_list_of_rooms_takes_the_seat_that_was_kept_for_him()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        await Join(guest, await Open(host));
        await host.BeginRaid(Raid);
        // The host gives up and the guest alone sees the raid to its end. The next room keeps a
        // seat for the host, who has not looked in yet.
        await host.Post("battles/surrender");
        var next = (JObject)(await guest.WaitForEnd(test))["next_matching"]!;
        await guest.Post("matchings/inspect");
        using var line = await TestListener.Greet(test.Server.Address, guest);
        await line.Subscribe($"/matching/{next["id"]}");

        // The host uses join, as a newcomer would, and not inspect. A second seat would be
        // announced with "join"; the channel shows "set_ready" and then "inspected", which speak
        // of the seat that he had.
        await Join(host, next);

        Assert.Equal("set_ready", (string?)(await line.Delivery($"/matching/{next["id"]}"))["data"]!["command_type"]);
        Assert.Equal("inspected", (string?)(await line.Delivery($"/matching/{next["id"]}"))["data"]!["command_type"]);
        await guest.Post("matchings/poll");
        var start = await host.BeginRaid(Raid);
        // Both fight, each once, and the host is still the first although he came later.
        Assert.Equal([host.PlayerId, guest.PlayerId], start["battle"]!["battle"]!["player_ids"]!.Select(static id => (int)id));
    }

    [Fact]
    public async Task Whoever_leads_a_party_leads_it_in_the_room_with_what_he_lends_it()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        // The party is kept under the number of the raid, and its leader is at index 3, counted
        // from zero.
        await host.Post(
            "parties/set_parties",
            new
            {
                kind = int.Parse(Raid),
                groups = host.Party.Select(id => $"{id}"),
                leaders = new[] { new { leader_index = 3 } },
            }
        );
        var room = await Open(host);
        // The order for the room names no leader, so the 3 can only come from the kept party.
        Assert.Equal([3], room["leader_indexes"]!.Select(place => (int)place));
        await host.Post($"matchings/{room["id"]}/ghost_join");
        // The called helper is among the members, so what follows holds for the host and for him
        // alike.
        var members = await test.Act(host, call => Rooms.Own(call).Members);
        var leaders = await test.Server.World.Database.Run(records =>
            members.ConvertAll(member => records.Find<Unit>(member.UnitIds[member.LeaderIndex])!)
        );
        var masters = test.Server.World.Masters;
        // The passive that a member brings must be the one in the grade row whose level equals the
        // leader's present grade. The expected codes are worked out from each leader's unit
        // record, in the order of the members.
        Assert.Equal(
            leaders.Select(leader =>
                Growth.Grades(leader, masters).First(row => row.Number("level") == leader.Grade).Text("passive_ability_code")
            ),
            members.Select(member => member.PassiveAbilityCode)
        );
    }

    [Fact]
    public async Task With_whom_somebody_was_ready_he_comes_again()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        // The party is turned round so that it differs from the usual order. If the server kept
        // nothing, the comparison below would show it.
        int[] party = [.. Enumerable.Reverse(host.Party)];
        await Open(host);
        await host.Post(
            "matchings/set_ready",
            new
            {
                ready = true,
                unit_ids = party,
                leaders = new[] { new { leader_index = 3 } },
            }
        );

        // A new login shows what was kept and also takes him out of his old room, so that he can
        // open another. There must be just one party of this kind, and its kind comes as text.
        var kept = (await host.LogIn("host"))["player"]!["all_parties"]!.Single(static known => (string?)known["kind"] == Raid);

        Assert.Equal(party, kept["party_units"]!.Select(static place => (int)place["unit_id"]!));
        // No leader is named this time either: index 3 is remembered from the moment he was ready.
        var room = await host.Post("matchings", new { code = Quest, unit_ids = party });
        Assert.Equal([3], room["leader_indexes"]!.Select(static place => (int)place));
    }

    /// <param name="kindOfParty">The one for this raid, or on the first visit that for quests.</param>
    [Theory]
    [InlineData(Raid)]
    [InlineData("0")]
    public async Task A_leader_brings_the_power_that_was_chosen_for_him(string kindOfParty)
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        // The unit at index 2, which is made leader below, gets grade 5 so that he has several
        // passives to choose from. The first of them is the choice.
        var powers = await test.Act(host, call =>
        {
            var leader = call.Records.Find<Unit>(host.Party[2])!;
            leader.Grade = 5;
            return Fighters.LeaderPassives(leader, call.Masters).ToList();
        });
        await host.Post(
            "parties/set_parties",
            new
            {
                kind = int.Parse(kindOfParty),
                groups = host.Party.Select(id => $"{id}"),
                leaders = new[] { new { leader_index = 2, selected_passive_ability_code = powers[0] } },
            }
        );

        await Open(host);

        var member = await test.Act(host, call => Rooms.Own(call).Members.Single());
        // This guards the test itself: with only one passive there would be no choice, and the
        // next line would prove nothing.
        Assert.NotEqual(powers[0], powers[^1]);
        Assert.Equal((2, powers[0]), (member.LeaderIndex, member.PassiveAbilityCode));
    }

    /// <summary>Nobody waits for somebody whose line is cut.</summary>
    [Fact]
    public async Task Whoever_falls_silent_is_gone()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        var room = await Open(host, "静かにしてね");
        await guest.Get("matchings/secret?secret_key=静かにしてね");
        await Join(guest, room);
        using var line = await TestListener.Greet(test.Server.Address, guest);
        var channel = $"/matching/{room["id"]}";
        await line.Subscribe(channel);
        // Nobody polls for 20 seconds, then the host does. His poll keeps him, while the guest,
        // who is still silent, is put out.
        await Poll(host, 20);
        Assert.Equal("kick", (string?)(await line.Delivery(channel))["data"]!["command_type"]);
        await guest.Refused("matchings/poll");
        // The phrase need not be looked up again, but the channel has to be subscribed to anew,
        // since his leaving ended the first subscription.
        await Join(guest, room);
        await line.Subscribe(channel);
        // Now the host is the silent one. He last polled before these two calls, so his silence
        // grows to 14 + 2 = 16 seconds, while the guest is never silent for longer than 14.
        await Poll(guest, 14);
        await Poll(guest, 2);
        string? news;
        // Joins may be reported first and are passed over. The first other message must be "quit",
        // the end of the room, and not a "kick" of one member.
        do news = (string?)(await line.Delivery(channel))["data"]!["command_type"];
        while (news == "join");
        Assert.Equal("quit", news);

        async Task Poll(TestClient client, int seconds)
        {
            // The time moves before the poll, so the server judges by the later hour. Ask is used
            // because the answer is not looked at.
            test.Time.Advance(seconds);
            await client.Ask("matchings/poll");
        }
    }

    /// <summary>Nobody chooses a party for a raid that is over, and nobody calls for one that is as good as over.</summary>
    [Fact]
    public async Task The_last_rooms_close_with_their_raid()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The first raid that is open now and has an end is taken, so the test depends on no fixed
        // code or date.
        var (raid, end) = await test.Act(client, static call =>
            call.Masters.All("raid_masters")
                .Where(raid => raid.IsOpen(call.Now) && raid.Has("end_at"))
                .Select(static raid => (raid.Text("code"), raid.Time("end_at")!.Value))
                .First()
        );
        // The clock is set 90 seconds before that end, and only the login after it shows the rooms
        // of this hour.
        test.Time.Set(new DateTimeOffset(end.AddSeconds(-90), TimeSpan.Zero));
        var room = (await client.LogIn("device"))["matchings"]!.Single(IsOfRaid);
        // The room's time must fit into what is left of the raid: at most 90 seconds, and no less
        // than 80.
        Assert.InRange((int)room["left_sec"]!, 80, 90);
        // Eight steps of 10 seconds lead from 90 seconds before the end to 10 before it, and the
        // server may act after each.
        for (var seconds = 0; seconds < 80; seconds += 10)
        {
            test.Time.Advance(10);
            await test.Server.World.Life.Live();
        }
        // There must be one room of this raid, no more and no fewer: the old one has not closed
        // too early, and no other was opened beside it.
        Assert.Single((await client.LogIn("device"))["matchings"]!, IsOfRaid);

        bool IsOfRaid(JToken room) => (string?)room["raid_code"] == raid;
    }

    /// <summary>Alone on one's own machine, at whatever hour.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(14)]
    [InlineData(21)]
    public async Task There_is_always_company(int hour)
    {
        await using var test = await TestServer.Start();
        // The hour has to be set before the login, because the rooms looked at below are those
        // that the login brings.
        test.Time.Set(new DateTimeOffset(2026, 4, 1, hour, 30, 0, TimeSpan.Zero));
        using var client = await test.LogIn();
        var rooms = client.State["matchings"]!;
        Assert.Contains(Raid, rooms.Select(room => (string?)room["raid_code"]));
        // A raid may have one room at most among those offered, and the next line keeps their
        // owners at rank 60 or below, with raid and rank in the message if one is higher.
        Assert.Distinct(rooms.Select(room => (string?)room["raid_code"]));
        Assert.All(rooms, room => Assert.True((int)room["owner_rank"]! <= 60, $"{room["raid_code"]}: {room["owner_rank"]}"));

        await Open(client);
        // Twelve steps of 5 seconds make one minute. The poll keeps the client in his seat, and
        // Live gives the others the chance to come in and get ready.
        for (var seconds = 0; seconds < 60; seconds += 5)
        {
            test.Time.Advance(5);
            await client.Post("matchings/poll");
            await test.Server.World.Life.Live();
        }
        var members = await test.Act(client, call => Rooms.Own(call).Members);
        // Within that minute the room must have filled up without any call for help, and whoever
        // came first after the client must be ready.
        Assert.Equal(GameLimits.RaidMembers, members.Count);
        Assert.True(members[1].Ready);
    }

    [Fact]
    public async Task Times_of_won_raids_are_kept_for_the_ranking()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        var room = await Open(host);
        // The helper is called so that the victory has two members, which is the number the
        // ranking must show.
        await host.Post($"matchings/{room["id"]}/ghost_join");
        var result = await host.FightInHall(test, await host.BeginRaid(Raid));
        var list = await host.Get($"time_attack_rankings?quest_code={Quest}");
        // The server is new, so this victory is the only one in the list. Its time must be the one
        // that the result named, and its host is first.
        var best = Assert.Single(list["rankings"]!);
        Assert.Equal((int)result["total_time"]!, (int)best["total_time"]!);
        Assert.Equal(2, best["ranking_members_as_json"]!.Count());
        Assert.NotEqual(0, (int)best["member_id_1"]!);
        Assert.Equal("1位", (string?)list["player_rank"]);
        var own = await host.Get("time_attack_rankings/rankings_for_player?area_codes[]=code_area_raid_0001");
        Assert.Equal(Quest, (string?)Assert.Single(own["rankings"]!)["quest_code"]);
    }

    [Fact]
    public async Task An_events_raids_are_raced_for_anew_in_each_round()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var quest = await test.Act(client, static call =>
        {
            // The first raid among the quests of this event's area is taken, whatever its code is.
            var quest = call
                .Masters.With("quest_masters", "area_code", "code_area_event_0001")
                .First(static row => (QuestTarget)row.Number("target_kind") == QuestTarget.Raid);
            // The time is written straight into the records, so no fight is needed. It counts for
            // the round in which ClearedAt lies.
            call.Records.Add(
                new RaidTime
                {
                    QuestCode = quest.Text("code"),
                    TotalTime = 60_000,
                    ClearedAt = call.Now,
                    Members = [new(call.Player.Id, call.Player.Name, call.Player.Rank, "", "", false, [])],
                }
            );
            return quest.Text("code");
        });
        Assert.Single(await Places());

        // One whole round later the quest has the same code, but the time belongs to the round
        // before and must not be shown.
        test.Time.Advance(TimeSpan.FromDays(RelativeTime.RoundDays).TotalSeconds);
        await client.LogIn("device");

        Assert.Empty(await Places());

        async Task<JToken> Places() => (await client.Get($"time_attack_rankings?quest_code={quest}"))["rankings"]!;
    }

    /// <summary>Whoever has hosted a raid often enough needs no help any more.</summary>
    [Fact]
    public async Task Beginners_and_their_guests_are_stronger()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        var helped = await HpIn(await Open(host));
        // He has to leave the first raid before he can open the room for the second measurement.
        await host.Post("battles/surrender");
        await test.Act(host, call => new LocalServer.Quests.Journey(call).Enter(Quest).BeginnerBonusCount = 3);
        // The average with help is divided by that without it. With 1150 against 1000 the quotient
        // is 1.15 and passes; without any help it would be 1.0 and fail.
        Assert.InRange(helped / await HpIn(await Open(host)), 1.1, 1.21);

        async Task<double> HpIn(JObject room)
        {
            // The room itself has to carry the count, in both measurements.
            Assert.NotNull(room["beginner_bonus_count"]);
            await host.BeginRaid(Raid);
            // The battle that has just begun is the last in the records, and an earlier one may
            // still be there, so the last is taken. The value is the mean of max_hp over the
            // party's units.
            return await test.Act(host, call =>
                call.Records.All<LocalServer.Battles.HallBattle>()[^1].Snapshot["player_data"]!["party_units"]!.Average(unit =>
                    (int)unit["max_hp"]!
                )
            );
        }
    }

    /// <summary>
    /// An ordinary quest, for the tests in which a player goes to fight elsewhere while a room or a
    /// raid is waiting.
    /// </summary>
    private static object Errand(TestClient client) =>
        new
        {
            code = "code_quest_main_0101_20",
            party_kind = 0,
            unit_ids = client.Party,
        };

    /// <summary>
    /// Gives back the room as the server describes it. Without a phrase it is an open one.
    /// </summary>
    private static Task<JObject> Open(TestClient host, string phrase = "") => host.Post("matchings", Order(host, phrase));

    /// <summary>
    /// Seats the guest with his whole party. For a room with a phrase he must have looked it up
    /// before.
    /// </summary>
    private static Task<JObject> Join(TestClient guest, JObject room) =>
        guest.Post($"matchings/{room["id"]}/join", new { unit_ids = guest.Party });

    private static object Order(TestClient client, string phrase) =>
        new
        {
            code = Quest,
            unit_ids = client.Party,
            secret_key = phrase,
        };

    /// <summary>
    /// The number comes from the client's state, not from the records, so it has to be read before
    /// the raids that may change it. First throws if the item is missing, so none at all can't pass
    /// for zero.
    /// </summary>
    private static int Held(TestClient client) => (int)client.State["items"]!.First(item => (string?)item["item_code"] == Entry)["num"]!;
}
