/*
 * Tests the draws: their prices and limits, what a draw brings, stamp cards, steps, and offers
 * that can be drawn again before one is kept. A test gives the player what he pays with through
 * Have, posts to the draw requests, and compares the replies with the master rows and with what
 * Count and Levels read from the database. Have and Count treat gems as a field of the player and
 * other things as items. Several tests restart the server in between, to show that the state of a
 * draw outlives the process.
 */
using LocalServer.Items;
using LocalServer.Players;
using LocalServer.Units;
using LocalServer.Weapons;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Draws;

public class GachaTests
{
    /// <summary>
    /// A single draw here costs 50 gems and ten cost 500; the amounts expected in the tests rest on
    /// that.
    /// </summary>
    private const string Usual = "code_gacha_0010_0001";
    private const string Steps = "code_gacha_0011_0001";
    private const string Chosen = "code_gacha_0012_0001";
    private const string Paid = "code_gacha_0013_0001";
    private const string Redrawn = "code_gacha_0014_0001";
    private const string Weapons = "code_gacha_0020_0001";
    private const string First = "code_gacha_0000_0001";
    private const string Daily = "code_gacha_0032_0001";
    private const string Power = "code_item_0000_0002";
    private const string Ticket = "code_item_1040_0001";

    /// <summary>
    /// Sends one request twice under the same name, with a restart between. The second must get the
    /// stored answer instead of a new draw.
    /// </summary>
    [Fact]
    public async Task A_draw_that_is_sent_twice_is_paid_and_counted_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Have(test, client, Power, 1000);

        var first = await client.Ask("gachas/pick", Ten(Usual), request: "the same");
        // The restart makes sure that the answer is remembered in the database and not just in
        // memory.
        await test.Restart();
        var again = await client.Ask("gachas/pick", Ten(Usual), request: "the same");

        Assert.Equal(first.Expect().ToString(), again.Expect().ToString());
        await client.LogIn("device");
        // 1000 - 500: a second payment would have left nothing.
        Assert.Equal(500, (int)client.Player["free_power"]!);
        var count = Assert.Single(client.Player["gachas"]!);
        // Ten at once are one draw in the player's counts, whereas the stamp card below counts
        // them as 10.
        Assert.Equal((1, 1), ((int)count["count"]!, (int)count["daily_count"]!));
        Assert.Equal(10, (int)(await client.List("gachas/show_stamp_cards"))[0]["gacha_count"]!);
        var last = await client.Get("gachas/show_gacha_history?gacha_code=" + Usual);
        Assert.Equal(10, last["items"]!.Count());
    }

    /// <summary>
    /// Zero, a negative and an unknown ratio are turned down, and the gems stay untouched. A ratio
    /// taken as a plain factor would make the draw free or even pay for it.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    [InlineData(7)]
    public async Task Nobody_draws_at_a_rate_that_is_not_offered(int ratio)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Have(test, client, Power, 1000);
        var answer = await client.Ask(
            "gachas/pick",
            new
            {
                gacha_code = Usual,
                count = 10,
                ten_times_shot_ratio = ratio,
            }
        );
        Assert.NotEqual(AnswerStatus.Done, answer.Status);
        Assert.Equal(1000, await Count(test, client, Power));
    }

    /// <summary>
    /// Keeps its own account of levels and coins while drawing two hundred times, and compares it
    /// with the database at the end.
    /// </summary>
    [Fact]
    public async Task Whoever_is_drawn_joins_once_and_then_learns_until_he_brings_coins()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Have(test, client, Power, 20_000);
        var coins = await Count(test, client, "code_item_0010_0001");
        var levels = await Levels(test, client);

        for (var draw = 0; draw < 20; draw++)
        {
            var reply = await client.Post("gachas/pick", Ten(Usual));
            // Stamp rewards can be fighters as well and count like drawn ones. They come after the
            // draw's items, and the account has to follow that order, since one fighter may appear
            // in both.
            foreach (var item in reply["items"]!.Concat(reply["stamp_card_items"]!).Where(item => item["unit"] is JObject))
            {
                var (code, isNew) = ((string)item["unit"]!["unit_code"]!, (bool)item["isNewUnit"]!);
                Assert.Equal(!levels.ContainsKey(code), isNew);
                // Only somebody who stood at level 5 before counts as complete: the draw that
                // lifts him from 4 to 5 still says false, the next says true. Checking isNew first
                // avoids looking up a code that isn't in the account yet.
                Assert.Equal(!isNew && levels[code] == 5, (bool)item["isMaxLevel"]!);
                if ((bool)item["isMaxLevel"]!)
                    coins += Samples.Masters.Get("unit_masters", code).Number("coin_count");
                // Has to come after the checks above, which need the level from before this item.
                levels[code] = isNew ? 1 : Math.Min(5, levels[code] + 1);
            }
        }

        // Compares all fighters, so one that joined or learned without being told of in a reply
        // would be noticed.
        Assert.Equal(levels, await Levels(test, client));
        Assert.Equal(coins, await Count(test, client, "code_item_0010_0001"));
    }

    /// <summary>
    /// Draws the three steps, is refused a fourth, and finds the draw open again in a later round.
    /// </summary>
    [Fact]
    public async Task Each_ten_leads_a_step_further_and_what_is_guaranteed_lies_among_the_presents()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Have(test, client, Power, 5000);
        // Steps are made of whole tens, so a single draw is refused; the three tens that follow
        // show that it has used up no step.
        await client.Refused("gachas/pick", new { gacha_code = Steps, count = 1 });

        var guaranteed = new List<int>();
        for (var step = 1; step <= 3; step++)
            guaranteed.Add((await client.Post("gachas/pick", Ten(Steps)))["stopper_items"]!.Count());

        Assert.Equal([0, 0, 1], guaranteed);
        Assert.Equal("このガチャは、もう引けません。", await client.Refused("gachas/pick", Ten(Steps)));
        var third = await client.Get("gachas/show_gacha_history?gacha_code=" + Steps);
        var rows = Samples.Masters;
        // The last item of the third ten must be a fighter of rarity 5. The item's row leads to
        // the fighter's through its kind_code.
        var tenth = rows.Get("item_masters", (string)third["items"]!.Last()["item_code"]!);
        Assert.Equal(5, rows.Get("unit_masters", tenth.Text("kind_code")).Number("rarity"));

        // It comes back with the next round, and begins anew.
        test.Time.Advance(38 * 86400.0);
        await test.Restart();
        await client.LogIn("device");
        // Sets the gems to 5000 again, so that a lack of them can't be what stops the draw.
        await Have(test, client, Power, 5000);
        await client.Post("gachas/pick", Ten(Steps));
    }

    /// <summary>
    /// Single draws add up to a stamp just as a ten does: nine bring none and the tenth brings the
    /// first.
    /// </summary>
    [Fact]
    public async Task Stamps_come_with_each_full_ten_and_bring_what_the_card_says()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Have(test, client, Power, 20_000);
        var stamps = new List<string?>();
        for (var draw = 0; draw < 9; draw++)
            stamps.AddRange(Codes(await client.Post("gachas/pick", new { gacha_code = Usual, count = 1 })));
        Assert.Empty(stamps);
        stamps.AddRange(Codes(await client.Post("gachas/pick", new { gacha_code = Usual, count = 1 })));
        // With the stamp from the single draws this makes 21, one more than the card holds, so the
        // last must be the card's first reward again.
        for (var ten = 0; ten < 20; ten++)
            stamps.AddRange(Codes(await client.Post("gachas/pick", Ten(Usual))));

        var card = Samples
            .Masters.All("gacha_stamp_card_masters")
            .Where(row => row.Text("code") == "code_gacha_stamp_card_0001")
            .Select(row => row.Has("unit_code") ? row.Text("unit_code") : row.Text("item_code"));
        Assert.Equal([.. card, card.First()], stamps);

        static IEnumerable<string?> Codes(JObject reply) =>
            reply["stamp_card_items"]!.Select(item =>
                (string?)item["unit"]?.SelectToken("unit_code") ?? (string?)item["item"]!["item_code"]
            );
    }

    /// <summary>
    /// Covers a limit that starts anew each day and one that doesn't, for draws in which the player
    /// names what he wants.
    /// </summary>
    [Fact]
    public async Task Limits_hold_and_each_day_has_its_own_draws()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Have(test, client, Ticket, 20);
        var book = new { gacha_code = Daily, item_codes = (string[])["code_item_0100_0000_01"] };
        await client.Post("gachas/pick_select", book);
        Assert.Equal("このガチャは、今日はもう引けません。", await client.Refused("gachas/pick_select", book));
        // One full day further the same request is accepted again.
        test.Time.Advance(86400.0);
        await client.Post("gachas/pick_select", book);

        var unit = new { gacha_code = Chosen, item_codes = (string[])["code_item_0020_3302_01"] };
        // The three wrong requests come first: something not on offer, an empty choice, and a
        // plain draw where a choice is needed. They must not use up the only draw, which is why
        // the right request still succeeds after them.
        await client.Refused("gachas/pick_select", new { gacha_code = Chosen, item_codes = (string[])["code_item_0020_3407_01"] });
        await client.Refused("gachas/pick_select", new { gacha_code = Chosen, item_codes = Array.Empty<string>() });
        await client.Refused("gachas/pick", new { gacha_code = Chosen, count = 1 });
        var reply = await client.Post("gachas/pick_select", unit);
        Assert.Equal("code_unit_3302_01", (string?)reply["items"]![0]!["unit"]!["unit_code"]);
        await client.Refused("gachas/pick_select", unit);
    }

    [Theory]
    [InlineData(false, "code_story_summon_3302_01")]
    [InlineData(true, null)]
    public async Task A_fighter_tells_his_story_only_when_he_joins(bool isThere, string? story)
    {
        // A fresh player has to be created and logged in before anything can be given to him.
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players");
        await client.LogIn("device");
        await Have(test, client, "code_item_1040_0002", 1);
        // In the second case the fighter is put into the database beforehand, so the draw finds
        // him there and must come without a story.
        if (isThere)
            await test.Server.World.Database.Run(records =>
                Fighters.Join(records, Samples.Masters, client.PlayerId, "code_unit_3302_01", test.Server.World.Now)
            );

        var unit = new { gacha_code = Chosen, item_codes = (string[])["code_item_0020_3302_01"] };
        var joined = (await client.Post("gachas/pick_select", unit))["items"]![0]!;

        // Yields null for a missing story as well as for an empty one, so both cases fit into one
        // comparison.
        Assert.Equal(story, (string?)joined.SelectToken("story.code"));
    }

    [Fact]
    public async Task Some_take_bought_gems_only_and_nothing_is_sold_below_its_price()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // One gem short of three single draws, and far from the 500 for ten.
        await Have(test, client, Power, 149);
        await client.Refused("gachas/pick", Ten(Usual));
        await client.Refused(
            "gachas/pick",
            new
            {
                gacha_code = Usual,
                count = 10,
                ten_times_shot_ratio = 10,
            }
        );
        await client.Refused("gachas/pick", new { gacha_code = Weapons, count = 3 });
        await client.Refused("gachas/pick", new { gacha_code = Weapons, count = 5 });
        Assert.Equal(2, (await client.Post("gachas/pick", new { gacha_code = Usual, count = 2 }))["items"]!.Count());
        // 149 - 2 × 50 = 49. The refused requests before it have therefore cost nothing.
        Assert.Equal(49, await Count(test, client, Power));

        await Have(test, client, Power, 5000);
        // Free gems in plenty don't help here. Once there are bought ones the draw succeeds, and
        // the 5000 free ones remain.
        await client.Refused("gachas/pick", Ten(Paid));
        await test.Server.World.Database.Run(records => records.Find<Player>(client.PlayerId)!.PaidPower = 1000);
        await client.Post("gachas/pick", Ten(Paid));
        Assert.Equal(5000, await Count(test, client, Power));
    }

    [Theory]
    [InlineData(ReadyPlayer.Fresh, First, 0)]
    [InlineData(ReadyPlayer.Advanced, Redrawn, 100)]
    public async Task What_can_be_drawn_again_is_kept_until_the_player_decides(ReadyPlayer player, string code, int price)
    {
        // Runs the same course for the first draw of a new player, which is free, and for one that
        // costs 100 gems when it is kept.
        await using var test = await TestServer.Start(player);
        using var client = await test.LogIn();
        if (player == ReadyPlayer.Fresh)
        {
            await client.Post("players");
            await client.LogIn("device");
        }
        await Have(test, client, Power, 100);
        var fighters = (await Levels(test, client)).Count;

        // An offer is stored: asking without a new draw repeats it, even after a restart and a
        // login. Only is_repick replaces it, and from then on the second is the one repeated.
        var first = await Offered(false);
        await test.Restart();
        await client.LogIn("device");
        Assert.Equal(first, await Offered(false));
        var second = await Offered(true);
        Assert.NotEqual(first, second);
        Assert.Equal(second, await Offered(false));
        // Until the decision nothing is paid and nobody has joined, however often was drawn.
        Assert.Equal(100, await Count(test, client, Power));
        Assert.Equal(fighters, (await Levels(test, client)).Count);

        // What was offered in time can be kept when the time is over.
        test.Time.Advance(TimeSpan.FromDays(8).TotalSeconds);
        await client.LogIn("device");
        var kept = await client.Post("gachas/apply_temporary_items", new { gacha_code = code });
        Assert.Equal(second, kept["items"]!.Select(item => (string)item["unit"]!["unit_code"]!));
        // The price is due only now: 100 gems remain in the first case and 0 in the second.
        Assert.Equal(100 - price, await Count(test, client, Power));
        // Keeping settles the matter, so neither a second acceptance nor another offer is
        // possible.
        await client.Refused("gachas/apply_temporary_items", new { gacha_code = code });
        await client.Refused("gachas/pick_tutorial", new { gacha_code = code, is_repick = false });

        async Task<List<string>> Offered(bool again) =>
            [
                .. (await client.Post("gachas/pick_tutorial", new { gacha_code = code, is_repick = again }))["temporary_items"]!.Select(
                    item => ((string)item["item_code"]!).Replace("item_0020", "unit")
                ),
            ];
    }

    /// <summary>
    /// Leaves room for four weapons and draws ten, so six have to go to the presents.
    /// </summary>
    [Fact]
    public async Task Weapons_without_room_lie_among_the_presents_and_have_no_number()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Have(test, client, Power, 1000);
        var owned = await test.Server.World.Database.Run(records =>
        {
            var weapons = records.Of<Weapon>(client.PlayerId).Count;
            // The assignment is also the result, so owned is the new limit, the present number
            // plus 4, and not the number before the draw.
            return records.Find<Player>(client.PlayerId)!.MaxWeaponCount = weapons + 4;
        });

        var reply = await client.Post("gachas/pick", Ten(Weapons));

        // Only weapons that found room have an id above 0.
        Assert.Equal(4, reply["items"]!.Count(item => (int)item["weapons"]![0]!["id"]! > 0));
        // The store is filled exactly to its limit and not beyond it.
        Assert.Equal(owned, await test.Server.World.Database.Run(records => records.Of<Weapon>(client.PlayerId).Count));
        Assert.True((int)(await client.LogIn("device"))["player"]!["badge"]!["present"]! >= 6);
    }

    /// <summary>
    /// Leaves out ten_times_shot_ratio, which the tests of the ratio send themselves.
    /// </summary>
    private static object Ten(string code) => new { gacha_code = code, count = 10 };

    /// <summary>
    /// Gems are set to the count, whatever was there before; other items are put into the
    /// inventory. The records are changed directly, without a request, so the client's last login
    /// data don't show it.
    /// </summary>
    private static Task Have(TestServer test, TestClient client, string itemCode, int count) =>
        test.Server.World.Database.Run(records =>
        {
            if (itemCode == Power)
                records.Find<Player>(client.PlayerId)!.FreePower = count;
            else
                Inventory.Put(records, client.PlayerId, itemCode, count, test.Server.World.Now);
        });

    /// <summary>
    /// An item that the player has no record of counts as 0.
    /// </summary>
    private static Task<int> Count(TestServer test, TestClient client, string itemCode) =>
        test.Server.World.Database.Run(records =>
            itemCode == Power ? records.Find<Player>(client.PlayerId)!.FreePower : records.Find<Item>(client.PlayerId, itemCode)?.Num ?? 0
        );

    /// <summary>How far each fighter has brought the first of his skills.</summary>
    private static Task<Dictionary<string, int>> Levels(TestServer test, TestClient client) =>
        test.Server.World.Database.Run(records =>
            records
                .Of<Unit>(client.PlayerId)
                .ToDictionary(
                    unit => unit.UnitCode,
                    unit => Skills.Row(Skills.FirstOf(unit, Samples.Masters)[0], Samples.Masters).Number("level")
                )
        );
}
