using Newtonsoft.Json.Linq;

namespace Faye;

/// <summary>A channel of the server and whoever listens to it.</summary>
public sealed class Channel(string name)
{
    public const string HANDSHAKE = "/meta/handshake";
    public const string CONNECT = "/meta/connect";
    public const string SUBSCRIBE = "/meta/subscribe";
    public const string UNSUBSCRIBE = "/meta/unsubscribe";
    public const string DISCONNECT = "/meta/disconnect";

    public string Name => name;

    public Subscription? Subscription { get; set; }

    /// <summary>Hands the whole message to whoever listens.</summary>
    public void Trigger(JObject message) => Subscription?.Callback?.Invoke(message);

    /// <summary>The subscribed channels. Names are compared as they stand: there are no patterns.</summary>
    public sealed class Set
    {
        public List<string> Keys => [.. channels.Keys];

        public bool HasSubscription(string name) => channels.ContainsKey(name);

        /// <summary>The new subscription takes the place of an earlier one.</summary>
        public void Subscribe(string name, Subscription subscription)
        {
            if (!channels.TryGetValue(name, out var channel))
                channels.Add(name, channel = new Channel(name));
            channel.Subscription = subscription;
        }

        public void Subscribe(IEnumerable<string> names, Subscription subscription)
        {
            foreach (string name in names)
                Subscribe(name, subscription);
        }

        /// <returns>False when nobody had subscribed to it.</returns>
        public bool Unsubscribe(string name) => channels.Remove(name);

        public void Remove(string name) => channels.Remove(name);

        public void DistributeMessage(JObject message)
        {
            if ((string?)message["channel"] is { } name && channels.TryGetValue(name, out var channel))
                channel.Trigger(message);
        }

        private readonly OrderedDictionary<string, Channel> channels = [];
    }
}

/// <summary>Somebody who listens to a channel.</summary>
public sealed class Subscription(string channel, Action<JObject>? callback)
{
    public string Channel => channel;

    public Action<JObject>? Callback => callback;

    /// <summary>The server has confirmed it.</summary>
    public bool subscribed { get; internal set; }
}
