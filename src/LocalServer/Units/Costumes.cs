/*
 * Lists the costumes a player owns and lets his fighters put them on or off. Ownership is read
 * from the bag through Owned, and what a fighter wears is the AvatarId on his Unit, so dressing
 * uses nothing up.
 */
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Units;

/// <summary>Costumes lie in the bag like other things, but clients read them from a list of their own. A fighter can wear one.</summary>
public sealed class Costumes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("avatars/{}/equip", call => Dress(call, Owned(call).FirstOrDefault(row => row.Number("code") == call.Id)));
        routes.Post("avatars/unequip", call =>
        {
            var unit = UnitRoutes.Own(call, call.Values.Number("unit_id"));
            // Zero stands for no costume.
            unit.AvatarId = 0;
            return unit;
        });
        routes.Post("avatars/active_abilities", _ => throw new Refusal("この衣装に、スキルはありません。"));
    }

    public override object OfPlayer(Call call) =>
        new
        {
            Avatars = Owned(call)
                .Select(row => new
                {
                    Id = row.Number("code"),
                    AvatarCode = row.Number("code"),
                    AppearanceCode = row.Number("appearance_code"),
                    Level = row.Number("level"),
                }),
        };

    /// <summary>
    /// An item's kind_code leads to its row in avatar_masters, whose code is what clients send and
    /// a Unit stores.
    /// </summary>
    private static IEnumerable<Row> Owned(Call call) =>
        call
            .Masters.All("item_masters")
            .Where(item => (ItemKind)item.Number("kind") == ItemKind.Avatar && Inventory.Count(call, item.Text("code")) > 0)
            .Select(item => call.Masters.Get("avatar_masters", item.Text("kind_code")));

    private static Unit Dress(Call call, Row? costume)
    {
        var unit = UnitRoutes.Own(call, call.Values.Number("unit_id"));
        // The throw comes before the assignment, so a refused request leaves the fighter dressed
        // as he was.
        unit.AvatarId = costume?.Number("code") ?? throw new Refusal("この衣装は、持っていません。");
        return unit;
    }
}
