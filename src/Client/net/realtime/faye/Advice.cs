using Newtonsoft.Json.Linq;

namespace Faye;

/// <summary>How the server wants its client to behave.</summary>
public sealed class Advice
{
    public enum Reconnect
    {
        handshake = 1,
        retry = 2,
        none = 3,
    }

    public Reconnect reconnect { get; private set; } = Reconnect.retry;

    /// <summary>Milliseconds between two connect requests.</summary>
    public int interval { get; private set; }

    /// <summary>Milliseconds for which the server holds a connect request.</summary>
    public int timeout { get; private set; } = 60000;

    /// <summary>Takes over what the server names; the rest stays as it was.</summary>
    public void Update(JObject advice)
    {
        if (Enum.TryParse<Reconnect>((string?)advice["reconnect"], out var named) && Enum.IsDefined(named))
            reconnect = named;
        interval = Math.Max(0, (int?)advice["interval"] ?? interval);
        timeout = Math.Max(0, (int?)advice["timeout"] ?? timeout);
    }
}
