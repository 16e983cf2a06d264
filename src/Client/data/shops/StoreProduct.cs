namespace Orvane.VO;

/// <summary>Something that the store sells, and what it tells of the player's last purchase of it.</summary>
/// <param name="transactionID">Empty before there is a purchase.</param>
/// <param name="receipt">Proves the payment to the game server.</param>
public record StoreProduct(string transactionID, string receipt)
{
    public string id { get; init; } = "";

    public string title { get; init; } = "";

    public int price { get; init; }

    /// <summary>What the price is paid in: something that is earned in the game.</summary>
    public string currencyItemCode { get; init; } = "";
}
