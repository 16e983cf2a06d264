using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Cards;

/// <summary>The album of memories, and the packs that fill it.</summary>
public sealed class CardRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Read("memorial_cards", Tell);
        routes.Post("memorial_cards/favorite", Mark);
        routes.Post("gachas/open_pack", Pack.Open);
    }

    public override void Add(Holdings holdings) => holdings.Add(ItemKind.Card, new Album());

    public override object AtLogin(Call call) => new { MemorialCards = Tell(call) };

    public override object OfPlayer(Call call) => new { MemorialCards = Tell(call) };

    private static object Tell(Call call) =>
        Album
            .Of(call)
            .ConvertAll(card => new
            {
                card.Id,
                card.MemorialCardCode,
                card.Count,
                card.Favorited,
                Rarity = call.Masters.Get("memory_masters", card.MemorialCardCode).Text("rarity"),
            });

    private static object? Mark(Call call)
    {
        var card = Album.Find(call, call.Values.Text("code")) ?? throw new Refusal("このカードは、まだ持っていません。");
        card.Favorited = call.Values.Flag("favorite");
        return null;
    }
}
