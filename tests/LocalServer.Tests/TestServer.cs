using System.Text;
using Engine;
using LocalServer.Players;
using LocalServer.Requests;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests;

/// <summary>A server of its own for one test, in an empty folder, with a clock that stands until the test moves it.</summary>
public sealed class TestServer : IAsyncDisposable
{
    /// <summary>
    /// Ends a test that would hang for ever. It is no measure of anything: a busy machine takes a minute for what is done at once elsewhere.
    /// </summary>
    public static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(5);

    private readonly string _folder = Directory.CreateTempSubdirectory("library").FullName;

    private readonly HeldPort _port = new();
    private bool _isStopped;

    /// <summary>Other tests compute for seconds, and a busy machine gives the servers beside them hardly any further threads.</summary>
    static TestServer() => ThreadPool.SetMinThreads(64, 64);

    private TestServer() { }

    public ManualTime Time { get; } = new();

    public GameServer Server { get; private set; } = null!;

    public static async Task<TestServer> Start(
        ReadyPlayer player = ReadyPlayer.Advanced,
        bool battlesOnServer = false,
        bool letsDevelopersIn = false
    )
    {
        var test = new TestServer();
        test.Settings = new ServerSettings
        {
            DataFolder = test._folder,
            Port = test._port.Number,
            Player = player,
            Time = test.Time,
            Seed = 1,
            BattlesOnServer = battlesOnServer,
            LetsDevelopersIn = letsDevelopersIn,
        };
        test.Server = await GameServer.Start(test.Settings);
        return test;
    }

    private ServerSettings Settings { get; set; } = null!;

    /// <summary>Where it keeps everything.</summary>
    public string Folder => _folder;

    /// <summary>Ends it, so that its files can be touched.</summary>
    public async Task Stop()
    {
        if (!_isStopped)
            await Server.DisposeAsync();
        _isStopped = true;
    }

    /// <summary>Stops it and starts it again on the same port, as the game does when it has died.</summary>
    public async Task Restart()
    {
        await Stop();
        Server = await GameServer.Start(Settings);
        _isStopped = false;
    }

    /// <summary>A client that has logged in.</summary>
    public async Task<TestClient> LogIn(string device = "device")
    {
        var client = new TestClient(Server.Address);
        await client.LogIn(device);
        return client;
    }

    /// <summary>Does what no request does, in the client's place.</summary>
    public Task Act(TestClient client, Action<Call> action) => Call.Act(Server.World, call =>
        {
            call.Become(call.Records.Find<Player>(client.PlayerId)!);
            action(call);
        });

    public async Task<T> Act<T>(TestClient client, Func<Call, T> look)
    {
        T seen = default!;
        await Act(client, call =>
        {
            seen = look(call);
        });
        return seen;
    }

    public async ValueTask DisposeAsync()
    {
        await Stop();
        _port.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}

/// <summary>Asks the server as the game's client does: the cookie, the client's id and its token go with everything.</summary>
public sealed class TestClient(string address) : IDisposable
{
    private readonly HttpClient _http = new(new SocketsHttpHandler { UseCookies = false, UseProxy = false })
    {
        BaseAddress = new Uri(address),
        Timeout = TestServer.LongestWait,
    };

    public string? Cookie { get; set; }

    public string? ClientId { get; set; }

    public string? AuthenticityToken { get; set; }

    /// <summary>What the last login told.</summary>
    public JObject State { get; private set; } = [];

    public JToken Player => State["player"]!;

    public int PlayerId => (int)Player["id"]!;

    public async Task<JObject> LogIn(string device)
    {
        var reply = await Post("users/login", new { uuid = device, register = "True" });
        State = reply;
        ClientId = (string?)reply["client_id"];
        AuthenticityToken = (string?)reply["authenticity_token"];
        return reply;
    }

    public async Task<JObject> Get(string path) => (JObject)(await Send(HttpMethod.Get, path)).Expect();

    public async Task<JArray> List(string path) => (JArray)(await Send(HttpMethod.Get, path)).Expect();

    public async Task<JObject> Post(string path, object? body = null) => (JObject)(await Ask(path, body)).Expect();

    /// <summary>The text with which a request is refused.</summary>
    public async Task<string> Refused(string path, object? body = null)
    {
        var answer = await Ask(path, body);
        Assert.Equal(Status.Refused, answer.Status);
        return answer.Message;
    }

    /// <param name="request">The name of the request, when it is sent again.</param>
    public Task<TestAnswer> Ask(string path, object? body = null, string? request = null) =>
        Send(HttpMethod.Post, path, JObject.FromObject(body ?? new { }), request);

    public async Task<TestAnswer> Send(
        HttpMethod method,
        string path,
        JObject? body = null,
        string? request = null,
        CancellationToken patience = default
    )
    {
        using var message = new HttpRequestMessage(method, "/api/" + path);
        message.Headers.TryAddWithoutValidation("Request-Id", request ?? Guid.NewGuid().ToString());
        if (Cookie is not null)
            message.Headers.TryAddWithoutValidation("Cookie", Cookie);
        if (body is not null)
        {
            body["client_id"] ??= ClientId;
            body["authenticity_token"] ??= AuthenticityToken;
            message.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body.ToString(Formatting.None)));
            message.Content.Headers.TryAddWithoutValidation("Content-Type", "application/json; charaset=UTF-8");
        }
        using var response = await _http.SendAsync(message, patience);
        if (response.Headers.TryGetValues("Set-Cookie", out var cookies))
            Cookie = cookies.Single().Split("; path=")[0];
        return new TestAnswer(
            response.Headers.TryGetValues("App-Status", out var status) ? (Status)int.Parse(status.Single()) : null,
            response.Headers.TryGetValues("App-Message", out var text)
                ? Encoding.UTF8.GetString(Convert.FromBase64String(text.Single()))
                : "",
            await response.Content.ReadAsStringAsync(),
            (int)response.StatusCode
        );
    }

    public void Dispose() => _http.Dispose();
}

/// <param name="Status">None when the answer does not say.</param>
public sealed record TestAnswer(Status? Status, string Message, string Body, int HttpStatus)
{
    public JToken Expect()
    {
        Assert.True(Status == LocalServer.Requests.Status.Done, $"{HttpStatus} {Status}: {Message}");
        using var reader = new JsonTextReader(new StringReader(Body)) { DateParseHandling = DateParseHandling.None };
        return JToken.ReadFrom(reader);
    }
}
