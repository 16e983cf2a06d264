using System.Net.Http.Headers;
using System.Text;

namespace Orvane.Core;

/// <summary>One request to a server. It works beside the main thread, which asks once a frame whether it has finished.</summary>
public sealed class ServerRequest
{
    /// <param name="headers">What goes out besides the body; one of them may be "Content-Type".</param>
    /// <param name="body">Makes it a POST.</param>
    public static ServerRequest Start(string url, IReadOnlyDictionary<string, string> headers, byte[]? body = null)
    {
        var request = new ServerRequest();
        Interlocked.Increment(ref underway);
        Task.Run(() => request.Run(url, headers, body));
        return request;
    }

    /// <summary>Some request still waits for its answer.</summary>
    public static bool IsAnyUnderway => Underway > 0;

    /// <summary>How many wait for their answer, or for somebody who reads it.</summary>
    public static int Underway => Volatile.Read(ref underway);

    /// <summary>The whole answer is there, or it is known that it will not come.</summary>
    public bool isDone => hasFinished;

    /// <summary>Why there is no whole and good answer; empty when there is.</summary>
    public string error { get; private set; } = "";

    /// <summary>The answer has begun, and the line broke before its end: nothing of its body is there.</summary>
    public bool IsBrokenOff { get; private set; }

    /// <summary>The status of the answer; 0 when no server has answered.</summary>
    public int Status { get; private set; }

    /// <summary>Where the answer came from, after all that sent the request elsewhere; empty without one.</summary>
    public string url { get; private set; } = "";

    /// <summary>The answer's body, or as much of it as has come.</summary>
    public byte[] bytes { get; private set; } = [];

    public string text => Encoding.UTF8.GetString(bytes);

    /// <summary>The answer's header lines in their order, with the status line as "STATUS". None when no server has answered.</summary>
    public List<KeyValuePair<string, string>> responseHeaders { get; } = [];

    /// <summary>The first header of that name, or null.</summary>
    public string? Header(string name) => responseHeaders.Find(header => header.Key.Equals(name, StringComparison.OrdinalIgnoreCase)).Value;

    /// <summary>Reads a long answer beside the main thread, which asks once a frame whether that has finished.</summary>
    public static Task<T> ReadAside<T>(Func<T> read)
    {
        Interlocked.Increment(ref underway);
        var reading = Task.Run(read);
        reading.ContinueWith(static _ => Interlocked.Decrement(ref underway), TaskContinuationOptions.ExecuteSynchronously);
        return reading;
    }

    /// <summary>Nobody waits for the answer any more.</summary>
    public void Abandon()
    {
        StopCounting();
        _ = end.CancelAsync();
    }

    private const string contentType = "Content-Type";

    // Time-outs count game time and are the caller's. Cookies are sent as the server wrote them.
    private static readonly Lazy<HttpClient> remote = new(() => Create(useProxy: true));
    private static readonly Lazy<HttpClient> local = new(() => Create(useProxy: false));

    private static int underway;
    private readonly CancellationTokenSource end = new();
    private volatile bool hasFinished;
    private int isCounted = 1;

    private static HttpClient Create(bool useProxy) =>
        new(new SocketsHttpHandler { UseCookies = false, UseProxy = useProxy }) { Timeout = Timeout.InfiniteTimeSpan };

    private async Task Run(string url, IReadOnlyDictionary<string, string> headers, byte[]? body)
    {
        try
        {
            var address = new Uri(url);
            using var message = Build(address, headers, body);
            var client = (address.IsLoopback ? local : remote).Value;
            using var answer = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, end.Token);
            Note(answer);
            // A body that breaks off must not cost the headers.
            bytes = await answer.Content.ReadAsByteArrayAsync(end.Token);
            if (!answer.IsSuccessStatusCode)
                error = $"{(int)answer.StatusCode} {answer.ReasonPhrase}";
        }
        catch (Exception failure)
        {
            error = failure.Message;
            IsBrokenOff = Status != 0;
        }
        finally
        {
            hasFinished = true;
            StopCounting();
        }
    }

    private void StopCounting()
    {
        if (Interlocked.Exchange(ref isCounted, 0) == 1)
            Interlocked.Decrement(ref underway);
    }

    private static HttpRequestMessage Build(Uri address, IReadOnlyDictionary<string, string> headers, byte[]? body)
    {
        var message = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, address);
        if (body is not null)
            message.Content = new ByteArrayContent(body);
        foreach (var (name, value) in headers)
            if (name == contentType)
                message.Content?.Headers.TryAddWithoutValidation(name, value);
            else
                message.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    private void Note(HttpResponseMessage answer)
    {
        Status = (int)answer.StatusCode;
        url = answer.RequestMessage?.RequestUri?.AbsoluteUri ?? "";
        responseHeaders.Add(new("STATUS", $"HTTP/{answer.Version} {(int)answer.StatusCode} {answer.ReasonPhrase}"));
        foreach (var headers in (HttpHeaders[])[answer.Headers, answer.Content.Headers])
        foreach (var (name, values) in headers.NonValidated)
        foreach (string value in values)
            responseHeaders.Add(new(name, value));
    }
}
