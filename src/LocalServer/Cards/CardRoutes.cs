/*
 * Connects the album to requests, to the giving of items and to a player's arrival. Once Album is
 * registered for ItemKind.Card, it handles the holdings of that kind, and arriving moves cards
 * still in the bag into it. Tell is shared by the route, the login and the player's data, so a
 * change to its fields reaches all three.
 */
using System.Globalization;
using LocalServer.Items;
using LocalServer.Requests;

namespace LocalServer.Cards;

/// <summary>The album of memories, and the packs that fill it.</summary>
public sealed class CardRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Read("memorial_cards", Tell);
        routes.Post("memorial_cards/favorite", Mark);
        routes.Read("memorial_cards/memorial_collect_bonus_attribute", TellBonus);
        routes.Post("gachas/open_pack", Pack.Open);
    }

    public override void Add(Holdings holdings) => holdings.Add(ItemKind.Card, new Album());

    public override void Arrive(Call call) => Album.TakeFromBag(call);

    public override object AtLogin(Call call) => new { MemorialCards = Tell(call) };

    /// <summary>
    /// The bonus goes out here as whole hundredths of a percent under "total_" names; TellBonus
    /// gives the bare names and texts, 250 as "2.50".
    /// </summary>
    public override object OfPlayer(Call call) =>
        new { MemorialCards = Tell(call), MemorialCollectBonus = CollectBonus.Totals(call.Records, call.Masters, call.Player.Id) };

    private static object Tell(Call call) =>
        Album
            .Of(call)
            .ConvertAll(card => new
            {
                card.Id,
                card.MemorialCardCode,
                card.Count,
                card.Favorited,
                card.CreatedAt,
                card.UpdatedAt,
                Rarity = call.Masters.Get("memory_masters", card.MemorialCardCode).Text("rarity"),
            });

    /// <summary>Percents as texts, each behind the name of its number.</summary>
    private static object TellBonus(Call call) =>
        CollectBonus
            .Of(call.Records, call.Masters, call.Player.Id)
            .Select(static total => new[] { total.Key, (total.Value / 100m).ToString("0.00", CultureInfo.InvariantCulture) });

    private static object? Mark(Call call)
    {
        // Marking never adds a card: one that the player doesn't have is refused.
        var card = Album.Find(call, call.Values.Text("code")) ?? throw new Refusal("このカードは、まだ持っていません。");
        card.Favorited = call.Values.Flag("favorite");
        return null;
    }
}
