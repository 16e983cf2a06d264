using LocalServer.Storage;

namespace LocalServer.Markets;

/// <summary>Something that its owner has laid out on the market. What nobody buys stays until he takes it back.</summary>
public sealed class MarketOffer : Record
{
    public required string ItemCode { get; init; }

    public required int Count { get; set; }

    /// <summary>For one, before tax.</summary>
    public required int Price { get; init; }

    /// <summary>The very weapon, which is nobody's meanwhile; 0 for what is like any other of its kind.</summary>
    public int WeaponId { get; init; }

    /// <summary>Buyers see it from then on.</summary>
    public required DateTime DisplayAt { get; init; }
}

/// <summary>Something that was sold there.</summary>
public sealed class MarketTrade : Record
{
    public required string ItemCode { get; init; }

    public required int Count { get; init; }

    public required int Price { get; init; }

    public required string SellerName { get; init; }

    public required string BuyerName { get; init; }

    public required DateTime SoldAt { get; init; }
}

/// <summary>Up to when the residents have done their business.</summary>
public sealed class MarketClock : Record
{
    public DateTime At { get; set; }

    public override string Key() => "market";
}
