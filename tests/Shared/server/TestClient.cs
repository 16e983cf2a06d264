/*
 * Sends requests to the server under test and keeps the session between them. LogIn comes first,
 * since it fills State, ClientId and AuthenticityToken, on which Player, Party and later requests
 * depend. Every request ends in Send, which adds these values, takes over a new cookie and wraps
 * the answer in a TestAnswer. Get, List and Post then unwrap it with Expect, which throws unless
 * the status is Done, while Ask and Send hand it over unjudged.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Rules.Protocol;

namespace LocalServer.Tests;

/// <summary>Asks the server as the game's client does: the cookie, the client's id and its token go with everything.</summary>
public sealed class TestClient(string address) : IDisposable
{
    /// <summary>
    /// The handler keeps no cookies of its own, so the Cookie property alone decides which one is
    /// sent.
    /// </summary>
    private readonly HttpClient http = new(new SocketsHttpHandler { UseCookies = false, UseProxy = false })
    {
        BaseAddress = new Uri(address),
        Timeout = TestServer.LongestWait,
    };

    public string? Cookie { get; set; }

    public string? ClientId { get; set; }

    public string? AuthenticityToken { get; set; }

    /// <summary>What the last login told.</summary>
    public JObject State { get; private set; } = [];

    /// <summary>
    /// Before the first login State is empty and this is null, so PlayerId would throw.
    /// </summary>
    public JToken Player => State["player"]!;

    public int PlayerId => (int)Player["id"]!;

    /// <summary>His first four fighters, who go wherever a test sends a party.</summary>
    public int[] Party => [.. State["units"]!.Take(4).Select(static unit => (int)unit["id"]!)];

    public async Task<JObject> LogIn(string device)
    {
        var reply = await Post("users/login", new { uuid = device, register = "True" });
        // Reached only after a successful login, since Post throws otherwise; a failed one leaves
        // the earlier state in place.
        State = reply;
        ClientId = (string?)reply["client_id"];
        AuthenticityToken = (string?)reply["authenticity_token"];
        return reply;
    }

    /// <summary>
    /// The cast demands an object as the answer; for an array there is List.
    /// </summary>
    public async Task<JObject> Get(string path) => (JObject)(await Send(HttpMethod.Get, path)).Expect();

    public async Task<JArray> List(string path) => (JArray)(await Send(HttpMethod.Get, path)).Expect();

    public async Task<JObject> Post(string path, object? body = null) => (JObject)(await Ask(path, body)).Expect();

    /// <summary>The text with which a request is refused.</summary>
    public async Task<string> Refused(string path, object? body = null)
    {
        var answer = await Ask(path, body);
        return answer.Status == AnswerStatus.Refused ? answer.Message : throw new InvalidOperationException($"{path} was not refused");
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
        // Each request gets a name of its own unless the caller passes one, which is how a test
        // sends the same request twice.
        message.Headers.TryAddWithoutValidation("Request-Id", request ?? Guid.NewGuid().ToString());
        if (Cookie is not null)
            message.Headers.TryAddWithoutValidation("Cookie", Cookie);
        if (body is not null)
        {
            // Filled in only where the key is absent, so a test can send a different id or token
            // in the body. The caller's own object is changed by this.
            body["client_id"] ??= ClientId;
            body["authenticity_token"] ??= AuthenticityToken;
            message.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body.ToString(Formatting.None)));
            message.Content.Headers.TryAddWithoutValidation("Content-Type", "application/json; charaset=UTF-8");
        }
        using var response = await http.SendAsync(message, patience);
        // Only the pair before the path is kept: "a=b; path=/" becomes "a=b". Single throws if an
        // answer sets several cookies.
        if (response.Headers.TryGetValues("Set-Cookie", out var cookies))
            Cookie = cookies.Single().Split("; path=")[0];
        // The outcome is read from App-Status and stays null without that header; the HTTP code is
        // only passed along. App-Message arrives as Base64 over UTF-8.
        return new TestAnswer(
            response.Headers.TryGetValues("App-Status", out var status) ? (AnswerStatus)int.Parse(status.Single()) : null,
            response.Headers.TryGetValues("App-Message", out var text)
                ? Encoding.UTF8.GetString(Convert.FromBase64String(text.Single()))
                : "",
            await response.Content.ReadAsStringAsync(patience),
            (int)response.StatusCode
        );
    }

    public void Dispose() => http.Dispose();
}

/// <param name="Status">None when the answer does not say.</param>
public sealed record TestAnswer(AnswerStatus? Status, string Message, string Body, int HttpStatus)
{
    public JToken Expect()
    {
        if (Status is null)
            throw new HttpRequestException("The answer does not say how it went.");
        if (Status != AnswerStatus.Done)
            throw new InvalidOperationException($"{HttpStatus} {Status}: {Message}");
        // Json.NET would otherwise turn strings that look like dates into date values, and tests
        // could not compare them as sent.
        using var reader = new JsonTextReader(new StringReader(Body)) { DateParseHandling = DateParseHandling.None };
        return JToken.ReadFrom(reader);
    }
}
