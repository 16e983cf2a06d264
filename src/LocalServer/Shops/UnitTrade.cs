using LocalServer.Storage;

namespace LocalServer.Shops;

/// <summary>How often a player has used an offer of the trade in fighters, since it was last made.</summary>
public sealed class UnitTrade : RoundRecord
{
    public int Count { get; set; }
}
