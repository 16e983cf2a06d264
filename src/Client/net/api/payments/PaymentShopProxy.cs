using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Sells premium currency for money, and stamina and battle points for premium currency.</summary>
public sealed partial class PaymentShopProxy : BaseProxy
{
    public const string PaymentLogsUrl = "/api/payment_shops/payment_logs";

    /// <summary>Which premium currency is about to be lost. Nothing asks for it.</summary>
    public const string WillExpirePointUrl = "/api/payment_shops/will_expire_point";

    /// <summary>The shop's packs. What has been paid in this month and whether a purchase is pending come along.</summary>
    public void Load(Action<List<PaymentShopVO>> callback) =>
        loader.GetJSON("/api/payment_shops.json", callback: reply => callback(BuildPaymentShopVOs(reply)));

    /// <summary>Delivers the store's receipt.</summary>
    public void AfterPayment(
        string productID,
        string receipt,
        string transactionID,
        string signature,
        string clientVersion,
        Action<JToken> callback,
        AppLoader.ErrorCallback? error_callback = null
    )
    {
        var body = Receipt(productID, receipt, transactionID, clientVersion);
        body["signature"] = signature;
        Deliver(body, callback, error_callback);
    }

    /// <summary>For a developers' server, which takes receipts that no store has signed.</summary>
    public void DebugAfterPayment(
        string productID,
        string receipt,
        string transactionID,
        string clientVersion,
        Action<JToken> callback,
        AppLoader.ErrorCallback? error_callback = null
    ) => Deliver(Receipt(productID, receipt, transactionID, clientVersion), callback, error_callback);

    /// <summary>Tells the server of a purchase that waits for its payment.</summary>
    /// <param name="callback">Gets the name of what was bought; empty when the server does not know it.</param>
    /// <param name="refused">The server has not taken note of it.</param>
    public void RegistPendingDeferredPurchase(string storeSpecificId, Action<string> callback, Action? refused = null) =>
        loader.PostJSON(
            "/api/payment_shops/regist_pending_deferred_purchase.json",
            new JObject { ["product_id"] = storeSpecificId },
            reply => callback((string?)reply["product_name"] ?? ""),
            refused is null ? null : _ => refused()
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
            pack.end_at = DateTime.Parse((string)json["end_at"]!, System.Globalization.CultureInfo.InvariantCulture);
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
        public string currency_item_code = ItemMasterVO.POWER_ITEM_CODE;
        public string created_at;
        public int sbps_order_id;
    }

    private const int osType = (int)PlayerVO.OS_TYPE.ANDROID;

    private static JObject Receipt(string productID, string receipt, string transactionID, string clientVersion) =>
        new()
        {
            ["purchase_token"] = transactionID,
            ["receipt_data"] = receipt,
            ["product_id"] = productID,
            ["os_type"] = osType,
            ["client_version"] = clientVersion,
        };

    private static void Deliver(JObject receipt, Action<JToken> callback, AppLoader.ErrorCallback? refused) =>
        loader.PostJSON("/api/payment_shops/after_payment.json", receipt, reply => callback(reply), refused);
}
