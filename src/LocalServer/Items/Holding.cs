using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Items;

/// <summary>How things of one kind are kept: most lie in the bag, some are a number of the player's, some become records of their own.</summary>
public abstract class Holding
{
    public virtual int Count(Call call, Row row) => 0;

    /// <summary>How many of it a player can hold who has none yet.</summary>
    public virtual int Most(Call call, Row row) => int.MaxValue;

    /// <summary>How many more of it the player can hold.</summary>
    public virtual int Room(Call call, Row row) => int.MaxValue;

    public abstract Reward Give(Call call, Row row, int count);

    /// <summary>Takes as many, or ends the request.</summary>
    public virtual void Take(Call call, Row row, int count) => throw Refusal.Unreadable("item_code");
}

/// <summary>A number of the player's own.</summary>
/// <param name="count">What he has of it.</param>
/// <param name="limit">The setting that says how much he may have, where there is one.</param>
/// <param name="staysBelow">The limit itself is never reached.</param>
public sealed class Balance(
    Func<Player, int> count,
    Action<Call, int> give,
    Action<Call, int> take,
    string? limit = null,
    bool staysBelow = false
) : Holding
{
    public override int Count(Call call, Row row) => count(call.Player);

    public override int Most(Call call, Row row) =>
        limit is null ? int.MaxValue : call.Masters.Settings.Number(limit) - (staysBelow ? 1 : 0);

    public override int Room(Call call, Row row) => limit is null ? int.MaxValue : Math.Max(0, Most(call, row) - count(call.Player));

    public override Reward Give(Call call, Row row, int count)
    {
        give(call, count);
        return new Reward { Item = new GivenItem(row.Text("code"), count) };
    }

    public override void Take(Call call, Row row, int count) => take(call, count);
}

/// <summary>A stack in the bag, where all things lie that no subject keeps in its own way.</summary>
public class Bag : Holding
{
    public override int Count(Call call, Row row) => Inventory.Stack(call.Records, call.Player.Id, row.Text("code"))?.Num ?? 0;

    public override Reward Give(Call call, Row row, int count)
    {
        var code = row.Text("code");
        Inventory.Put(call.Records, call.Player.Id, code, count, call.Now);
        return new Reward { Item = new GivenItem(code, count) };
    }

    public override void Take(Call call, Row row, int count) =>
        Inventory.TakeStack(call.Records, call.Player.Id, call.Masters, row.Text("code"), count, call.Now);
}
