using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Duels;

/// <summary>Whom a player meets in duels: residents who like to fight, of about his own rank.</summary>
public static class Rivals
{
    public const int Count = 3;

    private const int Defence = 6;
    private const int Nearest = 9;

    public static List<Player> Choose(Call call)
    {
        var near = call
            .Records.All<Resident>()
            .Where(resident => call.Masters.Get("resident_masters", resident.Code).Number("arena") > 0)
            .Select(resident => call.Records.Find<Player>(resident.PlayerId)!)
            .OrderBy(player => Math.Abs(player.Rank - call.Player.Rank))
            .Take(Nearest)
            .ToArray();
        call.World.Chance.Shuffle(near);
        return [.. near.Take(Count).OrderByDescending(player => Power(call, player))];
    }

    /// <summary>The parties with which he awaits others.</summary>
    public static List<StoredParty> Parties(Call call, int playerId) =>
        [.. call.Records.Of<StoredParty>(playerId).Where(party => party.Kind == Defence && party.UnitIds.Exists(id => id != 0))];

    public static int Power(Call call, Player player)
    {
        var weapons = call.Records.Of<Weapon>(player.Id);
        return Parties(call, player.Id)
            .SelectMany(party => party.UnitIds)
            .Where(id => id != 0)
            .Sum(id => Fighters.Power(call.Records.Find<Unit>(id)!, weapons, call.Masters));
    }

    public static object View(Call call, Player player) =>
        new
        {
            player.Id,
            player.DisplayId,
            player.Name,
            player.FavoriteUnitCode,
            player.Rank,
            RivalRate = Standing.Of(call.Records, player.Id).Rate,
            Power = Power(call, player),
            ClanCode = "",
            Unit = Parties(call, player.Id)
                .SelectMany((party, index) => party.UnitIds.Select((id, place) => (id, place, index)))
                .Where(slot => slot.id != 0)
                .Select(slot => new
                {
                    UnitId = slot.id,
                    UnitIndex = slot.place,
                    PartyIndex = slot.index,
                    call.Records.Find<Unit>(slot.id)!.UnitCode,
                }),
        };
}
