using LocalServer.Items;
using LocalServer.Rankings;
using LocalServer.Requests;

namespace LocalServer.Events;

/// <summary>What players earn in events, each for himself and for his team.</summary>
public sealed class EventRoutes : Subject
{
    public override void Add(Routes routes) => routes.Get("team_members", TellTeams);

    public override void Add(Holdings holdings)
    {
        foreach (var kind in EventPoints.Kinds)
            holdings.Add(kind, new EventPoints());
    }

    public override void Arrive(Call call)
    {
        // Whoever has played before it was counted has earned at least what he still holds.
        if (call.Records.Of<EventScore>(call.Player.Id).Count == 0)
            foreach (var item in EventRound.PointItems(call))
                EventRound.Of(call, item)?.Earn(Inventory.Count(call, item.Text("code")));
        foreach (var round in EventRound.All(call))
        {
            round.GiveRewards();
            round.SendPrizes();
        }
    }

    /// <summary>One for each event, also when the player has none yet: clients count on from there.</summary>
    public override object AtLogin(Call call) =>
        new
        {
            EventItems = EventRound
                .PointItems(call)
                .Select(item => new
                {
                    EventCode = item.Text("kind_code"),
                    ItemCode = item.Text("code"),
                    Num = EventRound.Of(call, item)?.Score.Points ?? 0,
                }),
        };

    public override object OfPlayer(Call call) =>
        new { TeamCode = Teams.Own(call), TeamMembers = Teams.All(call).Select(static teams => teams.Membership()).OfType<object>() };

    public override Ranking? RankingOf(Call call, RankingKind kind, string code, string category) => EventRound.RankingOf(call, kind, code);

    private static object TellTeams(Call call)
    {
        var teams = Teams.Find(call, call.Values.Text("event_section_code"));
        teams.Join();
        return new { Teams = teams.Standing(), TeamMember = teams.Membership() };
    }
}
