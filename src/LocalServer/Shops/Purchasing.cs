using LocalServer.Items;
using LocalServer.Requests;

namespace LocalServer.Shops;

/// <summary>
/// How players buy what is offered at a price, so often and for money too. What only takes something along the way, as a draw or growth does,
/// asks the inventory or the purse. Whoever calls it gives the goods in the same request, so that both are kept or neither:
/// <code>Purchasing.Pay(call, offer, count);
/// return Rewarding.Give(call, itemCode, quantity * count);</code>
/// </summary>
public static class Purchasing
{
    /// <summary>Takes the price and keeps the record, or ends the request when the player can't pay or has had his share.</summary>
    /// <param name="transaction">Names a payment that was taken elsewhere: it counts once, whoever brings it.</param>
    public static Purchase Pay(Call call, Offer offer, int count = 1, string? transaction = null)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(count, 1);
        if (transaction is not null && Find(call, transaction) is not null)
            throw new Refusal("この購入は、もう受け取られています。");
        var bought = Bought(call, offer);
        if (offer.Limit > 0 && count > offer.Limit - bought)
            throw new Refusal("購入できる数を超えています。");
        foreach (var price in offer.Prices)
            Inventory.Take(call, price.ItemCode, Total(price, count));
        if (offer.Limit > 0)
            Count(call, offer, bought + count);
        return call.Records.Add(
            new Purchase
            {
                PlayerId = call.Player.Id,
                Code = offer.Code,
                Count = count,
                Paid = [.. offer.Prices.Select(price => price with { Count = Total(price, count) })],
                At = call.Now,
                Transaction = transaction,
            }
        );
    }

    /// <summary>How much of his share the player has had. What a wrong clock has dated ahead takes no share of this day or season.</summary>
    public static int Bought(Call call, Offer offer) =>
        CountOf(call, offer) is { } kept && kept.At >= offer.LimitSince && (kept.At <= call.Now || offer.LimitSince == default)
            ? kept.Count
            : 0;

    /// <summary>What was bought with that payment, by whoever brought it first.</summary>
    public static Purchase? Find(Call call, string transaction) => call.Records.Find<Purchase>(transaction);

    private static BoughtCount? CountOf(Call call, Offer offer) => call.Records.Find<BoughtCount>(call.Player.Id, offer.Code);

    private static void Count(Call call, Offer offer, int bought)
    {
        var kept = CountOf(call, offer) ?? call.Records.Add(new BoughtCount { PlayerId = call.Player.Id, Code = offer.Code });
        (kept.Count, kept.At) = (bought, call.Now);
    }

    /// <summary>Nobody has more than a number can hold.</summary>
    private static int Total(Price price, int count) =>
        (long)price.Count * count is var total and <= int.MaxValue ? (int)total : throw Refusal.Unreadable("count");
}
