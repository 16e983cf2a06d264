using Newtonsoft.Json.Linq;

namespace Orvane.Proxy;

/// <summary>Login and payment in the edition of the PC store.</summary>
public sealed class VantorProxy : BaseProxy
{
    /// <summary>Has the game server confirm with the store who plays.</summary>
    public void confirmLogin(string viewerId, string onetimeToken, Action callback, Action errorCallback) =>
        loader.PostJSON("/api/vtg/confirm_login.json", Viewer(viewerId, onetimeToken), _ => callback(), _ => errorCallback());

    /// <param name="callback">Gets the new token; the old one is worth nothing from then on.</param>
    public void updateOnetimeToken(string viewerId, string onetimeToken, Action<string> callback, Action errorCallback) =>
        loader.PostJSON(
            "/api/vtg/update_onetime_token.json",
            Viewer(viewerId, onetimeToken),
            reply => callback(Required(reply, "onetime_token").ToString()),
            _ => errorCallback()
        );

    /// <summary>Asks whether the player may buy it.</summary>
    public void preparePayment(string viewerId, string onetimeToken, int age_type, string shop_code, Action<JToken> callback)
    {
        var body = Viewer(viewerId, onetimeToken);
        body["age_type"] = age_type;
        body["shop_code"] = shop_code;
        loader.PostJSON("/api/vtg/prepare_payment.json", body, reply => callback(reply));
    }

    public void payment(string viewerId, string onetimeToken, string paymentShopCode, Action<JToken> callback)
    {
        var body = Viewer(viewerId, onetimeToken);
        body["payment_shop_code"] = paymentShopCode;
        loader.PostJSON("/api/vtg/payment.json", body, reply => callback(reply));
    }

    private static JObject Viewer(string viewerId, string onetimeToken) =>
        new() { ["viewer_id"] = viewerId, ["onetime_token"] = onetimeToken };
}
