using LocalServer.Players;
using LocalServer.Storage;

namespace LocalServer.Realtime;

/// <summary>Who listens to which channel, and the way to all of them.</summary>
public sealed class Channels(World world)
{
    private const int MostListeners = 5000;

    /// <summary>How the channels of all chats begin.</summary>
    private const string Talk = "/chat/";

    /// <summary>Whoever stays away for longer begins anew.</summary>
    private static readonly TimeSpan LongestAbsence = TimeSpan.FromMinutes(5);

    private readonly Lock @lock = new();
    private readonly Dictionary<string, Listener> listeners = [];
    private readonly Dictionary<string, HashSet<Listener>> byChannel = [];

    /// <summary>Tells everyone who listens.</summary>
    public void Publish(string channel, object message, object? time = null)
    {
        if (!HasListeners(channel))
            return;
        var open = Frame(channel, message, time);
        var isTalk = channel.StartsWith(Talk, StringComparison.Ordinal);
        List<Listener> gone = [];
        lock (@lock)
            foreach (var listener in byChannel.GetValueOrDefault(channel) ?? [])
                if (HasLeft(listener) || !listener.Deliver(open, isTalk))
                    gone.Add(listener);
        gone.ForEach(listener => _ = Remove(listener));
    }

    /// <summary>Tells one of those who listen.</summary>
    internal void Tell(Listener listener, string channel, object message)
    {
        var open = Frame(channel, message, null);
        lock (@lock)
            listener.Deliver(open);
    }

    public bool HasListeners(string channel)
    {
        lock (@lock)
            return byChannel.TryGetValue(channel, out var all) && !all.All(HasLeft);
    }

    /// <summary>Finds a client by its id, also one from before the server started.</summary>
    internal async Task<Listener?> Find(string clientId)
    {
        lock (@lock)
            if (listeners.TryGetValue(clientId, out var known))
                return known;
        Listener? back = null;
        await Requests.Call.Act(world, call =>
        {
            if (call.Records.Find<KeptListener>(clientId) is not { } kept)
                return;
            // While he was away he may have been shown out.
            var others = kept.Channels.Concat(kept.Own).ToHashSet();
            back = Enter(clientId, [.. kept.Channels.Where(name => Subject.MayHear(call, name, others))], kept.Own);
        });
        return back;
    }

    internal async Task<Listener> Add(string clientId)
    {
        foreach (var gone in Those(HasLeft))
            await Remove(gone);
        await world.Database.Run(records =>
        {
            records.Add(new KeptListener { ClientId = clientId });
            records.KeepNewest<KeptListener>(MostListeners);
        });
        return Enter(clientId, [], []);
    }

    internal async Task Subscribe(Listener listener, IReadOnlyCollection<string> channels)
    {
        lock (@lock)
            foreach (var channel in channels)
                Join(listener, channel);
        await Keep(listener);
    }

    internal async Task Unsubscribe(Listener listener, IReadOnlyCollection<string> channels)
    {
        lock (@lock)
            foreach (var channel in channels)
                Leave(listener, channel);
        await Keep(listener);
    }

    /// <summary>The player whose own channel is named hears the other no more.</summary>
    internal Task Exclude(string channel, string playerCh) =>
        Task.WhenAll(
            Those(listener => listener.Channels.Contains(channel) && listener.Own.Contains(playerCh))
                .Select(listener => Unsubscribe(listener, [channel]))
        );

    /// <summary>Ends all listening to channels that were a player's own, and whatever else their listeners hear.</summary>
    internal Task Silence(IReadOnlyCollection<string> own) =>
        Task.WhenAll(Those(listener => listener.Channels.Overlaps(own) || listener.Own.Overlaps(own)).Select(Remove));

    internal async Task Remove(Listener listener)
    {
        lock (@lock)
        {
            foreach (var channel in listener.Channels.ToList())
                Leave(listener, channel);
            listeners.Remove(listener.ClientId);
        }
        await world.Database.Run(records =>
        {
            if (records.Find<KeptListener>(listener.ClientId) is { } kept)
                records.Remove(kept);
        });
    }

    /// <summary>Everything that touches a listener runs here, one after the other.</summary>
    internal T With<T>(Func<T> action)
    {
        lock (@lock)
            return action();
    }

    /// <summary>A line is cut: its clients may come back on another.</summary>
    internal void Cut(Line line)
    {
        foreach (var listener in Those(listener => listener.Line == line))
            With(() =>
            {
                listener.Cut(world.Settings.Time.GetUtcNow());
                return true;
            });
    }

    internal List<Listener> Those(Predicate<Listener> are)
    {
        lock (@lock)
            return [.. listeners.Values.Where(listener => are(listener))];
    }

    /// <summary>What waits for him would only fill the memory.</summary>
    private bool HasLeft(Listener listener) => listener.CutAt + LongestAbsence < world.Settings.Time.GetUtcNow();

    /// <summary>A delivery without its number and its end.</summary>
    private static byte[] Frame(string channel, object message, object? time)
    {
        // Deliveries must not look older than those before a restart.
        var text = Json.Reply(
            time is null
                ? new { channel, data = message }
                : new
                {
                    channel,
                    data = message,
                    time,
                }
        );
        return [(byte)'[', .. text.AsSpan(0, text.Length - 1), .. ",\"seq\":"u8];
    }

    private Listener Enter(string clientId, List<string> channels, List<string> own)
    {
        lock (@lock)
        {
            if (listeners.TryGetValue(clientId, out var known))
                return known;
            // Numbers go on above all from before a restart.
            var listener = new Listener(clientId, world.UnixMilliseconds * 1000);
            listener.Own.UnionWith(own);
            listeners[clientId] = listener;
            foreach (var channel in channels)
                Join(listener, channel);
            return listener;
        }
    }

    private void Join(Listener listener, string channel)
    {
        listener.Channels.Add(channel);
        if (channel.StartsWith(Player.ChannelStart, StringComparison.Ordinal))
            listener.Own.Add(channel);
        if (!byChannel.TryGetValue(channel, out var all))
            byChannel[channel] = all = [];
        all.Add(listener);
    }

    private void Leave(Listener listener, string channel)
    {
        listener.Channels.Remove(channel);
        if (byChannel.TryGetValue(channel, out var all) && all.Remove(listener) && all.Count == 0)
            byChannel.Remove(channel);
    }

    private Task Keep(Listener listener)
    {
        List<string> channels,
            own;
        lock (@lock)
            (channels, own) = ([.. listener.Channels], [.. listener.Own]);
        return world.Database.Run(records =>
        {
            if (records.Find<KeptListener>(listener.ClientId) is { } kept)
                (kept.Channels, kept.Own) = (channels, own);
        });
    }
}
