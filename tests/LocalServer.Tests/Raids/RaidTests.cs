/*
 * Plays raids from the open room to the report, over HTTP requests and over the channels on which
 * battles are ordered and told. A host opens a room, others may join, BeginRaid makes a battle of
 * it, and an order "start" sent through a TestListener sets it going. Battles run on the server's
 * Hall, which follows test.Time, so the tests move that clock and call Hall.Advance or WaitForEnd
 * rather than wait. Several tests stop and restart the server in between, because battles and the
 * orders heard must outlast it in the database. Open, Fight, Order, Ready and Heard hold the steps
 * that the tests share.
 */
using LocalServer.Battles;
using LocalServer.Requests;
using LocalServer.Tests.Battles;
using LocalServer.Tests.Realtime;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Raids;

public class RaidTests
{
    private const string Quest = "code_quest_raid_0001";
    /// <summary>
    /// Serves as the code of the raid and, once parsed, as its party kind; the tests send it in
    /// both forms.
    /// </summary>
    private const string Raid = "20002";
    private const string List = "/matching/list/general";

    [Fact]
    public async Task Friends_meet_in_a_room_and_fight_a_raid_together()
    {
        await using var test = await TestServer.Start();
        // From this morning on the boss is wanted.
        test.Time.Advance(TimeSpan.FromHours(12).TotalSeconds);
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        using var hall = await TestListener.Greet(test.Server.Address, host);
        // The host must listen before the room is opened, or the news of it would go by unheard.
        await hall.Subscribe(List);

        var room = await Open(host);
        Assert.Equal("new", await Heard(hall, List));
        var channel = $"/matching/{room["id"]}";
        await hall.Subscribe(channel);
        var joined = await guest.Post($"matchings/{room["id"]}/join", new { unit_ids = guest.Party });
        Assert.Equal(2, joined["players_json"]!.Count());
        Assert.Equal("join", await Heard(hall, channel));
        // A third party joins without a client of its own. That is why three parties are loaded
        // and three players stand in the report, though only two people are logged in.
        await host.Post($"matchings/{room["id"]}/ghost_join", new { matching_id = room["id"] });
        Assert.Equal("join", await Heard(hall, channel));
        await guest.Post("matchings/set_ready", Ready(guest));
        Assert.Equal("set_ready", await Heard(hall, channel));

        // Not awaited yet: the news to load the battle goes out on the room's channel while this
        // request is under way, and the guest must be able to order before the host has his
        // answer.
        var starting = host.BeginRaid(Raid);
        var load = (await hall.Delivery(channel))["data"]!;
        Assert.Equal("scene_load_info", (string?)load["command_type"]);
        Assert.Equal(3, load["info"]!["other_parties"]!.Count());
        // Whoever hears of the battle may order something at once.
        Assert.True(await hall.Order(guest, new JObject { ["battle"] = load["info"] }, "sync_all"));
        var start = await starting;
        Assert.Equal(JTokenType.Null, start["local_battle"]!.Type);
        // The news on the channel is for the whole room and names all three parties, but the
        // host's own reply lists only the two besides his.
        Assert.Equal(2, start["battle"]!["other_parties"]!.Count());

        Assert.True(await hall.Order(host, start, "start", new { speed2x = false }));
        var results = new[] { await host.WaitForEnd(test), await guest.WaitForEnd(test) };
        Assert.All(results, result => Assert.Equal(3, result["battle_report"]!["damage_players"]!.Count()));
        Assert.All(results, result => Assert.True((bool)result["won"]!));
        // Nobody was faster yet.
        Assert.All(results, result => Assert.True((bool)result["time_attack_ranking_in"]!));
        // Only the host's count of hosted raids grows, though both have won.
        Assert.Equal((1, 0), (await Hosted(host), await Hosted(guest)));
        Assert.All(results, result =>
            Assert.Contains(result["displayable_bounties"]!, row =>
                (string?)row["bounty_code"] == "code_bounty_0003" && (int)row["first_count"]! == 1
            )
        );
    }

    /// <summary>
    /// An achievement that is missing from the list, or has no amount, counts as 0, as it does for
    /// the guest.
    /// </summary>
    private static async Task<int> Hosted(TestClient client) =>
        (int?)
            (await client.Get("achievements"))["achievements"]!
                .FirstOrDefault(static goal => (string?)goal["achievement_code"] == "code_achievement_0054")
                ?["kind_amount"]
        ?? 0;

    [Fact]
    public async Task Players_of_a_raid_show_each_other_stamps_of_their_own()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        await Open(host);
        var start = await host.BeginRaid(Raid);
        using var listener = await TestListener.Greet(test.Server.Address, host);
        using var stranger = await TestListener.Greet(test.Server.Address, await test.LogIn("stranger"));
        // Orders and news of a battle go over two channels whose names differ in this one word.
        var channel = start.CommandChannel().Replace("command", "info");
        Assert.True((bool)(await listener.Subscribe(channel))["successful"]!);
        // The stranger is logged in but has no part in the battle, so he may not listen to it.
        Assert.False((bool)(await stranger.Subscribe(channel))["successful"]!);
        Assert.False(await listener.Order(host, start, "stamp", new { stamp = new { stamp_name = "../secret", in_battle = true } }));
        // The sender claims to be player 999. The stamp is passed on under the id of the host, who
        // sent it.
        Assert.True(await listener.Order(host, start, "stamp", new { stamp = new { stamp_name = Stamp(test), player_id = 999 } }));
        // Other news of the battle comes over the same channel, so whatever is not a stamp is
        // passed over.
        while (true)
            if ((await listener.Delivery(channel))["data"]! is var data && (string?)data["info_type"] == "stamp")
            {
                Assert.Equal(host.PlayerId, (int)data["info"]!["stamp"]!["player_id"]!);
                return;
            }
    }

    /// <summary>
    /// With hasOldFile the orders are put back into an older form of table while the server is
    /// down, so the restart has to convert them before it can go on with the battle.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_battle_goes_on_when_the_server_was_started_again(bool hasOldFile)
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn();
        await Open(host);
        var start = await host.BeginRaid(Raid);
        var channel = start.CommandChannel().Replace("command", "info");
        string ear;
        using (var listener = await TestListener.Greet(test.Server.Address, host))
        {
            // The listener is gone after this block, but its id is kept to take up the same
            // connection after the restart.
            ear = listener.ClientId;
            await listener.Subscribe(channel);
            Assert.True(await listener.Order(host, start, "start", new { speed2x = false }));
            // An order this long is refused and must leave no trace: the records read after the
            // restart hold only "start" and "set_ai".
            Assert.False(await listener.Order(host, start, "set_ai", new { rest = new string('.', 100_000) }));
            Assert.True(await listener.Order(host, start, "set_ai"));
        }
        test.Time.Advance(5);
        await test.Stop();
        // The file may be rewritten only between Stop and Restart, while no server is working with
        // it.
        if (hasOldFile)
            KeepOrdersInOneRecord(Path.Combine(test.Folder, "library.db"));
        await test.Restart();
        var orders = await test.Server.World.Database.Run(records => records.All<HeardCommand>());
        // The orders must come back complete and in the order they were heard, from either form of
        // the file.
        Assert.Equal(["start", "set_ai"], orders.Select(order => (string?)order.Command["command_type"]));
        // Comes back with the old id and does not subscribe again, so the channel has a listener
        // only if the subscription itself outlasted the restart. A timeout of 0 asks for an answer
        // at once instead of one held back until there is news.
        using (var again = await TestListener.Open(test.Server.Address))
        {
            again.ClientId = ear;
            await again.Ask("/meta/connect", new { advice = new { timeout = 0 } });
            Assert.True(test.Server.Channels.HasListeners(channel));
        }
        Assert.NotNull((await host.WaitForEnd(test))["won"]);
    }

    /// <summary>
    /// The battle has already been advanced to two seconds after its start when the clock falls
    /// back an hour, so the next order comes at a time before that. It must be taken all the same
    /// and the battle must reach its end, whether the server kept running or had to read the battle
    /// from the file.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_clock_that_is_set_back_holds_no_battle_up(bool isRestarted)
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn();
        var start = await Fight(test, host);
        test.Time.Advance(2);
        await test.Server.World.Hall.Advance();
        test.Time.Advance(-3600);
        if (isRestarted)
            await test.Restart();
        using (var listener = await TestListener.Greet(test.Server.Address))
            Assert.True(await listener.Order(host, start, "set_ai"));
        Assert.NotNull((await host.WaitForEnd(test))["won"]);
    }

    [Fact]
    public async Task No_battle_is_fought_while_the_machine_sleeps()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn();
        await Fight(test, host);
        // Sleep differs from Advance: the eight hours pass on the clock without counting as time
        // played. The refusal says "not yet", and the battle ends only after WaitForEnd has let it
        // run.
        test.Time.Sleep(8 * 3600);
        await test.Server.World.Hall.Advance();
        Assert.Contains("まだ", await host.Refused("battles/finish", new { event_code = (string?)null, rival_rank = -1 }));
        Assert.NotNull((await host.WaitForEnd(test))["won"]);
    }

    /// <summary>As long as the file takes nothing, nobody is told of an end that may be lost.</summary>
    [Fact]
    public async Task A_battle_that_ends_while_the_disk_is_full_is_counted_when_there_is_room_again()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn();
        await Open(host);
        var start = await host.BeginRaid(Raid);
        // This record is the switch for the trigger below, which stops updates of hall_battle only
        // while full_disk holds a row. Removing the record makes room again without another change
        // to the file.
        await test.Server.World.Database.Run(records => records.Add(new FullDisk()));
        await test.Stop();
        Change(
            Path.Combine(test.Folder, "library.db"),
            """
            CREATE TRIGGER no_room BEFORE UPDATE ON hall_battle WHEN EXISTS (SELECT 1 FROM full_disk)
            BEGIN SELECT RAISE(ABORT, 'database or disk is full'); END
            """
        );
        await test.Restart();
        using (var listener = await TestListener.Greet(test.Server.Address))
            Assert.True(await listener.Order(host, start, "start", new { speed2x = false }));
        // Thirty minutes are played minute by minute. The finish is still refused afterwards,
        // because the end could not be written.
        for (var minute = 0; minute < 30; minute++)
        {
            test.Time.Advance(60);
            await test.Server.World.Hall.Advance();
        }
        Assert.Contains("まだ", await host.Refused("battles/finish", new { event_code = (string?)null, rival_rank = -1 }));

        await test.Server.World.Database.Run(static records => records.Remove(records.All<FullDisk>().Single()));
        // A single step after there is room must be enough to write the end, so the finish is
        // posted directly and not through WaitForEnd.
        await test.Server.World.Hall.Advance();
        Assert.NotNull((await host.Post("battles/finish", new { event_code = (string?)null, rival_rank = -1 }))["won"]);
    }

    /// <summary>While there is one, battles can't be written.</summary>
    private sealed class FullDisk : LocalServer.Storage.Record;

    private static void Change(string file, string text)
    {
        // Without pooling the file is let go as soon as the connection is disposed, so the server
        // can open it again undisturbed.
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = text;
        command.ExecuteNonQuery();
    }

    /// <summary>As the fifth kind of file had them.</summary>
    private static void KeepOrdersInOneRecord(string file) =>
        Change(
            file,
            """
            CREATE TABLE hall_commands (id INTEGER PRIMARY KEY AUTOINCREMENT, player_id INTEGER NOT NULL, key TEXT UNIQUE, record TEXT NOT NULL);
            CREATE INDEX hall_commands_of_player ON hall_commands (player_id);
            INSERT INTO hall_commands (player_id, key, record)
                SELECT 0, record ->> '$.battle_id', json_object('battle_id', record -> '$.battle_id', 'commands',
                    json_group_array(json_object('at', record -> '$.at', 'command', record -> '$.command')))
                FROM heard_command;
            DROP TABLE heard_command;
            PRAGMA user_version=5;
            """
        );

    [Fact]
    public async Task Nobody_orders_for_another_and_nobody_wins_by_a_word()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var stranger = await test.LogIn("stranger");
        await Open(host);
        var start = await host.BeginRaid(Raid);
        using var listener = await TestListener.Greet(test.Server.Address);
        // Even the host, who may order other things in this battle, can't have it won by an order.
        Assert.False(await listener.Order(host, start, "force_win"));
        Assert.False(await listener.Order(stranger, start, "start", new { speed2x = false }));
        // Names the host as player but carries the client id of the stranger. The two must belong
        // together for an order to be taken.
        var forged = new
        {
            data = new
            {
                player_id = host.PlayerId,
                client_id = stranger.ClientId,
                command_type = "set_ai",
            },
        };
        // However often he tries, he uses up nothing of what the host may order.
        for (var times = 0; times < 1100; times++)
            Assert.False((bool)(await listener.Ask(start.CommandChannel(), forged))["successful"]!);
        // After 1100 refusals in his name the host's own order still goes through, so refused
        // orders are not set against the number he may give.
        Assert.True(await listener.Order(host, start, "start", new { speed2x = false }));
    }

    [Fact]
    public async Task A_room_is_for_those_who_may_enter()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn("host");
        using var guest = await test.LogIn("guest");
        var room = await Open(host);
        // Five refusals, each for another reason: a second room for the same host, joining one's
        // own room, a room that does not exist, units that belong to someone else, and a raid
        // started without a room.
        await host.Refused("matchings", Order(host));
        await host.Refused($"matchings/{room["id"]}/join", new { unit_ids = host.Party });
        await guest.Refused("matchings/999999/join", new { unit_ids = guest.Party });
        await guest.Refused($"matchings/{room["id"]}/join", new { unit_ids = host.Party });
        await guest.Refused(
            "battles/start",
            new
            {
                code = Raid,
                party_kind = int.Parse(Raid),
                unit_ids = guest.Party,
            }
        );
        await host.Post("matchings/quit");
        // Rooms end with their host: the guest now sends units of his own and is still refused,
        // because the host has quit.
        await guest.Refused($"matchings/{room["id"]}/join", new { unit_ids = guest.Party });
    }

    /// <summary>Residents host raids all night long.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public async Task Only_players_come_back_for_what_others_win(bool isHostedByResident, bool isKept)
    {
        await using var test = await TestServer.Start();
        await Call.Act(test.Server.World, call =>
        {
            // The records are written directly, with no more in them than PutAside needs. The
            // player's battle points to the hall's through HallId, and who hosted that one decides
            // the answer: true if it was a player, false if it was a resident.
            var hall = call.Records.Add(
                new HallBattle
                {
                    Snapshot = new JObject { ["battle"] = new JObject { ["id"] = 1 } },
                    Seed = 1,
                    QuestKind = 1,
                    StartedAt = 1,
                    Entry = [],
                    HostIsResident = isHostedByResident,
                }
            );
            var own = call.Records.Add(
                new StoredBattle
                {
                    PlayerId = 7,
                    OwnerId = 7,
                    Code = Raid,
                    PartyKind = (PartyKind)int.Parse(Raid),
                    HallId = hall.Id,
                }
            );
            Assert.Equal(isKept, own.PutAside(call));
        });
    }

    /// <summary>Whoever fights alone stops the battle while a special skill is shown.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_raid_goes_on_though_its_only_player_has_left_while_it_stood_still(bool isComingBack)
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn();
        await Open(host);
        var start = await host.BeginRaid(Raid);
        using (var listener = await TestListener.Greet(test.Server.Address))
        {
            Assert.True(await listener.Order(host, start, "start", new { speed2x = false }));
            // The pause must be in force when the listener goes, so that nobody is left to lift
            // it. Restarting then shows that the pause is kept with the battle.
            Assert.True(await listener.Order(host, start, "pause", new { pause = true }));
        }
        await test.Restart();
        test.Time.Advance(900);
        // Fifteen minutes have gone by, yet the battle has not ended, because it still stands
        // still.
        Assert.False((bool)(await host.LogIn("device"))["left_raid_has_ended"]!);

        // Coming back and giving up must both set the battle going again. Otherwise it would stay
        // paused and have no report.
        if (isComingBack)
            await host.Get("battles/rejoin");
        else
            await host.Post("battles/surrender");

        Assert.NotNull(await Ended());

        // Lets up to 15 × 60 = 900 seconds be played and then looks for a battle with a report;
        // null means that none has ended.
        async Task<HallBattle?> Ended()
        {
            for (var minutes = 0; minutes < 15; minutes++)
            {
                test.Time.Advance(60);
                await test.Server.World.Hall.Advance();
            }
            return await test.Server.World.Database.Run(static records =>
                records.All<HallBattle>().Find(static battle => battle.Report is not null)
            );
        }
    }

    /// <summary>There is no way back into it, and it would be played again from its beginning with each start.</summary>
    [Fact]
    public async Task A_battle_that_was_left_while_it_stood_still_is_forgotten_with_the_next()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var order = new
        {
            code = "code_quest_damage_0001",
            party_kind = (int)PartyKind.DamageRace,
            unit_ids = client.Party,
        };
        // Leaves one battle and two orders behind, "start" and "pause". Starting the next battle
        // must remove all three, so one battle and no orders remain: (1, 0).
        var start = await client.Post("battles/start", order);
        using (var listener = await TestListener.Greet(test.Server.Address))
        {
            Assert.True(await listener.Order(client, start, "start", new { speed2x = false }));
            Assert.True(await listener.Order(client, start, "pause", new { pause = true }));
        }
        await client.Post("battles/start", order);

        // Counting after a restart shows what the file holds, and that the forgotten battle does
        // not come back from it.
        await test.Restart();

        Assert.Equal(
            (1, 0),
            await test.Server.World.Database.Run(static records => (records.All<HallBattle>().Count, records.All<HeardCommand>().Count))
        );
    }

    /// <summary>
    /// Takes a name from the masters, since only a stamp that is known there is sure to be
    /// accepted.
    /// </summary>
    private static string Stamp(TestServer test) => test.Server.World.Masters.All("stamp_masters").First().Text("name");

    private static Task<JObject> Open(TestClient host) => host.Post("matchings", Order(host));

    /// <returns>What the server has told of the battle, which runs now.</returns>
    private static async Task<JObject> Fight(TestServer test, TestClient host)
    {
        // Room, raid and "start" have to come in this order. The listener is closed on return, and
        // the battle runs on without it.
        await Open(host);
        var start = await host.BeginRaid(Raid);
        using var listener = await TestListener.Greet(test.Server.Address);
        Assert.True(await listener.Order(host, start, "start", new { speed2x = false }));
        return start;
    }

    private static object Order(TestClient client) =>
        new
        {
            code = Quest,
            unit_ids = client.Party,
            comment = "初めてです",
        };

    private static object Ready(TestClient client) =>
        new
        {
            ready = true,
            party_kind = Raid,
            unit_ids = client.Party,
            leaders = new[] { new { leader_index = 0, selected_passive_ability_code = "" } },
        };

    /// <summary>
    /// Gives the next command on the channel but passes over "update_member", which may come
    /// between the others and would upset the order that the tests expect.
    /// </summary>
    private static async Task<string?> Heard(TestListener listener, string channel)
    {
        while (true)
            if ((string?)(await listener.Delivery(channel))["data"]!["command_type"] is { } command and not "update_member")
                return command;
    }
}
