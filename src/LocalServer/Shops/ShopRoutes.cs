using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.Shops;

/// <summary>What is on sale, and what comes of buying it.</summary>
public sealed class ShopRoutes : Subject
{
    private const int MostAtOnce = 999;

    public override void Add(Routes routes)
    {
        routes.Read("shops", call => List(call, ShopGoods.OfShop(call, call.Values.Text("shop_code"))));
        routes.Read("shops/memorial_shop_item", call => List(call, ShopGoods.Packs(call)));
        routes.Post("shops", Buy);
        routes.Post("shops/exchange_souls", SoulExchange.Carry);
        // What was bought is not shown at home any more, without being told to.
        routes.Post("mini_icons/invisible_shop_icons", _ => null);
    }

    /// <summary>The best that a counter has while its event lasts: home reminds of it until the player has had one.</summary>
    public override IEnumerable<object> HomeIcons(Call call) =>
        call
            .Masters.All("shop_item_masters")
            .Where(row =>
                row.Flag("at_home") && ShopGoods.IsOnSale(call, row) && Purchasing.Bought(call, ShopGoods.OfferOf(call, row)) == 0
            )
            .Select(row => new
            {
                Id = row.Text("code"),
                Function = HomeIcon.Shop,
                ShopCode = row.Text("shop_code"),
                ItemCode = row.Text("item_code"),
                ImageName = $"images/shop/{row.Text("code")}_icon.png",
                BeginningAt = "",
                EndAt = ShopGoods.EndOf(call, row),
            });

    private static object List(Call call, IEnumerable<Row> goods) =>
        goods
            .OrderBy(row => row.Number("sort_order"))
            .Select(row =>
                Json.Join(row, new { ShopItemCode = row.Text("code"), BuyCount = Purchasing.Bought(call, ShopGoods.OfferOf(call, row)) })
            );

    private static object Buy(Call call)
    {
        var goods = ShopGoods.Find(call, call.Values.Number("shop_item_id"));
        var count = call.Values.Count("buy_num", MostAtOnce);
        Purchasing.Pay(call, ShopGoods.OfferOf(call, goods), count);
        List<Reward> given = goods.Text("unit_code") is { Length: > 0 } fighter
            ? [.. Enumerable.Range(0, count).Select(_ => GiveFighter(call, fighter))]
            : [GiveThings(call, goods.Text("item_code"), goods.Number("quantity") * count)];
        return Progress.TellWith(call, given);
    }

    /// <summary>Whoever is there already learns from his other self, who leaves what his affection is worth.</summary>
    private static Reward GiveFighter(Call call, string code)
    {
        if (call.Records.Of<Unit>(call.Player.Id).Find(unit => unit.UnitCode == code) is not { } known)
            return Rewarding.GiveUnit(call, code);
        Skills.Raise(Skills.FirstOf(known, call.Masters), 1, call.Masters);
        var row = call.Masters.Get("unit_masters", code);
        return Rewarding.Give(call, row.Text("coin_item_code"), row.Number("coin_count"));
    }

    /// <summary>Whoever buys the soul of a stranger has it wait for him.</summary>
    private static Reward GiveThings(Call call, string code, int count)
    {
        var row = Inventory.Row(call.Masters, code);
        return Rewarding.IsOfStranger(call, row) ? Holdings.Of(row).Give(call, row, count) : Rewarding.Give(call, code, count);
    }
}
