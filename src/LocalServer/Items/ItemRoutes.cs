/*
 * Lists a player's items, on request and again at login, and opens the boxes among them. Opening
 * checks the request against the item rows, takes the box and any key it needs, then draws one
 * pack by chance and gives what the pack holds.
 */
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Items;

/// <summary>What lies in the cupboard, and the boxes among it.</summary>
public sealed class ItemRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Read("inventories", call => call.Records.Of<Item>(call.Player.Id));
        routes.Post("items/use", Open);
    }

    public override object AtLogin(Call call) => new { Items = call.Records.Of<Item>(call.Player.Id) };

    private static object Open(Call call)
    {
        var code = call.Values.Text("item_code");
        var item = Inventory.Row(call.Masters, code);
        // Checked before anything is taken: a request for two boxes is refused just like one for
        // an item that is no box.
        if (call.Values.Number("item_num") != 1 || (ItemKind)item.Number("kind") != ItemKind.Box)
            throw new Refusal("このアイテムは、開けられません。");
        var box = call.Masters.Get("box_masters", item.Text("kind_code"));
        Inventory.Take(call, code, 1);
        // A box without a key_code opens without a key.
        if (box.Text("key_code") is { Length: > 0 } key)
            Inventory.Take(call, key, 1);
        // One pack is drawn, but each of its rows is given: a pack of three rows brings three
        // rewards. ToList makes the giving happen here, once, since Select alone would wait until
        // somebody read the answer.
        var pack = Draw(call, box.Text("code"));
        return call
            .Masters.All("box_item_masters")
            .Where(row => row.Text("box_pack_item_code") == pack)
            .Select(row => Rewarding.Give(call, row.Text("item_code"), row.Number("num")))
            .ToList();
    }

    private static string Draw(Call call, string boxCode) =>
        new Lots([.. call.Masters.All("box_pack_item_masters").Where(row => row.Text("box_code") == boxCode)])
            .Draw(call.World.Chance)
            .Text("code");
}
