using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using Rules.Formulas;

namespace LocalServer.Markets;

/// <summary>
/// What the residents do on the market, hour by hour, also while nobody plays: they lay things out, buy the cheapest of what they need, and
/// clear what has lain for days. Nobody earns by buying from them and selling back: the most that they pay for a thing is less than the least
/// that they ask, with the tax.
/// </summary>
public sealed class Stallholders(Call call)
{
    /// <summary>Whoever was away for longer finds the market as lively.</summary>
    private const int MostHours = 72;

    /// <summary>How seldom someone who is up lays something out, and buys something, in an hour.</summary>
    private const int SellSeldom = 4;
    private const int BuySeldom = 3;

    /// <summary>What he spends at once, in 氣力 and in silver; dearer things he buys as seldom as they are dearer.</summary>
    private const int Purse = 6000;
    private const int SilverPurse = 100;
    private const int MostAtOnce = 30;

    /// <summary>How much more than the usual price somebody pays who needs a thing badly, in percent.</summary>
    private const int Need = 8;

    private static readonly TimeSpan Patience = TimeSpan.FromHours(60);

    private readonly Random chance = call.World.ResidentsChance;
    private readonly IReadOnlyList<Row> prices = call.Masters.All("market_price_masters");
    private readonly int tax = call.Masters.Settings.Number("market_tax");

    public static bool IsOne(Call call, Player player) => Neighbourhood.RowOf(call.Records, call.Masters, player.Id) is not null;

    /// <summary>Brings the market up to this hour.</summary>
    public static void CatchUp(Call call)
    {
        var now = call.Now.Date.AddHours(call.Now.Hour);
        var clock = call.Records.Find<MarketClock>("market") ?? call.Records.Add(new MarketClock());
        if (clock.At >= now)
            return;
        var first = now.AddHours(-MostHours);
        var stallholders = new Stallholders(call);
        for (var hour = clock.At > first ? clock.At.AddHours(1) : first; hour <= now; hour = hour.AddHours(1))
            stallholders.Live(hour);
        clock.At = now;
    }

    /// <summary>The least that a resident asks for a thing.</summary>
    public static int LeastAsked(Row price) => price.Number("price");

    /// <summary>The most that a resident pays for a thing.</summary>
    public static int MostPaid(Row price, int tax)
    {
        var usual = price.Number("price");
        return (int)Math.Min(usual * (100L + Need) / 100, MarketPrice.WithTax(1, usual, tax) - 1);
    }

    private void Live(DateTime hour)
    {
        foreach (var old in call.Records.All<MarketOffer>().Where(offer => offer.DisplayAt + Patience < hour))
            if (IsOne(call, call.Records.Find<Player>(old.PlayerId)!))
                call.Records.Remove(old);
        foreach (var (player, _) in Neighbourhood.Awake(call.Records, call.Masters, hour))
        {
            if (chance.Next(SellSeldom) == 0)
                Sell(player, hour);
            if (chance.Next(BuySeldom) == 0)
                Buy(player, hour);
        }
    }

    /// <summary>Most ask little more than usual, now and then somebody far more.</summary>
    private void Sell(Player player, DateTime hour)
    {
        var thing = Any();
        var code = thing.Text("item_code");
        if (call.Records.Of<MarketOffer>(player.Id).Exists(offer => offer.ItemCode == code))
            return;
        var (least, highest) = (LeastAsked(thing), thing.Number("highest_price"));
        call.Records.Add(
            new MarketOffer
            {
                PlayerId = player.Id,
                ItemCode = code,
                Count = IsWeapon(thing) ? 1 : 1 + chance.Next(Affordable(thing, least) * 2),
                Price = least + (int)((highest - least) * Math.Pow(chance.NextDouble(), 12)),
                DisplayAt = hour.AddMinutes(-chance.Next(60)),
            }
        );
    }

    private void Buy(Player player, DateTime hour)
    {
        var thing = Any();
        var code = thing.Text("item_code");
        var cheapest = call
            .Records.All<MarketOffer>()
            .Where(offer => offer.ItemCode == code && offer.PlayerId != player.Id && offer.DisplayAt <= hour)
            .MinBy(offer => (offer.Price, offer.Id));
        var lowest = thing.Number("lowest_price");
        // The fourth root brings most of them close to the highest price that anybody pays.
        var limit = lowest + (int)Math.Round((MostPaid(thing, tax) - lowest) * Math.Pow(chance.NextDouble(), 0.25));
        if (cheapest is null || cheapest.Price > limit || chance.NextDouble() * cheapest.Price > PurseFor(thing))
            return;
        var count = Math.Min(cheapest.Count, 1 + chance.Next(Affordable(thing, cheapest.Price)));
        Market.HandOver(call, cheapest, count, player.Name, hour);
    }

    private Row Any() => prices[chance.Next(prices.Count)];

    private static int Affordable(Row thing, int price) => Math.Clamp(PurseFor(thing) / price, 1, MostAtOnce);

    private static int PurseFor(Row thing) => IsWeapon(thing) ? SilverPurse : Purse;

    private static bool IsWeapon(Row thing) => thing.Text("item_code").StartsWith("code_item_0001_", StringComparison.Ordinal);
}
