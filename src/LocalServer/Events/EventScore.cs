using LocalServer.Storage;

namespace LocalServer.Events;

/// <summary>What a player has reached in one round of an event.</summary>
public sealed class EventScore : RoundRecord
{
    /// <summary>All points that he has earned, whatever he has spent since.</summary>
    public int Points { get; set; }

    /// <summary>The codes of the rewards that his points have brought.</summary>
    public List<string> Rewards { get; set; } = [];

    /// <summary>How often the last one has come, which comes again and again.</summary>
    public int Repeats { get; set; }

    /// <summary>The team that the house has put him into; empty before his first visit.</summary>
    public string Team { get; set; } = "";

    /// <summary>What his place and that of his team have brought him has been given.</summary>
    public bool HasPrizes { get; set; }
}
