using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Events;

/// <summary>What a player has reached in one round of an event.</summary>
public sealed class EventScore : PointRecord
{
    /// <summary>The team that the house has put him into; empty before his first visit.</summary>
    public string Team { get; set; } = "";

    /// <summary>What his place and that of his team have brought him has been given.</summary>
    public bool HasPrizes { get; set; }

    protected override void Close(Call call, Row row) => new EventRound(call, row).SendPrizes();
}
