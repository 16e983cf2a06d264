using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Sells premium currency for money, and stamina and battle points for premium currency.</summary>
public sealed partial class PaymentShopProxy : BaseProxy
{
    public const string PaymentLogsUrl = "/api/payment_shops/payment_logs";

    /// <summary>Where the server tells what will soon expire. Nobody asks yet.</summary>
    public const string WillExpirePointUrl = "/api/payment_shops/will_expire_point";

    /// <summary>The shop's packs. What has been paid in this month and whether a purchase is pending come along.</summary>
    public void Load(Action<List<PaymentShopVO>> callback) =>
        loader.GetJSON("/api/payment_shops.json", callback: reply => callback(BuildPaymentShopVOs(reply)));

    /// <param name="callback">Gets the whole reply: its status says whether the purchase may go on.</param>
    public void PreparePayment(string shop_code, int age_type, Action<JToken> callback) =>
        loader.PostJSON(
            "/api/payment_shops/prepare_payment.json",
            new JObject
            {
                ["shop_code"] = shop_code,
                ["age_type"] = age_type,
                ["os_type"] = osType,
            },
            reply => callback(reply)
        );

    /// <summary>Buys without a store, as on a developer's server.</summary>
    public void CreatePayment(string shop_code, int age_type, Action<JToken> callback) =>
        loader.PostJSON(
            "/api/payment_shops/create_payment.json",
            new JObject
            {
                ["utf8"] = "✓",
                ["payment_shop_code"] = shop_code,
                // This request takes the age as a form would send it.
                ["age_type"] = $"{age_type}",
                ["commit"] = "購入",
                ["os_type"] = osType,
            },
            reply => callback(reply)
        );

    /// <summary>Delivers the store's receipt.</summary>
    public void AfterPayment(
        string productID,
        string receipt,
        string transactionID,
        string signature,
        string clientVersion,
        Action<JToken> callback,
        AppLoader.ErrorCallback? error_callback = null
    ) => Deliver(productID, receipt, transactionID, signature, clientVersion, callback, error_callback);

    /// <summary>Delivers the receipt of a store that does not sign any.</summary>
    public void DebugAfterPayment(
        string productID,
        string receipt,
        string transactionID,
        string clientVersion,
        Action<JToken> callback,
        AppLoader.ErrorCallback? error_callback = null
    ) => Deliver(productID, receipt, transactionID, null, clientVersion, callback, error_callback);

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

    public void GetPaymentLogs(Action<PaymentLogsVO> callback) =>
        loader.GetJson<PaymentLogsVO>(PaymentLogsUrl, callback: logs => callback(logs!));

    public List<PaymentShopVO> BuildPaymentShopVOs(JToken json)
    {
        List<PaymentShopVO> packs = [.. Required(json, "shop_items").Select(BuildPaymentShopVO)];
        AgeVerification.Instance.totla_price = (int)Required(json, "total_price");
        App.core.pending = (bool)Required(json, "pending");
        return packs;
    }

    public PaymentShopVO BuildPaymentShopVO(JToken json)
    {
        var pack = BuildVO<PaymentShopVO>(json);
        pack.pack_items =
        [
            .. Required(json, "pack_items")
                .Select(item => new PaymentShopItemVO
                {
                    item_code = item["item_code"]!.ToString(),
                    num = (int)Required(item, "quantity"),
                    kind = (int?)item["kind"] ?? (int)PaymentShopItemVO.KIND.ITEM,
                }),
        ];
        if (Given(Required(json, "end_at")))
            pack.end_at = ((string?)json["end_at"]).ToDateTime(default);
        pack.restricted_payment_shop_codes = [.. Required(json, "restricted_payment_shop_codes").Select(code => code.ToString())];
        return pack;
    }

    public sealed class PaymentLogsVO
    {
        public PaymentLogDetail[] payment_logs = [];
    }

    /// <summary>Something that was bought for money.</summary>
    public sealed class PaymentLogDetail
    {
        public string name;
        public int price;
        public string created_at;
        public int sbps_order_id;
    }

    private const int osType = (int)PlayerVO.OS_TYPE.ANDROID;

    private static void Deliver(
        string product,
        string receipt,
        string transaction,
        string? signature,
        string clientVersion,
        Action<JToken> callback,
        AppLoader.ErrorCallback? refused
    )
    {
        var body = new JObject { ["purchase_token"] = transaction, ["receipt_data"] = receipt };
        if (signature is not null)
            body["signature"] = signature;
        body["product_id"] = product;
        body["os_type"] = osType;
        body["client_version"] = clientVersion;
        loader.PostJSON("/api/payment_shops/after_payment.json", body, reply => callback(reply), refused);
    }
}
