namespace LocalServer.Shops;

public sealed record Price(string ItemCode, int Count);

/// <summary>Something on sale, for one price or several at once.</summary>
/// <param name="Code">Names it in all shops: what was bought is counted under it.</param>
public sealed record Offer(string Code, params IReadOnlyList<Price> Prices)
{
    /// <summary>How often each player can have it; 0 for any number.</summary>
    public int Limit { get; init; }

    /// <summary>Only purchases since then count towards the limit.</summary>
    public DateTime LimitSince { get; init; }
}
