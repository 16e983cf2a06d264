using LocalServer.Masters;
using LocalServer.Storage;

namespace LocalServer.Rewards;

/// <summary>Points that a player has earned in one round of something, and the rewards that they have brought so far.</summary>
public abstract class PointRecord : RoundRecord
{
    /// <summary>All points that he has earned, whatever he has spent since.</summary>
    public int Points { get; set; }

    /// <summary>The codes of the rewards that his points have brought.</summary>
    public List<string> Rewards { get; set; } = [];

    /// <summary>How often each of those has come that come again and again, by their codes.</summary>
    public Dictionary<string, int> Repeats { get; set; } = [];

    /// <summary>How often a reward is due now. It is noted that it has come.</summary>
    public int TakeDue(Row reward)
    {
        int beyond = Points - reward.Number("total_point");
        if (beyond < 0)
            return 0;
        if (reward.Number("repeat_point") is > 0 and var step)
        {
            int due = beyond / step + 1;
            int before = Repeats.GetValueOrDefault(reward.Text("code"));
            Repeats[reward.Text("code")] = due;
            return due - before;
        }
        if (Rewards.Contains(reward.Text("code")))
            return 0;
        Rewards.Add(reward.Text("code"));
        return 1;
    }
}
