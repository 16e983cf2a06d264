using LocalServer.Battles;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Raids;

/// <summary>Whoever's game ends in the middle of a raid finds back into it: the others fight on, and what they win is his as well.</summary>
public sealed class LeftRaids : Subject
{
    public override void Add(Routes routes) => routes.Get("battles/rejoin", Rejoin);

    /// <summary>The quest of the raid, if there is one, and whether its result waits.</summary>
    public override object AtLogin(Call call)
    {
        // He is asked about it once.
        StoredBattle.ForgetLost(call, call.Player.Id);
        return Of(call) is var (own, hall)
            ? new { LeftRaid = RaidEncounter.QuestOf(call, own.Code).Text("code"), LeftRaidHasEnded = hall.Report is not null }
            : new { LeftRaid = "", LeftRaidHasEnded = false };
    }

    private static object Rejoin(Call call)
    {
        if (Of(call) is not var (own, hall))
            throw new Refusal("この戦いは、もう終わっています。");
        if (own.IsPutAside)
        {
            BattleRoutes.Abandon(call);
            own.TakeUp(call.Records);
        }
        var (battleId, playerId) = (hall.BattleId, own.PlayerId);
        call.Afterwards(world => world.Hall.GoOn(battleId, playerId));
        return hall.Entry!;
    }

    /// <summary>The one that he has just fallen out of before those that he has put off.</summary>
    private static (StoredBattle Own, HallBattle Hall)? Of(Call call) =>
        Raids(call).OrderBy(static raid => raid.Own.IsPutAside).Select(static raid => ((StoredBattle, HallBattle)?)raid).FirstOrDefault();

    /// <summary>Also those that have ended meanwhile: their results wait for him.</summary>
    private static IEnumerable<(StoredBattle Own, HallBattle Hall)> Raids(Call call) =>
        from own in call.Records.Of<StoredBattle>(call.Player.Id)
        let hall = call.Records.Find<HallBattle>(own.HallId)
        where hall is { Entry: not null }
        select (own, hall);
}
