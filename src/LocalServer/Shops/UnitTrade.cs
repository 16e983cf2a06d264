using LocalServer.Storage;

namespace LocalServer.Shops;

/// <summary>How often a player has used an offer of the trade in fighters.</summary>
public sealed class UnitTrade : Record
{
    public required string Code { get; init; }

    public int Count { get; set; }

    public override string Key() => $"{PlayerId} {Code}";
}
