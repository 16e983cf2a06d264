/*
 * Treats each repeatable purchase, pack, market trade and weapon sale as a conversion from priced
 * items into one item, and works out the least money an item can cost. LeastCosts gathers these
 * conversions as Way records and repeats them until no cost falls any further, failing at once if
 * a chain yields money for less than it took. The first test rests mainly on that inner check, and
 * the counter test reuses the costs to compare what a shop's goods return per coin. The refill
 * test needs no costs and sets the settings against a shop row directly.
 */
using LocalServer.Markets;
using LocalServer.Masters;
using LocalServer.Shops;
using Rules.Formulas;

namespace LocalServer.Tests.Markets;

/// <summary>What everything costs at least, by whatever way through shops, packs and the market.</summary>
public class PriceTests
{
    private const string Money = "code_item_0000_0001";
    private const string SmithsCoin = "code_item_0010_0004";
    private static readonly string[] Orbs = ["code_item_0000_0002", "code_item_0000_0003"];
    private static readonly MasterRows Rows = Samples.Masters;

    [Fact]
    public void No_way_through_shops_and_market_comes_back_to_more_money_than_it_took()
    {
        var cost = LeastCosts();
        // The ways lead somewhere: the market's things can all be had.
        Assert.All(Rows.All("market_price_masters"), price => Assert.Contains(price.Text("item_code"), cost.Keys));
    }

    /// <summary>Players see what a thing costs at one counter, not that they could have had three of them at the next.</summary>
    [Fact]
    public void No_counter_asks_several_times_as_much_for_one_thing_as_for_its_others()
    {
        const int several = 3;
        var cost = LeastCosts();
        // Goods without a known cost are left out here because OfCoin looks their cost up by key
        // and would throw.
        var counters = Rows.All("shop_item_masters")
            .Where(goods => goods.Number("reset_kind") > 0 && cost.ContainsKey(goods.Text("item_code")))
            .ToLookup(goods => goods.Text("shop_code"));
        foreach (var counter in counters)
        {
            var shop = Rows.Get("shop_masters", counter.Key);
            var worth = counter
                .Select(goods => (Name: Name(goods.Text("item_code")), OfCoin: OfCoin(shop, goods)))
                .OrderBy(thing => thing.OfCoin)
                .ToList();
            // The middle of the sorted list, the upper one for an even count: of four things it is
            // the third. A lookup has no empty groups, so the index is valid.
            var usual = worth[worth.Count / 2].OfCoin;
            // Only poor bargains fail. With a usual return of 30 per coin, a thing that returns 9
            // fails since 27 is below 30, while one that returns 10 passes, as does one that
            // returns 300.
            Assert.All(worth, thing =>
                Assert.True(thing.OfCoin * several >= usual, $"{shop.Text("name")}: {thing.Name} ({thing.OfCoin:0.##} of {usual:0.##})")
            );
        }

        // What a coin of the counter's first currency brings, once the others are paid.
        double OfCoin(Row shop, Row goods)
        {
            var prices = ShopGoods.PricesOf(shop, goods).ToList();
            // A further currency without a known cost counts as 0. Two pieces worth 100 each, for
            // 30 coins and others worth 50, make (200 - 50) / 30 = 5 for each coin.
            var others = prices.Skip(1).Sum(price => cost.GetValueOrDefault(price.ItemCode).Value * price.Count);
            return (cost[goods.Text("item_code")].Value * goods.Number("quantity") - others) / prices[0].Count;
        }
    }

    /// <summary>Whoever runs out of it taps the plus beside it and never sees what the counter asks.</summary>
    [Theory]
    [InlineData("ap", "code_item_1004_0001")]
    [InlineData("bp", "code_item_1066_0001")]
    public void A_refill_costs_no_more_than_the_same_at_the_counter(string point, string itemCode)
    {
        var goods = Rows.All("shop_item_masters").First(goods => goods.Text("item_code") == itemCode && IsForOrbs(goods));
        // The power setting takes the place of the price and the other that of the quantity, to
        // match price over quantity at the counter. The cast comes before the division so that
        // fractions are kept.
        var refill = (double)Rows.Settings.Number($"paid_{point}_power") / Rows.Settings.Number($"paid_{point}");
        Assert.InRange(refill, 0, (double)goods.Number("price") / goods.Number("quantity"));

        static bool IsForOrbs(Row goods) => Orbs.Contains(Rows.Get("shop_masters", goods.Text("shop_code")).Text("currency_item_code"));
    }

    /// <summary>By ways that are open again and again. What there is once in a lifetime may be a present.</summary>
    private static Dictionary<string, (double Value, string Way)> LeastCosts()
    {
        // Made into a list because the loop below goes over the ways many times.
        var ways = Shops().Concat(Packs()).Concat(Market()).Concat(Smith()).ToList();
        // Money is the unit: it costs 1, and every other cost is derived from it.
        var cost = new Dictionary<string, (double Value, string Way)> { [Money] = (1, "") };
        for (var found = true; found; )
        {
            found = false;
            // The filter runs lazily, so an item that gets its cost earlier in a pass already
            // opens later ways in the same pass. Ways with a price that is still unknown wait for
            // a later one.
            foreach (var way in ways.Where(way => way.Prices.All(price => cost.ContainsKey(price.ItemCode))))
            {
                var paid = way.Prices.Sum(price => cost[price.ItemCode].Value * price.Count);
                var each = paid / way.Count;
                // The small margin keeps rounding from passing as an improvement, which would
                // start yet another pass. It also lets a round trip that ends exactly even go
                // through.
                if (cost.TryGetValue(way.ItemCode, out var known) && known.Value <= each + 1e-9)
                    continue;
                // Each way carries the text of the ways before it, so a failure tells the whole
                // chain and not just its last step.
                var told =
                    $"{string.Join(" ", way.Prices.Select(price => cost[price.ItemCode].Way))} → {way.Count} {Name(way.ItemCode)} ({each:0.##})";
                // Money starts at 1, so coming this far with it means that a chain made it
                // cheaper. Buying for 100 and selling for 120 gives 100 / 120, about 0.83.
                Assert.True(way.ItemCode != Money, $"This prints money: {told}");
                cost[way.ItemCode] = (each, told);
                found = true;
            }
        }
        return cost;
    }

    /// <summary>
    /// Paying all the prices together, once, brings Count pieces of the item.
    /// </summary>
    private sealed record Way(string ItemCode, int Count, params IReadOnlyList<Price> Prices);

    private static IEnumerable<Way> Market()
    {
        var tax = Rows.Settings.Number("market_tax");
        foreach (var price in Rows.All("market_price_masters"))
        {
            var (code, currency) = (price.Text("item_code"), price.Text("currency_item_code"));
            // Each row gives a way in and a way out: one piece bought at the least asked with tax
            // added, and one sold at the most paid, which takes the tax into account as well.
            yield return new Way(code, 1, new Price(currency, (int)MarketPrice.WithTax(1, Stallholders.LeastAsked(price), tax)));
            yield return new Way(currency, Stallholders.MostPaid(price, tax), new Price(code, 1));
        }
    }

    /// <summary>Weapons that were bought can be sold to the smith as well.</summary>
    private static IEnumerable<Way> Smith() =>
        from item in Rows.All("item_masters")
        where (ItemKind)item.Number("kind") == ItemKind.Weapon
        let weapon = Rows.Get("weapon_masters", item.Text("kind_code"))
        select new Way(SmithsCoin, weapon.Number("selling_item_num"), new Price(item.Text("code"), 1));

    /// <summary>
    /// Up to five numbered part prices replace the shop's own currency and price if at least one of
    /// them names an item; otherwise the plain price counts. Goods that are one kind of orb yield a
    /// way to each kind.
    /// </summary>
    private static IEnumerable<Way> Shops() =>
        from goods in Rows.All("shop_item_masters")
        where goods.Number("reset_kind") > 0 && goods.Text("item_code").Length > 0
        let shop = Rows.Get("shop_masters", goods.Text("shop_code"))
        let currency = shop.Text("currency_item_code")
        let parts = Enumerable
            .Range(1, 5)
            .Select(place => new Price(goods.Text($"sub_currency_item_code_{place}"), goods.Number($"sub_currency_price_{place}")))
            .Where(part => part.ItemCode.Length > 0)
            .ToList()
        from code in Same(goods.Text("item_code"))
        select new Way(code, goods.Number("quantity"), parts.Count > 0 ? parts : [new Price(currency, goods.Number("price"))]);

    /// <summary>What is in a pack is worth what it brings on the market.</summary>
    private static IEnumerable<Way> Packs()
    {
        foreach (
            var pack in Rows.All("payment_shop_masters")
                .Where(pack => pack.Number("reset_kind") > 0 || pack.Number("subscribable_days") > 0)
        )
        {
            var price = new Price(pack.Text("currency_item_code"), pack.Number("price"));
            var orbs = pack.Number("add_charge_point") + pack.Number("add_free_point");
            // The whole price is set against the orbs alone here, and against the items alone
            // below. A pack at 100 with 10 orbs and items worth 50 makes orbs cost 10 each and
            // money 2 each.
            if (orbs > 0)
                foreach (var code in Orbs)
                    yield return new Way(code, orbs, price);
            // A subscription's items count once for each of its days, those of other packs once: 2
            // pieces worth 50 over 30 days make 3000.
            var worth = pack.Parts("pack_items")
                .Sum(part => part.Number("quantity") * Worth(part) * Math.Max(1, pack.Number("subscribable_days")));
            if (worth > 0)
                yield return new Way(Money, worth, price);
        }
    }

    /// <summary>
    /// Things that the market does not trade, or whose first price row is in another currency,
    /// count as 0 and so add nothing to a pack.
    /// </summary>
    private static int Worth(Row part) =>
        Rows.All("market_price_masters").FirstOrDefault(price => price.Text("item_code") == part.Text("item_code")) is { } price
        && price.Text("currency_item_code") == Money
            ? Stallholders.MostPaid(price, Rows.Settings.Number("market_tax"))
            : 0;

    /// <summary>龍玉 that were paid for do whatever the others do.</summary>
    private static IEnumerable<string> Same(string itemCode) => Orbs.Contains(itemCode) ? Orbs : [itemCode];

    private static string Name(string itemCode) => Rows.Get("item_masters", itemCode).Text("name");
}
