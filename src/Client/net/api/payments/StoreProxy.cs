using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The small store behind the counter, which takes the payments.</summary>
public sealed class StoreProxy : BaseProxy
{
    /// <param name="callback">Gets what the store sells, and what was paid for and is not settled yet.</param>
    /// <param name="failed">Gets what the server says about it, if anything.</param>
    public void Open(Action<List<StoreProduct>, List<StoreProduct>> callback, Action<string> failed) =>
        loader.GetJSON(
            "/api/store/purchases.json",
            callback: reply => callback(ReadAll(Required(reply, "products")), ReadAll(Required(reply, "purchases"))),
            errorCallback: request => failed(AppLoader.MessageOf(request))
        );

    /// <param name="later">The payment is still to come.</param>
    /// <param name="callback">Gets the purchase; without a receipt when it is to be paid for later.</param>
    public void Buy(StoreProduct product, bool later, Action<StoreProduct> callback, Action refused) =>
        loader.PostJSON(
            "/api/store/buy.json",
            new JObject { ["product_id"] = product.id, ["later"] = later },
            reply =>
            {
                if (!later)
                    App.proxy.inventoryProxy.ReduceItem(product.currencyItemCode, product.price);
                callback(Read(reply));
            },
            _ => refused()
        );

    /// <summary>The game has its answer: the store may forget the purchase. Whatever it still has comes again with the next visit.</summary>
    public void Settle(string transactionId) =>
        loader.PostJSON("/api/store/settle.json", new JObject { ["transaction_id"] = transactionId }, errorCallback: static _ => { });

    private static List<StoreProduct> ReadAll(JToken products) => [.. products.Select(Read)];

    private static StoreProduct Read(JToken product) =>
        new((string?)product["transaction_id"] ?? "", (string?)product["receipt"] ?? "")
        {
            id = Required(product, "product_id").ToString(),
            title = (string?)product["title"] ?? "",
            price = (int?)product["price"] ?? 0,
            currencyItemCode = (string?)product["currency_item_code"] ?? "",
        };
}
