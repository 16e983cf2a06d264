using LocalServer.Storage;

namespace LocalServer.Items;

/// <summary>How many of an item a player has.</summary>
public sealed class Item : Record
{
    public required string ItemCode { get; init; }

    public int Num { get; set; }

    public DateTime CreatedAt { get; init; }

    public DateTime UpdatedAt { get; set; }

    public override string Key() => KeyOf(PlayerId, ItemCode);
}
