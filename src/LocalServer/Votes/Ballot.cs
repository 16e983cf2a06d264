using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Votes;

/// <summary>How a player has voted while the vote was open, and how far he has been rewarded for it.</summary>
public sealed class Ballot : RoundRecord
{
    /// <summary>By the code of whoever stands for the vote.</summary>
    public Dictionary<string, int> Votes { get; set; } = [];

    /// <summary>Rewards along the way have been given up to so many votes.</summary>
    public int RewardedUpTo { get; set; }

    /// <summary>The winner has written to him.</summary>
    public bool HasLetter { get; set; }

    protected override void Close(Call call, Row row) => new Vote(call, row).SendLetter();
}
