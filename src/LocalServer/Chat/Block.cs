using LocalServer.Storage;

namespace LocalServer.Chat;

/// <summary>A player does not want to hear from another.</summary>
public sealed class Block : Record
{
    public required int BlockedId { get; init; }

    public object View() => new { SenderId = PlayerId, RecipientId = BlockedId };
}
