using LocalServer.Storage;

namespace LocalServer.Presents;

/// <summary>Something that waits in a player's present box, or was taken out of it.</summary>
public sealed class Present : Record
{
    public required string Subject { get; init; }

    public required string AttachCode { get; init; }

    public required int AttachNum { get; set; }

    [NeverMoved]
    public required DateTime ExpiresAt { get; init; }

    public DateTime? ReceivedAt { get; set; }
}
