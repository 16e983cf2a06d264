/*
 * Tests the market: the residents' stalls that keep it alive, and the sales between players. Each
 * test starts its own server and moves its clock, because a new offer shows only after a while and
 * the stallholders trade only as time passes. Two tests play days of trading through
 * Stallholders.CatchUp and Market directly. The others mostly send client requests for players
 * whom Enter has given a fixed purse and stock, so that amounts can be checked exactly. What a
 * seller earns arrives as a present, which Sales collects.
 */
using LocalServer.Items;
using LocalServer.Markets;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Weapons;
using Rules.Formulas;

namespace LocalServer.Tests.Markets;

public class MarketTests
{
    /// <summary>
    /// The thing traded in most tests. Enter gives every player 100 of it.
    /// </summary>
    private const string Honey = "code_item_1999_0005";
    /// <summary>
    /// The code of the currency kept in Player.Money. It marks the prices paid in money, and it
    /// cannot itself be offered.
    /// </summary>
    private const string Money = "code_item_0000_0001";
    /// <summary>
    /// The currency in which the weapon is paid. It is held as an item in the inventory, not in
    /// Player.Money.
    /// </summary>
    private const string Silver = "code_item_0010_0003";

    /// <summary>
    /// Plays ten days one by one, since a market that drifts or runs dry would pass a look at the
    /// first day alone.
    /// </summary>
    [Fact]
    public async Task The_market_is_alive_at_sensible_prices_day_after_day()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var prices = test.Server.World.Masters.All("market_price_masters").ToDictionary(price => price.Text("item_code"));
        var traded = 0;
        for (var day = 0; day < 10; day++)
        {
            test.Time.Advance(24 * 3600);
            await test.Act(client, call =>
            {
                // Brings the stallholders' trading up to the present, so it must come after the
                // clock has moved and before the offers are read.
                Stallholders.CatchUp(call);
                var offers = Market.OnShow(call).ToList();
                Assert.InRange(offers.Count, 80, 400);
                // At least two thirds of the priced things must be on show. With 90 prices that
                // means 60 different ones.
                Assert.InRange(offers.Select(offer => offer.ItemCode).Distinct().Count(), prices.Count * 2 / 3, prices.Count);
                Assert.All(offers, offer =>
                    Assert.InRange(offer.Price, prices[offer.ItemCode].Number("price"), prices[offer.ItemCode].Number("highest_price"))
                );
                // Whoever asks what the cheapest asks finds a buyer for most things.
                var cheapest = offers.GroupBy(
                    offer => offer.ItemCode,
                    (code, all) => (Price: prices[code], Asked: all.Min(offer => offer.Price))
                );
                var tax = call.Masters.Settings.Number("market_tax");
                // Averaging ones and zeros gives a share: for more than 60 per cent of the things,
                // the cheapest offer must not ask more than buyers would pay.
                Assert.True(cheapest.Average(thing => thing.Asked <= Stallholders.MostPaid(thing.Price, tax) ? 1 : 0) > 0.6);
                var trades = call.Records.All<MarketTrade>().Count;
                // The records hold the trades of earlier days too, so a day's trade is the growth
                // since the last look.
                Assert.InRange(trades - traded, 10, 300);
                traded = trades;
            });
        }
    }

    /// <summary>Buys whatever is cheap and offers it again for as much as anybody pays, twice a day.</summary>
    [Fact]
    public async Task A_month_of_trying_prints_no_money()
    {
        // The starting purse, against which the final worth is measured.
        const int begin = 5_000_000;
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var (paid, sold) = (new Dictionary<string, double>(), 0);
        // Allows 100 offers at once, so that the usual limit does not hold the trader back.
        await test.Act(client, call => (call.Player.Money, call.Player.MaxMarketItemCount) = (begin, 100));
        for (var visit = 0; visit < 60; visit++)
        {
            test.Time.Advance(12 * 3600);
            await test.Act(client, call =>
            {
                Stallholders.CatchUp(call);
                foreach (var price in call.Masters.All("market_price_masters").Where(price => price.Text("currency_item_code") == Money))
                {
                    var code = price.Text("item_code");
                    // While an earlier offer of the thing is still standing, it is left alone and
                    // nothing more of it is bought.
                    if (call.Records.Of<MarketOffer>(call.Player.Id).Exists(own => own.ItemCode == code))
                        continue;
                    if (Market.Offers(call, code).FirstOrDefault() is not { } cheapest)
                        continue;
                    var (count, before) = (cheapest.Count, call.Player.Money);
                    Market.Buy(call, cheapest, count);
                    // The price of one piece is taken from what really left the purse, tax
                    // included. A later purchase overwrites it.
                    paid[code] = (before - call.Player.Money) / (double)count;
                    // From the usual price up to what nobody would go beyond.
                    var (usual, most) = (price.Number("price"), Stallholders.MostPaid(price, call.Masters.Settings.Number("market_tax")));
                    // Tries four prices in turn. With a usual price of 100 and 130 as the most,
                    // the visits ask 100, 110, 120 and 130.
                    Market.SellItem(call, code, count, usual + (most - usual) * (visit % 4) / 3);
                }
            });
        }
        await test.Act(client, call =>
        {
            var sales = Sales(call);
            sold = sales.Count;
            // Unsold goods are valued at what was last paid for them, or money merely tied up in
            // stock would look like a loss.
            var left = call.Records.Of<MarketOffer>(call.Player.Id).Sum(offer => offer.Count * paid[offer.ItemCode]);
            // Proceeds lie in presents that nobody has claimed, so they are added to the purse.
            // The trader must end at least 1 below the start, but keep half of it.
            Assert.InRange(call.Player.Money + sales.Sum(sale => sale.AttachNum) + left, begin / 2, begin - 1);
        });
        // Makes sure that plenty was really sold, as a trader who sells nothing makes no profit
        // either.
        Assert.InRange(sold, 100, 10_000);
    }

    [Fact]
    public async Task What_is_offered_shows_after_a_while_and_is_paid_without_the_tax()
    {
        await using var test = await TestServer.Start();
        using var seller = await Enter(test, "seller");
        using var buyer = await Enter(test, "buyer");
        await seller.Post(
            "markets/sell_item",
            new
            {
                item_code = Honey,
                count = 10,
                price = 30,
            }
        );
        // A second offer of the same thing is refused while the first one stands, although the
        // seller still has 90 left.
        Assert.Contains(
            "もう出品",
            await seller.Refused(
                "markets/sell_item",
                new
                {
                    item_code = Honey,
                    count = 1,
                    price = 30,
                }
            )
        );
        // Right after the sale the buyer does not see the offer. Ten minutes later it is there.
        Assert.DoesNotContain(await buyer.List("markets?item_code=" + Honey), offer => (int)offer["price"]! == 30);
        test.Time.Advance(600);

        var offer = await buyer.Get("markets/minimum?item_code=" + Honey);
        Assert.Equal((30, 10, seller.Player["name"]), ((int)offer["price"]!, (int)offer["count"]!, offer["seller_name"]));
        // The seller does not find his own offer in the list, though others do.
        Assert.DoesNotContain(await seller.List("markets?item_code=" + Honey), own => (int)own["price"]! == 30);
        // Only the cheapest offer may be bought. Whether a dearer one exists depends on the
        // stallholders, so this check runs only if there is one.
        var dearer = (await buyer.List("markets?item_code=" + Honey)).FirstOrDefault(other => (int)other["price"]! > 30);
        if (dearer is not null)
            Assert.Contains("安い", await buyer.Refused($"markets/{dearer["id"]}/buy", new { count = 1 }));
        // Asking for one more than the ten on offer is refused outright, not cut down to what is
        // there.
        await buyer.Refused($"markets/{offer["id"]}/buy", new { count = 11 });
        await buyer.Post($"markets/{offer["id"]}/buy", new { count = 4 });

        // The buyer began with 1000 and pays the tax on top of the price.
        Assert.Equal(MarketPrice.WithTax(4, 30, 10), 1000 - await test.Act(buyer, call => call.Player.Money));
        Assert.Equal(104, await test.Act(buyer, call => Inventory.Count(call, Honey)));
        // The seller receives 4 × 30 = 120, the bare price.
        Assert.Equal(120, await test.Act(seller, call => Sales(call).Single().AttachNum));
        var trade = (await buyer.List("markets/history?item_code=" + Honey))[0];
        Assert.Equal((4, 30, buyer.Player["name"]), ((int)trade["count"]!, (int)trade["price"]!, trade["buyer_name"]));
        // Cancelling gives back the six unsold pieces, so the seller ends with 100 - 10 + 6 = 96.
        Assert.Equal(6, (int)(await seller.Post($"markets/{offer["id"]}/cancel"))["count"]!);
        Assert.Equal(96, await test.Act(seller, call => Inventory.Count(call, Honey)));
        await buyer.Refused($"markets/{offer["id"]}/buy", new { count = 1 });
    }

    [Fact]
    public async Task All_that_somebody_has_hoarded_can_be_offered_and_bought_at_once()
    {
        await using var test = await TestServer.Start();
        using var seller = await Enter(test, "seller");
        using var buyer = await Enter(test, "buyer");
        // Adds 20,000 to the 100 that Enter has given, and the buyer gets enough money for the
        // price and its tax.
        await test.Act(seller, call => Inventory.Put(call.Records, call.Player.Id, Honey, 20_000, call.Now));
        await test.Act(buyer, call => call.Player.Money = 50_000);
        var hoard = new
        {
            item_code = Honey,
            count = 20_000,
            price = 1,
        };
        await seller.Post("markets/sell_item", hoard);
        test.Time.Advance(600);
        var offer = await buyer.Get("markets/minimum?item_code=" + Honey);
        await buyer.Post($"markets/{offer["id"]}/buy", new { hoard.count });
        // The whole hoard passes in one purchase, on top of the 100 the buyer already had.
        Assert.Equal(20_100, await test.Act(buyer, call => Inventory.Count(call, Honey)));
    }

    /// <summary>
    /// The history must be kept for each thing by itself. Were the oldest trades dropped across all
    /// things, the one early sale would vanish behind the 4000 later ones.
    /// </summary>
    [Fact]
    public async Task Whoever_trades_a_lot_in_one_thing_pushes_out_nothing_of_the_others()
    {
        await using var test = await TestServer.Start();
        using var seller = await Enter(test, "seller");
        using var buyer = await Enter(test, "buyer");
        var other = test.Server.World.Masters.All("market_price_masters").First(static price => price.Text("item_code") != Honey);
        await test.Act(seller, call =>
        {
            // The single sale comes first, so it is older than all the Honey trades.
            Sell(other.Text("item_code"), 1);
            Sell(Honey, 4000);

            void Sell(string code, int times)
            {
                var offer = call.Records.Add(
                    new MarketOffer
                    {
                        PlayerId = call.Player.Id,
                        ItemCode = code,
                        Count = times,
                        Price = 1,
                        DisplayAt = call.Now,
                    }
                );
                // Hands over one piece at a time, so that every piece makes a trade of its own,
                // and skips the requests, which would take far longer.
                for (var time = 0; time < times; time++)
                    Market.HandOver(call, offer, 1, "まとめ買いの客", call.Now);
            }
        });
        Assert.Contains(await buyer.List("markets/history?item_code=" + other.Text("item_code")), static trade =>
            (string?)trade["buyer_name"] == "まとめ買いの客"
        );
        // Of the 4000 trades the list shows just 50.
        Assert.Equal(50, (await buyer.List("markets/history?item_code=" + Honey)).Count());
    }

    [Fact]
    public async Task A_weapon_changes_hands_as_it_is()
    {
        await using var test = await TestServer.Start();
        using var seller = await Enter(test, "seller");
        using var buyer = await Enter(test, "buyer");
        var id = await test.Act(seller, call =>
        {
            // Makes room for the weapon in the seller's armoury, and below in the buyer's.
            call.Player.MaxWeaponCount = 200;
            return Armoury.Add(call, "code_weapon_3311_01", 1)[0].Id;
        });
        await test.Act(buyer, call => call.Player.MaxWeaponCount = 200);
        // Marks the weapon as part of a preset, to check that the mark does not travel to the
        // buyer.
        await test.Act(seller, call => call.Records.Find<Weapon>(id)!.IsSetPresets = true);
        await seller.Post("markets/sell_weapon", new { weapon_id = id, price = 1 });
        // The weapon left the seller when it was offered, so it cannot be offered a second time.
        await seller.Refused("markets/sell_weapon", new { weapon_id = id, price = 1 });
        Assert.Empty(await test.Act(seller, call => call.Records.Of<Weapon>(call.Player.Id).Where(weapon => weapon.Id == id)));
        test.Time.Advance(600);
        // On the market a weapon goes by an item code: code_weapon_3311_01 is asked for as
        // code_item_0001_3311_01.
        var offer = await buyer.Get("markets/minimum?item_code=code_item_0001_3311_01");
        var bought = await buyer.Post($"markets/{offer["id"]}/buy", new { count = 1 });
        // The id stays the same, so it is the very weapon that changes hands and not a new one of
        // its kind.
        Assert.Equal((id, "code_weapon_3311_01"), ((int)bought["id"]!, (string?)bought["weapon_code"]));
        Assert.False((bool)bought["is_set_presets"]!);
        // At a price of 1 the tax adds nothing, so one of the 100 silver is gone.
        Assert.Equal(99, await test.Act(buyer, call => Inventory.Count(call, Silver)));
        Assert.Equal(Silver, await test.Act(seller, call => Sales(call).Single().AttachCode));
    }

    [Fact]
    public async Task Room_for_more_offers_costs_orbs_and_a_beginner_has_to_wait()
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test, "device");
        // The test offers codes by index up to codes[6], so at least seven of these things must
        // have a price.
        var codes = test
            .Server.World.Masters.All("market_price_masters")
            .Select(price => price.Text("item_code"))
            .Where(code => code.Contains("1999"))
            .ToList();
        await test.Act(client, call => codes.ForEach(code => Inventory.Put(call.Records, call.Player.Id, code, 5, call.Now)));
        // Five offers fill the room a player starts with. Their price of 999,999 is also the
        // highest that is still accepted.
        foreach (var code in codes.Take(5))
            await client.Post(
                "markets/sell_item",
                new
                {
                    item_code = code,
                    count = 5,
                    price = 999_999,
                }
            );
        await client.Refused(
            "markets/sell_item",
            new
            {
                item_code = codes[5],
                count = 5,
                price = 10,
            }
        );
        await client.Post("markets/expand");
        await client.Post(
            "markets/sell_item",
            new
            {
                item_code = codes[5],
                count = 5,
                price = 10,
            }
        );
        // The expansion brings the room to 10 offers and costs 50 of the 1000 free orbs.
        Assert.Equal((10, 950), await test.Act(client, call => (call.Player.MaxMarketItemCount, call.Player.FreePower)));
        // One more than the highest price is refused, though there is room for the offer now.
        await client.Refused(
            "markets/sell_item",
            new
            {
                item_code = codes[6],
                count = 5,
                price = 1_000_000,
            }
        );
        await client.Refused(
            "markets/sell_item",
            new
            {
                item_code = Money,
                count = 5,
                price = 10,
            }
        );
        // Thing, count and price are all fine here, so it is the low rank that gets the offer
        // refused.
        await test.Act(client, call => call.Player.Rank = 14);
        await client.Refused(
            "markets/sell_item",
            new
            {
                item_code = codes[6],
                count = 5,
                price = 10,
            }
        );
    }

    /// <summary>
    /// Logs a player in and gives him known amounts, with the device as his name, so that tests can
    /// count on 1000 money, 1000 free orbs, rank 40 and 100 of each thing.
    /// </summary>
    private static async Task<TestClient> Enter(TestServer test, string device)
    {
        var client = await test.LogIn(device);
        await test.Act(client, call =>
        {
            (call.Player.Money, call.Player.FreePower, call.Player.PaidPower, call.Player.Rank) = (1000, 1000, 0, 40);
            call.Player.Name = device;
            foreach (var code in (string[])[Honey, Silver])
            {
                // Takes away whatever the player starts with before putting in 100, so the count
                // does not depend on the starting stock.
                Inventory.Take(call, code, Inventory.Count(call, code));
                Inventory.Put(call.Records, call.Player.Id, code, 100, call.Now);
            }
        });
        // The changes were made behind the client's back, so it logs in again to take up the new
        // name, which tests compare with the names in offers and trades.
        await client.LogIn(device);
        return client;
    }

    /// <summary>
    /// Tells the market's payments from other presents by how their subjects begin. Tests that call
    /// Single on the result rely on one sale making one present.
    /// </summary>
    private static List<Present> Sales(Call call) =>
        call.Records.Of<Present>(call.Player.Id).FindAll(present => present.Subject.StartsWith("バザー", StringComparison.Ordinal));
}
