/*
 * Holds each player's cards as one record per card code, with a count of copies. Gifts come in
 * through Give and old stacks from the bag through TakeFromBag; both end in Put, which keeps to
 * the limit of copies and turns the surplus into coins.
 */
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Cards;

/// <summary>Cards lie in the album, wherever they come from.</summary>
public sealed class Album : Holding
{
    /// <summary>All that a player has.</summary>
    public static List<Card> Of(Call call) => call.Records.Of<Card>(call.Player.Id);

    public static Card? Find(Call call, string cardCode) => call.Records.Find<Card>(call.Player.Id, cardCode);

    public override int Count(Call call, Row row) => Find(call, row.Text("kind_code"))?.Count ?? 0;

    public override Reward Give(Call call, Row row, int count)
    {
        Put(call, row.Text("kind_code"), count);
        // Names the full count, even when Put has turned a part of it into coins.
        return new Reward { Item = new GivenItem(row.Text("code"), count) };
    }

    private static void Put(Call call, string cardCode, int count)
    {
        var card = Find(call, cardCode) ?? call.Records.Add(new Card { PlayerId = call.Player.Id, MemorialCardCode = cardCode });
        // With room for 2 more, 5 given add 2 and pay coin_count three times. Without a coin code
        // the surplus brings nothing.
        var added = Math.Min(count, GameLimits.CardCopies - card.Count);
        card.Count += added;
        if (added > 0)
            (card.CreatedAt, card.UpdatedAt) = (card.CreatedAt ?? call.Now, call.Now);
        var row = call.Masters.Get("memory_masters", cardCode);
        if (count > added && row.Text("coin_item_code") is { Length: > 0 } coin)
            Rewarding.Give(call, coin, row.Number("coin_count") * (count - added));
    }

    /// <summary>Before there was an album, cards lay among the other things.</summary>
    public static void TakeFromBag(Call call)
    {
        foreach (var stack in call.Records.Of<Item>(call.Player.Id))
        {
            if (call.Masters.Find("item_masters", stack.ItemCode) is not { } row || (ItemKind)row.Number("kind") != ItemKind.Card)
                continue;
            // Taken out of the bag even when empty, so a later arrival doesn't move it again.
            call.Records.Remove(stack);
            if (stack.Num > 0)
                Put(call, row.Text("kind_code"), stack.Num);
        }
    }
}
