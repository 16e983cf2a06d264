using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Rewards;
using LocalServer.Storage;

namespace LocalServer.Votes;

/// <summary>A vote for the favourite of all players, held in one section of an event.</summary>
public sealed class Vote
{
    /// <summary>A resident votes so often on a usual day.</summary>
    private const double VotesPerDay = 12;

    private readonly Call call;
    private readonly Row section;

    internal Vote(Call call, Row section) => (this.call, this.section) = (call, section);

    /// <summary>All whose time is known, open or not.</summary>
    public static IEnumerable<Vote> All(Call call) =>
        call
            .Masters.All("event_section_masters")
            .Where(section => (EventKind)section.Number("event_kind") == EventKind.Vote)
            .Select(section => new Vote(call, section));

    public static Vote Find(Call call, string eventCode) =>
        All(call).FirstOrDefault(vote => vote.Event == eventCode && vote.IsOpen) ?? throw new Refusal("この投票は、今は開いていません。");

    public string Event => section.Text("event_code");

    public bool IsOpen => section.IsOpen(call.Now);

    /// <summary>The player's own.</summary>
    public Ballot Ballot => RoundRecord.Of<Ballot>(call, section);

    /// <summary>A ticket a vote. What the votes together have earned since the last time is given at once, each reward as a group.</summary>
    public List<List<Reward>> Cast(string candidate, int count)
    {
        if (!Candidates.Contains(candidate))
            throw Refusal.Unreadable("vote_code");
        Inventory.Take(call, section.Text("required_vote_item_code"), count);
        var ballot = Ballot;
        ballot.Votes[candidate] = ballot.Votes.GetValueOrDefault(candidate) + count;
        int all = ballot.Votes.Values.Sum();
        var rewards = new List<List<Reward>>();
        while (RewardAfter(ballot.RewardedUpTo) is { } next && next.Target <= all)
        {
            ballot.RewardedUpTo = (int)next.Target;
            rewards.Add(Rewarding.Give(call, next.Row.Parts("items")));
        }
        return rewards;
    }

    /// <summary>How many votes of all players and residents everybody has, the most first.</summary>
    public List<(string Candidate, int Votes)> Ranking()
    {
        var votes = Candidates.ToDictionary(code => code, _ => 0);
        var round = section.Time("beginning_at");
        foreach (var ballot in call.Records.All<Ballot>().Where(ballot => ballot.Code == section.Text("code") && ballot.Round == round))
        foreach (var (candidate, count) in ballot.Votes)
            votes[candidate] = votes.GetValueOrDefault(candidate) + count;
        foreach (var resident in call.Records.All<Resident>())
            CountResident(resident, votes);
        return [.. votes.OrderByDescending(entry => entry.Value).ThenBy(entry => entry.Key).Select(entry => (entry.Key, entry.Value))];
    }

    /// <summary>When all is counted, the winner writes to everybody who was there.</summary>
    public static void SendLetters(Call call)
    {
        foreach (var vote in All(call))
            vote.SendLetter();
    }

    internal void SendLetter()
    {
        RoundRecord.CloseEarlier<Ballot>(call, section);
        if (section.Time("end_at") is not { } end || call.Now <= end || call.Player.CreatedAt > end || Ballot.HasLetter)
            return;
        Ballot.HasLetter = true;
        string winner = Winner();
        PresentBox.Send(
            call.Records,
            call.Masters,
            call.Player.Id,
            letter => letter.Text("vote_code") == winner,
            call.Now,
            "vote_letter_masters"
        );
    }

    /// <summary>Counted once: players forget how they have voted as soon as the next vote is announced to them.</summary>
    private string Winner()
    {
        var result = new VoteResult { Section = section.Text("code"), Round = section.Time("beginning_at")!.Value };
        if (call.Records.Find<VoteResult>(result.Key()) is { } known)
            return known.Winner;
        result.Winner = Ranking()[0].Candidate;
        return call.Records.Add(result).Winner;
    }

    private IEnumerable<string> Candidates =>
        call.Masters.All("vote_masters").Where(row => row.Text("event_code") == Event).Select(row => row.Text("code"));

    /// <summary>Unlike in a war, the one that comes again and again does so first at its own points: the vote's page counts like that.</summary>
    private NextReward? RewardAfter(int last) =>
        NextReward.After(
            last,
            call.Masters.All("event_section_reward_masters").Where(row => row.Text("event_section_code") == section.Text("code"))
        )
            is { } next
            ? next with
            {
                Target = Math.Max(next.Target, next.Row.Number("total_point")),
            }
            : null;

    /// <summary>Each has a favourite in every round, and gives every third vote to somebody else whom he likes.</summary>
    private void CountResident(Resident resident, Dictionary<string, int> votes)
    {
        var (begin, end) = (section.Time("beginning_at") ?? call.Now, section.Time("end_at") ?? call.Now);
        var row = call.Masters.Get("resident_masters", resident.Code);
        int cast = Pastime.Done(resident.PlayerId, row, begin, call.Now < end ? call.Now : end, VotesPerDay);
        var taste = new Random(resident.PlayerId ^ (int)(begin.Ticks / TimeSpan.TicksPerDay));
        var candidates = Candidates.ToList();
        votes[candidates[taste.Next(candidates.Count)]] += cast - cast / 3;
        votes[candidates[taste.Next(candidates.Count)]] += cast / 3;
    }
}
