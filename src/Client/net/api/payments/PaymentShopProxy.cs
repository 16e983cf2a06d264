using Newtonsoft.Json.Linq;

namespace Orvane.Proxy;

/// <summary>Sells premium currency and stamina.</summary>
public partial class PaymentShopProxy : BaseProxy
{
    /// <summary>Tells the server of a purchase that waits for its payment.</summary>
    /// <param name="callback">Gets the name of what was bought; empty when the server does not know it.</param>
    /// <param name="refused">The server has not taken note of it.</param>
    public void RegistPendingDeferredPurchase(string storeSpecificId, Action<string> callback, Action refused) =>
        loader.PostJSON(
            "/api/payment_shops/regist_pending_deferred_purchase.json",
            new JObject { ["product_id"] = storeSpecificId },
            reply => callback((string?)reply["product_name"] ?? ""),
            _ => refused()
        );
}
