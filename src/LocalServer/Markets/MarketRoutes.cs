/*
 * Answers the requests for listing, selling, buying and taking back offers on the market. Add
 * wraps each answer in Open, which first checks the player's rank and then lets Stallholders bring
 * the market up to the present hour, so an answer works on offers that residents may just have
 * added, bought or cleared. Changes to offers go through Market; the methods here find the offer
 * or weapon, read the values of the call and shape the reply.
 */
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Weapons;

namespace LocalServer.Markets;

/// <summary>The market at the harbour, where everybody sells to everybody.</summary>
public sealed class MarketRoutes : Subject
{
    private const int HighestPrice = 999_999;

    public override void Add(Routes routes)
    {
        routes.Get("markets/count", Open(Count));
        routes.Get("markets", Open(call => Market.Offers(call, Item(call)).Select(offer => View(call, offer)).ToList()));
        // Takes the first offer as the minimum, so it depends on the order in which Market.Offers
        // returns them; null when there is none.
        routes.Get("markets/minimum", Open(call => Market.Offers(call, Item(call)).Select(offer => View(call, offer)).FirstOrDefault()));
        routes.Get("markets/history", Open(History));
        routes.Get("markets/sell_list", Open(call => Own(call).Select(offer => View(call, offer)).ToList()));
        routes.Post("markets/sell_item", Open(SellItem));
        routes.Post("markets/sell_weapon", Open(SellWeapon));
        routes.Post("markets/{}/buy", Open(Buy));
        routes.Post("markets/{}/cancel", Open(TakeBack));
        routes.Post("markets/expand", Open(Expand));
    }

    /// <summary>What the player sells goes while he does other things.</summary>
    public override void Live(Call call) => Stallholders.CatchUp(call);

    /// <summary>
    /// A setting that is absent reads as 0. Catching up costs little when repeated: at 14:35 it
    /// returns at once if the clock already stands at 14:00.
    /// </summary>
    private static Answer Open(Answer answer) =>
        call =>
        {
            if (call.Player.Rank < call.Masters.Settings.Number("market_useable_rank"))
                throw new Refusal("バザーは、まだ使えません。");
            Stallholders.CatchUp(call);
            return answer(call);
        };

    /// <summary>
    /// Counts offers, not pieces: two offers of 10 and 5 of one item give 2.
    /// </summary>
    private static object Count(Call call) =>
        Market.OnShow(call).GroupBy(offer => offer.ItemCode).ToDictionary(offers => offers.Key, offers => offers.Count());

    private static object History(Call call) => Market.Trades(call, Item(call)).TakeLast(Market.MostTrades).Reverse().ToList();

    private static object? SellItem(Call call)
    {
        Market.SellItem(call, Item(call), call.Values.Count("count", int.MaxValue), Price(call));
        return null;
    }

    private static object? SellWeapon(Call call)
    {
        Market.SellWeapon(call, WeaponRoutes.Own(call, call.Values.Number("weapon_id")), Price(call));
        return null;
    }

    private static object? Buy(Call call)
    {
        // Looked up after the catch-up, so a resident may have bought the offer since the player
        // saw it.
        var offer = Market.OnShow(call).FirstOrDefault(offer => offer.Id == call.Id);
        return Market.Buy(call, offer ?? throw new Refusal("この出品は、もう売り切れました。"), call.Values.Count("count", int.MaxValue));
    }

    /// <returns>The weapon, or how much of the thing was left.</returns>
    private static object TakeBack(Call call)
    {
        // Searches the player's own offers only, so the id of somebody else's is refused like one
        // already sold.
        var offer = Own(call).Find(offer => offer.Id == call.Id) ?? throw new Refusal("この出品は、もう売れました。");
        return Market.TakeBack(call, offer) ?? (object)new { offer.Count };
    }

    private static object? Expand(Call call)
    {
        var settings = call.Masters.Settings;
        // Paid first, so that a payment that throws leaves the limit as it was.
        Purse.PayPower(call.Player, settings.Number("point_to_expand_market_item_count"));
        call.Player.MaxMarketItemCount += settings.Number("market_item_count_to_be_expanded");
        return null;
    }

    private static List<MarketOffer> Own(Call call) => call.Records.Of<MarketOffer>(call.Player.Id);

    private static string Item(Call call) => call.Values.Text("item_code");

    private static int Price(Call call) => call.Values.Count("price", HighestPrice);

    /// <summary>
    /// The seller's record must exist as long as his offer does, or the whole list fails.
    /// </summary>
    private static object View(Call call, MarketOffer offer) =>
        new
        {
            offer.Id,
            offer.ItemCode,
            offer.Count,
            offer.Price,
            SellerName = call.Records.Find<Player>(offer.PlayerId)!.Name,
            offer.DisplayAt,
        };
}
