/*
 * Plays a client against a local server and checks that shop orders, unit trades and the soul
 * exchange take the right price and give the right thing. Apart from the check of the master
 * tables, the tests start a server of their own, log in, set the player's holdings through Own,
 * send requests, and then read the outcome from the answer, through Held or from the stored
 * records. Own and Held work on the records directly, so a purchase is measured without trusting
 * what its answer says. Limits, events and rounds depend on the server's clock, which the tests
 * move through test.Time, counted in seconds.
 */
using LocalServer.Items;
using LocalServer.Requests;
using LocalServer.Shops;
using LocalServer.Units;
using Newtonsoft.Json.Linq;
using Rules.Formulas;

namespace LocalServer.Tests.Shops;

public class ShopTests
{
    /// <summary>
    /// Own writes this one to the player's Money field, while Held reads it through Inventory.Count
    /// like the rest.
    /// </summary>
    private const string Money = "code_item_0000_0001";
    private const string Jam = "code_item_1999_0001";
    private const string Spoon = "code_item_1999_0004";
    private const string Shard = "code_item_1999_0003";
    private const string Petal = "code_item_0010_0007";

    /// <summary>
    /// The clock starts on Thursday 2 April 2026. Goods 1 is counted anew the next day, goods 9 on
    /// Monday the 6th and goods 13 on the first of May, each at 04:00.
    /// </summary>
    [Theory]
    [InlineData(1, "2026-04-03 04:00:00")]
    [InlineData(9, "2026-04-06 04:00:00")]
    [InlineData(13, "2026-05-01 04:00:00")]
    public async Task A_share_is_counted_anew_at_four_on_monday_and_on_the_first(int goods, string reset)
    {
        await using var test = await TestServer.Start();
        test.Time.Set(new DateTimeOffset(2026, 4, 2, 12, 0, 0, TimeSpan.Zero));
        using var client = await test.LogIn();
        // Has to pay for two full shares, since the player is given nothing more after the reset.
        await Own(test, client, (Money, 900_000));
        var share = (int)(await Goods(client, "code_shop_0001", goods))["limit_count"]!;
        // One order above the limit is refused as a whole and must not use up any of the share, or
        // the full purchase that follows would fail.
        await client.Refused("shops", Order(goods, share + 1));
        await Buy(client, goods, share);

        // One second before the reset the share is still spent. DateTime.Parse yields a time
        // without a zone here, which is why it can be joined with a zero offset on any machine.
        test.Time.Set(new DateTimeOffset(DateTime.Parse(reset).AddSeconds(-1), TimeSpan.Zero));
        await client.Refused("shops", Order(goods));
        Assert.Equal(share, (int)(await Goods(client, "code_shop_0001", goods))["buy_count"]!);

        // Lands on the reset time itself, so four o'clock sharp already belongs to the new period.
        test.Time.Advance(1);
        Assert.Equal(0, (int)(await Goods(client, "code_shop_0001", goods))["buy_count"]!);
        await Buy(client, goods, share);
        await client.Refused("shops", Order(goods));
    }

    [Theory]
    [InlineData(Fault.DieBefore, false)]
    [InlineData(Fault.DieAfter, false)]
    [InlineData(Fault.DieAfter, true)]
    [InlineData(Fault.HalfBody, false)]
    [InlineData(Fault.Rubbish, true)]
    public async Task What_is_paid_is_had_once(Fault fault, bool serverStartsAgain)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Own(test, client, (Money, 10_000), (Jam, 1));
        // The fault is planned for the first order. Its answer never arrives in a usable form, so
        // the client can't tell whether it has paid.
        test.Server.Faults.Plan(new PlannedFault("shops", fault));
        await Assert.ThrowsAnyAsync<Exception>(async () => (await client.Ask("shops", Order(1, 2), "tonight's jam")).Expect());
        if (serverStartsAgain)
            await test.Restart();

        // Sent again with the same third argument, "tonight's jam", which marks it as the same
        // purchase. The answer must name the goods, even if the first attempt had already gone
        // through.
        var reward = Assert.Single((await client.Ask("shops", Order(1, 2), "tonight's jam")).Expect());
        // A third sending, whose effect would show in the sums below.
        await client.Ask("shops", Order(1, 2), "tonight's jam");

        // Two orders bring 10 jam, five apiece. Money falls by 2 * 1200 to 7600 and jam rises from
        // 1 to 11; a purchase made twice would leave 5200 and 21.
        Assert.Equal((Jam, 10), ((string?)reward["item"]!["item_code"], (int)reward["item"]!["num"]!));
        Assert.Equal((10_000 - 2 * 1200, 1 + 10), (await Held(test, client, Money), await Held(test, client, Jam)));
        // One record stands for the whole order, and its price is the total of 2400 and not that
        // of a single piece.
        var kept = Assert.Single(await test.Server.World.Database.Run(records => records.Of<Purchase>(client.PlayerId)));
        Assert.Equal(("code_shop_item_0001_01", 2, new Price(Money, 2400)), (kept.Code, kept.Count, Assert.Single(kept.Paid)));
    }

    /// <summary>A fighter for three things at once: the first time he comes, the second time he teaches himself.</summary>
    [Fact]
    public async Task An_exchange_takes_each_of_its_prices_or_none()
    {
        const int tomari = 118;
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The fighter has to be absent, since whoever owns him already is taught by the purchase
        // and gets no new unit.
        await test.Server.World.Database.Run(records =>
        {
            foreach (var unit in records.Of<Unit>(client.PlayerId).Where(unit => unit.UnitCode == "code_unit_3404_01"))
                records.Remove(unit);
        });
        // The price is 80 spoons, 10 shards and 10 petals. These holdings pay for it once and
        // leave 80, 10 and 9, one petal short of a second time.
        await Own(test, client, (Spoon, 160), (Shard, 20), (Petal, 19));

        var came = Assert.Single(await Buy(client, tomari));
        Assert.Equal("code_unit_3404_01", (string?)Assert.Single(came["units"]!)["unit_code"]);
        Assert.Equal((80, 10, 9), await Left());

        test.Time.Advance(40 * 24 * 3600);
        Assert.Contains("交換の花弁", await client.Refused("shops", Order(tomari)));
        // Spoons and shards would have sufficed, yet they must be untouched when the petals fall
        // short.
        Assert.Equal((80, 10, 9), await Left());

        // Sets the petals to 10 and does not add 10, so this is the exact price.
        await Own(test, client, (Petal, 10));
        int before = await Learnt();
        // With the fighter present, the answer carries an item where the first one carried units,
        // and his ability rises by one level.
        Assert.Equal("code_item_0010_0001", (string?)Assert.Single(await Buy(client, tomari))["item"]!["item_code"]);
        Assert.Equal(before + 1, await Learnt());

        // A unit stores the code of its ability and not the level, so the level is looked up in
        // the master table.
        Task<int> Learnt() => test.Act(client, call =>
            {
                var unit = call.Records.Of<Unit>(client.PlayerId).First(static unit => unit.UnitCode == "code_unit_3404_01");
                return call.Masters.Get("active_ability_masters", unit.ActiveAbilities[0].ActiveAbilityCode).Number("level");
            });

        async Task<(int, int, int)> Left() =>
            (await Held(test, client, Spoon), await Held(test, client, Shard), await Held(test, client, Petal));
    }

    [Fact]
    public async Task What_is_not_on_sale_can_not_be_had()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Own(test, client, ("code_item_1032_0001", 5000));
        // Shows that this player can buy the goods while the event runs, so that the later refusal
        // is due to the 25 days that pass.
        await Buy(client, 89);
        test.Time.Advance(25 * 24 * 3600);
        Assert.Empty(await client.List("shops?shop_code=code_shop_event_0001"));
        Assert.Equal("この品は、今は売っていません。", await client.Refused("shops", Order(89)));
    }

    [Fact]
    public async Task Home_reminds_of_the_best_that_an_event_has_until_it_is_bought()
    {
        const int ticket = 77;
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Own(test, client, ("code_item_1032_0001", 5000));
        // Single also demands that no more than one icon points to a shop.
        Assert.Equal("code_shop_event_0001", (string?)Assert.Single(await Icons())["shop_code"]);
        await Buy(client, ticket);
        Assert.Empty(await Icons());

        // Icons of other kinds are in the same list, and those without a shop_code are dropped. A
        // shop_code that is present but null in the JSON would be counted, as its token is not a
        // C# null.
        async Task<List<JToken>> Icons() =>
            [.. (await client.Get("mini_icons/home_icons"))["icons"]!.Where(icon => icon["shop_code"] is not null)];
    }

    [Fact]
    public async Task Souls_that_nobody_needs_become_oil()
    {
        const string becca = "code_item_0020_3311_01";
        const string dorgan = "code_item_0020_3312_01";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Raises one fighter to the highest grade in the master table, so that his souls have no
        // further use. The other fighter is left as he is, and his souls must stay.
        await test.Server.World.Database.Run(records =>
        {
            var fond = records.Of<Unit>(client.PlayerId).First(unit => unit.UnitCode == "code_unit_3311_01");
            fond.Grade = Growth.Grades(fond, test.Server.World.Masters).Max(row => row.Number("level"));
        });
        await Own(test, client, (becca, 7), (dorgan, 3), ("11", 2));
        // Seven souls become seven oil on top of the two, which makes 9. The second call finds
        // none of them left and must add nothing.
        await client.Post("shops/exchange_souls");
        await client.Post("shops/exchange_souls");
        Assert.Equal((0, 3, 9), (await Held(test, client, becca), await Held(test, client, dorgan), await Held(test, client, "11")));
    }

    [Fact]
    public async Task A_trade_that_comes_with_the_feast_is_made_anew_with_the_next_one()
    {
        const string offer = "code_unit_trade_0002";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var row = test.Server.World.Masters.Get("unit_trade_masters", offer);
        await Own(test, client, (row.Text("first_trade_item_code"), 100));
        await client.Post("unit_trades/trade", new { code = offer });
        // Traded looks at client.Player and not at the server's records, so a login has to come
        // before each count.
        await client.LogIn("device");
        Assert.Equal(1, Traded());

        // Exactly one round later the same offer counts from zero.
        test.Time.Advance(TimeSpan.FromDays(RelativeTime.RoundDays).TotalSeconds);
        await client.LogIn("device");
        Assert.Equal(0, Traded());

        int Traded() => (int)client.Player["unit_trades"]!.First(trade => (string?)trade["unit_trade_code"] == offer)["trade_count"]!;
    }

    /// <summary>The first trade brings the fighter, later ones teach him, and nobody pays for what he can't learn.</summary>
    [Fact]
    public async Task A_fighter_is_traded_for_petals_until_he_knows_everything()
    {
        const string kakesu = "code_unit_3411_01";
        var trade = new { code = "code_unit_trade_0001" };
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Server.World.Database.Run(records =>
        {
            foreach (var unit in records.Of<Unit>(client.PlayerId).Where(unit => unit.UnitCode == kakesu))
                records.Remove(unit);
        });
        // The first trade costs 30 petals, so 29 must be refused.
        await Own(test, client, (Petal, 29));
        await client.Refused("unit_trades/trade", trade);
        await Own(test, client, (Petal, 30));
        Assert.True((bool)(await client.Post("unit_trades/trade", trade))["is_new_unit"]!);
        Assert.Equal(0, await Held(test, client, Petal));

        await Own(test, client, (Petal, 200));
        // Later trades cost 20. The loop begins at 2 because the first trade is done: after trade
        // 2 there are 200 - 20 * 1 = 180 petals. The 200 pay for ten lessons, so more levels than
        // that would need more petals here.
        for (var time = 2; await Level() < Skills.TopLevel(test.Server.World.Masters); time++)
        {
            await client.Post("unit_trades/trade", trade);
            Assert.Equal(200 - 20 * (time - 1), await Held(test, client, Petal));
        }
        var left = await Held(test, client, Petal);
        // At the top level the trade is refused and the petals stay as they were.
        await client.Refused("unit_trades/trade", trade);
        Assert.Equal(left, await Held(test, client, Petal));

        Task<int> Level() =>
            test.Server.World.Database.Run(records =>
                Skills
                    .Row(
                        records.Of<Unit>(client.PlayerId).First(unit => unit.UnitCode == kakesu).ActiveAbilities[0],
                        test.Server.World.Masters
                    )
                    .Number("level")
            );
    }

    /// <summary>Whoever has asked for company hears at once that it has come.</summary>
    [Fact]
    public async Task Somebody_new_moves_the_missions_that_ask_for_company()
    {
        const string company = "code_achievement_0010";
        const int tomari = 118;
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        // Before this request a fresh player is not ready for the login that follows.
        await client.Post("players", new { os_type = 2 });
        await client.LogIn("device");
        await Own(test, client, (Petal, 100), (Spoon, 80), (Shard, 10));
        var traded = await client.Post("unit_trades/trade", new { code = "code_unit_trade_0001" });
        // One newcomer brings the count to 6 and the next to 7, whether he comes by trade or from
        // the shop. Both numbers are read from the answer to the very request that brought him.
        Assert.Equal(6, Moved(traded));
        Assert.Equal(7, Moved(Assert.Single(await Buy(client, tomari))));

        int Moved(JToken answer) =>
            (int)answer["updated_achievements"]!.First(goal => (string?)goal["achievement_code"] == company)["kind_amount"]!;
    }

    /// <summary>Something that costs nothing would make every other price meaningless.</summary>
    [Fact]
    public void All_goods_exist_and_cost_something()
    {
        var rows = Samples.Masters;
        var all = rows.All("shop_item_masters");
        // An order names its goods by id alone, so two rows with one id could not be told apart.
        Assert.Equal(all.Count, all.Select(row => row.Number("id")).Distinct().Count());
        foreach (var row in all)
        {
            // A row sells an item or a unit; an empty item_code means that unit_code must lead to
            // an existing unit.
            var (item, unit) = (row.Text("item_code"), row.Text("unit_code"));
            Assert.True(
                item.Length == 0 ? rows.Find("unit_masters", unit) is not null : rows.Find("item_masters", item) is not null,
                row.Text("id")
            );
            // Prices are worked out from the shop's row together with that of the goods. There
            // must be at least one, and each must ask for a positive number of an item that
            // exists.
            var prices = ShopGoods.PricesOf(rows.Get("shop_masters", row.Text("shop_code")), row).ToList();
            Assert.NotEmpty(prices);
            Assert.All(prices, price => Assert.True(price.Count > 0 && rows.Find("item_masters", price.ItemCode) is not null, $"{row}"));
        }
    }

    private static object Order(int goods, int count = 1) =>
        new
        {
            shop_item_id = goods,
            buy_num = count,
            exchange = false,
        };

    /// <summary>
    /// For orders that should succeed: Expect throws on a refusal, and the array holds what was
    /// received.
    /// </summary>
    private static async Task<JArray> Buy(TestClient client, int goods, int count = 1) =>
        (JArray)(await client.Ask("shops", Order(goods, count))).Expect();

    /// <summary>
    /// Throws if the shop does not list the goods, so a missing row never passes for a count of
    /// zero.
    /// </summary>
    private static async Task<JToken> Goods(TestClient client, string shop, int id) =>
        (await client.List("shops?shop_code=" + shop)).First(row => (int)row["id"]! == id);

    private static Task<int> Held(TestServer test, TestClient client, string code) => test.Act(client, call => Inventory.Count(call, code));

    /// <summary>Lets the player own just so many.</summary>
    private static async Task Own(TestServer test, TestClient client, params (string Code, int Count)[] things)
    {
        await test.Act(client, call =>
        {
            // Money is assigned, other things are brought to the wanted number by the difference.
            // With 9 petals held and 10 wanted, 1 is put; with more held than wanted, the
            // difference is negative.
            foreach (var (code, count) in things)
                if (code == Money)
                    call.Player.Money = count;
                else
                    Inventory.Put(call.Records, client.PlayerId, code, count - Inventory.Count(call, code), call.Now);
            return true;
        });
    }
}
