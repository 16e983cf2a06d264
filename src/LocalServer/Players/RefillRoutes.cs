using LocalServer.Requests;

namespace LocalServer.Players;

/// <summary>Tells whoever plays what has come back with time, and sells it for 龍玉 to those who can't wait.</summary>
public sealed class RefillRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("payment_shops/buy_ap", BuyAp);
        routes.Post("payment_shops/buy_bp", BuyBp);
        routes.Post("payment_shops/buy_ebp", BuyEbp);
        // The arena's screen asks for the same under an address of its own.
        routes.Post("pvp_events/bp_recovery", BuyBp);
    }

    public override void Live(Call call)
    {
        foreach (var player in call.Records.All<Player>().Where(player => call.World.Channels.HasListeners(player.PlayerCh)))
        {
            Points.Recover(player, call.Masters, call.Now);
            // Most of it has come back within some request of his, whose answer says nothing of it.
            if (player.HasUntoldPoints || player.HasPointsToRepeat)
                Points.Tell(call, player);
        }
    }

    /// <summary>What was told on a line that nobody had noticed to be cut is lost with it: whoever opens a new one hears it there.</summary>
    public override IEnumerable<object> Greeting(Call call, string channel)
    {
        if (call.Records.All<Player>().FirstOrDefault(player => player.PlayerCh == channel) is not { } player)
            return [];
        Points.Recover(player, call.Masters, call.Now);
        return Points.News(player);
    }

    private static object? BuyAp(Call call)
    {
        var settings = call.Masters.Settings;
        var count = call.Values.Count("count", most: 100);
        if (call.Player.Ap + count * settings.Number("paid_ap") > settings.Number("max_ap"))
            throw new Refusal("おにぎりは、これ以上持てません。");
        Purse.PayPower(call.Player, count * settings.Number("paid_ap_power"));
        Points.GiveAp(call.Player, count * settings.Number("paid_ap"), call.Masters, call.Now);
        return null;
    }

    private static object BuyBp(Call call)
    {
        Points.GiveBp(call.Player, Bought(call, "bp", call.Player.Bp));
        return new { call.Player.Bp, call.Player.Ebp };
    }

    private static object BuyEbp(Call call)
    {
        Points.GiveEbp(call.Player, Bought(call, "ebp", call.Player.Ebp));
        return new { call.Player.Bp, call.Player.Ebp };
    }

    /// <summary>Takes the price of one purchase.</summary>
    /// <param name="point">Its name in the settings.</param>
    /// <returns>How many it brings.</returns>
    private static int Bought(Call call, string point, int held)
    {
        var settings = call.Masters.Settings;
        var (bought, most) = (settings.Number($"paid_{point}"), settings.Number($"max_{point}"));
        if (held + bought > most)
            throw new Refusal($"{most}を超えてしまうため回復できません。");
        Purse.PayPower(call.Player, settings.Number($"paid_{point}_power"));
        return bought;
    }
}
