using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.ChargeShop;

/// <summary>
/// The store that takes the payments, as the game sees it. It sells what the game server has on its shelf, asks the player for his consent on
/// a sheet of its own, and speaks of each purchase until the game has confirmed it, over any restart.
/// </summary>
public sealed class PurchaseStore
{
    /// <summary>How purchases end. The player decides, unless a test or a sample does.</summary>
    public static PurchaseOutcome Outcome { get; set; }

    /// <summary>Enters the store. What was paid for and never confirmed comes first.</summary>
    /// <param name="productIds">What the game wants to sell there.</param>
    public static void Enter(IReadOnlyCollection<string> productIds, IStoreListener listener) =>
        App.proxy.storeProxy.Open(
            (products, purchases) =>
            {
                products.RemoveAll(product => !productIds.Contains(product.id));
                if (products.Count + purchases.Count == 0)
                    listener.OnInitializeFailed(InitializationFailureReason.NoProductsAvailable);
                else
                    listener.OnInitialized(new PurchaseStore(products, listener));
                purchases.ForEach(listener.ProcessPurchase);
            },
            message =>
            {
                if (message.Length > 0)
                    listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable, message);
                else
                    listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable);
            }
        );

    /// <returns>None when the store does not sell it now.</returns>
    public StoreProduct? Find(string productId) => products.Find(product => product.id == productId);

    public void Buy(StoreProduct product)
    {
        switch (Outcome)
        {
            case PurchaseOutcome.AsThePlayerDecides:
                var sheet = Dialogs.New<StoreSheet>();
                sheet.Initialize(product, () => Pay(product, later: false), () => Fail(product, PurchaseFailureReason.UserCancelled));
                DialogManager.Open(sheet);
                break;
            case PurchaseOutcome.Later:
                Pay(product, later: true);
                break;
            case PurchaseOutcome.Declined:
                Fail(product, PurchaseFailureReason.PaymentDeclined);
                break;
            default:
                Fail(product, PurchaseFailureReason.Unknown);
                break;
        }
    }

    /// <summary>The game has handed over what was paid for.</summary>
    public void Confirm(StoreProduct product) => App.proxy.storeProxy.Settle(product.transactionID);

    private readonly List<StoreProduct> products;
    private readonly IStoreListener listener;

    private PurchaseStore(List<StoreProduct> products, IStoreListener listener) => (this.products, this.listener) = (products, listener);

    private void Pay(StoreProduct product, bool later) =>
        App.proxy.storeProxy.Buy(
            product,
            later,
            bought =>
            {
                if (later)
                    listener.OnPurchaseDeferred(product);
                else
                    listener.ProcessPurchase(product with { transactionID = bought.transactionID, receipt = bought.receipt });
            },
            () => Fail(product, PurchaseFailureReason.PaymentDeclined)
        );

    private void Fail(StoreProduct product, PurchaseFailureReason reason) => listener.OnPurchaseFailed(product, reason);
}

public enum PurchaseOutcome
{
    AsThePlayerDecides,
    Declined,

    /// <summary>The store takes the purchase down and is paid some minutes later.</summary>
    Later,
    Unknown,
}
