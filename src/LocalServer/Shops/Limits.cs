using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;

namespace LocalServer.Shops;

/// <summary>When what a player may have of something is counted anew.</summary>
public static class Limits
{
    /// <returns>Since when it counts; null for what the calendar does not count anew.</returns>
    public static DateTime? Since(Call call, Row offer) =>
        (LimitReset)offer.Number("reset_kind") switch
        {
            LimitReset.Daily => call.Masters.LastReset(call.Now),
            LimitReset.Weekly => call.Masters.LastWeeklyReset(call.Now),
            LimitReset.Monthly => call.Masters.LastMonthlyReset(call.Now),
            _ => null,
        };
}
