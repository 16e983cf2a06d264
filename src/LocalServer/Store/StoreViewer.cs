using LocalServer.Storage;

namespace LocalServer.Store;

/// <summary>Somebody whom the PC store knows, and the player that he has here.</summary>
public sealed class StoreViewer : Record
{
    public required string ViewerId { get; init; }

    /// <summary>The device that stands for him: he may play on any.</summary>
    public string AccountUuid { get; set; } = "";

    public string TokenHash { get; set; } = "";

    public DateTime TokenEndsAt { get; set; }

    public override string Key() => ViewerId;
}
