using LocalServer.LoginBonuses;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Payments;

/// <summary>A pack that gives something day by day, as long as it runs.</summary>
public sealed class Subscription : Record
{
    /// <summary>How many days before its end a subscription can be bought again, which lengthens it.</summary>
    private const int DaysToGoOn = 3;

    public required string PackCode { get; init; }

    [NeverMoved]
    public DateTime EndsAt { get; set; }

    public DateTime? GivenAt { get; set; }

    public override string Key() => KeyOf(PlayerId, PackCode);

    /// <summary>The one that runs; null when there is none.</summary>
    public static Subscription? Of(Call call, Row pack) =>
        call.Records.Find<Subscription>(call.Player.Id, pack.Text("code")) is { } subscription && subscription.EndsAt > call.Now
            ? subscription
            : null;

    /// <summary>Begins with this day, or goes on where the last one ends. The card of a login bonus begins with the next day.</summary>
    public static void Begin(Call call, Row pack)
    {
        var days = pack.Number("subscribable_days");
        if (days == 0)
            return;
        var cards = Packs.LoginBonusesOf(pack).ToList();
        var code = pack.Text("code");
        var first = cards.Count > 0 ? call.Masters.NextReset(call.Now) : call.Masters.LastReset(call.Now);
        var subscription = call.Records.Find<Subscription>(call.Player.Id, code)
            ?? call.Records.Add(new Subscription { PlayerId = call.Player.Id, PackCode = code });
        var from = cards.Count == 0 && subscription.EndsAt > first ? subscription.EndsAt : first;
        subscription.EndsAt = from.AddDays(days);
        foreach (var card in cards)
            StampCards.Begin(call, card, first, subscription.EndsAt);
        Deliver(call, subscription, pack);
    }

    /// <summary>What each day brings, when the player comes.</summary>
    public static void DeliverToday(Call call)
    {
        foreach (var subscription in call.Records.Of<Subscription>(call.Player.Id).Where(subscription => subscription.EndsAt > call.Now))
            if (call.Masters.Find("payment_shop_masters", subscription.PackCode) is { } pack)
                Deliver(call, subscription, pack);
    }

    public int DaysLeft(Call call) => (int)Math.Ceiling((EndsAt - call.Now).TotalDays);

    /// <summary>A card is bought again when it is full.</summary>
    public bool MayGoOn(Call call, Row pack) =>
        Packs.LoginBonusesOf(pack).ToList() is { Count: > 0 } cards
            ? cards.TrueForAll(card => StampCards.IsFull(call, card))
            : DaysLeft(call) <= DaysToGoOn;

    private static void Deliver(Call call, Subscription subscription, Row pack)
    {
        if (subscription.GivenAt >= call.Masters.LastReset(call.Now))
            return;
        subscription.GivenAt = call.Now;
        Packs.Send(call, pack);
    }
}
