/*
 * Takes websocket connections and answers the Bayeux messages that come in on them. Accept wraps
 * each socket in a Line, whose frames go to Receive; it parses them, waits for the pace and hands
 * each message to Answer. A client has to shake hands first, and its later messages are matched by
 * clientId to a Listener, which can move from line to line. A connect is held back until its time
 * is up or something answers it earlier; what Carry does is answered at once and remembered by id.
 * Listeners are shared, so their state is touched under the lock in channels.
 */
using System.Runtime.InteropServices;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using LocalServer.Accounts;
using Microsoft.AspNetCore.Http;

namespace LocalServer.Realtime;

/// <summary>Carries out what a client publishes; false when he may not.</summary>
public delegate Task<bool> Command(string channel, JsonElement data);

/// <summary>The live connection: the Bayeux protocol 1.0 over websockets.</summary>
public sealed class BayeuxEndpoint(World world, Channels channels, Command command)
{
    /// <summary>
    /// Serves both as the timeout told to clients and as the time a connect is held, so that the
    /// two agree.
    /// </summary>
    private const int ConnectMilliseconds = 10_000;
    private const int LongestName = 200;
    /// <summary>
    /// Limits what one listener holds: his channels, his own ones and the names newly asked for are
    /// added up. With 40 channels and 1 own, 59 more names pass and 60 are denied.
    /// </summary>
    private const int MostChannels = 100;

    private static readonly JsonDocumentOptions Frames = new() { MaxDepth = 16 };
    private static readonly JsonSerializerOptions Replies = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static readonly (string Name, int Longest)[] Repeated =
    [
        ("id", LongestName),
        ("channel", LongestName),
        ("subscription", MostChannels * LongestName),
    ];

    private static readonly object Advice = new
    {
        reconnect = "retry",
        interval = 0,
        timeout = ConnectMilliseconds,
    };

    private long lines;

    public async Task Accept(HttpContext context, CancellationToken end)
    {
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var line = new Line(socket, Interlocked.Increment(ref lines));
        try
        {
            await line.Run(frame => Receive(frame, line, context.RequestAborted, end), end);
        }
        catch (Exception problem)
        {
            // The client sends again on its next line what was not answered on this one.
            world.Log.Write($"A live connection has failed: {problem}");
        }
        finally
        {
            // The listeners stay registered with the time of the cut, so a client can go on with
            // the same clientId on another line.
            channels.Cut(line);
        }
    }

    private async Task Receive(byte[] frame, Line line, CancellationToken gone, CancellationToken end)
    {
        foreach (var message in Parse(frame))
            try
            {
                if (!await world.Pace.Await($"line {line.Number}", gone, end))
                    return;
                await Answer(message, line);
            }
            catch (Exception problem) when (problem is InvalidCastException or ArgumentException or FormatException or OverflowException)
            {
                // Only the bad message is answered with an error, and the next one in the frame
                // still gets its turn. Any other kind of exception leaves the loop.
                Reply(line, message, new { successful = false, error = "400::Bad message" });
            }
    }

    /// <summary>One message, a list of them, or nothing where a frame is rubbish.</summary>
    private static IEnumerable<JsonElement> Parse(byte[] frame)
    {
        try
        {
            var content = JsonElement.Parse(frame, Frames);
            var messages = content.ValueKind == JsonValueKind.Array ? content.EnumerateArray() : Enumerable.Repeat(content, 1);
            // Whatever is not an object is dropped without a reply: a list of one object and the
            // number 5 gives one message.
            return [.. messages.Where(static message => message.ValueKind == JsonValueKind.Object)];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    private async Task Answer(JsonElement message, Line line)
    {
        CheckNames(message);
        var channel = Text(message, "channel") ?? "";
        if (channel == "/meta/handshake")
        {
            await Handshake(message, line);
            return;
        }
        // Find also brings back a client that is kept in the database. If that fails too, the
        // advice sends the client back to the handshake.
        if (Text(message, "clientId") is not { } clientId || await channels.Find(clientId) is not { } listener)
        {
            Reply(
                line,
                message,
                new
                {
                    successful = false,
                    error = "402::Unknown client",
                    advice = new { reconnect = "handshake", interval = 0 },
                }
            );
            return;
        }
        if (!channels.With(() => listener.MoveTo(line)))
            return;
        // A connect leaves before the lookup by id, because its reply may come later and is not
        // remembered.
        if (channel == "/meta/connect")
        {
            Connect(message, listener);
            return;
        }
        var id = Text(message, "id") ?? "";
        // A client that lost its line before the reply can send the same id again and gets the
        // same bytes. Without an id, or with one that is not a string, nothing is recognised as a
        // repeat.
        if (id.Length > 0 && channels.With(() => listener.Remembered(id)) is { } known)
        {
            line.Send(known);
            return;
        }
        var reply = Write(message, await Carry(channel, message, listener));
        // Remembered before it is sent, so that a repeat finds the reply even if this line breaks.
        channels.With(() =>
        {
            listener.Remember(id, reply);
            return true;
        });
        line.Send(reply);
        if (channel == "/meta/disconnect")
            line.Close();
        if (channel == "/meta/subscribe")
            await Greet(Names(message), listener);
    }

    /// <summary>Lists that one can listen to begin with what stands there already.</summary>
    private Task Greet(List<string> names, Listener listener) => Requests.Call.Act(world, call =>
        {
            // After a denied subscription only names that he heard before are left, since Channels
            // holds nothing of the denied ones.
            foreach (var name in names.Where(name => channels.With(() => listener.Channels.Contains(name))))
            foreach (var message in Subject.All.SelectMany(subject => subject.Greeting(call, name)))
                call.Tell(listener, name, message);
        });

    private async Task Handshake(JsonElement message, Line line)
    {
        var supported =
            Find(message, "supportedConnectionTypes", JsonValueKind.Array) is { } types
            && types.EnumerateArray().Any(static type => type.ValueKind == JsonValueKind.String && type.ValueEquals("websocket"));
        string[] supportedConnectionTypes = ["websocket"];
        if (!supported)
        {
            Reply(
                line,
                message,
                new
                {
                    successful = false,
                    error = "301::Connection types not supported",
                    version = "1.0",
                    supportedConnectionTypes,
                }
            );
            return;
        }
        // One client for each line: who shakes hands again begins anew, and would hear everything twice.
        foreach (var before in channels.Those(other => other.Line == line))
            await channels.Remove(before);
        var listener = await channels.Add(Secrets.New());
        channels.With(() => listener.MoveTo(line));
        Reply(
            line,
            message,
            new
            {
                successful = true,
                version = "1.0",
                supportedConnectionTypes,
                clientId = listener.ClientId,
                advice = Advice,
            }
        );
    }

    /// <summary>A connect is answered after the advised time, or when the next one comes: so both sides know that the line is alive.</summary>
    private void Connect(JsonElement message, Listener listener) =>
        channels.With(() =>
        {
            // Kept as a string of its own, because End tells connects apart by reference, not by
            // text.
            var reply = Encoding.UTF8.GetString(
                Write(
                    message,
                    new
                    {
                        successful = true,
                        clientId = listener.ClientId,
                        advice = Advice,
                    }
                )
            );
            listener.Await(reply);
            // Much waits for him: it is answered already.
            if (listener.Connect is null)
                return true;
            // Only a timeout of 0 is heeded, and is answered at once. Any other wish, such as
            // 3000, still leaves the connect to the timer of 10 seconds, which fires once.
            if (
                Find(message, "advice", JsonValueKind.Object) is { } wish
                && Find(wish, "timeout", JsonValueKind.Number) is { } timeout
                && timeout.TryGetInt32(out var patience)
                && patience == 0
            )
                listener.Answer(Encoding.UTF8.GetBytes(reply));
            else
                listener.Patience = world.Settings.Time.CreateTimer(
                    _ => channels.With(() => End(reply, listener)),
                    null,
                    TimeSpan.FromMilliseconds(ConnectMilliseconds),
                    Timeout.InfiniteTimeSpan
                );
            return true;
        });

    /// <summary>
    /// Called by the timer, inside the lock. If another connect is waiting by now, or none, the
    /// references differ and the late timer does nothing. The result only serves With and is not
    /// looked at.
    /// </summary>
    private static bool End(string reply, Listener listener)
    {
        if (!ReferenceEquals(listener.Connect, reply))
            return false;
        listener.Answer(Encoding.UTF8.GetBytes(reply));
        return true;
    }

    private async Task<object> Carry(string channel, JsonElement message, Listener listener)
    {
        switch (channel)
        {
            case "/meta/subscribe":
                var wanted = Names(message);
                // All names are taken or none; a message without names is denied too.
                if (wanted.Count == 0 || !await Subscribe(wanted, listener))
                    return new
                    {
                        successful = false,
                        subscription = Find(message, "subscription"),
                        error = "403::Subscription denied",
                    };
                return new
                {
                    successful = true,
                    clientId = listener.ClientId,
                    subscription = Find(message, "subscription"),
                };
            case "/meta/unsubscribe":
                await channels.Unsubscribe(listener, Names(message));
                return new
                {
                    successful = true,
                    clientId = listener.ClientId,
                    subscription = Find(message, "subscription"),
                };
            case "/meta/disconnect":
                await channels.Remove(listener);
                return new { successful = true, clientId = listener.ClientId };
            default:
                // Checked in this order, so command runs only for data that is an object and for a
                // channel outside /meta/. An unknown meta channel ends up here and is denied.
                return
                    Find(message, "data", JsonValueKind.Object) is { } data
                    && !channel.StartsWith("/meta/", StringComparison.Ordinal)
                    && await command(channel, data)
                    ? new { successful = true }
                    : new { successful = false, error = "403::Publish denied" };
        }
    }

    /// <summary>
    /// One string gives one name, and a list gives all of its names, doubles included. A missing or
    /// other value gives an empty list, but a list with anything other than strings in it throws,
    /// which Receive answers with error 400.
    /// </summary>
    private static List<string> Names(JsonElement message) =>
        Find(message, "subscription") switch
        {
            { ValueKind: JsonValueKind.Array } list =>
            [
                .. list.EnumerateArray().Select(static name => Text(name) ?? throw new FormatException()),
            ],
            { } one when Text(one) is { } name => [name],
            _ => [],
        };

    /// <returns>False when he may not hear all of it.</returns>
    private async Task<bool> Subscribe(List<string> names, Listener listener)
    {
        // Copied inside the lock, as the listener may change meanwhile. The copy stays as it was
        // before this message, so names asked for together do not count for one another in
        // MayHear.
        var (others, own) = channels.With(() => (listener.Channels.ToHashSet(), listener.Own.Count));
        if (!names.TrueForAll(IsAllowed) || others.Count + own + names.Count > MostChannels)
            return false;
        Task? subscribed = null;
        await Requests.Call.Act(world, call =>
        {
            // Within the same turn: whoever is shown out by the next request has to be found here.
            if (names.TrueForAll(name => Subject.MayHear(call, name, others)))
                subscribed = channels.Subscribe(listener, names);
        });
        // Channels.Subscribe joins the names before its first await, and so within the turn; only
        // its database write is waited for here. Null means that MayHear has turned down a name.
        await (subscribed ?? Task.CompletedTask);
        return subscribed is not null;
    }

    /// <summary>Patterns would let in who does not know a channel's name.</summary>
    private static bool IsAllowed(string name) =>
        name.Length is > 1 and <= LongestName
        && name[0] == '/'
        && !name.Contains('*')
        && !name.StartsWith("/meta/", StringComparison.Ordinal);

    /// <summary>Replies repeat what they answer, and are remembered.</summary>
    private static void CheckNames(JsonElement message)
    {
        // Measured as raw JSON in bytes, with quotes and escapes: an id of 198 plain letters
        // passes, one of 199 does not.
        foreach (var (name, longest) in Repeated)
            if (Find(message, name) is { } value && JsonMarshal.GetRawUtf8Value(value).Length > longest)
                throw new FormatException();
    }

    private static string? Text(JsonElement message, string name) => Find(message, name) is { } value ? Text(value) : null;

    private static string? Text(JsonElement value) => value.ValueKind == JsonValueKind.String ? value.GetString() : null;

    private static JsonElement? Find(JsonElement message, string name) => message.TryGetProperty(name, out var value) ? value : null;

    private static JsonElement? Find(JsonElement message, string name, JsonValueKind kind) =>
        Find(message, name) is { } value && value.ValueKind == kind ? value : null;

    private static void Reply(Line line, JsonElement message, object answer) => line.Send(Write(message, answer));

    /// <summary>An answer names the channel and the id of what it answers.</summary>
    private static byte[] Write(JsonElement message, object answer)
    {
        // These names are the protocol's own.
        var reply = JsonSerializer.SerializeToNode(answer, Replies)!.AsObject();
        // Each goes in at the front, so channel ends up before id. Objects and arrays are left
        // out, as a JsonValue holds single values only.
        foreach (var name in (string[])["id", "channel"])
            if (Find(message, name) is { ValueKind: not (JsonValueKind.Object or JsonValueKind.Array) } value)
                reply.Insert(0, name, JsonValue.Create(value));
        return JsonSerializer.SerializeToUtf8Bytes(new JsonArray(reply), Replies);
    }
}
