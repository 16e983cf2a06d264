/*
 * Answers a visit with the host's pieces, fighters and public profile. The host is the player
 * asked for, or one drawn by chance. For a resident, the pieces are made from a plan and the
 * fighters come from his first stored party; for others, both come from the first garden on
 * record.
 */
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Units;

namespace LocalServer.Gardens;

/// <summary>A look into somebody else's first room. The residents have furnished theirs, and live there with their parties.</summary>
public sealed class VisitRoutes : Subject
{
    /// <summary>Whoever has something to show.</summary>
    private const int Anybody = -1;

    /// <summary>Fewer pieces are no furnished room.</summary>
    private const int Furnished = 8;

    public override void Add(Routes routes) => routes.Read("gardens/other_garden_info", View);

    private static object View(Call call)
    {
        int id = call.Values.Number("player_id");
        // Only an id that was asked for can be refused as unknown.
        var host = id == Anybody ? Choose(call) : call.Records.Find<Player>(id) ?? throw new Refusal("その頭首は、見つかりません。");
        bool isResident = call.Records.All<Resident>().Exists(resident => resident.PlayerId == host.Id);
        return new
        {
            GardenObjects = isResident ? RoomOf(call, host) : PiecesOf(call, host),
            Units = UnitsOf(call, host, isResident),
            Player = Profile.Public(host),
        };
    }

    private static Player Choose(Call call)
    {
        // Residents qualify without a count of pieces, since their room comes from a plan; others
        // need 8 in their first garden.
        var hosts = call
            .Records.All<Player>()
            .FindAll(player =>
                player.Id != call.Player.Id
                && (
                    call.Records.All<Resident>().Exists(resident => resident.PlayerId == player.Id)
                    || PiecesOf(call, player).Count >= Furnished
                )
            );
        return hosts[call.World.Chance.Next(hosts.Count)];
    }

    /// <summary>
    /// A host without a garden has an empty list, which also keeps him out of the draw.
    /// </summary>
    private static List<Piece> PiecesOf(Call call, Player host) =>
        call.Records.Of<Garden>(host.Id) is [var first, ..] ? Household.PiecesIn(call, first) : [];

    /// <summary>
    /// These pieces are made for the reply and not added to the records; their ids only number them
    /// from 1 in the plan's order.
    /// </summary>
    private static List<Piece> RoomOf(Call call, Player host) =>
        [
            .. FurnishedRoom
                .Number(host.Id, call.Masters)
                .Select((plan, place) => plan.Place(new Piece { Id = place + 1, GardenObjectCode = plan.Code })),
        ];

    private static IEnumerable<Unit> UnitsOf(Call call, Player host, bool isResident)
    {
        var ids = isResident
            ? call.Records.Of<StoredParty>(host.Id)[0].UnitIds
            : call.Records.Of<Garden>(host.Id).FirstOrDefault()?.UnitIds;
        // Ids that lead to no unit are dropped before the limit is applied, so they take no
        // fighter's place.
        return (ids ?? []).Select(id => call.Records.Find<Unit>(id)).OfType<Unit>().Take(GameLimits.RoomFighters);
    }
}
