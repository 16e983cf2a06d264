using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Residents;

namespace LocalServer.Events;

/// <summary>
/// The teams of an event. The house puts everybody into one at his first visit, and the residents so that it stays open until the last day.
/// </summary>
public sealed class Teams
{
    private readonly Call call;
    private readonly Row section;
    private readonly List<string> codes;
    private (DateTime? Since, Dictionary<int, string> Teams) divided = (null, []);

    private Teams(Call call, Row section, EventRound its)
    {
        (this.call, this.section, Event) = (call, section, its);
        codes = [.. Rows.Select(team => team.Text("code"))];
    }

    public static IEnumerable<Teams> All(Call call) =>
        Sections(call)
            .Select(section => new Teams(call, section, new(call, call.Masters.Get("event_masters", section.Text("event_code")))));

    /// <summary>Those of an event, in the round that is meant; none when it has no teams.</summary>
    internal static Teams? Of(Call call, EventRound round) =>
        Sections(call).FirstOrDefault(section => section.Text("event_code") == round.Code) is { } section
            ? new Teams(call, section, round)
            : null;

    public static Teams Find(Call call, string sectionCode) =>
        All(call).FirstOrDefault(teams => teams.section.Text("code") == sectionCode) ?? throw Refusal.Unreadable("event_section_code");

    /// <summary>The team to which the player belongs now; empty for none.</summary>
    public static string Own(Call call) => Joined(call)?.Event.Score.Team ?? "";

    /// <summary>When the round began in which he belongs to it: before that others did, under the same code.</summary>
    public static DateTime? OwnSince(Call call) => Joined(call)?.Event.Row.Time("beginning_at");

    public static IEnumerable<int> MembersOf(Call call, string team) =>
        All(call).SelectMany(static teams => teams.Members).Where(member => member.Team == team).Select(static member => member.PlayerId);

    public EventRound Event { get; }

    public bool Has(string team) => codes.Contains(team);

    /// <summary>Puts the player into the smallest team, unless he has one or it is too late for that.</summary>
    public void Join()
    {
        if (Event.IsOpen)
            Choose();
    }

    /// <summary>Whoever has earned something without a visit belonged to a team all the same.</summary>
    internal void Choose()
    {
        var score = Event.Score;
        if (score.Team.Length > 0)
            return;
        var members = Members.ToLookup(static member => member.Team);
        score.Team = codes.MinBy(team => members[team].Count())!;
        Event.Count(score.Team, score.Points);
    }

    public IEnumerable<object> Standing() =>
        codes.Select(
            (team, place) =>
                new
                {
                    Id = place + 1,
                    TeamCode = team,
                    TotalPoint = TotalOf(team),
                }
        );

    /// <summary>None before his first visit.</summary>
    public object? Membership() =>
        Event.Score is { Team.Length: > 0 } score
            ? new
            {
                TeamId = codes.IndexOf(score.Team) + 1,
                TeamCode = score.Team,
                Point = score.Points,
            }
            : null;

    /// <summary>Gives the player what the place of his team brings.</summary>
    internal void SendPrize()
    {
        string own = Event.Score.Team;
        if (own.Length == 0)
            return;
        int points = TotalOf(own);
        int rank = 1 + codes.Count(team => TotalOf(team) > points);
        var prize = call
            .Masters.All("team_reward_masters")
            .FirstOrDefault(row => row.Text("event_section_code") == section.Text("code") && row.Number("team_rank") == rank);
        if (prize is not null)
            Event.Present($"{Event.Row.Text("name")}「{Rows.First(team => team.Text("code") == own).Text("name")}、{rank}位」", prize);
    }

    /// <summary>What residents do in a round counts for one team only.</summary>
    /// <param name="from">When the round has begun.</param>
    internal bool HasResident(string team, Resident resident, DateTime from)
    {
        if (divided.Since != from)
            divided = (from, Divide(from));
        return divided.Teams[resident.PlayerId] == team;
    }

    /// <summary>Whoever will do most chooses first, and always the weakest team.</summary>
    private Dictionary<int, string> Divide(DateTime from)
    {
        var until = from + ((Event.Row.Time("end_at") - Event.Row.Time("beginning_at")) ?? TimeSpan.Zero);
        var totals = codes.ToDictionary(static team => team, static _ => 0);
        var choices = new Dictionary<int, string>();
        var residents = call.Records.All<Resident>().Select(resident => (resident.PlayerId, Points: Event.PointsOf(resident, from, until)));
        foreach (var (id, points) in residents.OrderByDescending(static one => one.Points).ThenBy(static one => one.PlayerId))
        {
            choices[id] = codes.MinBy(team => totals[team])!;
            totals[choices[id]] += points;
        }
        return choices;
    }

    private static Teams? Joined(Call call) => All(call).FirstOrDefault(static teams => teams.Event.Score.Team.Length > 0);

    private static IEnumerable<Row> Sections(Call call) =>
        call.Masters.All("event_section_masters").Where(static section => (EventKind)section.Number("event_kind") == EventKind.Teams);

    private IEnumerable<Row> Rows =>
        call.Masters.All("team_masters").Where(team => team.Text("event_section_code") == section.Text("code"));

    private IEnumerable<EventScore> Members =>
        call
            .Records.All<EventScore>()
            .Where(score => score.Code == Event.Code && score.Round == Event.Row.Time("beginning_at") && score.Team.Length > 0);

    private int TotalOf(string team)
    {
        var (begin, end) = (Event.Row.Time("beginning_at") ?? call.Now, Event.Row.Time("end_at") ?? call.Now);
        return Event.PointsOf(team)
            + call.Records.All<Resident>()
                .Where(resident => HasResident(team, resident, begin))
                .Sum(resident => Event.PointsOf(resident, begin, call.Now < end ? call.Now : end));
    }
}
