using Orvane.Core;
using Orvane.VO;

namespace Scenes.ChargeShop;

/// <summary>The game's one contact with the store: enters it, buys there, and hands on whatever was paid for.</summary>
public sealed class IAPManager : Component, IStoreListener
{
    /// <summary>The store is open to the game.</summary>
    public bool Initialized => storeController is not null;

    /// <param name="toCheckReceipt">Gets each purchase that is paid for, and whether it comes from before.</param>
    /// <param name="onFailed">Gets a title and a message.</param>
    public void Initialize(List<PaymentShopVO> powerItemVOs, Action<PurchaseDataVO, bool> toCheckReceipt, Action<string, string> onFailed)
    {
        purchases = [];
        // What the store still speaks of was never settled: its receipt went with a session that has ended since, or with a refusal.
        issuedTransactionID = "";
        powerItemVOList = powerItemVOs;
        this.toCheckReceipt = toCheckReceipt;
        this.onFailed = onFailed;
        PurchaseStore.Enter([.. powerItemVOs.Select(static pack => pack.android_product_id)], this);
    }

    public void StartPayment(PaymentShopVO paymentShopVO)
    {
        var purchase = new PurchaseDataVO { shopVO = paymentShopVO };
        purchases.Add(purchase);
        string problem = "商品が見つかりません。";
        try
        {
            if (storeController?.Find(paymentShopVO.android_product_id) is { } product)
            {
                storeController.Buy(product);
                return;
            }
        }
        catch (Exception failure)
        {
            // Whatever the store breaks on: the counter would stay locked.
            problem = failure.Message;
        }
        purchases.Remove(purchase);
        onFailed?.Invoke("エラー", problem);
    }

    /// <summary>The purchase is settled: the store may let go of it.</summary>
    public void Purchased(PurchaseDataVO purchase) => storeController?.Confirm(purchase.product);

    public void OnInitialized(PurchaseStore store) => storeController = store;

    public void OnInitializeFailed(InitializationFailureReason reason) => onFailed?.Invoke("エラー", "初期化に失敗しました。" + reason);

    public void OnInitializeFailed(InitializationFailureReason reason, string message) =>
        onFailed?.Invoke("エラー", "初期化に失敗しました:" + message + reason);

    /// <summary>Hands a purchase on. One that comes twice in a row is handed on once, and again with the next visit to the store.</summary>
    public void ProcessPurchase(StoreProduct product)
    {
        if (product.transactionID == issuedTransactionID)
            return;
        issuedTransactionID = product.transactionID;
        var purchase = purchases.Find(started => started.shopVO?.android_product_id == product.id);
        bool isPrevious = purchase is null;
        // Its pack may have left the shop meanwhile.
        purchase ??= new PurchaseDataVO { shopVO = powerItemVOList.Find(pack => pack.android_product_id == product.id) };
        purchase.product = product;
        toCheckReceipt?.Invoke(purchase, isPrevious);
    }

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason)
    {
        int failed = purchases.FindLastIndex(started => started.shopVO?.android_product_id == product.id);
        if (failed >= 0)
            purchases.RemoveAt(failed);
        onFailed?.Invoke(FailureTitle(reason), FailureReason(reason));
    }

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureDescription description) =>
        OnPurchaseFailed(product, description.reason);

    public void OnPurchaseDeferred(StoreProduct product) => App.Instance!.DeferPurchase(product.id);

    public static string FailureTitle(PurchaseFailureReason reason) =>
        reason == PurchaseFailureReason.UserCancelled ? "キャンセル" : "エラー";

    public static string FailureReason(PurchaseFailureReason reason) =>
        reason switch
        {
            PurchaseFailureReason.PurchasingUnavailable => "商品の購入ができません。",
            PurchaseFailureReason.ExistingPurchasePending => "購入処理中です。",
            PurchaseFailureReason.ProductUnavailable => "購入できる商品がありません。",
            PurchaseFailureReason.SignatureInvalid => "SignatureInvalid",
            PurchaseFailureReason.UserCancelled => "購入をキャンセルしました。",
            PurchaseFailureReason.PaymentDeclined => "お支払いに問題がありました。",
            PurchaseFailureReason.Unknown => "購入処理を行えませんでした。",
            _ => "",
        };

    private PurchaseStore? storeController;
    private List<PaymentShopVO> powerItemVOList = [];

    /// <summary>What was begun since the last visit and has not failed.</summary>
    private List<PurchaseDataVO> purchases = [];

    private Action<PurchaseDataVO, bool>? toCheckReceipt;
    private Action<string, string>? onFailed;

    /// <summary>The last purchase that was handed on since then.</summary>
    private string issuedTransactionID = "";
}
