using Orvane.VO;

namespace Scenes.ChargeShop;

/// <summary>Who hears what becomes of a visit to the store.</summary>
public interface IStoreListener
{
    void OnInitialized(PurchaseStore store);

    void OnInitializeFailed(InitializationFailureReason reason);

    /// <param name="message">What the store says about it.</param>
    void OnInitializeFailed(InitializationFailureReason reason, string message);

    /// <summary>Something is paid for, now or in an earlier session. The store keeps it until it is confirmed.</summary>
    void ProcessPurchase(StoreProduct product);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);

    /// <param name="description">The reason, and what the store says about it.</param>
    void OnPurchaseFailed(StoreProduct product, PurchaseFailureDescription description);

    /// <summary>The store has taken the purchase down; the payment is still to come.</summary>
    void OnPurchaseDeferred(StoreProduct product);
}

public enum InitializationFailureReason
{
    PurchasingUnavailable,
    NoProductsAvailable,
    AppNotKnown,
}

public sealed record PurchaseFailureDescription(string productId, PurchaseFailureReason reason, string message);

public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    Unknown = 7,
}
