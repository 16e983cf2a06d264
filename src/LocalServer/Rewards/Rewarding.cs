using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Units;

namespace LocalServer.Rewards;

/// <summary>The one way in which players get things, but for what they begin with and what a quest pays into their purse.</summary>
public static class Rewarding
{
    /// <summary>Nothing that was earned is lost: what the player can't hold goes into his present box.</summary>
    public static Reward Give(Call call, string itemCode, int count)
    {
        var row = Inventory.Row(call.Masters, itemCode);
        if (IsOfStranger(call, row))
        {
            var joined = GiveUnit(call, row.Text("kind_code"));
            return count == 1 ? joined : joined with { Item = Give(call, itemCode, count - 1).Item };
        }
        var holding = Holdings.Of(row);
        var rest = count - Math.Min(count, holding.Room(call, row));
        if (rest == 0)
            return holding.Give(call, row, count);
        PresentBox.Put(call.Records, call.Player.Id, "持ちきれなかった品", itemCode, rest, call.Now);
        PresentBox.TellCount(call);
        var held = rest < count ? holding.Give(call, row, count - rest) : new Reward();
        return held with { Sent = new GivenItem(itemCode, rest) };
    }

    /// <summary>Gives all that a row promises.</summary>
    /// <param name="items">Its parts: each tells what, and how many of it.</param>
    public static List<Reward> Give(Call call, IEnumerable<Row> items) =>
        [.. items.Select(item => Give(call, item.Text("item_code"), item.Number("amount")))];

    /// <summary>Whether the player could keep all of it.</summary>
    public static bool HasRoom(Call call, string itemCode, int count)
    {
        var row = Inventory.Row(call.Masters, itemCode);
        return count <= Holdings.Of(row).Room(call, row);
    }

    /// <summary>A soul strengthens its fighter. Where he is not yet, he comes with it.</summary>
    /// <param name="item">The row of what may be one.</param>
    public static bool IsOfStranger(Call call, Row item) =>
        (ItemKind)item.Number("kind") == ItemKind.Soul
        && item.Text("kind_code") is { Length: > 0 } unitCode
        && !call.Records.Of<Unit>(call.Player.Id).Exists(unit => unit.UnitCode == unitCode);

    /// <summary>A fighter joins; one who is there already brings his soul.</summary>
    public static Reward GiveUnit(Call call, string unitCode)
    {
        if (!call.Records.Of<Unit>(call.Player.Id).Exists(unit => unit.UnitCode == unitCode))
            return new Reward { Units = [Fighters.Join(call.Records, call.Masters, call.Player.Id, unitCode, call.Now)] };
        var soul = call
            .Masters.All("item_masters")
            .First(row => (ItemKind)row.Number("kind") == ItemKind.Soul && row.Text("kind_code") == unitCode);
        return Give(call, soul.Text("code"), 1);
    }
}
