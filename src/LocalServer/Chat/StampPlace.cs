using LocalServer.Storage;

namespace LocalServer.Chat;

/// <summary>A place among the stamps at hand, where the player has put one himself.</summary>
public sealed class StampPlace : Record
{
    public required int Element { get; init; }

    public required string StampName { get; set; }
}
