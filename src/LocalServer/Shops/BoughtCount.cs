using LocalServer.Storage;

namespace LocalServer.Shops;

/// <summary>How often a player has bought something since it was last counted anew.</summary>
public sealed class BoughtCount : Record
{
    public required string Code { get; init; }

    public int Count { get; set; }

    [NeverMoved]
    public DateTime At { get; set; }

    public override string Key() => KeyOf(PlayerId, Code);
}
