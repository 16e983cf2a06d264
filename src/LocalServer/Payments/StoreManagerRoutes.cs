using LocalServer.Requests;

namespace LocalServer.Payments;

/// <summary>The small store's own side, which the client's store manager speaks with.</summary>
public sealed class StoreManagerRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Get("store/purchases", Open);
        routes.Post("store/buy", Buy);
        routes.Post("store/settle", Settle);
    }

    /// <summary>What is for sale, and what the player has paid for without the game having said that it is settled.</summary>
    private static object Open(Call call)
    {
        Counter.Unpaid(call);
        return new
        {
            Products = Packs
                .OnSale(call)
                .Select(pack => new
                {
                    ProductId = pack.Text("code"),
                    Title = pack.Text("name"),
                    Price = pack.Number("price"),
                    CurrencyItemCode = pack.Text("currency_item_code"),
                })
                .ToList(),
            Purchases = Counter
                .Of(call, OrderStatus.Paid, OrderStatus.HandedOver)
                .Where(order => order.PaidBy == PaidBy.StoreManager)
                .Select(order => View(call, order))
                .ToList(),
        };
    }

    private static object Buy(Call call)
    {
        var pack = Packs.Find(call, call.Values.Text("product_id"));
        return call.Values.Flag("later")
            ? new { ProductId = Counter.Reserve(call, pack).Pack.Text("code") }
            : View(call, Counter.Sell(call, pack, PaidBy.StoreManager));
    }

    /// <summary>As long as goods are owed the store keeps the purchase, whatever a client says.</summary>
    private static object? Settle(Call call)
    {
        var transaction = call.Values.Text("transaction_id");
        if (Counter.Of(call, OrderStatus.HandedOver).Find(order => order.Transaction == transaction) is { } order)
            order.Status = OrderStatus.Settled;
        return null;
    }

    private static object View(Call call, StoreOrder order) =>
        new
        {
            ProductId = order.Pack.Text("code"),
            TransactionId = order.Transaction,
            Receipt = Receipts.Write(call, order),
        };
}
