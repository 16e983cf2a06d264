using LocalServer.Storage;

namespace LocalServer.Cards;

/// <summary>A memory in a player's album.</summary>
public sealed class Card : Record
{
    public required string MemorialCardCode { get; init; }

    public int Count { get; set; }

    /// <summary>When the player got the first of them, and the last.</summary>
    public DateTime? CreatedAt { get; set; }

    public DateTime? UpdatedAt { get; set; }

    public bool Favorited { get; set; }

    public override string Key() => KeyOf(PlayerId, MemorialCardCode);
}
