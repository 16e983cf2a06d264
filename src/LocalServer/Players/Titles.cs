using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;
using Rules.Formulas;

namespace LocalServer.Players;

/// <summary>Titles are things that a player has. Some are his only until the end of the round in which he has earned them.</summary>
internal static class Titles
{
    public static object? Wear(Call call)
    {
        var code = call.Values.Text("title_code");
        if (ItemOf(call, code) is not { } item || Inventory.Count(call, item.Text("code")) == 0)
            throw new Refusal("この称号は、まだ名乗れません。");
        call.Player.TitleCode = code;
        return null;
    }

    /// <summary>Takes back those whose round is over.</summary>
    public static void TakeBack(Call call)
    {
        foreach (var title in call.Masters.All("title_masters"))
        {
            if (
                title.Time("expired_at") is not { } end
                || ItemOf(call, title.Text("code")) is not { } item
                || Inventory.Stack(call.Records, call.Player.Id, item.Text("code")) is not { Num: > 0 } stack
            )
                continue;
            // The row tells the end of the running round.
            while (end.AddDays(-RelativeTime.RoundDays) >= stack.UpdatedAt)
                end = end.AddDays(-RelativeTime.RoundDays);
            if (end >= call.Now)
                continue;
            Inventory.Take(call, item.Text("code"), stack.Num);
            if (call.Player.TitleCode == title.Text("code"))
                call.Player.TitleCode = "";
        }
    }

    private static Row? ItemOf(Call call, string title) =>
        call.Masters.With("item_masters", "kind_code", title).FirstOrDefault(static row => (ItemKind)row.Number("kind") == ItemKind.Title);
}
