using LocalServer.Storage;

namespace LocalServer.Shops;

/// <summary>Something that a player has paid for. It is kept for good: his history and any complaint go by it.</summary>
public sealed class Purchase : Record
{
    /// <summary>The code of its offer.</summary>
    public required string Code { get; init; }

    public required int Count { get; init; }

    public required List<Price> Paid { get; init; }

    /// <summary>By which the season is known whose pass he has bought.</summary>
    [NeverMoved]
    public required DateTime At { get; init; }

    /// <summary>The number under which a desk outside this server took the payment; null for what was paid here.</summary>
    public string? Transaction { get; init; }

    public override string? Key() => Transaction;
}
