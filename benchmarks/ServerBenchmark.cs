using System.Diagnostics;
using System.Net.Http.Json;
using System.Text.Json.Nodes;
using LocalServer;

namespace Benchmarks;

/// <summary>How fast the server answers what players ask in an evening: many looks, some changes, now and then a battle.</summary>
public sealed class ServerBenchmark : IBenchmark
{
    private const int Players = 8;
    private static readonly TimeSpan _time = TimeSpan.FromSeconds(5);

    public string Name => "server";

    public IEnumerable<Figure> Measure(string[] arguments)
    {
        var times = Play().GetAwaiter().GetResult();
        times.Sort();
        yield return new("server-requests", times.Count / _time.TotalSeconds, "1/s");
        yield return new("server-delay-median", times[times.Count / 2], "ms");
        yield return new("server-delay-99th", times[times.Count * 99 / 100], "ms");
    }

    private static async Task<List<double>> Play()
    {
        var folder = Directory.CreateTempSubdirectory("library").FullName;
        try
        {
            await using var server = await GameServer.Start(new ServerSettings { DataFolder = folder, Player = ReadyPlayer.Advanced });
            using var end = new CancellationTokenSource(_time);
            var evenings = Enumerable.Range(0, Players).Select(number => Evening(server.Address, $"player {number}", end.Token));
            return [.. (await Task.WhenAll(evenings)).SelectMany(times => times)];
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static async Task<List<double>> Evening(string address, string device, CancellationToken end)
    {
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(address + "/api/") };
        var times = new List<double>();
        JsonNode? state = null;
        state = await Ask("users/login", new JsonObject { ["uuid"] = device, ["register"] = "True" });
        var units = state["units"]!.AsArray().Take(4).Select(unit => (int)unit!["id"]!).ToArray();
        var weapon = state["player"]!["weapons"]![0]!["id"];
        times.Clear();
        while (!end.IsCancellationRequested)
        {
            foreach (
                var look in (string[])
                    ["messages", "present_boxes", "mini_icons/home_icons", "inventories", "unit_trades", "towers/spiral_towers"]
            )
                await Ask(look);
            await Ask("parties/set_parties", Party(units));
            await Ask($"weapons/{weapon}/favorite", []);
            await Ask($"units/{units[0]}/favorite", []);
            await Ask(
                "messages",
                new JsonObject
                {
                    ["message"] = new JsonObject { ["content"] = "こんばんは", ["kind"] = 7 },
                }
            );
            await Ask("battles/start", Battle(units));
            await Ask("battles/surrender", []);
        }
        return times;

        async Task<JsonNode> Ask(string path, JsonObject? body = null)
        {
            var before = Stopwatch.GetTimestamp();
            using var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, path + ".json");
            request.Headers.Add("Request-Id", Guid.NewGuid().ToString());
            if (body is not null)
            {
                foreach (var proof in (string[])["client_id", "authenticity_token"])
                    body[proof] = state?[proof]?.DeepClone();
                request.Content = JsonContent.Create(body);
            }
            using var response = await http.SendAsync(request, CancellationToken.None);
            var reply = await response.Content.ReadFromJsonAsync<JsonNode>(CancellationToken.None);
            times.Add(Stopwatch.GetElapsedTime(before).TotalMilliseconds);
            // Whoever fights all evening runs out of food: to be refused that is an answer too.
            return response.Headers.GetValues("App-Status").Single() is "0" or "1"
                ? reply!
                : throw new InvalidOperationException($"{path} was not answered");
        }
    }

    private static JsonObject Party(int[] units) =>
        new()
        {
            ["kind"] = 0,
            ["groups"] = new JsonArray([.. units.Select(id => (JsonNode)$"{id}")]),
            ["leaders"] = new JsonArray(new JsonObject { ["leader_index"] = 0 }),
        };

    private static JsonObject Battle(int[] units) =>
        new()
        {
            ["code"] = "code_quest_main_0101_40",
            ["party_kind"] = 0,
            ["unit_ids"] = new JsonArray([.. units.Select(id => (JsonNode)id)]),
        };
}
