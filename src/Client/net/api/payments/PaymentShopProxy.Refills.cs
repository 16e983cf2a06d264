/*
 * Sells stamina and arena battles for premium currency. Each purchase is posted first; only the
 * reply's handler raises the local count and takes the price, read from App.core.gameInfoVO, off
 * Player.power, before the caller is told. BuyBP and BuyEBP share Buy, which drops empty replies,
 * while BuyAP posts by itself and does not look at its reply.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// What premium currency fills up again.
public sealed partial class PaymentShopProxy
{
    public void BuyAP(int buyNum, Action callback, AppLoader.ErrorCallback? error_callback = null) =>
        loader.PostJSON(
            "/api/payment_shops/buy_ap.json",
            new JObject { ["count"] = buyNum },
            _ =>
            {
                // Gain and price both grow with buyNum: at 50 stamina for 10 power, buying 3 adds
                // 150 and takes 30.
                Player.ap += Prices.paid_ap * buyNum;
                Player.power -= Prices.paid_ap_power * buyNum;
                App.core.RefreshAp();
                callback();
            },
            error_callback
        );

    /// <summary>Further battles of the arena.</summary>
    public void BuyBP(Action? callback, AppLoader.ErrorCallback? error_callback = null) =>
        Buy(
            "bp",
            _ =>
            {
                // Raised before it is copied, so that bp and bpr agree: 2 becomes 3 in both.
                Player.bpr.Value = ++Player.bp;
                Player.power -= Prices.paid_bp_power;
                callback?.Invoke();
            },
            error_callback
        );

    /// <summary>Further battles of an event's arena.</summary>
    public void BuyEBP(Action? callback, AppLoader.ErrorCallback? error_callback = null) =>
        Buy(
            "ebp",
            reply =>
            {
                // The new count is the server's own, not one added here, and goes to both ebp and
                // ebpr.
                Player.ebp = Player.ebpr.Value = (int)Required(reply, "ebp");
                Player.power -= Prices.paid_ebp_power;
                callback?.Invoke();
            },
            error_callback
        );

    private static PlayerVO Player => App.core.playerVO;

    private static GameInfoVO Prices => App.core.gameInfoVO;

    /// <summary>An empty reply says that nothing was sold.</summary>
    private static void Buy(string points, Action<JToken> bought, AppLoader.ErrorCallback? refused) =>
        loader.PostJSON(
            $"/api/payment_shops/buy_{points}.json",
            callback: reply =>
            {
                // On an empty reply neither bought nor refused is called from here, so the
                // caller's callback does not run.
                if (!IsEmpty(reply))
                    bought(reply);
            },
            errorCallback: refused
        );
}
