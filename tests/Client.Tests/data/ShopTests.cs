/*
 * Checks the rules of shops, payments, the market and boxes, mostly on value objects filled by
 * hand. Where a rule looks up master rows or the clock, the test opens a TestWorld with just the
 * rows it needs, and that world must exist before the property is read. The last test uses the
 * samples instead and makes sure that they hold the hints and coins which the shops refer to.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class ShopTests
{
    [Fact]
    public void A_shop_takes_the_time_as_it_is_given()
    {
        using var world = new TestWorld("2026/04/01 12:00");
        var shop = new ShopMasterVO { beginning_at = "2026/04/01 05:00", end_at = "2026/04/08 04:59:59" };

        // The end counts as open to its last second, and one second later the shop is closed. The
        // default date lies before any beginning, so it fails here, but it passes for a shop
        // without dates, which has no bounds.
        Assert.True(shop.IsAvailable(new DateTime(2026, 4, 8, 4, 59, 59)));
        Assert.False(shop.IsAvailable(new DateTime(2026, 4, 8, 5, 0, 0)));
        Assert.False(shop.IsAvailable(default(DateTime)));
        Assert.True(new ShopMasterVO().IsAvailable(default(DateTime)));
    }

    [Fact]
    public void An_item_can_cost_further_currencies()
    {
        var item = new ShopItemVO
        {
            sub_currency_item_code_1 = "jam",
            sub_currency_price_1 = 3,
            sub_currency_item_code_2 = "",
            sub_currency_item_code_3 = "spoon",
            sub_currency_price_3 = 5,
        };

        // The argument counts filled slots from 1, not the numbers in the field names: slot 2 is
        // empty, so the second currency is the spoon of slot 3. A position beyond the filled ones
        // throws.
        Assert.Equal((2, "spoon", 5), (item.GetSubCount, item.GetSubCode(2), item.GetSubPrice(2)));
        Assert.Throws<ArgumentOutOfRangeException>(() => item.GetSubPrice(5));
    }

    /// <summary>
    /// The pack lasts day_count days, here 7, and is used up only when login_bonus_day is greater:
    /// 7 is still open, 8 is not. Without pack_items no bonus can be looked up, and the answer is
    /// false on either day.
    /// </summary>
    [Theory]
    [InlineData(7, false)]
    [InlineData(8, true)]
    public void A_daily_pack_is_used_up_after_its_last_day(int day, bool received)
    {
        using var world = new TestWorld(masters: """{ "login_bonus_masters": [{ "code": "week", "day_count": 7 }] }""");
        var pack = new PaymentShopVO { login_bonus_day = day, pack_items = [new PaymentShopItemVO { kind = 2, item_code = "week" }] };

        Assert.Equal(received, pack.IsFullReceived);
        Assert.False(new PaymentShopVO { login_bonus_day = day }.IsFullReceived);
    }

    [Theory]
    [InlineData("""{ "signature": "a b", "this": "c" }""", "c")]
    [InlineData("""{ "json": 1 }""", "")]
    public void The_signature_comes_from_the_signed_part_of_the_receipt(string payload, string signature)
    {
        // Payload is JSON text inside the JSON of the receipt, so it has to be parsed a second
        // time. From the first payload "c" is expected and not "a b"; the second has nothing to
        // offer and gives an empty string, not an exception.
        var receipt = System.Text.Json.JsonSerializer.Serialize(new { Store = "x", Payload = payload });
        Assert.Equal(signature, new PurchaseDataVO { product = new StoreProduct("1", receipt) }.signature);
    }

    [Fact]
    public void Weapons_are_paid_in_coins_and_the_tax_comes_on_top()
    {
        using var world = new TestWorld(
            masters: """
            {
              "application_config": { "market_tax": 10 },
              "item_masters": [
                { "code": "code_item_0000_0001" }, { "code": "code_item_0010_0003" }, { "code": "shears", "kind": 1 }, { "code": "jam", "kind": 999 }
              ]
            }
            """
        );

        // The kind of the item picks the currency: shears are of kind 1 and are paid in
        // code_item_0010_0003, jam of another kind in code_item_0000_0001.
        Assert.Equal("code_item_0010_0003", MarketItemVO.GetCurrencyMaster("shears").code);
        Assert.Equal(
            "code_item_0000_0001",
            new MarketItemVO { item_code = "jam" }
                .currencyMaster
                .code
        );
        // Three times 1,000,000,000 does not fit into an int, so the product must be worked out as
        // a long. A tax of 10 percent adds 300,000,000.
        Assert.Equal(
            (3_000_000_000, 3_300_000_000),
            (
                new MarketItemVO { count = 3, price = 1_000_000_000 }.totalPrice,
                new MarketItemVO { count = 3, price = 1_000_000_000 }.priceWithMargin
            )
        );
    }

    [Fact]
    public void A_box_says_how_likely_its_contents_are()
    {
        using var world = new TestWorld(
            masters: """
            {
              "item_masters": [{ "code": "jam", "name": "苺ジャム" }, { "code": "spoon", "name": "さじ" }],
              "box_masters": [{ "code": "sure" }, { "code": "mixed" }, { "code": "empty" }],
              "box_pack_item_masters": [
                { "code": "s1", "box_code": "sure", "weight": 1 }, { "code": "s2", "box_code": "sure", "weight": 3 },
                { "code": "m1", "box_code": "mixed", "weight": 10 }, { "code": "m2", "box_code": "mixed", "weight": 990 }
              ],
              "box_item_masters": [
                { "box_pack_item_code": "s1", "item_code": "jam", "num": 1 }, { "box_pack_item_code": "s2", "item_code": "jam", "num": 1 },
                { "box_pack_item_code": "m1", "item_code": "jam", "num": 1 }, { "box_pack_item_code": "m2", "item_code": "spoon", "num": 1 },
                { "box_pack_item_code": "m1", "item_code": "jam", "num": 5 }
              ]
            }
            """
        );

        // Both packs of "sure" hold one jam, so their weights 1 and 3 merge into one certain line.
        Assert.Equal("  ・苺ジャム  … 確定\n", world.Masters.BoxMasterDic["sure"].getProbability);
        // m1 has 10 of 1000, or 1 percent, and m2 has 99. One jam and five jams stay separate
        // lines, and the number is written only for the five. The five stand before the spoon
        // although their row comes last.
        Assert.Equal("  ・苺ジャム  … 希少\n  ・苺ジャムx5  … 希少\n  ・さじ  … 高\n", world.Masters.BoxMasterDic["mixed"].getProbability);
        Assert.Equal("", world.Masters.BoxMasterDic["empty"].getProbability);
    }

    [Fact]
    public void A_rank_s_offer_lasts_some_days_from_the_day_it_was_made()
    {
        var offer = RecordBinder.Read<RankUpGroupVO>(
            """{ "created_at": "2026/04/01 12:00", "payable_day": 3, "payments": [{ "created_at": "2026/04/02 08:30", "payment_log_id": 1 }, {}] }"""
        );

        // payable_day is added to the moment of creation and the hour is kept: noon on the 1st
        // plus 3 days is noon on the 4th.
        Assert.Equal(new DateTime(2026, 4, 4, 12, 0, 0), offer.endAt);
        Assert.Equal(new DateTime(2026, 4, 2, 8, 30, 0), offer.payments[0].createdAt);
        // The second payment has no payment_log_id and so counts as not bought; one such entry is
        // enough to keep the offer open.
        Assert.False(offer.IsAllPurchased);
        offer.payments.RemoveAt(1);
        Assert.True(offer.IsAllPurchased);
    }

    /// <summary>The trade shop shows the first hint numbered above 99. The hint on event coins leads to the event that began last.</summary>
    [Fact]
    public void The_samples_tell_where_to_find_what_shops_take()
    {
        using var world = TestWorld.WithSamples();
        Assert.Contains(world.Masters.shop_help_masters, help =>
            help.sort > 99 && help.item_codes[^1] == UnitTradeMasterVO.Availables[0].ItemCode
        );

        // Events with either kind of PvP are left out. The samples need at least one other event
        // open at the time of the world, or MaxBy gives null and the test breaks here.
        var latest = world.Masters.event_masters.Where(row =>
            row is { isOpen: true, isIncludePvpEvent: false, isIncludeClanPvpEvent: false }
        );
        string code = latest.MaxBy(row => row.beginningAt)!.code;
        Assert.Contains(world.Masters.item_masters, item =>
            item.kind == (int)ItemMasterVO.ITEM_KIND.COIN_FOR_EVENT && item.kind_code == code
        );
    }
}
