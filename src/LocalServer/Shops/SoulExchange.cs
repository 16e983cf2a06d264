using LocalServer.Items;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Units;

namespace LocalServer.Shops;

/// <summary>A fighter who can't grow fonder of anybody needs no more souls: one shop takes them, piece for piece.</summary>
public static class SoulExchange
{
    /// <summary>What the souls become; clients know it by this code.</summary>
    private const string Coin = "11";

    public static object? Carry(Call call)
    {
        var content = call.Records.Of<Unit>(call.Player.Id).Where(unit => IsContent(call, unit)).Select(unit => unit.UnitCode).ToHashSet();
        var souls = call.Records.Of<Item>(call.Player.Id).Where(item => item.Num > 0 && content.Contains(OwnerOfSoul(call, item))).ToList();
        foreach (var soul in souls)
        {
            Rewarding.Give(call, Coin, soul.Num);
            Inventory.Take(call, soul.ItemCode, soul.Num);
        }
        return null;
    }

    private static bool IsContent(Call call, Unit unit) => unit.Grade >= Growth.Grades(unit, call.Masters).Max(row => row.Number("level"));

    private static string OwnerOfSoul(Call call, Item item) =>
        Inventory.Row(call.Masters, item.ItemCode) is var row && (ItemKind)row.Number("kind") == ItemKind.Soul ? row.Text("kind_code") : "";
}
