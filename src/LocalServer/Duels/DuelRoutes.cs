using LocalServer.Battles;
using LocalServer.Events;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Duels;

/// <summary>The arena: whom a player may challenge, who has challenged him, and what both bring.</summary>
public sealed class DuelRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("pvp_events/top", List);
        routes.Post("pvp_events/influence_battle_top", List);
        routes.Post("pvp_events/check_defense_reward", LookAtGate);
        routes.Post("pvp_events/defense_history_list", TellHistory);
        routes.Post("stationary_pvps/pvp_point", call => new { PvpPoint = PointsOutsideEvents(call) });
    }

    public override Encounter? EncounterOf(Call call, PartyKind partyKind, string code) =>
        partyKind is PartyKind.Duel or PartyKind.EventDuel ? new DuelEncounter() : null;

    public override Ranking? RankingOf(Call call, RankingKind kind, string code, string category) => Season.RankingOf(call, kind, code);

    public override void Arrive(Call call)
    {
        foreach (var season in Season.All(call))
            season.SendPrizes();
        EndLesson(call);
    }

    public override object AtLogin(Call call) =>
        new
        {
            PvpDetails = Season
                .All(call)
                .Select(season => (season, score: season.ScoreSoFar))
                .Where(static entry => entry.score is not null)
                .Select(entry => new
                {
                    PlayerId = call.Player.Id,
                    PvpCode = entry.season.Code,
                    entry.season.EventCode,
                    Point = entry.score!.Points,
                    entry.score.WinCount,
                    entry.score.MaxWinCount,
                    Duelist.Of(call.Records, call.Player.Id).Rate,
                }),
        };

    /// <summary>
    /// Whoever has won the lesson's duel and left before its end goes on from there, but for clients only in the season in which he has won: in
    /// others they would begin anew, with a duel that is not easy any more.
    /// </summary>
    private static void EndLesson(Call call)
    {
        if (
            Duelist.Find(call.Records, call.Player.Id) is { HasWon: true }
            && Season.All(call).Any(season => season.Row.IsOpen(call.Now) && season.ScoreSoFar is not { WinCount: > 0 })
        )
            call.Player.UnlockedTutorials.Add((int)LessonKind.Duels);
    }

    /// <summary>The season that is asked for: its code, or that of its event.</summary>
    private static Season Asked(Call call, string code) =>
        Season.All(call).FirstOrDefault(season => (season.Code == code || season.EventCode == code) && season.Row.IsOpen(call.Now))
        ?? throw Refusal.EventIsOver();

    private static int PointsOutsideEvents(Call call) =>
        Season.All(call).FirstOrDefault(season => !season.IsOfEvent && season.Row.IsOpen(call.Now))?.ScoreSoFar?.Points ?? 0;

    /// <summary>Others come to the gate each time that somebody looks.</summary>
    private static object List(Call call)
    {
        var season = Asked(call, call.Values.Text("event_code"));
        // Whoever has come meanwhile has moved the rate that is told here.
        new Gate(call, season).Watch();
        var rivals = Rivals.Choose(call, season);
        var duelist = Duelist.Of(call.Records, call.Player.Id);
        (duelist.RivalIds, duelist.RivalsSeason) = (rivals.ConvertAll(static rival => rival.Id), season.Code);
        duelist.RivalPowers = rivals.ConvertAll(rival => Rivals.Power(call, rival));
        return new
        {
            Rivals = rivals.Index().ToDictionary(static entry => $"player{entry.Index + 1}", entry => Rivals.View(call, entry.Item)),
            season.Score.WinCount,
            PlayerRate = duelist.Rate,
        };
    }

    private static object LookAtGate(Call call)
    {
        var season = Asked(call, call.Values.Text("pvp_code"));
        var (held, ofEvents) = EventRound.Tell(call, new Gate(call, season).Reward);
        return new
        {
            DefenseRewards = held.Count == 0 ? [] : new[] { held },
            TotalRewards = held.Count == 0 ? [] : ofEvents.Concat(season.GiveDue()),
        };
    }

    /// <summary>Ten at most, the latest under the highest number.</summary>
    private static object TellHistory(Call call)
    {
        var gate = new Gate(call, Asked(call, call.Values.Text("pvp_event_code")));
        return Json.Join(gate.History().Index().ToDictionary(static entry => $"{entry.Index + 1}", entry => gate.View(entry.Item)));
    }
}
