using LocalServer.Masters;
using LocalServer.Storage;

namespace LocalServer.Payments;

/// <summary>
/// A purchase as the small store behind the counter has it. It stays until the game says that it is settled, whatever ends in between.
/// </summary>
public sealed class StoreOrder : Record
{
    public required string Transaction { get; init; }

    /// <summary>What was sold, as it was then: its row may be gone when the goods are handed over.</summary>
    public required Row Pack { get; init; }

    public required PaidBy PaidBy { get; init; }

    public required OrderStatus Status { get; set; }

    public required DateTime At { get; init; }

    public override string Key() => Transaction;
}

public enum PaidBy
{
    StoreManager,
    CardPage,
    PcStore,
}

public enum OrderStatus
{
    /// <summary>Taken down, and paid for later.</summary>
    Unpaid,

    /// <summary>The price is taken; the goods are still owed.</summary>
    Paid,
    HandedOver,

    /// <summary>The game knows: the store speaks of it no more.</summary>
    Settled,
    Cancelled,
}
