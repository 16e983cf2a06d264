/*
 * Opens packs: the player pays for a number of them, each is drawn on its own, and the cards are
 * noted and given before the reply lists them pack by pack.
 */
using LocalServer.Draws;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Cards;

/// <summary>Packs hold cards by chance, drawn when they are opened.</summary>
public static class Pack
{
    /// <returns>The cards of each pack, by its place.</returns>
    public static object Open(Call call)
    {
        var pack = Gacha.OfPack(call, call.Values.Text("gacha_code"));
        var count = call.Values.Count("count", GameLimits.PacksAtOnce);
        pack.PayEach(count);
        // ToList draws once; without it, the flattening below and the reply would each draw
        // afresh, and the player would read of other cards than he got.
        var opened = Enumerable.Range(0, count).Select(_ => pack.Draw(pack.CardsInPack)).ToList();
        List<DrawnItem> cards = [.. opened.SelectMany(drawn => drawn)];
        pack.Note(cards);
        foreach (var card in cards)
            Rewarding.Give(call, card.ItemCode, card.Quantity);
        return new
        {
            EachResult = opened
                .Index()
                .ToDictionary(
                    drawn => $"{drawn.Index}",
                    drawn => drawn.Item.SelectMany(card => Enumerable.Repeat(card.ItemCode, card.Quantity))
                ),
        };
    }
}
