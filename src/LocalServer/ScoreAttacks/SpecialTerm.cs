using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Rewards;
using LocalServer.Storage;

namespace LocalServer.ScoreAttacks;

/// <summary>What a player has of one round of the contest of few words.</summary>
public sealed class SpecialStanding : RoundRecord
{
    /// <summary>The points that the player has added to the number of all.</summary>
    public int Contribution { get; set; }

    /// <summary>The rewards that he has, by their codes.</summary>
    public List<string> Received { get; set; } = [];

    /// <summary>Whether the player has been rewarded for his place at the end.</summary>
    public bool HasPrize { get; set; }
}

/// <summary>
/// The contest of few words: a ranking for each limit of cost and one for all together, and a number that everybody works at.
/// </summary>
/// <param name="beginning">It comes round again.</param>
public sealed class SpecialTerm(Call call, Row row, DateTime beginning)
{
    /// <summary>The board of all limits together.</summary>
    public const int Total = 0;

    /// <summary>A thousandth of each score goes to the number of all.</summary>
    private const int ScorePerPoint = 1000;

    /// <summary>What a resident adds to it on a usual day.</summary>
    private const double PointsPerDay = 11_700;

    public Row Row => row;

    public DateTime Beginning => beginning;

    public DateTime End => beginning + (row.Time("end_at")!.Value - row.Time("beginning_at")!.Value);

    public string Code => row.Text("score_attack_code");

    public bool IsOpen => call.Now >= beginning && call.Now <= End;

    public SpecialStanding Standing => RoundRecord.Of<SpecialStanding>(call, row);

    /// <summary>The options that set a limit, the highest first.</summary>
    public List<Row> Limits =>
        [
            .. call
                .Masters.All("score_option_masters")
                .Where(option =>
                    (ScoreOption)option.Number("kind") == ScoreOption.MostCost
                    && option.Text("option_group_code") == row.Text("option_group_code")
                )
                .OrderByDescending(option => option.Number("kind_num")),
        ];

    /// <summary>What all have reached together.</summary>
    public int Contribution =>
        call.Records.All<SpecialStanding>()
            .Where(standing => standing.Code == row.Text("code") && standing.Round == beginning)
            .Sum(standing => standing.Contribution)
        + call.Records.All<Resident>()
            .Sum(resident =>
                Pastime.Done(
                    resident.PlayerId,
                    call.Masters.Get("resident_masters", resident.Code),
                    beginning,
                    call.Now < End ? call.Now : End,
                    PointsPerDay
                )
            );

    /// <summary>Up to which number of all the player has his rewards; 0 before the first.</summary>
    public int RewardedContribution =>
        Rewards()
            .Where(reward => Standing.Received.Contains(reward.Text("code")))
            .Select(static reward => reward.Number("total_contribution_point"))
            .DefaultIfEmpty()
            .Max();

    /// <summary>The one that can be seen now: its event closes some days after the last battle.</summary>
    public static SpecialTerm? Shown(Call call) =>
        call
            .Masters.All("score_attack_term_masters")
            .Where(row => ScoreTerm.KindOf(call, row) == ScoreAttackKind.Special)
            .Select(row => new SpecialTerm(call, row, row.Time("beginning_at")!.Value))
            .FirstOrDefault(term =>
                call.Now >= term.Beginning && (term.Event?.Time("close_at") ?? term.End) is var close && call.Now <= close
            );

    public static SpecialTerm Open(Call call) => Shown(call) is { IsOpen: true } term ? term : throw Refusal.EventIsOver();

    /// <param name="limit">The cost, or <see cref="Total"/>.</param>
    public SpecialRanking Ranking(int limit) => new(call, this, limit);

    public string Board(int limit) => $"{row.Text("code")} {beginning:yyyyMMdd} {limit}";

    /// <summary>The player's best under a limit; 0 before the first.</summary>
    public int BestUnder(int limit) => (int)(Rankings.Standing.Find(call, call.Player, Board(limit))?.Value ?? 0);

    /// <summary>Adds a victory to the number of all.</summary>
    public void Contribute(int score) => Standing.Contribution += score / ScorePerPoint;

    /// <summary>Gives what has been earned since the last time: rewards ask for a score of one's own, and most for what all have reached too.</summary>
    /// <param name="ownOnly">Only those that ask for nothing else.</param>
    public List<List<Reward>> Earn(bool ownOnly) =>
        [.. TakeDue(Standing, ownOnly).Select(reward => Rewarding.Give(call, reward.Parts("items")))];

    /// <summary>It is over: what the player has earned since his last visit waits among his presents.</summary>
    /// <param name="standing">His own of this round.</param>
    public void SendForgotten(SpecialStanding standing) =>
        PresentBox.PutForgotten(
            call,
            Event?.Text("name") ?? "",
            TakeDue(standing, ownOnly: false).SelectMany(static reward => reward.Parts("items"))
        );

    /// <summary>The rewards that are due. It is noted that they have come.</summary>
    private List<Row> TakeDue(SpecialStanding standing, bool ownOnly)
    {
        var (own, all) = (BestUnder(Total), Contribution);
        var due = Rewards()
            .Where(reward => own >= reward.Number("total_point") && !standing.Received.Contains(reward.Text("code")))
            .Where(reward => reward.Number("total_contribution_point") is var asked && all >= asked && !(ownOnly && asked > 0))
            .ToList();
        standing.Received.AddRange(due.Select(static reward => reward.Text("code")));
        return due;
    }

    private Row? Event => call.Masters.All("event_masters").FirstOrDefault(row => row.Text("score_attack_code") == Code);

    private IEnumerable<Row> Rewards()
    {
        var sections = call
            .Masters.All("event_section_masters")
            .Where(section => section.Text("event_code") == Event?.Text("code"))
            .Select(section => section.Text("code"))
            .ToHashSet();
        return call.Masters.All("event_section_reward_masters").Where(reward => sections.Contains(reward.Text("event_section_code")));
    }
}
