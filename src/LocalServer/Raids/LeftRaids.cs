using LocalServer.Battles;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Raids;

/// <summary>Whoever's game ends in the middle of a raid finds back into it: the others fight on, and what they win is his as well.</summary>
public sealed class LeftRaids : Subject
{
    public override void Add(Routes routes) => routes.Read("battles/rejoin", Rejoin);

    /// <summary>The quest of the raid, if there is one, and whether its result waits.</summary>
    public override object AtLogin(Call call) =>
        Of(call) is var (own, hall)
            ? new { LeftRaid = RaidEncounter.QuestOf(call, own.Code).Text("code"), LeftRaidHasEnded = hall.Report is not null }
            : new { LeftRaid = "", LeftRaidHasEnded = false };

    private static object Rejoin(Call call)
    {
        var hall = Of(call)?.Hall ?? throw new Refusal("この戦いは、もう終わっています。");
        var now = call.World.Settings.Time.GetUtcNow().ToUnixTimeMilliseconds();
        return Json.Join(hall.Entry!, new { MissedSec = (now - hall.StartedAt) / 1000 });
    }

    /// <summary>Also when it has ended meanwhile: then its result waits for him.</summary>
    private static (StoredBattle Own, HallBattle Hall)? Of(Call call) =>
        call.Records.Find<StoredBattle>($"of {call.Player.Id}") is { } own
        && call.Records.Find<HallBattle>(own.HallId) is { Entry: not null } hall
            ? (own, hall)
            : null;
}
