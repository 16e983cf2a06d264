using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Towers;
using Newtonsoft.Json.Linq;

namespace LocalServer.Rankings;

/// <summary>Who has come highest in a tower, week by week since the library opened.</summary>
public sealed class TowerRanking(Call call, JObject tower) : Ranking(call)
{
    /// <summary>The rank at which a resident has climbed all of it.</summary>
    private const int RankAtTheTop = 150;

    private readonly Call _call = call;

    private readonly DateTime _first = TowerTerms.Begin(call.Masters, Opening(call));

    /// <summary>The number of the running week, from 1.</summary>
    public override int Latest => (TowerTerms.Begin(_call.Masters, _call.Now) - _first).Days / TowerTerms.Days + 1;

    public override DateTime BeginningOf(int count) => _first.AddDays((count - 1) * TowerTerms.Days);

    /// <summary>Where the heights of one week are kept.</summary>
    public static string Board(string towerCode, DateTime term) => $"{towerCode} {term:yyyyMMdd}";

    /// <summary>Runs are begun anew; this stays.</summary>
    public static void Note(Call call, string towerCode, int position) =>
        Standing.Raise(call, Board(towerCode, TowerTerms.Begin(call.Masters, call.Now)), position);

    protected override string BoardOf(int count) => Board(tower.Text("code"), BeginningOf(count));

    /// <summary>Residents climb as high as their rank carries them, some a little higher in one week than in another.</summary>
    protected override IEnumerable<Place> Residents(int count)
    {
        var term = BeginningOf(count);
        var steps = tower.Parts("floors").Sum(floor => floor.Parts("steps").Count());
        foreach (var resident in _call.Records.All<Resident>())
        {
            var rank = _call.Records.Find<Player>(resident.PlayerId)!.Rank;
            if (rank < _call.Masters.Settings.Number("tower_useable_rank"))
                continue;
            var luck = new Random(resident.PlayerId * 1000 + count);
            var height = Math.Clamp(rank * steps / RankAtTheTop + luck.Next(-2, 3), 1, steps);
            var at = term.AddHours(luck.Next(1, TowerTerms.Days * 24));
            if (at <= _call.Now)
                yield return PlaceOf(resident, height, at);
        }
    }
}
