using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;

namespace LocalServer.Duels;

/// <summary>Whom a player may challenge.</summary>
public sealed class DuelRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Post("pvp_events/top", List);
        routes.Post("pvp_events/influence_battle_top", List);
    }

    public override Encounter? EncounterOf(Call call, int partyKind, string code) =>
        partyKind is 5 or 8 ? new DuelEncounter(isEvent: partyKind == 8) : null;

    private static object List(Call call)
    {
        var code = call.Values.Text("event_code");
        if (
            call.Masters.Find("pvp_masters", code)?.IsOpen(call.Now) != true
            && call.Masters.Find("event_masters", code)?.IsOpen(call.Now) != true
        )
            throw new Refusal("イベント期間が終了しました");
        var standing = Standing.Of(call.Records, call.Player.Id);
        if (standing.RivalIds.Count == 0)
            standing.RivalIds = Rivals.Choose(call).ConvertAll(rival => rival.Id);
        return new
        {
            Rivals = standing
                .RivalIds.Select((id, place) => (place, rival: call.Records.Find<Player>(id)!))
                .ToDictionary(entry => $"player{entry.place + 1}", entry => Rivals.View(call, entry.rival)),
            standing.WinCount,
            PlayerRate = standing.Rate,
        };
    }
}
