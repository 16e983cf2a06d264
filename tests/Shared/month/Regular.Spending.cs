/*
 * Collects what the server owes the player outside battles and spends it on draws and goods.
 * OpenPresents and TakeRewards bring things in, Draw and Shop spend them through DrawTen and Buy,
 * and SpendEvening sets their order. Gains and prices are entered in Own beside the requests,
 * because Return throws at the next login when the books differ from the server's.
 */
using LocalServer.Quests;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Month;

// What he gets beside battles, and what he does with it.
public sealed partial class Regular
{
    private const string Lamplighters = "code_gacha_0010_0001";
    private const string WithTicketForTen = "code_gacha_0010_0002";
    private const string WithTickets = "code_gacha_0001_0001";
    private const string GeneralStore = "code_shop_0001";
    private const string PressedFlowers = "code_shop_0005_03";
    private const string Shards = "code_item_0010_0001";

    /// <summary>Every fifth step of affection asks for some.</summary>
    private const int SparedShards = 100;

    private async Task OpenPresents()
    {
        // The condition sends the request as well as testing the reply, so a batch is entered once
        // and the loop ends with the first reply that brings nothing.
        while (await Post("present_boxes/receive_all", new { kind = 1, page = 1 }) is var reply && reply["reward_items"]!.Any())
            Own.Enter(reply["reward_items"]!);
    }

    /// <summary>Missions, and the places that he has seen enough of.</summary>
    private async Task TakeRewards()
    {
        var goals = await Line.Ask(HttpMethod.Get, "achievements");
        var categories = goals["achievements"]!
            .Where(static goal => (GoalStatus)(int)goal["status"]! == GoalStatus.Reached)
            .Select(goal => Rows.Find("achievement_masters", (string)goal["achievement_code"]!))
            .Where(row => row?.IsOpen(test.Server.World.Now) == true)
            .Select(static row => row!.Number("category"))
            .Distinct();
        // Rewards are taken by category, not by goal: reached goals in 3, 1 and 3 make two
        // requests, for 1 and then 3.
        foreach (var category in categories.Order())
        {
            var reply = await Post("achievements/complete_all", new { category });
            Own.Enter(reply["reward_items"]!);
            Own.Enter(reply["event_rewards"]!);
        }

        // Clients ask for it on their way from scene to scene: an event may have opened some.
        foreach (var known in await Post("areas/open_event_area"))
        {
            var area = Rows.Get("area_masters", (string)known["area_code"]!);
            if (area.Text("reward_code").Length == 0)
                continue;
            var earned = await test.Act(Client, call => new Journey(call).RewardsEarned(area));
            // One request takes one reward: with 1 received and 3 earned he asks twice, and books
            // reward_amount twice from the master row, not from the reply.
            for (var received = (int)known["reward_received_count"]!; received < earned; received++)
            {
                await Post($"areas/{area.Text("code")}/receive_reward");
                Own.Give(area.Text("reward_code"), area.Number("reward_amount"));
            }
        }
    }

    private async Task Draw()
    {
        // The loops rely on DrawTen to book the price: without that the balance would never fall
        // below it.
        while (Own[Books.Power] >= Price(Lamplighters))
            await DrawTen(Lamplighters);
        while (HasTickets(WithTicketForTen))
            await DrawTen(WithTicketForTen);
        if (HasTickets(WithTickets))
            await DrawTen(WithTickets);

        int Price(string gacha) => Rows.Get("gacha_masters", gacha).Number("ten_shot_price");
        bool HasTickets(string gacha) => Own.Of(Rows.Get("gacha_masters", gacha).Text("currency_item_code")) >= Price(gacha);
    }

    private async Task DrawTen(string code)
    {
        var gacha = Rows.Get("gacha_masters", code);
        var reply = await Post(
            "gachas/pick",
            new
            {
                gacha_code = code,
                count = 10,
                ten_times_shot_ratio = 1,
            }
        );
        Own.Pay(gacha.Text("currency_item_code"), gacha.Number("ten_shot_price"));
        foreach (var prize in reply["items"]!.Concat(reply["stamp_card_items"]!))
        {
            Own.Enter(prize);
            if (prize["unit"] is not JObject { HasValues: true } unit)
                continue;
            // A new fighter joins; one already at the highest level brings coin_count coins by its
            // master row; any other adds nothing beyond what Enter has booked.
            if ((bool)prize["isNewUnit"]!)
                Own.Join(unit);
            else if ((bool)prize["isMaxLevel"]! && Rows.Get("unit_masters", (string)unit["unit_code"]!) is var row)
                Own.Give(row.Text("coin_item_code"), row.Number("coin_count"));
        }
    }

    /// <summary>Buys what his fighters lack for half of his money, since their souls ask for the rest, and for the shards that he can spare.</summary>
    private async Task Shop()
    {
        await Return();
        // The kept half is reckoned once, before the first purchase: with 10000 he spends at most
        // 5000 here, over all offers.
        await Buy(GeneralStore, "price", MoneyItem, kept: (int)Own[Books.Money] / 2);
        await Buy(PressedFlowers, "sub_currency_price_1", Shards, SparedShards);
    }

    private async Task Buy(string shop, string priceField, string currency, int kept)
    {
        var wanted = Wanted(NextSoul, NextPresent);
        var goods = await Line.Ask(HttpMethod.Get, $"shops?shop_code={shop}");
        foreach (var offer in goods)
        {
            // A quantity that is missing, null or 0 counts as 1, so the division below cannot be
            // by zero.
            var (item, price, quantity) = ((string)offer["item_code"]!, (int)offer[priceField]!, Math.Max(1, (int?)offer["quantity"] ?? 0));
            if (!wanted.TryGetValue(item, out var missing))
                continue;
            // Packs are rounded up: 7 missing in packs of 3 make (7 + 2) / 3 = 3, unless the
            // offer's limit leaves fewer.
            var count = Math.Min((int)offer["limit_count"]! - (int)offer["buy_count"]!, (missing + quantity - 1) / quantity);
            // Only what lies above kept may go: 250 shards with 100 kept buy 3 at a price of 40.
            // With less than kept, nothing is bought.
            count = (int)Math.Min(count, (Own.Of(currency) - kept) / price);
            if (count <= 0)
                continue;
            Own.Enter(await Post("shops", new { shop_item_id = offer["id"], buy_num = count }));
            // Lowers the balance that the next offer is measured against, so kept holds for the
            // whole shop.
            Own.Pay(currency, price * count);
        }
    }
}
