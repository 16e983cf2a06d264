using Newtonsoft.Json.Linq;
using Orvane.Core;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Orvane.Proxy;

// Purchases in the edition of the PC store, which names its player itself.
public sealed partial class PaymentShopProxy
{
    /// <summary>What is to be bought there. Whoever calls <see cref="PreparePaymentVantor"/> fills it first.</summary>
    public readonly PreparePaymentInfo LastPreparePaymentInfo = new();

    /// <summary>Asks whether the player may buy it.</summary>
    public void PreparePaymentVantor()
    {
        var store = VantorSdkWrapper.Instance;
        App.proxy.vantorProxy.preparePayment(
            store.viewerId,
            store.onetimeToken,
            LastPreparePaymentInfo.age_type,
            LastPreparePaymentInfo.shop_code,
            reply => LastPreparePaymentInfo.callback?.Invoke(reply)
        );
    }

    public void ClearLastPrePayment() => LastPreparePaymentInfo.Clear();

    public sealed class PreparePaymentInfo
    {
        public string shop_code = "";
        public int age_type;

        /// <summary>Gets the server's whole reply.</summary>
        public Action<JToken>? callback;

        public void Clear()
        {
            shop_code = "";
            age_type = 0;
            callback = null;
        }
    }
}
