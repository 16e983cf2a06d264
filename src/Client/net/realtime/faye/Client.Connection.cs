/*
 * Takes the client from handshake to a standing connect request, and back again when the server
 * forgets it. Connect starts a Handshake if there is none, runs the actions that wait for the
 * connection and sends one connect request, whose answer leads through CycleConnection to the
 * next. HandleAdvice can give up the client id, after which the same cycle begins with a new
 * handshake.
 */
using Newtonsoft.Json.Linq;

namespace Faye;

// The handshake, and the connect request that lies at the server all the time.
public sealed partial class Client
{
    public void Handshake(Action? block = null)
    {
        if (advice.reconnect == Advice.Reconnect.none || state != State.UNCONNECTED || disposed)
            return;
        state = State.CONNECTING;
        Logger.Info("Initiating handshake with " + dispatcher.Endpoint);
        dispatcher.SelectTransport();
        var message = new JObject
        {
            ["channel"] = Channel.HANDSHAKE,
            ["version"] = Config.BAYEUX_VERSION,
            ["supportedConnectionTypes"] = JArray.Parse(Config.MANDATORY_CONNECTION_TYPES),
        };
        Send(message, reply => OnHandshake(reply, block));
    }

    public void Connect(Action? block = null)
    {
        if (advice.reconnect == Advice.Reconnect.none || state == State.DISCONNECTED || disposed)
            return;
        if (state == State.UNCONNECTED)
        {
            // The block travels with the handshake, while callers that come during it are queued
            // below: on a first handshake, calls A, B, C run as B, C, A.
            Handshake(() => Connect(block));
            return;
        }
        if (block is not null)
            connectionCallbacks.Add(block);
        if (state != State.CONNECTED)
            return;
        RunConnectionCallbacks();
        if (connectRequest)
            return;
        connectRequest = true;
        Logger.Info("Initiating connection for " + dispatcher.clientId);
        Send(Message(Channel.CONNECT, ("connectionType", "websocket")), _ => CycleConnection());
    }

    /// <summary>The numbers of the last deliveries. The server sends one again when it is not sure that it has arrived.</summary>
    private readonly HashSet<long> seen = [];
    private readonly Queue<long> seenInOrder = [];

    /// <summary>More than a server keeps for a client whose line is cut.</summary>
    private const int mostSeen = 10_000;

    private bool connectRequest;
    private Timer? reconnect;

    private void OnHandshake(JObject reply, Action? block)
    {
        if (!IsSuccessful(reply))
        {
            Logger.Info("Handshake unsuccessful");
            state = State.UNCONNECTED;
            Timer.FromSeconds(stage, Dispatcher.retry, () => Handshake(block));
            return;
        }
        state = State.CONNECTED;
        SetClientId((string?)reply["clientId"]);
        seen.Clear();
        seenInOrder.Clear();
        Logger.Info("Handshake successful: " + dispatcher.clientId);
        if (channels.Keys is { Count: > 0 } before)
        {
            // With force the subscriptions are sent again under the new id and the registered
            // callbacks stay; the null here is not stored.
            Subscribe(before, null, force: true);
            Trigger("transport:renewed");
        }
        // Runs last, since a first subscription registers its channel in here and would otherwise
        // be sent twice.
        block?.Invoke();
    }

    private void SetClientId(string? clientId)
    {
        lock (dispatcher.Sync)
            dispatcher.clientId = clientId;
    }

    private void RunConnectionCallbacks()
    {
        if (connectionCallbacks.Count == 0)
            return;
        Logger.Info("Calling deferred actions for " + dispatcher.clientId);
        // Copied and cleared first, so that an action may call Connect without running the others
        // again or changing the list under the loop.
        Action[] waiting = [.. connectionCallbacks];
        connectionCallbacks.Clear();
        foreach (var action in waiting)
            action();
    }

    /// <summary>Follows an answered connect request with the next one.</summary>
    private void CycleConnection()
    {
        if (connectRequest)
            Logger.Info("Closed connection for " + dispatcher.clientId);
        // Must be reset before the timer fires, or Connect would take the request for one still
        // open and send nothing.
        connectRequest = false;
        reconnect?.Dispose();
        reconnect = Timer.FromSeconds(stage, advice.interval / 1000.0, () => Connect());
    }

    private void HandleAdvice(JObject advised)
    {
        advice.Update(advised);
        lock (dispatcher.Sync)
            dispatcher.timeout = advice.timeout / 1000f;
        if (advice.reconnect != Advice.Reconnect.handshake || state == State.DISCONNECTED)
            return;
        state = State.UNCONNECTED;
        // Answers to messages sent under the old id now count as old news in ReceiveMessage, so
        // their advice starts no further handshake.
        SetClientId(null);
        CycleConnection();
    }

    /// <summary>
    /// Remembers the newest 10,000 numbers: the 10,001st pushes out the first. A message without a
    /// whole-number seq never counts as seen.
    /// </summary>
    private bool HasSeen(JObject message)
    {
        if (message["seq"] is not JValue { Value: long number })
            return false;
        if (!seen.Add(number))
            return true;
        seenInOrder.Enqueue(number);
        if (seenInOrder.Count > mostSeen)
            seen.Remove(seenInOrder.Dequeue());
        return false;
    }
}
