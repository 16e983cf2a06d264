using System.Runtime.CompilerServices;
using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Rewards;
using LocalServer.Storage;

namespace LocalServer.Events;

/// <summary>
/// The running round of an event, as far as the player is concerned. What he earns counts for good, also when he spends it. Each of the event's
/// rewards comes once, as soon as its part of the event is open: with the answer that tells of it, else into his present box. What the places
/// bring comes when all is over.
/// </summary>
public sealed class EventRound(Call call, Row row)
{
    /// <summary>What a resident earns on a usual day, for each step of his energy.</summary>
    private const int PointsPerDay = 40;

    /// <summary>What is told of each request whose answer can tell.</summary>
    private static readonly ConditionalWeakTable<Call, List<List<Reward>>> Told = [];

    /// <summary>Whatever points are earned in there, their rewards are the player's at once. The answer has to tell of them.</summary>
    /// <returns>What came of it, and a list for each reward.</returns>
    public static (T Earned, List<List<Reward>> Rewards) Tell<T>(Call call, Func<T> earn)
    {
        var told = Told.GetOrCreateValue(call);
        var earned = earn();
        Told.Remove(call);
        return (earned, told);
    }

    /// <summary>What points are counted in: coins, or the points of teams.</summary>
    public static IEnumerable<Row> PointItems(Call call) =>
        call.Masters.All("item_masters").Where(static item => EventPoints.Kinds.Contains((ItemKind)item.Number("kind")));

    /// <summary>All that count points.</summary>
    public static IEnumerable<EventRound> All(Call call) => PointItems(call).Select(item => Of(call, item)).OfType<EventRound>();

    /// <summary>The one whose points that item counts.</summary>
    public static EventRound? Of(Call call, Row item) =>
        call.Masters.Find("event_masters", item.Text("kind_code")) is { } its ? new EventRound(call, its) : null;

    /// <param name="code">That of the event, of its points or of one of its teams.</param>
    public static Ranking? RankingOf(Call call, RankingKind kind, string code) =>
        kind switch
        {
            RankingKind.Collection => PointItems(call).FirstOrDefault(item => item.Text("kind_code") == code || item.Text("code") == code)
                is { } item
                ? Of(call, item)?.Ranking()
                : null,
            RankingKind.Teams => Teams.All(call).FirstOrDefault(teams => teams.Has(code)) is { } teams ? teams.Event.Ranking(code) : null,
            _ => null,
        };

    public string Code => row.Text("code");

    public Row Row => row;

    public bool IsOpen => call.IsOpen(row);

    public EventScore Score => RoundRecord.Of<EventScore>(call, row);

    public void Earn(int points)
    {
        if (!IsOpen || points <= 0)
            return;
        Score.Points += points;
        Count("", points);
        if (Score.Team.Length > 0)
            Count(Score.Team, points);
        GiveRewards();
    }

    /// <summary>Counts for all, or for a team.</summary>
    internal void Count(string team, int points)
    {
        if (points > 0)
            Standing.Add(call, RoundRanking.Board(row, Board(team)), points);
    }

    /// <summary>What all players have earned for a team; it stays when the next round has begun for some of them.</summary>
    internal int PointsOf(string team) =>
        (int)call.Records.First<Standing>(RoundRanking.Board(row, Board(team)), int.MaxValue).Sum(static standing => standing.Value);

    /// <summary>Another part of the event may have opened since the last points were earned, and rewards with it.</summary>
    public void GiveRewards()
    {
        if (!IsOpen || Score is not { Points: > 0 } score)
            return;
        var due = Due(score, call.IsOpen);
        if (Told.TryGetValue(call, out var told))
        {
            told.AddRange(due.Select(reward => Rewarding.Give(call, reward.Parts("items"))));
            return;
        }
        Present(due);
    }

    /// <summary>
    /// Once it is over, everybody gets what his place and that of his team bring, and what his points have brought in parts that opened while he
    /// was away.
    /// </summary>
    public void SendPrizes()
    {
        RoundRecord.CloseEarlier<EventScore>(call, row);
        if (row.Time("end_at") is not { } end || call.Now <= end || Score is not { Points: > 0, HasPrizes: false } score)
            return;
        score.HasPrizes = true;
        var teams = Teams.Of(call, this);
        teams?.Choose();
        Present(Due(score, static _ => true));
        foreach (var ranking in call.Masters.All("ranking_masters").Where(ranking => ranking.Text("event_code") == Code))
        {
            var places = (RankingKind)ranking.Number("kind") switch
            {
                RankingKind.Collection => Ranking(),
                RankingKind.Teams when score.Team.Length > 0 => Ranking(score.Team),
                _ => null,
            };
            if (places?.Of(places.Latest, call.Player) is { Rank: var rank })
                Prizes.Send(call, ranking.Text("code"), rank, $"{row.Text("name")}「{ranking.Text("name")}、{rank}位」");
        }
        teams?.SendPrize();
    }

    /// <summary>Puts all things of a reward into the player's box.</summary>
    internal void Present(string subject, Row reward) =>
        PresentBox.Put(call.Records, call.Player.Id, subject, reward.Parts("items"), call.Now);

    internal int PointsOf(Resident resident, DateTime from, DateTime until)
    {
        var its = call.Masters.Get("resident_masters", resident.Code);
        return Pastime.Done(resident.PlayerId, its, from, until, PointsPerDay * its.Number("event"));
    }

    private string Board(string team) => $"event {Code} {team}";

    private RoundRanking Ranking(string team = "")
    {
        var teams = team.Length == 0 ? null : Teams.All(call).First(teams => teams.Has(team));
        return new(call, row, Board(team), (resident, from, until) =>
            teams is null || teams.HasResident(team, resident, from) ? PointsOf(resident, from, until) : 0
        );
    }

    private void Present(List<Row> due)
    {
        foreach (var reward in due)
            Present($"{row.Text("name")}「{reward.Number("total_point")}点の報酬」", reward);
        if (due.Count > 0)
            PresentBox.TellCount(call);
    }

    /// <summary>Each reward as often as it is due, which is noted. Those of a vote are for votes.</summary>
    /// <param name="counts">Which parts of the event give what points bring in them.</param>
    private List<Row> Due(EventScore score, Func<Row, bool> counts)
    {
        var sections = call
            .Masters.All("event_section_masters")
            .Where(section => section.Text("event_code") == Code && counts(section))
            .Where(static section => (EventKind)section.Number("event_kind") != EventKind.Vote)
            .Select(section => section.Text("code"))
            .ToHashSet();
        return
        [
            .. call
                .Masters.All("event_section_reward_masters")
                .Where(reward =>
                    (EventReward)reward.Number("reward_kind") is EventReward.Total or EventReward.Repeated
                    && sections.Contains(reward.Text("event_section_code"))
                )
                .SelectMany(reward => Enumerable.Repeat(reward, score.TakeDue(reward))),
        ];
    }
}
