using LocalServer.Battles;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Guilds;

/// <summary>What members see of their hunt, what they bring, and the way to the beast.</summary>
public sealed class HuntRoutes : Subject
{
    public override void Add(Routes routes)
    {
        routes.Get("huntings", Look);
        routes.Post("huntings/supply", Supply);
    }

    public override Encounter? EncounterOf(Call call, PartyKind partyKind, string code) =>
        partyKind == PartyKind.Hunt ? new HuntEncounter() : null;

    /// <summary>What the alliance has felled while he was away lies among his presents when he comes.</summary>
    public override void Arrive(Call call)
    {
        if (GuildBook.Of(call.Records, call.Player.Id) is { } place)
            Hunting.Follow(call, place.GuildId);
    }

    /// <summary>Nobody needs to be told where nobody listens: what happens meanwhile follows from the clock.</summary>
    public override void Live(Call call)
    {
        foreach (var guild in call.Records.All<Guild>())
            if (guild.Active && call.World.Channels.HasListeners(GuildBook.Channel(guild.Id)))
                Hunting.Follow(call, guild.Id);
    }

    /// <summary>A change that he has not seen comes first; the next hunt shows itself after that.</summary>
    private static object Look(Call call)
    {
        var hunting = Hunting.Of(call, isTold: false);
        var hunt = hunting.Hunt;
        var place = GuildBook.Of(call.Records, call.Player.Id)!;
        var isNews = place.SeenHuntId == hunt.Id ? place.SeenHuntStatus < hunt.Status : place.SeenHuntId > 0;
        // The end is told with the spoils: whoever had no part in them goes on to the next beast.
        var isTold = hunt.Status == HuntStatus.Hunting || (hunt.Status == HuntStatus.Hunted && call.Player.SharedHuntAt == hunt.Since);
        var next = isNews && isTold ? (int)hunt.Status : 0;
        (place.SeenHuntId, place.SeenHuntStatus) = (hunt.Id, hunt.Status);
        return new
        {
            Hunting = hunt.Status == HuntStatus.Hunted && next == 0 ? Announce(call, hunting) : View(hunting),
            NextStatus = next,
            NextHuntableAt = hunting.NextAt,
        };
    }

    private static object Supply(Call call)
    {
        var hunting = Hunting.Of(call);
        var taken = hunting.Supply(call.Values.Count("amount"));
        var place = GuildBook.Of(call.Records, call.Player.Id)!;
        (place.SeenHuntId, place.SeenHuntStatus) = (hunting.Hunt.Id, hunting.Hunt.Status);
        return Json.Join(View(hunting), new { TakenNum = taken });
    }

    private static object View(Hunting hunting) =>
        new
        {
            HuntingCode = hunting.Hunt.Code,
            hunting.Hunt.Status,
            ItemNum = hunting.Hunt.Supplied,
            EnemyHp = hunting.Hunt.Hp,
            EnemyBarrierHp = hunting.Hunt.BarrierHp,
            hunting.Hunt.Messages,
            Units = hunting.Resting.Select(
                (fighter, place) =>
                    new
                    {
                        Id = place + 1,
                        fighter.UnitId,
                        fighter.PlayerId,
                    }
            ),
        };

    /// <summary>The beast that comes after the day of rest.</summary>
    private static object Announce(Call call, Hunting hunting)
    {
        var row = Hunting.RowAt(call.Masters, hunting.NextAt!.Value);
        var boss = Hunting.BossOf(call.Masters, row);
        return new
        {
            HuntingCode = row.Text("code"),
            Status = HuntStatus.Supplying,
            ItemNum = 0,
            EnemyHp = boss.Number("max_hp"),
            EnemyBarrierHp = boss.Number("attribute_barrier_hp"),
            hunting.Hunt.Messages,
            Units = Array.Empty<object>(),
        };
    }
}
