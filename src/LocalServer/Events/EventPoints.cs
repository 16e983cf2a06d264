using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Events;

/// <summary>Coins lie in the bag like anything else, but the event that they belong to remembers each that came.</summary>
public sealed class EventPoints : Bag
{
    public static readonly ItemKind[] Kinds = [ItemKind.EventCoin, ItemKind.TeamPoint];

    public override Reward Give(Call call, Row row, int count)
    {
        EventRound.Of(call, row)?.Earn(count);
        return base.Give(call, row, count);
    }
}
