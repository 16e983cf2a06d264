using System.Net.WebSockets;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Realtime;

/// <summary>A client of the live connection, message by message.</summary>
public sealed class TestListener : IDisposable
{
    private readonly List<JObject> received = [];
    private readonly ClientWebSocket socket = new();
    private int ids;

    private TestListener() => socket.Options.Proxy = null;

    public string ClientId { get; set; } = "";

    /// <summary>A line without a client yet.</summary>
    public static async Task<TestListener> Open(string address)
    {
        var listener = new TestListener();
        await listener.socket.ConnectAsync(new Uri(address.Replace("http", "ws") + "/faye"), CancellationToken.None);
        return listener;
    }

    public static async Task<TestListener> Greet(string address)
    {
        var listener = await Open(address);
        var reply = await listener.Ask("/meta/handshake", new { version = "1.0", supportedConnectionTypes = (string[])["websocket"] });
        listener.ClientId = (string)reply["clientId"]!;
        return listener;
    }

    /// <summary>Listens for a player: his own channels show who he is.</summary>
    public static async Task<TestListener> Greet(string address, TestClient player)
    {
        var listener = await Greet(address);
        foreach (var own in (string[])["player_ch", "player_battle_ch"])
            await listener.Subscribe((string)player.Player[own]!);
        return listener;
    }

    public Task<JObject> Subscribe(string channel) => Ask("/meta/subscribe", new { subscription = channel });

    /// <summary>Sends a message and waits for its reply.</summary>
    public async Task<JObject> Ask(string channel, object? fields = null, string? id = null)
    {
        id ??= (++ids).ToString();
        await Send(channel, fields, id);
        return await Reply(id);
    }

    public Task<JObject> Reply(string id) => Next(message => (string?)message["id"] == id);

    /// <summary>Whether the reply is among what has been read so far.</summary>
    public bool HasReply(string id) => received.Exists(message => (string?)message["id"] == id);

    public async Task Send(string channel, object? fields = null, string? id = null)
    {
        var message = JObject.FromObject(fields ?? new { });
        message["channel"] = channel;
        message["clientId"] = ClientId;
        message["id"] = id ?? (++ids).ToString();
        await SendText(message.ToString(Formatting.None));
    }

    public Task SendText(string text) =>
        socket.SendAsync(Encoding.UTF8.GetBytes(text).AsMemory(), WebSocketMessageType.Text, true, CancellationToken.None).AsTask();

    /// <summary>The next message to a channel that it listens to.</summary>
    /// <param name="command">Only one that says so: a player's own channel begins with what has come back to him.</param>
    public Task<JObject> Delivery(string channel, string? command = null) =>
        Next(message =>
            (string?)message["channel"] == channel
            && message["data"] is { } data
            && (command is null || data is JObject && (string?)data["command"] == command)
        );

    private async Task<JObject> Next(Predicate<JObject> wanted)
    {
        using var patience = new CancellationTokenSource(TestServer.LongestWait);
        while (true)
        {
            if (received.Find(wanted) is { } found)
            {
                received.Remove(found);
                return found;
            }
            var buffer = new byte[64 * 1024];
            var length = 0;
            ValueWebSocketReceiveResult part;
            do
            {
                part = await socket.ReceiveAsync(buffer.AsMemory(length), patience.Token);
                length += part.Count;
            } while (!part.EndOfMessage);
            received.AddRange(JArray.Parse(Encoding.UTF8.GetString(buffer, 0, length)).Cast<JObject>());
        }
    }

    /// <summary>Cuts the line without a word.</summary>
    public void Dispose() => socket.Abort();
}
