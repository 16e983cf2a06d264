/*
 * Narrows the rows of shop_item_masters to what can be bought at call.Now, and turns a row into
 * the Offer that Purchasing charges and counts. Listing and Find both go through OfNow, so they
 * share one test of time. OfferOf makes no such test: a purchase has to get its row from Find
 * first.
 */
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Shops;

/// <summary>The rows of goods: which are on sale now, what they cost, and how often.</summary>
public static class ShopGoods
{
    /// <summary>
    /// Bounds the numbered columns that PricesOf reads, from 1 to 5; a sixth would be ignored.
    /// </summary>
    private const int MostPrices = 5;

    public static IEnumerable<Row> OfNow(Call call) => call.Masters.All("shop_item_masters").Where(row => IsOnSale(call, row));

    public static IEnumerable<Row> OfShop(Call call, string shopCode) => OfNow(call).Where(row => row.Text("shop_code") == shopCode);

    /// <summary>When they can't be had any more; null for never.</summary>
    public static DateTime? EndOf(Call call, Row goods) => goods.Time("end_at") ?? ShopOf(call, goods).Time("end_at");

    public static IEnumerable<Row> Packs(Call call) =>
        OfNow(call)
            .Where(row => (ShopKind)ShopOf(call, row).Number("kind") == ShopKind.Memorial)
            .Where(row =>
                (ItemKind)Inventory.Row(call.Masters, row.Text("item_code")).Number("kind") is ItemKind.Pack or ItemKind.SpecialPack
            );

    /// <summary>
    /// Goods that closed after the client listed them are refused just like an unknown id.
    /// </summary>
    public static Row Find(Call call, int id) =>
        OfNow(call).FirstOrDefault(row => row.Number("id") == id) ?? throw new Refusal("この品は、今は売っていません。");

    public static Offer OfferOf(Call call, Row goods)
    {
        var shop = ShopOf(call, goods);
        // With a limit_count of 0, Purchasing.Pay neither checks nor writes a count.
        return new Offer(goods.Text("code"), [.. PricesOf(shop, goods)])
        {
            Limit = goods.Number("limit_count"),
            LimitSince = LimitSince(call, shop, goods),
        };
    }

    /// <summary>
    /// Exchange shops charge all their filled places together, and empty ones are skipped: codes in
    /// places 1 and 3 give two prices. Other shops have one price, in the shop's own currency.
    /// </summary>
    public static IEnumerable<Price> PricesOf(Row shop, Row goods) =>
        (ShopKind)shop.Number("kind") is ShopKind.Exchange or ShopKind.ExchangeTab
            ? Enumerable
                .Range(1, MostPrices)
                .Select(place => new Price(goods.Text($"sub_currency_item_code_{place}"), goods.Number($"sub_currency_price_{place}")))
                .Where(price => price.ItemCode.Length > 0)
            : [new Price(shop.Text("currency_item_code"), goods.Number("price"))];

    /// <summary>What is not counted anew by the calendar is when its shop opens again.</summary>
    private static DateTime LimitSince(Call call, Row shop, Row goods) =>
        Limits.Since(call, goods) ?? goods.Time("beginning_at") ?? shop.Time("beginning_at") ?? DateTime.MinValue;

    /// <summary>
    /// An open row in a closed shop is not on sale.
    /// </summary>
    public static bool IsOnSale(Call call, Row goods) => goods.IsOpen(call.Now) && ShopOf(call, goods).IsOpen(call.Now);

    private static Row ShopOf(Call call, Row goods) => call.Masters.Get("shop_masters", goods.Text("shop_code"));
}
