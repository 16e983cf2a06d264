using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.Events;

/// <summary>
/// The teams of an event. The house puts everybody into one at his first visit. The residents can't decide and score for all of them, so that it stays
/// open until the last day.
/// </summary>
public sealed class Teams
{
    private const int SectionKind = 33;

    /// <summary>What a resident earns on a usual day, for each step of his energy.</summary>
    private const double PointsPerDay = 20;

    private readonly Call _call;
    private readonly JObject _section;
    private readonly JObject _event;

    private Teams(Call call, JObject section) =>
        (_call, _section, _event) = (call, section, call.Masters.Get("event_masters", section.Text("event_code")));

    public static IEnumerable<Teams> All(Call call) =>
        call
            .Masters.All("event_section_masters")
            .Where(static section => section.Number("event_kind") == SectionKind)
            .Select(section => new Teams(call, section));

    public static Teams Find(Call call, string sectionCode) =>
        All(call).FirstOrDefault(teams => teams._section.Text("code") == sectionCode) ?? throw Refusal.Unreadable("event_section_code");

    /// <summary>Puts the player into a team, unless he has one or it is too late for that.</summary>
    public void Join()
    {
        var score = Score;
        if (score.Team.Length > 0 || !_event.IsOpen(_call.Now))
            return;
        var members = Members.ToLookup(static member => member.Team);
        score.Team = Rows.MinBy(team => members[team.Text("code")].Count())!.Text("code");
    }

    public IEnumerable<object> Standing() =>
        Rows.Select(
            (team, place) =>
                new
                {
                    Id = place + 1,
                    TeamCode = team.Text("code"),
                    TotalPoint = TotalOf(place),
                }
        );

    /// <summary>None before his first visit.</summary>
    public object? Membership() =>
        Score is not { Team.Length: > 0 } score
            ? null
            : new
            {
                TeamId = Rows.FindIndex(team => team.Text("code") == score.Team) + 1,
                TeamCode = score.Team,
                Point = score.Points,
            };

    /// <summary>Once it is over, everybody gets what the place of his team brings.</summary>
    public void Reward()
    {
        if (_event.Time("end_at") is not { } end || _call.Now <= end || Score is not { Team.Length: > 0, HasTeamReward: false } score)
            return;
        score.HasTeamReward = true;
        int own = Rows.FindIndex(team => team.Text("code") == score.Team);
        int points = TotalOf(own);
        int rank = 1 + Enumerable.Range(0, Rows.Count).Count(place => TotalOf(place) > points);
        var reward = _call
            .Masters.All("team_reward_masters")
            .FirstOrDefault(row => row.Text("event_section_code") == _section.Text("code") && row.Number("team_rank") == rank);
        if (reward is not null)
            new EventRound(_call, _event).Present($"{_event.Text("name")}「{Rows[own].Text("name")}は{rank}位」", reward);
    }

    private EventScore Score => RoundRecord.Of<EventScore>(_call, _event);

    private List<JObject> Rows =>
        field ??= [.. _call.Masters.All("team_masters").Where(team => team.Text("event_section_code") == _section.Text("code"))];

    private IEnumerable<EventScore> Members =>
        _call
            .Records.All<EventScore>()
            .Where(score => score.Code == _event.Text("code") && score.Round == _event.Time("beginning_at") && score.Team.Length > 0);

    private int TotalOf(int place)
    {
        string code = Rows[place].Text("code");
        return Members.Where(member => member.Team == code).Sum(static member => member.Points)
            + _call.Records.All<Resident>().Sum(resident => PointsOf(resident, place));
    }

    /// <summary>What he does for one team tells nothing of what he does for the others.</summary>
    private int PointsOf(Resident resident, int place)
    {
        var row = _call.Masters.Get("resident_masters", resident.Code);
        var (begin, end) = (_event.Time("beginning_at") ?? _call.Now, _event.Time("end_at") ?? _call.Now);
        double perDay = PointsPerDay * row.Number("event");
        return Pastime.Done(resident.PlayerId * Rows.Count + place, row, begin, _call.Now < end ? _call.Now : end, perDay);
    }
}
