using Newtonsoft.Json.Linq;
using Orvane.Core;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Orvane.Proxy;

// Before something is paid for, the server says whether it may be.
public sealed partial class PaymentShopProxy
{
    /// <summary>What <see cref="PreparePaymentVantor"/> asks for: whoever calls it fills this in first.</summary>
    public readonly PreparePaymentInfo LastPreparePaymentInfo = new();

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

    /// <summary>Prepares the counter in the edition of the PC store.</summary>
    public void PreparePaymentVantor()
    {
        var (store, asked) = (VantorSdkWrapper.Instance, LastPreparePaymentInfo);
        App.proxy.vantorProxy.preparePayment(store.viewerId, store.onetimeToken, asked.age_type, asked.shop_code, asked.callback!);
    }

    public void ClearLastPrePayment() => LastPreparePaymentInfo.Clear();

    /// <summary>Buys as the form on the server's own page does.</summary>
    public void CreatePayment(string shop_code, int age_type, Action<JToken> callback) =>
        loader.PostJSON(
            "/api/payment_shops/create_payment.json",
            new JObject
            {
                ["utf8"] = "✓",
                ["payment_shop_code"] = shop_code,
                ["age_type"] = $"{age_type}",
                ["commit"] = "購入",
                ["os_type"] = osType,
            },
            reply => callback(reply)
        );

    public sealed class PreparePaymentInfo
    {
        public string shop_code = "";
        public int age_type;
        public Action<JToken>? callback;

        public void Clear() => (shop_code, age_type, callback) = ("", 0, null);
    }
}
