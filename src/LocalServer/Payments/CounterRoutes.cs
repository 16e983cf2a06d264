using LocalServer.Requests;
using LocalServer.Store;

namespace LocalServer.Payments;

/// <summary>The counter for 龍玉 and packs: what is there, who may buy it, and what has been paid.</summary>
public sealed class CounterRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Get("payment_shops", List);
        routes.Post("payment_shops/prepare_payment", Prepare);
        routes.Post("payment_shops/after_payment", Receive);
        routes.Post("payment_shops/regist_pending_deferred_purchase", NoteUnpaid);
        routes.Read("payment_shops/payment_logs", Look);
        routes.Post("receipt_verifications/brimwell_purchase_cancel", CancelUnpaid);
        routes.Get("rank_up_groups/update_rank_up_status", RankUpOffer.Update);
        routes.Post("vtg/prepare_payment", call =>
        {
            StoreDesk.Admit(call);
            return Prepare(call);
        });
        routes.Post("vtg/payment", PayAtStore);
        routes.Read("payment_shops/encrypt_sbps_params", call => new { EncryptedParams = CardPage.Order(call) });
        routes.Get("payment_shops/display_sbps_purchased_items", CardPage.Finish);
        // Home has no small icons for single packs: there is none to hide.
        routes.Post("mini_icons/invisible_payment_shop_icons", _ => null);
    }

    public override object OfPlayer(Call call) => new { RankUpGroups = RankUpOffer.Update(call) };

    private static object List(Call call) =>
        new
        {
            Pending = Counter.Unpaid(call).Count > 0,
            ShopItems = Packs.OnSale(call).Select(pack => Packs.View(call, pack)).ToList(),
            TotalPrice = Packs.SpentThisMonth(call),
        };

    /// <summary>Before a receipt is sent again nothing is named: there is nothing to be admitted to.</summary>
    private static object Prepare(Call call)
    {
        var code = call.Values.Text("shop_code");
        var state =
            code.Length == 0 ? PaymentState.Welcome
            : Counter.Unpaid(call).Count > 0 ? PaymentState.Interrupted
            : Packs.Find(call, code) is var pack ? Packs.Admit(call, pack)
            : PaymentState.Welcome;
        return new { Status = state };
    }

    /// <summary>A receipt is good for its goods once. Whoever brings it again hears that all is well.</summary>
    private static object Receive(Call call)
    {
        var values = call.Values;
        if (Receipts.Read(call, values.Text("signature"), values.Text("purchase_token"), values.Text("product_id")) is not { } order)
            return new { Status = PaymentState.ReceiptFailed };
        Counter.HandOver(call, order);
        return Balance(call);
    }

    private static object PayAtStore(Call call)
    {
        StoreDesk.Admit(call);
        var order = Counter.Sell(call, Packs.Find(call, call.Values.Text("payment_shop_code")), PaidBy.PcStore);
        Counter.HandOver(call, order);
        order.Status = OrderStatus.Settled;
        return Balance(call);
    }

    /// <summary>The goods may have come in an earlier session: only the server knows what the player has now.</summary>
    private static object Balance(Call call) =>
        new
        {
            Status = PaymentState.Complete,
            call.Player.PaidPower,
            call.Player.FreePower,
            call.Player.Money,
        };

    private static object NoteUnpaid(Call call)
    {
        var code = call.Values.Text("product_id");
        return new { ProductName = Counter.Unpaid(call).Find(order => order.Pack.Text("code") == code)?.Pack.Text("name") ?? "" };
    }

    private static object? CancelUnpaid(Call call)
    {
        foreach (var order in Counter.Unpaid(call))
            Counter.Cancel(call, order);
        return null;
    }

    private static object Look(Call call) =>
        new
        {
            PaymentLogs = Packs
                .History(call)
                .Select(purchase =>
                {
                    var pack = call.Records.Find<StoreOrder>(purchase.Transaction!)!.Pack;
                    return new
                    {
                        Name = pack.Text("name"),
                        Price = pack.Number("price"),
                        CurrencyItemCode = pack.Text("currency_item_code"),
                        CreatedAt = purchase.At,
                        SbpsOrderId = purchase.Id,
                    };
                }),
        };
}
