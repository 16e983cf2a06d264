using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Items;

/// <summary>What a player has of an item, wherever it is counted: some are balances of his own.</summary>
public static class Inventory
{
    private const int MostOfOne = 999_999_999;

    public static int Count(Call call, string itemCode)
    {
        var row = Row(call.Masters, itemCode);
        return Holdings.Of(row).Count(call, row);
    }

    /// <summary>Takes what something costs, or ends the request.</summary>
    public static void Take(Call call, string itemCode, int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        var row = Row(call.Masters, itemCode);
        Holdings.Of(row).Take(call, row, count);
    }

    /// <summary>Takes from anyone's stack.</summary>
    public static void TakeStack(Records records, int playerId, MasterRows masters, string itemCode, int count, DateTime now)
    {
        if (count == 0)
            return;
        if (Shortage(records, playerId, masters, itemCode, count) is { } shortage)
            throw new Refusal(shortage);
        var stack = Stack(records, playerId, itemCode)!;
        stack.Num -= count;
        stack.UpdatedAt = now;
    }

    /// <summary>What somebody hears whose stack is too small; null when it is not. What his battles may still take can't be spent.</summary>
    public static string? Shortage(Records records, int playerId, MasterRows masters, string itemCode, int count)
    {
        var held = Stack(records, playerId, itemCode)?.Num ?? 0;
        return held < count ? $"{Row(masters, itemCode).Text("name")}が足りません。"
            : held - StoredBattle.Staked(records, playerId, itemCode) < count
                ? $"{Row(masters, itemCode).Text("name")}は、前のレイドのために取ってあります。\nタイトルから入りなおすと、戻るか、結果を見られます。"
            : null;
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

    public static Row Row(MasterRows masters, string itemCode) =>
        masters.Find("item_masters", itemCode) ?? throw Refusal.Unreadable("item_code");

    internal static Item? Stack(Records records, int playerId, string itemCode) => records.Find<Item>(playerId, itemCode);
}
