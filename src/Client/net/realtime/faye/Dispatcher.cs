using Newtonsoft.Json.Linq;

namespace Faye;

/// <summary>
/// Sends a client's messages and sends them again until they are answered. One lock guards it and its transports: the main thread comes here
/// with messages and timers, the connection with replies and losses.
/// </summary>
internal sealed class Dispatcher
{
    public Dispatcher(Client client, Stage stage, string endpoint)
    {
        this.client = client;
        this.stage = stage;
        transport = new Transport(this, endpoint);
    }

    public readonly Lock Sync = new();

    /// <summary>The client's name at the server; null without a handshake.</summary>
    public string? clientId;

    /// <summary>The advised time-out in seconds.</summary>
    public float timeout = 60;

    /// <summary>Seconds before something that failed is tried again.</summary>
    public const float retry = 5;

    public string Endpoint => transport.Endpoint;

    public Logger Logger => client.Logger;

    public bool IsAnswerDue
    {
        get
        {
            lock (Sync)
                return transport.IsAnswerDue;
        }
    }

    /// <summary>Web addresses become those of their websockets. The one that is in use stays.</summary>
    public void SelectTransport()
    {
        lock (Sync)
        {
            if (!Endpoint.StartsWith("http", StringComparison.Ordinal))
                return;
            transport.Close();
            transport = new Transport(this, "ws" + Endpoint["http".Length..]);
            Logger.Debug(() => "Selected websocket transport for " + Endpoint);
        }
    }

    /// <param name="replyWithin">Seconds after which the message is sent again.</param>
    public void Send(JObject message, double replyWithin)
    {
        lock (Sync)
        {
            string id = Client.IdOf(message);
            if (!envelopes.TryGetValue(id, out var envelope))
                envelopes.Add(id, envelope = new Envelope(message, new Scheduler(retry, replyWithin)));
            SendEnvelope(envelope);
        }
    }

    public void HandleResponse(JObject reply)
    {
        if (envelopes.Remove(Client.IdOf(reply), out var envelope))
            envelope.Timer?.Dispose();
        client.notifier.Enqueue(reply);
        Tell(isUp: true);
    }

    /// <summary>A message got no answer: its connection is given up, and it goes out again, at once or a little later.</summary>
    public void HandleError(JObject message, bool immediate)
    {
        if (!envelopes.TryGetValue(Client.IdOf(message), out var envelope) || envelope.Request is not { } request)
            return;
        envelope.Timer?.Dispose();
        envelope.Timer = null;
        envelope.Request = null;
        if (immediate)
            SendEnvelope(envelope);
        else
            envelope.Timer = After(envelope.Scheduler.Interval, () => Resend(envelope));
        Tell(isUp: false);
        request.Socket?.Close();
    }

    /// <summary>Runs an action on the main thread, under the lock.</summary>
    public Timer After(double seconds, Action action) => Timer.FromSeconds(stage, seconds, () =>
        {
            lock (Sync)
                action();
        });

    public void Dispose()
    {
        lock (Sync)
        {
            foreach (var envelope in envelopes.Values)
                envelope.Timer?.Dispose();
            envelopes.Clear();
            transport.Dispose();
        }
    }

    private sealed record Envelope(JObject Message, Scheduler Scheduler)
    {
        /// <summary>The attempt that waits for its reply.</summary>
        public Transport.Request? Request { get; set; }

        public Timer? Timer { get; set; }
    }

    private readonly Client client;
    private readonly Stage stage;
    private readonly Dictionary<string, Envelope> envelopes = [];
    private Transport transport;
    private bool? isUp;

    private void SendEnvelope(Envelope envelope)
    {
        if (envelope.Request is not null || envelope.Timer is not null)
            return;
        if (!envelope.Scheduler.IsDeliverable)
        {
            envelopes.Remove(Client.IdOf(envelope.Message));
            return;
        }
        envelope.Timer = After(envelope.Scheduler.Timeout, () => HandleError(envelope.Message, immediate: false));
        envelope.Scheduler.Send();
        envelope.Request = transport.Send(envelope.Message);
    }

    private void Resend(Envelope envelope)
    {
        envelope.Timer = null;
        if (envelopes.ContainsKey(Client.IdOf(envelope.Message)))
            SendEnvelope(envelope);
    }

    private void Tell(bool isUp)
    {
        if (this.isUp == isUp)
            return;
        this.isUp = isUp;
        client.Trigger(isUp ? "transport:up" : "transport:down");
    }
}
