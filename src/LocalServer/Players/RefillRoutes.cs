using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Players;

/// <summary>Sells for 龍玉 what would come back with time.</summary>
public sealed class RefillRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("payment_shops/buy_ap", BuyAp);
        routes.Post("payment_shops/buy_bp", call => BuyPoint(call, "paid_bp_power", player => player.Bp++));
        routes.Post("payment_shops/buy_ebp", call => BuyPoint(call, "paid_ebp_power", player => player.Ebp++));
    }

    private static object? BuyAp(Call call)
    {
        var settings = call.Masters.Settings;
        var count = call.Values.Count("count", most: 100);
        var full = call.Player.Ap + count * settings.Number("paid_ap");
        if (full > settings.Number("max_ap"))
            throw new Refusal("おにぎりは、これ以上持てません。");
        Purse.PayPower(call.Player, count * settings.Number("paid_ap_power"));
        call.Player.Ap = full;
        if (full >= Points.MaxAp(call.Player, call.Masters))
            call.Player.NextApRecoveryAt = null;
        return null;
    }

    private static object BuyPoint(Call call, string price, Action<Player> add)
    {
        Purse.PayPower(call.Player, call.Masters.Settings.Number(price));
        add(call.Player);
        return new { call.Player.Bp, call.Player.Ebp };
    }
}
