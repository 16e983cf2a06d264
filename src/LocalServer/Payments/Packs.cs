using LocalServer.LoginBonuses;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Shops;
using LocalServer.Storage;
using Rules.Formulas;

namespace LocalServer.Payments;

/// <summary>The packs at the counter, and what each of them is to a player at this moment.</summary>
public static class Packs
{
    public static IEnumerable<Row> OnSale(Call call) => call.Masters.All("payment_shop_masters").Where(pack => IsOnSale(call, pack));

    public static Row Find(Call call, string code) =>
        call.Masters.Find("payment_shop_masters", code) is { } pack && IsOnSale(call, pack)
            ? pack
            : throw new Refusal("この品は、今は売っていません。");

    /// <summary>Whether the player may buy it now. Whoever has not told his age can't.</summary>
    public static PaymentState Admit(Call call, Row pack)
    {
        if (
            !IsPurchasable(call, pack)
            || IsOnItsWay(call, pack)
            || (pack.Number("maximum_count") is > 0 and var limit && Bought(call, pack) >= limit)
        )
            return PaymentState.HadHisShare;
        var player = call.Player;
        return
            player.AgeYaer > 0
            && AgeLimit.Allows(AgeLimit.TypeOf(player.AgeYaer, player.AgeMonths, call.Now), pack.Number("price"), SpentThisMonth(call))
            ? PaymentState.Welcome
            : PaymentState.TooYoung;
    }

    /// <summary>A pass is for the season in which it was ordered: once that is over there is nothing to hand over.</summary>
    public static bool IsOver(Call call, StoreOrder order) =>
        SeasonOf(call, order.Pack) is { } season && !(season.IsOpen(order.At) && season.IsOpen(call.Now));

    public static Offer OfferOf(Call call, Row pack) =>
        new(pack.Text("code"), new Price(pack.Text("currency_item_code"), pack.Number("price")))
        {
            Limit = pack.Number("maximum_count"),
            LimitSince = Limits.Since(call, pack) ?? RoundOf(call, pack) ?? DateTime.MinValue,
        };

    /// <summary>All that was paid at the counter since the month began, in whatever it was.</summary>
    public static long SpentThisMonth(Call call)
    {
        var month = call.Masters.LastMonthlyReset(call.Now);
        return History(call)
            .Where(purchase => purchase.At >= month && purchase.At <= call.Now)
            .Sum(purchase => purchase.Paid.Sum(price => (long)price.Count));
    }

    /// <summary>What the player has bought at the counter, the newest first.</summary>
    public static IEnumerable<Purchase> History(Call call) => call.Records.NamedOf<Purchase>(call.Player.Id).AsEnumerable().Reverse();

    /// <summary>The purchase that has opened a season's pass to the player; null when he has only the free one.</summary>
    public static Purchase? OfBattlePass(Call call, Row season) =>
        call.Masters.All("payment_shop_masters").FirstOrDefault(pack => PartsOf(pack, PackPart.BattlePass).Contains(season.Text("code")))
            is { } pack
            ? History(call).FirstOrDefault(purchase => purchase.Code == pack.Text("code") && season.IsOpen(purchase.At))
            : null;

    public static Purchase? Latest(Call call, Row pack) =>
        History(call)
            .FirstOrDefault(purchase => purchase.Code == pack.Text("code") && purchase.At >= (RoundOf(call, pack) ?? DateTime.MinValue));

    public static IEnumerable<string> LoginBonusesOf(Row pack) => PartsOf(pack, PackPart.LoginBonus);

    /// <summary>Lays the things of a pack into the player's present box.</summary>
    public static void Send(Call call, Row pack)
    {
        foreach (var item in pack.Parts("pack_items").Where(item => (PackPart)item.Number("kind") == PackPart.Item))
            PresentBox.Put(call.Records, call.Player.Id, pack.Text("name"), item.Text("item_code"), item.Number("quantity"), call.Now);
    }

    public static object View(Call call, Row pack)
    {
        var subscription = Subscription.Of(call, pack);
        return Json.Join(
            pack,
            new
            {
                AndroidProductId = pack.Text("code"),
                AppleProductId = pack.Text("code"),
                AddChargePoint = pack.Number("add_charge_point"),
                AddFreePoint = pack.Number("add_free_point"),
                MaximumCount = pack.Number("maximum_count"),
                CurrentCount = Bought(call, pack),
                EndAt = EndOf(call, pack),
                Campaign = pack.Flag("campaign"),
                SubscribableDays = pack.Number("subscribable_days"),
                Purchasable = IsPurchasable(call, pack),
                LoginBonusDay = subscription is null ? 0 : NextStamp(call, pack),
                RemainDays = subscription?.DaysLeft(call) ?? 0,
                IsBadgeDisplay = Latest(call, pack) is null && pack.Flag("is_badge_display"),
                RestrictedPaymentShopCodes = pack.Texts("restricted_payment_shop_codes"),
            }
        );
    }

    /// <summary>The day that comes next on the pack's card; 0 without one.</summary>
    private static int NextStamp(Call call, Row pack) =>
        LoginBonusesOf(pack).Select(code => StampCards.Of(call, call.Masters.Get("login_bonus_masters", code)).Day + 1).FirstOrDefault();

    /// <summary>A pack that runs for days is paid for, and its receipt still to come: a second one would only begin the same days again.</summary>
    private static bool IsOnItsWay(Call call, Row pack) =>
        pack.Number("subscribable_days") > 0
        && Counter.Of(call, OrderStatus.Paid).Exists(order => order.Pack.Text("code") == pack.Text("code"));

    private static int Bought(Call call, Row pack) => Purchasing.Bought(call, OfferOf(call, pack));

    private static bool IsPurchasable(Call call, Row pack) =>
        (Subscription.Of(call, pack)?.MayGoOn(call, pack) ?? true)
        && !pack.Texts("restricted_payment_shop_codes")
            .Any(code => call.Masters.Find("payment_shop_masters", code) is { } other && Latest(call, other) is not null);

    private static bool IsOnSale(Call call, Row pack) =>
        pack.IsOpen(call.Now)
        && (SeasonOf(call, pack)?.IsOpen(call.Now) ?? true)
        && ((PackKind)pack.Number("kind") != PackKind.RankUp || EndOf(call, pack) > call.Now);

    /// <summary>When the pack goes; null for one that stays.</summary>
    private static DateTime? EndOf(Call call, Row pack) =>
        (PackKind)pack.Number("kind") == PackKind.RankUp
            ? RankUpOffer.Of(call, pack.Number("achieved_rank"))?.EndAt(pack) ?? DateTime.MinValue
            : pack.Time("end_at") ?? SeasonOf(call, pack)?.Time("end_at");

    /// <summary>What comes back under the same code has no memory of the last time.</summary>
    private static DateTime? RoundOf(Call call, Row pack) => pack.Time("beginning_at") ?? SeasonOf(call, pack)?.Time("beginning_at");

    private static Row? SeasonOf(Call call, Row pack) =>
        PartsOf(pack, PackPart.BattlePass).Select(code => call.Masters.Get("battle_pass_masters", code)).FirstOrDefault();

    private static IEnumerable<string> PartsOf(Row pack, PackPart kind) =>
        pack.Parts("pack_items").Where(part => (PackPart)part.Number("kind") == kind).Select(part => part.Text("item_code"));
}
