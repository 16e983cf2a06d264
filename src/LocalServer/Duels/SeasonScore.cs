using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;

namespace LocalServer.Duels;

/// <summary>What a player has reached in one season of the arena.</summary>
public sealed class SeasonScore : PointRecord
{
    /// <summary>How many duels the player has won in a row.</summary>
    public int WinCount { get; set; }

    /// <summary>The longest such row.</summary>
    public int MaxWinCount { get; set; }

    /// <summary>The row that the running duel goes on or ends. Whoever never comes back from it has lost.</summary>
    public int StakedWinCount { get; set; }

    /// <summary>How strong the best party was with which he has gone to others: whatever he lays out afterwards, he is measured by it.</summary>
    public int BestPower { get; set; }

    /// <summary>Who has come to his gate up to then is known. Nobody comes before his first visit to the arena.</summary>
    public DateTime? WatchedUntil { get; set; }

    /// <summary>How many attacks on the player's gate were held off and are still to be rewarded.</summary>
    public int HeldOff { get; set; }

    /// <summary>The prizes for the player's final place have been sent.</summary>
    public bool HasPrizes { get; set; }

    protected override void Close(Call call, Row row) => new Season(call, row).SendPrizes();
}
