using LocalServer.Storage;

namespace LocalServer.Realtime;

/// <summary>Who listens to what, so that a client that comes back after the server has started anew goes on listening.</summary>
public sealed class KeptListener : Record
{
    public required string ClientId { get; init; }

    public List<string> Channels { get; set; } = [];

    /// <inheritdoc cref="Listener.Own"/>
    public List<string> Own { get; set; } = [];

    public override string Key() => ClientId;
}
