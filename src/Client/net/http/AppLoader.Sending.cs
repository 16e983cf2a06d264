using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Core;

// From the call to the answer, or to the question what to do when none comes.
public sealed partial class AppLoader
{
    /// <summary>What a caller wants, kept for sending it again.</summary>
    /// <param name="Read">Reads the reply and gives what is to be done with it.</param>
    private sealed record Call(
        string Path,
        string? Host,
        MODAL_TYPE Veil,
        bool KeepsVeil,
        ErrorCallback? Refused,
        Func<byte[], Action?> Read
    )
    {
        public JObject? Json { get; init; }

        public Param? Form { get; init; }

        /// <summary>It neither raises the veil nor lifts it, also when the player sends it again.</summary>
        public bool IsBesideVeil { get; init; }

        /// <summary>The reply is long and has no part in the session: it is read beside the main thread.</summary>
        public bool IsReadAside { get; init; }

        public bool IsResent { get; init; }

        public int MoreTries { get; init; }

        /// <summary>Stays the same when the call is sent again, so that the server carries it out once.</summary>
        public Guid Id { get; init; } = Guid.NewGuid();
    }

    /// <summary>The cookie that the server has set last, under the name of its header.</summary>
    private readonly Dictionary<string, string> headerCookies = [];

    private void Post(Call call)
    {
        Utils.Log($"url: {call.Path}\ntype: POST");
        if (IsNextDay())
            return;
        var headers = HeadersFor(call);
        byte[] body;
        if (call.Json is { } json)
        {
            json["client_id"] = client_id;
            json["authenticity_token"] = ServerConfig.Instance.authenticityToken;
            if (call.IsResent)
                json["t"] = ResendTime;
            // The server expects it in this spelling.
            headers["Content-Type"] = "application/json; charaset=UTF-8";
            body = Encoding.UTF8.GetBytes(json.ToString(Formatting.None));
        }
        else
        {
            var form = call.Form ?? [];
            form["client_id"] = client_id;
            form["authenticity_token"] = ServerConfig.Instance.authenticityToken;
            if (call.IsResent)
                form["t"] = ResendTime;
            headers["Content-Type"] = "application/x-www-form-urlencoded";
            body = form.data;
        }
        Send(call, "", headers, body, Post);
    }

    private void Get(Call call)
    {
        // Parameters may hold passwords: an address is logged without them.
        Utils.Log($"url: {call.Path}\ntype: GET");
        if (!IsNextDay())
            Send(call, call.Form?.ToQuery() ?? "", HeadersFor(call), null, Get);
    }

    /// <summary>Seconds since the server's own beginning of time.</summary>
    private static int ResendTime => (int)(App.Clock.GetUtcNow() - new DateTimeOffset(1970, 1, 1, 8, 0, 0, TimeSpan.Zero)).TotalSeconds;

    private Dictionary<string, string> HeadersFor(Call call) => new(headerCookies) { ["Request-Id"] = $"{call.Id}" };

    private void Send(Call call, string query, Dictionary<string, string> headers, byte[]? body, Action<Call> again)
    {
        string address = (call.Host ?? ServerConfig.Instance.apiHost) + call.Path;
        var request = ServerRequest.Start(address + query, headers, body);
        App.Instance!.StartRoutine(Await(call, request, address, again));
    }

    private IEnumerator<Wait> Await(Call call, ServerRequest request, string address, Action<Call> again)
    {
        // Whoever manages the veil says so when the request begins, and may have taken it back by its end.
        call = call with { IsBesideVeil = call.IsBesideVeil || force_modal_stop };
        bool hasVeil = !call.IsBesideVeil && call.Veil != MODAL_TYPE.NONE;
        int visit = this.visit;
        if (hasVeil)
            SceneLoader.Instance.VeilUntilAnswered(call.Veil);
        var clock = Stage.Current.Clock;
        // The game's time stands still in lessons and pauses, where the server may fall silent as anywhere.
        double latest = clock.Real + TIME_OUT_MILI_SEC / 1000.0;
        yield return Wait.Until(() => request.isDone || clock.Real >= latest || visit != this.visit);
        if (visit != this.visit)
        {
            request.Abandon();
            yield break;
        }
        bool isTriedAgain = call.MoreTries > 0 && request.isDone && (IsCutOff(request) || request.IsBrokenOff);
        if (isTriedAgain)
        {
            yield return Wait.RealSeconds(1);
            if (visit != this.visit)
                yield break;
        }
        if (hasVeil)
            SceneLoader.Instance.HasAnswered();
        if (isTriedAgain)
        {
            if (hasVeil)
                SceneLoader.Instance.HideHTTPConnectionModal();
            again(call with { MoreTries = call.MoreTries - 1 });
            yield break;
        }
        if (request.isDone)
        {
            if (hasVeil && SceneLoader.Instance.IsVeiledOnTheWay)
                call = call with { KeepsVeil = true };
            // Whoever wanted to take it away himself may have done so before the player sent the call again.
            else if (hasVeil && (!call.KeepsVeil || call.IsResent))
                SceneLoader.Instance.HideHTTPConnectionModal(wait: true);
            Complete(call, request);
            yield break;
        }
        Utils.LogWarning("Request timeout! url:" + address);
        request.Abandon();
        AskToSendAgain(() => again(call with { IsResent = true }));
        if (hasVeil)
            SceneLoader.Instance.HideHTTPConnectionModal();
    }

    private static void AskToSendAgain(Action again) =>
        DialogManager.Open(
            YesNoDialog.Build(
                "タイムアウト",
                "サーバーからの応答がありません\nタイムアウトが発生しました",
                again,
                App.ReturnToTitle,
                "リトライ",
                "諦める"
            )
        );

    private void Complete(Call call, ServerRequest request)
    {
        StoreCookies(request);
        if (!ValidateResponse(request, call.Refused) || BodyOf(request) is not { } body)
        {
            // The caller goes on from an answer only.
            if (call.KeepsVeil)
                SceneLoader.Instance.HideHTTPConnectionModal();
        }
        else if (call.IsReadAside)
            App.Instance!.StartRoutine(ReadAside(call, request, body));
        else
            HandOver(call, request, () => call.Read(body));
    }

    /// <returns>Null when it was encrypted for another login than this one.</returns>
    private static byte[]? BodyOf(ServerRequest request) =>
        request.Header("App-CDATA-Length") is { } length
            ? DecryptResponse(request.bytes, int.TryParse(length, CultureInfo.InvariantCulture, out int bytes) ? bytes : 0)
            : request.bytes;

    private IEnumerator<Wait> ReadAside(Call call, ServerRequest request, byte[] body)
    {
        int visit = this.visit;
        var reading = ServerRequest.ReadAside(() => call.Read(body));
        yield return Wait.Until(() => reading.IsCompleted);
        if (visit == this.visit)
            HandOver(call, request, () => reading.GetAwaiter().GetResult());
    }

    /// <summary>A reply that makes no sense ends like one that never came: the player hears of it, and nobody waits for ever.</summary>
    private static void HandOver(Call call, ServerRequest request, Func<Action?> read)
    {
        try
        {
            read()?.Invoke();
        }
        catch (Exception failure) when (failure is JsonException or System.Text.Json.JsonException or FormatException or MasterKeyException)
        {
            Log.Error($"The reply to {call.Path} can't be read", failure);
            CanvasModal.Instance.Hide();
            if (call.KeepsVeil)
                SceneLoader.Instance.HideHTTPConnectionModal();
            OnSystemError(ErrorActionOf(call.Refused, request));
        }
        catch (Exception) when (call.KeepsVeil)
        {
            // Whoever was to lift it has failed.
            SceneLoader.Instance.HideHTTPConnectionModal();
            throw;
        }
    }

    private void StoreCookies(ServerRequest request)
    {
        foreach (var (name, value) in request.responseHeaders)
        {
            if (!name.Equals("Set-Cookie", StringComparison.OrdinalIgnoreCase))
                continue;
            string cookie = string.Join("; ", value.Split("; ").Where(part => !part.StartsWith("path=", StringComparison.Ordinal)));
            if (cookie.Length == 0)
                headerCookies.Clear();
            else
                headerCookies["Cookie"] = cookie;
        }
    }

    private static Func<byte[], Action?> Reader(Callback? callback) =>
        body =>
        {
            var json = body.Length == 0 ? new EmptyReply() : Decode(body, "JsonData", static body => JsonText.Read(body));
            return () => callback?.Invoke(json);
        };

    private static Action? ReadPacked(byte[] body) => throw new NotSupportedException("Please implement MessagePack deserializer!");

    private static Func<byte[], Action?> Reader<T>(CallbackMsgPack<T>? callback)
        where T : class, new() =>
        body =>
        {
            var record = typeof(T) == typeof(Nothing) ? null : Decode(body, typeof(T).Name, static body => RecordBinder.Read<T>(body));
            return () => callback?.Invoke(record);
        };

    /// <summary>Developers read in the log how long each kind of answer takes.</summary>
    private static T Decode<T>(byte[] body, string type, Func<byte[], T> read) =>
        Measure.Benchmark(() => read(body), body.Length, "Deserialize " + type);
}
