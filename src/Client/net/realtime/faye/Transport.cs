using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvane.Core;

namespace Faye;

/// <summary>
/// Carries messages over a websocket that is opened when the first of them comes. Its callers and its own events hold the dispatcher's lock.
/// </summary>
internal sealed class Transport(Dispatcher dispatcher, string endpoint)
{
    public string Endpoint => endpoint;

    /// <summary>
    /// The server will say something soon: that the line stands, or what became of a message. Only the connect request lies there until there is news.
    /// </summary>
    public bool IsAnswerDue =>
        socket is not null
        && (state == State.CONNECTING || pending.Exists(static message => (string?)message["channel"] != Channel.CONNECT));

    /// <returns>The connection that will have carried the message.</returns>
    public Request Send(JObject message)
    {
        dispatcher.Logger.Debug(() => $"Client {dispatcher.clientId} sending message to {endpoint} via websocket: {Text(message)}");
        var request = new Request();
        // One that goes out again may still stand here.
        if (!pending.Contains(message))
            pending.Add(message);
        if (state == State.CONNECTED)
            Write(message, request);
        else
            waiting.Add(() => Write(message, request));
        Connect();
        return request;
    }

    public void Close()
    {
        ping?.Dispose();
        socket?.Close();
    }

    /// <summary>From here on its connection's events are ignored.</summary>
    public void Dispose()
    {
        ping?.Dispose();
        // A client that leaves has just said so.
        socket?.CloseAfterSending();
        socket = null;
        waiting.Clear();
    }

    /// <summary>One attempt to send a message.</summary>
    public sealed class Request
    {
        /// <summary>Null until the message was written.</summary>
        public WebSocket? Socket { get; set; }
    }

    private enum State
    {
        UNCONNECTED,
        CONNECTING,
        CONNECTED,
    }

    /// <summary>Handed over and not yet answered.</summary>
    private readonly List<JObject> pending = [];

    /// <summary>What is written once the connection is open.</summary>
    private readonly List<Action> waiting = [];

    private State state;
    private bool everConnected;
    private WebSocket? socket;
    private Timer? ping;

    private static string Text(JObject message) => message.ToString(Formatting.None);

    private void Write(JObject message, Request request)
    {
        request.Socket = socket;
        socket?.Send(Text(message));
    }

    private void Connect()
    {
        if (state != State.UNCONNECTED)
            return;
        state = State.CONNECTING;
        WebSocket opening = null!;
        opening = new WebSocket(endpoint)
        {
            Opened = () => Hear(opening, OnOpened),
            Received = text => Hear(opening, () => OnReceived(text)),
            Closed = () => Hear(opening, OnClosed),
        };
        socket = opening;
        opening.Connect();
    }

    private void Hear(WebSocket from, Action handle)
    {
        lock (dispatcher.Sync)
            if (ReferenceEquals(from, socket))
                handle();
    }

    private void OnOpened()
    {
        state = State.CONNECTED;
        everConnected = true;
        Ping();
        foreach (var write in waiting)
            write();
        waiting.Clear();
    }

    /// <summary>Keeps the line from being closed for silence.</summary>
    private void Ping()
    {
        if (socket is null || state != State.CONNECTED)
            return;
        socket.Send("[]");
        ping = dispatcher.After(dispatcher.timeout * 0.5, Ping);
    }

    private void OnReceived(string text)
    {
        if (Parse(text) is not { } replies)
        {
            dispatcher.Logger.Debug(() => "[WebSocekt:OnMessage] received data is not array ");
            return;
        }
        dispatcher.Logger.Debug(() =>
            $"Client {dispatcher.clientId} received from {endpoint} via websocket: {replies.ToString(Formatting.None)}"
        );
        foreach (var reply in replies.OfType<JObject>())
        {
            if (reply.ContainsKey("successful"))
                Acknowledge(Client.IdOf(reply));
            dispatcher.HandleResponse(reply);
        }
    }

    private static JArray? Parse(string text)
    {
        try
        {
            return JsonText.Read(text) as JArray;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private void Acknowledge(string id)
    {
        int index = pending.FindIndex(message => Client.IdOf(message) == id);
        if (index >= 0)
            pending.RemoveAt(index);
    }

    private void OnClosed()
    {
        bool wasConnected = state == State.CONNECTED;
        state = State.UNCONNECTED;
        socket = null;
        ping?.Dispose();
        JObject[] lost = [.. pending];
        pending.Clear();
        if (!wasConnected && !everConnected)
        {
            // What waits here goes out with the next connection, which the time-outs of the unanswered messages open.
            dispatcher.Logger.Fatal("WebSocket Closed.");
            return;
        }
        waiting.Clear();
        dispatcher.Logger.Debug(() =>
            $"Client {dispatcher.clientId} failed to send to {endpoint} via websocket: {string.Join(", ", lost.Select(Text))}"
        );
        foreach (var message in lost)
            dispatcher.HandleError(message, immediate: wasConnected);
    }
}
