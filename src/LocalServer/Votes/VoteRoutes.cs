/*
 * Connects votes to the player's requests: casting, ranking, sending letters on arrival, and the
 * vote part of the player's data. Vote does the counting and rewarding, while the methods here
 * read the request, find the event by its code and shape the answer. OfPlayer and Cast both report
 * Ballot.RewardedUpTo, though under different names.
 */
using LocalServer.Goals;
using LocalServer.Requests;

namespace LocalServer.Votes;

/// <summary>Votes for the favourite: tickets become votes, and votes bring rewards.</summary>
public sealed class VoteRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("vote_charas/vote", Cast);
        routes.Read("vote_charas/ranking", Rank);
    }

    public override void Arrive(Call call) => Vote.SendLetters(call);

    public override object OfPlayer(Call call)
    {
        // Made a list because the answer walks it twice, once for the votes and once for the
        // reward marks.
        var votes = Vote.All(call).ToList();
        return new
        {
            VoteCharas = votes.SelectMany(vote =>
                vote.Ballot.Votes.Select(entry => new
                {
                    VoteCode = entry.Key,
                    EventCode = vote.Event,
                    Amount = entry.Value,
                })
            ),
            VoteReceivedRewardAmounts = votes.Select(vote => new { EventCode = vote.Event, LastReceivedAmount = vote.Ballot.RewardedUpTo }),
        };
    }

    private static object Cast(Call call)
    {
        var vote = Vote.Find(call, call.Values.Text("event_code"));
        // Must run before the answer is built, so that LastAmount and the moved achievements are
        // read after the votes have counted.
        var rewards = vote.Cast(call.Values.Text("vote_code"), call.Values.Count("vote_amount"));
        return new
        {
            LastAmount = vote.Ballot.RewardedUpTo,
            Rewards = rewards,
            UpdatedAchievements = Progress.Moved(call),
        };
    }

    private static object Rank(Call call)
    {
        // Ranks follow the order that Ranking returns, counted from 1, so two candidates with
        // equal votes still get different ranks.
        var vote = Vote.Find(call, call.Values.Text("event_code"));
        return new
        {
            Rankings = vote.Ranking()
                .Select(
                    (place, index) =>
                        new
                        {
                            VoteCode = place.Candidate,
                            TotalAmount = place.Votes,
                            EventCode = vote.Event,
                            VoteRank = index + 1,
                        }
                ),
        };
    }
}
