/*
 * Runs the shop from end to end against a server started afresh for each test: asking leave to
 * buy, paying at the store, handing in the receipt for the goods and settling. Enter logs a player
 * in with a known age and known funds; BuyAndTake then makes a whole purchase, while tests that
 * need to stop halfway post store/buy themselves and finish with Take. The order inside Take
 * matters, as the receipt has to be accepted before the store is told to settle. Limits, seasons
 * and deferred payments are reached by advancing the test clock, counted in seconds. Outcomes are
 * read from the server's answers or, through Wealth and Given, straight from the database.
 */
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Payments;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Requests;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Payments;

public class CounterTests
{
    /// <summary>
    /// Takes 60 power in all, brings three presents and can be bought once until the week turns.
    /// </summary>
    private const string Growth = "code_payment_shop_growth";
    /// <summary>
    /// Costs 4000 of Money and gives 10 power, so price and goods show in different balances.
    /// </summary>
    private const string Orbs = "code_payment_shop_orb_1";

    /// <summary>Every step of a purchase, ended before the server has done it and after, and once not at all.</summary>
    public static TheoryData<string, Fault?> Ends()
    {
        // The empty step goes with null and plans no fault. Four steps with two faults each make
        // eight more cases, nine in all.
        var cases = new TheoryData<string, Fault?> { { "", null } };
        foreach (var step in (string[])["payment_shops/prepare_payment", "store/buy", "payment_shops/after_payment", "store/settle"])
        foreach (var fault in (Fault[])[Fault.DieBefore, Fault.DieAfter])
            cases.Add(step, fault);
        return cases;
    }

    /// <summary>Client and server both begin anew after the step that failed, as after a crash; what the store still has is sent then.</summary>
    [Theory]
    [MemberData(nameof(Ends))]
    public async Task A_purchase_that_breaks_off_is_neither_lost_nor_doubled(string step, Fault? fault)
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test);
        var before = await Wealth(test, client);
        // Planned only after the setup, so that the balances in before come from an undisturbed
        // server.
        if (fault is { } planned)
            test.Server.Faults.Plan(new PlannedFault(step, planned));
        // A planned fault reaches the client as an HttpRequestException, and only then is the
        // server restarted; the case without a fault runs straight through.
        try
        {
            await BuyAndTake(client, Growth);
        }
        catch (HttpRequestException)
        {
            await test.Restart();
        }

        using var next = await test.LogIn();
        // Whatever is paid but not settled is handed in again. If after_payment was done before
        // the break, the goods are already there, and the repeated receipt must be answered with
        // 400 and add nothing. If settle was done, the list is empty and the loop does nothing.
        foreach (var left in (await next.Get("store/purchases"))["purchases"]!)
            await Take(next, left);

        var after = await Wealth(test, next);
        // Payment happens in store/buy. A break at prepare_payment, or before store/buy is done,
        // leaves nothing paid; every other case, the empty step included, counts as paid.
        var isPaid = !(step is "payment_shops/prepare_payment" || (step, fault) is ("store/buy", Fault.DieBefore));
        // Both balances are compared in one record: a doubled purchase would show as 120 power and
        // six presents instead of 60 and three.
        Assert.Equal(before with { Power = before.Power - (isPaid ? 60 : 0), Presents = before.Presents + (isPaid ? 3 : 0) }, after);
        Assert.Empty((await next.Get("store/purchases"))["purchases"]!);
        Assert.Equal(isPaid ? 1 : 0, (await next.Get("payment_shops/payment_logs"))["payment_logs"]!.Count());
    }

    [Fact]
    public async Task A_receipt_is_good_once_and_only_for_whom_and_what_it_names()
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test);
        using var other = await Enter(test, "other");
        var order = await client.Post("store/buy", new { product_id = Orbs });
        var power = (await Wealth(test, client)).Power;

        // Each of these four sends differs from the genuine order in one point only: the player,
        // the product, the transaction or the signature. The receipt stays the same, so the 304
        // can be traced to that one mismatch.
        Assert.Equal(304, await Send(other, order));
        Assert.Equal(304, await Send(client, order, product: Growth));
        Assert.Equal(304, await Send(client, order, transaction: "another"));
        Assert.Equal(304, await Send(client, order, signature: (string)Signature(order)! + "x"));
        Assert.Equal(power, (await Wealth(test, client)).Power);
        // Not before the goods are there does the store let go of it.
        await client.Post("store/settle", new { transaction_id = order["transaction_id"] });
        Assert.Single((await client.Get("store/purchases"))["purchases"]!);
        // The repeat gets the same 400 as the first, so a client that missed the answer can still
        // go on to settle. That the goods came once is shown by the power, which rises by 10 and
        // not by 20.
        Assert.Equal(400, await Send(client, order));
        Assert.Equal(400, await Send(client, order));
        Assert.Equal(power + 10, (await Wealth(test, client)).Power);
    }

    /// <summary>
    /// The total is the month's spending with the 4000 for Orbs included. At 15 the edge lies at
    /// 5000, where 5001 gives 101; at 17 it lies at 30000; at 25 even 200000 passes.
    /// </summary>
    [Theory]
    [InlineData(15, 5000, 0)]
    [InlineData(15, 5001, 101)]
    [InlineData(17, 30000, 0)]
    [InlineData(17, 30001, 101)]
    [InlineData(25, 200000, 0)]
    public async Task The_young_have_a_limit_that_begins_anew_with_the_month(int age, int total, int status)
    {
        await using var test = await TestServer.Start();
        test.Time.Advance(24 * 3600);
        using var client = await Enter(test, age: age);
        // The 50,000 from Enter would not cover the earlier purchase, which goes up to 200000 -
        // 4000 = 196000.
        await Change(test, client, player => player.Money = 1_000_000);
        await test.Act(client, call =>
        {
            // Something was bought for the rest before.
            var orbs = call.Masters.Get("payment_shop_masters", "code_payment_shop_orb_6").Fields;
            // A copy of the pack's row with a price of its own, for example 5001 - 4000 = 1001,
            // and without its maximum_count.
            var pack = Row.Of([.. orbs.Where(field => field.Name is not ("price" or "maximum_count")), ("price", total - 4000)]);
            // AgeYaer holds a year of birth, so taking 50 off makes a player of 15 count as 65
            // while the earlier sale is made. It has to be put back before the limit is asked
            // about.
            call.Player.AgeYaer -= 50;
            // Settled at once, so the sale adds to total_price without staying open at the store.
            Counter.Sell(call, pack, PaidBy.PcStore).Status = OrderStatus.Settled;
            call.Player.AgeYaer += 50;
        });

        Assert.Equal(status, await Admission(client, Orbs));
        Assert.Equal(total - 4000, (int)(await client.Get("payment_shops"))["total_price"]!);
        if (status == 101)
            await client.Refused("store/buy", new { product_id = Orbs });
        var now = test.Server.World.Now;
        // The month turns on its first day at four in the morning, not at midnight. The clock
        // stops one second short of that, where the status must not have changed, and then takes
        // the last second.
        var first = new DateTime(now.Year, now.Month, 1, 4, 0, 0).AddMonths(1);
        test.Time.Advance((first - now).TotalSeconds - 1);
        Assert.Equal(status, await Admission(client, Orbs));
        test.Time.Advance(1);
        Assert.Equal(0, await Admission(client, Orbs));
    }

    [Fact]
    public async Task What_there_is_once_a_week_comes_back_on_monday_at_four()
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test);
        await BuyAndTake(client, Growth);
        Assert.Equal(102, await Admission(client, Growth));
        Assert.Equal(1, (int)(await Pack(client, Growth))["current_count"]!);
        var now = test.Server.World.Now;
        // Days until Monday, from 0 to 6: a Wednesday gives (1 - 3 + 7) % 7 = 5, a Sunday (1 - 0 +
        // 7) % 7 = 1.
        var monday = now.Date.AddDays(((int)DayOfWeek.Monday - (int)now.DayOfWeek + 7) % 7).AddHours(4);
        // On a Monday at or past four the sum above gives a time that is not ahead of now, so the
        // Monday after it is taken.
        monday = monday <= now ? monday.AddDays(7) : monday;
        test.Time.Advance((monday - now).TotalSeconds - 1);
        Assert.Equal(102, await Admission(client, Growth));
        test.Time.Advance(1);
        Assert.Equal(0, await Admission(client, Growth));
    }

    [Fact]
    public async Task A_pack_for_days_gives_each_day_and_can_go_on_before_its_end()
    {
        const string daily = "code_payment_shop_daily";
        await using var test = await TestServer.Start();
        using var client = await Enter(test);
        var before = (await Wealth(test, client)).Presents;
        await BuyAndTake(client, daily);
        Assert.Equal(before + 2, (await Wealth(test, client)).Presents);
        // With all seven days left the pack can not be bought again; with three left, further
        // down, it can.
        Assert.Equal((false, 7), ((bool)(await Pack(client, daily))["purchasable"]!, (int)(await Pack(client, daily))["remain_days"]!));
        // Four days pass without a login, which brings the remaining days from 7 to 3.
        for (var day = 1; day < 5; day++)
            test.Time.Advance(24 * 3600);
        // Two logins on the same day, to show that the second brings nothing more.
        using var back = await test.LogIn();
        using var again = await test.LogIn();
        // Four presents with this subject in all. Less two, as many as the purchase brought, two
        // remain, although four days have passed and two logins were made.
        Assert.Equal(2, await Given(test, again, "夜食の定期便") - 2);
        Assert.Equal((true, 3), ((bool)(await Pack(again, daily))["purchasable"]!, (int)(await Pack(again, daily))["remain_days"]!));
        await BuyAndTake(again, daily);
        // The new days are added to those left: 3 + 7 = 10.
        Assert.Equal(10, (int)(await Pack(again, daily))["remain_days"]!);
    }

    [Fact]
    public async Task A_card_that_was_bought_begins_on_the_next_day()
    {
        const string card = "code_login_bonus_0005";
        await using var test = await TestServer.Start();
        using var client = await Enter(test);
        Assert.DoesNotContain(card, Cards(client));
        await BuyAndTake(client, "code_payment_shop_login");
        test.Time.Advance(24 * 3600);
        using var next = await test.LogIn();
        Assert.Contains(card, Cards(next));
        // A running card bars its own purchase. Fifteen days later it has run out: its day is back
        // at 0 and the pack is on sale again.
        var running = await Pack(next, "code_payment_shop_login");
        Assert.Equal((false, 2), ((bool)running["purchasable"]!, (int)running["login_bonus_day"]!));
        test.Time.Advance(15 * 24 * 3600);
        using var late = await test.LogIn();
        Assert.DoesNotContain(card, Cards(late));
        var over = await Pack(late, "code_payment_shop_login");
        Assert.Equal((true, 0), ((bool)over["purchasable"]!, (int)over["login_bonus_day"]!));

        static IEnumerable<string> Cards(TestClient client) =>
            client.State["login_bonus"]!.Select(bonus => (string)bonus["login_bonus_code"]!);
    }

    [Fact]
    public async Task Each_pack_that_a_rank_brings_knows_its_offer()
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test);
        var offer = client.Player["rank_up_groups"]![0]!;
        Assert.All(offer["payments"]!, pack =>
            Assert.Equal((offer["id"], offer["created_at"]), (pack["rank_up_group_id"], pack["created_at"]))
        );
    }

    /// <summary>The first one would be lost: both would fill the same card.</summary>
    [Fact]
    public async Task A_card_is_not_paid_for_again_while_its_receipt_is_on_the_way()
    {
        const string card = "code_payment_shop_login";
        await using var test = await TestServer.Start();
        using var client = await Enter(test);
        var order = await client.Post("store/buy", new { product_id = card });
        Assert.Equal(102, await Admission(client, card));
        // The store itself must refuse as well, since a client could post store/buy without asking
        // for admission first.
        await client.Refused("store/buy", new { product_id = card });
        await Take(client, order);
        // The 1000 power from Enter less a single charge of 150.
        Assert.Equal(850, (await Wealth(test, client)).Power);
    }

    /// <summary>
    /// Orbs cost 4000, so the first case can just pay and ends with 0, while the second is one
    /// short and keeps its 3999.
    /// </summary>
    [Theory]
    [InlineData(4000, true)]
    [InlineData(3999, false)]
    public async Task What_is_paid_later_waits_and_lapses_for_whoever_can_not_pay(int money, bool comes)
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test);
        await client.Post("store/buy", new { product_id = Orbs, later = true });
        Assert.Equal(
            "龍玉10個",
            (string?)(await client.Post("payment_shops/regist_pending_deferred_purchase", new { product_id = Orbs }))["product_name"]
        );
        Assert.True((bool)(await client.Get("payment_shops"))["pending"]!);
        // An open deferred payment holds back other packs too, with a status of its own.
        Assert.Equal(103, await Admission(client, Growth));
        // Changed after the order was accepted with 50,000 in hand, so what decides is the money
        // there when the payment falls due.
        await Change(test, client, player => player.Money = money);

        test.Time.Advance(600);

        Assert.Equal(comes ? 1 : 0, (await client.Get("store/purchases"))["purchases"]!.Count());
        Assert.False((bool)(await client.Get("payment_shops"))["pending"]!);
        Assert.Equal(comes ? 0 : money, await test.Act(client, call => call.Player.Money));
    }

    /// <summary>Meanwhile he has bought the same, and may have had his share with it.</summary>
    [Theory]
    [InlineData(15, Orbs, 1)]
    [InlineData(30, "code_payment_shop_login", 1)]
    [InlineData(30, Orbs, 2)]
    public async Task What_is_paid_later_is_exempt_from_no_limit(int age, string pack, int comes)
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test, age: age);
        var before = await Owned();
        await client.Post("store/buy", new { product_id = pack, later = true });
        // A second deferred order is refused while the first is open, but paying for the same pack
        // at once is still allowed.
        await client.Refused("store/buy", new { product_id = pack, later = true });
        await client.Post("store/buy", new { product_id = pack });

        test.Time.Advance(600);

        // At 15 two Orbs would make 8000, above the limit of 5000, so the deferred one lapses. The
        // card can not be held twice at any age. At 30 nothing stands against a second Orbs, and
        // both come.
        Assert.Equal(comes, (await client.Get("store/purchases"))["purchases"]!.Count());
        var price = test.Server.World.Masters.Get("payment_shop_masters", pack).Number("price");
        Assert.Equal(before - comes * price, await Owned());

        // Counts the currency the pack is priced in, which differs between the cases. No receipt
        // is handed in during this test, so no goods blur the difference in price.
        Task<int> Owned() =>
            test.Act(client, call => Inventory.Count(call, call.Masters.Get("payment_shop_masters", pack).Text("currency_item_code")));
    }

    /// <summary>The next season of one begins at once, that of the other weeks later.</summary>
    [Theory]
    [InlineData("0001")]
    [InlineData("0002")]
    public async Task Nobody_pays_for_a_pass_whose_season_is_over(string pass)
    {
        await using var test = await TestServer.Start();
        var end = test.Server.World.Masters.Get("battle_pass_masters", $"code_battle_pass_{pass}").Time("end_at")!.Value;
        // The order is placed 300 seconds before the season ends, and the 600 seconds that follow
        // carry the clock 300 seconds past the end.
        test.Time.Advance((end - test.Server.World.Now).TotalSeconds - 300);
        using var client = await Enter(test, age: 30);
        var power = (await Wealth(test, client)).Power;
        await client.Post("store/buy", new { product_id = $"code_payment_shop_battle_pass_{pass}", later = true });

        test.Time.Advance(600);
        await client.LogIn("device");

        Assert.Empty((await client.Get("store/purchases"))["purchases"]!);
        Assert.Equal(power, (await Wealth(test, client)).Power);
    }

    [Fact]
    public async Task A_card_is_charged_once_and_the_goods_come_when_the_page_is_left()
    {
        await using var test = await TestServer.Start();
        using var client = await Enter(test);
        // Without a proxy, so that a system setting can not send requests for the local server
        // elsewhere.
        using var browser = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(test.Server.Address) };
        var power = (await Wealth(test, client)).Power;
        Assert.Equal(0, (int)(await client.Get("payment_shops/display_sbps_purchased_items"))["status"]!);

        var page = await Address();
        Assert.Contains("支払う", await browser.GetStringAsync(page));
        // Paying twice at one address must show the finished page both times, yet bring 10 power
        // and not 20.
        Assert.Contains("済みました", await browser.GetStringAsync(page + "&act=pay"));
        Assert.Contains("済みました", await browser.GetStringAsync(page + "&act=pay"));
        // Address asks for new parameters at each call, so this is a second payment, left without
        // being paid.
        await browser.GetStringAsync(await Address() + "&act=leave");

        // Each finished page is reported once, in order: 400 for the paid one, 4 for the one that
        // was left, then 0 as nothing remains.
        Assert.Equal(400, await Finish());
        Assert.Equal(4, await Finish());
        Assert.Equal(0, await Finish());
        Assert.Equal(power + 10, (await Wealth(test, client)).Power);

        async Task<string> Address() =>
            "/api/payment_shops/connect_to_sbps?payment_shop_code="
            + (string)(await client.Get("payment_shops/encrypt_sbps_params?payment_shop_code=" + Orbs))["encrypted_params"]!;
        async Task<int> Finish() => (int)(await client.Get("payment_shops/display_sbps_purchased_items"))["status"]!;
    }

    private static async Task<TestClient> Enter(TestServer test, string device = "device", int age = 30)
    {
        var client = await test.LogIn(device);
        // Replaces what a new player starts with, so that tests can rely on fixed sums. The year
        // of birth is reckoned from the server's clock, not the machine's.
        await Change(test, client, player =>
        {
            (player.AgeYaer, player.AgeMonths) = (test.Server.World.Now.Year - age, 1);
            (player.Money, player.FreePower) = (50_000, 1000);
        });
        return client;
    }

    /// <summary>A whole purchase, as the client goes through it.</summary>
    private static async Task BuyAndTake(TestClient client, string pack)
    {
        Assert.Equal(0, await Admission(client, pack));
        await Take(client, await client.Post("store/buy", new { product_id = pack }));
    }

    /// <summary>
    /// Works for a fresh answer of store/buy and for an entry of store/purchases alike, as both
    /// carry the transaction, the receipt and the product. Settling comes last because the store
    /// keeps the purchase until the goods are delivered.
    /// </summary>
    private static async Task Take(TestClient client, JToken order)
    {
        Assert.Equal(400, await Send(client, order));
        await client.Post("store/settle", new { transaction_id = order["transaction_id"] });
    }

    /// <summary>
    /// Hands in a receipt and returns the status: 400 when accepted, 304 when something does not
    /// match. An argument left null is filled from the order, so a test can falsify a single field.
    /// </summary>
    private static async Task<int> Send(
        TestClient client,
        JToken order,
        string? transaction = null,
        string? product = null,
        string? signature = null
    ) =>
        (int)
            (
                await client.Post(
                    "payment_shops/after_payment",
                    new
                    {
                        purchase_token = transaction ?? order["transaction_id"],
                        receipt_data = order["receipt"],
                        signature = signature ?? Signature(order),
                        product_id = product ?? order["product_id"],
                        os_type = 2,
                        client_version = "1.0.0",
                    }
                )
            )["status"]!;

    /// <summary>
    /// The receipt is JSON whose Payload is again JSON in a string, so it is parsed twice to reach
    /// the signature.
    /// </summary>
    private static JToken? Signature(JToken order) =>
        JObject.Parse((string)JObject.Parse((string)order["receipt"]!)["Payload"]!)["signature"];

    /// <summary>
    /// Returns 0 when the pack may be bought, 101 when the age limit is in the way, 102 when the
    /// pack itself can not be had again yet, and 103 while a deferred payment is open.
    /// </summary>
    private static async Task<int> Admission(TestClient client, string pack) =>
        (int)
            (
                await client.Post(
                    "payment_shops/prepare_payment",
                    new
                    {
                        shop_code = pack,
                        age_type = 0,
                        os_type = 2,
                    }
                )
            )["status"]!;

    /// <summary>
    /// Throws if the pack is not listed or is listed twice, so a missing pack fails the test here.
    /// </summary>
    private static async Task<JToken> Pack(TestClient client, string code) =>
        (await client.Get("payment_shops"))["shop_items"]!.Single(pack => (string?)pack["code"] == code);

    private static Task<int> Given(TestServer test, TestClient client, string subject) =>
        test.Server.World.Database.Run(records => records.Of<Present>(client.PlayerId).Count(present => present.Subject == subject));

    /// <summary>
    /// Free and paid power are added up, so a test need not know which of them a price was taken
    /// from.
    /// </summary>
    private static Task<Wealthy> Wealth(TestServer test, TestClient client) =>
        test.Server.World.Database.Run(records =>
        {
            var player = records.Find<Player>(client.PlayerId)!;
            return new Wealthy(player.FreePower + player.PaidPower, records.Of<Present>(player.Id).Count);
        });

    private static Task Change(TestServer test, TestClient client, Action<Player> change) =>
        test.Server.World.Database.Run(records => change(records.Find<Player>(client.PlayerId)!));

    /// <summary>
    /// A record, so that Assert.Equal compares by value and a test can state the expected change
    /// using with.
    /// </summary>
    private sealed record Wealthy(int Power, int Presents);
}
