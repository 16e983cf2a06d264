/*
 * Plays an evening of eight players against a server in this process and reports how many requests
 * it answers, how long they take and, on Linux, what they cost the thread named Database. Play
 * logs the visitors in, lets them warm the server up, measures them together for five seconds and
 * then measures one of them alone. Each Visitor repeats the same round of requests, and Ask sends
 * each of them and records an Answer. Measure turns the two lists of answers into figures.
 */
using System.Diagnostics;
using System.Net.Http.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using LocalServer;
using LocalServer.Players;
using LocalServer.Tests.Battles;
using Newtonsoft.Json.Linq;

namespace Benchmarks;

/// <summary>How fast the server answers what players ask in an evening: many looks, some changes, now and then a battle.</summary>
public sealed partial class ServerBenchmark : IBenchmark
{
    private const int Players = 8;

    /// <summary>What each kind of request costs the server can only be told while nobody else asks.</summary>
    private const int RoundsAlone = 100;

    private static readonly TimeSpan time = TimeSpan.FromSeconds(5);

    /// <summary>
    /// Path of the thread's schedstat file, looked up at the first reading and then kept. It
    /// contains the thread's id, so it is good only as long as that thread lives.
    /// </summary>
    private static string? database;

    public string Name => "server";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        var (answers, work, alone) = Play().GetAwaiter().GetResult();
        var times = answers.Select(static answer => answer.Milliseconds).Order().ToList();
        yield return new("server-requests", times.Count / time.TotalSeconds, "1/s");
        // Says more than the first on a machine that has other things to do: no more than fit into a second can be answered in it.
        if (OperatingSystem.IsLinux())
            yield return new("server-work-for-each", work.TotalMilliseconds / times.Count, "ms");
        yield return new("server-delay-median", times[times.Count / 2], "ms");
        // With 5000 answers this takes index 4950 of the sorted times.
        yield return new("server-delay-99th", times[times.Count * 99 / 100], "ms");
        yield return new("server-battle-start", MedianOf("post-battles-start"), "ms");
        yield return new("server-battle-finish", MedianOf("post-battles-finish"), "ms");
        // Uses the answers of the lone player only, as those of the crowd carry no work of their
        // own.
        if (OperatingSystem.IsLinux())
            foreach (var kind in alone.GroupBy(static answer => answer.Request).OrderBy(static kind => kind.Key, StringComparer.Ordinal))
                yield return new($"server-work-{kind.Key}", kind.Average(static answer => answer.Work.TotalMilliseconds), "ms");

        // The request must be spelled as Ask builds its kinds. An unknown one leaves an empty
        // list, and the index then throws.
        double MedianOf(string request)
        {
            var own = answers.Where(answer => answer.Request == request).Select(static answer => answer.Milliseconds).Order().ToList();
            return own[own.Count / 2];
        }
    }

    /// <returns>
    /// What was answered, how long the thread that answers everybody was at work, and what was answered when one player was there alone.
    /// </returns>
    private static async Task<(List<Answer> Answers, TimeSpan Work, List<Answer> Alone)> Play()
    {
        var folder = Directory.CreateTempSubdirectory("library").FullName;
        try
        {
            // Declared inside the try, so the server is disposed of before the finally block
            // deletes the folder that it works in.
            await using var server = await GameServer.Start(
                // An evening in seconds: nobody is told that he talks too fast, or has to wait for it.
                new ServerSettings
                {
                    DataFolder = folder,
                    Player = ReadyPlayer.Advanced,
                    MostTalk = int.MaxValue,
                    MostRequests = int.MaxValue,
                }
            );
            var visitors = await Task.WhenAll(Enumerable.Range(0, Players).Select(number => Visitor.Come(server, $"player {number}")));
            // In the first round the server's code is still being compiled.
            await Task.WhenAll(visitors.Select(static visitor => visitor.PlayRound()));
            // Drops the answers of the login and the warm-up round, which would otherwise count as
            // measured.
            foreach (var visitor in visitors)
                visitor.Answers.Clear();
            // Both readings are taken after the warm-up, so that its work is left out of the
            // difference below.
            var (start, before) = (Stopwatch.GetTimestamp(), WorkOfDatabase);
            await Task.WhenAll(
                visitors.Select(async visitor =>
                {
                    // The clock is looked at only between rounds: a round begun in time is played
                    // to its end, and so everybody plays whole rounds.
                    while (Stopwatch.GetElapsedTime(start) < time)
                        await visitor.PlayRound();
                })
            );
            var work = WorkOfDatabase - before;
            // The list must be copied here, because the first visitor's own answers are cleared
            // next and he goes on collecting.
            var answers = visitors.SelectMany(static visitor => visitor.Answers).ToList();
            var last = visitors[0];
            last.Answers.Clear();
            // From now on Ask reads the thread's work around each request. With several players
            // asking, the difference would include the work for others.
            last.IsAlone = true;
            for (var round = 0; round < RoundsAlone; round++)
                await last.PlayRound();
            return (answers, work, last.Answers);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>The processor time of the thread that answers everybody.</summary>
    private static TimeSpan WorkOfDatabase =>
        OperatingSystem.IsLinux()
            ? TimeSpan.FromMicroseconds(long.Parse(File.ReadAllText(database ??= TaskOf("Database")).Split(' ')[0]) / 1000.0)
            : default;

    /// <summary>
    /// Linux keeps a folder for each thread, with its name in comm. The first number in schedstat
    /// is its time on the processor in nanoseconds, hence the division by 1000 for microseconds.
    /// First throws if no thread has the name, so the server must be running by then.
    /// </summary>
    private static string TaskOf(string thread) =>
        Directory.GetDirectories("/proc/self/task").First(task => File.ReadAllText(task + "/comm").Trim() == thread) + "/schedstat";

    /// <param name="Request">Its kind: <c>post-battles-start</c>.</param>
    /// <param name="Work">What the thread that answers everybody has done for it; only told while nobody else asks.</param>
    private readonly record struct Answer(string Request, double Milliseconds, TimeSpan Work);

    /// <summary>
    /// Takes ids out of paths, so that requests for different things count as one kind:
    /// weapons/12/favorite becomes weapons/favorite.
    /// </summary>
    [GeneratedRegex("/[0-9]+")]
    private static partial Regex Numbers();

    /// <summary>
    /// One player with his own connection, login and simulated battle. Come is the way to get one,
    /// because a round needs the login and the units that it fetches. Requests of one visitor
    /// follow one another; only different visitors ask at the same time.
    /// </summary>
    private sealed class Visitor
    {
        /// <summary>Whoever runs out of food fights no more.</summary>
        private const int FoodForAllNight = 1_000_000;

        private readonly GameServer server;
        private readonly HttpClient http;
        private readonly SimulatedBattle battle;
        /// <summary>
        /// Null until the first answer has come, which Ask allows for, as the login itself goes
        /// through it.
        /// </summary>
        private JsonNode? login;
        private int[] units = [];

        private Visitor(GameServer server)
        {
            this.server = server;
            // The base address needs its last slash: without it, a relative path would replace
            // "api" instead of following it.
            http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(server.Address + "/api/") };
            battle = new SimulatedBattle(server.World.Masters);
        }

        public List<Answer> Answers { get; } = [];

        public bool IsAlone { get; set; }

        public static async Task<Visitor> Come(GameServer server, string device)
        {
            var visitor = new Visitor(server);
            var login = visitor.login = await visitor.Ask("users/login", new JsonObject { ["uuid"] = device, ["register"] = "True" });
            // At most four units are kept, and they make up both the party and the battle order.
            // PlayRound needs at least one.
            visitor.units = [.. login["units"]!.AsArray().Take(4).Select(static unit => (int)unit!["id"]!)];
            var playerId = (int)login["player"]!["id"]!;
            await server.World.Database.Run(records => records.Find<Player>(playerId)!.Ap = FoodForAllNight);
            return visitor;
        }

        /// <summary>
        /// Twelve requests: six looks, four changes, and the start and finish of a battle.
        /// </summary>
        public async Task PlayRound()
        {
            foreach (
                var look in (string[])
                    ["messages", "present_boxes", "mini_icons/home_icons", "inventories", "unit_trades", "towers/spiral_towers"]
            )
                await Ask(look);
            await Ask("parties/set_parties", Party());
            await Ask($"weapons/{login!["player"]!["weapons"]![0]!["id"]}/favorite", []);
            await Ask($"units/{units[0]}/favorite", []);
            await Ask(
                "messages",
                new JsonObject
                {
                    ["message"] = new JsonObject { ["content"] = "こんばんは", ["kind"] = 7 },
                }
            );
            await Fight();
        }

        private async Task Fight()
        {
            var start = JObject.Parse((await Ask("battles/start", Order()))["local_battle"]!.ToJsonString());
            // The seed is the number of answers so far, so battles differ within a run: after a
            // clearing, the first has seed 11 and the second 23.
            var battle = this.battle.Run(start, careful: true, seed: Answers.Count, salts: server.World.Tags.Salts);
            var report = JsonNode.Parse(battle.instance.report!.ToString());
            // The server gets the report that the simulation has made from its own start data, so
            // the battle must be run between the two requests.
            await Ask("battles/finish", new JsonObject { ["from_client"] = report, ["rival_rank"] = -1 });
        }

        private async Task<JsonNode> Ask(string path, JsonObject? body = null)
        {
            var (before, work) = (Stopwatch.GetTimestamp(), IsAlone ? WorkOfDatabase : default);
            using var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, path + ".json");
            request.Headers.Add("Request-Id", Guid.NewGuid().ToString());
            if (body is not null)
            {
                // A node can have only one parent, so the login's values are cloned into each
                // body. During the login itself both are null.
                foreach (var proof in (string[])["client_id", "authenticity_token"])
                    body[proof] = login?[proof]?.DeepClone();
                request.Content = JsonContent.Create(body);
            }
            using var response = await http.SendAsync(request);
            var reply = await response.Content.ReadFromJsonAsync<JsonNode>();
            // The names that the figures carry: a body makes it a post, ids go and slashes become
            // hyphens, so battles/start turns into post-battles-start.
            var kind = (body is null ? "get-" : "post-") + Numbers().Replace(path, "").Replace('/', '-');
            // The time includes reading and parsing the reply. It is recorded before the status is
            // checked, so a refused request is in the list too.
            Answers.Add(new(kind, Stopwatch.GetElapsedTime(before).TotalMilliseconds, IsAlone ? WorkOfDatabase - work : default));
            // Anything but a single App-Status of 0 throws, which ends the whole benchmark instead
            // of measuring refusals.
            return response.Headers.GetValues("App-Status").Single() == "0"
                ? reply!
                : throw new InvalidOperationException($"{path} was refused");
        }

        /// <summary>
        /// Ids go as text here, but as numbers in Order.
        /// </summary>
        private JsonObject Party() =>
            new()
            {
                ["kind"] = 0,
                ["groups"] = new JsonArray([.. units.Select(id => (JsonNode)$"{id}")]),
                ["leaders"] = new JsonArray(new JsonObject { ["leader_index"] = 0 }),
            };

        private JsonObject Order() =>
            new()
            {
                ["code"] = "code_quest_main_0101_40",
                ["party_kind"] = 0,
                ["unit_ids"] = new JsonArray([.. units.Select(id => (JsonNode)id)]),
            };
    }
}
