using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvane.Core;

namespace Faye;

/// <summary>
/// A Bayeux 1.0 client: it keeps one connect request at the server, hands what arrives on a subscribed channel to whoever subscribed it, and comes
/// back by itself when the line was cut. It belongs to the main thread; <see cref="HandleMessage"/> delivers what the connection has received.
/// </summary>
public sealed partial class Client : IDisposable
{
    public Client(string endpoint, Logger? logger = null)
    {
        Logger = logger ?? new Logger();
        stage = Stage.Current;
        dispatcher = new Dispatcher(this, stage, endpoint);
        Logger.Info("New client created for " + endpoint);
    }

    /// <summary>Told "transport:up", "transport:down", and "transport:renewed" when the server no longer knew the client, on any thread.</summary>
    public Action<string>? onTrigger;

    public Logger Logger { get; }

    /// <summary>Subscribes a channel. One that is subscribed already only gets the new callback.</summary>
    public Subscription Subscribe(string channel, Action<JObject>? callback, Action? onSuccessfulCallback = null, bool force = false)
    {
        var subscription = new Subscription(channel, callback);
        if (channels.HasSubscription(channel) && !force)
        {
            channels.Subscribe(channel, subscription);
            subscription.subscribed = true;
            onSuccessfulCallback?.Invoke();
            return subscription;
        }
        Connect(() =>
        {
            Logger.Info($"Client {dispatcher.clientId} attempting to subscribe to {channel}");
            if (!force)
                channels.Subscribe(channel, subscription);
            Send(Message(Channel.SUBSCRIBE, ("subscription", channel)), reply =>
            {
                subscription.subscribed = IsSuccessful(reply);
                if (!subscription.subscribed)
                {
                    channels.Unsubscribe(channel);
                    return;
                }
                Logger.Info($"Subscription acknowledged for {dispatcher.clientId} to {channel}");
                onSuccessfulCallback?.Invoke();
            });
        });
        return subscription;
    }

    public List<Subscription> Subscribe(IEnumerable<string> channels, Action<JObject>? callback, bool force = false) =>
        [.. channels.Select(channel => Subscribe(channel, callback, null, force))];

    /// <summary>Nothing more is delivered from now on; the callback runs when the server has confirmed it.</summary>
    public void Unsubscribe(string channel, Action<JObject>? callback = null)
    {
        if (!channels.Unsubscribe(channel))
            return;
        Connect(() =>
        {
            Logger.Info($"Client {dispatcher.clientId} attempting to unsubscribe from {channel}");
            Send(Message(Channel.UNSUBSCRIBE, ("subscription", channel)), reply =>
            {
                if (!IsSuccessful(reply))
                    return;
                Logger.Info($"Unsubscription acknowledged for {dispatcher.clientId} from {channel}");
                callback?.Invoke(reply);
            });
        });
    }

    /// <returns>Resolved when the server has taken the message, rejected when it has refused it.</returns>
    public Promise Publish(string channel, JToken data)
    {
        var publication = new Promise();
        Connect(() =>
        {
            Logger.Debug(() => $"Client {dispatcher.clientId} queueing published message to {channel}: {data.ToString(Formatting.None)}");
            Send(Message(channel, ("data", data)), reply => Settle(publication, reply));
        });
        return publication;
    }

    /// <summary>Takes leave of the server. The client is of no use afterwards.</summary>
    /// <returns>Null when it is not connected.</returns>
    public Promise? Disconnect()
    {
        if (state != State.CONNECTED)
            return null;
        state = State.DISCONNECTED;
        unanswered.Clear();
        Logger.Info("Disconnecting " + dispatcher.clientId);
        var publication = new Promise();
        publication.Done(dispatcher.Dispose);
        Send(Message(Channel.DISCONNECT), reply => Settle(publication, reply));
        Logger.Info("Clearing channel listeners for " + dispatcher.clientId);
        channels = new Channel.Set();
        return publication;
    }

    /// <summary>Delivers what has been received since the last frame.</summary>
    public void HandleMessage()
    {
        while (notifier.Dequeue() is { } message)
            ReceiveMessage(message);
    }

    public void Dispose()
    {
        if (disposed)
            return;
        disposed = true;
        reconnect?.Dispose();
        state = State.UNCONNECTED;
        notifier.Close();
        dispatcher.Dispose();
    }

    /// <summary>The server has still to answer something, and the line stands or is about to.</summary>
    public bool IsAnswerDue => dispatcher.IsAnswerDue;

    internal readonly Notifier notifier = new();

    internal void Trigger(string eventName) => onTrigger?.Invoke(eventName);

    internal static string IdOf(JObject message) => (string?)message["id"] ?? "";

    private enum State
    {
        UNCONNECTED = 1,
        CONNECTING = 2,
        CONNECTED = 3,
        DISCONNECTED = 4,
    }

    private readonly Stage stage;
    private readonly Dispatcher dispatcher;
    private readonly Advice advice = new();

    /// <summary>What waits for the connection.</summary>
    private readonly List<Action> connectionCallbacks = [];

    /// <param name="IsAgain">The server did not know the client when this was first sent.</param>
    private sealed record Sent(JObject Message, Action<JObject> Callback, bool IsAgain);

    private readonly Dictionary<string, Sent> unanswered = [];
    private Channel.Set channels = new();
    private State state = State.UNCONNECTED;
    private uint messageId;
    private bool disposed;

    private static bool IsSuccessful(JObject reply) => reply["successful"] is JValue { Value: true };

    private static void Settle(Promise publication, JObject reply)
    {
        if (IsSuccessful(reply))
            publication.Resolve();
        else
            publication.Reject(new InvalidOperationException((string?)reply["error"] ?? "The server has refused the message."));
    }

    private JObject Message(string channel, params ReadOnlySpan<(string Key, JToken Value)> more)
    {
        var message = new JObject { ["channel"] = channel, ["clientId"] = dispatcher.clientId };
        foreach (var (key, value) in more)
            message[key] = value;
        return message;
    }

    private void Send(JObject message, Action<JObject> callback, bool isAgain = false)
    {
        if (disposed)
            return;
        string id = GenerateMessageId();
        message["id"] = id;
        unanswered[id] = new Sent(message, callback, isAgain);
        dispatcher.Send(message, 1.2 * (advice.timeout == 0 ? Dispatcher.retry : advice.timeout / 1000.0));
    }

    private string GenerateMessageId() => Util.IntToN(++messageId, 36);

    private void ReceiveMessage(JObject message)
    {
        Sent? sent = null;
        if (message.ContainsKey("successful"))
            unanswered.Remove(IdOf(message), out sent);
        // Several may have been on their way when the server forgot the client: the first answer leads to a new handshake, the others are old news.
        bool isOldNews = (string?)sent?.Message["clientId"] is { } sender && sender != dispatcher.clientId;
        if (message["advice"] is JObject advised && !isOldNews)
            HandleAdvice(advised);
        if (sent is { IsAgain: false } && IsSentByStranger(message))
        {
            SendAgain(sent);
            return;
        }
        DeliverMessage(message);
        sent?.Callback(message);
    }

    /// <summary>The server has not carried it out, since it does not know the client any more. Connects go on by themselves.</summary>
    private static bool IsSentByStranger(JObject reply) =>
        !IsSuccessful(reply)
        && (string?)reply["advice"]?["reconnect"] == nameof(Advice.Reconnect.handshake)
        && (string?)reply["channel"] is not (Channel.HANDSHAKE or Channel.CONNECT);

    private void SendAgain(Sent sent) =>
        Connect(() =>
        {
            var message = (JObject)sent.Message.DeepClone();
            message["clientId"] = dispatcher.clientId;
            Send(message, sent.Callback, isAgain: true);
        });

    private void DeliverMessage(JObject message)
    {
        if (!message.ContainsKey("channel") || !message.ContainsKey("data") || HasSeen(message))
            return;
        Logger.Debug(() =>
            $"Client {dispatcher.clientId} calling listeners for {message["channel"]} with {message["data"]!.ToString(Formatting.None)}"
        );
        channels.DistributeMessage(message);
    }
}
