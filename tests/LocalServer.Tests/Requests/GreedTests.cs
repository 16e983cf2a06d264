/*
 * Checks that one client's excess costs that client alone: the database file, the kept records and
 * the residents' plans stay bounded, and others are still answered. Each test starts a server of
 * its own, lets a client repeat something, then measures records, plans or file size, or looks at
 * which answers are still pending. The tests move the server's clock with Time.Advance. Where a
 * request is expected to be held, they first let another client be answered, which gives the
 * server real time to betray itself, and then advance the clock until the held one comes. For the
 * sweep over the routes, ReadFields tells which fields a route reads and Wishes fills them.
 */
using LocalServer.Battles;
using LocalServer.Chat;
using LocalServer.Guilds;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Payments;
using LocalServer.Requests;
using LocalServer.Storage;
using LocalServer.Tests.Battles;
using LocalServer.Tests.Chat;
using LocalServer.Tests.Guilds;
using LocalServer.Tests.Realtime;
using Newtonsoft.Json.Linq;
using Rules.Formulas;
using Rules.Masters;

namespace LocalServer.Tests.Requests;

/// <summary>Whoever wants more than his share: he fills neither disk nor memory, and makes nobody wait but himself.</summary>
public class GreedTests
{
    /// <summary>
    /// Should stay a multiple of AtOnce, or the sweep sends more than this: 300 by tens is 30
    /// rounds. It must also stay far above the bounds that are asserted, such as 20 orders, or they
    /// prove nothing.
    /// </summary>
    private const int Times = 300;
    private const int AtOnce = 10;

    /// <summary>A new route is in it by itself.</summary>
    [Fact]
    [Trait("Seconds", "60")]
    public async Task Whatever_somebody_asks_for_again_and_again_the_file_hardly_grows_and_others_log_in_as_before()
    {
        // Lifts the limit on talk, so that what is said again and again counts towards the growth
        // too.
        await using var test = await TestServer.Start(mostTalk: int.MaxValue);
        using var other = await test.LogIn("other");
        using var greedy = await test.LogIn("greedy");
        // Both logins come first, so that what they store is already in the baseline. The left
        // side runs first: the server is stopped and started for the size, and the login is then
        // measured on the running one.
        var (size, looked) = (await SizeOfFile(), await LookedAtForLogin());
        var wishes = new Wishes(greedy.State, test.Server.World.Masters);
        // These two begin something new for whoever asks.
        var routes = test.Server.Routes.Names.Except(["POST users/login", "GET games/masters"]).ToList();
        // The first counts requests and gives each a name of its own; the second counts routes of
        // which at least one request was Done.
        var (sent, taken) = (0, 0);

        foreach (var route in routes)
        {
            // A route is named by method and path, so "POST users/login" splits into POST and
            // users/login.
            var (method, path) = (new HttpMethod(route.Split(' ')[0]), route.Split(' ')[1]);
            var fields = ReadFields.Of(path);
            var isTaken = false;
            for (var times = 0; times < Times; times += AtOnce)
            {
                // WhenAll starts the ten one after another, and Ask has chosen its values and its
                // number before it sends. So the shared Random and the counter are not used by two
                // at once, though the requests are under way together.
                var answers = await Task.WhenAll(Enumerable.Range(0, AtOnce).Select(_ => Ask()));
                isTaken |= Array.Exists(answers, static answer => answer.Status == AnswerStatus.Done);
            }
            taken += isTaken ? 1 : 0;
            // Asked before the clock moves, while whatever the 300 requests made the residents
            // plan is still waiting to be done.
            Assert.True(test.Server.World.Life.Planned < 50, $"The residents have too much to do after {route}");
            // What they do counts too.
            test.Time.Advance(15);
            await test.Server.World.Life.Live();

            // A fresh number each time keeps the server from answering with a reply that it has
            // kept for an earlier request. Padding it to 100 digits makes names that are stored
            // take up noticeable room.
            Task<TestAnswer> Ask() =>
                greedy.Send(
                    method,
                    path.Replace("{}", $"{wishes.Next(fields, "id")}"),
                    fields.Body(name => wishes.Next(fields, name)),
                    request: $"{++sent:D100}"
                );
        }

        // Where all is refused nothing can grow.
        Assert.True(taken > routes.Count / 2, $"Only {taken} of {routes.Count} requests were ever taken");
        // Half of Times is the margin: if a route left one record for each request and a login had
        // to read them, it would look at 300 more, not at most 150.
        Assert.InRange(await LookedAtForLogin(), 1, looked + Times / 2);
        // The million bytes are for all routes together, not for each of them.
        Assert.InRange(await SizeOfFile(), 1, size + 1_000_000);

        // Takes the database's count of records looked at before and after a login and returns the
        // difference. It holds only while nobody else asks for anything, so it must not run beside
        // the sweep.
        async Task<long> LookedAtForLogin()
        {
            var before = await test.Server.World.Database.Run(static records => records.Looked);
            await other.LogIn("other");
            return await test.Server.World.Database.Run(static records => records.Looked) - before;
        }

        // Stops the server so that the length is read while nothing writes to the file, then
        // starts it again, because the callers go on with the same clients.
        async Task<long> SizeOfFile()
        {
            await test.Stop();
            var size = new FileInfo(Path.Combine(test.Folder, "library.db")).Length;
            await test.Restart();
            return size;
        }
    }

    [Fact]
    public async Task Whoever_asks_too_fast_waits_is_not_refused_and_holds_up_nobody_else()
    {
        await using var test = await TestServer.Start(mostRequests: 50);
        using var greedy = await test.LogIn("greedy");
        using var other = await test.LogIn("other");
        await greedy.Post("players/home_tap");

        // Each of them on a line of its own.
        var asked = Enumerable.Range(0, 150).Select(_ => greedy.Ask("players/home_tap")).ToList();
        // Twenty answers to somebody else give the server real time in which it would also have
        // answered the greedy one. Without them the next check could pass just because nothing had
        // been worked on yet.
        for (var times = 0; times < 20; times++)
            await other.Post("players/home_tap");
        // The clock has stood still, so of 150 requests no more than the 50 allowed may be done.
        // How many of those have arrived depends on the machine, hence a range from zero.
        Assert.InRange(asked.Count(static answer => answer.IsCompleted), 0, 50);

        // Counts seconds of the test's clock, not real ones. The limit of 1000 turns an answer
        // that never comes into a failure instead of an endless loop.
        for (var seconds = 0; asked.Exists(static answer => !answer.IsCompleted); seconds++)
        {
            Assert.InRange(seconds, 0, 1000);
            test.Time.Advance(1);
            // A second lasts as long as the server takes for somebody else, however busy the machine is.
            await other.Post("players/home_tap");
        }
        // The late ones are Done as well: too many requests are delayed, not rejected.
        Assert.All(await Task.WhenAll(asked), static answer => Assert.Equal(AnswerStatus.Done, answer.Status));
    }

    /// <summary>It asks the records as all requests do.</summary>
    [Fact]
    public async Task The_counters_page_is_not_shown_any_faster()
    {
        await using var test = await TestServer.Start(mostRequests: 50);
        using var other = await test.LogIn("other");
        // This client does not log in, so the limit has to hold for somebody without a player too.
        using var greedy = new HttpClient(new SocketsHttpHandler { UseProxy = false, MaxConnectionsPerServer = 1 });
        var page = $"{test.Server.Address}/api/payment_shops/connect_to_sbps?payment_shop_code=x";
        for (var times = 0; times < 50; times++)
            await greedy.GetStringAsync(page);

        // The fifty before were awaited one by one and have used up what is allowed; this one is
        // kept as a task because awaiting it here, with the clock standing still, would not end.
        var last = greedy.GetStringAsync(page);
        for (var times = 0; times < 20; times++)
            await other.Post("players/home_tap");

        Assert.False(last.IsCompleted);
        test.Time.Advance(10);
        await last;
    }

    /// <summary>
    /// The allowance must belong to the player and not to the login: fifty requests use it up under
    /// the first login, and the second one must not begin with a full one.
    /// </summary>
    [Fact]
    public async Task Whoever_logs_in_again_is_no_faster_for_it()
    {
        await using var test = await TestServer.Start(mostRequests: 50);
        using var greedy = await test.LogIn("greedy");
        using var other = await test.LogIn("other");
        for (var times = 0; times < 50; times++)
            await greedy.Post("players/home_tap");

        using var again = await test.LogIn("greedy");
        var asked = Enumerable.Range(0, 10).Select(_ => again.Ask("players/home_tap")).ToList();
        for (var times = 0; times < 20; times++)
            await other.Post("players/home_tap");

        // One that is held is enough as proof, since a few of the ten may still get through.
        Assert.Contains(asked, static answer => !answer.IsCompleted);
        test.Time.Advance(10);
        Assert.All(await Task.WhenAll(asked), static answer => Assert.Equal(AnswerStatus.Done, answer.Status));
    }

    /// <summary>Each time all that he has still to say would stay in memory, and others would take him for present.</summary>
    [Fact]
    public async Task Whoever_waits_on_the_live_line_and_breaks_it_is_gone()
    {
        await using var test = await TestServer.Start(mostRequests: 50);
        using var other = await test.LogIn("other");
        using (var greedy = await TestListener.Greet(test.Server.Address))
        {
            await greedy.Subscribe("/chat/nobody");
            // One text with 50,000 empty messages, some 150,000 characters, gives the server far
            // more to go through than its limit lets it do at once. The line is closed right after
            // it, by the end of the using block.
            await greedy.SendText($"[{string.Join(',', Enumerable.Repeat("{}", 50_000))}]");
        }
        // The precondition of the loop below: the line is broken, but the server still counts its
        // listener. Were he gone already, the loop would end at once and prove nothing.
        Assert.True(test.Server.Channels.HasListeners("/chat/nobody"));

        // Each round gives the server a second of its clock and, through the other client's
        // request, real time to notice that the line is broken.
        for (var seconds = 0; test.Server.Channels.HasListeners("/chat/nobody"); seconds++)
        {
            Assert.InRange(seconds, 0, 2000);
            test.Time.Advance(1);
            await other.Post("players/home_tap");
        }
    }

    [Fact]
    public async Task Whoever_sends_too_fast_on_the_live_line_waits_too()
    {
        await using var test = await TestServer.Start(mostRequests: 50);
        using var greedy = await TestListener.Greet(test.Server.Address);
        for (var times = 1; times <= 100; times++)
            await greedy.Send("/meta/unsubscribe", new { subscription = "/chat/world" }, $"{times}");
        // The fortieth is under the limit of 50 and must come without the clock being moved, which
        // shows that the line is held up only beyond its allowance.
        await greedy.Reply("40");
        var last = greedy.Reply("100");
        // Others are answered as often meanwhile, each on his own line.
        for (var lines = 0; lines < 10; lines++)
        {
            // Ten lines with 40 subscriptions each are 400 answers, yet no line goes over 50. If
            // the limit were shared between lines, this would get stuck.
            using var other = await TestListener.Greet(test.Server.Address);
            for (var times = 0; times < 40; times++)
                await other.Subscribe("/chat/world");
        }
        Assert.False(last.IsCompleted);

        while (!last.IsCompleted)
        {
            // Here nobody else's request sets the pace, so the short delay lets the server work
            // between two seconds of the clock.
            test.Time.Advance(1);
            await Task.Delay(1);
        }
        Assert.True((bool)(await last)["successful"]!);
    }

    /// <summary>A request can claim any name for its login, also what the server calls somebody's live line.</summary>
    [Fact]
    public async Task Nobody_waits_for_what_others_ask_in_his_name()
    {
        await using var test = await TestServer.Start(mostRequests: 50);
        // Greeted before anybody else on this fresh server, so that it is the line that the cookie
        // below lays claim to.
        using var other = await TestListener.Greet(test.Server.Address);
        using var greedy = new TestClient(test.Server.Address) { Cookie = "library_card=line 1" };
        var asked = Enumerable.Range(0, 100).Select(_ => greedy.Ask("players/home_tap")).ToList();
        // Waits for twenty answers to be sure that the server is busy with the claimed name.
        // Waiting for all hundred would not end, since they exceed the 50 allowed and the clock
        // stands still.
        await Task.WhenAll(asked.Take(20));

        // If the requests under the claimed name were charged to this line, its own message would
        // now be held back and the test would not get past this point.
        Assert.True((bool)(await other.Subscribe("/chat/world"))["successful"]!);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task What_clients_call_their_requests_has_an_end(bool isLoggedIn)
    {
        await using var test = await TestServer.Start();
        using var client = isLoggedIn ? await test.LogIn() : new TestClient(test.Server.Address);
        var order = new { uuid = "device", register = "True" };
        // The same order is sent twice and only the length of its name differs, so the refusal can
        // come from nothing else. The limit lies somewhere between 100 and 30,000 characters.
        Assert.Equal(AnswerStatus.Refused, (await client.Ask("users/login", order, new string('x', 30_000))).Status);
        Assert.Equal(AnswerStatus.Done, (await client.Ask("users/login", order, new string('x', 100))).Status);
    }

    [Fact]
    public async Task What_clients_call_their_messages_has_an_end()
    {
        await using var test = await TestServer.Start();
        using var line = await TestListener.Greet(test.Server.Address);
        foreach (var name in (string[])["id", "channel", "subscription"])
        {
            // The last entry overwrites one of those above it, so each round has exactly one field
            // that is too long and the others as usual.
            await line.SendText(
                new JObject
                {
                    ["clientId"] = line.ClientId,
                    ["channel"] = "/meta/subscribe",
                    ["subscription"] = "/chat/world",
                    ["id"] = name,
                    [name] = new string('x', 50_000),
                }.ToString()
            );
            // The reply is found by the message's id, which in the first round is the long text
            // itself.
            Assert.False((bool)(await line.Reply(name == "id" ? new string('x', 50_000) : name))["successful"]!);
        }
        // The three refusals must not have cost the client its line.
        Assert.True((bool)(await line.Subscribe("/chat/world"))["successful"]!);
    }

    /// <summary>All orders are kept until it ends. Whoever has stopped it goes on with it the next day, or it goes on without him.</summary>
    [Fact]
    public async Task A_battle_that_stands_still_hears_no_orders_without_end_and_is_over_a_day_later()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var start = await client.Post(
            "battles/start",
            new
            {
                code = "code_quest_damage_0001",
                party_kind = (int)PartyKind.DamageRace,
                unit_ids = client.Party,
            }
        );
        // The line is closed after the pause, so nobody is left who could let the battle go on.
        using (var before = await TestListener.Greet(test.Server.Address))
        {
            Assert.True(await before.Order(client, start, "start", new { speed2x = false }));
            Assert.True(await before.Order(client, start, "pause", new { pause = true }));
        }
        // Writes the orders straight into the records instead of sending thousands. Start and
        // pause are already there as two, and the numbers 2 to 4999 add 4998 copies of the last,
        // which makes 5000.
        await test.Server.World.Database.Run(static records =>
        {
            var last = records.All<HeardCommand>()[^1];
            for (var number = 2; number < 5000; number++)
                records.Add(
                    new HeardCommand
                    {
                        BattleId = last.BattleId,
                        Number = number,
                        At = last.At,
                        Command = last.Command,
                    }
                );
        });
        // The server that is running knows nothing of the records added behind its back; one that
        // starts again has to read them.
        await test.Restart();
        using var listener = await TestListener.Greet(test.Server.Address);
        // The orders are still answered with success, but the count below shows that none of the
        // ten was recorded.
        for (var times = 0; times < 10; times++)
            Assert.True(await listener.Order(client, start, "pause", new { pause = true }));
        Assert.Equal(5000, await Count<HeardCommand>(test));

        // Eleven hours are not yet enough to end the battle; with the thirteen below it has stood
        // still for 24.
        test.Time.Advance(11 * 3600);
        await test.Server.World.Hall.Advance();
        Assert.Null(await Report());
        test.Time.Advance(13 * 3600);
        await test.Server.World.Hall.Advance();
        Assert.NotNull(await Report());
        Assert.Equal(0, await Count<HeardCommand>(test));

        // Single also demands that there is no other battle in the records.
        Task<object?> Report() => test.Server.World.Database.Run(static records => (object?)records.All<HallBattle>().Single().Report);
    }

    [Fact]
    public async Task What_was_ordered_and_given_up_is_forgotten()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Gives the player an age of about thirty years before he buys anything.
        await test.Act(client, static call => (call.Player.AgeYaer, call.Player.AgeMonths) = (call.Now.Year - 30, 1));
        for (var times = 0; times < Times; times++)
        {
            await client.Post("store/buy", new { product_id = "code_payment_shop_orb_1", later = true });
            await client.Post("receipt_verifications/brimwell_purchase_cancel");
        }
        // At least one must be left, or it would not be shown that orders are recorded at all; 300
        // were given up, so 20 means that old ones go.
        Assert.InRange(await Count<StoreOrder>(test), 1, 20);
    }

    [Fact]
    public async Task Alliances_that_were_founded_and_dissolved_are_forgotten()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // There are alliances before the test founds any, so the bound below is relative to them.
        var before = await Count<Guild>(test);
        for (var times = 0; times < Times; times++)
        {
            var id = (int)(await GuildTests.Found(client, "ひと晩の会"))["id"]!;
            // Every tenth alliance gets a message, thirty in all, so that there is something to be
            // deleted along with it.
            if (times % 10 == 0)
                await client.Say(ChatChannel.Guild, "もう解散です");
            test.Time.Advance(1);
            await client.Post($"guilds/{id}/deactivate");
            // Lists may still name the last ones.
            Assert.False((bool)(await client.Get($"guilds/{id}"))["active"]!);
        }
        Assert.InRange(await Count<Guild>(test), before, before + 20);
        // Counts what was said in any alliance, so the messages must be gone even where the
        // alliance itself is still kept for a while.
        Assert.Equal(
            0,
            await test.Server.World.Database.Run(static records => records.All<Message>().Count(static said => said.GuildId > 0))
        );
    }

    [Fact]
    public async Task Whoever_goes_in_and_out_of_an_alliance_is_greeted_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // In the evening most of them are up.
        test.Time.Advance(9 * 3600);
        // Single makes the test fail here if the name does not lead to exactly one alliance.
        var id = (int)(await client.List("guilds/search?name=二度寝&display_id=")).Single()["id"]!;
        for (var times = 0; times < 150; times++)
        {
            await client.Post($"guilds/{id}/join");
            // Looked at right after joining, before Live carries out what is due: 150 visits must
            // not pile up greetings that are still to come.
            Assert.InRange(test.Server.World.Life.Planned, 0, 10);
            test.Time.Advance(12);
            await test.Server.World.Life.Live();
            await client.Post($"guilds/{id}/quit");
        }
        // Exactly one: none would mean that the residents do not greet at all, and more that
        // coming back earns another greeting.
        Assert.Equal(1, await test.Server.World.Database.Run(records => records.All<Message>().Count(said => said.GuildId == id)));
    }

    [Theory]
    [InlineData("party_preset/register_party")]
    [InlineData("parties/set_parties")]
    public async Task Parties_are_kept_for_kinds_of_battles_that_there_are(string path)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Runs through the kinds 0 to 299, most of which no battle has. The answers are not looked
        // at, because refusals are expected among them; the one body carries the fields of both
        // routes.
        for (var kind = 0; kind < Times; kind++)
            await client.Ask(
                path,
                new
                {
                    kind,
                    groups = client.Party,
                    leaders = (object[])[new { leader_index = 0 }],
                    preset_kind = kind,
                    party_preset_id = 0,
                    unit_ids = client.Party,
                    leader_indexes = Array.Empty<object>(),
                }
            );
        // Adds up both kinds of records, so the same bounds serve either route. Fewer than five
        // would mean that real kinds are turned away too.
        Assert.InRange(
            await Count<Preset>(test) + await test.Server.World.Database.Run(records => records.Of<StoredParty>(client.PlayerId).Count),
            5,
            30
        );
    }

    /// <summary>Each sign of life gives the residents in the room their turn, in which they plan what they do next.</summary>
    [Fact]
    public async Task Guests_of_a_room_do_not_act_more_often_because_its_host_asks_more_often()
    {
        await using var test = await TestServer.Start();
        using var host = await test.LogIn();
        await host.Post("matchings", new { code = "code_quest_raid_0003", unit_ids = host.Party });
        test.Time.Advance(12);
        await test.Server.World.Life.Live();
        for (var times = 0; times < Times; times++)
            await host.Post("matchings/poll");
        // The clock has not moved during the 300 polls, so they may add hardly any plans. At least
        // one shows that there are residents who plan.
        Assert.InRange(test.Server.World.Life.Planned, 1, 10);
    }

    /// <summary>
    /// Counts the records of all players. The full name is needed because Xunit has a Record as
    /// well.
    /// </summary>
    private static Task<int> Count<T>(TestServer test)
        where T : LocalServer.Storage.Record => test.Server.World.Database.Run(static records => records.All<T>().Count);

    /// <summary>Values that a request may well take: what the player has seen, what rows say, small numbers and long texts.</summary>
    private sealed class Wishes(JObject seen, MasterRows masters)
    {
        private static readonly string[] lists =
        [
            .. Directory
                .EnumerateFiles(Path.Combine(GameFolder.Content, "master"), "*_masters.json")
                .Select(static file => Path.GetFileNameWithoutExtension(file)),
        ];

        /// <summary>
        /// The fixed seed gives the same series of choices in each run, so a failure can be
        /// repeated.
        /// </summary>
        private readonly Random chance = new(1);

        /// <summary>
        /// Gathers the values at any depth of the state under their field names and leaves out
        /// nulls. It is made once, so what the player receives later is not in it.
        /// </summary>
        private readonly ILookup<string, JToken> known = seen.Descendants()
            .OfType<JProperty>()
            .Where(static field => field.Value is JValue { Value: not null })
            .ToLookup(static field => field.Name, static field => field.Value);

        /// <summary>
        /// The first case that fits wins, so a flag is never given a seen value or a code. Numbers
        /// are below 1, 2, 4, 8, 16 or 32, which makes small ones more frequent; texts have a
        /// length from 1 to 1024, in powers of two.
        /// </summary>
        public JToken Next(ReadFields fields, string name) =>
            fields.Is(name, "Flag") ? chance.Next(2) == 0
            : chance.Next(2) == 0 && known.Contains(name) ? One([.. known[name]])
            : (name.EndsWith("code") || name.EndsWith("codes")) && CodeFor(name) is { Length: > 0 } code ? code
            : fields.Is(name, "Number", "Count", "Numbers") ? chance.Next(1 << chance.Next(6))
            : new string('あ', 1 << chance.Next(11));

        /// <summary>
        /// Takes the first list whose name without "masters" begins the field's name, so x_masters
        /// serves x_code, and otherwise any list. A row without a code gives an empty text, at
        /// which Next goes on to its later cases.
        /// </summary>
        private string CodeFor(string name)
        {
            var list = Array.Find(lists, list => name.StartsWith(list[..^"masters".Length])) ?? One(lists);
            return One(masters.All(list)) is var row && row.Has("code") ? row.Text("code") : "";
        }

        /// <summary>
        /// The list must not be empty: Next(0) gives 0, and there is no element at 0.
        /// </summary>
        private T One<T>(IReadOnlyList<T> of) => of[chance.Next(of.Count)];
    }
}
