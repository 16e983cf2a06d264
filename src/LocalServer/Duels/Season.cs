using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Quests;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Rewards;
using LocalServer.Storage;

namespace LocalServer.Duels;

/// <summary>
/// The running round of one of the arena's seasons, as far as the player is concerned. Its points are things like any other: whatever has the
/// season as its <c>kind_code</c> counts.
/// </summary>
public sealed class Season(Call call, Row row)
{
    /// <summary>What a resident earns on a usual day, for each step of his love of duels.</summary>
    private const int PointsPerDay = 25;

    public static IEnumerable<Season> All(Call call) => call.Masters.All("pvp_masters").Select(row => new Season(call, row));

    public static Season? Find(Call call, string code) => call.Masters.Find("pvp_masters", code) is { } row ? new Season(call, row) : null;

    public static Ranking? RankingOf(Call call, RankingKind kind, string code) =>
        kind == RankingKind.EventDuels ? Find(call, code)?.Ranking : null;

    public Row Row => row;

    public string Code => row.Text("code");

    /// <summary>Whether the season belongs to an event: such duels cost battle points of their own.</summary>
    public bool IsOfEvent => row.Text("event_section_code").Length > 0;

    public string EventCode => call.Masters.Find("event_section_masters", row.Text("event_section_code"))?.Text("event_code") ?? "";

    /// <summary>The parties that players lay out for it.</summary>
    public PartyKind PartyKind => IsOfEvent ? PartyKind.EventDuel : PartyKind.Duel;

    /// <summary>The round in which the player was there at that time: the rows may tell of a later one already.</summary>
    public Season At(DateTime time) =>
        row.Time("beginning_at") > time && RoundRecord.Find<SeasonScore>(call, row) is { } score
            ? new Season(call, RoundRecord.InRound(row, score.Round))
            : this;

    public SeasonScore Score => RoundRecord.Of<SeasonScore>(call, row);

    /// <summary>Nothing before the player has first been there.</summary>
    public SeasonScore? ScoreSoFar => ScoreOf(call.Player.Id);

    /// <summary>What another has reached in it.</summary>
    public SeasonScore? ScoreOf(int playerId) =>
        call.Records.Find<SeasonScore>(playerId, Code) is { } score && score.Round == row.Time("beginning_at") ? score : null;

    /// <summary>Gives what a row of <c>reward_masters</c> holds, and counts what of it are points.</summary>
    /// <param name="times">How often.</param>
    /// <param name="finders">Those who have won it: some bring more.</param>
    public List<Reward> Give(string rewardCode, int times = 1, Finders? finders = null)
    {
        var rewards = new List<Reward>();
        foreach (var (item, amount) in ItemsOf(rewardCode))
        {
            var count = (amount + (finders?.More(item) ?? 0)) * times;
            rewards.Add(Rewarding.Give(call, item, count));
            if (IsPoint(item))
                Earn(count);
        }
        return rewards;
    }

    /// <summary>What the player's points bring that has not come yet: one list for each reward.</summary>
    public List<List<Reward>> GiveDue() => TakeDue().ConvertAll(reward => Rewarding.Give(call, reward.Parts("items")));

    /// <summary>Once it is over, everybody gets what his place brings.</summary>
    public void SendPrizes()
    {
        RoundRecord.CloseEarlier<SeasonScore>(call, row);
        if (row.Time("end_at") is not { } end || call.Now <= end || ScoreSoFar is not { HasPrizes: false } score)
            return;
        score.HasPrizes = true;
        SendForDefences();
        if (score.Points == 0 || Ranking.Of(Ranking.Latest, call.Player) is not { Rank: var rank })
            return;
        foreach (var ranking in call.Masters.All("ranking_masters"))
            if ((RankingKind)ranking.Number("kind") == RankingKind.EventDuels && ranking.Text("kind_code") == Code)
                Prizes.Send(call, ranking.Text("code"), rank, $"{ranking.Text("name")}「{rank}位」");
    }

    /// <summary>What the guards have earned since the player was last there, with what those points bring.</summary>
    private void SendForDefences()
    {
        var held = new Gate(call, this).TakeHeldOff();
        if (held == 0)
            return;
        const string of = "闘技場の防衛";
        foreach (var (item, amount) in ItemsOf(row.Text("defense_reward_code")))
            if (IsPoint(item))
                Earn(amount * held);
            else
                PresentBox.PutForgotten(call, of, item, amount * held);
        PresentBox.PutForgotten(call, of, TakeDue().SelectMany(static reward => reward.Parts("items")));
    }

    private IEnumerable<(string Item, int Amount)> ItemsOf(string rewardCode)
    {
        var prize = call.Masters.Get("reward_masters", rewardCode);
        for (var place = 1; prize.Text($"item{place}_code") is { Length: > 0 } item; place++)
            yield return (item, prize.Number($"item{place}_amount"));
    }

    private bool IsPoint(string item) => call.Masters.Get("item_masters", item).Text("kind_code") == Code;

    /// <summary>The rewards that the player's points have reached, each as often as it is due. It is noted that they have come.</summary>
    private List<Row> TakeDue()
    {
        var score = Score;
        return
        [
            .. call
                .Masters.All("pvp_reward_masters")
                .Where(reward => reward.Text("pvp_code") == Code)
                .SelectMany(reward => Enumerable.Repeat(reward, score.TakeDue(reward))),
        ];
    }

    private string Board => $"season {Code}";

    private SeasonRanking Ranking => new(call, row, Board, (resident, from, until) =>
        {
            var its = call.Masters.Get("resident_masters", resident.Code);
            return Pastime.Done(resident.PlayerId, its, from, until, PointsPerDay * its.Number("arena"));
        });

    /// <summary>The arena's own seasons follow one another, so the former one is another; an event's comes back with the event.</summary>
    private sealed class SeasonRanking(Call call, Row row, string name, Func<Resident, DateTime, DateTime, long> residents)
        : RoundRanking(call, row, name, residents)
    {
        private readonly Call call = call;
        private readonly bool isOfEvent = new Season(call, row).IsOfEvent;

        public override (Ranking Ranking, int Count)? Former
        {
            get
            {
                if (isOfEvent)
                    return base.Former;
                var ended =
                    from season in All(call)
                    where !season.IsOfEvent
                    let ranking = season.Ranking
                    let count = ranking.EndOf(ranking.Latest) < call.Now ? ranking.Latest : ranking.Latest - 1
                    where count > 0 && ranking.EndOf(count) > Opening(call)
                    select ((Ranking Ranking, int Count)?)(ranking, count);
                return ended.MaxBy(static former => former!.Value.Ranking.EndOf(former.Value.Count));
            }
        }
    }

    private void Earn(int points)
    {
        Score.Points += points;
        Standing.Add(call, RoundRanking.Board(row, Board), points);
    }
}
