namespace Orvane.Core;

/// <summary>What the question about the game waits for: things that have happened, and time since the player has put it off.</summary>
public partial class RateStatistics : SavableSingleton<RateStatistics>
{
    public int customEvents;
    public DateTime postponedAt;
}
