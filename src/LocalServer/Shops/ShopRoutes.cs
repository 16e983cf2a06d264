using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Shops;

/// <summary>What is on sale.</summary>
public sealed class ShopRoutes : Subject
{
    private const int Memorial = 4;
    private const int Pack = 141;
    private const int SpecialPack = 142;

    public override void Add(Routes routes) => routes.Read("shops/memorial_shop_item", ListPacks);

    private static object ListPacks(Call call) =>
        call
            .Masters.All("shop_item_masters")
            .Where(offer => call.Masters.Get("shop_masters", offer.Text("shop_code")).Number("kind") == Memorial && offer.IsOpen(call.Now))
            .Where(offer => call.Masters.Get("item_masters", offer.Text("item_code")).Number("kind") is Pack or SpecialPack)
            .OrderBy(offer => offer.Number("sort_order"))
            .Select(offer => Json.Join(offer, new { ShopItemCode = offer.Text("code"), BuyCount = 0 }));
}
