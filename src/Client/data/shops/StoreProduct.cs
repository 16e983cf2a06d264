namespace Orvane.VO;

/// <summary>What the store tells of a purchase that was paid.</summary>
public record StoreProduct(string transactionID, string receipt);
