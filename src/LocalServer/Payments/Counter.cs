using LocalServer.Accounts;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Shops;

namespace LocalServer.Payments;

/// <summary>
/// Sells packs. Behind every way to pay stands the same small store, which takes what the pack's row names: things that the player has
/// earned, never money. The price is taken in one step and the goods are handed over in another, since the client comes between them.
/// </summary>
public static class Counter
{
    /// <summary>How long the store waits for a payment that was put off.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    /// <summary>So many purchases that came to nothing stay for whoever asks how they ended: a page of the counter, or the client.</summary>
    private const int MostGivenUp = 10;

    /// <summary>Takes the price. From then on the goods are owed, whatever happens.</summary>
    public static StoreOrder Sell(Call call, Row pack, PaidBy paidBy, string? transaction = null)
    {
        CheckAdmission(call, pack);
        var order = TakeDown(call, pack, paidBy, OrderStatus.Paid, transaction ?? Secrets.New());
        Purchasing.Pay(call, Packs.OfferOf(call, pack), transaction: order.Transaction);
        return order;
    }

    /// <summary>Notes that the player has thought better of it.</summary>
    public static StoreOrder GiveUp(Call call, Row pack, string transaction)
    {
        var order = TakeDown(call, pack, PaidBy.CardPage, OrderStatus.Unpaid, transaction);
        Cancel(call, order);
        return order;
    }

    /// <summary>The player pays later. As long as he owes for one thing he is lent no other.</summary>
    public static StoreOrder Reserve(Call call, Row pack)
    {
        if (Unpaid(call).Count > 0)
            throw new Refusal("お支払い待ちの品が、先にあります。");
        CheckAdmission(call, pack);
        return TakeDown(call, pack, PaidBy.StoreManager, OrderStatus.Unpaid, Secrets.New());
    }

    /// <summary>Gives what was paid for, once.</summary>
    public static void HandOver(Call call, StoreOrder order)
    {
        if (order.Status != OrderStatus.Paid)
            return;
        order.Status = OrderStatus.HandedOver;
        var pack = order.Pack;
        Give(call, ItemKind.PaidPower, pack.Number("add_charge_point"));
        Give(call, ItemKind.Power, pack.Number("add_free_point"));
        if (pack.Number("subscribable_days") > 0)
            Subscription.Begin(call, pack);
        else
            Packs.Send(call, pack);
        PresentBox.TellCount(call);
    }

    /// <summary>
    /// The player's purchases that wait for their payment. Whoever can't pay when it is due goes without, or may not any more: he can have bought
    /// the same meanwhile, or as much as he may in a month.
    /// </summary>
    public static List<StoreOrder> Unpaid(Call call)
    {
        var waiting = Of(call, OrderStatus.Unpaid);
        foreach (var order in waiting.Where(order => order.At + Patience <= call.Now))
            try
            {
                CheckAdmission(call, order.Pack);
                if (Packs.IsOver(call, order))
                    throw NotNow();
                Purchasing.Pay(call, Packs.OfferOf(call, order.Pack), transaction: order.Transaction);
                order.Status = OrderStatus.Paid;
            }
            catch (Refusal)
            {
                Cancel(call, order);
            }
        return waiting.FindAll(order => order.Status == OrderStatus.Unpaid);
    }

    public static void Cancel(Call call, StoreOrder order)
    {
        order.Status = OrderStatus.Cancelled;
        call.Records.KeepNewest(Of(call, OrderStatus.Cancelled), MostGivenUp);
    }

    public static List<StoreOrder> Of(Call call, params OrderStatus[] states) =>
        call.Records.Of<StoreOrder>(call.Player.Id).FindAll(order => states.Contains(order.Status));

    private static void CheckAdmission(Call call, Row pack)
    {
        if (Packs.Admit(call, pack) != PaymentState.Welcome)
            throw NotNow();
    }

    private static Refusal NotNow() => new("この品は、今は購入できません。");

    private static void Give(Call call, ItemKind currency, int count)
    {
        if (count > 0)
            Rewarding.Give(call, ItemCodes.First(call.Masters, currency), count);
    }

    private static StoreOrder TakeDown(Call call, Row pack, PaidBy paidBy, OrderStatus status, string transaction) =>
        call.Records.Add(
            new StoreOrder
            {
                PlayerId = call.Player.Id,
                Transaction = transaction,
                Pack = pack,
                PaidBy = paidBy,
                Status = status,
                At = call.Now,
            }
        );
}
