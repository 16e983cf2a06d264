using LocalServer.Goals;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.Items;

/// <summary>What a player has of an item, wherever it is counted: some are balances of his own.</summary>
public static class Inventory
{
    private const int MostOfOne = 999_999_999;

    public static int Count(Call call, string itemCode) =>
        (ItemKind)Row(call.Masters, itemCode).Number("kind") switch
        {
            ItemKind.Money => call.Player.Money,
            ItemKind.Power => call.Player.FreePower + call.Player.PaidPower,
            ItemKind.PaidPower => call.Player.PaidPower,
            ItemKind.Ap => call.Player.Ap,
            ItemKind.Bp => call.Player.Bp,
            ItemKind.EventBp => call.Player.Ebp,
            _ => Stack(call.Records, call.Player.Id, itemCode)?.Num ?? 0,
        };

    /// <summary>Takes what something costs, or ends the request.</summary>
    public static void Take(Call call, string itemCode, int count)
    {
        if (count < 0)
            throw new ArgumentOutOfRangeException(nameof(count));
        var player = call.Player;
        var row = Row(call.Masters, itemCode);
        switch ((ItemKind)row.Number("kind"))
        {
            case ItemKind.Money:
                Purse.Pay(player, count);
                break;
            case ItemKind.Power:
                Purse.PayPower(player, count);
                break;
            case ItemKind.PaidPower when player.PaidPower >= count:
                player.PaidPower -= count;
                break;
            case ItemKind.Ap:
                Points.SpendAp(player, count, call.Masters, call.Now);
                Progress.Count(call, GoalKind.ApSpent, count);
                break;
            case ItemKind.Bp:
                Points.SpendBp(player, count);
                break;
            case ItemKind.EventBp:
                Points.SpendEbp(player, count);
                break;
            default:
                TakeStack(call.Records, player.Id, call.Masters, itemCode, count, call.Now);
                break;
        }
    }

    /// <summary>Takes from anyone's stack.</summary>
    public static void TakeStack(Records records, int playerId, MasterRows masters, string itemCode, int count, DateTime now)
    {
        if (count == 0)
            return;
        if (Stack(records, playerId, itemCode) is not { } stack || stack.Num < count)
            throw new Refusal($"{Row(masters, itemCode).Text("name")}が足りません。");
        stack.Num -= count;
        stack.UpdatedAt = now;
    }

    /// <summary>Adds to the stack of an item that is counted as such.</summary>
    public static void Put(Records records, int playerId, string itemCode, int count, DateTime now)
    {
        var stack = Stack(records, playerId, itemCode)
            ?? records.Add(
                new Item
                {
                    PlayerId = playerId,
                    ItemCode = itemCode,
                    CreatedAt = now,
                }
            );
        stack.Num = (int)Math.Min((long)stack.Num + count, MostOfOne);
        stack.UpdatedAt = now;
    }

    public static JObject Row(MasterRows masters, string itemCode) =>
        masters.Find("item_masters", itemCode) ?? throw Refusal.Unreadable("item_code");

    private static Item? Stack(Records records, int playerId, string itemCode) => records.Find<Item>($"{playerId} {itemCode}");
}
