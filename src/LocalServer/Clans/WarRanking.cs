using LocalServer.Rankings;
using LocalServer.Requests;

namespace LocalServer.Clans;

/// <summary>Who has done most for his alliance.</summary>
/// <param name="clanCode">Only those of this one; empty for all.</param>
internal sealed class WarRanking(Call call, War war, string clanCode)
    : RoundRanking(call, war.Row, War.Board(war.Code, clanCode), (resident, round, until) =>
        clanCode.Length == 0 || war.Armies.ClanOf(resident.PlayerId, round) == clanCode ? war.Armies.PointsOf(resident, round, until) : 0
    )
{
    public override object Details(Place place) => new { RankerClanCode = war.ClanOf(place.Player, BeginningOf(TermAt(place.At))) };
}
